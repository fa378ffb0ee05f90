#pragma once

#include "game/events/camp/CampDialog.h"
#include "game/events/camp/SlidingRows.h"
#include "game/events/camp/data/CampData.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game::QuizBatting {

/// "1時間30分"
std::string DurationText(double minutes);

/// A kind of training, with how many of it are left.
class TrainingListItem : public Component {
public:
    void Setup(const BoxItem& item);

    FIELDS(m_TrainingIcon, m_TrainingCategory, m_Panel, m_Title, m_Time, m_Count)

private:
    Need<SpriteView> m_TrainingIcon, m_TrainingCategory, m_Panel;
    Need<Label> m_Title, m_Time, m_Count;
};

/// The trainings that are still to be had in all camps.
class TrainingListDialog : public CampDialog {
public:
    void Show();
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_List, m_Rows)

private:
    Routine Setup();

    Need<RowList> m_List;
    Need<SlidingRows> m_Rows;
    bool m_IsAnimation = false;  // rows still come in
};

}  // namespace game::QuizBatting

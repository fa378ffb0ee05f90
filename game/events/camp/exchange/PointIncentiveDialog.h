#pragma once

#include <vector>

#include "game/events/camp/CampDialog.h"
#include "game/events/camp/SlidingRows.h"
#include "game/events/camp/data/TopData.h"
#include "toolkit/PictureView.h"

namespace game::QuizBatting {

/// What the player has got for so many miles.
class IncentiveItem : public Component {
public:
    void Setup(const IncentiveList& band);

    FIELDS(m_ItemTextures, m_Title, m_Count)

private:
    std::vector<Ref<PictureView>> m_ItemTextures;  // further rewards aren't shown
    Need<Label> m_Title, m_Count;
};

/// The rewards that the last quiz has brought, and what comes next.
class PointIncentiveDialog : public CampQuestion {
public:
    /// "あと150マイルで…": empty when nothing is known to come.
    static std::string NextText(const TopData& top);

    Choice Show();
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Text, m_List, m_Rows)

private:
    Routine ShowList();

    Need<Label> m_Text;
    Need<RowList> m_List;
    Need<SlidingRows> m_Rows;
};

}  // namespace game::QuizBatting

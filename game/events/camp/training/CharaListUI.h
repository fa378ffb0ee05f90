#pragma once

#include <vector>

#include "game/events/camp/CampDialog.h"
#include "game/events/camp/RunningText.h"
#include "game/events/camp/SlidingRows.h"
#include "game/events/camp/training/CharaListItem.h"

namespace game::QuizBatting {

class MainScene;

/// Who shall go to the camp? Leads from a card over its training to the departure.
class CharaListUI : public CampDialog, public CharaDataListener {
public:
    using Chara = CharaListItem::Chara;

    void Init(MainScene& scene);
    void Show();
    /// A routine may wait until the list is gone.
    Answer<> Hide();

    void OnClickCharaDataList(const Ref<DugoutCharaDataListUI>& row) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_List, m_Rows, m_NoContentsMessage, m_ListCount, m_SortType,
              m_TrainingInfo)

private:
    Routine Setup();
    Routine ShowTutorials();
    void ShowRow(Node& row, const Chara& chara) const;
    void ShowCount();
    Dugout::CharaList Cards() const;
    void SortCallback(const Dugout::CharaList& cards);
    void DoSort();
    void ChangeViews();

    Routine OnClickChara(Chara chara);
    Routine ForgetSubAbility(Chara chara, bool& isForgotten);

    Need<RowList> m_List;
    Need<SlidingRows> m_Rows;
    Need<Label> m_NoContentsMessage, m_ListCount, m_SortType;
    Need<RunningText> m_TrainingInfo;
    std::vector<Chara> m_CampCharaData;  // in the order of the rows
    Ref<MainScene> m_MainScene;
    bool m_isShowSubAb = false;
    bool m_isAnimation = false;      // rows still come in
    bool m_IsShownTutorial = false;  // before that nothing can be pressed
};

}  // namespace game::QuizBatting

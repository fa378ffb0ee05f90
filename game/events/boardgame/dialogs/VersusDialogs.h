#pragma once

#include <vector>

#include "game/events/boardgame/SugorokuGameData.h"
#include "game/events/boardgame/dialogs/SugorokuDialog.h"
#include "toolkit/RowList.h"

namespace game::SugorokuGame {

/// Clubs of a class challenge the player.
class VersusStartDialog : public SquareDialog {
public:
    Answer<int> Show(int id);

    FIELDS_OF(SquareDialog, m_Text)

private:
    Need<Label> m_Text;
};

/// An opponent in the list.
class TargetListItem : public Component {
public:
    void Init(const RoulettePanelTargetList& target);

    FIELDS(m_Rank, m_UserName, m_Data, m_BG, m_Icon, m_TeamIcon)

private:
    Need<Label> m_Rank, m_UserName, m_Data;
    Need<PictureView> m_BG, m_Icon;
    Need<SpriteView> m_TeamIcon;
};

/// The player must choose one of them.
class VersusSelectTargetDialog : public SugorokuDialog {
public:
    void Show(const std::vector<RoulettePanelTargetList>& targets);
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    FIELDS_OF(UtilUIDialogBase, m_List)

private:
    Need<RowList> m_List;
    std::vector<RoulettePanelTargetList> m_TargetList;
};

/// Yes leads to the match, a page of the application.
class VersusComfirmDialog : public SugorokuDialog {
public:
    void Show(const RoulettePanelTargetList& target);
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Text)

private:
    Need<Label> m_Text;
    int64_t m_userId = 0;
};

class VersusResultDialog : public OutcomeDialog {
public:
    Answer<int> Show(const TopResult& result);

    FIELDS_OF(OutcomeDialog, m_Item)

private:
    Need<PictureView> m_Item;
};

}  // namespace game::SugorokuGame

#pragma once

#include <vector>

#include "game/events/boardgame/SugorokuGameData.h"
#include "game/events/boardgame/dialogs/SugorokuDialog.h"
#include "toolkit/RowList.h"

namespace game::SugorokuGame {

/// Somebody's call for help in the list.
class SOSListItem : public Component {
public:
    void Init(const TopSos& sos);

    FIELDS(m_Title, m_UserName, m_RemainingTime, m_Icon, m_PanelIcon, m_Relation)

private:
    Need<Label> m_Title, m_UserName, m_RemainingTime;
    Need<PictureView> m_Icon;
    Need<SpriteView> m_PanelIcon, m_Relation;
};

/// Who calls for help. Helping leads to a match, a page of the application.
class SOSSelectDialog : public SugorokuDialog {
public:
    /// The places of those that came too late stay empty, unless all did.
    void Show(const std::vector<TopSos>& list);
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Title, m_List)

private:
    Routine Help(int sosId, int64_t userId);

    Need<PictureView> m_Title;
    Need<RowList> m_List;
    std::vector<TopSos> m_shown;
};

/// Others have won for the player.
class SOSResolveDialog : public SugorokuDialog {
public:
    Answer<int> Show(const TopSosResolve& resolve);

    FIELDS_OF(UtilUIDialogBase, m_ResolveUserText, m_ItemGetText, m_Item)

private:
    Need<Label> m_ResolveUserText, m_ItemGetText;
    Need<PictureView> m_Item;
};

/// How the player's help went.
class SOSResultDialog : public OutcomeDialog {
public:
    void Show(const TopResult& result);

    FIELDS_OF(OutcomeDialog, m_Item, m_SuccessItemText)

private:
    Need<PictureView> m_Item;
    Need<Label> m_SuccessItemText;
};

}  // namespace game::SugorokuGame

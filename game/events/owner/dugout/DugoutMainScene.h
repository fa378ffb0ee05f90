#pragma once

#include <functional>

#include "game/events/owner/dugout/EventDugoutCharaItemManager.h"
#include "game/events/owner/dugout/EventLineup.h"
#include "game/ui/SubScene.h"

namespace game {

class DugoutCharaDragThumbnail;

}

namespace game::Management {

class BattingOrderListUI;
class BullpenUI;
class ChangeOrderUI;
class FieldUI;
class HeaderUI;
class MainButtonUI;
class SubMemberList;

/// The owner's dugout: on the way to a game it leads from the field by the batting order to the
/// bullpen. Each change is sent at once, and shows when the server has agreed.
class DugoutMainScene : public SubScene {
public:
    INNER_ENUM(MainView, NONE = -1, FIELD, BULLPEN, BATTING_ORDER, CHANGE_ORDER)
    using Action = std::function<void()>;

    void OnWake() override;

    void Show() override;
    void ChangeMainView(MainView mainView);
    MainView CurrentMainView() const { return m_CurrentMainView; }
    /// Lets the player choose who takes that empty slot; then the view is back.
    void FillSlot(DUGOUT_LINEUP lineup, DUGOUT_POSLINEUP slot);

    const EventLineup& Team() const { return m_team; }
    const Need<EventDugoutCharaItemManager>& CharaItemManager() const { return m_CharaItemManager; }
    const Need<DugoutCharaDragThumbnail>& DragThumbnail() const { return m_DragThumbnail; }
    bool IsCatching() const;  // a player is being dragged: taps don't count

    /// The team changes when the server has agreed.
    Routine DBRequestChangeChara(EventLineup changed, Action Failure);
    /// Stores the team, unless it is stored already or has an empty slot.
    Routine FinishChange();

    bool IsOrderChange() const { return !m_team.IsSame(EventLineup::Stored()); }
    bool IsThereEmpty() const { return IsThereFieldEmpty() || IsThereBullpenEmpty(); }
    bool IsThereFieldEmpty() const;
    bool IsThereBullpenEmpty() const;

    FIELDS(m_CharaItemManager, m_DragThumbnail, m_FieldUI, m_BullpenUI, m_SubMemberListUI,
           m_MainButtonUI, m_HeaderUI, m_BattingOrderListUI, m_ChangeOrderUI)

private:
    void HideMainView();
    void ShowMainView();
    Routine HoldTouchesShortly();
    /// The rows follow the players' new records.
    void RefreshRows();

    Need<EventDugoutCharaItemManager> m_CharaItemManager;
    Need<DugoutCharaDragThumbnail> m_DragThumbnail;
    Need<FieldUI> m_FieldUI;
    Need<BullpenUI> m_BullpenUI;
    Need<SubMemberList> m_SubMemberListUI;
    Need<MainButtonUI> m_MainButtonUI;
    Need<HeaderUI> m_HeaderUI;
    Need<BattingOrderListUI> m_BattingOrderListUI;
    Need<ChangeOrderUI> m_ChangeOrderUI;

    EventLineup m_team;
    MainView m_CurrentMainView = MainView::NONE;
};

}  // namespace game::Management

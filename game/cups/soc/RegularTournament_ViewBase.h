#pragma once

#include "engine/input/Gestures.h"
#include "game/ui/UtilUIBase.h"

namespace game {

namespace Baseball::RegularTournament {

/// Where the cup's buttons lead: to a view, to another scene or to a page.
ENUM(RT_VIEWTYPE, CLOSE = 0, TOP, DUGOUT, RANKING, SCHEDULE, USER_STATUS, EXCHANGE_MEDAL,
     BULLETIN_BOARD, HELP, REINFORCE, RECORD, CHANGE_SCENE, NONE)

}  // namespace Baseball::RegularTournament

class RegularTournament_Controller;

/// A view of the cup's scene, which shows one at a time. It tells that it is open by the callback
/// of Enter, and leads on by ChangeScene. Its clips "…in" and "…out" end in FinishAnimation_In and
/// FinishAnimation_Out.
class RegularTournament_ViewBase : public UtilUIBase {
public:
    using RT_VIEWTYPE = Baseball::RegularTournament::RT_VIEWTYPE;

    virtual void Initialize() { Owner().SetActive(false); }
    virtual void ChangeScene(RT_VIEWTYPE viewType);
    virtual void SwipeEnd(const Swipe&) {}
    virtual bool GrowsOld() const { return false; }  // see SceneBase
    virtual void Enter(Action onOpened);
    /// The frame has hidden it already.
    virtual void Leave(Action onClosed);

    void FinishAnimation_In();
    void FinishAnimation_Out();

    FIELDS(m_Controller)
    METHODS_OF(RegularTournament_ViewBase, UtilUIBase, FinishAnimation_In, FinishAnimation_Out)

protected:
    friend class RegularTournament_UI;

    Ref<RegularTournament_Controller> m_Controller;  // none outside the cup
    Action m_Callback_OnEnter, m_Callback_OnLeave;
};

}  // namespace game

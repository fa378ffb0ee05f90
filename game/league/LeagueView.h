#pragma once

#include <vector>

#include "game/ui/SubScene.h"
#include "game/ui/UtilUIBase.h"

namespace game {

/// A view of the league's screens. It stands inactive in its scene file, and lays itself out from
/// LeagueData whenever it is shown.
class LeagueView : public UtilUIBase {
public:
    virtual void Show() { Owner().SetActive(true); }
    virtual void Hide() { Owner().SetActive(false); }
    /// Has the server do it, and then shows what is new.
    void Change(Routine change) { StartRoutine(ShowAfter(std::move(change))); }

protected:
    virtual void OnChanged() { Show(); }
    /// The sub-scene that the view belongs to.
    template <class Scene>
    Ref<Scene> SceneOf() const {
        return Owner().template GetAbove<Scene>();
    }

private:
    Routine ShowAfter(Routine change);
};

/// Base of the league's sub-scenes. Each shows one of its views at a time, and opens with the one
/// that the scene type asks for.
class LeagueSubScene : public SubScene {
public:
    /// The same view again is laid out anew: what it shows may have changed.
    void Show() override;

    FIELDS(m_Views)

protected:
    virtual int FirstView() const = 0;
    virtual void ShowView(int view);
    void Change(int view);

    std::vector<Ref<LeagueView>> m_Views;  // by MAIN_VIEW; its NONE lies behind the last
    int m_CurrentMainView = -1, m_PreviousMainView = -1;

private:
    Ref<LeagueView> Find(int view) const;
};

}  // namespace game

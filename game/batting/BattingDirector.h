#pragma once

#include <string>
#include <vector>

#include "game/app/DirectorBase.h"
#include "game/batting/BattingState.h"

namespace game {

class BattingController;

/// Leads an at-bat from step to step. States live on the batter, the pitcher and the batting
/// controller; those of one step run side by side, and the next step comes when all have finished.
class BattingDirector : public DirectorBase<BattingState> {
public:
    using BattingState = game::BattingState;

    /// The scene's director, or none.
    static const Ref<BattingDirector>& I() { return mInstance; }

    void OnFrame() override;

    void ForceChangeState(BattingState state) override;
    std::vector<BattingState> GetRegisteredStates() const { return m_FlowManager.GetKeyList(); }
    /// The first state of that class in the current step, or none.
    template <class T>
    Ref<T> GetStateComponent() {
        return m_FlowManager.GetStateComponent<T>();
    }

    FIELDS(m_QuestBattingObject)

protected:
    void Initialize() override;

private:
    /// After an early miss a slow ball still flies when all else is ready for the next one.
    bool IsBallComing() const;
    /// Adds a state, switched off, to its actor's node. None without that node.
    template <class T>
    Ref<T> AddAndGetComponentForState(const Ref<Node>& object);
    template <class T, class Actor>
    void AddState(BattingState state, const Ref<Node>& object, const Ref<Actor>& owner);

    static inline Ref<BattingDirector> mInstance;
    Ref<Node> m_BatterObject;
    Ref<Node> m_PitcherObject;
    Ref<BattingController> m_QuestBattingObject;  // none: the scene's
    std::string _Log;                             // for the debug view
};

}  // namespace game

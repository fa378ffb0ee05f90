#pragma once

#include <functional>
#include <map>

#include "game/play/stadium/MaterialSwitcher.h"
#include "game/play/stadium/StadiumDataModel.h"

namespace game {

class NighterLightController;
class StadiumFenceController;
class StadiumGroundAdjuster;

/// Puts another fence in place of a stadium's own.
class BaseChangeFenceColliderProcess : public Component {
public:
    virtual void ChangeFenceCollider(StadiumType type, const Ref<Node>& fenceColliderParent) = 0;
    /// The node that holds the fence's colliders now.
    virtual Ref<Node> GetChangedFenceObject() = 0;
};

/// Brings a play scene its stadium, from a bundle, once. Also its fireworks, and how dark it is.
class StadiumController : public Component {
public:
    using StadiumInfo = game::StadiumInfo;
    using BackScreenInfo = game::BackScreenInfo;

    /// The present scene's, or none.
    static Ref<StadiumController> I();

    /// Calls back when the stadium stands; a second call meanwhile never does. One that the scene
    /// holds below this node, named after its type, is there at once.
    void Init(StadiumType type, const std::map<StadiumType, StadiumInfo>& stadiumInfoDict,
              std::function<void()> callback);
    // The tutorial's scene holds its stadium.
    void InitForTutorial(std::function<void()> callback);
    void InitStadiumForTutorial(StadiumType type, std::function<void()> callback);
    void PurgeStadiums();

    // Of the shared model's present stadium

    static StadiumType CurrentStadium();
    static const BackScreenInfo* GetBackScreenInfo();  // null when nothing is known of it
    static bool IsDome();

    /// Null without a loaded stadium, or when the scene doesn't ask for its fence.
    Ref<Node> GetStadiumFenceColliderParentTransform() const;

    // Fireworks behind centre field. They end with this node.

    void SetOffFireWorks(int times);
    void SetOffFireWorksInTimeRange(int seconds);  // none below a roof

    // The stadium's part in the modes of light. See LightController.

    virtual void SwitchMaterialsForChallenge();
    void SwitchMaterialsToNormal();
    void MaterialSwitcherInit();
    void SetHighSpeedMode(bool isEnable);
    Ref<NighterLightController> FindNighterLightCon() const;

    bool IsLoadedStadium = false;
    bool IsLoadingStadium = false;
    Ref<Node> StadiumObject;

    FIELDS(m_ChangeFenceProcess, m_StadiumFenceController, m_StatidumGroundAdjuster)

private:
    static constexpr int HANABI_COUNT = 5;

    /// The wanted one, or another when its bundle will never come.
    StadiumType PresentStadium(StadiumType wanted) const;
    void InitStadium(StadiumType type, const Ref<Node>& stadium,
                     const std::function<void()>& callback);
    void SetOffOne();

    Ref<BaseChangeFenceColliderProcess> m_ChangeFenceProcess;
    Ref<StadiumFenceController> m_StadiumFenceController;
    Ref<StadiumGroundAdjuster> m_StatidumGroundAdjuster;
    Ref<MaterialSwitcher> m_matSwitcher;
};

}  // namespace game

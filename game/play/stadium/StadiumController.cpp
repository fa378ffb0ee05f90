/*
 * Gets a stadium below its node, either one that the scene holds or one requested from a bundle,
 * and then fits fence and ground to it. Init settles which type is to be had, and both of its ways
 * meet in InitStadium; the tutorial has a shorter way of its own. IsLoadedStadium,
 * IsLoadingStadium and StadiumObject tell how far this has come. The other methods time fireworks
 * and switch materials and floodlights.
 */
#include "game/play/stadium/StadiumController.h"

#include <fmt/format.h>

#include "engine/core/SceneFile.h"
#include "engine/data/Random.h"
#include "game/app/Baseball_System.h"
#include "game/app/Debug.h"
#include "game/app/Resolution.h"
#include "game/play/stadium/NighterLightController.h"
#include "game/play/stadium/StadiumColliders.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/StadiumBundleManager.h"

namespace game {

COMPONENT(StadiumController)

Ref<StadiumController> StadiumController::I() {
    const Ref<Node> found = World::Find("GameLayer/StadiumController");
    return found ? found->Get<StadiumController>() : nullptr;
}

// Loading

StadiumType StadiumController::PresentStadium(StadiumType wanted) const {
    const auto& bundles = AssetBundleManager::order();
    const auto isHere = [&](StadiumType type) {
        const std::string name = ToText(type);
        return Owner().Find(name) || (bundles && bundles->ContainsBundle(name));
    };
    constexpr auto First = StadiumType::STADIUM_TYPE_A, Last = StadiumType::STADIUM_TYPE_F;
    const bool isKnown = wanted >= First && wanted <= Last;
    // While bundles are still being processed, or without a list of them, a missing stadium may
    // yet come, so the wanted one is kept. With processing over and only B and C here, a wish for
    // E ends in B.
    if (isKnown && (isHere(wanted) || !bundles || bundles->Processing())) return wanted;
    // The visit's bundles are all loaded by now: what the host didn't list would never come.
    for (int type = static_cast<int>(First); type <= static_cast<int>(Last); ++type) {
        if (isHere(static_cast<StadiumType>(type))) return static_cast<StadiumType>(type);
    }
    // None of them is here: the wanted type stays, but one outside A to F, such as the tutorial's,
    // becomes A.
    return isKnown ? wanted : First;
}

void StadiumController::Init(StadiumType type, const std::map<StadiumType, StadiumInfo>&,
                             std::function<void()> callback) {
    // The type isn't compared: once a stadium stands, a wish for another one just gets its
    // callback.
    if (IsLoadedStadium) {
        if (callback) callback();
        return;
    }
    if (IsLoadingStadium) return;
    if (const StadiumType present = PresentStadium(type); present != type) {
        Log::Error("there is no stadium {} here: {} takes its place", ToText(type),
                   ToText(present));
        type = present;
        StadiumDataModel::Shared().CurrentStadium = type;  // whose fences and screen are asked for
    }
    m_matSwitcher = Get<MaterialSwitcher>();
    if (const Ref<Node> placed = Owner().Find(ToText(type))) {
        return InitStadium(type, placed, callback);
    }
    // Set before the request, so that InitStadium has the last word on it even if the prefab is
    // handed over at once.
    IsLoadingStadium = true;
    StadiumBundleManager::I()->RequestPrefab(
        ToText(type), Bind(this, [this, type, callback](const Ref<Node>& stadium) {
            if (stadium) InitStadium(type, stadium, callback);
        }));
}

void StadiumController::InitStadium(StadiumType type, const Ref<Node>& stadium,
                                    const std::function<void()>& callback) {
    stadium->SetPosition(Owner().Position());
    // Init and PresentStadium look for a stadium by this name, whatever the prefab's own is.
    stadium->SetName(ToText(type));
    stadium->SetParent(&Owner());
    IsLoadedStadium = true;
    IsLoadingStadium = false;
    StadiumObject = stadium;
    // The flags and StadiumObject are set by now, so the callback may use them. The fence is
    // exchanged and the colliders are moved only afterwards, so it can't count on those.
    if (callback) callback();

    if (m_ChangeFenceProcess && m_StadiumFenceController) {
        m_ChangeFenceProcess->ChangeFenceCollider(
            type, m_StadiumFenceController->GetFenceColliderParentTransform(type, *stadium));
    }
    if (m_StatidumGroundAdjuster) {
        // Must follow the exchange above: the fence asked for here is the exchanged one if there
        // is such a process, and that is the one to be moved along with the ground.
        m_StatidumGroundAdjuster->AdjustGroundCollider(type, *stadium,
                                                       GetStadiumFenceColliderParentTransform());
    }
    Resolution::checkGameObjectAttr(*stadium);
}

void StadiumController::InitForTutorial(std::function<void()> callback) {
    if (!IsLoadedStadium) {
        InitStadiumForTutorial(StadiumType::STADIUM_TYPE_TUTORIAL, std::move(callback));
    } else if (callback) {
        callback();
    }
}

void StadiumController::InitStadiumForTutorial(StadiumType type, std::function<void()> callback) {
    // The stadium is taken from the scene as it stands: unlike in InitStadium, its position, fence
    // and ground aren't touched.
    StadiumObject = Owner().Find(ToText(type));
    StadiumObject->SetParent(&Owner());
    IsLoadedStadium = true;
    IsLoadingStadium = false;
    if (callback) callback();
    Resolution::checkGameObjectAttr(*StadiumObject);
}

void StadiumController::PurgeStadiums() {
    if (Owner().ChildCount() == 0) return;
    // Everything below this node goes, fireworks still in the air included. Only then can the
    // resources they used count as unused.
    for (const auto& child : Owner().Children()) World::Destroy(child);
    Resources::DestroyUnused();
}

// The present stadium

StadiumType StadiumController::CurrentStadium() {
    return StadiumDataModel::Shared().CurrentStadium;
}

const BackScreenInfo* StadiumController::GetBackScreenInfo() {
    const StadiumDataModel& model = StadiumDataModel::Shared();
    for (const auto& [type, info] : model.StadiumDict) Debug::Log("{}", ToText(type));
    const StadiumInfo* info = model.Info();
    return info ? &info->BackScreenInfo : nullptr;
}

bool StadiumController::IsDome() {
    const StadiumInfo* info = StadiumDataModel::Shared().Info();
    return info && info->IsDome;
}

Ref<Node> StadiumController::GetStadiumFenceColliderParentTransform() const {
    if (!IsLoadedStadium || !m_StadiumFenceController) return nullptr;
    if (m_ChangeFenceProcess) return m_ChangeFenceProcess->GetChangedFenceObject();
    // The shared model must name the stadium that is loaded, as the path of its type is looked up
    // below StadiumObject. That is why Init writes a substitute back to the model.
    return m_StadiumFenceController->GetFenceColliderParentTransform(CurrentStadium(),
                                                                     *StadiumObject);
}

// Fireworks

void StadiumController::SetOffFireWorks(int times) {
    constexpr int Group = 3, Interval = 700, Spread = 100;  // ms between groups
    for (int i = 0; i < times; ++i) {
        // Shells go up in threes. With times = 5, the first three get a start of 0 and a delay of
        // about 100 to 200 ms, the other two a start of 700 and about 800 to 900 ms.
        const int start = Interval * (i / Group);
        const int delay = Random::Range(start, start + Spread) + 100;
        Baseball_System::Util::SetTimeout(Owner(), Bind(this, &StadiumController::SetOffOne),
                                          static_cast<float>(delay));
    }
}

void StadiumController::SetOffOne() {
    const auto draw = [](int from, int to) { return static_cast<float>(Random::Range(from, to)); };
    const auto original =
        Template::Load(fmt::format("Prefabs/Fireworks/Fireworks_bb_0{}", Random::Range(0, 6)));
    if (!original) return;
    Node& shell = World::Copy(original, &Owner());
    const float x = draw(-20, 40), y = draw(0, 30), z = draw(0, 10);
    shell.SetLocalPosition({x, y + 50, z + 170});
    // Drawn in tenths, as whole numbers: 5 becomes a scale of 0.5, 12 one of 1.2.
    shell.SetLocalScale(Vec3(draw(5, 15) / 10));
}

void StadiumController::SetOffFireWorksInTimeRange(int seconds) {
    constexpr float First = 3000, Interval = 1000;  // ms
    const StadiumInfo* info = StadiumDataModel::Shared().Info();
    if (!info) {
        return Debug::LogWarning("StadiumDict does not contains key!!! : {}",
                                 ToText(CurrentStadium()));
    }
    if (info->IsDome) return;
    for (int i = 0; i < seconds; ++i) {
        // One volley of HANABI_COUNT a second: for 3 seconds they begin at 3000, 4000 and 5000 ms.
        // Each volley's second group starts 700 ms after its first, so it is up before the next
        // volley.
        Baseball_System::Util::SetTimeout(Owner(),
                                          Bind(this, [this] { SetOffFireWorks(HANABI_COUNT); }),
                                          First + Interval * static_cast<float>(i));
    }
}

// Light

void StadiumController::SwitchMaterialsForChallenge() {
    if (m_matSwitcher) {
        // Init comes first, so that materials added since the last time are known before the
        // switch.
        m_matSwitcher->Init();
        m_matSwitcher->Switch(MaterialSwitcher::MaterialType::ReceiveLite);
    }
    if (const auto lights = FindNighterLightCon()) lights->TurnOffLight();
}

void StadiumController::SwitchMaterialsToNormal() {
    if (m_matSwitcher) m_matSwitcher->Switch(MaterialSwitcher::MaterialType::Unlite);
    if (const auto lights = FindNighterLightCon()) lights->TurnOnLightIfNeeded();
}

void StadiumController::MaterialSwitcherInit() {
    if (m_matSwitcher) m_matSwitcher->Init();
}

void StadiumController::SetHighSpeedMode(bool isEnable) {
    using enum MaterialSwitcher::MaterialType;
    // Only Init fetches m_matSwitcher. After the tutorial's way it is still null, and just the
    // floodlights change.
    if (m_matSwitcher) m_matSwitcher->SwitchForPitching(isEnable ? ReceiveLite : Unlite);
    const auto lights = FindNighterLightCon();
    if (!lights) return;
    if (isEnable) {
        lights->TurnOffLight();
    } else {
        lights->TurnOnLightIfNeeded();
    }
}

Ref<NighterLightController> StadiumController::FindNighterLightCon() const {
    // The stadium has to be the first child, since fireworks are put below this node, too.
    const Ref<Node> stadium = Owner().Child(0);
    return stadium ? stadium->Get<NighterLightController>() : nullptr;
}

}  // namespace game

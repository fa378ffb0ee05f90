/*
 * Runs the area map: it places the camera and the mascot, passes taps on to the scene root, lets
 * drags push the camera and plays the opening of a new area. SetScene leads to ShowMap for the
 * area scene and ends a running opening for the others. During an opening m_opening holds the
 * touches and also serves as the flag that blocks dragging. Whether the routine finishes, the
 * scene changes or the component is disabled, the opening is closed by EndOpening.
 */
#include "game/matchup/map/MatchupMapManager.h"

#include <algorithm>

#include "engine/effects/ParticleSystem.h"
#include "engine/graphics/Screen.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Tween.h"
#include "game/app/Debug.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/matchup/MatchupSceneRoot.h"
#include "game/matchup/map/TobboAnimController.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(MatchupMapManager)

void MatchupMapManager::OnBegin() {
    m_AreaSelectParent->SetOnClickWorldCallback(Bind(this, &MatchupMapManager::OnClickWorld));
    m_AreaSelectParent->SetOnClickAreaCallback(Bind(this, &MatchupMapManager::OnClickArea));
    m_AreaSelectParent->SetOnClickBonusAreaCallback(
        Bind(this, &MatchupMapManager::OnClickBonusArea));
    // Inactive ones are included, as the effect is switched off at times and its particles need
    // the size all the same.
    for (const auto& particles :
         m_StandAreaEffect->GetAllBelow<ParticleSystem>(Include::Inactive)) {
        particles->startSize = m_StandAreaStartSize;
    }
}

void MatchupMapManager::OnDisable() {
    EndOpening();
    GestureOnOff(false);
}

void MatchupMapManager::GestureOnOff(bool active) {
    auto& drags = World::Get<SceneGestures>().onDrag;
    // Removing first keeps a repeated call with true from registering the listener twice.
    drags.Remove(this);
    if (active) drags.Add(this, &MatchupMapManager::OnDragging);
}

const MatchupMapManager::WorldParam* MatchupMapManager::GetWorldParam(int modelWorldId) const {
    for (const Ref<WorldParamInfo>& info : m_lstWorldParamInfos) {
        if (const WorldParam* param = info->Find(modelWorldId)) return param;
    }
    return nullptr;
}

// Showing

void MatchupMapManager::SetScene(MATCHUP_SCENE eScene) {
    if (eScene == MATCHUP_SCENE::AREA) {
        ShowMap();
    } else {
        EndOpening();
    }
    // Set last, because ShowMap still has to read the scene the player comes from.
    m_CurScene = eScene;
}

void MatchupMapManager::ShowMap() {
    using enum MATCHUP_SCENE;
    m_MapModelManager->ShowJapanMap();
    const MatchupData::World* world = m_SceneRoot->GetCurWorld();
    if (!world) return;
    // Coming back from the stages of the same world leaves the camera where the player had it. If
    // the world has changed meanwhile, it is set up anew.
    const bool isFromStages = m_CurScene == STAGE && m_cameraWorld == world->modelWorldId;
    if (!isFromStages) SetupCamera(*world);
    if (m_CurScene == WORLD) {
        if (const auto player = m_CameraParent->Get<ClipPlayer>()) player->Play("WorldOpen");
    }
    const MatchupData::Area* first = world->GetAreaByGameNo(1, false);
    // Until the area with game number 1 is cleared or completed, the camera keeps the world's
    // starting view.
    if (!first || !(first->IsCleared() || first->IsCompleted()) || isFromStages) return;
    // STAGE counts here only when the world has changed, since a return to the same one has
    // already left above.
    const bool isSeenAnew = m_CurScene == NONE || m_CurScene == WORLD || m_CurScene == STAGE ||
                            SceneManager::I()->PrevSceneType() != SceneType::MATCHUP_2016;
    if (isSeenAnew) MoveCameraToTobboPosition();
}

void MatchupMapManager::SetupCamera(const MatchupData::World& world) {
    const WorldParam* param = GetWorldParam(world.modelWorldId);
    if (!param) {
        return Log::Error("no WorldParam has modelWorldId {}: the camera stays",
                          world.modelWorldId);
    }
    // Remembered only after the parameters were found, so it names the world the camera was really
    // set up for.
    m_cameraWorld = world.modelWorldId;
    // A tween still running would pull the camera away from the place set below.
    Tween::Stop(m_MapCamera);
    Node& camera = m_MapCamera->Owner();
    camera.SetLocalPosition({param->cameraPosition.x, param->cameraPosition.y, m_fAreaSelCamZoom});
    camera.SetLocalRotation(FromEuler(Vec3(0)));
    m_MapCamera->fieldOfView = m_fAreaCameraFOV;
    m_CameraParent->SetLocalPosition(param->cameraParentPosition);
    m_CameraParent->SetLocalEuler(param->cameraRotation);
}

void MatchupMapManager::MoveCameraToTobboPosition() {
    const MatchupData::World* world = m_SceneRoot->GetCurWorld();
    if (!world || world->IsEventWorld()) return;
    // Measured once, from where the mascot stands now. With the camera at x = 1 and the mascot at
    // 3 the distance is -2, which along the camera's opposed x axis leads to 3.
    const float distance = m_MapCamera->Owner().Position().x - m_TobboController->GetPosition().x;
    Tween::MoveBy(m_MapCamera, {distance, 0, 0});  // its own x runs against the world's
}

void MatchupMapManager::ShowAreaSelect(const MatchupData::World& world, int lastAreaId) {
    const WorldParam* param = GetWorldParam(world.modelWorldId);
    const Vec3 view = param ? param->cameraRotation : Vec3(0, 180, 0);
    m_AreaSelectParent->Show(world, view);

    Vec3 place = m_AreaSelectParent->GetAreaTobboPosition(world, lastAreaId);
    // The zero vector means that the last area has no place, so the mascot goes to the area to be
    // played next.
    if (place == Vec3(0)) place = m_AreaSelectParent->GetNewAreaTobboPosition(world);
    m_TobboController->SetPosition(place);
    m_TobboController->Show();
    m_TobboController->Owner().SetLocalScale(Vec3(1.5f));
    // The sign of the view angle is dropped: 150 and -150 both turn the mascot to 30, and the
    // default of 180 turns it to 0.
    m_TobboController->Owner().SetEuler({0, 180 - std::abs(view.y), 0});

    m_StandAreaEffect->SetPosition(m_AreaSelectParent->GetNewAreaPosition(world) +
                                   Vec3(0, 0.01f, 0));
    m_StandAreaEffect->SetLocalScale(Vec3(1.8f));
    m_StandAreaEffect->SetActive(true);

    if (const Ref<Node>& balloon = m_AreaSelectParent->CurrentBalloon()) {
        balloon->SetEuler({45, -std::abs(view.y), 0});
    }
}

void MatchupMapManager::HideAreaSelect() {
    m_AreaSelectParent->Hide();
    m_TobboController->Hide();
    m_StandAreaEffect->SetActive(false);
}

void MatchupMapManager::PlayUpdateAreaDifStateAnimation(
    const MatchupData::World& world, const MatchupData::Area& area,
    const MatchupData::Area::DifState& previous) {
    m_AreaSelectParent->PlayUpdateAreaDifStateAnimation(world, area, previous);
}

// Pushing the camera

Vec3 MatchupMapManager::ClampCameraPosition(Vec3 position, const WorldParam& param) {
    // The range lies evenly around 0, and the absolute value keeps the lower bound below the upper
    // one whatever sign the data has. With a cameraMove.x of 2, an x of -3 becomes -2; z passes
    // through unchanged.
    const Vec3 most = glm::abs(param.cameraMove);
    return {std::clamp(position.x, -most.x, most.x), std::clamp(position.y, -most.y, most.y),
            position.z};
}

void MatchupMapManager::OnDragging(const Drag& dragInfo) {
    constexpr float UnitsAcross = 500;  // of a screen that is 640 wide
    if (m_CurScene != MATCHUP_SCENE::AREA || m_opening) return;
    if (!m_SceneRoot->EnableMapDragging() || m_SceneRoot->IsBannerTouch()) return;
    const MatchupData::World* world = m_SceneRoot->GetCurWorld();
    const WorldParam* param = world ? GetWorldParam(world->modelWorldId) : nullptr;
    if (!param) return;
    // The delta is scaled to a width of 640 first, so the same share of any screen moves the
    // camera equally far. On a screen 1280 wide, a drag of 100 becomes 50 and then 0.1 units.
    const Vec2 way = dragInfo.delta * (640.0f / static_cast<float>(Screen::Width())) / UnitsAcross;
    const Vec3 now = m_MapCamera->Owner().LocalPosition();
    // Subtracted, so that the camera moves against the finger and the map seems to follow it.
    const Vec3 wanted = now - Vec3(way, 0);
    Vec3 next = ClampCameraPosition(wanted, *param);
    // From outside its range it comes back without a jump, and goes no farther.
    const float edge = std::abs(param->cameraMove.x);
    // With an edge of 2 and the camera at 5, x may lie between -2 and 5: a wish for 4.5 is
    // granted, one for 6 stays at 5. Once inside, the range is the usual -2 to 2.
    next.x = std::clamp(wanted.x, std::min(now.x, -edge), std::max(now.x, edge));
    // The drag takes over from a flight such as the one to the mascot, which would otherwise
    // overwrite the position.
    Tween::Stop(m_MapCamera);
    m_MapCamera->Owner().SetLocalPosition(next);
}

// Taps

void MatchupMapManager::OnClickWorld(const Ref<Node>& object, int nNum) {
    if (nNum == -1) {
        return Debug::LogWarning("MatchupMapManager.OnClickWorld() : nNum == -1");
    }
    const Vec3 place = object->Position();
    // The world is selected only when the camera's parent has arrived. Only x and z are given as
    // goals, and real time keeps the flight independent of the time scale.
    Tween::Move(m_CameraParent, {.x = place.x, .z = place.z + 0.9f},
                {.seconds = m_CameraAnimTime,
                 .easing = Easing::CubicOut,
                 .local = true,
                 .realTime = true,
                 .onComplete = [root = m_SceneRoot, nNum] { root->SelectWorld(nNum); }});
}

void MatchupMapManager::OnClickArea(int areaId) {
    // An id of -1 stands for no area and is only logged.
    if (areaId == -1) {
        return Debug::LogWarning("MatchupMapManager.OnClickArea() : nAreaId == -1");
    }
    m_SceneRoot->SelectArea(areaId);
}

void MatchupMapManager::OnClickBonusArea(int areaId) {
    if (areaId == -1) {
        return Debug::LogWarning("MatchupMapManager.OnClickBonusArea() : nAreaId == -1");
    }
    m_SceneRoot->SelectBonusArea(areaId);
}

// The opening of a new area

void MatchupMapManager::PlayApperanceAreaAnimation(const MatchupData::World& world) {
    const MatchupData::Area* opened = world.GetApperanceArea();
    if (opened && opened->IsBonus()) return;  // no road leads to a treasure
    const Vec3 to = m_AreaSelectParent->GetNewAreaTobboPosition(world);
    if (world.IsEventWorld()) {
        m_TobboController->SetPosition(to);
        m_TobboController->Show();
        return;
    }
    m_AreaSelectParent->PlayApperanceAreaAnimation(world);
    const Vec3 from = m_AreaSelectParent->GetPreviousAreaTobboPosition(world);
    // Without a way to go there is no walk, and the touches are not held. This also covers the
    // case where neither place exists and both are zero.
    if (from == to) return;
    m_TobboController->SetPosition(from);
    m_TobboController->Show();
    if (const auto& mascot = TobboAnimController::I()) mascot->ChangeWalkMotion();
    m_opening = GUIOverlayManager::I()->HoldTouches();
    // Kept so that EndOpening can put the mascot at its goal even when the walk is cut short.
    m_openingGoal = to;
    auto& gestures = World::Get<Gestures>();  // the blocker lies over the whole map now
    gestures.onTouchDown.Add(this, &MatchupMapManager::OnTouchDown);
    gestures.onTouchUp.Add(this, &MatchupMapManager::OnTouchUp);
    // Called after the mascot was set back to the previous area, so the camera centres on the
    // start of the walk.
    MoveCameraToTobboPosition();
    m_StandAreaEffect->SetActive(false);
    StartRoutine(DelayEffectAndTobboMove(to), "Opening");
}

Routine MatchupMapManager::DelayEffectAndTobboMove(Vec3 to) {
    // The wait and the walk of 4 s make 11 s in all if nothing ends the opening sooner.
    co_await Seconds(7);
    m_StandAreaEffect->SetActive(true);
    if (const auto& mascot = TobboAnimController::I()) mascot->ChangeWalkMotion();
    m_TobboController->LookAt(to);
    const auto walk = Tween::Move(m_TobboController, to, {.seconds = 4});
    co_await walk;
    // This stops the routines named Opening, which include this one, so nothing may follow it
    // here.
    EndOpening();
}

void MatchupMapManager::EndOpening() {
    // Callers need not know whether an opening is running; without one nothing is touched.
    if (!m_opening) return;
    m_opening.reset();
    StopRoutines("Opening");
    auto& gestures = World::Get<Gestures>();
    gestures.onTouchDown.Remove(this);
    gestures.onTouchUp.Remove(this);
    // With the touch listeners gone, the time scale goes back to normal here, whatever it was.
    Time::SetScale(1);
    // The walk must stop before the mascot is set on its goal, or it would go on moving it.
    Tween::Stop(m_TobboController);
    m_TobboController->SetPosition(m_openingGoal);
    m_TobboController->InitRotation();
    if (const auto& mascot = TobboAnimController::I()) mascot->ChangeJumpMotion();
    m_StandAreaEffect->SetActive(true);
    m_AreaSelectParent->EndOpening();
}

}  // namespace game

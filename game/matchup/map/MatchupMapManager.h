#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "engine/graphics/Camera.h"
#include "engine/input/Gestures.h"
#include "game/Game.h"
#include "game/app/Hold.h"
#include "game/matchup/MatchupData.h"
#include "game/matchup/MatchupScene.h"
#include "game/matchup/map/MatchupJapanMap.h"
#include "game/matchup/map/MatchupMapAreaSelectParent.h"
#include "game/matchup/map/MatchupMapTobboController.h"
#include "game/matchup/map/WorldParamInfo.h"

namespace game {

class MatchupSceneRoot;

/// The quest's map in three dimensions: the country, the areas of one world on it, the mascot who
/// shows how far the player is, and the camera, which he can push.
class MatchupMapManager : public Component {
public:
    using WorldParam = WorldParamInfo::WorldParam;

    void OnBegin() override;
    void OnDisable() override;

    void SetRoot(const Ref<MatchupSceneRoot>& root) { m_SceneRoot = root; }
    void GestureOnOff(bool active);

    /// After ShowAreaSelect, when it is AREA. Anything else ends what plays on the map.
    void SetScene(MATCHUP_SCENE eScene);
    void ShowAreaSelect(const MatchupData::World& world, int lastAreaId);
    void HideAreaSelect();

    /// A new area opens: the line to it is drawn, and the mascot walks there. Touches are blocked
    /// until he has arrived; a finger on the screen makes him hurry.
    void PlayApperanceAreaAnimation(const MatchupData::World& world);
    void PlayUpdateAreaDifStateAnimation(const MatchupData::World& world,
                                         const MatchupData::Area& area,
                                         const MatchupData::Area::DifState& previous);
    /// Out of a treasure into which it dived, when nothing follows.
    void ResetCamera() { m_AreaSelectParent->CameraDive()->Return(); }

    const Need<MatchupMapTobboController>& TobboCtrl() const { return m_TobboController; }
    const WorldParam* GetWorldParam(int modelWorldId) const;
    static Vec3 ClampCameraPosition(Vec3 position, const WorldParam& param);

    FIELDS(m_CameraParent, m_MapCamera, m_CameraAnimTime, m_fAreaSelCamZoom, m_fAreaCameraFOV,
           m_AreaSelectParent, m_MapModelManager, m_TobboController, m_StandAreaEffect,
           m_StandAreaStartSize, m_lstWorldParamInfos)

private:
    void OnDragging(const Drag& dragInfo);
    void OnTouchDown(Vec2) { Time::SetScale(HurriedTime); }
    void OnTouchUp(Vec2) { Time::SetScale(1); }
    void OnClickWorld(const Ref<Node>& object, int nNum);
    void OnClickArea(int areaId);
    void OnClickBonusArea(int areaId);

    void ShowMap();
    void SetupCamera(const MatchupData::World& world);
    void MoveCameraToTobboPosition();
    Routine DelayEffectAndTobboMove(Vec3 to);
    void EndOpening();

    static constexpr float HurriedTime = 4;

    Need<Node> m_CameraParent;
    Need<Camera> m_MapCamera;
    float m_CameraAnimTime = 0.3f;
    float m_fAreaSelCamZoom = -3;  // the camera's place along its view
    float m_fAreaCameraFOV = 34;
    Need<MatchupMapAreaSelectParent> m_AreaSelectParent;
    Need<MatchupJapanMapManager> m_MapModelManager;
    Need<MatchupMapTobboController> m_TobboController;
    Need<Node> m_StandAreaEffect;  // marks the newest area
    float m_StandAreaStartSize = 0.25f;
    std::vector<Ref<WorldParamInfo>> m_lstWorldParamInfos;

    Ref<MatchupSceneRoot> m_SceneRoot;
    MATCHUP_SCENE m_CurScene = MATCHUP_SCENE::NONE;
    int m_cameraWorld = 0;          // the model for which the camera stands where it does
    std::optional<Hold> m_opening;  // of an area: until it ends, touches only hurry it
    Vec3 m_openingGoal{0};
};

}  // namespace game

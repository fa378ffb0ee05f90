#pragma once

#include <functional>
#include <map>
#include <vector>

#include "game/Game.h"
#include "game/matchup/MatchupData.h"
#include "game/matchup/map/AreaObject.h"
#include "game/matchup/map/MatchupMapCameraDive.h"

namespace game {

class MatchupSceneRoot;

/// The areas of one world on the map: shows how far each is, hears the taps, opens treasures and
/// new areas, and knows where the mascot stands.
class MatchupMapAreaSelectParent : public Component {
public:
    using IdCallback = std::function<void(int)>;
    using WorldCallback = std::function<void(const Ref<Node>&, int)>;

    /// `cameraRotation`: the angles of the camera, so that signs face it.
    void Show(const MatchupData::World& world, Vec3 cameraRotation);
    void Show() { Owner().SetActive(true); }
    void Hide() { Owner().SetActive(false); }

    void SetOnClickAreaCallback(IdCallback callback) {
        m_OnClickAreaCallback = std::move(callback);
    }
    void SetOnClickBonusAreaCallback(IdCallback callback) {
        m_OnClickBonusAreaCallback = std::move(callback);
    }
    void SetOnClickWorldCallback(WorldCallback callback) {
        m_OnClickWorldCallback = std::move(callback);
    }
    void OnClickArea(const Ref<Node>& object, int nGameNo, bool bBonus);
    void OnClickWorld(const Ref<Node>& object, int nNum) { m_OnClickWorldCallback(object, nNum); }

    // Places in the world, (0, 0, 0) when there is none. "New" is the area to be played next.

    Vec3 GetNewAreaPosition(const MatchupData::World& world) const;
    Vec3 GetNewAreaTobboPosition(const MatchupData::World& world) const;
    Vec3 GetPreviousAreaTobboPosition(const MatchupData::World& world) const;
    Vec3 GetAreaTobboPosition(const MatchupData::World& world, int lastAreaId) const;

    /// The stars of the area before come, the line runs on, and the new area pops up.
    void PlayApperanceAreaAnimation(const MatchupData::World& world);
    void PlayUpdateAreaDifStateAnimation(const MatchupData::World& world,
                                         const MatchupData::Area& area,
                                         const MatchupData::Area::DifState& previous);
    /// All stands as it would at its end.
    void EndOpening();

    const WorldObject* GetWorldObject(int modelWorldId) const;  // null without one
    const Ref<Node>& CurrentBalloon() const { return m_CurrentBalloon; }
    const Need<MatchupMapCameraDive>& CameraDive() const { return m_CameraDive; }

    FIELDS(m_AreaButtonTexture, m_AreaClearedButtonTexture, m_AreaCompletedButtonTexture,
           m_AreaClearedBaseline, m_AreaOpenStartBaseline, m_AreaOpenFinishBaseline, m_CameraDive,
           m_SceneRoot)

private:
    using Area = MatchupData::Area;
    static constexpr Vec3 m_vTreasureBoxCameraAngle{30, 0, 0};

    /// The models are large: each comes when the player first sees its world.
    void LoadWorld(int modelWorldId);
    void SetupArea(const AreaObject& place, const Area* area);
    void SetupAreaButton(const AreaObject& place, const Area* area);
    void SetupAreaStarSprite(const AreaObject& place, const Area* area);
    void SetupStateSprite(const Ref<SpriteView>& badge, const Area* area);
    void SetupBonusArea(const AreaObject& place, const Area* area);
    void SetupBalloon(const WorldObject& world, bool isCompleted);

    /// The first place that fits, or the one with the balloon; null without either.
    const AreaObject* FindNewArea(const MatchupData::World& world) const;
    Routine OpenTreasure(Ref<Node> box, int areaId);

    void SetupNextAreaAnimation(const AreaObject& next, bool isEventWorld);
    Routine ShowPrevious(AreaObject previous, Area::DifState states);
    Routine RunLine(AreaObject next);
    Routine PopUp(AreaObject next, bool isEventWorld);

    Need<Texture> m_AreaButtonTexture, m_AreaClearedButtonTexture, m_AreaCompletedButtonTexture;
    Need<Texture> m_AreaClearedBaseline, m_AreaOpenStartBaseline, m_AreaOpenFinishBaseline;
    Need<MatchupMapCameraDive> m_CameraDive;
    Need<MatchupSceneRoot> m_SceneRoot;

    std::vector<WorldObject> m_lstWorld;
    MatchupData::World m_curWorldData;
    Vec3 m_vCameraRot{0};
    std::map<int, Vec3> m_StatePos;  // of the badges from their buttons, by modelWorldId
    Ref<Node> m_CurrentBalloon;
    IdCallback m_OnClickAreaCallback, m_OnClickBonusAreaCallback;
    WorldCallback m_OnClickWorldCallback;

    // While an area opens
    Ref<Node> m_AreaOpenButton;
    Vec3 m_AreaOpenButtonScale{1};
};

}  // namespace game

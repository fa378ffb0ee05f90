#pragma once

#include <functional>
#include <list>
#include <memory>
#include <string>
#include <vector>

#include "engine/graphics/Camera.h"
#include "game/app/BattingResult.h"
#include "game/app/GameControllerBase.h"
#include "game/batting/BattingState.h"
#include "game/batting/PauseActionBase.h"

namespace game {

class Ball;
class BatterController;
class GlobeController;
class LightController;
class PitcherController;
class StadiumController;
class SubCamera;
enum class GlobeId : int;

/// Who plays: the batter, or the pitcher in the same scene seen from the mound.
ENUM(PLAY_MODE, batting = 0, pitching)

/// Drives an at-bat. It holds the actors of the scene, says what the engine wants to know of the
/// mode that is played (the hooks below), places the main camera, and plays what is shown between
/// two pitches. One per batting scene.
class BattingController : public GameControllerBase<BattingController> {
public:
    using BattingResult = game::BattingResult;
    INNER_ENUM(BattedBallDirection, Left = 1, Center, Right)
    INNER_ENUM(BattingResultInServer, WHIFF = 0, FOUL = 1, SINGLE_HIT = 2, HOMERUN = 3,
               TWOBASE_HIT = 5, THREEBASE_HIT = 6)
    INNER_ENUM(BattingEventType, ITEM_GET = 0, COMBO_BONUS, BRIXA_AND_COMBO, BRIXA_BALL, NONE)
    INNER_ENUM(GrowType, LevelUp = 0, StageClear)

    BattingController();
    void OnWake() override;
    void OnDestroy() override;

    // Hooks: what a mode's driver supplies. Virtual, in the order in which an at-bat calls them.

    virtual void GameStart(const JSONElement& param) = 0;
    virtual void GameSetup(const JSONElement& param) = 0;
    virtual void OnReadyPitching() {}            // the pitcher's motion starts
    virtual void OnPreStartPitcherPitching() {}  // the type is chosen, the speed isn't
    virtual int GetBallSpeed() = 0;              // km/h
    virtual int GetChangeUpBallSpeed() = 0;
    virtual int GetSpecialBallSpeed();        // while the pitcher is in special pitching
    virtual void OnStartPitcherPitching() {}  // the ball flies
    virtual void OnCalledStrike();            // it passed without a swing
    /// A swing's result is known. The hit ball isn't launched yet: its force may still be replaced.
    virtual void PostBattingResult(BattingResult result, BattedBallDirection direction) = 0;
    /// The result has been shown. Here: acts when this and the server's reply have both come.
    virtual void DoBattingResultAction();
    virtual void OnPostedBattingData(const std::string& reply) = 0;
    virtual void PostUseItem(int itemId) = 0;
    virtual void OnPostedUseItem(const std::string& reply) = 0;
    virtual void Grow(GrowType type) = 0;
    virtual void OnGrew(const std::string& reply) = 0;
    virtual void CloseToBackUrl() = 0;

    // States and modes

    void ChangeState(BattingState state);  // once the current one has finished
    BattingState GetCurrentStateNo() const;
    void SetComboChallengeMode(bool on);
    void SetSpecialBallMode(bool on);
    void MaterialSwitcherInit();

    // Results

    /// Empty when nothing is to be shown.
    std::string ResultImgName() const;
    static bool IsHomerun(BattingResult result) { return result <= BattingResult::HOMERUN; }
    /// By how many km/h fast balls may grow after that many hits in a row.
    static int GetExRangeSpeed(int combo);

    // Cameras

    void InitCamera();  // to the batting view, a little to the batter's side
    void MoveCamera();  // to the pitching view
    void ResetCamera();
    Vec3 GameLayerPos() const { return m_GameLayerTrans->LocalPosition(); }

    bool IsRigidBall(const Node& object) const;
    std::vector<Ref<Node>> GetRigidBalls() const;

    // What is shown between two pitches, one after the other. Times are milliseconds of game time.

    using PauseActions = std::list<std::shared_ptr<PauseActionBase>>;

    bool IsFinishedPauseAction() const { return !PauseActionLists || PauseActionLists->empty(); }
    void StartPauseAction(std::function<void()> onAllFinished, float interval);
    void DoPauseAction();
    void OnFinishPauseAction();
    void InterruptPauseAction(std::shared_ptr<PauseActionBase> action);  // at once, before the rest
    void BreakAllPauseAction();
    void UnsetOnFinishedAllPauseActionCallback() { OnFinishedAllPauseActionCallback = nullptr; }
    /// Started one by one when the batter stands idle; the play doesn't wait for them.
    PauseActions& NonPauseActionList() { return m_NonPauseActionList; }
    /// Runs the first of those, if there is one.
    void DoNonPauseAction();

    void SkipShowTiming();
    void SkipHideTiming();

    /// Results are shown the short way, without the flight.
    bool IsAnySkipMode() const { return IsSkipMode || IsSkipModeSituation; }

    /// 2 while a hit ball flies, else 1: how much faster than real time the game runs.
    static inline float OriginalTimeScale = 1;

    // The actors of the scene

    Ref<game::PitcherController> PitcherController;
    Ref<game::BatterController> BatterController;
    Ref<game::Ball> Ball;
    Ref<Camera> MainCamera;
    Ref<game::SubCamera> SubCamera;  // follows hit balls
    Ref<game::LightController> LightController;
    Ref<game::StadiumController> StadiumController;
    Ref<GlobeController> globeController;

    PLAY_MODE m_PlayMode = PLAY_MODE::batting;
    Vec3 m_CameraPositionForPitching{0, 4.5f, 32};
    Vec3 m_CameraRotateForPitching{10, 180, 0};
    float m_CameraFOVForPitching = 15;
    /// Of the pitching duel: its method AdjsutUIPosition runs when the camera has been placed.
    Ref<Component> m_Adjsuter;

    // The present pitch

    BattingResult BattingResultDetail = BattingResult::UNDECIDED;
    BattingEventType BattingEvent = BattingEventType::ITEM_GET;
    bool TraceBallMode = false;       // the main camera turns after the hit ball
    bool PlayingHomerunAnim = false;  // the pitcher waits for it
    bool IsUseBrixaBall = false;
    bool IsComboChallengeMode = false;

    // How results are shown

    bool IsSkipMode = false;
    bool IsSkipModeSituation = false;  // as IsSkipMode, set by the driver for each situation
    bool WithoutHomerunEffect = false;

    game::GlobeId GlobeId{};
    GrowType m_GrowType = GrowType::LevelUp;
    bool m_IsSetupped = false;
    std::function<void()> SkipHideTimingCallback;
    std::function<void()> SkipShowTimingCallback;
    /// None: nothing has been queued. Create it when IsFinishedPauseAction, then append.
    std::shared_ptr<PauseActions> PauseActionLists;

    FIELDS(m_PlayMode, m_Adjsuter)

protected:
    void OnUpdate() override;

    /// The component on a node that every batting scene has. Throws without the node.
    template <class T>
    static Ref<T> Actor(const std::string& name) {
        const Ref<Node> node = World::Find("/GameLayer/" + name);
        if (!node) throw std::runtime_error("the scene has no node /GameLayer/" + name);
        return node->Get<T>();
    }

    Ref<Node> m_GameLayerTrans;
    Vec3 m_MainCameraPos{0};  // the batting view
    Quat m_MainCameraRotate{1, 0, 0, 0};
    bool m_HttpSemaphore = false;  // the first of the two events of DoBattingResultAction has come
    std::function<void()> m_BattingResultAction;
    Ref<Node> m_BackGroundSpherePref;

private:
    float PauseActionInterval = 0;
    std::function<void()> OnFinishedAllPauseActionCallback;
    PauseActions m_NonPauseActionList;
    int lastBatterType = 0;  // BatterParam::BatterType for which the camera stands
};

}  // namespace game

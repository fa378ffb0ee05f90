#pragma once

#include <array>
#include <functional>
#include <memory>
#include <vector>

#include "game/batting/BattingController.h"
#include "game/play/ball/EBATTING_RESULT.h"
#include "game/play/ball/PitchType.h"

namespace game {

class PitcherModelBase;
enum class EBATTINGMACHINE_TYPE : int;
struct BatterParam;
struct PitcherParam;
struct StadiumDataModel;

/// Through this the batting scenes of all modes run an at-bat: one of the loads, callbacks, and a
/// few wishes for the next pitch.
///
/// For every pitch a scene hears of: its begin, the moment before its release, the release, and its
/// result; after a decided result also that it has been shown.
class BattingManager : public BattingController {
public:
    using LoadedCallback = std::function<void()>;
    using ResultCallback =
        std::function<void(EBATTING_RESULT, EBATTING_RESULT_DIRECTION, bool isRightBatter)>;

    // Loading: once per scene. Set the callbacks before. All return true.

    bool Load(std::shared_ptr<BatterParam> batter, std::shared_ptr<PitcherParam> pitcher,
              std::shared_ptr<StadiumDataModel> stadium, game::GlobeId globe,
              LoadedCallback loaded);
    /// Against a machine, with the added pitch types. The stadium may be none.
    bool Load(std::shared_ptr<BatterParam> batter, EBATTINGMACHINE_TYPE machine,
              std::shared_ptr<StadiumDataModel> stadium, game::GlobeId globe,
              LoadedCallback loaded);
    bool LoadEventMiracle(std::shared_ptr<BatterParam> batter,
                          std::shared_ptr<PitcherParam> pitcher,
                          std::shared_ptr<StadiumDataModel> stadium, game::GlobeId globe,
                          LoadedCallback loaded, bool isRainbow);
    /// Without `shouldPrepareBatting` the scene starts the first pitch itself.
    bool LoadYakyuban(std::shared_ptr<BatterParam> batter, std::shared_ptr<PitcherParam> pitcher,
                      std::shared_ptr<StadiumDataModel> stadium, game::GlobeId globe,
                      bool shouldPrepareBatting, LoadedCallback loaded);
    bool LoadSugorokuBonno(std::shared_ptr<BatterParam> batter, LoadedCallback loaded,
                           const Ref<PitcherModelBase>& machine);

    // What the scene hears

    void SetBattingResultCallback(ResultCallback callback) { m_BattinResultCallback = callback; }
    void SetBeginPitchingCallback(std::function<void()> callback) {
        m_BeginPitchingCallback = callback;
    }
    void SetPreBallReleaseCallback(std::function<void()> callback) {
        m_PreBallReleaseCallback = callback;
    }
    void SetBallReleaseCallback(std::function<void(int speed, EPITCHTYPE type)> callback) {
        m_BallReleaseCallback = callback;
    }
    void SetHomerunEffectCallback(std::function<void()> callback) {
        m_HomerunEffectCallback = callback;
    }

    // The next pitch

    void SetBallSpeed(int min, int max);  // km/h
    void SetHiSpeedBall(bool enable) { m_bHiSpeedBall = enable; }
    void SetHideBall(bool enable) { m_bHideBall = enable; }
    void SetFlashBall(bool enable) { m_bFlashBall = enable; }
    void SetFakeBall(bool enable) { m_bFakeBall = enable; }
    void SetMeteorBall(bool enable) { m_bMeteorBall = enable; }
    void SetRisingBall(bool enable) { m_bRisingBall = enable; }
    void AddPitchType(EPITCHTYPE type) { m_listPitchType.push_back(type); }
    void ClearPitchType() { m_listPitchType.clear(); }

    // The game

    void SetStopPitching(bool stop);  // the pitcher waits
    bool GetStopPitching() const { return m_bStopPitching; }
    void PitchingRestart();
    void SetPause(bool pause);
    bool GetPause() const { return m_bPause; }
    void SetTimeScale(float scale);
    void SetHomerunEffect(bool enable) { WithoutHomerunEffect = !enable; }
    /// Whether the flight is shown. During a flight it winds that on, whatever the value.
    void SetHomerunReplay(bool replay);
    void SetRigidBallVelocity(Vec3 velocity);  // within the result callback
    void SetInitMainCameraRotate(Quat rotation);
    void EnableRandomHanabi(bool enable);

    float GetSpeedToTime(int speed) const;  // seconds until the ball arrives
    float GetResultBallPosZ() const;        // timing of the last swing, see BatterController
    const Ref<Node>& UIRootObject() const { return m_UIRoot; }
    static bool IsHR(EBATTING_RESULT result) { return result <= EBATTING_RESULT::HOMERUN; }
    static bool IsContinueCombo(EBATTING_RESULT result) {
        return result <= EBATTING_RESULT::SINGLE_HIT;
    }
    /// Which of three targets a hit is aimed at; those that are enabled stand left, centre, right.
    static EBATTING_RESULT_DIRECTION AdjustTargetBattingDirection(
        float zPos, bool isRightBatter, const std::array<bool, 3>& targetEnabled);

    // Hooks

    void GameStart(const JSONElement&) override {}
    void GameSetup(const JSONElement&) override {}
    void OnReadyPitching() override;
    void OnPreStartPitcherPitching() override;
    int GetBallSpeed() override;
    int GetChangeUpBallSpeed() override;
    int GetSpecialBallSpeed() override;
    void OnStartPitcherPitching() override;
    void OnCalledStrike() override;
    void PostBattingResult(BattingResult result, BattedBallDirection direction) override;
    void DoBattingResultAction() override;
    void OnPostedBattingData(const std::string&) override {}
    void PostUseItem(int) override {}
    void OnPostedUseItem(const std::string&) override {}
    void Grow(GrowType) override {}
    void OnGrew(const std::string&) override {}
    void CloseToBackUrl() override {}

    FIELDS_OF(BattingController, m_PitcherController, m_BatterController, m_UIRoot)

protected:
    void OnUpdate() override {}  // the main camera doesn't turn after the ball

private:
    void FindActors();
    void FindCameras();
    void Prepare(game::GlobeId globe, LoadedCallback loaded);
    /// Then everybody takes his place. Without a stadium, at once.
    void LoadStadium(const std::shared_ptr<StadiumDataModel>& stadium, std::function<void()> then);
    void HearStartOfPitching();
    void FinishLoad();
    std::vector<PitchType> PitchTypes() const;

    int DrawSpeed(int from, int to);
    void SetSpecialBall();
    void ClearSpecialBall();
    void ShowFlash();
    void UpdateTimeScale();
    Routine UpdateRandomHanabi();

    Need<game::PitcherController> m_PitcherController;
    Need<game::BatterController> m_BatterController;
    Need<Node> m_UIRoot;
    bool m_bPause = false;
    bool m_bStopPitching = false;
    int m_nMinBallSpeed = 100, m_nMaxBallSpeed = 120, m_nCurBallSpeed = 0;  // km/h
    std::vector<EPITCHTYPE> m_listPitchType;
    bool m_bFlashBall = false, m_bHiSpeedBall = false, m_bHideBall = false, m_bFakeBall = false,
         m_bMeteorBall = false, m_bRisingBall = false;
    float m_fTimeScale = 1;  // as the scene wants it; a flight runs faster than that

    LoadedCallback m_LoadedCallback;
    ResultCallback m_BattinResultCallback;
    std::function<void()> m_BeginPitchingCallback;
    std::function<void()> m_PreBallReleaseCallback;
    std::function<void(int, EPITCHTYPE)> m_BallReleaseCallback;
    std::function<void()> m_HomerunEffectCallback;
};

}  // namespace game

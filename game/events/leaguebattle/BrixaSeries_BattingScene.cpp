/*
 * Runs one play, from the request that opens it to the reply that brings the rewards. GameStart
 * loads the data and FadeEndCallback lets the pitching begin; each pitch then goes through the
 * begin, release and result callbacks. The field reports back to FinishPitch, which counts a hit
 * target and has CheckFinish go on to the next pitch or to the end. m_cResult gathers the tally
 * for the server, while m_nTotalBornus is the percentage that GetNowScore puts on top of the raw
 * points.
 */
#include "game/events/leaguebattle/BrixaSeries_BattingScene.h"

#include <algorithm>
#include <stdexcept>

#include "engine/graphics/Screen.h"
#include "game/app/GameData.h"
#include "game/app/SceneType.h"
#include "game/batting/modes/BattingUtil.h"
#include "game/events/leaguebattle/BrixaSeries_ResultDialog.h"
#include "game/events/leaguebattle/BrixaSeries_Target.h"
#include "game/events/leaguebattle/SelectData.h"
#include "game/events/leaguebattle/Util.h"
#include "game/play/stadium/GlobeController.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"
#include "toolkit/UiRoot.h"

namespace game {

COMPONENT(BrixaSeries_BattingScene)

using BrixaSeries::SelectData;
using SeId = GuiSoundHelper::SeId;

// The start

void BrixaSeries_BattingScene::OnBegin() {
    AtBatScene::OnBegin();
    LoadAtlas(m_AtlasBrixaSeries, AssetBundleId::BRIXASERIES_2015_ATLAS, "BrixaSeries2016");
    // FinishPitch is what leads to CheckFinish, so without this callback no further pitch would be
    // allowed and the play would not end.
    m_Field->SetOutcomeCallback(Bind(this, &BrixaSeries_BattingScene::FinishPitch));
    m_BattingManager->SetHomerunEffect(false);
}

void BrixaSeries_BattingScene::onLeaveScene() {
    UnloadAtlas(m_AtlasBrixaSeries);
    AtBatScene::onLeaveScene();
}

Routine BrixaSeries_BattingScene::GameStart() {
    // Both arguments are static members of SelectData, so they must be set before this scene is
    // entered. An error leads back to the top scene.
    const JSONElement reply =
        co_await Ask<DBRequestBrixaSeriesBatting_Ready>(SelectData::areaId, SelectData::useEnegy)
            .OrElse(OnRecieveError);
    BrixaSeries::Util::SaveLog(reply);
    // Deserialize fills an existing object, so it is blanked first. ShowResult later reads the
    // second reply into the same object.
    m_BattingData = {};
    BrixaSeries::BattingData::Deserialize(m_BattingData, reply);
    if (!m_BattingData.cBatterParam || !reply.getElement("areaInfo")) {
        throw std::runtime_error("the reply lacks pitcher, batter or areaInfo");
    }
    GameData::StadiumDataModel = m_BattingData.areaInfo.cStadiumDataModel;
    m_Header->Setup(m_BattingData, *this);
    m_Header->SetBallNum(m_nBallCountMax);
    StartGame(m_BattingData.cBatterParam, m_BattingData.cPitcherParam, GlobeId::DayClear);
}

void BrixaSeries_BattingScene::LoadedCallBack() {
    m_ThrowBallUI->InitPosition();
    AtBatScene::LoadedCallBack();
}

void BrixaSeries_BattingScene::FadeEndCallback() {
    // Runs as the tutorial's continuation; pitching is allowed only when the start banner has
    // finished.
    const auto start = [this] {
        GuiSoundHelper::playSe(SeId::PLAYBALL);
        m_StartUI->StartAnimation([this] { AllowPitching(); });
    };
    UtilTutorial::ShowTutorial(TutorialIds::BRIXASERIES2016_BATTING, Bind(this, start));
}

// The pitch

void BrixaSeries_BattingScene::BeginPitchingCallback() {
    // Drawn once and kept, because PreBallReleaseCallback needs the same type to choose the speed.
    m_eBallType = m_BattingData.GetBallType_Random();
    if (m_eBallType != ETHROW_BALL_TYPE::NORMAL) {
        m_ThrowBallUI->PlayBallAnimation(m_eBallType, true);
    }
    m_Field->OpenPitch();
    const auto& directions = m_BattingData.directions;
    // The ball is not counted until its release, so the count is still the index of this pitch:
    // the first one reads directions[0]. When the directions run out, no target is raised.
    if (m_nBallCount >= static_cast<int>(directions.size())) return;
    const auto& gold = m_BattingData.goldOrder;
    // goldOrder counts pitches from 1, so an entry of 3 matches when two balls have been released.
    if (std::find(gold.begin(), gold.end(), m_nBallCount + 1) != gold.end()) {
        m_BattingData.m_isGoldTarget = true;
    }
    m_Field->Raise(directions[m_nBallCount], m_BattingData.m_isGoldTarget);
}

void BrixaSeries_BattingScene::PreBallReleaseCallback() {
    const BrixaSeries::GameInfo& game = m_BattingData.gameInfo;
    SetClampedSpeed(WishSpecialBall(m_eBallType, {game.baseSpeedMin, game.baseSpeedMax}));
}

void BrixaSeries_BattingScene::BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType) {
    AtBatScene::BallReleaseCallback(nBallSpeed, ePitchType);
    ++m_nBallCount;
}

void BrixaSeries_BattingScene::BattingResultCallback(EBATTING_RESULT eResult,
                                                     EBATTING_RESULT_DIRECTION eDir, bool) {
    using enum EBATTING_RESULT;
    m_Field->WaitForBall();
    m_BattingManager->SetTimeScale(1);
    m_BattingManager->SetInitMainCameraRotate(Quat(1, 0, 0, 0));
    // This ball is already counted: after the third release, 10 - 3 leaves 7.
    m_Header->SetBallNum(m_nBallCountMax - m_nBallCount);
    m_cResult.m_lstHitTarget.push_back(BattingUtil::ConvertBattingResult(eResult));

    // Taken before the points are added, so that the banner shows the gain with the bonus
    // included. With a base score of 100 and a bonus of 20 percent, a home run shows 120.
    const int before = GetNowScore();
    if (BattingManager::IsHR(eResult)) {
        GuiSoundHelper::playSe(SeId::CHEER_3, 2.4f);
        m_Field->LeadBall(eDir);
        m_cResult.m_nTotalScore += m_BattingData.gameInfo.baseScore;
    } else if (eResult <= SINGLE_HIT) {
        GuiSoundHelper::playSe(SeId::CHEER_3, 0.8f);
        m_cResult.m_nTotalScore += m_BattingData.gameInfo.baseScore / 2;
    } else {
        if (eResult == FOUL || eResult == WHIFF || eResult == STRIKE) m_Field->ClosePitch();
        return;
    }
    m_AddScore->StartAnimation(GetNowScore() - before, [this] { UpdateTotalScore(); });
}

// What comes of it

void BrixaSeries_BattingScene::FinishPitch(const Ref<BattingTarget>& target, Vec3 point) {
    // One entry for each finished pitch, 1 with a target and 0 without.
    m_cResult.m_lstHitMato.push_back(target ? 1 : 0);
    if (!target) {
        m_BattingData.m_isGoldTarget = false;
        return CheckFinish();
    }
    // The cast is unchecked, so the field of this scene must hold only targets of this type.
    const bool isGold = static_cast<const BrixaSeries_Target&>(*target).IsStar();
    if (isGold) {
        // The counts must go up before ShowScoreAnimation, which works out the bonus from them.
        m_Header->SetGoldTargetCount(++m_cResult.m_nHitGoldTargetCount);
    } else {
        m_Header->SetRedTargetCount(++m_cResult.m_nHitTargetCount);
    }
    ShowScoreAnimation(isGold, point);
    GuiSoundHelper::playSe(SeId::HIT_TARGET);
    GuiSoundHelper::playSe(SeId::CHEER_2);
    GuiSoundHelper::playSe(SeId::CHEER_3, 0.8f);
    CheckFinish();
}

int BrixaSeries_BattingScene::ScoreWith(int bonus) const {
    // The division drops the fraction: 250 points with 15 percent give 250 + 37 = 287.
    return m_cResult.m_nTotalScore + m_cResult.m_nTotalScore * bonus / 100;
}

void BrixaSeries_BattingScene::ShowScoreAnimation(bool isGold, Vec3 point) {
    const BrixaSeries::GameInfo& game = m_BattingData.gameInfo;
    // Worked out afresh from the counts, not added up. With 20 for a gold target and 10 for a red
    // one, one gold and two red make 40 percent.
    const int bonus = game.targetBonusSpecial * m_cResult.m_nHitGoldTargetCount +
                      game.targetBonusRegular * m_cResult.m_nHitTargetCount;
    const Vec3 pixel = m_MainCamera->WorldToScreen(point);
    const Vec2 middle(Screen::Width() / 2, Screen::Height() / 2);
    const float scale = UiRoot::Of(m_TargetScore->Owner())->PixelsPerUnit();
    // Screen pixels become units from the middle: on a screen 1280 wide, pixel 840 at 2 pixels per
    // unit lies at (840 - 640) / 2 = 100.
    m_TargetScore->SetOffset(Vec3((Vec2(pixel) - middle) / scale, 0));
    // The new bonus applies to all points so far, so the gain is the growth of the whole total. At
    // 500 raw points, going from 20 to 30 percent shows 650 - 600 = 50.
    m_TargetScore->SetScore(ScoreWith(bonus) - GetNowScore(), isGold);
    m_TargetScore->PlayInAnimation([this, bonus] {
        // Only now does the bonus count; until this callback GetNowScore still uses the old one.
        m_nTotalBornus = bonus;
        UpdateTotalScore();
    });
}

void BrixaSeries_BattingScene::UpdateTotalScore() {
    m_Header->SetTotalScore(GetNowScore());
}

void BrixaSeries_BattingScene::CheckFinish() {
    m_BattingManager->SetStopPitching(true);
    // The balls are counted at release, so the tenth one fails this test and leads to the end.
    if (m_nBallCount < m_nBallCountMax) return AllowPitchingLater();
    m_Field->Stop();
    m_EndUI->StartAnimation([this] { StartRoutine(ShowResult()); });
}

// The end

Routine BrixaSeries_BattingScene::ShowResult() {
    const JSONElement reply =
        co_await Ask<DBRequestBrixaSeriesBatting_Result>(m_cResult, m_BattingData.hSeed)
            .OrElse(OnRecieveError);
    BrixaSeries::Util::SaveLog(reply);
    BrixaSeries::BattingData::Deserialize(m_BattingData, reply);
    const Answer<> closed;
    // The dialog gets the raw points without the bonus, next to the result from the reply.
    Dialog<BrixaSeries_ResultDialog>()->Show(m_cResult.m_nTotalScore, m_BattingData.result, closed);
    co_await closed;
    if (m_BattingData.GetIncentiveCount() > 0) co_await ShowIncentiveDialog();
    ChangeTo(SceneType::BRIXASERIES_TOP);
}

Routine BrixaSeries_BattingScene::ShowIncentiveDialog() {
    constexpr int shown = 3;
    const int count = m_BattingData.GetIncentiveCount();
    std::string text;
    // There is a slot for each incentive, but only the first three are filled and described; the
    // text below points to the rest.
    std::vector<std::string> pictures(count);
    for (int i = 0; i < std::min(count, shown); ++i) {
        const BrixaSeries::Incentive& incentive = m_BattingData.GetIncentive(i);
        text += incentive.description + "を獲得しました。\n";
        pictures[i] = incentive.imgUrl;
    }
    if (count > shown) {
        text += "\n他にも獲得した報酬があります。\nプレゼントBOXを確認しましょう！";
    }
    GuiSoundHelper::playSe(SeId::GET_REWARD);
    // Takes the last incentive, so there must be at least one, which ShowResult has checked.
    const std::string title =
        fmt::format("{}熱狂pt達成!", m_BattingData.GetIncentive(count - 1).fanCount);
    co_await ShowGain(title, text, pictures);
}

}  // namespace game

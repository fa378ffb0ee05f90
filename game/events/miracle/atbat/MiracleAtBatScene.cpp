#include "game/events/miracle/atbat/MiracleAtBatScene.h"

#include <algorithm>

#include "engine/debug/DebugGui.h"
#include "engine/graphics/Screen.h"
#include "game/app/Debug.h"
#include "game/app/GameData.h"
#include "game/app/UtilSystem.h"
#include "game/events/miracle/atbat/MiracleRequests.h"
#include "game/net/NetworkManager.h"
#include "game/play/stadium/StadiumDataModel.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/ItemGetDialogUI.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(BattingMiracleHomerunScene)
COMPONENT(BattingMiracleSlotScene)

// The at-bat

void MiracleAtBatScene::OnBegin() {
    AtBatScene::OnBegin();
    m_AtlasManager.LoadAtlas();
}

void MiracleAtBatScene::onEnterScene() {
    m_cData = MiracleHomerunData::instance;
    if (!m_cData || !m_cData->IsComplete()) return OnRecieveError(0, "no challenge");
    m_nStrikeCount = std::clamp(MiracleHomerunData::StrikeCount(), 0, m_nStrikeCountMax - 1);
    SetupSeasonEffect();
    m_BattingUI->Setup(Bind(this, [this] { TogglePause(true); }), m_nStrikeCount);
    HearGame();
    m_BattingManager->LoadEventMiracle(
        m_cData->batter, m_cData->pitcher, GameData::StadiumDataModel,
        static_cast<GlobeId>(m_cData->GetGlobeId()), Bind(this, &MiracleAtBatScene::LoadedCallBack),
        m_cData->rainbow);
}

void MiracleAtBatScene::FadeEndCallback() {
    m_BattingUI->StartAnimation(Bind(this, [this] { AllowPitching(); }));
}

void MiracleAtBatScene::PreBallReleaseCallback() {
    const auto& speeds = m_cData->pitcherSetting;
    SetClampedSpeed({speeds.ballSpeedMin, speeds.ballSpeedMax});
}

void MiracleAtBatScene::BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION,
                                              bool) {
    using enum EBATTING_RESULT;
    m_BattingManager->SetTimeScale(1);
    m_BattingManager->SetInitMainCameraRotate(Quat(1, 0, 0, 0));
    eResult = Wish(eResult);
    if (eResult == THREEBASE_HIT) eResult = TWOBASE_HIT;
    CountStrikes(eResult);
    m_lstResult.push_back(eResult);
    m_BattingManager->SetStopPitching(true);

    const bool isOver = m_nStrikeCount >= m_nStrikeCountMax;
    const EBATTING_RESULT shown = eResult == STRIKE ? WHIFF : eResult;
    MiracleHomerunData::SetStrikeCount(isOver ? 0 : m_nStrikeCount);
    if (isOver) {
        StartRoutine(Finish(shown));
        return;
    }
    m_BattingUI->SetStrikeCount(m_nStrikeCount);
    m_BattingResultUI->ShowHide(shown, false, nullptr);
    AllowPitchingLater();
}

/// An out or a ball doesn't count, and a foul is never the last strike.
void MiracleAtBatScene::CountStrikes(EBATTING_RESULT eResult) {
    using enum EBATTING_RESULT;
    if (eResult <= SINGLE_HIT) {
        m_nStrikeCount = m_nStrikeCountMax;
    } else if (eResult == WHIFF || eResult == STRIKE) {
        ++m_nStrikeCount;
    } else if (eResult == FOUL) {
        m_nStrikeCount = std::min(m_nStrikeCount + 1, m_nStrikeCountMax - 1);
    }
}

Routine MiracleAtBatScene::Finish(EBATTING_RESULT eShown) {
    m_BattingUI->SetPauseButtonActive(false);
    const Answer<> leftBanner;
    const Answer<std::string> reply;
    m_BattingResultUI->ShowHide(eShown, eShown == EBATTING_RESULT::WHIFF, leftBanner);
    DBRequestResult(reply);
    co_await leftBanner;
    while (m_BattingManager->PlayingHomerunAnim) co_await NextFrame();  // its big words
    const std::string json = co_await reply;
    co_await ShowResult(json);
    ChangeTo(SceneType::PENNANT_2016);
}

MiracleAtBatScene::Result MiracleAtBatScene::GetMiracleHomerunResult() const {
    constexpr int topGrade = 3;
    if (std::ranges::none_of(m_lstResult, BattingManager::IsHR)) return Result::FAILURE;
    return m_cData->star == topGrade ? Result::GRADE_SUCCESS : Result::SUCCESS;
}

void MiracleAtBatScene::OnRecieveError(int nErrorId, const std::string& strMessage) {
    Debug::LogWarning("{} {}", nErrorId, strMessage);
    ForceChangeTo(SceneType::PENNANT_2016);
}

void MiracleAtBatScene::onLeaveScene() {
    m_AtlasManager.UnloadAtlas();
    AtBatScene::onLeaveScene();
}

// The home-run event

void BattingMiracleHomerunScene::SetupSeasonEffect() {
    using Effect = MiracleHomerunData::SeasonEffectType;
    constexpr int snowGlobe = 3;
    const auto effect = static_cast<Effect>(m_cData->seasonEffectType);
    for (size_t i = 0; i < m_SeasonEffectList.size(); ++i) {
        m_SeasonEffectList[i]->SetActive(static_cast<int>(i) + 1 == m_cData->seasonEffectType);
    }
    if (effect != Effect::SNOW) return;
    StadiumType& stadium = StadiumDataModel::Shared().CurrentStadium;
    if (stadium == StadiumType::STADIUM_TYPE_E) stadium = StadiumType::STADIUM_TYPE_D;
    m_cData->globe = snowGlobe;
}

void BattingMiracleHomerunScene::DBRequestResult(DBRequest::ReplyCallback onReply) {
    NetworkManager::order().request<DBRequestMiracleHomerun_BattingResult>().run(
        m_lstResult, std::move(onReply), Bind(this, &MiracleAtBatScene::OnRecieveError));
}

Routine BattingMiracleHomerunScene::ShowResult(std::string reply) {
    MiracleHomerunData::MiracleHomerunBattingResult result;
    result.Deserialize(reply);
    const Answer<> closed;
    Dialog<MiracleHomerunBatting_FinishDialog>()->Show(
        GetMiracleHomerunResult(), result.GetHomerunIncentive(), result.GetNextIncentive(), closed);
    co_await closed;
    while (const auto milestone = result.GetMedalIndentive()) {
        std::string text = fmt::format("[ffff00]{}枚達成！\n", milestone->medal);
        std::vector<std::string> images;
        for (const auto& incentive : milestone->incentives) {
            text += incentive.text + "\n";
            images.push_back(incentive.GetImageURL());
        }
        Dialog<ItemGetDialogUI>()->Show("獲得トッボメダル報酬", text + "[-]を獲得しました。",
                                        images, closed, true);
        co_await closed;
    }
}

// The slot event

void BattingMiracleSlotScene::DBRequestResult(DBRequest::ReplyCallback onReply) {
    NetworkManager::order().request<DBRequestMiracleSlot_BattingResult>().run(
        m_lstResult, std::move(onReply), Bind(this, &MiracleAtBatScene::OnRecieveError));
}

Routine BattingMiracleSlotScene::ShowResult(std::string reply) {
    const auto result = std::make_shared<MiracleSlotResultData>();
    result->Deserialize(reply);
    const Answer<> closed;
    Dialog<MiracleSlotBatting_FinishDialog>()->Show(GetMiracleHomerunResult(), result,
                                                    result->GetHomerunIncentive(),
                                                    result->GetNextIncentive(), closed);
    co_await closed;
    std::string text;
    if (result->presentIncentives) {
        for (const auto& step : *result->presentIncentives) {
            text += fmt::format("[ffff00]{}枚達成!\n{}[-]\n", step.medal,
                                step.incentives.empty() ? "" : step.incentives.front().text);
        }
    }
    if (!text.empty()) {
        Dialog<ItemGetDialogUI>()->Show("トッボメダル達成報酬", text + "を獲得しました。",
                                        result->GetPresentIncentiveURL(), closed, true);
        co_await closed;
    }
    if (result->gainedReel >= 1) {
        UtilTutorial::ShowTutorial(TutorialIds::MIRACLESLOT_GET_ITEM, closed);
        co_await closed;
    }
}

EBATTING_RESULT BattingMiracleSlotScene::Wish(EBATTING_RESULT eResult) {
    return m_debugHomerun ? EBATTING_RESULT::HOMERUN
           : m_debugHit   ? EBATTING_RESULT::SINGLE_HIT
                          : eResult;
}

void BattingMiracleSlotScene::OnDebugGui() {
    if (!UtilSystem::IsDebug()) return;
    const auto width = static_cast<float>(Screen::Width());
    const auto height = static_cast<float>(Screen::Height());
    const auto drawSwitch = [&](float top, const std::string& label, bool& isOn) {
        const DebugGui::Rect place{0.7f * width, top * height, 0.3f * width, 0.1f * width};
        const DebugStyle style{.fontSize = 0.025f * width};
        if (DebugGui::Button(place, label + (isOn ? "有効" : "無効"), style)) isOn = !isOn;
    };
    drawSwitch(0.1f, "強制ホームラン: ", m_debugHomerun);
    drawSwitch(0.3f, "強制ヒット: ", m_debugHit);
}

}  // namespace game

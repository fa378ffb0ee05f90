/*
 * Runs one batting game on the board. GameStart picks a scoring object by game type; after that
 * each ball is counted at its release, and its result is noted, updates the combo and goes to that
 * object. The object adds points through the scene and leads to CheckFinish, directly or, for
 * targets, by way of FinishPitch. CheckFinish then lets the next pitch come or ends the game.
 * Score, ball count and combo live in the scene, and the scoring objects read them through a
 * reference.
 */
#include "game/events/boardgame/batting/Sugoroku_BattingScene.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "game/app/PerVisit.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(Sugoroku_BattingScene)

using Sugoroku::EndState;
using Sugoroku::GameType;
using SugorokuGame::SugorokuGameData;
using enum EBATTING_RESULT;

namespace {
const PerVisit s_perVisit{SugorokuGameData::fortuneData};
}

// The types of games

bool Sugoroku_BattingSceneGameTypeBase::IsFinish() const {
    // clearScore is ordered lowest first, so back() is the hardest mission and reaching it ends
    // the game early. Without missions only the ball count does.
    const std::vector<int>& missions = m_cBattingScene.Data().clearScore;
    return m_cBattingScene.BallCount() >= Sugoroku_BattingScene::m_nBallCountMax ||
           (!missions.empty() && m_cBattingScene.TotalScore() >= missions.back());
}

Sugoroku_BattingSceneScore::Points Sugoroku_BattingSceneScore::PointsOf(EBATTING_RESULT eResult,
                                                                        int baseScore, int combo) {
    // Relies on the order of the enum: whatever comes after SINGLE_HIT is worth nothing, and
    // results up to it that are no home run get half.
    if (eResult > SINGLE_HIT) return {};
    const float share = eResult == SP_HOMERUN ? 1.1f : eResult == HOMERUN ? 1 : 0.5f;
    // Each home run in a row after the first adds 5%. With baseScore 100, a HOMERUN at combo 3 has
    // factor 1.1, so 110 points in all, of which 10 are bonus.
    const float factor = combo >= 2 ? 1 + 0.05f * static_cast<float>(combo - 1) : 1;
    const float worth = static_cast<float>(baseScore) * share;
    const int points = static_cast<int>(factor * worth);
    return {points, points - static_cast<int>(worth)};
}

void Sugoroku_BattingSceneScore::BattingResultCallback(EBATTING_RESULT eResult,
                                                       EBATTING_RESULT_DIRECTION) {
    const int base = m_cBattingScene.Data().gameInfo.baseScore;
    // The combo already includes this ball, because the scene calls ShowCombo before it comes
    // here.
    const Points points = PointsOf(eResult, base, m_cBattingScene.ComboCount());
    if (points.all != 0) {
        m_cBattingScene.AddScore(points.all);
        m_cBattingScene.ShowPoints(points.all - points.bonus, points.bonus);
    }
    m_cBattingScene.CheckFinish();
}

// Neither scores nor checks for the end: that waits until the field reports the outcome to
// FinishPitch.
void Sugoroku_BattingSceneTarget::BattingResultCallback(EBATTING_RESULT eResult,
                                                        EBATTING_RESULT_DIRECTION eDir) {
    TargetField& field = m_cBattingScene.Field();
    field.WaitForBall();
    if (BattingManager::IsHR(eResult)) field.LeadBall(eDir);
    if (eResult == FOUL || eResult == WHIFF || eResult == STRIKE) field.ClosePitch();
}

void Sugoroku_BattingSceneHR::BattingResultCallback(EBATTING_RESULT eResult,
                                                    EBATTING_RESULT_DIRECTION) {
    if (BattingManager::IsHR(eResult)) {
        m_cBattingScene.AddScore(1);
    } else {
        m_bBattingFaile = true;
    }
    m_cBattingScene.CheckFinish();
}

bool Sugoroku_BattingSceneHR::IsFinish() const {
    const std::vector<int>& missions = m_cBattingScene.Data().clearScore;
    // The limit of ten balls doesn't apply here. With an empty clearScore the very first ball ends
    // the game, home run or not.
    return m_bBattingFaile || missions.empty() || m_cBattingScene.TotalScore() >= missions.back();
}

// The start

void Sugoroku_BattingScene::onEnterScene() {
    // Taken before the base starts fetching, since the request carries m_fortune. The exchange
    // empties the static, so a choice serves one visit only.
    m_fortune = std::exchange(SugorokuGameData::fortuneData, std::nullopt);
    Sugoroku_BattingSceneBase::onEnterScene();
}

bool Sugoroku_BattingScene::GameStart() {
    switch (m_BattingData.GetGameType()) {
        case GameType::SCORE:
            m_BattingTypeScene = std::make_unique<Sugoroku_BattingSceneScore>(*this);
            break;
        case GameType::TARGET:
            m_BattingTypeScene = std::make_unique<Sugoroku_BattingSceneTarget>(*this);
            break;
        case GameType::HR:
            m_BattingTypeScene = std::make_unique<Sugoroku_BattingSceneHR>(*this);
            break;
        case GameType::FORTUNE:
            m_BattingTypeScene = std::make_unique<Sugoroku_BattingSceneFortuneTicket>(*this);
            break;
        // BONNO and NONE end here too; false makes the base go back to the web page.
        default:
            return false;
    }
    m_SugorokuUI->Setup(m_BattingData, [this] { TogglePause(true); });
    SetupHeader();
    StartGame(m_BattingData.cBatterParam, m_BattingData.cPitcherParam, m_BattingData.GetGlobeId());
    return true;
}

void Sugoroku_BattingScene::SetupHeader() {
    const GameType type = m_BattingData.GetGameType();
    const bool isFortune = type == GameType::FORTUNE;
    m_FortuneUI->Owner().SetActive(isFortune);
    if (isFortune) m_FortuneUI->Setup("ホームランを狙え! ");
    for (size_t i = 0; i < m_Headers.size(); ++i) {
        // Types count from 1, headers from 0: TARGET is 2 and gets m_Headers[1]. FORTUNE is 5,
        // beyond the three headers, so m_header stays null and its users have to check it.
        const bool isThis = i + 1 == static_cast<size_t>(type);
        m_Headers[i]->Owner().SetActive(isThis);
        if (isThis) m_header = m_Headers[i];
    }
    if (!m_header) return;
    const std::vector<int>& missions = m_BattingData.clearScore;
    const std::string first =
        Sugoroku_BattingUI::MissionText(type, missions.empty() ? 0 : missions.front());
    m_header->Setup(missions, Replace(first, "\n", ""));
    m_header->SetScore(0);
    m_header->SetBallCount(m_nBallCountMax, m_nBallCountMax);
}

void Sugoroku_BattingScene::FadeEndCallback() {
    const auto start = [this] {
        GuiSoundHelper::playSe(GuiSoundHelper::SeId::PLAYBALL);
        // Handed to the banner as its callback, so pitching isn't allowed before the banner calls
        // it.
        const auto begin = Bind(this, [this] { AllowPitching(); });
        if (m_BattingData.GetGameType() == GameType::FORTUNE) {
            m_OneBallGameStart->StartAnimation(begin);
        } else {
            m_StartUI->StartAnimation(begin);
        }
    };
    UtilTutorial::ShowTutorial(TutorialIds::BRIXASERIES_HELP_BATTING, Bind(this, start));
}

// The pitch

void Sugoroku_BattingScene::BeginPitchingCallback() {
    if (m_BattingData.GetGameType() != GameType::TARGET) return;
    m_Field->OpenPitch();
    const auto& targets = m_BattingData.lstTargetData;
    // The count rises only at release, so here it is the index of the coming ball: 0 for the
    // first. Balls beyond the list raise no target.
    if (m_nBallCount < static_cast<int>(targets.size())) m_Field->Raise(targets[m_nBallCount].dir);
}

void Sugoroku_BattingScene::PreBallReleaseCallback() {
    const Sugoroku::GameInfo& game = m_BattingData.gameInfo;
    m_BattingManager->SetBallSpeed(game.baseSpeedMin, game.baseSpeedMax);
}

void Sugoroku_BattingScene::BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType) {
    AtBatScene::BallReleaseCallback(nBallSpeed, ePitchType);
    ++m_nBallCount;
}

void Sugoroku_BattingScene::BattingResultCallback(EBATTING_RESULT eResult,
                                                  EBATTING_RESULT_DIRECTION eDir, bool) {
    // A result that arrives after the end would otherwise change the codes and the score that are
    // being sent.
    if (m_isOver) return;
    NoteResult(eResult);
    // Home runs are hit until one fails.
    const bool isLimited = m_BattingData.GetGameType() != GameType::HR;
    if (m_header && isLimited) {
        m_header->SetBallCount(m_nBallCountMax - m_nBallCount, m_nBallCountMax);
    }
    ShowCombo(eResult);
    m_BattingTypeScene->BattingResultCallback(eResult, eDir);
}

void Sugoroku_BattingScene::ShowCombo(EBATTING_RESULT eResult) {
    const GameType type = m_BattingData.GetGameType();
    if (type != GameType::SCORE && type != GameType::HR) return;
    m_nComboCount = BattingManager::IsHR(eResult) ? m_nComboCount + 1 : 0;
    m_Combo->SetEnableMoney(false);
    m_Combo->SetEnableMate(false);
    m_Combo->SetEnableProgress(false);
    m_Combo->SetCount(m_nComboCount);
}

void Sugoroku_BattingScene::AddScore(int nScore) {
    m_cResult.m_nTotalScore += nScore;
    if (!m_header) return;
    m_header->SetScore(TotalScore());
    m_SugorokuUI->SetGauge(TotalScore());
}

// What comes of it

void Sugoroku_BattingScene::FinishPitch(const Ref<BattingTarget>& target, Vec3) {
    // An empty target means a miss: no point, but the check below still runs, as it is what lets
    // the next pitch come.
    if (target) {
        AddScore(1);
        GuiSoundHelper::playSe(GuiSoundHelper::SeId::HIT_TARGET);
    }
    CheckFinish();
}

void Sugoroku_BattingScene::CheckFinish() {
    m_BattingManager->SetStopPitching(true);
    if (!m_BattingTypeScene->IsFinish()) return AllowPitchingLater();
    m_SugorokuUI->DisactivePauseButton();
    const bool isFortune = m_BattingData.GetGameType() == GameType::FORTUNE;
    // Only fortune games tell success from failure, and a single home run is enough for success.
    EndGame(!isFortune ? EndState::None : TotalScore() > 0 ? EndState::Success : EndState::Failure);
}

}  // namespace game

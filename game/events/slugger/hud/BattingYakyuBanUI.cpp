/*
 * Passes the state of the battle on to the score board, the two maps, the assist gauge and the
 * introduction. SetScene comes first, as it supplies the scene and the controller that later calls
 * use. For each batter SetBattleInfo hides the play's display and shows the introduction; when
 * that ends, the display returns and the waiting routine goes on. During a pitch OnFrame feeds the
 * gauge from the controller. Time is sped up by factors that are tracked, so that they can be
 * taken back.
 */
#include "game/events/slugger/hud/BattingYakyuBanUI.h"

#include "game/batting/Ball.h"
#include "game/batting/BatterModel.h"
#include "game/events/slugger/batting/BattingYakyuBanScene.h"
#include "game/play/stadium/StadiumBoard.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(BattingYakyuBanUI)

// Score board

void BattingYakyuBanUI::ScoreBoard::Light(const std::vector<Ref<Node>>& lamps, int count) {
    // Lights the first lamps up to the count; a count above the number of lamps lights them all,
    // and 0 none.
    for (size_t i = 0; i < lamps.size(); ++i) lamps[i]->SetActive(static_cast<int>(i) < count);
}

void BattingYakyuBanUI::ScoreBoard::setParam(const YakyuBanData& data) {
    UpdateScore(data.m_Status.runs);
    UpdateStrikeCount(data.m_nCurrentStrikeCount);
    UpdateBallCount(0);
    UpdateOutCount(data.m_nCurrentOutCount());
    UpdateRunner(data.GetRunners());
}

void BattingYakyuBanUI::ScoreBoard::UpdateScore(int n) {
    m_ScoreHome->SetText(std::to_string(n));
}

void BattingYakyuBanUI::ScoreBoard::UpdateRunner(const std::vector<bool>& runners) {
    // at() throws if there are fewer runner entries than base lamps.
    for (size_t i = 0; i < m_lstDaiya.size(); ++i) m_lstDaiya[i]->SetActive(runners.at(i));
}

void BattingYakyuBanUI::UpdateScoreBoard(const YakyuBanData& data) {
    m_ScoreBoard.setParam(data);
    StadiumBoard::Show(0, data.m_nCurrentStrikeCount, data.m_nCurrentOutCount(),
                       fmt::format("得点 {}", data.m_Status.runs));
    SetPauseButton(true);
}

// The start

void BattingYakyuBanUI::SetScene(BattingYakyuBanScene& scene) {
    m_Scene = &scene;
    m_BattleInfo->Owner().SetActive(false);
    m_BattingAssistGauge->Owner().SetActive(false);
    // Null if another kind of controller is active, hence the tests before each use.
    m_Controller = dynamic_cast<BatterController_YakyuBan*>(BatterController::I().Get());
}

void BattingYakyuBanUI::Setup(const YakyuBanData& data) {
    UpdateScoreBoard(data);
    m_BattleInfo->TakeLayout();
    ShowSkipMode();
    UpdateMap(data);
    m_MapPanel_BattleInfo.Hide();
    // Must follow UpdateScoreBoard, which shows the pause button again.
    ShowHud(false);
    m_SimpleDisplayIcon->Owner().SetActive(data.lightMode);
}

Answer<> BattingYakyuBanUI::SetBattleInfo(const YakyuBanData& data) {
    ShowHud(false);
    SetupGauge(*data.Batter());
    UpdateMap(data);
    m_MapPanel_BattleInfo.Show();
    // A fresh answer for this introduction, set before the callback that completes it can run.
    m_Introduced = {};
    m_BattleInfo->Owner().SetActive(true);
    m_BattleInfo->SetBattleInfoCallback(Bind(this, &BattingYakyuBanUI::FinishBattleInfo));
    const auto& pitcher = data.m_Stage.pitcher;
    // A stage without a pitcher gets a default one, while a batter has to be there.
    m_BattleInfo->SetBattleInfo(*data.Batter(),
                                pitcher ? *pitcher : YakyuBanData::BattingPitcher());
    return m_Introduced;
}

void BattingYakyuBanUI::FinishBattleInfo() {
    m_MapPanel_BattleInfo.Hide();
    // The display is back before the answer completes, so whoever waited finds it in place.
    ShowHud(true);
    m_Introduced();
}

void BattingYakyuBanUI::ShowHud(bool isShown) {
    SetPauseButton(isShown);
    m_SkipButton->Owner().SetActive(isShown);
    m_ScoreBoard.Enable(isShown);
    if (isShown) {
        m_MapPanel_Mini.Show();
    } else {
        m_MapPanel_Mini.Hide();
    }
}

void BattingYakyuBanUI::UpdateMap(const YakyuBanData& data) {
    m_MapPanel_Mini.Init(data);
    m_MapPanel_BattleInfo.Init(data);
}

void BattingYakyuBanUI::UpdateUI_Special(int panelId) {
    m_MapPanel_Mini.ChangePanel(panelId, PanelType::Special);
    m_MapPanel_BattleInfo.ChangePanel(panelId, PanelType::Special);
}

void BattingYakyuBanUI::UpdateUI_LuckySkill(int panelId, PanelType type) {
    m_MapPanel_Mini.ChangePanel(panelId, type);
}

void BattingYakyuBanUI::HideUI() {
    SetButtonEnable(false);
    m_ScoreBoard.Enable(false);
}

// The assist gauge

void BattingYakyuBanUI::SetupGauge(const YakyuBanData::BattingBatter& batter) {
    // Left set, this would keep the marker from following the next pitch.
    isHomeRun = false;
    if (m_Controller) m_Controller->ResetDeltaZ();
    m_BattingAssistGauge->Owner().SetActive(YakyuBanData::AssistMode());
    m_BattingAssistGauge->GaugeSetup(batter.Type() == BatterParam::BatterType::LEFT_HAND);
    m_BattingAssistGauge->ResetGauge();
}

void BattingYakyuBanUI::SetBattingPosition(float z, bool isStrike) {
    m_BattingAssistGauge->SetTimingMarker(z, true, isStrike);
}

void BattingYakyuBanUI::TimingGaugeReset() {
    if (m_Controller) m_Controller->ResetDeltaZ();
    m_BattingAssistGauge->ResetGauge();
}

void BattingYakyuBanUI::OnFrame() {
    if (!m_Controller || !m_Controller->BatterModel() || !YakyuBanData::AssistMode()) return;
    const bool isSwinging = m_Controller->BatterModel()->IsSwinging;
    // Comes before the marker's update, which can switch from "ready" to "go" in the same frame.
    if (m_Controller->GetPitcherPlayingMotion()) m_BattingAssistGauge->ShowReadySwitch();
    const auto& game = m_Controller->GameController();
    // The marker follows the ball only while it is pitched and not yet swung at.
    if (game->Ball->IsPitchingBallActive() && !isHomeRun && !isSwinging) {
        m_BattingAssistGauge->SetTimingMarker(m_Controller->GetBattingZPosDelta(), false, false);
    }
    if (isSwinging) m_BattingAssistGauge->DecideBattingTiming();
}

// Faster results

void BattingYakyuBanUI::SetSkipModeEnable(bool enable) {
    constexpr float factor = 1.8f;
    // A repeated call must not multiply the factor twice.
    if (isBattingSkipEnable == enable) return;
    isBattingSkipEnable = enable;
    if (!enable) {
        // Divides by all that has piled up, toggles in between included, so m_SkipFactor returns
        // to 1.
        Hasten(1 / m_SkipFactor);
    } else if (YakyuBanData::SkipMode()) {
        Hasten(factor);
    }
}

void BattingYakyuBanUI::Hasten(float factor) {
    m_SkipFactor *= factor;
    // Multiplies instead of setting, so a scale set elsewhere is kept: 0.5 becomes 0.9 with a
    // factor of 1.8, and 0.5 again afterwards.
    Time::SetScale(Time::Scale() * factor);
}

void BattingYakyuBanUI::ToggleSkipMode() {
    constexpr float factor = 1.65f;
    const bool isOn = !YakyuBanData::SkipMode();
    YakyuBanData::SetSkipMode(isOn);
    // Outside a hit's decision only the setting and the icon change; the speed follows when
    // SetSkipModeEnable(true) is next called.
    if (isBattingSkipEnable) Hasten(isOn ? factor : 1 / factor);
    ShowSkipMode();
}

void BattingYakyuBanUI::ShowSkipMode() {
    m_SkipButton->SetSprite(YakyuBanData::SkipMode() ? "Play_bt" : "fastforward_bt");
}

void BattingYakyuBanUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    const auto isCalled = [&obj](const char* name) {
        // A part of the name is enough, so buttons must keep "Pause" or "Skip" in their node
        // names.
        return obj->Name().find(name) != std::string::npos;
    };
    if (isCalled("Pause")) m_Scene->TogglePause(true);
    if (isCalled("Skip")) ToggleSkipMode();
}

}  // namespace game

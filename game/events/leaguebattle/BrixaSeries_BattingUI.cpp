/*
 * Shows the area and the running numbers of a batting. Setup must come first, since it stores the
 * scene that the pause button needs, paints the parts by league and sets the gauge. After that the
 * scene calls the setters as balls, points and targets change.
 */
#include "game/events/leaguebattle/BrixaSeries_BattingUI.h"

#include <algorithm>

#include "game/app/UtilSystem.h"
#include "game/events/leaguebattle/BrixaSeries_BattingScene.h"
#include "game/events/leaguebattle/SelectData.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(BrixaSeries_BattingUI)

void BrixaSeries_BattingUI::Setup(const BrixaSeries::BattingData& cData,
                                  BrixaSeries_BattingScene& cBattingScene) {
    m_cBattingScene = &cBattingScene;
    const BrixaSeries::AreaInfo& area = cData.areaInfo;
    UtilSystem::SetTeamMascotIcom(m_TeamLogo, area.ourTeamId);
    // Any league other than Central gets the Pacific flag.
    const bool isCentral = area.ourLeague == BrixaSeries::LEAGUE::CENTRAL;
    m_TeamLogoBG->SetSprite(isCentral ? "flag_central" : "flag_pacific");
    m_StadiumName->SetText(area.areaName + "エリア");
    Paint(m_LogoBack, m_LogoBGLeagueColor, area.ourLeague);
    Paint(m_Line, m_LogoBGLeagueColor, area.ourLeague);
    Paint(m_Gauge, m_GaugeLeagueColor, area.ourLeague);
    Paint(m_GaugeBack, m_GaugeBGLeagueColor, area.ourLeague);
    // This part follows the area's league and the others the player's, so their colours may
    // differ.
    Paint(m_StadiumBack, m_StadiumBGLeagueColor, area.areaLeague);
    SetupGauge(area.gaugeCurrent, area.gaugeMax);
}

void BrixaSeries_BattingUI::Paint(const Ref<SpriteView>& sprite, const Colours& colours,
                                  int league) {
    // An empty list leaves the sprite as it is; clamping to a last index of -1 would be undefined.
    if (colours.empty()) return;
    const int last = static_cast<int>(colours.size()) - 1;
    // A league outside the list takes the nearest colour: with three colours, league 5 gives index
    // 4 and ends at 2.
    sprite->SetColour(colours[std::clamp(GetLeagueToColorIndex(league), 0, last)]);
}

void BrixaSeries_BattingUI::SetupGauge(int nGauge, int nGaugeMax) {
    // Stored first, because SetGauge divides by it.
    m_nGaugeMax = nGaugeMax;
    SetGauge(nGauge);
}

void BrixaSeries_BattingUI::SetGauge(int nGauge) {
    // Divided as floats to keep the fraction: 30 of 120 fills 0.25. A maximum of zero gives an
    // empty gauge.
    m_Gauge->SetFill(m_nGaugeMax > 0 ? static_cast<float>(nGauge) / static_cast<float>(m_nGaugeMax)
                                     : 0);
}

void BrixaSeries_BattingUI::SetBallNum(int nNum) {
    m_cBallNum->SetText(std::to_string(nNum));
    for (size_t i = 0; i < m_arrBall.size(); ++i) {
        // With 7 balls left, icons 0 to 6 are on and the rest off.
        m_arrBall[i]->SetEnabled(static_cast<int>(i) < nNum);
    }
}

void BrixaSeries_BattingUI::SetTotalScore(int nScore) {
    m_TopInfoAnimation->Play("BrixaSeries_BattingUITopInfoAddScore");
    m_TotalScore->SetText(std::to_string(nScore));
}

void BrixaSeries_BattingUI::SetRedTargetCount(int nCountRed) {
    m_TargetHit_Red->SetText(fmt::format("×{}", nCountRed));
    m_TargetNormalAnim->Play("BrixaSeries_BattingUIAddTarget");
}

void BrixaSeries_BattingUI::SetGoldTargetCount(int nCountGold) {
    m_TargetHit_Gold->SetText(fmt::format("×{}", nCountGold));
    m_TargetGoldAnim->Play("BrixaSeries_BattingUIAddGoldTarget");
}

void BrixaSeries_BattingUI::OnClickMisc(const Ref<Node>& obj) {
    // Matches any node with "pause" somewhere in its name and ignores other clicks.
    if (obj->Name().find("pause") == std::string::npos) return;
    m_cBattingScene->TogglePause(true);
    GuiSoundHelper::PlayOKSound();
}

}  // namespace game

/*
 * Holds the labels, sprites and clips of the batting's head, with the colour lists that tint them
 * by league. The scene pushes each new value in through the setters, and a click on pause goes
 * back to it through m_cBattingScene.
 */
#pragma once

#include <vector>

#include "game/batting/modes/TargetBattingData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

// Only declared here, because the scene's header includes this one and an include back would be
// circular.
class BrixaSeries_BattingScene;

/// The head of the batting: the area with its gauge, the score, balls and targets.
class BrixaSeries_BattingUI : public UtilUIBase {
public:
    void Setup(const BrixaSeries::BattingData& cData, BrixaSeries_BattingScene& cBattingScene);
    void SetBallNum(int nNum);  // that are left
    void SetTotalScore(int nScore);
    void SetupGauge(int nGauge, int nGaugeMax);
    // Uses the maximum that SetupGauge stored last.
    void SetGauge(int nGauge);
    void SetRedTargetCount(int nCountRed);
    void SetGoldTargetCount(int nCountGold);
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_GaugeLeagueColor, m_GaugeBGLeagueColor, m_LogoBGLeagueColor, m_StadiumBGLeagueColor,
           m_TopInfoAnimation, m_Gauge, m_GaugeBack, m_Line, m_StadiumBack, m_TeamLogoBG,
           m_TeamLogo, m_LogoBack, m_StadiumName, m_cBallNum, m_arrBall, m_TotalScore,
           m_TargetNormalAnim, m_TargetGoldAnim, m_TargetHit_Red, m_TargetHit_Gold)

private:
    using Colours = std::vector<Colour>;  // neither side, Central, Pacific

    // League 1 becomes index 0. Nothing is checked here; Paint clamps the result.
    static int GetLeagueToColorIndex(int nLeague) { return nLeague - 1; }
    static void Paint(const Ref<SpriteView>& sprite, const Colours& colours, int league);

    Colours m_GaugeLeagueColor, m_GaugeBGLeagueColor, m_LogoBGLeagueColor, m_StadiumBGLeagueColor;
    Need<ClipPlayer> m_TopInfoAnimation;  // of the score
    Need<SpriteView> m_Gauge, m_GaugeBack, m_Line, m_StadiumBack, m_TeamLogoBG, m_TeamLogo,
        m_LogoBack;
    Need<Label> m_StadiumName;  // the area's name
    Need<Label> m_cBallNum;
    std::vector<Ref<SpriteView>> m_arrBall;
    Need<Label> m_TotalScore;
    Need<ClipPlayer> m_TargetNormalAnim, m_TargetGoldAnim;
    Need<Label> m_TargetHit_Red, m_TargetHit_Gold;
    // Starts at 1 so that the gauge has a valid divisor before SetupGauge.
    int m_nGaugeMax = 1;
    // Empty until Setup, so the pause button depends on that call.
    Ref<BrixaSeries_BattingScene> m_cBattingScene;
};

}  // namespace game

#pragma once

#include "game/pitching/duel/PitchingScore.h"
#include "toolkit/Button.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// Shows the score of a pitching stage, the players, and the gauge of the high-speed ball. Nothing
/// counts while the tutorial runs.
class PitchingStatus : public Component, public PitchingScore {
public:
    void OnBegin() override;

    // The score, with its lamps and labels

    void SetStatus(const PitchingStage& stage);
    void Count(CountType type);
    void Advance(EBATTING_RESULT result);
    void SaveStatus(EBATTING_RESULT result);
    void BeginPitch(PitchType type);
    void Reset();
    void BaseSet();
    void SetInning(const PitchingStage& stage);
    void SetRetry(bool isShow, int percent);

    // The pitch

    void ShowBallType(bool isShow, PitchType type);
    void DecideBallType(PitchType type);  // it fades
    void ShowBallSpeed(float speed);      // km/h; fades, too
    static const char* GetTypeName(PitchType type);

    // The players and the gauge

    void ShowPlayerInfo(bool isShow, const PitcherParam& pitcher, const BatterParam& batter);
    void HidePlayerInfo();
    void ShowGaugeUI(bool isShow) { m_Gauge->SetActive(isShow); }
    void SetGauge(float value);  // percent
    void ShowGauge(bool isShow, bool isOn);
    void OnClickGauge();

    bool IsTutorial = false;
    Need<Node> BallTypeImage, CancelInfo;  // the input moves them
    Need<Node> ScoreBoard;

    FIELDS(m_InningLabel, m_RivalScoreLabel, m_MyScoreLabel, m_Base, m_Ball, m_Strike, m_Out,
           BallTypeImage, m_BallTypeLabel, m_SpeedLabel, m_GaugeButton, m_Gauge, m_GaugeHideObjects,
           m_PlayerInfo, m_BatterName, m_PitcherName, m_Batting, m_Fast, m_Control, m_Breaking,
           m_Retry, m_RetryLabel, CancelInfo, ScoreBoard)
    METHODS(PitchingStatus, OnClickGauge)

private:
    void ShowCount();
    void ShowOnBoard() const;  // the stadium's
    void ShowBases();
    void FadeOut(Widget& widget, float delay);

    Need<Label> m_InningLabel, m_RivalScoreLabel, m_MyScoreLabel;
    std::vector<Ref<SpriteView>> m_Base, m_Ball, m_Strike, m_Out;
    Need<Label> m_BallTypeLabel, m_SpeedLabel;
    Need<Button> m_GaugeButton;
    Need<Node> m_Gauge;
    std::vector<Ref<Node>> m_GaugeHideObjects;  // each covers a part of it
    Need<Node> m_PlayerInfo;
    Need<Label> m_BatterName, m_PitcherName, m_Batting, m_Fast, m_Control, m_Breaking;
    Need<Node> m_Retry;
    Need<Label> m_RetryLabel;
};

}  // namespace game

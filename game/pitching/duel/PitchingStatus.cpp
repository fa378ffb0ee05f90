/*
 * Brings the score to the screen: the steps of a pitch go to the PitchingScore base, and those
 * that change the count or the runners then redraw lamps, labels and the stadium's board. The base
 * methods aren't virtual, so a caller must go through this type to get the redraw and the
 * tutorial's lock. The fading and pulsing parts run as named tweens, which are stopped by that
 * name before they are shown anew.
 */
#include "game/pitching/duel/PitchingStatus.h"

#include <array>
#include <cmath>

#include "engine/motion/Tween.h"
#include "game/pitching/duel/PitchingController.h"
#include "game/play/stadium/StadiumBoard.h"

namespace game {

COMPONENT(PitchingStatus)

namespace {

void SetCount(const std::vector<Ref<SpriteView>>& lamps, int count) {
    for (size_t i = 0; i < lamps.size(); ++i) {
        // A count of 2 lights lamps 0 and 1. A count above the number of lamps just lights them
        // all.
        lamps[i]->SetEnabled(static_cast<int>(i) < count);
    }
}

}  // namespace

void PitchingStatus::OnBegin() {
    ShowCount();
    BaseSet();
    CancelInfo->SetActive(false);
    m_Retry->SetActive(false);
    m_SpeedLabel->Owner().SetActive(false);
    BallTypeImage->SetActive(false);
}

// The score

void PitchingStatus::ShowCount() {
    SetCount(m_Ball, BallCount);
    SetCount(m_Strike, StrikeCount);
    SetCount(m_Out, OutCount);
    ShowOnBoard();
}

void PitchingStatus::ShowOnBoard() const {
    // The runs go to the stadium's board only while the score board itself is shown.
    const bool hasRuns = ScoreBoard->Active();
    StadiumBoard::Show(BallCount, StrikeCount, OutCount,
                       hasRuns ? fmt::format("{} - {}", MyScoreCount, ScoreCount) : "");
}

void PitchingStatus::SetStatus(const PitchingStage& stage) {
    // Fills the inherited fields first, since all the drawing below reads them.
    PitchingScore::SetStatus(stage.GetCurrentMission());
    IsThreeOut = false;
    SetInning(stage);
    SetRetry(false, 0);
    // Has to come before ShowCount and BaseSet, because ShowOnBoard checks whether this node is
    // active.
    ScoreBoard->SetActive(stage.IsDrama());
    ShowCount();
    BaseSet();
}

void PitchingStatus::SetInning(const PitchingStage& stage) {
    const auto mission = stage.GetCurrentMission();
    // The inning is the one the mission begins in plus those finished since: 7 and 1 show 8.
    m_InningLabel->SetText(
        fmt::format("{}{}", mission.inning + InningCount, mission.isTop ? "オモテ" : "ウラ"));
}

void PitchingStatus::Count(CountType type) {
    if (IsTutorial) return;
    // On a fourth ball the base class calls its own Advance, not the one here, so the runners must
    // be redrawn afterwards.
    PitchingScore::Count(type);
    ShowCount();
    // A ball raises the count to at least 1, so 0 can only mean that the fourth one has cleared
    // it. A walk may force in a run, hence BaseSet, which also renews the score labels.
    if (type == CountType::BALL && BallCount == 0) return BaseSet();  // a walk
    ShowBases();  // nobody is left on them after the third out
}

void PitchingStatus::Advance(EBATTING_RESULT result) {
    if (IsTutorial) return;
    PitchingScore::Advance(result);
    BaseSet();
}

void PitchingStatus::SaveStatus(EBATTING_RESULT result) {
    if (!IsTutorial) PitchingScore::SaveStatus(result);
}

void PitchingStatus::BeginPitch(PitchType type) {
    if (!IsTutorial) PitchingScore::BeginPitch(type);
}

void PitchingStatus::Reset() {
    PitchingScore::Reset();
    ShowCount();
}

void PitchingStatus::ShowBases() {
    constexpr auto Name = "SetBaseColor";
    for (size_t i = 0; i < std::min(m_Base.size(), BaseState.size()); ++i) {
        SpriteView& base = *m_Base[i];
        // Ends the old pulse before the base is switched, so an emptied base doesn't keep one and
        // an occupied base doesn't get a second.
        Tween::Stop(base, Name);
        base.SetEnabled(BaseState[i]);
        if (!BaseState[i]) continue;
        Tween::Value(
            base, 1, 0.5f, [&base](float alpha) { base.SetAlpha(alpha); },
            {.seconds = 2, .easing = Easing::Linear, .loop = Loop::PingPong, .name = Name});
    }
}

void PitchingStatus::BaseSet() {
    ShowBases();
    m_RivalScoreLabel->SetText(fmt::format("[fff000]{}[-]", ScoreCount));
    m_MyScoreLabel->SetText(fmt::format("[fff000]{}[-]", MyScoreCount));
    ShowOnBoard();
}

void PitchingStatus::SetRetry(bool isShow, int percent) {
    m_RetryLabel->SetText(fmt::format("{}%", percent));
    m_Retry->SetActive(isShow);
}

// The pitch

const char* PitchingStatus::GetTypeName(PitchType type) {
    // The order must follow the values of PitchType, which serve as the index. NUM and anything
    // beyond the list give an empty text.
    static constexpr std::array names{"ストレート", "チェンジアップ", "スライダー",
                                      "カーブ",     "フォーク",       "シンカー",
                                      "シュート",   "カットボール",   "パームボール"};
    const auto index = static_cast<size_t>(type);
    return index < names.size() ? names[index] : "";
}

void PitchingStatus::ShowBallType(bool isShow, PitchType type) {
    Tween::Stop(BallTypeImage, "SetLineColor");
    // An earlier DecideBallType may have faded both to 0; without this the next type would be
    // active but invisible.
    m_BallTypeLabel->SetAlpha(1);
    BallTypeImage->Get<Widget>()->SetAlpha(1);
    m_BallTypeLabel->SetText(GetTypeName(type));
    BallTypeImage->SetActive(isShow);
    m_SpeedLabel->Owner().SetActive(false);
}

// Holds the widget by reference, so it must outlive the tween. The name is the one that
// ShowBallType and ShowBallSpeed stop.
void PitchingStatus::FadeOut(Widget& widget, float delay) {
    Tween::Value(widget, 1, 0, [&widget](float alpha) { widget.SetAlpha(alpha); },
                 {.delay = delay, .easing = Easing::Linear, .name = "SetLineColor"});
}

void PitchingStatus::DecideBallType(PitchType type) {
    // Comes first, as it restores full alpha and stops the image's old fade before the new ones
    // are started.
    ShowBallType(true, type);
    FadeOut(*m_BallTypeLabel, 1);
    FadeOut(*BallTypeImage->Get<Widget>(), 1);
}

void PitchingStatus::ShowBallSpeed(float speed) {
    Tween::Stop(m_SpeedLabel, "SetLineColor");
    // Rounds to the nearest whole number: 147.6 is shown as 148.
    m_SpeedLabel->SetText(fmt::format("{}Km/h", std::lrint(speed)));
    m_SpeedLabel->SetAlpha(1);
    // ShowBallType switches this node off, so it has to be switched on for each pitch.
    m_SpeedLabel->Owner().SetActive(true);
    FadeOut(*m_SpeedLabel, 0.3f);
}

// The players and the gauge

void PitchingStatus::ShowPlayerInfo(bool isShow, const PitcherParam& pitcher,
                                    const BatterParam& batter) {
    m_BatterName->SetText(batter.Name());
    m_PitcherName->SetText(pitcher.Name());
    m_Batting->SetText(std::to_string(batter.Batting()));
    m_Fast->SetText(std::to_string(pitcher.Fast()));
    m_Control->SetText(std::to_string(pitcher.Control()));
    m_Breaking->SetText(std::to_string(pitcher.Breaking()));
    m_PlayerInfo->SetActive(isShow);
}

void PitchingStatus::HidePlayerInfo() {
    m_PlayerInfo->SetActive(false);
}

void PitchingStatus::SetGauge(float value) {
    // Doesn't return here: the loop below still has to close all the covers.
    if (value <= 0) ShowGauge(false, false);
    // Each cover stands for 10 percent. At 35, open is 3: covers 0 to 2 are hidden and the rest
    // stay.
    const int open = static_cast<int>(value / 10);
    for (size_t i = 0; i < m_GaugeHideObjects.size(); ++i) {
        m_GaugeHideObjects[i]->SetActive(static_cast<int>(i) >= open);
    }
}

void PitchingStatus::ShowGauge(bool isShow, bool isOn) {
    constexpr auto Name = "ScaleGauge";
    Node& button = m_GaugeButton->Owner();
    Tween::Stop(button, Name);
    // The pulse may have been stopped halfway, so the size is set back before the button is hidden
    // or a new pulse starts from it.
    button.SetLocalScale(Vec3(1));
    button.SetActive(isShow);
    if (!isShow) return;
    m_GaugeButton->SetNormalSprite(isOn ? "sp_bt_on2" : "sp_bt_on");
    Tween::Scale(
        button, Vec3(1.2f),
        {.seconds = 0.2f, .easing = Easing::CubicIn, .loop = Loop::PingPong, .name = Name});
}

void PitchingStatus::OnClickGauge() {
    PitchingController::I()->OnClickGauge();
}

}  // namespace game

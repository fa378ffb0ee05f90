/*
 * Fills the banner at the end of a match and unfolds it. Initialize picks the sprites while the
 * banner is hidden; Show then scales it up, and CallBackLater reports back to the caller after a
 * pause.
 */
#include "game/pennant/UI_PennantRPEffect.h"

#include "engine/motion/Tween.h"

namespace game {

COMPONENT(UI_PennantRPEffect)

namespace {

std::string Digit(int digit, bool isUp) {
    return std::to_string(digit) + (isUp ? "_up" : "_down");
}

}  // namespace

void UI_PennantRPEffect::Initialize(int nRacePoint, int tobbomedal, bool bWin) {
    Owner().SetActive(false);
    // With 0 points all parts are hidden, medals included, but Show still runs and calls back, so
    // the caller can go on.
    const bool hasPoints = nRacePoint != 0, isUp = nRacePoint > 0;
    const int points = std::abs(nRacePoint);
    const bool hasTens = points > 9;
    m_BG->Owner().SetActive(hasPoints);
    m_RPTitle->Owner().SetActive(hasPoints);
    // One of two layouts is on: 7 points use m_RP_1, while -12 use m_RP_10 with the sprites
    // "1_down" and "2_down".
    m_RP_1->SetActive(hasPoints && !hasTens);
    m_RP_10->SetActive(hasPoints && hasTens);
    m_TobboMedal->SetActive(hasPoints && tobbomedal > 0);
    if (!hasPoints) return;

    m_BG->SetSprite(isUp ? "up_bg" : "down_bg");
    m_RPTitle->SetSprite(isUp ? "racepoint_up" : "racepoint_down");
    m_RP_Digits_1_1->SetSprite(Digit(points % 10, isUp));
    m_RP_Digits_10_1->SetSprite(Digit(points % 10, isUp));
    m_RP_Digits_10_10->SetSprite(Digit(points / 10 % 10, isUp));
    for (SpriteView* arrow : {m_RP_UPDown_1.Get(), m_RP_UPDown_10.Get()}) {
        arrow->SetSprite(isUp ? "up" : "down");
        arrow->SizeToSprite();
    }
    ShowMedals(tobbomedal, bWin);
}

void UI_PennantRPEffect::ShowMedals(int medals, bool bWin) {
    constexpr int Height = 94, HeightWithMedals = 188;
    m_BG->SetHeight(medals > 0 ? HeightWithMedals : Height);
    if (medals < 1) return;
    m_Medal_Title->SetSprite(bWin ? "GetMedal_win" : "GetMedal_lose");
    m_Medal_1->SetSprite(Digit(medals % 10, bWin));
    m_Medal_10->SetSprite(medals > 9 ? Digit(medals / 10 % 10, bWin) : "");
    m_Medal_100->SetSprite(medals > 99 ? Digit(medals / 100 % 10, bWin) : "");
    Vec3 place = m_TobboMedal->LocalPosition();
    // The node shifts with the number of digits: x is 0 for 7 medals, 24 for 12 and 48 for 150.
    place.x = medals > 99 ? 48 : medals > 9 ? 24 : 0;
    m_TobboMedal->SetLocalPosition(place);
}

void UI_PennantRPEffect::Show(Action callback) {
    // Drops a countdown left from an earlier Show, whose callback would otherwise come during this
    // one.
    StopRoutines();
    // Flattened before it becomes active, so that it doesn't flash at full height before the tween
    // opens it.
    Owner().SetLocalScale({1, 0, 1});
    Owner().SetActive(true);
    const auto onShown = Bind(this, [this, callback] {
        // The two seconds start when the tween is complete, about 2.2 seconds after Show.
        if (callback) StartRoutine(CallBackLater(callback));
    });
    Tween::Scale(
        *this, {.y = 1},
        {.seconds = 0.2f, .easing = Easing::BackOut, .local = true, .onComplete = onShown});
}

Routine UI_PennantRPEffect::CallBackLater(Action callback) {
    co_await Seconds(2);
    callback();
}

}  // namespace game

/*
 * Picks a hint by the batting result and by whether the swing was early or late, shows it as 3D
 * text and hides it again by a timeout. It does nothing when GameData asks for no advice.
 */
#include "game/play/Advice.h"

#include <algorithm>
#include <array>

#include "game/app/App.h"
#include "game/app/GameData.h"

namespace game {

COMPONENT(Advice)

namespace {

struct Texts {
    BattingResult result;
    const char* early;
    const char* late;
};

constexpr const char* NearlyEarly = "いい感じ！ほーんの少し\n早かったみたい！";
constexpr const char* NearlyLate = "いい感じ！ほーんの少し\n振り遅れたね！";

// A result without an entry gives no advice: ShowAdvice returns before it touches the text.
constexpr std::array m_AdviceTextDict{
    Texts{BattingResult::THREEBASE_HIT, NearlyEarly, NearlyLate},
    Texts{BattingResult::TWOBASE_HIT, NearlyEarly, NearlyLate},
    Texts{BattingResult::SINGLE_HIT, "惜しい！あと少し待てば\nジャストミート！",
          "惜しい！あと少し早ければ\nジャストミート！"},
    Texts{BattingResult::FOUL, "まだ早いかな。\n少し遅めに振ってみよう！",
          "ちょっと遅いかな。\n少し早めに振ってみよう！"},
    Texts{BattingResult::WHIFF, "早すぎるよ！\nもっと球を引きつけて！",
          "振り遅れてるよ。\nもっと早めに振ってみて！"}};

}  // namespace

void Advice::Init() {
    m_Text = Owner().Find("Text")->Get<Text3D>();
    Reset();
}

void Advice::ShowAdvice(BattingResult result, bool isFast) {
    constexpr float ShownTime = 3000;  // ms
    if (!GameData::IsNeedShowAdvice()) return;
    const auto texts = std::ranges::find(m_AdviceTextDict, result, &Texts::result);
    if (texts == m_AdviceTextDict.end()) return;
    // Finds the text on first use. Init also hides the owner through Reset, so it has to run
    // before SetActive(true).
    if (!m_Text) Init();
    m_Text->text = isFast ? texts->early : texts->late;
    Owner().SetActive(true);
    App::SetTimeout(Bind(this, &Advice::Reset), ShownTime);
}

}  // namespace game

/*
 * Stages a cut-in in which two players fight over an ability. Init fills all parts, StartPlay
 * brings the players in, and the On... methods each carry on from the end of a stage: the
 * ability's name, the duel, the result, the completion handler. The stages share m_abiData, from
 * which IsMyWinInAbility tells each time who wins. Texts come in half a second late, from the left
 * if the user's team wins.
 */
#include "game/playback/battle/AbilitySmallContoller.h"

#include "game/app/Baseball_System.h"
#include "game/app/Common.h"

namespace game::Playback {

COMPONENT(AbilitySmallContoller)
COMPONENT(AbilityNameEffect)
COMPONENT(AbilityResultEffect)
COMPONENT(InningTextController)

using CommonDef::ResultType;

namespace {

constexpr float Delay = 0.5f;  // before a text comes in

/// Comes in later, though its node is hidden until then.
void AppearLater(EffectBase& effect, bool isFromLeft, std::function<void()> then = nullptr) {
    const auto appear = [&effect, isFromLeft, then] {
        effect.Owner().SetActive(true);
        effect.Play(isFromLeft ? "AppearFromL" : "AppearFromR");
        if (then) then();
    };
    Tween::Wait(effect, {.seconds = Delay, .onComplete = appear});
}

}  // namespace

void AbilityNameEffect::OnWake() {
    EffectBase::OnWake();
    Owner().SetActive(false);
}

void AbilityNameEffect::Play(bool isWonByUs) {
    AppearLater(*this, isWonByUs);
}

void AbilityResultEffect::Init() {
    Owner().SetActive(false);
    EffectBase::Init();
}

void AbilityResultEffect::Play(bool isWonByUs, const BattingResult& play) {
    m_ResultSprite->SetSprite(ResultToSpriteName(play.Result));
    m_ResultSprite->SizeToSprite();
    // The sprite is set at once, but the voice waits for the text. The ability is captured by
    // value, as the reference to the play needn't last that long.
    AppearLater(*this, isWonByUs, [this, ability = play.Ability] { m_voicePlayer->Play(ability); });
}

std::string AbilityResultEffect::ResultToSpriteName(ResultType result) {
    constexpr std::array words{"out", "hit", "2base_hit", "3base_hit", "homerun"};
    const auto index = static_cast<size_t>(result);
    // The value of the result is the index: 0 gives "out", 4 "homerun". Anything beyond the table
    // falls back to "hit".
    return std::string("effect_text_") + (index < words.size() ? words[index] : "hit");
}

// The situation

void InningTextController::Init() {
    m_inningText->SetText(SituationText(MatchResult::GetData()->Progress));
}

std::string InningTextController::SituationText(const MatchProgress& progress) {
    constexpr std::array outs{MsgListEnum::NO_OUT, MsgListEnum::ONE_OUT, MsgListEnum::TWO_OUT};
    using Baseball_System::Util;
    // The situation before the current play is the one that the previous play left behind.
    const BattingResult& before = progress.PrevBattingResult();
    std::string text = Util::GetInningText(progress.Inning, progress.TopBottom == 1) + " ";
    const auto out = static_cast<size_t>(before.OutCountAfter);
    // A count of three or more has no text and is left out.
    if (out < outs.size()) text += Common::Msg(outs[out]);
    text += " " + Common::Msg(MsgListEnum::RUNNER);

    const int runners = before.RunnersFlag;
    if (runners == 0) return text + Common::Msg(MsgListEnum::NONE);
    if (Util::IsFullBases(runners)) return text + Common::Msg(MsgListEnum::FULL_BASES);
    std::string bases;
    for (int base = 1; base <= 3; ++base) {
        // Bit 0 stands for first base, bit 2 for third. A flag of 5 lists 1 and 3 with the centre
        // point between them.
        if (!(runners & 1 << (base - 1))) continue;
        if (!bases.empty()) bases += Common::Msg(MsgListEnum::CENTER_POINT);
        bases += std::to_string(base);
    }
    return text + bases + Common::Msg(MsgListEnum::BASE);
}

// The cut-in

void AbilitySmallContoller::Init(const AbilityData& ability, const Player& left,
                                 const Player& right) {
    Owner().SetActive(true);  // its parts wake, if this is the first one
    // Kept because the later stages are called without arguments.
    m_abiData = ability;
    // Both texts may still be visible from the cut-in before.
    m_abiNameEffect->Owner().SetActive(false);
    m_abiResultEffect->Owner().SetActive(false);
    m_leftPlayerEffect->Init(*left, ability);
    m_rightPlayerEffect->Init(*right, ability);
    m_inningTextCon->Init();
}

void AbilitySmallContoller::StartPlay() {
    m_leftPlayerEffect->PlayAppear();
    m_rightPlayerEffect->PlayAppear();
    m_lightningEffect->Play();
}

bool AbilitySmallContoller::IsMyWinInAbility(const AbilityData& ability) {
    // True if our ability succeeded, or if the opponent's failed. With Won false and the other
    // team's Side both comparisons are false, and so equal: we win.
    return ability.Won == (ability.Side == MatchResult::GetData()->MyOffenceOrder);
}

void AbilitySmallContoller::OnPlayerAppearFinished() {
    // A lost duel starts without a name. Otherwise the name comes first, and PlayDuelAnime needs a
    // call of its own afterwards.
    if (!IsMyWinInAbility(m_abiData)) return PlayDuelAnime();
    const auto owner = MatchResult::GetData()->GetPlayerDataByAbility(m_abiData, m_abiData.Side);
    m_abiNameEffect->SetPlayerName(owner ? owner->FullName : "");
    m_abiNameEffect->SetAbilityName(m_abiData.Name);
    m_abiNameEffect->Play(true);
}

void AbilitySmallContoller::PlayDuelAnime() {
    const bool isWon = IsMyWinInAbility(m_abiData);
    (isWon ? m_leftPlayerEffect : m_rightPlayerEffect)->PlayAttack();
    (isWon ? m_rightPlayerEffect : m_leftPlayerEffect)->PlayBlown();
}

void AbilitySmallContoller::OnDuelFinished() {
    m_abiNameEffect->Owner().SetActive(false);
    m_abiResultEffect->Play(IsMyWinInAbility(m_abiData),
                            MatchResult::GetData()->Progress.CurrentBattingResult());
}

void AbilitySmallContoller::OnAllComplete() {
    // Called through a copy, so the handler may replace m_onComplete while it runs.
    if (const OnCompleteHandler handler = m_onComplete) handler();
}

}  // namespace game::Playback

/*
 * Shows the result of a pitch as a picture with an in and an out clip, and below that the lamps
 * for strikes and outs. Show and Hide both go through Play, which picks one sprite and returns
 * m_AnimationEnded; AnimationEndCallBack completes it. The lamps are set without motion by Init,
 * after which each Show pops up the newest ones for a moment.
 */
#include "game/events/slugger/hud/YakyuBanBattingResultUI.h"

#include "engine/motion/Tween.h"

namespace game {

COMPONENT(YakyuBanBattingResultUI)
COMPONENT(BattingResultScore)

// The words

size_t YakyuBanBattingResultUI::IndexOf(EBATTING_RESULT eResult, size_t count) {
    // OUT takes the last picture, whatever its enum value. With no pictures at all this wraps to a
    // huge index, which the range check in Play catches.
    if (eResult == EBATTING_RESULT::OUT) return count - 1;
    if (eResult == EBATTING_RESULT::WHIFF) eResult = EBATTING_RESULT::STRIKE;
    // Values 0 and 1 share picture 0, value 2 takes picture 1, and so on.
    return static_cast<size_t>(std::max(static_cast<int>(eResult) - 1, 0));
}

Answer<> YakyuBanBattingResultUI::Show(EBATTING_RESULT eResult, bool whetherSpecialPanel) {
    m_SpecialPoint->SetActive(whetherSpecialPanel);
    return Play(eResult, "_In", whetherSpecialPanel ? m_AnimationDelay : 0);
}

Answer<> YakyuBanBattingResultUI::Hide(EBATTING_RESULT eResult) {
    return Play(eResult, "_Out", 0);
}

Answer<> YakyuBanBattingResultUI::Play(EBATTING_RESULT eResult, std::string_view ending,
                                       float delay) {
    // A new answer for each clip, so that the end of an earlier one doesn't count for this one.
    m_AnimationEnded = {};
    Owner().SetActive(true);
    const size_t index = IndexOf(eResult, m_Sprite.size());
    const auto player = Get<ClipPlayer>();
    const auto* clip = player ? player->FindEnding(ending) : nullptr;
    if (index >= m_Sprite.size() || !clip) {
        // Nothing will play, so the answer is completed at once; a routine waiting for it would
        // otherwise hang.
        m_AnimationEnded();
        return m_AnimationEnded;
    }
    for (size_t i = 0; i < m_Sprite.size(); ++i) m_Sprite[i]->SetEnabled(i == index);
    const auto play = [player, name = clip->Name()] { player->Play(name); };
    if (delay > 0) {
        StartRoutine(DelayMethod(delay, play));
    } else {
        play();
    }
    return m_AnimationEnded;
}

void YakyuBanBattingResultUI::AnimationEndCallBack() {
    m_AnimationEnded();
}

// The lamps

void BattingResultScore::Light(const std::vector<Ref<Node>>& lamps, int count) {
    for (size_t i = 0; i < lamps.size(); ++i) {
        const bool isLit = static_cast<int>(i) < count;
        lamps[i]->SetLocalScale(Vec3(isLit ? 1.0f : 0.0f));
        lamps[i]->SetActive(isLit);
    }
}

void BattingResultScore::Init(int nStrikeCount, int nOutCount) {
    Light(m_lstStrike, nStrikeCount);
    Light(m_lstOut, nOutCount);
    Owner().SetActive(false);
}

void BattingResultScore::PopUp(const std::vector<Ref<Node>>& lamps, int count) {
    const auto newest = static_cast<size_t>(count - 1);
    // For a count of 0, newest has already wrapped round, but the first test returns before it is
    // used. Count 2 pops up lamps[1] and leaves lamps[0] as it was.
    if (count <= 0 || newest >= lamps.size()) return;
    Node& lamp = *lamps[newest];
    lamp.SetActive(true);
    lamp.SetLocalScale({0, 0, 1});
    // A tween still running from an earlier pop would go on changing the scale next to the new
    // one.
    Tween::Stop(lamp);
    Tween::Scale(lamp, Vec3(1), {.seconds = 0.5f});
}

Routine BattingResultScore::Show(int nStrikeCount, int nOutCount) {
    if (nStrikeCount == 0 && nOutCount == 0) co_return;
    Owner().SetActive(true);
    // PopUp does nothing for a count of 0, so the old strike lamps have to be put out here.
    if (nStrikeCount == 0) ResetStrikeCount();
    PopUp(m_lstStrike, nStrikeCount);
    PopUp(m_lstOut, nOutCount);
    co_await Seconds(1.5f);
    Owner().SetActive(false);
}

void BattingResultScore::ResetStrikeCount() {
    for (const auto& lamp : m_lstStrike) {
        Tween::Stop(lamp);
        lamp->SetActive(false);
    }
}

}  // namespace game

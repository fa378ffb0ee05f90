#include "game/events/slugger/hud/YakyuBanBattingResultUI.h"

#include "engine/motion/Tween.h"

namespace game {

COMPONENT(YakyuBanBattingResultUI)
COMPONENT(BattingResultScore)

// The words

size_t YakyuBanBattingResultUI::IndexOf(EBATTING_RESULT eResult, bool bOut, size_t count) {
    if (bOut) return count - 1;
    if (eResult == EBATTING_RESULT::WHIFF) eResult = EBATTING_RESULT::STRIKE;
    return static_cast<size_t>(std::max(static_cast<int>(eResult) - 1, 0));
}

void YakyuBanBattingResultUI::Show(EBATTING_RESULT eResult, bool bOut, Action callback,
                                   bool whetherSpecialPanel) {
    m_SpecialPoint->SetActive(whetherSpecialPanel);
    Play(eResult, bOut, "_In", whetherSpecialPanel ? m_AnimationDelay : 0, std::move(callback));
}

void YakyuBanBattingResultUI::Hide(EBATTING_RESULT eResult, bool bOut, Action callback) {
    Play(eResult, bOut, "_Out", 0, std::move(callback));
}

void YakyuBanBattingResultUI::Play(EBATTING_RESULT eResult, bool bOut, std::string_view ending,
                                   float delay, Action callback) {
    m_AnimationEndCallBack = std::move(callback);
    Owner().SetActive(true);
    const size_t index = IndexOf(eResult, bOut, m_Sprite.size());
    const auto player = Get<ClipPlayer>();
    const auto* clip = player ? player->FindEnding(ending) : nullptr;
    if (index >= m_Sprite.size() || !clip) return AnimationEndCallBack();
    for (size_t i = 0; i < m_Sprite.size(); ++i) m_Sprite[i]->SetEnabled(i == index);
    const auto play = [player, name = clip->Name()] { player->Play(name); };
    if (delay > 0) {
        StartRoutine(DelayMethod(delay, play));
    } else {
        play();
    }
}

void YakyuBanBattingResultUI::AnimationEndCallBack() {
    if (const auto callback = std::exchange(m_AnimationEndCallBack, nullptr)) callback();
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
    if (count <= 0 || newest >= lamps.size()) return;
    Node& lamp = *lamps[newest];
    lamp.SetActive(true);
    lamp.SetLocalScale({0, 0, 1});
    Tween::Stop(lamp);
    Tween::Scale(lamp, Vec3(1), {.seconds = 0.5f});
}

void BattingResultScore::Show(int nStrikeCount, int nOutCount, Action callback) {
    if (nStrikeCount == 0 && nOutCount == 0) {
        if (callback) callback();
        return;
    }
    m_Callback = std::move(callback);
    Owner().SetActive(true);
    if (nStrikeCount == 0) ResetStrikeCount();
    PopUp(m_lstStrike, nStrikeCount);
    PopUp(m_lstOut, nOutCount);
    StopRoutines();
    StartRoutine(HideLater());
}

Routine BattingResultScore::HideLater() {
    co_await Seconds(1.5f);
    const auto callback = std::exchange(m_Callback, nullptr);
    Owner().SetActive(false);
    if (callback) callback();
}

void BattingResultScore::ResetStrikeCount() {
    for (const auto& lamp : m_lstStrike) {
        Tween::Stop(lamp);
        lamp->SetActive(false);
    }
}

}  // namespace game

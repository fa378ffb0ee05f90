/*
 * Shows what surrounds the batting: the mission list with its stars and pause button, the closing
 * banner, and the sounds and shaking of the one-ball opening. Setup copies the thresholds that
 * SetGauge later compares with the score, so it has to come first.
 */
#include "game/events/boardgame/batting/Sugoroku_BattingWidgets.h"

#include "engine/motion/Tween.h"
#include "game/app/SoundCalls.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(Sugoroku_BattingUI)
COMPONENT(Sugoroku_FotuneHeaderUI)
COMPONENT(Sugoroku_StartUI)
COMPONENT(Sugoroku_EndUI)
COMPONENT(Sugoroku_BattingBonnoUI)

using Sugoroku::BonnoTargetType;
using Sugoroku::EndState;
using Sugoroku::GameType;

// Missions

std::string Sugoroku_BattingUI::MissionText(GameType eType, int threshold) {
    switch (eType) {
        case GameType::SCORE:
            return fmt::format("{}ptを\n獲得する", threshold);
        case GameType::TARGET:
            return fmt::format("マトに\n{}回当てる ", threshold);
        case GameType::HR:
            return fmt::format("HRを連続で\n{}回打つ", threshold);
        default:
            return {};
    }
}

void Sugoroku_BattingUI::Setup(const Sugoroku::BattingData& data, Action onPause) {
    m_PauseButtonCallback = std::move(onPause);
    m_ArchivePoint.clear();
    // Fortune games keep the list empty, which hides all rows below and leaves SetGauge nothing to
    // do.
    if (data.GetGameType() != GameType::FORTUNE) m_ArchivePoint = data.clearScore;
    for (size_t i = 0; i < m_Mission.size(); ++i) {
        const bool isOne = i < m_ArchivePoint.size();
        // Switches the label's parent, not the label alone, so whatever else hangs under that node
        // disappears too.
        m_Mission[i].label->Owner().Parent()->SetActive(isOne);
        if (isOne) m_Mission[i].label->SetText(MissionText(data.GetGameType(), m_ArchivePoint[i]));
    }
    SetGauge(0);
}

void Sugoroku_BattingUI::SetGauge(int total) {
    // Rows and missions may differ in number, so both bounds are needed. With thresholds 3, 5, 8 a
    // total of 5 lights the first two stars.
    for (size_t i = 0; i < m_Mission.size() && i < m_ArchivePoint.size(); ++i) {
        m_Mission[i].star->Owner().SetActive(total >= m_ArchivePoint[i]);
    }
}

void Sugoroku_BattingUI::OnClickMisc(const Ref<Node>&) {
    if (m_PauseButtonCallback) m_PauseButtonCallback();
    GuiSoundHelper::PlayOKSound();
}

// Banners

void Sugoroku_EndUI::StartAnimation(Action callback, EndState eState) {
    const char* const name = eState == EndState::Success   ? "batting_txt_homerun"
                             : eState == EndState::Failure ? "batting_txt_homerun_failure"
                                                           : "finish@sprite";
    // Without bundles the banner still runs with the picture it had, so the callback is passed on
    // either way.
    if (const auto& bundles = AssetBundleManager::order()) {
        m_endTexture->SetTexture(bundles->Load<Texture>(AssetBundleId::SUGOROKU, name));
        m_endTexture->SizeToTexture();
    }
    MomentBanner::StartAnimation(std::move(callback));
}

void Sugoroku_BattingBonnoUI::PlayStartSE() {
    // GOLDEN_WEEK and the initial value, which is none of the three types, play nothing.
    if (m_BonnoTargetType == BonnoTargetType::SUMMER) SoundCalls::PlaySE("SportsWhistle", 1);
    if (m_BonnoTargetType == BonnoTargetType::BONNO) SoundCalls::PlaySE("Kotsuzumi", 1);
}

void Sugoroku_BattingBonnoUI::Shake(size_t character, float seconds) {
    // at() throws std::out_of_range when the list is too short for the character asked for.
    Tween::Shake(m_StartCharacters.at(character), {0.03f, 0.03f, 0}, {.seconds = seconds});
}

}  // namespace game

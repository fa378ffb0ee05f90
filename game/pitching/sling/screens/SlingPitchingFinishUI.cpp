#include "game/pitching/sling/screens/SlingPitchingFinishUI.h"

#include "game/app/SoundCalls.h"
#include "game/batting/modes/AfterQuestPlay.h"
#include "game/batting/modes/Levelup2016.h"
#include "game/pitching/sling/SlingPitchingScenes.h"
#include "game/resources/AssetBundleManager.h"
#include "game/ui/Screens.h"

namespace game::SlingPitching {

COMPONENT(SlingPitchingMatchupFinishUI)
COMPONENT(SugorokuStageFinishUI)

namespace {

constexpr float Cheering = 1.5f;  // seconds before the words of a success

}  // namespace

// The quest

void SlingPitchingMatchupFinishUI::OnEnter(IngameState state) {
    if (state == IngameState::Finish) StartRoutine(Show());
}

Routine SlingPitchingMatchupFinishUI::Show() {
    const Answer<> sent;
    m_Scene->SendResult(sent, nullptr);
    co_await sent;
    const auto data = m_Scene->Data();
    const auto& rewards = data->resultData.missionIncentives;
    const bool isSuccess = Status().Score().IsSuccessEnd;
    if (isSuccess) {
        co_await Seconds(Cheering);
        ShowNormalIncentive(*data);
    }
    SoundCalls::PlaySE(isSuccess ? "51" : "58", 1);
    const Ref<CommonInfoUI> banner = !isSuccess        ? m_failureUI
                                     : rewards.empty() ? m_successUI
                                                       : m_NormaClearUI;
    const Answer<> shown;
    banner->ShowHide(shown);
    co_await shown;
    if (!rewards.empty()) {
        // A lost stage may have cleared a mission, too.
        m_NormaClearUI->ShowHide(nullptr);
        const Answer<> closed;
        AfterQuestPlay::ShowIncentives("報酬獲得！", rewards, closed);
        co_await closed;
    }
    OnCompleteResultDialog(*data);
}

void SlingPitchingMatchupFinishUI::ShowNormalIncentive(const SlingPitchingData& data) {
    const BattingData2016::BossPlayData& result = data.resultData;
    m_incentiveUI->Show(
        {result.addMoney, result.addBonusMoney()}, {result.addMate, result.addBonusMate()},
        {result.addSpirits, result.addBonusSpirits()}, data.eventData.timebonus, nullptr);
}

void SlingPitchingMatchupFinishUI::OnCompleteResultDialog(const SlingPitchingData& data) {
    if (Status().Score().IsFailureEnd) return ShowRetryDialog(data);
    if (data.resultData.IsLevelUp()) return ShowLevelUpDialog(data);
    Input().ui.EndIngame = true;
}

void SlingPitchingMatchupFinishUI::ShowRetryDialog(const SlingPitchingData& data) {
    const auto onAnswer = [this](int itemId) {
        if (itemId != 0) return m_Scene->RetryGame(itemId);
        Input().ui.EndIngame = true;
    };
    AfterQuestPlay::ShowRetryDialog(data.items, data.playData.continueItemCount,
                                    Bind(this, onAnswer));
}

void SlingPitchingMatchupFinishUI::ShowLevelUpDialog(const SlingPitchingData& data) {
    const auto onShared = [this](int addCost, int addStamina) {
        m_Scene->LevelUp(addCost, addStamina);
        Input().ui.EndIngame = true;
    };
    const auto& levelup = *data.resultData.levelup;
    Dialog<Levelup2016>()->Show(true, levelup.grow, levelup.diff, data.user.costMax(),
                                data.user.staminaMax(), Bind(this, onShared));
}

// The board game

void SugorokuStageFinishUI::OnEnter(IngameState state) {
    if (state == IngameState::Finish) StartRoutine(Show());
}

Routine SugorokuStageFinishUI::Show() {
    const Answer<> sent;  // or refused, which ends the game as well
    SlingPitchingIngameManager::I()->Scene()->SendResult(sent, sent);
    const bool isSuccess = !Status().Score().IsFailureEnd;
    if (isSuccess) {
        co_await Seconds(Cheering);
        SetTexture();
    }
    SoundCalls::PlaySE(isSuccess ? "51" : "58", 1);
    const Ref<CommonInfoUI> banner = isSuccess ? m_successUI : m_failureUI;
    const Answer<> shown;
    banner->ShowHide(shown);
    co_await shown;
    m_successTexture->SetTexture(nullptr);
    co_await sent;
    Input().ui.EndIngame = true;
}

void SugorokuStageFinishUI::SetTexture() {
    static constexpr std::array medals{"", "crownget_bronze", "crownget_silver", "crownget_gold"};
    const auto rank = static_cast<size_t>(Status().Score().GetClearRate());
    if (rank == 0 || rank >= medals.size()) return;
    m_successTexture->SetTexture(
        AssetBundleManager::order()->Load<Texture>(AssetBundleId::SLING_PITCHING, medals[rank]));
}

}  // namespace game::SlingPitching

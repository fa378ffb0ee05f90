/*
 * Closes a stage when the game enters Finish: a coroutine sends the result, plays the sound and
 * banner of success or failure, and at last sets EndIngame. The quest waits for the reply before
 * it shows anything, because its rewards and level-up are read from it. The board game sends
 * first, plays its banner meanwhile, and waits for the answer only before it ends.
 */
#include "game/pitching/sling/screens/SlingPitchingFinishUI.h"

#include "game/app/SoundCalls.h"
#include "game/batting/modes/AfterQuestPlay.h"
#include "game/pitching/sling/SlingPitchingScenes.h"
#include "game/resources/AssetBundleManager.h"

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
    const JSONElement reply = co_await m_Scene->SendResult();
    const auto data = m_Scene->Data();
    data->DeserializeMatchupResult(reply);
    const auto& rewards = data->resultData.missionIncentives;
    const bool isSuccess = Status().Score().IsSuccessEnd;
    if (isSuccess) {
        co_await Seconds(Cheering);
        m_incentiveUI->Show(data->resultData, data->eventData.timebonus, nullptr);
    }
    SoundCalls::PlaySE(isSuccess ? "51" : "58", 1);
    const Ref<CommonInfoUI> banner = !isSuccess        ? m_failureUI
                                     : rewards.empty() ? m_successUI
                                                       : m_NormaClearUI;
    co_await banner->ShowHide();
    if (!rewards.empty()) {
        // A lost stage may have cleared a mission, too.
        if (!isSuccess) m_NormaClearUI->ShowHide(nullptr);
        co_await AfterQuestPlay::ShowIncentives("報酬獲得！", rewards);
    }
    // Asked by its own flag, not as !isSuccess: a result with neither flag set gets the failure
    // banner, but no offer to retry.
    if (Status().Score().IsFailureEnd) {
        const int itemId =
            co_await AfterQuestPlay::ShowRetryDialog(data->items, data->playData.continueItemCount);
        // Any id but 0 restarts the stage with that item and leaves the routine here, so EndIngame
        // stays unset. With 0 the stage ends as usual.
        if (itemId != 0) co_return m_Scene->RetryGame(itemId);
    } else if (data->resultData.IsLevelUp()) {
        co_await m_Scene->LevelUp(
            co_await AfterQuestPlay::ShowLevelUp(*data->resultData.levelup, data->user));
    }
    Input().ui.EndIngame = true;
}

// The board game

void SugorokuStageFinishUI::OnEnter(IngameState state) {
    if (state == IngameState::Finish) StartRoutine(Show());
}

Routine SugorokuStageFinishUI::Show() {
    const Answer<> sent;  // or refused, which ends the game as well
    ServerAnswer answer = SlingPitchingIngameManager::I()->Scene()->SendResult();
    answer.Into(sent).OrElse(sent);
    // Unlike in the quest, whatever isn't a failure counts as a success here.
    const bool isSuccess = !Status().Score().IsFailureEnd;
    if (isSuccess) {
        co_await Seconds(Cheering);
        SetTexture();
    }
    SoundCalls::PlaySE(isSuccess ? "51" : "58", 1);
    const Ref<CommonInfoUI> banner = isSuccess ? m_successUI : m_failureUI;
    co_await banner->ShowHide();
    m_successTexture->SetTexture(nullptr);
    co_await sent;
    Input().ui.EndIngame = true;
}

void SugorokuStageFinishUI::SetTexture() {
    static constexpr std::array medals{"", "crownget_bronze", "crownget_silver", "crownget_gold"};
    const auto rank = static_cast<size_t>(Status().Score().GetClearRate());
    // Rank 0 has no medal, and a rank above 3 would read past the array. Rank 2, for example,
    // loads crownget_silver.
    if (rank == 0 || rank >= medals.size()) return;
    m_successTexture->SetTexture(
        AssetBundleManager::order()->Load<Texture>(AssetBundleId::SLING_PITCHING, medals[rank]));
}

}  // namespace game::SlingPitching

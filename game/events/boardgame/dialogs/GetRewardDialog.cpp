/*
 * Lists the fan rewards reached, with the next one below when there is one. ShowInTurn drops empty
 * rewards and waits for an open dialog before it shows its own.
 */
#include "game/events/boardgame/dialogs/GetRewardDialog.h"

#include "game/ui/Screens.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(SugorokuGame::PointIncentiveItem)
COMPONENT(SugorokuGame::GetRewardDialog)

}  // namespace game

namespace game::SugorokuGame {

void PointIncentiveItem::Init(const PointIncentive& incentive) {
    // Only the first incentive is shown. at(0) fails on an empty list, hence the checks in Show
    // and ShowInTurn.
    const Incentive& first = incentive.incentives.at(0);
    m_Title->SetText(fmt::format("{}ファン獲得報酬", incentive.point));
    ShowRowPicture(m_ItemTexture, first.GetThumbnailUrl());
    m_ItemName->SetText(first.name);
}

Answer<int> GetRewardDialog::Show(const std::vector<PointIncentive>& rewards,
                                  const NextIncentive& next) {
    m_Rewards->Show(rewards, &PointIncentiveItem::Init);
    const bool hasNext = !next.incentives.empty();
    m_NextIncentive->Owner().SetActive(hasNext);
    if (hasNext) m_NextIncentive->Init(next);
    return Open();
}

// The arguments are taken by value because the routine outlives the call while it waits.
Routine GetRewardDialog::ShowInTurn(std::vector<PointIncentive> rewards, NextIncentive next) {
    std::erase_if(rewards, [](const auto& reward) { return reward.incentives.empty(); });
    if (rewards.empty()) co_return;
    const auto dialog = Dialog<GetRewardDialog>();
    while (dialog->bAcicve()) co_await NextFrame();
    // Waiting for the answer makes the routine end only when the player is done.
    co_await dialog->Show(rewards, next);
}

}  // namespace game::SugorokuGame

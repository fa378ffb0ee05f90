/*
 * Shows the player's own standing from the list in ManagementData and leaves the rows to
 * UserRankingUI, which makes its own request.
 */
#include "game/events/owner/ranking/RankingUI.h"

#include "game/events/owner/SceneRoot.h"
#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/data/ManagementUtil.h"
#include "game/resources/GuiSoundHelper.h"

namespace game::Management {

COMPONENT(Management::RankingUI)

void RankingUI::Show() {
    Open();
    UpdateUserstatus();
    m_UserRankingUI->Show();
}

void RankingUI::UpdateUserstatus() {
    const NewRankingList& list = ManagementData::rankingList;
    // Null when the list has no entry for the player: name, points and rank then show
    // placeholders, while the team still comes from userEventData.
    const auto* mine = list.GetRankingForUserId(list.userEventData.userId);
    ShowPlayer(list.userEventData.teamId, mine ? mine->user.name : "----------");
    m_Point->SetText(
        (mine ? ManagementUtil::GetMoneyConvertToString(mine->user.totalFund) : "???万") + "pt");
    m_Rank->SetText(mine ? fmt::format("{}位", mine->rank) : "???位");
}

void RankingUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    StartRoutine(GoBack());
}

Routine RankingUI::GoBack() {
    // The top scene reads this data as soon as it is shown, so it must be there before the change.
    co_await ManagementUtil::DBRequestTopData().OrElse(&LeaveForNews);
    SceneRoot::I()->ChangeSubScene(SceneRoot::SUBSCENE::TOP);
}

}  // namespace game::Management

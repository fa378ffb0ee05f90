/*
 * Shows the calls for help as rows and reports which one the player picks. Setup hands the invites
 * to the row list and keeps their ids in the same order, so the row of a click leads back to an
 * invite. Each row counts down its own time until the boss leaves.
 */
#include "game/events/raid/RaidSOSListUI.h"

#include "game/app/UtilSystem.h"
#include "game/events/raid/UtilRaid.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(RaidSOSListItem)
COMPONENT(RaidSOSListUI)

void RaidSOSListItem::Setup(const Raid::RaidInvite& data) {
    // A call may come without its sender; then the team is 0 and the name is empty.
    const int team = data.from ? data.from->team : 0;
    ShowRowPicture(m_CharaImage, data.imgPathThumb);
    UtilSystem::SetMiniTeamIcom(m_UserTeamIcon, team);
    m_UserName->SetText(data.from ? data.from->name : "");
    m_UserType->SetText(data.type == Raid::RaidInvite::LEAGUE   ? "[リーグ]"
                        : data.type == Raid::RaidInvite::FRIEND ? "[友達]"
                                                                : "");
    m_CharaName->SetText(data.Name());
    m_Hp->SetText(fmt::format("HP：{}/{}", data.currentHp, data.maxHp));
    m_ChallengerCount->SetText(fmt::format("挑戦者数：[00ff00]{}人[-]", data.count));
    // The text is turned into a moment once; the countdown works on that. It must be set before
    // ShowTimeLeft reads it.
    m_end = UtilRaid::MomentOf(data.expireAt);
    ShowTimeLeft();
    const bool isAce = data.IsDiamondAce();
    m_HelpButton->SetSprite(isAce ? "gososdiamond" : "gosos");
    m_BgSprite->SetSprite(isAce ? "repeat_list_leader" : "repeat_list");
}

void RaidSOSListItem::OnFrame() {
    // The clock counts whole seconds, so the label is rewritten when the second changes and not in
    // each frame.
    if (m_shownAt != Date::Now()) ShowTimeLeft();
}

void RaidSOSListItem::ShowTimeLeft() {
    m_shownAt = Date::Now();
    m_ExpireAt->SetText("残り：" + (m_end ? UtilRaid::TimeUntil(*m_end) : "更新中"));
}

void RaidSOSListUI::Setup(const Raid::RaidInviteList& inviteListData) {
    // Setup may run again with a new list; ids left from the old one would shift the rows against
    // their invites.
    m_ids.clear();
    for (const Raid::RaidInvite& invite : inviteListData.inviteList)
        m_ids.push_back(invite.inviteId);
    m_ListItems->Show(inviteListData.inviteList, &RaidSOSListItem::Setup);
}

void RaidSOSListUI::Show(CloseCallback callback) {
    PlayInAnimation(nullptr);
    SetCloseCallback(std::move(callback));
}

void RaidSOSListUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    m_nSelectNo = SELECT_HELP;
    // Holds only while m_ids and the rows come from the same Setup. A row outside the list makes
    // at() throw.
    m_InviteId = m_ids.at(m_ListItems->RecordOf(*obj));
    PlayOutAnimation(nullptr);
}

void RaidSOSListUI::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = SELECT_CLOSE;
    PlayOutAnimation(nullptr);
}

}  // namespace game

/*
 * Fills the tab from LeagueData::Top() in one of two shapes: an open ranking with the player's
 * standing, or a closed state that may offer to create one. Show() chooses the shape and fills it;
 * while a ranking is open, OnFrame() refreshes the countdown and the buttons about once a second.
 * Clicks arrive by node name in OnClickMisc() and lead to another view, a dialog or the join
 * routine, which ends by calling Show() again.
 */
#include "game/league/rankings/LeagueMainViewCreateUI.h"

#include "game/app/UtilSystem.h"
#include "game/league/LeagueMainScene.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/league/rankings/LeagueRankingCreateDialog.h"
#include "game/league/rankings/LeagueRankingRewardDialog.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueMainViewCreateUI)

using namespace League;
using DialogType = LeagueRankingRewardDialog::DialogType;
using ButtonID = LeagueRankingRewardDialog::ButtonID;

void LeagueMainViewCreateUI::Show() {
    const TopData& top = LeagueData::Top();
    const bool isOpen = top.rankingCreateInfo.IsRankingOpen();
    LeagueWidgets::ShowPicture(m_InfoTexture, top.RankingCreateRewardImg.InfomationImage());
    m_Open->SetActive(isOpen);
    m_Closed->SetActive(!isOpen);
    isOpen ? ShowRanking() : ShowClosed();
    // Comes after the contents are set for the chosen shape.
    LeagueView::Show();
}

void LeagueMainViewCreateUI::ShowRanking() {
    const TopData& top = LeagueData::Top();
    const RankingCreateInfo& info = top.rankingCreateInfo;
    const RankingCreateIncentiveInfo& incentive = top.rankingCreateIncentiveInfo;
    const RankingLook& look = info.Look();
    // Two separate tests, not one and its opposite: in a state that is neither, the texts are
    // those for somebody who hasn't joined, yet the ranking button stands in place of the join
    // button.
    const bool isJoined = info.RankingJoinState() == RankingJoinState::JOINED;
    const bool canJoin = info.RankingJoinState() == RankingJoinState::NO_JOIN;

    m_Title->SetText(info.ColouredName());
    m_TitleBack->SetSprite(info.TitleSprite());
    LeagueWidgets::ShowPicture(m_Thumbnail, top.userInfo.LearderURL());
    m_UserName->SetText(top.userInfo.Name());
    UtilSystem::SetMiniTeamIcom(m_TeamIcon, top.userInfo.TeamID());
    // Rank 0 means that there is none yet: 12 members and rank 0 give "12人参加中 -- 位".
    m_Rank->SetText(isJoined ? fmt::format("{}人参加中 {} 位", info.EntryMemberCount(),
                                           info.MyRank() ? std::to_string(info.MyRank()) : "--")
                             : fmt::format("現在{}人参加中", info.EntryMemberCount()));
    m_Score->SetText(isJoined ? fmt::format("{}: {}{}", look.score, info.Score(), look.unit)
                              : fmt::format("{}: - {}", look.score, look.unit));
    for (size_t i = 0; i < m_GradeStars.size(); ++i) {
        // Grade 3 gives the second star sprite to indices 0 and 1, and the first sprite to the
        // rest. The cast keeps the comparison signed, so that grade 0, which gives -1, lights no
        // star. Whoever hasn't joined sees them all lit.
        const bool isReached = !isJoined || static_cast<int>(i) < incentive.Grade() - 1;
        m_GradeStars[i]->SetSprite(isReached ? "grade_star_02" : "grade_star_01");
    }
    m_GradeUp->SetText(isJoined
                           ? fmt::format("あと[ffff00]{}{}[-]", incentive.GradeCount(), look.unit)
                           : fmt::format("あと[ffff00]--{}[-]", look.unit));
    m_RankingButtonSprite->SetSprite(look.sprite);
    // Must follow SetSprite(), as the size is taken from the sprite just set.
    m_RankingButtonSprite->SizeToSprite();
    m_JoinButton->SetActive(canJoin);
    m_RankingButton->SetActive(!canJoin);
    ShowTime();
}

void LeagueMainViewCreateUI::ShowTime() {
    const RankingCreateInfo& info = LeagueData::Top().rankingCreateInfo;
    m_RemainTime->SetText(RemainText());
    // Joining depends on the end alone, so it is open before the start too. OnClickJoin() applies
    // the same limit.
    ShowEnabled(*m_JoinButton, info.SecondsToEnd() >= 0);
    ShowEnabled(*m_RankingButton, info.IsRankingStart());
}

void LeagueMainViewCreateUI::ShowClosed() {
    const bool mayCreate = LeagueData::Top().userInfo.LeadsAlong();
    m_CreateButton->SetActive(mayCreate);
    m_CannotCreate->SetActive(!mayCreate);
    // The role decides whether the button is there at all; the number of members decides whether
    // it is enabled.
    ShowEnabled(*m_CreateButton, HasMembersForRanking());
}

bool LeagueMainViewCreateUI::HasMembersForRanking() {
    // The message in OnClickCreate() names this number as well, so both must change together.
    // Eight members are too few, nine are enough.
    constexpr int least = 9;
    return LeagueData::Top().guildInfo.MemberCount() >= least;
}

std::string LeagueMainViewCreateUI::RemainText() {
    const RankingCreateInfo& info = LeagueData::Top().rankingCreateInfo;
    const bool hasStarted = info.IsRankingStart();
    // Counts down to the start first, and to the end once the ranking has started.
    const int64_t seconds = hasStarted ? info.SecondsToEnd() : info.SecondsToStart();
    if (seconds <= 0) return "開催終了";
    return (hasStarted ? "開催終了まで [FFFF00]" : "開催まで [FFFF00]") +
           LeagueText::Countdown(seconds);
}

void LeagueMainViewCreateUI::OnFrame() {
    m_Second += Time::Delta();
    // The data is checked before Top() is read. Without data the timer isn't reset, so the first
    // frame after it arrives refreshes at once.
    if (m_Second < 1 || !LeagueData::topData) return;
    m_Second = 0;
    if (LeagueData::Top().rankingCreateInfo.IsRankingOpen()) ShowTime();
}

void LeagueMainViewCreateUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    const std::string& name = obj->Name();
    if (name == "HistoryButton") {
        SceneOf<LeagueMainScene>()->ChangeMainView(LeagueMainScene::MAIN_VIEW::PAST_RANKING_LIST);
    } else if (name == "CreateRankingButton") {
        OnClickCreate();
    } else if (name == "CheckRewardButton") {
        Dialog<LeagueRankingRewardDialog>()->Show(DialogType::CHECK,
                                                  LeagueData::Top().rankingCreateInfo, nullptr);
    } else if (name == "JoinRankingButton") {
        StartRoutine(OnClickJoin());
    } else if (name == "RankingButton") {
        OnClickRanking();
    }
}

void LeagueMainViewCreateUI::OnClickCreate() {
    // The number of members is tested again at the click, and a dialog explains a refusal.
    if (HasMembersForRanking()) return Dialog<LeagueRankingCreateDialog>()->Show(*this);
    Tell("ランキングクリエイト作成", "ランキングを作成するにはリーグメンバーが9人以上必要です");
}

Routine LeagueMainViewCreateUI::OnClickJoin() {
    const RankingCreateInfo& ranking = LeagueData::Top().rankingCreateInfo;
    // Time may have run out since ShowTime() last set the button.
    if (ranking.SecondsToEnd() < 0) {
        Tell("ランキングクリエイト", "大会は終了しています");
        co_return;
    }
    const Answer<int> choice;
    Dialog<LeagueRankingRewardDialog>()->Show(DialogType::JOIN, ranking, choice);
    // Any other choice ends the routine before a request is sent.
    if (co_await choice != static_cast<int>(ButtonID::JOIN)) co_return;
    co_await LeagueUtil::DBRequsetLeagueRankingEntry();
    Show();
}

void LeagueMainViewCreateUI::OnClickRanking() {
    if (LeagueData::Top().rankingCreateInfo.IsRankingStart()) {
        SceneOf<LeagueMainScene>()->ChangeMainView(LeagueMainScene::MAIN_VIEW::RANKING_LIST);
    } else {
        Tell("ランキングクリエイト", "ランキング開催中ではありません");
    }
}

}  // namespace game

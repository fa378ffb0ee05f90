/*
 * Loads one stage of the cup's ranking and draws it. Load asks the server, LoadData copies the
 * reply into the members, and depending on m_State either SetupNormal or SetupTournament fills the
 * slots and starts the drawing clip. An arrow starts Load again with the stage before or after, as
 * named by the last reply.
 */
#include "game/cups/soc/RegularTournament_RankView.h"

#include <algorithm>

#include "game/cups/soc/RegularTournament_Controller.h"
#include "game/cups/soc/SOCUtil.h"
#include "game/data/UtilCommonString.h"
#include "game/data/UtilJSON.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"

namespace game {

COMPONENT(RegularTournament_RankView)

using enum RegularTournament_RankView::RANK_STATE;

namespace {

constexpr std::array ROUND_NAMES{"第1ラウンド", "第2ラウンド", "第3ラウンド", "ファイナルラウンド"};

// The suffix selects the sprites that mark the player's own team: "pin" becomes "pin_me". For
// others it is empty.
std::string Mine(const std::string& id, const std::string& myId) {
    return id == myId ? "_me" : "";
}

/// Each slot with its record; the others stay empty.
template <class Slots, class Records, class... More>
void FillSlots(const Slots& slots, const Records& records, const More&... more) {
    // Goes by the slots, not the records: with four slots and three records the fourth is only
    // emptied, and records beyond the last slot aren't shown. Emptying comes first, so nothing of
    // the stage before remains.
    for (size_t i = 0; i < slots.size(); ++i) {
        slots[i].InActive();
        if (i < records.size()) slots[i].Setup(records[i], more...);
    }
}

}  // namespace

// Records

RegularTournament_RankView::EntryUser::EntryUser(const JSONElement& entry) {
    const JSONElement data = entry.getElement("data"), standings = entry.getElement("standings");
    UtilJSON::GetString(UserId, "id", data);
    UtilJSON::GetString(Name, "name", data);
    UtilJSON::GetInt(Team, "team", data);
    UtilJSON::GetInt(Pref, "prefId", data);
    UtilJSON::GetInt(Rank, "rank", standings);
    UtilJSON::GetInt(Win, "w", standings);
    UtilJSON::GetInt(Lose, "l", standings);
    UtilJSON::GetString(WinPercentage, "wp", standings);
    UtilJSON::GetString(Behind, "behind", standings);
    UtilJSON::GetInt(ScoreDiff, "sd", standings);
}

RegularTournament_RankView::NodeInfo::NodeInfo(const JSONElement& match) {
    const JSONElement a = match.get("userA"), b = match.get("userB");
    UserIdA = a.getValueString("userId");
    UserIdB = b.getValueString("userId");
    ScoreA = a.getValueInt("score");
    ScoreB = b.getValueInt("score");
}

// Slots

void RegularTournament_RankView::TeamInfo::InActive() const {
    m_TeamLogo->Owner().SetActive(false);
    m_TeamName->Owner().SetActive(false);
    SetBackground("");
}

void RegularTournament_RankView::TeamInfo::Setup(const EntryUser& user,
                                                 const std::string& myId) const {
    m_TeamLogo->Owner().SetActive(true);
    m_TeamName->Owner().SetActive(true);
    // The number is padded to two digits: team 3 gives teammark_03_b. Without a team the sprite's
    // name is empty.
    m_TeamLogo->SetSprite(user.Team > 0 ? fmt::format("teammark_{:02}_b", user.Team) : "");
    m_TeamName->SetText(fmt::format("{}\n{}", UtilCommonString::GetPrefName(user.Pref), user.Name));
    SetBackground(Mine(user.UserId, myId));
}

void RegularTournament_RankView::TeamInfo::SetBackground(const std::string& suffix) const {
    if (m_Background) {
        // The pattern is a field and not a literal, so it can't be checked when compiling; a
        // malformed one throws here.
        m_Background->SetSprite(fmt::format(fmt::runtime(m_BackgroundNameForamt), suffix));
    }
}

void RegularTournament_RankView::GroupLeagueInfo::InActive() const {
    m_TeamInfo.InActive();
    for (const auto& label : {m_Win, m_Lose, m_WinPercentage, m_Behind, m_ScoreDiff}) {
        label->SetText("");
    }
}

void RegularTournament_RankView::GroupLeagueInfo::Setup(const EntryUser& user,
                                                        const std::string& myId) const {
    m_TeamInfo.Setup(user, myId);
    m_Win->SetText(std::to_string(user.Win));
    m_Lose->SetText(std::to_string(user.Lose));
    m_WinPercentage->SetText(user.WinPercentage);
    m_Behind->SetText(user.Behind);
    m_ScoreDiff->SetText(std::to_string(user.ScoreDiff));
}

void RegularTournament_RankView::RankingNode::Setup(const NodeInfo& node,
                                                    const std::string& myId) const {
    m_MyObject->SetActive(true);
    const std::string a = Mine(node.UserIdA, myId), b = Mine(node.UserIdB, myId);
    const auto change = [](const std::vector<Ref<SpriteView>>& sprites, const std::string& suffix) {
        for (const auto& sprite : sprites) {
            // The present name tells a pin from a mark. Both new names keep that word, so the same
            // slot can be set up again for another stage.
            const bool isPin = sprite->Sprite().find("pin") != std::string::npos;
            sprite->SetSprite((isPin ? "pin" : "mark") + suffix);
        }
    };
    change(m_PlayerASprites, a);
    change(m_PlayerBSprites, b);
    // The lines to the next match take the winner's suffix, so they show the player's colours only
    // if the player has won.
    change(m_WinnerSprites, node.ScoreA > node.ScoreB ? a : b);
    // These nodes are optional and used only as a pair. With equal scores both are off.
    if (m_BranchWinPlayerA && m_BranchWinPlayerB) {
        m_BranchWinPlayerA->SetActive(node.ScoreA > node.ScoreB);
        m_BranchWinPlayerB->SetActive(node.ScoreB > node.ScoreA);
    }
    if (m_Detail) {
        // Told from the winner's side: scores of 1 and 2 read 2勝1負, whichever side won.
        m_Detail->SetText(fmt::format("{}勝{}負", std::max(node.ScoreA, node.ScoreB),
                                      std::min(node.ScoreA, node.ScoreB)));
    }
    if (m_DetailBackground) {
        // Finds the player on either side: a's suffix if there is one, otherwise b's. In a match
        // between others both are empty, which gives result@sprite.
        m_DetailBackground->SetSprite(fmt::format("result{}@sprite", a.empty() ? b : a));
    }
}

// The view

void RegularTournament_RankView::Enter(Action onOpened) {
    // Both layouts stay hidden until the reply tells which one is needed.
    m_NormalObject->SetActive(false);
    m_TournamentObject->SetActive(false);
    StartRoutine(Load(NONE));
    if (onOpened) onOpened();
    PlayInAnimation(nullptr);
}

void RegularTournament_RankView::Leave(Action onClosed) {
    StopRoutines();  // a late reply isn't wanted any more
    RegularTournament_ViewBase::Leave(std::move(onClosed));
}

Routine RegularTournament_RankView::Load(RANK_STATE state) {
    const JSONElement reply =
        co_await Ask<DBRequestRegularTournamentRanking>(state).OrElse(LeaveForNewsPage);
    LoadData(reply);
    // Only the load started by Enter passes NONE and goes on to the tutorial. Loads started by an
    // arrow name their stage and end here.
    if (state != NONE) co_return;
    const bool isTournament = m_State != GROUP_LEAGUE && m_State != POST_SEASON;
    SOCUtil::ShowTutorial(
        isTournament ? TutorialIds::SOC_TOURNAMENT_RANKING : TutorialIds::SOC_GROUP_RANKING,
        nullptr);
}

void RegularTournament_RankView::LoadData(const JSONElement& reply) {
    const auto stage = [&reply](const char* key) {
        // Starts from NONE because 0 is a real stage, GROUP_LEAGUE.
        int state = static_cast<int>(NONE);
        UtilJSON::GetInt(state, key, reply);
        return static_cast<RANK_STATE>(state);
    };
    m_MyUserId = reply.get("My").get("data").getValueString("id");
    m_State = static_cast<RANK_STATE>(reply.getValueInt("state"));
    m_PrevState = stage("prevState");
    m_NextState = stage("nextState");
    m_TournamentTitle.clear();
    UtilJSON::GetString(m_TournamentTitle, "tournamentTitle", reply);
    // The view lives on from stage to stage, so the lists are emptied before they are filled;
    // otherwise the old stage's records would come first and take the slots.
    m_EntryUsers.clear();
    for (const JSONElement entry : reply.get("EntryTeams")) m_EntryUsers.emplace_back(entry);
    m_NodeInfoList.clear();
    // The rounds are flattened into one list in the order of the reply, and the slots have to be
    // laid out in the same order. With rounds of four and two matches, the second round starts at
    // index 4.
    for (const JSONElement round : reply.get("nodes")) {
        for (const JSONElement match : round) m_NodeInfoList.emplace_back(match);
    }
    if (m_State == GROUP_LEAGUE || m_State == POST_SEASON) {
        SetupNormal();
    } else {
        SetupTournament();
    }
}

void RegularTournament_RankView::SetupNormal() {
    m_NormalObject->SetActive(true);
    m_TournamentObject->SetActive(false);
    const bool isPostSeason = m_State == POST_SEASON;
    m_NormalVictoryIcon->SetSprite(isPostSeason ? "normal_victory@sprite"
                                                : "normal_victory_gray@sprite");
    auto sorted = m_EntryUsers;
    // Sorts a copy, so m_EntryUsers keeps the order of the reply. Teams of equal rank stay in that
    // order too.
    std::ranges::stable_sort(sorted, {}, &EntryUser::Rank);
    FillSlots(m_GroupLeagueList, sorted, m_MyUserId);
    // In the group league these slots get empty lists instead of being skipped, which clears what
    // a post season may have left in them.
    FillSlots(m_PostSeasonList, isPostSeason ? sorted : std::vector<EntryUser>(), m_MyUserId);
    FillSlots(m_RankingNodeList, isPostSeason ? m_NodeInfoList : std::vector<NodeInfo>(),
              m_MyUserId);
    Draw(isPostSeason ? "TournamentRank_PostSeason_Draw" : "TournamentRank_GroupLeague_Draw");
}

void RegularTournament_RankView::SetupTournament() {
    m_NormalObject->SetActive(false);
    m_TournamentObject->SetActive(true);
    // Counts the rounds from 0: TOURNAMENT_2ND is 3 and TOURNAMENT_1ST is 2, which gives 1, the
    // second name. NONE would give 5, beyond the names, and leave the label empty.
    const auto round = static_cast<size_t>(m_State) - static_cast<size_t>(TOURNAMENT_1ST);
    m_TournamentTitleLabel->SetText(m_TournamentTitle);
    m_RoundName->SetText(round < ROUND_NAMES.size() ? ROUND_NAMES[round] : "");
    for (size_t i = 0; i < m_WinIcons.size(); ++i) m_WinIcons[i]->SetActive(i == round);
    // at() throws if the scene doesn't provide both arrows.
    m_ArrowButtons.at(0)->SetActive(m_PrevState != NONE);
    m_ArrowButtons.at(1)->SetActive(m_NextState != NONE);
    // Not sorted, unlike the group's table: here a team's place in the reply decides its slot.
    FillSlots(m_TournamentTeamList, m_EntryUsers, m_MyUserId);
    FillSlots(m_TournamentNodeList, m_NodeInfoList, m_MyUserId);
    Draw("TournamentRank_Tournament_Draw");
}

void RegularTournament_RankView::Draw(const char* clip) {
    RegisterPlayingAnimation(clip);
}

void RegularTournament_RankView::OnFinishDrawAnimation() {
    RegisterPlayingAnimation("TournamentRank_Flash_Line");
}

void RegularTournament_RankView::OnClickSelect(const Ref<Node>&, int nNum) {
    // Any other number counts as NONE. That must not get as far as Load, which would take it as
    // the wish for the current stage and show the tutorial again.
    const RANK_STATE state = nNum == 0 ? m_PrevState : nNum == 1 ? m_NextState : NONE;
    if (state == NONE) return;
    GuiSoundHelper::PlayOKSound();
    StopAnimation("TournamentRank_Tournament_Draw");
    StartRoutine(Load(state));
}

void RegularTournament_RankView::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    ChangeScene(RT_VIEWTYPE::TOP);
}

}  // namespace game

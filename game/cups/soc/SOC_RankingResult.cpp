/*
 * Plays the outcome of a day as a chain of animated panels and ends in a frame with the running
 * comments. Setparam fills the labels and decides which panels apply, in the order in which they
 * will be played; Show may follow only when it returned true. Show starts Play, which works
 * through m_panels and waits on m_isTapped, set by onClick. IsAnimation stays true until the frame
 * is up.
 */
#include "game/cups/soc/SOC_RankingResult.h"

#include "engine/motion/ClipPlayer.h"
#include "game/app/SoundCalls.h"

namespace game {

COMPONENT(SOC_RankingResult)

namespace {

constexpr size_t GroupBattles = 10;
constexpr int LastOnPodium = 3;
constexpr int Classes = 6;

}  // namespace

bool SOC_RankingResult::Setparam(const SOCTop_Data& topData) {
    // Clears the panels of an earlier result, so that false leaves the view hidden and empty.
    Hide();
    if (!topData.m_RankingResult) return false;
    const SOCTop_Data::RankingResult& result = *topData.m_RankingResult;
    m_lstComment = result.comments;
    m_TeamLogo->SetSprite(SOCClub::Logo(topData.m_UserData.teamId));
    m_cBattleDateLabel->SetText(result.MonthDay());
    m_cBattleTimeLabel->SetText(result.startTime);
    m_cMessageLabel->SetText(result.resultMsg);

    m_panels = {{result.isWin ? "CupResultWin" : "CupResultLose", true}};
    const bool isGroupOver = topData.isRetreat || topData.isPS;
    if (topData.isTournament) {
        // A rank outside 1 to 6 has no class logo.
        const bool isClass = result.tournamentRank >= 1 && result.tournamentRank <= Classes;
        m_ClassLogo->SetSprite(isClass ? fmt::format("result_class_{}", result.tournamentRank)
                                       : "");
        if (result.isVictory) m_panels.push_back({"CupResultTournament"});
    } else {
        const bool isPlaced = topData.groupRanking > 0;
        // The place in the group is told only once it is final: the player is out of the group
        // stage by either flag, has a rank, and all ten battles are listed.
        if (isGroupOver && isPlaced && topData.battleIds.size() == GroupBattles) {
            SetGroupRanking(topData.groupRanking, topData.m_UserData.name);
        }
        if (result.isVictory) m_panels.push_back({"CupResultVictory"});
    }
    return true;
}

void SOC_RankingResult::SetGroupRanking(int rank, const std::string& teamName) {
    // Rank 2 gets a logo, a post and the clip CupResultGroup3; rank 5 gets a logo without a post
    // and CupResultGroup6.
    const bool isOnPodium = rank <= LastOnPodium;
    m_cTeamNameLabel->SetText(teamName);
    m_RankingLogo->SetSprite(fmt::format("ranking_{}_logo@sprite", rank));
    m_RankingPost->SetSprite(isOnPodium ? fmt::format("ranking_{}_post@sprite", rank) : "");
    m_panels.push_back({isOnPodium ? "CupResultGroup3" : "CupResultGroup6", true});
}

void SOC_RankingResult::Show() {
    Owner().SetActive(true);
    m_ResultBackground->SetActive(true);
    m_IsAnimation = true;
    StartRoutine(Play());
}

Routine SOC_RankingResult::Play() {
    m_TouchArea->SetActive(true);
    m_cArrowLeft->SetActive(false);
    m_ResultBase->SetActive(false);
    // Off during the panels; Initialize switches it on again at the end.
    m_Marquee->Owner().SetActive(false);
    const Ref<ClipPlayer> clips = Get<ClipPlayer>();
    for (size_t i = 0; i < m_panels.size(); ++i) {
        const Panel panel = m_panels[i];
        for (const auto& label : {m_cBattleDateLabel, m_cBattleTimeLabel}) {
            // Later panels such as the victory go without date and club logo.
            label->Owner().SetActive(panel.hasDate);
        }
        m_TeamLogo->Owner().SetActive(panel.hasDate);
        clips->Play(panel.clip);
        co_await clips->Ended();
        // Cleared after the clip, so a tap during the animation doesn't skip the wait. With win,
        // group and victory panels only the group one waits: the victory panel, being last, leads
        // straight to the frame.
        m_isTapped = false;
        // Who has won is followed at once; every other panel waits for a tap.
        const bool isFollowed = i > 0 && i + 1 < m_panels.size();
        while (isFollowed && !m_isTapped) co_await NextFrame();
    }
    m_ResultBase->SetActive(true);
    m_cArrowLeft->SetActive(true);
    m_Marquee->Initialize(m_lstComment);
    m_TouchArea->SetActive(false);
    m_IsAnimation = false;
}

void SOC_RankingResult::onClick() {
    // Only a flag; Play looks at it once a frame.
    m_isTapped = true;
}

void SOC_RankingResult::PlaySound(std::string name) {
    SoundCalls::PlaySE(name, 1);
}

void SOC_RankingResult::Hide() {
    // Reset here as well, since Play may not have reached its end.
    m_IsAnimation = false;
    m_panels.clear();
    Owner().SetActive(false);
}

}  // namespace game

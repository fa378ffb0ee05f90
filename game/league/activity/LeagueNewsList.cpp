/*
 * Fills one row of the news list and shows it, with one of two layouts depending on whether the
 * news belongs to a team.
 */
#include "game/league/activity/LeagueNewsList.h"

#include "game/app/UtilSystem.h"
#include "game/league/data/LeagueText.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(LeagueNewsList)

void LeagueNewsList::Show(const std::string& thumbUrl, const std::string& title,
                          const std::string& message, int team, const std::string& timeData) {
    ShowRowPicture(m_Thumbnail, thumbUrl);
    // Both objects are switched on each call, so a reused row can't keep the layout of its last
    // news.
    m_UserNewsObject->SetActive(team != 0);
    m_TeamNewObject->SetActive(team == 0);
    UtilSystem::SetMiniTeamIcom(m_TeamIcon, team);
    m_UserName->SetText(title);
    (team != 0 ? m_UserMessage : m_TeamMessage)->SetText(message);
    m_Time->SetText(LeagueText::AgoInHours(timeData));
    Owner().SetActive(true);
}

}  // namespace game

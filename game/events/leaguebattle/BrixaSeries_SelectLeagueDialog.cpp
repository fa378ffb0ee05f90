/*
 * Runs a dialog of several pages for choosing a league or showing the one a player has. Each Show
 * method stores the league data its page needs before Open fills the page and plays the dialog in.
 * Clicks then lead from SELECT to a check page and from there back or out, with the answer left in
 * m_nSelectNo. DONE and ADVANCEDTEAM just inform.
 */
#include "game/events/leaguebattle/BrixaSeries_SelectLeagueDialog.h"

#include "game/app/UtilSystem.h"
#include "game/data/UtilCommonString.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(BrixaSeries_SelectLeagueDialog)

using BrixaSeries::LEAGUE;

void BrixaSeries_SelectLeagueDialog::Show(const BrixaSeries::LeagueData& central,
                                          const BrixaSeries::LeagueData& pacific,
                                          CloseCallback callback) {
    m_LeagueC = central;
    m_LeagueP = pacific;
    Open(PAGE::SELECT, std::move(callback));
}

void BrixaSeries_SelectLeagueDialog::ShowDone(const BrixaSeries::SelectData& data,
                                              CloseCallback callback) {
    m_LeagueC = data.CentralLeagueData();
    m_LeagueP = data.PacificLeagueData();
    // Taken from the data and not from the click, so that a random choice shows the side that was
    // really given.
    m_MyLeagueId = data.myData.league;
    Open(PAGE::DONE, std::move(callback));
}

void BrixaSeries_SelectLeagueDialog::ShowAdvancedTeam(const BrixaSeries::LeagueData& side,
                                                      CloseCallback callback) {
    // Both slots get the same side, so ShowSide finds its name and team whichever of the two it
    // reads.
    m_LeagueC = m_LeagueP = side;
    Open(PAGE::ADVANCEDTEAM, std::move(callback));
}

void BrixaSeries_SelectLeagueDialog::Open(PAGE page, CloseCallback callback) {
    SetCloseCallback(std::move(callback));
    // The page is filled and made visible before the dialog moves in.
    GoTo(page);
    PlayInAnimation(nullptr);
}

void BrixaSeries_SelectLeagueDialog::GoTo(PAGE page) {
    m_nCurPage = page;
    UpdatePageVisible();
}

void BrixaSeries_SelectLeagueDialog::UpdatePageVisible() {
    switch (m_nCurPage) {
        case PAGE::SELECT: {
            const auto show = [](const auto& side, const auto& logo, const auto& text) {
                UtilSystem::SetTeamMascotIcom(logo, side.teamId);
                text->SetText(fmt::format("{}連合", UtilCommonString::GetTeamName(side.teamId)));
            };
            show(m_LeagueC, m_CentralTeamLogo, m_CentralButtonText);
            show(m_LeagueP, m_PacificTeamLogo, m_PacificButtonText);
            break;
        }
        case PAGE::CHECK:
            ShowSide(m_nSelectLeagueId, m_TeamLogo1, m_TeamLogo1Frame, m_CheckSelectLeague);
            break;
        case PAGE::DONE:
            ShowSide(m_MyLeagueId, m_TeamLogo2, m_TeamLogo2Frame, m_DoneSelectLeague);
            break;
        case PAGE::ADVANCEDTEAM:
            // A side that isn't Central is shown with the Pacific flag.
            ShowSide(m_LeagueC.league == LEAGUE::CENTRAL ? LEAGUE::CENTRAL : LEAGUE::PACIPIC,
                     m_TeamLogo3, m_TeamLogo3Frame, m_AdvanceSelectLeague);
            break;
        // The random check has no side to show yet, so its page stays as the scene has it.
        case PAGE::RANDOMCHECK:
            break;
    }
    // The index is compared with the PAGE value, so m_Page must keep the order of the enum: DONE,
    // the third value, is m_Page[2].
    for (size_t i = 0; i < m_Page.size(); ++i) {
        m_Page[i]->SetActive(static_cast<int>(i) == static_cast<int>(m_nCurPage));
    }
}

void BrixaSeries_SelectLeagueDialog::ShowSide(int league, const Ref<SpriteView>& logo,
                                              const Ref<SpriteView>& frame,
                                              const Ref<Label>& name) const {
    // With a league such as 0 or RANDOM just the name is cleared; logo and flag stay as they were.
    if (league != LEAGUE::CENTRAL && league != LEAGUE::PACIPIC) return name->SetText("");
    const bool isCentral = league == LEAGUE::CENTRAL;
    const BrixaSeries::LeagueData& side = isCentral ? m_LeagueC : m_LeagueP;
    frame->SetSprite(isCentral ? "flag_central" : "flag_pacific");
    UtilSystem::SetTeamMascotIcom(logo, side.teamId);
    name->SetText(side.name);
}

void BrixaSeries_SelectLeagueDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    // The same button number means different things by page: 1 is Central on SELECT, but "back" on
    // both check pages.
    constexpr int random = 3, central = 1, back = 1;
    if (m_nCurPage == PAGE::SELECT) {
        GuiSoundHelper::PlayOKSound();
        // The choice is remembered here and answered after the check page. Button 3 gives RANDOM,
        // 1 Central, and another number, such as 2, Pacific.
        m_nSelectLeagueId = nNum == random    ? LEAGUE::RANDOM
                            : nNum == central ? LEAGUE::CENTRAL
                                              : LEAGUE::PACIPIC;
        GoTo(nNum == random ? PAGE::RANDOMCHECK : PAGE::CHECK);
    } else if (m_nCurPage == PAGE::CHECK || m_nCurPage == PAGE::RANDOMCHECK) {
        // Returns before the OK sound, as OnClickClose plays its own sound and goes back to
        // SELECT.
        if (nNum == back) return OnClickClose(nullptr);
        GuiSoundHelper::PlayOKSound();
        Close(m_nSelectLeagueId);
    }
}

// What closing means depends on the page: SELECT ends with NONE, a check page leads back to
// SELECT, and the informing pages play out without changing m_nSelectNo.
void BrixaSeries_SelectLeagueDialog::OnClickClose(const Ref<Node>&) {
    switch (m_nCurPage) {
        case PAGE::SELECT:
            GuiSoundHelper::PlayNoSound();
            return Close(NONE);
        case PAGE::CHECK:
        case PAGE::RANDOMCHECK:
            GuiSoundHelper::PlayNoSound();
            return GoTo(PAGE::SELECT);
        case PAGE::DONE:
        case PAGE::ADVANCEDTEAM:
            GuiSoundHelper::PlayOKSound();
            return PlayOutAnimation(nullptr);
    }
}

void BrixaSeries_SelectLeagueDialog::Close(int answer) {
    // Set before the dialog plays out, so that the answer is in place when it has closed.
    m_nSelectNo = answer;
    PlayOutAnimation(nullptr);
}

}  // namespace game

/*
 * Fills one row of the feed and opens the page behind its picture. The type of the entry decides
 * whether the row speaks for the league, with emblem and league name, or for a member, with
 * picture, team icon and name. Setup keeps a copy of the entry, because the later click depends on
 * the same type.
 */
#include "game/league/activity/LeagueActivityListUI.h"

#include "game/app/UtilSystem.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueText.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueActivityListUI)

using League::LeagueData;

bool LeagueActivityListUI::IsLeagueBattleRecordThumbnail() const {
    return m_Info.ty == 23 || m_Info.ty == 24 || m_Info.ty == 26;
}

bool LeagueActivityListUI::IsLeagueEmblemThumbnail() const {
    // Type 40 shows the emblem but is no match record, so a click on it opens nothing.
    return IsLeagueBattleRecordThumbnail() || m_Info.ty == 40;
}

void LeagueActivityListUI::Setup(const League::ActivityInfo& info) {
    constexpr float besideIcon = -94, besidePicture = -130.6f;
    // The type checks read m_Info, so it is set before they are asked.
    m_Info = info;
    const bool isLeague = IsLeagueEmblemThumbnail();
    if (isLeague) {
        LeagueWidgets::ShowPicture(m_Thumbnail, info.eu);
    } else if (m_userId != info.ui) {
        LeagueWidgets::ShowPicture(m_Thumbnail, info.lu);
    }
    // Rows are filled repeatedly, and a member's picture is only loaded when the member differs.
    // The emblem overwrites the picture, so the ID is emptied: member "5", then the league, then
    // "5" again loads the picture anew.
    m_userId = isLeague ? "" : info.ui;
    m_TeamIcon->Owner().SetActive(!isLeague);
    UtilSystem::SetMiniTeamIcom(m_TeamIcon, info.ti);
    Vec3 place = m_UserName->Owner().LocalPosition();
    // Without the team icon the name moves left into its place.
    place.x = isLeague ? besidePicture : besideIcon;
    m_UserName->Owner().SetLocalPosition(place);
    m_UserName->SetText(isLeague ? LeagueData::Top().guildInfo.Name() : info.nm);
    m_Text->SetText(info.FormatText());
    m_Time->SetText(LeagueText::Ago(info.cd));
}

void LeagueActivityListUI::OnClickThumbnail() const {
    if (IsLeagueBattleRecordThumbnail()) return OpenPage("/web/guild2/battlerecord/");
    if (!IsLeagueEmblemThumbnail()) LeagueWidgets::OpenMember(m_Info.ui);
}

}  // namespace game

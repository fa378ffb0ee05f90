/*
 * Draws the tab for the stadium and the training facilities from LeagueData::Top(). Show is a
 * complete redraw, and UpdateAfterBuild repeats it after a change and refreshes the league
 * information above the tab. Clicks go on to a facility place or to the stadium dialog, which
 * receive this view so that requests can run on it. Each Show also records the newest change as
 * seen.
 */
#include "game/league/build/LeagueMainViewBuildUI.h"

#include "engine/data/Date.h"
#include "game/league/LeagueMainUI.h"
#include "game/league/build/LeagueBuildStadiumDialog.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueMainViewBuildUI)

using namespace League;

namespace {

// Share(3, 5, "人") gives "[99cc00]3[-]/5 人", with the count coloured.
std::string Share(int count, int most, std::string_view unit) {
    return fmt::format("[99cc00]{}[-]/{} {}", count, most, unit);
}

}  // namespace

void LeagueMainViewBuildUI::Show() {
    const TopData& top = LeagueData::Top();
    const GuildInfo& guild = top.guildInfo;
    // An unknown stadium id falls back to a default entry, so the lines below need no null checks.
    const StadiumMaster stadium = top.GetStadiumMaster(guild.StadiumID())
                                      ? *top.GetStadiumMaster(guild.StadiumID())
                                      : StadiumMaster();
    const int installed = top.GetInstalledFacilityCount();
    m_Stadium->SetSprite(StadiumSprite(guild.StadiumID()));
    m_StadiumName->SetText(stadium.Name());
    m_SubLeaderCount->SetText(Share(guild.SubLeaderCount(), guild.SubLeaderMaxCount(), "人"));
    m_MemberCount->SetText(Share(guild.MemberCount(), guild.MaxMemberCount(), "人"));
    m_FacilityCount->SetText(Share(installed, stadium.MaxFacilityCount(), "枠"));
    ShowNextStadium();

    // Free places are handed out in list order, and each unbuilt entry uses one up. With 4 places
    // and 2 installed, the first two unbuilt entries can be built on and a third is locked.
    int free = stadium.MaxFacilityCount() - installed;
    for (size_t i = 0; i < m_Facilities.size(); ++i) {
        // There may be more widgets than facilities; the surplus ones are hidden.
        if (i >= top.facilityInfo.size()) {
            m_Facilities[i]->Owner().SetActive(false);
            continue;
        }
        const FacilityInfo& facility = top.facilityInfo[i];
        m_Facilities[i]->Show(facility, free > 0);
        if (facility.Rank() == 0) --free;
    }
    LeagueView::Show();
    UpdateBadgeDateTime();
}

// Either the button or the message is visible, never both. Without a next stadium canBuild is
// false, so the message about the highest level shows.
void LeagueMainViewBuildUI::ShowNextStadium() {
    const StadiumMaster* next = LeagueData::Top().NextStadium();
    const bool canBuild = next && next->isBuildNext();
    m_BuildButton->SetActive(canBuild);
    m_Message->Owner().SetActive(!canBuild);
    if (!next) return m_Message->SetText("スタジアムは最大レベルです");
    m_Message->SetText(
        fmt::format("次のスタジアム建設には\nリーグ[FFFF00]Lv.{}[-]\n資金[FFFF00]{}[-]必要です",
                    next->NextLevel(), LeagueText::Money(next->Price())));
}

// Reached through OnChanged, and directly when a place turns out to be taken. The view has to sit
// below a LeagueMainUI.
void LeagueMainViewBuildUI::UpdateAfterBuild() {
    Show();
    Owner().GetAbove<LeagueMainUI>()->UpdateLeagueInfomation();
}

void LeagueMainViewBuildUI::UpdateBadgeDateTime() {
    // Dates are compared as moments, not as text. One that can't be parsed counts as older than
    // all others, so it never replaces a valid date.
    const auto moment = [](const std::string& text) {
        const auto date = Date::Parse(text);
        return date ? date->FromLocal() : std::numeric_limits<int64_t>::min();
    };
    const TopData& top = LeagueData::Top();
    std::string newest = top.guildInfo.UpdateTime();
    for (const FacilityInfo& facility : top.facilityInfo) {
        if (moment(facility.UpdateTime()) > moment(newest)) newest = facility.UpdateTime();
    }
    // Written only when strictly newer, so the remembered date can't move back. If no date can be
    // parsed, both sides are equal and nothing is stored.
    if (moment(newest) > moment(LeagueUtil::GetBuildBadgeDate())) {
        LeagueUtil::SetBuildBadgeDate(newest);
    }
}

void LeagueMainViewBuildUI::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    // nNum starts at 1. at() throws on a number outside the list.
    m_Facilities.at(nNum - 1)->OnClickFacility(*this);
}

void LeagueMainViewBuildUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "BuildStadiumButton") Dialog<LeagueBuildStadiumDialog>()->Show(*this);
}

}  // namespace game

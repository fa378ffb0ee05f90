/*
 * Shows the league's feed and fetches it anew when the held one is marked out of date. Fetch asks
 * for page 0 and lists it from the top; on failure TellFailure informs the player and either tries
 * again or falls back to the held entries. Further pages come through LeaguePagedView, which uses
 * the three overrides here to request, count and show.
 */
#include "game/league/activity/LeagueMainViewActivityUI.h"

#include "game/league/activity/LeagueActivityListUI.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueMainViewActivityUI)

using League::LeagueData;

void LeagueMainViewActivityUI::Show() {
    LeaguePagedView::Show();
    if (!LeagueData::Top().isAcitivityUpdate) {
        return ShowEntries(false);  // with the pages that were loaded: the next one follows them
    }
    // Two requests at most: a failure of the first leaves one try, a failure of the second leaves
    // none.
    StartRoutine(Fetch(2));
}

Routine LeagueMainViewActivityUI::Fetch(int tries) {
    const Action fail = [this, tries] { StartRoutine(TellFailure(tries - 1)); };
    co_await RequestPage(0).OrElse(fail);
    // Restarted only after page 0 has come, so the paging begins again together with the entries
    // it counts.
    m_Pages.Restart();
    ShowEntries(false);
}

/// Without a further try the feed that is held must do until the next visit.
Routine LeagueMainViewActivityUI::TellFailure(int tries) {
    // The next try waits until the player has dealt with the message.
    co_await Tell("出来事", "出来事の読み込みに失敗しました。");
    if (tries > 0) {
        co_await Fetch(tries);
    } else {
        ShowEntries(false);
    }
}

ServerAnswer LeagueMainViewActivityUI::RequestPage(int page) {
    return LeagueUtil::DBRequestLeagueAcitivity(page);
}

size_t LeagueMainViewActivityUI::EntryCount() const {
    return LeagueData::Top().activityInfo.size();
}

void LeagueMainViewActivityUI::ShowEntries(bool isAppend) {
    const auto& entries = LeagueData::Top().activityInfo;
    // Update keeps the scroll position for pages that are added; Show starts from the top.
    isAppend ? m_List->Update(entries, &LeagueActivityListUI::Setup)
             : m_List->Show(entries, &LeagueActivityListUI::Setup);
}

void LeagueMainViewActivityUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    // The icon's node doesn't know its entry, so the row above it is asked, which kept a copy in
    // Setup.
    if (obj->Name() == "Icon") obj->GetAbove<LeagueActivityListUI>()->OnClickThumbnail();
}

}  // namespace game

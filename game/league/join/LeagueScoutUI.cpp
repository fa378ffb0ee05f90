/*
 * Lists the leagues that have scouted the player, page by page. Show starts the paging, and
 * RequestPage, EntryCount and ShowEntries connect it to the server and to the records in
 * LeagueData. A click in a row goes to that row's routine, together with a reload to run after the
 * answer.
 */
#include "game/league/join/LeagueScoutUI.h"

#include "game/league/LeagueNotJoinedMenuScene.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/league/join/LeagueSearchListUI.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(LeagueScoutUI)

using League::LeagueData;

void LeagueScoutUI::Show() {
    LeaguePagedView::Show();
    StartRoutine(ShowFirstPage());
}

ServerAnswer LeagueScoutUI::RequestPage(int page) {
    return LeagueUtil::DBRequestLeagueScoutList(page);
}

size_t LeagueScoutUI::EntryCount() const {
    return LeagueData::Menu().guildInfoList.size();
}

void LeagueScoutUI::ShowEntries(bool isAppend) {
    const auto& leagues = LeagueData::Menu().guildInfoList;
    // Both ways read the whole guildInfoList, not just the page that came last.
    isAppend ? m_List->Update(leagues, &LeagueScoutListUI::Setup)
             : m_List->Show(leagues, &LeagueScoutListUI::Setup);
}

void LeagueScoutUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "SearchButton") return Show();
    // A click outside a row finds none here and does nothing beyond the sound.
    if (const auto row = obj->GetAbove<LeagueScoutListUI>()) {
        const auto reload = [this] {
            ShowEntries(true);  // as the records know it: the new list may not come
            StartRoutine(UpdateFirstPage());
        };
        StartRoutine(row->OnClick(obj->Name(), reload));
    }
}

void LeagueScoutUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    SceneOf<LeagueNotJoinedMenuScene>()->ChangeMainView(LeagueNotJoinedMenuScene::MAIN_VIEW::MAIN);
}

}  // namespace game

/*
 * Runs the league search: the widgets hold what the player is choosing, m_Search what was last
 * asked. OnClickSearch copies the one into the other and starts at the first page; RequestPage
 * sends m_Search for that page and for later ones. ShowEntries then draws from the records in
 * LeagueData, and the rows answer their own clicks.
 */
#include "game/league/join/LeagueSearchUI.h"

#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/league/LeagueNotJoinedMenuScene.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/league/join/LeagueSearchListUI.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueSelectConditionDialog)
COMPONENT(LeagueSearchUI)

using League::LeagueData;

void LeagueSearchUI::OnWake() {
    LeaguePagedView::OnWake();
    m_LeagueNameInput->onChange.Add(this, &LeagueSearchUI::OnNameChanged);
}

void LeagueSearchUI::OnNameChanged() {
    m_LeagueNameInput->SetValue(LeagueText::CleanLine(m_LeagueNameInput->Value()));
}

void LeagueSearchUI::Show() {
    LeaguePagedView::Show();
    // This repeats the last search, not what the widgets say by now: a name typed without pressing
    // SearchButton has no effect here.
    StartRoutine(ShowFirstPage());
}

ServerAnswer LeagueSearchUI::RequestPage(int page) {
    return LeagueUtil::DBRequestLeagueSearchData(m_Search, page);
}

size_t LeagueSearchUI::EntryCount() const {
    return LeagueData::Menu().guildInfoList.size();
}

void LeagueSearchUI::ShowEntries(bool isAppend) {
    const auto& leagues = LeagueData::Menu().guildInfoList;
    isAppend ? m_List->Update(leagues, &LeagueSearchListUI::Setup)
             : m_List->Show(leagues, &LeagueSearchListUI::Setup);
}

void LeagueSearchUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    const std::string& name = obj->Name();
    if (name == "SearchButton") {
        OnClickSearch();
    } else if (name == "ConditionButton") {
        OnclickCondition();
    } else if (name == "IsApprovalableButton") {
        // The marks just turn over; no request goes out until SearchButton.
        m_Check->SetActive(!m_Check->Active());
    } else if (name == "IsSortNewButton") {
        m_SortCheck->SetActive(!m_SortCheck->Active());
    } else if (const auto row = obj->GetAbove<LeagueSearchListUI>()) {
        const auto reload = [this] {
            ShowEntries(true);  // as the records know it: the new list may not come
            Show();
        };
        StartRoutine(row->OnClick(name, reload));
    }
}

void LeagueSearchUI::OnClickSearch() {
    // A snapshot keeps the pages together: if a mark is changed after the first page, the next one
    // still follows the old conditions.
    m_Search = {.leagueName = LeagueText::OneLine(m_LeagueNameInput->Value()),
                .leagueType = m_SelectNumber,
                .isApplicable = m_Check->Active(),
                .isSortNew = m_SortCheck->Active()};
    StartRoutine(ShowFirstPage());
}

void LeagueSearchUI::OnclickCondition() {
    const auto choose = [this](int type) {
        // NONE leaves the type and its label as they were.
        if (type == UtilUIDialogBase::NONE) return;
        m_SelectNumber = type;
        m_ConditionText->SetText(League::LeagueTypeName(type));
    };
    Dialog<LeagueSelectConditionDialog>()->Show(Bind(this, choose));
}

void LeagueSearchUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    // The view also serves LEAGUE_TOP_LEAGUE_SEARCH, where Back leaves for another scene.
    // Otherwise it is one view of the menu scene and just gives way to MAIN.
    if (SceneManager::I()->sceneType() == SceneType::LEAGUE_TOP_LEAGUE_SEARCH) {
        return OpenScene(SceneType::COMMUNITY_TOP_RECRUIT);
    }
    SceneOf<LeagueNotJoinedMenuScene>()->ChangeMainView(LeagueNotJoinedMenuScene::MAIN_VIEW::MAIN);
}

}  // namespace game

/*
 * Shows the rankings by season and tab, with the player's standing above them and a dialog to jump
 * between pages. A click changes the current season, tab or first place, and the refresh methods
 * then draw from these three. Tabs only choose among pages already fetched, while a switch to the
 * last season or a turn of its pages asks the root for data first. Initialize must come before the
 * rest, as it sets the root that the data is read from.
 */
#include "game/pennant/ranking/PennantRanking_UI.h"

#include <numeric>

#include "game/app/Debug.h"
#include "game/pennant/ranking/PennantRanking_Root.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/rankings/RankMark.h"

namespace game {

COMPONENT(PennantRankingStatusBanner)
COMPONENT(PennantRankingPageJumpDialog)
COMPONENT(PennantRanking_UI)

// The player

void PennantRankingStatusBanner::SetParam(const PennantRankingData::PlayerStatus& cPlayerParam) {
    const auto& rank = cPlayerParam.rankInfo;
    m_Class->SetSprite(fmt::format("class_txt_{}", cPlayerParam.currentClass));
    m_RacePoint_Digit->SetText(std::to_string(rank.point));
    m_RankingRabel->SetText(RankMark::PlaceOf(rank.rank));
    m_WinLose_Label->SetText(fmt::format("{}勝 {}敗", rank.winCount, rank.loseCount));
    // A border of 0 means there is none, so its label is hidden; 1200 would read "1200 以上" for
    // promotion.
    const auto showBorder = [](Label& label, int border, const char* text) {
        label.Owner().SetActive(border != 0);
        label.SetText(border == 0 ? "" : fmt::format("{} {}", border, text));
    };
    showBorder(*m_PromotionLabel, cPlayerParam.promoteBorder, "以上");
    showBorder(*m_DemotionLabel, cPlayerParam.demoteBorder, "未満");
}

// Pages

std::string PennantRanking_UI::PageText(int rankingId) {
    return fmt::format("{}〜{}位", rankingId, rankingId + RankingIdOnPage - 1);
}

void PennantRankingPageJumpDialog::Show() {
    PlayInAnimation(nullptr);
    // 951 / 50 is 19, and one more makes 20 pages, numbered 0 to 19. The last reads "951〜1000位".
    std::vector<int> pages(PennantRanking_UI::MaxRankingId / PennantRanking_UI::RankingIdOnPage +
                           1);
    std::iota(pages.begin(), pages.end(), 0);
    m_Pages->Show(pages, [](Node& row, int page) {
        SetText(row, "Label",
                PennantRanking_UI::PageText(page * PennantRanking_UI::RankingIdOnPage + 1));
    });
}

void PennantRankingPageJumpDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    // Turns the page's index into its first place: 0 gives 1, 1 gives 51, 19 gives 951.
    if (m_onSelectRankingId) m_onSelectRankingId(nNum * PennantRanking_UI::RankingIdOnPage + 1);
    PlayOutAnimation(nullptr);
}

void PennantRankingPageJumpDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

// The screen

void PennantRanking_UI::Initialize(PennantRanking_Root& cRoot) {
    m_SceneRoot = &cRoot;
    m_currentTabType = TabType::RANK;
    ChangeSeasonType(SeasonType::THIS);
}

void PennantRanking_UI::ToggleSeasonType() {
    ChangeSeasonType(m_currentSeasonType == SeasonType::THIS ? SeasonType::PAST : SeasonType::THIS);
}

Routine PennantRanking_UI::ShowSeason(SeasonType type) {
    m_currentSeasonType = type;
    // The last season has no class tab, so a switch from there falls back to the player's rank.
    if (m_currentTabType == TabType::CLASS) m_currentTabType = TabType::RANK;
    if (type == SeasonType::PAST) {
        // The request below fetches from place 1, so the page number must go back with it.
        m_currentRankingId = MinRankingId;
        co_await m_SceneRoot->InitializePastRankingTop();
    }
    // Read from the member after the wait and not from `type`, so a season chosen in the meantime
    // is the one drawn.
    const bool isThis = m_currentSeasonType == SeasonType::THIS;
    m_cTab.SetEnable(static_cast<int>(TabType::CLASS), isThis);
    m_StatusBanner->Owner().SetActive(isThis);
    // The standing is this season's even while the banner is hidden for the last one.
    m_StatusBanner->SetParam(m_SceneRoot->cData.m_PlayerStatus);
    m_changeSeasonBtnLabel->SetSprite(isThis ? "btn_season_B" : "btn_season_A");
    RefleshList();
    RefleshPageText();
}

const PennantRankingData::PageList* PennantRanking_UI::GetCurrentPageListData() const {
    const bool isThis = m_currentSeasonType == SeasonType::THIS;
    const PennantRankingData& data = isThis ? m_SceneRoot->cData : m_SceneRoot->cPastData;
    // The order of the pages differs by season: this one has total, class, rank at 0, 1, 2; the
    // last has total and rank at 0 and 1.
    switch (m_currentTabType) {
        case TabType::RANK:
            return data.Page(isThis ? 2 : 1);
        case TabType::CLASS:
            if (isThis) return data.Page(1);
            Debug::LogError("シーズンとタブの組み合わせが不正です");
            return nullptr;
        default:
            return data.Page(0);
    }
}

void PennantRanking_UI::RefleshList() {
    m_cTab.SelectTab(static_cast<int>(m_currentTabType));
    // Only the last season's total ranking is fetched in parts, so the paging buttons belong to
    // that tab alone.
    m_pagingRoot->SetActive(m_currentTabType == TabType::TOTAL &&
                            m_currentSeasonType == SeasonType::PAST);
    // The id comes from cData for both seasons. Only the rank tab scrolls to the player; the
    // others open at the top.
    m_ScrollView->Reflesh(GetCurrentPageListData(),
                          m_SceneRoot->cData.m_PlayerStatus.userSummary.id,
                          m_currentTabType == TabType::RANK);
}

void PennantRanking_UI::RefleshPageText() {
    m_pagingLabel->SetText(PageText(m_currentRankingId));
    m_pagingButtonMin->SetActive(m_currentRankingId > MinRankingId);
    m_pagingButtonMax->SetActive(m_currentRankingId < MaxRankingId);
}

void PennantRanking_UI::ChangeRankingListPage(bool isForward) {
    // At either end the clamp gives back the same place, 1 - 50 to 1 and 951 + 50 to 951, and no
    // request is sent. Since `page` is an int, the call below takes the overload that starts
    // ShowPage and not this one.
    const int page =
        std::clamp(m_currentRankingId + (isForward ? RankingIdOnPage : -RankingIdOnPage),
                   MinRankingId, MaxRankingId);
    if (page != m_currentRankingId) ChangeRankingListPage(page);
}

Routine PennantRanking_UI::ShowPage(int rankingId) {
    m_currentRankingId = rankingId;
    // The number and buttons change at once, so a further click counts on from the new page. The
    // list follows when the reply has replaced page 0.
    RefleshPageText();
    co_await m_SceneRoot->OverwritePastRankingPage(rankingId);
    RefleshList();
}

void PennantRanking_UI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    // Clicks are told apart by the node's name, so these strings must match the names in the
    // layout.
    const std::string& name = obj->Name();
    const auto showTab = [this](TabType tab) {
        m_currentTabType = tab;
        RefleshList();
    };
    if (name == "tab_rank") {
        showTab(TabType::RANK);
    } else if (name == "tab_class") {
        showTab(TabType::CLASS);
    } else if (name == "tab_total") {
        showTab(TabType::TOTAL);
    } else if (name == "back_button") {
        m_SceneRoot->m_cPennantRoot->ChangeView(PennantViewType::TOP);
    } else if (name == "ChangeSeasonBtn") {
        ToggleSeasonType();
    } else if (name == "pagePrev_button") {
        ChangeRankingListPage(false);
    } else if (name == "pageForward_button") {
        ChangeRankingListPage(true);
    } else if (name == "pageNum_button") {
        const auto dialog = Dialog<PennantRankingPageJumpDialog>();
        // The dialog hands over a first place such as 101, not a page's index, so it can go
        // straight to the request.
        dialog->SetCallbackOnSelectRankingId(
            Bind(this, [this](int rankingId) { ChangeRankingListPage(rankingId); }));
        dialog->Show();
    }
}

}  // namespace game

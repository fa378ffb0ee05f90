/*
 * Shows the players of the chosen category page by page. Setup starts ShowAnew, which hides the
 * old rows, places the new ones outside and lets ShowItems bring them in. A finished drag may
 * fetch the next page, whose rows AddList puts at x = 0 below the others. m_shown ties these
 * routines to OnFrame, which switches only rows that have come in, and m_IsLoading keeps a drag
 * from turning the page meanwhile. Init must run first, as the requests read their filters from
 * SelectTabUI.
 */
#include "game/dictionary/list/CharaListUI.h"

#include <algorithm>
#include <cmath>

#include "game/dictionary/MainUI.h"
#include "game/dictionary/PlayersDictionaryUtil.h"
#include "game/dictionary/SelectTabUI.h"
#include "game/dictionary/SortDialog.h"
#include "game/dictionary/data/TopData.h"
#include "game/dictionary/detail/CharaDetailUI.h"
#include "game/dictionary/list/CharaListItem.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"
#include "game/ui/widgets/RowScroll.h"
#include "toolkit/Panel.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::CharaListUI)

namespace {

constexpr float RowHeight = 132;
constexpr float OutsideX = 600;
constexpr float SecondsBetweenRows = 0.1f;

const std::vector<Player>& Players() {
    return PlayersDictionaryData::Top().charaList.playerList;
}

}  // namespace

void CharaListUI::Init(MainUI& mainUI, SelectTabUI& selectTabUI) {
    m_MainUI = &mainUI;
    m_SelectTabUI = &selectTabUI;
    m_ScrollView->onDragFinish.Add(this, &CharaListUI::OnScrollBottom);
    m_CharaDetailUI->Init(*this);
}

void CharaListUI::Show() {
    Owner().SetActive(true);
    Setup();
}

void CharaListUI::Setup() {
    m_NoContentsMessage->SetActive(false);
    m_CharaListCount->SetText(PlayersDictionaryData::Top().charaList.headText);
    m_Pages.Restart();
    // Ends a ShowAnew or ShowItems still under way, which would otherwise bring in rows alongside
    // the new run.
    StopRoutines();
    StartRoutine(ShowAnew());
    UtilTutorial::ShowTutorial(TutorialIds::PLAYERS_DICTIONARY_LIST);
}

Routine CharaListUI::ShowAnew() {
    m_IsLoading = true;
    // PlaceRows takes an active bar as already placed, so it must be off before a new list is laid
    // out.
    m_SilhouetteBar->SetActive(false);
    // The pause is made only if a row was on show.
    if (HideAllItem()) co_await Seconds(0.2f);
    m_ScrollView->ResetPosition();
    m_NoContentsMessage->SetActive(Players().empty());
    m_barShift = 0;
    PlaceRows(0, OutsideX);
    co_await ShowItems(0);
}

bool CharaListUI::HideAllItem() {
    m_shown = 0;
    bool any = false;
    for (size_t i = 0; i < m_ItemList.size(); ++i) {
        any = any || m_ItemList[i]->Active();
        Row(i).Hide();
    }
    return any;
}

CharaListItem& CharaListUI::Row(size_t player) const {
    return *m_ItemList[player]->Get<CharaListItem>();
}

// Pages can begin above or below the bar: above it m_barShift is still 0, below it the first y
// already includes the shift. If row 3 is the first silhouette, its y would be 396 below the first
// position. The bar goes 41 above that, the shift becomes 92 - 41 = 51, and the row ends up 447
// below. With a silhouette at the very top the figures are 34 and 58.
void CharaListUI::PlaceRows(size_t from, float x) {
    const auto& players = Players();
    float y =
        m_FirstPosition->LocalPosition().y - RowHeight * static_cast<float>(from) - m_barShift;
    for (size_t i = from; i < players.size(); ++i) {
        if (players[i].silhouette && !m_SilhouetteBar->Active()) {
            constexpr float BarHeight = 92;
            const float above = i == 0 ? 34 : 41;
            m_SilhouetteBar->SetLocalPosition({0, y + above, 0});
            m_SilhouetteBar->SetActive(true);
            m_barShift = BarHeight - above;
            y -= m_barShift;
        }
        Node& row = TakeCopy(m_ItemList, i, m_CharaListItemBase->Owner(), *m_Contents);
        row.SetLocalPosition({x, y, 0});
        Row(i).SetList(*this);
        Row(i).Setup(players[i]);
        y -= RowHeight;
    }
}

// Twenty rows take 2 s to come in, and m_IsLoading holds for that long. m_shown grows only after a
// row's Show, so OnFrame can't switch a row on before its turn.
Routine CharaListUI::ShowItems(size_t from) {
    m_IsLoading = true;
    const size_t count = Players().size();  // the next list may come meanwhile
    for (size_t i = from; i < count; ++i) {
        Row(i).Show();
        m_shown = i + 1;
        m_ScrollView->UpdateBars();
        co_await Seconds(SecondsBetweenRows);
    }
    m_IsLoading = false;
}

/// Rows far outside the window rest. The first and the last one tell the scroll view how long the
/// list is.
void CharaListUI::OnFrame() {
    const float near = m_ScrollView->GetPanel().size.y / 2 + 2 * RowHeight;
    const size_t count = Players().size();
    const float scrolled = m_ScrollView->Owner().LocalPosition().y;
    // The bound by m_shown also keeps the index within the rows that exist, even if Players() has
    // already grown. A row still sliding has an x other than 0 and is left alone. With a window
    // 800 high, rows nearer than 400 + 264 = 664 stay active.
    for (size_t i = 1; i + 1 < count && i < m_shown; ++i) {
        const Vec3 place = m_ItemList[i]->LocalPosition();
        if (place.x == 0) m_ItemList[i]->SetActive(std::abs(place.y + scrolled) < near);
    }
}

ServerAnswer CharaListUI::RequestPage(int page) const {
    return PlayersDictionaryUtil::DBRequestCharaList(
        m_SelectTabUI->GetPrefId(), m_SelectTabUI->GetAgeId(), m_SelectTabUI->GetTeamId(), page);
}

void CharaListUI::OnScrollBottom() {
    // A page turned now would start a second ShowItems beside the one still running.
    if (m_IsLoading) return;
    m_Pages.Turn(
        *this, *m_ScrollView, [] { return Players().size(); },
        [this](int page) { return RequestPage(page); }, [this](size_t before) { AddList(before); });
}

void CharaListUI::AddList(size_t from) {
    PlaceRows(from, 0);
    StartRoutine(ShowItems(from));
}

void CharaListUI::UpdateFavoriteList() {
    m_MainUI->UpdateFavoritePlayerUI();
    // Rows kept from a longer list can outnumber the players, and players can be ahead of their
    // rows, so the smaller count holds.
    const size_t count = std::min(Players().size(), m_ItemList.size());
    for (size_t i = 0; i < count; ++i) Row(i).Setup(Players()[i]);
}

void CharaListUI::ShowDetailUI() {
    m_CharaDetailUI->Show();
}

void CharaListUI::OnClickMisc(const Ref<Node>& obj) {
    PlayersDictionaryUtil::PlayOKSound();
    if (obj->Name() == "SortButton") StartRoutine(Sort());
}

Routine CharaListUI::Sort() {
    // The applied order is read before the dialog is shown, since it can change there. Putting it
    // back leaves the mark at its current value.
    const auto sort = Dialog<SortDialog>();
    // Without a reply the old order holds: the next page of the list on show is asked for by it.
    const auto keepOrder = [sort, former = sort->Applied()] {
        sort->SetState({.marked = sort->GetState().marked, .applied = former});
    };
    const engine::Answer<> applied;
    sort->Show(applied);
    co_await applied;
    co_await RequestPage(0).OrElse(keepOrder);
    Show();
}

}  // namespace game::PlayersDictionary

/*
 * Keeps the battles of a day as a row of pages and slides between them. SetParam turns received
 * battles into hidden pages and keeps the ids that are still to be fetched. Show puts up page 1,
 * and ChangeVSModel starts Slide, which runs Fetch when the wanted page isn't there yet. The month
 * day has to be set before a fetch and the schedule flag before SetParam. m_isSliding lets one
 * slide run at a time, and Hide drops pages, ids and routines together.
 */
#include "game/cups/soc/SOC_BattleList.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "game/app/SoundCalls.h"
#include "game/cups/soc/MainMatch_View.h"
#include "game/cups/soc/RegularTournament_VSModel.h"
#include "game/data/UtilJSON.h"
#include "game/ui/Ask.h"

namespace game {

COMPONENT(SOC_BattleList)

void SOC_BattleList::SetParam(const SOCTop_Data& topData) {
    m_lstBattleIds = topData.battleIds;
    SortIds();
    m_bIsTournament = topData.isTournament;
    SetBattleParam(topData.m_Battles);
}

void SOC_BattleList::SetParam(const JSONElement& reply) {
    std::vector<int> ids;
    UtilJSON::GetIntArray(ids, "battleIds", reply);
    // The new ids join those left over before sorting, because SortIds drops the largest of them
    // all.
    m_lstBattleIds.insert(m_lstBattleIds.end(), ids.begin(), ids.end());
    UtilJSON::GetBool(m_bIsTournament, "isTournament", reply);
    SortIds();
    SetBattleParam(SOCTop_Data::GetBattlesJson(reply));
}

/// The largest is that of the battle that has just come.
void SOC_BattleList::SortIds() {
    // {101, 103, 102} becomes {102, 101}: 103 has its page already, and front() is the next to ask
    // for.
    std::ranges::sort(m_lstBattleIds, std::greater());
    if (!m_lstBattleIds.empty()) m_lstBattleIds.erase(m_lstBattleIds.begin());
}

void SOC_BattleList::SetBattleParam(const std::vector<SOCTop_Data::Battle>& battles) {
    for (const SOCTop_Data::Battle& battle : battles) {
        const auto board =
            RegularTournament_VSModel::CreateVSModel(&Owner(), battle, true, m_bIsTournament);
        if (!board) continue;
        if (m_bSchedule) board->MatchView()->ChangeViewType_Schedule();
        // Pages wait inactive beyond the edge until Show or Slide brings them in.
        board->Owner().SetLocalPosition({-OffScreen, 0, 0});
        board->Owner().SetActive(false);
        AddView(&board->Owner());
    }
}

Ref<Node> SOC_BattleList::Page(int number) const {
    const bool isThere = number >= 1 && number <= static_cast<int>(m_lstTeamArea.size());
    return isThere ? m_lstTeamArea[number - 1] : nullptr;
}

void SOC_BattleList::ShowMatches(const Node& page, bool isShown) const {
    const auto board = page.Get<RegularTournament_VSModel>();
    // A page added by others may have no such board and is then left as it is.
    if (!board) return;
    if (isShown) {
        board->MatchView()->Show();
    } else {
        board->MatchView()->Hide();
    }
}

void SOC_BattleList::Show() {
    m_nCurrentPage = 1;
    for (const auto& page : m_lstTeamArea) page->SetActive(false);
    if (const Ref<Node> first = Page(1)) {
        first->SetLocalPosition(Vec3(0));
        first->SetActive(true);
        ShowMatches(*first, true);
    }
}

// Stopping the routines can cut a slide short, so m_isSliding is reset too, or paging would stay
// blocked. Pages added by others are destroyed as well unless RemoveView took them out before.
void SOC_BattleList::Hide() {
    StopRoutines();
    m_isSliding = false;
    for (const auto& page : m_lstTeamArea) World::Destroy(page);
    m_lstTeamArea.clear();
    m_lstBattleIds.clear();
    m_bIsTournament = false;
    m_nCurrentPage = 0;
    ChangeArrowStatus(false);
}

void SOC_BattleList::ChangeArrowStatus(bool enable) {
    // Left leads onward, also to a battle that has yet to be fetched.
    m_ArrowLeft->SetActive(enable && HasNext() && Page(m_nCurrentPage));
    m_ArrowRight->SetActive(enable && m_nCurrentPage > 1);
}

void SOC_BattleList::RemoveView(const Ref<Node>& page) {
    const auto found = std::ranges::find(m_lstTeamArea, page);
    if (found == m_lstTeamArea.end()) return;
    const int number = static_cast<int>(found - m_lstTeamArea.begin()) + 1;
    page->SetLocalPosition({-OffScreen, 0, 0});
    m_lstTeamArea.erase(found);
    // Keeps the same page in view: with page 3 shown, removing page 1 makes it number 2.
    if (number < m_nCurrentPage) --m_nCurrentPage;
}

bool SOC_BattleList::IsCurrentView(const Ref<Node>& page) const {
    return page && Page(m_nCurrentPage) == page;
}

// Paging

int SOC_BattleList::ChangeVSModel(eMoveDirection direction, Action callback) {
    const bool toNext = direction == eMoveDirection::LEFT;
    if (m_isSliding || direction == eMoveDirection::NONE || !Page(m_nCurrentPage)) return -1;
    const int target = m_nCurrentPage + (toNext ? 1 : -1);
    // On page 3 of 3, LEFT gives target 4, which is allowed only while ids remain. On page 1,
    // RIGHT gives 0 and is refused.
    if (target < 1 || (!Page(target) && CheckLastPage())) return -1;
    SoundCalls::PlaySE("2", 1);
    m_isSliding = true;
    StartRoutine(Slide(target, toNext, std::move(callback)));
    return target;
}

Routine SOC_BattleList::Fetch() {
    const JSONElement reply =
        co_await Ask<DBRequestSOCTop_BattleResultID>(m_nMonthDay, m_lstBattleIds.front());
    SetParam(reply);
}

Routine SOC_BattleList::Slide(int target, bool toNext, Action callback) {
    const Ref<Node> former = Page(m_nCurrentPage);
    const float away = toNext ? OffScreen : -OffScreen;
    ChangeArrowStatus(false);
    const Tween::Options move{.seconds = m_ListMoveTime, .local = true};
    // Not awaited, so the old page leaves while the new one is fetched or comes in.
    Tween::Move(former, {.x = away}, move);
    if (!Page(target)) {
        const RoutineHandle fetch = StartRoutine(Fetch());
        co_await fetch;
    }

    // Without the new battle the old one comes back.
    const Ref<Node> next = Page(target) ? Page(target) : former;
    const bool isNew = next != former;
    // A returning page may still be on its way out, and that move would work against the one back
    // in.
    Tween::Stop(next);
    // For LEFT the old page leaves towards 1000 and a new one enters from -1000; a returning page
    // starts at 1000, where it was heading.
    next->SetLocalPosition({isNew ? -away : away, 0, 0});
    next->SetActive(true);
    if (isNew) ShowMatches(*next, true);
    const auto slide = Tween::Move(next, {.x = 0}, move);
    co_await slide;
    if (isNew) {
        ShowMatches(*former, false);
        former->SetActive(false);
        m_nCurrentPage = target;
    }
    m_isSliding = false;
    ChangeArrowStatus(true);
    // Called also when the old page came back. The state is settled by now, so the callback may
    // page again.
    if (callback) callback();
}

}  // namespace game

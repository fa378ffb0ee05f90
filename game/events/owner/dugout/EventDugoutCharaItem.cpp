/*
 * Fills one player's row from his record and shows how he fits the slot he stands in. The record
 * and the slot are the row's state, and ShowSetPosition derives the usual marks from them. During
 * a drag Compare lays other marks over these, and CloseAfterState takes them away and derives the
 * usual ones again. GetChangeType compares two rows and the current team to judge whether they may
 * trade places.
 */
#include "game/events/owner/dugout/EventDugoutCharaItem.h"

#include <numeric>

#include "engine/motion/Tween.h"
#include "game/app/UtilSystem.h"
#include "game/events/owner/data/ManagementUtil.h"
#include "game/ui/widgets/RowScroll.h"

namespace game::Management {

COMPONENT(Management::EventDugoutCharaItem)

void EventDugoutCharaItem::Setup(const Chara& cData) {
    // The record is stored before the null test, because a row without a record is what the
    // manager takes for a spare one. The old picture and texts stay on a spare row.
    m_CacheData = cData;
    m_PosLineup = DUGOUT_POSLINEUP::L_NONE;
    if (!cData) return;
    ShowRowPicture(m_Thumbnail, cData->GetThumbnailUrl());
    m_CharaName->SetText(cData->name);
    m_Lv->SetText(fmt::format("育成度{}%", cData->levelRate));
    m_Total->SetText(
        std::to_string(std::accumulate(cData->paramList.begin(), cData->paramList.end(), 0)));
    m_Popular->SetText(fmt::format("【人気】{}", cData->popular));
    UtilSystem::SetMiniTeamIcom(m_Team, cData->teamId);
    ManagementUtil::SetupPositionsSprite(*cData, m_Position, m_ProperPositionMark);
    m_Condition->Init(cData->condition, false);
    SetPosLineup(cData->GetPosLineup());
    // Clears what a drag may have left on a row that is used again.
    CloseAfterState();
    // Init has just switched the badge off; this switches it on again, so its clip starts with the
    // new condition.
    SetSmallViewType(ViewType::CONDITION);
}

void EventDugoutCharaItem::SetSmallViewType(ViewType eType) {
    m_CharaName->Owner().SetActive(eType == ViewType::NAME);
    m_Lv->Owner().SetActive(eType == ViewType::LEVEL);
    m_Total->Owner().SetActive(eType == ViewType::TOTAL);
    m_Popular->Owner().SetActive(eType == ViewType::POPULAR);
    m_Condition->Owner().SetActive(eType == ViewType::CONDITION);
}

void EventDugoutCharaItem::SetPosLineup(DUGOUT_POSLINEUP slot) {
    m_PosLineup = slot;
    ShowSetPosition();
}

void EventDugoutCharaItem::ShowSetPosition() {
    const bool stands = m_CacheData && m_PosLineup != DUGOUT_POSLINEUP::L_NONE;
    m_SetPosition->Owner().SetActive(stands);
    // In a slot the slot's sprite takes the place of his first own position; on the bench it is
    // the other way round.
    if (!m_Position.empty()) m_Position.front()->Owner().SetActive(!stands);
    m_NonProper->SetActive(stands && !m_CacheData->IsProper(m_PosLineup));
    if (!stands) return;
    m_SetPosition->SetSprite(UtilDugout::GetPositionSpriteName(m_PosLineup));
    const auto position = UtilDugout::ConvertToDugoutPosition(m_PosLineup);
    const DUGOUT_GRADE grade = m_CacheData->Positions.Get(position, DUGOUT_GRADE::NONE);
    m_SetProperPosition->SetSprite(UtilDugout::GetProperPositionSprite(grade));
}

// The three marks exclude each other: he may not stand here, he may but can't play here, or he
// plays here. The dragged player's own row is left as it is.
void EventDugoutCharaItem::Compare(const CharaData& dragged) {
    if (!m_CacheData || m_CacheData.get() == &dragged) return;
    const bool mayStand = dragged.IsEnableSet(m_PosLineup);
    const bool plays = mayStand && dragged.IsProper(m_PosLineup);
    m_DisableSetObject->SetActive(!mayStand);
    m_NonProper->SetActive(mayStand && !plays);
    m_ChangeAfterStateObject->SetActive(plays);
    // The count is raised before each test, so the first mark stands for NONE + 1, the second for
    // NONE + 2. The grade NONE lights no mark.
    int grade = int(DUGOUT_GRADE::NONE);
    for (const Ref<Node>& mark : m_Propers) {
        mark->SetActive(++grade == int(dragged.GetProperPosition(m_PosLineup)));
    }
}

void EventDugoutCharaItem::CloseAfterState() {
    m_ChangeAfterStateObject->SetActive(false);
    m_DisableSetObject->SetActive(false);
    ShowSetPosition();
}

void EventDugoutCharaItem::ChangeAnimation(float delay) {
    // The row has no width from now on, so it stays unseen through the delay and then opens
    // sideways.
    Owner().SetLocalScale({0, 1, 1});
    Tween::Scale(*this, {.x = 1}, {.seconds = 0.3f, .delay = delay, .easing = Easing::BackOut});
}

Dugout::ChangeType EventDugoutCharaItem::GetChangeType(const LineupMap& curLineupOrder,
                                                       const EventDugoutCharaItem& putChara,
                                                       const EventDugoutCharaItem& catchChara) {
    using enum Dugout::ChangeType;
    if (&putChara == &catchChara) return SameCard;
    const Chara &put = putChara.m_CacheData, &caught = catchChara.m_CacheData;
    const bool putIsBench = putChara.m_PosLineup == DUGOUT_POSLINEUP::L_NONE;
    const bool catchIsBench = catchChara.m_PosLineup == DUGOUT_POSLINEUP::L_NONE;
    if (!put || !caught || (putIsBench && catchIsBench)) return Bench;
    // Both directions count: each must be allowed in the slot that the other one leaves.
    if (!caught->IsEnableSet(putChara.m_PosLineup) || !put->IsEnableSet(catchChara.m_PosLineup)) {
        return Position;
    }
    // With the bench pairs gone, equal flags mean that both stand in slots, so nobody joins the
    // team. With equal profiles one card only replaces another of the same player.
    if (putIsBench == catchIsBench || put->pforileId == caught->pforileId) return Enable;
    // Only the one from the bench can bring a second card of a player into the team, so only he is
    // checked.
    const Chara& comer = putIsBench ? put : caught;
    return ManagementUtil::IsLineupCharaID(curLineupOrder, comer) ? SameChara : Enable;
}

}  // namespace game::Management

/*
 * Shows the bench as a strip beside the field or the bullpen, and lets the player swap cards with
 * the team by dragging. Two lists hold the bench, one for each panel, and the sorted one on the
 * screen is made from the current one. A drop first changes the owner's team, then asks the
 * server, and moves the rows after the answer. So team, lists and rows have to be changed
 * together, or the strip would show a card twice or lose one.
 */
#include "game/dugout/lineup/DugoutSubMemberList.h"

#include "game/app/App.h"
#include "game/dugout/data/DugoutCapacityUtil.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/dugout/lists/DugoutSortUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/SoundManager.h"

namespace game {

using namespace Dugout;

COMPONENT(DugoutSubMemberList)

namespace {

/// The cup has no slot for the mascot that cheers at bat.
DugoutSortUtil::Positions FieldFilter() {
    auto filter = DugoutSortUtil::GetFiledFilter();
    if (DugoutData::bSOC) {
        DugoutSortUtil::RemovePositionFilter(filter, DUGOUT_POSITION::P_MASCOT2, false, true);
    }
    return filter;
}

}  // namespace

void DugoutSubMemberList::Show(const Chara& cViewChara, bool bRefreshList) {
    m_bTeamSolo = DugoutData::bSOC;
    SetViewType(VIEW::SML);
    Owner().SetActive(true);
    m_owner->DragThumbnail().UnSetTexture();
    // Before GetCurList, which hands out one of the two lists that are filled here.
    if (bRefreshList) RefreshList();
    SetupCharaDataList(GetCurList());
    // While cards are being changed, sorting again would make them jump about under the player's
    // finger, so the order on the screen is kept.
    const bool keepsOrder = cViewChara && m_owner->IsChangeMode();
    const CharaList cards = keepsOrder
                                ? m_lstCurSort
                                : DugoutSortUtil::GetSortData(m_lstCharaData, DugoutData::sortData);
    // Stays false without a card to view, and then UpdateList runs below.
    const bool isOnBench = std::ranges::any_of(
        cards, [&](const Chara& card) { return cViewChara && card->id == cViewChara->id; });
    if (cViewChara && !isOnBench)  // the player has looked at a card of the team
        RenewList(cards);
    else
        UpdateList(cViewChara, cards);
    UpdateCount();
}

void DugoutSubMemberList::Hide() {
    // The dragged picture belongs to the owner, not to this node, so switching the node off
    // wouldn't end the drag.
    CancelDrag();
    Owner().SetActive(false);
}

void DugoutSubMemberList::RefreshList() {
    CharaList bench = DugoutData::topData->memberData.Bench;
    std::erase_if(bench, [](const Chara& card) { return card->isServant || card->isServantOnly; });
    // The two filters work apart from each other. Nothing here keeps a card from standing in both
    // lists, so whoever takes a card off the bench has to remove it from both.
    m_lstField = DugoutSortUtil::GetFilterPosition(bench, FieldFilter());
    m_lstBullpen = DugoutSortUtil::GetFilterPosition(bench, DugoutSortUtil::GetBullpenFilter());
}

const DugoutSubMemberList::CharaList& DugoutSubMemberList::GetCurList() const {
    // Whatever isn't the field counts as the bullpen. The owner remembers which of them showed
    // last, even while another panel is up.
    const bool isField = m_owner->GetFieldOrBullpen() == DugoutPanelOwner::Scene::Field;
    return isField ? m_lstField : m_lstBullpen;
}

void DugoutSubMemberList::UpdateCount() {
    m_MemberCount->SetText(
        fmt::format("{}/{}", GetListCount(), DugoutData::topData->memberData.lstMember.size()));
    m_NoMemberLabel->SetActive(GetListCount() == 0);
}

void DugoutSubMemberList::OnClickCharaDataList(const Row& row) {
    if (!m_owner->IsCatching()) UtilDugout::OnClickCharaDataList(row, false);
}

void DugoutSubMemberList::OnClickMisc(const Ref<Node>& obj) {
    if (m_owner->IsCatching()) return;
    const std::string& name = obj->Name();
    if (name == "Left" || name == "Right") {
        GuiSoundHelper::PlayNoSound();
        // The same distance both ways, with a minus sign for left.
        m_Scroll->Push(name == "Left" ? -m_fScrollDelta : m_fScrollDelta);
    } else if (name == "SortButton") {
        GuiSoundHelper::PlayOKSound();
        DoSort(Bind(this, [this](const std::string&) { UpdateCount(); }));
    } else if (name == "DisplayButton") {
        GuiSoundHelper::PlayOKSound();
        DugoutListManager::I()->IncrimentSmallCharaView();
    }
}

// Dragging

/// What the team would gain or lose with the dragged card in each slot.
void DugoutSubMemberList::ShowPreviews() {
    const Lineup& team = m_owner->Team();
    const auto strength = [](const LineupMap& order, const PositionMap& positions) {
        return DugoutCapacityUtil::CalcTotalCapa(order, positions,
                                                 DugoutData::topData->teamBonusList);
    };
    // Taken once, as the team itself doesn't change in the loop. Each preview is the difference to
    // it: 5000 now and 5120 after the swap give 120, a loss is negative.
    const int64_t now = strength(team.GetLineup(), team.GetPosLineup());
    for (const auto& [slot, card] : team.GetPosLineup()) {
        if (!card) continue;
        const Row row = DugoutListManager::I()->GetCharaList(card);
        // Slots whose card has no row can't show a number, and the dragged card can't be swapped
        // with itself.
        if (!row || row == m_CatchCharaUI) continue;
        // A copy for each slot, so that the trial swaps neither add up nor touch the owner's team.
        Lineup changed = team;
        changed.Exchange(m_CatchCharaUI->GetCharaData(), card);
        row->Compare(*m_CatchCharaUI, strength(changed.GetLineup(), changed.GetPosLineup()) - now);
    }
}

DugoutSubMemberList::Row DugoutSubMemberList::TargetAt(Vec2 point) const {
    const Row row = RowAt(point);
    return row && (row->GetCharaData() || DugoutData::bSOC) ? row : nullptr;
}

void DugoutSubMemberList::Drop(const Row& target) {
    const ChangeType type =
        UtilDugout::GetChangeType(m_owner->Team().GetLineup(), *target, *m_CatchCharaUI);
    if (type == ChangeType::Enable) {
        m_bDBRequest = true;
        // A slot without a card has nobody to send back to the bench, so it is filled rather than
        // swapped.
        StartRoutine(target->GetCharaData() ? Exchange(target) : FillSlot(target));
    } else {
        // No request follows here, so the drag has to be closed at once.
        CloseAllAfterState();
        UtilDugout::TellWhyNot(type);
    }
}

Routine DugoutSubMemberList::Exchange(Row target) {
    // Serves both ways: a second run puts the two cards back. That works because the rows still
    // hold their places until ChangeCharacter, which runs after the answer. The caught row is
    // copied, as the drag's own state may be gone by then.
    const auto exchange = [&team = m_owner->Team(), target, caught = m_CatchCharaUI] {
        team.ChangeCharaLineup(*caught, *target, false);
        team.ChangeCharaPos(*caught, *target);
    };
    const auto undo = Bind(this, [this, exchange] {
        exchange();
        CloseAllAfterState();
    });
    // The owner asks about its team as it stands, so the swap has to be in it before the request.
    exchange();
    co_await m_owner->DBRequestChangeChara(undo);
    // Reads the caught row from the drag's state, so it must run before that is closed.
    ChangeCharacter(target);
    CloseAllAfterState();
}

Routine DugoutSubMemberList::FillSlot(Row slot) {
    const Row caught = m_CatchCharaUI;
    // Fetched before the drag is closed; the lists below are searched for this card.
    const Chara comer = caught->GetCharaData();
    m_owner->Team().Move(*caught, *slot);
    co_await m_owner->DBRequestChangeChara(nullptr);
    CloseAllAfterState();

    // Nobody leaves the team here, so the card goes out of the three lists and nothing takes its
    // place.
    for (CharaList* list : {&m_lstField, &m_lstBullpen, &m_lstCurSort}) {
        std::erase_if(*list, [&comer](const Chara& card) { return card->id == comer->id; });
    }
    m_owner->ChangeScene(m_owner->GetFieldOrBullpen(), comer);  // the strip stays where it stands
    App::Sound()->PlaySE("OpenCard");
}

/// The rows change their places, and who leaves the team takes the comer's place in the strip.
void DugoutSubMemberList::ChangeCharacter(const Row& target) {
    constexpr float POP_DELAY = 0.02f;
    const Row caught = m_CatchCharaUI;
    const bool targetIsBench = HoldsRow(target), caughtIsBench = HoldsRow(caught);
    if (targetIsBench || caughtIsBench) {
        // The row that lies in the strip holds the comer, the other one the leaver. If card 3 is
        // dragged from the strip onto card 5 of the team, 3 comes and 5 leaves.
        const Chara leaver = (targetIsBench ? caught : target)->GetCharaData();
        const Chara comer = (targetIsBench ? target : caught)->GetCharaData();
        const auto refill = [&](CharaList& list, const DugoutSortUtil::Positions& filter) {
            std::erase_if(list, [&comer](const Chara& card) { return card->id == comer->id; });
            // The leaver goes only into a list whose filter it passes: a card that fits just the
            // bullpen doesn't turn up beside the field.
            const CharaList fits = DugoutSortUtil::GetFilterPosition(CharaList{leaver}, filter);
            list.insert(list.end(), fits.begin(), fits.end());
        };
        refill(m_lstField, FieldFilter());
        refill(m_lstBullpen, DugoutSortUtil::GetBullpenFilter());
        SetupCharaDataList(GetCurList());
        // Here the leaver takes the very place of the comer, so that the strip keeps its order.
        // With 7, 3, 9 and card 5 leaving for 3, this becomes 7, 5, 9, while the lists above have
        // 5 at their end.
        for (Chara& card : m_lstCurSort) {
            if (card->id == comer->id) card = leaver;
        }
    }
    // Both parents are read before either row moves; after the first ChangeView the caught row
    // would no longer tell where it came from.
    const Ref<Node> from = caught->Owner().Parent(), to = target->Owner().Parent();
    const auto& model = DugoutListManager::I()->GetViewBase(VIEW::SML);
    caught->ChangeView(model, to, m_bTeamSolo);
    target->ChangeView(model, from, m_bTeamSolo);
    for (const Row& row : {caught, target}) row->ChangeAnimation(POP_DELAY);
    App::Sound()->PlaySE("OpenCard");
    m_owner->OnCharaChanged();
}

void DugoutSubMemberList::CloseAllAfterState() {
    BenchDrag::CloseAllAfterState();
    UpdateCount();
    // The previews were put on rows of the team, too, so closing those of the strip wouldn't be
    // enough. Rows with a place in the lineup get their position shown again.
    for (const Row& row : DugoutListManager::I()->GetAll()) {
        row->CloseAfterState();
        if (row->GetPosLineup() != DUGOUT_POSLINEUP::L_NONE) row->ShowSetPosition();
    }
}

}  // namespace game

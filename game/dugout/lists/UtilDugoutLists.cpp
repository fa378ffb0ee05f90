/*
 * Keeps the rows of the member list in line with the team's data, opens the views of a card and
 * judges whether two cards may change places. New data goes through DealOutRows, which hands
 * existing rows to the cards and makes or removes the difference. Rows for the bench may follow
 * one per frame in a routine, and isLoadFinish on the DugoutListManager tells whether that is
 * over. GetChangeType only judges an exchange, and TellWhyNot puts a refusal into words.
 */
#include <algorithm>
#include <map>
#include <unordered_map>

#include "game/dugout/data/DugoutCalls.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/detail/DugoutCardUI.h"
#include "game/dugout/detail/DugoutCharaDataDetailUI.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/bars/FooterUI.h"

namespace game {

using namespace Dugout;

namespace {

using Row = DugoutListManager::Row;

// The name under which the routine is started, and by which it is stopped again.
constexpr const char* BenchRows = "bench rows";

void ShowCupRules(const Row& row) {
    if (!DugoutData::bSOC) return;
    const Chara& card = row->GetCharaData();
    // Empty slots have rows without a card, hence the test before each call.
    row->SetTeamSolo(card && DugoutCalls::IsFollowMainRuleChara(*card),
                     card && DugoutCalls::IsFollowSubRuleChara(*card));
    row->UpdateTeamRule();
}

/// Takes what a row may still show of the team before. A record that is still the same has been
/// shown, but for what depends on others.
void Renew(const Row& row, const Chara& card) {
    if (!card) {
        row->Setup(nullptr);
    } else if (row->GetCharaData() != card) {
        row->SetupWhenPlaced(card);
    } else {
        row->SetLeader(card->IsLeader());
        row->SetPosLineup(card->GetPosLineup());
        if (card->IsStartMember()) row->ShowSetPosition();
        row->SetSelectStatus(false);
        row->SetUnselectable(false);
        row->CloseAfterState();
    }
    ShowCupRules(row);
}

/// Each card keeps its row. Those of others are free, for new starting members and empty slots.
void DealOutRows(const MemberData& members) {
    DugoutListManager& rows = *DugoutListManager::I();
    // All rows go back before they are dealt out, so none stays where the team before had it.
    rows.BackCharaListUI_All();
    std::unordered_map<std::string, Row> owned;
    std::vector<Row> free;
    for (const Row& row : rows.GetAll()) {
        const Chara& card = row->GetCharaData();
        // A row becomes free if it has no card, if its card has left the team, or if another row
        // already holds that id.
        if (!card || !members.dicMember.Has(card->id) || !owned.try_emplace(card->id, row).second) {
            free.push_back(row);
        }
    }
    const auto take = [&](const Chara& card) {
        // A new row is made only when no free one is left.
        if (free.empty()) return rows.AddCharaList(card);
        const Row row = free.back();
        free.pop_back();
        return row;
    };
    for (const Chara& card : members.lstMember) {
        const auto row = owned.find(card->id);
        if (row != owned.end()) {
            // Bench cards without a row are passed over while the routine is still at work, as it
            // will make theirs. Once isLoadFinish is set, nobody else would, so they get one here.
            Renew(row->second, card);
        } else if (card->IsStartMember() || rows.isLoadFinish) {
            Renew(take(card), card);
        }
    }
    // An empty slot needs a row as well, so that a card can be put there. The row has no card to
    // tell its place, so the slot is set by hand.
    for (const auto& [slot, card] : members.PositionOrder) {
        if (card) continue;
        const Row row = take(nullptr);
        Renew(row, nullptr);
        row->SetPosLineup(slot);
        row->ShowSetPosition(slot);
    }
    // Removed only now, after members and empty slots have had their pick.
    for (const Row& row : free) rows.RemoveCharaList(row);
}

/// Rows of the bench, made while the player looks at something else.
Routine InitializeBenchCharaListUI() {
    const Ref<DugoutListManager> rows = DugoutListManager::I();
    // By place: a refresh in between may change the list.
    for (size_t i = 0; !rows->isLoadFinish && DugoutData::topData; ++i) {
        // Fetched anew in each round, since the data may have been replaced during the wait for
        // the next frame.
        const CharaList& members = DugoutData::topData->memberData.lstMember;
        if (i >= members.size()) break;
        // Cards that need no row are skipped without waiting, so only rows actually made cost a
        // frame.
        if (members[i]->IsStartMember() || rows->GetCharaList(members[i])) continue;
        UtilDugout::AddCharaUI(members[i]);
        co_await NextFrame();
    }
    rows->isLoadFinish = true;
}

}  // namespace

void UtilDugout::SetupTopDataJsonCallBack(const JSONElement& reply, bool bInit) {
    // Comes first, as both branches read topData.
    DugoutData::DeserializeFirstTopData(reply);
    if (bInit) {
        InitializeCharaListUI();
    } else {
        UpdateCharaListUI();
    }
}

void UtilDugout::InitializeCharaListUI() {
    const auto& rows = DugoutListManager::I();
    if (!rows || !DugoutData::topData) return;
    // The old routine has to stop and the flag has to fall before the rows are dealt out.
    // Otherwise DealOutRows would make all missing bench rows in one go.
    rows->StopRoutines(BenchRows);
    rows->isLoadFinish = false;
    DealOutRows(DugoutData::topData->memberData);
    rows->StartRoutine(InitializeBenchCharaListUI(), BenchRows);
}

Ref<DugoutCharaDataListUI> UtilDugout::AddCharaUI(const Chara& card) {
    const Row row = DugoutListManager::I()->AddCharaList(card);
    ShowCupRules(row);
    return row;
}

void UtilDugout::LoadFullCharaListUI() {
    const auto& rows = DugoutListManager::I();
    if (!rows || !DugoutData::topData) return;
    // Stopping the routine first leaves this loop as the one that fills the gaps, all within one
    // frame.
    StopInitializeBenchCharaListUI();
    for (const Chara& card : DugoutData::topData->memberData.lstMember) {
        if (!rows->GetCharaList(card)) AddCharaUI(card);
    }
}

void UtilDugout::StopInitializeBenchCharaListUI() {
    const auto& rows = DugoutListManager::I();
    if (!rows) return;
    rows->StopRoutines(BenchRows);
    // Set although some rows may be missing: the next DealOutRows then makes them instead of
    // leaving them to a routine that no longer runs.
    rows->isLoadFinish = true;
}

void UtilDugout::UpdateCharaListUI() {
    if (DugoutListManager::I() && DugoutData::topData) {
        DealOutRows(DugoutData::topData->memberData);
    }
}

// Sets the row up again even if the record is the same, unlike Renew. A card without a row is
// ignored.
void UtilDugout::UpdateCharaUI(const Chara& card) {
    const auto& rows = DugoutListManager::I();
    const Row row = rows ? rows->GetCharaList(card) : nullptr;
    if (!row) return;
    row->Setup(card);
    ShowCupRules(row);
}

// Opening a card

void UtilDugout::OnClickCharaDataList(const Ref<DugoutCharaDataListUI>& charaDataUI,
                                      bool isBackMemberList) {
    const Chara card = charaDataUI->GetCharaData();
    // The row of an empty slot has nothing to open.
    if (!card) return GuiSoundHelper::PlayNoSound();
    GuiSoundHelper::PlayOKSound();
    ShowCharaDataDetailUI(card, true, isBackMemberList);
}

void UtilDugout::ShowCharaDataDetailUI(const Chara& cData, bool bResetButtons,
                                       bool isBackMemberList) {
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    Dialog<DugoutCharaDataDetailUI>()->Show(cData, nullptr, DugoutData::bSOC, bResetButtons,
                                            isBackMemberList);
}

void UtilDugout::ShowCardUI(const Chara& charaData, std::function<void()> callback) {
    Dialog<DugoutCardUI>()->Show(charaData, true, std::move(callback), Card_Util::ViewType::ALL);
}

Answer<> UtilDugout::ShowCardCompo(const JSONElement& json, int type) {
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    const Answer<> seen;
    Dialog<DugoutCardUI>()->Compo(json, CardCompo::CompoType(type), seen);
    return seen;
}

void UtilDugout::ShowCardEvolution(const JSONElement& json) {
    Dialog<DugoutCardUI>()->Evolution(json);
}

void UtilDugout::ForceBackFromSubScene(const Chara&) {
    const auto& root = Dugout2016SceneRoot::I();
    if (root) root->BackToMainDugout(DugoutPanelOwner::Scene::Field);
}

// Changing places

ChangeType UtilDugout::GetChangeType(const LineupMap& curLineupOrder,
                                     const DugoutCharaDataListUI& putChara,
                                     const DugoutCharaDataListUI& catchChara) {
    using enum ChangeType;
    // The first rule that applies decides, so a pair that breaks several gets only one reason.
    // Position comes before a pitcher's adjustment, then cost, then the same player.
    if (&putChara == &catchChara) return SameCard;
    const Chara &put = putChara.GetCharaData(), &caught = catchChara.GetCharaData();
    const auto putSlot = putChara.GetPosLineup(), catchSlot = catchChara.GetPosLineup();
    // Nothing in the lineup would change: either there is no card to catch, or the row put there
    // has neither card nor slot.
    if (!caught || (!put && putSlot == DUGOUT_POSLINEUP::L_NONE)) return Bench;
    if (!put) {  // an empty slot
        if (!catchChara.IsEnableSet(putSlot)) return Position;
        if (caught->IsAdjustmentPitcther()) return AdjustmentPitcther;
        // Only a card from outside the lineup can bring in a player twice; one that already has a
        // slot just moves. The cost isn't checked for an empty slot.
        const bool isComer = catchSlot == DUGOUT_POSLINEUP::L_NONE;
        return isComer && IsLineupCharaID(curLineupOrder, caught) ? SameChara : Enable;
    }
    const bool putIsBench = putSlot == DUGOUT_POSLINEUP::L_NONE;
    const bool catchIsBench = catchSlot == DUGOUT_POSLINEUP::L_NONE;
    if (putIsBench && catchIsBench) return Bench;
    // Both directions have to fit, since each card takes the other's slot. This and the next test
    // also cover exchanges between lineup and bench.
    if (!putChara.IsEnableSet(catchSlot) || !catchChara.IsEnableSet(putSlot)) return Position;
    if (put->IsAdjustmentPitcther() || caught->IsAdjustmentPitcther()) return AdjustmentPitcther;

    const bool isWithinTeam = !putIsBench && !catchIsBench;
    const Chara &comer = putIsBench ? put : caught, &leaver = putIsBench ? caught : put;
    if (!DugoutData::bSOC && DugoutData::topData) {
        // The sum of the lineup plus the difference is the cost afterwards. With a sum of 100, a
        // comer of 15 and a leaver of 10 it is 105, which a limit of 103 refuses and one of 105
        // allows. Within the team the sum stays as it is.
        int64_t cost = isWithinTeam ? 0 : comer->cost - leaver->cost;
        for (const Chara& card : curLineupOrder.Cards()) cost += card->cost;
        if (cost > DugoutData::topData->myData.maxAtk) return CostOver;
    }
    // If both cards are of the same player, he leaves as he enters. Without this test the search
    // below would find the leaver, who is still in the lineup, and refuse.
    if (isWithinTeam || putChara.IsSameChara(catchChara)) return Enable;
    return IsLineupCharaID(curLineupOrder, comer) ? SameChara : Enable;
}

void UtilDugout::TellWhyNot(ChangeType type) {
    static const std::map<ChangeType, const char*> Reasons = {
        {ChangeType::Position, "ポジションのカテゴリが異なるため\nポジション変更できません。"},
        {ChangeType::AdjustmentPitcther, "ピッチャーが調整中のため、\nポジション変更できません"},
        {ChangeType::CostOver, "コスト上限を超えたため、\nポジション変更できません"},
        {ChangeType::SameChara, "同じ選手がスタメンにいるため、\nポジション変更できません"}};
    const auto reason = Reasons.find(type);
    // Types without a text, such as Enable, Bench and SameCard, pass in silence.
    if (reason == Reasons.end()) return;
    Tell("入れ替え", reason->second);
}

// Compares the ids of the profiles, not of the cards, so another card of the same player is found
// too. Empty slots and cards without a profile never match.
bool UtilDugout::IsLineupCharaID(const LineupMap& curLineupOrder, const Chara& cData) {
    return cData && cData->prof && std::ranges::any_of(curLineupOrder, [&cData](const auto& entry) {
               return entry.second && entry.second->prof &&
                      entry.second->prof->id == cData->prof->id;
           });
}

bool UtilDugout::IsTeamRuleEnable(const LineupMap& curLineupOrder) {
    return DugoutData::bSOC && DugoutCalls::IsTeamRuleEnable(curLineupOrder.Cards());
}

}  // namespace game

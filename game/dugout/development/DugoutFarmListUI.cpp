/*
 * Runs the card list of one farm room: looking at a card, or marking several for a sale, a
 * conversion or a move. EnterMode turns a chosen command into a selection with its title, limit
 * and permitted cards, and Decide carries it out on the marked cards. Moving to another room takes
 * a detour: EnterMode sends the player to the room list, which reports through
 * onSelectFarmCallback, and the next Show starts the selection.
 */
#include "game/dugout/development/DugoutFarmListUI.h"

#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/development/DugoutFarmScene.h"
#include "game/dugout/development/DugoutFarmSelectModeDialog.h"
#include "game/dugout/lists/SellHighRarityDialog.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

using Dugout::CharaData;
using Dugout::DugoutData;
using Dugout::FarmData;
using Command = DugoutFarmSelectModeDialog;

COMPONENT(DugoutFarmListUI)

const DugoutFarmListUI::CharaList& DugoutFarmListUI::Cards() const {
    return DugoutData::dicFarmMember[m_room.id];
}

DugoutFarmListUI::CharaList DugoutFarmListUI::Cards(
    const std::function<bool(const CharaData&)>& passes) const {
    CharaList found;
    std::ranges::copy_if(Cards(), std::back_inserter(found),
                         [&passes](const Chara& card) { return passes(*card); });
    return found;
}

void DugoutFarmListUI::Show(const FarmData& room) {
    m_room = room;
    // The mode survives the visit to the room list, so Show can tell a running move from a fresh
    // opening. The limit is the free space there: a destination that holds 5 cards leaves CAPACITY
    // - 5 to mark.
    if (Mode() == Command::COMANND_MOVE_OTHER_FARM && m_destination.roomNo > 0) {
        Owner().SetActive(true);
        return StartSelection("別のファームへ移動",
                              {.most = FarmData::CAPACITY - m_destination.numberOfUserChara},
                              Cards());
    }
    ResetSelection();
    ShowAll();
}

void DugoutFarmListUI::ShowAll() {
    m_TitleLabel->SetText(m_room.name);
    ShowCards(Cards());
}

std::string DugoutFarmListUI::AllCount() const {
    return fmt::format("{}/{}", Cards().size(), FarmData::CAPACITY);
}

/// The same for all that has no limit of its own.
int DugoutFarmListUI::MostShown() const {
    return Mode() == RareSale() ? MostMarked() : FarmData::CAPACITY;
}

void DugoutFarmListUI::OnClickCharaDataList(const Row& row) {
    if (IsSelectMode()) {
        if (ToggleMark(row)) ShowCount();
        return;
    }
    GuiSoundHelper::PlayOKSound();
    UtilDugout::ShowCardUI(row->GetCharaData(), nullptr);
}

void DugoutFarmListUI::OnClickButton(const std::string& name) {
    if (name != "GoMainDugoutButton") return BulkPage::OnClickButton(name);
    GuiSoundHelper::PlayNoSound();
    ResetSelection();
    m_FarmScene->BackToMainDugout();
}

// Goes through the scene's full Show, which returns the rows and requests the list of rooms again,
// instead of merely swapping the two lists.
void DugoutFarmListUI::Leave() {
    m_FarmScene->Show();
}

// Selections

int DugoutFarmListUI::RareSale() const {
    return Command::COMMAND_SELL_HIGH_RARE;
}

Ref<ChoiceDialog> DugoutFarmListUI::ModeDialog() const {
    return Dialog<DugoutFarmSelectModeDialog>();
}

Ref<SellHighRarityDialog> DugoutFarmListUI::SaleDialog() const {
    return Dialog<DugoutFarmSellHighRarityCheckDialog>();
}

void DugoutFarmListUI::EnterMode(int mode) {
    constexpr int MANY = FarmData::CAPACITY, FEW = 10;
    switch (mode) {
        // Lists the whole room but limits the marks through mayMark, whereas the conversions
        // filter the list itself.
        case Command::COMMAND_SELL:
            UtilTutorial::ShowTutorial(TutorialIds::DUGOUT_SELL_HIGH_RARITY_OPEN);
            return StartSelection("選手売却", {.most = MANY, .mayMark = &CharaData::IsSell},
                                  Cards());
        case Command::COMANND_MOVE_OTHER_FARM:
            // Forgets the room of an earlier move, so Show starts no selection until a new one is
            // reported.
            m_destination = {};
            return m_FarmScene->ChooseDestination();
        case Command::COMMAND_GO_BENCH:
            return StartSelection("選手管理へ移動", {.most = MANY}, Cards());
        case Command::COMMAND_CONVERT_COACH_TO_GUIDEBOOK:
            UtilTutorial::ShowTutorial(TutorialIds::DUGOUT2016_INSTRUCTION_BOOK);
            return StartSelection("指南書へ変換", {.most = MANY},
                                  Cards([](const CharaData& card) { return card.isHeadCoach; }));
        case Command::COMMAND_CONVERT_COACH_TO_COACH:
            return StartSelection(
                "監督カード交換", {.most = MANY}, Cards([](const CharaData& card) {
                    // Strictly above A: head coaches of rank A itself aren't listed.
                    return card.isHeadCoach && card.rarityRank > Dugout::RarityRank::RARITY_RANK_A;
                }));
        case Command::COMMAND_SELL_HIGH_RARE:
            UtilTutorial::ShowTutorial(TutorialIds::DUGOUT_SELL_HIGH_RARITY_FIRST);
            // Filtered twice: highRarity decides what is listed, IsSell_HighRarity what may be
            // marked, with at most 10 marks.
            return StartSelection("凱/壮烈売却",
                                  {.most = FEW, .mayMark = &CharaData::IsSell_HighRarity},
                                  Cards(&CharaData::highRarity));
        default:
            break;
    }
}

// Takes the cards by value because the coroutine can outlive the call: its frame keeps the list
// while the requests run.
Routine DugoutFarmListUI::Decide(int mode, CharaList cards) {
    switch (mode) {
        case Command::COMMAND_SELL:
            co_return co_await Sell(cards);
        case Command::COMANND_MOVE_OTHER_FARM:
            // Finish comes only after the request is over; sales and conversions are left to their
            // own routines.
            co_await UtilDugout::DBRequestFarmToFarm(m_destination, cards);
            co_return Finish();
        case Command::COMMAND_GO_BENCH:
            co_await UtilDugout::DBRequestToBench(cards);
            co_return Finish();
        case Command::COMMAND_CONVERT_COACH_TO_GUIDEBOOK:
            co_return co_await ConvertToGuidebook(cards);
        case Command::COMMAND_CONVERT_COACH_TO_COACH:
            co_return co_await ConvertToCoach(cards, "に交換します。よろしいですか？");
        case Command::COMMAND_SELL_HIGH_RARE:
            co_return co_await SellHighRare(cards);
        default:
            break;
    }
}

}  // namespace game

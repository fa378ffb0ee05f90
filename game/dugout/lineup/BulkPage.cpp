/*
 * Runs the selection of many cards from the choice of a command to its end. SelectModeCallback
 * stores the command and calls EnterMode of the derived list, which leads to StartSelection;
 * "DecideButton" then hands the marked cards to Decide, which can use the routines below. These
 * ask the player, wait for the server and call Finish. m_SelectModeType is the state they all
 * share: it must be set before StartSelection, and EndSelection puts it back to 0.
 */
#include "game/dugout/lineup/BulkPage.h"

#include "game/app/Debug.h"
#include "game/data/JSONElement.h"
#include "game/data/NumberText.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/development/DugoutConvertHeadcoachResultDialog.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/dugout/lists/DugoutTradeDialog.h"
#include "game/dugout/lists/SellHighRarityDialog.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

void BulkPage::ShowCount() {
    CardPage::ShowCount();
    if (!IsSelectMode()) return m_ListCount->SetText("選手数 " + AllCount());
    m_ListCount->SetText(fmt::format("選択数 [ffe08a]{}[-]/{}", Marked().size(), MostShown()));
    m_TotalSellPrice->SetText(std::to_string(MarkedPrice()));
}

void BulkPage::OnClickButton(const std::string& name) {
    GuiSoundHelper::PlayOKSound();
    if (name == "SelModeButton") {
        ModeDialog()->Show(Bind(this, &BulkPage::SelectModeCallback));
    } else if (name == "SellHighRarityButton") {
        // Goes from the ordinary sale straight to the rare one, by the same path as an answer of
        // the mode dialog.
        SelectModeCallback(RareSale());
    } else if (name == "TradeButton") {
        const auto openPool = [] {
            const auto& root = Dugout2016SceneRoot::I();
            root->ChangeSubScene(Dugout2016SceneRoot::SUBSCENE::TRADE);
        };
        Dialog<DugoutTradeDialog>()->Show(
            [openPool](int choice) { DugoutTradeDialog::Open(choice, openPool); });
    } else if (name == "DecideButton" && Marked().empty()) {
        Tell("選手選択", "選手が選択されていません。");
    } else if (name == "DecideButton") {
        StartRoutine(Decide(m_SelectModeType, Marked()));
    }
}

void BulkPage::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    if (!IsSelectMode()) return Leave();
    // Read now, because CloseSelectMode sets the mode to 0. Going back from the rare sale leads to
    // the ordinary sale, not to the plain list, and keeps m_SellNoSelectShowed, so a notice
    // already given isn't repeated.
    const bool wasHighRare = m_SelectModeType == RareSale();
    if (!wasHighRare) m_SellNoSelectShowed = false;
    CloseSelectMode();
    if (wasHighRare) SelectModeCallback(COMMAND_SELL);
}

// Selections

void BulkPage::SelectModeCallback(int mode) {
    // 0 stands for no selection, so an answer below 1 leaves everything as it is.
    if (mode < 1) return;
    // Stored before EnterMode, since StartSelection takes the command from here even when it is
    // called later.
    m_SelectModeType = mode;
    EnterMode(mode);
}

void BulkPage::ShowSelection(bool selecting) {
    const int mode = m_SelectModeType;
    m_NormalButtons->SetActive(!selecting);
    m_SelectButtons->SetActive(selecting);
    m_SellHighRarityButton->SetActive(selecting && mode == COMMAND_SELL);
    m_Money->SetActive(selecting && (mode == COMMAND_SELL || mode == RareSale()));
    OnSelecting(selecting);
}

void BulkPage::StartSelection(const std::string& title, Marking marking, const CharaList& cards) {
    // The mode and the farm flag are filled in here, so callers needn't set them in the marking.
    marking.mode = m_SelectModeType;
    marking.fromFarm = IsFarm();
    m_TitleLabel->SetText(title);
    ShowSelection(true);
    BeginMarking(std::move(marking));
    ShowCards(cards);
    if (CountMarkable() == 0) StartRoutine(TellNothingToSelect());
}

/// Only a sale stays open, while its list shows cards with the reasons why they can't be sold.
Routine BulkPage::TellNothingToSelect() {
    // Kept in a local because CloseSelectMode clears the member, and the last line still needs the
    // value.
    const int mode = m_SelectModeType;
    // The exchange sets the flag and returns what it was: the first time the player is told, later
    // the sale opens without a word until the flag is cleared.
    if (mode == COMMAND_SELL && std::exchange(m_SellNoSelectShowed, true)) co_return;
    co_await Tell("選手選択", "選択できる選手がいません。");
    const bool isSale = mode == COMMAND_SELL || mode == RareSale();
    if (isSale && GetListCount() > 0) co_return;
    // With no cards at all the sale closes, so the next one may tell him again.
    if (mode == COMMAND_SELL) m_SellNoSelectShowed = false;
    CloseSelectMode();
    // A rare sale without any cards falls back to the ordinary sale, which may give its own
    // notice.
    if (mode == RareSale()) SelectModeCallback(COMMAND_SELL);
}

void BulkPage::ResetSelection() {
    // Unlike CloseSelectMode, this doesn't call ShowAll, so filling the list is left to the
    // caller.
    m_SellNoSelectShowed = false;
    EndSelection();
}

void BulkPage::EndSelection() {
    m_SelectModeType = 0;
    EndMarking();
    ShowSelection(false);
}

void BulkPage::CloseSelectMode() {
    EndSelection();
    ShowAll();
}

// Decisions

Routine BulkPage::Sell(CharaList cards) {
    const std::string question = fmt::format("{}人の選手を売却してよろしいですか？", cards.size());
    // A refusal ends the routine before Finish, so the mode and the marks stay and the player can
    // change his choice. The cards are a copy held by the routine, which lives on while it waits.
    if (!co_await AskYesNo("選手売却", question)) co_return;
    co_await UtilDugout::DBRequestSell(cards, IsFarm());
    Finish();
}

Routine BulkPage::SellHighRare(CharaList cards) {
    std::vector<Ref<Texture>> pictures;
    for (const Chara& card : cards) {
        const Row row = DugoutListManager::I()->GetCharaList(card);
        // A card without a row still gets an entry, a null one, so the pictures match the cards in
        // number and order.
        pictures.push_back(row ? row->GetThumbnailTexture() : nullptr);
    }
    const Answer<int> decided;
    SaleDialog()->Show("凱/壮烈売却", MarkedPrice(), pictures, decided);
    if (co_await decided != UtilUIDialogBase::YES) co_return;
    co_await UtilDugout::DBRequestSellHighRare(cards, IsFarm());
    Finish();
}

Routine BulkPage::ConvertToGuidebook(CharaList cards) {
    const std::string question =
        fmt::format("監督カード{}枚を指南書へ変換します。よろしいですか？", cards.size());
    if (!co_await AskYesNo("指南書へ変換", question)) co_return;
    co_await UtilDugout::DBRequestConvertToGuidebook(cards, IsFarm());
    Finish();
}

Routine BulkPage::ConvertToCoach(CharaList cards, std::string question) {
    // The parameter arrives as the end of the sentence and is overwritten with the whole of it.
    question = fmt::format("監督カード{}枚を配信中の監督カード{}", cards.size(), question);
    if (!co_await AskYesNo("監督カード交換", question)) co_return;
    const JSONElement reply = co_await UtilDugout::DBRequestConvertToCoach(cards, IsFarm());
    CharaList coaches;
    for (const JSONElement coach : reply.getElement("coachList")) {
        coaches.push_back(Dugout::CharaData::Create(coach));
    }
    // A difference in number is only logged. The server has already answered, so the result is
    // still shown and the list still brought up to date.
    if (coaches.size() != cards.size()) {
        Debug::LogError("Error!! データに不整合：交換キャラの数が違います");
    }
    // The server lists the coaches in this order.
    std::ranges::stable_sort(cards, {}, [](const Chara& card) {
        // Ids are text, and compared as text "10" would come before "9". One that can't be read
        // counts as 0.
        return NumberText::ReadInteger<int64_t>(card->id).value_or(0);
    });
    const Answer<> read;
    Dialog<DugoutConvertHeadcoachResultDialog>()->Show(cards, coaches, read);
    co_await read;
    Finish();
}

/// The cards have gone, or are others. Rare cards are often sold in several parts.
void BulkPage::Finish() {
    // Read before CloseSelectMode clears it. After a rare sale the same mode is entered again for
    // the next part; other commands end in the plain list.
    const int mode = m_SelectModeType;
    UtilDugout::UpdateCharaListUI();
    CloseSelectMode();
    if (mode == RareSale()) SelectModeCallback(mode);
}

}  // namespace game

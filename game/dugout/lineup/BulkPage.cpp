#include "game/dugout/lineup/BulkPage.h"

#include "game/app/Debug.h"
#include "game/app/OverlayCalls.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/dugout/lists/DugoutTradeDialog.h"
#include "game/dugout/lists/SellHighRarityDialog.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/TextDialog.h"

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
        SelectModeCallback(RareSale());
    } else if (name == "TradeButton") {
        const auto openPool = [] {
            const auto& root = Dugout2016SceneRoot::I();
            root->ChangeSubScene(Dugout2016SceneRoot::SUBSCENE::TRADE);
        };
        Dialog<DugoutTradeDialog>()->Show(
            [openPool](int choice) { DugoutTradeDialog::Open(choice, openPool); });
    } else if (name == "DecideButton") {
        if (!Marked().empty()) return Decide(m_SelectModeType, Marked());
        Tell("選手選択", "選手が選択されていません。");
    }
}

void BulkPage::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    if (!IsSelectMode()) return Leave();
    const bool wasHighRare = m_SelectModeType == RareSale();
    if (!wasHighRare) m_SellNoSelectShowed = false;
    CloseSelectMode();
    if (wasHighRare) SelectModeCallback(COMMAND_SELL);
}

// Selections

void BulkPage::SelectModeCallback(int mode) {
    if (mode < 1) return;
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
    marking.mode = m_SelectModeType;
    marking.fromFarm = IsFarm();
    m_TitleLabel->SetText(title);
    ShowSelection(true);
    BeginMarking(std::move(marking));
    ShowCards(cards);
    if (CountMarkable() == 0) TellNothingToSelect();
}

/// A sale stays open while its list shows cards, with the reasons why they can't be sold.
void BulkPage::TellNothingToSelect() {
    const int mode = m_SelectModeType;
    if (mode == COMMAND_SELL && std::exchange(m_SellNoSelectShowed, true)) return;
    const auto close = [this, mode](int) {
        if (GetListCount() > 0) return;
        if (mode == COMMAND_SELL) m_SellNoSelectShowed = false;
        CloseSelectMode();
        if (mode == RareSale()) SelectModeCallback(COMMAND_SELL);
    };
    OverlayCalls::ShowInformation("選手選択", "選択できる選手がいません。", Bind(this, close),
                                  true);
}

void BulkPage::ResetSelection() {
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

void BulkPage::Ask(const char* title, const std::string& question, Action onYes) {
    Dialog<YesNoDialog2016>()->Show(
        title, question,
        [onYes = std::move(onYes)](int answer) {
            if (answer == UtilUIDialogBase::YES) onYes();
        },
        true);
}

void BulkPage::Sell(const CharaList& cards) {
    const auto send = [cards, isFarm = IsFarm(), gone = WhenGone(cards)] {
        UtilDugout::DBRequestSell(cards, isFarm, gone, nullptr);
    };
    Ask("選手売却", fmt::format("{}人の選手を売却してよろしいですか？", cards.size()), send);
}

void BulkPage::SellHighRare(const CharaList& cards) {
    std::vector<Ref<Texture>> pictures;
    for (const Chara& card : cards) {
        const Row row = DugoutListManager::I()->GetCharaList(card);
        pictures.push_back(row ? row->GetThumbnailTexture() : nullptr);
    }
    const auto send = [cards, isFarm = IsFarm(), gone = WhenGone(cards)](int answer) {
        if (answer != UtilUIDialogBase::YES) return;
        UtilDugout::DBRequestSellHighRare(cards, isFarm, gone, nullptr);
    };
    SaleDialog()->Show("凱/壮烈売却", MarkedPrice(), pictures, send);
}

void BulkPage::ConvertToGuidebook(const CharaList& cards) {
    const auto send = [cards, isFarm = IsFarm(), gone = WhenGone(cards)] {
        UtilDugout::DBRequestConvertToGuidebook(cards, isFarm, gone, nullptr);
    };
    Ask("指南書へ変換",
        fmt::format("監督カード{}枚を指南書へ変換します。よろしいですか？", cards.size()), send);
}

void BulkPage::ConvertToCoach(const CharaList& cards, const char* question) {
    const auto exchanged = Bind(this, [this, sent = cards.size()](const CharaList& coaches) {
        if (coaches.size() != sent) {
            Debug::LogError("Error!! データに不整合：交換キャラの数が違います");
        }
        OnExchanged(coaches);
        Finish();
    });
    const auto send = [cards, isFarm = IsFarm(), exchanged] {
        UtilDugout::DBRequestConvertToCoach(cards, isFarm, exchanged, nullptr);
    };
    Ask("監督カード交換",
        fmt::format("監督カード{}枚を配信中の監督カード{}", cards.size(), question), send);
}

BulkPage::Action BulkPage::WhenGone(const CharaList& cards) {
    return Bind(this, [this, cards] {
        OnGone(cards);
        Finish();
    });
}

/// The cards have gone, or are others. Rare cards are often sold in several parts.
void BulkPage::Finish() {
    const int mode = m_SelectModeType;
    UtilDugout::UpdateCharaListUI();
    CloseSelectMode();
    if (mode == RareSale()) SelectModeCallback(mode);
}

}  // namespace game

#include "game/dugout/lineup/DugoutMemberListUI.h"

#include "engine/data/Date.h"
#include "game/app/SceneManager.h"
#include "game/data/JSONElement.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/dugout/lineup/DugoutSelectDestinationFarmListUI.h"
#include "game/dugout/lineup/DugoutSelectModeDialog.h"
#include "game/dugout/lineup/DugoutSubMenuScene.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/dugout/lists/DugoutTradeDialog.h"
#include "game/dugout/lists/SellHighRarityDialog.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/TextDialog.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

using Dugout::CharaData;
using Dugout::DugoutData;
using Command = DugoutSelectModeDialog;
using SUBSCENE = Dugout2016SceneRoot::SUBSCENE;

COMPONENT(DugoutMemberListUI)

namespace {

bool IsAny(const CharaData&) {
    return true;
}

void GoTo(SUBSCENE subScene) {
    const auto& root = Dugout2016SceneRoot::I();
    if (root->CanOpen(subScene)) root->ChangeSubScene(subScene);
}

std::string HighRareName() {
    const int year = DugoutData::topData->nowSeasonYear;
    return year >= 2500 && year < 2600 ? DugoutMemberListUI::HIGH_RARE_NAME_2025 : "一括選手";
}

}  // namespace

void DugoutMemberListUI::Show(const Chara& cViewData) {
    sellNoSelectShowed = false;
    m_SelectModeType = 0;
    EndMarking();
    m_TitleLabel->SetText("選手一覧");
    m_NormalButtons->SetActive(true);
    m_SelectButtons->SetActive(false);
    m_SellHighRarityButton->SetActive(false);
    m_Money->SetActive(false);
    ShowCards(Members(IsAny), cViewData);
}

void DugoutMemberListUI::ShowCount() {
    CardPage::ShowCount();
    if (!IsSelectMode()) {
        return m_ListCount->SetText(
            fmt::format("選手数 {}", DugoutData::topData->memberData.lstMember.size()));
    }
    m_ListCount->SetText(fmt::format("選択数 [ffe08a]{}[-]/{}", Marked().size(), MostMarked()));
    m_TotalSellPrice->SetText(std::to_string(MarkedPrice()));
}

// Taps

void DugoutMemberListUI::OnClickCharaDataList(const Row& row) {
    if (IsSelectMode()) {
        if (ToggleMark(row)) ShowCount();
        return;
    }
    const Chara card = row->GetCharaData();
    const bool showsSubAbilities =
        DugoutListManager::I()->GetMiddleViewType() == DugoutCharaDataListUI::MiddleView::Subabi;
    if (showsSubAbilities && card->CanSubAbilityStrengthen()) {
        OpenTraining(card);
    } else if (card->isServant) {
        UtilDugout::ShowCardUI(card, nullptr);
    } else {
        UtilDugout::OnClickCharaDataList(row, true);
    }
}

void DugoutMemberListUI::OpenTraining(const Chara& card) {
    if (!Dugout2016SceneRoot::I()->CanOpen(SUBSCENE::TRAINING)) return;
    const auto open = [card] {
        Dugout2016SceneRoot::I()->ChangeTrainingScene(Dugout::TrainingSelectMode::SUBABI, card,
                                                      nullptr, true, false);
    };
    UtilDugout::DBRequestGetMaxMainAbilityLevel(
        card,
        [card, open](const JSONElement& reply) {
            if (reply.ContainsKey("maxAbiLv")) {
                DugoutData::topData->isMaxMainAblilityLevel =
                    card->abLv >= reply.getValueInt("maxAbiLv");
            }
            open();
        },
        open);
}

void DugoutMemberListUI::OnClickSupportThumbnail(const Ref<Node>& thumbnail, const Row& row) {
    using Menu = DugoutSubMenuScene::Scene;
    static const std::map<std::string, Menu> Menus = {
        {"AllThumbnail", Menu::SelectNormalServantListUI},
        {"RAThumbnail", Menu::SelectRAServantListUI},
        {"PrizeThumbnail", Menu::SelectPrizeServantListUI},
        {"CoachingThumbnail", Menu::SelectCoachingServantListUI}};
    const Chara card = row->GetCharaData();
    const auto menu = Menus.find(thumbnail->Name());
    if (IsSelectMode() || !card || menu == Menus.end()) return OnClickCharaDataList(row);
    GuiSoundHelper::PlayOKSound();
    Dugout2016SceneRoot::I()->ChangeSubMenuScene(int(menu->second), card, nullptr, true, false);
}

void DugoutMemberListUI::OnClickButton(const std::string& name) {
    GuiSoundHelper::PlayOKSound();
    const auto select = Bind(this, &DugoutMemberListUI::InitializeOnSelectMode);
    if (name == "FarmButton") {
        GoTo(SUBSCENE::FARM);
    } else if (name == "TradeButton") {
        Dialog<DugoutTradeDialog>()->Show(
            [](int choice) { DugoutTradeDialog::Open(choice, [] { GoTo(SUBSCENE::TRADE); }); });
    } else if (name == "SelModeButton") {
        Dialog<DugoutSelectModeDialog>()->Show(select);
    } else if (name == "SellButton") {
        select(Command::COMMAND_SELL);
    } else if (name == "SellHighRarityButton") {
        select(Command::COMMAND_SELL_HIGH_RARE);
    } else if (name == "AutoOrderButton") {
        m_MainScene->SelectOrder(DugoutSubMenuScene::Scene::MemberList);
    } else if (name == "DecideButton") {
        OnClickDecideButton();
    }
}

void DugoutMemberListUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    if (!IsSelectMode()) return GoTo(SUBSCENE::MAIN);
    const bool wasHighRare = m_SelectModeType == Command::COMMAND_SELL_HIGH_RARE;
    if (!wasHighRare) sellNoSelectShowed = false;
    CloseSelectMode();
    if (wasHighRare) InitializeOnSelectMode(Command::COMMAND_SELL);
}

// Selections

void DugoutMemberListUI::InitializeOnSelectMode(int mode) {
    constexpr int MANY = 100, FEW = 10;
    const auto isHeadCoach = [](const CharaData& card) { return card.isHeadCoach; };
    if (mode < 1) return;
    if (mode == Command::COMMAND_COACH_MIXER) {
        const std::string url = fmt::format("/news/headcoachlist?from=dugout&t={}&v={}",
                                            Date::Now(), DugoutData::topData->ver);
        return SceneManager::I()->changeSceneToWeb(url, false, ScreenAnimation::Type::BLACK_FADE);
    }
    m_SelectModeType = mode;
    switch (mode) {
        case Command::COMMAND_SELL:
            UtilTutorial::ShowTutorial(TutorialIds::DUGOUT_SELL_HIGH_RARITY_OPEN);
            return StartSelection("一括選手売却", {.most = MANY, .mayMark = &CharaData::IsSell},
                                  Members(IsAny));
        case Command::COMMAND_FARM: {
            const auto onRoom = [this](int roomNo, int cards) {
                m_SelectFarmNumber = roomNo;
                if (roomNo < 0) return CloseSelectMode();
                StartSelection(
                    "一括ファーム移動",
                    {.most = Dugout::FarmData::CAPACITY - cards, .mayMark = &CharaData::IsGoFarm},
                    Members(IsAny));
            };
            return Dialog<DugoutSelectDestinationFarmListUI>()->Show(Bind(this, onRoom));
        }
        case Command::COMMAND_TRADE:
            return StartSelection("一括トレード要員選択",
                                  {.most = FEW, .mayMark = &CharaData::IsTrade}, Members(IsAny));
        case Command::COMMAND_CONVERT_COACH_TO_GUIDEBOOK:
            UtilTutorial::ShowTutorial(TutorialIds::DUGOUT2016_INSTRUCTION_BOOK);
            return StartSelection("一括監督変換(指南書)", {.most = MANY}, Members(isHeadCoach));
        case Command::COMMAND_CONVERT_COACH_TO_COACH:
            return StartSelection("一括監督交換", {.most = MANY},
                                  Members([](const CharaData& card) {
                                      return card.isHeadCoach &&
                                             card.rarityRank >= Dugout::RarityRank::RARITY_RANK_SS;
                                  }));
        case Command::COMMAND_SELL_HIGH_RARE:
            UtilTutorial::ShowTutorial(TutorialIds::DUGOUT_SELL_HIGH_RARITY_FIRST);
            return StartSelection(HighRareName() + "売却",
                                  {.most = FEW, .mayMark = &CharaData::IsSell_HighRarity},
                                  Members(&CharaData::highRarity));
        default:
            break;
    }
}

void DugoutMemberListUI::StartSelection(const std::string& title, Marking marking,
                                        const CharaList& cards) {
    const int mode = m_SelectModeType;
    marking.mode = mode;
    m_TitleLabel->SetText(title);
    m_NormalButtons->SetActive(false);
    m_SelectButtons->SetActive(true);
    m_SellHighRarityButton->SetActive(mode == Command::COMMAND_SELL);
    m_Money->SetActive(mode == Command::COMMAND_SELL || mode == Command::COMMAND_SELL_HIGH_RARE);
    BeginMarking(std::move(marking));
    ShowCards(cards);
    if (CountMarkable() == 0) TellNothingToSelect();
}

/// An ordinary sale stays open, as it leads to the sale of rare cards.
void DugoutMemberListUI::TellNothingToSelect() {
    const int mode = m_SelectModeType;
    if (mode == Command::COMMAND_SELL && std::exchange(sellNoSelectShowed, true)) return;
    OverlayCalls::ShowInformation("選手選択", "選択できる選手がいません。",
                                  Bind(this,
                                       [this, mode](int) {
                                           if (mode == Command::COMMAND_SELL) return;
                                           CloseSelectMode();
                                           if (mode != Command::COMMAND_SELL_HIGH_RARE) return;
                                           InitializeOnSelectMode(Command::COMMAND_SELL);
                                       }),
                                  true);
}

void DugoutMemberListUI::CloseSelectMode() {
    const bool shown = sellNoSelectShowed;
    Show(nullptr);
    sellNoSelectShowed = shown;
}

void DugoutMemberListUI::Ask(const char* title, const std::string& question, Action onYes) {
    Dialog<YesNoDialog2016>()->Show(
        title, question,
        [onYes = std::move(onYes)](int answer) {
            if (answer == UtilUIDialogBase::YES) onYes();
        },
        true);
}

void DugoutMemberListUI::OnClickDecideButton() {
    if (Marked().empty()) {
        return OverlayCalls::ShowInformation("選手選択", "選手が選択されていません。", nullptr,
                                             true);
    }
    const CharaList cards = Marked();
    const auto finish = Bind(this, &DugoutMemberListUI::Finish);
    switch (m_SelectModeType) {
        case Command::COMMAND_SELL:
            return Ask("選手売却",
                       fmt::format("{}人の選手を売却してよろしいですか？", cards.size()),
                       [=] { UtilDugout::DBRequestSell(cards, false, finish, nullptr); });
        case Command::COMMAND_FARM:
            return UtilDugout::DBRequestToFarm(
                DugoutData::lstFarm.at(size_t(m_SelectFarmNumber) - 1), cards, finish, nullptr);
        case Command::COMMAND_TRADE:
            return UtilDugout::DBRequestAddToStorage(cards, finish, nullptr);
        case Command::COMMAND_CONVERT_COACH_TO_GUIDEBOOK:
            return Ask(
                "指南書へ変換",
                fmt::format("監督カード{}枚を指南書へ変換します。よろしいですか？", cards.size()),
                [=] { UtilDugout::DBRequestConvertToGuidebook(cards, false, finish, nullptr); });
        case Command::COMMAND_CONVERT_COACH_TO_COACH:
            return Ask(
                "監督カード交換",
                fmt::format("監督カード{}枚を配信中の監督カードへ交換します。よろしいですか？",
                            cards.size()),
                [=] {
                    UtilDugout::DBRequestConvertToCoach(
                        cards, false, [finish](const CharaList&) { finish(); }, nullptr);
                });
        case Command::COMMAND_SELL_HIGH_RARE: {
            std::vector<Ref<Texture>> pictures;
            for (const Chara& card : cards) {
                const Row row = DugoutListManager::I()->GetCharaList(card);
                pictures.push_back(row ? row->GetThumbnailTexture() : nullptr);
            }
            return Dialog<DugoutSellHighRarityCheckDialog>()->Show(
                std::string(HIGH_RARE_NAME_2025) + "売却", MarkedPrice(), pictures,
                [=](int answer) {
                    if (answer != UtilUIDialogBase::YES) return;
                    UtilDugout::DBRequestSellHighRare(cards, false, finish, nullptr);
                });
        }
        default:
            break;
    }
}

/// The cards have gone, or are others. Rare cards are often sold in several parts.
void DugoutMemberListUI::Finish() {
    const int mode = m_SelectModeType;
    UtilDugout::UpdateCharaListUI();
    CloseSelectMode();
    if (mode == Command::COMMAND_SELL_HIGH_RARE) InitializeOnSelectMode(mode);
}

}  // namespace game

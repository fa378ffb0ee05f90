/*
 * Lists the player's cards and runs bulk jobs on them. Outside a selection a tap opens a card, its
 * training or a support menu; inside one it marks the card. A bulk job passes through EnterMode,
 * which sets the title, the limit and the cards on offer, and later through Decide, which acts on
 * the marked cards by the same mode number. A new job with marked cards therefore needs a case in
 * both. Moving cards to a farm has a step between: ChooseFarm stores m_destination, which Decide
 * reads.
 */
#include "game/dugout/lineup/DugoutMemberListUI.h"

#include "engine/data/Date.h"
#include "game/data/JSONElement.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/dugout/lineup/DugoutSelectDestinationFarmListUI.h"
#include "game/dugout/lineup/DugoutSelectModeDialog.h"
#include "game/dugout/lineup/DugoutSubMenuScene.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/dugout/lists/SellHighRarityDialog.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/TextDialog.h"
#include "game/ui/tutorials/UtilTutorial.h"
#include "toolkit/Panel.h"
#include "toolkit/ScrollBar.h"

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

std::string HighRareName() {
    const int year = DugoutData::topData->nowSeasonYear;
    // Years 2500 to 2599 have a name of their own; 2499 and 2600 both get the general word.
    // EnterMode appends the word for selling to form the title.
    return year >= 2500 && year < 2600 ? DugoutMemberListUI::HIGH_RARE_NAME_2025 : "一括選手";
}

}  // namespace

void DugoutMemberListUI::Show(const Chara& cViewData) {
    // Marks and mode from an earlier visit must go before the list is filled, or taps would still
    // mark cards.
    ResetSelection();
    ShowAll(cViewData);
}

void DugoutMemberListUI::ShowAll(const Chara& view) {
    m_TitleLabel->SetText("選手一覧");
    ShowCards(Members(IsAny), view);
}

std::string DugoutMemberListUI::AllCount() const {
    return std::to_string(DugoutData::topData->memberData.lstMember.size());
}

// Taps

void DugoutMemberListUI::OnClickCharaDataList(const Row& row) {
    if (IsSelectMode()) {
        // The count is redrawn only when ToggleMark reports a change.
        if (ToggleMark(row)) ShowCount();
        return;
    }
    const Chara card = row->GetCharaData();
    const bool showsSubAbilities =
        DugoutListManager::I()->GetMiddleViewType() == DugoutCharaDataListUI::MiddleView::Subabi;
    // The order of the cases matters: with sub abilities in view, a card that can be strengthened
    // goes to training even if it is a servant. Servants come next, and the rest open as ordinary
    // rows.
    if (showsSubAbilities && card->CanSubAbilityStrengthen()) {
        StartRoutine(OpenTraining(card));
    } else if (card->isServant) {
        UtilDugout::ShowCardUI(card, nullptr);
    } else {
        UtilDugout::OnClickCharaDataList(row, true);
    }
}

Routine DugoutMemberListUI::OpenTraining(Chara card) {
    // The same closure serves a failed request and a finished one, so the player gets to training
    // either way. It holds its own copy of the card, as does the routine, because the row that was
    // tapped may change during the wait.
    const auto open = [card] {
        Dugout2016SceneRoot::I()->ChangeTrainingScene(Dugout::TrainingSelectMode::SUBABI, card,
                                                      {.memberList = true});
    };
    co_await UtilDugout::DBRequestGetMaxMainAbilityLevel(card).OrElse(open);
    open();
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
    // During a selection a tap on a thumbnail counts as a tap on its row, so it marks the card
    // instead of leaving the page. A thumbnail whose name isn't in the map is treated as part of
    // the row too.
    if (IsSelectMode() || !card || menu == Menus.end()) return OnClickCharaDataList(row);
    GuiSoundHelper::PlayOKSound();
    Dugout2016SceneRoot::I()->ChangeSubMenuScene(menu->second, card, {.memberList = true});
}

void DugoutMemberListUI::OnClickButton(const std::string& name) {
    if (name == "FarmButton") {
        GuiSoundHelper::PlayOKSound();
        Dugout2016SceneRoot::I()->ChangeSubScene(SUBSCENE::FARM);
    } else if (name == "SellButton") {
        GuiSoundHelper::PlayOKSound();
        SelectModeCallback(COMMAND_SELL);
    } else if (name == "AutoOrderButton") {
        GuiSoundHelper::PlayOKSound();
        StartRoutine(m_MainScene->SelectOrder(DugoutSubMenuScene::Scene::MemberList));
    } else {
        // Names not known here go on to the base page, which has buttons of its own.
        BulkPage::OnClickButton(name);
    }
}

void DugoutMemberListUI::Leave() {
    Dugout2016SceneRoot::I()->ChangeSubScene(SUBSCENE::MAIN);
}

// Selections

/// The header tells what the team costs, and takes room from the list.
void DugoutMemberListUI::OnSelecting(bool selecting) {
    m_MainScene->ShowHeader(selecting);
    // The shifts below are relative, so a repeated call with the same state would move the list a
    // second time. The flag makes each shift pair with its opposite.
    if (std::exchange(m_isBelowHeader, selecting) == selecting) return;
    constexpr int HEADER = 42;
    const int up = selecting ? -HEADER : HEADER;
    const auto lift = [](const Ref<Node>& node, float way) {
        // Find may come back with nothing, and such a node is skipped.
        if (node) node->SetLocalPosition(node->LocalPosition() + Vec3(0, way, 0));
    };
    Panel& window = m_Scroll->GetPanel();
    window.size.y += up;
    // The centre moves by half the change in height, which keeps the lower edge in place. Entering
    // a selection takes a height of 400 to 358 and lowers the centre by 21, so the upper edge
    // sinks by the full 42.
    window.centre.y += up / 2.0f;
    const auto bar = m_Scroll->verticalBar->Get<Widget>();
    bar->SetHeight(bar->Height() + up);
    // The scroll bar shrinks like the window and so moves by half as well. The arrow, title and
    // count keep their size and stand at the top, so they move by the full 42.
    lift(&bar->Owner(), up / 2.0f);
    lift(m_Scroll->Owner().Parent()->Find("Up"), up);
    lift(&m_TitleLabel->Owner(), up);
    lift(&m_ListCount->Owner(), up);
}

int DugoutMemberListUI::RareSale() const {
    return Command::COMMAND_SELL_HIGH_RARE;
}

Ref<ChoiceDialog> DugoutMemberListUI::ModeDialog() const {
    return Dialog<DugoutSelectModeDialog>();
}

Ref<SellHighRarityDialog> DugoutMemberListUI::SaleDialog() const {
    return Dialog<DugoutSellHighRarityCheckDialog>();
}

void DugoutMemberListUI::EnterMode(int mode) {
    // Limits on how many cards one job may take. They go in as most, while mayMark decides which
    // cards can be marked and Members decides which ones are listed: the sale lists all cards but
    // marks only those that pass IsSell.
    constexpr int MANY = 100, FEW = 10;
    const auto isHeadCoach = [](const CharaData& card) { return card.isHeadCoach; };
    switch (mode) {
        case Command::COMMAND_SELL:
            UtilTutorial::ShowTutorial(TutorialIds::DUGOUT_SELL_HIGH_RARITY_OPEN);
            return StartSelection("一括選手売却", {.most = MANY, .mayMark = &CharaData::IsSell},
                                  Members(IsAny));
        case Command::COMMAND_FARM:
            // The selection can't start yet, because its limit depends on the free room in the
            // farm. ChooseFarm starts it once the player has picked one.
            StartRoutine(ChooseFarm());
            return;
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
        case Command::COMMAND_COACH_MIXER: {
            const std::string url = fmt::format("/news/headcoachlist?from=dugout&t={}&v={}",
                                                Date::Now(), DugoutData::topData->ver);
            // No cards are marked for this page, so the mode is closed again before it opens, and
            // Decide needs no case for it.
            CloseSelectMode();
            return OpenPage(url);
        }
        case Command::COMMAND_SELL_HIGH_RARE:
            UtilTutorial::ShowTutorial(TutorialIds::DUGOUT_SELL_HIGH_RARITY_FIRST);
            return StartSelection(HighRareName() + "売却",
                                  {.most = FEW, .mayMark = &CharaData::IsSell_HighRarity},
                                  Members(&CharaData::highRarity));
        default:
            break;
    }
}

Routine DugoutMemberListUI::ChooseFarm() {
    const auto stay = [this] { CloseSelectMode(); };
    // The farms are fetched before the dialog opens, because the chosen index is looked up in
    // DugoutData::lstFarm. A failure closes the selection mode.
    co_await UtilDugout::DBRequestFarmList().OrElse(stay);
    const Answer<int> chosen;
    Dialog<DugoutSelectDestinationFarmListUI>()->Show(chosen);
    const int place = co_await chosen;
    // A negative answer means that no farm was chosen. It has to be caught before the conversion
    // to size_t, which would turn -1 into a huge index.
    if (place < 0) co_return CloseSelectMode();
    // A copy of the farm's data, kept in the page because Decide needs it long after this routine
    // has ended.
    m_destination = DugoutData::lstFarm.at(size_t(place));
    StartSelection("一括ファーム移動",
                   {.most = Dugout::FarmData::CAPACITY - m_destination.numberOfUserChara,
                    .mayMark = &CharaData::IsGoFarm},
                   Members(IsAny));
}

// The cards come by value, so the routine keeps its own list while it waits for answers.
Routine DugoutMemberListUI::Decide(int mode, CharaList cards) {
    switch (mode) {
        case Command::COMMAND_SELL:
            co_return co_await Sell(cards);
        case Command::COMMAND_FARM:
            // Farm and storage moves need no further questions here: one request, then Finish. The
            // other jobs hand over to routines that take the cards from there.
            co_await UtilDugout::DBRequestToFarm(m_destination, cards);
            co_return Finish();
        case Command::COMMAND_TRADE:
            co_await UtilDugout::DBRequestAddToStorage(cards);
            co_return Finish();
        case Command::COMMAND_CONVERT_COACH_TO_GUIDEBOOK:
            co_return co_await ConvertToGuidebook(cards);
        case Command::COMMAND_CONVERT_COACH_TO_COACH:
            co_return co_await ConvertToCoach(cards, "へ交換します。よろしいですか？");
        case Command::COMMAND_SELL_HIGH_RARE:
            co_return co_await SellHighRare(cards);
        default:
            break;
    }
}

}  // namespace game

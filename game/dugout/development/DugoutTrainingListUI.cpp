/*
 * Trains one card with other cards as material, in the mode given to Show. Two views alternate: a
 * grid with places for the chosen materials, and a list in which they are marked. OK in the list
 * sends the marks to the server for a check; the reply then becomes m_StrengthenCheckData and the
 * marks m_SelectedItemList, and the grid shows both. OK in the grid goes through the warnings,
 * asks where to spend points, and requests the training. The materials and the check reply belong
 * together: they are set together and dropped together.
 */
#include "game/dugout/development/DugoutTrainingListUI.h"

#include "game/app/Debug.h"
#include "game/cards/CardCompoDialog.h"
#include "game/data/JSONElement.h"
#include "game/data/UtilJSON.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/development/DugoutCheckCompoDialogController.h"
#include "game/dugout/development/DugoutTrainingScene.h"
#include "game/dugout/development/DugoutTrainingSlaveItem.h"
#include "game/dugout/development/MainAbilityButton.h"
#include "game/dugout/development/ParameterChoiceDialog.h"
#include "game/dugout/development/TrainingRules.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

using Dugout::CharaData;
using Dugout::DugoutData;
using enum Dugout::TrainingSelectMode;
using Mode = Dugout::TrainingSelectMode;

COMPONENT(DugoutTrainingListUI)

namespace {

const char* TitleOf(Mode mode) {
    switch (mode) {
        case NORMAL:
            return "選手で強化";
        case HEADCOACH:
            return "監督で強化";
        case COACH:
            return "コーチで強化";
        case EVOLUTION:
            return "進化";
        case SPECIAL:
            return "スペシャル強化";
        // Any mode without a case of its own gets the awakening title.
        default:
            return "覚醒強化";
    }
}

const char* EmptyMessageOf(Mode mode) {
    return mode == COACH       ? "表示できるコーチがいません"
           : mode == HEADCOACH ? "表示できる監督がいません"
                               : "表示できる選手がいません";
}

void ShowTutorial(Mode mode) {
    using enum TutorialIds;
    if (mode == NORMAL) UtilTutorial::ShowTutorial(DUGOUT2016_TRAINING_PLAYER);
    if (mode == HEADCOACH) UtilTutorial::ShowTutorial(DUGOUT2016_TRAINING_HEADCOAUCH);
    if (mode == COACH) UtilTutorial::ShowTutorial(DUGOUT2016_TRAINING_COAUCH);
    if (mode == SPECIAL) UtilTutorial::ShowTutorial(DUGOUT2016_TRAINING_SP);
    if (TrainingRules::IsAwakening(mode)) {
        UtilTutorial::ShowTutorial(DUGOUT2016_TRAINING_LIMIT_BREAK);
    }
}

int64_t Money() {
    return DugoutData::topData->myData.money;
}

}  // namespace

TrainingRules DugoutTrainingListUI::Rules() const {
    // Built anew at each call, so the rules follow the present card and mode without being kept up
    // to date. The card must be set before the first call.
    return {m_SelectMode, *m_BaseCharaData, DugoutData::topData->cannotSellRASeason};
}

void DugoutTrainingListUI::Show(const Chara& card, Mode mode) {
    m_BaseCharaData = card;
    m_SelectMode = mode;
    Owner().SetActive(true);
    m_TitleLabel->SetText(TitleOf(mode));
    m_NoMemberLabel->Get<Label>()->SetText(EmptyMessageOf(mode));
    // Materials and check reply of an earlier card have to go before ChangeToSlaveUI, which draws
    // from both.
    Forget();
    ChangeToSlaveUI();
    ShowTutorial(mode);
}

void DugoutTrainingListUI::Hide() {
    // A panel that isn't open has no row to restore, and before the first Show there is no card
    // that SetupBaseChara could read.
    if (!Owner().Active()) return;
    Forget();
    SetupBaseChara();  // the next panel shows the same row
    CardPage::Hide();
}

void DugoutTrainingListUI::Forget() {
    // Both go at once, because the check reply describes exactly these materials.
    m_SelectedItemList.clear();
    m_StrengthenCheckData.reset();
}

// The two views

void DugoutTrainingListUI::ChangeToSlaveUI() {
    // Set first, because ShowCount and SetDecisionButton below depend on it.
    m_ViewType = TrainingView::MaterialGrid;
    ClearList();
    m_List->SetActive(false);
    m_SlaveGrid->SetActive(true);
    // This ends the marking but leaves m_SelectedItemList alone, so going back from the list
    // brings up the materials of the last check again.
    EndMarking();
    const auto& rows = DugoutListManager::I();
    const size_t count = m_SelectedItemList.size();
    for (size_t i = 0; i < m_SlavePos.size(); ++i) {
        // A card that isn't chosen any more may still stand there.
        for (const Row& row :
             m_SlavePos[i]->Owner().GetAllBelow<DugoutCharaDataListUI>(Include::Inactive)) {
            // Inactive rows are included, because a place hidden earlier may still hold one.
            rows->BackCharaListUI(row);
        }
        // With two materials, places 0 and 1 get their cards, place 2 shows without one, and the
        // places from 3 on are hidden.
        m_SlavePos[i]->Owner().SetActive(i <= count);  // one more than are filled
        m_SlavePos[i]->Setup(i < count ? m_SelectedItemList[i] : nullptr);
    }
    SetupBaseChara();
    ShowCount();
    SetDecisionButton();
}

void DugoutTrainingListUI::ChangeToListUI() {
    m_ViewType = TrainingView::List;
    m_SlaveGrid->SetActive(false);
    m_List->SetActive(true);
    const TrainingRules rules = Rules();
    BeginMarking({.most = rules.GetSelectLimit()});
    // The list opens with the materials of the last check already marked, so the player changes
    // his choice instead of starting over.
    SetMarks(m_SelectedItemList);
    ShowCards(Members([&rules](const CharaData& card) { return rules.IsMaterial(card); }));
    SetupBaseChara();
    SetDecisionButton();
}

void DugoutTrainingListUI::SetDecisionButton() {
    const bool isList = m_ViewType == TrainingView::List;
    m_DecideButton->SetSprite(isList ? "decision" : "training");
    // In the list the button stays enabled even without marks, because confirming an empty choice
    // withdraws the materials. The grid needs at least one.
    ShowEnabled(m_DecideButton->Owner(), isList || !m_SelectedItemList.empty());
    const bool hasButton = !isList && Rules().HasMainAbility();
    MainAbilityButton::Show(*m_MainAbilityButton, hasButton);
}

void DugoutTrainingListUI::ShowCount() {
    const bool isList = m_ViewType == TrainingView::List;
    // In the list the marks count, in the grid the confirmed materials, so the expense shown
    // follows each tap in the list before the server is asked.
    const int count = int(isList ? Marked().size() : m_SelectedItemList.size());
    const int expense = Rules().CalcExpense(count);
    m_NoMemberLabel->SetActive(isList && GetListCount() == 0);
    m_ListCount->SetText(fmt::format("選択数 [ffe08a]{}[-]/{}", count, Rules().GetSelectLimit()));
    m_BeforeMoney->SetText(std::to_string(Money()));
    m_AfterMoney->SetText(fmt::format("→{}", Money() - expense));
    m_Expense->SetText(std::to_string(expense));
}

/// With what the materials would make of it.
void DugoutTrainingListUI::SetupBaseChara() {
    const Row row = m_TrainingScene->ShowBase(m_BaseCharaData, m_BaseCharaPos);
    // The row may still carry an earlier preview, so the card's own values come first and each
    // flash is stopped. Without a check reply it stays that way.
    row->SetupLevel(m_BaseCharaData->lv);
    row->SetupLimitBreak(m_BaseCharaData->limitBreak);
    row->StopSPNowFlash();
    row->StopSPExpNowFlash();
    row->StopAwakeNowFlash();
    if (!m_StrengthenCheckData) return;
    const Dugout::StrengthenCheckData& after = *m_StrengthenCheckData;
    if (after.lv != m_BaseCharaData->lv) {
        row->SetupLevel(after.lv);
        row->StartLevelFlash();
    }
    if (!after.HasLimitBreak()) return;
    constexpr int MOST_SP = 3;
    row->SetupLimitBreak(after.lbLv, after.lbExp,
                         TrainingRules::GetLimitBreakMaxExp(m_BaseCharaData->rarityRank));
    // A level of 1 to 3 flashes as SP and 4 or more as awakening; 0 flashes as neither. The
    // experience flashes on its own account.
    if (after.lbLv > MOST_SP) {
        row->StartAwakeNowFlash();
    } else if (after.lbLv > 0) {
        row->StartSPNowFlash();
    }
    if (after.lbExp != 0) row->StartSPExpNowFlash();
}

// Taps

void DugoutTrainingListUI::OnClickCharaDataList(const Row& row) {
    if (row->IsSameCharaData(m_BaseCharaData)) return;
    // A tap on a material in the grid opens the list, just as a tap on an empty place does.
    if (m_ViewType == TrainingView::MaterialGrid) return OnClickSelect(nullptr, 0);
    const Chara& card = row->GetCharaData();
    // MayAdd is asked only if the tap would add a mark. Taking one away needs no permission, and
    // at the limit ToggleMark alone decides.
    if (!IsMarked(card) && int(Marked().size()) < MostMarked() && !MayAdd(*card)) return;
    if (ToggleMark(row)) ShowCount();
}

bool DugoutTrainingListUI::MayAdd(const CharaData& card) const {
    const auto mustBeAlone = [](const Chara& one) {
        return TrainingRules::IsHeadCoachSSOrOver(*one);
    };
    // The rule works both ways: such a head coach can't join other marks, and nothing can join
    // him. The first mark passes, as there is nothing beside it yet.
    if (!Marked().empty() && Rules().CheckSingleUseHeadcoach() &&
        (TrainingRules::IsHeadCoachSSOrOver(card) || std::ranges::any_of(Marked(), mustBeAlone))) {
        GuiSoundHelper::PlayOKSound();
        Tell("強化補助選手選択",
             "SSレア以上の監督を強化補助選手に指定する場合は1枚ずつしか指定することができません");
        return false;
    }
    // The card about to be marked is counted in: with two marked, the money must cover three.
    // Having exactly the expense is enough.
    if (Money() < Rules().CalcExpense(int(Marked().size()) + 1)) {
        GuiSoundHelper::PlayOKSound();
        Tell("強化費用", "マネーが足りません");
        return false;
    }
    return true;
}

void DugoutTrainingListUI::OnClickSelect(const Ref<Node>&, int) {
    GuiSoundHelper::PlayOKSound();
    ChangeToListUI();
}

void DugoutTrainingListUI::OnClickButton(const std::string& name) {
    if (name != "MainAbilityButton") return;
    MainAbilityButton::Press(m_BaseCharaData, !m_BaseCharaData->isRarevove, {});
}

void DugoutTrainingListUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    if (m_ViewType == TrainingView::List) return ChangeToSlaveUI();
    // Leaving from the grid gives up the materials, and the redraw after it takes the preview off
    // the base card.
    Forget();
    ChangeToSlaveUI();
    m_TrainingScene->ShowCharaDetail(m_BaseCharaData, !m_TrainingScene->m_FromMemberList);
}

void DugoutTrainingListUI::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    StartRoutine(m_ViewType == TrainingView::List ? RequestCheckCompo() : Strengthen());
}

/// The marked cards come into the places, with what will come of them.
Routine DugoutTrainingListUI::RequestCheckCompo() {
    // A copy, so that the cards kept below are the ones that were checked, even if the marks
    // change during the request.
    const CharaList materials = Marked();
    // Without marks there is nothing to check, so the earlier materials are dropped without asking
    // the server.
    if (materials.empty()) {
        Forget();
        co_return ChangeToSlaveUI();
    }
    const JSONElement reply = co_await UtilDugout::DBRequestCheckCompo(m_BaseCharaData, materials,
                                                                       Rules().GetStrengthenType());
    // After a warning the list stays open with its marks, and the materials and reply of the last
    // check remain as they were.
    if (const JSONElement warning = UtilJSON::GetRecord(reply, "warning")) {
        Tell(warning.getValueString("title"), warning.getValueString("text"));
        co_return;
    }
    m_StrengthenCheckData = Dugout::StrengthenCheckData::Deserializer(reply);
    m_SelectedItemList = materials;
    ChangeToSlaveUI();
}

Routine DugoutTrainingListUI::Strengthen() {
    if (m_SelectedItemList.empty()) {
        Tell("実行出来ません", "選手が選択されていません");
        co_return;
    }
    // Materials are stored only along with a check reply, so the test above also guards this
    // access. The warnings are copied, because the loop waits for the player between them.
    const auto warnings = m_StrengthenCheckData->checkCompoConfirms;
    for (const DugoutCheckCompo& warning : warnings) {
        // Declining one warning ends the routine before anything has been sent.
        if (!co_await DugoutCheckCompoDialogController::ShowDialog(warning)) co_return;
    }
    const std::vector<int> picks = co_await ShowSelectSPSlot();
    std::vector<Dugout::StrengthenSPType> slots;
    for (const int pick : picks) slots.push_back(Dugout::StrengthenSPType(pick));

    const TrainingRules rules = Rules();
    const int expense = rules.CalcExpense(int(m_SelectedItemList.size()));
    const JSONElement reply = co_await UtilDugout::DBRequestStrengthen(
        m_BaseCharaData, m_SelectedItemList, slots, rules.GetStrengthenType(), expense);
    // The training changes the card and uses up the materials, so the newest card is taken and the
    // grid emptied before the result is shown.
    m_BaseCharaData = DugoutData::Newest(m_BaseCharaData);
    Forget();
    ChangeToSlaveUI();

    const JSONElement effects = reply.getElement("effectParam");
    const bool isEvolution = rules.GetTypeKey() == "evolution";
    const JSONElement effect =
        UtilJSON::GetRecord(effects, isEvolution ? "evolutionEffectParam" : "addExpEffectParam");
    // The request has been made by now, so the player simply stays at the emptied grid with the
    // newest card.
    if (!effect) co_return Debug::LogError("[DUG] a training without a result");
    if (isEvolution) co_return UtilDugout::ShowCardEvolution(effect);  // the player goes on here
    co_await UtilDugout::ShowCardCompo(effect, int(CardCompo::CompoType::Compo));
    m_TrainingScene->ShowCharaDetail(m_BaseCharaData, true);
}

/// Each new level of the first three gives the player a point for one of the parameters.
Answer<std::vector<int>> DugoutTrainingListUI::ShowSelectSPSlot() const {
    constexpr int MOST_SP = 3;
    // A card without limit break data counts as level 0.
    const int before = m_BaseCharaData->limitBreak ? m_BaseCharaData->limitBreak->lv : 0;
    // Levels above the third give no points: from level 1 to 5 it is 3 - 1 = 2. A card already at
    // 4 gets 3 - 4 = -1, and so isn't asked.
    const int points = std::min(m_StrengthenCheckData->lbLv, MOST_SP) - before;
    const Answer<std::vector<int>> picks;
    if (points <= 0) {
        // Answered at once with no picks, so that Strengthen can wait for the answer in either
        // case.
        picks({});
    } else {
        Dialog<DugoutTrainingSelectSPSlotDialog>()->Show(
            *m_BaseCharaData, "スペシャル強化",
            fmt::format("{}回能力を強化出来ます\nどの能力を強化しますか", points),
            m_StrengthenCheckData->addParam, points, picks);
    }
    return picks;
}

}  // namespace game

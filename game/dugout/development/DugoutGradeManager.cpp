/*
 * Raises a card's grade by spending books, with the server checking and proposing. Show loads the
 * books and what the next grade needs into the gauge of the base class. The player's own choice,
 * the server's advice and the proposal for several grades all end up as chosen counts in the same
 * items, from which the requests are written. GradeUp then has the choice checked, asks for
 * consent, lets the player choose parameters, sends the request and shows the result. All steps
 * share m_SelectedCharaData, which is replaced with the newest record once the grade is raised.
 */
#include "game/dugout/development/DugoutGradeManager.h"

#include <fmt/ranges.h>

#include "game/app/Debug.h"
#include "game/cards/CardCompoDialog.h"
#include "game/data/JSONElement.h"
#include "game/data/UtilJSON.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/GradeUpData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/development/DugoutGradeUI.h"
#include "game/dugout/development/DugoutTrainingScene.h"
#include "game/dugout/development/ParameterChoiceDialog.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/TextDialog.h"

namespace game {

using Dugout::DugoutData;
using engine::Answer;

COMPONENT(DugoutGradeManager)

namespace {

constexpr const char* NoBooks = "グレードアップに必要な指南書が足りません。";

}  // namespace

// For a single step, grade 3 gives a gradeLevel of 4 and gradeUpLevel stays 1; just a multiple
// step reads both from the reply. Without "confirm" in the reply, title and message stay empty,
// and GradeUp stops on that.
DugoutGradeManager::DugoutGradeCheckResponse::DugoutGradeCheckResponse(const JSONElement& reply,
                                                                       int grade, bool isMultiple)
    : gradeLevel(grade + 1) {
    UtilJSON::GetInt(addParam, "addParam", reply);
    if (const JSONElement confirm = reply.getElement("confirm")) {
        UtilJSON::GetString(title, "title", confirm);
        UtilJSON::GetString(message, "text", confirm);
    }
    if (!isMultiple) return;
    UtilJSON::GetInt(gradeLevel, "gradeLv", reply);
    UtilJSON::GetInt(gradeUpLevel, "gradeUpLv", reply);
}

void DugoutGradeManager::Show(const Chara& card, const Ref<DugoutTrainingScene>& scene) {
    m_SelectedCharaData = card;
    m_TrainingScene = scene;
    // Takes out the books loaded for the former card, so they can't be chosen while the request is
    // under way.
    SetItems({}, 0);
    StartRoutine(GradeUpTopLoad());
}

Routine DugoutGradeManager::GradeUpTopLoad() {
    const JSONElement reply = co_await UtilDugout::DBRequestGradeUpTop();
    const auto data = Dugout::GradeUpData::Deserializer(reply);
    // The table is keyed by the grade to be reached: a card of grade 3 looks up 4. If there is no
    // such entry, SetItems gets 0 as the need.
    const auto need = data.needExp.find(Grade() + 1);
    std::vector<Item> books;
    for (const Dugout::Guidebook& book : data.instructionBooks) {
        books.push_back({.id = std::atoi(book.id.c_str()),
                         .name = book.name,
                         .owned = book.cnt,
                         .worth = book.exp});
    }
    SetItems(std::move(books), need == data.needExp.end() ? 0 : need->second);
}

// A card without a grade record counts as grade 0, so its next grade is 1.
int DugoutGradeManager::Grade() const {
    return m_SelectedCharaData->grade ? m_SelectedCharaData->grade->lv : 0;
}

// May be empty; whoever calls this has to test it.
Ref<DugoutCharaDataListUI> DugoutGradeManager::Row() const {
    return DugoutListManager::I()->GetCharaList(m_SelectedCharaData);
}

// Puts the row back to what the card really has and ends the flash, wherever a previewed grade no
// longer holds. It reads m_SelectedCharaData, so that has to be up to date first.
void DugoutGradeManager::ResetCharaGrade() {
    const auto row = Row();
    if (!row) return;
    row->SetupLimitBreak(m_SelectedCharaData->limitBreak);
    row->SetupGrade(Grade());
    row->StopGradeNowFlash();
}

// One count for each book, zeros included: 2, 0 and 1 chosen give "2,0,1". No ids are written, so
// a count is tied to its book by place alone, and the order in which GradeUpTopLoad stored the
// books must be kept.
std::string DugoutGradeManager::GetSelectItems() const {
    std::vector<int> counts;
    for (const Item& book : Items()) counts.push_back(book.chosen);
    return fmt::format("{}", fmt::join(counts, ","));
}

void DugoutGradeManager::OnChosen() {
    // The server is asked for a preview just when the gauge is full; below that, an earlier
    // preview is taken back.
    if (IsFull()) {
        StartRoutine(CheckGuideBook());
    } else {
        ResetCharaGrade();
    }
}

/// Shows the next grade on the card.
Routine DugoutGradeManager::CheckGuideBook() {
    const JSONElement reply =
        co_await UtilDugout::DBRequestGradeUpCheck(m_SelectedCharaData, GetSelectItems());
    // Looked up after the await, since the row may be gone by the time the reply arrives.
    const auto row = Row();
    if (!row) co_return;
    row->SetupGrade(DugoutGradeCheckResponse(reply, Grade(), false).gradeLevel);
    row->StartGradeNowFlash();
}

Routine DugoutGradeManager::OnClickOmakaseButton() {
    const JSONElement advice = co_await UtilDugout::DBRequestGradeRecommend(m_SelectedCharaData);
    // Removes the preview of an earlier choice, which would otherwise stay on the card if the
    // advice turns out empty.
    ResetCharaGrade();
    TakeRecommends(advice);
    ShowChoice();
    if (Sum() > 0) {
        co_await CheckGuideBook();
    } else {
        Tell("おまかせ", NoBooks);
    }
}

Routine DugoutGradeManager::OnClickMultipleGradeUpButton() {
    const JSONElement advice =
        co_await UtilDugout::DBRequestMultipleGradeUpRecommend(m_SelectedCharaData);
    // However this ends, they aren't left for the next grade.
    const Hold books(Bind(this, &DugoutGradeManager::ClearChoice));
    ResetCharaGrade();
    ClearChoice();
    TakeRecommends(advice);
    if (Sum() == 0) {
        Tell("まとめて強化", NoBooks);
        co_return;
    }
    // Awaited rather than started on its own: GradeUp reads the chosen counts again when it sends
    // the request, and the Hold above clears them as soon as this routine ends.
    co_await GradeUp(true);
}

Routine DugoutGradeManager::GradeUp(bool isMultiple) {
    const JSONElement checked =
        co_await UtilDugout::DBRequestGradeUpCheck(m_SelectedCharaData, GetSelectItems());
    const DugoutGradeCheckResponse check(checked, Grade(), isMultiple);

    std::string text;
    for (const Item& book : Items()) {
        if (book.chosen > 0) text += fmt::format("{}: {}\n", book.name, book.chosen);
    }
    // A card of grade 3 with a gradeUpLevel of 2 is announced as 3→5; a single step, with its
    // default of 1, as 3→4.
    const std::string title =
        fmt::format("グレード{}→{}に強化", Grade(), Grade() + check.gradeUpLevel);
    const Answer<int> agreed;
    Dialog<YesDialog>()->Show(title, text + "\n消費しますがよろしいですか？", agreed, true);
    if (co_await agreed != UtilUIDialogBase::YES) co_return;
    // The parameter popup needs both texts. Without them the routine ends here, before
    // DBRequestGradeUp is sent.
    if (check.title.empty() || check.message.empty()) {
        co_return Debug::LogWarning("m_GradeCheckParam = null");
    }

    const Answer<std::vector<int>> chosen;
    Dialog<GradePopupManager>()->Show(*m_SelectedCharaData, check.title, check.message,
                                      check.addParam, check.gradeUpLevel, chosen);
    const std::vector<int> parameters = co_await chosen;

    const std::string slots = fmt::format("{}", fmt::join(parameters, ","));
    const JSONElement reply =
        co_await UtilDugout::DBRequestGradeUp(m_SelectedCharaData, GetSelectItems(), slots);
    // The newest record has to be in place before ResetCharaGrade, or the row would show the old
    // grade again.
    m_SelectedCharaData = DugoutData::Newest(m_SelectedCharaData);
    ResetCharaGrade();
    const JSONElement effect =
        UtilJSON::GetRecord(reply.getElement("effectParam"), "addExpEffectParam");
    // With no effect to play, the grade screen is opened anew with the raised card, which also
    // loads the books again.
    if (!effect) {
        Debug::LogError("[DUG] a new grade without a result");
        co_return Owner().GetAbove<DugoutGradeUI>()->Show(m_SelectedCharaData);
    }
    co_await UtilDugout::ShowCardCompo(effect, int(CardCompo::CompoType::Grade));
    m_TrainingScene->ShowCharaDetail(m_SelectedCharaData, !m_TrainingScene->m_FromMemberList);
}

}  // namespace game

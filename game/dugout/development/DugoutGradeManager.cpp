#include "game/dugout/development/DugoutGradeManager.h"

#include <limits>

#include "engine/core/Routine.h"
#include "game/app/Debug.h"
#include "game/cards/CardCompoDialog.h"
#include "game/data/JSONElement.h"
#include "game/data/UtilJSON.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/GradeUpData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/development/DugoutTrainingScene.h"
#include "game/dugout/development/ParameterChoiceDialog.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/TextDialog.h"

namespace game {

using Dugout::DugoutData;
using engine::Answer;

COMPONENT(DugoutGradeManager)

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
    SetItems({}, 0);
    const auto loaded = [this](const JSONElement& reply) {
        const auto data = Dugout::GradeUpData::Deserializer(reply);
        const auto need = data.needExp.find(Grade() + 1);
        m_need = need == data.needExp.end() ? std::numeric_limits<int>::max() : need->second;
        std::vector<Item> books;
        for (const Dugout::Guidebook& book : data.instructionBooks) {
            books.push_back({.id = std::atoi(book.id.c_str()),
                             .name = book.name,
                             .owned = book.cnt,
                             .worth = book.exp});
        }
        SetItems(std::move(books), need == data.needExp.end() ? 0 : m_need);
    };
    UtilDugout::DBRequestGradeUpTop(Bind(this, loaded), nullptr);
}

int DugoutGradeManager::Grade() const {
    return m_SelectedCharaData->grade ? m_SelectedCharaData->grade->lv : 0;
}

Ref<DugoutCharaDataListUI> DugoutGradeManager::Row() const {
    return DugoutListManager::I()->GetCharaList(m_SelectedCharaData);
}

void DugoutGradeManager::ResetCharaGrade() {
    const auto row = Row();
    if (!row) return;
    row->SetupLimitBreak(m_SelectedCharaData->limitBreak);
    row->SetupGrade(Grade());
    row->StopGradeNowFlash();
}

std::string DugoutGradeManager::GetSelectItems() const {
    std::string counts;
    for (const Item& book : Items()) {
        counts += (counts.empty() ? "" : ",") + std::to_string(book.chosen);
    }
    return counts;
}

void DugoutGradeManager::OnChosen() {
    if (IsFull()) return CheckGuideBook();
    ResetCharaGrade();
}

/// Shows the next grade on the card.
void DugoutGradeManager::CheckGuideBook() {
    const auto checked = [this](const JSONElement& reply) {
        const auto row = Row();
        if (!row) return;
        row->SetupGrade(DugoutGradeCheckResponse(reply, Grade(), false).gradeLevel);
        row->StartGradeNowFlash();
    };
    UtilDugout::DBRequestGradeUpCheck(m_SelectedCharaData, GetSelectItems(), Bind(this, checked),
                                      nullptr);
}

void DugoutGradeManager::OnClickOmakaseButton() {
    const auto recommended = [this](const JSONElement& reply) {
        ResetCharaGrade();
        TakeRecommends(reply);
        ShowChoice();
        CheckGuideBook();
    };
    UtilDugout::DBRequestGradeRecommend(m_SelectedCharaData, Bind(this, recommended), nullptr);
}

void DugoutGradeManager::OnClickGradeUpButton() {
    GuiSoundHelper::PlayOKSound();
    StartRoutine(GradeUp(false));
}

void DugoutGradeManager::OnClickMultipleGradeUpButton() {
    StartRoutine(GradeUp(true));
}

Routine DugoutGradeManager::GradeUp(bool isMultiple) {
    // However this ends, books for many grades aren't left for the next one.
    std::optional<Hold> books;
    if (isMultiple) {
        books.emplace(Bind(this, &DugoutGradeManager::ClearChoice));
        ResetCharaGrade();
        ClearChoice();
        const Answer<JSONElement> recommended;
        UtilDugout::DBRequestMultipleGradeUpRecommend(m_SelectedCharaData, recommended, nullptr);
        const JSONElement advice = co_await recommended;
        TakeRecommends(advice);
    }
    const Answer<JSONElement> checked;
    UtilDugout::DBRequestGradeUpCheck(m_SelectedCharaData, GetSelectItems(), checked, nullptr);
    const JSONElement checkReply = co_await checked;
    const DugoutGradeCheckResponse check(checkReply, Grade(), isMultiple);

    std::string text;
    for (const Item& book : Items()) {
        if (book.chosen > 0) text += fmt::format("{}: {}\n", book.name, book.chosen);
    }
    const std::string title =
        fmt::format("グレード{}→{}に強化", Grade(), Grade() + check.gradeUpLevel);
    const Answer<int> agreed;
    Dialog<YesDialog>()->Show(title, text + "\n消費しますがよろしいですか？", agreed, true);
    if (co_await agreed != UtilUIDialogBase::YES) co_return;

    const Answer<std::vector<int>> chosen;
    Dialog<GradePopupManager>()->Show(*m_SelectedCharaData, check.title, check.message,
                                      check.addParam, check.gradeUpLevel, chosen, nullptr);
    const std::vector<int> parameters = co_await chosen;

    std::string parameterIds;
    for (const int parameter : parameters) {
        parameterIds += (parameterIds.empty() ? "" : ",") + std::to_string(parameter);
    }
    const Answer<JSONElement> done;
    UtilDugout::DBRequestGradeUp(m_SelectedCharaData, GetSelectItems(), parameterIds, done,
                                 nullptr);
    const JSONElement reply = co_await done;
    const JSONElement effect = reply.getElement("effectParam").getElement("addExpEffectParam");
    if (!effect) {
        Debug::LogError("[DUG] a new grade without a result");
        co_return;
    }
    const Answer<> played;
    UtilDugout::ShowCardCompo(effect, int(CardCompo::CompoType::Grade), played);
    co_await played;
    FinishAnimationCallBack();
}

void DugoutGradeManager::FinishAnimationCallBack() {
    const auto now = DugoutData::topData->memberData.GetCharaData(m_SelectedCharaData->id);
    m_TrainingScene->ShowCharaDetail(now ? now : m_SelectedCharaData,
                                     !m_TrainingScene->m_FromMemberList);
}

}  // namespace game

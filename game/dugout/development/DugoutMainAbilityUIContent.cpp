#include "game/dugout/development/DugoutMainAbilityUIContent.h"

#include "engine/core/Routine.h"
#include "game/app/Debug.h"
#include "game/cards/CardCompoDialog.h"
#include "game/data/JSONElement.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/GradeUpData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/development/DugoutMainAbilityUI.h"
#include "game/dugout/development/DugoutSubAbilityMagazineSet.h"
#include "game/dugout/development/MainAbilityButton.h"
#include "game/dugout/lists/DugoutCharaDataListUI.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/TextDialog.h"

namespace game {

using Dugout::DugoutData;
using engine::Answer;

COMPONENT(DugoutMainAbilityUIContent)

void DugoutMainAbilityUIContent::Show(const Dugout::Chara& card,
                                      const Ref<DugoutMainAbilityUI>& screen) {
    m_SelectedCharaData = card;
    m_MainAbilityUI = screen;
    SetItems({}, m_MaxMainAbiExp);
    MainAbiTopLoad();
}

void DugoutMainAbilityUIContent::MainAbiTopLoad() {
    const auto loaded = [this](const JSONElement& reply) {
        const auto data = Dugout::MainAbilityData::Deserializer(reply);
        std::vector<Item> magazines;
        DugoutData::topData->subAbMagsCnt = 0;
        for (const auto& magazine : data.subAbiMagazines) {
            magazines.push_back({.id = magazine.id,
                                 .name = magazine.name,
                                 .owned = magazine.cnt,
                                 .worth = data.GetSubabiEXP(int(magazines.size())),
                                 .rank = magazine.GetSubAbiRank()});
            DugoutData::topData->subAbMagsCnt += magazine.cnt;
        }
        const size_t count = magazines.size();
        SetItems(std::move(magazines), m_MaxMainAbiExp);
        DugoutSubAbilityMagazineSet::FitScroll(*m_SubAbilityScrollView, count);
    };
    UtilDugout::DBRequestSubAbilityMagazineList(Bind(this, loaded), nullptr);
}

/// The card shows the next level once that is certain.
void DugoutMainAbilityUIContent::OnSum() {
    constexpr Colour GREY{0.3f, 0.3f, 0.3f};
    m_GaugeLabel->SetText(fmt::format("{}%", std::min(Sum(), m_MaxMainAbiExp)));
    m_GaugeLabel->SetColour(IsFull() ? Colour{0.78f, 0.22f, 0.18f} : GREY);
    const auto row = m_MainAbilityUI->GetBaseChara();
    if (!row) return;
    row->SetupAbiLevel(m_SelectedCharaData->abLv + (IsFull() ? 1 : 0));
    if (IsFull()) {
        row->StartAbilityFlash();
    } else {
        row->StopAbilityFlash();
    }
}

std::string DugoutMainAbilityUIContent::GetSelectItems() const {
    std::string materials;
    for (const Item& magazine : Items()) {
        if (magazine.chosen == 0) continue;
        materials +=
            fmt::format("{}{}:{}", materials.empty() ? "" : ",", magazine.id, magazine.chosen);
    }
    return materials;
}

void DugoutMainAbilityUIContent::OnClickOmakaseButton() {
    const auto recommended = [this](const JSONElement& reply) {
        TakeRecommends(reply);
        ShowChoice();
    };
    UtilDugout::DBRequestMainAbiRecommend(m_SelectedCharaData, Bind(this, recommended), nullptr);
}

void DugoutMainAbilityUIContent::OnClickMainAbiButton() {
    GuiSoundHelper::PlayOKSound();
    StartRoutine(Strengthen());
}

std::string DugoutMainAbilityUIContent::QuestionText(int rate) const {
    constexpr int LAST_COMMON_RANK = 6;
    std::string text;
    for (const Item& magazine : Items()) {
        if (magazine.chosen == 0) continue;
        const std::string line = fmt::format("{} : {}\n", magazine.name, magazine.chosen);
        text += magazine.rank > LAST_COMMON_RANK ? "[ff0000]" + line + "[-]" : line;
    }
    text += "\n消費しますがよろしいですか？";
    if (rate < m_MaxMainAbiExp) {
        text += "\n\n[ff0000]強化成功率が100%未満です\n強化に失敗する可能性があります[-]";
    }
    return text;
}

Routine DugoutMainAbilityUIContent::Strengthen() {
    int rate = 0;
    for (const Item& magazine : Items()) rate += magazine.rank * magazine.chosen;
    rate = std::min(rate, m_MaxMainAbiExp);
    const Answer<int> agreed;
    Dialog<YesDialog>()->Show(fmt::format("強化成功率{}%", rate), QuestionText(rate), agreed, true);
    if (co_await agreed != UtilUIDialogBase::YES) co_return;

    const Answer<JSONElement> done;
    UtilDugout::DBRequestCompoAbility(m_SelectedCharaData, GetSelectItems(), done, nullptr);
    const JSONElement reply = co_await done;
    if (const auto now = DugoutData::topData->memberData.GetCharaData(m_SelectedCharaData->id)) {
        m_SelectedCharaData = now;
    }
    m_MainAbilityUI->SetupBaseChara(m_SelectedCharaData);
    ClearChoice();
    const JSONElement effect = reply.getElement("effectParam").getElement("addExpEffectParam");
    if (!effect) {
        Debug::LogError("[DUG] a main ability without a result");
        co_return MainAbiTopLoad();
    }
    const Answer<> played;
    UtilDugout::ShowCardCompo(effect, int(CardCompo::CompoType::MainAbility), played);
    co_await played;
    m_MainAbilityUI->ShowFooter();
    FinishAnimationCallBack(effect);
}

void DugoutMainAbilityUIContent::FinishAnimationCallBack(const JSONElement& effect) {
    bool& isMost = DugoutData::topData->isMaxMainAblilityLevel;
    if (effect.ContainsKey("maxAbilityLv")) {
        isMost = m_SelectedCharaData->abLv >= effect.getValueInt("maxAbilityLv");
    }
    if (!isMost) return MainAbiTopLoad();
    MainAbilityButton::TellMost(true, Bind(m_MainAbilityUI.Get(), [screen = m_MainAbilityUI](int) {
                                    screen->GobackScene();
                                }));
}

}  // namespace game

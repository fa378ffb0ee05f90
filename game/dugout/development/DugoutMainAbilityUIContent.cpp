/*
 * Raises a card's main ability by spending magazines, and may be tried before success is certain.
 * Show ties the content to its screen, MainAbiTopLoad fills the gauge with the magazines in stock,
 * and OnSum carries the gauge over to the label and the card's row. OnClickMainAbiButton asks for
 * consent, sends the choice and shows the result. Then it loads the magazines again for another
 * try, or leaves through the screen when the ability can't go further.
 */
#include "game/dugout/development/DugoutMainAbilityUIContent.h"

#include "game/app/Debug.h"
#include "game/cards/CardCompoDialog.h"
#include "game/data/UtilJSON.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/GradeUpData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/development/DugoutMainAbilityUI.h"
#include "game/dugout/development/DugoutSubAbilityMagazineSet.h"
#include "game/dugout/development/MainAbilityButton.h"
#include "game/dugout/lists/DugoutCharaDataListUI.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/TextDialog.h"

namespace game {

using Dugout::DugoutData;
using engine::Answer;

COMPONENT(DugoutMainAbilityUIContent)

void DugoutMainAbilityUIContent::Show(const Dugout::Chara& card,
                                      const Ref<DugoutMainAbilityUI>& screen) {
    // Card and screen are set before the gauge gets its items, because OnSum reads both.
    m_SelectedCharaData = card;
    m_MainAbilityUI = screen;
    SetItems({}, m_MaxMainAbiExp);
    StartRoutine(MainAbiTopLoad());
}

Routine DugoutMainAbilityUIContent::MainAbiTopLoad() {
    const JSONElement reply = co_await UtilDugout::DBRequestSubAbilityMagazineList();
    const auto data = Dugout::MainAbilityData::Deserializer(reply);
    std::vector<Item> magazines;
    // Counted anew with each load: 3 and 2 copies make 5. This routine runs after each try, so
    // without the reset the former stock would be added again.
    DugoutData::topData->subAbMagsCnt = 0;
    for (const auto& magazine : data.subAbiMagazines) {
        // The size before the push is the place of this magazine, 0 for the first, so its worth
        // follows from its place in the reply, not from its id or rank.
        magazines.push_back({.id = magazine.id,
                             .name = magazine.name,
                             .owned = magazine.cnt,
                             .worth = data.GetSubabiEXP(int(magazines.size())),
                             .rank = magazine.GetSubAbiRank()});
        DugoutData::topData->subAbMagsCnt += magazine.cnt;
    }
    // Taken before the move, after which the vector's size can't be relied on.
    const size_t count = magazines.size();
    SetItems(std::move(magazines), m_MaxMainAbiExp);
    DugoutSubAbilityMagazineSet::FitScroll(*m_SubAbilityScrollView, count);
}

/// The card shows the next level once that is certain.
void DugoutMainAbilityUIContent::OnSum() {
    constexpr Colour GREY{0.3f, 0.3f, 0.3f};
    // The label stops at 100%: a sum of 130 still reads "100%".
    m_GaugeLabel->SetText(fmt::format("{}%", std::min(Sum(), m_MaxMainAbiExp)));
    m_GaugeLabel->SetColour(IsFull() ? Colour{0.78f, 0.22f, 0.18f} : GREY);
    const auto row = m_MainAbilityUI->GetBaseChara();
    if (!row) return;
    // A card of level 4 shows 5 while the gauge is full, and 4 again once a magazine is taken
    // back.
    row->SetupAbiLevel(m_SelectedCharaData->abLv + (IsFull() ? 1 : 0));
    if (IsFull()) {
        row->StartAbilityFlash();
    } else {
        row->StopAbilityFlash();
    }
}

// Pairs of id and count, with magazines that aren't chosen left out: two of id 11 and one of id 14
// give "11:2,14:1".
std::string DugoutMainAbilityUIContent::GetSelectItems() const {
    std::string materials;
    for (const Item& magazine : Items()) {
        if (magazine.chosen == 0) continue;
        materials +=
            fmt::format("{}{}:{}", materials.empty() ? "" : ",", magazine.id, magazine.chosen);
    }
    return materials;
}

Routine DugoutMainAbilityUIContent::OnClickOmakaseButton() {
    const JSONElement advice = co_await UtilDugout::DBRequestMainAbiRecommend(m_SelectedCharaData);
    TakeRecommends(advice);
    ShowChoice();
    if (Sum() == 0) Tell("おまかせ", "使えるマガジンがありません。");
}

std::string DugoutMainAbilityUIContent::QuestionText(int rate) const {
    constexpr int LAST_COMMON_RANK = 6;
    std::string text;
    for (const Item& magazine : Items()) {
        if (magazine.chosen == 0) continue;
        const std::string line = fmt::format("{} : {}\n", magazine.name, magazine.chosen);
        // Magazines of rank 7 and up are written in red, so the player notices them before he
        // agrees to spend them.
        text += magazine.rank > LAST_COMMON_RANK ? "[ff0000]" + line + "[-]" : line;
    }
    text += "\n消費しますがよろしいですか？";
    // The rate comes in already capped, so this warning is left out at exactly 100.
    if (rate < m_MaxMainAbiExp) {
        text += "\n\n[ff0000]強化成功率が100%未満です\n強化に失敗する可能性があります[-]";
    }
    return text;
}

Routine DugoutMainAbilityUIContent::OnClickMainAbiButton() {
    int rate = 0;
    // Rank times count, added up: two of rank 6 and one of rank 8 make 20%. Thirty of rank 4 make
    // 120, which the next step cuts to 100.
    for (const Item& magazine : Items()) rate += magazine.rank * magazine.chosen;
    rate = std::min(rate, m_MaxMainAbiExp);
    const Answer<int> agreed;
    Dialog<YesDialog>()->Show(fmt::format("強化成功率{}%", rate), QuestionText(rate), agreed, true);
    if (co_await agreed != UtilUIDialogBase::YES) co_return;

    const JSONElement reply =
        co_await UtilDugout::DBRequestCompoAbility(m_SelectedCharaData, GetSelectItems());
    // The choice may be cleared only after GetSelectItems has written it into the request. The new
    // card comes before that, since OnSum takes the level it shows from this record.
    m_SelectedCharaData = DugoutData::Newest(m_SelectedCharaData);
    m_MainAbilityUI->SetupBaseChara(m_SelectedCharaData);
    ClearChoice();
    const JSONElement effect =
        UtilJSON::GetRecord(reply.getElement("effectParam"), "addExpEffectParam");
    // Without an effect there is nothing to play; the magazines are loaded again so that the
    // player can go on.
    if (!effect) {
        Debug::LogError("[DUG] a main ability without a result");
        co_return co_await MainAbiTopLoad();
    }
    co_await UtilDugout::ShowCardCompo(effect, int(CardCompo::CompoType::MainAbility));
    m_MainAbilityUI->ShowFooter();

    // A reference into the shared top data, so the assignment below changes it for other readers
    // too. If the effect has no "maxAbilityLv", the former value decides.
    bool& isMost = DugoutData::topData->isMaxMainAblilityLevel;
    if (effect.ContainsKey("maxAbilityLv")) {
        isMost = m_SelectedCharaData->abLv >= effect.getValueInt("maxAbilityLv");
    }
    if (!isMost) co_return co_await MainAbiTopLoad();
    // Awaited, so the screen doesn't change before the notice is done.
    co_await MainAbilityButton::TellMost(true);
    m_MainAbilityUI->GobackScene();
}

}  // namespace game

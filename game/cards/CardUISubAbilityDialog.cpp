/*
 * Lets the player browse a card's sub abilities and forget one. Setup has to hand over the record
 * before Show runs. Show then drives the whole exchange: it opens the list, waits for the dialog
 * to close and acts on the answer. Meanwhile the click handlers switch between list and details,
 * and leave YES or NONE in m_nSelectNo before they close the dialog. The ability whose details
 * were read last is kept in m_SelectedSubAbilityData, and that is the one to be forgotten.
 */
#include "game/cards/CardUISubAbilityDialog.h"

#include <algorithm>

#include "game/data/JSONElement.h"
#include "game/data/UtilJSON.h"
#include "game/dugout/data/CharaData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(CardUISubAbilityDialog)

bool CardUISubAbilityDialog::HasSubAbility(const Dugout::CharaData& charaData) {
    // An id of 0 marks an empty slot, so {0, 0, 512} counts as having one, while {0, 0} and an
    // empty list don't.
    return std::ranges::any_of(charaData.SubabilityIds, [](int id) { return id != 0; });
}

Routine CardUISubAbilityDialog::Show(Action onForgotten) {
    // A missing record gets the same message as a card without abilities. The callback doesn't run
    // on this way out, nor when the player closes the list.
    if (!m_Data || !HasSubAbility(*m_Data)) {
        Tell("サブアビリティ", "サブアビリティを習得していません");
        co_return;
    }
    ShowSelectView();
    while (true) {
        // Each round needs its own answer. A "no" to the question below opens the dialog again,
        // and since ShowSelectView ran before the loop, it comes back with the details still
        // showing.
        const engine::Answer<int> decided;
        SetCloseCallback(decided);
        PlayInAnimation(nullptr);
        if (co_await decided != YES) co_return;
        const std::string question = "本当に" + m_SelectedSubAbilityData.name + "を忘れますか？";
        if (co_await AskYesNo("忘れる", question)) break;
    }
    co_await UtilDugout::DBRequestForgetSubAbility_FromCardDetailUI(m_Data,
                                                                    m_SelectedSubAbilityData);
    co_await Tell("忘れる", m_SelectedSubAbilityData.name + "を忘れました。");
    onForgotten();
}

void CardUISubAbilityDialog::SwitchView(DialogViewType type, int frameHeight) {
    m_ViewType = type;
    m_SelectViewparent->SetActive(type == DialogViewType::SELECT);
    m_DetailViewParent->SetActive(type == DialogViewType::DETAIL);
    ResizeDialogAndAdjust(*m_BasePosition, *m_Frame, frameHeight);
}

void CardUISubAbilityDialog::ShowSelectView() {
    // Three learnt abilities give 3 * 95 + 100 = 385. The height comes from currentSubabilityNum
    // but the rows from the ids that aren't 0, so the two have to agree for the frame to fit.
    SwitchView(DialogViewType::SELECT,
               m_Data->currentSubabilityNum * BUTTON_INTERVAL + FRAME_HEIGHT_BASE);
    int row = 0;
    for (size_t i = 0; i < m_AbilityLabelArray.size(); ++i) {
        const auto& label = m_AbilityLabelArray[i];
        const Ref<Node> button = label->Owner().Parent();
        // There may be more labels than slots, so the length is tested before the id is read. The
        // names are read with the same index and must reach as far as the ids.
        const bool learnt = i < m_Data->SubabilityIds.size() && m_Data->SubabilityIds[i] != 0;
        button->SetActive(learnt);
        if (!learnt) continue;
        label->SetText(m_Data->SubabilityNames[i]);
        // Empty slots leave no gaps.
        const float y = -static_cast<float>(FRAME_HEIGHT_BASE / 2 + BUTTON_INTERVAL / 2 +
                                            BUTTON_INTERVAL * row++);
        // Integer halves make the first row 50 + 47 = 97 below the origin, the next ones 192 and
        // 287. With ids {7, 0, 9}, slot 2 lands in the second row.
        button->SetLocalPosition({0, y, 0});
    }
}

void CardUISubAbilityDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    // The number is the slot, not the visible row, and at() throws if there is no such slot.
    StartRoutine(ShowDetailView(m_Data->SubabilityIds.at(static_cast<size_t>(nNum))));
}

Routine CardUISubAbilityDialog::ShowDetailView(int abilityId) {
    const JSONElement reply = co_await UtilDugout::DBRequestShowSubAbility(abilityId);
    Dugout::SubAbility subAbility;
    UtilJSON::Deserialize(subAbility, reply.getElement("subAbility"));
    CallbackOnDeserializeSubAbility(subAbility);
}

void CardUISubAbilityDialog::CallbackOnDeserializeSubAbility(
    const Dugout::SubAbility& subAbilityData) {
    // Kept as a copy, because Show needs the name and the data after the dialog has closed.
    m_SelectedSubAbilityData = subAbilityData;
    SwitchView(DialogViewType::DETAIL, ABILITY_DETAIL_FRAME_HEIGHT);
    m_AbilityName->SetText(subAbilityData.name);
    constexpr int mostStars = 9;
    std::string stars;
    for (int i = 0; i < std::min(subAbilityData.star, mostStars); ++i) stars += "★";
    m_Rarity->SetText(stars);
    m_Effect->SetText(subAbilityData.effectText);
    m_Trigger->SetText(subAbilityData.triggerText);
    m_Caution->SetText(
        fmt::format("一人の{0}につき、習得できるサブアビリティは最大{1}つです。すでに{1}"
                    "つ習得済みで、さらに新た"
                    "なサブアビリティを習得したい場合には、習得済みのサブアビリティのうち、いずれか"
                    "を忘れる必要が"
                    "あります。",
                    m_Data->IsMascot() ? "マスコット" : "選手", m_Data->maxSubabilityNum));
}

void CardUISubAbilityDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    // Going back to the list neither closes the dialog nor sets an answer, so Show keeps waiting.
    if (m_ViewType == DialogViewType::DETAIL) return ShowSelectView();
    m_nSelectNo = NONE;
    PlayOutAnimation(nullptr);
}

void CardUISubAbilityDialog::OnClickMisc(const Ref<Node>& obj) {
    // The button is known by its node's name: without "Forget" in it, a press does nothing.
    if (obj->Name().find("Forget") == std::string::npos) return;
    GuiSoundHelper::PlayOKSound();
    m_nSelectNo = YES;
    PlayOutAnimation(nullptr);
}

}  // namespace game

#include "game/cards/CardUISubAbilityDialog.h"

#include <algorithm>

#include "game/data/JSONElement.h"
#include "game/data/UtilJSON.h"
#include "game/dugout/data/CharaData.h"
#include "game/dugout/data/DugoutCalls.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"

namespace game {

COMPONENT(CardUISubAbilityDialog)

bool CardUISubAbilityDialog::HasSubAbility(const Dugout::CharaData& charaData) {
    return std::ranges::any_of(charaData.SubabilityIds, [](int id) { return id != 0; });
}

void CardUISubAbilityDialog::Show(CloseCallback closeCallback, Action finishForgetCallback) {
    if (!m_Data || !HasSubAbility(*m_Data)) {
        Dialog<InfomationDialog>()->Show(
            "サブアビリティ", "サブアビリティを習得していません",
            [closeCallback = std::move(closeCallback)](int) {
                if (closeCallback) closeCallback(0);
            },
            true);
        return;
    }
    m_cCloseCallback = std::move(closeCallback);
    m_FinishForgetCallback = std::move(finishForgetCallback);
    ShowSelectView();
    PlayInAnimation(nullptr);
}

void CardUISubAbilityDialog::SwitchView(DialogViewType type, int frameHeight) {
    m_ViewType = type;
    m_SelectViewparent->SetActive(type == DialogViewType::SELECT);
    m_DetailViewParent->SetActive(type == DialogViewType::DETAIL);
    ResizeDialogAndAdjust(*m_BasePosition, *m_Frame, frameHeight);
}

void CardUISubAbilityDialog::ShowSelectView() {
    SwitchView(DialogViewType::SELECT,
               m_Data->currentSubabilityNum * BUTTON_INTERVAL + FRAME_HEIGHT_BASE);
    int row = 0;
    for (size_t i = 0; i < m_AbilityLabelArray.size(); ++i) {
        const auto& label = m_AbilityLabelArray[i];
        const Ref<Node> button = label->Owner().Parent();
        const bool learnt = i < m_Data->SubabilityIds.size() && m_Data->SubabilityIds[i] != 0;
        button->SetActive(learnt);
        if (!learnt) continue;
        label->SetText(m_Data->SubabilityNames[i]);
        // Empty slots leave no gaps.
        const float y = -static_cast<float>(FRAME_HEIGHT_BASE / 2 + BUTTON_INTERVAL / 2 +
                                            BUTTON_INTERVAL * row++);
        button->SetLocalPosition({0, y, 0});
    }
}

void CardUISubAbilityDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    ShowDetailView(m_Data->SubabilityIds.at(static_cast<size_t>(nNum)));
}

void CardUISubAbilityDialog::ShowDetailView(int abilityId) {
    DugoutCalls::RequestShowSubAbility(abilityId,
                                       Bind(this,
                                            [this](const JSONElement& reply) {
                                                Dugout::SubAbility subAbility;
                                                UtilJSON::Deserialize(
                                                    subAbility, reply.getElement("subAbility"));
                                                CallbackOnDeserializeSubAbility(subAbility);
                                            }),
                                       nullptr);
}

void CardUISubAbilityDialog::CallbackOnDeserializeSubAbility(
    const Dugout::SubAbility& subAbilityData) {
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
    if (m_ViewType == DialogViewType::DETAIL) return ShowSelectView();
    PlayOutAnimation(nullptr);
}

void CardUISubAbilityDialog::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name().find("Forget") == std::string::npos) return;
    GuiSoundHelper::PlayOKSound();
    m_cCloseCallback = [this](int) { AskWhetherToForget(); };
    PlayOutAnimation(nullptr);
}

void CardUISubAbilityDialog::AskWhetherToForget() {
    Dialog<YesNoDialog2016>()->Show("忘れる",
                                    "本当に" + m_SelectedSubAbilityData.name + "を忘れますか？",
                                    Bind(this,
                                         [this](int answer) {
                                             if (answer == YES) return CallbackOnAcceptForget();
                                             m_cCloseCallback = nullptr;
                                             PlayInAnimation(nullptr);
                                         }),
                                    true);
}

void CardUISubAbilityDialog::CallbackOnAcceptForget() {
    const auto forgotten = [this](const JSONElement&) {
        Dialog<InfomationDialog>()->Show("忘れる", m_SelectedSubAbilityData.name + "を忘れました。",
                                         Bind(this,
                                              [this](int) {
                                                  const Action callback = m_FinishForgetCallback;
                                                  if (callback) callback();
                                              }),
                                         true);
    };
    DugoutCalls::RequestForgetSubAbility(m_Data, m_SelectedSubAbilityData, Bind(this, forgotten),
                                         nullptr);
}

}  // namespace game

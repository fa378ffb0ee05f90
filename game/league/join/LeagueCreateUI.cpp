/*
 * Collects the entries for a new league, checks them and hands them to the dialog that founds it.
 * The inputs are cleaned whenever they change, so the checks work on cleaned text. A click is
 * offered to the emblem carousels first and then means either deciding or choosing the type.
 * Nothing is sent to the server from here.
 */
#include "game/league/join/LeagueCreateUI.h"

#include "game/data/NumberText.h"
#include "game/league/LeagueNotJoinedMenuScene.h"
#include "game/league/data/LeagueText.h"
#include "game/league/join/LeagueCreateDialog.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueCreateUI)

void LeagueCreateUI::OnWake() {
    LeagueView::OnWake();
    m_LeagueName->onChange.Add(this, &LeagueCreateUI::OnLineChanged);
    m_LeagueRecruitConditionInput->onChange.Add(this, &LeagueCreateUI::OnLineChanged);
    m_LeagueIntroduction->onChange.Add(this, &LeagueCreateUI::OnIntroductionChanged);
}

// Serves both the name and the level, so it takes the input from the node that changed.
void LeagueCreateUI::OnLineChanged(const Ref<Node>& input) {
    const auto changed = input->Get<TextInput>();
    changed->SetValue(LeagueText::CleanLine(changed->Value()));
}

void LeagueCreateUI::OnIntroductionChanged() {
    m_LeagueIntroduction->SetValue(LeagueText::CleanText(m_LeagueIntroduction->Value()));
}

void LeagueCreateUI::Show() {
    LeagueView::Show();
    m_LeagueTypeLabel->SetText(League::LeagueTypeName(m_LeagueType));
    m_IconSelecter->Setup();
}

void LeagueCreateUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    SceneOf<LeagueNotJoinedMenuScene>()->ChangeMainView(LeagueNotJoinedMenuScene::MAIN_VIEW::MAIN);
}

void LeagueCreateUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    if (m_IconSelecter->OnClick(obj->Name())) return;
    // Whatever isn't the decide button opens the choice of type, so a further button needs a
    // branch of its own.
    obj->Name() == "DecideButton" ? OnClickDecideButton() : OnClickLeagueTypeButton();
}

void LeagueCreateUI::OnClickLeagueTypeButton() {
    const auto choose = [this](int type) {
        // Closed without a choice: the type stays as it was.
        if (type == UtilUIDialogBase::NONE) return;
        m_LeagueType = type;
        m_LeagueTypeLabel->SetText(League::LeagueTypeName(type));
    };
    Dialog<LeagueTypeSelectDialog>()->Show(Bind(this, choose));
}

void LeagueCreateUI::OnClickDecideButton() {
    if (m_LeagueRecruitConditionInput->Value().empty()) {
        // Written into the input, not just assumed, so that the player sees the level he gets. It
        // is the lowest that the validation lets pass.
        m_LeagueRecruitConditionInput->SetValue("10");
    }
    // Must come before the level is read below: that result is dereferenced unchecked, and only
    // the validation makes sure that the text is a number.
    if (!LeagueCreateValidation()) return;
    Dialog<LeagueCreateDialog>()->Show(
        *this,
        {.name = LeagueText::OneLine(m_LeagueName->Value()),
         .condition = *NumberText::ReadInteger<int32_t>(m_LeagueRecruitConditionInput->Value()),
         .type = m_LeagueType,
         .introduction = m_LeagueIntroduction->Value(),
         .emblem = m_IconSelecter->Chosen()});
}

// Checks name, introduction and level in this order and stops at the first fault, so the player is
// told of one at a time.
bool LeagueCreateUI::LeagueCreateValidation() const {
    constexpr size_t longestIntroduction = 120;
    constexpr int lowestLevel = 10;
    const auto refuse = [](std::string_view why, const char* title = "オリジナルリーグ創設") {
        Tell(title, std::string(why));
        return false;
    };
    const std::string& name = m_LeagueName->Value();
    if (const std::string_view fault = LeagueText::NameFault(name); !fault.empty()) {
        // Only a name of nothing but spaces, and not too long, gets the other title. An empty or
        // overlong one keeps the usual title.
        const bool isBlank = !name.empty() && LeagueText::Length(name) <= LeagueText::LongestName &&
                             LeagueText::IsOnlySpaces(name);
        return refuse(fault, isBlank ? "リーグ名編集" : "オリジナルリーグ創設");
    }
    const std::string& introduction = m_LeagueIntroduction->Value();
    if (LeagueText::Length(introduction) > longestIntroduction) {
        return refuse("リーグ紹介は120文字以内で入力してください");
    }
    if (introduction.empty()) return refuse("リーグ紹介を入力してください");
    const auto level = NumberText::ReadInteger<int32_t>(m_LeagueRecruitConditionInput->Value());
    if (!level) return refuse("加入条件は数字で入力してください");
    // 9 is refused and 10 passes.
    if (*level < lowestLevel) return refuse("加入条件は10以上で入力してください");
    return true;
}

}  // namespace game

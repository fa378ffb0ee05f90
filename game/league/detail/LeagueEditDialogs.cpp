/*
 * Lets the player edit the league's name, introduction, lowest level and type, one dialog for
 * each. Show() keeps the detail screen, lets Setup() prepare the input and opens the dialog. Typed
 * text is cleaned at each change and checked once the player decides; what passes goes to the
 * server through m_DetailUI->Change(). The type dialog has nothing to check and sends the choice
 * directly.
 */
#include "game/league/detail/LeagueEditDialogs.h"

#include "game/data/NumberText.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/league/detail/LeagueDetailUI.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueNameEditDialog)
COMPONENT(LeagueIntroductionEditDialog)
COMPONENT(LeagueRecruitConditionEditDialog)
COMPONENT(LeagueTypeEditDialog)
COMPONENT(LeagueRecruitConditionSelectDialog)

using League::LeagueData;

void LeagueEditDialog::Show(LeagueDetailUI& detailUI) {
    // Set before anything else, as the handlers below use m_DetailUI without testing it.
    m_DetailUI = &detailUI;
    Setup();
    Open();
}

void LeagueInputDialog::OnWake() {
    LeagueEditDialog::OnWake();
    m_Input->onChange.Add(this, &LeagueInputDialog::OnInputChanged);
}

void LeagueInputDialog::OnInputChanged() {
    m_Input->SetValue(Clean(m_Input->Value()));
}

void LeagueInputDialog::OnClickMisc(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    // Closed before the input is checked, so a handler that finds a fault has to open the dialog
    // again itself, as Refuse() does.
    Close(NONE);
    OnClickDecideButton();
}

// Started on m_DetailUI because this dialog is closed by then. The strings are taken by value
// since they must outlive the caller while the routine waits. Open() is used rather than Show(),
// so Setup() doesn't replace what was typed.
Routine LeagueInputDialog::Refuse(std::string title, std::string fault) {
    co_await Tell(title, fault);
    Open();
}

// Name

void LeagueNameEditDialog::Setup() {
    m_Input->SetPlaceholder(LeagueData::Top().guildInfo.Name());
}

std::string LeagueNameEditDialog::Clean(const std::string& typed) const {
    return LeagueText::CleanLine(typed);
}

void LeagueNameEditDialog::OnClickDecideButton() {
    // The form that is checked is also the one that is sent.
    const std::string name = LeagueText::OneLine(m_Input->Value());
    if (const std::string_view fault = LeagueText::NameFault(name); !fault.empty()) {
        Tell("リーグ名編集", std::string(fault));
        return;
    }
    m_DetailUI->Change(LeagueUtil::DBRequsetLeagueNameEdit(name));
}

// Introduction

void LeagueIntroductionEditDialog::Setup() {
    const std::string introduction = LeagueData::Top().guildInfo.Introduction();
    m_Input->SetValue(introduction);
    m_Input->SetPlaceholder(introduction);
}

std::string LeagueIntroductionEditDialog::Clean(const std::string& typed) const {
    return LeagueText::CleanText(typed);
}

void LeagueIntroductionEditDialog::OnClickDecideButton() {
    constexpr size_t longest = 120;
    const std::string text = LeagueText::WithMarks(m_Input->Value());
    // Counted on the text as it will be sent: 120 characters pass, 121 are refused.
    if (LeagueText::Length(text) > longest) {
        m_DetailUI->StartRoutine(Refuse("紹介文編集", "リーグ紹介は120文字以内で入力してください"));
    } else if (text.empty()) {
        m_DetailUI->StartRoutine(Refuse("オリジナルリーグ創設", "リーグ紹介を入力してください"));
    } else {
        // Goes through the detail screen for the same reason as Refuse(): this dialog is already
        // closed.
        const auto again = Bind(this, [this] { m_DetailUI->StartRoutine(OpenAgain()); });
        m_DetailUI->Change(LeagueUtil::DBRequsetLeagueIntroductionEdit(text, again));
    }
}

/// Over what the server has: it may have taken the new text, and only its answer got lost.
Routine LeagueIntroductionEditDialog::OpenAgain() {
    const auto open = Bind(this, [this] { Open(); });
    co_await LeagueUtil::DBRequestLeagueTopData().OrElse(open);
    m_DetailUI->Show();
    open();
}

// The lowest level

std::string LeagueRecruitConditionEditDialog::Clean(const std::string& typed) const {
    return LeagueText::CleanText(typed);
}

void LeagueRecruitConditionEditDialog::OnClickDecideButton() {
    constexpr int lowest = 10;
    const auto level = NumberText::ReadInteger<int32_t>(m_Input->Value());
    // The order matters, as level may be read only once it is known to hold a number. A 9 is too
    // low; 10 passes unless it is the present condition.
    const char* fault = !level            ? "加入条件は数字で入力して下さい"
                        : *level < lowest ? "加入条件は10以上で入力して下さい"
                        : *level == LeagueData::Top().guildInfo.Condition()
                            ? "加入条件が変更されていません"
                            : nullptr;
    if (fault) {
        m_DetailUI->StartRoutine(Refuse("加入条件", fault));
    } else {
        m_DetailUI->Change(LeagueUtil::DBRequsetLeagueRecruitConditionEdit(*level));
    }
}

// What it is for

void LeagueTypeEditDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    Close(nNum);
    // Picking the type that the league already has only closes the dialog, without a request.
    if (nNum != LeagueData::Top().guildInfo.Type()) {
        m_DetailUI->Change(LeagueUtil::DBRequsetLeagueTypeEdit(nNum));
    }
}

}  // namespace game

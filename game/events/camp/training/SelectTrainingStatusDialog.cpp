/*
 * Asks what a training shall improve and whether the player agrees, then shows a last dialog with
 * the price and the risks. For trainings with a choice, Show opens the parameter page, where taps
 * spend the picks until one more leads to the confirmation; the others begin at the confirmation.
 * Both pages belong to one dialog and only one is active at a time. The choice made is kept in the
 * dialog, and the caller gets the answer through the Choice that Show returns.
 */
#include "game/events/camp/training/SelectTrainingStatusDialog.h"

#include "game/events/camp/data/QuizBattingData.h"
#include "game/resources/GuiSoundHelper.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::SelectTrainingStatusDialog)
COMPONENT(QuizBatting::GoCampComfirmDialog)

namespace {

// Decides both which page comes first and whether ChoiceFor gives picks at all.
bool HasChoice(TrainingType training) {
    return training == TrainingType::SP_TRAINING || training == TrainingType::GRADE;
}

ParameterChoice::Texts NamesOf(const Dugout::CharaData& card, TrainingType training) {
    if (card.IsFielder()) return ParameterChoice::FIELDER_TYPES;
    if (card.IsPitcher()) return ParameterChoice::PITCHER_TYPES;
    // A card of this kind gets the mascots' names only for SP training; for a grade it falls
    // through to the empty texts unless it is a mascot.
    const bool isGuest = training == TrainingType::SP_TRAINING && card.IsGrzSP();
    if (card.IsMascot() || isGuest) return ParameterChoice::MASCOT_TYPES;
    return {};
}

/// What the parameters have had already.
ParameterChoice::Texts GradesOf(const Dugout::CharaData& card, TrainingType training) {
    const auto limitBreak = card.limitBreak.value_or(Dugout::CharaLimitBreak());
    const auto grade = card.grade.value_or(Dugout::GradeData());
    ParameterChoice::Texts texts;
    for (int i = 0; i < ParameterChoice::COUNT; ++i) {
        const bool isSP = training == TrainingType::SP_TRAINING;
        // Parameters are numbered from 1, but the texts from 0. An SP bonus of 2 in parameter 1
        // puts "SP2" into texts[0], a grade bonus "G2"; below 1 the text stays empty.
        const int bonus = isSP ? limitBreak.GetParam(i + 1) : grade.GetParam(i + 1);
        if (bonus < 1) continue;
        texts[i] =
            fmt::format("[{}]{}{}[-]", isSP ? "FF0000FF" : "6629FFFF", isSP ? "SP" : "G", bonus);
    }
    return texts;
}

const char* TitleOf(TrainingType training) {
    switch (training) {
        case TrainingType::SP_TRAINING:
            return "SP強化";
        case TrainingType::ABILITY:
            return "アビリティ強化";
        case TrainingType::SUB_ABILITY:
            return "サブアビリティ強化";
        case TrainingType::AWAKING:
            return "覚醒強化";
        case TrainingType::GRADE:
            return "グレード強化";
        case TrainingType::NONE:
            break;
    }
    return "";
}

/// What ends the camp without success.
std::string WarningOf(TrainingType training) {
    static constexpr const char* leaves =
        "もしくは選手管理から離れると\nキャンプをリタイアします\n";
    // The change comes first, then the common warning, and the extra lines only where a training
    // has some.
    const auto text = [](const char* change, const char* more = "") {
        return fmt::format("キャンプ中に{}\n{}{}ご注意ください", change, leaves, more);
    };
    switch (training) {
        case TrainingType::SP_TRAINING:
            return text("レベルのアップ");
        case TrainingType::ABILITY:
            return text("メインアビリティ強化");
        case TrainingType::SUB_ABILITY:
            return text("サブアビリティを変更",
                        "また、キャンプ中はペナントで\nサブアビリティを習得しません\n");
        case TrainingType::AWAKING:
            return text("覚醒強化");
        case TrainingType::GRADE:
            return text("グレード強化");
        case TrainingType::NONE:
            break;
    }
    return {};
}

}  // namespace

ParameterChoice SelectTrainingStatusDialog::ChoiceFor(const CampChara& chara,
                                                      TrainingType training) {
    constexpr int mostSP = 3;
    if (!HasChoice(training)) return {};
    const Dugout::CharaData& card = *chara.userChara;
    // A card that has had no limit break counts as level 0. At level 1 there are 3 - 1 = 2 picks
    // left for SP training, while a grade has one pick whatever the level.
    const int level = card.limitBreak ? card.limitBreak->lv : 0;
    return {NamesOf(card, training), ParameterChoice::BeforeOf(card), chara.addParam,
            training == TrainingType::GRADE ? 1 : mostSP - level};
}

CampDialog::Choice SelectTrainingStatusDialog::Show(const Chara& chara, const Camp& camp) {
    m_CampChara = chara;
    m_Training = camp->TrainingType();
    // Built anew for each opening, so that picks from an earlier card don't remain.
    m_Choice = ChoiceFor(*chara, m_Training);
    m_Title->SetText(TitleOf(m_Training));
    const std::string text = chara->confirm.Text();
    if (HasChoice(m_Training)) {
        m_SelectStatusDialog->SetActive(true);
        m_ConformDialog->SetActive(false);
        m_TrainingMessageLabel->SetText(text);
        ShowChoice();
    } else {
        SetupTrainingComfirm(text);
    }
    return Open();
}

void SelectTrainingStatusDialog::ShowChoice() {
    m_Parameters->Show(m_Choice, GradesOf(*m_CampChara->userChara, m_Training));
}

/// The tap behind the last pick leads on, so that the player sees what that one did.
void SelectTrainingStatusDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    // Checked before picking, so a tap with nothing left changes no parameter, wherever it lands.
    if (m_Choice.Left() == 0) return void(StartRoutine(LeadToComfirm()));
    m_Choice.Pick(nNum);
    ShowChoice();
}

Routine SelectTrainingStatusDialog::LeadToComfirm() {
    // Off until the confirmation has replaced the page, or another tap during the animation would
    // start this routine again.
    SetButtonEnable(false);
    // The pages are exchanged only after the dialog is out of sight, so the player doesn't see the
    // switch.
    co_await PlayAnimationByEndName("Out");
    std::string text = "以下の能力強化を選択しました\n強化してもよろしいですか？";
    // One line for each change, below the question.
    for (const auto& change : m_Choice.Changes()) text += "\n" + change;
    SetupTrainingComfirm(text);
    PlayAnimationByEndName("In", nullptr);
    SetButtonEnable(true);
}

void SelectTrainingStatusDialog::SetupTrainingComfirm(const std::string& text) {
    m_SelectStatusDialog->SetActive(false);
    m_ConformDialog->SetActive(true);
    m_TrainingComfirmStatus->SetText(text);
}

void SelectTrainingStatusDialog::OnClickMisc(const Ref<Node>& obj) {
    // Cancelling takes the same way as closing the dialog.
    if (obj->Name() == "TrainingComfirmCancel") return OnClickClose(obj);
    if (obj->Name() != "TrainingComfirmDecide") return;
    GuiSoundHelper::PlayOKSound();
    Decide(YES);
}

CampDialog::Choice GoCampComfirmDialog::Show(const CharaListItem::Chara& chara, const Camp& camp) {
    const TrainingType training = camp->TrainingType();
    const Choice choice = Open();
    // For a sub ability the row starts in that view, so that the slot which blinks can be seen.
    // Init has to come before BlinkStatus, which reads the card stored there and replaces some of
    // the values shown.
    m_Chara->Init(chara, camp->time, training == TrainingType::SUB_ABILITY);
    m_Chara->BlinkStatus(training);
    // Names the price beside the miles the player has now, before anything is taken off.
    m_Text->SetText(fmt::format("BRIXAマイルを{}消費して\nキャンプに出発します\n\n所持数:{}マイル",
                                camp->requiredMile, QuizBattingData::Top().mile));
    m_Info->SetText(WarningOf(training));
    return choice;
}

}  // namespace game::QuizBatting

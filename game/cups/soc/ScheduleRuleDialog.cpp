/*
 * Shows the rules of one day in a dialog: Show breaks an overlong main rule in two, fills the
 * labels and plays the opening animation.
 */
#include "game/cups/soc/ScheduleRuleDialog.h"

#include "engine/text/Utf8.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(ScheduleRuleDialog)

namespace {

constexpr int LineLength = 25;  // characters

void Fill(const std::vector<Ref<Label>>& labels, const std::vector<std::string>& lines) {
    // Labels without a line are emptied; lines without a label are dropped.
    for (size_t i = 0; i < labels.size(); ++i) labels[i]->SetText(i < lines.size() ? lines[i] : "");
}

}  // namespace

void ScheduleRuleDialog::SplitLongRule(std::vector<std::string>& mainRules) {
    if (mainRules.size() < 2 || !mainRules[1].empty()) return;
    std::string_view rest = mainRules[0];
    // Counts whole characters, not bytes, so no UTF-8 sequence is cut.
    for (int i = 0; i < LineLength && !rest.empty(); ++i) TakeCharacter(rest);
    mainRules[1] = rest;
    // Thirty characters of three bytes leave 15 bytes in the second line and 75 in the first. The
    // copy comes before the cut because rest points into the first.
    mainRules[0].resize(mainRules[0].size() - mainRules[1].size());
}

void ScheduleRuleDialog::Show(const std::string& date, const std::string& title,
                              std::vector<std::string> mainRules,
                              const std::vector<std::string>& subRules) {
    SplitLongRule(mainRules);
    m_Date->SetText(date);
    m_Title->SetText(title);
    Fill(m_MainRules, mainRules);
    Fill(m_SubRules, subRules);
    m_bAutoScreenFade = true;
    PlayInAnimation(nullptr);
}

void ScheduleRuleDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game

/*
 * Compares a built training facility with its next rank and lets the leader upgrade or remove it.
 * Show copies the facility, fills the labels and opens the dialog; the copy then serves the click
 * handlers and allows the same dialog to be reopened. Clicks close the dialog first, so requests
 * and follow-up questions run on the build tab. After a refusal, or a No to the removal, the
 * dialog comes back.
 */
#include "game/league/build/LeagueUpgradeTrainingFacilityDaialog.h"

#include "game/data/NumberText.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/build/LeagueMainViewBuildUI.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueUpgradeTrainingFacilityDaialog)

using namespace League;

void LeagueUpgradeTrainingFacilityDaialog::Show(LeagueMainViewBuildUI& buildUI,
                                                const FacilityInfo& facilityInfo) {
    m_Info = facilityInfo;
    Setup();
    Open(buildUI);
}

void LeagueUpgradeTrainingFacilityDaialog::Setup() {
    const TopData& top = LeagueData::Top();
    const GuildInfo& guild = top.guildInfo;
    const std::string name(LookOf(m_Info.Type()).name);
    const FacilityMaster* now = top.GetFacilityMaster(m_Info.Rank(), m_Info.Type());
    // Null when there is no entry above the present rank. `next` can also exist while ISMax()
    // holds; then the league has to rise before that rank opens.
    const FacilityMaster* next = top.GetFacilityMaster(m_Info.Rank() + 1, m_Info.Type());
    const bool isLeader = top.userInfo.IsLeader();
    // Without a next rank nothing can be lacking, so both conditions count as met.
    const bool hasMoney = !next || guild.Money() >= next->Price();
    const bool hasLevel = !next || guild.Level() >= next->NextLevel();

    m_Title->SetText(name + "練習場");
    m_Message->SetText("リーグメンバーが保有する選手の[99cc00]「" + name + "」[-]が強化されます");
    m_Money->SetText(LeagueText::Money(guild.Money()));
    m_Money->SetColour(LeagueWidgets::HasEnough(hasMoney));
    // Rank 3 of 5 with a next rank reads "3/5→[99cc00]4[-]/5". When ISMax() holds and a rank 6
    // exists, it is "5/5→[FF0000]6[-]/5"; without a next rank a "-" takes its place.
    m_Level->SetText(fmt::format("{0}/{1}→{2}{3}[-]/{1}", m_Info.Rank(), m_Info.MaxRank(),
                                 next && m_Info.ISMax() ? "[FF0000]" : "[99cc00]",
                                 next ? std::to_string(next->Rank()) : "-"));
    m_Effect->SetText(fmt::format("{}{}→+[99cc00]{}[-]%", name,
                                  LeagueText::Percent(now ? now->Correction() : 0),
                                  next ? NumberText::Write(next->Correction()) : "-"));
    m_NeedLevel->SetText(next ? fmt::format("リーグLV.{}〜", next->NextLevel()) : "リーグLV.-");
    // Marked as lacking also at the current maximum with a further rank, even if the league's
    // level would be enough for it.
    m_NeedLevel->SetColour(LeagueWidgets::HasEnough(hasLevel && !(next && m_Info.ISMax())));
    m_Cost->SetText(next ? LeagueText::Money(next->Price()) : "-万");
    m_UpgradeButton->SetActive(!m_Info.ISMax() && m_Info.IsUpgrade() && isLeader);
    // At the maximum, this text replaces the list of reasons. It mentions raising the league's
    // level only if a further rank exists.
    if (m_Info.ISMax()) {
        return m_Reason->SetText(
            next ? "最大レベルです\n※リーグLvを上げると施設の最大レベルが開放されます"
                 : "最大レベルです");
    }
    m_Reason->SetText(std::string(hasMoney ? "" : "リーグ資金が足りません\n") +
                      (hasLevel ? "" : "リーグLv を満たしておりません\n") +
                      (isLeader ? "" : "代表以外は強化できません"));
}

void LeagueUpgradeTrainingFacilityDaialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    Close(NONE);
    // Any button other than RemoveButton counts as the upgrade.
    if (obj->Name() != "RemoveButton") return Upgrade();
    if (CheckLeader("施設を外す", "代表のみ撤去可能です")) m_BuildUI->StartRoutine(Remove());
}

// Uses the same request as a first build; it carries just the kind, not the rank. IsUpgrade() is
// asked of the copy taken when the dialog was shown.
void LeagueUpgradeTrainingFacilityDaialog::Upgrade() {
    if (!CheckLeader("練習施設強化", "代表のみ建設可能です")) return;
    if (m_Info.IsUpgrade()) {
        m_BuildUI->Change(LeagueUtil::DBRequsetLeagueBuildFacility(m_Info.Type()));
    } else {
        m_BuildUI->StartRoutine(Refuse());
    }
}

// Waits until the message is dismissed before reopening, so the two don't overlap.
Routine LeagueUpgradeTrainingFacilityDaialog::Refuse() {
    co_await Tell("強化", "この施設は強化できません");
    Show(*m_BuildUI, m_Info);
}

// The refund belongs to the present rank and is 0 if that has no entry. With a refund of 50,000
// and 120,000 in the league's funds, the question says 5万 and shows 120,000→170,000. The sum is
// for display; the request sends only the kind.
Routine LeagueUpgradeTrainingFacilityDaialog::Remove() {
    const TopData& top = LeagueData::Top();
    const FacilityMaster* now = top.GetFacilityMaster(m_Info.Rank(), m_Info.Type());
    const int64_t refund = now ? now->Refund() : 0, money = top.guildInfo.Money();
    const std::string question = fmt::format(
        "{}練習場を撤去しますか\n※施設を外した場合リーグ資金が{}万マネー返却されます\n\n"
        "リーグ資金：\n{}→{}",
        LookOf(m_Info.Type()).name, refund / 10000, NumberText::Grouped(money),
        NumberText::Grouped(money + refund));
    if (co_await AskYesNo("施設を外す", question)) {
        m_BuildUI->Change(LeagueUtil::DBRequsetLeagueFacilityRemove(m_Info.Type()));
    } else {
        Show(*m_BuildUI, m_Info);
    }
}

}  // namespace game

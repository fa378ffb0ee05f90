/*
 * Fills the league's header from the shared top data and handles its buttons. Show can be called
 * again at any time to take over changed data, which is what happens after an investment. Presses
 * lead to the settings, to the investment dialog or to a turn of the emblem.
 */
#include "game/league/LeagueInfomationUI.h"

#include "game/data/NumberText.h"
#include "game/league/LeagueMainUI.h"
#include "game/league/LeagueSceneRoot.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/build/LeagueInvestmentDialog.h"
#include "game/league/data/LeagueData.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueInfomationUI)

using League::GuildInfo;
using League::LeagueData;

void LeagueInfomationUI::Show() {
    constexpr int gaugeWidth = 135, gaugeHeight = 8;
    const GuildInfo& guild = LeagueData::Top().guildInfo;
    LeagueWidgets::ShowPicture(m_LeagueIcon, guild.EmblemURL());
    m_LeagueName->SetText(guild.Name());
    LeagueWidgets::ShowLevel(m_LeagueLevel, guild.Level());
    m_LeagueExpGauge->Owner().SetActive(guild.ExperienceRatio() != 0);
    // The ratio is in percent of the full width of 135: 40 gives 40 * 135 / 100 = 54. At 0 the
    // gauge is switched off above.
    m_LeagueExpGauge->SetSize(guild.ExperienceRatio() * gaugeWidth / 100, gaugeHeight);
    m_LeagueExpPercentage->SetText("あと" + NumberText::Grouped(guild.NextExperience()));
    // Rounds up to whole units of 10000, so that a small sum does not look like none: 1 and 10000
    // both read "1万", 10001 reads "2万", and 0 stays 0.
    m_LeagueMoney->SetText(NumberText::Grouped((guild.Money() + 9999) / 10000) + "万");
    Owner().SetActive(true);
}

void LeagueInfomationUI::UpdateAfterInvest() {
    Show();
    // The build view decides by the same money. LeagueMainUI redraws it only while it is active.
    Owner().GetAbove<LeagueMainUI>()->UpdateMainViewBuild();
}

void LeagueInfomationUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "AdvancedSettingButton") {
        LeagueSceneRoot::I()->ChangeSubScene(LeagueSceneRoot::SUBSCENE::LEAGUE_DETAIL);
    } else if (obj->Name() == "InvestingButton") {
        OnClickInvesting();
    } else if (obj->Name() == "Icon") {
        // Back to the front first, so that a press in the middle of a turn does not start the next
        // one from a slant.
        m_LeagueIcon->Owner().SetLocalEuler({0, 0, 0});
        Tween::Stop(m_LeagueIcon);
        Tween::RotateTurns(m_LeagueIcon, {0, 1, 0}, {.seconds = 0.8f, .easing = Easing::CubicOut});
    }
}

void LeagueInfomationUI::OnClickInvesting() {
    constexpr int64_t least = 10000;
    const League::UserInfo& user = LeagueData::Top().userInfo;
    // Either is enough: with 9999 and no ticket the message appears, with one ticket the dialog
    // opens whatever the money.
    if (user.Money() >= least || user.CreateLeagueTicketCount() > 0) {
        return Dialog<LeagueInvestmentDialog>()->Show(*this);
    }
    Tell("資金投入",
         "投入できる資金の最低金額(10000マネー)、リーグ創設チケットが足りていません。\n"
         "※マッチアップやペナントでマネーを稼ぎましょう！");
}

}  // namespace game

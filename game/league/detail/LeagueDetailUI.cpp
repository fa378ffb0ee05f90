/*
 * Fills the league's detail screen from LeagueData::Top() and handles its two buttons. Show()
 * copies the held figures into the widgets and sends no request, so whoever changes the league
 * must have the data renewed before calling it. The settings dialog gets this screen passed along
 * and works through it.
 */
#include "game/league/detail/LeagueDetailUI.h"

#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/data/NumberText.h"
#include "game/league/LeagueSceneRoot.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueData.h"
#include "game/league/detail/LeagueSettingDialog.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/rankings/RankMark.h"

namespace game {

COMPONENT(LeagueDetailUI)

using namespace League;

void LeagueDetailUI::Show() {
    constexpr int gaugeWidth = 124, gaugeHeight = 22;
    const GuildInfo& guild = LeagueData::Top().guildInfo;
    const BattleInfo& battle = LeagueData::Top().battleInfo;
    LeagueWidgets::ShowPicture(m_LeagueIcon, guild.EmblemURL());
    m_LeagueName->SetText(guild.Name());
    LeagueWidgets::ShowLevel(m_LeagueLevel, guild.Level());
    // At 0 the gauge is switched off instead of being drawn without any width.
    m_LeagueExpGauge->Owner().SetActive(guild.ExperienceRatio() != 0);
    // The ratio is a percentage of the full width: 50 gives 50 * 124 / 100 = 62.
    m_LeagueExpGauge->SetSize(guild.ExperienceRatio() * gaugeWidth / 100, gaugeHeight);
    m_LeagueExpPercentage->SetText(fmt::format("{}%", guild.ExperienceRatio()));
    m_NextExperice->SetText("あと " + NumberText::Grouped(guild.NextExperience()));
    m_LeagueMoney->SetText(NumberText::Grouped(guild.Money()));
    m_RepresentativeName->SetText(guild.LeaderName());
    // With 12 of 30 members and 1 of 2 deputies this reads 12/30人(副代表: 1/2人).
    m_MemberCount->SetText(fmt::format("{}/{}人(副代表: {}/{}人)", guild.MemberCount(),
                                       guild.MaxMemberCount(), guild.SubLeaderCount(),
                                       guild.SubLeaderMaxCount()));
    m_LeaguePolicy->SetText(guild.LeagueTypeName());
    m_SubscriptionCondition->SetText(fmt::format("Lv{}〜", guild.Condition()));
    m_TotalPoint->SetText(NumberText::Grouped(battle.TotalPoint()));
    m_TotalRank->SetText(RankMark::PlaceOf(battle.TotalRank()));
    m_WeeklyPoint->SetText(NumberText::Grouped(battle.WeeklyPoint()));
    m_WeeklyRank->SetText(RankMark::PlaceOf(battle.WeeklyRank()));
    m_Introduction->SetText(guild.Introduction());
    // Comes last, when the widgets already hold the new figures.
    LeagueView::Show();
}

void LeagueDetailUI::ShowWithDialog() {
    Show();
    Dialog<LeagueSettingDialog>()->Show(*this);
}

void LeagueDetailUI::OnClickMisc(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    Dialog<LeagueSettingDialog>()->Show(*this);
}

void LeagueDetailUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    // Inside the league's own scene a change of subscene is enough; from any other scene the
    // league's scene has to be opened first.
    if (SceneManager::I()->sceneType() == SceneType::LEAGUE_TOP) {
        LeagueSceneRoot::I()->ChangeSubScene(LeagueSceneRoot::SUBSCENE::MAIN);
    } else {
        OpenScene(SceneType::LEAGUE_TOP);
    }
}

}  // namespace game

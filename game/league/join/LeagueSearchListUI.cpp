/*
 * Fills the rows of leagues for search and scouting, and carries out what their buttons ask. Setup
 * keeps a copy of the league in m_Data, which later clicks work from. OnClick is a routine: it
 * asks the player, waits for the server, then lets the list reload or, after an accepted scout,
 * leaves for the league's top scene.
 */
#include "game/league/join/LeagueSearchListUI.h"

#include "game/app/SceneType.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/league/join/LeagueDetailDialog.h"
#include "game/ui/Screens.h"
#include "toolkit/Button.h"

namespace game {

COMPONENT(LeagueSearchListUI)
COMPONENT(LeagueScoutListUI)

using namespace League;

void LeagueListUI::Setup(const GuildInfo& data) {
    m_Data = data;
    LeagueWidgets::ShowPicture(m_LeagueThumbnail, data.EmblemURL());
    m_NameLabel->SetText("リーグ名: " + data.Name());
    m_Representative->SetText(data.LeaderName());
    m_Conditions->SetText(fmt::format("Lv.{}以上", data.Condition()));
    m_LeagueType->SetText(data.LeagueTypeName());
    m_MemberCount->SetText(fmt::format("{}/{}", data.MemberCount(), data.MaxMemberCount()));
}

void LeagueListUI::OpenDetail() const {
    Dialog<LeagueDetailDialog>()->Show(m_Data.ID(), nullptr);
}

// One that was found

void LeagueSearchListUI::Setup(const GuildInfo& data) {
    LeagueListUI::Setup(data);
    m_JoinButton->SetSprite(data.IsApply() ? "btn_withdrawal01" : "btn_application");
    m_JoinButton->SizeToSprite();
    // Taking an application back stays possible even when the league has filled up since; only a
    // new one depends on CanApply.
    LeagueWidgets::ShowPressable(m_JoinButton->Owner(), data.IsApply() || CanApply());
}

// A league with 30/30 members is out, while a level equal to the condition is enough. A player who
// has a league or an open application can't send another.
bool LeagueSearchListUI::CanApply() const {
    const TopData& top = LeagueData::Top();
    return m_Data.MemberCount() < m_Data.MaxMemberCount() &&
           top.userInfo.Level() >= m_Data.Condition() && top.guildInfo.ID() == 0 &&
           LeagueData::Menu().userInfo.Type() != MemberType::PENDING;
}

Routine LeagueSearchListUI::OnClick(std::string button, Action reload) {
    if (button != "JoinButton") co_return OpenDetail();
    // Both are read before the wait, so the answer goes to the league that was asked about even if
    // the row has been refilled.
    const int id = m_Data.ID();
    const bool isApply = m_Data.IsApply();
    const char* question = isApply ? "のリーグ申請を取消しますか" : "にリーグ申請をしますか";
    if (!co_await AskYesNo("加入申請", m_Data.Name() + question)) co_return;
    ServerAnswer answer =
        isApply ? LeagueUtil::DBRequsetLeagueCancel(id) : LeagueUtil::DBRequsetLeagueJoin(id);
    co_await answer.OrElse(reload);
    reload();
}

// One that wants the player

Routine LeagueScoutListUI::OnClick(std::string button, Action reload) {
    constexpr const char* title = "スカウト";
    const int id = m_Data.ID();
    const std::string name = m_Data.Name();
    if (button == "JoinButton") {
        // Scout rows use the base's Setup, which does not check the level, so that is done at the
        // click.
        if (LeagueData::Menu().userInfo.Level() < m_Data.Condition()) {
            Tell(title,
                 fmt::format("{}に加入申請をするにはLv{}以上が必要です", name, m_Data.Condition()));
        } else if (co_await AskYesNo(title, "リーグ「" + name + "」へ加入しますか")) {
            // A failing request reloads the list; a good one leaves the scene, so no reload
            // follows.
            co_await LeagueUtil::DBRequsetLeagueScout(id, ScoutSelectType::APPROVAL).OrElse(reload);
            OpenScene(SceneType::LEAGUE_TOP);
        }
    } else if (button == "RefuseButton") {
        if (!co_await AskYesNo(title, "リーグ「" + name + "」からのスカウトを断りますか"))
            co_return;
        co_await LeagueUtil::DBRequsetLeagueScout(id, ScoutSelectType::REJECT).OrElse(reload);
        reload();
    } else {
        OpenDetail();
    }
}

}  // namespace game

#include "game/league/join/LeagueSearchListUI.h"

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
    LeagueWidgets::ShowPressable(m_JoinButton->Owner(), data.IsApply() || CanApply());
}

bool LeagueSearchListUI::CanApply() const {
    const TopData& top = LeagueData::Top();
    return m_Data.MemberCount() < m_Data.MaxMemberCount() &&
           top.userInfo.Level() >= m_Data.Condition() && top.guildInfo.ID() == 0 &&
           LeagueData::Menu().userInfo.Type() != MemberType::PENDING;
}

void LeagueSearchListUI::OnClick(const std::string& button, Action reload) {
    button == "JoinButton" ? OnClickJoin(std::move(reload)) : OpenDetail();
}

void LeagueSearchListUI::OnClickJoin(Action reload) const {
    const auto answer = [id = m_Data.ID(), isApply = m_Data.IsApply(), reload](int choice) {
        if (choice != UtilUIDialogBase::YES) return;
        isApply ? LeagueUtil::DBRequsetLeagueCancel(id, reload, reload)
                : LeagueUtil::DBRequsetLeagueJoin(id, reload, reload);
    };
    LeagueWidgets::Ask("加入申請",
                       m_Data.Name() + (m_Data.IsApply() ? "のリーグ申請を取消しますか"
                                                         : "にリーグ申請をしますか"),
                       answer);
}

// One that wants the player

void LeagueScoutListUI::OnClick(const std::string& button, Action reload) {
    if (button == "JoinButton") return OnClickJoin(std::move(reload));
    if (button == "RefuseButton") return OnClickRefuse(std::move(reload));
    OpenDetail();
}

void LeagueScoutListUI::OnClickJoin(Action reload) const {
    if (LeagueData::Menu().userInfo.Level() < m_Data.Condition()) {
        return LeagueWidgets::Tell(
            "スカウト", fmt::format("{}に加入申請をするにはLv{}以上が必要です", m_Data.Name(),
                                    m_Data.Condition()));
    }
    const auto answer = [id = m_Data.ID(), reload](int choice) {
        if (choice != UtilUIDialogBase::YES) return;
        LeagueUtil::DBRequsetLeagueScout(
            id, ScoutSelectType::APPROVAL, [] { OpenScene(SceneType::LEAGUE_TOP); }, reload);
    };
    LeagueWidgets::Ask("スカウト", "リーグ「" + m_Data.Name() + "」へ加入しますか", answer);
}

void LeagueScoutListUI::OnClickRefuse(Action reload) const {
    const auto answer = [id = m_Data.ID(), reload](int choice) {
        if (choice != UtilUIDialogBase::YES) return;
        LeagueUtil::DBRequsetLeagueScout(id, ScoutSelectType::REJECT, reload, reload);
    };
    LeagueWidgets::Ask("スカウト", "リーグ「" + m_Data.Name() + "」からのスカウトを断りますか",
                       answer);
}

}  // namespace game

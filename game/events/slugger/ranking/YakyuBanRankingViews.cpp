/*
 * Drives the two ranking views. Each is told every new state and either hides or starts a routine
 * on the scene root, which asks the server if no reply is kept and then fills the widgets. The
 * detail view keeps its replies by state and points m_Data at the one on show; tabs, rows and
 * rewards are read through it, so it has to be set before a tab is chosen.
 */
#include "game/events/slugger/ranking/YakyuBanRankingViews.h"

#include <algorithm>

#include "game/app/SceneType.h"
#include "game/app/UtilSystem.h"
#include "game/events/slugger/DBRequestYakyuBan.h"
#include "game/events/slugger/ranking/YakyuBanRankingScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"
#include "game/ui/widgets/RowScroll.h"
#include "toolkit/Panel.h"
#include "toolkit/SpringTo.h"

namespace game {

COMPONENT(YakyuBanRankingTopView)
COMPONENT(YakyuBanRankingDetailView)

using enum YAKYUBAN_RANKING_STATE;

namespace {

// Null stands for no row as well as for a row without a ranking, and the widgets show dashes for
// it. The pointer must not outlive the summary.
const CommonData::RankingData* RankingOf(const RankingSummary& summary) {
    return summary ? summary->ranking.get() : nullptr;
}

}  // namespace

// The top

void YakyuBanRankingTopView::ManageChangeSceneState(const YakyuBanRankingState& state) {
    if (state.State != TOP) return Owner().SetActive(false);
    m_SceneRoot->StartRoutine(Show());  // this view may be hidden
}

Routine YakyuBanRankingTopView::Show() {
    // The reply is kept, so coming back from a ranking fills the view again without a request.
    if (!m_Data) {
        const JSONElement reply =
            co_await Ask<DBRequestYakyuBanRankingTop>().OrElse(LeaveForNewsPage);
        m_Data = YakyuBanRankingTopData::Deserialize(reply);
    }
    m_WorldIdToTeam.clear();
    daily->SetData(RankingOf(m_Data->daily));
    total->SetData(RankingOf(m_Data->total));
    m_DailyTitle->SetText("ランキング " + UtilSystem::UnixtimeToString(m_Data->time, "M/d"));
    m_CommonView->SetTitle({});
    // Widgets and worlds are paired by index. With five widgets and three worlds the last two
    // widgets are hidden; worlds beyond the last widget are left out.
    for (size_t i = 0; i < worlds.size(); ++i) {
        const bool isKnown = i < m_Data->worlds.size();
        worlds[i]->Owner().SetActive(isKnown);
        if (!isKnown) continue;
        const auto& world = m_Data->worlds[i];
        worlds[i]->SetData(world.teamId, RankingOf(world.rankData));
        m_WorldIdToTeam[world.worldId] = world.teamId;
    }
    UtilTutorial::ShowTutorial(TutorialIds::YAKYUBAN_RANKING);
    // Shown only now, when the widgets are filled, and not while the reply is awaited.
    Owner().SetActive(true);
    m_SceneRoot->ChangeMap(m_Data->teamId);
}

void YakyuBanRankingTopView::OnClickSelect(const Ref<Node>&, int nNum) {
    // The number is a world's id. The new state needs the world for the request and its club for
    // the titles and the map; an id that isn't on show is ignored.
    const auto world = m_WorldIdToTeam.find(nNum);
    if (!CanClick || world == m_WorldIdToTeam.end()) return;
    GuiSoundHelper::PlayOKSound();
    m_SceneRoot->ChangeState({RANKING_BY_BASEBALLTEAM, world->second, nNum});
}

void YakyuBanRankingTopView::OnClickBack(const Ref<Node>&) {
    if (!CanClick) return;
    GuiSoundHelper::PlayOKSound();
    m_SceneRoot->ChangeSceneToEventTop();
}

void YakyuBanRankingTopView::OnClickMisc(const Ref<Node>& obj) {
    if (!CanClick) return;
    GuiSoundHelper::PlayOKSound();
    // The buttons are told apart by their node names, so renaming one in the layout cuts it off
    // from its ranking.
    if (obj->Name() == "mybest_look_button") m_SceneRoot->ChangeState({MYBEST});
    if (obj->Name() == "total_point_look_button") m_SceneRoot->ChangeState({TOTAL});
}

// A ranking

void YakyuBanRankingDetailView::ManageChangeSceneState(const YakyuBanRankingState& state) {
    if (state.State == TOP) return Hide();
    m_SceneRoot->StartRoutine(Fetch(state));  // this view may be hidden
}

Routine YakyuBanRankingDetailView::Fetch(YakyuBanRankingState state) {
    if (!m_StateToData.contains(state)) {
        const JSONElement reply =
            co_await Ask<DBRequestYakyuBanRankingDetail>(state).OrElse(LeaveForNewsPage);
        try {
            m_StateToData.emplace(state, YakyuBanRankingDetailData::Deserialize(reply));
        } catch (const std::exception& error) {
            Log::Error("the ranking can't be shown: {}", error.what());
        }
    }
    // A reply that couldn't be read was not stored and ends up below. The message waits until here
    // because C++ allows no co_await inside a catch block.
    if (m_StateToData.contains(state)) co_return Show(state);
    co_await Tell("通信エラー", "通信エラーが発生しました。イベントTOPへ移動します");
    m_SceneRoot->ChangeSceneToEventTop();
}

void YakyuBanRankingDetailView::Show(const YakyuBanRankingState& state) {
    // Adding to a std::map doesn't move its other entries, so this pointer outlasts later replies.
    m_Data = &m_StateToData.at(state);
    m_NormalScoreInfo->Show(*m_Data, state);
    m_CommonView->SetTitle(state);
    // MYBEST and TOTAL come without a club and leave the map where it is.
    if (state.KindBaseballTeam != YakyuBanRankingState::NONE) {
        m_SceneRoot->ChangeMap(state.KindBaseballTeam);
    }
    // This must come before SetDetailState, which starts its routine on this view and not on the
    // scene root.
    Owner().SetActive(true);
    m_TabList4Group->SetActive(m_Data->rankingRewards.has_value());
    m_TabList3Group->SetActive(!m_Data->rankingRewards);
    SetDetailState(DETAIL_STATE::NEIGHBOR);
}

void YakyuBanRankingDetailView::Hide() {
    HideRows();
    m_YakyuBanRankingRewardScroll->Hide();
    Owner().SetActive(false);
}

void YakyuBanRankingDetailView::HideRows() {
    for (const auto& row : m_ScrollElements) row->SetActive(false);
}

// Tabs

void YakyuBanRankingDetailView::SetDetailState(DETAIL_STATE tab) {
    constexpr auto name = "BuildList";
    const bool isReward = tab == DETAIL_STATE::REWARD;
    MarkTab(tab);
    m_NoContentLabel->SetActive(!isReward && RowsOf(tab).empty());
    m_YakyuBanRankingRewardScroll->Hide();
    // Two builds at once would fill the same row copies with the rows of different tabs.
    StopRoutines(name);
    // This runs for the rewards too: RowsOf gives them an empty list, so the build just clears the
    // old rows away.
    StartRoutine(BuildList(tab), name);
    if (isReward) m_YakyuBanRankingRewardScroll->Show(*m_Data->rankingRewards);
}

/// The chosen tab's sprite ends in "A", or "_A" where there are four.
void YakyuBanRankingDetailView::MarkTab(DETAIL_STATE tab) {
    const bool isFour = m_Data->rankingRewards.has_value();
    const auto& tabs = isFour ? m_TabList4 : m_TabList3;
    const std::string mark = isFour ? "_A" : "A";
    // The index is compared with the value of DETAIL_STATE, so the tabs must be listed in its
    // order. With four tabs "x_A" is first cut to "x" and gets its mark back if chosen; without
    // the cut it would grow to "x_A_A".
    for (size_t i = 0; i < tabs.size(); ++i) {
        std::string sprite = tabs[i]->Sprite();
        if (sprite.ends_with(mark)) sprite.erase(sprite.size() - mark.size());
        tabs[i]->SetSprite(i == static_cast<size_t>(tab) ? sprite + mark : sprite);
    }
}

const YakyuBanRankingDetailData::Rows& YakyuBanRankingDetailView::RowsOf(DETAIL_STATE tab) const {
    // Static, because a reference to it is returned.
    static const YakyuBanRankingDetailData::Rows none;
    if (tab == DETAIL_STATE::NEIGHBOR) return m_Data->neighbor;
    if (tab == DETAIL_STATE::TOP) return m_Data->top;
    return tab == DETAIL_STATE::GUILD ? m_Data->guild : none;
}

/// A row in each frame, so that a long list doesn't stall. The own one is brought into view.
Routine YakyuBanRankingDetailView::BuildList(DETAIL_STATE tab) {
    constexpr size_t shownAtOnce = 5;
    constexpr float ownRowPlace = -370;
    // The spring is off while the list still grows, and comes back at the end.
    m_ScrollView->effect = ScrollEffect::Momentum;
    HideRows();
    co_await NextFrame();
    // A movement left over from the last list would pull the view away from the place it is reset
    // to.
    if (const auto spring = m_ScrollView->Get<SpringTo>()) spring->SetEnabled(false);
    m_ScrollView->Stop();
    m_ScrollView->ResetPosition();
    m_ElementsAdjusterBelow->Reset();
    const auto& self = m_Data->self;
    const auto& rows = RowsOf(tab);
    Ref<Node> own;
    for (size_t i = 0; i < rows.size(); ++i) {
        // A row without a user is never taken for the player's own.
        const bool isMe = rows[i].user && rows[i].user->id == self.user->id;
        Node& node =
            TakeCopy(m_ScrollElements, i, m_Row->Owner(), m_ElementsAdjusterBelow->Owner());
        const auto row = node.Get<YakyuBanRankingScrollViewElement>();
        node.SetActive(true);
        row->SetData(rows[i], isMe);
        m_ElementsAdjusterBelow->AddElement(*row);
        // Show keeps the row's y and slides it in along x, so it comes after the row has joined
        // the list.
        row->Show();
        m_ScrollView->UpdateBars();
        // The first five rows, indices 0 to 4, need no scrolling. The top list stays at its
        // beginning even if the player is in it.
        if (isMe && self.ranking && tab != DETAIL_STATE::TOP && i >= shownAtOnce) own = &node;
        co_await NextFrame();
    }
    if (own) {
        // An own row at y = -900 gives -370 + 900 = 530: with the list shifted by that much, the
        // row stands at -370.
        SpringTo::StartInside(*m_ScrollView, ownRowPlace - own->LocalPosition().y);
        co_await Seconds(0.1f);
    }
    m_ScrollView->effect = ScrollEffect::MomentumAndSpring;
}

void YakyuBanRankingDetailView::OnClickBack(const Ref<Node>&) {
    if (!CanClick) return;
    GuiSoundHelper::PlayOKSound();
    m_SceneRoot->MoveToTop();
}

void YakyuBanRankingDetailView::OnClickMisc(const Ref<Node>& obj) {
    // Before the first ranking is shown there is no data for the tabs to read.
    if (!CanClick || !m_Data) return;
    GuiSoundHelper::PlayOKSound();
    const std::string& name = obj->Name();
    if (name == "event_top_button") m_SceneRoot->ChangeSceneToEventTop();
    if (name == "tab_rank") SetDetailState(DETAIL_STATE::NEIGHBOR);
    if (name == "tab_class") SetDetailState(DETAIL_STATE::TOP);
    if (name == "tab_total") {
        // Who is in no league gets the invitation, and the tab shown so far stays.
        if (!m_Data->isJoined) return void(StartRoutine(InviteToLeague()));
        SetDetailState(DETAIL_STATE::GUILD);
    }
    if (name == "tab_reward") SetDetailState(DETAIL_STATE::REWARD);
}

Routine YakyuBanRankingDetailView::InviteToLeague() {
    const bool isWanted = co_await AskYesNo("リーグに所属していません！",
                                            "コミュニティに移動してリーグを探しにいきますか?");
    if (!isWanted) co_return;
    const int level = m_Data->self.user->level;
    if (level < 1) co_return OpenScene(SceneType::LEAGUE_TOP);  // unknown: the league decides
    UtilSystem::MoveToLeagueTop(level);
}

}  // namespace game

/*
 * Shows the point ranking or the mission ranking of the batting center, each with two tabs.
 * BattingCenterTopRanking picks the view and hands it the scene's data; the common base copies
 * that data, fills in the player's figures and opens the first tab. The two rankings only supply
 * the figures and the lists. To switch views, RequestOtherView asks the server and ShowOtherView
 * reads the reply into the scene's data before it turns to the other ranking.
 */
#include "game/events/battingcenter/BattingCenterTopRanking.h"

#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/events/battingcenter/BattingCenter_TopScene.h"
#include "game/events/battingcenter/DBRequestBattingCenter.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(BattingCenterPointRankingUI)
COMPONENT(BattingCenterMissionAchivedRankingUI)
COMPONENT(BattingCenterTopRanking)

void BattingCenterRankingUI::Show(const Data& data) {
    Owner().SetActive(true);
    // A copy, so that tabs can change later without the caller. New data shows only after another
    // Show.
    m_Data = data;
    UpdateUserstatus(m_Data);
    ChangeTabView(0);
}

void BattingCenterRankingUI::ChangeTabView(int tab) {
    m_CurrentView = tab;
    RankingTab::Choose(m_TabButton, tab);
    ShowList(m_Data, tab);
}

void BattingCenterRankingUI::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    // A tap on the open tab only makes the sound; the list isn't built again and keeps its place.
    if (nNum != m_CurrentView) ChangeTabView(nNum);
}

std::string BattingCenterRankingUI::RankText(int rank) {
    // Ranks count from 1, so 0, the default, means that there is none: 0 gives "---位", 12 gives
    // "12位".
    return rank < 1 ? "---位" : fmt::format("{}位", rank);
}

// Points

void BattingCenterPointRankingUI::UpdateUserstatus(const Data& data) {
    const BattingCenter::BattingCenterMyData& my = data.myData;
    // The labels must be set up in this order, and at least four of them, since at() throws when
    // one is lacking.
    m_Figures.at(0)->SetText(fmt::format("{}pt", my.totalEventPoint));
    m_Figures.at(1)->SetText(RankText(my.totalRanking));
    m_Figures.at(2)->SetText(fmt::format("{}pt", my.dailyEventPoint));
    m_Figures.at(3)->SetText(RankText(my.dailyRanking));
}

void BattingCenterPointRankingUI::ShowList(const Data& data, int tab) {
    m_RankingUI->ShowLines("", {.isCentering = true, .whenEmpty = "リストがありません"},
                           data.LinesOf(tab == 0 ? data.totalRanking : data.dailyRanking, "pt"));
}

// Missions

void BattingCenterMissionAchivedRankingUI::UpdateUserstatus(const Data& data) {
    const BattingCenter::BattingCenterMyData& my = data.myData;
    // The rate comes as text already, so only the sign is added.
    m_Figures.at(0)->SetText(my.clearRate + "%");
    m_Figures.at(1)->SetText(RankText(my.friendRank));
    m_Figures.at(2)->SetText(RankText(my.leagueRank));
}

void BattingCenterMissionAchivedRankingUI::ShowList(const Data& data, int tab) {
    // Kept for OnClickMisc, whose button leads to leagues or friends depending on the open tab.
    m_isLeague = tab == 1;
    std::string whenEmpty;
    // The advice appears only if the player has no league or no friends. If he has them and the
    // list is empty all the same, the text stays empty.
    if (m_isLeague && !data.IsJoinLeague) {
        whenEmpty = "リストがありません。\nリーグに加入しましょう。";
    } else if (!m_isLeague && !data.HasFriend) {
        whenEmpty = "リストがありません。\nフレンドを探しましょう。";
    }
    m_RankingUI->ShowLines("", {.isCentering = true, .whenEmpty = whenEmpty},
                           data.LinesOf(m_isLeague ? data.leagueRanking : data.friendRanking, "%"));
    const Ref<Node> search = Owner().Find("SearchButton");
    search->Find("Label")->Get<Label>()->SetText(m_isLeague ? "リーグを探す" : "フレンドを探す");
}

void BattingCenterMissionAchivedRankingUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "SearchButton") return;
    GuiSoundHelper::PlayOKSound();
    const auto& scenes = SceneManager::I();
    if (m_isLeague) {
        scenes->changeSceneToGame(SceneType::COMMUNITY_TOP, false, ScreenAnimation::Type::NONE);
    } else {
        OpenPage("/friend/search");
    }
}

// Both

void BattingCenterTopRanking::Show(BattingCenter::BattingCenterRankingData& data,
                                   BattingCenter_TopScene& scene) {
    Open();
    // Points to the caller's object, which has to outlive the use of this screen; ShowOtherView
    // writes new replies into it.
    m_CachedData = &data;
    m_Scene = &scene;
    ChangeMainView(VIEW::POINT);
}

void BattingCenterTopRanking::Hide() {
    Owner().SetActive(false);
    ChangeMainView(VIEW::NONE);
}

void BattingCenterTopRanking::ChangeMainView(VIEW view) {
    m_eCurrentViewType = view;
    // Both go first, so at most one ranking is visible whatever was open before.
    m_PointRankingUI->Hide();
    m_MissionAchievedRankingUI->Hide();
    // Leaves before m_CachedData is used, so Hide works even if Show was never called.
    if (view == VIEW::NONE) return;
    const bool isPoint = view == VIEW::POINT;
    ShowPlayer(m_CachedData->myData.userTeam, m_CachedData->myData.userName);
    m_Title->SetText(isPoint ? "ポイントランキング" : "ミッション達成ランキング");
    // The button carries the name of the ranking it leads to, not of the one that is open.
    SetChangeViewSprite(isPoint ? "button_mission" : "button_pt");
    if (isPoint) {
        m_PointRankingUI->Show(*m_CachedData);
    } else {
        m_MissionAchievedRankingUI->Show(*m_CachedData);
    }
}

ServerAnswer BattingCenterTopRanking::RequestOtherView() {
    return Ask<DBRequestBattingCenterRanking>();
}

void BattingCenterTopRanking::ShowOtherView(const JSONElement& reply) {
    // Must come before the change of view, because the ranking copies the data when it is shown.
    m_CachedData->Deserialize(reply);
    ChangeMainView(m_eCurrentViewType == VIEW::MISSION ? VIEW::POINT : VIEW::MISSION);
}

void BattingCenterTopRanking::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_Scene->BackFromRanking();
}

}  // namespace game

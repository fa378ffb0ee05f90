/*
 * Shows a player without a league the banners of the menu, and sends button presses on to search,
 * creation, scouts or web pages. Show fills the pictures and starts the timer, OnFrame moves on
 * through ChangeImage, and arrows and circles go through Turn. ChangeImage asks the snap to centre
 * a banner; OnCentre, hooked up in OnWake, takes the number from the centred one and lights its
 * circle. Banner numbers start at 1, list indices at 0.
 */
#include "game/league/join/LeagueNotJoinedMenuUI.h"

#include <algorithm>

#include "game/app/SceneType.h"
#include "game/league/LeagueNotJoinedMenuScene.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueData.h"
#include "game/league/join/LeagueCreateDialog.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/widgets/RowScroll.h"
#include "toolkit/ScrollView.h"

namespace game {

COMPONENT(LeagueNotJoinedMenuUI)

using namespace League;
using MAIN_VIEW = LeagueNotJoinedMenuScene::MAIN_VIEW;

void LeagueNotJoinedMenuUI::OnWake() {
    LeagueView::OnWake();
    m_CenterOnChild->onCentre.Add(this, &LeagueNotJoinedMenuUI::OnCentre);
    // A drag ends the automatic turning just as the arrows and circles do; only the next Show
    // starts it again.
    m_CenterOnChild->Owner().GetAbove<ScrollView>()->onDragStart.Add(
        this, &LeagueNotJoinedMenuUI::StopAutoScroll);
}

void LeagueNotJoinedMenuUI::Show() {
    LeagueView::Show();
    const NotJoinedInfo& menu = LeagueData::Menu();
    const auto banners = menu.AppealImg.AppealImage();
    for (size_t i = 0; i < m_LeagueDetailImages.size(); ++i) {
        // A picture without a banner gets an empty address: with 3 banners for 5 pictures, the
        // last two do.
        ShowRowPicture(m_LeagueDetailImages[i],
                       i < banners.size() ? menu.baseUrlInfo.ReplaceBaseUrl(banners[i]) : "");
    }
    m_IsAutoScroll = true;
    m_Waited = 0;
    ChangeImage(1);
}

void LeagueNotJoinedMenuUI::OnFrame() {
    constexpr float secondsEach = 10;
    if (!m_IsAutoScroll) return;
    m_Waited += Time::Delta();
    if (m_Waited <= secondsEach) return;
    // The count starts again from zero, so the next banner gets its own full wait.
    m_Waited = 0;
    ChangeImage(m_NowNumber + 1);
}

/// Behind the last one comes the first.
void LeagueNotJoinedMenuUI::ChangeImage(int number) {
    const int count = static_cast<int>(m_LeagueDetailImages.size());
    // With 4 pictures, number 5 becomes 1 and 0 becomes 4, so callers may pass one step beyond
    // either end.
    m_NowNumber = number < 1 ? count : number > count ? 1 : number;
    m_CenterOnChild->CentreOn(m_LeagueDetailImages[m_NowNumber - 1]->Owner());
}

// Only here do the circles change. The number is taken from the node, so that after a drag the
// arrows count from the banner that the player sees.
void LeagueNotJoinedMenuUI::OnCentre(const Ref<Node>& banner) {
    const auto found = std::ranges::find_if(
        m_LeagueDetailImages, [&](const auto& image) { return &image->Owner() == banner.Get(); });
    // A node that is not in the list gives its end: with 4 pictures that is number 5, and with 4
    // circles none is lit.
    m_NowNumber = static_cast<int>(found - m_LeagueDetailImages.begin()) + 1;
    for (size_t i = 0; i < m_SelectCircle.size(); ++i) {
        const bool isNow = static_cast<int>(i) == m_NowNumber - 1;
        m_SelectCircle[i]->SetSprite(isNow ? "pager02" : "pager01");
    }
}

void LeagueNotJoinedMenuUI::Turn(int number) {
    StopAutoScroll();
    ChangeImage(number);
}

void LeagueNotJoinedMenuUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    const std::string& name = obj->Name();
    const auto scene = SceneOf<LeagueNotJoinedMenuScene>();
    if (name == "ArrowLeftButton") {
        OnClickLeftArrow();
    } else if (name == "ArrowRightButton") {
        OnClickRightArrow();
    } else if (name == "LeagueSearchButton") {
        scene->ChangeMainView(MAIN_VIEW::SEARCH);
    } else if (name == "LeagueCreateButton") {
        OnClickLeagueCreate();
    } else if (name == "LeagueScoutButton") {
        scene->ChangeMainView(MAIN_VIEW::SCOUT);
    } else if (name == "LeagueRecruitmentBBSButton") {
        OpenPage("/community/board?boardId=31&from=guild2");
    } else if (name == "HelpButton") {
        OpenPage("/guild2/help");
    }
}

void LeagueNotJoinedMenuUI::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    OnClickCircle(nNum);
}

void LeagueNotJoinedMenuUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    OpenScene(SceneType::COMMUNITY_TOP);
}

// The first reason that holds is told and the rest are not looked at. Level 9 is refused; level 10
// with a ticket and no open application gets the dialog.
void LeagueNotJoinedMenuUI::OnClickLeagueCreate() {
    constexpr int lowestLevel = 10;
    const UserInfo& user = LeagueData::Menu().userInfo;
    const auto refuse = [](const char* why) { Tell("オリジナルリーグ創設", why); };
    if (user.Type() == MemberType::PENDING) {
        return refuse("他のリーグへ加入申請しているのでオリジナルリーグを創設できません");
    }
    if (user.Level() < lowestLevel) {
        return refuse("オリジナルリーグを創設するにはレベル10以上が必要です");
    }
    if (user.CreateLeagueTicketCount() == 0) return refuse("リーグ創設チケットがありません");
    const auto answer = [this](int choice) {
        if (choice != LeagueCreateConfirmDialog::CONFIRMED) return;
        SceneOf<LeagueNotJoinedMenuScene>()->ChangeMainView(MAIN_VIEW::CREATE);
    };
    Dialog<LeagueCreateConfirmDialog>()->Show(Bind(this, answer));
}

}  // namespace game

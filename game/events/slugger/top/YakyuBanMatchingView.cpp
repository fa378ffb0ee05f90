/*
 * Shows the pitchers on offer and passes the player's choice to the controller. Show fills the
 * whole screen from the top record and the reply about the battle, and each offered pitcher goes
 * into one of the rows that the scene already has. A row remembers the user and index of its
 * pitcher, which is all that a tap needs to start the battle. Back and the other buttons also end
 * in calls to the controller, so Show has to run before any tap.
 */
#include "game/events/slugger/top/YakyuBanMatchingView.h"

#include "game/app/Baseball_System.h"
#include "game/app/SoundCalls.h"
#include "game/app/UtilSystem.h"
#include "game/data/NumberText.h"
#include "game/events/slugger/top/YakyuBanTopController.h"
#include "game/events/slugger/top/YakyuBanTopTaps.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(YakyubanOpponent)
COMPONENT(YakyuBanMatchingView)

void YakyubanOpponent::Setup(const YakyuBan::SluggerPitcher& pitcher) {
    // Rows are reused, so each field is set again here, including the recommendation mark, which
    // has to go off as well as on.
    ShowRowPicture(m_Thumbnail, pitcher.thumbPath);
    UtilSystem::SetMiniTeamIcom(m_TeamIcon, pitcher.teamId);
    m_TeamName->SetText(pitcher.TeamName());
    m_Level->SetText(fmt::format("Lv. {}", pitcher.level));
    m_Rate->SetText(fmt::format("{:.1f}", pitcher.rate));
    m_PitcherName->SetText(pitcher.pitcherName);
    m_Osusume->SetActive(pitcher.recommend);
    m_UserId = pitcher.userId;
    m_nIndex = pitcher.index;
}

void YakyuBanMatchingView::Show(const YakyuBan::TopData& data,
                                const YakyuBan::SelectBattleData& battle,
                                YakyuBanTopController& controller) {
    m_Controller = &controller;
    Owner().SetActive(true);
    m_MapController->Setup(data.teamId);
    const YakyuBan::SluggerRound round =
        battle.round ? *battle.round
                     : YakyuBan::SluggerRound{.worldId = data.worldId, .teamId = data.teamId};
    m_TeamLogo->SetSprite(Baseball_System::Util::GetTeamSpriteName("TeamMark", round.teamId));
    m_TeamLogo->SizeToSprite();
    m_TeamLogo->Owner().SetLocalScale({0.8f, 0.8f, 1});
    // Counts as a rush if one is already running or if the player has just chosen to start one,
    // which the record doesn't know yet.
    const bool isRush = data.rush || YakyuBan::TopData::m_StartRushMode == 1;
    m_EventLogo->SetSprite(isRush ? "result_dynamite" : "dynamite9_logo");
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::NONE, nullptr);
    for (size_t i = 0; i < m_lstOpponents.size(); ++i) {
        // A row of an earlier choice isn't offered any more.
        const bool isOffered = i < battle.pitchers.size();
        m_lstOpponents[i]->Owner().SetActive(isOffered);
        if (isOffered) m_lstOpponents[i]->Setup(battle.pitchers[i]);
    }
    // Negative points are shown as 0.
    m_StagePoint->SetText(NumberText::Grouped(std::max(round.point, 0)) + " pt");
    SoundCalls::PlayBGMById("bgm_pennant_2", 1);
}

void YakyuBanMatchingView::OnClickSelect(const Ref<Node>& obj, int) {
    // The tapped node is a part of a row, so the row is looked for above it. A tap outside any row
    // is ignored.
    const auto opponent = obj->GetAbove<YakyubanOpponent>();
    if (!opponent) return;
    GuiSoundHelper::PlayOKSound();
    m_Controller->SelectBattle(opponent->UserId(), opponent->Index());
}

void YakyuBanMatchingView::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    // The top is rebuilt from the record in memory, without a new request, before this screen goes
    // away.
    m_Controller->SetUpTopView();
    Owner().SetActive(false);
}

void YakyuBanMatchingView::OnClickMisc(const Ref<Node>& obj) {
    if (!YakyuBanTopTaps::Take(*m_Controller)) return;
    // The option button is dealt with here; any other name goes on to Follow.
    if (obj->Name() == "Button_option") return m_Controller->ShowAssistGaugeOption();
    YakyuBanTopTaps::Follow(obj->Name(), *m_Controller);
}

}  // namespace game

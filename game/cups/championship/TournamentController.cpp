/*
 * Runs the championship scene, from the server's reply to the view the player sees. TournamentRoot
 * fetches the reply and hands it to TournamentController, which keeps it as m_Data, derives the
 * top view from it, and changes views by hiding them all and then showing what the new state
 * needs. TournamentCommonUI is the header: its buttons call back into the controller, and its
 * InitUI can turn the controller to voting. For that reason the header is set up before the top
 * view is chosen.
 */
#include "game/cups/championship/TournamentController.h"

#include "game/app/App.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/cups/championship/TournamentChart.h"
#include "game/cups/championship/TournamentExpect_UI.h"
#include "game/cups/championship/TournamentResult.h"
#include "game/cups/championship/TournamentTopUI.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/SoundManager.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game {

using namespace Baseball::Tournament;

COMPONENT(TournamentCommonUI)
COMPONENT(TournamentController)
COMPONENT(TournamentRoot)

// The scene

void TournamentRoot::onEnterScene() {
    m_AtlasManager.LoadAtlas();
    StartRoutine(Load());
    // This doesn't wait for the reply: Load goes on as a routine of its own.
    notifyEndPrepareScene();
}

Routine TournamentRoot::Load() {
    const JSONElement reply = co_await Ask<DBRequestTournamentBoot>().OrElse(LeaveForNews);
    // EnterScene throws for a reply it can't read. Caught here, that ends in the news scene
    // instead of a half-built championship.
    try {
        controller->EnterScene(reply);
    } catch (const std::exception& error) {
        Log::Error("{}: the championship can't be shown: {}", DBRequestTournamentBoot::REQUEST_URL,
                   error.what());
        SceneManager::I()->ForceChangeSceneToNews();
    }
}

void TournamentRoot::onLeaveScene() {
    m_AtlasManager.UnloadAtlas();
}

// The controller

void TournamentController::EnterScene(const JSONElement& reply) {
    auto& reader = TournamentModelDeserializer::GetInstance();
    m_Data = reader.GetModelFromJson(reply.getElement("tournament"));
    m_Data.Ver = reader.Deserialize_Ver(reply);
    // The order of the tests matters: somebody who may only vote is let in even when the event has
    // ended. For others an ended event leaves the scene at once, before any view is set up.
    if (m_Data.IsLoserVote) {
        m_CommonUI->InitVoteUI();
    } else if (m_Data.EventStatus == EventStatus::End) {
        if (m_Data.BackUrl.empty()) return SceneManager::I()->ForceChangeSceneToNews();
        return SceneManager::I()->ForceChangeScene(SceneManager::GetToWebArg(m_Data.BackUrl));
    } else {
        m_CommonUI->InitUI(m_Data);
        m_TopUI->InitUI(m_Data);
    }
    // Must follow InitUI, which may call SetExpect; chosen earlier, the top view would miss the
    // vote.
    CheckTopViewType();
    SetupTopView();
    // m_TopUI got no data in the case of a mere voter, so it has no incentives to show.
    if (!m_Data.IsLoserVote) m_TopUI->ShowIncentives();
    App::Sound()->PlayBGMById(m_Data.BgmId);
}

// The first match wins, so voting outranks the player's own standing. Wait without a win, or Losed
// together with IsWon, fits no special view and ends as NORMAL.
void TournamentController::CheckTopViewType() {
    using enum ETopViewType;
    const UserStatus status = m_Data.UserStatus;
    m_eTopViewType = m_IsExpect || m_Data.IsLoserVote               ? EXPECT
                     : status == UserStatus::Match                  ? BATTLE
                     : status == UserStatus::Wait && m_Data.IsWon   ? WIN
                     : status == UserStatus::Losed && !m_Data.IsWon ? LOSE
                                                                    : NORMAL;
}

// Switches nodes on but, apart from the back button, none off, so a change of view needs ResetUI
// first. It uses m_eTopViewType as last worked out by CheckTopViewType.
void TournamentController::SetupTopView() {
    m_TopUI->Owner().SetActive(true);
    m_BattleInfo->SetActive(true);
    m_BackButton->SetActive(false);
    switch (m_eTopViewType) {
        case ETopViewType::BATTLE:
            // A battle is the normal top with the next match added, hence the fall through.
            m_Battle->SetActive(true);
            [[fallthrough]];
        case ETopViewType::NORMAL:
            m_Main->SetActive(true);
            return SetBG(Background::VS);
        case ETopViewType::WIN:
            m_WinUI->Show();
            return m_BackButton->SetActive(true);
        case ETopViewType::LOSE:
            m_LoseTop->SetActive(true);
            return m_LoseUI->InitUI(m_Data);
        case ETopViewType::EXPECT:
            return m_ExpectTopUI->Show();
    }
}

// The common ground for each change of view: all views off, plain background, back and menu
// buttons on. The views then switch off the buttons they don't want. The header isn't in the list
// and stays.
void TournamentController::ResetUI() {
    SetBG(Background::Normal);
    for (const Ref<Node>& shown :
         {Ref<Node>(m_BattleInfo), Ref<Node>(m_Battle), Ref<Node>(m_LoseTop), Ref<Node>(m_Main),
          Ref<Node>(&m_TopUI->Owner()), Ref<Node>(&m_BattleHistoryUI->Owner()),
          Ref<Node>(&m_ChartUI->Owner()), Ref<Node>(&m_TournamentExpect->Owner()),
          Ref<Node>(&m_WinUI->Owner()), Ref<Node>(&m_ExpectTopUI->Owner())}) {
        shown->SetActive(false);
    }
    m_BackButton->SetActive(true);
    m_MenuButtons->SetActive(true);
}

void TournamentController::ChangeUI(EState state) {
    ResetUI();
    const auto showChart = [this] {
        m_ChartUI->Owner().SetActive(true);
        // The number of rounds serves as the page asked for; should there be no such page yet, the
        // chart takes the nearest.
        m_ChartUI->Show(m_Data, int(m_Data.Rounds.size()));
    };
    const auto showExpect = [this] {
        m_MenuButtons->SetActive(false);
        m_BackButton->SetActive(false);  // it has its own
        m_TournamentExpect->Owner().SetActive(true);
    };
    switch (state) {
        case EState::ViewTop:
            return SetupTopView();
        case EState::ViewChart:
            return showChart();
        case EState::ViewBattleHistory:
            m_BattleHistoryUI->Owner().SetActive(true);
            m_BattleHistoryUI->SetData(m_Data);
            return m_BattleHistoryUI->PlayResultAnimation();
        case EState::ViewExpect:
            showExpect();
            return m_TournamentExpect->ShowUserList();
        case EState::ViewExpectChart:
            // The bracket and the voting controls are shown together here, so both owners must be
            // active before Show sets the controls up.
            showExpect();
            showChart();
            return m_TournamentExpect->Show();
        case EState::None:
            return;
    }
}

// Unlike ChangeUI with ViewTop, this works out the kind of top anew, so a change in m_Data or in
// IsExpect since the last time takes effect.
void TournamentController::ChangeTopMainUI() {
    ResetUI();
    CheckTopViewType();
    SetupTopView();
}

void TournamentController::HideChartUI() {
    m_ChartUI->Owner().SetActive(false);
}

/// Each picture is of another bundle: the one that comes later may not be wanted any more.
void TournamentController::SetBG(Background background) {
    m_background = background;
    const auto show = Bind(this, [this, background](const Ref<Texture>& picture) {
        // Say Normal is asked for and then VS: if the Normal picture arrives last, m_background is
        // already VS and the picture is dropped. A missing picture leaves the present one in
        // place.
        if (background != m_background || !picture) return;
        m_Bg->SetTexture(picture);
        GUIOverlayManager::I()->FitTexture(m_Bg);
    });
    const auto& bundles = AssetBundleManager::order();
    if (background == Background::VS) {
        bundles->Load<Texture>(AssetBundleId::QVX2016, "BG", show);
    } else {
        bundles->Load<Texture>(AssetBundleId::PENNANT2016, "pennant_other", show);
    }
}

void TournamentController::LeaveForWeb(const std::string& url) {
    OpenPage(url);
    GUIOverlayManager::I()->GetFooterUI()->Hide();
}

void TournamentController::ChangeSceneToReplay(int round, int match, int battle) {
    const Battle* played = m_Data.GetBattle(round, match, battle);
    // GetBattle may give null, and a battle that isn't fixed has no replay to open, so both end
    // here.
    if (!played || !played->IsFixed()) return;
    LeaveForWeb(fmt::format("{}?battleId={}", m_Data.ReplayUrl, played->BattleId));
}

// The header

void TournamentCommonUI::Show(const std::string& title) {
    m_TitleLabel->SetText(title);
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::NONE, nullptr);
    Owner().SetActive(true);
}

void TournamentCommonUI::InitUI(const TournamentModel& data) {
    // Comes before the title is chosen below, as that depends on IsExpect.
    if (data.ExpectType > 0) m_Ctrl->SetExpect();
    m_TimeLabel->SetText(data.SequenceEndAt + " まで");
    const Battle* first = data.GetBattle(1, 1, 1);
    // Until the very first battle is fixed there is no history to look at, so its button is greyed
    // and disabled.
    if (data.NowRoundNum == 1 && data.NowMatchNum == 1 && first && !first->IsFixed()) {
        m_HistoryButton->SetSprite("history_off");
        m_HistoryButton->Get<Button>()->SetEnabled(false);
    }
    Show(m_Ctrl->IsExpect()
             ? "優勝予想"
             : fmt::format("決勝トーナメント {} {}", data.NowRoundTitle, data.NowMatchTitle));
}

void TournamentCommonUI::InitVoteUI() {
    m_TimeObj->SetActive(false);
    Show("優勝予想");
}

void TournamentCommonUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    m_Ctrl->ChangeTopMainUI();
}

void TournamentCommonUI::OnClickMisc(const Ref<Node>& obj) {
    using EState = TournamentController::EState;
    const std::string& name = obj->Name();
    // This one opens another scene and returns before the common sound; the buttons below stay
    // within the championship or open a web page.
    if (name == "QVXFameButton") return OpenScene(SceneType::QVX_ROOT);
    GuiSoundHelper::PlayOKSound();
    if (name == "RuleButton") {
        m_Ctrl->LeaveForWeb(m_Ctrl->Data().HelpUrl);
    } else if (name == "BoardButton") {
        m_Ctrl->LeaveForWeb(m_Ctrl->Data().BoardUrl);
    } else if (name == "TournamentButton") {
        m_Ctrl->ChangeUI(m_Ctrl->IsExpect() ? EState::ViewExpectChart : EState::ViewChart);
    } else if (name == "HistoryButton") {
        m_Ctrl->ChangeUI(EState::ViewBattleHistory);
    }
}

}  // namespace game

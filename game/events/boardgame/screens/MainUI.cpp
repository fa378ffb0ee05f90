/*
 * Shows the player's fans, rank, medals and tickets over the board and leads to the roulette.
 * Setup draws them from the shared record of SugorokuGameData and is called again whenever that
 * record has changed, for instance when a medal has come back. Gains of fans are counted up in a
 * routine of their own, apart from the record. The start button either resumes a turn, offers to
 * recover medals or opens the roulette. Init must come before Show, since Setup uses the scene and
 * the button colour it keeps.
 */
#include "game/events/boardgame/screens/MainUI.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "game/app/Debug.h"
#include "game/app/FrameSteps.h"
#include "game/events/boardgame/MainScene.h"
#include "game/events/boardgame/SceneRoot.h"
#include "game/events/boardgame/SugorokuGameUtil.h"
#include "game/events/boardgame/dialogs/EnagyRecoverDialog.h"
#include "game/events/boardgame/dialogs/RouletteDialog.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/EnergyRecovery.h"

namespace game {

COMPONENT(SugorokuGame::MainUI)

}  // namespace game

namespace game::SugorokuGame {

namespace {

// A reference into the shared record, so a change made through it is seen by everyone who reads
// the record.
TopUser& User() {
    return SugorokuGameData::Top().userData;
}

std::string AreaText(int stageId, int lap, const char* laps) {
    // A bonus stage has neither lap nor number. On a normal one, lap 2 and stage 3 read "2周目 3 /
    // 8".
    if (!SugorokuGameUtil::IsNormalMap(stageId)) return "ボーナスステージ";
    return fmt::format("{}{} {} / 8", lap, laps, stageId);
}

}  // namespace

void MainUI::Init(SugorokuGame::MainScene& scene) {
    m_MainScene = &scene;
    // Must be read before Setup can paint the button grey for a closed event.
    m_startColour = m_StartButton->GetColour();
    m_FanUI->Init();
    if (const auto root = GetUIRoot(Owner())) {
        for (const auto& icon : {m_Aroha, m_Moon}) {
            Vec3 place = icon->Owner().LocalPosition();
            // Both pictures sit at the left edge, whose place depends on the width of the screen.
            place.x = -root->HalfWidth();
            icon->Owner().SetLocalPosition(place);
        }
    }
}

void MainUI::Show() {
    Owner().SetActive(true);
    Setup(true);
}

void MainUI::Setup(bool isFanCount) {
    const TopData& top = SugorokuGameData::Top();
    const TopUser& user = top.userData;
    if (isFanCount) {
        // A count still running would go on from the new numbers, and the next gain would start a
        // second one beside it.
        StopRoutines("Fans");
        // Fans that are yet to be counted are held back: with 500 in the record and 30 to count,
        // the label starts at 470 and CountUp adds the 30 later.
        m_fans = user.point - top.FansToCount();
        ShowFans(m_fans);
    }
    m_FanCountRank->SetText(user.ranking == 0 ? "--位" : fmt::format("{}位", user.ranking));
    QuickUpdateTiketCount();
    // While the piece leaves a stage the record may already name another one, so the label stays
    // until UpdateAreaCount sets it.
    if (!m_MainScene->GameManager()->PanelManager()->IsLeavingStage()) {
        m_AreaCount->SetText(AreaText(top.stage.stageId, user.loopCount, "周目"));
    }
    ShowMedals();
    const bool isOpen = top.IsOpen();
    m_EventCloseNotification->SetActive(!isOpen);
    m_StartButtonMask->SetActive(isOpen);
    m_StartButton->SetColour(isOpen ? m_startColour : Colour::Grey);
}

void MainUI::OnFrame() {
    const SugorokuGame::GameManager& board = *m_MainScene->GameManager();
    // Set anew in each frame, so a button switched on or off elsewhere keeps that state only until
    // the next one.
    SetButtonEnable(!board.IsMoving() && !board.IsShowDialog() &&
                    !m_MainScene->StageChangeUI()->IsChanging());
    // Has to follow SetButtonEnable, which would otherwise enable the start button of a closed
    // event again.
    if (!SugorokuGameData::Top().IsOpen()) {
        m_StartButton->Owner().Get<Button>()->SetEnabled(false);
    }
}

// Medals

void MainUI::ShowMedals() {
    const int medals = User().cost;
    for (int i = 0; i < static_cast<int>(m_MedalCount.size()); ++i) {
        m_MedalCount[i]->Owner().SetActive(i < medals);
    }
    // With 6 medals this is 2: the slots are full, the popup says "+2" and the text "4(+2)枚". With
    // 3 it is -1, the popup is hidden and the text is "3枚".
    const int more = medals - MedalSlots;
    m_MedalPopup->SetActive(more > 0);
    m_MedalPopupText->SetText(fmt::format("+{}", more));
    m_MedalCountText->SetText(more > 0 ? fmt::format("{}(+{})枚", MedalSlots, more)
                                       : fmt::format("{}枚", medals));
    // Setup may come at any time, so the old routine must go before a new one starts, or two would
    // move the same ring.
    StopRoutines("Medals");
    m_MedalRecovering->SetActive(false);
    if (medals < MedalSlots && SugorokuGameData::Top().IsOpen()) {
        StartRoutine(RecoverMedals(), "Medals");
    }
}

/// The minutes stand still, the ring fills.
Routine MainUI::RecoverMedals() {
    constexpr float hour = 60 * TopUser::MedalMinutes;
    TopUser& user = User();
    // If this already reports a change, no ring is shown and the numbers are simply drawn again.
    if (!user.RefreshMedals(MedalSlots)) {
        // The count of medals is also the index of the first empty slot: with 2 medals it is the
        // third. It stays in range because ShowMedals starts this only below MedalSlots.
        const Node& slot = m_MedalCount.at(user.cost)->Owner();
        m_MedalRecovering->SetLocalPosition(slot.LocalPosition());
        m_MedalRecovering->SetActive(true);
        m_MedalRecovering->GetBelow<Label>()->SetText(fmt::format("{}分", user.restRefreshCost));
        const Ref<SpriteView> ring = m_MedalRecovering->GetBelow<SpriteView>();
        while (!user.RefreshMedals(MedalSlots)) {
            const auto rest = static_cast<float>(user.medalDueAt - Date::Now());
            // Full when nothing is left to wait: with a quarter of the time to go the ring stands
            // at 0.75.
            ring->SetFill(1 - rest / hour);
            co_await NextFrame();
        }
    }
    // Setup stops the "Medals" routines and may start the next, so it is put off by a frame and
    // doesn't run inside this one.
    DelayFrameAction(1, [this] { Setup(false); });  // which ends this routine
}

void MainUI::ShowRecoverDialog() {
    StartRoutine(Recover());
}

Routine MainUI::Recover() {
    EnergyRecovery recovery = EnergyRecovery::With<EnagyRecoverDialog, EnagyRecoverDialog2>();
    recovery.rules = EnagyRecoverDialog::Rules();
    // A function and not a number, so the stock is read from the record when it is asked for.
    recovery.stock = [] { return EnagyRecoverDialog::StockOf(User()); };
    co_await recovery.Ask();
    if (recovery.way == EnergyWay::GREETING) OpenPage("/friend/list?from=sugorokutop");
    const auto payment =
        EnagyRecoverDialog::PaymentOf(recovery.way, recovery.isAll, recovery.count);
    // Ways that cost nothing here, or a dialog left without a choice, end without a request.
    if (!payment) co_return;
    co_await SugorokuGameUtil::DBRequsetRecover(*payment);
    // Only after the reply has come, so that the new medals are shown. The fans are left alone, as
    // a count may be running.
    Setup(false);
    // Goes on as if the start button had been pressed, so the player needn't press it again. If
    // there is still no medal, the recovery dialog opens once more.
    OnClickStartButton();
}

// Counts

void MainUI::ShowFans(int count) {
    m_shownFans = count;
    m_FanCount->SetText(fmt::format("{}人", count));
}

void MainUI::CountUp(int& addPoint) {
    // The record is cleared before the animation starts, so a second call with the same field adds
    // nothing.
    const int fans = std::exchange(addPoint, 0);
    if (fans > 0) PlayFanUpAnimation(fans);
}

void MainUI::PlayFanUpAnimation(int gained) {
    constexpr int many = 1000;
    // Must be asked before m_fans grows, or every gain would look like a running count and no
    // routine would start.
    const bool isCounting = m_shownFans != m_fans;
    m_fans += gained;
    // Large gains count twice as fast: 999 goes by steps of 1, and 1000 by steps of 2.
    m_fanStep = gained >= many ? 2 : 1;
    if (!isCounting) StartRoutine(CountFans(), "Fans");
    m_FanUI->Show(gained);
}

/// A further gain while it counts only makes it longer.
Routine MainUI::CountFans() {
    // Leaves time for the crowd to run first. The two numbers already differ during this wait, so
    // a further gain starts no second routine.
    co_await Seconds(1.8f);
    while (m_shownFans < m_fans) {
        // FrameSteps makes up for slow frames, and the minimum keeps the label from passing the
        // goal: 499 with a step of 2 and a goal of 500 gives 500.
        ShowFans(std::min(m_shownFans + m_fanStep * FrameSteps(), m_fans));
        co_await NextFrame();
    }
}

void MainUI::UpdateTicketCount(int from, int to) {
    const auto show = [this](float count) {
        // The tween works with fractions, and the cast cuts them off so that whole tickets are
        // shown.
        m_OmikujiCount->SetText(fmt::format("{}枚", static_cast<int>(count)));
    };
    Tween::Value(*this, static_cast<float>(from), static_cast<float>(to), show);
}

void MainUI::QuickUpdateTiketCount() {
    m_OmikujiCount->SetText(fmt::format("{}枚", User().ticketCount));
}

void MainUI::UpdateAreaCount(int stageId, int lap) {
    m_AreaCount->SetText(AreaText(stageId, lap, "周目"));
}

void MainUI::ShowIcon(int stageId) {
    Debug::Log("<color=magenta>NowStage:{}</color>", ToText(static_cast<StageId>(stageId)));
    m_Aroha->Owner().SetActive(SugorokuGameUtil::IsHawaiiMap(stageId));
    m_Moon->Owner().SetActive(SugorokuGameUtil::IsMoonMap(stageId));
}

void MainUI::HideIcon() {
    m_Aroha->Owner().SetActive(false);
    m_Moon->Owner().SetActive(false);
}

// Buttons

void MainUI::OnClickMisc(const Ref<Node>& obj) {
    const std::string& name = obj->Name();
    if (name == "StartButton") {
        GuiSoundHelper::PlayOKSound();
        OnClickStartButton();
    } else if (name == "RankingButton") {
        GuiSoundHelper::PlayOKSound();
        StartRoutine(ShowRanking());
    } else if (name == "HelpButton") {
        GuiSoundHelper::PlayOKSound();
        OpenPage("/eventsugoroku/help");
    } else if (name == "BBSButton") {
        GuiSoundHelper::PlayOKSound();
        OpenPage("/community/board?boardId=36&from=sugorokutop");
    } else if (name == "OmikujiButton") {
        GuiSoundHelper::PlayOKSound();
        OpenPage("/eventsugoroku/lottery");
    }
}

Routine MainUI::ShowRanking() {
    // The ranking must have arrived before the scene changes, as its screen comes up right after.
    co_await SugorokuGameUtil::DBRequsetRanking(RankingType::AROUND_USER);
    SceneRoot::I()->ChangeSubScene(SceneRoot::SUBSCENE::RANKING);
}

void MainUI::OnClickStartButton() {
    const TopData& top = SugorokuGameData::Top();
    SugorokuGame::GameManager& board = *m_MainScene->GameManager();
    // Without the panels ahead there is nothing to move over, so the press is dropped.
    if (!top.IsOpen() || !board.PanelManager()->GetPanelsForward(board.NowStage())) return;
    // A turn that could be resumed comes before the check for medals, so it goes on even when none
    // is left.
    if (board.ResumeTurn()) return;
    if (top.userData.cost == 0) return ShowRecoverDialog();
    StartRoutine(ShowRoulette());
}

/// Where the piece is.
Routine MainUI::ShowRoulette() {
    const bool isNormal = SugorokuGameUtil::IsNormalMap(SugorokuGameData::Top().stage.stageId);
    const auto& chooser = m_MainScene->StageChangeUI();
    // The player may have turned to another stage's page. The roulette waits until the page with
    // the piece is back. Bonus stages skip this.
    if (isNormal && !chooser->IsNowStage()) {
        co_await chooser->UpdatePage(m_MainScene->GameManager()->NowStage());
    }
    Dialog<RouletteDialog>()->Show(*m_MainScene);
}

}  // namespace game::SugorokuGame

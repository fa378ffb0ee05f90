/*
 * Fills the owner's desk from one OfficeData and leads from its buttons to the other sub scenes.
 * Show() sets everything up and starts TellNews(), which brings rewards, season notices and then
 * perhaps a tutorial; OnFrame() refreshes only the energy. A button that needs energy when there
 * is none goes through RecoverEnergy(), which pays, runs Setup() again and then opens what the
 * player wanted. OpenPlayers() and GoBack() await the next scene's data before they leave.
 */
#include "game/events/owner/season/MainUI.h"

#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/data/ManagementUtil.h"
#include "game/events/owner/season/EnergyRecoverDialog.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/EnergyRecovery.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game::Management {

COMPONENT(Management::MainUI)

void MainUI::Show() {
    Owner().SetActive(true);
    Setup();
    StartRoutine(TellNews());
}

void MainUI::OnFrame() {
    // A frame can come before the first Setup(), when there is no data yet.
    if (!m_OfficeData) return;
    const UserEventData& user = m_OfficeData->userEventData;
    m_Energy->Show(user);
    const bool isFull = user.GetEnergyCount() >= user.GetMaxEnergyCount();
    // The button should be enabled exactly when the energy isn't full. Equal values therefore mean
    // that it is in the wrong state, and the calls below run only on a change, not every frame.
    if (m_EnergyRecoverButton->Enabled() == isFull) {
        m_EnergyRecoverButton->SetEnabled(!isFull);
        ShowEnabled(m_EnergyRecoverButton->Owner(), !isFull);
    }
}

// What it shows

void MainUI::Setup() {
    // Taken anew each time, because RecoverEnergy() calls Setup() again after its request and the
    // screen must show what ManagementData holds by then.
    m_OfficeData = ManagementData::officeData;
    const OfficeData& office = *m_OfficeData;
    UserEventData& user = m_OfficeData->userEventData;
    // Bound only if empty, so another Setup() with the same data keeps the first callback. It
    // lights the buttons again when energy returns while the screen is open.
    if (!user.OnEnergyRefreshed) {
        user.OnEnergyRefreshed = Bind(this, [this] { SetTouchableButtonForEnergy(true); });
    }
    m_EventEndDate->SetText(office.eventData.closedAt + " まで");
    m_Header->Show(user);
    m_ContractableBatter->SetText(fmt::format("野手 {}人", user.AvailableBatterCount()));
    m_ContractablePitcher->SetText(fmt::format("投手 {}人", user.AvailablePitcherCount()));
    ShowNextReward();
    ShowWeek();
    // The place is the index plus one, so teamScores must already be in the order of the table.
    // Slots without a team are hidden.
    for (size_t i = 0; i < m_TeamRanking.size(); ++i) {
        const bool isThere = i < office.teamScores.size();
        m_TeamRanking[i]->Owner().SetActive(isThere);
        if (!isThere) continue;
        const TeamScoreData& score = office.teamScores[i];
        m_TeamRanking[i]->Setup(int(i) + 1, score, score.teamId == user.teamId);
    }
    ShowLayout();
    SetTouchableButtonForEnergy(user.GetEnergyCount() > 0);
    m_Energy->Show(user);
}

void MainUI::ShowNextReward() {
    const IncentiveList* next = m_OfficeData->GetDispIncentiveData();
    std::string points = "--------", reward = "全て獲得しました";
    // Without a next reward, or with one that requires 0 points, the dashes and the text that all
    // is won remain. Otherwise the difference is shown: 500 required and 300 earned give 200. The
    // reward needs at least one incentive, since front() is taken.
    if (next && next->requiredPoint != 0) {
        points = ManagementUtil::GetMoneyConvertToString(next->requiredPoint -
                                                         m_OfficeData->userEventData.totalFund);
        reward = next->incentives.front().text;
    }
    m_RewardPointText->SetText(ManagementUtil::ChangeTextColor(points, TextColorType::ORANGE) +
                               "pt");
    m_RewardItemText->SetText(ManagementUtil::ChangeTextColor(reward, TextColorType::YELLOW));
}

void MainUI::ShowWeek() {
    const int today = m_OfficeData->userEventData.currentCalender.dayIndex;
    const auto& week = m_OfficeData->weeklySchedule;
    for (size_t i = 0; i < m_WeeklySchedule.size(); ++i) {
        const bool isThere = i < week.size();
        m_WeeklySchedule[i]->Owner().SetActive(isThere);
        if (!isThere) continue;
        m_WeeklySchedule[i]->Setup(week[i], week[i].calender.dayIndex == today);
    }
}

void MainUI::ShowLayout() {
    constexpr int NOBODY_TO_TRAIN = 30;  // so many players are missing
    constexpr float BELOW_TABLE = -82, IN_ITS_PLACE = 263, BELOW_OFF_SEASON = 136;
    const UserEventData& user = m_OfficeData->userEventData;
    const DailyScheduleData today = m_OfficeData->Today();
    // Both series count as season here, even if IsSeasonOn() is false.
    const bool isSeason = user.IsCrimaxSeries() || user.IsJapanSeries() || user.IsSeasonOn();
    const int signable = user.AvailableAllCount();
    // In the season players can be signed on rest days only, out of it on any day, and either way
    // only while somebody is available.
    const bool isSignable = signable > 0 && (today.IsRest() || !isSeason);

    m_OffSeason->SetActive(!isSeason);
    m_RemainingOffSeasonCount->SetText(fmt::format("あと{}日", user.remainingSeasonCount));
    m_Ranking->SetActive(isSeason && !user.Is(ScheduleEvent::EXHIBITION));
    m_ContractablePlayers->SetActive(isSignable);
    // The off season is tested first, so it gives 136 whatever today's schedule says. In the
    // season an exhibition day gives 263 and any other day -82.
    m_ContractablePlayersFrame->SetLocalPosition({0,
                                                  !isSeason              ? BELOW_OFF_SEASON
                                                  : today.IsExhibision() ? IN_ITS_PLACE
                                                                         : BELOW_TABLE,
                                                  0});
    m_BattleButton->Owner().SetActive(isSeason && !today.IsRest());
    // In the season training belongs to rest days. Out of it the number of signable players
    // decides: 29 still show the button, 30 hide it.
    m_ShapeButton->Owner().SetActive(isSeason ? today.IsRest() : signable < NOBODY_TO_TRAIN);
    m_NewContractButton->Owner().SetActive(isSignable);
    m_RenewContractButton->Owner().SetActive(isSignable && !isSeason);
    const bool isAlone = isSeason && m_ButtonGrid->Cells().size() == 1;
    const auto shape = m_ShapeButton->Get<SpriteView>();
    shape->SetSprite(isAlone ? "Btn_Adjust_L" : "Btn_Adjust_S");
    shape->SizeToSprite();
    shape->FitTouchBox();
    // Last, since it needs the final visibility of the buttons and the final size of the shape
    // button.
    m_ButtonGrid->Layout();
}

/// Without energy they offer to recover it.
void MainUI::SetTouchableButtonForEnergy(bool bEnable) {
    // Only the look changes. Unlike the recover button these aren't disabled, because a tap must
    // still reach OnClickMisc() to offer the recovery.
    for (const Ref<Button>& button :
         {m_BattleButton, m_RenewContractButton, m_NewContractButton, m_ShapeButton}) {
        ShowEnabled(button->Owner(), bEnable);
    }
}

// What the player reads when he comes in

Routine MainUI::TellNews() {
    // The server tells it once: a tap meanwhile would lead away from it.
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    co_await PlayAnimationByEndName("in");
    // Let go before the first dialog, which the player has to be able to tap.
    touches.LetGo();
    co_await ShowGetRewardItemDialog();
    // Stores today as told and yields the day told before, so that a second visit on the same day
    // finds both equal and the opening notice isn't repeated.
    const CalendarData told =
        std::exchange(ManagementData::toldDay, m_OfficeData->userEventData.currentCalender);
    const SeasonNews news = SeasonNews::Of(*m_OfficeData, ManagementData::animationFlagData, told);
    // Each notice is awaited, so they never overlap, and the tutorial comes after the last one.
    for (const SeasonNews::Notice& notice : news.notices) {
        if (notice.isAfterDark) {
            co_await ManagementUtil::FadeOut();
            co_await ManagementUtil::FadeIn();
        }
        co_await Tell(notice.title, notice.text);
    }
    ShowTutorials(news.then);
}

Routine MainUI::ShowGetRewardItemDialog() {
    const auto& rewards = m_OfficeData->reachedTotalFundIncentives;
    if (rewards.empty()) co_return;
    std::string comment;
    std::vector<std::string> pictures;
    for (const IncentiveList& reward : rewards) {
        // Only the first incentive of each reward is told, and there must be one. One without an
        // image still adds its text, so there can be fewer pictures than lines.
        const Incentive& first = reward.incentives.front();
        comment += first.text + "\n";
        if (!first.imgPath.empty()) pictures.push_back(first.GetThumbnailUrl());
    }
    comment += "上記の報酬をプレゼントしました！";
    co_await ShowGain("達成報酬獲得", comment, pictures);
}

/// The first one that fits and wasn't read.
void MainUI::ShowTutorials(SeasonNews::Then which) {
    using enum TutorialIds;
    const auto waits = [](TutorialIds id) { return UtilTutorial::HaveData(id); };
    if (which == SeasonNews::Then::OffSeasonTutorial) {
        const UserEventData& user = m_OfficeData->userEventData;
        // A series is still being played, so the off-season tutorial would come too early.
        if (user.IsCrimaxSeries() || user.IsJapanSeries()) return;
        return UtilTutorial::ShowTutorial(MANAGEMENT_OFF_SEASON);
    }
    if (which != SeasonNews::Then::SeasonTutorials) return;
    const bool rests = m_OfficeData->Today().IsRest();
    if (waits(MANAGEMENT_NEW_1)) return UtilTutorial::ShowTutorial(MANAGEMENT_NEW_1);
    // On a game day this one is passed over without returning, and the checks below still get
    // their turn.
    if (waits(MANAGEMENT_ADJUST_1) && rests) {
        return UtilTutorial::ShowTutorial(MANAGEMENT_ADJUST_1, nullptr, true, true);
    }
    if (waits(MANAGEMENT_NEW_5)) return;  // he is on his way through his first game
    if (waits(MANAGEMENT_NEW_7) && !rests) return UtilTutorial::ShowTutorial(MANAGEMENT_NEW_7);
    // ShowLayout() has already run, so the button's state tells whether signing is possible today.
    if (rests && m_NewContractButton->Owner().Active() &&
        m_OfficeData->userEventData.CanPlayerContractWithNum()) {
        UtilTutorial::ShowTutorial(MANAGEMET_AFTER_2_YEARS);
    }
}

// Buttons

void MainUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    const std::string& name = obj->Name();
    // The recover button has no screen to open afterwards. Of the others, only the character list
    // is free; the rest pass on their name at zero energy, so that RecoverEnergy() can open it
    // later.
    if (name == "RecoverButton") {
        StartRoutine(RecoverEnergy(""));
    } else if (name != "CharaListButton" && m_OfficeData->userEventData.GetEnergyCount() == 0) {
        StartRoutine(RecoverEnergy(name));
    } else {
        Open(name);
    }
}

void MainUI::Open(const std::string& button) {
    using enum SceneRoot::SUBSCENE;
    using enum RequestCharaListType;
    // A name that matches none of these opens nothing, so a recovery that no other button asked
    // for simply ends here.
    if (button == "BattleButton") StartRoutine(OpenPlayers(ALL, DUGOUT));
    if (button == "CharaListButton") StartRoutine(OpenPlayers(ALL, CHARA_LIST_NORMAL));
    if (button == "ShapeButton") StartRoutine(OpenPlayers(ALL, CHARA_LIST_SHAPE));
    if (button == "RenewContractButton") {
        StartRoutine(OpenPlayers(RENEW_CONTRACT, CHARA_LIST_RENEW_CONTRACT));
    }
    if (button == "NewContractButton") {
        StartRoutine(OpenPlayers(NEW_CONTRACT, CHARA_LIST_NEW_CONTRACT));
    }
}

Routine MainUI::OpenPlayers(RequestCharaListType list, SceneRoot::SUBSCENE subScene) {
    // Awaited first, so that the list is there when the next scene opens.
    co_await ManagementUtil::DBRequestCharaList(list);
    LeaveFor(subScene);
}

void MainUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    StartRoutine(GoBack());
}

Routine MainUI::GoBack() {
    co_await ManagementUtil::DBRequestTopData();
    LeaveFor(SceneRoot::SUBSCENE::TOP);
}

Routine MainUI::RecoverEnergy(std::string then) {
    EnergyRecovery recovery = EnergyRecovery::With<EnergyRecoverDialog, EnergyRecoverDialog2>();
    recovery.rules = EnergyRecoverDialog::Rules();
    // The lambda holds its own shared pointer, so the stock can be read even if m_OfficeData is
    // replaced while the dialog is open.
    recovery.stock = [office = m_OfficeData] { return office->GetEnergyStock(); };
    co_await recovery.Ask();
    // Without a choice nothing is paid, and the button that asked for energy doesn't open either.
    if (recovery.way == EnergyWay::NONE) co_return;
    // Greeting has no payment: the player goes to the friends' page and `then` is dropped.
    if (recovery.way == EnergyWay::GREETING) {
        OpenPage("/friend/list?from=eventManagement");
        co_return;
    }
    const EnergyPayment payment =
        EnergyRecoverDialog::PaymentOf(recovery.way, recovery.isAll, recovery.count);
    co_await ManagementUtil::DBRequestEnergyRecover(payment);
    // Brings the new energy onto the screen and lights the buttons before the message appears.
    Setup();
    const Hold touches = GUIOverlayManager::I()->HoldTouches();  // no other screen meanwhile
    co_await Seconds(0.5f);
    // Called while touches are held but awaited only after they are let go. Awaiting it first
    // would leave the player with a message that he can't tap away.
    const Answer<> read = Tell("エナジー回復", "エナジーを回復しました");
    touches.LetGo();
    co_await read;
    Open(then);
}

}  // namespace game::Management

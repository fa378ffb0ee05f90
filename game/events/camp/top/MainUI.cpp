/*
 * Runs the main view of the camps: mile counters, camp panels, buttons and what follows from a
 * tap. What it shows comes from the shared event data, so an action asks if needed, sends its
 * request, waits, and then draws what the data holds by then. A tapped panel leads to the card
 * list, to giving up or to fetching the card, depending on the camp's state. Giving up, receipts
 * and new trainings end in RefleshCampList, directly or through Renew. Besides, OnFrame looks now
 * and then for finished camps to explain them.
 */
#include "game/events/camp/top/MainUI.h"

#include <algorithm>
#include <cmath>

#include "game/app/Debug.h"
#include "game/app/SceneManager.h"
#include "game/dugout/detail/DugoutCardUI.h"
#include "game/events/camp/MileDigits.h"
#include "game/events/camp/data/QuizBattingUtil.h"
#include "game/events/camp/exchange/MileExchangeConfirmDialog.h"
#include "game/events/camp/exchange/MileExchangeListDialog.h"
#include "game/events/camp/exchange/PointIncentiveDialog.h"
#include "game/events/camp/top/CampListItem.h"
#include "game/events/camp/top/CampQuestions.h"
#include "game/events/camp/top/MainScene.h"
#include "game/events/camp/training/TrainingListDialog.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::MainUI)

namespace {

TopData& Top() {
    return QuizBattingData::Top();
}

}  // namespace

// Laying out

void MainUI::Show() {
    nCountDown = 0;  // looks for camps that are through as soon as the visit's notices are read
    m_hasExplainedFinish = false;
    Owner().SetActive(true);
    Setup();
    PlayAnimationByEndName("MainUI_In", nullptr);
}

void MainUI::Setup() {
    const TopData& top = Top();
    // The last quiz's miles are left out until ShowWonMiles counts them up: with 120 miles, 20 of
    // them just won, the counter starts at 100.
    ShowMiles(top.mile - top.battingMile, top.totalMile - top.battingMile);
    m_CampListButton->SetEnabled(top.IsOpen());
    ShowEnabled(m_CampListButton->Owner(), top.IsOpen());
    UpdateRefreshButton();
    ShowCamps();
}

void MainUI::ShowCamps() {
    for (size_t i = 0; i < m_CampList.size(); ++i) {
        const int region = static_cast<int>(i) + 1;
        Camp camp = Top().FindCamp(region);
        // A region without a record gets a blank one with just its number, so the panel can be set
        // up. It is not put into the event data, so a tap on it finds no camp.
        if (!camp) {
            camp = std::make_shared<CampData>();
            camp->region = region;
        }
        m_CampList[i]->Hide();  // its clock would go on for the last camp
        m_CampList[i]->Init(camp, nullptr);
        m_CampList[i]->Show();
    }
    // A round that is still running would mix with the new one.
    StopRoutines("Idle");
    StartRoutine(PlayIdleAnimations(), "Idle");
}

Routine MainUI::PlayIdleAnimations() {
    constexpr float step = 0.1f;
    for (const auto& camp : m_CampList) {
        co_await Seconds(step);
        camp->PlayIdleAnimation();
    }
}

void MainUI::SetNowMileCount(int miles) {
    QuizBatting::ShowMiles(m_NowMileCount, miles);
}

void MainUI::SetTotalMileCount(int miles) {
    QuizBatting::ShowMiles(m_TotalMileCount, miles);
}

void MainUI::ShowMiles(int now, int total) {
    SetNowMileCount(now);
    SetTotalMileCount(total);
}

/// Its colour tells whether other trainings can be had; asking for them says why not.
void MainUI::UpdateRefreshButton() {
    const TopData& top = Top();
    const auto count = [&top](CampStatus status) {
        return std::ranges::count(top.campDatas, status, &CampData::Status);
    };
    // Not useful when some camps are disabled and none is on offer: 4 disabled, 3 in training and
    // 2 on offer will do, 4 disabled and 5 in training will not.
    const bool isUseful = top.IsOpen() && !top.isLoop &&
                          (count(CampStatus::DISABLED) == 0 || count(CampStatus::ENABLED) > 0);
    // Apart from the colour: the button goes off when the event is over and on when it is useful
    // with no camp disabled. Otherwise it keeps its state, so a grey one that was on still answers
    // and Refresh gives the reason.
    if (!top.IsOpen()) m_RefreshButton->SetEnabled(false);
    if (isUseful && count(CampStatus::DISABLED) == 0) m_RefreshButton->SetEnabled(true);
    ShowEnabled(m_RefreshButton->Owner(), isUseful);
    m_DiscountSprite->SetActive(!top.isLoop);
    SetText(*m_DiscountSprite, "Label", fmt::format("{}M", top.requiredReplaceMile));
}

void MainUI::RefleshCampList() {
    const TopData& top = Top();
    // The full miles, where Setup leaves out those of the last quiz.
    ShowMiles(top.mile, top.totalMile);
    ShowCamps();
    UpdateRefreshButton();
    PlayAnimationByEndName("MainUI_Reflesh_In", nullptr);
}

/// All camps are new.
Routine MainUI::Renew() {
    // Held until the new camps are drawn, so no tap can reach a panel that is leaving.
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    co_await PlayAnimationByEndName("Reflesh_Out");
    RefleshCampList();
}

// Miles of the last quiz

Routine MainUI::ShowWonMiles() {
    // Taken out of the data, so they are counted up once and a later Setup shows the full sum.
    const int won = std::exchange(Top().battingMile, 0);
    if (won == 0) co_return co_await ShowFirstTutorials();
    ShowMiles(Top().mile - won, Top().totalMile - won);
    co_await ShowFirstTutorials();
    co_await Tell("BRIXAマイル獲得", fmt::format("{}BRIXAマイルを獲得しました", won));
    // Not waited for: the counter runs on while the next dialog opens.
    StartRoutine(CountUp(won));
    if (!Top().mileIncentiveList.empty()) co_await Dialog<PointIncentiveDialog>()->Show();
}

/// In a second.
Routine MainUI::CountUp(int won) {
    for (float counted = 0; counted < static_cast<float>(won);) {
        // 50 miles at 0.3 seconds a frame make 15, 30, 45 and 60; the last is cut to 50, so
        // nothing is missing and the counter ends on the exact sum. Rounding up lets even a short
        // first frame show a mile.
        counted += static_cast<float>(won) * Time::Delta();
        const int missing = won - std::min(static_cast<int>(std::ceil(counted)), won);
        ShowMiles(Top().mile - missing, Top().totalMile - missing);
        co_await NextFrame();
    }
}

Routine MainUI::ShowFirstTutorials() {
    TopData& top = Top();
    // Read once and set to 0. With such miles the counters show just them for the first
    // explanation; without them, a player who has other miles gets the second one, and a player
    // with none gets neither.
    const int present = std::exchange(top.battingTutorialMile, 0);
    if (present < 1 && top.mile < 1) co_return;
    if (present > 0) ShowMiles(present, present);
    co_await m_MainScene->ShowTutorial(present > 0 ? TutorialIds::BRIXA_CAMP_3
                                                   : TutorialIds::BRIXA_CAMP_4);
    co_await m_MainScene->ShowTutorial(TutorialIds::BRIXA_CAMP_MILE_EXCHANGE);
}

// Camps that are through

void MainUI::OnFrame() {
    // After a check, nCountDownMax frames pass before the next. During a scene change the counter
    // waits at 0, so the check comes in the first frame after it.
    if (nCountDown > 0) {
        --nCountDown;
    } else if (!SceneManager::I()->IsSceneChanging()) {
        nCountDown = nCountDownMax;
        CheckFinishTraining();
    }
}

void MainUI::CheckFinishTraining() {
    const TopData& top = Top();
    if (top.isBatting || GUIOverlayManager::I()->IsAnyViewing()) return;
    const bool isAnyFinished = std::ranges::any_of(top.campDatas, &CampData::IsFinished);
    // The flag is set only when a finished camp is found, since the first test ends the line
    // otherwise. A quiz or an open dialog returns earlier still, so the explanation is put off,
    // not lost, and comes once for each Show.
    if (!isAnyFinished || std::exchange(m_hasExplainedFinish, true)) return;
    m_MainScene->ShowTutorial(TutorialIds::BRIXA_CAMP_8);
}

// Buttons

void MainUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    const TopData& top = Top();
    const std::string& name = obj->Name();
    if (top.isForceBatting()) return;
    // The exchange and the receipt come before the question whether the event is open, because
    // both still work after its end.
    if (name == "MileExchangeButton") {
        if (top.isLoop || !top.IsOpen()) return void(StartRoutine(ExchangeMiles()));
        Tell("マイル交換所",
             "マイル交換所は\nすべての強化内容が0になった後に\n利用することができます。");
    } else if (name == "CollectiveReceiptButton") {
        const auto finished = std::ranges::find_if(top.campDatas, [](const Camp& camp) {
            return camp->Status() == CampStatus::PROCESSING && camp->remainingTime == 0;
        });
        if (finished != top.campDatas.end()) return void(StartRoutine(ReceiveAll(*finished)));
        Tell("一括受け取り", "現在受け取れる報酬がありません。");
    } else if (!top.IsOpen()) {
        TellOfEnd();
    } else if (name == "RefleshButton") {
        StartRoutine(Refresh());
    } else if (name == "TrainingListButton") {
        StartRoutine(ShowTrainingList());
    }
}

void MainUI::OnClickSelect(const Ref<Node>& obj, int nNum) {
    if (Top().isForceBatting() || SceneManager::I()->IsSceneChanging()) return;
    if (obj->Name().find("Select_Panel") == std::string::npos) return;
    GuiSoundHelper::PlayOKSound();
    OnClickPanel(nNum);
}

void MainUI::OnClickPanel(int regionId) {
    const TopData& top = Top();
    const Camp camp = top.FindCamp(regionId);
    if (!camp || camp->Status() == CampStatus::DISABLED) return;
    // A finished camp still has the status PROCESSING, so it must be caught before the next line
    // offers to give it up. Both come before the test for the event's end, so that cards can be
    // brought home afterwards; only a new training needs an open event and enough miles.
    if (camp->IsFinished()) return void(StartRoutine(FinishCamp(camp)));
    if (camp->Status() == CampStatus::PROCESSING) return void(StartRoutine(GiveUpCamp(regionId)));
    if (!top.IsOpen()) return TellOfEnd();
    if (top.mile < camp->requiredMile) return TellOfMissingMiles();
    StartRoutine(ChooseCard(regionId));
}

void MainUI::TellOfEnd() {
    Tell("イベント終了", "イベントは終了しました\n次回開催をお楽しみに！");
}

void MainUI::TellOfMissingMiles() {
    std::string text = "BRIXAマイルが足りません";
    if (Top().isBattingStartable) {
        text += "\nバッティングをプレイして\nBRIXAマイルを獲得しよう";
    }
    Tell("BRIXAマイル不足", text);
}

// A camp

Routine MainUI::ChooseCard(int regionId) {
    co_await QuizBattingUtil::DBRequestCampSelect(regionId);
    m_MainScene->ChangeMainView(MainScene::MainView::LIST);
}

Routine MainUI::GiveUpCamp(int regionId) {
    const bool isSure = co_await AskYesNo(
        "リタイア確認", "キャンプをリタイアします\n使用したBRIXAマイルは返還されます");
    if (!isSure) co_return;
    // Looked up again, because the panel's clock went on while the question was open.
    const Camp camp = Top().FindCamp(regionId);
    if (camp && camp->IsFinished()) co_return co_await FinishCamp(camp);  // while he was asked
    co_await QuizBattingUtil::DBRequestCampGiveUp(regionId);
    // Else the phone would still announce the end of a camp that was left.
    QuizBattingUtil::CancelNotification(regionId);
    co_await Tell("リタイア完了", "キャンプをリタイアしました");
    RefleshCampList();
}

Routine MainUI::FinishCamp(Camp camp) {
    // Taken before the request, while the card is still in the camp.
    const std::string picture = camp->GetThumbnailUrl();
    co_await QuizBattingUtil::DBRequestCampFinish(camp->region);
    QuizBattingUtil::CancelNotification(camp->region);
    co_await m_MainScene->ShowCampFinishAnimation(picture, camp->region, true);
    co_await ShowCard(Top().addExpEffectParam, true);
    co_await FinishReceipt();
}

Routine MainUI::ReceiveAll(Camp first) {
    if (co_await Dialog<CollectiveReceiptDialog>()->Show() != CampDialog::YES) co_return;
    Debug::Log("一括受け取り");
    co_await QuizBattingUtil::DBRequestCampAllReceiveFinish();
    // A copy that lasts as long as this routine: ShowCard takes references and waits for the
    // player at each card.
    const std::vector<EffectParam> effects = Top().addExpEffectParams;
    for (const auto& effect : effects) {
        QuizBattingUtil::CancelNotification(effect.beforeCampData->region);
    }
    if (effects.empty()) {
        RefleshCampList();
        co_return;
    }
    // One flight for all of them, to the first camp found and without a picture, as several cards
    // may come back.
    co_await m_MainScene->ShowCampFinishAnimation(first->GetThumbnailUrl(), first->region, false);
    for (const auto& effect : effects) co_await ShowCard(effect, false);
    co_await FinishReceipt();
}

/// What the training has made of the card.
Routine MainUI::ShowCard(const EffectParam& effect, bool isForgotCheck) {
    // Without both states of the card there is nothing to compare, and the caller goes straight
    // on.
    if (!effect.beforeBase || !effect.afterBase) co_return;
    const TrainingType training = effect.beforeCampData->TrainingType();
    const Answer<> seen;
    const Ref<DugoutCardUI> card = Dialog<DugoutCardUI>();
    if (training == TrainingType::SUB_ABILITY) {
        card->LearnSubAbility(effect.beforeBase, effect.afterBase, isForgotCheck, seen);
    } else {
        using enum CardCompo::CompoType;
        card->Compo(effect.beforeBase, effect.afterBase, false,
                    training == TrainingType::GRADE ? Grade : Compo, seen);
    }
    // The dialog was given this answer; waiting here keeps the cards of a joint receipt from
    // opening over each other.
    co_await seen;
}

Routine MainUI::FinishReceipt() {
    const TopData& top = Top();
    // Normally the panels are just drawn again. After a reset all trainings are new, so the old
    // panels leave first, and the player is told why if the event still runs.
    if (!top.isReset) {
        RefleshCampList();
        m_MainScene->ShowTutorial(TutorialIds::BRIXA_CAMP_9);
        co_return;
    }
    if (top.IsOpen()) {
        co_await Tell("強化内容全消費",
                      "全ての強化内容が0となったため\n必要マイル数、所要時間が増えた\n"
                      "一部ランクのサブアビリティランダム習得が\n出現します");
    }
    co_await Renew();
}

// Trainings

Routine MainUI::ShowTrainingList() {
    co_await QuizBattingUtil::DBRequestCampList();
    Dialog<TrainingListDialog>()->Show();
}

Routine MainUI::Refresh() {
    constexpr int needed = 100;  // whatever the question says
    co_await m_MainScene->ShowTutorial(TutorialIds::BRIXA_CAMP_11);
    const TopData& top = Top();
    // Each obstacle ends the routine with its own message, before the player is asked to confirm.
    if (!std::ranges::count(top.campDatas, CampStatus::ENABLED, &CampData::Status)) {
        Tell("更新失敗", "更新できるキャンプ地が0のため\n更新することができません");
        co_return;
    }
    if (top.isLoop) {
        Tell("更新不可", "サブアビリティランダム習得のみとなったため\n強化内容の更新は行えません");
        co_return;
    }
    if (top.mile < needed) co_return TellOfMissingMiles();
    if (co_await Dialog<CampRefleshConfirmDialog>()->Show() != CampDialog::YES) co_return;
    co_await QuizBattingUtil::DBRequestReloadCampList();
    co_await Renew();
}

// The mile exchange

Routine MainUI::ExchangeMiles() {
    // Comes back to the list after an exchange and after a refusal; only an answer outside the
    // list, such as a negative number, leads out.
    while (true) {
        TopData& top = Top();
        // The miles kept with the list show whether it is out of date: fetched at 300 miles, it is
        // asked for again when the player has 350.
        if (top.exchangeItem.items.empty() || top.exchangeItem.mile != top.mile) {
            co_await QuizBattingUtil::DBRequestMileExchangeList();
        }
        const int number = co_await Dialog<MileExchangeListDialog>()->Show();
        if (number < 0 || number >= std::ssize(top.exchangeItem.items)) co_return;

        // A copy, so the key stays valid whatever the waits below do to the list.
        const MileExchangeItem item = top.exchangeItem.items[number];
        const bool isWanted =
            co_await Dialog<MileExchangeConfirmDialog>()->Show(item, top.exchangeItem.mile);
        if (!isWanted) continue;

        co_await QuizBattingUtil::DBRequestMileItemExchange(item.key);
        // Brings both sums together again, so the next round need not fetch a filled list anew.
        top.mile = top.exchangeItem.mile;
        SetNowMileCount(top.mile);
        co_await Tell("マイル交換所", "交換しました！");
    }
}

}  // namespace game::QuizBatting

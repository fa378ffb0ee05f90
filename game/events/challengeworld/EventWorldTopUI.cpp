/*
 * Draws the challenge world's top screen from the scene's data and passes button taps on to the
 * scene. Setup stores pointers to both, so it has to come before taps and ticket updates; until
 * then OnFrame does nothing. While a key is in use, OnFrame shows the time left, and once that is
 * gone it rebuilds the world's entry. The screen also writes to the shared data: the new ticket
 * count, and which ranking results were already announced.
 */
#include "game/events/challengeworld/EventWorldTopUI.h"

#include "game/app/Debug.h"
#include "game/events/challengeworld/EventWorldTopScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/ItemGetDialogUI.h"
#include "game/ui/dialogs/OpinionBoxConfirmDialog.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

using namespace EventWorld;

COMPONENT(EventWorldTopUI)

void EventWorldTopUI::Setup(TopData& topData, EventWorldTopScene& scene) {
    m_CachedEventTopData = &topData;
    m_Scene = &scene;
    ShowRowPicture(m_TopBanner, topData.bannerImgPath);
    SetUserTicketCount(topData.userTobboTicket);
    SetupIncentiveBox(topData.incentiveBox);
    SetupLottery(topData);
    SetupWorldListItem(topData);
    ShowIncentiveDialog();
}

void EventWorldTopUI::SetUserTicketCount(int count) {
    m_UserTicketCount->SetText(fmt::format("所持チケット：[fecb2f]{}枚[-]", count));
}

void EventWorldTopUI::RefreshUserTicketCount(int count) {
    // Stored in the scene's data as well, since the scene checks that number before the next draw.
    m_CachedEventTopData->userTobboTicket = count;
    SetUserTicketCount(count);
}

void EventWorldTopUI::SetupIncentiveBox(const std::shared_ptr<IncentiveBox>& box) {
    const bool canReset = box && box->isReset;
    constexpr int Looks = 3;
    // Three pictures repeat over the box ids: 1, 2 and 3 give box_1 to box_3, and 4 gives (4 - 1)
    // % 3 + 1, so box_1 again. The max keeps an id of 0 or less at box_1; without it, 0 would ask
    // for box_0.
    m_BoxIdImage->SetSprite(box ? fmt::format("box_{}", (std::max(box->boxId, 1) - 1) % Looks + 1)
                                : "");
    m_BoxResetButton->SetSprite(canReset ? "btn_reset_on" : "btn_reset_off");
    m_BoxResetButton->Owner().Get<Button>()->SetEnabled(canReset);
    m_BoxResetInfoLabel->SetText(box ? box->info : "");
}

void EventWorldTopUI::SetupLottery(const TopData& topData) {
    const bool isOpen = topData.IsLotTerm();
    SetUsable(*m_OneLotTicketButton->Get<Button>(), isOpen);
    SetUsable(*m_TenLotTicketButton->Get<Button>(), isOpen);
    // The notice and the two prices take turns: outside the term the notice shows and the prices
    // are hidden.
    m_DisableUseTicketLabel->SetActive(!isOpen);
    m_OneLotTicketCount->Owner().SetActive(isOpen);
    m_TenLotTicketCount->Owner().SetActive(isOpen);
    m_OneLotTicketCount->SetText(fmt::format("×{}枚", topData.tobboTicketPerLot));
    m_TenLotTicketCount->SetText(fmt::format("×{}枚", 10 * topData.tobboTicketPerLot));
    m_ExpireAt->SetText(fmt::format("＜利用期限＞{}〜{}", topData.lotStart, topData.lotEnd));
}

void EventWorldTopUI::SetupWorldListItem(const TopData& topData) {
    const auto& world = topData.eventInfo;
    const bool isPaused = world && world->isPause == 1;
    m_EventEndLabel->SetActive(!world);
    m_OpinionButton->SetActive(!world);
    m_WorldListItemBg->SetSprite(world && world->IsOpen() ? "base_unlock" : "base_lock");
    m_WorldListItemBg->SetGreyed(!world);
    m_WorldInfo->SetGreyed(!world);
    // At most one of the two buttons shows: this one while the world runs, the restart button
    // while it is paused. Without a world both are hidden, and the opinion button appears instead.
    m_WorldButton->Owner().SetActive(world && !isPaused);
    m_RestartButton->SetActive(isPaused);
    m_RestartBg->SetActive(isPaused);
    for (size_t i = 0; i < m_Keys.size(); ++i) {
        const bool isHeld = world && i < world->keyData.size();
        // Slots without a held key are set to NONE, which removes a picture left from before.
        m_Keys[i].ShowKey(isHeld ? world->keyData[i].GetKeyType() : KEY::NONE);
        // The gauges start hidden; OnFrame brings them back while a used key still has time.
        m_Keys[i].HideTime();
    }
    // This label has two uses: the best stage here, and the countdown that OnFrame writes over it
    // while a key is in use.
    m_WorldInfo->SetText(topData.maxStage.empty()
                             ? "未挑戦"
                             : fmt::format("最高到達 [ffff00]{}[-]", topData.maxStage));
}

void EventWorldTopUI::OnFrame() {
    if (!m_CachedEventTopData || !m_CachedEventTopData->eventInfo) return;
    EventInfo& world = *m_CachedEventTopData->eventInfo;
    if (!world.IsKeyUsing()) return;
    if (world.GetOpenSec() > 0) {
        m_WorldInfo->SetText(fmt::format("残り時間 [ff0000]{}[-]", world.GetOpenTime()));
        EventWorldUtil::UpdateKeyTimeGauge(world, m_Keys);
    } else {
        // The time has run out. The event updates itself first, so that the rebuilt entry shows
        // its new state and the label returns to the best stage.
        world.Refresh();
        SetupWorldListItem(*m_CachedEventTopData);
    }
}

void EventWorldTopUI::ShowIncentiveDialog() {
    TopData& top = *m_CachedEventTopData;
    // Returns before a place is taken, so the results aren't used up while the ranking is still
    // being counted.
    if (top.isTotalUp) {
        Tell("ランキング集計中",
             "現在、ランキングの集計を行っています。\n集計完了までしばらくお待ちください");
        return;
    }
    if (!top.isIncentive) return;
    const bool isTotal = top.totalFixedRanking > 0;
    // Taking the place also sets it to 0, which moves the next call on and ends the recursion.
    // With places 5 in the total and 12 in the one-time ranking, the first call shows 5, closing
    // that dialog shows 12, and the third call finds 0 and clears isIncentive.
    const int place = std::exchange(isTotal ? top.totalFixedRanking : top.onceFixedRanking, 0);
    const auto& rewards = isTotal ? top.totalRankingIncentives : top.onceRankingIncentives;
    if (place < 1) {
        top.isIncentive = false;
        return;
    }
    if (!rewards || rewards->empty()) return ShowIncentiveDialog();  // the other ranking's
    std::string text =
        fmt::format("最終ランキング[ffff00]{}[-]位\nおめでとうございます！\n", place);
    std::vector<std::string> pictures;
    for (const RankingIncentiveData& reward : *rewards) {
        text += reward.text + "\n";
        pictures.push_back(reward.imgPath);
    }
    Dialog<ItemGetDialogUI>()->Show(isTotal ? "総獲得チケットランキング" : "ワンタイム・ランキング",
                                    text + "上記の報酬をプレゼントしました！", pictures,
                                    Bind(this, [this](int) { ShowIncentiveDialog(); }), true);
}

// Buttons are told apart by their node names, so renaming a node cuts it off from its action. An
// unknown name plays the sound and does nothing more.
void EventWorldTopUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    const std::string& name = obj->Name();
    if (name == "WorldButton" || name == "RestartButton") return m_Scene->ChangeMatchupScene();
    if (name == "RankingButton") return m_Scene->DBRequestLeague();
    if (name == "HelpButton") return m_Scene->ChangeHelpScene();
    if (name == "BoardButton") return m_Scene->ChangeBoardScene();
    if (name == "OneTicketButton") return m_Scene->DBRequestLotteryOne();
    if (name == "TenTicketButton") return m_Scene->DBRequestLotteryTen();
    if (name == "BoxIncentiveListButton") return m_Scene->ChangeBoxIncentiveScene();
    if (name == "BoxResetButton") return m_Scene->DBRequestBoxReset();
    if (name != "OpinionButton") return;
    Dialog<OpinionBoxConfirmDialog>()->Show(Bind(this, [this](int selectNo) {
        if (selectNo == UtilUIDialogBase::YES) return m_Scene->ChangeOpinionBoxScene();
        if (selectNo != UtilUIDialogBase::NO) Debug::Log("selectNo={}", selectNo);
    }));
}

}  // namespace game

/*
 * Fills one row of the challenge list from its ChallengeInfo. Initialize chooses between two
 * looks: a cleared challenge gets its marks and the claim button, an open one the gauge and the
 * progress text. It also keeps whether the reward has been received, and SetEnable reads that
 * later, so Initialize has to come first.
 */
#include "game/challenges/DailyChallengeListInfo.h"

#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(DailyChallengeListInfo)

void DailyChallengeListInfo::Initialize(int index, const ChallengeInfo& challenge, int listCount) {
    const bool isCleared = challenge.IsComplete();
    bAlreadyReceived = challenge.isAlreadyReceived();
    ShowReward(challenge);
    m_ChallengeLabel_Special->SetText(challenge.title);
    m_ChallengeLabel_Normal->SetText(challenge.title);
    m_ChallengeLabel_Special->Owner().SetActive(challenge.isSpecial());
    m_ChallengeLabel_Normal->Owner().SetActive(!challenge.isSpecial());

    m_Gauge->SetActive(!isCleared);
    m_Button->Owner().SetActive(isCleared);
    m_Completesprite->SetActive(isCleared);
    m_CompleteIcon->SetActive(isCleared);
    m_ListBack->SetSprite(isCleared && !bAlreadyReceived ? "list_comp" : "list");
    m_BlackFade->SetActive(bAlreadyReceived);

    Node& button = m_Button->Owner();
    // Appends to the name the button has now, so index 0 turns "Button_Complete" into
    // "Button_Complete_001". A second call for the same row would append once more.
    button.SetName(fmt::format("{}_{:03}", button.Name(), index + 1));
    if (isCleared) {
        button.Get<SpriteView>()->SetSprite(bAlreadyReceived ? "receive" : "receiveA");
        m_Button->SetEnabled(!bAlreadyReceived);
        button.Get<TouchBox>()->SetEnabled(!bAlreadyReceived);
    } else {
        ShowProgress(challenge, listCount);
    }
}

void DailyChallengeListInfo::ShowReward(const ChallengeInfo& challenge) {
    const bool isAny = !challenge.incentives.empty();
    // Without incentives a default one stands in, so the picture and the trade mark are still set
    // and keep nothing from before; just the number is left blank.
    const auto reward = isAny ? challenge.incentives.front() : ChallengeInfo::ChallengeIncentive();
    ShowRowPicture(m_ItemImage, reward.imagePath);
    m_ItemNum->SetText(isAny ? fmt::format("x{}", reward.itemNum) : "");
    m_UnTradeIcon->SetActive(reward.ngTrade);
}

void DailyChallengeListInfo::ShowProgress(const ChallengeInfo& challenge, int listCount) {
    // A special challenge takes its goal from the list, not from maxChallengeCount: with 8 in the
    // list it is 7, and 3 done fill 3/7 of the gauge. A goal of 0, as in a list of one, gives a
    // share of 0 and no division.
    const int goal = challenge.isSpecial() ? listCount - 1 : challenge.maxChallengeCount;
    const int done = challenge.nowChallengeCount;
    const float share = goal > 0 ? static_cast<float>(done) / static_cast<float>(goal) : 0;
    m_ProgressGauge->SetFill(share);
    m_ProgressGauge->Owner().SetActive(share != 0);
    m_ProgressLabel->SetText(fmt::format(
        "達成率{}{}[-]/{}", challenge.isSpecial() ? "[ff3399]" : "[99ff00]", done, goal));
}

void DailyChallengeListInfo::SetEnable(bool touchEnable, bool disable) {
    // A row whose reward has been received stays dark even when the others light up again.
    m_BlackFade->SetActive(disable || bAlreadyReceived);
    m_ItemTouchCollider->SetEnabled(touchEnable);
}

}  // namespace game

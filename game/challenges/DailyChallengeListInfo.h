#pragma once

#include "game/challenges/ChallengeInfoData.h"
#include "toolkit/Button.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"
#include "toolkit/TouchBox.h"

namespace game {

using namespace toolkit;

/// A challenge in the list: its first reward, and its progress or the button that claims it.
class DailyChallengeListInfo : public Component {
public:
    /// `listCount`: how many its kind has.
    void Initialize(int index, const ChallengeInfo& challenge, int listCount);
    /// While another one is explained it is dark and can't be touched.
    void SetEnable(bool touchEnable, bool disable);

    FIELDS(m_ItemImage, m_Completesprite, m_CompleteIcon, m_UnTradeIcon, m_ListBack,
           m_ItemTouchCollider, m_ItemNum, m_ChallengeLabel_Special, m_ChallengeLabel_Normal,
           m_Gauge, m_Button, m_ProgressGauge, m_ProgressLabel, m_BlackFade)

private:
    void ShowReward(const ChallengeInfo& challenge);
    void ShowProgress(const ChallengeInfo& challenge, int listCount);

    Need<PictureView> m_ItemImage;
    Need<Node> m_Completesprite, m_CompleteIcon;
    Need<Node> m_UnTradeIcon;
    Need<SpriteView> m_ListBack;
    Need<TouchBox> m_ItemTouchCollider;
    Need<Label> m_ItemNum;
    Need<Label> m_ChallengeLabel_Special, m_ChallengeLabel_Normal;
    Need<Node> m_Gauge;
    Need<Button> m_Button;  // its name begins with "Button_Complete" and ends in the row's number
    Need<SpriteView> m_ProgressGauge;
    Need<Label> m_ProgressLabel;
    Need<Node> m_BlackFade;
    bool bAlreadyReceived = false;
};

}  // namespace game

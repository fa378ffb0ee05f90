#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/events/challengeworld/EventWorldData.h"
#include "game/events/challengeworld/EventWorldUtil.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

class EventWorldTopScene;

/// The challenge world's top: its keys and their time, and the box with prizes.
class EventWorldTopUI : public UtilUIBase {
public:
    void OnFrame() override;

    /// Reads `topData` from now on, and notes there what the player has seen.
    void Setup(EventWorld::TopData& topData, EventWorldTopScene& scene);
    void Show() { Owner().SetActive(true); }
    void Hide() { Owner().SetActive(false); }

    void SetUserTicketCount(int count);
    void RefreshUserTicketCount(int count);
    /// None: nothing to show, and nothing to reset.
    void SetupIncentiveBox(const std::shared_ptr<EventWorld::IncentiveBox>& box);

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_WorldListItemBg, m_RestartBg, m_TopBanner, m_EventEndLabel, m_WorldInfo, m_WorldButton,
           m_RestartButton, m_Keys, m_BoxIdImage, m_BoxResetButton, m_BoxResetInfoLabel,
           m_UserTicketCount, m_DisableUseTicketLabel, m_OneLotTicketButton, m_OneLotTicketCount,
           m_TenLotTicketButton, m_TenLotTicketCount, m_ExpireAt, m_OpinionButton)

private:
    void SetupWorldListItem(const EventWorld::TopData& topData);
    void SetupLottery(const EventWorld::TopData& topData);
    /// Final places in the rankings, one after the other.
    void ShowIncentiveDialog();

    Need<SpriteView> m_WorldListItemBg;
    Need<Node> m_RestartBg;
    Need<PictureView> m_TopBanner;
    Need<Node> m_EventEndLabel;
    Need<Label> m_WorldInfo;
    Need<SpriteView> m_WorldButton;  // enters the world
    Need<Node> m_RestartButton;      // the same while it rests
    std::vector<EventWorldKeyGauge> m_Keys;
    Need<SpriteView> m_BoxIdImage;
    Need<SpriteView> m_BoxResetButton;
    Need<Label> m_BoxResetInfoLabel;
    Need<Label> m_UserTicketCount;
    Need<Node> m_DisableUseTicketLabel;  // outside of the time for draws
    Need<SpriteView> m_OneLotTicketButton, m_TenLotTicketButton;
    Need<Label> m_OneLotTicketCount, m_TenLotTicketCount;  // what a draw costs
    Need<Label> m_ExpireAt;
    Need<Node> m_OpinionButton;

    EventWorld::TopData* m_CachedEventTopData = nullptr;  // the scene's
    Ref<EventWorldTopScene> m_Scene;
};

}  // namespace game

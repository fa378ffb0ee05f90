#pragma once

#include <functional>

#include "game/events/raid/RaidTopData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

class RaidTopScene;

/// Below the header while the raid sleeps or has ended: a reporter, and the way to the opinion box.
class RaidTopClosedUI : public UtilUIBase {
public:
    void Setup(const Raid::RaidTopData& data);
    void Show() { Owner().SetActive(true); }
    void Hide() { Owner().SetActive(false); }
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_BalloonMessage, m_OpinionBox)

private:
    Need<Label> m_BalloonMessage;
    Need<Node> m_OpinionBox;
    int m_Et = 0;
};

/// Below the header while the player has no boss: the search for one, others' calls for help, and
/// the next special reward.
class RaidTopRunningUI : public UtilUIBase {
public:
    void Setup(const Raid::RaidTopData& data, Action sosButtonCallback,
               Action matchupButtonCallback, RaidTopScene& scene);
    void Show() { Owner().SetActive(true); }
    void Hide() { Owner().SetActive(false); }
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_SOSListButtonBadge, m_StarRush, m_Chara, m_CharaStarRush, m_FindButtonSprite,
           m_Hukidashi, m_SpecialRewardSprite, m_TitleCount, m_MainReward, m_WinCountAll,
           m_WinCountUser, m_UserBorder, m_MainRewardTexture, StarRushPosition, GrandZonePositon)

private:
    void ShowSpecialReward(const Raid::achievesData& achieves);

    Need<SpriteView> m_SOSListButtonBadge;
    Need<SpriteView> m_StarRush;  // names the rush
    Need<PictureView> m_Chara, m_CharaStarRush;
    Need<SpriteView> m_FindButtonSprite;
    Need<Node> m_Hukidashi;  // what the reporter says of a GRAND ZONE
    Need<SpriteView> m_SpecialRewardSprite;
    Need<Label> m_TitleCount, m_MainReward, m_WinCountAll, m_WinCountUser, m_UserBorder;
    Need<PictureView> m_MainRewardTexture;
    Vec2 StarRushPosition{160, 380}, GrandZonePositon{170, 375};
    Action m_SosButtonCallback, m_MatchupButtonCallback;
    Ref<RaidTopScene> m_Scene;
};

}  // namespace game

#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "game/net/CommonData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The bar with the ways to the six main screens. Before it leaves it asks the server whether the
/// player must first hear of a login bonus or of tickets that end soon.
class FooterUI : public UtilUIBase {
public:
    static constexpr int MAX_COMMUNITY_COUNT = 999;
    static constexpr int MAX_GACHA_COUNT = 999;
    static constexpr int MAX_MATCHUP_COUNT = 999;

    INNER_ENUM(BUTTON, NONE = 0, MATCHUP, PENNANT, DUGOUT, COMMUNITY, NEWS, GACHA)

    /// `Now` is the button of the current screen. A press on it runs the callback, if there is one.
    void Show(BUTTON Now, Action SameSceneCallback);
    /// With `bChangeSameScene` a press on it opens the screen afresh.
    void Show(BUTTON Now, bool bChangeSameScene);
    void Hide();

    void Setup(const std::optional<CommonData::MenuData>& menuData);
    void SetCommunityCount(int count);
    void SetGachaCount(int count);
    void SetMatchupCount(int count);
    void SetFooterBtnSprite();
    void SetNowButton(BUTTON buttonType);

    /// Refreshes the badges.
    void CheckDailyChallenge();

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    FIELDS(m_ButtonSprites, m_ButtonActiveSprites, m_CommunityCount, m_GachaCount, m_MatchupCount,
           m_Loading)

private:
    Routine CheckLoginBonus(BUTTON kindButton);
    Routine PopUpLoginBonusDialog(std::string title, std::string message);
    Routine PopUpTicketLimitNotifyDialog(std::string message, std::string textureURL,
                                         std::string url, BUTTON kindButton);
    void ApplyButton(BUTTON kindButton);

    // From the first button on: faces, and the marks of the current screen above them
    std::vector<Ref<SpriteView>> m_ButtonSprites;
    std::vector<Ref<SpriteView>> m_ButtonActiveSprites;
    Need<Label> m_CommunityCount, m_GachaCount, m_MatchupCount;  // badges, see CountBadge
    Need<Node> m_Loading;
    Action m_SameSceneCallback;
};

}  // namespace game

#pragma once

#include <vector>

#include "game/league/LeagueView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The tabs of the league's main screen, with marks on those where something waits.
class LeagueChangeMainViewButtonUI : public UtilUIBase {
public:
    struct ChangeButton {
        FIELDS(button, Text, TextActive, Badge)

        Ref<SpriteView> button;
        Ref<SpriteView> Text, TextActive;  // its words, pale and bright
        Ref<Node> Badge;
    };

    void Show(int mainView);
    void ChangeActiveButton(int mainView);
    void SetupPressureHomeRunCampaignBadge(bool isActive);

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_Buttons, m_AdCampaignBadge, m_PressureHomeRunCampaignBadge)

private:
    void Setup();
    bool HasBuildBadge() const;
    void InitRankingBadge();

    std::vector<ChangeButton> m_Buttons;  // by LeagueMainUI::MAIN_VIEW
    Need<SpriteView> m_AdCampaignBadge;
    Ref<SpriteView> m_PressureHomeRunCampaignBadge;
};

}  // namespace game

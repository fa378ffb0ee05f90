#pragma once

#include <vector>

#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The league at a glance, with the ways to its settings and to an investment.
class LeagueInfomationUI : public UtilUIBase {
public:
    void Show();
    /// The money has changed, and with it what can be built.
    void UpdateAfterInvest();

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_LeagueIcon, m_LeagueName, m_LeagueLevel, m_LeagueExpGauge, m_LeagueExpPercentage,
           m_LeagueMoney)

private:
    void OnClickInvesting();

    Need<PictureView> m_LeagueIcon;
    Need<Label> m_LeagueName;
    std::vector<Ref<SpriteView>> m_LeagueLevel;  // two digits
    Need<SpriteView> m_LeagueExpGauge;
    Need<Label> m_LeagueExpPercentage, m_LeagueMoney;
};

}  // namespace game

/*
 * Declares the screen with the league's figures, which also serves the settings and edit dialogs
 * as the place through which they send their changes.
 */
#pragma once

#include <vector>

#include "game/league/LeagueView.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The player's own league in all its figures, with the way to its settings.
class LeagueDetailUI : public LeagueView {
public:
    void Show() override;
    void ShowWithDialog();

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_LeagueIcon, m_LeagueName, m_LeagueLevel, m_LeagueExpGauge, m_LeagueExpPercentage,
           m_NextExperice, m_LeagueMoney, m_RepresentativeName, m_MemberCount, m_LeaguePolicy,
           m_SubscriptionCondition, m_TotalPoint, m_TotalRank, m_WeeklyPoint, m_WeeklyRank,
           m_Introduction)

private:
    // After a change the player lands back in the settings dialog, above figures that Show() has
    // taken anew from LeagueData.
    void OnChanged() override { ShowWithDialog(); }

    Need<PictureView> m_LeagueIcon;
    Need<Label> m_LeagueName;
    std::vector<Ref<SpriteView>> m_LeagueLevel;  // two digits
    // Switched off at a ratio of 0, otherwise up to 124 wide at a ratio of 100.
    Need<SpriteView> m_LeagueExpGauge;
    Need<Label> m_LeagueExpPercentage, m_NextExperice, m_LeagueMoney, m_RepresentativeName;
    Need<Label> m_MemberCount, m_LeaguePolicy, m_SubscriptionCondition;
    Need<Label> m_TotalPoint, m_TotalRank, m_WeeklyPoint, m_WeeklyRank, m_Introduction;
};

}  // namespace game

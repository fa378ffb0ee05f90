#pragma once

#include "game/community/CommunityTopData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"

namespace game {

/// The ways to friends, boards, trades and leagues.
class CommunityTopUI : public UtilUIBase {
public:
    static constexpr int LeagueLevel = 10;  // from which on the player may join one

    void Setup(const CommunityTopData& data);
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_MessageBadgeCount, m_NotificationBadgeCount, m_LeagueBadgeCount, m_LeagueButton,
           m_PPVButton, m_PPVBadge, m_PlayersDictionaryButton, m_PlayersDictionaryBadge,
           m_FameButton, m_FameBadge)

private:
    static void SetupBadgeCount(const Label& countLabel, int count);

    Need<Label> m_MessageBadgeCount, m_NotificationBadgeCount;  // the node around each is the badge
    Need<Node> m_LeagueBadgeCount, m_LeagueButton;
    Need<Node> m_PPVButton, m_PPVBadge;  // live scores
    Need<Node> m_PlayersDictionaryButton, m_PlayersDictionaryBadge;
    Need<Node> m_FameButton, m_FameBadge;
    int m_level = 0;
};

}  // namespace game

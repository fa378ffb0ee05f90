#pragma once

#include <memory>

#include "game/events/raid/RaidTopData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

class RaidTopScene;

/// The raid's header: who plays, how long a rush lasts, and the ways to all other screens.
class RaidTopUI : public UtilUIBase {
public:
    using Data = std::shared_ptr<const Raid::RaidTopData>;

    void OnEnable() override;

    void Setup(const Data& data, RaidTopScene& scene);
    void Show();  // its buttons may act again
    void Hide() { Owner().SetActive(false); }
    void HideBadge() { m_HistoryBadge->Owner().SetActive(false); }

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_LimitedTime, m_Monitor, m_MonitorLabel, m_UserTeamIcon, m_UserTeamName, m_ArchPoint,
           m_PersonalRanking, m_LeagueRanking, m_HistoryBadge, m_EnterRushButton)

private:
    void ShowMonitor();
    void ShowRushTime();
    void StartStarRushTime();
    void StopStarRushTime();
    Routine CountDown();

    Need<Label> m_LimitedTime;
    Need<SpriteView> m_Monitor;  // a board, while there is a rush or one comes
    Need<Label> m_MonitorLabel;
    Need<SpriteView> m_UserTeamIcon;
    Need<Label> m_UserTeamName, m_ArchPoint, m_PersonalRanking, m_LeagueRanking;
    Need<SpriteView> m_HistoryBadge;     // the result of a boss waits there
    Need<SpriteView> m_EnterRushButton;  // a rush has opened: begins the screen anew
    Ref<RaidTopScene> m_Scene;
    Data m_CachedRaidTopData;
    bool m_isCounting = false;
};

}  // namespace game

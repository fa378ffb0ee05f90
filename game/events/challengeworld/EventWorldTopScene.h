#pragma once

#include <functional>
#include <string>

#include "game/app/SceneBase.h"
#include "game/events/challengeworld/EventWorldData.h"
#include "game/resources/AtlasManager.h"

namespace game {

class EventWorldLeague;
class EventWorldTopUI;

/// The home of the challenge world: keys open it, and its tickets buy prizes. It does what the top
/// screen's buttons ask for.
class EventWorldTopScene : public SceneBase {
public:
    void onEnterScene() override;
    void onLeaveScene() override;

    void ShowTop();
    void HideTop();
    /// Nothing runs that the player should wait for.
    static bool IsEnabledTransition();

    void ChangeMatchupScene();
    void ChangeHelpScene();
    void ChangeBoardScene();
    void ChangeBoxIncentiveScene();
    void ChangeOpinionBoxScene();

    void DBRequestLotteryOne() { StartRoutine(Draw(1)); }
    void DBRequestLotteryTen() { StartRoutine(Draw(10)); }
    void DBRequestBoxReset() { StartRoutine(ResetBox()); }
    void DBRequestLeague() { StartRoutine(ShowLeague()); }
    void DBRequestRanking(bool oneTime) { StartRoutine(ShowRanking(oneTime)); }
    void LeagueHide();

    FIELDS(m_TopUi, m_LeagueUI, m_Atlases)

private:
    Routine GameStart();
    Routine Draw(int drawCount);
    Routine ResetBox();
    Routine ShowLeague();
    Routine ShowRanking(bool oneTime);
    void OpenPage(const std::string& path) const;
    void SetBox(const std::shared_ptr<EventWorld::IncentiveBox>& box);

    Need<EventWorldTopUI> m_TopUi;
    Need<EventWorldLeague> m_LeagueUI;
    Baseball::AtlasManager m_Atlases;
    EventWorld::TopData m_Data;
};

}  // namespace game

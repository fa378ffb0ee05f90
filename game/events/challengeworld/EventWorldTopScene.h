#pragma once

#include <functional>
#include <string>

#include "game/app/SceneBase.h"
#include "game/events/challengeworld/EventWorldData.h"
#include "game/resources/AtlasManager.h"
#include "game/ui/CheckedRequest.h"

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

    void DBRequestLotteryOne() { Draw(1); }
    void DBRequestLotteryTen() { Draw(10); }
    void DBRequestBoxReset();
    void DBRequestLeague();
    void DBRequestRanking(bool oneTime);
    void LeagueHide();

    FIELDS(m_TopUi, m_LeagueUI, m_Atlases)

private:
    template <class Request, class... Args>
    void Ask(CheckedRequest::Reply onReply, Args... args);

    void GameStart(const JSONElement& reply);
    void Draw(int drawCount);
    void DBRequestLotteryCallback(const JSONElement& reply);
    void DBRequestBoxResetCallback(const JSONElement& reply);
    void DBRequestLeagueCallback(const JSONElement& reply);
    void DBRequestRankingCallback(const JSONElement& reply, bool oneTime);
    void OpenPage(const std::string& path) const;
    void SetBox(const std::shared_ptr<EventWorld::IncentiveBox>& box);
    /// Runs behind a black screen.
    Routine Turn(std::function<void()> change);

    Need<EventWorldTopUI> m_TopUi;
    Need<EventWorldLeague> m_LeagueUI;
    Baseball::AtlasManager m_Atlases;
    EventWorld::TopData m_Data;
    EventWorld::BoxResetState m_BoxResetState = EventWorld::BoxResetState::DEFAULT;
};

}  // namespace game

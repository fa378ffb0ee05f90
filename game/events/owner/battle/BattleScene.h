#pragma once

#include "game/app/SingletonComponent.h"
#include "game/net/DBRequest.h"
#include "game/ui/PreloadedScene.h"

namespace game::Management {

class BattleResultUI;
class BattleUI;

/// A game of the owner's team. The server has played it while the scene loads; here it is told,
/// then what it means for the league.
class BattleScene : public SingletonComponent<BattleScene, PreloadedScene> {
public:
    INNER_ENUM(MainView, NONE = -1, BATTLE, RESULT)

    class DBRequestManagementTop : public DBRequest {
    public:
        static constexpr const char* REQUEST_URL = "/ajax/eventmanagement/game";

        void run(ReplyCallback onReply, ErrorCallback onError) {
            DBRequest::run(DBRequestId::MANAGEMENT_EVENT, REQUEST_URL, {}, std::move(onReply),
                           std::move(onError));
        }
    };

    static void PreloadAction() { PreloadBy<DBRequestManagementTop>(); }
    void onLeaveScene() override;

    void ChangeMainView(MainView mainView);
    /// The players show what the game has made of them.
    void Leave();

    FIELDS_OF(PreloadedScene, m_BattleUI, m_BattleResultUI)

private:
    void GameStart(const JSONElement& reply) override;

    Need<BattleUI> m_BattleUI;
    Need<BattleResultUI> m_BattleResultUI;
};

}  // namespace game::Management

#pragma once

#include <array>

#include "game/net/RequestTo.h"
#include "game/ui/SubSceneRoot.h"

namespace game {

/// The league's screens. Who is in a league sees it, its members and settings; who isn't looks for
/// one or founds it.
class LeagueSceneRoot : public SubSceneRoot<LeagueSceneRoot> {
public:
    INNER_ENUM(SUBSCENE, NONE = -1, MAIN, NOT_JOINED, LEAGUE_DETAIL, INTER_REAGUE_PLAY, MAX)
    static constexpr std::array SUBSCENE_FILES{"LeagueMain", "LeagueNotJoinedMenu", "LeagueDetail"};

    /// The first request. The screens make it again by LeagueUtil.
    using DBRequestLeague = RequestTo<RequestWith<DBRequestId::EVENT_INFO>, "/ajax/guild2/top">;

    static void PreloadAction() { PreloadBy<DBRequestLeague>(); }
    void onEnterScene() override;
    void onLeaveScene() override;

    FIELDS_OF(SubSceneRootBase, m_MainBG, m_NotJoinedBG)

private:
    void GameStart(const JSONElement& reply) override;
    void Prepare(SubScene& next) override;
    static SUBSCENE FirstSubScene();

    Need<PictureView> m_MainBG, m_NotJoinedBG;
};

}  // namespace game

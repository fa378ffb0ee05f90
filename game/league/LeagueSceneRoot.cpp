/*
 * Runs the league's scene from entry to leaving: it empties the league's records, fills them from
 * the first reply, and opens the sub-scene that the player's league and the scene type call for.
 * The footer, the choice of sub-scene and the views behind it read LeagueData, so the reply has to
 * be deserialized before any of them is used.
 */
#include "game/league/LeagueSceneRoot.h"

#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/league/data/LeagueData.h"

namespace game {

COMPONENT(LeagueSceneRoot)
PRELOAD_ACTION(LeagueSceneRoot)

using League::LeagueData;

void LeagueSceneRoot::onEnterScene() {
    // Entering and leaving both drop the records, so a visit begins without those of the one
    // before.
    LeagueData::ReleaseDataAll();
    SubSceneRootBase::onEnterScene();
}

void LeagueSceneRoot::onLeaveScene() {
    LeagueData::ReleaseDataAll();
    SubSceneRootBase::onLeaveScene();
}

void LeagueSceneRoot::GameStart(const JSONElement& reply) {
    LeagueData::DeserializeTopData(reply);
    LeagueData::DeserializeMenuData(reply);
    const League::BadgeInfo& badges = LeagueData::Top().badgeInfo;
    ShowFooter({.notificationCount = badges.NotificationCount(),
                .gachaNotificationCount = badges.GachaCount(),
                .dailyChallengeClearCount = badges.MatchupCount()});
    SoundCalls::PlayBGMById("422-16", 1);
    ChangeSubScene(FirstSubScene());
}

LeagueSceneRoot::SUBSCENE LeagueSceneRoot::FirstSubScene() {
    // An ID of 0 means no league, and outranks the scene type: a link to the member management
    // still ends at NOT_JOINED.
    if (LeagueData::Top().guildInfo.ID() == 0) return SUBSCENE::NOT_JOINED;
    switch (SceneManager::I()->sceneType()) {
        case SceneType::LEAGUE_TOP_JOIN_REQUEST_MEMBER:
        case SceneType::LEAGUE_TOP_MEMBER_MANAGEMENT:
        case SceneType::LEAGUE_TOP_SUB_LEADER_MANAGEMENT:
        case SceneType::LEAGUE_TOP_SCOUT_MANAGEMENT:
        case SceneType::LEAGUE_TOP_AUTHORITY_MANAGEMENT:
            return SUBSCENE::LEAGUE_DETAIL;
        // Who has a league can search too, so this type leads to NOT_JOINED in spite of a valid
        // ID.
        case SceneType::LEAGUE_TOP_LEAGUE_SEARCH:
            return SUBSCENE::NOT_JOINED;
        default:
            return SUBSCENE::MAIN;
    }
}

void LeagueSceneRoot::Prepare(SubScene&) {
    // MAIN and LEAGUE_DETAIL share a background, and exactly one of the two is active.
    const bool isOutside = CurScene() == SUBSCENE::NOT_JOINED;
    m_NotJoinedBG->Owner().SetActive(isOutside);
    m_MainBG->Owner().SetActive(!isOutside);
}

}  // namespace game

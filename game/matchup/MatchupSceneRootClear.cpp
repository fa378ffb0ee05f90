/*
 * Takes the reply that follows a game, shows what it cleared, and moves on to the world choice or
 * the areas if a world or an area is done. ReturnFromGame needs the stages in place before
 * anything else, and it asks for the clear picture before the banner can come up. ShowClear then
 * picks the growth dialog or the plain banner and waits for it to end before it changes the scene
 * again.
 */
#include "game/app/Debug.h"
#include "game/app/SoundCalls.h"
#include "game/matchup/MatchupSceneRoot.h"
#include "game/net/DBRequestSendGrow.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

// The way back from a game: the stages, and what it has cleared.

namespace game {

using MatchupData::CLEARTYPE;

void MatchupSceneRoot::ReturnFromGame(const JSONElement& reply) {
    m_nAreaID = -1;  // the server tells it
    if (!TakeStages(reply)) return;
    PlayMusic();
    m_bNeedAreaDBRequest = true;  // the game has changed the map
    LoadClearTexture();
    notifyEndPrepareScene(Bind(this, [this] { StartRoutine(ShowClear()); }));
    ChangeScene(MATCHUP_SCENE::STAGE);
}

void MatchupSceneRoot::LoadClearTexture() {
    using enum CLEARTYPE;
    const CLEARTYPE type = m_Data.GetClearType();
    if (type == WORLD) m_WorldClearTexture->SetTexture(LoadPicture("WORLDCLEAR"));
    if (type == ALL_WORLD) m_AllWorldClearTexture->SetTexture(LoadPicture("allWORLDdominate"));
    if (type == AREA) m_AreaClearTexture->SetTexture(LoadPicture("AREACLEAR"));
}

Routine MatchupSceneRoot::ShowClear() {
    using enum CLEARTYPE;
    // Kept in a local, since the dialog sets m_Data.clearType to NONE while this routine waits,
    // and the last two lines still have to know what was cleared.
    const CLEARTYPE type = m_Data.GetClearType();
    if (type == NONE || type == STAGE) co_return;
    // The hold lives as long as the routine, so it spans the wait for the dialog or banner and the
    // change of scene.
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    SoundCalls::PlaySE(type == ALL_WORLD ? "55" : "32", 1);
    // Both must be above 0: 3 points gained with none left to share out gives the plain banner.
    if (m_Data.clearGrowValue > 0 && m_Data.user.growing > 0) {
        co_await ShowLevelupDialog2017(type);
    } else {
        co_await ShowClearInfoUI(type);
    }
    if (type == WORLD) GotoWorldSelect();
    if (type == AREA) ChangeScene(MATCHUP_SCENE::AREA);
}

Routine MatchupSceneRoot::ShowClearInfoUI(CLEARTYPE type) {
    using enum CLEARTYPE;
    const Ref<CommonInfoUI> banner = type == WORLD       ? m_WorldClear
                                     : type == ALL_WORLD ? m_AllWorldClear
                                     : type == AREA      ? m_AreaClear
                                                         : nullptr;
    if (!banner) {
        Debug::LogError("Missing ClearInfoUI Type");
        co_return;
    }
    co_await banner->ShowHide();
}

/// The banner, and points that the player shares out between cost and stamina.
Routine MatchupSceneRoot::ShowLevelupDialog2017(CLEARTYPE type) {
    const CommonData::User& user = m_Data.user;
    const Answer<Levelup2016::Points> chosen;
    Dialog<Levelup2017_matchup>()->Show({.isLevel = false,
                                         .points = user.growing,
                                         .gained = m_Data.clearGrowValue,
                                         .cost = user.costMax(),
                                         .stamina = user.staminaMax()},
                                        chosen, type);
    const Levelup2016::Points points = co_await chosen;
    // Forgotten before the request goes out: if that fails, the same points aren't offered a
    // second time from what is left here.
    m_Data.clearType = static_cast<int>(CLEARTYPE::NONE);
    m_Data.clearGrowValue = 0;
    const JSONElement reply =
        co_await Ask<DBRequestSendGrow>(points.stamina, points.cost).OrElse(LeaveForNews);
    m_Data.Deserialize(reply);
    SetupHeader();
}

}  // namespace game

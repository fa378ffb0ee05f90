/*
 * Runs the quest's screens from the server's replies, which are gathered in m_Data. A choice of
 * the player starts a Fetch routine; its reply goes through a Take method, which sets the current
 * world or area and tells whether the screen may be shown at all. ChangeScene is the usual way to
 * a screen: it first checks whether the map has to be fetched anew, then SwitchTo hides the old
 * screen and shows the new one. Two flags, m_bNeedAreaDBRequest and m_bRequestedWorld, tell
 * whether the map and the list of worlds can be shown from what is already there.
 */
#include "game/matchup/MatchupSceneRoot.h"

#include <algorithm>

#include "engine/debug/DebugGui.h"
#include "engine/graphics/Screen.h"
#include "game/app/App.h"
#include "game/app/Common.h"
#include "game/app/Debug.h"
#include "game/app/GameData.h"
#include "game/app/PerVisit.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/app/UtilSystem.h"
#include "game/data/UtilJSON.h"
#include "game/matchup/DBRequestMatchup_2016.h"
#include "game/matchup/story/MatchupStoryScene.h"
#include "game/matchup/training/MatchupRAScene.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/SoundManager.h"
#include "game/resources/TextureManager.h"
#include "game/ui/Ask.h"
#include "game/ui/ScreenCalls.h"
#include "game/ui/Screens.h"
#include "game/ui/bars/EventListItem.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(MatchupSceneRoot)
PRELOAD_ACTION(MatchupSceneRoot)

namespace {

constexpr const char* Music = "matchup2016";
using enum GUIOverlayManager::FADE_TYPE;

int s_StartWorldId = -1;  // the world on which the map opens; -1: the server's choice
const PerVisit s_perVisit{s_StartWorldId, GameData::IsDailychallenge};

}  // namespace

// Null when there are no bundles, so callers have to do with an empty picture.
Ref<Texture> MatchupSceneRoot::LoadPicture(const char* name) {
    const auto& bundles = AssetBundleManager::order();
    return bundles ? bundles->Load<Texture>(AssetBundleId::MATCHUP2016, name) : nullptr;
}

/// The stages that come back from their game with the scene as it was. Bonus stages don't.
bool MatchupSceneRoot::IsInGame(SceneType type) {
    // Both ranges include their ends and rest on the order of the values in SceneType: a value put
    // between them there counts as a game here too.
    return (type >= SceneType::PITCHING && type <= SceneType::BATTING_MISSION_2016) ||
           (type >= SceneType::SLINGPITCHING_MATCHUP_DRAMA &&
            type <= SceneType::SLINGPITCHING_MATCHUP_COMBO);
}

void MatchupSceneRoot::SetStartWorldId(int worldId) {
    s_StartWorldId = worldId;
}

// Chooses the request by the same test with which GameStart chooses how to read the reply. The two
// have to change together, or a reply with stages would be read as one with areas.
void MatchupSceneRoot::PreloadAction() {
    if (IsInGame(SceneManager::I()->PrevSceneType())) {
        PreloadBy<DBRequestMatchup_Stage_2016>(-1);
    } else {
        PreloadBy<DBRequestMatchup_Area_2016>(s_StartWorldId);
    }
}

void MatchupSceneRoot::OnBegin() {
    m_MapManager->SetRoot(this);
    // The screens may be switched off at this point, so the search has to include inactive nodes.
    if (!m_WorldScene) m_WorldScene = Owner().GetBelow<MatchupWorldScene>(Include::Inactive);
    if (!m_AreaScene) m_AreaScene = Owner().GetBelow<MatchupAreaScene>(Include::Inactive);
    if (!m_StageScene) m_StageScene = Owner().GetBelow<MatchupStageScene>(Include::Inactive);
    m_WorldScene->SetRoot(this);
    m_AreaScene->SetRoot(this);
    m_StageScene->SetRoot(this);
    // The upper banner fills in when the bonus banner has nothing to show.
    m_TimeBonusBunner->onEmpty.Add(this, &MatchupSceneRoot::ShowUpperBanner);
}

void MatchupSceneRoot::OnDebugGui() {
    constexpr float side = 50;
    if (!UtilSystem::IsDebug()) return;
    const auto right = static_cast<float>(Screen::Width());
    if (!DebugGui::Button({right - side, 250, side, side}, "BGM FadeOut")) return;
    Debug::Log("startFade");
    App::Sound()->StopBGM(Music, 5);
}

// Entering and leaving

void MatchupSceneRoot::onEnterScene() {
    GUIOverlayManager::SetPPVNoticeEnabled(true);
    // onLeaveScene drops the mask and releases the picture below even when the scene is kept for a
    // game, so both are loaded again on entry.
    if (!m_UpperBannerMaskPanel->mask) {
        m_UpperBannerMaskPanel->mask = LoadPicture("upper_banner_mask");
    }
    m_WorldOpenTexture->SetTexture(LoadPicture("newWORLDrelease"));
    if (m_AnniversaryEffectObj) {
        m_AnniversaryEffectObj->SetActive(GUIOverlayManager::I()->IsAnniversary());
    }
    // m_Data is emptied further down, so a list of worlds fetched earlier no longer counts.
    m_bRequestedWorld = false;
    m_AreaScene->Hide();
    m_StageScene->Hide();
    m_WorldScene->Hide();
    // With all screens hidden and NONE as the current one, the next SwitchTo has nothing to hide.
    m_curScene = MATCHUP_SCENE::NONE;
    GUIOverlayManager::I()->GetHeaderUI()->Show();
    ShowFooter(Bind(this, &MatchupSceneRoot::OnClickFooterMatchup));
    m_MapManager->GestureOnOff(true);
    m_Data = {};
    if (GameData::IsDailychallenge) m_ChallengeUI->OpenGameView_FromHelp();
    m_ChallengeUI->Hide();

    PreloadedScene::onEnterScene();
}

void MatchupSceneRoot::GameStart(const JSONElement& reply) {
    if (IsInGame(SceneManager::I()->PrevSceneType())) return ReturnFromGame(reply);
    m_nWorldId = s_StartWorldId;
    m_bNeedAreaDBRequest = false;
    // The order matters: when TakeAreas returns false it has already sent the player to the choice
    // of a world, and TakeWorld must not send him elsewhere as well.
    if (!TakeAreas(reply) || !TakeWorld()) return;
    // With the prologue ahead, the end of the preparation isn't reported here but in PlayStory,
    // once the story is on the screen.
    if (!IsPrologueNext()) notifyEndPrepareScene();
    ShowAreaSelect();
}

void MatchupSceneRoot::onLeaveScene() {
    // A start world holds for one visit. SetStartWorldId has to be called after this point, or its
    // choice is lost.
    s_StartWorldId = -1;
    m_Data = {};
    // Both references are dropped, so PlayStory and OpenRA load their scenes again on the next
    // visit.
    m_StoryScene = nullptr;
    m_RAScene = nullptr;
    if (const auto& overlay = GUIOverlayManager::I()) {
        overlay->GetHeaderUI()->Hide();
        overlay->GetFooterUI()->Hide();
    }
    m_MapManager->SetScene(MATCHUP_SCENE::NONE);
    m_MapManager->GestureOnOff(false);
    m_EventBanner->Clear();
    m_Atlases.UnloadAtlas();
    m_UpperBannerMaskPanel->mask = nullptr;
    for (const auto& picture :
         {m_AllWorldClearTexture, m_WorldClearTexture, m_WorldOpenTexture, m_AreaClearTexture}) {
        UtilSystem::ReleaseTexture(picture, false);
    }
    m_AreaScene->ReleaseTexture();
    m_StageScene->ReleaseTexture();
    m_WorldScene->ReleaseTexture();
    SceneManager& scenes = *SceneManager::I();
    // Only on the way into a game does the scene stay resident; GameStart then goes on with
    // ReturnFromGame. On other ways it is given up.
    if (IsInGame(scenes.NextSceneType())) {
        scenes.AddResidentScene(SceneType::MATCHUP_2016, this);
    } else {
        scenes.SetRemoveRedidentScene(SceneType::MATCHUP_2016);
    }
}

void MatchupSceneRoot::ShowFooter(Action sameSceneCallback) {
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::MATCHUP,
                                                std::move(sameSceneCallback));
}

void MatchupSceneRoot::PlayMusic() {
    SoundCalls::PlayBGMById(Music, 1);
}

// Requests

Routine MatchupSceneRoot::FetchWorlds() {
    GameData::BackAreaID_UseExpItem = -1;  // it was an area of the world before
    // Held to the end of the routine, so no second choice can be made while the reply is on its
    // way.
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    // The flag is set before the request, and its old value decides below whether m_Data already
    // has the worlds.
    const bool isKnown = std::exchange(m_bRequestedWorld, true);
    // Only a fetch during a scene change goes without the white cover here.
    if (isKnown || !SceneManager::I()->IsSceneChanging()) co_await CoverScreen(WHITE);
    if (!isKnown) {
        const JSONElement reply = co_await Ask<DBRequestMatchup_World_2016>().OrElse(LeaveForNews);
        m_Data.Deserialize(reply);
        SetupHeader();
    }
    ShowWorldSelect();
    // The challenge world opens and closes: next time its state has to be asked for.
    if (!isKnown && m_Data.eventWorld) m_bRequestedWorld = false;
}

Routine MatchupSceneRoot::FetchAreas() {
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    // Cleared as the request starts. Were it left set, the next ChangeScene to the map would lead
    // straight back here.
    m_bNeedAreaDBRequest = false;
    if (m_curScene != MATCHUP_SCENE::STAGE) co_await CoverScreen(WHITE);
    const JSONElement reply =
        co_await Ask<DBRequestMatchup_Area_2016>(m_nWorldId).OrElse(LeaveForNews);
    // On false the player is already on his way to the worlds, and the map must not come in
    // between.
    if (TakeAreas(reply)) ShowAreaSelect();
}

Routine MatchupSceneRoot::FetchStages(int areaId) {
    // Set before the wait for the reply, so that GetCurArea already means the chosen area.
    // SelectArea reads it right after starting this routine.
    m_nAreaID = areaId;
    const JSONElement reply =
        co_await Ask<DBRequestMatchup_Stage_2016>(areaId).OrElse(LeaveForNews);
    if (TakeStages(reply)) ChangeScene(MATCHUP_SCENE::STAGE);
}

// Replies

/// After a reset, or when the server says so, the player has to choose a world.
bool MatchupSceneRoot::TakeAreas(const JSONElement& reply) {
    PlayMusic();
    m_Data.Deserialize(reply);
    m_hrCount = m_Data.hrCount;
    m_timebonus = m_Data.timebonus;
    // The mark is taken back before anything else happens, or each later reply with areas would
    // send the player to the worlds again.
    if (MatchupPlayData::resetMatchup() == 1) {
        MatchupPlayData::SetResetMatchup(0);
        GotoWorldSelect();
        Tell("リセットしました",
             "マッチアップがリセットされました\nもう一度、全ワールド制覇を目指しましょう！");
        return false;
    }
    if (m_Data.nexturl == "quest2016/world") {
        GotoWorldSelect();
        return false;
    }
    SetupHeader();
    ScreenCalls::SetChallengeUserLevel(m_Data.user.lv);
    // The areas come in a record of their own and are put into the current world, which is why the
    // worlds in m_Data have to be read first.
    if (MatchupData::World* world = GetCurWorld()) {
        world->DeserializeArea(UtilJSON::GetRecord(reply, "area"));
    }
    return true;
}

bool MatchupSceneRoot::TakeStages(const JSONElement& reply) {
    m_Data.Deserialize(reply);
    SetupHeader();
    // Sets m_nWorldId from the reply; the lookup of the world below relies on that.
    if (!TakeWorld()) return false;
    MatchupData::World& world = *GetCurWorld();
    // An id that this world doesn't have gives way to its first area. With areas 7 and 8 and
    // m_nAreaID still -1, it becomes 7.
    if (!GetCurArea() && !world.area.empty()) m_nAreaID = world.area.front().id;
    // Stages, difficulties and the reset of an area stand beside it in the reply.
    if (MatchupData::Area* area = GetCurArea()) area->Deserialize(reply);
    return true;
}

/// The one that came last is the current one.
bool MatchupSceneRoot::TakeWorld() {
    // Null when the reply brought no world: m_nWorldId then keeps its value, the player is sent to
    // the news, and the caller gets false.
    const MatchupData::World* world = m_Data.lastGetWorld();
    if (world) {
        m_nWorldId = world->id;
    } else {
        LeaveForNews();
    }
    return world;
}

void MatchupSceneRoot::SetupHeader() {
    HeaderUI& header = *GUIOverlayManager::I()->GetHeaderUI();
    const auto& menu = header.Menu();  // not every reply brings it anew
    header.Setup(m_Data.user, menu ? std::optional(*menu) : m_Data.menuData);
}

// Screens

void MatchupSceneRoot::ShowWorldSelect() {
    ChangeScene(MATCHUP_SCENE::WORLD);
    // While the scene still changes, the end of the preparation is reported. Otherwise FetchWorlds
    // has covered the screen, and the cover comes off here.
    if (SceneManager::I()->IsSceneChanging()) {
        notifyEndPrepareScene();
    } else {
        UncoverScreen();
    }
}

void MatchupSceneRoot::ShowAreaSelect() {
    if (!m_MapManager->TobboCtrl()->HasBearModel()) m_MapManager->TobboCtrl()->Init();
    // SwitchTo and not ChangeScene, which would start ShowNews at once. Here the news come at the
    // end of ShowPrologue, after the tutorials.
    SwitchTo(MATCHUP_SCENE::AREA);
    m_EventBanner->Show(m_Data.eventList);
    // Has to be asked before BackAreaID_UseExpItem is reset below. With an area 5 to return to and
    // the prologue unseen, the answer is false and the cover comes off; after the reset it would
    // be true, and the cover would stay.
    if (!IsPrologueNext()) UncoverScreen();
    // Hidden before the bonus banner is shown, because that one's onEmpty may switch it on again.
    m_UpperBannerButton->Owner().SetActive(false);
    m_TimeBonusBunner->Show(m_timebonus, m_Data.expitembonus, m_Data.guildAd);

    // The player comes back from the page of items, where he went from a list of stages.
    const int back = std::exchange(GameData::BackAreaID_UseExpItem, -1);
    if (back != -1) {
        // FetchStages leads to the stages and passes over the tutorials and news. With the flag
        // set, going back to the map fetches the areas and comes through here again, this time
        // with ShowPrologue.
        m_bNeedAreaDBRequest = true;  // the map's news are still to be told
        StartRoutine(FetchStages(back));
    } else {
        StartRoutine(ShowPrologue());
    }
}

void MatchupSceneRoot::ShowUpperBanner() {
    const CommonData::EventData* first = nullptr;
    for (const CommonData::EventData& event : m_Data.eventList) {
        if (event.matchupPriority == 0) continue;
        // The highest priority wins, and the earlier event among equals. Of the priorities 0, 2, 5
        // and 5 the third event is taken; 0 keeps an event out.
        if (!first || event.matchupPriority > first->matchupPriority) first = &event;
    }
    if (first) {
        m_UpperBannerCacheData = *first;
        App::Texture()->load(m_UpperBannerTexture, first->GetTextureUrl());
    }
    m_UpperBannerButton->Owner().SetActive(m_UpperBannerCacheData.has_value());
}

void MatchupSceneRoot::ChangeScene(MATCHUP_SCENE target) {
    using enum MATCHUP_SCENE;
    // The map is out of date, so it is fetched instead of shown. This can't go round in circles:
    // FetchAreas clears the flag, and ShowAreaSelect shows the map through SwitchTo.
    if (m_bNeedAreaDBRequest && (target == AREA || target == RA)) return SelectWorld(m_nWorldId);
    SwitchTo(target);
    if (target == AREA) StartRoutine(ShowNews());
}

void MatchupSceneRoot::SwitchTo(MATCHUP_SCENE target) {
    using enum MATCHUP_SCENE;
    // m_curScene changes before the new screen is shown, because ShowStageScene may call
    // ChangeScene itself when it has no area. That inner call then hides STAGE and shows AREA, and
    // the checks below still go by the outer target, so nothing more is shown.
    HideScene(std::exchange(m_curScene, target));
    if (target == WORLD) ShowWorldScene();
    if (target == AREA) ShowAreaScene();
    if (target == STAGE) ShowStageScene();
    if (target == RA) {
        // The way back from the training goes through ChangeScene, which then asks the server for
        // the map again.
        m_bNeedAreaDBRequest = true;
        m_RAScene->Show();
    }
}

void MatchupSceneRoot::HideScene(MATCHUP_SCENE scene) {
    using enum MATCHUP_SCENE;
    if (scene == WORLD) m_WorldScene->Hide();
    if (scene == AREA) m_AreaScene->Hide();
    if (scene == STAGE) m_StageScene->Hide();
    // The training is loaded on demand and dropped on leaving, so there may be none. Afterwards
    // the footer gets this scene's callback again.
    if (scene == RA && m_RAScene) {
        m_RAScene->Hide();
        ShowFooter(Bind(this, &MatchupSceneRoot::OnClickFooterMatchup));
    }
}

void MatchupSceneRoot::ShowWorldScene() {
    m_WorldScene->Show(m_Data);
    m_MapManager->SetScene(MATCHUP_SCENE::WORLD);
    if (!m_Data.HaveApperanceWorld()) return ShowWorldTutorials();
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    // The callback holds touches until the announcement closes. They are let go by hand before the
    // tutorials, which need them, however long the callback itself is kept.
    m_WorldOpen->ShowHide(Bind(this, [this, touches] {
        touches.LetGo();
        ShowWorldTutorials();
    }));
    m_Data.ReleaseApperanceWorld(true);
}

void MatchupSceneRoot::ShowWorldTutorials() {
    std::deque<TutorialIds> tutorials{TutorialIds::MATCHUP_WORLD};
    if (m_Data.eventWorld) tutorials.push_back(TutorialIds::EVENTWORLD_WORLDSELECT_01);
    UtilTutorial::ShowTutorialQueue(std::move(tutorials));
}

void MatchupSceneRoot::ShowAreaScene() {
    m_RaUi->SetSpiritCount(m_Data.spirits);
    m_RaUi->SetRASeason(m_Data.raSeason);
    m_RaUi->Show();
    // The two callbacks stop the map's gestures and allow them again.
    m_ChallengeUI->Init(m_Data.menuData, Bind(this, [this] { m_MapManager->GestureOnOff(false); }),
                        Bind(this, [this] { m_MapManager->GestureOnOff(true); }));
    m_AreaScene->Show(m_Data, m_nWorldId);
    // Without a world the map keeps what it had.
    if (const MatchupData::World* world = GetCurWorld()) {
        m_MapManager->ShowAreaSelect(*world, m_Data.lastAreaId);
        m_MapManager->SetScene(MATCHUP_SCENE::AREA);
    }
    m_HRCountUI->Hide();
    if (m_hrCount) {
        m_HRCountUI->Setup(m_hrCount);
        m_HRCountUI->Show();
    }
}

// Asks about the bonus news first, then shows what changed on the map. While an announcement is
// pending neither is shown, and both keep for a later call.
Routine MatchupSceneRoot::ShowNews() {
    // An announcement waits behind the tutorials: one thing after the other.
    if (IsShowQVXAnnounce()) co_return;
    if (m_Data.user.IsBonusInfo()) {
        const std::string news = m_Data.user.bonusInfo;
        // Released before the question, so the same news isn't asked about twice; that is why the
        // text was copied first.
        m_Data.user.ReleaseBonusInfo();
        if (co_await AskYesNo("お知らせ", news)) {
            LeaveForNews();
            co_return;
        }
    }
    ShowUpdates();
}

void MatchupSceneRoot::ShowStageScene() {
    const MatchupData::World* world = GetCurWorld();
    MatchupData::Area* area = GetCurArea();
    // GetCurArea is also null without a world, so past this check the world can be used too.
    if (!area) {
        Debug::LogError("NONE AreaData!!  worldID[{}] AreaId [{}]", m_nWorldId, m_nAreaID);
        return ChangeScene(MATCHUP_SCENE::AREA);
    }
    m_RaUi->Hide();
    m_ChallengeUI->Hide();
    m_HRCountUI->Hide();
    m_StageScene->Show(*area, world->teamId, world->IsEventWorld());
    m_MapManager->SetScene(MATCHUP_SCENE::STAGE);
    // The marks of new stages are released only after the stage screen has been given the area
    // with them.
    if (area->HaveApperanceStage(world->IsEventWorld())) area->ReleaseApperanceStage(true);
    UtilTutorial::ShowTutorialQueue({TutorialIds::MATCHUP_STAGE, TutorialIds::MATCHUP_EXPITEM});
}

/// What has changed on the map since the player saw it last.
void MatchupSceneRoot::ShowUpdates() {
    if (m_curScene != MATCHUP_SCENE::AREA) return;  // he may have gone on behind the question
    const MatchupData::World* world = GetCurWorld();
    // New areas go before a changed difficulty: one call plays at most one of the two animations.
    if (world && world->HaveApperanceArea()) {
        ShowAreaApperance();
    } else {
        ShowDifficultyUpdate();
    }
}

void MatchupSceneRoot::ShowAreaApperance() {
    m_MapManager->PlayApperanceAreaAnimation(*GetCurWorld());
    GetCurWorld()->ReleaseApperanceArea(true);
    // The difficulty noted on entering the area is dropped as well, so its animation doesn't
    // follow at a later call.
    m_CurAreaDifData.reset();
}

// Compares the area with the state that SelectArea noted when the player went in. The animation
// plays only for a cleared or completed area that isn't a bonus one and whose state differs, and
// it is given the old state to start from.
void MatchupSceneRoot::ShowDifficultyUpdate() {
    const MatchupData::Area* area = GetCurArea();
    if (!area || !m_CurAreaDifData || area->IsBonus()) return;
    if (!area->IsCleared() && !area->IsCompleted()) return;
    if (area->difficultyState == *m_CurAreaDifData) return;
    m_MapManager->PlayUpdateAreaDifStateAnimation(*GetCurWorld(), *area, *m_CurAreaDifData);
    // Forgotten once played. The returns above leave the note in place for a later call.
    m_CurAreaDifData.reset();
}

// What the player chooses

void MatchupSceneRoot::SelectWorld(int worldId) {
    // Set first, because FetchAreas sends this id to the server.
    m_nWorldId = worldId;
    StartRoutine(FetchAreas());
}

void MatchupSceneRoot::SelectArea(int areaId) {
    if (m_curScene != MATCHUP_SCENE::AREA) {
        return Debug::LogWarning("unexpected scene type:{}", ToText(m_curScene));
    }
    StartRoutine(FetchStages(areaId));
    // Emptied first, so that without a current area no state of another area is left to compare
    // with.
    m_CurAreaDifData.reset();
    if (const MatchupData::Area* area = GetCurArea()) m_CurAreaDifData = area->difficultyState;
}

void MatchupSceneRoot::SelectRA() {
    StartRoutine(OpenRA());
}

Routine MatchupSceneRoot::OpenRA() {
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    co_await CoverScreen();
    // Loaded once in a visit. The root has to be set before SwitchTo shows the training.
    if (!m_RAScene) {
        m_RAScene = co_await World::AddScene<MatchupRAScene>("MatchupRA");
        m_RAScene->SetRoot(this);
    }
    ChangeScene(MATCHUP_SCENE::RA);
}

void MatchupSceneRoot::OnClickUpperBanner() {
    if (!m_UpperBannerCacheData) return;
    GuiSoundHelper::PlayOKSound();
    EventListItem::OpenPage(*m_UpperBannerCacheData);
}

void MatchupSceneRoot::OnClickFooterMatchup() {
    using enum MATCHUP_SCENE;
    // On the map there is nothing to go back to, and before the first screen nothing to leave.
    if (m_curScene == AREA || m_curScene == NONE) return;
    GuiSoundHelper::PlayOKSound();
    if (m_curScene == RA) {
        m_RAScene->BackToMatchupScene();
    } else if (m_curScene == STAGE) {
        // From the list of worlds the button leads back into the last world. While m_nWorldId is
        // still -1 there is none, and only the sound is heard.
        m_StageScene->BackToArea();
    } else if (m_nWorldId > 0) {
        SelectWorld(m_nWorldId);
    }
}

// What the other parts ask

MatchupData::World* MatchupSceneRoot::GetCurWorld() {
    return m_Data.GetWorld(m_nWorldId);
}

// Looked up by id at each call. Better not to keep the pointer over a request, since the reply is
// read into the same m_Data.
MatchupData::Area* MatchupSceneRoot::GetCurArea() {
    MatchupData::World* world = GetCurWorld();
    return world ? world->GetArea(m_nAreaID) : nullptr;
}

bool MatchupSceneRoot::EnableMapDragging() const {
    // An active story lies over the map while m_curScene may still be AREA, so it has to be
    // checked apart from the screens.
    if (m_StoryScene && m_StoryScene->Owner().ActiveInTree()) return false;
    return m_curScene == MATCHUP_SCENE::AREA && !GUIOverlayManager::I()->IsAnyViewing();
}

bool MatchupSceneRoot::IsBannerTouch() const {
    return m_EventBanner->GetTouch() || m_TimeBonusBunner->GetTouch();
}

// Stories

Routine MatchupSceneRoot::ShowStory(MatchupData::Stage stage) {
    Routine story = PlayStory(stage);
    co_await story;
    m_StageScene->RefreshStage(stage);
}

Routine MatchupSceneRoot::PlayStory(MatchupData::Stage stage) {
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    if (!m_StoryScene) {
        m_StoryScene = co_await World::AddScene<MatchupStoryScene>("MatchupStory");
        // The story scene is loaded before the cover goes up, so it has to stay out of sight until
        // Show.
        m_StoryScene->Owner().SetActive(false);
    }
    co_await CoverScreen();
    const Ref<GUIOverlayManager> overlay = GUIOverlayManager::I();
    overlay->GetHeaderUI()->Hide();
    overlay->GetFooterUI()->Hide();
    // Handed to the story scene, which answers when the story is over; the wait for it is below.
    const Answer<> ended;
    m_StoryScene->Show(stage, this, ended);
    if (SceneManager::I()->IsSceneChanging()) notifyEndPrepareScene();  // the first story
    // From here on the story needs the taps itself. Without this they would be held back until the
    // routine ends.
    touches.LetGo();
    co_await ended;
    UncoverScreen();
    overlay->GetHeaderUI()->Show();
    ShowFooter(Bind(this, &MatchupSceneRoot::OnClickFooterMatchup));
    // What the story left playing stops before the quest's music starts again.
    SoundCalls::StopAll();
    PlayMusic();
}

// Title and rewards are taken by value, because the routine still uses them after its first wait,
// when the caller's own may be gone.
Routine MatchupSceneRoot::ShowRewards(std::string title,
                                      std::vector<CommonData::IncentiveData> rewards) {
    for (const CommonData::IncentiveData& reward : rewards) {
        const std::string text = reward.GetText(CommonData::IncentiveData::TEXTTYPE::GET);
        const std::vector pictures{reward.GetImgUrl()};
        co_await ShowGain(title, text, pictures);
    }
}

std::vector<CommonData::IncentiveData> MatchupSceneRoot::TakeReadReply(
    const MatchupData::Stage& stage, const JSONElement& reply) {
    std::vector<CommonData::IncentiveData> rewards;
    if (reply && reply.ContainsKey("present")) {
        // The stage is const, but normal points to shared data, so whoever else holds that
        // difficulty sees it completed too.
        stage.normal->state = static_cast<int>(MatchupData::STATE::COMPLETED);
        rewards = UtilJSON::DeserializeMembers<CommonData::IncentiveData>(reply, "present");
        // The list of worlds is out of date as well, so the next visit to it sends a request.
        m_bRequestedWorld = false;
        m_StageScene->RefreshStage(stage);
    }
    const JSONElement states = UtilJSON::GetRecord(reply, "area");
    MatchupData::Area* area = GetCurArea();
    if (states && area) {
        // Kept to compare with after the reply is taken over. If the state goes from 1 to 2, the
        // flag is set, and the next ChangeScene to the map fetches it instead of showing the old
        // one.
        const int before = area->state;
        area->TakeStates(states);
        if (area->state != before) m_bNeedAreaDBRequest = true;  // the map has changed
        m_StageScene->RefreshDifficultyState(area->difficultyState);
    }
    return rewards;
}

// Prologue and tutorials

TutorialIds MatchupSceneRoot::CurrentTutorialId() const {
    // Only 2024 has its own id here; any other version, a later one too, gets that of 2025.
    return m_Data.questVersion == 2024 ? TutorialIds::MATCHUP2024_TOP_1
                                       : TutorialIds::MATCHUP2025_TOP_1;
}

bool MatchupSceneRoot::IsPrologue() const {
    return UtilTutorial::HaveData(CurrentTutorialId());
}

bool MatchupSceneRoot::IsPrologueNext() const {
    // A player who returns from the page of items goes to his stages first, and the prologue
    // waits.
    return IsPrologue() && GameData::BackAreaID_UseExpItem == -1;
}

Routine MatchupSceneRoot::ShowPrologue() {
    if (IsPrologue()) {
        // A stage made up for the prologue: it has just a normal difficulty with the id 1, which
        // is what the story scene gets to play.
        const MatchupData::Stage stage{std::make_shared<MatchupData::StageDifficulty>(), {}, {}};
        stage.normal->id = 1;
        SoundCalls::StopAll();
        Routine story = PlayStory(stage);
        co_await story;
    }
    co_await ShowPrologueTutorial();
}

Routine MatchupSceneRoot::ShowPrologueTutorial() {
    std::deque<TutorialIds> tutorials{CurrentTutorialId()};
    if (m_Data.eventWorld) tutorials.push_back(TutorialIds::EVENTWORLD_AREASELECT);
    // Asked before the queue is shown, so the prologue's own tutorial still counts as unseen on a
    // first visit. The one for the daily challenge is then left for a later time, as it is when an
    // announcement is due.
    if (m_Data.menuData && m_Data.menuData->isDailyChallengeOpen && !IsPrologue() &&
        !IsShowQVXAnnounce()) {
        tutorials.push_back(TutorialIds::DAILY_CHALLENGE_MATCHUP);
    }
    if (m_Data.resetTutorial) tutorials.push_back(TutorialIds::MATCHUP_RESET);
    const Answer<> read;
    UtilTutorial::ShowTutorialQueue(std::move(tutorials), read);
    co_await read;
    // One after the other: the tutorials have to be read first, then come the news, then the
    // announcement. ShowNews ends at once if an announcement is due.
    co_await ShowNews();
    ShowQVXAnnounce();
}

bool MatchupSceneRoot::IsShowQVXAnnounce() const {
    return !m_Data.popupQVXFinalVote.finalFinishDate.empty() ||
           !m_Data.popupQVXFinalFinish.finalMatch.empty();
}

/// Once for each reply that brings one.
void MatchupSceneRoot::ShowQVXAnnounce() {
    // Both are taken out of m_Data before either is shown. If a reply brings both, the vote is
    // shown and the result is dropped.
    const auto vote = std::exchange(m_Data.popupQVXFinalVote, {});
    const auto result = std::exchange(m_Data.popupQVXFinalFinish, {});
    if (!vote.finalFinishDate.empty()) {
        ScreenCalls::ShowFinalVote(vote, {});
    } else if (!result.finalMatch.empty()) {
        ScreenCalls::ShowFinalResult(result, {});
    }
}

}  // namespace game

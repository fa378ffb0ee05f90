/*
 * Runs scene changes as a state machine over m_seq. changeScene only notes a request; OnFrame then
 * starts the covering, whose callback leaves the old scene and goes to the web, closes the game or
 * loads the next scene. A loaded scene is entered some frames later, and the change ends when that
 * scene calls notifyEndPrepareScene. Callbacks carry the m_request they were made for, so that
 * those of a replaced change do nothing. Beside this, a routine watches the open scene's age and
 * asks for it anew, and resident scenes are switched off and on instead of being loaded again.
 */
#include "game/app/SceneManager.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "engine/data/Date.h"
#include "engine/files/WebRequest.h"
#include "game/app/App.h"
#include "game/app/BrokenOffPlays.h"
#include "game/app/Common.h"
#include "game/app/Debug.h"
#include "game/app/ErrorManager.h"
#include "game/app/GameData.h"
#include "game/app/Native.h"
#include "game/app/NetCalls.h"
#include "game/app/OverlayCalls.h"
#include "game/app/QuestCalls.h"
#include "game/app/SceneType.h"
#include "game/app/ScreenAnimator.h"

namespace game {

COMPONENT(SceneManager)

namespace {

constexpr int m_WaitFrame = 5;         // a loaded scene gets these to begin
constexpr float LongSleep = 600;       // seconds between two frames
constexpr float SceneRest = 1;         // the same; two questions that belong together follow sooner
constexpr float UntilAnotherTry = 10;  // the same, when the server can't be reached
constexpr int LongestWait = 150;       // frames until a scene has its root
constexpr int ServerFailure = 500;     // from this HTTP status on it can't serve anybody

/// Scenes between which the music plays on.
constexpr std::pair<SceneType, SceneType> sceneCombinationTblForContinueBGM[] = {
    {SceneType::StadiumSelect, SceneType::RA_TraningPlayer},
};

/// On a slow line the cover stays for long, and the player would wonder why. Until it is stopped.
Routine ShowLongWait() {
    co_await RealSeconds(1);
    const Hold sign = OverlayCalls::HoldConnecting();
    // The condition never holds, so sign stays in scope until StopRoutines ends the routine. A
    // scene that reports ready within the first second is never covered by it.
    co_await Until([] { return false; });
}

}  // namespace

void SceneManager::OnBegin() {
    Native::initComplete();
}

void SceneManager::OnFrame() {
    if (m_seq == Seq::Requested) {
        // Set before Cover, whose callback counts only while the state is Covering.
        m_seq = Seq::Covering;
        Cover();
    } else if (m_seq == Seq::Covering) {
        // The leaving scene may have uncovered the screen, and our turning point with it.
        if (!OverlayCalls::IsFrontFadeIn()) Cover();
    } else if (m_seq == Seq::Loading) {
        // The count starts at 0 in ChangeToGame, so the first try comes in the sixth frame of
        // Loading. While no root is found, each further frame tries again.
        if (++m_WaitCount > m_WaitFrame) EnterNextScene();
    }
    // Called in every state, so requests go on while a scene is covered or loading.
    NetCalls::proceedRequest();
}

// Asking for a change

void SceneManager::changeScene(const ChangeSceneArg& arg) {
    using enum ChangeSceneArg::Type;
    // TO_WEB_ERROR is dropped here, too, while a change runs; requestCloseOnError therefore sets
    // Idle first.
    if (IsSceneChanging() && arg.requestType != TO_WEB && arg.requestType != CLOSE_GAME) return;
    Debug::Log("changeScene: {} to {}, {}", ToText(m_curSceneType_2015), ToText(arg.sceneType),
               ToText(arg.screenAnimType));
    // From here on the callbacks of earlier requests are out of date, both those for covering and
    // those for uncovering.
    ++m_request;
    m_screenAnimType = arg.screenAnimType;
    m_prevSceneType = m_curSceneType_2015;
    // Each accepted request resets this, so SetBootFrom has an effect only after the request and
    // before EnterNextScene hands the value to the root.
    m_bootFrom = SceneBase::BootFrom::GAME;
    m_nextSceneType = arg.sceneType == SceneType::MATCHUP_CHALLENGE_2016 ? SceneType::MATCHUP_2016
                                                                         : arg.sceneType;
    m_requestType = arg.requestType;
    m_url = arg.url;
    // Nothing is left or loaded yet: the asking scene's code can return before OnFrame takes the
    // next step.
    m_seq = Seq::Requested;
}

void SceneManager::ForceChangeScene(const std::optional<ChangeSceneArg>& arg) {
    if (!arg && !IsSceneChanging()) return;
    World::Get<BrokenOffPlays>().CountFailure();  // an error may lead away without a word
    // Only an entered scene is given up. While another one is being covered or loaded, a request
    // TO_GAME is still dropped by changeScene.
    if (m_seq == Seq::Entered) m_seq = Seq::Idle;
    changeScene(arg ? *arg : GetToWebArg(Common::Url(UrlListEnum::NEWS_TOP)));
}

void SceneManager::ForceChangeSceneToNews() {
    ForceChangeScene(GetToWebArg(Common::Url(UrlListEnum::NEWS_TOP)));
}

void SceneManager::requestCloseOnError(std::optional<std::string> webUrl) {
    m_seq = Seq::Idle;
    changeScene({.requestType = ChangeSceneArg::Type::TO_WEB_ERROR, .url = std::move(webUrl)});
}

SceneManager::ChangeSceneArg SceneManager::GetToGameArg(SceneType eType,
                                                        ScreenAnimation::Type eAnimType) {
    return {.sceneType = eType, .url = "", .screenAnimType = eAnimType};
}

SceneManager::ChangeSceneArg SceneManager::GetToWebArg(const std::string& url,
                                                       ScreenAnimation::Type eAnimType) {
    return {.requestType = ChangeSceneArg::Type::TO_WEB, .url = url, .screenAnimType = eAnimType};
}

void SceneManager::changeSceneToGame(SceneType eType, bool bForce,
                                     ScreenAnimation::Type eAnimType) {
    // bForce overrules only a scene that was entered and hasn't reported ready; in Requested,
    // Covering and Loading the running change goes on.
    if (bForce && m_seq == Seq::Entered) m_seq = Seq::Idle;
    changeScene(GetToGameArg(eType, eAnimType));
}

void SceneManager::changeSceneToWeb(const std::string& url, bool bForce,
                                    ScreenAnimation::Type eAnimType) {
    if (bForce && m_seq == Seq::Entered) m_seq = Seq::Idle;
    changeScene(GetToWebArg(url, eAnimType));
}

void SceneManager::changeScene(SceneType eType, bool bForce, ScreenAnimation::Type eAnimType) {
    changeSceneToGame(eType, bForce, eAnimType);
}

void SceneManager::changeScene(const std::string& url, bool bForce,
                               ScreenAnimation::Type eAnimType) {
    changeSceneToWeb(url, bForce, eAnimType);
}

std::optional<SceneManager::ChangeSceneArg> SceneManager::CreateFromAppResult(
    const std::string& sceneName, const std::string& situationName, const std::string& url) {
    // A page wins over the names. Without one, both names are needed.
    if (!url.empty()) return GetToWebArg(url);
    if (sceneName.empty() || situationName.empty()) {
        Debug::LogError("Error: Not Found Next Scene!!!");
        return {};
    }
    const auto situation = SceneTypeOf(situationName);
    if (!situation) Debug::LogError("invalid situation name sent from jsonParam");
    // A situation that can't be read still makes a request, for Undefined; only missing names make
    // none.
    return GetToGameArg(
        getSceneTypeFromSceneName(sceneName, situation.value_or(SceneType::Undefined)));
}

void SceneManager::ChangeScene(const std::string& strSceneName, const std::string& strSituationName,
                               const std::string& strWebURL) {
    if (const auto arg = CreateFromAppResult(strSceneName, strSituationName, strWebURL)) {
        changeScene(*arg);
    }
}

std::optional<SceneType> SceneManager::SceneTypeOf(std::string_view situation) {
    situation = Trim(situation);
    SceneType type = SceneType::Undefined;
    int number = 0;
    if (FromText(situation, type)) return type;
    // Names are tried before numbers. The number isn't checked for its range here;
    // getSceneTypeFromSceneName does that.
    if (ReadValue(TypeOf<int>(), &number, situation)) return static_cast<SceneType>(number);
    return {};
}

SceneType SceneManager::getSceneTypeFromSceneName(std::string_view name, SceneType eId) {
    // A negative number becomes a huge index: -1 ends up beyond the table like any number that is
    // too large, and both give Undefined.
    const auto index = static_cast<size_t>(eId);
    if (index >= SCENE_INFOS.size()) return SceneType::Undefined;
    const bool isFile = SCENE_INFOS[index].sceneFileName == name;
    if (eId == SceneType::MATCHUP_CHALLENGE_2016) {
        // The type is about to become MATCHUP_2016, so this flag is what still tells the challenge
        // from the plain quest map. With another file name the type changes all the same, but the
        // flag is left alone.
        if (isFile) GameData::IsDailychallenge = true;
        return SceneType::MATCHUP_2016;
    }
    if (eId == SceneType::MATCHUP_STAGE_SELECT && isFile) return SceneType::MATCHUP_2016;
    return eId;
}

// The change

void SceneManager::Cover() {
    // OnFrame may call this again for the same request, so two callbacks can arrive. The first one
    // moves the state on from Covering, and the second then does nothing.
    ScreenAnimator::notifyStartSceneChange(m_screenAnimType,
                                           Bind(this, [this, request = m_request] {
                                               if (request == m_request && m_seq == Seq::Covering)
                                                   Callback_SceneChange();
                                           }));
}

void SceneManager::Callback_SceneChange() {
    StartPreload(m_nextSceneType);
    // Must come before LeaveScene, which empties m_curScene. It is skipped where the music plays
    // on into the next scene.
    if (m_curScene && !NeedContinueToPlayBGM()) m_curScene->onLeaveScenePrev();
    LeaveScene();
    switch (m_requestType) {
        case ChangeSceneArg::Type::TO_GAME:
            ChangeToGame();
            break;
        case ChangeSceneArg::Type::TO_WEB:
            // Idle before the host is called, here and in the cases below: no scene will report
            // ready to end this change.
            m_seq = Seq::Idle;
            App::Close(m_url);
            break;
        case ChangeSceneArg::Type::TO_WEB_ERROR:
            m_seq = Seq::Idle;
            App::CloseError(m_url);
            break;
        case ChangeSceneArg::Type::CLOSE_GAME:
            m_seq = Seq::Idle;
            ShowWebView_CloseGameView(m_url.value_or(""), nullptr);
            LoadRootScene();
            break;
    }
}

/// The scene's first request travels while its file loads.
void SceneManager::StartPreload(SceneType eType) {
    if (const PreloadAction preload = InfoOf(eType).m_PreLoadAction()) {
        Guarded(this, "PreloadAction", preload);
    }
}

void SceneManager::LeaveScene() {
    StopRoutines("ShowLongWait");
    StopRoutines("RenewScene");
    // m_curScene is emptied before onLeaveScene runs, so a scene is left only once, even if this
    // method is called again from there.
    if (const Ref<SceneBase> scene = std::exchange(m_curScene, nullptr)) {
        Guarded(scene.Get(), "onLeaveScene", [&] { scene->onLeaveScene(); });
        if (IsResident(scene)) scene->Owner().SetActive(false);
    }
    // Done after the scene was left, so that a resident scene which is open now can be removed as
    // well. The queue is emptied first; the node must be found before its entry is erased.
    for (const SceneType type : std::exchange(m_RemoveResidentScene, {})) {
        if (const auto removed = FindResident(type)) World::Destroy(&removed->Owner());
        m_ResidentScene.erase(type);
    }
    OverlayCalls::Clear();
}

void SceneManager::ChangeToGame() {
    if (m_nextSceneType == SceneType::CARD_VIEWER_DIALOG) {
        // No scene file is loaded for the dialog. m_nextSceneType keeps its value, by which
        // notifyEndPrepareScene recognises the dialog although no change runs.
        m_seq = Seq::Idle;
        Boot(std::exchange(PrevJsonStr, {}), Pass::CardViewer);
        return;
    }
    if (const auto kept = FindResident(m_nextSceneType)) {
        kept->Owner().SetActive(true);
        // Replaces the old scene's file, while the kept scene, which stays across loads, becomes
        // the next root.
        World::Load("Empty");
    } else if (!loadScene(m_nextSceneType)) {
        // ReportMissing has already set Idle; going on to Loading would wait for a root that can't
        // come.
        return;
    }
    m_seq = Seq::Loading;
    m_WaitCount = 0;
}

bool SceneManager::loadScene(SceneType eType) {
    const std::string file(InfoOf(eType).sceneFileName);
    if (!World::SceneExists(file)) {
        ReportMissing(file);
        return false;
    }
    World::Load(file);
    // Set only for a file that is loaded: showing a resident scene leaves it as it was.
    m_sceneType = eType;
    return true;
}

void SceneManager::ReportMissing(const std::string& scene) {
    Log::Error("there is no scene {}", scene);
    // Frees the manager for a new request, since this change can't be finished.
    m_seq = Seq::Idle;
    ErrorManager::ShowDialog(fmt::format("この画面は開けません。\n({})", scene));
}

void SceneManager::EnterNextScene() {
    const Ref<SceneBase> root = FindSceneRoot();
    if (!root) {
        // A file that is only a part of another screen has none.
        if (m_WaitCount <= LongestWait) return;
        Log::Warning("{} has no node tagged SceneRoot with a SceneBase", World::ActiveScene());
        ReportMissing(World::ActiveScene());
        return;
    }
    Resources::DestroyUnused();  // what only the scenes before it showed
    // This and Entered must be set before onEnterScene, since a scene may report ready from within
    // it, and notifyEndPrepareScene ignores reports in Loading.
    m_curScene = root;
    m_seq = Seq::Entered;
    root->setBootFrom(m_bootFrom);
    // Started before the scene is entered, so that a report from within onEnterScene finds the
    // routine and stops it.
    StartRoutine(ShowLongWait(), "ShowLongWait");
    // Starts without an end. It has to precede onEnterScene, or it would wipe out the end that the
    // scene sets there with its own KeepScene.
    KeepScene();
    try {
        root->onEnterScene();
    } catch (...) {
        // The state stays Entered after an exception, so a forced request can still lead away from
        // the broken scene.
        ReportException(root.Get(), "onEnterScene");
        ErrorManager::ShowFailure();
    }
}

/// Scenes that were added to this one come later in the tree.
Ref<SceneBase> SceneManager::FindSceneRoot() const {
    // A kept scene comes first, because the file loaded along with it is just "Empty".
    if (const auto kept = FindResident(m_nextSceneType)) return kept;
    const Ref<Node> node = World::FindTag("SceneRoot");
    return node ? node->Get<SceneBase>() : nullptr;
}

void SceneManager::notifyEndPrepareScene(std::function<void()> callbackOnCloseScreenAnim) {
    // A scene that is being left reports too late, and so does one whose successor loads.
    if (IsSceneChanging() && m_seq != Seq::Entered) return;
    // The card viewer's dialog reports without a change, too, but takes a scene's place.
    if (!IsSceneChanging() && m_nextSceneType == SceneType::Undefined) {
        if (callbackOnCloseScreenAnim) callbackOnCloseScreenAnim();
        return;
    }
    using enum ScreenAnimation::Type;
    if (m_screenAnimTypeDeffered != INVALID) {
        m_screenAnimType = std::exchange(m_screenAnimTypeDeffered, INVALID);
    }
    // Only now does the new scene count as the current one. A second report finds Undefined here
    // and no change running, so it gets nothing but its callback.
    m_curSceneType_2015 = std::exchange(m_nextSceneType, SceneType::Undefined);
    m_seq = Seq::Idle;
    StopRoutines("ShowLongWait");
    Native::openGameViewComplete();
    // Last: what runs then may ask for the next change.
    ScreenAnimator::notifyFinishSceneChange(
        m_screenAnimType,
        Bind(this, [this, request = m_request, callback = std::move(callbackOnCloseScreenAnim)] {
            if (request != m_request) return;  // it has been left, or is about to be
            if (callback) callback();
            if (m_curScene) m_curScene->onCloseScreenAnim();
        }));
}

void SceneManager::ForgetScene() {
    // Makes pending callbacks out of date, so that neither a covering nor an uncovering still
    // under way touches what follows.
    ++m_request;
    m_seq = Seq::Idle;
    m_nextSceneType = SceneType::Undefined;
    LeaveScene();
}

bool SceneManager::NeedContinueToPlayBGM() const {
    Debug::Log("prev/cur/next = {}/{}/{}", ToText(m_prevSceneType), ToText(m_curSceneType_2015),
               ToText(m_nextSceneType));
    // Each pair counts in both directions: from StadiumSelect to RA_TraningPlayer and back.
    for (const auto& [a, b] : sceneCombinationTblForContinueBGM) {
        if (m_curSceneType_2015 == a && m_nextSceneType == b) return true;
        if (m_curSceneType_2015 == b && m_nextSceneType == a) return true;
    }
    // changeScene has copied the current type to m_prevSceneType, so this is the game view being
    // closed out of Gacha.
    return m_prevSceneType == SceneType::Gacha && m_nextSceneType == SceneType::Undefined &&
           m_requestType == ChangeSceneArg::Type::CLOSE_GAME;
}

const SceneManager::SceneInfo& SceneManager::InfoOf(SceneType eType) {
    // The table is in the order of the types, so a type's number is its index. Numbers outside it
    // get entry 0.
    const auto index = static_cast<size_t>(eType);
    return SCENE_INFOS[index < SCENE_INFOS.size() ? index : 0];
}

void SceneManager::LoadRootScene() {
    World::Load("Root");
}

// Pages that grow old

void SceneManager::KeepScene(int64_t until) {
    // An end that passed 5 seconds ago is moved to 20 seconds from now, one that passed 300
    // seconds ago to 300 from now. If the same end is read again then, it is about 600 seconds
    // old, and the wait doubles.
    constexpr int64_t Patience = 20;  // seconds until the server may have got there, too
    const int64_t now = Date::Now();
    // Past already: the phone is ahead, or the server takes its time. It is asked ever less often.
    if (until > 0 && until <= now) until = now + std::max(Patience, now - until);
    m_sceneEnd = until;
    // Only one routine may watch the scene; an older one would ask for a second renewal.
    StopRoutines("RenewScene");
    StartRoutine(RenewScene(), "RenewScene");
}

bool SceneManager::IsSceneOver() const {
    // With an end of 1000 the scene is over from 1001 on. An end of 0 never passes, so only a long
    // sleep makes such a scene old.
    return m_sceneEnd != 0 && m_sceneEnd < Date::Now();  // it came in whole seconds
}

Routine SceneManager::AwaitServer() {
    for (;;) {
        // Not one of the game's requests: their errors are shown to the player. But the address of
        // one, since the server may know no others.
        WebRequest call(Native::getBaseUrl() + "ajax/resourceversion/img");
        co_await call.Finished();
        // Failed with status 0 means that no HTTP answer came at all. A 404 shows that the server
        // is there and ends the wait; a 503 leads to another try after the rest.
        const bool isAway = call.Failed() && call.Status() == 0;
        if (!isAway && call.Status() < ServerFailure) co_return;
        co_await RealSeconds(UntilAnotherTry);
    }
}

/// The line may still be away: until the server answers, the old page is better than none.
Routine SceneManager::RenewScene() {
    while (Time::RealDelta() <= LongSleep && !IsSceneOver()) co_await NextFrame();
    const auto canRenew = [this] {
        return !IsSceneChanging() && m_curScene && !OverlayCalls::IsSceneBusy() &&
               !QuestCalls::IsEventStoryPlaying() && m_curScene->GrowsOld();
    };
    do {
        // The second must pass without a break. With frames of 0.4 seconds, rest goes 0.4, 0.8,
        // 1.2 and the loop ends; if a dialog opens at 0.8, it starts again from 0.
        for (float rest = 0; rest < SceneRest; rest = canRenew() ? rest + Time::RealDelta() : 0) {
            co_await NextFrame();
        }
        // This may take long, so canRenew is asked again afterwards; if the player has begun
        // something meanwhile, the rest starts over.
        co_await AwaitServer();
    } while (!canRenew());
    // Needs no force: canRenew has just found no change running, and nothing was awaited since.
    changeSceneToGame(m_curSceneType_2015, false, ScreenAnimation::Type::BLACK_FADE);
}

// Scenes that stay

void SceneManager::AddResidentScene(SceneType eType, const Ref<SceneBase>& cScene) {
    if (FindResident(eType)) return;
    m_ResidentScene[eType] = cScene;
    // Without this, the next World::Load would take the scene away with the rest.
    World::KeepAcrossLoads(cScene->Owner());
}

void SceneManager::SetRemoveRedidentScene(SceneType eType) {
    auto& queued = m_RemoveResidentScene;
    // Queues a type once, and only if it is resident. The scene itself lives on until LeaveScene,
    // since it may be the open one.
    if (!m_ResidentScene.contains(eType) || std::ranges::count(queued, eType)) return;
    queued.push_back(eType);
}

void SceneManager::SetClearAllRedidentScene() {
    // Safe to call in the loop, as it changes the queue and not the map.
    for (const auto& [type, scene] : m_ResidentScene) SetRemoveRedidentScene(type);
}

Ref<SceneBase> SceneManager::FindResident(SceneType eType) const {
    const auto kept = m_ResidentScene.find(eType);
    return kept == m_ResidentScene.end() ? nullptr : kept->second;
}

bool SceneManager::IsResident(const Ref<SceneBase>& scene) const {
    // Compares the scenes themselves, not their types: a second scene of a resident type isn't
    // resident.
    return scene && std::ranges::any_of(m_ResidentScene,
                                        [&](const auto& kept) { return kept.second == scene; });
}

}  // namespace game

/*
 * Runs the application's life from start to the handover back to the host. A normal close clears
 * up, stores the closing document, loads the root scene and lets a routine send the document a
 * frame later, after unused resources are destroyed. A close after an error sends its document at
 * once. Resident managers are found by name, and their prefab is loaded when the name isn't there
 * yet.
 */
#include "game/app/ApplicationManager.h"

#include "engine/data/Json.h"
#include "engine/files/BundleCache.h"
#include "game/app/Common.h"
#include "game/app/CommonLogGUI.h"
#include "game/app/Debug.h"
#include "game/app/ErrorDialog.h"
#include "game/app/GameObjectExtension.h"
#include "game/app/Native.h"
#include "game/app/NetCalls.h"
#include "game/app/OverlayCalls.h"
#include "game/app/RunAfter.h"
#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"

namespace game {

COMPONENT(ApplicationManager)

namespace {

/// What the host gets when the view closes. The data is JSON already.
std::string ClosingDocument(bool failed, const std::optional<std::string>& url,
                            const std::optional<std::string>& data) {
    JsonWriter writer;
    writer.BeginObject();
    if (failed) writer.Key("error").Value("true");  // the host expects text
    // A normal close always has a url, if an empty one; a failed close only has one when given.
    // Without arguments the documents are {"url":""} and {"error":"true"}.
    if (url || !failed) writer.Key("url").Value(url.value_or(""));
    if (data) writer.Key("data").Raw(*data);
    return writer.EndObject().Take();
}

}  // namespace

void ApplicationManager::Initialize() {
    // Close and CloseError leave the scale at 0, so time has to be started again here.
    Time::SetScale(1);
    Time::SetTargetFrameRate(FrameRate);
    // A second instance stops here: it is neither kept across loads nor given a log listener.
    if (I().Get() != this) return;
    Owner().SetStatic(true);
    World::KeepAcrossLoads(Owner());
    BundleCache::DeleteLeftovers();
    if (Debug::IsEnable()) StartDebugLog();
}

void ApplicationManager::StartDebugLog() {
    CommonLog::commonLogGui = &Owner().Add<CommonLogGUI>();
    CommonLog::ShowBuildId(NetCalls::StartErrorReports());
    // Comes last, so that the window's pointer is set before messages arrive; OnDestroy removes
    // the listener before it clears the pointer.
    m_logListener = Log::Listen(CommonLog::HandleLog);
}

void ApplicationManager::OnDestroy() {
    if (m_logListener == 0) return;  // not a debug build, or not the manager in use
    NetCalls::StopErrorReports();
    Log::Remove(m_logListener);
    GameObjectExtension::RemoveComponent<CommonLogGUI>(Owner());
    CommonLog::commonLogGui = nullptr;
}

void ApplicationManager::OnBegin() {
    if (!World::Find("/CommonRoot")) World::LoadAdditive("Common");
}

void ApplicationManager::SetTimeout(std::function<void()> action, float milliTime) {
    if (milliTime < 0) {
        Debug::Log("invalid time. {}", milliTime);
        return;
    }
    // The name groups the routines: DropAllTimeout stops all timeouts by it.
    StartRoutine(RunAfter(std::move(action), milliTime), "SetTimeout");
}

void ApplicationManager::DropAllTimeout() {
    StopRoutines("SetTimeout");
}

void ApplicationManager::Close(const std::optional<std::string>& url,
                               const std::optional<std::string>& jsonParam) {
    Native::ConsoleLog("App.Close is Called!!");
    SoundCalls::StopAll();
    OverlayCalls::Clear();
    ErrorDialog::CloseView();
    NetCalls::ForgetCallers();
    // Must be stored before the routine starts, as FinishClose takes it from there.
    m_closingDocument = ClosingDocument(false, url, jsonParam);
    // With two closes in quick succession, only the later routine goes on, and it sends the later
    // document.
    StopRoutines("WaitUnloadAssets");
    StartRoutine(WaitUnloadAssets(), "WaitUnloadAssets");
    SceneManager::LoadRootScene();
    Time::SetScale(0);
    Native::ConsoleLog("App.Close is Closed!!");
}

void ApplicationManager::CloseError(const std::optional<std::string>& url,
                                    const std::optional<std::string>& jsonParam) {
    SoundCalls::StopAll();
    OverlayCalls::Clear();
    ErrorDialog::CloseView();
    NetCalls::ForgetCallers();
    // A routine still waiting from Close then finds nothing to send in FinishClose.
    m_closingDocument.reset();  // the host gets one
    SceneManager::LoadRootScene();
    Time::SetScale(0);
    Native::closeGameViewComplete(ClosingDocument(true, url, jsonParam),
                                  Native::BackButtonActionType::DEFAULT);
}

Routine ApplicationManager::WaitUnloadAssets() {
    Native::ConsoleLog("WaitUnloadAssets is Called");
    co_await NextFrame();  // by then the scene is gone, and what only it used can go
    Resources::DestroyUnused();
    FinishClose();
    Native::ConsoleLog("WaitUnloadAssets is Finished");
}

void ApplicationManager::FinishClose() {
    // Taking the document out empties the member, so a further call sends nothing.
    if (const auto document = std::exchange(m_closingDocument, {})) {
        Native::closeGameViewComplete(*document, Native::BackButtonActionType::DEFAULT);
    }
}

Ref<Node> ApplicationManager::LoadApplicationManager() {
    return Common::LoadFromResource("ApplicationManager", nullptr, true, true);
}

Ref<Node> ApplicationManager::FindResidentNode(std::string_view name) {
    if (const Ref<Node> node = World::Find(name)) return node;
    // Searches only below the newly loaded node; null when loading fails or it has no such child.
    const Ref<Node> made = LoadApplicationManager();
    return made ? made->Find(name) : nullptr;
}

}  // namespace game

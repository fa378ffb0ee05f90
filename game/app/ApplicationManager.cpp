#include "game/app/ApplicationManager.h"

#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include "game/app/Common.h"
#include "game/app/Debug.h"
#include "game/app/Native.h"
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
    rapidjson::StringBuffer text;
    rapidjson::Writer<rapidjson::StringBuffer> writer(text);
    writer.StartObject();
    if (failed) {
        writer.Key("error");
        writer.String("true");  // the host expects text
    }
    if (url || !failed) {
        writer.Key("url");
        writer.String(url ? url->c_str() : "");
    }
    if (data) {
        writer.Key("data");
        writer.RawValue(data->data(), data->size(), rapidjson::kObjectType);
    }
    writer.EndObject();
    return text.GetString();
}

}  // namespace

void ApplicationManager::Initialize() {
    Time::SetScale(1);
    Time::SetTargetFrameRate(FrameRate);
    if (I().Get() != this) return;
    Owner().SetStatic(true);
    World::KeepAcrossLoads(Owner());
}

void ApplicationManager::OnBegin() {
    if (!World::Find("/CommonRoot")) World::LoadAdditive("Common");
}

void ApplicationManager::SetTimeout(std::function<void()> action, float milliTime) {
    if (milliTime < 0) {
        Debug::Log("invalid time. {}", milliTime);
        return;
    }
    StartRoutine(RunAfter(std::move(action), milliTime), "SetTimeout");
}

void ApplicationManager::DropAllTimeout() {
    StopRoutines("SetTimeout");
}

void ApplicationManager::Close(const std::optional<std::string>& url,
                               const std::optional<std::string>& jsonParam) {
    Native::ConsoleLog("App.Close is Called!!");
    SoundCalls::StopAll();
    OverlayCalls::DialogForceClose();
    StopRoutines("WaitUnloadAssets");
    StartRoutine(WaitUnloadAssets(ClosingDocument(false, url, jsonParam)), "WaitUnloadAssets");
    SceneManager::LoadRootScene();
    Time::SetScale(0);
    Native::ConsoleLog("App.Close is Closed!!");
}

void ApplicationManager::CloseError(const std::optional<std::string>& url,
                                    const std::optional<std::string>& jsonParam) {
    SoundCalls::StopAll();
    OverlayCalls::DialogForceClose();
    StopRoutines("WaitUnloadAssets");  // the host gets one document
    SceneManager::LoadRootScene();
    Time::SetScale(0);
    Native::closeGameViewComplete(ClosingDocument(true, url, jsonParam),
                                  Native::BackButtonActionType::DEFAULT);
}

Routine ApplicationManager::WaitUnloadAssets(std::string json) {
    Native::ConsoleLog("WaitUnloadAssets is Called");
    co_await NextFrame();  // by then the scene is gone, and what only it used can go
    Resources::DestroyUnused();
    Native::closeGameViewComplete(json, Native::BackButtonActionType::DEFAULT);
    Native::ConsoleLog("WaitUnloadAssets is Finished");
}

Ref<Node> ApplicationManager::LoadApplicationManager() {
    return Common::LoadFromResource("ApplicationManager", nullptr, true, true);
}

Ref<Node> ApplicationManager::FindResidentNode(std::string_view name) {
    if (const Ref<Node> node = World::Find(name)) return node;
    const Ref<Node> made = LoadApplicationManager();
    return made ? made->Find(name) : nullptr;
}

}  // namespace game

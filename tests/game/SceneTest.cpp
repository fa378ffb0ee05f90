/*
 * Boots the game view against sample data and drives it until a scene or a notice shows. The
 * constructor sets up the data folder, the clock and the host's answers before it loads the root
 * scene, which may ask for all of them. Open then sends a boot document and runs frames. Requests
 * of the view come back through Answer, which picks between a test's own replies and the samples.
 */
#include "tests/game/SceneTest.h"

#include <chrono>
#include <thread>

#include "engine/core/Text.h"
#include "engine/core/Time.h"
#include "engine/data/Date.h"
#include "engine/data/Json.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "game/app/GameData.h"
#include "game/app/OverlayCalls.h"
#include "game/app/SceneManager.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "host/BootDocuments.h"
#include "host/DataFolder.h"
#include "host/SampleImages.h"

using namespace game;

namespace {

const char* const Samples = "samples";
constexpr int LongestOpening = 300;  // frames

/// One folder for all tests, as packing the bundles takes a while.
const Files::Path& DataFolder() {
    // The order counts: the path is read once the host's folder has been set up. Both last until
    // the process ends.
    static const host::DataFolder folder({.headless = true});
    static const Files::Path path = Files::DataFolder();
    return path;
}

/// All sample bundles, as a boot document lists them. They are in the cache from here on.
const std::string& AllBundles() {
    static const std::string list = [] {
        const host::SampleImages images(Samples, Resources::Folder());
        const JSONElement document(images.WithVersions(R"({"param":{"bundles":"all"}})"));
        return document.get("param").get("bundles").ToString();
    }();
    return list;
}

}  // namespace

// m_samples gets a pointer to m_clock, which is declared before it in the class and so exists
// already.
SceneTest::SceneTest() : m_samples(Samples, host::HostSettings::Load(Samples), &m_clock) {
    Settings::Close();
    Files::SetDataFolder(DataFolder());
    Settings::DeleteAll();
    GameData::StadiumDataModel = nullptr;  // an earlier test's tutorial has a stadium of its own
    // Each look at the date first moves m_clock on to the current time, so the view and the sample
    // replies go by the same clock.
    Date::SetClock([this] {
        m_clock.Set(Time::RealNow());
        return m_clock.Date();
    });
    const auto settings = host::HostSettings::Load(Samples);
    answers["GetDK"] = settings.requestKey;
    answers["GetDI"] = settings.requestVector;
    answers["getAnotherString"] = std::string(R"({"time":"1","hash":"h"})");
    answers["getBaseUrl"] = "file://" + std::filesystem::absolute(Samples).string() + "/host.xml?";
    answers["getImageBaseUrl"] =
        "file://" + std::filesystem::absolute(Samples).string() + "/images/";
    AnswerRequests([this](auto& path, auto& arguments) { return Answer(path, arguments); });
    SceneManager::LoadRootScene();
    Frames(4);
    // Calls made while booting are dropped, so a test sees only its own.
    TakeCalls();
}

SceneTest::~SceneTest() {
    SceneBase::ClearPreloadData();
    // The clock function refers to this object and must be gone before it is.
    Date::SetClock(nullptr);
    Settings::Close();
}

void SceneTest::Open(const std::string& name, std::string reply) {
    const auto document = host::BootDocuments(Samples).Read(name);
    m_samples.SetDocument(name);
    const std::string text = m_samples.Fill(document.text, document.file);
    // The document may ask for "all" bundles. The view needs the list itself, so it is put in
    // here.
    HostBridge::Send("SceneManager", "OpenGameView", Replace(text, "\"all\"", AllBundles()));
    m_firstReply = std::move(reply);
    std::string calls;
    const auto isReady = [&] {
        // The loading screen reports itself complete too, and its line is cut out, or the wait
        // would end there. Calls are gathered because TakeCalls empties its list each time.
        calls += Replace(TakeCalls(), "openGameViewComplete(AssetBundleLoading)\n", "");
        return calls.find("openGameViewComplete") != calls.npos;
    };
    const auto isRefused = [] {
        const auto& overlay = GUIOverlayManager::I();
        return overlay && overlay->GetDialog<InfomationDialog>()->bAcicve();
    };
    const auto isOpen = [&] { return isReady() && !OverlayCalls::IsFrontFadeIn(); };
    for (int i = 0; i < LongestOpening && !isOpen() && !isRefused(); ++i) {
        // From frame 151 to 299 each frame waits 50 ms, which gives slow reading up to about 7.5
        // seconds more.
        Frames(1);
        // Files are read beside the frames, which take no time here: a busy machine needs some.
        if (i > LongestOpening / 2) std::this_thread::sleep_for(std::chrono::milliseconds(50));
    }
    if (!isReady() && !isRefused())
        ADD_FAILURE() << name << " doesn't open. The view called:\n" << calls;
}

std::string SceneTest::Answer(const std::string& path, const std::string& arguments) {
    const std::string request = Replace(path, "/ajax/", "");
    // These requests come before the scene's own, so they must not use up the reply meant for its
    // first one.
    const bool isBeforeScenes =
        request.starts_with("resourceversion/") || request == "user/userhash";
    m_requests += request + " " + arguments + "\n";
    if (!m_firstReply.empty() && !isBeforeScenes) return std::exchange(m_firstReply, {});
    // An empty text is returned as it is, and HostTest then sends no reply at all.
    if (const auto own = replies.find(request); own != replies.end()) return own->second;
    try {
        return m_samples.Ask(path, arguments);
    } catch (const std::exception& error) {
        // A request without a usable sample becomes a logged error and an error reply, so the view
        // can show a notice instead of waiting.
        Log::Error("{}", error.what());
        return JsonWriter().BeginObject().Key("error").Value(error.what()).EndObject().Take();
    }
}

std::string SceneTest::TakeRequests() {
    return std::exchange(m_requests, {});
}

#include "host/Program.h"

#include <unistd.h>

#include <chrono>
#include <thread>

#include "engine/core/Log.h"
#include "engine/core/Resources.h"
#include "engine/core/Time.h"
#include "engine/core/World.h"
#include "engine/data/Random.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "engine/files/WebRequest.h"
#include "engine/graphics/Display.h"
#include "game/app/Debug.h"
#include "host/CallLog.h"
#include "host/GameClock.h"
#include "host/HostApplication.h"
#include "host/HostSettings.h"
#include "host/Reports.h"
#include "host/SampleImages.h"
#include "host/SampleReplies.h"
#include "host/SampleServer.h"
#include "host/ScriptPlayer.h"
#include "host/Window.h"

using namespace engine;

namespace host {

namespace {

/// The scene with which the game view starts, and to which it returns.
const char* const RootScene = "Root";

/// Keeps the frames of a window in step with the clock.
class FramePacer {
public:
    static float Length() { return 1.0f / static_cast<float>(Time::TargetFrameRate()); }

    /// Until the next frame is due. Its length in seconds: longer when the last one took too long.
    float Wait() {
        using Seconds = std::chrono::duration<double>;
        const float length = Length();
        m_next += std::chrono::duration_cast<Clock::duration>(Seconds(length));
        const auto now = Clock::now();
        if (now <= m_next) {
            std::this_thread::sleep_until(m_next);
            return length;
        }
        const Seconds late = now - m_next;
        m_next = now;
        return length + static_cast<float>(late.count());
    }

private:
    using Clock = std::chrono::steady_clock;
    Clock::time_point m_next = Clock::now();
};

/// Where saved settings and caches are while the program runs.
class DataFolder {
public:
    explicit DataFolder(const Options& options) {
        if (!options.data.empty()) {
            Files::SetDataFolder(options.data);
        } else if (options.headless) {
            m_temporary = std::filesystem::temp_directory_path() / "gameview-XXXXXX";
            std::string name = m_temporary;
            if (!mkdtemp(name.data())) throw std::runtime_error("no folder for data in " + name);
            m_temporary = name;
            Files::SetDataFolder(m_temporary);
        } else if (const char* home = std::getenv("HOME")) {
            Files::SetDataFolder(std::filesystem::path(home) / ".local/share/gameview");
        }
    }
    ~DataFolder() {
        Settings::Close();
        if (!m_temporary.empty()) Files::Delete(m_temporary);
    }
    DataFolder(const DataFolder&) = delete;

private:
    std::filesystem::path m_temporary;  // empty: the folder stays
};

}  // namespace

struct Program::State {
    explicit State(Options chosen)
        : options(std::move(chosen)), settings(HostSettings::Load(options.samples)) {
        if (!options.log.empty()) log = std::make_unique<CallLog>(options.log);
        if (!options.server.empty()) settings.gameServer = options.server;
        if (settings.gameServer.empty()) settings.gameServer = gameServer.BaseUrl();
        if (settings.imageServer.empty()) settings.imageServer = imageServer.BaseUrl();
        host = std::make_unique<HostApplication>(settings, log.get());
        if (options.headless) {
            // Game time stands still while an answer is on its way, or a run would depend on the
            // machine's speed. A slow answer waits for the game instead.
            WebRequest::SetPatience(LongestAnswer, [this] { return clock.Sleepers() == 0; });
        } else {
            window = std::make_unique<Window>("Game view");
            window->onBack = [this] { host->Send("PushedBackButton", ""); };
        }
    }

    ~State() { WebRequest::SetPatience(0); }

    void Frame(float seconds) {
        clock.Set(Time::RealNow());
        host->Deliver();
        world.Frame(seconds);
        Reports::Flush();
    }

    /// A boot document: its name in samples/boot, a file below the samples folder, or any file. A
    /// scene file opens as it is, without the game around it.
    void Open(const std::string& name) {
        const auto& samples = options.samples;
        for (const auto& file :
             {samples / "boot" / (name + ".json"), samples / name, std::filesystem::path(name)}) {
            auto text = Files::Read(file);
            if (!text) continue;
            const auto scene = file.lexically_relative(Resources::Folder() / "scenes");
            if (file.extension() == ".xml" && Files::StaysInside(scene))
                World::Load(std::filesystem::path(scene).replace_extension());
            else
                host->Open(std::move(*text));
            return;
        }
        throw std::runtime_error(
            fmt::format("no boot document {} in {}", name, (samples / "boot").string()));
    }

    void SetFault(const std::string& name, const std::string& path) {
        const bool isGame = path.empty() || path.starts_with("/ajax");
        (isGame ? gameServer : imageServer).Set(Fault::Named(name, path));
    }

    void TakePicture(const std::string& file) {
        if (!Files::StaysInside(file)) {
            throw std::runtime_error("pictures go below the working folder");
        }
        if (const auto folder = std::filesystem::path(file).parent_path(); !folder.empty()) {
            std::filesystem::create_directories(folder);
        }
        if (window) {
            Display::Current()->SavePng(file);
            return;
        }
        // Frames are drawn only for pictures. Some texts need a few until they are complete.
        const Display display({.offScreen = true});
        for (int i = 0; i < FramesForPicture; ++i) Frame(0);
        display.SavePng(file);
    }

    static constexpr int FramesForPicture = 4;
    static constexpr int LongestAnswer = 10'000;  // milliseconds

    Options options;
    DataFolder data{options};
    HostSettings settings;
    GameClock clock;
    SampleReplies replies{options.samples, settings, options.seed.value_or(1)};
    SampleImages images{options.samples, Resources::Folder()};
    SampleServer gameServer{[this](const auto& request) { return replies.Answer(request); }, clock};
    SampleServer imageServer{[this](const auto& request) { return images.Answer(request); }, clock};
    std::unique_ptr<CallLog> log;
    World world;
    std::unique_ptr<HostApplication> host;
    std::unique_ptr<Window> window;  // none when headless
};

Program::Program(Options options) : m_state(std::make_unique<State>(std::move(options))) {}

Program::~Program() = default;

int Program::Run() {
    State& state = *m_state;
    const Options& options = state.options;
    game::Debug::SetEnable(options.debug);
    if (options.debug) Log::SetPrinted(LogLevel::Info);
    if (options.headless || options.seed) Random::Seed(options.seed.value_or(1));

    std::unique_ptr<ScriptPlayer> player;
    if (!options.script.empty()) {
        player = std::make_unique<ScriptPlayer>(
            PlayScript::Load(options.script), *state.host,
            ScriptPlayer::Stage{[&](const std::string& name) { state.Open(name); },
                                [&](const std::string& name, const std::string& path) {
                                    state.SetFault(name, path);
                                },
                                [&](const std::string& file) { state.TakePicture(file); }});
    }
    if (World::SceneExists(RootScene)) World::Load(RootScene);
    if (!options.document.empty()) state.Open(options.document);
    FramePacer pacer;
    float seconds = FramePacer::Length();
    while (!state.window || state.window->HandleEvents()) {
        state.Frame(seconds);
        if (player && !player->Step()) break;
        if (state.window) {
            state.window->Present();
            seconds = pacer.Wait();
        }
    }
    World::Quit();
    return 0;
}

}  // namespace host

#include "host/Program.h"

#include <unistd.h>

#include <chrono>
#include <thread>

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/core/World.h"
#include "host/CallLog.h"
#include "host/Files.h"
#include "host/GameClock.h"
#include "host/HostApplication.h"
#include "host/HostSettings.h"
#include "host/Reports.h"
#include "host/SampleReplies.h"
#include "host/SampleServer.h"
#include "host/ScriptPlayer.h"

using namespace engine;

namespace host {

namespace {

using Seconds = std::chrono::duration<double>;

/// The scene with which the game view starts, and to which it returns.
const char* const RootScene = "Root";

/// A boot document of samples/boot by its name, a file below the samples folder, or any file.
std::string ReadDocument(const std::filesystem::path& samples, const std::string& name) {
    for (const auto& file :
         {samples / "boot" / (name + ".json"), samples / name, std::filesystem::path(name)}) {
        if (auto text = ReadFile(file)) return *text;
    }
    throw std::runtime_error(
        fmt::format("no boot document {} in {}", name, (samples / "boot").string()));
}

}  // namespace

struct Program::State {
    explicit State(Options chosen)
        : options(std::move(chosen)), settings(HostSettings::Load(options.samples)) {
        if (!options.log.empty()) log = std::make_unique<CallLog>(options.log);
        if (!options.server.empty()) settings.gameServer = options.server;
        if (settings.gameServer.empty()) settings.gameServer = gameServer.BaseUrl();
        host = std::make_unique<HostApplication>(settings, log.get());
    }

    void Frame(double seconds) {
        clock.Set(Time::RealNow());
        host->Deliver();
        world.Frame(static_cast<float>(seconds));
        Reports::Flush();
    }

    /// Game time stands still while an answer is on its way: a run without a window doesn't depend
    /// on the machine's speed.
    void AwaitReplies() {
        while (host->Waits() && clock.Sleepers() == 0) {
            std::this_thread::sleep_for(std::chrono::microseconds(50));
        }
    }

    Options options;
    HostSettings settings;
    GameClock clock;
    SampleReplies replies{options.samples, settings, options.seed.value_or(1)};
    SampleServer gameServer{[this](const auto& request) { return replies.Answer(request); }, clock};
    std::unique_ptr<CallLog> log;
    World world;
    std::unique_ptr<HostApplication> host;
};

Program::Program(Options options) : m_state(std::make_unique<State>(std::move(options))) {}

Program::~Program() = default;

int Program::Run() {
    State& state = *m_state;
    const Options& options = state.options;
    if (options.debug) Log::SetPrinted(LogLevel::Info);

    std::unique_ptr<ScriptPlayer> player;
    if (!options.script.empty()) {
        player = std::make_unique<ScriptPlayer>(
            PlayScript::Load(options.script), *state.host,
            ScriptPlayer::Stage{
                [&](const std::string& name) { return ReadDocument(options.samples, name); },
                [&](const std::string& name, const std::string& path) {
                    state.gameServer.Set(Fault::Named(name, path));
                },
                [](const std::string&) -> bool {
                    throw std::runtime_error("this machine draws no pictures");
                }});
    }
    if (!options.document.empty()) {
        state.host->Open(ReadDocument(options.samples, options.document));
    }
    World::Load(RootScene);
    while (true) {
        const auto start = std::chrono::steady_clock::now();
        const Seconds length(1.0 / Time::TargetFrameRate());
        state.Frame(length.count());
        if (player && !player->Step()) break;
        if (options.headless)
            state.AwaitReplies();
        else
            std::this_thread::sleep_until(start + length);
    }
    World::Quit();
    return 0;
}

}  // namespace host

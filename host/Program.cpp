#include "host/Program.h"

#include "engine/core/Log.h"
#include "engine/core/Resources.h"
#include "engine/core/Time.h"
#include "engine/core/World.h"
#include "engine/data/Json.h"
#include "engine/data/Random.h"
#include "engine/files/Files.h"
#include "engine/files/WebRequest.h"
#include "engine/graphics/Display.h"
#include "engine/sound/Sound.h"
#include "game/app/Debug.h"
#include "host/CallLog.h"
#include "host/DataFolder.h"
#include "host/Files.h"
#include "host/FramePacer.h"
#include "host/GameClock.h"
#include "host/HostApplication.h"
#include "host/HostScreen.h"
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

}  // namespace

struct Program::State {
    explicit State(Options chosen)
        : options(std::move(chosen)), settings(HostSettings::Load(options.samples)) {
        if (!options.log.empty()) log = std::make_unique<CallLog>(options.log);
        if (!options.server.empty()) settings.gameServer = options.server;
        if (settings.gameServer.empty()) settings.gameServer = gameServer.BaseUrl();
        if (settings.imageServer.empty()) settings.imageServer = imageServer.BaseUrl();
        host = std::make_unique<HostApplication>(settings, options.samples, log.get());
        if (options.headless) {
            // Game time stands still while an answer is on its way, or a run would depend on the
            // machine's speed. A slow answer waits for the game instead.
            WebRequest::SetPatience(LongestAnswer, [this] { return clock.Sleepers() == 0; });
        } else {
            window = std::make_unique<Window>("Game view");
            World::Get<Sound>().OpenLoudspeaker();
            window->onBack = [this] { host->Send("PushedBackButton", ""); };
        }
        screen = HostScreen::Make();
        if (screen) ConnectScreen();
    }

    ~State() { WebRequest::SetPatience(0); }

    void ConnectScreen() {
        screen->onChoose = [this](const std::string& name) { Open(name); };
        screen->onClosePage = [this] {
            // Some pages take the place of the view, which has left its scene by then.
            if (World::ActiveScene() == RootScene) screen->ShowClosing(host->WebView());
            host->CloseWebView();
            screen->ShowPage("");
        };
        host->Listen([this](const HostApplication::Call& call) {
            if (call.method == "closeGameViewComplete")
                screen->ShowClosing(std::get<std::string>(call.arguments.at(0)));
            screen->ShowPage(host->WebView());
        });
        screen->ShowLauncher(Documents());
    }

    std::vector<HostScreen::Document> Documents() const {
        std::vector<HostScreen::Document> documents;
        for (const auto& file : FilesBelow(options.samples / "boot")) {
            if (file.extension() != ".json") continue;
            const auto document = JsonDocument::Parse(Files::Read(file).value_or(""));
            std::string detail;
            for (const char* name : {"scene", "situation"}) {
                const bool isObject = document && document->Root().kind == JsonValue::Kind::Object;
                const JsonValue* value = isObject ? document->Root().Find(name) : nullptr;
                if (!value || value->kind != JsonValue::Kind::Text) continue;
                detail += (detail.empty() ? "" : "  ") + std::string(value->Text());
            }
            documents.push_back({file.stem().string(), detail});
        }
        return documents;
    }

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
            const auto text = Files::Read(file);
            if (!text) continue;
            if (screen) screen->HideLauncher();
            const auto scene = file.lexically_relative(Resources::Folder() / "scenes");
            if (file.extension() == ".xml" && Files::StaysInside(scene))
                World::Load(std::filesystem::path(scene).replace_extension());
            else
                host->Open(images.WithVersions(*text));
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
    Ref<HostScreen> screen;          // none when the content folder has no template for it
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

#include "host/Program.h"

#include "engine/core/Log.h"
#include "engine/core/Resources.h"
#include "engine/core/Time.h"
#include "engine/data/Date.h"
#include "engine/data/Json.h"
#include "engine/data/Random.h"
#include "engine/files/Files.h"
#include "engine/files/WebRequest.h"
#include "engine/graphics/Display.h"
#include "engine/graphics/PictureDecoder.h"
#include "engine/graphics/Screen.h"
#include "engine/sound/Sound.h"
#include "game/app/Debug.h"
#include "game/batting/modes/TutorialBatting.h"
#include "host/FrameLimit.h"
#include "host/FramePacer.h"
#include "host/Reports.h"
#include "host/ScriptPlayer.h"

using namespace engine;

namespace host {

namespace {

/// The scene with which the game view starts, and to which it returns.
const char* const RootScene = "Root";

HostSettings LoadSettings(const Options& options) {
    HostSettings settings = HostSettings::Load(options.samples);
    if (!options.server.empty()) settings.gameServer = options.server;
    return settings;
}

}  // namespace

Program::Program(Options options)
    : m_options(std::move(options)),
      m_documents(m_options.samples),
      m_data(m_options),
      m_settings(LoadSettings(m_options)),
      m_servers(m_options.samples, m_settings),
      m_log(m_options.log.empty() ? nullptr : std::make_unique<CallLog>(m_options.log)),
      m_host(m_servers.Complete(m_settings), m_options.samples, m_log.get()) {
    if (m_settings.gameServer.empty())
        Date::SetClock([this] { return m_servers.clock.Date(); });
    else
        m_host.ExplainFaults();  // those of the sample server are meant
    game::Debug::SetEnable(m_options.debug);
    if (m_options.debug) Log::SetPrinted(LogLevel::Info);
    if (m_options.headless || m_options.seed) Random::Seed(m_options.seed.value_or(1));
    if (m_options.headless) {
        Screen::SetSize(m_options.width, m_options.height);
        // Game time stands still while an answer is on its way, or a run would depend on the
        // machine's speed. A slow answer waits for the game instead.
        WebRequest::SetPatience(LongestAnswer,
                                [this](int exchanges) { return m_servers.AreBusy(exchanges); });
    } else {
        PictureDecoder::isAwaited = false;
        Display::drawsUnseen = !m_options.script.empty();
        m_window = std::make_unique<Window>("Game view");
        m_window->onBack = [this] { GoBack(); };
        World::Get<Sound>().OpenLoudspeaker();
    }
    if (m_log) {
        World::Get<Sound>().onChange = [this](const AudioClip& clip, std::optional<float> volume) {
            m_log->Sound(clip.Name(), volume);
        };
    }
    m_screen = HostScreen::Make();
    if (m_screen) ConnectScreen();
}

Program::~Program() {
    Date::SetClock(nullptr);
    WebRequest::SetPatience(0);
}

void Program::ConnectScreen() {
    m_screen->onChoose = [this](const std::string& name) {
        Open(name);
        m_isChosen = true;
    };
    m_screen->onClosePage = [this] { ClosePage(); };
    m_host.Listen([this](const HostApplication::Call& call) {
        // An empty document instead of a page leads back to the application, too.
        const bool isClosed = call.method == "closeGameViewComplete" ||
                              (call.method == "showWebViewFromJson" && call.Text(0).empty());
        if (isClosed) Follow(call.Text(0));
        // The last visit may have ended while this one was on its way.
        if (call.method == "openGameViewComplete") {
            m_isOpening = false;
            m_screen->HideLauncher();
            m_news.clear();
        }
        m_screen->ShowPage(Page());
    });
    m_screen->ShowLauncher(m_documents.List());
}

/// Some buttons of the game lead to what the application opens.
void Program::Follow(const std::string& closingDocument) {
    m_screen->ShowClosing(closingDocument);
    const auto document = JsonDocument::Parse(closingDocument);
    const bool isObject = document && document->Root().kind == JsonValue::Kind::Object;
    const JsonValue* const member = isObject ? document->Root().Find("url") : nullptr;
    const bool isText = member && member->kind == JsonValue::Kind::Text;
    const std::string_view url = isText ? member->Text() : "";
    if (url.starts_with("/news")) m_news = Files::Read(m_options.samples / "news.txt").value_or("");
    if (m_isOpening) return;  // the last visit ends only as the view takes the next document
    m_next = url == "/pennant" ? "PENNANT_2016" : url == "/gacha" ? "Gacha" : "";
    m_untilNext = 0.5f;
}

void Program::ClosePage() {
    if (m_host.WebView().empty()) {
        m_news.clear();
        return m_screen->ShowPage("");
    }
    // Some pages take the place of the view, which has left its scene by then.
    if (World::ActiveScene() == RootScene) m_screen->ShowClosing(m_host.WebView());
    m_host.CloseWebView();
    m_screen->ShowPage("");
}

void Program::GoBack() {
    if (m_screen && !Page().empty())
        ClosePage();
    else if (IsInTutorial())
        LeaveTutorial();
    else
        m_host.Send("PushedBackButton", "");
}

/// A new player's first at-bats have no way out of their own: the application ends them. Play
/// scripts that open them do it themselves.
bool Program::IsInTutorial() const {
    return m_isChosen && World::ActiveScene() == "Tutorial";
}

void Program::EndTutorial(float seconds) {
    constexpr float HomerunSeconds = 9;  // until the ball is down, and its words are gone
    const auto play = IsInTutorial() ? World::FindType<game::TutorialBattingController>() : nullptr;
    const bool isOver = play && play->IsHomerun(play->BattingResultDetail);
    m_sinceHomerun = isOver ? m_sinceHomerun + seconds : 0;
    if (m_sinceHomerun > HomerunSeconds) LeaveTutorial();
}

void Program::LeaveTutorial() {
    m_isChosen = false;  // once is enough
    m_host.Send("loadWeb", "");
}

void Program::Run() {
    std::unique_ptr<ScriptPlayer> player;
    if (!m_options.script.empty()) {
        player = std::make_unique<ScriptPlayer>(
            PlayScript::Load(m_options.script), m_host,
            ScriptPlayer::Stage{
                [this](const std::string& name) { Open(name); },
                [this](const auto& name, const auto& path) { m_servers.SetFault(name, path); },
                [this](const std::string& file) { TakePicture(file); },
                [this](float seconds) { m_sleep = seconds; },
                [this] { return m_servers.TakeMistake(); }});
    }
    if (World::SceneExists(RootScene)) World::Load(RootScene);
    if (!m_options.document.empty()) {
        Open(m_options.document);
        m_isChosen = true;
    }
    std::optional<FrameLimit> limit;
    if (!m_window) limit.emplace();
    FramePacer pacer;
    float seconds = FrameLength();
    while (!m_window || m_window->HandleEvents()) {
        if (limit) limit->Begin();
        Frame(seconds);
        if (player && !player->Step()) break;
        seconds = FrameLength();
        if (m_window) {
            m_window->Present();
            seconds = pacer.Wait(seconds);
        }
        seconds += std::exchange(m_sleep, 0);
    }
    World::Quit();
}

/// A slow phone also stands still for a moment now and then.
float Program::FrameLength() const {
    constexpr int SecondsBetweenStops = 5;
    if (m_options.frames == 0) return 1 / static_cast<float>(Time::TargetFrameRate());
    const bool stops = Time::Frame() % (m_options.frames * SecondsBetweenStops) == 0;
    return stops ? 1 / 3.0f : 1 / static_cast<float>(m_options.frames);
}

void Program::Frame(float seconds) {
    m_servers.clock.Set(Time::RealNow());
    m_host.Deliver();
    if (!m_next.empty() && (m_untilNext -= seconds) <= 0) Open(std::string(m_next));
    EndTutorial(seconds);
    m_world.Frame(seconds);
    Reports::Flush();
}

/// Hands over a boot document. A scene file opens as it is, without the game around it.
void Program::Open(const std::string& name) {
    const std::filesystem::path file(name);
    const auto scene = file.lexically_relative(Resources::Folder() / "scenes").replace_extension();
    if (file.extension() == ".xml" && Files::StaysInside(scene)) {
        if (!World::SceneExists(scene.string())) throw std::runtime_error("there is no " + name);
        World::Load(scene);
    } else {
        const auto document = m_documents.Read(name);
        m_servers.Replies().SetDocument(name);
        m_servers.Images().DropOldPictures();
        m_host.Open(m_servers.Images().WithVersions(Fill(document)));
        m_isOpening = true;
    }
    m_isChosen = false;
    m_next.clear();
    m_news.clear();
    if (m_screen) {
        m_screen->HideLauncher();
        m_screen->ShowPage(Page());
    }
}

/// A mistake in an expression is reported, and the document opens as it is.
std::string Program::Fill(const BootDocuments::Document& document) {
    try {
        return m_servers.Replies().Fill(document.text, document.file);
    } catch (const std::exception& error) {
        Log::Error("{}", error.what());
        return document.text;
    }
}

void Program::TakePicture(const std::string& file) {
    if (!Files::StaysInside(file)) {
        throw std::runtime_error("pictures go below the working folder");
    }
    if (const auto folder = std::filesystem::path(file).parent_path(); !folder.empty()) {
        std::filesystem::create_directories(folder);
    }
    if (m_window) {
        Display::Current()->SavePng(file);
        return;
    }
    // Frames are drawn only for pictures.
    const Display display(
        {.width = Screen::Width(), .height = Screen::Height(), .offScreen = true});
    for (int i = 0; i < FramesForPicture; ++i) Frame(0);
    display.SavePng(file);
}

}  // namespace host

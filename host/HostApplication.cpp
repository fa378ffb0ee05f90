/*
 * Connects the game view to the machine it runs on. The constructor installs a function in
 * HostBridge; a call of the view goes through Answer, which picks a branch by the method's name,
 * and then to the listeners. Calls in the other direction go through Send to the scene's node
 * "SceneManager". A request is handed to m_client at once, but its reply reaches the view when
 * Deliver runs. A boot document that comes too early waits in m_toOpen until the view reports
 * onGameInitComplete.
 */
#include "host/HostApplication.h"

#include <fmt/format.h>
#include <openssl/evp.h>
#include <openssl/hmac.h>

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/core/World.h"
#include "engine/data/Date.h"
#include "engine/data/Json.h"

using namespace engine;

namespace host {

namespace {

/// The node that hears the host.
const char* const SceneManager = "SceneManager";

/// Calls that are over once they are logged: this machine doesn't vibrate or show notifications.
constexpr std::string_view Notices[] = {
    "openGameViewComplete",
    "openGameViewFailed",
    "closeGameViewComplete",
    "startVibration",
    "questFinished",
    "gameViewLongClicked",
    "IsGameBGM",
    "setLocalNotification",
    "calcelLocalNotification",
};

/// The argument of that number, or an empty value when the view gave none of that type.
template <class T>
T Get(const std::vector<HostValue>& arguments, size_t index) {
    // get_if matches the exact type and converts nothing. A missing or differently typed argument
    // thus reads as "", 0 or false, and Answer needn't check what it was given.
    const T* value = index < arguments.size() ? std::get_if<T>(&arguments[index]) : nullptr;
    return value ? *value : T();
}

/// A keyed digest, as lower-case hexadecimal digits.
std::string Sign(const std::string& text, const std::string& secret) {
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned int length = 0;
    HMAC(EVP_sha256(), secret.data(), static_cast<int>(secret.size()),
         reinterpret_cast<const unsigned char*>(text.data()), text.size(), digest, &length);
    // SHA-256 gives 32 bytes, so 64 digits. The 02 keeps a leading zero: byte 10 becomes "0a".
    return fmt::format("{:02x}", fmt::join(digest, digest + length, ""));
}

}  // namespace

std::string HostApplication::Call::Text(size_t argument) const {
    return Get<std::string>(arguments, argument);
}

HostApplication::HostApplication(HostSettings settings, const std::filesystem::path& samples,
                                 CallLog* log)
    : m_settings(std::move(settings)),
      m_log(log),
      m_client(m_settings.gameServer, m_settings.userAgent),
      m_music(samples) {
    HostBridge::SetHost([this](std::string_view method, const Arguments& arguments) {
        if (m_log) m_log->Call("view", method, arguments);
        // The answer is worked out before the listeners run, so they can't change it, but they
        // already see the state it left behind, such as a new WebView().
        HostValue answer = Answer(method, arguments);
        for (const Listener& listener : m_listeners) listener({std::string(method), arguments});
        return answer;
    });
}

HostApplication::~HostApplication() {
    // The installed function holds this object's address, so it has to go before the members are
    // destroyed.
    HostBridge::SetHost(nullptr);
}

void HostApplication::Open(std::string document) {
    // Until the view is ready, a further document replaces the waiting one: the last one is
    // opened.
    if (!m_ready) {
        m_toOpen = std::move(document);
        return;
    }
    // Has to read the document before the next line moves it away, and gives the client the
    // session before the view hears of the document.
    RememberCookies(document);
    Send("OpenGameView", std::move(document));
}

void HostApplication::Send(std::string_view entryPoint, std::string text) {
    if (m_log) m_log->Call("host", entryPoint, {text});
    HostBridge::Send(SceneManager, std::string(entryPoint), std::move(text));
}

bool HostApplication::CanSend(std::string_view entryPoint) {
    const auto view = World::Find(SceneManager);
    // One component with such a method is enough. Without the node, as while the view is starting,
    // the result is false.
    return view && std::ranges::any_of(view->Components(), [&](const Ref<Component>& component) {
               return component && component->Class().FindMethod(entryPoint);
           });
}

void HostApplication::Deliver() {
    for (GameServerClient::Exchange& exchange : m_client.Take()) {
        // The log gets the reply as it came, the view the answer made from it.
        if (m_log) m_log->Reply(exchange.url, exchange.status, exchange.reply);
        Send("ReceiveJsonDataFromServer", std::move(exchange.answer));
    }
}

void HostApplication::CloseWebView() {
    // Without an open page nothing is sent, so closing twice reports once. The page is cleared
    // before Send, so WebView() is already empty when the view hears of it.
    if (m_webView.empty()) return;
    m_webView.clear();
    Send("HideWebViewComplete", "");
}

// Branches without a return of their own reach the end and answer with an empty value. An unknown
// name gets the same, after a warning.
HostValue HostApplication::Answer(std::string_view method, const Arguments& arguments) {
    if (method == "sendJsonDataToServer") {
        m_client.Send(Get<std::string>(arguments, 0));
    } else if (method == "getBaseUrl") {
        return m_settings.gameServer;
    } else if (method == "getImageBaseUrl") {
        return m_settings.imageServer;
    } else if (method == "GetDK") {
        return m_settings.requestKey;
    } else if (method == "GetDI") {
        return m_settings.requestVector;
    } else if (method == "getAnotherString") {
        return SignPlay(Get<std::string>(arguments, 0));
    } else if (method == "onGameInitComplete") {
        // Has to be set before Open, which would otherwise put the document back into m_toOpen.
        // The exchange empties m_toOpen, so a second onGameInitComplete doesn't open the same
        // document again.
        m_ready = true;
        if (!m_toOpen.empty()) Open(std::exchange(m_toOpen, {}));
    } else if (method == "consoleLog") {
        Log::Info("{}", Get<std::string>(arguments, 0));
    } else if (method == "showWebViewFromJson" || method == "showWebViewFromJsonNotShowMenu") {
        m_webView = Get<std::string>(arguments, 0);
    } else if (method == "hideWebViewFromJsonNotShowMenu") {
        CloseWebView();
    } else if (method == "playBGMVolume") {
        // Name, volume and loop are arguments 0, 2 and 3; argument 1 isn't used.
        m_music.Play(Get<std::string>(arguments, 0), Get<float>(arguments, 2),
                     Get<bool>(arguments, 3));
    } else if (method == "stopBGM") {
        m_music.Stop();
    } else if (method == "getAsset" || method == "playSE" || method == "stopSE") {
        // These calls get a number and not the empty value from the end.
        return 0;
    } else if (method == "ProcessKillCommit") {
        return true;
    } else if (std::ranges::find(Notices, method) == std::end(Notices)) {
        Log::Warning("the view calls {}, which no host answers", method);
    }
    return {};
}

std::string HostApplication::SignPlay(const std::string& text) const {
    // Read once, because the digest covers it: the text "abc" at time 1000 is signed as
    // "abc:1000", and the object carries the same 1000 beside the hash, so that whoever knows the
    // secret can compute it again.
    const int64_t time = Date::Now();
    const std::string hash = Sign(fmt::format("{}:{}", text, time), m_settings.digestSecret);
    JsonWriter writer;
    writer.BeginObject().Key("time").Value(time).Key("hash").Value(hash).EndObject();
    return writer.Take();
}

/// The player's session at the game server travels in the boot document's cookies.
void HostApplication::RememberCookies(const std::string& text) {
    const auto document = JsonDocument::Parse(text);
    if (!document || document->Root().kind != JsonValue::Kind::Object) return;
    const JsonValue* list = document->Root().Find("cookies");
    // An empty list counts as an object without members and clears the cookies. A missing entry or
    // a filled list leaves them as they were.
    const bool isEmptyList = list && list->kind == JsonValue::Kind::List && list->size == 0;
    if (isEmptyList) return m_client.SetCookies({});
    if (!list || list->kind != JsonValue::Kind::Object) return;
    WebRequest::Pairs cookies;
    for (uint32_t i = 0; i < list->size; ++i) {
        const auto& [name, value] = list->members[i];
        if (value.kind == JsonValue::Kind::Text) cookies.emplace_back(name.Text(), value.Text());
    }
    m_client.SetCookies(std::move(cookies));
}

}  // namespace host

#include "engine/files/WebRequest.h"

#include <curl/curl.h>

#include <algorithm>
#include <chrono>
#include <thread>

#include "engine/core/Text.h"
#include "engine/core/Time.h"
#include "engine/core/World.h"

namespace engine {

struct WebRequest::State {
    std::shared_ptr<CURLSH> sessions;  // must outlive the handle
    CURL* handle = nullptr;
    curl_slist* headers = nullptr;
    std::string form;
    std::string bytes;
    Pairs answerHeaders;
    std::string error;
    char detail[CURL_ERROR_SIZE] = "";
    int64_t mostBytes = 0;
    float mostSilence = 0;
    float silence = 0;       // seconds since `counted` was taken
    curl_off_t counted = 0;  // bytes that had moved by then
    int status = 0;
    bool fellSilent = false;
    bool tooLong = false;
    bool mayTakeRaw = false;  // as it comes, whatever the server says of its packing
    bool isSent = false;      // and no answer to it has begun
    bool done = false;

    ~State() {
        curl_easy_cleanup(handle);
        curl_slist_free_all(headers);
    }
};

namespace {

std::chrono::milliseconds s_patience{0};
std::function<bool(int running)> s_worth;  // to wait longer

std::string Escape(const std::string& text) {
    char* escaped = curl_easy_escape(nullptr, text.data(), static_cast<int>(text.size()));
    std::string result = escaped ? escaped : "";
    curl_free(escaped);
    return result;
}

/// A line break would let a value add headers of its own.
bool IsOneLine(std::string_view text) {
    return std::ranges::none_of(text, [](unsigned char c) { return c < 0x20 || c == 0x7f; });
}

}  // namespace

/// Moves all exchanges on, in each frame and between them.
class WebClient : public Service {
public:
    using State = WebRequest::State;

    WebClient() {
        static const CURLcode ready = curl_global_init(CURL_GLOBAL_DEFAULT);
        if (ready != CURLE_OK) throw std::runtime_error("libcurl doesn't start");
        m_multi = curl_multi_init();
        m_sessions = {curl_share_init(), curl_share_cleanup};
        curl_share_setopt(m_sessions.get(), CURLSHOPT_SHARE, CURL_LOCK_DATA_SSL_SESSION);
        World::At(Phase::Host, [this] { Step(); });
    }
    ~WebClient() override {
        for (const auto& state : m_running) curl_multi_remove_handle(m_multi, state->handle);
        curl_multi_cleanup(m_multi);
    }

    void Start(const std::shared_ptr<State>& state) {
        state->sessions = m_sessions;
        curl_easy_setopt(state->handle, CURLOPT_SHARE, m_sessions.get());
        m_running.push_back(state);
        curl_multi_add_handle(m_multi, state->handle);
    }

    void SleepUntil(std::chrono::steady_clock::time_point end) {
        using std::chrono::milliseconds;
        int running = static_cast<int>(m_running.size());
        while (running > 0) {
            const auto left = std::chrono::duration_cast<milliseconds>(end - Clock::now()).count();
            if (left <= 0) break;
            curl_multi_poll(m_multi, nullptr, 0, static_cast<int>(left), nullptr);
            curl_multi_perform(m_multi, &running);
        }
        TakeEnded();
        std::this_thread::sleep_until(end);
    }

    void Cancel(const std::shared_ptr<State>& state) {
        if (std::erase(m_running, state)) curl_multi_remove_handle(m_multi, state->handle);
    }

    static size_t Receive(char* bytes, size_t size, size_t count, void* to) {
        State& state = *static_cast<State*>(to);
        state.tooLong = static_cast<int64_t>(state.bytes.size() + size * count) > state.mostBytes;
        if (state.tooLong) return 0;
        state.bytes.append(bytes, size * count);
        return size * count;
    }

    static size_t ReceiveHeader(char* bytes, size_t size, size_t count, void* to) {
        State& state = *static_cast<State*>(to);
        const std::string_view line(bytes, size * count);
        if (line.starts_with("HTTP/")) {
            state.answerHeaders.clear();  // the next answer of a redirect
            state.isSent = false;
        }
        const size_t colon = line.find(':');
        if (colon != line.npos) {
            state.answerHeaders.emplace_back(line.substr(0, colon), Trim(line.substr(colon + 1)));
        }
        return size * count;
    }

    /// When a connection that was used before breaks, libcurl sends a request again by itself,
    /// though the server may have done what it asks for.
    static int SendOnce(void* which, char*, char*, int, int) {
        const bool isRepeated = std::exchange(static_cast<State*>(which)->isSent, true);
        return isRepeated ? CURL_PREREQFUNC_ABORT : CURL_PREREQFUNC_OK;
    }

private:
    using Clock = std::chrono::steady_clock;

    void Step() {
        if (m_running.empty()) return;
        int running = 0;
        curl_multi_perform(m_multi, &running);
        constexpr int Slice = 5;  // milliseconds
        const auto end = Clock::now() + s_patience;
        while (running > 0 && Clock::now() < end && (!s_worth || s_worth(running))) {
            curl_multi_poll(m_multi, nullptr, 0, Slice, nullptr);
            curl_multi_perform(m_multi, &running);
        }
        TakeEnded();
        std::vector<CURL*> silent;
        for (const auto& state : m_running) {
            state->fellSilent = IsSilent(*state);
            if (state->fellSilent) silent.push_back(state->handle);
        }
        for (CURL* handle : silent) Finish(handle, CURLE_OPERATION_TIMEDOUT);
    }

    void TakeEnded() {
        int left = 0;
        while (const CURLMsg* message = curl_multi_info_read(m_multi, &left)) {
            if (message->msg == CURLMSG_DONE) Finish(message->easy_handle, message->data.result);
        }
    }

    /// Counts the game's time, not the machine's: what stands still with the game isn't late.
    static bool IsSilent(State& state) {
        constexpr curl_off_t Sign = 1000;     // bytes; fewer are no sign of life
        constexpr float LongestFrame = 0.5f;  // the rest of a longer one is our own fault
        curl_off_t sent = 0;
        curl_easy_getinfo(state.handle, CURLINFO_SIZE_UPLOAD_T, &sent);
        const curl_off_t moved = sent + static_cast<curl_off_t>(state.bytes.size());
        if (moved >= state.counted + Sign) {
            state.counted = moved;
            state.silence = 0;
        }
        state.silence += std::min(Time::RealDelta(), LongestFrame);
        return state.mostSilence > 0 && state.silence > state.mostSilence;
    }

    void Finish(CURL* handle, CURLcode result) {
        const auto found = std::ranges::find(m_running, handle, &State::handle);
        if (found == m_running.end()) return;
        const std::shared_ptr<State> state = *found;
        curl_multi_remove_handle(m_multi, handle);
        if (result == CURLE_BAD_CONTENT_ENCODING && std::exchange(state->mayTakeRaw, false)) {
            // Some servers name a packing for plain files.
            curl_easy_setopt(handle, CURLOPT_ACCEPT_ENCODING, nullptr);
            state->bytes.clear();
            state->detail[0] = 0;
            curl_multi_add_handle(m_multi, handle);
            return;
        }
        m_running.erase(found);
        long status = 0;
        curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &status);
        state->status = static_cast<int>(status);
        if (result == CURLE_ABORTED_BY_CALLBACK) {
            state->error = "the connection broke, and nobody knows whether the request was heard";
        } else if (result != CURLE_OK) {
            state->error = state->detail[0] ? state->detail : curl_easy_strerror(result);
        } else if (status >= 400) {
            state->error = fmt::format("the server answered with status {}", status);
        }
        state->done = true;
    }

    CURLM* m_multi;
    /// What was agreed on with each server: its next connection needn't bring the certificates,
    /// some kilobytes, again. Without locks, since all requests live on the main thread.
    std::shared_ptr<CURLSH> m_sessions;
    std::vector<std::shared_ptr<State>> m_running;
};

WebRequest::WebRequest(const std::string& url, Options options)
    : m_state(std::make_shared<State>()) {
    auto& client = World::Get<WebClient>();
    State& state = *m_state;
    if (url.find(':') == url.npos) {  // else its first folder would be looked up as a server
        state.error = fmt::format("\"{}\" names no server", url);
        state.done = true;
        return;
    }
    state.mostBytes = options.mostBytes;
    state.mostSilence = options.mostSilence;
    CURL* handle = state.handle = curl_easy_init();
    // Names of pictures and folders may hold spaces, which libcurl refuses.
    curl_easy_setopt(handle, CURLOPT_URL, Replace(url, " ", "%20").c_str());
    curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, "http,https,file");
    // An address that lacks its base fails at once; else a server named "img" would be looked for.
    curl_easy_setopt(handle, CURLOPT_DEFAULT_PROTOCOL, "none");
    curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(handle, CURLOPT_MAXREDIRS, 5L);
    curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
    // Over HTTP/2 all requests share one connection. When it dies without a word, each retry within
    // some seconds would go the same way. Debian 12's libcurl mixes up answers if only some use it.
    curl_easy_setopt(handle, CURLOPT_HTTP_VERSION, CURL_HTTP_VERSION_1_1);
    // Who cancels doesn't wait until the system has found the server's address, or given up.
    curl_easy_setopt(handle, CURLOPT_QUICK_EXIT, 1L);
    if (!certificates.empty()) curl_easy_setopt(handle, CURLOPT_CAINFO, certificates.c_str());
    curl_easy_setopt(handle, CURLOPT_ERRORBUFFER, state.detail);
    curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, &WebClient::Receive);
    curl_easy_setopt(handle, CURLOPT_WRITEDATA, &state);
    curl_easy_setopt(handle, CURLOPT_HEADERFUNCTION, &WebClient::ReceiveHeader);
    curl_easy_setopt(handle, CURLOPT_HEADERDATA, &state);
    for (const auto& [name, value] : options.headers) {
        if (!IsOneLine(name) || !IsOneLine(value)) {
            state.error = fmt::format("the header {} holds control characters", name);
            state.done = true;
            return;
        }
        state.headers = curl_slist_append(state.headers, (name + ": " + value).c_str());
    }
    // Files come as they are, with their length. Some servers pack them unasked.
    if (options.method != Method::Post) {
        state.mayTakeRaw = true;
        state.headers = curl_slist_append(state.headers, "Accept-Encoding: identity");
    }
    curl_easy_setopt(handle, CURLOPT_ACCEPT_ENCODING, "gzip");
    curl_easy_setopt(handle, CURLOPT_HTTPHEADER, state.headers);
    if (options.method == Method::Head) curl_easy_setopt(handle, CURLOPT_NOBODY, 1L);
    if (options.method == Method::Post) {
        state.form = std::move(options.body);
        for (const auto& [name, value] : options.form) {
            state.form += (state.form.empty() ? "" : "&") + Escape(name) + "=" + Escape(value);
        }
        curl_easy_setopt(handle, CURLOPT_POSTFIELDSIZE, static_cast<long>(state.form.size()));
        curl_easy_setopt(handle, CURLOPT_POSTFIELDS, state.form.c_str());
        curl_easy_setopt(handle, CURLOPT_PREREQFUNCTION, &WebClient::SendOnce);
        curl_easy_setopt(handle, CURLOPT_PREREQDATA, &state);
        // Servers close connections that nobody uses, many after 5 s. What meets that on its way
        // would get no answer.
        constexpr long MostIdle = 3;  // whole seconds, so up to 4
        curl_easy_setopt(handle, CURLOPT_MAXAGE_CONN, MostIdle);
        // It keeps what it brings also on its way to the server's new address.
        curl_easy_setopt(handle, CURLOPT_POSTREDIR, CURL_REDIR_POST_301 | CURL_REDIR_POST_302);
    }
    client.Start(m_state);
}

WebRequest::WebRequest(WebRequest&&) noexcept = default;

WebRequest& WebRequest::operator=(WebRequest&& other) noexcept {
    std::swap(m_state, other.m_state);
    return *this;
}

WebRequest::~WebRequest() {
    if (m_state && !m_state->done && World::Exists()) World::Get<WebClient>().Cancel(m_state);
}

bool WebRequest::Done() const {
    return m_state->done;
}

Wait WebRequest::Finished() const {
    return Until([state = m_state] { return state->done; });
}

const std::string& WebRequest::Error() const {
    return m_state->error;
}

int WebRequest::Status() const {
    return m_state->status;
}

bool WebRequest::FellSilent() const {
    return m_state->fellSilent;
}

bool WebRequest::TooLong() const {
    return m_state->tooLong;
}

const std::string& WebRequest::Bytes() const {
    return m_state->bytes;
}

std::string WebRequest::TakeBytes() {
    return std::move(m_state->bytes);
}

int64_t WebRequest::Received() const {
    return static_cast<int64_t>(m_state->bytes.size());
}

float WebRequest::Progress() const {
    if (m_state->done) return 1;
    curl_off_t length = -1;
    curl_easy_getinfo(m_state->handle, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &length);
    if (length <= 0) return 0;
    return std::min(1.0f, static_cast<float>(Received()) / static_cast<float>(length));
}

std::string WebRequest::Address() const {
    const char* address = nullptr;
    if (m_state->handle) curl_easy_getinfo(m_state->handle, CURLINFO_EFFECTIVE_URL, &address);
    return address ? address : "";
}

std::string WebRequest::Header(std::string_view name) const {
    const auto values = Headers(name);
    return values.empty() ? "" : values.front();
}

std::vector<std::string> WebRequest::Headers(std::string_view name) const {
    std::vector<std::string> values;
    for (const auto& [known, value] : m_state->answerHeaders) {
        if (ToLower(known) == ToLower(name)) values.push_back(value);
    }
    return values;
}

void WebRequest::SetPatience(int milliseconds, std::function<bool(int running)> worth) {
    s_patience = std::chrono::milliseconds(milliseconds);
    s_worth = std::move(worth);
}

void WebRequest::SleepUntil(std::chrono::steady_clock::time_point end) {
    World::Get<WebClient>().SleepUntil(end);
}

int WebRequest::Patience() {
    return static_cast<int>(s_patience.count());
}

}  // namespace engine

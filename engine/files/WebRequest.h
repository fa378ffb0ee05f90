#pragma once

#include <chrono>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/core/Routine.h"

namespace engine {

/// One exchange with a web server. It runs beside the frames; what it has received can be looked at
/// between them, always on the main thread. Letting go of it cancels it.
///
///     WebRequest request("https://host/a.png", {.headers = {{"Cookie", cookie}}});
///     co_await request.Finished();
///     if (request.Failed()) Log::Error("{}", request.Error());
class WebRequest {
public:
    enum class Method { Get, Post, Head };
    using Pairs = std::vector<std::pair<std::string, std::string>>;

    struct Options {
        Method method = Method::Get;
        Pairs headers;
        Pairs form;                    // of a Post
        std::string body;              // of a Post, in place of a form
        int64_t mostBytes = 64 << 20;  // a longer answer is an error
        /// After so many seconds with hardly a byte the connection counts as cut: on a phone, each
        /// change of network leaves some that never end. A sleep of the phone doesn't count. 0:
        /// whoever asked watches it.
        float mostSilence = 10;
    };

    explicit WebRequest(const std::string& url) : WebRequest(url, Options()) {}
    WebRequest(const std::string& url, Options options);
    ~WebRequest();
    WebRequest(WebRequest&&) noexcept;
    WebRequest& operator=(WebRequest&&) noexcept;

    bool Done() const;
    Wait Finished() const;

    /// Done, and no sound answer came: no connection, or an HTTP status of 400 or more.
    bool Failed() const { return !Error().empty(); }
    /// Says what went wrong, with the HTTP status if there was one. Empty while all is well.
    const std::string& Error() const;
    int Status() const;       // of HTTP; 0 when there was no answer
    bool FellSilent() const;  // given up after `mostSilence`
    bool TooLong() const;     // the answer was: asking again is of no use

    const std::string& Bytes() const;
    std::string TakeBytes();
    int64_t Received() const;     // grows while it runs
    float Progress() const;       // 0 to 1; 0 while the server hasn't told the length
    std::string Address() const;  // of the answer: a redirect leads to another one
    /// Of the answer; the name's letter case doesn't count. Empty when there is none.
    std::string Header(std::string_view name) const;
    std::vector<std::string> Headers(std::string_view name) const;  // all of that name

    /// A file of those that servers may be known by, for a phone on which libcurl finds none.
    static inline std::string certificates;

    /// How long a frame may wait for running exchanges to end. A headless run sets it: its frames
    /// are over long before a server has answered. The wait ends early once `worth` says no.
    static void SetPatience(int milliseconds, std::function<bool(int running)> worth = {});
    static int Patience();  // in milliseconds
    /// For whoever paces the frames: running exchanges move on meanwhile.
    static void SleepUntil(std::chrono::steady_clock::time_point end);

private:
    friend class WebClient;
    struct State;
    std::shared_ptr<State> m_state;
};

}  // namespace engine

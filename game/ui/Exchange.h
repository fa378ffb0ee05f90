#pragma once

#include <concepts>
#include <functional>
#include <string>
#include <utility>

#include "game/net/NetworkManager.h"
#include "game/ui/CheckedRequest.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

/// One exchange with the game server, during which nothing can be touched. It is what the functions
/// consist of through which an area's screens make its requests:
///
///     void LeagueUtil::DBRequsetLeagueDetail(int leagueID, Action success, Action failure) {
///         Exchange{.read = &LeagueData::DeserializeDetailData,
///                  .success = success, .failure = failure}
///             .Send<League::DBRequsetLeagueDetail>(leagueID);
///     }
///
/// A screen waits for one with an Answer:
///
///     const Answer<> read;
///     LeagueUtil::DBRequsetLeagueDetail(77, read, nullptr);
///     co_await read;
struct Exchange {
    /// What comes after a reply; it may want to see that, or not.
    class Then {
    public:
        Then() = default;
        Then(std::nullptr_t) {}
        Then(std::function<void()> call) {
            if (call) m_call = [call = std::move(call)](const JSONElement&) { call(); };
        }
        template <std::invocable Call>
        requires(!std::invocable<Call, const JSONElement&>) Then(Call call)
            : Then(std::function<void()>(std::move(call))) {}
        template <std::invocable<const JSONElement&> Call>
        Then(Call call) : m_call(std::move(call)) {}

        void operator()(const JSONElement& reply) const {
            if (m_call) m_call(reply);
        }

    private:
        CheckedRequest::Reply m_call;
    };

    Then read;  // puts the reply into the records; touches are still blocked
    /// A title under which the player first reads the reply's "message" or "msg".
    std::string notice;
    Then success;
    std::function<void()> failure;  // he has read of the error
    bool showsConnecting = false;   // the sign for it, until there is an answer

    /// The arguments are those of the request's run, without the callbacks.
    template <std::derived_from<CheckedRequest> Request, class... Args>
    void Send(Args&&... args) const {
        const Hold touches = GUIOverlayManager::I()->HoldTouches();
        if (showsConnecting) OverlayCalls::ShowConnecting();
        const auto onReply = [exchange = *this, touches](const JSONElement& reply) {
            if (exchange.showsConnecting) OverlayCalls::HideConnecting();
            exchange.read(reply);
            touches.LetGo();
            exchange.Finish(reply);
        };
        const auto onError = [failure = failure, touches](int, const std::string&) {
            touches.LetGo();
            if (failure) failure();
        };
        NetworkManager::order().request<Request>().run(std::forward<Args>(args)..., onReply,
                                                       onError);
    }

private:
    void Finish(const JSONElement& reply) const;
};

}  // namespace game

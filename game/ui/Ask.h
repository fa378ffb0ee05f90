#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <utility>

#include "game/app/Hold.h"
#include "game/data/JSONElement.h"
#include "game/net/NetworkManager.h"

namespace game {

/// What the game server will say. A routine waits for it; see Ask.
class ServerAnswer {
public:
    ServerAnswer();

    /// What is to be undone, or where to go, after an error: the player has read of it. Without,
    /// a screen that is still covered makes way for the news, and one that can be seen stays.
    ServerAnswer& OrElse(std::function<void()> wayOut);
    /// For what changes something. In place of that way out, when no answer came or none that can
    /// be read: nobody knows whether the server has done it, so the screen asks for its state anew.
    ServerAnswer& IfLost(std::function<void()> askAnew);
    /// Shows the connecting sign at once until there is an answer; else it comes when the player
    /// has waited for a moment.
    ServerAnswer& WithSign();
    /// Leaves the player his touches: for results that travel while a game goes on, until it has to
    /// wait for them.
    ServerAnswer& DuringPlay();
    /// The same for what nobody waits for: no sign comes.
    ServerAnswer& Freely();
    /// Puts the reply into the records before the routine goes on, also when that has ended.
    ServerAnswer& Into(std::function<void(const JSONElement& reply)> records);
    /// Before the routine goes on the player reads the reply's "message" or "msg" under that title.
    ServerAnswer& Tell(std::string title);

    bool await_ready() const { return m_answer.await_ready(); }
    template <class Promise>
    void await_suspend(std::coroutine_handle<Promise> routine) const {
        m_answer.await_suspend(routine);
    }
    JSONElement await_resume() const;

    // For Ask

    struct Wait {
        Hold touches;
        std::function<void()> wayOut;
        std::function<void()> askAnew = nullptr;
        std::optional<Hold> sign = std::nullopt;
        bool isNeeded = true;  // the player can't go on without it

        const std::function<void()>& Next(bool isLost) const;
        void EndSign();
        void End();
    };
    struct Reading {
        std::function<void(const JSONElement& reply)> records;
        std::string title;
    };
    /// Takes the reply as a text, or read.
    struct Hearer {
        void operator()(const JSONElement& reply) const;
        void operator()(const std::string& reply) const { (*this)(JSONElement(reply)); }

        Answer<JSONElement> answer;
        std::weak_ptr<Wait> wait;
        std::shared_ptr<const Reading> reading;
    };
    Hearer OnReply() const { return {m_answer, m_wait, m_reading}; }
    DBRequest::ErrorCallback OnError() const;

private:
    Answer<JSONElement> m_answer;
    std::shared_ptr<Wait> m_wait;  // goes with the routine
    std::shared_ptr<Reading> m_reading = std::make_shared<Reading>();
    /// The way out for a routine that has gone on, but can't read the reply.
    std::shared_ptr<std::function<void()>> m_unread = std::make_shared<std::function<void()>>();
};

/// Asks the game server. While a routine waits for the answer, nothing can be touched but dialogs
/// that open meanwhile:
///
///     const JSONElement reply = co_await Ask<DBRequestNewContract>(id, rate);
///
/// The arguments are those of the request's run, without the callbacks. When there is no such
/// answer, since the request failed or was refused, the player reads why, and the routine ends
/// here; likewise when it fails to read the reply. It ends, too, with its component and with the
/// visit; the request is sent all the same, as it is when nobody awaits it.
///
/// What several screens ask for, or what changes the records, is a function:
///
///     ServerAnswer ManagementUtil::DBRequestOffice() {
///         return Ask<Management::DBRequestOffice>().Into(&ManagementData::DeserializeOfficeData);
///     }
template <class Request, class... Args>
ServerAnswer Ask(Args&&... args) {
    const ServerAnswer answer;
    const auto onReply = answer.OnReply();
    const auto onError = answer.OnError();
    auto& request = NetworkManager::order().request<Request>();
    if constexpr (requires { request.run(onReply, onError, std::forward<Args>(args)...); }) {
        request.run(onReply, onError, std::forward<Args>(args)...);  // some take them first
    } else {
        request.run(std::forward<Args>(args)..., onReply, onError);
    }
    return answer;
}

/// The usual way out of a screen that can't go on without its reply, for OrElse.
void LeaveForNews();
/// The same, for screens that end at the news page itself.
void LeaveForNewsPage();
/// The open scene begins anew, and fetches all that it shows: the usual way to go on, for IfLost.
void ReopenScene();

/// Asks the game server to change something. When its answer gets lost, nobody knows whether it has
/// done it, so the scene begins anew. A screen with a way of its own says it by IfLost.
template <class Request, class... Args>
ServerAnswer AskToChange(Args&&... args) {
    return Ask<Request>(std::forward<Args>(args)...).IfLost(&ReopenScene);
}

}  // namespace game

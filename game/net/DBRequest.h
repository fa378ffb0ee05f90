#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <variant>
#include <vector>

#include "game/net/DBRequestId.h"

namespace game {

/// Base of every request to the game server. A new one is a class with its path and its arguments:
///
///     class DBRequestSendGrow : public DBRequest {
///     public:
///         static constexpr const char* REQUEST_URL = "/ajax/user/grow";
///
///         void run(int act, int atk, ReplyCallback onReply, ErrorCallback onError) {
///             DBRequest::run(DBRequestId::SEND_GROW, REQUEST_URL, {{"act", act}, {"atk", atk}},
///                            onReply, onError);
///         }
///     };
///
/// Screens send it with Ask. NetworkManager makes it, and whoever wants it sent calls run at once:
///
///     NetworkManager::order().request<DBRequestSendGrow>().run(
///         3, 2, Bind(this, &LevelUpDialog::OnReply), Bind(this, &LevelUpDialog::OnError));
///
/// Exactly one of the two callbacks runs, the second after the player has read the error. Neither
/// does when the visit ends before, or the scene is left by force. Make them with Bind: scenes
/// change while a request is on its way.
class DBRequest {
public:
    /// What a reply is handed to. Several callbacks added to each other run in that order.
    template <class T>
    class Action {
    public:
        using Call = std::function<void(T& value)>;

        Action() = default;
        Action(std::nullptr_t) {}
        template <class Callable>
        requires std::is_invocable_v<Callable&, T&> Action(Callable callable) {
            if (Call call = std::move(callable)) {
                m_calls.push_back(std::make_shared<const Call>(std::move(call)));
            }
        }

        Action& operator+=(const Action& further) {
            m_calls.insert(m_calls.end(), further.m_calls.begin(), further.m_calls.end());
            return *this;
        }
        Action& operator-=(const Action& former) {
            for (const auto& call : former.m_calls) std::erase(m_calls, call);
            return *this;
        }

        explicit operator bool() const { return !m_calls.empty(); }
        void operator()(T& value) const {
            for (const auto& call : std::vector(m_calls)) (*call)(value);
        }

    private:
        std::vector<std::shared_ptr<const Call>> m_calls;
    };

    /// Gets the text of the reply, and may change it.
    using ReplyCallback = Action<std::string>;
    using Reply = ReplyCallback;  // bases of an area's requests may hand on the read reply
    using ErrorCallback = std::function<void(int errorId, const std::string& message)>;

    using Value = std::variant<std::string, int, int64_t, uint64_t, float, bool>;
    using Args = std::map<std::string, Value>;

    DBRequest() = default;
    explicit DBRequest(int id) : m_id(id) {}
    virtual ~DBRequest() = default;

    int Id() const { return m_id; }
    const std::string& Url() const { return m_url; }
    const ErrorCallback& OnError() const { return m_onReceiveError; }

    /// Only notes down what is to be sent. With `cipher` the arguments travel encrypted: so do all
    /// results of play. Nothing depends on `isSecure`.
    void run(int id, std::string path, Args args, ReplyCallback onReply, ErrorCallback onError,
             bool cipher = false, bool isSecure = false);
    /// The same with the id that the constructor set.
    void run(std::string path, Args args, ReplyCallback onReply, ErrorCallback onError,
             bool cipher = false, bool isSecure = false);
    void SetJsonSave(bool) {}  // some requests say it; nothing depends on it

    // For NetworkManager

    /// Once, when it is this request's turn.
    virtual void send();
    virtual void onReceiveResponce(std::string& reply);
    virtual void onReceiveError(int errorId, const std::string& message);
    /// Whoever asked is gone. It is still sent, but neither callback runs.
    void ForgetCaller();
    bool IsForgotten() const { return m_isForgotten; }

    static std::string ToJson(const Args& args);

protected:
    void DoRunWebView(const std::string& path, Args& args, bool cipher);

    int m_id = DBRequestId::UNKNOWN;
    std::string m_url;
    bool m_isSecure = false;
    Args m_args;
    bool m_cipher = false;
    ReplyCallback m_onReceiveResponce;
    ErrorCallback m_onReceiveError;

private:
    bool m_isForgotten = false;
};

}  // namespace game

#pragma once

#include <concepts>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "game/Game.h"
#include "game/app/ErrorManager.h"
#include "game/app/Hold.h"
#include "game/data/JSONElement.h"
#include "game/net/DBRequest.h"

namespace game {

/// The one queue of requests to the game server. The next one is sent when the one before has been
/// answered, and the player has read its error if there was one. The queue outlives scenes.
class NetworkManager : public Service {
public:
    /// The server may write this into any reply.
    static constexpr const char* SERVERERROR = ErrorManager::ApplicationError;

    /// The id of an error after which nobody knows whether the server has done what it was asked
    /// for: no answer came, or none that can be read. It is 0 when the server has refused. The host
    /// says the former by a member "noAnswer" beside its own "error".
    static constexpr int NoAnswer = 1;

    static NetworkManager& order() { return World::Get<NetworkManager>(); }

    /// A new request, last in the queue. Call its `run` at once: it may be sent in the next frame.
    template <std::derived_from<DBRequest> T>
    T& request() {
        auto made = std::make_shared<T>();
        T& request = *made;
        Add(std::move(made));
        return request;
    }

    void proceedRequest();  // once a frame

    // Answers

    /// From the host. False for an error, for a result that ends the scene, and for what is no
    /// answer to a request.
    bool onReceiveResponce(std::string reply);
    /// From elsewhere.
    bool onReceiveResponce(int requestId, std::string reply);
    void onReceiveError(int requestId, int errorId, const std::string& message);

    /// The visit is over. What it asked for is still sent, results of play above all, but the
    /// answers call nobody back, and the next visit hears of no error. The host may have dropped
    /// the one on its way: after LongestAnswer the queue goes on without it.
    void ForgetCallers();
    /// Drops all requests without calling them back. Whatever is still answered is forgotten.
    void RemoveRequest();
    /// The same, but the next request waits until the one on its way has been answered.
    void abortAllRequests();

    /// A request is on its way, and nothing has been heard of it yet.
    bool IsAwaiting() const { return m_reqesting && !m_isAnswered; }

    /// Whether the connecting indicator shows while requests wait.
    void setIndicatorEnable(bool enable);

    // From the boot parameters

    /// The key "disableCipher" is noted, but changes nothing: each request knows whether it is
    /// encrypted.
    void SetCipher(const JSONElement& boot);
    void SetCipher(int value);
    bool IsCipher() const { return m_isCipher; }

    /// Who plays, of the key "uid". A new player's key for results of play is asked from the
    /// server.
    void SetUserID(const JSONElement& boot);
    void SetUserID(const std::string& uid);
    void RequestUsehashToServer();

    /// "data": and the encrypted arguments. Throws when the key can't be used.
    static std::string CreateCipherData_FromJson(const DBRequest::Args& args);

private:
    void Add(std::shared_ptr<DBRequest> request);
    bool onReceiveResponceInner(int requestId, std::string& reply, const JSONElement& element);
    /// Tells the player of an error or a forced change of scene. False when the reply has neither.
    bool ReportFailure(int requestId, const JSONElement& reply);
    void onReceiveAppResult(const JSONElement& appResult);
    /// The answer can't be read: nobody knows whose it was.
    void GiveUp();
    /// The host never answers it.
    void DropLeftRequest();

    bool IsQueued(const std::shared_ptr<DBRequest>& request) const;
    /// The request that an answer belongs to, once for each answer: the one on its way, whatever id
    /// the server writes. None when the id is that of a request that was dropped on its way.
    std::shared_ptr<DBRequest> SentRequest(int id);
    /// Whether an answer is that of a request that was dropped on its way; once for each.
    bool IsDropped(int id, int errorId);
    /// Calls the request back if it still waits. False when that failed: the player is told, and
    /// then the request counts as one without an answer.
    bool HandOver(const std::shared_ptr<DBRequest>& request, std::string& reply);
    /// Ends a request that has failed when nobody wants to know. False when somebody does.
    bool EndUnheard(const std::shared_ptr<DBRequest>& request);
    /// The player has read the error of that request.
    void EndWithError(const std::shared_ptr<DBRequest>& request, int errorId,
                      const std::string& message, ErrorDialog::End end);
    /// Lets the next one go.
    void Finish(const std::shared_ptr<DBRequest>& request);

    std::vector<std::shared_ptr<DBRequest>> m_reqs;
    std::shared_ptr<DBRequest> m_reqesting;  // on its way, or its error is being read
    bool m_isAnswered = false;               // the latter
    bool m_isLeft = false;                   // it was sent for a visit that is over

    /// Within it, a host answers or says that no answer came. In seconds awake.
    static constexpr double LongestAnswer = 60;
    struct Dropped {
        int id;
        double sentAt;
    };
    std::optional<Hold> m_sign;  // while requests wait, if the indicator is on
    double m_awake = 0;          // seconds; sleep doesn't count
    double m_sentAt = 0;
    std::vector<Dropped> m_dropped;  // those that may still be answered
    bool m_indicatorEnable = false;
    bool m_isCipher = true;
};

}  // namespace game

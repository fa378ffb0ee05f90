/*
 * Sends requests to the game server one at a time and gives the answer to the one on its way.
 * proceedRequest copies the front of m_reqs into m_reqesting, and no other is sent until Finish
 * has cleared that. Replies and errors go through SentRequest, which marks the answer as come, and
 * end in HandOver or, after a dialog, in EndWithError. A request dropped while it awaits its
 * answer leaves its id in m_dropped, so that a late answer isn't taken for another's. The last
 * part keeps the player's id and key and encrypts arguments with that key.
 */
#include "game/net/NetworkManager.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "game/app/BrokenOffPlays.h"
#include "game/app/Common.h"
#include "game/app/Debug.h"
#include "game/app/ErrorDialog.h"
#include "game/app/ErrorManager.h"
#include "game/app/GameData.h"
#include "game/app/NetCalls.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/data/GlobalDataManager.h"
#include "game/data/NumberText.h"
#include "game/data/TextUtil.h"
#include "game/data/UtilJSON.h"
#include "game/net/Cipher.h"
#include "game/net/CommonJsonParser.h"
#include "game/net/DBRequestResourceVersion.h"
#include "game/net/DBRequestUserHash.h"
#include "game/net/OpenPlays.h"

namespace game {

// Each lambda looks the service up when it is called, not when the table is filled. The bool that
// onReceiveResponce returns is dropped on the way.
FILL_CALLS(
    NetCalls::proceedRequest = [] { NetworkManager::order().proceedRequest(); },
    NetCalls::onReceiveResponce =
        [](const std::string& reply) { NetworkManager::order().onReceiveResponce(reply); },
    NetCalls::RemoveRequest = [] { NetworkManager::order().RemoveRequest(); },
    NetCalls::ForgetCallers = [] { NetworkManager::order().ForgetCallers(); },
    NetCalls::SetUserID =
        [](const JSONElement& param) { NetworkManager::order().SetUserID(param); },
    NetCalls::SetCipher =
        [](const JSONElement& param) { NetworkManager::order().SetCipher(param); },
    NetCalls::RequestResourceVersion =
        [](NetCalls::ReplyCallback onReply, NetCalls::ErrorCallback onError) {
            NetworkManager::order().request<DBRequestResourceVersion>().run(std::move(onReply),
                                                                            std::move(onError));
        })

namespace {

constexpr const char* CantSend =
    "データを送信できませんでした。\nしばらくしてからもう一度お試しください。";

std::string TextOf(const JSONElement& element, std::string_view key) {
    return element.isObject() && element.ContainsKey(key) ? element.getValueString(key) : "";
}

/// An empty text is an error, too: applications may send one.
bool HasError(const JSONElement& reply) {
    return UtilJSON::HasValue(reply, "error") ||
           (reply.ContainsKey("error") && reply.getValueString("error").empty());
}

/// Takes the server's sentence out of the text, too. Empty when that holds no object.
JSONElement Parse(std::string& reply) {
    // Changes the caller's string before it is parsed, because HandOver later gives that same
    // string to the request.
    if (reply.find(NetworkManager::SERVERERROR) != reply.npos) {
        reply = Replace(reply, NetworkManager::SERVERERROR, "");
    }
    return JSONElement(reply);
}

/// The board-panel event has a notice of its own.
OverlayCalls::InformationCall NoticeOfScene() {
    const auto& scenes = SceneManager::I();
    const bool isYakyuBan = OverlayCalls::ShowYakyuBanInformation && scenes &&
                            scenes->CurSceneType() == SceneType::YAKYUBAN_BATTING;
    return isYakyuBan ? OverlayCalls::ShowYakyuBanInformation : OverlayCalls::ShowInformation;
}

/// Where the server wants the player to be; the news page when it doesn't say so clearly.
void LeaveFor(const std::string& scene, const std::string& situation, const std::string& url) {
    const auto& scenes = SceneManager::I();
    if (!scenes) return;
    auto target = SceneManager::CreateFromAppResult(scene, situation, url);
    if (url.empty() && (!target || target->sceneType == SceneType::Undefined)) {
        return scenes->ForceChangeSceneToNews();
    }
    // The wanted scene is put aside and loading takes its place: a target of YAKYUBAN_BATTING goes
    // into SceneTypeAfterLoadingAssetBundle, and the target itself becomes AssetBundleLoading.
    // With an empty url the check above has made sure that target isn't null.
    if (url.empty() && scenes->sceneType() == SceneType::AssetBundleLoading) {  // its bundles first
        scenes->SceneTypeAfterLoadingAssetBundle =
            std::exchange(target->sceneType, SceneType::AssetBundleLoading);
    }
    scenes->DropChange();  // its requests are gone
    scenes->ForceChangeScene(target);
}

}  // namespace

void NetworkManager::Add(std::shared_ptr<DBRequest> request) {
    // Must look at the queue before the request is added: the sign is taken when the first one
    // arrives and held until Finish, or a removal, leaves the queue empty.
    if (m_indicatorEnable && m_reqs.empty()) m_sign = OverlayCalls::HoldConnecting();
    m_reqs.push_back(std::move(request));
}

void NetworkManager::proceedRequest() {
    constexpr float LongestFrame = 1;  // a longer one is a phone that has slept
    m_awake += std::min(Time::RealDelta(), LongestFrame);
    DropLeftRequest();
    if (m_reqs.empty() || m_reqesting) return;
    // Before it is sent: what can't be sent must not be tried again in each frame.
    const auto request = m_reqesting = m_reqs.front();
    m_isAnswered = false;
    // A request that was still waiting when its visit ended counts as left from the start, so
    // DropLeftRequest limits the wait for its answer, too.
    m_isLeft = request->IsForgotten();
    m_sentAt = m_awake;
    try {
        request->send();
    } catch (const std::exception& error) {
        Log::Error("{}: the request can't be sent: {}", request->Url(), error.what());
        // Takes the way of a refusal, with id 0. Unless the request is forgotten, it stays in
        // m_reqesting until the dialog ends, so nothing else is sent meanwhile.
        onReceiveError(request->Id(), 0, CantSend);
    }
}

// Only a request of a visit that is over is given up here; any other blocks the queue until it is
// answered or removed. Sent when m_awake was 100, it is dropped in the first frame at 160 or
// later. An hour of sleep adds at most one second to that clock.
void NetworkManager::DropLeftRequest() {
    if (!m_isLeft || !IsAwaiting() || m_awake - m_sentAt < LongestAnswer) return;
    Log::Warning("{} was never answered", m_reqesting->Url());
    // Noted before Finish, which sets m_reqesting to null.
    m_dropped.push_back({m_reqesting->Id(), m_sentAt});
    Finish(m_reqesting);
}

// Answers

bool NetworkManager::onReceiveResponce(std::string reply) {
    const JSONElement element = Parse(reply);
    const auto id = NumberText::ReadInteger<int>(TextOf(element, "_type"));
    if (!id) {
        GiveUp();
        return false;
    }
    // What comes with an error isn't applied.
    if (ReportFailure(*id, element)) return false;
    return onReceiveResponceInner(*id, reply, element);
}

bool NetworkManager::onReceiveResponce(int requestId, std::string reply) {
    const JSONElement element = Parse(reply);
    if (!element) {
        GiveUp();
        return false;
    }
    return onReceiveResponceInner(requestId, reply, element);
}

bool NetworkManager::onReceiveResponceInner(int requestId, std::string& reply,
                                            const JSONElement& element) {
    Guarded(nullptr, "the common data of a reply", [&] { CommonJsonParser::parse(element); });
    // For a reply from the host this is the second check and finds nothing, as the first one has
    // already ended failures. For the other overload it is the first, so there the common data is
    // applied even when the reply holds an error.
    if (ReportFailure(requestId, element)) return false;
    return HandOver(SentRequest(requestId), reply);
}

void NetworkManager::GiveUp() {
    if (!IsAwaiting()) return Log::Warning("an answer that can't be read came when none was due");
    // Set before the dialog: when that runs RemoveRequest, IsAwaiting is false, and the request
    // isn't noted as dropped. Its answer has come, so an entry would wait for one that is not due.
    m_isAnswered = true;
    if (EndUnheard(m_reqesting)) return;
    ErrorManager::ShowDialog(Common::Msg(MsgListEnum::ERROR_MSG), [this] { RemoveRequest(); });
}

bool NetworkManager::ReportFailure(int requestId, const JSONElement& reply) {
    if (HasError(reply)) {
        const std::string message = TextUtil::convTag(reply.getValueString("error"));
        onReceiveError(requestId, UtilJSON::HasValue(reply, "noAnswer") ? NoAnswer : 0,
                       message.empty() ? SERVERERROR : message);
        return true;
    }
    if (!reply.getElement("appResult").isObject()) return false;
    // SentRequest is asked even though the dialog needs no request: it marks the answer as come,
    // so the RemoveRequest after the dialog leaves no entry in m_dropped.
    if (!EndUnheard(SentRequest(requestId))) onReceiveAppResult(reply.getElement("appResult"));
    return true;
}

bool NetworkManager::HandOver(const std::shared_ptr<DBRequest>& request, std::string& reply) {
    if (!request) return true;
    // Routines go on with the reply later, when the request is over.
    const AnswerSource source([onError = request->OnError()] {
        const auto onEnd = [onError](ErrorDialog::End end) {
            if (end == ErrorDialog::End::Closed && onError) onError(NoAnswer, SERVERERROR);
        };
        ErrorManager::ShowFailure(onEnd, NoticeOfScene());
    });
    try {
        // abortAllRequests empties the queue but leaves m_reqesting. Such a request gets no reply
        // here, yet Finish below still has to release it, or the next one would never be sent.
        if (IsQueued(request)) request->onReceiveResponce(reply);
    } catch (...) {
        ReportException(nullptr, "the answer to " + request->Url());
        ErrorManager::ShowFailure(
            [this, request](ErrorDialog::End end) {
                EndWithError(request, NoAnswer, SERVERERROR, end);
            },
            NoticeOfScene());
        return false;
    }
    Finish(request);
    return true;
}

void NetworkManager::onReceiveError(int requestId, int errorId, const std::string& message) {
    // Asked with the real errorId first, since SentRequest asks with 0 and couldn't tell that a
    // NoAnswer belongs to the dropped request.
    if (IsDropped(requestId, errorId)) return;
    const auto request = SentRequest(requestId);
    if (EndUnheard(request)) return;
    // Also shown when no request awaited an answer. Then request is null, and EndWithError neither
    // calls back nor changes the queue.
    ErrorDialog::Show(
        ErrorDialog::UsualTitle, message,
        [this, request, errorId, message](ErrorDialog::End end) {
            EndWithError(request, errorId, message, end);
        },
        NoticeOfScene());
}

bool NetworkManager::EndUnheard(const std::shared_ptr<DBRequest>& request) {
    if (!request || !request->IsForgotten()) return false;
    // Logged before Finish: GiveUp passes m_reqesting itself by reference, and Finish sets that to
    // null.
    Log::Warning("{} failed after the end of its visit", request->Url());
    Finish(request);
    return true;
}

void NetworkManager::EndWithError(const std::shared_ptr<DBRequest>& request, int errorId,
                                  const std::string& message, ErrorDialog::End end) {
    // Calls back only when the player closed the dialog and the request is still queued. After
    // ViewClosed, or when the queue was cleared while he read, it is just finished. Finish comes
    // last in all cases, even after an exception, so the queue goes on.
    if (end == ErrorDialog::End::Closed && IsQueued(request)) {
        try {
            request->onReceiveError(errorId, message);
        } catch (...) {
            ReportException(nullptr, "the error of " + request->Url());
            const auto& scenes = SceneManager::I();
            if (scenes && scenes->IsPreparing()) scenes->requestCloseOnError();
        }
    }
    Finish(request);
}

void NetworkManager::onReceiveAppResult(const JSONElement& appResult) {
    ErrorDialog::Show(ErrorDialog::UsualTitle,
                      TextOf(appResult, "message") + "\n\n" + TextOf(appResult, "status"),
                      [this, appResult](ErrorDialog::End end) {
                          RemoveRequest();
                          if (end == ErrorDialog::End::ViewClosed) return;
                          LeaveFor(TextOf(appResult, "scene"), TextOf(appResult, "situation"),
                                   TextOf(appResult, "url"));
                      });
}

bool NetworkManager::IsQueued(const std::shared_ptr<DBRequest>& request) const {
    return std::ranges::find(m_reqs, request) != m_reqs.end();
}

// The id serves only to recognise dropped requests; otherwise the answer goes to m_reqesting. A
// second answer to the same request gets null, because the first has set m_isAnswered.
std::shared_ptr<DBRequest> NetworkManager::SentRequest(int id) {
    if (IsDropped(id, 0)) return nullptr;
    const bool isAwaited = IsAwaiting();
    m_isAnswered = true;
    return isAwaited ? m_reqesting : nullptr;
}

/// One under the same id may be awaited by now. Its answer can't be told from the other's, but what
/// was sent first is also given up first.
bool NetworkManager::IsDropped(int id, int errorId) {
    const auto dropped = std::ranges::find(m_dropped, id, &Dropped::id);
    if (dropped == m_dropped.end()) return false;
    // An answer under an id that isn't awaited is the dropped request's, whatever it says. When
    // the same id is awaited again, a normal reply or a refusal goes to the new request and the
    // entry stays.
    const bool isAwaited = IsAwaiting() && m_reqesting->Id() == id;
    // Say id 7 was sent at 100, dropped, and sent again at 130. A NoAnswer at 150 is 50 seconds
    // old and counts for the first; at 165 it counts for the second. Entries from DropLeftRequest
    // are already LongestAnswer old, so they never match here.
    const bool isGivenUp = errorId == NoAnswer && m_awake - dropped->sentAt < LongestAnswer;
    if (isAwaited && !isGivenUp) return false;
    m_dropped.erase(dropped);
    return true;
}

void NetworkManager::Finish(const std::shared_ptr<DBRequest>& request) {
    if (!request) return;
    std::erase(m_reqs, request);  // it may have moved: a callback could change the queue
    // request may be a reference to m_reqesting itself and is then null after this line, so
    // nothing below may use it.
    if (m_reqesting == request) m_reqesting = nullptr;
    if (m_reqs.empty()) m_sign.reset();
}

void NetworkManager::ForgetCallers() {
    // Concerns the one on its way, including a request for the key, which isn't forgotten but can
    // be given up as well. proceedRequest sets the flag anew for the next one.
    m_isLeft = true;
    m_sign.reset();
    for (const auto& request : std::vector(m_reqs)) {  // what the callbacks held may ask for more
        // The player's key is for all visits.
        if (request->Id() != DBRequestId::REQUEST_USER_HASH) request->ForgetCaller();
    }
}

void NetworkManager::RemoveRequest() {
    // Only a request without an answer is noted, and before the pointer is cleared. One whose
    // error is being read has had its answer.
    if (IsAwaiting()) m_dropped.push_back({m_reqesting->Id(), m_sentAt});
    m_reqs.clear();
    m_reqesting = nullptr;
    m_sign.reset();
}

// m_reqesting stays, so proceedRequest sends nothing new until the answer has come and Finish has
// run.
void NetworkManager::abortAllRequests() {
    m_reqs.clear();
    m_sign.reset();
}

void NetworkManager::setIndicatorEnable(bool enable) {
    m_indicatorEnable = enable;
    if (!enable) m_sign.reset();
}

// From the boot parameters

void NetworkManager::SetCipher(const JSONElement& boot) {
    if (boot.ContainsKey("disableCipher")) SetCipher(boot.getValueInt("disableCipher"));
}

void NetworkManager::SetCipher(int value) {
    // Works in one direction: 0 leaves the flag as it is, and no later value turns it on again.
    if (value != 0) m_isCipher = false;
}

void NetworkManager::SetUserID(const JSONElement& boot) {
    Debug::Log("SetUserID");
    SetUserID(boot.getValueString("uid"));
}

void NetworkManager::SetUserID(const std::string& uid) {
    const auto& player = GlobalDataManager::I();
    if (!player) return;
    auto& account = player->m_Account;
    if (account.userID != uid) {
        // The first player on a phone has no predecessor, so nothing is cleared for him. On a
        // change, the forgotten requests that still wait go as well, while the one on its way
        // stays queued until it is finished.
        if (!account.userID.empty()) {
            OpenPlays::Forget();
            World::Get<BrokenOffPlays>().Forget();
            GameData::BackAreaID_UseExpItem = -1;
            OverlayCalls::SetTutorials(JSONElement("{}"));
            std::erase_if(m_reqs, [this](const auto& request) {
                return request->IsForgotten() && request != m_reqesting;
            });
        }
        account.userID = uid;
        account.newUserHash.clear();          // it was another player's
        GlobalDataManager::SaveGlobalData();  // the server may have no key for him
    }
    // Also reached when the player is the same, so a request for the key that failed is made again
    // at the next call.
    if (account.newUserHash.empty()) RequestUsehashToServer();
}

void NetworkManager::RequestUsehashToServer() {
    Debug::Log("RequestUsehashToServer");
    // The uid is captured to be compared with the one in force when the reply comes: a key that
    // was asked for a former player must not be stored for the present one. GlobalDataManager has
    // to exist here, which SetUserID has checked.
    request<DBRequestUserHash>().run(
        [uid = GlobalDataManager::I()->m_Account.userID](std::string& reply) {
            Debug::Log("    RequestUsehashToServer: success");
            const JSONElement element(reply);
            const auto& player = GlobalDataManager::I();
            if (!player || player->m_Account.userID != uid || !element.ContainsKey("uh")) return;
            player->m_Account.newUserHash = element.getValueString("uh");
            GlobalDataManager::SaveGlobalData();
        },
        [](int, const std::string& message) {
            Debug::Log("RequestUsehashToServer: Error");
            Debug::Log("errMessage={}", message);
        });
}

std::string NetworkManager::CreateCipherData_FromJson(const DBRequest::Args& args) {
    const auto& player = GlobalDataManager::I();
    // A copy, so clearing the stored key below doesn't empty it: the default key is taken only
    // when none was stored, and an unusable one still goes to the encryption.
    const std::string hash = player ? player->m_Account.newUserHash : "";
    if (!hash.empty() && !Cipher::IsKey(hash)) {
        player->m_Account.newUserHash.clear();  // the next visit asks for another one
        GlobalDataManager::SaveGlobalData();
    }
    return fmt::format("\"data\":\"{}\"",
                       Cipher::EncryptRJ128(hash.empty() ? Cipher::DEFAULT_NETWORKHASH() : hash,
                                            Cipher::DEFAULT_IV_128(), DBRequest::ToJson(args)));
}

}  // namespace game

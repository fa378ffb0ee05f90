/*
 * Sends a request to the server through the native side and hands the outcome to the caller. The
 * run methods only store the path, arguments and callbacks; send then builds the JSON and passes
 * it on. The answer comes back through onReceiveResponce or onReceiveError, unless ForgetCaller
 * has dropped the callbacks.
 */
#include "game/net/DBRequest.h"

#include "engine/data/Json.h"
#include "game/app/Debug.h"
#include "game/app/Native.h"
#include "game/net/NetworkManager.h"

namespace game {

void DBRequest::run(int id, std::string path, Args args, ReplyCallback onReply,
                    ErrorCallback onError, bool cipher, bool isSecure) {
    m_id = id;
    run(std::move(path), std::move(args), std::move(onReply), std::move(onError), cipher, isSecure);
}

void DBRequest::run(std::string path, Args args, ReplyCallback onReply, ErrorCallback onError,
                    bool cipher, bool isSecure) {
    m_url = std::move(path);
    m_args = std::move(args);
    m_onReceiveResponce = std::move(onReply);
    m_onReceiveError = std::move(onError);
    m_cipher = cipher;
    m_isSecure = isSecure;
}

void DBRequest::send() {
    // "ajax/x" becomes "/ajax/x"; sending again adds no second slash.
    if (m_url.starts_with("ajax/")) m_url.insert(m_url.begin(), '/');
    DoRunWebView(m_url, m_args, m_cipher);
}

void DBRequest::DoRunWebView(const std::string& path, Args& args, bool cipher) {
    // Added before the arguments are written, so the encrypted form holds it too. A _type that the
    // caller set himself is kept.
    args.try_emplace("_type", m_id);
    JsonWriter writer;
    writer.BeginObject().Key("url").Value(path).Key("_type").Value(std::to_string(m_id));
    writer.Key("result");
    if (cipher)
        writer.BeginObject().Raw(NetworkManager::CreateCipherData_FromJson(args)).EndObject();
    else
        writer.Raw(ToJson(args));
    writer.EndObject();
    Debug::Log("Native.sendJsonDataToServer:{}", writer.Text());
    Native::sendJsonDataToServer(writer.Text());
}

std::string DBRequest::ToJson(const Args& args) {
    JsonWriter writer;
    writer.BeginObject();
    for (const auto& [key, value] : args) {
        writer.Key(key);
        const auto write = [&](const auto& plain) {
            // decltype gives the reference type here, so a comparison with plain uint64_t would
            // never match.
            if constexpr (std::is_same_v<decltype(plain), const uint64_t&>) {
                writer.Raw(std::to_string(plain));
            } else {
                writer.Value(plain);
            }
        };
        std::visit(write, value);
    }
    return writer.EndObject().Take();
}

void DBRequest::onReceiveResponce(std::string& reply) {
    if (m_onReceiveResponce) m_onReceiveResponce(reply);
}

void DBRequest::onReceiveError(int errorId, const std::string& message) {
    // The copy keeps the function alive while it runs, even if the call clears or destroys the
    // member.
    const ErrorCallback call = m_onReceiveError;  // it may end the visit
    if (call) call(errorId, message);
}

void DBRequest::ForgetCaller() {
    m_onReceiveResponce = nullptr;
    m_onReceiveError = nullptr;
    m_isForgotten = true;
}

}  // namespace game

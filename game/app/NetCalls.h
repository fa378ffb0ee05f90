#pragma once

#include <functional>
#include <string>

#include "game/app/Calls.h"

namespace game {

class JSONElement;

/// What the core needs of the server requests and of the records that they keep.
struct NetCalls {
    static constexpr const char* NoRequests = "the game view can't send requests";

    using ReplyCallback = std::function<void(std::string& reply)>;
    using ErrorCallback = std::function<void(int errorId, const std::string& message)>;

    // The network manager

    static inline void (*proceedRequest)() = [] {};
    static inline void (*onReceiveResponce)(const std::string& reply) = [](const std::string&) {};
    static inline void (*RemoveRequest)() = [] {};
    static inline void (*ForgetCallers)() = [] {};  // when a visit ends or begins

    // At a boot, in this order

    static inline void (*LoadGlobalData)() = [] {};  // the account record
    static inline void (*InitializeURL)() = [] {};   // of the HTTP manager
    static inline void (*SetTeamRanking)(const JSONElement& param) = [](const JSONElement&) {};
    static inline void (*ParseCommonData)(const JSONElement& param) = [](const JSONElement&) {};
    static inline void (*SetUserID)(const JSONElement& param) = [](const JSONElement&) {};
    static inline void (*SetCipher)(const JSONElement& param) = [](const JSONElement&) {};
    static inline void (*SetCookie)(const std::string& cookies) = [](const std::string&) {};

    // The request that the core sends

    static inline void (*RequestResourceVersion)(ReplyCallback, ErrorCallback) =
        [](ReplyCallback, ErrorCallback onError) { onError(0, NoRequests); };

    // Posts errors to the game server, in debug builds. Answers the build's id.

    static inline std::string (*StartErrorReports)() = [] { return std::string(); };
    static inline void (*StopErrorReports)() = [] {};

    /// The player's switch.
    static inline bool (*VibrateEnabled)() = [] { return true; };
};

}  // namespace game

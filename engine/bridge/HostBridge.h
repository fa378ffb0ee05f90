#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace engine {

/// What travels between the game view and the application around it.
using HostValue = std::variant<std::monostate, bool, int, float, std::string>;

/// The two-way bridge to the application that shows the game view. It answers calls by name, and
/// sends messages to nodes by name. Without one every call is a no-op.
///
/// Texts are UTF-8, in both directions. A host in Java may hand over emoji as its native interface
/// writes them, in two halves of three bytes: they are joined. Any other byte that is no UTF-8
/// arrives as U+FFFD.
class HostBridge {
public:
    using Answer = std::function<HostValue(std::string_view method, const std::vector<HostValue>&)>;

    /// None takes the host away.
    static void SetHost(Answer answer);
    static bool HasHost();

    /// Answers before it returns; nothing when there is no host.
    static HostValue Call(std::string_view method, const std::vector<HostValue>& arguments = {});
    /// The answer as text; empty when the host gave none.
    static std::string CallText(std::string_view method,
                                const std::vector<HostValue>& arguments = {});

    /// From the host, from any thread: calls a method of the active node of that name or path, with
    /// one text, between two frames.
    static void Send(std::string node, std::string method, std::string text);
    /// Delivers what was sent, in order. The world does it at the start of each frame.
    static void Deliver();
};

}  // namespace engine

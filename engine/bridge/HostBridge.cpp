/*
 * Connects the game with its host in two ways. Calls run the host's function at once on the
 * caller's thread, while messages from the host wait in a locked list until Deliver hands them to
 * nodes. Texts are mended in both directions before the game sees them.
 */
#include "engine/bridge/HostBridge.h"

#include <mutex>

#include "engine/core/Log.h"
#include "engine/core/World.h"
#include "engine/text/Utf8.h"

namespace engine {

namespace {

struct Message {
    std::string node, method, text;
};

HostBridge::Answer s_answer;
std::mutex s_lock;
std::vector<Message> s_messages;  // guarded by s_lock

}  // namespace

void HostBridge::SetHost(Answer answer) {
    s_answer = std::move(answer);
}

bool HostBridge::HasHost() {
    return s_answer != nullptr;
}

HostValue HostBridge::Call(std::string_view method, const std::vector<HostValue>& arguments) {
    HostValue answer = s_answer ? s_answer(method, arguments) : HostValue();
    if (auto* text = std::get_if<std::string>(&answer)) *text = MendUtf8(std::move(*text));
    return answer;
}

std::string HostBridge::CallText(std::string_view method, const std::vector<HostValue>& arguments) {
    const HostValue answer = Call(method, arguments);
    // A number or a bool isn't converted: it gives an empty text, like no answer.
    const auto* text = std::get_if<std::string>(&answer);
    return text ? *text : std::string();
}

void HostBridge::Send(std::string node, std::string method, std::string text) {
    text = MendUtf8(std::move(text));
    const std::lock_guard guard(s_lock);
    s_messages.push_back({std::move(node), std::move(method), std::move(text)});
}

void HostBridge::Deliver() {
    std::vector<Message> messages;
    {
        // The lock covers only the swap. A method called below may therefore use Send without a
        // deadlock; its message waits for the next Deliver.
        const std::lock_guard guard(s_lock);
        messages.swap(s_messages);
    }
    for (Message& message : messages) {
        if (const auto node = World::Find(message.node)) {
            node->Send(message.method, std::move(message.text), Receiver::Needed);
        } else {
            Log::Error("the host calls {} of {}, which isn't there", message.method, message.node);
        }
    }
}

}  // namespace engine

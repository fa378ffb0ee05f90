/*
 * Stands in for the application around the game view. Each call of the view to its host runs
 * through one function, which may pass a request to the test's server, writes the call down, and
 * returns the answer set for that method. Server replies go back the other way, as a message to
 * the scene manager.
 */
#include "tests/game/HostTest.h"

#include "game/data/JSONElement.h"

using namespace game;

namespace {

// An empty value has no format of its own, so it is told apart by type and written as "none".
std::string ToText(const HostValue& value) {
    return std::visit(
        [](const auto& held) -> std::string {
            if constexpr (std::is_same_v<std::decay_t<decltype(held)>, std::monostate>)
                return "none";
            else
                return fmt::format("{}", held);
        },
        value);
}

}  // namespace

HostTest::HostTest() {
    // Nobody listens there. A game view that runs beside the tests would hear them otherwise.
    answers["getImageBaseUrl"] = std::string("http://127.0.0.1:1/");
    HostBridge::SetHost([this](std::string_view method, const std::vector<HostValue>& arguments) {
        const bool isRequest = method == "sendJsonDataToServer";
        if (m_server && isRequest) AnswerRequest(std::get<std::string>(arguments.at(0)));
        const bool isQuestion = isRequest || method.starts_with("get");
        // Console lines are never noted. Requests and "get" questions are noted only as long as no
        // server is set.
        if (method != "consoleLog" && !(m_server && isQuestion)) {
            std::string list;
            for (const HostValue& argument : arguments) {
                list += (&argument == arguments.data() ? "" : ", ") + ToText(argument);
            }
            m_calls += fmt::format("{}({})\n", method, list);
        }
        const auto answer = answers.find(std::string(method));
        // A method without an answer gets an empty value, which is no error.
        return answer == answers.end() ? HostValue() : answer->second;
    });
}

// The host function holds this object, so it must not outlive it.
HostTest::~HostTest() {
    HostBridge::SetHost(nullptr);
}

void HostTest::AnswerRequest(const std::string& text) {
    const JSONElement envelope(text);
    std::string reply =
        m_server(envelope.getValueString("url"), envelope.getElement("result").ToString());
    if (reply.empty()) return;
    const size_t members = reply.find('{') + 1;
    // The comma is needed only if members follow. With type 3, {} becomes {"_type":"3"} and
    // {"a":1} becomes {"_type":"3","a":1}.
    const bool isEmpty = reply.find_first_not_of(" \n", members) == reply.rfind('}');
    reply.insert(members, fmt::format(R"("_type":"{}"{})", envelope.getValueString("_type"),
                                      isEmpty ? "" : ","));
    HostBridge::Send("SceneManager", "ReceiveJsonDataFromServer", reply);
}

std::string HostTest::TakeCalls() {
    return std::exchange(m_calls, {});
}

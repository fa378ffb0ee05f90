#include "tests/game/HostTest.h"

#include "game/data/JSONElement.h"

using namespace game;

namespace {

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
    HostBridge::SetHost([this](std::string_view method, const std::vector<HostValue>& arguments) {
        const bool isRequest = method == "sendJsonDataToServer";
        if (m_answersRequests && isRequest) {
            const JSONElement envelope(std::get<std::string>(arguments.at(0)));
            HostBridge::Send("SceneManager", "ReceiveJsonDataFromServer",
                             R"({"_type":")" + envelope.getValueString("_type") + "\"}");
        }
        const bool isQuestion = isRequest || method.starts_with("get");
        if (method != "consoleLog" && !(m_answersRequests && isQuestion)) {
            std::string list;
            for (const HostValue& argument : arguments) {
                list += (&argument == arguments.data() ? "" : ", ") + ToText(argument);
            }
            m_calls += fmt::format("{}({})\n", method, list);
        }
        const auto answer = answers.find(std::string(method));
        return answer == answers.end() ? HostValue() : answer->second;
    });
}

HostTest::~HostTest() {
    HostBridge::SetHost(nullptr);
}

std::string HostTest::TakeCalls() {
    return std::exchange(m_calls, {});
}

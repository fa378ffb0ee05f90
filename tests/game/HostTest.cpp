#include "tests/game/HostTest.h"

using namespace engine;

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
        if (method != "consoleLog") {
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

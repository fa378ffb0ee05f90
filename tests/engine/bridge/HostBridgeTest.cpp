/*
 * Checks both directions of the bridge: messages sent to a component wait for the next frame and
 * arrive in order, while calls to the host return its answer at once.
 */
#include "engine/bridge/HostBridge.h"

#include "tests/TestWorld.h"

using namespace engine;

namespace {

class Inbox : public Component {
public:
    METHODS(Inbox, Open)

    void Open(const std::string& text) {
        texts += text;
        // Sends from inside a delivery, to show that such a message isn't handled in the same
        // round.
        if (text == "first") HostBridge::Send("/Inbox", "Open", " third");
    }

    std::string texts;
};
COMPONENT(Inbox)

using HostBridgeTest = WorldTest;

}  // namespace

TEST_F(HostBridgeTest, MessagesArriveInOrderBetweenFrames) {
    const auto& inbox = World::Create("Inbox").Add<Inbox>();
    HostBridge::Send("/Inbox", "Open", "first");
    HostBridge::Send("/Inbox", "Open", " second");
    EXPECT_EQ(inbox.texts, "");
    Frames(1);
    EXPECT_EQ(inbox.texts, "first second") << "an answer to a message waits for the next frame";
    Frames(1);
    EXPECT_EQ(inbox.texts, "first second third");
    // A wrong method or node is logged and not thrown. TakeErrors must fetch both lines, or the
    // fixture fails the test.
    HostBridge::Send("/Inbox", "Close", "");
    HostBridge::Send("/Nobody", "Open", "");
    Frames(1);
    EXPECT_EQ(TakeErrors(),
              "/Inbox: no component has a method Close\n"
              "the host calls Open of /Nobody, which isn't there\n");
}

TEST_F(HostBridgeTest, TextsOfJavaHostsArriveWhole) {
    const auto& inbox = World::Create("Inbox").Add<Inbox>();
    // Java's modified UTF-8 writes an emoji as two surrogates of three bytes each, which have to
    // be joined. The byte FF is never valid in UTF-8 and turns into U+FFFD.
    HostBridge::Send("/Inbox", "Open", "選\xED\xA0\xBD\xED\xB8\x80\xFF手");
    Frames(1);
    EXPECT_EQ(inbox.texts, "選😀\uFFFD手");
}

TEST_F(HostBridgeTest, CallsWithoutHostDoNothing) {
    EXPECT_EQ(HostBridge::CallText("getBaseUrl"), "");
    HostBridge::SetHost([](std::string_view method, const auto& arguments) -> HostValue {
        return std::string(method) + std::get<std::string>(arguments[0]);
    });
    EXPECT_EQ(HostBridge::CallText("get", {std::string("Url")}), "getUrl");
    // The host is set for the whole program, so later tests would still see this one.
    HostBridge::SetHost(nullptr);
}

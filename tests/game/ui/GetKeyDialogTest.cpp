/*
 * Plays through the dialog in which a newly won key gets one of three slots, either by the
 * player's choice or by itself when a slot is empty. The fixture answers every request with an
 * empty object and keeps the arguments of those to "getkey" in sent. The slot handed to the
 * dialog's callback is collected in closed, so both ends of the exchange can be compared.
 */
#include "engine/core/SceneFile.h"
#include "game/app/SceneManager.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/EventWorldGetKeyDialog.h"
#include "tests/game/HostTest.h"
#include "toolkit/AddChild.h"

using namespace game;

namespace {

class GetKeyDialogTest : public HostTest {
protected:
    GetKeyDialogTest() {
        SceneManager::LoadRootScene();
        Frames(4);
        AnswerRequests([this](const std::string& path, const std::string& arguments) {
            if (path.ends_with("getkey")) sent += arguments;
            return "{}";
        });
        Node& node = toolkit::AddChild(*GUIOverlayManager::I()->UIRoot(),
                                       *Template::Load("Batting/EventWorldGetKeyDialog"));
        dialog = node.Get<EventWorldGetKeyDialog>();
    }

    /// Wins a silver key.
    void Show(int first, int second, int third) {
        // Type 0 stands for an empty slot: Show(1, 0, 3) leaves room in the middle one.
        const auto key = [](int type) { return EventWorld::KeyData{type, 10 * type, false}; };
        EventWorld::GetKeyData award;
        award.getKey = key(2);
        award.keyData = {key(first), key(second), key(third)};
        dialog->Show(award, [this](int slot) { closed += fmt::format("{} ", slot); });
        Seconds(1);
    }

    Ref<EventWorldGetKeyDialog> dialog;
    std::string sent, closed;
};

}  // namespace

TEST_F(GetKeyDialogTest, WithAllSlotsFullTheChosenKeyIsReplacedAndTheDialogCloses) {
    Show(1, 3, 1);
    dialog->OnClickOK(nullptr);
    dialog->OnClickSelect(nullptr, 2);
    // Choosing the same slot again takes the choice back, so OK has nothing to send, just as
    // before the first choice.
    dialog->OnClickSelect(nullptr, 2);
    dialog->OnClickOK(nullptr);
    Seconds(1);
    EXPECT_EQ(sent, "") << "nothing is chosen";
    dialog->OnClickSelect(nullptr, 0);
    dialog->OnClickOK(nullptr);
    Seconds(5);
    // The request counts slots from 1 while the dialog and its callback count from 0, so slot 0 is
    // sent as 1.
    EXPECT_NE(sent.find(R"("slot":1)"), std::string::npos) << sent;
    EXPECT_EQ(closed, "0 ");
    EXPECT_FALSE(dialog->bAcicve());
    EXPECT_FALSE(GUIOverlayManager::I()->IsActiveBlockTouch());
}

TEST_F(GetKeyDialogTest, ClosedBeforeTheKeyFliesItStaysClosed) {
    Show(1, 0, 3);
    dialog->OnClickClose(nullptr);
    // Waits long enough for the key's flight to have played, which must not open the dialog again
    // or leave touches blocked. The callback still names slot 1, the empty one.
    Seconds(5);
    EXPECT_EQ(closed, "1 ");
    EXPECT_FALSE(dialog->bAcicve());
    EXPECT_FALSE(GUIOverlayManager::I()->IsActiveBlockTouch());
    EXPECT_EQ(sent, "");
    // Shown again after the early close, the dialog must run its course and end with a Close
    // button that works.
    Show(1, 0, 3);
    Seconds(4);
    EXPECT_TRUE(dialog->Owner().FindDeep("Close")->Get<Button>()->Enabled());
}

/*
 * Plays the shared at-bat for the slot event and shows its rewards. When the at-bat is over, the
 * base scene sends the pitches through DBRequestResult and passes the reply to ShowResult. Debug
 * switches drawn in OnDebugGui set two flags, which Wish reads at the next pitch.
 */
#include "game/events/miracle/atbat/BattingMiracleSlotScene.h"

#include "engine/debug/DebugGui.h"
#include "engine/graphics/Screen.h"
#include "game/app/UtilSystem.h"
#include "game/events/miracle/atbat/MiracleRequests.h"
#include "game/events/miracle/atbat/MiracleSlotBatting_FinishDialog.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(BattingMiracleSlotScene)

ServerAnswer BattingMiracleSlotScene::DBRequestResult() {
    return Ask<DBRequestMiracleSlot_BattingResult>(m_lstResult);
}

Routine BattingMiracleSlotScene::ShowResult(JSONElement reply) {
    // Shared, because the dialog is given the result too while this routine still needs it after
    // the closing.
    const auto result = std::make_shared<MiracleSlotResultData>();
    result->Deserialize(reply);
    const Answer<> closed;
    Dialog<MiracleSlotBatting_FinishDialog>()->Show(GetMiracleHomerunResult(), result,
                                                    result->GetHomerunIncentive(),
                                                    result->GetNextIncentive(), closed);
    co_await closed;
    std::string text;
    if (result->presentIncentives) {
        for (const auto& step : *result->presentIncentives) {
            // All steps go into one text, and only the first reward of each is named. A step
            // without rewards still gets its medal line.
            text += fmt::format("[ffff00]{}枚達成!\n{}[-]\n", step.medal,
                                step.incentives.empty() ? "" : step.incentives.front().text);
        }
    }
    if (!text.empty()) {
        co_await ShowGain("トッボメダル達成報酬", text + "を獲得しました。",
                          result->GetPresentIncentiveURL());
    }
    // The tutorial waits for the windows above and comes only if at least one reel was gained.
    if (result->gainedReel >= 1) co_await Explain(TutorialIds::MIRACLESLOT_GET_ITEM);
}

EBATTING_RESULT BattingMiracleSlotScene::Wish(EBATTING_RESULT eResult) {
    // With both switches on, the home run wins.
    return m_debugHomerun ? EBATTING_RESULT::HOMERUN
           : m_debugHit   ? EBATTING_RESULT::SINGLE_HIT
                          : eResult;
}

void BattingMiracleSlotScene::OnDebugGui() {
    if (!UtilSystem::IsDebug()) return;
    const auto width = static_cast<float>(Screen::Width());
    const auto height = static_cast<float>(Screen::Height());
    const auto drawSwitch = [&](float top, const std::string& label, bool& isOn) {
        // Places are shares of the screen, but the button's height follows the width: at 1000 by
        // 2000, a top of 0.1 gives a button at 700, 200 that is 300 wide and 100 high.
        const DebugGui::Rect place{0.7f * width, top * height, 0.3f * width, 0.1f * width};
        const DebugStyle style{.fontSize = 0.025f * width};
        if (DebugGui::Button(place, label + (isOn ? "有効" : "無効"), style)) isOn = !isOn;
    };
    drawSwitch(0.1f, "強制ホームラン: ", m_debugHomerun);
    drawSwitch(0.3f, "強制ヒット: ", m_debugHit);
}

}  // namespace game

/*
 * Fills the bar over the board and keeps its help button up to date. Setup draws the place of the
 * piece from the current or the previous stage and then calls SetupSOS, which decides between a
 * usable button and a countdown. Two named routines watch the clock and the list of calls, and
 * both lead back to SetupSOS when something has changed. Init must come first, as it supplies the
 * scene and the button's normal colour.
 */
#include "game/events/boardgame/screens/HeaderUI.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "game/events/boardgame/MainScene.h"
#include "game/events/boardgame/dialogs/SosDialogs.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(SugorokuGame::HeaderUI)

}  // namespace game

namespace game::SugorokuGame {

void HeaderUI::Init(SugorokuGame::MainScene& scene) {
    m_MainScene = &scene;
    // Taken before SetupSOS can turn the button grey, or grey would become the normal colour.
    m_sosColour = m_SOSButtonSprite->GetColour();
}

void HeaderUI::Show(bool isPrev) {
    Owner().SetActive(true);
    Setup(isPrev);
}

void HeaderUI::Setup(bool isPrev) {
    const TopData& top = SugorokuGameData::Top();
    const TopStage& stage = isPrev ? top.result.prevStage : top.stage;
    const int position = isPrev ? top.result.prevPosition : top.userData.position;
    m_EndDate->SetText(top.endDate + "まで");
    m_Area->SetSprite(fmt::format("area_{}", stage.stageId));
    ShowSquare(position, stage.totalCount);
    SetupSOS();
}

void HeaderUI::ShowSquare(int position, int count) {
    m_LoopCount->SetText(fmt::format("{} / {}", position, count));
}

int64_t HeaderUI::SecondsToHelp() {
    const TopData& top = SugorokuGameData::Top();
    // The record holds the seconds left when it was loaded, so the time since then is taken off:
    // 300 seconds loaded 40 seconds ago leave 260. The result goes below 0 once the wait is over.
    return top.userData.revengeCoolDownTime - (Date::Now() - top.DeserializeTime());
}

int64_t HeaderUI::CallCount() {
    return std::ranges::count_if(SugorokuGameData::Top().sosList, &TopSos::GoesOn);
}

void HeaderUI::SetupSOS() {
    const TopData& top = SugorokuGameData::Top();
    const bool isWaiting = SecondsToHelp() > 0;
    m_SOSButtonSprite->Owner().SetActive(top.IsOpen());
    m_SOSButtonSprite->SetColour(isWaiting ? Colour::Grey : m_sosColour);
    m_SOSButtonSprite->Owner().Get<Button>()->SetEnabled(!isWaiting);
    const int64_t calls = CallCount();
    m_BadgeCount->SetText(std::to_string(calls));
    m_Badge->Owner().SetActive(top.IsOpen() && !isWaiting && calls > 0);
    // Stopped before each start, so however often SetupSOS is called, one routine of each name
    // runs at most.
    StopRoutines("Calls");
    if (calls > 0) StartRoutine(WatchCalls(), "Calls");
    StopRoutines("CountDown");
    m_CountDown->Owner().SetActive(top.IsOpen() && isWaiting);
    if (isWaiting) StartRoutine(CountDown(), "CountDown");
}

Routine HeaderUI::CountDown() {
    constexpr Vec3 outOfSight{300, 0, 0};
    Node& label = m_CountDown->Owner();
    // The last countdown left the label out of sight, so it has to be brought back.
    label.SetLocalPosition(Vec3(0));
    // 0 is still shown, and the loop ends below it. By then SetupSOS no longer sees a wait and
    // enables the button. 125 seconds read "2:05".
    for (int64_t rest = SecondsToHelp(); rest >= 0; rest = SecondsToHelp()) {
        m_CountDown->SetText(fmt::format("{}:{:02}", rest / 60, rest % 60));
        co_await NextFrame();
    }
    Tween::MoveBy(label, outOfSight, {.easing = Easing::BackIn, .local = true});
    // SetupSOS hides the label, so it must wait until the slide has been seen.
    co_await Seconds(1.2f);
    SetupSOS();
}

/// Until one of them is too late.
Routine HeaderUI::WatchCalls() {
    // The count is captured once at the start, and the lambda compares each later count with it.
    co_await Until([calls = CallCount()] { return CallCount() != calls; });
    SetupSOS();
}

void HeaderUI::OnClickMisc(const Ref<Node>& obj) {
    // The button does nothing while the piece moves or the stage changes, even if it looks
    // enabled.
    if (obj->Name() != "SOSButton" || m_MainScene->GameManager()->IsMoving() ||
        m_MainScene->StageChangeUI()->IsChanging()) {
        return;
    }
    GuiSoundHelper::PlayOKSound();
    Dialog<SOSSelectDialog>()->Show(SugorokuGameData::Top().sosList);
}

}  // namespace game::SugorokuGame

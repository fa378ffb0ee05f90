/*
 * Opens the office in a fixed order: the UI is hidden, the office data and the animation flags are
 * awaited, and only then come footer, music, background and the UI. MainUI reads both results from
 * ManagementData, so it must not be shown earlier.
 */
#include "game/events/owner/season/MainScene.h"

#include "game/app/SoundCalls.h"
#include "game/events/owner/SceneRoot.h"
#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/data/ManagementUtil.h"
#include "game/events/owner/season/MainUI.h"

namespace game::Management {

COMPONENT(Management::MainScene)

namespace {

using enum BackgroundChanger::BackgroundType;

BackgroundChanger::BackgroundType BackgroundOf(const OfficeData& office) {
    const UserEventData& user = office.userEventData;
    // A game day in the season has the dugout, whether or not players can be signed; the contract
    // check decides only on the other days.
    if (user.IsSeasonOn() && !office.Today().IsRest()) return DUGOUT;
    return user.CanPlayerContractWithNum() ? NORMAL_BLUR : TRAINING_ROOM;
}

}  // namespace

void MainScene::Show() {
    SubScene::Show();
    m_MainUI->Owner().SetActive(false);
    StartRoutine(Open());
}

Routine MainScene::Open() {
    co_await ManagementUtil::DBRequestOffice();
    const auto backToTop = [] { SceneRoot::I()->ChangeSubScene(SceneRoot::SUBSCENE::TOP); };
    co_await ManagementUtil::DBRequestAnimationFlag().OrElse(backToTop);
    SceneRoot::ShowFooterUI();
    SoundCalls::PlayBGMById("ManagementMain", 1);
    SceneRoot::I()->Background()->ChangeBackground(BackgroundOf(*ManagementData::officeData));
    m_MainUI->Show();
}

}  // namespace game::Management

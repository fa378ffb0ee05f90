/*
 * Counts game time frame by frame and, at the limit, ends itself, drops the open requests and then
 * runs the callback or shows an error dialog. Init makes the node and sets it going, OnFrame leads
 * to Check, and Reset also serves to end the wait early.
 */
#include "game/app/Application_FreezeChecker.h"

#include "game/app/ErrorDialog.h"
#include "game/app/NetCalls.h"
#include "game/app/OverlayCalls.h"
#include "game/app/SceneManager.h"

namespace game {

COMPONENT(Application_FreezeChecker)

Application_FreezeChecker& Application_FreezeChecker::Init(std::function<void()> callback) {
    auto& checker = World::Create("FreezeChecker").Add<Application_FreezeChecker>();
    checker.Setup(std::move(callback));
    return checker;
}

void Application_FreezeChecker::Setup(std::function<void()> callback) {
    m_cCallback = std::move(callback);
    bEnable = true;
    nSetTime = 0;
}

void Application_FreezeChecker::Reset() {
    bEnable = false;
    nSetTime = 0;
    World::Destroy(&Owner());
}

void Application_FreezeChecker::Check() {
    if (!bEnable || OverlayCalls::IsInformationShown()) return;  // then it waits for the player
    // The frame that reaches the limit only adds its time; the next one acts.
    if (nSetTime < nCountDownTime) {
        nSetTime += Time::Delta();
        return;
    }
    Reset();  // first: the callback may start the next one
    NetCalls::RemoveRequest();
    if (const auto callback = std::exchange(m_cCallback, nullptr)) {
        callback();
        return;
    }
    ErrorDialog::Show("エラーが発生しました。",
                      "アプリケーションでエラーが発生しました。\nお知らせ画面に戻ります。",
                      [](ErrorDialog::End end) {
                          // Looked up when the dialog ends, not when it opens, as the scene
                          // manager may be gone by then.
                          const auto& scenes = SceneManager::I();
                          if (end == ErrorDialog::End::Closed && scenes)
                              scenes->ForceChangeSceneToNews();
                      });
}

}  // namespace game

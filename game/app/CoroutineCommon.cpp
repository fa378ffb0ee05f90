/*
 * Both calls end in a RunAfter routine on one shared host component, not on the caller. Seconds
 * become milliseconds on the way, so 1.5 is passed on as 1500.
 */
#include "game/app/CoroutineCommon.h"

#include "game/app/RunAfter.h"
#include "game/app/SingletonCreateObject.h"

namespace game {

namespace {

class CoroutineHost : public SingletonCreateObject<CoroutineHost> {
protected:
    void OnAwake() override { Create(); }
};
COMPONENT(CoroutineHost)

}  // namespace

void CoroutineCommon::CallWaitForOneFrame(std::function<void()> act) {
    CallWaitForSeconds(0, std::move(act));
}

void CoroutineCommon::CallWaitForSeconds(float seconds, std::function<void()> act) {
    CoroutineHost::I()->StartRoutine(RunAfter(std::move(act), seconds * 1000));
}

}  // namespace game

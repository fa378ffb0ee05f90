#pragma once

#include "game/app/SceneBase.h"
#include "game/app/SceneType.h"
#include "game/events/miracle/replay/MiracleHomerunReplayUI.h"
#include "game/ui/Ask.h"

namespace game {

/// Fetches a challenge of the mascot's events, plays the match before it, and goes on to the
/// at-bat.
class MiracleReplayScene : public SceneBase {
public:
    void onEnterScene() override { StartRoutine(GameStart()); }

    FIELDS(m_cUI)

protected:
    explicit MiracleReplayScene(SceneType atBat) : m_atBat(atBat) {}

    virtual ServerAnswer DBRequestReady() = 0;

private:
    Routine GameStart();

    SceneType m_atBat;
    Need<MiracleHomerunReplayUI> m_cUI;
};

class MiracleHomerunReplayScene : public MiracleReplayScene {
public:
    MiracleHomerunReplayScene() : MiracleReplayScene(SceneType::MIRACLEHOMERUN_BATTING_2016) {}

private:
    ServerAnswer DBRequestReady() override;
};

class MiracleSlotReplayScene : public MiracleReplayScene {
public:
    MiracleSlotReplayScene() : MiracleReplayScene(SceneType::MIRACLESLOT_BATTING) {}

private:
    ServerAnswer DBRequestReady() override;
};

}  // namespace game

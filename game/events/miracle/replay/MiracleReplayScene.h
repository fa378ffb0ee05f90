#pragma once

#include <string>

#include "game/app/SceneBase.h"
#include "game/app/SceneType.h"
#include "game/events/miracle/replay/MiracleHomerunReplayUI.h"
#include "game/net/DBRequest.h"

namespace game {

/// Fetches a challenge of the mascot's events, plays the match before it, and goes on to the
/// at-bat.
class MiracleReplayScene : public SceneBase {
public:
    void onEnterScene() override { DBRequestReady(); }

    void OnRecieveError(int errorId, const std::string& message);

    FIELDS(m_cUI)

protected:
    explicit MiracleReplayScene(SceneType atBat) : m_atBat(atBat) {}

    virtual void DBRequestReady() = 0;
    void GameStart(const std::string& json);

private:
    SceneType m_atBat;
    Need<MiracleHomerunReplayUI> m_cUI;
};

class MiracleHomerunReplayScene : public MiracleReplayScene {
public:
    MiracleHomerunReplayScene() : MiracleReplayScene(SceneType::MIRACLEHOMERUN_BATTING_2016) {}

private:
    void DBRequestReady() override;
};

class MiracleSlotReplayScene : public MiracleReplayScene {
public:
    MiracleSlotReplayScene() : MiracleReplayScene(SceneType::MIRACLESLOT_BATTING) {}

private:
    void DBRequestReady() override;
};

}  // namespace game

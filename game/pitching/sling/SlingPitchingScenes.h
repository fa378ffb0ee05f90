#pragma once

#include "game/app/SceneBase.h"
#include "game/batting/modes/Levelup2016.h"
#include "game/pitching/sling/SlingPitchingData.h"
#include "game/ui/Ask.h"
#include "toolkit/Atlas.h"

namespace game::SlingPitching {

/// Root of a scene in which the player pulls the ball back to pitch: it talks with the server and
/// knows the way back.
class SlingPitchingSceneBase : public SceneBase {
public:
    using Action = std::function<void()>;

    void OnBegin() override;
    void onLeaveScene() override;

    virtual void EndGame() = 0;
    virtual void RetireGame() = 0;  // the player gives up
    /// Sends what the present score says.
    virtual ServerAnswer SendResult() = 0;

    const std::shared_ptr<SlingPitchingData>& Data() const { return m_Data; }

    FIELDS(m_AtlasBatting, m_AtlasDZone, m_AtlasSling)

protected:
    virtual SlingPitchingData::GameType GameType() const = 0;
    void Read(const JSONElement& reply);  // into a new record
    void GameStart(const JSONElement& reply);

    std::shared_ptr<SlingPitchingData> m_Data;

private:
    void LoadedCallBack();

    Ref<Atlas> m_AtlasBatting, m_AtlasDZone, m_AtlasSling;
};

/// A stage of the quest.
class SlingPitchingMatchupScene : public SlingPitchingSceneBase {
public:
    void onEnterScene() override;
    void onLeaveScene() override;

    void EndGame() override;
    void RetireGame() override { StartRoutine(Retire()); }
    ServerAnswer SendResult() override;
    void RetryGame(int itemId) { StartRoutine(SendReady(itemId)); }  // that he pays with
    ServerAnswer LevelUp(Levelup2016::Points points);

    FIELDS_OF(SlingPitchingSceneBase, m_gameType)

protected:
    SlingPitchingData::GameType GameType() const override { return m_gameType; }

private:
    Routine SendReady(int itemId);  // 0 for the first try
    Routine Retire();

    SlingPitchingData::GameType m_gameType = SlingPitchingData::GameType::MISSION;
    bool m_IsSent = false;  // the result of this try
};

/// A square of the board game.
class SlingPitchingSugorokuScene : public SlingPitchingSceneBase {
public:
    void onEnterScene() override;

    void EndGame() override;
    void RetireGame() override {}  // a square can't be left
    ServerAnswer SendResult() override;

protected:
    SlingPitchingData::GameType GameType() const override {
        return SlingPitchingData::GameType::SUGOROKU;
    }

private:
    Routine SendReady();
};

}  // namespace game::SlingPitching

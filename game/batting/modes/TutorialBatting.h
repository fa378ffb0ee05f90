#pragma once

#include "game/app/SceneBase.h"
#include "game/batting/BattingController.h"

namespace game {

/// The first at-bats of a new player: he swings until he hits a home run. Then the scene waits for
/// the host, which opened it from a web page.
class TutorialBattingRoot : public SceneBase {
public:
    void onEnterScene() override;
};

/// Stands beside the root, in place of a BattingManager. Asks the server nothing.
class TutorialBattingController : public BattingController {
public:
    void GameStart(const JSONElement& jsonData) override;
    void GameSetup(const JSONElement& jsonData) override;
    int GetBallSpeed() override { return DrawSpeed(1); }
    int GetChangeUpBallSpeed() override { return DrawSpeed(0.2f); }
    void PostBattingResult(BattingResult result, BattedBallDirection direction) override;
    void CloseToBackUrl() override {}

    // Never called here: they throw.
    void OnPostedBattingData(const std::string& reply) override;
    void PostUseItem(int itemId) override;
    void OnPostedUseItem(const std::string& reply) override;
    void Grow(GrowType type) override;
    void OnGrew(const std::string& reply) override;

protected:
    void Initialize() override;

private:
    void FindActors();
    void ShowTutorialResult(BattingResult result);
    static int DrawSpeed(float part);  // of the spread
};

}  // namespace game

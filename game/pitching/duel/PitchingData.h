#pragma once

#include <memory>
#include <optional>

#include "game/pitching/duel/PitchingCalculator.h"
#include "game/pitching/duel/PitchingStage.h"
#include "game/play/ball/PitchingParam.h"
#include "game/play/players/CatcherParam.h"

namespace game {

/// How each type flies.
struct PitchingData {
    void Deserialize(const JSONElement& elem);
    /// The first entry when it has none of that type; null when it has none at all.
    const PitchingParam* Find(PitchType type) const;

    FIELDS(pitchingParams)

    std::vector<PitchingParam> pitchingParams;
};

/// What the server tells a pitching game: the player's pitchers, the computer's batters, and
/// numbers in place of the scene's own.
struct PitchingDataBase : BattingData2016::BaseData {
    void Deserialize(const JSONElement& elem) override;

    /// Somebody of the club when the server sent nobody. Shared: the present one is told by who he
    /// is.
    std::vector<std::shared_ptr<BatterParam>> Batters(int teamId) const;
    std::vector<std::shared_ptr<PitcherParam>> Pitchers() const;

    std::vector<std::shared_ptr<PitcherParam>> pitchers;  // the first one starts
    std::optional<CatcherParam> catcher;
    std::optional<PitchingData> ballData;
    std::shared_ptr<PitchingCalculator> ruleData;
    int batterTeamId = 0;  // 0: not given

protected:
    void ReadPlayers(const JSONElement& players) override;
};

struct PitchingNormalData : PitchingDataBase {
    void Deserialize(const JSONElement& elem) override;

    std::shared_ptr<PitchingStage> playData = std::make_shared<PitchingStage>();
};

}  // namespace game

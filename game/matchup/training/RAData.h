#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "game/cards/data/PlayerInfo.h"
#include "game/data/JSONElement.h"
#include "game/matchup/RATrainingMenu.h"
#include "game/matchup/training/RarityMaxLevels.h"

/// The cards that the quest's spirits train.
namespace game::MatchupData {

struct UserData {
    FIELDS(spirits, selectedUCId)

    int64_t spirits = 0;
    std::string selectedUCId;  // the card that is trained
};

/// A further level: what it costs to leave it, and the card's parameters there.
struct RALevelup {
    FIELDS(level, requireSpirits, param1, param2, param3)

    int level = 0;
    int requireSpirits = 0;
    int param1 = 0, param2 = 0, param3 = 0;
};

/// How far the reinforcements of a card are. The server may leave some out.
struct Traininglist {
    using TrainigType = RATrainingStep;

    void Deserialize(const JSONElement& element);

    std::optional<TrainigType> limitBreak;  // SP
    std::optional<TrainigType> grade;
    std::optional<TrainigType> awakening;  // goes on where SP ends
    std::optional<TrainigType> ability;
    std::optional<TrainigType> servant;  // what its support cards add
};

struct RAPlayer {
    FIELDS(imgPathList)

    void Deserialize(const JSONElement& element);
    void DeserializeLvelUp(const JSONElement& element);
    void DeserializeTraininglist(const JSONElement& element);
    /// After so many more levels; null past the end of the table.
    const RALevelup* LevelAfter(int levels) const;

    std::shared_ptr<PlayerInfo> playerInfo;
    std::vector<RALevelup> statusMap;  // from the present level on
    Traininglist traininglist;
    std::vector<std::string> imgPathList;  // his pictures after each rise in rarity
};

struct RAData {
    FIELDS(raSeason, questVersion)

    /// Known cards take over the new values, and keep their tables.
    void Deserialize(const JSONElement& element);
    /// Null without cards. A selection that is no card makes the first one the selected.
    RAPlayer* GetRASelected();
    RAPlayer* GetRADataById(const std::string& cid);  // of the master card

    const char* roadToSpriteName() const;

    UserData user;
    std::vector<std::shared_ptr<RAPlayer>> lstRA;
    RarityMaxLevels rarityRankToMaxLevel;
    int raSeason = 0;
    int questVersion = 0;
};

}  // namespace game::MatchupData

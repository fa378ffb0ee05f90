#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/events/raid/RaidBoss.h"

/// The bosses that the player has fought.
namespace game::Raid {

/// A boss of the past, with those who stood out. They are none unless the reply has them.
struct RecordDetailBoss : Boss {
    FIELDS_OF(Boss, finishAt, mvpAttack, mvpRanking, finishAttack, finishRanking)

    void Deserialize(const JSONElement& elem);

    std::string finishAt;
    std::shared_ptr<PlayerData> mvp;
    int64_t mvpAttack = 0;  // points
    int mvpRanking = 0;
    std::shared_ptr<PlayerData> finish;  // had the last hit
    int64_t finishAttack = 0;
    int finishRanking = 0;
};

struct RecordRanking {
    FIELDS(point, user)

    int64_t point = 0;
    std::shared_ptr<PlayerData> user;
};

/// What the player did against a boss, and all who fought him, best first.
struct RecordDetail {
    FIELDS(attack, ranking)

    void Deserialize(const JSONElement& elem);
    /// Only `list`; a reply without one leaves it as it was.
    void DeserializeRanking(const JSONElement& elem);

    int64_t attack = 0;  // points
    int ranking = 0;
    RecordDetailBoss boss;
    std::vector<RecordRanking> list;
};

struct RecordTopData {
    void Deserialize(const JSONElement& elem);
    /// None for a boss that isn't in the list.
    RecordDetail* GetDetail(int nBossId);

    std::vector<RecordDetail> list;
};

}  // namespace game::Raid

#pragma once

#include <memory>
#include <string>

#include "game/batting/modes/HitScore.h"
#include "game/net/CommonData.h"
#include "game/play/players/BatterParam.h"
#include "game/play/players/PitcherParam.h"

namespace game {
enum class GlobeId : int;
}

namespace game::Raid {

/// The boss as a pitcher.
struct QuestBoss {
    FIELDS(bS, rS, rank, isGloriousZone, leagueComboBonus)

    std::shared_ptr<PitcherParam> pitcher;
    int bS = 100, rS = 30;  // km/h: the slowest pitch, and the spread above it
    int rank = 1;           // stars
    bool isGloriousZone = false;
    int bossRarityRank = 0;
    float leagueComboBonus = 0;  // percent
};

struct EventRaid {
    FIELDS(bossHp, starRushId)

    bool IsStarRush() const { return starRushId > 0; }

    int bossHp = 0;  // percent
    int starRushId = 0;
};

/// An attack on the raid boss: what the server says of it.
struct RaidData : HitScore {
    // Handed over by the raid's top screen, for the next attack.
    static inline bool reStart = false;
    static inline int useEnergy = 0;
    static inline float pointReturn = 0, memberBonus = 0, leagueCombo = 0;  // percent

    void Deserialize(const JSONElement& elem);
    int GetAddScore(int nResult, bool bCombo) const {
        return ScoreOf(nResult, bCombo ? comboCount : 0);
    }
    game::GlobeId GetGlobeId() const { return static_cast<game::GlobeId>(globe); }

    FIELDS(hSeed, globe, stadiumId, resultUrl, baseScore, comboCount, questBoss, eventRaid)

    std::string hSeed;
    CommonData::User user;
    std::shared_ptr<BatterParam> batter;
    int globe = -1;
    int stadiumId = -1;
    std::string resultUrl;
    int comboCount = 0;
    QuestBoss questBoss;
    EventRaid eventRaid;
};

}  // namespace game::Raid

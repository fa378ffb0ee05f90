#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/data/PlayerName.h"
#include "game/net/CommonData.h"
#include "game/play/players/PitcherParam.h"

namespace game::Raid {

using LeaderChara = CommonData::LeaderChara;

ENUM(RAID_RANK, DIAMOND_ACE = 5)

/// Another player of the event.
struct PlayerData {
    FIELDS(id, name, lv, team, maxAtk, leaderChara)

    /// None below a key that the reply lacks.
    static std::shared_ptr<PlayerData> Read(const JSONElement& elem, std::string_view key);
    /// Empty when his leader is unknown.
    std::string GetThumbnailUrl() const {
        return leaderChara ? leaderChara->GetThumbnailUrl() : "";
    }

    int64_t id = 0;
    PlayerName name;
    int lv = 0;
    int team = 0;
    int64_t maxAtk = 0;
    std::shared_ptr<LeaderChara> leaderChara;
};

/// A boss that many players fight. What a reply lacks stays as it was.
struct Boss {
    FIELDS(id, starRushId, rank, status, maxHp, currentHp, count, imgPathNoFrame, imgPathThumb,
           encountAt, expireAt, encountAttack, encountRanking, isGloriousZone, isGloriousRare)

    void Deserialize(const JSONElement& elem);

    bool IsStarRush() const { return starRushId > 0; }
    bool IsTotaling() const { return status == 11 || status == 12; }
    /// The share of his strength that `hp` is; all for a boss without any.
    float Life(int64_t hp) const;
    bool IsDiamondAce() const { return rank == static_cast<int>(RAID_RANK::DIAMOND_ACE); }
    std::string Name() const { return chara ? chara->Name() : ""; }
    /// Of his card, without its frame; empty when that is unknown.
    std::string PictureUrl() const;

    int id = 0;
    int starRushId = 0;  // above 0: he belongs to a rush
    int rank = 0;        // stars
    int status = 0;
    int64_t maxHp = 0, currentHp = 0;
    int count = 0;                             // of those who fight him
    std::string imgPathNoFrame, imgPathThumb;  // on the image server
    std::string encountAt, expireAt;           // local times
    int64_t encountAttack = 0;                 // points of who found him
    int encountRanking = 0;
    bool isGloriousZone = false;
    bool isGloriousRare = false;
    int m_BossRarityRank = 0;             // of his card
    std::shared_ptr<PlayerData> encount;  // found him
    std::shared_ptr<PitcherParam> chara;

protected:
    /// What Deserialize reads beside plain fields.
    void ReadDetail(const JSONElement& elem);
};

/// Another player's call for help.
struct RaidInvite : Boss {
    FIELDS_OF(Boss, type, inviteId)

    static constexpr int FRIEND = 1, LEAGUE = 2;  // types

    void Deserialize(const JSONElement& elem);

    std::shared_ptr<PlayerData> from;
    int type = 0;
    int64_t inviteId = 0;
};

struct RaidInviteList {
    FIELDS(ver)

    void Deserialize(const JSONElement& elem);

    std::string ver;
    std::vector<RaidInvite> inviteList;
};

}  // namespace game::Raid

#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "game/app/CardPictures.h"
#include "game/play/players/BatterParam.h"
#include "game/play/players/PitcherParam.h"

namespace game::Playback {

/// A player of a match on the 3D field.
struct PlayerData {
    virtual ~PlayerData() = default;

    operator CardIdentity() const { return {IdStr, std::to_string(Season), TeamId, PV}; }
    void SetFullName(const std::string& name);
    static bool IsPitcher(int position) { return position >= 11 && position <= 13; }

    int BattingOrder = 0;  // his key in the line-up
    int Position = 1;      // as the server counts
    int Season = 0;
    int TeamId = 0;
    std::string IdStr;
    std::vector<int> ParamList;  // three, with what support cards add
    int PV = 0;                  // version of the photo
    std::string Rarity;
    std::string FullName, FamilyName;
    std::string UniformNumberStr;
};

struct BatterData : PlayerData {
    std::optional<BatterParam> Param;
};

struct PitcherData : PlayerData {
    int RangeSpeed = 5, BaseSpeed = 90;  // km/h
    std::optional<PitcherParam> Param;
};

struct PlayerDataFactory {
    static std::shared_ptr<PlayerData> Create(int position);
};

/// Whose team it is.
struct BattleUserData {
    int Id = 0;
};

}  // namespace game::Playback

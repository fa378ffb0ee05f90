#pragma once

#include <array>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "game/data/JSONElement.h"
#include "game/data/PlayerName.h"
#include "game/playback/battle/MatchProgress.h"
#include "game/playback/battle/PlayerData.h"

namespace game::Playback {

/// Half an inning.
struct InningResult {
    std::vector<BattingResult> BattingResultList;
    bool IsNoAttack = false;  // it wasn't played

    static InningResult CreateEmptyInning();
    void Dump() const;
};

struct TeamData {
    /// None for a key without a player.
    std::shared_ptr<const PlayerData> Player(int key) const;

    int Id = 0;  // the club
    PlayerName Name;
    int Prefecture = 0;
    BattleUserData User;
    int Side = 2;
    std::map<int, std::shared_ptr<PlayerData>> PlayerDict;  // 1 to 9: the batting order
    std::map<int, int> InningToPitcherDict;                 // keys of the line-up
};

/// The match that the 3D field plays back, with all that the boot document says of it. There is one
/// at a time: it stays while the player bats in another scene.
class MatchResult {
public:
    struct BattleEvent {
        std::string LimitText, ImageURL;
    };
    using Player = std::shared_ptr<const PlayerData>;

    static constexpr int Innings = 9;
    static constexpr int Total = 9;  // in Scores, behind the innings

    /// From boot parameters. What they lack counts as an inning that wasn't played.
    static std::shared_ptr<MatchResult> InitWithParam(const JSONElement& param);
    /// Another match in the same surroundings.
    static std::shared_ptr<MatchResult> InitWithBattleData(const JSONElement& param);
    static const std::shared_ptr<MatchResult>& GetData() { return s_instance; }
    static void Destroy();

    int OpponentOffenceOrder() const { return MyOffenceOrder == 0 ? 1 : 0; }
    const InningResult& GetInningResult(int inning, int topBottom) const;
    const InningResult& GetCurrentInningResult() const {
        return GetInningResult(Progress.Inning, Progress.TopBottom);
    }
    /// The first is 1. Null when there is no such one.
    const BattingResult* GetBattingResult(int inning, int topBottom, int batterCount) const;
    const TeamData& GetOffencingTeamData() const { return TeamDataList[Progress.TopBottom]; }
    const TeamData& GetDeffencingTeamData() const { return TeamDataList[1 - Progress.TopBottom]; }
    std::shared_ptr<const BatterData> GetCurrentBatter() const;
    /// Of the side in the field. An inning without an entry has the last known pitcher.
    std::shared_ptr<const PitcherData> GetCurrentPitcher() const;
    Player GetCurrentPitcher(int side) const;  // none for an inning without an entry
    /// Who duels for that side.
    Player GetPlayerDataByAbility(const AbilityData& ability, int side) const;
    void Dump() const;

    std::vector<InningResult> InningDataListTop, InningDataListBottom;
    MatchProgress Progress;
    std::array<TeamData, 2> TeamDataList;
    std::array<std::array<int, 10>, 2> Scores{};  // by side
    int MyOffenceOrder = 1;                       // the user's side
    std::string BattingURL, BattleStatusId;
    int ClassLevel = 0, StadiumId = 0, ShowChance = 0;
    std::optional<BattleEvent> EventStatus;

private:
    static inline std::shared_ptr<MatchResult> s_instance;
};

}  // namespace game::Playback

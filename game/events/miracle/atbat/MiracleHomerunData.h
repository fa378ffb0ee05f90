#pragma once

#include <array>
#include <deque>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "game/pennant/PennantData.h"
#include "game/play/players/BatterParam.h"
#include "game/playback/Lineup.h"

namespace game {

namespace TOBBO_EVENT {

/// How an at-bat of the mascot's events has ended. Sprites are named by these numbers.
enum class MIRACLEHOMERUN_RESULT : int {
    NONE,
    FAILURE,
    SUCCESS,
    GRADE_SUCCESS,  // a home run in a challenge of three stars
    RAREVOVE_BONDA,
    RAREVOVE_YUKI
};

}  // namespace TOBBO_EVENT

/// A challenge of the mascot's events: the player's fourth batter meets the opponent's pitcher. The
/// replay reads it from the server, the at-bat behind it plays it.
struct MiracleHomerunData {
    using Incentive = Baseball::Pennant::Incentive;
    using Team = std::map<int, Baseball::Pennant::Lineup>;

    INNER_ENUM(SeasonEffectType, NONE, SNOW, SAKURA)

    struct PitcherSetting {
        FIELDS(ballSpeedMin, ballSpeedMax)
        int ballSpeedMin = 0, ballSpeedMax = 0;  // km/h
    };

    /// What the at-bat has brought.
    struct MiracleHomerunBattingResult {
        FIELDS(rarevoveIncentives, battleIncentives, nextIncentiveMedal, totalMedal)

        void Deserialize(const JSONElement& reply);

        // The texts of the finish dialog

        std::string GetHomerunIncentive() const;
        std::string GetNextIncentive() const;

        /// The next of the reached milestones, each of them once.
        std::optional<PennantMedalIncentive> GetMedalIndentive();

        std::string rarevoveIncentives;  // of a collaboration
        std::string battleIncentives;    // of the match itself
        std::vector<Incentive> homurunIncentives;
        std::deque<PennantMedalIncentive> medalIncentives;  // for numbers of medals now reached
        int nextIncentiveMedal = 0;                         // still missing for the next ones
        std::vector<Incentive> nextIncentives;
        int totalMedal = 0;
    };

    static constexpr int PitcherKey = 12;

    /// What the reply leaves out of a second challenge stays that of the first.
    static std::shared_ptr<MiracleHomerunData> Create(const JSONElement& element);
    static void Destroy() { instance = nullptr; }

    /// Both teams are complete: otherwise there is nothing to show or to play.
    bool IsComplete() const;
    int GetGlobeId() const { return globe; }

    /// Strikes of the at-bat under way, kept on the device: leaving doesn't wipe them out.
    static int StrikeCount();
    static void SetStrikeCount(int count);

    static inline std::shared_ptr<MiracleHomerunData> instance;

    FIELDS(star, medalNum, climax, rainbow, rarevoveCutinType, stadiumId, globe, seasonEffectType)

    int star = 0;
    int medalNum = 0;
    bool climax = false;
    bool rainbow = false;  // the ball and the panel
    int rarevoveCutinType = 0;
    std::vector<Incentive> homurunIncentives;  // for a home run
    std::array<Team, 2> lineup;  // the opponent's, the player's: batters from 1 on, and the pitcher
    PitcherSetting pitcherSetting;
    std::shared_ptr<BatterParam> batter;
    std::shared_ptr<PitcherParam> pitcher;
    int stadiumId = -1;
    int globe = -1;
    int seasonEffectType = 0;

private:
    void Read(const JSONElement& element);
    void ReadTeams(const JSONElement& event);
};

}  // namespace game

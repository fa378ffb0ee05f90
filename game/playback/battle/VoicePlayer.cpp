/*
 * Chooses and plays the spoken comment on a duel between two players. Play asks FindVoice for a
 * voice number, which gathers both players, the result and the runners into a Duel and lets the
 * ability decide which of its methods answers. Those go from the special case to the general one
 * and mostly end in a random pick, so the same duel can sound different each time. An empty string
 * means silence and travels back to Play, which logs it.
 */
#include "game/playback/battle/VoicePlayer.h"

#include <algorithm>
#include <initializer_list>

#include "engine/data/Random.h"
#include "game/app/Debug.h"
#include "game/app/SoundCalls.h"
#include "game/playback/battle/AbilitySmallContoller.h"

namespace game::Playback {

COMPONENT(VoicePlayer)

using CommonDef::AbilityId;
using CommonDef::ResultType;

namespace {

constexpr int ThirdBaseman = 3, CatcherPosition = 4, CloserPosition = 13;  // as the server counts
constexpr int FirstBit = 1, ScoringBits = 6;

// The list must not be empty, as there would be no valid index to pick.
std::string OneOf(std::initializer_list<int> voices) {
    return std::to_string(voices.begin()[Random::Range(0, static_cast<int>(voices.size()))]);
}

/// A duel, and what came of it.
struct Duel {
    // The references point to data that FindVoice holds, so a Duel must not outlive that call.
    const MatchResult& match;
    const PlayerData &my, &opponent;
    ResultType result;
    int runners;

    // Tests the bits 2 and 4 and leaves out first base: runners 5 gives 4 and counts, runners 1
    // gives 0 and doesn't.
    bool InScoringPosition() const { return runners & ScoringBits; }

    std::string RunnerVoice() const {
        if (opponent.Position == CatcherPosition) return "15";
        const bool isLong = result == ResultType::TwoBaseHit || result == ResultType::ThreeBaseHit;
        return isLong ? "20" : OneOf({17, 19, 22});
    }
    std::string BatterVoice() const {
        if (result == ResultType::ThreeBaseHit) return "6";
        if (result == ResultType::TwoBaseHit) return "5";
        return result == ResultType::Homerun ? OneOf({7, 12, 13}) : OneOf({10, 11});
    }
    std::string PitcherVoice() const {
        // Comes before the other cases, so runners in scoring position outweigh both the closer's
        // line and the pitcher's strongest value.
        if (InScoringPosition()) return "47";
        const MatchProgress& before = match.Progress;  // it counts a play when this one is over
        // Two batters and two outs before this play, and now another out: three batters, three
        // outs.
        const bool isCleanInning = before.BatterCountInThisInning == 2 && before.OutCount == 2 &&
                                   result == ResultType::Out;
        if (isCleanInning && my.Position == CloserPosition) return "42";
        switch (VoicePlayer::GetHighestParamIndex(my)) {
            case 0:
                return OneOf({44, 46});
            case 1:
                return "48";
            case 2:
                return "45";
            default:
                return OneOf({39, 40, 41, 43});
        }
    }
    std::string OutfielderVoice() const {
        return InScoringPosition() ? "26" : OneOf({32, 33, 27, 28});
    }
    std::string InfielderVoice() const {
        // The runners are read from the play before, because a double play can take the runner off
        // first base.
        const int runnersBefore = match.Progress.PrevBattingResult().RunnersFlag;
        const bool isDoublePlay = result == ResultType::DoublePlay && runnersBefore & FirstBit;
        if (my.Position == ThirdBaseman && isDoublePlay) return "24";
        return OneOf({25, 30, 31, 27, 28});
    }
    std::string CatcherVoice() const {
        return InScoringPosition() ? "26" : OneOf({39, 40, 41, 43, 47});
    }
};

}  // namespace

int VoicePlayer::GetHighestParamIndex(const PlayerData& player) {
    const auto& values = player.ParamList;
    // On a tie the earlier index wins: 50, 70, 70 gives 1, and the pitcher says "48". An empty
    // list, or one without a value above zero, gives 0.
    const auto highest = std::ranges::max_element(values);
    const bool isAny = highest != values.end() && *highest > 0;
    return isAny ? static_cast<int>(highest - values.begin()) : 0;
}

std::string VoicePlayer::FindVoice(const MatchResult& match, const AbilityData& ability) {
    const auto my = match.GetPlayerDataByAbility(ability, match.MyOffenceOrder);
    const auto opponent = match.GetPlayerDataByAbility(ability, match.OpponentOffenceOrder());
    if (!my || !opponent) return "";
    const BattingResult& play = match.Progress.CurrentBattingResult();
    const Duel duel{match, *my, *opponent, play.Result, play.RunnersFlag};
    const bool isWon = AbilitySmallContoller::IsMyWinInAbility(ability);
    switch (ability.Id) {
        case AbilityId::Lucky7:
        case AbilityId::Batter1:
        case AbilityId::Batter2:
        case AbilityId::Batter3:
            // A lost batter's ability gives the word to the pitcher, and the pitcher's abilities
            // below mirror this. Runner and fielders speak whether the duel is won or not.
            return isWon ? duel.BatterVoice() : duel.PitcherVoice();
        case AbilityId::Pitcher1:
        case AbilityId::Pitcher2:
        case AbilityId::Pitcher3:
            return isWon ? duel.PitcherVoice() : duel.BatterVoice();
        case AbilityId::Runner:
            return duel.RunnerVoice();
        case AbilityId::Outfielder:
            return duel.OutfielderVoice();
        case AbilityId::Infielder:
            return duel.InfielderVoice();
        case AbilityId::Catcher:
            return duel.CatcherVoice();
        case AbilityId::Undefined:
            break;
    }
    return "";
}

void VoicePlayer::Play(const AbilityData& ability) {
    // A match result must be there already, since it is dereferenced unchecked.
    const std::string voice = FindVoice(*MatchResult::GetData(), ability);
    // Also empty when one of the two players wasn't found, not just for an ability without a
    // voice.
    if (voice.empty()) {
        return Debug::LogWarning("voice file does not defined for this ability id. id : {}",
                                 ToText(ability.Id));
    }
    Debug::Log("play voice : {}", voice);
    SoundCalls::RestartSE("commentary_" + voice);
}

}  // namespace game::Playback

#pragma once

#include <string>

#include "game/playback/battle/MatchResult.h"

namespace game::Playback {

/// The commentary on a duel: a voice that fits ability, result and runners.
class VoicePlayer : public Component {
public:
    void Play(const AbilityData& ability);

    /// Of the sound "commentary_…"; empty when nobody speaks of that ability.
    static std::string FindVoice(const MatchResult& match, const AbilityData& ability);
    /// The first of the largest.
    static int GetHighestParamIndex(const PlayerData& player);
};

}  // namespace game::Playback

#pragma once

#include <array>
#include <string>

#include "game/Game.h"

namespace game {

/// The sounds of the quest map by what they mean.
class MatchUpSound {
public:
    INNER_ENUM(SeID, NONE = 0, DEFAULT_BUTTON_CLICK, BACK_AND_CLOSE, APPROACH_TO_STADIUM, GET_STAR,
               GET_MEDAL, UNLOCK_BOSS, DEFAULT_BUTTON_TOUCH_BEGIN, DEFAULT_BUTTON_TOUCH_END, MAX)
    INNER_ENUM(BgmID, MATCHUP_MAP = 0, MAX)

    struct SeInfo {
        SeID m_id;
        std::string m_key;  // of the sound manager; empty: silence
    };
    struct BgmInfo {
        BgmID m_id;
        std::string m_key;
    };
    static const std::array<SeInfo, static_cast<size_t>(SeID::MAX)> m_seInfos;
    static const std::array<BgmInfo, static_cast<size_t>(BgmID::MAX)> m_bgmInfos;

    static void playSe(SeID id);
};

}  // namespace game

/*
 * Ties the sounds of the quest map to keys of the sound manager and plays the effects among them.
 */
#include "game/matchup/MatchUpSound.h"

#include "game/app/SoundCalls.h"

namespace game {

// playSe finds a row by its position, not by m_id, so the rows must keep the order of SeID:
// GET_STAR is 4 and takes the fifth.
const std::array<MatchUpSound::SeInfo, static_cast<size_t>(MatchUpSound::SeID::MAX)>
    MatchUpSound::m_seInfos{{
        {SeID::NONE, ""},
        {SeID::DEFAULT_BUTTON_CLICK, "08_take01"},
        {SeID::BACK_AND_CLOSE, "09_take01"},
        {SeID::APPROACH_TO_STADIUM, "10_take02"},
        {SeID::GET_STAR, "25"},
        {SeID::GET_MEDAL, "25"},
        {SeID::UNLOCK_BOSS, "05_take01"},
        {SeID::DEFAULT_BUTTON_TOUCH_BEGIN, ""},
        {SeID::DEFAULT_BUTTON_TOUCH_END, ""},
    }};

const std::array<MatchUpSound::BgmInfo, static_cast<size_t>(MatchUpSound::BgmID::MAX)>
    MatchUpSound::m_bgmInfos{{{BgmID::MATCHUP_MAP, "bgm_stadium_select"}}};

void MatchUpSound::playSe(SeID id) {
    const std::string& key = m_seInfos.at(static_cast<size_t>(id)).m_key;
    if (!key.empty()) SoundCalls::PlaySE(key, 1);
}

}  // namespace game

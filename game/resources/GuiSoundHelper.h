/*
 * Declares the ids of the interface sounds, the table that maps them to keys and the calls that
 * play them.
 */
#pragma once

#include <array>
#include <string_view>

#include "game/Game.h"

namespace game {

/// The sounds of buttons and messages.
class GuiSoundHelper {
public:
    // The values run from 0 without gaps because they index SE_INFO_TABLE. A new id goes before
    // MAX, with its row at the same place in the table; a row left out at the end would have an
    // empty key.
    INNER_ENUM(SeId, BUTTON_OK = 0, BUTTON_YES, BUTTON_NO, BUTTON_CLOSE, BUTTON_RETURN,
               BUTTON_RECOVER, BUTTON_AUTO, BUTTON_STAMINA, BUTTON_RESET, BUTTON_COST,
               BUTTON_CONTINUE, BUTTON_SKIP, BUTTON_BATTING_BACK, BUTTON_PAUSE, PLAYBALL, CHEER_1,
               CHEER_2, CHEER_3, CHEER_4, CHEER_5, CHEER_6, HIT_TARGET, GET_REWARD, FLASH,
               SUBDUGOUT_CHARA_CHANGE, WEB_SE_8, WEB_SE_13, WEB_SE_16, WEB_SE_17, WEB_SE_23,
               WEB_SE_26, WEB_SE_28, WEB_SE_38, WEB_SE_59, WEB_SE_63, WEB_SE_64, WEB_SE_65,
               COMMENTARY_2, COMMENTARY_3, COMMENTARY_4, COMMENTARY_5, COMMENTARY_13, PP_YES, PP_NO,
               MAX)

    struct SeInfo {
        SeId m_id;
        std::string_view m_key;  // of the sound manager; empty: silence
    };
    static const std::array<SeInfo, static_cast<size_t>(SeId::MAX)> SE_INFO_TABLE;

    /// The answer names this play for SoundManager::StopSE; 0: nothing plays.
    static int playSe(SeId seid, float volumeRatio = 1, float fadeTime = 0);
    static void PlayOKSound();
    static void PlayNoSound();

private:
    // Static, so all callers share the one last OK sound.
    static inline int nOKSoundHandle = 0;
    static inline int nNoSoundHandle = 0;
};

}  // namespace game

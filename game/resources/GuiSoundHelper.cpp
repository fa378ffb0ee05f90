/*
 * Turns a SeId into a key of the sound manager and plays it. playSe looks the key up by position
 * in SE_INFO_TABLE and returns a handle. The OK and No buttons keep theirs, so that a new press
 * cuts off the previous sound of the same kind.
 */
#include "game/resources/GuiSoundHelper.h"

#include "game/app/App.h"
#include "game/resources/SoundManager.h"

namespace game {

// In the order of SeId.
constexpr std::array<GuiSoundHelper::SeInfo, static_cast<size_t>(GuiSoundHelper::SeId::MAX)>
    GuiSoundHelper::SE_INFO_TABLE{{
        {SeId::BUTTON_OK, "08_take01"},
        {SeId::BUTTON_YES, "08_take01"},
        {SeId::BUTTON_NO, "09_take01"},
        {SeId::BUTTON_CLOSE, "08_take01"},
        {SeId::BUTTON_RETURN, "09_take01"},
        {SeId::BUTTON_RECOVER, "08_take01"},
        {SeId::BUTTON_AUTO, "7"},
        {SeId::BUTTON_STAMINA, "7"},
        {SeId::BUTTON_RESET, "9"},
        {SeId::BUTTON_COST, "7"},
        {SeId::BUTTON_CONTINUE, "08_take01"},
        {SeId::BUTTON_SKIP, ""},
        {SeId::BUTTON_BATTING_BACK, "09_take01"},
        {SeId::BUTTON_PAUSE, "08_take01"},
        {SeId::PLAYBALL, "35"},
        {SeId::CHEER_1, "36"},
        {SeId::CHEER_2, "49"},
        {SeId::CHEER_3, "60"},
        {SeId::CHEER_4, "61"},
        {SeId::CHEER_5, "62"},
        {SeId::CHEER_6, "66"},
        {SeId::HIT_TARGET, "HitTarget"},
        {SeId::GET_REWARD, "32"},
        {SeId::FLASH, "22"},
        {SeId::SUBDUGOUT_CHARA_CHANGE, "change_se"},
        {SeId::WEB_SE_8, "8"},
        {SeId::WEB_SE_13, "13"},
        {SeId::WEB_SE_16, "16"},
        {SeId::WEB_SE_17, "17"},
        {SeId::WEB_SE_23, "23"},
        {SeId::WEB_SE_26, "26"},
        {SeId::WEB_SE_28, "28"},
        {SeId::WEB_SE_38, "38"},
        {SeId::WEB_SE_59, "59"},
        {SeId::WEB_SE_63, "63"},
        {SeId::WEB_SE_64, "64"},
        {SeId::WEB_SE_65, "65"},
        {SeId::COMMENTARY_2, "commentary_2"},
        {SeId::COMMENTARY_3, "commentary_3"},
        {SeId::COMMENTARY_4, "commentary_4"},
        {SeId::COMMENTARY_5, "commentary_5"},
        {SeId::COMMENTARY_13, "commentary_13"},
        {SeId::PP_YES, "S121-1123"},
        {SeId::PP_NO, "S121-1105"},
    }};

int GuiSoundHelper::playSe(SeId seid, float volumeRatio, float fadeTime) {
    // The id's value is the row number: BUTTON_NO is 2 and takes the third row, "09_take01". The
    // row's m_id isn't compared, so a row out of place would play the wrong sound. MAX itself
    // makes at() throw.
    const std::string_view key = SE_INFO_TABLE.at(static_cast<size_t>(seid)).m_key;
    const auto& sound = App::Sound();
    // Nothing to play or nobody to play it gives 0, which PlayOKSound and PlayNoSound later read
    // as nothing to stop.
    if (key.empty() || !sound) return 0;
    return sound->PlaySE(std::string(key), volumeRatio, fadeTime, 1);
}

void GuiSoundHelper::PlayOKSound() {
    if (nOKSoundHandle != 0) App::Sound()->StopSE(nOKSoundHandle, 0);
    nOKSoundHandle = playSe(SeId::BUTTON_OK);
}

void GuiSoundHelper::PlayNoSound() {
    // This handle is apart from the OK sound's, so neither button silences the other.
    if (nNoSoundHandle != 0) App::Sound()->StopSE(nNoSoundHandle, 0);
    nNoSoundHandle = playSe(SeId::BUTTON_NO);
}

}  // namespace game

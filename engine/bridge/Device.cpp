/*
 * Asks SDL for the preferred language and for rumble on the first haptic device, which is opened
 * on first use.
 */
#include "engine/bridge/Device.h"

#include <SDL.h>

namespace engine {

namespace {

/// Null on a device that can't vibrate.
SDL_Haptic* Motor() {
    // A failure is kept as well: without a motor at the first call, later calls get null too.
    static SDL_Haptic* const motor = []() -> SDL_Haptic* {
        if (SDL_InitSubSystem(SDL_INIT_HAPTIC) != 0 || SDL_NumHaptics() < 1) return nullptr;
        SDL_Haptic* opened = SDL_HapticOpen(0);
        return opened && SDL_HapticRumbleInit(opened) == 0 ? opened : nullptr;
    }();
    return motor;
}

}  // namespace

std::string Device::Language() {
    SDL_Locale* locales = SDL_GetPreferredLocales();
    // Copied before the list that owns the text is freed.
    const std::string language = locales && locales->language ? locales->language : "";
    SDL_free(locales);
    return language;
}

bool Device::CanVibrate() {
    return Motor();
}

void Device::Vibrate() {
    if (SDL_Haptic* motor = Motor()) SDL_HapticRumblePlay(motor, 1, 500);
}

}  // namespace engine

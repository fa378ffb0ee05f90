/*
 * Keeps copied text in the program and, while SDL's video runs, exchanges it with the system's
 * clipboard.
 */
#include "engine/input/Clipboard.h"

#include <SDL.h>

namespace engine {

void Clipboard::SetText(const std::string& text) {
    s_text = text;
    if (onCopy) onCopy(text);
    if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_SetClipboardText(text.c_str());
}

std::string Clipboard::Text() {
    if (!SDL_WasInit(SDL_INIT_VIDEO) || !SDL_HasClipboardText()) return s_text;
    char* const text = SDL_GetClipboardText();
    std::string copy = text;
    // SDL allocated the text, so SDL must free it.
    SDL_free(text);
    return copy;
}

}  // namespace engine

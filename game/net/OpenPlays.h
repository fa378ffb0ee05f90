#pragma once

#include <string>
#include <vector>

#include "engine/files/Settings.h"
#include "game/Game.h"

namespace game {

/// The settings in which a game keeps a play that was broken off, until the server has it. They are
/// one player's: the next one on this phone must not send them. The game names them once:
///
///     const OpenPlays s_openPlays{StrikeKey, OutKey};
class OpenPlays {
public:
    OpenPlays(std::initializer_list<const char*> keys) { All().insert(All().end(), keys); }

    static void Forget() {
        for (const char* key : All()) Settings::Delete(key);
        Settings::Flush();
    }

private:
    static std::vector<const char*>& All() {
        static std::vector<const char*> keys;
        return keys;
    }
};

}  // namespace game

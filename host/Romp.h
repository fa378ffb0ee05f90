#pragma once

#include <string>

namespace host {

/// Lets a restless robot play every screen of the game, with another boot document in between, and
/// then looks whether the next visit still goes as it should.
struct Romp {
    /// Prints what went wrong, each with its play script, which shows the same again. 0 when
    /// nothing did. The same seed makes the same visits; without a screen it plays them all.
    static int Run(unsigned seed, const std::string& screen);
};

}  // namespace host

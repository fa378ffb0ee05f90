#pragma once

namespace game {

class JSONElement;

/// Applies what may come with every reply, and with the boot parameters: the player's settings and
/// the badges of the footer.
class CommonJsonParser {
public:
    static void parse(const JSONElement& root);
};

}  // namespace game

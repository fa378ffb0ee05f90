#pragma once

#include <string>

namespace engine {

/// The text that the player can paste anywhere. Without a window it stays in this program.
class Clipboard {
public:
    static void SetText(const std::string& text);
    static std::string Text();

private:
    static inline std::string s_text;
};

}  // namespace engine

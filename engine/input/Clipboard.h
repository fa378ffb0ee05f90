#pragma once

#include <functional>
#include <string>

namespace engine {

/// The text that the player can paste anywhere. Without a window it stays in this program.
class Clipboard {
public:
    static void SetText(const std::string& text);
    static std::string Text();
    /// For an application, which has the player's clipboard.
    static inline std::function<void(const std::string& text)> onCopy;

private:
    static inline std::string s_text;
};

}  // namespace engine

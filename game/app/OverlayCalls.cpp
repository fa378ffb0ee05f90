#include "game/app/OverlayCalls.h"

namespace game {

// A text that can't be shown must not hold up whoever waits for its closing.
OverlayCalls::InformationCall OverlayCalls::ShowInformation =
    [](const std::string& strTitle, const std::string& strComment,
       std::function<void(int)> closeCallback, bool) {
        Log::Warning("no dialog can show \"{}: {}\"", strTitle, strComment);
        if (closeCallback) closeCallback(-1);
    };

}  // namespace game

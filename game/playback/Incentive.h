#pragma once

#include <string>

namespace game {

/// What a won match brings.
struct Incentive {
    std::string Name;
    std::string ImagePath;  // on the image server
    int Count = 0;
    bool IsPresent = false;  // waits among the presents
};

}  // namespace game

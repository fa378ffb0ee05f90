#pragma once

#include <functional>
#include <string>
#include <vector>

namespace host {

/// Play scripts in programs of their own, so that a crash ends only that one.
struct Visits {
    /// Says in a line what went wrong; empty when every step held. Its files are `base` with
    /// endings. The program takes further arguments, such as --log.
    static std::string Play(const std::string& base, const std::string& script,
                            const std::vector<std::string>& arguments = {});
    /// Calls for each number below `count`, as many at once as there are processors.
    static void PlayAll(size_t count, const std::function<void(size_t)>& play);
};

}  // namespace host

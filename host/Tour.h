#pragma once

#include <string>
#include <vector>

namespace host {

/// Opens every screen of the game twice: from another one, as a button would, and by its boot
/// document; goes back, and closes the view. On a tall phone it also compares each screen with the
/// common phone's, and names what no longer lies on its neighbour.
struct Tour {
    /// Prints a line for each screen that doesn't do so. 0 when there are none. With a folder, a
    /// picture of each screen stands on sheets there, to look through in a minute. Each visit takes
    /// the other arguments, such as --screen.
    static int Run(const std::string& folder, const std::vector<std::string>& arguments);
};

}  // namespace host

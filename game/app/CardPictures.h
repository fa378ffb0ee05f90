#pragma once

#include <string>

namespace game {

/// What names a card's pictures on the image server. Records of cards convert to it:
///     operator CardIdentity() const { return {charaId, std::to_string(season), team, pv}; }
struct CardIdentity {
    std::string id;
    std::string season;  // two-digit year and the season's number: "2301"
    int team = 0;
    int photoVersion = 0;

    /// "img/thumb/2301/07/930.jpg?p=3" for the folder "thumb" and the ending ".jpg".
    std::string Path(const char* folder, const char* ending) const;
};

/// The parts of which a card's face is put together. Dugout cards convert to it.
struct CardParts {
    int season = 0;
    int team = 0;
    std::string back, logo, copyright;  // names of the pictures
    std::string uniform;                // the number on the back
    std::string special_uniform_url;    // a folder in place of the season's
    std::string mascotProfile;          // the profile's id; empty unless it is a mascot
};

}  // namespace game

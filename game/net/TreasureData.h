#pragma once

#include <string>

namespace game {

class JSONElement;

/// A piece of a treasure.
struct TreasureData {
    /// False, with an error line, when a key is missing.
    bool SetDataByJSON(const JSONElement& json);

    std::string Name;
    std::string PieceName;
    int GroupId = 0;
    int PieceId = 0;
    std::string ImageUrl;  // a path on the image server
};

}  // namespace game

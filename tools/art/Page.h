#pragma once

#include <vector>

#include "engine/graphics/Picture.h"
#include "tools/art/Drawing.h"

namespace art {

/// Drawings beside each other in one picture.
struct Page {
    struct Place {
        int x = 0, y = 0;  // of the upper left corner, in units
    };

    int width = 0, height = 0;  // in units
    std::vector<Place> places;  // of the drawings, in their order
    engine::Picture picture;

    /// The same for the same drawings. Throws std::runtime_error when a phone couldn't hold it.
    explicit Page(const std::vector<Drawing>& drawings);

private:
    void Arrange(const std::vector<Drawing>& drawings);
    void Draw(const std::vector<Drawing>& drawings);
};

}  // namespace art

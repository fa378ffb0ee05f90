#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "toolkit/Drawing.h"

namespace host {

/// Where everything lies that a player sees of the game's widgets, to compare two screens.
class Layout {
public:
    /// Of this moment.
    static Layout Take();
    static Layout Read(std::string_view text);
    std::string Write() const;

    /// What lay on a neighbour here, such as a button on its plate, and doesn't in the other one; a
    /// line each. What scrolls below something isn't its neighbour.
    std::vector<std::string> TornIn(const Layout& other) const;

private:
    struct Piece {
        std::string path;  // with a number behind the name where several have it
        size_t list = 0;   // so much of the path names the list that it scrolls with; 0: none
        toolkit::Rectangle area;  // in units from the middle of the screen

        std::string_view Top() const { return std::string_view(path).substr(0, path.find('/', 1)); }
        std::string_view List() const { return std::string_view(path).substr(0, list); }
    };

    /// What the piece lies on: the next one behind that is as large.
    const Piece* Below(size_t piece) const;
    const Piece* Find(std::string_view path) const;

    std::vector<Piece> m_pieces;  // back to front
};

}  // namespace host

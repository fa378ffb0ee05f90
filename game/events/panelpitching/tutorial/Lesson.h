#pragma once

#include <string>
#include <vector>

#include "game/Game.h"

namespace game::Struckout {

/// What a beginner is told, page by page, with what each page shows him. Paths lead to nodes below
/// the screen's root; lengths are in its units.
class Lesson : public Asset {
public:
    /// A bright window in the dark screen, around the middle of a node.
    struct Mask {
        FIELDS(path, size, offset)

        std::string path;
        Vec2 size{0}, offset{0};
    };
    /// Touches a widget from the side at which it points: 0 from below, 270 from the left.
    struct Arrow {
        FIELDS(path, angle, offset)

        std::string path;
        float angle = 0;
        Vec2 offset{0};
    };
    struct Page {
        FIELDS(title, text, keeps, masks, arrows)

        std::string title;
        std::string text;    // a / breaks the line, what stands in <> is red
        bool keeps = false;  // the screen stays as it is
        std::vector<Mask> masks;
        std::vector<Arrow> arrows;
    };

    /// From the folder with all lessons.
    static Ref<Lesson> Load(const std::string& name);

    FIELDS(pages)

    std::vector<Page> pages;
};

}  // namespace game::Struckout

#pragma once

#include <vector>

#include "game/Game.h"

namespace game {

/// Lets a layout, which is drawn for a common phone, use all of a taller one: its upper part goes
/// up with the top edge, its lower part down with the bottom edge, and its middle stays. Frames and
/// pictures that reach from one to the other grow. Where a list is, it takes all the height: what
/// stands above its middle goes up, the rest down.
///
/// It looks at all nodes below, also through groups at y = 0. One with a TallScreen of its own
/// divides itself: give it one where these parts would separate what belongs together, such as
///     <TallScreen whole="Upper"/>
/// A small widget at y = 0 stays, since code places it; what has a UtilUIAnchor finds its place
/// alone, and a dialog lays itself out.
class TallScreen : public Component {
public:
    /// Before the nodes below wake: whoever asks them for their place hears the new one.
    void OnWake() override;

    /// How far from that place stands here what a common phone shows there. In units from the
    /// screen's middle.
    static Vec2 ShiftAt(Vec2 place);

    INNER_ENUM(Whole, No, Upper, Middle, Lower)
    Whole whole = Whole::No;  // the node goes with this part as it is, undivided

    /// So many times larger may such a node get, about its own origin, as far as the screen is
    /// taller than a common one: for what is small to read there.
    float most = 1;

    int upper = 300, lower = -300;  // where these parts begin, in units from the middle

    /// The picture behind all belongs to the upper part: it keeps its size, and goes on below with
    /// the colour of its edge if its texture clamps.
    bool hanging = false;

    FIELDS(whole, most, upper, lower, hanging)

private:
    struct Parts {
        float upper, lower;
    };

    struct Shift {
        Ref<Node> node;
        float distance;
        float times;

        /// Where it shows now what was at that place.
        Vec2 Move(Vec2 place, const Node& root) const;
    };

    void Divide(const Node& group);
    void Place(Node& node, Parts parts);
    void Stretch(Widget& widget, float up, float down);
    void MoveY(Node& node, float distance, float times = 1);
    float ShiftAt(float y, Parts parts) const;

    float m_more = 0;  // units at the top, and as many at the bottom
    std::vector<Shift> m_shifts;
};

}  // namespace game

/*
 * Shows a count on a badge and fits the plate to it; with `most` 99, a count of 100 shows
 * `beyond`.
 */
#include "game/ui/widgets/CountBadge.h"

#include <fmt/format.h>

#include <algorithm>

namespace game {

void CountBadge::Show(const Ref<Label>& badge, int number, int most, std::string_view beyond) {
    Node& node = badge->Owner();
    node.SetActive(number > 0);
    badge->SetText(number > most ? std::string(beyond) : fmt::format("{}", number));
    if (const Ref<Node> child = node.Find("Plate")) {
        constexpr int Margin = 20;
        const auto plate = child->Get<Widget>();
        // Runs after SetText because it reads the label's width. The plate never gets narrower
        // than its height.
        plate->SetWidth(std::max(plate->Height(), badge->Width() + Margin));
    }
}

}  // namespace game

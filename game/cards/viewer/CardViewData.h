#pragma once

#include <string>

#include "game/dugout/data/DugoutSlots.h"

namespace game {

class JSONElement;

/// What a page of the host wants to show: cards, and the one to begin with.
struct CardViewData {
    void Deserialize(const JSONElement& param);

    Dugout::CharaList charas;
    std::string selectId;  // a charaId; empty: the first one
    std::string from;      // the page: "news", "trade" or anything
};

struct CardViewerUtil {
    /// The cards of "charaData", in their order.
    static Dugout::CharaList DeserializeCardData(const JSONElement& param);
};

}  // namespace game

#pragma once

#include <string>

#include "game/ui/dialogs/ExchangeDialog.h"

namespace game {

class JSONElement;

/// What an exchange offers, as its rows show it.
struct ExchangeItem {
    FIELDS(name, imgPath, imgVer)

    ExchangeOffer At(int price) const { return {name, price, imgPath, imgVer}; }
    /// Takes name and picture from the first thing that an offer's "items" hold.
    void ReadGift(const JSONElement& offer);
    static JSONElement FirstGift(const JSONElement& offer);  // empty when there is none

    std::string name, imgPath;
    int imgVer = 0;
};

}  // namespace game

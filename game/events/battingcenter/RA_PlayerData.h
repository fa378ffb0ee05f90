#pragma once

#include <memory>
#include <string>

#include "game/cards/data/Member.h"
#include "game/dugout/data/CharaData.h"

/// The card that the batting center trains, and what its training costs.
namespace game::BattingCenter {

struct RA_PlayerData {
    explicit RA_PlayerData(const JSONElement& element);

    std::shared_ptr<Member> member;
    int PhotoVersion = 0;
    std::string cardBack;
    Dugout::Chara charaData;  // the same card, as faces show it
};

/// By kind of training. A reply replaces those that it has.
struct RA_TraingList {
    struct ListData {
        FIELDS(require, enable, currentLevel, maxLevel, param1, param2, param3, limitLevel)

        int require = 0;  // stars for the next step
        bool enable = false;
        int currentLevel = 0;
        int maxLevel = 0;                        // that is open now
        int param1 = 0, param2 = 0, param3 = 0;  // of the card after the next step
        int limitLevel = 0;                      // the last one there is
    };

    void Deserialize(const JSONElement& element);

    ListData limitBreak, awakening, ability, servant, grade;
};

}  // namespace game::BattingCenter

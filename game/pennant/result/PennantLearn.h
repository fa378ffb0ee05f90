#pragma once

#include <array>
#include <string>

#include "game/Game.h"
#include "game/app/CardPictures.h"

namespace game::Baseball::Pennant {

/// A player has learned a sub ability in a match.
struct learn {
    struct Player {
        FIELDS(id, ucId, name, season, team, pv)

        operator CardIdentity() const { return {id, std::to_string(season), team, pv}; }

        std::string id;
        std::string ucId;  // of the owned card
        std::string name;
        int season = 0, team = 0, pv = 0;
    };
    struct SubAbility {
        FIELDS(id, type, star, name, full, effectText, triggerText, learnable)

        int id = 0, type = 0, star = 0;
        std::string name;
        std::string full;  // the name with its stars
        std::string effectText, triggerText;
        int learnable = 0;
    };
    /// What he has learned so far. Slots count from 1.
    struct UserCharaSubAbility {
        static constexpr int Slots = 6;

        FIELDS(lv, maxLv, ab1, ab2, ab3, ab4, ab5, ab6, abn1, abn2, abn3, abn4, abn5, abn6)

        std::array<int, Slots + 1> Ab() const { return {0, ab1, ab2, ab3, ab4, ab5, ab6}; }
        std::array<std::string, Slots + 1> Abn() const {
            return {"", abn1, abn2, abn3, abn4, abn5, abn6};
        }
        // Of no effect for other slots.
        void SetAb(int i, int val);
        void SetAbn(int i, const std::string& val);

        int lv = 0;
        int maxLv = 4;
        int ab1 = 0, ab2 = 0, ab3 = 0, ab4 = 0, ab5 = 0, ab6 = 0;  // ids; 0: empty
        std::string abn1, abn2, abn3, abn4, abn5, abn6;
    };

    FIELDS(m_Player, m_SubAbility, m_ucSubAbility)

    Player m_Player;
    SubAbility m_SubAbility;  // the new one
    UserCharaSubAbility m_ucSubAbility;
};

}  // namespace game::Baseball::Pennant

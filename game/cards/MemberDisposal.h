#pragma once

#include <string>

#include "game/cards/data/Member.h"

/// Whether an owned card may leave the dugout and, if not, what to tell the player.
namespace game {

struct MemberFarmCondition {
    INNER_ENUM(CannotBecause, EquipRA = 0)
    static constexpr const char* DIALOG_TITLE_GENERAL = "ファームに移動できません";

    /// Every card may.
    static MemberFarmCondition CheckCanFarm(const Member& member);
    static std::string GetReasonMessage(CannotBecause reason);

    bool CanFarm = true;
    CannotBecause Reason{};  // only when it can't
    std::string ReasonMessage;
};

struct MemberSellCondition {
    INNER_ENUM(CannotBecause, NOW_SEASON_RA = 0, HIGH_RARITY, HIGH_RARITY_EXT, EquipRA)
    static constexpr const char* DIALOG_TITLE_GENERAL = "売却できません";

    /// Cards that were trained lately stay, and those of the highest ranks.
    static MemberSellCondition CheckCanSell(const Member& member);
    static std::string GetReasonMessage(CannotBecause reason);

    bool CanSell = true;
    CannotBecause Reason{};
    std::string ReasonMessage;
};

struct MemberTradeCondition {
    INNER_ENUM(CannotBecause, RA_From2013On = 0)
    static constexpr const char* DIALOG_TITLE_GENERAL = "トレード要員に設定できません";

    static MemberTradeCondition CheckCanTrade(const Member& member);
    static std::string GetReasonMessage(CannotBecause reason);

    bool CanTrade = true;
    CannotBecause Reason{};
    std::string ReasonMessage;
};

}  // namespace game

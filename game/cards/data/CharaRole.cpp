/*
 * Gives the names of a card's three parameters by role, long ones from the game's texts and short
 * ones from fixed tables. Both kinds of cheer share a set.
 */
#include "game/cards/data/CharaRole.h"

#include "game/app/Common.h"

namespace game {

// Built anew at each call, so the caller owns the texts.
CharaRole::Labels CharaRole::GetLabelOfParams(int role) {
    using enum MsgListEnum;
    switch (role) {
        case BATTER:
            return {Common::Msg(CHARA_CARD_BATTER_LABEL1), Common::Msg(CHARA_CARD_BATTER_LABEL2),
                    Common::Msg(CHARA_CARD_BATTER_LABEL3)};
        case PITCHER:
            return {Common::Msg(CHARA_CARD_PITCHER_LABEL1), Common::Msg(CHARA_CARD_PITCHER_LABEL2),
                    Common::Msg(CHARA_CARD_PITCHER_LABEL3)};
        case BATTLE_CHEER:
        case BATTING_CHEER:
            return {Common::Msg(CHARA_CARD_CHEER_LABEL1), Common::Msg(CHARA_CARD_CHEER_LABEL2),
                    Common::Msg(CHARA_CARD_CHEER_LABEL3)};
        default:
            return {};
    }
}

const CharaRole::Labels& CharaRole::GetShortLabelOfParams(int role) {
    // A reference is returned, so the empty set has to outlive the call; a local one would dangle.
    static const Labels none;
    switch (role) {
        case BATTER:
            return FIELDER_PARAM_NAMES;
        case PITCHER:
            return PITCHER_PARAM_NAMES;
        case BATTLE_CHEER:
        case BATTING_CHEER:
            return MASCOT_PARAM_NAMES;
        default:
            return none;
    }
}

}  // namespace game

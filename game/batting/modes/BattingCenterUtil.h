#pragma once

#include <string>
#include <utility>
#include <vector>

#include "game/batting/Batting_ThrowBallUI.h"
#include "game/data/JSONElement.h"

namespace game {

/// How often a batting machine throws each special ball.
class BattingCenterUtil {
public:
    static constexpr int BALL_TYPE_LIST_COUNT = 101;

    /// Names of balls and how often they come against each other, in the order of the reply: the
    /// first one gets what is left over.
    using Weights = std::vector<std::pair<std::string, int>>;

    /// BALL_TYPE_LIST_COUNT balls. Any of them may be the next pitch.
    static std::vector<ETHROW_BALL_TYPE> CreateBallList(const Weights& weights);
    /// From the "specialBall" of a reply.
    static std::vector<ETHROW_BALL_TYPE> CreateBallList(const JSONElement& specialBall);
};

}  // namespace game

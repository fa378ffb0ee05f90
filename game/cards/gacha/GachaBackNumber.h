#pragma once

#include <array>
#include <string>

#include "game/Game.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The number of the player who is announced: digits run through, and stop at his.
class GachaBackNumber : public Component {
public:
    /// With `question` they stop at question marks: not everybody has a number.
    void Shuffle(bool question, const std::string& uniform);
    void SetActiveNumbers(bool active);
    void SetQuestionSprite();
    void SetNumberSprite(const std::string& uniform);

    FIELDS(m_Numbers, m_BackNumberShuffleTime)

private:
    static constexpr const char* NUMBER_SPRITE_HEADER = "team_number_g_";

    std::array<Need<SpriteView>, 2> m_Numbers;  // the right-hand digit, the left-hand one
    float m_BackNumberShuffleTime = 0.8f;       // seconds
};

}  // namespace game

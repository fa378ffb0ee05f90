#pragma once

#include <string>
#include <string_view>

#include "engine/text/Text3D.h"
#include "game/Game.h"

namespace game {

/// What the big screen behind centre field tells of the game. It stays dark until somebody shows a
/// count: most games have none.
class StadiumBoard : public Component {
public:
    /// On the present stadium's. The runs as they are to be read, when the game counts them.
    static void Show(int balls, int strikes, int outs, std::string_view runs = {});

    FIELDS(m_Count, m_Runs)

private:
    Need<Text3D> m_Count, m_Runs;
};

}  // namespace game

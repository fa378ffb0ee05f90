#pragma once

#include "game/Game.h"

namespace game {

/// Writes a line a second, of each kind in turn, to try the log overlay.
class TestLog : public Component {
public:
    void OnFrame() override;

private:
    float fTime = 1;
    int nCount = 0;
};

}  // namespace game

#pragma once

#include "engine/text/Text3D.h"
#include "game/Game.h"
#include "game/app/BattingResult.h"

namespace game {

/// Tells a new player whether to swing earlier or later.
class Advice : public Component {
public:
    void Init();
    void Reset() { Owner().SetActive(false); }
    /// For three seconds. `isFast`: the swing was early.
    void ShowAdvice(BattingResult result, bool isFast);

private:
    Ref<Text3D> m_Text;
};

}  // namespace game

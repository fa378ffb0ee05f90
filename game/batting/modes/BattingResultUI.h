#pragma once

#include <vector>

#include "game/play/ball/EBATTING_RESULT.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The result of a swing in big letters.
class BattingResultUI : public UtilUIBase {
public:
    struct SpriteParam {
        FIELDS(newPosY, newScale)
        float newPosY = 0;
        Vec3 newScale{1};
    };

    /// Calls back when it has left; at once for a result without a picture.
    void ShowHide(EBATTING_RESULT eResult, Action callback);

    FIELDS(m_Sprite, m_2017SpriteParams)

protected:
    Routine DelayMethod(float delay, Action callback);

    std::vector<Ref<SpriteView>> m_Sprite;  // of home run, triple, double, single, foul, whiff...
    std::vector<SpriteParam> m_2017SpriteParams;
};

}  // namespace game

#pragma once

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Announces that the next areas are open.
class BrixaSeries_AreaEffect : public UtilUIDialogBase {
public:
    void Show(int area, Action callback);

    FIELDS_OF(UtilUIDialogBase, m_Area, m_Text)

private:
    void Enable(bool on);
    void Hide();
    Routine Play(Action callback);
    void Appear(const Ref<SpriteView>& sprite);

    Need<SpriteView> m_Area;  // which ones
    Need<SpriteView> m_Text;  // "open"
};

}  // namespace game

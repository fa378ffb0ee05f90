/*
 * Shows a button that plays a sound and calls back on each tap.
 */
#pragma once

#include "game/resources/GuiSoundHelper.h"
#include "game/ui/UtilUIBase.h"

namespace game {

/// The pause button of batting scenes.
class BattingPause2016 : public UtilUIBase {
public:
    void Show(Action callback) {
        // Replaces the earlier callback. Hide keeps it, and so does a tap.
        m_OnClickCallback = std::move(callback);
        Owner().SetActive(true);
    }
    void Hide() { Owner().SetActive(false); }

    void OnClickMisc(const Ref<Node>&) override {
        GuiSoundHelper::PlayOKSound();
        if (m_OnClickCallback) m_OnClickCallback();
    }

protected:
    Action m_OnClickCallback;
};

}  // namespace game

#pragma once

#include "game/app/SoundCalls.h"
#include "game/ui/UtilUIBase.h"

namespace game {

/// The pause button of batting scenes.
class BattingPause2016 : public UtilUIBase {
public:
    void Show(Action callback) {
        m_OnClickCallback = std::move(callback);
        Owner().SetActive(true);
    }
    void Hide() { Owner().SetActive(false); }

    void OnClickMisc(const Ref<Node>&) override {
        SoundCalls::PlayOKSound();
        if (m_OnClickCallback) m_OnClickCallback();
    }

protected:
    Action m_OnClickCallback;
};

}  // namespace game

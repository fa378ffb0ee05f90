#pragma once

#include <string>

#include "game/events/slugger/top/YakyuBanTopController.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

/// What the buttons have in common that stand on both screens of the top.
struct YakyuBanTopTaps {
    /// One tap at a time: whoever takes it gives touch back.
    static bool Take(YakyuBanTopController& controller) {
        if (GUIOverlayManager::I()->IsFrontFadeIn() || !controller.bTouchEnable()) return false;
        controller.SetTouchEnable(false);
        GuiSoundHelper::PlayOKSound();
        return true;
    }
    /// Any other name only gives touch back.
    static void Follow(const std::string& name, YakyuBanTopController& controller) {
        if (name == "Button_help") return controller.ChangeHelpScene();
        if (name == "Button_board") return controller.ChangeBoardScene();
        if (name == "Button_ranking") return controller.ChangeRankingScene();
        if (name == "Button_Recover") return controller.ShowRecoverDialog();
        controller.SetTouchEnable(true);
    }
};

}  // namespace game

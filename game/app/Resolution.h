#pragma once

#include "game/Game.h"

namespace game {

ENUM(GameResolutionType, HIGH = 0, LOW)

/// The quality in which the active scene runs: costly effects ask before they show.
class Resolution {
public:
    static GameResolutionType CurrntResolution() {
        const std::string& scene = World::ActiveScene();
        return scene == "Batting_Low" || scene == "Tutorial" ? GameResolutionType::LOW
                                                             : GameResolutionType::HIGH;
    }
    static GameResolutionType getResolutionType() { return CurrntResolution(); }
    /// Templates of the lower quality have a folder of their own.
    static std::string getResolutionFolderName() {
        return CurrntResolution() == GameResolutionType::LOW ? "Low/" : "";
    }

    static bool isEnableBackScreenRenderTexture() { return IsHigh(); }
    static bool isEnableBatterShadow() { return IsHigh(); }
    static bool isEnableBattingEffect() { return IsHigh(); }
    /// In the low quality, hides everything below the node that is named "__LOWHIDE__".
    static void checkGameObjectAttr(Node& p);

private:
    static bool IsHigh() { return CurrntResolution() == GameResolutionType::HIGH; }
};

}  // namespace game

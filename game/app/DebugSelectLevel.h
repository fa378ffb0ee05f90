#pragma once

#include <string>
#include <vector>

#include "game/app/SceneBase.h"
#include "game/app/SceneType.h"

namespace game {

/// The developers' scene: in debug builds it lists scenes to start with.
class DebugSelectLevel : public SceneBase {
public:
    struct ButtonInfo {
        ButtonInfo(std::string text, SceneType sceneType, SceneType nextSceneType)
            : buttonText(std::move(text)), sceneType(sceneType), nextSceneType(nextSceneType) {}
        ButtonInfo(std::string text, SceneType sceneType)
            : ButtonInfo(std::move(text), sceneType, sceneType) {}
        ButtonInfo(SceneType sceneType, SceneType nextSceneType)
            : ButtonInfo(ToText(sceneType), sceneType, nextSceneType) {}

        std::string buttonText;
        SceneType sceneType;      // to load now
        SceneType nextSceneType;  // behind the loading scene
    };
    static const std::vector<ButtonInfo>& BUTTON_INFO_TBL();

    void onEnterScene() override;
    void OnDebugGui() override;

    /// Keeps the choice in the cache folder.
    void SaveSelectStgAndID() const;

    std::string m_strStg;
    int m_UserID = 0;
};

}  // namespace game

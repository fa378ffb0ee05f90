#pragma once

#include "game/app/SceneBase.h"

namespace game {

/// The scene through which nearly every visit begins. It brings the cached pictures and bundles up
/// to date, then makes way for the scene that the host asked for.
class AssetBundleLoadingRoot : public SceneBase {
public:
    void onEnterScene() override;
    void onLeaveScene() override { m_bEnterScene = false; }
    void OnFrame() override;

private:
    void ChangeScene();

    bool m_bEnterScene = false;  // the cached pictures are up to date
};

}  // namespace game

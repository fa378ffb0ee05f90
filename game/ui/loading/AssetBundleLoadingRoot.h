#pragma once

#include <optional>

#include "game/app/Hold.h"
#include "game/app/SceneBase.h"

namespace game {

class AssetBundleLoading2016UI;

/// The scene through which nearly every visit begins. It brings the cached pictures and the bundles
/// up to date, then makes way for the scene that the host asked for. The player sees it only when
/// there is something to download.
class AssetBundleLoadingRoot : public SceneBase {
public:
    void onEnterScene() override;
    void onLeaveScene() override { m_bEnterScene = false; }
    void OnFrame() override;

    FIELDS(m_LoadingUI, m_UIRoot)

private:
    void LoadSilently();
    void onComplete(bool success);
    void onSuccess();
    void ChangeScene();

    Need<AssetBundleLoading2016UI> m_LoadingUI;
    Need<Node> m_UIRoot;  // of the loading screen

    bool m_bEnterScene = false;  // the cached pictures are up to date: OnFrame decides what to do
    std::optional<Hold> m_sign;  // while the versions are asked for, or bundles load silently
    int m_entry = 0;  // the host may open the view again before the first entry has ended
};

}  // namespace game

#include "game/ui/loading/AssetBundleLoadingRoot.h"

#include "game/app/OverlayCalls.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/resources/AssetBundleManager.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/loading/AssetBundleLoading2016UI.h"

namespace game {

COMPONENT(AssetBundleLoadingRoot)

void AssetBundleLoadingRoot::onEnterScene() {
    m_bEnterScene = false;
    m_LoadingUI->Stop();
    m_sign.reset();
    // The scene over which the application has opened this view took no leave.
    if (const auto& overlay = GUIOverlayManager::I()) overlay->GetFooterUI()->Hide();
    if (getBootFrom() == BootFrom::GAME) {
        // A server's answer has led here. Another version check would bring it again.
        m_bEnterScene = true;
        return notifyEndPrepareScene();
    }
    m_sign = OverlayCalls::HoldConnecting();
    SceneManager::I()->ClearImageCacheByVersion(Bind(this, [this, entry = ++m_entry] {
        if (entry != m_entry) return;
        m_sign.reset();
        m_bEnterScene = true;
    }));
    notifyEndPrepareScene();
}

void AssetBundleLoadingRoot::OnFrame() {
    if (!std::exchange(m_bEnterScene, false)) return;
    const auto& bundles = AssetBundleManager::order();
    const JSONElement& param = SceneManager::I()->BootJsonParam();
    if (param && param.ContainsKey("bundles"))  // a scene alone has no boot document
        bundles->createDownloadList(param.get("bundles"));
    else
        bundles->KeepMissing();  // what an earlier visit listed is in use
    if (bundles->isShouldShowScreen()) {
        m_UIRoot->SetActive(true);
        m_LoadingUI->Show(Bind(this, &AssetBundleLoadingRoot::onSuccess));
    } else if (bundles->isLoadAssetBundle() && bundles->isDownloadListEmpty()) {
        ChangeScene();
    } else {
        LoadSilently();
    }
}

void AssetBundleLoadingRoot::LoadSilently() {
    if (const auto& overlay = GUIOverlayManager::I()) overlay->Connecting()->setColor(1, 1, 1, 1);
    m_sign = OverlayCalls::HoldConnecting();
    AssetBundleManager::order()->load([](const std::string&) {}, [](float) {},
                                      Bind(this, &AssetBundleLoadingRoot::onComplete));
}

void AssetBundleLoadingRoot::onComplete(bool success) {
    m_sign.reset();
    if (success) return onSuccess();
    // A cached bundle was damaged, and couldn't be fetched again.
    m_UIRoot->SetActive(true);
    m_LoadingUI->ShowError(Bind(this, &AssetBundleLoadingRoot::onSuccess));
}

void AssetBundleLoadingRoot::onSuccess() {
    OverlayCalls::SetTexture();
    OverlayCalls::SetTeamLogoTexture();
    ChangeScene();
}

void AssetBundleLoadingRoot::ChangeScene() {
    const auto& scenes = SceneManager::I();
    const SceneType next = scenes->SceneTypeAfterLoadingAssetBundle;
    const BootFrom bootFrom = scenes->BootFrom();
    auto request = next == SceneType::AssetBundleLoading
                       ? SceneManager::GetToWebArg(scenes->BackURLAfterLoadingAssetBundle)
                       : SceneManager::GetToGameArg(next);
    request.notLoadingAssetBundle = true;
    scenes->changeScene(request);
    scenes->SetBootFrom(bootFrom);  // the next scene was opened by whoever opened this one
}

}  // namespace game

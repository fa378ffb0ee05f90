/*
 * Leads the player through a download: Show asks for the size, either answer of the server goes to
 * Ask, and the player's OK starts the load or repeats the size request. A failed load shows the
 * error panel, whose OK button loads again without a new question. The success callback is kept in
 * a member through all of this.
 */
#include "game/ui/loading/AssetBundleLoading2016UI.h"

#include "game/app/OverlayCalls.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/loading/AssetBundleLoadingYesDialog.h"

namespace game {

COMPONENT(AssetBundleLoading2016UI)

void AssetBundleLoading2016UI::Show(std::function<void()> callback) {
    m_onSuccessCallback = std::move(callback);
    ShowFileSizeDialog();
}

void AssetBundleLoading2016UI::Stop() {
    // Raising the round makes the answer to a dialog that is still open count for nothing: it was
    // asked in round 1, say, and now finds 2.
    ++m_round;
    m_sign.reset();
    AssetBundleManager::order()->Stop();
    Owner().SetActive(false);
}

void AssetBundleLoading2016UI::ShowFileSizeDialog() {
    m_sign = OverlayCalls::HoldConnecting();  // on a slow line many sizes take long
    AssetBundleManager::order()->GetAssetBundlesDownloadSize(
        Bind(this, &AssetBundleLoading2016UI::OnCompleteGetSize),
        Bind(this, &AssetBundleLoading2016UI::OnErrorGetSize));
}

void AssetBundleLoading2016UI::OnCompleteGetSize(int64_t megabytes) {
    Ask("ダウンロード確認",
        fmt::format("ダウンロード容量：約{}MB\n\nデータをダウンロードします", megabytes),
        &AssetBundleLoading2016UI::StartLoading);
}

void AssetBundleLoading2016UI::OnErrorGetSize() {
    Ask("エラー", "データのダウンロードに失敗しました\n\nデータ容量を再取得します",
        &AssetBundleLoading2016UI::ShowFileSizeDialog);
}

void AssetBundleLoading2016UI::Ask(const std::string& title, const std::string& text,
                                   void (AssetBundleLoading2016UI::*next)()) {
    // Both outcomes of the size request pass through here, so the connecting sign is released
    // before the dialog appears, whether there is a size or an error.
    m_sign.reset();
    // The lambda keeps the number of its own round, while the comparison reads the member at the
    // time of the answer.
    const auto answer = [this, next, round = ++m_round] {
        if (round == m_round) (this->*next)();
    };
    GUIOverlayManager::I()->GetDialog<AssetBundleLoadingYesDialog>()->Show(Bind(this, answer),
                                                                           title, text);
}

void AssetBundleLoading2016UI::StartLoading() {
    // First: a load can end within its call.
    Owner().SetActive(true);
    m_Loading->SetActive(true);
    m_Error->SetActive(false);
    AssetBundleManager::order()->load(Bind(this, &AssetBundleLoading2016UI::SetDataCount),
                                      Bind(this, &AssetBundleLoading2016UI::ProgressRate),
                                      Bind(this, &AssetBundleLoading2016UI::OnComplete));
}

void AssetBundleLoading2016UI::SetDataCount(const std::string& count) {
    m_Progress->SetText(count);
}

void AssetBundleLoading2016UI::ProgressRate(float rate) {
    m_ProgressBar->SetFill(rate);
}

void AssetBundleLoading2016UI::OnComplete(bool success) {
    // The parameter takes a copy, which ShowError moves back into the member, so a later
    // successful try still has the callback to run.
    if (!success) return ShowError(m_onSuccessCallback);
    Owner().SetActive(false);
    if (m_onSuccessCallback) m_onSuccessCallback();
}

void AssetBundleLoading2016UI::ShowError(std::function<void()> callback) {
    m_onSuccessCallback = std::move(callback);
    Owner().SetActive(true);
    m_Loading->SetActive(false);
    m_Error->SetActive(true);
}

void AssetBundleLoading2016UI::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    StartLoading();
}

}  // namespace game

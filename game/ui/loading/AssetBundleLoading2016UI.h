#pragma once

#include <functional>
#include <optional>
#include <string>

#include "game/app/Hold.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The screen of the loading scene. It asks the player before it downloads, shows how far it is,
/// and offers to try again after a failure.
class AssetBundleLoading2016UI : public UtilUIBase {
public:
    void Show(std::function<void()> callback);  // called after the download
    /// Asks the server for the size, then the player.
    void ShowFileSizeDialog();
    void StartLoading();
    /// A download without this screen has failed. The player can have it tried again.
    void ShowError(std::function<void()> callback);
    /// Takes back the question and the download, if there are any.
    void Stop();

    void OnClickOK(const Ref<Node>& obj) override;

    FIELDS(m_Progress, m_ProgressBar, m_Loading, m_Error)

private:
    void OnCompleteGetSize(int64_t megabytes);
    void OnErrorGetSize();
    void SetDataCount(const std::string& count);
    void ProgressRate(float rate);
    void OnComplete(bool success);
    void Ask(const std::string& title, const std::string& text,
             void (AssetBundleLoading2016UI::*next)());

    Need<Label> m_Progress;          // "2/5"
    Need<SpriteView> m_ProgressBar;  // of the bundle that is on its way
    Need<Node> m_Loading;
    Need<Node> m_Error;

    std::function<void()> m_onSuccessCallback;
    std::optional<Hold> m_sign;  // while the server is asked for the size
    int m_round = 0;             // answers to the questions of earlier ones don't count
};

}  // namespace game

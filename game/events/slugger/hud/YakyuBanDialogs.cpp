/*
 * Registers the batting scene's dialogs and connects the notice to OverlayCalls, so that callers
 * can open it without knowing its class. PanelPositionDialog reuses the mini map to present a
 * world's panels.
 */
#include "game/events/slugger/hud/YakyuBanDialogs.h"

#include "game/app/OverlayCalls.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(YakyuBanInformationDialog)
COMPONENT(YakyuBanItemGetDialogUI)
COMPONENT(PanelPositionDialog)

FILL_CALLS(OverlayCalls::ShowYakyuBanInformation =
               [](const std::string& strTitle, const std::string& strComment,
                  std::function<void(int)> closeCallback, bool bAutoScreenFade) {
                   Dialog<YakyuBanInformationDialog>()->Show(
                       strTitle, strComment, std::move(closeCallback), bAutoScreenFade);
               })

Answer<> PanelPositionDialog::Show(const std::vector<YakyuBanData::BattingPanel>& panels) {
    const Answer<> closed;
    // The answer itself serves as the close callback, so a routine can wait for the dialog to
    // close. No base counts as taken on this map.
    SetCloseCallback(closed);
    m_MiniMap.Init(panels, {0, 0, 0});
    PlayInAnimation(nullptr);
    return closed;
}

}  // namespace game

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

void PanelPositionDialog::Show(const std::vector<YakyuBanData::BattingPanel>& panels,
                               CloseCallback closeCallback) {
    SetCloseCallback(std::move(closeCallback));
    m_MiniMap.Init(panels, {0, 0, 0});
    PlayInAnimation(nullptr);
}

}  // namespace game

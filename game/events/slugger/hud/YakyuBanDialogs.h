#pragma once

#include "game/events/slugger/hud/YakyuBanMiniMap.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "game/ui/dialogs/ItemGetDialogUI.h"

namespace game {

/// The notice of the batting scene, in the event's own look. Errors of requests show in it, too.
class YakyuBanInformationDialog : public InfomationDialog {};

/// Rewards during a battle.
class YakyuBanItemGetDialogUI : public ItemGetDialogUI {};

/// The panels of a world, before it is played.
class PanelPositionDialog : public InfomationDialog {
public:
    using InfomationDialog::Show;
    Answer<> Show(const std::vector<YakyuBanData::BattingPanel>& panels);

    FIELDS_OF(InfomationDialog, m_MiniMap)

private:
    YakyuBanMiniMap m_MiniMap;
};

}  // namespace game

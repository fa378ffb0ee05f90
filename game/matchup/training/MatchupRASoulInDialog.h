#pragma once

#include <array>
#include <functional>
#include <string>

#include "game/cards/data/PlayerInfo.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// What became of a card that was given spirits: its level and parameters before and after.
class MatchupRASoulInDialog : public UtilUIDialogBase {
public:
    using Values = std::array<int, 4>;  // level, parameters

    void Show(const PlayerInfo& card, const Ref<Texture>& picture, const std::string& message,
              const Values& before, const Values& after, Action closeCallback);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_DialogTexture, m_DialogLabel, m_DialogPanel, m_Left, m_Right)

private:
    Need<PictureView> m_DialogTexture;
    Need<Label> m_DialogLabel;
    Need<SpriteView> m_DialogPanel;
    std::array<Ref<Label>, 4> m_Left, m_Right;
};

}  // namespace game

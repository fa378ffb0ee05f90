#pragma once

#include "game/app/MatchupPlayData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/PictureView.h"

namespace game {

/// The banner of a bonus stage, and its pause button.
class BattingBonusUI : public UtilUIBase {
public:
    void OnDestroy() override;

    void Setup(MatchupData::BONUSTYPE eType, Action pauseCallback);
    void SetPauseButtonActiveState(bool isActive) { m_PauseButton->SetActive(isActive); }

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_Header, m_PauseButton)

private:
    Need<PictureView> m_Header;
    Need<Node> m_PauseButton;
    Ref<Texture> m_Slot, m_Stepup;  // loaded when first needed
    Action m_PauseCallback;
};

}  // namespace game

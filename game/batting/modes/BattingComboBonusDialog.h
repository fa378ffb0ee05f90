#pragma once

#include "game/batting/modes/BattingData2016.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/PictureView.h"

namespace game {

/// A reel turns and stops at what the combo has won; then the reward shows.
class BattingComboBonusDialog : public UtilUIDialogBase {
public:
    void OnDestroy() override;

    /// Calls back with 0 at the end.
    void Show(BattingData2016::ComboBonusType eType, const BattingData2016::Incentives& incentives,
              std::function<void(int)> closeCallback, bool bAutoScreenFade);

    FIELDS_OF(UtilUIDialogBase, m_Texture, m_BG, m_StartDelay, m_RouretteTime)

private:
    Routine Turn();
    void Finish();

    Need<PictureView> m_Texture, m_BG;
    float m_StartDelay = 0.5f;  // seconds until the reel starts
    float m_RouretteTime = 3;   // how long it turns
    float m_UVHeight = 0;       // where it stops
    BattingData2016::Incentives m_Incentive;
};

}  // namespace game

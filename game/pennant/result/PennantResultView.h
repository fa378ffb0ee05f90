#pragma once

#include <string>

#include "game/pennant/PennantView.h"
#include "game/pennant/result/AddSubabi_UI.h"
#include "game/pennant/result/PennantResult.h"
#include "game/pennant/result/Pennant_ResultUI.h"
#include "toolkit/PictureView.h"

namespace game {

/// The view of a match's result. What a player has learned comes first, if it was played just now.
class PennantResultView : public PennantView {
public:
    void OnDestroy() override { ReleaseBackImage(); }

    using PennantView::Initialize;
    /// Ends when the player has closed it.
    Routine Initialize(int nBattleId, bool bAction);
    void Show();
    void Hide() override;
    /// Music for the winner or the loser; for 0 to 0 the last one once more.
    void PlayBGM(int nPlayerScore, int nOpponentScore);

    FIELDS(m_ResultUI, m_AddSababi, m_BackImage)

private:
    void ReleaseBackImage();

    Need<Pennant_ResultUI> m_ResultUI;
    Need<AddSubabi_UI> m_AddSababi;
    Need<PictureView> m_BackImage;
    PennantResult m_ResultParam;
    std::function<void()> m_HideCallback;
    std::string m_BGMID;
};

}  // namespace game

#pragma once

#include "game/pennant/PennantData.h"
#include "game/pennant/ranking/Pennant_RankingPlayer.h"
#include "game/resources/AtlasManager.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Tells the player that he is in another class now, or still in the same.
class PennantClass_UI : public UtilUIBase {
public:
    void OnDestroy() override;

    /// From the class and the change that the record tells of.
    void Setparam(const PennantData& param, Action onShowCallback, Action onHideCallback);
    void Show();
    void Hide();
    void OnShowCallback();  // by the clip that brings it in

    void OnClickMisc(const Ref<Node>&) override {}  // its button is the top screen's

    FIELDS(m_ClassFlag, m_Promote, m_cBGImage, m_Hisho, m_Popup, m_Backbutton, m_RankLabel,
           m_cPlayer, m_AtlasManager)
    METHODS_OF(PennantClass_UI, UtilUIBase, OnShowCallback)

private:
    void Reset();

    Need<SpriteView> m_ClassFlag;
    Need<SpriteView> m_Promote;  // up, down or staying
    Need<PictureView> m_cBGImage;
    Need<PictureView> m_Hisho;  // the secretary
    Need<Node> m_Popup, m_Backbutton;
    Need<Label> m_RankLabel;
    Need<Pennant_RankingPlayer> m_cPlayer;
    Baseball::AtlasManager m_AtlasManager;
    Action m_ShowCallback, m_HideCallback;
};

}  // namespace game

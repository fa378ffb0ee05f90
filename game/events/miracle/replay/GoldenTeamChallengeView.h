#pragma once

#include <vector>

#include "engine/motion/ClipPlayer.h"
#include "game/events/miracle/atbat/MiracleHomerunData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// What the coming at-bat is worth: medals, rewards, its grade in stars.
class GoldenTeamChallengeView : public UtilUIBase {
public:
    void Show(const MiracleHomerunData& record, Action hideCallback);
    void Hide();

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnDestroy() override;

    FIELDS(m_BackImage, m_MedalBackImage, m_Dialog, m_TobboImage, m_Rainbow, m_IncentiveLabel,
           m_lstStars)

private:
    void ShowClimax();
    void ShowRainbow();

    Need<PictureView> m_BackImage, m_MedalBackImage;
    Need<Node> m_Dialog;
    Need<SpriteView> m_TobboImage;
    Need<SpriteView> m_Rainbow;  // its clip "PlayRainbow" draws it
    Need<Label> m_IncentiveLabel;
    std::vector<Ref<SpriteView>> m_lstStars;
    Action m_HideCallback;
};

}  // namespace game

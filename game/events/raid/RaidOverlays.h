#pragma once

#include <functional>
#include <string>

#include "game/ui/UtilUIBase.h"
#include "toolkit/Panel.h"
#include "toolkit/PictureView.h"

namespace game {

/// A boss appears: covers the screen from the search for him until the next screen is ready.
class Raid_Encount : public UtilUIBase {
public:
    void Init();  // empty, while the server looks for a boss
    void Show(const std::string& strPitcherImage, const std::string& strCaptionImage,
              Action HideCallback);
    void Hide();
    void Finish();  // by the clip

    FIELDS(Pitcher, Caption)
    METHODS(Raid_Encount, Finish)

private:
    Routine Play(std::string pitcher, std::string caption);  // paths of their pictures

    Need<PictureView> Pitcher, Caption;
    Action m_HideCallback;
};

/// A GRAND ZONE begins: its lettering, over which a light runs.
class Raid_GLRZONE : public Component {
public:
    void OnLate() override;

    void StartAnimation();
    void Finish();  // by the clip

    FIELDS(m_GLR_ZONE, m_ChallengeFlash, m_Mask, m_FlashUVRectX)
    METHODS(Raid_GLRZONE, Finish)

private:
    Need<PictureView> m_GLR_ZONE, m_ChallengeFlash;
    Need<Panel> m_Mask;        // lets the light through where the lettering is
    float m_FlashUVRectX = 1;  // where the light is; the clip moves it
};

}  // namespace game

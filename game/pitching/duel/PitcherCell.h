/*
 * Declares the widgets of a pitcher's cell, which Init fills from a PitcherParam before it lays
 * out the pitch badges.
 */
#pragma once

#include "game/play/players/PitcherParam.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// A pitcher in a list: his card, his ratings, what he throws.
class PitcherCell : public Component {
public:
    // Badge positions are local; a row starts at INITPOSITIONX and BALLTYPEWIDTH is measured from
    // there.
    static constexpr float INITPOSITIONX = -176, FIRSTPOSITIONY = -14, SECONDPOSITIONY = -47,
                           BALLTYPEWIDTH = 470;

    void Init(const PitcherParam& param);
    void SetBallTypeImages(const std::vector<PitchType>& ballTypes);

    FIELDS(m_CardImage, m_NameText, m_TeamIcon, m_RightIcon, m_LeftIcon, m_SeasonText, m_LevelText,
           m_MotionText, m_FastText, m_ControlText, m_BreakingText, m_BallTypeImages)

private:
    Need<PictureView> m_CardImage;
    Need<Label> m_NameText;
    Need<SpriteView> m_TeamIcon;
    Need<Node> m_RightIcon, m_LeftIcon;
    Need<Label> m_SeasonText, m_LevelText, m_MotionText, m_FastText, m_ControlText, m_BreakingText;
    // Indexed by the value of PitchType, so the order must follow that enum.
    std::vector<Ref<Widget>> m_BallTypeImages;  // by type
};

}  // namespace game

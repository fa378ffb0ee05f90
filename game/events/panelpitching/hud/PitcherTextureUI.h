#pragma once

#include "game/events/panelpitching/StruckoutData.h"
#include "toolkit/PictureView.h"

namespace game::Struckout {

/// The large picture of a pitcher. Nothing shows until it has come, or when there is none.
class PitcherTextureUI : public Component {
public:
    /// Lessons have a pitcher of their own.
    void Setup(const StruckoutPitcher& pitcher, bool isTutorial);
    void Release();

    FIELDS(m_PitcherTexture)

private:
    void SetupTutorialPitcher();
    void SetupNormalPitcher(const StruckoutPitcher& pitcher);

    Need<PictureView> m_PitcherTexture;
};

}  // namespace game::Struckout

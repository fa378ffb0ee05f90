#pragma once

#include <string>

#include "game/Game.h"
#include "toolkit/DragForward.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// A reward among a match's results.
class UI_PennantIncentive : public Component {
public:
    void Initialize(const std::string& strImageURL, const std::string& strIncentiveText);
    /// Drags on it move that view.
    void SetScrollView(const Ref<toolkit::ScrollView>& scrollView);

    FIELDS(m_InceniveImage, m_IncentiveLabel, m_DragScroll)

private:
    Need<toolkit::PictureView> m_InceniveImage;
    Need<toolkit::Label> m_IncentiveLabel;
    Need<toolkit::DragForward> m_DragScroll;
};

}  // namespace game

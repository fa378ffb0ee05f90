#pragma once

#include "game/Game.h"
#include "toolkit/PictureView.h"
#include "toolkit/UiRoot.h"

namespace game {

using namespace toolkit;

/// The picture of a card that follows the finger while it is dragged to another slot. The picture
/// is a row's own: this one only borrows it.
class DugoutCharaDragThumbnail : public Component {
public:
    void OnWake() override { UnSetTexture(); }

    void SetTexture(const Ref<Texture>& texture);
    void UnSetTexture();
    bool IsSetTexture() const { return bool(m_Thumbnail->GetTexture()); }

    void SetLocalPositionFromMousePoint();            // where the last touch was
    void SetLocalPositionFromMousePoint(Vec2 point);  // in pixels of the screen

    FIELDS(m_Thumbnail)

private:
    Need<PictureView> m_Thumbnail;
};

}  // namespace game

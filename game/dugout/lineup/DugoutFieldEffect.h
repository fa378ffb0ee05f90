#pragma once

#include "game/Game.h"
#include "toolkit/PictureView.h"

namespace game {

using namespace toolkit;

/// A picture that lies over that of a card, below its marks and numbers, and goes where it goes.
class DugoutFieldEffect : public Component {
public:
    void OnLate() override;

    void On(const Ref<Widget>& cWidget);
    void Off() { Owner().SetActive(false); }

    FIELDS(m_tex)

protected:
    /// Again with each frame; not once the card is gone.
    virtual void Follow(const Widget& card);

    Need<PictureView> m_tex;

private:
    Ref<Widget> m_Widget;
};

}  // namespace game

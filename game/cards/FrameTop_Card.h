#pragma once

#include <functional>

#include "game/resources/ServerTexture.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A card's thumbnail that turns over from its back, once the picture has come.
class FrameTop_Card : public ServerTexture {
public:
    INNER_ENUM(State, NONE = 0, OPEN, IDLE, CLOSE)

    void onStart() override {}
    void onUpdate() override;
    void callbackOnRequestDone(const Ref<Texture>& loadedTexture) override;

    void init();
    /// Shows the back, and turns it when the picture of that path is there; the callback runs when
    /// it has turned. Each call starts anew. How quickly it turns is fixed.
    void doOpen(float time, const std::string& url, std::function<void()> callback);
    void doClose(float time);
    void reset() {}

    FIELDS(m_back, m_image)

private:
    void TakeStep();
    /// Makes `from` narrower and then `to` wider. True when that has its full width.
    bool Turn(Widget& from, Widget& to, Vec3 fullScale) const;

    Need<SpriteView> m_back;
    Need<PictureView> m_image;
    State m_state = State::NONE;
    Vec2 m_backBaseScale{1};
    Vec3 m_imageBaseScale{1};
    float m_peraSpeed = 0.3f;  // of the scale, in a thirtieth of a second
    std::function<void()> m_callback;
    bool m_init = false;
    int m_request = 0;  // the newest
};

}  // namespace game

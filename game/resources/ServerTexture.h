#pragma once

#include <string>

#include "engine/graphics/Texture.h"
#include "game/Game.h"

namespace game {

/// Base of components that load one picture of the image server and wait for it.
class ServerTexture : public Component {
public:
    void OnBegin() override { onStart(); }
    void OnFrame() override { onUpdate(); }

    virtual void onStart() {}
    virtual void onUpdate() {}
    /// The picture is here; none for an empty address.
    virtual void callbackOnRequestDone(const Ref<Texture>& loadedTexture);

    void requestLoad(const std::string& url);
    void requestAbort() {}                      // it arrives all the same
    bool isDone() const { return !m_loading; }  // stays false after a failure

protected:
    bool m_loading = false;
    float m_time = 0;
};

}  // namespace game

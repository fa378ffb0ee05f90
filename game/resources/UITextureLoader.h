#pragma once

#include "game/app/UtilSystem.h"
#include "toolkit/PictureView.h"

namespace game {

/// Base of components that fill a widget when their screen opens, and empty it when it closes.
class UITextureLoader : public Component {
public:
    virtual void Load() = 0;
    void Release() { UtilSystem::ReleaseTexture(m_Texture, false); }

    FIELDS(m_Texture)

protected:
    Need<PictureView> m_Texture;
};

/// Beside a widget with a downloaded picture: destroys that with the widget.
class UITextureDL : public Component {
public:
    void OnDestroy() override { UtilSystem::ReleaseTexture(Get<PictureView>(), true); }
};

}  // namespace game

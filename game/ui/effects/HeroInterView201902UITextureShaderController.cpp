#include <algorithm>

#include "game/Game.h"
#include "toolkit/PictureView.h"

namespace game {

/// Wipes a picture whose material has "_RatioX", as a clip moves Index from 0 to 1.
class HeroInterView201902UITextureShaderController : public Component {
public:
    void OnWake() override {
        m_Texture->onDraw =
            Bind(this, &HeroInterView201902UITextureShaderController::OnIndexChange);
    }
    void OnDestroy() override {
        if (m_Texture) m_Texture->onDraw = nullptr;
    }

    void OnIndexChange(Material& material) {
        material.SetFloat("_RatioX", Start_v + (End_v - Start_v) * std::clamp(Index, 0.0f, 1.0f));
    }

    FIELDS(m_Texture, Index, Start_v, End_v)

private:
    Need<PictureView> m_Texture;
    float Index = 0;
    float Start_v = 0.5f, End_v = -0.3f;
};
COMPONENT(HeroInterView201902UITextureShaderController)

}  // namespace game

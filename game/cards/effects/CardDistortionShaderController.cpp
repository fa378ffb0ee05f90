#include "game/Game.h"
#include "toolkit/PictureView.h"

namespace game {

/// Lets a picture flow: hands the seconds since it was switched on to its material, as
/// "_ElapsedTime".
class CardDistortionShaderController : public Component {
public:
    void OnWake() override {
        m_Texture->onDraw = Bind(
            this, [this](Material& material) { material.SetFloat("_ElapsedTime", m_ElapsedTime); });
    }
    void OnEnable() override { m_ElapsedTime = 0; }
    void OnFrame() override {
        if (m_ElapsedTime > 100) m_ElapsedTime = 0;
        m_ElapsedTime += Time::Delta();
    }
    void OnDestroy() override {
        if (m_Texture) m_Texture->onDraw = nullptr;
    }

    FIELDS(m_Texture)

private:
    Need<PictureView> m_Texture;
    float m_ElapsedTime = 0;
};
COMPONENT(CardDistortionShaderController)

}  // namespace game

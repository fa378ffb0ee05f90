#pragma once

#include "engine/graphics/MeshRenderer.h"
#include "game/Game.h"

namespace game {

/// The large screen behind the outfield. Each kind of draw has one.
class GachaBackScreen : public Component {
public:
    void Show() { Owner().SetActive(true); }
    void Hide() { Owner().SetActive(false); }
    // While the batter is at work a cover hides the announcements.
    void ShowFrontCover() { m_BackScreenFrontCover->SetActive(true); }
    void HideFrontCover() { m_BackScreenFrontCover->SetActive(false); }
    void ShowRenderTextureBackScreen() { m_RenderTextureBackScreen->SetActive(true); }
    void HideRenderTextureBackScreen() { m_RenderTextureBackScreen->SetActive(false); }
    void ShowBG() { m_BackScreenBG->SetActive(true); }
    void HideBG() { m_BackScreenBG->SetActive(false); }
    /// For who skips: nothing is announced.
    void SwitchToDarkScreen() {
        m_BackScreenRenderer->SetSharedMaterial(m_BackScreenDiffuseMaterial);
    }
    void SwitchToNormalScreen() { m_BackScreenRenderer->SetSharedMaterial(m_BackScreenMaterial); }

    FIELDS(m_BackScreenRenderer, m_BackScreenMaterial, m_BackScreenDiffuseMaterial,
           m_BackScreenFrontCover, m_RenderTextureBackScreen, m_BackScreenBG)

private:
    Need<MeshRenderer> m_BackScreenRenderer;
    Need<Material> m_BackScreenMaterial, m_BackScreenDiffuseMaterial;
    Need<Node> m_BackScreenFrontCover;
    Need<Node> m_RenderTextureBackScreen;  // shows what the announcements' camera draws
    Need<Node> m_BackScreenBG;
};

}  // namespace game

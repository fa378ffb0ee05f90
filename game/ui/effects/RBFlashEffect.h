#pragma once

#include "game/ui/effects/BUIEffectObject.h"
#include "toolkit/PictureView.h"

namespace game {

/// A flash that grows over the whole screen, stays for a moment and fades away.
class RBFlashEffect : public BUIEffectObject {
public:
    void Initialize() override;
    void OnUpdate() override {}
    void Play(const Ref<Node>& parent) override;
    void Play(const Ref<Node>& parent, float fInTime, float fOutTime, float fAlpha);

    Need<PictureView> flashTex;

    FIELDS(flashTex, m_fInTime, m_fOutTime, m_fAlpha)

private:
    void FadeOut();

    Vec3 baseScale{1};
    Colour baseColor, targetColor, beginColor;
    float m_fInTime = 0.5f;  // seconds
    float m_fOutTime = 1;
    float m_fAlpha = 1;
};

}  // namespace game

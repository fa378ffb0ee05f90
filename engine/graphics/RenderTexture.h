#pragma once

#include "engine/graphics/Texture.h"

namespace engine {

/// A texture that cameras draw into.
class RenderTexture : public Texture {
public:
    /// With several samples a pixel, the edges of models are smooth.
    RenderTexture(int width, int height, int samples = 1);

    int Samples() const { return m_samples; }
    Picture Read();  // what was drawn; empty without a graphics context
    void CopyTo(unsigned frame, int width, int height);  // stretched, to a framebuffer

    // Only while drawing.

    enum class Edges { Plain, Smooth };
    /// What is drawn next goes here. Smooth edges cost time, and widgets don't need them; from
    /// Plain back to Smooth, what is there must be cleared first.
    void BindAsTarget(GpuCalls& calls, Edges edges);
    bool HasSmoothEdges() const { return m_unfinished; }
    /// The drawing is complete: it may be shown.
    void Finish(GpuCalls& calls);
    void Bind(GpuCalls& calls, bool leaves = false) override;
    Vec4 UvTransform() const override { return {1, 1, 0, 0}; }

private:
    /// What is drawn on: colours and depths.
    struct Canvas {
        GpuObject frame{GpuObject::Framebuffer};
        GpuObject depth{GpuObject::Renderbuffer};
    };
    void Make();
    void MakeSmooth();
    void AddDepth(Canvas& canvas, int samples);

    int m_samples;
    bool m_unfinished = false;  // the smooth canvas holds what the texture doesn't have yet
    GpuObject m_colour{GpuObject::Texture};
    Canvas m_plain;
    GpuObject m_smoothColour{GpuObject::Renderbuffer};
    Canvas m_smooth;
};

}  // namespace engine

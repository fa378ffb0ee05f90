#pragma once

#include "engine/graphics/Texture.h"

namespace engine {

/// A texture that cameras draw into.
class RenderTexture : public Texture {
public:
    /// With several samples a pixel, edges are smooth.
    RenderTexture(int width, int height, int samples = 1);

    int Samples() const { return m_samples; }
    Picture Read();  // what was drawn; empty without a graphics context

    // Only while drawing.
    void BindAsTarget();                                 // what is drawn next goes here
    void Finish();                                       // the drawing is complete: it may be shown
    void CopyTo(unsigned frame, int width, int height);  // stretched, to a framebuffer
    void Bind(bool leaves = false) override;
    Vec4 UvTransform() const override { return {1, 1, 0, 0}; }

private:
    void Make();

    int m_samples;
    bool m_unfinished = false;
    GpuObject m_colour{GpuObject::Texture};
    GpuObject m_depth{GpuObject::Renderbuffer};
    GpuObject m_frame{GpuObject::Framebuffer};
    GpuObject m_sampledColour{GpuObject::Renderbuffer};
    GpuObject m_sampledFrame{GpuObject::Framebuffer};
};

}  // namespace engine

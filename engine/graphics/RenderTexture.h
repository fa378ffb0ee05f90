#pragma once

#include "engine/graphics/Texture.h"

namespace engine {

/// A texture that cameras draw into.
class RenderTexture : public Texture {
public:
    RenderTexture(int width, int height);

    /// Makes it the target of what is drawn next. Only while drawing.
    void BindAsTarget();
    Picture Read();  // what was drawn; empty without a graphics context

    unsigned Bind() override;
    Vec4 UvTransform() const override { return {1, 1, 0, 0}; }

private:
    void Make();

    GpuObject m_colour{GpuObject::Texture};
    GpuObject m_depth{GpuObject::Renderbuffer};
    GpuObject m_frame{GpuObject::Framebuffer};
};

}  // namespace engine

#include "engine/graphics/RenderTexture.h"

#include <GLES3/gl3.h>

#include <algorithm>

namespace engine {

RenderTexture::RenderTexture(int width, int height) : Texture(width, height, nullptr) {}

void RenderTexture::Make() {
    if (!m_frame.Make()) return;
    m_colour.Make();
    m_depth.Make();
    glBindTexture(GL_TEXTURE_2D, m_colour.Name());
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, Width(), Height());
    for (const GLenum way : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) {
        glTexParameteri(GL_TEXTURE_2D, way, GL_CLAMP_TO_EDGE);
    }
    for (const GLenum way : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER}) {
        glTexParameteri(GL_TEXTURE_2D, way, GL_LINEAR);
    }
    glBindRenderbuffer(GL_RENDERBUFFER, m_depth.Name());
    glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH24_STENCIL8, Width(), Height());
    glBindFramebuffer(GL_FRAMEBUFFER, m_frame.Name());
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, m_colour.Name(), 0);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_RENDERBUFFER,
                              m_depth.Name());
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
}

void RenderTexture::BindAsTarget() {
    Make();
    glBindFramebuffer(GL_FRAMEBUFFER, m_frame.Name());
    glViewport(0, 0, Width(), Height());
}

unsigned RenderTexture::Bind() {
    Make();
    glBindTexture(GL_TEXTURE_2D, m_colour.Name());
    return m_colour.Name();
}

Picture RenderTexture::Read() {
    if (Gpu::Context() == 0) return {};
    BindAsTarget();
    Picture picture(Width(), Height());
    glReadPixels(0, 0, Width(), Height(), GL_RGBA, GL_UNSIGNED_BYTE, picture.pixels.data());
    const auto row = static_cast<std::ptrdiff_t>(Width()) * 4;
    for (int y = 0; y < Height() / 2; ++y) {  // OpenGL starts at the bottom
        const auto upper = picture.pixels.begin() + y * row;
        std::swap_ranges(upper, upper + row, picture.pixels.end() - (y + 1) * row);
    }
    return picture;
}

}  // namespace engine

#include "engine/graphics/RenderTexture.h"

#include <GLES3/gl3.h>

#include <algorithm>

namespace engine {

RenderTexture::RenderTexture(int width, int height, int samples)
    : Texture(width, height, nullptr), m_samples(samples) {}

void RenderTexture::Make() {
    if (!m_frame.Make()) return;
    m_colour.Make();
    glBindTexture(GL_TEXTURE_2D, m_colour.Name());
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, Width(), Height());
    for (const GLenum way : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) {
        glTexParameteri(GL_TEXTURE_2D, way, GL_CLAMP_TO_EDGE);
    }
    for (const GLenum way : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER}) {
        glTexParameteri(GL_TEXTURE_2D, way, GL_LINEAR);
    }
    glBindFramebuffer(GL_FRAMEBUFFER, m_frame.Name());
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, m_colour.Name(), 0);

    GLint most = 1;
    glGetIntegerv(GL_MAX_SAMPLES, &most);
    m_samples = std::min(m_samples, most);
    if (m_samples > 1) {
        m_sampledColour.Make();
        m_sampledFrame.Make();
        glBindRenderbuffer(GL_RENDERBUFFER, m_sampledColour.Name());
        glRenderbufferStorageMultisample(GL_RENDERBUFFER, m_samples, GL_RGBA8, Width(), Height());
        glBindFramebuffer(GL_FRAMEBUFFER, m_sampledFrame.Name());
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER,
                                  m_sampledColour.Name());
    }
    m_depth.Make();
    glBindRenderbuffer(GL_RENDERBUFFER, m_depth.Name());
    glRenderbufferStorageMultisample(GL_RENDERBUFFER, m_samples > 1 ? m_samples : 0,
                                     GL_DEPTH_COMPONENT24, Width(), Height());
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, m_depth.Name());
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT);
    m_unfinished = true;
}

void RenderTexture::BindAsTarget() {
    Make();
    glBindFramebuffer(GL_FRAMEBUFFER, m_samples > 1 ? m_sampledFrame.Name() : m_frame.Name());
    glViewport(0, 0, Width(), Height());
    m_unfinished = true;
}

/// Boils the samples down to pixels.
void RenderTexture::Finish() {
    Make();
    if (m_samples <= 1 || !m_unfinished) return;
    glBindFramebuffer(GL_READ_FRAMEBUFFER, m_sampledFrame.Name());
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, m_frame.Name());
    glBlitFramebuffer(0, 0, Width(), Height(), 0, 0, Width(), Height(), GL_COLOR_BUFFER_BIT,
                      GL_NEAREST);
    m_unfinished = false;
}

void RenderTexture::CopyTo(unsigned frame, int width, int height) {
    Finish();
    glBindFramebuffer(GL_READ_FRAMEBUFFER, m_frame.Name());
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, frame);
    glBlitFramebuffer(0, 0, Width(), Height(), 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_LINEAR);
}

void RenderTexture::Bind(bool) {
    Make();
    glBindTexture(GL_TEXTURE_2D, m_colour.Name());
}

Picture RenderTexture::Read() {
    if (Gpu::Context() == 0) return {};
    Finish();
    glBindFramebuffer(GL_FRAMEBUFFER, m_frame.Name());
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

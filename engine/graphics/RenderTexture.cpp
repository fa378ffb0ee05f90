/*
 * Lets cameras draw into a texture, either directly or by way of a multisampled canvas that is
 * resolved into it. BindAsTarget picks the canvas, and m_unfinished notes that the smooth one
 * holds the newer picture until Finish copies it over. The objects of both canvases are made on
 * first use. CopyTo and Read look at the plain canvas alone, so Finish must come before them.
 */
#include "engine/graphics/RenderTexture.h"

#include <GLES3/gl3.h>

#include <algorithm>

#include "engine/graphics/GpuCalls.h"

namespace engine {

RenderTexture::RenderTexture(int width, int height, int samples)
    : Texture(width, height, nullptr), m_samples(samples) {}

void RenderTexture::Make() {
    // Goes on only when the frame was just made, so callers can call this each time before they
    // use the texture.
    if (!m_plain.frame.Make()) return;
    m_unfinished = false;
    m_colour.Make();
    glBindTexture(GL_TEXTURE_2D, m_colour.NameToWrite());
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, Width(), Height());
    for (const GLenum way : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) {
        glTexParameteri(GL_TEXTURE_2D, way, GL_CLAMP_TO_EDGE);
    }
    for (const GLenum way : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER}) {
        glTexParameteri(GL_TEXTURE_2D, way, GL_LINEAR);
    }
    glBindFramebuffer(GL_FRAMEBUFFER, m_plain.frame.NameToWrite());
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D,
                           m_colour.NameToWrite(), 0);
    AddDepth(m_plain, 0);
    // New storage has undefined contents; this way a texture shown before anything is drawn is
    // transparent. Depths are not cleared here.
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT);
}

void RenderTexture::MakeSmooth() {
    if (!m_smooth.frame.Make()) return;
    GLint most = 1;
    glGetIntegerv(GL_MAX_SAMPLES, &most);
    // Asking for more samples than the driver offers is an error: 8 wanted where 4 are possible
    // gives 4.
    const GLint samples = std::min(m_samples, most);
    m_smoothColour.Make();
    glBindRenderbuffer(GL_RENDERBUFFER, m_smoothColour.NameToWrite());
    glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, GL_RGBA8, Width(), Height());
    glBindFramebuffer(GL_FRAMEBUFFER, m_smooth.frame.NameToWrite());
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER,
                              m_smoothColour.NameToWrite());
    // Colour and depth need the same number of samples, or the framebuffer is incomplete.
    AddDepth(m_smooth, samples);
}

void RenderTexture::AddDepth(Canvas& canvas, int samples) {
    canvas.depth.Make();
    glBindRenderbuffer(GL_RENDERBUFFER, canvas.depth.NameToWrite());
    // With 0 samples this is ordinary storage, as the plain canvas needs it beside its texture.
    glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, GL_DEPTH_COMPONENT24, Width(),
                                     Height());
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER,
                              canvas.depth.NameToWrite());
}

void RenderTexture::BindAsTarget(GpuCalls& calls, Edges edges) {
    Make();
    if (edges == Edges::Smooth && m_samples > 1) {
        MakeSmooth();
        m_unfinished = true;
    } else {
        // Resolves what was drawn smoothly before, so that plain drawing goes on top of it.
        Finish(calls);
    }
    // Must follow Finish, which binds framebuffers of its own and resets m_unfinished, on which
    // the choice here depends.
    calls(glBindFramebuffer, GL_FRAMEBUFFER, m_unfinished ? m_smooth.frame : m_plain.frame);
    calls(glViewport, 0, 0, Width(), Height());
}

/// Boils the samples down to pixels.
void RenderTexture::Finish(GpuCalls& calls) {
    Make();
    if (!m_unfinished) return;
    m_unfinished = false;
    calls(glBindFramebuffer, GL_READ_FRAMEBUFFER, m_smooth.frame);
    calls(glBindFramebuffer, GL_DRAW_FRAMEBUFFER, m_plain.frame);
    // Resolving samples demands equal rectangles on both sides. Only colours are copied: what is
    // drawn on the plain canvas afterwards isn't hidden by depths of the smooth one.
    calls(glBlitFramebuffer, 0, 0, Width(), Height(), 0, 0, Width(), Height(), GL_COLOR_BUFFER_BIT,
          GL_NEAREST);
}

// Stretches the colours with linear filtering. It leaves the plain frame bound for reading and
// `frame` for drawing.
void RenderTexture::CopyTo(unsigned frame, int width, int height) {
    Make();
    GpuCalls::Now(glBindFramebuffer, GL_READ_FRAMEBUFFER, m_plain.frame);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, frame);
    glBlitFramebuffer(0, 0, Width(), Height(), 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_LINEAR);
}

// Binds to whichever texture unit is active. The flag makes no difference here.
void RenderTexture::Bind(GpuCalls& calls, bool) {
    Make();
    calls(glBindTexture, GL_TEXTURE_2D, m_colour);
}

Picture RenderTexture::Read() {
    if (Gpu::Context() == 0) return {};
    Make();
    GpuCalls::Now(glBindFramebuffer, GL_FRAMEBUFFER, m_plain.frame);
    Picture picture(Width(), Height());
    // Four bytes a pixel keep each row at a multiple of four, which is OpenGL's default alignment,
    // so rows follow each other without gaps.
    glReadPixels(0, 0, Width(), Height(), GL_RGBA, GL_UNSIGNED_BYTE, picture.pixels.data());
    const auto row = static_cast<std::ptrdiff_t>(Width()) * 4;
    // Swaps row y with the one as far from the end: of 5 rows, 0 with 4 and 1 with 3, while the
    // middle one stays.
    for (int y = 0; y < Height() / 2; ++y) {  // OpenGL starts at the bottom
        const auto upper = picture.pixels.begin() + y * row;
        std::swap_ranges(upper, upper + row, picture.pixels.end() - (y + 1) * row);
    }
    return picture;
}

}  // namespace engine

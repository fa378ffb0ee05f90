/*
 * Makes and deletes OpenGL objects, each tied to the number of the context it was made in. Make
 * compares that number with Gpu::Context(): when they differ, the old name is worthless and a new
 * one is made, which the caller must fill.
 */
#include "engine/graphics/Gpu.h"

#include <GLES3/gl3.h>

namespace engine {

bool GpuObject::Make() {
    if (m_context == Gpu::Context()) return false;
    m_context = Gpu::Context();
    if (m_context == 0) return false;
    // A new object is empty, so it counts as a write, and the frame isn't taken for the last one.
    ++s_writes;
    switch (m_kind) {
        case Texture:
            glGenTextures(1, &m_name);
            break;
        case Buffer:
            glGenBuffers(1, &m_name);
            break;
        case VertexArray:
            glGenVertexArrays(1, &m_name);
            break;
        case Framebuffer:
            glGenFramebuffers(1, &m_name);
            break;
        case Renderbuffer:
            glGenRenderbuffers(1, &m_name);
            break;
        case Program:
            m_name = glCreateProgram();
            break;
    }
    return true;
}

void GpuObject::Free() {
    // A name from an earlier context may by now stand for another object in the present one: it is
    // forgotten, not deleted.
    if (m_name != 0 && m_context == Gpu::Context()) {
        switch (m_kind) {
            case Texture:
                glDeleteTextures(1, &m_name);
                break;
            case Buffer:
                glDeleteBuffers(1, &m_name);
                break;
            case VertexArray:
                glDeleteVertexArrays(1, &m_name);
                break;
            case Framebuffer:
                glDeleteFramebuffers(1, &m_name);
                break;
            case Renderbuffer:
                glDeleteRenderbuffers(1, &m_name);
                break;
            case Program:
                glDeleteProgram(m_name);
                break;
        }
    }
    m_name = 0;
    m_context = 0;
}

}  // namespace engine

#pragma once

namespace engine {

/// A name that OpenGL gave out. It is made at first drawing, freed with its owner, and made anew
/// after the context was lost. Without a context nothing happens at all.
class GpuObject {
public:
    enum Kind { Texture, Buffer, VertexArray, Framebuffer, Renderbuffer, Program };

    explicit GpuObject(Kind kind) : m_kind(kind) {}
    ~GpuObject() { Free(); }
    GpuObject(const GpuObject&) = delete;
    GpuObject& operator=(const GpuObject&) = delete;

    /// True when a new, empty object was made: its contents must be sent.
    bool Make();
    void Free();
    unsigned Name() const { return m_name; }

private:
    Kind m_kind;
    unsigned m_name = 0;
    int m_context = 0;
};

/// The process's one graphics context; the Display makes it.
class Gpu {
public:
    /// Counts contexts from 1; 0 while there is none. Names from an earlier one are worthless.
    static int Context() { return s_context; }
    static void SetContext(int context) { s_context = context; }

private:
    static inline int s_context = 0;
};

}  // namespace engine

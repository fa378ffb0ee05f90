#pragma once

namespace engine {

/// A name that OpenGL gave out. It is made at first drawing, freed with its owner, and made anew
/// after the context was lost. Without a context nothing happens at all.
///
/// Whoever writes to it asks for NameToWrite, which counts: a frame that would look like the last
/// one is left out. What draws hands the object itself to GpuCalls.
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
    bool Exists() const { return m_name != 0; }
    unsigned NameToWrite() const {
        ++s_writes;
        return m_name;
    }
    /// Counts the writes to all of them.
    static int Writes() { return s_writes; }

private:
    friend class GpuCalls;

    static inline int s_writes = 0;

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

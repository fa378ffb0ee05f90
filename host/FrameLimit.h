#pragma once

namespace host {

/// Ends the program, with a line that says so, when a frame doesn't end: nobody watches a headless
/// run. It counts the work of the processors, not the time, so a busy machine makes no difference.
class FrameLimit {
public:
    explicit FrameLimit(int seconds = 20);
    ~FrameLimit();
    FrameLimit(const FrameLimit&) = delete;
    FrameLimit& operator=(const FrameLimit&) = delete;

    /// Another frame begins.
    void Begin();

private:
    const int m_seconds;
};

}  // namespace host

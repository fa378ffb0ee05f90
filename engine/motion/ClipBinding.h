#pragma once

#include <string>
#include <vector>

#include "engine/motion/Clip.h"

namespace engine {

/// A clip's tracks, tied to what they move at and below a node.
class ClipBinding {
public:
    /// Says which node or value the first track without one looked for; empty if all are there.
    std::string Bind(const Ref<Clip>& clip, const Node& root);
    const Ref<Clip>& Bound() const { return m_clip; }

    /// Writes the values of that time; with less than the whole weight, between what is there and
    /// them.
    void Write(float time, float weight = 1) const;

private:
    Ref<Clip> m_clip;
    std::vector<NodeProperty> m_targets;
};

}  // namespace engine

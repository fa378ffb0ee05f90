/*
 * Looks up a property for each track of a clip once, then writes the tracks' values at a given
 * time. Targets and tracks share an index, so a track that finds nothing still keeps an empty
 * slot, which Write skips.
 */
#include "engine/motion/ClipBinding.h"

#include <stdexcept>

namespace engine {

std::string ClipBinding::Bind(const Ref<Clip>& clip, const Node& root) {
    m_clip = clip;
    m_targets.clear();
    std::string missing;
    for (const Clip::Track& track : clip->Tracks()) {
        NodeProperty& target = m_targets.emplace_back();
        try {
            target = NodeProperty::Find(root, track.node, track.value);
        } catch (const std::exception& error) {
            // A failed track doesn't stop the loop: the rest are still bound, and only the first
            // message is kept.
            if (missing.empty()) missing = error.what();
        }
    }
    return missing;
}

void ClipBinding::Write(float time, float weight) const {
    if (!m_clip) return;
    for (size_t i = 0; i < m_targets.size(); ++i) {
        const NodeProperty& target = m_targets[i];
        const Clip::Track& track = m_clip->Tracks()[i];
        if (!target) continue;
        if (track.HasText())
            target.Write(track.TextAt(time));
        else if (weight >= 1)
            target.Write(track.At(time));
        else
            target.WritePose(target.Mix(target.ReadPose(), target.ToPose(track.At(time)), weight));
    }
}

}  // namespace engine

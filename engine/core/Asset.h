#pragma once

#include <string>

#include "engine/core/Object.h"

namespace engine {

/// What many nodes can share and a file can hold: a texture, a clip, a table of records.
class Asset : public Object {
public:
    const std::string& Name() const { return m_name; }
    void SetName(std::string name) { m_name = std::move(name); }

    /// Everyone who loads its path gets this very one: nobody may destroy it on his own.
    bool Shared() const { return m_shared; }
    void SetShared() { m_shared = true; }

private:
    std::string m_name;
    bool m_shared = false;
};

}  // namespace engine

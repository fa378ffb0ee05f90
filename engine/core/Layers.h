#pragma once

#include <string_view>

namespace engine {

/// The names of the 32 layers, from content/layers.xml.
class Layers {
public:
    static constexpr int Count = 32;

    /// -1 when no layer has that name.
    static int Find(std::string_view name);
    static std::string_view Name(int layer);
    /// One bit a layer: the form in which cameras and lights list theirs.
    static constexpr unsigned Mask(int layer) { return 1u << layer; }
};

}  // namespace engine

#pragma once

#include "engine/core/Resources.h"

namespace engine {

/// While it lives, whatever is loaded is looked for here first: files of a bundle name each other.
class Neighbourhood {
public:
    explicit Neighbourhood(const Resources::Lookup* neighbours);
    ~Neighbourhood();
    Neighbourhood(const Neighbourhood&) = delete;

private:
    const Resources::Lookup* m_before;
};

}  // namespace engine

#pragma once

namespace engine {}

/// 2D widgets: what nearly every screen is made of. Engine names can be used as they are.
namespace toolkit {

using namespace engine;

}  // namespace toolkit

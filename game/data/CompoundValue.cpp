/*
 * Gives uniform access to the floats of compound types, with their names and the values that stand
 * for absent ones.
 */
#include "game/data/CompoundValue.h"

#include "game/Game.h"

namespace game {

CompoundValue CompoundValue::Of(const ValueType& type, void* value) {
    // Points into the caller's value without copying, so writes go through and the value must
    // outlive the result.
    auto* numbers = static_cast<float*>(value);
    switch (type.kind) {
        case Kind::Vector2:
            return {numbers, 2, {"x", "y"}};
        case Kind::Vector3:
            return {numbers, 3, {"x", "y", "z"}};
        case Kind::Vector4:
            return {numbers, 4, {"x", "y", "z", "w"}};
        case Kind::Rotation:
            return {numbers, 4, {"x", "y", "z", "w"}, {0, 0, 0, 1}};
        case Kind::Colour:
            return {numbers, 4, {"r", "g", "b", "a"}, {1, 1, 1, 1}};
        default:
            // Rect has no kind of its own and is told by its type object.
            if (&type != &TypeOf<Rect>()) return {};
            return {numbers, 4, {"x", "y", "width", "height"}};
    }
}

}  // namespace game

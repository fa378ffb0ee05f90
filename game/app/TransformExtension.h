#pragma once

#include "game/Game.h"

namespace game {

/// Sets single values of a node's place and keeps the others.
class TransformExtension {
public:
    static void SetPosition(Node& node, float x, float y, float z) { node.SetPosition({x, y, z}); }
    static void SetPositionX(Node& node, float x) { node.SetPosition(With(node.Position(), 0, x)); }
    static void SetPositionY(Node& node, float y) { node.SetPosition(With(node.Position(), 1, y)); }

    // Along the node's own axes.
    static void AddPositionX(Node& node, float x) { node.Move({x, 0, 0}); }
    static void AddPositionY(Node& node, float y) { node.Move({0, y, 0}); }
    static void AddPositionZ(Node& node, float z) { node.Move({0, 0, z}); }

    static void SetLocalPosition(Node& node, float x, float y, float z) {
        node.SetLocalPosition({x, y, z});
    }
    static void SetLocalPositionX(Node& node, float x) { SetLocalPosition(node, 0, x); }
    static void SetLocalPositionY(Node& node, float y) { SetLocalPosition(node, 1, y); }
    static void SetLocalPositionZ(Node& node, float z) { SetLocalPosition(node, 2, z); }
    static void AddLocalPosition(Node& node, float x, float y, float z) {
        node.SetLocalPosition(node.LocalPosition() + Vec3(x, y, z));
    }
    static void AddLocalPositionX(Node& node, float x) { AddLocalPosition(node, x, 0, 0); }
    static void AddLocalPositionY(Node& node, float y) { AddLocalPosition(node, 0, y, 0); }
    static void AddLocalPositionZ(Node& node, float z) { AddLocalPosition(node, 0, 0, z); }

    static void SetLocalScale(Node& node, float x, float y, float z) {
        node.SetLocalScale({x, y, z});
    }
    static void SetLocalScaleX(Node& node, float x) {
        node.SetLocalScale(With(node.LocalScale(), 0, x));
    }
    static void SetLocalScaleY(Node& node, float y) {
        node.SetLocalScale(With(node.LocalScale(), 1, y));
    }

    /// Turns the node in the world to this angle and its two other *local* ones. Where nothing
    /// above it is turned, that changes one angle.
    static void SetEulerAnglesX(Node& node, float x) {
        node.SetEuler(With(node.LocalEuler(), 0, x));
    }
    static void SetEulerAnglesY(Node& node, float y) {
        node.SetEuler(With(node.LocalEuler(), 1, y));
    }
    static void SetEulerAnglesZ(Node& node, float z) {
        node.SetEuler(With(node.LocalEuler(), 2, z));
    }
    static void SetLocalEulerAngles(Node& node, float x, float y, float z) {
        node.SetLocalEuler({x, y, z});
    }
    static void SetLocalEulerAnglesY(Node& node, float y) {
        node.SetLocalEuler(With(node.LocalEuler(), 1, y));
    }
    static void SetLocalEulerAnglesZ(Node& node, float z) {
        node.SetLocalEuler(With(node.LocalEuler(), 2, z));
    }

    static void SetActiveInChildren(const Node& node, bool isActive) {
        for (const auto& child : node.Children()) child->SetActive(isActive);
    }

private:
    static Vec3 With(Vec3 vector, int axis, float value) {
        vector[axis] = value;
        return vector;
    }
    static void SetLocalPosition(Node& node, int axis, float value) {
        node.SetLocalPosition(With(node.LocalPosition(), axis, value));
    }
};

}  // namespace game

#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Argument.h"
#include "engine/core/Maths.h"
#include "engine/core/Object.h"
#include "engine/core/Ref.h"

namespace engine {

class Component;
struct ClassInfo;
struct Contact;

enum class Include { Active, Inactive };  // Inactive: those too
enum class Keep { WorldPlace, LocalPlace };
enum class Receiver { Optional, Needed };

/// A named place in the tree, with its children and components. World makes, copies and destroys
/// them; whatever is destroyed stays usable until the end of the frame.
class Node final : public Object {
public:
    explicit Node(std::string name = {});
    ~Node() override;

    // Name and marks

    const std::string& Name() const { return m_name; }
    void SetName(std::string name) { m_name = std::move(name); }
    /// "/Root/Panel/Ok", for messages.
    std::string Path() const;

    const std::string& Tag() const { return m_tag; }
    void SetTag(std::string tag) { m_tag = std::move(tag); }

    /// 0 to 31: decides which cameras draw the node. See Layers for their names.
    int Layer() const { return m_layer; }
    void SetLayer(int layer);
    void SetLayerBelow(int layer);  // of the whole subtree

    void SetStatic(bool fixed) { m_static = fixed; }

    // Activity

    /// The node's own flag. It is active in the tree only when all nodes above it are too.
    bool Active() const { return m_active; }
    bool ActiveInTree() const { return m_activeInTree; }
    /// Takes effect on the whole subtree, and runs its hooks, before it returns.
    void SetActive(bool active);

    // Tree

    Ref<Node> Parent() const;
    /// None: the node moves to the top of the tree.
    void SetParent(Node* parent, Keep keep = Keep::WorldPlace);
    void SetParent(const Ref<Node>& parent, Keep keep = Keep::WorldPlace) {
        SetParent(parent.Get(), keep);
    }
    int ChildCount() const { return static_cast<int>(m_children.size()); }
    /// None when there is no such child.
    Ref<Node> Child(int index) const;
    /// A snapshot: the loop may add, move and destroy children.
    std::vector<Ref<Node>> Children() const;
    int SiblingIndex() const;
    void SetSiblingIndex(int index);         // clamped
    bool Contains(const Node& other) const;  // itself, or anywhere below it

    /// A new, empty child.
    Node& AddChild(std::string name);
    /// Takes over a tree that stands outside the world: one that a file or a copy made.
    Node& Adopt(std::unique_ptr<Node> child);

    // Finding. All of these see inactive nodes.

    /// "Panel/Ok" below this node; "" is the node itself.
    Ref<Node> Find(std::string_view path) const;
    /// Depth first, the node itself included.
    Ref<Node> FindDeep(std::string_view name) const;
    Ref<Node> FindDeep(const std::function<bool(const Node&)>& fits) const;

    // Components

    template <class T>
    Ref<T> Get() const;
    template <class T>
    std::vector<Ref<T>> GetAll() const;
    /// The nearest one, from this node upwards.
    template <class T>
    Ref<T> GetAbove() const;
    /// The first one, from this node downwards, in tree order.
    template <class T>
    Ref<T> GetBelow(Include include = Include::Active) const;
    template <class T>
    std::vector<Ref<T>> GetAllBelow(Include include = Include::Active) const;
    std::vector<Ref<Component>> Components() const;
    /// Without a snapshot: the call must not add, move or destroy anything here.
    template <class Call>
    void ForComponents(Call call) const {
        for (const auto& component : m_components) call(*component);
    }
    template <class Call>
    void ForChildren(Call call) const {
        for (const auto& child : m_children) call(*child);
    }

    /// Its wake hook runs before this returns, if the node is active.
    template <class T>
    T& Add();
    Component& Add(const ClassInfo& type);

    /// Calls the method of that name (see METHODS) on every component of this node that has it.
    /// Works on inactive nodes. False when none has it, which is an error line if it is Needed.
    bool Send(std::string_view method, const Argument& argument = {},
              Receiver receiver = Receiver::Optional);
    /// Runs a contact hook of every component, disabled ones too.
    void Tell(void (Component::*hook)(const Contact&), const Contact& contact);

    // Place. World values take the nodes above into account.

    Vec3 Position() const { return Vec3(WorldMatrix()[3]); }
    void SetPosition(Vec3 position);
    Quat Rotation() const;
    void SetRotation(Quat rotation);
    Vec3 Euler() const { return ToEuler(Rotation()); }
    void SetEuler(Vec3 degrees) { SetRotation(FromEuler(degrees)); }
    Vec3 WorldScale() const;

    Vec3 LocalPosition() const { return m_position; }
    void SetLocalPosition(Vec3 position);
    Quat LocalRotation() const { return m_rotation; }
    void SetLocalRotation(Quat rotation);
    Vec3 LocalEuler() const { return ToEuler(m_rotation); }
    void SetLocalEuler(Vec3 degrees) { SetLocalRotation(FromEuler(degrees)); }
    Vec3 LocalScale() const { return m_scale; }
    void SetLocalScale(Vec3 scale);

    Vec3 Right() const { return Rotation() * Vec3(1, 0, 0); }
    Vec3 Up() const { return Rotation() * Vec3(0, 1, 0); }
    Vec3 Forward() const { return Rotation() * Vec3(0, 0, 1); }
    void LookAt(Vec3 point, Vec3 up = {0, 1, 0});
    void Turn(Vec3 degrees);  // in its own axes
    void TurnAround(Vec3 point, Vec3 axis, float degrees);
    /// Along its own axes; its scale doesn't count.
    void Move(Vec3 distance) { SetPosition(Position() + Rotation() * distance); }

    const Mat4& WorldMatrix() const;
    Mat4 LocalMatrix() const;
    /// Its place as seen from a node above it: the same to the last bit wherever that one goes.
    Mat4 MatrixBelow(const Node& above) const;
    Vec3 ToWorld(Vec3 point) const { return Vec3(WorldMatrix() * Vec4(point, 1)); }
    Vec3 ToLocal(Vec3 point) const { return Vec3(glm::inverse(WorldMatrix()) * Vec4(point, 1)); }

private:
    friend class Component;
    friend class World;

    // Searches for a type go through its cast, so that each type costs one line of code.
    using Cast = void* (*)(Component&);
    template <class T>
    static void* As(Component& component) {
        return dynamic_cast<T*>(&component);
    }
    template <class T>
    static std::vector<Ref<T>> RefsTo(const std::vector<void*>& found) {
        std::vector<Ref<T>> all;
        all.reserve(found.size());
        for (void* target : found) all.emplace_back(static_cast<T*>(target));
        return all;
    }
    void* FindHere(Cast cast) const;
    void* FindAbove(Cast cast) const;
    void* FindBelow(Cast cast, Include include) const;
    void CollectHere(Cast cast, std::vector<void*>& found) const;
    void CollectBelow(Cast cast, Include include, std::vector<void*>& found) const;

    Component& AddSleeping(const ClassInfo& type);
    std::unique_ptr<Node> TakeFromParent();
    void UpdateActivity();
    void MarkActive(bool active);
    void WakeSubtree();
    void SleepSubtree();
    void MarkMoved();
    void PlaceBelow(const Mat4* outer, Mat4& matrix) const;

    // What moving nodes need lies together, in as few cache lines as it can.
    Node* m_parent = nullptr;
    std::vector<std::unique_ptr<Node>> m_children;
    mutable bool m_moved = true;  // m_world is out of date, here and in the whole subtree
    bool m_hearsMoves = false;    // a component overrides OnMoved
    bool m_active = true;
    bool m_activeInTree = false;
    bool m_static = false;
    bool m_keepAcrossLoads = false;
    Vec3 m_position{0};
    Quat m_rotation{1, 0, 0, 0};
    Vec3 m_scale{1};
    mutable Mat4 m_world{1};

    std::vector<std::unique_ptr<Component>> m_components;
    std::string m_name;
    std::string m_tag;
    int m_layer = 0;
};

}  // namespace engine

#include "engine/core/Component.h"

namespace engine {

template <class T>
Ref<T> Component::Get() const {
    return m_owner->Get<T>();
}

template <class T>
Ref<T> Node::Get() const {
    return static_cast<T*>(FindHere(&As<T>));
}

template <class T>
std::vector<Ref<T>> Node::GetAll() const {
    std::vector<void*> found;
    CollectHere(&As<T>, found);
    return RefsTo<T>(found);
}

template <class T>
Ref<T> Node::GetAbove() const {
    return static_cast<T*>(FindAbove(&As<T>));
}

template <class T>
Ref<T> Node::GetBelow(Include include) const {
    return static_cast<T*>(FindBelow(&As<T>, include));
}

template <class T>
std::vector<Ref<T>> Node::GetAllBelow(Include include) const {
    std::vector<void*> found;
    CollectBelow(&As<T>, include, found);
    return RefsTo<T>(found);
}

}  // namespace engine

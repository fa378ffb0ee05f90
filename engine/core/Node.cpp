/*
 * Keeps the tree of nodes, in which a parent owns its children, and carries two derived states
 * down it. Activity is pushed at once: a change marks the whole subtree, then wakes or puts to
 * sleep its components. World matrices are pulled: a change of place marks the subtree as moved,
 * and WorldMatrix works the matrix out when somebody asks. Changes of parent touch both, so they
 * end in MarkMoved and UpdateActivity. Hooks run in the middle of these walks and may change the
 * tree, which is why several loops go by index or over a copy.
 */
#include "engine/core/Node.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Log.h"
#include "engine/core/World.h"

namespace engine {

namespace {

/// A point of the world as a child's place. Below a node that is flat along an axis, like a panel
/// about to grow, all places along it are one; the inverse would give numbers that never heal.
Vec3 PointBelow(const Node& parent, Vec3 point) {
    const Mat4& world = parent.WorldMatrix();
    // False for zero and also for determinants so small, infinite or NaN that the inverse would be
    // useless.
    if (std::isnormal(glm::determinant(glm::mat3(world)))) return parent.ToLocal(point);
    Vec3 place(0);
    for (int i = 0; i < 3; ++i) {
        const Vec3 axis(world[i]);
        const float length = glm::dot(axis, axis);
        // Projects onto each axis by itself. With an x axis of (2, 0, 0) and a point 6 along it,
        // the place is 12 / 4 = 3. A flat axis keeps 0.
        if (std::isnormal(length)) place[i] = glm::dot(point - Vec3(world[3]), axis) / length;
    }
    return place;
}

}  // namespace

Node::Node(std::string name) : m_name(std::move(name)) {}

Node::~Node() = default;

// Nodes right below the root have no parent here, so a title below a menu gives /menu/title
// without the root's name.
std::string Node::Path() const {
    const Ref<Node> parent = Parent();
    return (parent ? parent->Path() : std::string()) + "/" + m_name;
}

void Node::SetLayer(int layer) {
    if (m_layer == layer) return;
    m_layer = layer;
    for (const auto& component : m_components) {
        if (component->m_woken && component->m_class->Has(Hook::Replanted)) {
            component->OnReplanted();
        }
    }
}

void Node::SetLayerBelow(int layer) {
    SetLayer(layer);
    for (const auto& child : m_children) child->SetLayerBelow(layer);
}

void Node::SetActive(bool active) {
    if (m_active == active) return;
    m_active = active;
    // A hook above may say so while the whole tree goes to sleep, which then passes this node by.
    if (!active && !m_activeInTree) SleepSubtree();
    UpdateActivity();
}

void Node::UpdateActivity() {
    // A node without a parent counts as inactive whatever its own switch says, so a loose subtree
    // stays asleep until it is adopted.
    const bool active = m_active && m_parent && m_parent->m_activeInTree;
    if (active == m_activeInTree) return;
    MarkActive(active);
    if (active)
        WakeSubtree();
    else
        SleepSubtree();
}

/// First the whole subtree changes its state, then hooks run: they see it complete.
void Node::MarkActive(bool active) {
    m_activeInTree = active;
    for (const auto& child : m_children) {
        // A child switched off by itself is already inactive in the tree, and so is all below it:
        // the walk can pass it by.
        if (child->m_active) child->MarkActive(active);
    }
}

void Node::WakeSubtree() {
    // By index: hooks may add components and children, which then wake by themselves.
    for (size_t i = 0; i < m_components.size() && m_activeInTree; ++i) m_components[i]->Activate();
    for (const auto& child : Children()) {  // hooks may move them elsewhere
        // Checked again for each child, since a hook of an earlier one may have switched it off.
        if (child->m_activeInTree) child->WakeSubtree();
    }
}

void Node::SleepSubtree() {
    for (size_t i = 0; i < m_components.size(); ++i) {
        Component& component = *m_components[i];
        component.Deactivate();
        if (component.m_hasRoutines) component.StopRoutines();
        component.m_hasRoutines = false;
    }
    for (const auto& child : Children()) {
        // Children with their own switch off went to sleep earlier. One that a hook has meanwhile
        // made active again is left awake.
        if (child->m_active && !child->m_activeInTree) child->SleepSubtree();
    }
}

Ref<Node> Node::Parent() const {
    return m_parent == &World::Root() ? nullptr : m_parent;
}

void Node::SetParent(Node* parent, Keep keep) {
    Node& target = parent ? *parent : World::Root();
    if (&target == m_parent) return;
    // Contains counts the node itself, so hanging a node below itself fails here too, before
    // anything has changed.
    if (Contains(target)) {
        throw std::logic_error(fmt::format("{} can't hang below itself", Path()));
    }
    // The world place must be read while the node still hangs below its old parent, since rotation
    // and scale are worked out through m_parent.
    if (keep == Keep::WorldPlace) {
        const Vec3 scale = WorldScale(), outer = target.WorldScale();
        m_rotation = glm::inverse(target.Rotation()) * Rotation();
        m_position = PointBelow(target, Position());
        // A world scale of 6 below an outer scale of 2 becomes 3. Below an outer scale of 0 no
        // local value could restore it, so the world scale is kept as it is.
        for (int i = 0; i < 3; ++i) m_scale[i] = outer[i] ? scale[i] / outer[i] : scale[i];
    }
    // The parent's list owns the node, so self keeps it alive between the two lists.
    std::unique_ptr<Node> self = TakeFromParent();
    m_parent = &target;
    target.m_children.push_back(std::move(self));
    MarkMoved();
    for (const auto& component : GetAllBelow<Component>(Include::Inactive)) {
        if (component->m_woken && component->m_class->Has(Hook::Replanted)) {
            component->OnReplanted();
        }
    }
    // Activity still has its value from the old parent. Between two active parents nothing
    // changes, and the components neither sleep nor wake.
    UpdateActivity();
}

// Needs a parent. Leaves the activity and the world matrix as they were; the caller brings them up
// to date.
std::unique_ptr<Node> Node::TakeFromParent() {
    auto& siblings = m_parent->m_children;
    const auto place = std::ranges::find(siblings, this, &std::unique_ptr<Node>::get);
    std::unique_ptr<Node> self = std::move(*place);
    siblings.erase(place);
    m_parent = nullptr;
    return self;
}

Node& Node::Adopt(std::unique_ptr<Node> child) {
    Node& adopted = *child;
    adopted.m_parent = this;
    adopted.MarkMoved();
    m_children.push_back(std::move(child));
    // Comes after the child is in the list, so that hooks that wake now find it among its
    // siblings.
    adopted.UpdateActivity();
    return adopted;
}

Node& Node::AddChild(std::string name) {
    auto child = std::make_unique<Node>(std::move(name));
    child->m_layer = m_layer;
    return Adopt(std::move(child));
}

Ref<Node> Node::Child(int index) const {
    return index >= 0 && index < ChildCount() ? m_children[index].get() : nullptr;
}

std::vector<Ref<Node>> Node::Children() const {
    std::vector<Ref<Node>> children;
    children.reserve(m_children.size());
    for (const auto& child : m_children) children.emplace_back(child.get());
    return children;
}

int Node::SiblingIndex() const {
    if (!m_parent) return 0;
    const auto& siblings = m_parent->m_children;
    return static_cast<int>(std::ranges::find(siblings, this, &std::unique_ptr<Node>::get) -
                            siblings.begin());
}

// Places outside the list go to its nearest end. The nodes between shift by one and keep their
// order: moving a in a b c d to 2 gives b c a d.
void Node::SetSiblingIndex(int index) {
    if (!m_parent) return;
    auto& siblings = m_parent->m_children;
    const auto from = siblings.begin() + SiblingIndex();
    const auto to = siblings.begin() + std::clamp(index, 0, static_cast<int>(siblings.size()) - 1);
    if (from < to)
        std::rotate(from, from + 1, to + 1);
    else
        std::rotate(to, from, from + 1);
}

bool Node::Contains(const Node& other) const {
    for (const Node* node = &other; node; node = node->m_parent) {
        if (node == this) return true;
    }
    return false;
}

// Takes one name per step: "a/b" looks for a child a, then for "b" below it, and the empty rest
// returns the node reached. When several children share a name, the next is tried if the rest
// isn't found below the first.
Ref<Node> Node::Find(std::string_view path) const {
    if (path.empty()) return const_cast<Node*>(this);
    const size_t end = std::min(path.find('/'), path.size());
    const std::string_view name = path.substr(0, end);
    const std::string_view rest = path.substr(std::min(end + 1, path.size()));
    for (const auto& child : m_children) {
        if (child->m_name != name) continue;
        if (auto found = child->Find(rest)) return found;
    }
    return nullptr;
}

Ref<Node> Node::FindDeep(std::string_view name) const {
    return FindDeep([name](const Node& node) { return node.m_name == name; });
}

// Starts with this node itself, then goes depth first, so a match deep below the first child comes
// before the second child.
Ref<Node> Node::FindDeep(const std::function<bool(const Node&)>& fits) const {
    if (fits(*this)) return const_cast<Node*>(this);
    for (const auto& child : m_children) {
        if (auto found = child->FindDeep(fits)) return found;
    }
    return nullptr;
}

std::vector<Ref<Component>> Node::Components() const {
    std::vector<Ref<Component>> components;
    components.reserve(m_components.size());
    for (const auto& component : m_components) components.emplace_back(component.get());
    return components;
}

// The cast gives null for a component that doesn't fit; the first one that does, in order of
// adding, wins.
void* Node::FindHere(Cast cast) const {
    for (const auto& component : m_components) {
        if (void* found = cast(*component)) return found;
    }
    return nullptr;
}

void* Node::FindAbove(Cast cast) const {
    for (const Node* node = this; node; node = node->m_parent) {
        if (void* found = node->FindHere(cast)) return found;
    }
    return nullptr;
}

void* Node::FindBelow(Cast cast, Include include) const {
    // Nothing below an inactive node is active, so the whole subtree can be left out.
    if (include == Include::Active && !m_activeInTree) return nullptr;
    if (void* found = FindHere(cast)) return found;
    for (const auto& child : m_children) {
        if (void* found = child->FindBelow(cast, include)) return found;
    }
    return nullptr;
}

void Node::CollectHere(Cast cast, std::vector<void*>& found) const {
    for (const auto& component : m_components) {
        if (void* fitting = cast(*component)) found.push_back(fitting);
    }
}

void Node::CollectBelow(Cast cast, Include include, std::vector<void*>& found) const {
    if (include == Include::Active && !m_activeInTree) return;
    CollectHere(cast, found);
    for (const auto& child : m_children) child->CollectBelow(cast, include, found);
}

Component& Node::AddSleeping(const ClassInfo& type) {
    m_components.push_back(type.create());
    Component& component = *m_components.back();
    // Owner and class have to be set before the component is activated or searched for, as Send
    // and the hooks go by m_class.
    component.m_owner = this;
    component.m_class = &type;
    // Spares MarkMoved the loop over components in nodes where none listens.
    m_hearsMoves |= type.Has(Hook::Moved);
    return component;
}

Component& Node::Add(const ClassInfo& type) {
    Component& component = AddSleeping(type);
    component.Activate();
    return component;
}

bool Node::Send(std::string_view method, const Argument& argument, Receiver receiver) {
    bool received = false;
    for (const auto& component : Components()) {
        // The list is a copy, and a method called earlier in this loop may have removed a later
        // component.
        if (!component) continue;
        if (const Method* found = component->m_class->FindMethod(method)) {
            // Counts a method that was found, whatever comes of the call.
            received = true;
            Guarded(component.Get(), method, [&] { found->call(*component, argument); });
        }
    }
    if (!received && receiver == Receiver::Needed) {
        Log::Error("{}: no component has a method {}", Path(), method);
    }
    return received;
}

void Node::Tell(void (Component::*hook)(const Contact&), const Contact& contact) {
    for (size_t i = 0; i < m_components.size(); ++i) {  // hooks may add some
        Component& component = *m_components[i];
        Guarded(&component, "a contact", [&] { (component.*hook)(contact); });
    }
}

void Node::SetPosition(Vec3 position) {
    SetLocalPosition(m_parent ? PointBelow(*m_parent, position) : position);
}

Quat Node::Rotation() const {
    return m_parent ? m_parent->Rotation() * m_rotation : m_rotation;
}

void Node::SetRotation(Quat rotation) {
    SetLocalRotation(m_parent ? glm::inverse(m_parent->Rotation()) * rotation : rotation);
}

Vec3 Node::WorldScale() const {
    // Taking the rotation off the world matrix leaves the scale on the diagonal, with its sign: a
    // node turned by 90 degrees and scaled by (2, 3, 1) gives (2, 3, 1) again. Skew from uneven
    // scales above lies off the diagonal and is dropped.
    const glm::mat3 unrotated = glm::mat3_cast(glm::inverse(Rotation())) * glm::mat3(WorldMatrix());
    return {unrotated[0][0], unrotated[1][1], unrotated[2][2]};
}

void Node::SetLocalPosition(Vec3 position) {
    // Setting the same place again costs no marking and calls no OnMoved.
    if (m_position == position) return;
    m_position = position;
    MarkMoved();
}

void Node::SetLocalRotation(Quat rotation) {
    if (m_rotation == rotation) return;
    m_rotation = rotation;
    MarkMoved();
}

void Node::SetLocalScale(Vec3 scale) {
    if (m_scale == scale) return;
    m_scale = scale;
    MarkMoved();
}

void Node::LookAt(Vec3 point, Vec3 up) {
    SetRotation(LookRotation(point - Position(), up));
}

void Node::Turn(Vec3 degrees) {
    // Multiplied on the right, so the turn goes about the node's own axes; TurnAround multiplies
    // on the left, for axes of the world.
    SetLocalRotation(m_rotation * FromEuler(degrees));
}

// The axis may have any length but zero. A node at (3, 0, 0) turned by 180 degrees about y around
// (1, 0, 0) lands at (-1, 0, 0).
void Node::TurnAround(Vec3 point, Vec3 axis, float degrees) {
    const Quat turn = glm::angleAxis(glm::radians(degrees), glm::normalize(axis));
    SetPosition(point + turn * (Position() - point));
    SetRotation(turn * Rotation());
}

/// A node whose place is out of date has only such nodes below it, so the walk ends there.
void Node::MarkMoved() {
    // Further moves before the next WorldMatrix stop here, so OnMoved tells that the place is out
    // of date, not how often it changed.
    if (m_moved) return;
    m_moved = true;
    if (m_hearsMoves) {
        for (const auto& component : m_components) {
            if (component->m_class->Has(Hook::Moved)) component->OnMoved();
        }
    }
    for (const auto& child : m_children) child->MarkMoved();
}

// Writes the outer matrix times the local one, or the local one alone when there is no outer. All
// four columns are filled, so the caller's matrix may start uninitialised.
void Node::PlaceBelow(const Mat4* outerMatrix, Mat4& matrix) const {
    const bool isTurned = m_rotation != Quat(1, 0, 0, 0);  // few widgets are
    const glm::mat3 turned = isTurned ? glm::mat3_cast(m_rotation) : glm::mat3(1);
    if (outerMatrix) {
        // A column at a time, in one register. Thousands of nodes move in a frame of scrolling.
        using Column = float __attribute__((vector_size(16), aligned(4), may_alias));
        const Mat4& outer = *outerMatrix;
        auto column = [&outer](int i) { return reinterpret_cast<const Column&>(outer[i]); };
        const Column x = column(0), y = column(1), z = column(2), origin = column(3);
        auto place = [&](Vec3 local) { return x * local.x + y * local.y + z * local.z; };
        reinterpret_cast<Column&>(matrix[0]) = (isTurned ? place(turned[0]) : x) * m_scale.x;
        reinterpret_cast<Column&>(matrix[1]) = (isTurned ? place(turned[1]) : y) * m_scale.y;
        reinterpret_cast<Column&>(matrix[2]) = (isTurned ? place(turned[2]) : z) * m_scale.z;
        // With an outer scale of 2 and origin at x = 5, a local x of 3 lands at 2 * 3 + 5 = 11.
        // The origin's fourth number, 1, is carried over by the sum.
        reinterpret_cast<Column&>(matrix[3]) = place(m_position) + origin;
    } else {
        for (int i = 0; i < 3; ++i) matrix[i] = Vec4(turned[i] * m_scale[i], 0);
        matrix[3] = Vec4(m_position, 1);
    }
}

const Mat4& Node::WorldMatrix() const {
    if (!m_moved) return m_world;
    // Asking the parent first refreshes all outdated nodes above. That keeps the rule MarkMoved
    // relies on: no node is up to date below one that isn't.
    PlaceBelow(m_parent ? &m_parent->WorldMatrix() : nullptr, m_world);
    m_moved = false;
    return m_world;
}

Mat4 Node::LocalMatrix() const {
    Mat4 matrix;
    PlaceBelow(nullptr, matrix);
    return matrix;
}

// Multiplies the local matrices on the way up and leaves the stored world matrices alone. If the
// other node isn't above this one, the walk ends at the topmost node and the result includes that
// node's own place.
Mat4 Node::MatrixBelow(const Node& above) const {
    if (this == &above) return Mat4(1);
    if (m_parent == &above || !m_parent) return LocalMatrix();
    const Mat4 outer = m_parent->MatrixBelow(above);
    Mat4 matrix;
    PlaceBelow(&outer, matrix);
    return matrix;
}

}  // namespace engine

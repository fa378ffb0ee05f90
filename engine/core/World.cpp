/*
 * Drives one game world: a tree of nodes, the services beside it, and the work and component hooks
 * of each frame. Frame sets the clocks, runs the phases in a fixed order, and at its end destroys
 * what was doomed and opens the scenes that were asked for. A component goes from Schedule to the
 * beginning list, then through RunBegin into the hook lists, which it leaves once it stops running
 * or is destroyed. Static functions such as Create, Find and Load work through s_state, so a World
 * must exist before they are called.
 */
#include "engine/core/World.h"

#include <algorithm>
#include <array>
#include <deque>
#include <set>

#include "engine/bridge/HostBridge.h"
#include "engine/core/Log.h"
#include "engine/core/SceneFile.h"
#include "engine/core/Text.h"
#include "engine/core/Time.h"

namespace engine {

namespace {

constexpr int PhaseCount = static_cast<int>(Phase::Count);

/// The components that override one hook, in the order of their creation. Inactive ones leave the
/// list when it is run next, so that hidden nodes cost nothing.
class HookList {
public:
    explicit HookList(Hook hook) : m_hook(HookBit(hook)) {}

    // `listed` is the component's own set of bits, one for each hook, so adding it a second time
    // does nothing. New entries wait in m_added until the next Run, which keeps m_components from
    // growing under a running loop.
    void Add(Component& component, unsigned& listed) {
        if (listed & m_hook) return;
        listed |= m_hook;
        m_added.push_back(&component);
    }

    // Calls and compacts in one pass: `next` reads, `kept` writes, and a component that is not
    // running is simply not written back.
    template <class Running, class Call>
    void Run(const char* name, Running running, Call call) {
        TakeAdded();
        size_t next = 0, kept = 0;
        while (next < m_components.size()) {
            try {  // outside the inner loop: entering it costs more than an empty hook
                for (; next < m_components.size(); ++next) {
                    Component* component = m_components[next];
                    if (next + Ahead < m_components.size()) {  // they lie all over the memory
                        __builtin_prefetch(m_components[next + Ahead]);
                    }
                    if (!running(*component, m_hook)) continue;
                    m_components[kept++] = component;
                    call(*component);
                }
            } catch (...) {
                // After a throw `next` still stands at the component that threw. It is reported
                // and stepped over, and the outer loop goes on with the one behind it. It was kept
                // before the call, so it stays in the list.
                ReportException(m_components[next++], name);
            }
        }
        m_components.resize(kept);
    }

    template <class Gone>
    void Forget(Gone gone) {
        std::erase_if(m_components, gone);
        std::erase_if(m_added, gone);
    }

private:
    static constexpr size_t Ahead = 8;

    // Sorts only the newcomers and merges them in by Id: 3 and 9 in the list with 5 added gives 3,
    // 5, 9.
    void TakeAdded() {
        if (m_added.empty()) return;
        auto older = [](const Component* a, const Component* b) { return a->Id() < b->Id(); };
        std::ranges::sort(m_added, older);
        const auto middle = static_cast<std::ptrdiff_t>(m_components.size());
        m_components.insert(m_components.end(), m_added.begin(), m_added.end());
        m_added.clear();
        std::inplace_merge(m_components.begin(), m_components.begin() + middle, m_components.end(),
                           older);
    }

    unsigned m_hook;
    std::vector<Component*> m_components;
    std::vector<Component*> m_added;
};

// A request to destroy. `due` is in game time; 0 means the next RunDestroy.
struct Doomed {
    Ref<Object> target;
    double due;
};

struct PendingScene {
    std::string name;
    bool additive;
    World::OnOpened onOpened;
};

}  // namespace

struct World::State {
    // Declared first, so it is destroyed last of the members.
    Node root;
    std::vector<std::unique_ptr<Service>> services;
    // Deques: work that runs may add some, and must stay where it is.
    std::array<std::deque<std::function<void()>>, PhaseCount> work;
    RoutineRunner routines;

    std::vector<Component*> beginning;
    HookList fixed{Hook::Fixed}, frame{Hook::Frame}, late{Hook::Late}, draw{Hook::Draw};
    HookList debugGui{Hook::DebugGui};
    // Game time not yet covered by physics steps, carried from frame to frame.
    double unsimulated = 0;

    std::vector<Doomed> doomed;
    std::vector<PendingScene> pendingScenes;
    std::string activeScene;

    void Work(Phase phase);
    void RunBegin();
    void RunFixed();
    void RunDestroy();
    void DestroyNodes(const std::vector<Node*>& nodes);
    void DestroyComponents(const std::vector<Component*>& components);
    static void End(Component& component);
    void ForgetDestroyed();
    void OpenScene(const PendingScene& pending);
    template <class Call>
    void RunHooks(HookList& list, const char* name, Call call);
};

World::State* World::s_state = nullptr;

World::World() : m_state(std::make_unique<State>()) {
    // A second World throws here before s_state changes, so the first one keeps working.
    if (s_state) throw std::logic_error("there is already a World");
    s_state = m_state.get();
    s_state->root.m_activeInTree = true;
    Time::s_delta = Time::s_realDelta = 0;
    Time::s_now = Time::s_realNow = 0;
    Time::s_fixedRest = 0;
    Time::s_frame = 0;
    Time::s_scale = 1;
    Time::s_frameRate = 30;
}

// Nodes, routines and services go while s_state is still set, because their hooks and destructors
// may call World. Services go from the highest index down, one at a time.
World::~World() {
    std::vector<Node*> nodes;
    for (const auto& node : s_state->root.m_children) nodes.push_back(node.get());
    s_state->DestroyNodes(nodes);
    s_state->routines.StepFrame();  // their locals go while there still is a world
    while (!s_state->services.empty()) s_state->services.pop_back();
    s_state = nullptr;
}

void World::Frame(float seconds) {
    State& state = *s_state;
    ++Time::s_frame;
    Time::s_realDelta = seconds;
    Time::s_realNow += seconds;
    // Game time is capped before it is scaled: a frame of 0.5 s at scale 2 counts as 0.1 * 2 = 0.2
    // s. The real clocks above take the full 0.5 s.
    Time::s_delta = std::min(seconds, Time::LongestFrame) * Time::s_scale;
    Time::s_now += Time::s_delta;

    state.Work(Phase::Input);
    HostBridge::Deliver();
    state.Work(Phase::Host);
    // Comes before the physics steps and OnFrame, so that a component has had its OnBegin before
    // either of them reaches it.
    state.RunBegin();
    state.Work(Phase::Begin);
    state.RunFixed();
    state.Work(Phase::Settle);
    state.RunHooks(state.frame, "OnFrame", [](Component& c) { c.OnFrame(); });
    state.Work(Phase::Frame);
    state.routines.StepFrame();
    state.Work(Phase::Routines);
    state.Work(Phase::Tweens);
    state.Work(Phase::Motion);
    state.RunHooks(state.late, "OnLate", [](Component& c) { c.OnLate(); });
    state.Work(Phase::Late);
    state.RunHooks(state.debugGui, "OnDebugGui", [](Component& c) { c.OnDebugGui(); });
    state.Work(Phase::Effects);
    state.Work(Phase::Render);
    state.routines.StepEndOfFrame();
    state.Work(Phase::EndOfFrame);
    state.RunDestroy();
    state.Work(Phase::Destroy);
    // The list is taken out first, so a Load called while a scene opens waits for the next frame
    // and does not disturb this loop.
    for (const auto& pending : std::exchange(state.pendingScenes, {})) {
        Guarded(nullptr, pending.name, [&] { state.OpenScene(pending); });
    }
    state.Work(Phase::Load);
}

void World::State::Work(Phase phase) {
    auto& all = work[static_cast<int>(phase)];
    // By index, since work may register more for the same phase; that runs in this same pass.
    // Entries are not removed, so they run again each time the phase comes.
    for (size_t i = 0; i < all.size(); ++i) {
        Guarded(nullptr, "the frame", [&] { all[i](); });
    }
}

void World::State::RunBegin() {
    for (size_t i = 0; i < beginning.size(); ++i) {  // the list grows while it runs
        Component* component = beginning[i];
        // An entry that is not running is dropped here, and needs another Schedule to come back.
        // Schedule may also have queued a component twice; m_begun, set before the hook, lets it
        // begin only once.
        if (!component || !component->m_running || component->m_begun) continue;
        component->m_begun = true;
        if (component->m_class->Has(Hook::Begin)) {
            Guarded(component, "OnBegin", [&] { component->OnBegin(); });
        }
        // With m_begun set, this call moves the component on into the hook lists, unless OnBegin
        // stopped it from running.
        Schedule(*component);
    }
    beginning.clear();
}

void World::State::RunFixed() {
    // The cap matters at high time scales: at scale 10 a frame of 0.1 s asks for 1 s, of which
    // 0.333 s remains. That makes 16 steps and leaves about 0.013 s.
    unsimulated = std::min(unsimulated + Time::Delta(), double(Time::LongestFixed));
    // The small tolerance lets a sum that rounding left just short of a step still count as one.
    while (unsimulated >= Time::FixedStep - 1e-6) {
        unsimulated -= Time::FixedStep;
        RunHooks(fixed, "OnFixed", [](Component& c) { c.OnFixed(); });
        Work(Phase::Fixed);
    }
    Time::s_fixedRest = static_cast<float>(unsimulated);
}

template <class Call>
void World::State::RunHooks(HookList& list, const char* name, Call call) {
    list.Run(
        name,
        [](Component& component, unsigned hook) {
            if (component.m_running) return true;
            // Clearing the bit lets a later Schedule put the component in this list again; without
            // it Add would take it for listed.
            component.m_listed &= ~hook;
            return false;
        },
        call);
}

void World::Draw(View& view) {
    // Frame does not call this directly. It uses the same list mechanism as the other hooks, for
    // the view that is passed in.
    s_state->RunHooks(s_state->draw, "OnDraw", [&view](Component& c) { c.OnDraw(view); });
}

void World::Schedule(Component& component) {
    State& state = *s_state;
    const ClassInfo& type = *component.m_class;
    // Listed even before OnBegin, so a component made after RunBegin can already draw in the same
    // frame. The other hooks wait until it has begun.
    if (type.Has(Hook::Draw)) state.draw.Add(component, component.m_listed);
    if (!component.m_begun) {
        state.beginning.push_back(&component);
        return;
    }
    if (!component.m_running) return;
    if (type.Has(Hook::Fixed)) state.fixed.Add(component, component.m_listed);
    if (type.Has(Hook::Frame)) state.frame.Add(component, component.m_listed);
    if (type.Has(Hook::Late)) state.late.Add(component, component.m_listed);
    if (type.Has(Hook::DebugGui)) state.debugGui.Add(component, component.m_listed);
}

// Destruction

void World::Destroy(Node* node, float delay) {
    // Only queues, so the node stays usable until RunDestroy. A delay counts game time and
    // therefore stands still while the scale is 0; null is ignored.
    if (node) s_state->doomed.push_back({node, delay > 0 ? Time::Now() + delay : 0});
}

void World::Destroy(Component* component, float delay) {
    if (component) s_state->doomed.push_back({component, delay > 0 ? Time::Now() + delay : 0});
}

void World::State::RunDestroy() {
    while (true) {  // hooks of what is destroyed may doom others
        const auto later = std::stable_partition(
            doomed.begin(), doomed.end(), [](const auto& d) { return d.due <= Time::Now(); });
        if (later == doomed.begin()) return;
        // Copied out before any hook runs, because OnDestroy may call Destroy and grow `doomed`.
        // What is added and already due is handled in the next round of the loop.
        const std::vector<Doomed> due(doomed.begin(), later);
        doomed.erase(doomed.begin(), later);
        std::vector<Node*> nodes;
        std::vector<Component*> components;
        for (const Doomed& item : due) {
            if (auto* node = dynamic_cast<Node*>(item.target.Get())) nodes.push_back(node);
            if (auto* component = dynamic_cast<Component*>(item.target.Get())) {
                components.push_back(component);
            }
        }
        // Components go first: a node due in the same round may own one of them, and freeing that
        // node would leave the pointer dangling.
        DestroyComponents(components);
        DestroyNodes(nodes);
    }
}

// Ends a component without freeing it. The flag is set before OnDestroy, so one that is doomed
// twice, or together with its node, gets the hook once. A component that was not woken gets no
// OnDestroy.
void World::State::End(Component& component) {
    if (component.m_destroyed) return;
    component.Deactivate();
    if (component.m_hasRoutines) component.StopRoutines();
    component.m_destroyed = true;
    if (component.m_woken) Guarded(&component, "OnDestroy", [&] { component.OnDestroy(); });
}

// Must run between End and the freeing, since the lists hold plain pointers.
void World::State::ForgetDestroyed() {
    auto gone = [](const Component* component) { return component && component->m_destroyed; };
    for (HookList* list : {&fixed, &frame, &late, &draw, &debugGui}) list->Forget(gone);
    std::erase_if(beginning, gone);
}

void World::State::DestroyComponents(const std::vector<Component*>& components) {
    if (components.empty()) return;
    for (Component* component : components) End(*component);
    ForgetDestroyed();
    // The set removes duplicates; a component listed twice would otherwise be read again after it
    // was freed.
    for (Component* component : std::set(components.begin(), components.end())) {
        std::erase_if(component->m_owner->m_components,
                      [component](const auto& c) { return c.get() == component; });
    }
}

void World::State::DestroyNodes(const std::vector<Node*>& nodes) {
    if (nodes.empty()) return;
    auto end = [](auto& self, Node& node) -> void {
        // By index, as OnDestroy may add components to the node.
        for (size_t i = 0; i < node.m_components.size(); ++i) End(*node.m_components[i]);
        for (const auto& child : node.Children()) {  // hooks may rescue some
            if (child->m_parent == &node) self(self, *child);
        }
    };
    // All of them are switched off before the first OnDestroy, so the hooks do not find half of
    // the group still active.
    for (Node* node : nodes) node->SetActive(false);
    for (Node* node : nodes) end(end, *node);
    ForgetDestroyed();
    // One may hang below another: they leave their parents before the first is freed.
    std::vector<std::unique_ptr<Node>> graves;
    for (Node* node : nodes) {
        // A node listed twice has no parent left the second time. `graves` holds it until the
        // function ends, so looking at it again is still valid.
        if (node->m_parent) graves.push_back(node->TakeFromParent());
    }
}

// Making

Node& World::Root() {
    return s_state->root;
}

Node& World::Create(std::string name, Node* parent) {
    // Without a parent the node becomes a top node.
    return (parent ? *parent : Root()).AddChild(std::move(name));
}

void World::Attach(std::vector<std::unique_ptr<Node>> topNodes) {
    std::vector<Node*> attached;
    for (auto& node : topNodes) {
        attached.push_back(node.get());
        node->m_parent = &Root();
        Root().m_children.push_back(std::move(node));
    }
    // All nodes of a scene are there, and know whether they are active, before the first one wakes.
    std::erase_if(attached, [](const Node* node) { return !node->m_active; });
    // Marking and waking are separate loops, so a hook that wakes early sees the right state on
    // the other top nodes.
    for (Node* node : attached) node->MarkActive(true);
    for (Node* node : attached) {
        // A node that woke earlier may have switched this one off.
        if (node->m_activeInTree) node->WakeSubtree();
    }
}

// A tree is copied in two passes: first all nodes and components, then their fields, when each
// reference into the original finds its twin in the copy.

std::unique_ptr<Node> World::CopyShape(const Node& original, const Substitutes& substitutes) {
    auto copy = std::make_unique<Node>(original.m_name);
    // The original remembers its copy, for CopyFields to redirect references.
    ObjectTable::SetTwin(original, copy.get());
    copy->m_tag = original.m_tag;
    copy->m_layer = original.m_layer;
    copy->m_static = original.m_static;
    copy->m_active = original.m_active;
    copy->m_position = original.m_position;
    copy->m_rotation = original.m_rotation;
    copy->m_scale = original.m_scale;
    copy->m_components.reserve(original.m_components.size());
    for (const auto& component : original.m_components) {
        // Substitutes map a component of the original to the class that takes its place. The twin
        // keeps the same index, on which CopyFields relies.
        const auto substitute = substitutes.find(component.get());
        Component& twin = copy->AddSleeping(substitute == substitutes.end() ? *component->m_class
                                                                            : *substitute->second);
        twin.m_enabled = component->m_enabled;
        ObjectTable::SetTwin(*component, &twin);
    }
    copy->m_children.reserve(original.m_children.size());
    for (const auto& child : original.m_children) {
        copy->m_children.push_back(CopyShape(*child, substitutes));
        copy->m_children.back()->m_parent = copy.get();
    }
    return copy;
}

void World::CopyFields(const Node& original, Node& copy) {
    // Pairs components and children by index, so both trees must still have the shape that
    // CopyShape gave them.
    for (size_t i = 0; i < original.m_components.size(); ++i) {
        const Component* from = original.m_components[i].get();
        Component* to = copy.m_components[i].get();
        const FieldTable& known = to->m_class->fields();
        for (const Field& field : from->m_class->fields().fields) {
            // A derived class may have left some of its base's fields out.
            const Field* same = to->m_class == from->m_class ? &field : known.Find(field.name);
            // With a substituted class a field carries over only if the name and the type both
            // match; the others keep what the new class gave them.
            if (same && same->type == field.type && field.type->copy) {
                field.type->copy(same->In(to), field.In(from));
            }
        }
        // The copied references still point into the original. One whose target has a twin moves
        // to it: a reference to a child becomes one to the copied child. One to an object outside
        // the tree has no twin and stays.
        for (const Field* field : to->m_class->ReferenceFields()) {
            VisitReferences(*field->type, field->In(to), [](const ValueType& type, void* held) {
                const Object* target = type.target(held);
                Object* twin = target ? ObjectTable::Twin(*target) : nullptr;
                if (twin) type.point(held, twin);
            });
        }
    }
    for (size_t i = 0; i < original.m_children.size(); ++i) {
        CopyFields(*original.m_children[i], *copy.m_children[i]);
    }
}

// A twin left behind would mislead a later copy of another tree: its references to this original
// would be turned to the old copy.
void World::ForgetTwins(const Node& original) {
    ObjectTable::SetTwin(original, nullptr);
    for (const auto& component : original.m_components) ObjectTable::SetTwin(*component, nullptr);
    for (const auto& child : original.m_children) ForgetTwins(*child);
}

std::unique_ptr<Node> World::CopyOutside(const Node& original) {
    return CopyOutside(original, {});
}

// The result belongs to the caller and is not yet in the tree. The order is fixed: all twins must
// exist before fields are copied, and be forgotten only afterwards.
std::unique_ptr<Node> World::CopyOutside(const Node& original, const Substitutes& substitutes) {
    std::unique_ptr<Node> copy = CopyShape(original, substitutes);
    CopyFields(original, *copy);
    ForgetTwins(original);
    return copy;
}

Node& World::Copy(const Node& original, Node* parent) {
    auto copy = CopyOutside(original);
    copy->m_name += "(Clone)";
    return (parent ? *parent : Root()).Adopt(std::move(copy));
}

Node& World::Copy(const Node& original, Vec3 position, Quat rotation) {
    auto copy = CopyOutside(original);
    copy->m_name += "(Clone)";
    // Set before Adopt, so that the node enters the tree already in its place.
    copy->m_position = position;
    copy->m_rotation = rotation;
    return Root().Adopt(std::move(copy));
}

// Finding

namespace {

/// Matches the rest of a path below an active node.
Node* FindActive(const Node& node, std::string_view path) {
    const size_t end = std::min(path.find('/'), path.size());
    for (const auto& child : node.Children()) {
        if (!child->ActiveInTree() || child->Name() != path.substr(0, end)) continue;
        if (end == path.size()) return child.Get();
        // If the rest is not found below this child, the search goes on with the next sibling of
        // the same name.
        if (Node* found = FindActive(*child, path.substr(end + 1))) return found;
    }
    return nullptr;
}

// Tries the whole path directly below this node, then below each active child in turn, depth
// first.
Node* FindActiveAnywhere(const Node& node, std::string_view path) {
    if (Node* found = FindActive(node, path)) return found;
    for (const auto& child : node.Children()) {
        if (!child->ActiveInTree()) continue;
        if (Node* found = FindActiveAnywhere(*child, path)) return found;
    }
    return nullptr;
}

}  // namespace

Ref<Node> World::Find(std::string_view path) {
    // A leading slash ties the path to the top: "/Result/OK" needs Result as a top node, while
    // "Result/OK" may start at any depth. Nodes that are not active in the tree are not found.
    if (path.starts_with('/')) return FindActive(Root(), path.substr(1));
    return path.empty() ? nullptr : FindActiveAnywhere(Root(), path);
}

Ref<Node> World::FindTag(std::string_view tag) {
    return Root().FindDeep([tag](const Node& n) { return n.ActiveInTree() && n.Tag() == tag; });
}

std::vector<Ref<Node>> World::FindAllTag(std::string_view tag) {
    std::vector<Ref<Node>> all;
    Root().FindDeep([&](const Node& node) {
        if (node.ActiveInTree() && node.Tag() == tag) all.emplace_back(const_cast<Node*>(&node));
        // Refusing each node keeps the search going through the whole tree.
        return false;
    });
    return all;
}

std::vector<Ref<Node>> World::TopNodes() {
    return Root().Children();
}

// Scenes

void World::Load(std::string scene) {
    // The scene opens at the end of the frame, after the destroying, so the caller's own node
    // survives this call.
    s_state->pendingScenes.push_back({std::move(scene), false, {}});
}

void World::LoadAdditive(std::string scene, OnOpened onOpened) {
    s_state->pendingScenes.push_back({std::move(scene), true, std::move(onOpened)});
}

bool World::SceneExists(std::string_view scene) {
    return std::filesystem::exists(SceneFile::PathOf(scene));
}

const std::string& World::ActiveScene() {
    return s_state->activeScene;
}

void World::KeepAcrossLoads(Node& topNode) {
    // Only looked at on the direct children of the root; on a deeper node it has no effect.
    topNode.m_keepAcrossLoads = true;
}

void World::State::OpenScene(const PendingScene& pending) {
    if (!pending.additive) {
        std::vector<Node*> leaving;
        for (const auto& node : root.m_children) {
            if (!node->m_keepAcrossLoads) leaving.push_back(node.get());
        }
        // Destroyed at once, not queued, so the old scene is gone before the new one is read. The
        // new name is set before Attach, and so is what waking components see.
        DestroyNodes(leaving);
        activeScene = pending.name;
    }
    auto nodes = SceneFile::Open(pending.name);
    std::vector<Ref<Node>> topNodes;
    // Taken before Attach moves the ownership away; onOpened gets them after the nodes have woken.
    for (const auto& node : nodes) topNodes.emplace_back(node.get());
    Attach(std::move(nodes));
    if (pending.onOpened) pending.onOpened(topNodes);
}

// Frame

void World::At(Phase phase, std::function<void()> work) {
    // Stays registered as long as the World lives, and runs in the order of registration.
    s_state->work[static_cast<int>(phase)].push_back(std::move(work));
}

RoutineRunner& World::Routines() {
    return s_state->routines;
}

void World::Quit() {
    for (const auto& component : FindAllType<Component>()) {
        // An earlier OnQuit may have removed this one.
        if (component) Guarded(component.Get(), "OnQuit", [&] { component->OnQuit(); });
    }
}

int World::NextServiceIndex() {
    // Counts on across Worlds, so an index given out once stays unique, while each World starts
    // with no services.
    static int next = 0;
    return next++;
}

Service* World::FindService(int index) {
    const auto& services = s_state->services;
    // Null for an index beyond the end as well as for a slot not yet filled.
    return index < static_cast<int>(services.size()) ? services[index].get() : nullptr;
}

Service* World::KeepService(int index, std::unique_ptr<Service> service) {
    auto& services = s_state->services;
    // Slots skipped over are filled with null. Growing moves only the owning pointers, so a
    // Service* handed out before stays valid.
    if (index >= static_cast<int>(services.size())) services.resize(index + 1);
    services[index] = std::move(service);
    return services[index].get();
}

// Call it only from within a catch block: the bare `throw` below picks up the current exception to
// sort it by type, and without one the program would terminate.
void ReportException(const Component* component, std::string_view where) {
    std::string place(where);
    if (component) {
        place =
            fmt::format("{} ({}), {}", component->Owner().Path(), component->Class().name, where);
    }
    try {
        throw;
    } catch (const AbsentReference& error) {
        std::string what = error.what();
        if (component) {
            for (const Field& field : component->Class().fields().fields) {
                // The error carries the address of the empty reference; the field at that address
                // in the component gives its name for the log.
                if (field.In(component) == error.Reference()) what += ": " + field.name;
            }
        }
        Log::Write(LogLevel::Exception, what, place);
    } catch (const std::exception& error) {
        Log::Write(LogLevel::Exception, error.what(), place);
    } catch (...) {
        Log::Write(LogLevel::Exception, "an unknown exception", place);
    }
}

}  // namespace engine

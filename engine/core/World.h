#pragma once

#include <exception>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Component.h"
#include "engine/core/Node.h"
#include "engine/core/Ref.h"
#include "engine/core/Routine.h"

namespace engine {

/// The steps of one frame, in order. Services hang their work on them with World::At.
enum class Phase {
    Input,     // touches become events
    Host,      // messages and replies that arrived since the last frame
    Begin,     // OnBegin
    Fixed,     // as often as game time demands: OnFixed, then physics
    Settle,    // bodies show where they are between two physics steps
    Frame,     // OnFrame, then clips that play
    Routines,  // step routines
    Tweens,
    Motion,   // clips that started in this frame, animators
    Late,     // OnLate
    Effects,  // particles, trails
    Render,
    EndOfFrame,  // routines that wait for it
    Destroy,     // whatever was destroyed during the frame goes now
    Load,        // scenes that were asked for open
    Count
};

/// Something of which a world has one: physics, tweens, the renderer. Made when first asked for.
class Service {
public:
    virtual ~Service() = default;
};

/// The one tree of nodes and its frame. A window, a headless run and a test all make a World and
/// call Frame(). Everything else is static, because there is never more than one.
class World {
public:
    World();
    ~World();
    World(const World&) = delete;

    /// Runs one frame that is `seconds` of real time long.
    void Frame(float seconds = 1.0f / 30);

    // Finding

    /// Active nodes only. "/Root/a" starts at the top, "a" and "a/b" anywhere. None when missing.
    static Ref<Node> Find(std::string_view path);
    static Ref<Node> FindTag(std::string_view tag);
    static std::vector<Ref<Node>> FindAllTag(std::string_view tag);
    template <class T>
    static Ref<T> FindType(Include include = Include::Active);
    template <class T>
    static std::vector<Ref<T>> FindAllType(Include include = Include::Active);
    static std::vector<Ref<Node>> TopNodes();

    // Making and destroying

    static Node& Create(std::string name, Node* parent = nullptr);
    /// A copy of a template or of a live node, named like it plus "(Clone)". References into the
    /// copied tree point into the copy, others stay. Keeps the original's local place.
    static Node& Copy(const Node& original, Node* parent = nullptr);
    static Node& Copy(const Node& original, Vec3 position, Quat rotation);
    static Node& Copy(const Ref<Node>& original, Node* parent = nullptr) {
        return Copy(*original, parent);
    }
    /// A copy of the same name that isn't in the tree yet: it sleeps until Node::Adopt.
    static std::unique_ptr<Node> CopyOutside(const Node& original);
    /// The same with components of derived classes in the place of some: they take over the fields,
    /// and the copy's references point at them.
    using Substitutes = std::map<const Component*, const ClassInfo*>;
    static std::unique_ptr<Node> CopyOutside(const Node& original, const Substitutes& substitutes);
    /// At the end of the frame, after `delay` seconds of game time. Until then all stays usable.
    static void Destroy(Node* node, float delay = 0);
    static void Destroy(Component* component, float delay = 0);
    template <class T>
    static void Destroy(const Ref<T>& target, float delay = 0) {
        Destroy(target.Get(), delay);
    }

    // Scenes: files in content/scenes, named without ending

    /// At the end of the frame: all nodes go, except those that are kept, and the scene opens.
    static void Load(std::string scene);
    /// At the end of the frame the scene opens beside the others.
    using OnOpened = std::function<void(const std::vector<Ref<Node>>& topNodes)>;
    static void LoadAdditive(std::string scene, OnOpened onOpened = {});
    /// The same for a routine: brings the scene's first component of that type, once it is awake.
    ///     const Ref<StoryScene> story = co_await World::AddScene<StoryScene>("MatchupStory");
    template <class T>
    static Answer<Ref<T>> AddScene(std::string scene);
    static bool SceneExists(std::string_view scene);
    /// The scene of the last Load. Additive ones don't count.
    static const std::string& ActiveScene();
    static void KeepAcrossLoads(Node& topNode);

    // Frame

    /// Runs the work in that phase of every frame, behind what the engine and earlier callers do.
    static void At(Phase phase, std::function<void()> work);
    template <class T>
    static T& Get();
    static RoutineRunner& Routines();
    /// False before the first and after the last frame, when static objects still live.
    static bool Exists() { return s_state; }
    static void Quit();            // runs the OnQuit hooks
    static void Draw(View& view);  // runs the OnDraw hooks

private:
    friend class Component;
    friend class Node;
    struct State;

    static Service* FindService(int index);
    static Service* KeepService(int index, std::unique_ptr<Service> service);
    static int NextServiceIndex();
    static Node& Root();
    static void Schedule(Component& component);
    static void Attach(std::vector<std::unique_ptr<Node>> topNodes);
    static std::unique_ptr<Node> CopyShape(const Node& original, const Substitutes& substitutes);
    static void CopyFields(const Node& original, Node& copy);
    static void ForgetTwins(const Node& original);

    std::unique_ptr<State> m_state;
    static State* s_state;
};

/// Logs the exception that is being handled. The component, if any, is the one whose code threw.
void ReportException(const Component* component, std::string_view where);

/// Runs code that must not end the frame when it throws.
template <class Call>
void Guarded(const Component* component, std::string_view where, Call&& call) {
    try {
        call();
    } catch (...) {
        ReportException(component, where);
    }
}

template <class T>
T& World::Get() {
    static const int index = NextServiceIndex();
    Service* service = FindService(index);
    if (!service) service = KeepService(index, std::make_unique<T>());
    return static_cast<T&>(*service);
}

template <class T>
Answer<Ref<T>> World::AddScene(std::string scene) {
    Answer<Ref<T>> answer;
    LoadAdditive(std::move(scene), [answer](const std::vector<Ref<Node>>& topNodes) {
        for (const Ref<Node>& node : topNodes) {
            if (const auto found = node->GetBelow<T>(Include::Inactive)) return answer(found);
        }
        throw std::runtime_error("the scene has no " + std::string(TypeName<T>()));
    });
    return answer;
}

template <class T>
Ref<T> World::FindType(Include include) {
    return Root().GetBelow<T>(include);
}

template <class T>
std::vector<Ref<T>> World::FindAllType(Include include) {
    return Root().GetAllBelow<T>(include);
}

}  // namespace engine

#include "engine/core/ClassInfo.h"

namespace engine {

template <class T>
T& Node::Add() {
    return static_cast<T&>(Add(ClassInfo::Of<T>()));
}

}  // namespace engine

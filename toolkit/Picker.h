#pragma once

#include <string_view>
#include <vector>

#include "engine/core/World.h"
#include "engine/graphics/Camera.h"
#include "engine/input/Input.h"
#include "toolkit/TouchReceiver.h"

namespace toolkit {

class UiCamera;

/// Finds out what lies under a finger, and tells it. What draws later is hit first: the cameras,
/// then the panels, then the widgets. A box without a widget lies where the highest widget below it
/// does; things that are in no screen, such as models, lie by distance.
class Picker : public Service {
public:
    /// Farther, and a touch is a drag. In pixels of a screen that is 640 wide.
    static constexpr float DragDistance = 10;

    struct Hit {
        Ref<Node> node;
        Ref<Camera> camera;
        Vec3 point{0};  // in the world
    };

    Picker();

    /// The topmost node with a touch box at a point of the screen; may be none.
    Ref<Node> At(Vec2 pixels) const;
    /// All of them, the topmost first.
    std::vector<Hit> AllAt(Vec2 pixels) const;
    /// What a finger there would drag; may be none.
    Ref<ScrollView> ViewAt(Vec2 pixels) const;
    /// Whether one of them has a name that contains the text.
    bool IsAt(Vec2 pixels, std::string_view partOfName) const;

    /// Whether a finger has pressed the node or something below it, or moves a view there. True up
    /// to the end of the frame in which it leaves.
    bool Holds(const Node& node) const;
    /// The touch that is being handled, else the last one.
    const Press& Current() const { return m_current; }

private:
    friend class UiCamera;

    void Add(UiCamera& camera) { m_cameras.push_back(&camera); }
    void Remove(UiCamera& camera) { std::erase(m_cameras, &camera); }

    void Step();
    void Begin(const Touch& touch);
    void Move(Press& held, const Touch& touch);
    void End(const Press& press);
    void DragView(const Press& press, Vec2 way) const;  // in pixels
    /// All running ones, the one that draws last first.
    std::vector<Ref<Camera>> Eyes() const;
    Ref<ScrollView> ViewFor(const Press& press) const;
    Ref<ScrollView> WindowAt(const Press& press) const;
    static Ref<ScrollView> ViewAround(const Ref<Node>& node);
    static void ChooseView(Press& press);
    template <class Call>
    void Tell(const Press& press, Call call);

    std::vector<UiCamera*> m_cameras;
    std::vector<Press> m_presses;
    std::vector<int> m_lifted;  // fingers that left in this frame
    Press m_current;
};

}  // namespace toolkit

#include "engine/graphics/Renderer.h"
#include "game/Game.h"

// Components with which scenes say what draws over what; see Queue. No code calls them.

namespace game {

namespace {

void SetOwnQueue(const Node& node, int queue) {
    const auto renderer = node.Get<Renderer>();
    if (!renderer) return;
    if (const auto material = renderer->OwnMaterial()) material->SetRenderQueue(queue);
}

/// For its node and the nodes directly below it.
class ParticleQueue : public Component {
public:
    void OnBegin() override {
        SetOwnQueue(Owner(), rQueue);
        for (const auto& child : Owner().Children()) SetOwnQueue(*child, rQueue);
    }
    void SetQueue(int /*targetQueue*/) {}

    FIELDS(rQueue)
    METHODS(ParticleQueue, SetQueue)

private:
    int rQueue = 5000;
};
COMPONENT(ParticleQueue)

class RenderQueTest : public Component {
public:
    void OnBegin() override { SetOwnQueue(Owner(), 3900); }
};
COMPONENT(RenderQueTest)

class RenderQueTest1 : public Component {
public:
    void OnBegin() override { SetOwnQueue(Owner(), 3999); }
};
COMPONENT(RenderQueTest1)

}  // namespace

}  // namespace game

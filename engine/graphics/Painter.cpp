#include "engine/graphics/Painter.h"

#include <algorithm>

#include "engine/graphics/View.h"

namespace engine {

Painter::Painter() {
    World::At(Phase::Render, [this] { DrawFrame(); });
}

Painter::~Painter() = default;

void Painter::Add(Camera& camera) {
    m_cameras.push_back(&camera);
}

void Painter::Remove(Camera& camera) {
    std::erase(m_cameras, &camera);
}

void Painter::Add(Light& light) {
    m_lights.push_back(&light);
}

void Painter::Remove(Light& light) {
    std::erase(m_lights, &light);
}

void Painter::DrawFrame() {
    if (Gpu::Context() == 0) return;
    std::vector<Camera*> cameras = m_cameras;
    std::ranges::stable_sort(cameras, {}, &Camera::order);
    for (Camera* camera : cameras) {
        View view(*camera);
        World::Draw(view);
    }
}

}  // namespace engine

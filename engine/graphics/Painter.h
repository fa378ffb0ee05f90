#pragma once

#include <memory>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/core/World.h"

namespace engine {

class Camera;
class Light;

/// Draws the frame of a world: each camera in turn, those with a target of their own first, then
/// the lower order first. Cameras and lights put themselves in; everything else is found by its
/// OnDraw. Does nothing without a Display. Cameras that rest draw their target once more after the
/// graphics context was lost.
///
/// A frame that would look like the last one isn't drawn: see GpuCalls.
class Painter : public Service {
public:
    Painter();
    ~Painter() override;

    void Add(Camera& camera);
    void Remove(Camera& camera);
    void Add(Light& light);
    void Remove(Light& light);

    const std::vector<Camera*>& Cameras() const { return m_cameras; }
    Colour ambient{0.45f, 0.47f, 0.5f, 1};

    struct Statistics {
        int drawCalls = 0;
        int stateChanges = 0;  // of program, texture, material or clip between them
        bool isNew = false;    // it was drawn; otherwise it's still the picture of an earlier one
    };
    const Statistics& LastFrame() const { return m_statistics; }

private:
    struct Brush;

    void DrawFrame();
    void DrawCamera(Camera& camera);
    const Light* ShadowCaster(const Camera& camera) const;  // or null

    std::vector<Camera*> m_cameras;
    std::vector<Light*> m_lights;
    Statistics m_statistics;
    std::unique_ptr<Brush> m_brush;
};

}  // namespace engine

#include <vector>

#include "engine/graphics/Renderer.h"
#include "game/Game.h"

// Components with which scenes move the textures of things. No code calls them.

namespace game {

namespace {

/// At a steady speed, in widths and heights of the texture per second.
class UVScroll : public Component {
public:
    void OnFrame() override {
        const Vec2 step = Vec2(_uSpeed, _vSpeed) * Time::Delta();
        const auto& materials =
            _targetRenderer ? _targetRenderer->OwnMaterials() : _targetMaterials;
        for (const auto& material : materials) {
            if (material)
                material->mainTextureOffset = glm::fract(material->mainTextureOffset + step);
        }
    }

    FIELDS(_uSpeed, _vSpeed, _targetMaterials, _targetRenderer)

private:
    float _uSpeed = 0, _vSpeed = 0;
    std::vector<Ref<Material>> _targetMaterials;  // only without a renderer
    Ref<Renderer> _targetRenderer;
};
COMPONENT(UVScroll)

/// As a clip says.
class uvscroll : public Component {
public:
    void OnBegin() override { mat = Get<Renderer>()->OwnMaterial(); }
    void OnFrame() override { Get<Renderer>()->OwnMaterial()->mainTextureOffset = {x, y}; }

    FIELDS(x, y, mat)

private:
    float x = 0, y = 0;
    Ref<Material> mat;
};
COMPONENT(uvscroll)

}  // namespace

}  // namespace game

/*
 * Shows a texture that is either given directly or loaded by its path when first asked for. The
 * setters ask for a redraw only when something has changed. Draw picks between a plate, for a
 * picture not yet drawn, and the texture itself, with strips beside it where the area has to reach
 * farther.
 */
#include "toolkit/PictureView.h"

#include <limits>

#include "engine/core/ClassInfo.h"
#include "toolkit/Breadth.h"
#include "toolkit/Plate.h"
#include "toolkit/UiRoot.h"

namespace toolkit {

COMPONENT(PictureView)

void PictureView::OnDraw(View&) {
    if (onDraw && m_material) onDraw(*m_material);
}

const Ref<Texture>& PictureView::GetTexture() const {
    // The path is kept, so a texture that has been destroyed is loaded again at the next call.
    if (!m_texture && !m_picture.empty()) m_texture = Texture::LoadOrPlate(m_picture);
    return m_texture;
}

void PictureView::SetTexture(const Ref<Texture>& texture) {
    // Cleared even if the texture is the same, or GetTexture could later load the old picture in
    // its place.
    m_picture.clear();
    if (m_texture == texture) return;
    m_texture = texture;
    Redraw();
}

void PictureView::SetPicture(std::string_view path) {
    if (m_picture == path) return;
    m_picture = path;
    m_texture = nullptr;
    Redraw();
}

void PictureView::SizeToTexture() {
    if (const auto& texture = GetTexture()) SetSize(texture->Width(), texture->Height());
}

void PictureView::SetUv(Vec4 uv) {
    if (m_uv == uv) return;
    m_uv = uv;
    Redraw();
}

Vec2 PictureView::PixelsOfAll() const {
    const Ref<UiRoot> root = UiRoot::Of(Owner());
    const Vec2 part = glm::abs(Vec2(m_uv.z, m_uv.w));
    // A part without width or height would divide by zero below.
    if (!root || part.x == 0 || part.y == 0) return Vec2(std::numeric_limits<float>::max());
    // It may be on its way in from a point, and its panel grow without drawing it anew.
    const Vec2 scale(root->Owner().WorldScale());
    const Vec2 own = glm::max(glm::abs(Vec2(Owner().WorldScale()) / scale), 1.0f);
    // 100 units at 2 pixels each, showing half of the texture, make 100 * 2 / 0.5 = 400 pixels for
    // all of it.
    return Vec2(Size()) * own * root->PixelsPerUnit() / part;
}

void PictureView::SetMaterial(const Ref<Material>& material) {
    if (m_material == material) return;
    m_material = material;
    Redraw();
}

void PictureView::SetQueue(int queue) {
    // An instance takes the queue, so it isn't set on the plain material that other widgets share.
    SetMaterial((m_material ? m_material : Drawing::Plain())->Instance());
    m_material->SetRenderQueue(queue);
}

void PictureView::Draw(Drawing& drawing) {
    const Ref<Texture>& texture = GetTexture();
    // A material with a main texture of its own can be drawn without one from here.
    if (!texture && !(m_material && m_material->mainTexture)) return;
    if (texture && texture->IsHalved()) texture->ShownAt(PixelsOfAll());
    const Rectangle area = Area(), reach = Breadth::Reach(area);
    if (texture && texture->IsPlate()) {
        return Plate::Draw(drawing, reach, texture->Name(), Tint());
    }
    const Rectangle uv{{m_uv.x, m_uv.y}, {m_uv.x + m_uv.z, m_uv.y + m_uv.w}};
    drawing.Use(m_material ? m_material : Drawing::Plain(), texture);
    drawing.Add(area, uv, Tint());
    if (Breadth::Beside(area) == 0) return;
    // Both corners have the same u, so the strip repeats the edge column instead of showing more
    // of the picture.
    drawing.Add({reach.low, {area.low.x, area.high.y}}, {uv.low, {uv.low.x, uv.high.y}}, Tint());
    drawing.Add({{area.high.x, area.low.y}, reach.high}, {{uv.high.x, uv.low.y}, uv.high}, Tint());
}

}  // namespace toolkit

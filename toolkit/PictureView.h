#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/graphics/Material.h"
#include "engine/graphics/Texture.h"
#include "toolkit/Widget.h"

namespace toolkit {

/// A texture of its own, stretched over its size.
class PictureView : public Widget {
public:
    void OnDraw(View& view) override;

    /// None when it was never set, or has been destroyed since: then nothing is drawn.
    const Ref<Texture>& GetTexture() const;
    void SetTexture(const Ref<Texture>& texture);
    /// From content/resources. While nobody has drawn it, a plate with its name shows.
    void SetPicture(std::string_view path);
    /// Takes the texture's size in pixels, if there is one.
    void SizeToTexture();

    /// The part of the texture that shows: x, y, width and height, from the bottom left, 1 being
    /// all of it. What lies outside depends on the texture: edge colour or repetition.
    Vec4 Uv() const { return m_uv; }
    void SetUv(Vec4 uv);

    /// How many pixels of the screen all of the texture covers here. Without limit where nobody can
    /// say: outside a screen's tree.
    Vec2 PixelsOfAll() const;

    /// For a look of its own; none: the one that all widgets share.
    void SetMaterial(const Ref<Material>& material);
    /// Where it is drawn among all things, see Queue; widgets without one stay in their panel.
    void SetQueue(int queue);
    /// Called before each drawing with its own material, to set that one's values.
    std::function<void(Material&)> onDraw;

    template <class Collector>
    void ListFields(Collector& collector) {
        Widget::ListFields(collector);
        collector.Add("picture, texture, uv, material", m_picture, m_texture, m_uv, m_material);
    }

protected:
    void Draw(Drawing& drawing) override;

private:
    std::string m_picture;  // loaded when it is first needed
    mutable Ref<Texture> m_texture;
    Vec4 m_uv{0, 0, 1, 1};
    Ref<Material> m_material;
};

}  // namespace toolkit

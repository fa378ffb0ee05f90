#pragma once

#include <string>
#include <string_view>

#include "engine/core/Enum.h"
#include "toolkit/Atlas.h"
#include "toolkit/Widget.h"

namespace toolkit {

ENUM(FillFrom, Left, Right, Bottom, Top)

/// A sprite of an atlas. One with a border keeps its corners as they are, whatever the widget's
/// size; others are stretched. One without a picture shows as a plate.
class SpriteView : public Widget {
public:
    const Ref<Atlas>& GetAtlas() const { return m_atlas; }
    void SetAtlas(const Ref<Atlas>& atlas);
    /// The empty name draws nothing.
    const std::string& Sprite() const { return m_sprite; }
    void SetSprite(std::string_view name);

    /// The share of it that shows: 1 all, 0 nothing.
    float Fill() const { return m_fill; }
    void SetFill(float fill);

    /// Takes the sprite's size in pixels, also while the atlas has no texture. Without such a
    /// sprite the size stays.
    void SizeToSprite();

    template <class Collector>
    void ListFields(Collector& collector) {
        Widget::ListFields(collector);
        collector.Add("atlas, sprite, fill, fillFrom", m_atlas, m_sprite, m_fill, m_fillFrom);
    }

protected:
    void Draw(Drawing& drawing) override;

private:
    const Atlas::Sprite* Data() const { return m_atlas ? m_atlas->Find(m_sprite) : nullptr; }

    Ref<Atlas> m_atlas;
    std::string m_sprite;
    float m_fill = 1;
    FillFrom m_fillFrom = FillFrom::Left;
};

}  // namespace toolkit

#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/core/Asset.h"
#include "engine/core/Fields.h"
#include "engine/core/Ref.h"
#include "engine/graphics/Shader.h"
#include "engine/graphics/Texture.h"

namespace engine {

/// A shader with the values that it draws with. Renderers share one, or have one of their own.
///
/// A file:
///     <Material shader="Sea" mainTexture="Images/Waves" colour="#FFFFFF">
///         <values><item name="_WaveScale" value="0.1 0 0 0"/></values>
///     </Material>
class Material : public Asset {
public:
    Material() = default;
    explicit Material(const Ref<Shader>& shader, std::string name = {});
    explicit Material(std::string_view shader, std::string name = {});

    /// A new one with the same values, named like it plus a blank and "(Instance)".
    Ref<Material> Instance() const;

    Ref<Shader> GetShader() const;
    void SetShader(const Ref<Shader>& shader);  // keeps the values

    Ref<Texture> mainTexture;
    Vec2 mainTextureOffset{0};  // in parts of the texture
    Vec2 mainTextureScale{1};
    Colour colour;

    /// See Queue. The shader's own unless it was set.
    int RenderQueue() const;
    bool HasOwnQueue() const { return queue >= 0; }
    void SetRenderQueue(int queue) { this->queue = queue; }

    // Values by the shader's names for them. "_Color" and "_MainTex" are the fields above.
    bool Has(std::string_view property) const;
    float GetFloat(std::string_view property) const;  // 0 when it was never set
    void SetFloat(std::string_view property, float value);
    Vec4 GetVector(std::string_view property) const;
    void SetVector(std::string_view property, Vec4 value);
    Colour GetColour(std::string_view property) const;
    void SetColour(std::string_view property, Colour value);
    Mat4 GetMatrix(std::string_view property) const;  // the identity when it was never set
    void SetMatrix(std::string_view property, const Mat4& value);
    Ref<Texture> GetTexture(std::string_view property) const;
    void SetTexture(std::string_view property, const Ref<Texture>& value);

    struct Property {
        std::string name;
        Vec4 value{0};  // a single number is its x
        Ref<Texture> texture;

        FIELDS(name, value, texture)
    };
    /// Null when it was never set.
    const Property* Find(std::string_view property) const;

    FIELDS(shader, mainTexture, mainTextureOffset, mainTextureScale, colour, queue, values)

private:
    Property& At(std::string_view property);

    std::string shader = "Mobile/Diffuse";  // its name; looked up at first use
    int queue = -1;                         // -1: the shader's
    mutable Ref<Shader> m_shader;
    std::vector<Property> values;
    std::vector<std::pair<std::string, Mat4>> m_matrices;
};

}  // namespace engine

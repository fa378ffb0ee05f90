#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Asset.h"
#include "engine/core/Ref.h"

namespace engine {

/// A higher queue draws later.
struct Queue {
    static constexpr int Opaque = 2000;
    static constexpr int Cutout = 2450;
    static constexpr int LastOpaque = 2500;
    static constexpr int Transparent = 3000;
    static constexpr int Interface = 3000;  // panels use 3000 to 3899
    static constexpr int LastInterface = 3899;
    static constexpr int Overlay = 4000;  // above the interface
};

enum class Blend { None, Alpha, Add };

/// How surfaces are coloured, found by name. Any source file can define one with DefineShader.
class Shader : public Asset {
public:
    struct Source {
        std::string name;
        int queue = Queue::Opaque;
        Blend blend = Blend::None;
        bool lit = false;        // code finds the light in `light`
        bool bothSides = false;  // the backs of triangles show too
        bool depth = true;       // hides what is drawn behind it later
        /// GLSL declarations of its own properties: "uniform float _RatioX;"
        std::string properties;
        /// The body of a GLSL function that returns the vec4 colour. It gets `sampler2D _MainTex`;
        /// `vec2 uv` for it; `vec2 place`, the coordinates that the mesh has, from the bottom left;
        /// `vec4 tint`, the colours of material and vertex; `vec3 light`; if lit, Mirrored();
        /// and Shade(), which tells how much of the sun comes through.
        std::string code = "return texture(_MainTex, uv) * tint;";
    };

    explicit Shader(Source source);

    /// None when there is no such shader. A type in parentheses behind the name doesn't count.
    static Ref<Shader> Find(std::string_view name);
    static std::vector<std::string> Names();

    /// False without a graphics context, or when its driver refuses the code.
    bool Supported() const;
    /// Whether it declares that property.
    bool Has(std::string_view property) const;
    const Source& Code() const { return m_source; }

private:
    Source m_source;
};

/// At the top of a source file: static const DefineShader s_sea{{.name = "Sea", .code = "..."}};
struct DefineShader {
    explicit DefineShader(Shader::Source source);
};

}  // namespace engine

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
        /// The body of a GLSL function: gets `vec2 uv`, `vec4 tint` (material and vertex colour),
        /// `vec3 light` and `sampler2D _MainTex`; returns the vec4 colour.
        std::string code = "return texture(_MainTex, uv) * tint;";
    };

    explicit Shader(Source source);

    /// None when there is no such shader. A type in parentheses behind the name doesn't count.
    static Ref<Shader> Find(std::string_view name);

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

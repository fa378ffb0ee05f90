/*
 * Defines the engine's stock shaders as a static table, built when the program starts. An entry
 * joins the name of a shader with its render state, such as queue, blending and depth, and, where
 * it needs one, a GLSL body that returns the colour of a pixel. The bodies lean on names that are
 * not declared here, among them _MainTex, uv, tint, light, place and Shade(); uniforms of their
 * own are declared in the entry's properties. The texture is multiplied by the tint first, and
 * light, greying or fading work on the product; the picture effect at the end leaves the tint out.
 */
#include "engine/graphics/Shader.h"

// The look of surfaces. Shader.h says what their code gets.

namespace engine {

namespace {

// Shared by the two diffuse shaders, which add it after the light, so that a surface can glow in
// the dark. A texture of 0.5 under a light of 0.2 with an emission of 0.3 gives 0.1 + 0.3 = 0.4.
// Black adds nothing, and the alpha of the emission isn't read.
constexpr const char* Emission = "uniform vec4 _EmissionColor;";

// Entries without code rely on what DefineShader supplies. Designated initialisers must keep the
// order in which the fields are declared. Some numbers, traced: with _RatioX at 0.5, the wipe is
// invisible up to 0.5, half there at 0.65 and full from 0.8. In the sea, waves lies between -2 and
// 2, so brightness goes from 0.88 to 1.12, and the white crests begin above 1.5. In the scan
// lines, the 0.1 in the exponent keeps it above zero when _ScanLineTail is 0, as pow(0, 0) is
// undefined in GLSL.
const DefineShader s_all[] = {
    // Lit by the scene's lights.
    DefineShader{{.name = "Mobile/Diffuse", .lit = true, .properties = Emission, .code = R"(
        vec4 c = texture(_MainTex, uv) * tint;
        return vec4(c.rgb * light + _EmissionColor.rgb, 1.0);)"}},
    DefineShader{{.name = "Transparent/Diffuse",
                  .queue = Queue::Transparent,
                  .blend = Blend::Alpha,
                  .lit = true,
                  .depth = false,
                  .properties = Emission,
                  .code = R"(
        vec4 c = texture(_MainTex, uv) * tint;
        return vec4(c.rgb * light + _EmissionColor.rgb, c.a);)"}},
    DefineShader{{.name = "Custom/Reflective",
                  .lit = true,
                  .properties = "uniform vec4 _ReflectColor;",
                  .code = R"(
        vec4 c = texture(_MainTex, uv) * tint;
        return vec4(c.rgb * light + Mirrored() * _ReflectColor.rgb, 1.0);)"}},

    // As bright as they are. Vertex colours may carry baked light, on which shadows fall.
    DefineShader{{.name = "Mobile/Unlit (Supports Lightmap)", .code = R"(
        vec4 c = texture(_MainTex, uv) * tint;
        return vec4(c.rgb * mix(0.62, 1.0, Shade()), c.a);)"}},
    DefineShader{{.name = "Unlit/Texture"}},
    DefineShader{{.name = "Unlit/Transparent",
                  .queue = Queue::Transparent,
                  .blend = Blend::Alpha,
                  .depth = false}},
    DefineShader{{.name = "Unlit/Transparent Cutout", .queue = Queue::Cutout, .code = R"(
        vec4 c = texture(_MainTex, uv) * tint;
        if (c.a < 0.5) discard;
        return c;)"}},
    DefineShader{{.name = "Unlit/Transparent Cutout CullOff",
                  .queue = Queue::Cutout,
                  .bothSides = true,
                  .code = R"(
        vec4 c = texture(_MainTex, uv) * tint;
        if (c.a < 0.5) discard;
        return c;)"}},
    DefineShader{{.name = "Particles/Additive",
                  .queue = Queue::Transparent,
                  .blend = Blend::Add,
                  .bothSides = true,
                  .depth = false}},

    // Widgets.
    DefineShader{{.name = "Interface",
                  .queue = Queue::Interface,
                  .blend = Blend::Alpha,
                  .bothSides = true,
                  .depth = false}},
    DefineShader{{.name = "Custom/Grey",
                  .queue = Queue::Interface,
                  .blend = Blend::Alpha,
                  .bothSides = true,
                  .depth = false,
                  .code = R"(
        vec4 c = texture(_MainTex, uv) * tint;
        return vec4(vec3(dot(c.rgb, vec3(0.3, 0.59, 0.11))), c.a);)"}},
    DefineShader{{.name = "Custom/Wipe",  // shows what lies right of _RatioX, with a soft edge
                  .queue = Queue::Interface,
                  .blend = Blend::Alpha,
                  .bothSides = true,
                  .depth = false,
                  .properties = "uniform float _RatioX;",
                  .code = R"(
        vec4 c = texture(_MainTex, uv) * tint;
        return vec4(c.rgb, c.a * smoothstep(_RatioX, _RatioX + 0.3, place.x));)"}},
    DefineShader{{.name = "Custom/Distortion",  // hot air
                  .queue = Queue::Interface,
                  .blend = Blend::Alpha,
                  .bothSides = true,
                  .depth = false,
                  .properties = "uniform float _ElapsedTime;",
                  .code = R"(
        vec2 sway = vec2(sin(place.y * 24.0 + _ElapsedTime * 3.1),
                         cos(place.x * 19.0 + _ElapsedTime * 2.3)) * 0.008;
        return texture(_MainTex, uv + sway) * tint;)"}},

    // Two layers of waves that drift across each other.
    DefineShader{{.name = "Custom/Sea",
                  .properties = "uniform mat4 _WaveMatrix; uniform mat4 _WaveMatrix2;",
                  .code = R"(
        vec2 a = (_WaveMatrix * vec4(place, 0.0, 1.0)).xy;
        vec2 b = (_WaveMatrix2 * vec4(place.yx, 0.0, 1.0)).xy;
        float waves = sin(a.x * 6.28 + sin(a.y * 9.42)) + sin(b.y * 6.28 + sin(b.x * 12.57));
        vec4 c = texture(_MainTex, uv) * tint;
        return vec4(c.rgb * (1.0 + 0.06 * waves) + 0.25 * smoothstep(1.5, 2.0, waves), 1.0);)"}},

    // On a finished picture: an old television.
    DefineShader{{.name = "Custom/ScanLines",
                  .properties = R"(
        uniform float _NoiseX; uniform float _RGBNoise; uniform float _SinNoiseScale;
        uniform float _SinNoiseWidth; uniform float _SinNoiseOffset; uniform float _ScanLineSpeed;
        uniform float _ScanLineTail; uniform vec4 _Offset;
        float Chance(vec2 seed) {
            return fract(sin(dot(seed, vec2(12.9898, 78.233))) * 43758.5453);
        })",
                  .code = R"(
        float line = floor(uv.y * 240.0);
        vec2 at = fract(uv + _Offset.xy);
        at.x += sin(at.y * _SinNoiseWidth + _SinNoiseOffset) * _SinNoiseScale;
        at.x += (Chance(vec2(line, floor(_Time.x * 30.0))) - 0.5) * _NoiseX;
        vec3 c = vec3(texture(_MainTex, at).r, texture(_MainTex, at + vec2(0.002, 0.0)).g,
                      texture(_MainTex, at + vec2(0.004, 0.0)).b);
        if (Chance(vec2(line, _Time.x)) < _RGBNoise) {
            c = vec3(Chance(at + _Time.x), Chance(at + _Time.x + 0.3), Chance(at + _Time.x + 0.7));
        }
        float beam = fract(uv.y + _Time.x * _ScanLineSpeed * 0.05);
        c *= 0.88 + 0.12 * step(0.5, fract(uv.y * 240.0)) + 0.15 * pow(beam, 4.0 * _ScanLineTail + 0.1);
        return vec4(c, 1.0);)"}},
};

}  // namespace

}  // namespace engine

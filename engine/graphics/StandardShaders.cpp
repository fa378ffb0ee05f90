#include "engine/graphics/Shader.h"

namespace engine {

namespace {

const DefineShader s_all[] = {
    DefineShader{
        {.name = "Mobile/Diffuse",
         .lit = true,
         .code = "vec4 c = texture(_MainTex, uv) * tint; return vec4(c.rgb * light, 1.0);"}},
    DefineShader{
        {.name = "Transparent/Diffuse",
         .queue = Queue::Transparent,
         .blend = Blend::Alpha,
         .lit = true,
         .depth = false,
         .code = "vec4 c = texture(_MainTex, uv) * tint; return vec4(c.rgb * light, c.a);"}},
    DefineShader{{.name = "Mobile/Unlit (Supports Lightmap)"}},
    DefineShader{{.name = "Unlit/Texture"}},
    DefineShader{{.name = "Unlit/Transparent",
                  .queue = Queue::Transparent,
                  .blend = Blend::Alpha,
                  .depth = false}},
    DefineShader{
        {.name = "Unlit/Transparent Cutout",
         .queue = Queue::Cutout,
         .code = "vec4 c = texture(_MainTex, uv) * tint; if (c.a < 0.5) discard; return c;"}},
    DefineShader{
        {.name = "Unlit/Transparent Cutout CullOff",
         .queue = Queue::Cutout,
         .bothSides = true,
         .code = "vec4 c = texture(_MainTex, uv) * tint; if (c.a < 0.5) discard; return c;"}},
    DefineShader{{.name = "Particles/Additive",
                  .queue = Queue::Transparent,
                  .blend = Blend::Add,
                  .bothSides = true,
                  .depth = false}},
    DefineShader{{.name = "Interface",
                  .queue = Queue::Interface,
                  .blend = Blend::Alpha,
                  .bothSides = true,
                  .depth = false}},
};

}  // namespace

}  // namespace engine

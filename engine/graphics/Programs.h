#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/graphics/Gpu.h"
#include "engine/graphics/Shader.h"

namespace engine {

/// A shader as the graphics driver takes it, for one way of clipping.
struct Program {
    struct Uniform {
        std::string name;
        int place;
        enum Kind { Number, Vector2, Vector3, Vector4, Matrix, Texture } kind;
        int textureUnit = 0;  // of a Texture
    };

    GpuObject object{GpuObject::Program};
    bool works = false;
    bool readsLights = false;  // or their shadows
    // Places of uniforms
    int colour, mainTextureUv, clipRows, clipSharpness, clipPictureUv;
    int time;                         // -1 when it doesn't read it
    std::vector<Uniform> properties;  // those that the shader declares
};

/// Translates shaders when they are first drawn.
class Programs {
public:
    static constexpr int MainTextureUnit = 0, ClipPictureUnit = 1, ShadowUnit = 2,
                         FirstFreeUnit = 3;

    /// Never null, but it may not work: that was an error line then.
    static Program& Get(const Shader& shader, int clips = 0, bool clipPicture = false);
};

}  // namespace engine

/*
 * Builds and keeps an OpenGL program for each combination of shader, number of clips and clip
 * picture. Get looks the combination up and has Build run whenever the program's object was made
 * anew. Build wraps the shader's own code in the fixed GLSL pieces below, switches parts of them
 * on with defines, compiles and links, and then fixes texture units and notes uniform locations.
 * FindProperties comes last and lists the uniforms that are left, which are the shader's own.
 */
#include "engine/graphics/Programs.h"

#include <GLES3/gl3.h>

#include "engine/core/Log.h"

namespace engine {

namespace {

// Goes first in both stages, as #version must open the source. The std140 layout fixes the offsets
// in Frame, so whatever fills the buffer at binding 0 must change together with this block.
constexpr const char* Common = R"(#version 300 es
precision highp float;
precision highp int;
layout(std140) uniform Frame {
    mat4 _ViewProjection;
    vec4 _Eye;          // of the camera
    vec4 _Ambient;
    vec4 _LightPlace[3];   // w 0: towards the light; w above 0: its place, and 1 / range
    vec4 _LightColour[3];
    mat4 _ShadowPlace;     // from the world into the shadow map
    vec4 _Shadow;          // number of the light that casts it, from 1; softness; slack of depths
};
uniform vec4 _Time;  // game seconds, seconds of this frame; what reads it is drawn in each
)";

// The rows of the world matrix come as attributes, so they can differ within one draw call. For
// normals each column is divided by its squared length: with a scale of 2 along x, a normal of 1
// becomes 2 * 1 / 4 = 0.5, the inverse scale. Each clip takes two rows, which give the place
// inside it from -1 to 1.
constexpr const char* VertexCode = R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 colour;
layout(location = 3) in vec3 normal;
layout(location = 4) in vec4 placeX;
layout(location = 5) in vec4 placeY;
layout(location = 6) in vec4 placeZ;
layout(location = 7) in vec4 tint;
uniform vec4 _MainTex_ST;
uniform vec4 _Color;
out vec4 v_uvs;  // in the texture, and as the mesh has them
out vec4 v_tint;
#ifdef SHADE
out vec3 v_world;
#endif
#ifdef LIT
out vec3 v_normal;
#endif
#if CLIPS > 0
uniform vec4 _ClipRows[2 * CLIPS];
out vec2 v_clip[CLIPS];
#endif
void main() {
    vec4 local = vec4(position, 1.0);
    vec4 world = vec4(dot(placeX, local), dot(placeY, local), dot(placeZ, local), 1.0);
    gl_Position = _ViewProjection * world;
    v_uvs = vec4(uv * _MainTex_ST.xy + _MainTex_ST.zw, uv);
    v_tint = colour * tint * _Color;
#ifdef SHADE
    v_world = world.xyz;
#endif
#ifdef LIT
    // Divided by the squared scale: right for parts that are stretched, too.
    vec3 x = vec3(placeX.x, placeY.x, placeZ.x), y = vec3(placeX.y, placeY.y, placeZ.y),
         z = vec3(placeX.z, placeY.z, placeZ.z);
    v_normal = x * (normal.x / dot(x, x)) + y * (normal.y / dot(y, y)) + z * (normal.z / dot(z, z));
#endif
#if CLIPS > 0
    for (int i = 0; i < CLIPS; ++i) {
        v_clip[i] = vec2(dot(_ClipRows[2 * i], world), dot(_ClipRows[2 * i + 1], world));
    }
#endif
}
)";

// Shade averages four depth comparisons, and places outside the shadow map count as lit. With a
// range of 10, a light 5 away has the strength 1 - 0.5 * 0.5 = 0.75, and none from 10 on. The wrap
// in Lighting gives 0.2 at a right angle and reaches 0 at a dot product of -0.25.
constexpr const char* FragmentHead = R"(
uniform sampler2D _MainTex;
in vec4 v_uvs;
in vec4 v_tint;
out vec4 o_colour;
#ifdef SHADE
in vec3 v_world;
uniform highp sampler2DShadow _ShadowMap;
/// 1 in the sun, 0 where something stands before it.
float Shade() {
    if (_Shadow.x == 0.0) return 1.0;
    vec3 at = (_ShadowPlace * vec4(v_world, 1.0)).xyz;
    if (any(lessThan(at, vec3(0.0))) || any(greaterThan(at, vec3(1.0)))) return 1.0;
    float sum = 0.0;
    for (int i = 0; i < 4; ++i) {
        vec2 aside = vec2(i < 2 ? -0.5 : 0.5, i % 2 == 0 ? -0.5 : 0.5) * _Shadow.y;
        sum += texture(_ShadowMap, vec3(at.xy + aside, at.z - _Shadow.z));
    }
    return sum * 0.25;
}
#endif
#ifdef LIT
in vec3 v_normal;
vec3 Lighting() {
    vec3 normal = normalize(v_normal);
    vec3 sum = _Ambient.rgb * (1.0 + 0.15 * normal.y);  // the sky gives more than the ground
    for (int i = 0; i < 3; ++i) {
        vec3 way = _LightPlace[i].xyz;
        float strength = 1.0;
        if (_LightPlace[i].w > 0.0) {
            way -= v_world;
            float distance = length(way) * _LightPlace[i].w;
            strength = max(1.0 - distance * distance, 0.0);
            way = normalize(way);
        }
        if (i + 1 == int(_Shadow.x)) strength *= Shade();
        // Wraps a little round the edge, as light does outdoors.
        sum += _LightColour[i].rgb * strength * max(dot(normal, way) * 0.8 + 0.2, 0.0);
    }
    return sum;
}
/// What a mirror would show: the sky above, the ground below, and the sun.
vec3 Mirrored() {
    vec3 way = reflect(normalize(v_world - _Eye.xyz), normalize(v_normal));
    float sun = pow(max(dot(way, _LightPlace[0].xyz), 0.0), 60.0);
    return mix(vec3(0.3, 0.36, 0.3), vec3(0.9, 0.97, 1.0), smoothstep(-0.2, 0.7, way.y)) + sun;
}
#endif
#if CLIPS > 0
uniform vec2 _ClipSharpness[CLIPS];
in vec2 v_clip[CLIPS];
#endif
#ifdef CLIP_PICTURE
uniform sampler2D _ClipPicture;
uniform vec4 _ClipPicture_ST;
#endif
)";

// Clips fade alpha at their edges: at 0.95 with a sharpness of 10, (1 - 0.95) * 10 = 0.5 remains,
// and beyond 1 nothing. The clip picture is laid over the first clip, so CLIP_PICTURE needs CLIPS
// to be at least 1.
constexpr const char* FragmentMain = R"(
void main() {
#ifdef LIT
    vec3 light = Lighting();
#else
    vec3 light = vec3(1.0);
#endif
    o_colour = Surface(v_uvs.xy, v_uvs.zw, v_tint, light);
#if CLIPS > 0
    for (int i = 0; i < CLIPS; ++i) {
        vec2 inside = clamp((1.0 - abs(v_clip[i])) * _ClipSharpness[i], 0.0, 1.0);
        o_colour.a *= inside.x * inside.y;
    }
#endif
#ifdef CLIP_PICTURE
    vec2 maskUv = (v_clip[0] * 0.5 + 0.5) * _ClipPicture_ST.xy + _ClipPicture_ST.zw;
    o_colour.a *= texture(_ClipPicture, maskUv).a;
#endif
}
)";

/// Empty when the driver takes it.
std::string Compile(GLuint program, GLenum kind, const std::string& code) {
    const GLuint shader = glCreateShader(kind);
    const char* text = code.c_str();
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    GLint fine = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &fine);
    std::string problem;
    if (!fine) {
        problem.resize(2000);
        GLsizei length = 0;
        glGetShaderInfoLog(shader, static_cast<GLsizei>(problem.size()), &length, problem.data());
        problem.resize(static_cast<size_t>(length));
    }
    // Attached even if it didn't compile: linking then fails, and Build reports the problem.
    glAttachShader(program, shader);
    glDeleteShader(shader);  // as soon as the program lets go of it
    return problem;
}

void FindProperties(Program& program) {
    const GLuint name = program.object.NameToWrite();
    GLint count = 0;
    glGetProgramiv(name, GL_ACTIVE_UNIFORMS, &count);
    program.properties.clear();
    int textureUnit = Programs::FirstFreeUnit;
    for (GLint i = 0; i < count; ++i) {
        char text[128];
        GLint size = 0;
        GLenum type = 0;
        glGetActiveUniform(name, static_cast<GLuint>(i), sizeof text, nullptr, &size, &type, text);
        const std::string_view uniform = text;
        const int place = glGetUniformLocation(name, text);
        // Members of the Frame block are listed as active too, but have no location, hence the
        // check for below 0. The names are the engine's own uniforms, which mustn't appear among a
        // shader's properties.
        if (place < 0 || uniform == "_MainTex" || uniform == "_MainTex_ST" || uniform == "_Color" ||
            uniform == "_Time" || uniform.starts_with("_Clip") || uniform == "_ShadowMap") {
            continue;
        }
        Program::Uniform property{text, place, Program::Uniform::Number};
        switch (type) {
            case GL_FLOAT_VEC2:
                property.kind = Program::Uniform::Vector2;
                break;
            case GL_FLOAT_VEC3:
                property.kind = Program::Uniform::Vector3;
                break;
            case GL_FLOAT_VEC4:
                property.kind = Program::Uniform::Vector4;
                break;
            case GL_FLOAT_MAT4:
                property.kind = Program::Uniform::Matrix;
                break;
            case GL_SAMPLER_2D:
                property.kind = Program::Uniform::Texture;
                // Each texture gets a unit of its own, counted up from FirstFreeUnit. The program
                // remembers it, so it is set just once, and Build must have put the program in use
                // before.
                property.textureUnit = textureUnit;
                glUniform1i(place, textureUnit++);
                break;
        }
        program.properties.push_back(std::move(property));
    }
}

void Build(const Shader& shader, int clips, bool clipPicture, Program& program) {
    const GLuint name = program.object.NameToWrite();
    const Shader::Source& source = shader.Code();
    // Unlit code gets shadows by calling Shade(), found by exactly this spelling. Lit code needs
    // them anyway, because Lighting calls Shade and reads v_world.
    program.readsLights = source.lit || source.code.find("Shade()") != std::string::npos;
    // Both stages get the same defines, or the outputs of one wouldn't match the inputs of the
    // other. A lit shader with two clips gets CLIPS 2, LIT and SHADE. CLIPS is defined even as 0,
    // since #if reads it.
    const std::string defines = fmt::format(
        "#define CLIPS {}\n{}{}{}", clips, source.lit ? "#define LIT\n" : "",
        program.readsLights ? "#define SHADE\n" : "", clipPicture ? "#define CLIP_PICTURE\n" : "");
    std::string problem =
        Compile(name, GL_VERTEX_SHADER, std::string(Common) + defines + VertexCode);
    problem += Compile(name, GL_FRAGMENT_SHADER,
                       std::string(Common) + defines + FragmentHead + source.properties +
                           "\nvec4 Surface(vec2 uv, vec2 place, vec4 tint, vec3 light) {\n" +
                           source.code + "\n}\n" + FragmentMain);
    glLinkProgram(name);
    GLint linked = 0;
    glGetProgramiv(name, GL_LINK_STATUS, &linked);
    program.works = linked;
    if (!linked) {
        Log::Error("shader {}: the graphics driver refuses it: {}", shader.Name(), problem);
        return;
    }
    // glUniform1i acts on the program in use, here and in FindProperties; it stays in use
    // afterwards. Uniforms that a variant lacks have the location -1, which OpenGL ignores when
    // they are set.
    glUseProgram(name);
    auto place = [name](const char* uniform) { return glGetUniformLocation(name, uniform); };
    program.colour = place("_Color");
    program.time = place("_Time");
    program.mainTextureUv = place("_MainTex_ST");
    program.clipRows = place("_ClipRows");
    program.clipSharpness = place("_ClipSharpness");
    program.clipPictureUv = place("_ClipPicture_ST");
    glUniform1i(place("_MainTex"), Programs::MainTextureUnit);
    glUniform1i(place("_ClipPicture"), Programs::ClipPictureUnit);
    // Samplers start out at unit 0, and two of different types on one unit make a draw call fail,
    // so the shadow map needs its own.
    glUniform1i(place("_ShadowMap"), Programs::ShadowUnit);
    glUniformBlockBinding(name, glGetUniformBlockIndex(name, "Frame"), 0);
    FindProperties(program);
}

}  // namespace

Program& Programs::Get(const Shader& shader, int clips, bool clipPicture) {
    struct Key {
        int shader, clips;
        bool clipPicture;
        auto operator<=>(const Key&) const = default;
    };
    static auto& programs = *new std::map<Key, std::unique_ptr<Program>>;
    // The map holds pointers, so a returned reference stays valid while other programs are added.
    // A refused program stays in it as well, with `works` false.
    auto& program = programs[{shader.Id(), clips, clipPicture}];
    if (!program) program = std::make_unique<Program>();
    if (program->object.Make()) Build(shader, clips, clipPicture, *program);
    return *program;
}

}  // namespace engine

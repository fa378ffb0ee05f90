/*
 * Builds the mesh of the map's terrain from rows of height characters and defines the shaders for
 * land, sea and sky. On waking without a mesh, Build splits the text into rows, makes a vertex for
 * each place and joins neighbours by two triangles a cell. The shaders share their noise and water
 * code through one string, so the water along the coast matches the open sea. Land and sky also
 * read a picture by uv, which has to show the same map as the heights.
 */
#include "game/matchup/map/MapRelief.h"

#include <sstream>

#include "engine/core/Resources.h"
#include "engine/graphics/Shader.h"

namespace game {

COMPONENT(MapRelief)

namespace {

// What the surfaces of the map share. `m` is a place in world units, from the map's south-west
// corner; its picture has the distance to the coast in red, roughly in blue, the height in green.
constexpr const char* Shared = R"(
    float MapRandom(vec2 p) { return fract(sin(dot(p, vec2(12.9898, 78.233))) * 43758.5453); }
    float MapNoise(vec2 p) {
        vec2 cell = floor(p), part = fract(p);
        part = part * part * (3.0 - 2.0 * part);
        return mix(mix(MapRandom(cell), MapRandom(cell + vec2(1.0, 0.0)), part.x),
                   mix(MapRandom(cell + vec2(0.0, 1.0)), MapRandom(cell + vec2(1.0, 1.0)), part.x),
                   part.y);
    }
    vec3 MapWater(vec2 m, float near, float shore) {
        vec3 c = mix(vec3(0.12, 0.42, 0.66), vec3(0.24, 0.66, 0.76), smoothstep(0.42, 0.0, shore));
        float swell = MapNoise(m * 14.0 + vec2(_Time.x * 0.25, _Time.x * 0.1));
        c += 0.05 * smoothstep(0.62, 0.9, swell);
        float surf = fract(near * 16.0 + _Time.x * 0.22 + 0.25 * MapNoise(m * 9.0));
        return c + 0.3 * smoothstep(0.1, 0.02, near) * smoothstep(0.76, 0.92, surf) * smoothstep(1.0, 0.94, surf);
    })";

// Red 0.5 is the coast. Red 0.6 gives inland = 0.1 * 0.24 = 0.024, and the noise shifts that by up
// to 0.025 either way, which frays the shoreline. Below 0 the water colour is returned at once.
// Otherwise meadow, darker green, grey and snow are blended by height, with sand where inland is
// under 0.03. The shade comes from the height differences between samples 1/400 to either side.
const DefineShader s_land{{.name = "MatchUp/Land", .properties = Shared, .code = R"(
    const float Side = 13.0;  // of the map
    vec2 m = place * Side;
    vec4 here = texture(_MainTex, uv);
    float rough = MapNoise(m * 7.0) * 0.6 + MapNoise(m * 19.0) * 0.4;
    float inland = (here.r - 0.5) * 0.24 + (rough - 0.5) * 0.05;
    if (inland < 0.0) return vec4(MapWater(m, -inland, (0.5 - here.b) * 1.2), 1.0);

    const float Step = 1.0 / 400.0;
    float east = texture(_MainTex, uv + vec2(Step, 0.0)).g - texture(_MainTex, uv - vec2(Step, 0.0)).g;
    float south = texture(_MainTex, uv + vec2(0.0, Step)).g - texture(_MainTex, uv - vec2(0.0, Step)).g;
    float height = here.g + (rough - 0.5) * 0.12;
    vec3 meadow = mix(vec3(0.52, 0.74, 0.36), vec3(0.42, 0.66, 0.32), MapNoise(m * 4.0));
    float field = step(0.5, fract(m.x * 9.0 + floor(m.y * 7.0) * 0.37)) * smoothstep(0.62, 0.7, MapNoise(m * 2.3));
    meadow = mix(meadow, vec3(0.74, 0.78, 0.42), 0.45 * field * smoothstep(0.12, 0.05, height));
    vec3 c = mix(meadow, vec3(0.25, 0.5, 0.29), smoothstep(0.5, 0.62, MapNoise(m * 5.0 + 40.0) + height * 1.6));
    c = mix(c, vec3(0.55, 0.52, 0.45), smoothstep(0.5, 0.68, height));
    float snow = 0.78 - 0.3 * smoothstep(0.72, 0.95, place.y);  // lies lower in the north
    c = mix(c, vec3(0.95, 0.97, 1.0), smoothstep(snow - 0.05, snow + 0.06, height));
    c = mix(vec3(0.93, 0.86, 0.65), c, smoothstep(0.012, 0.03, inland));
    float shade = 1.0 + clamp((south - east) * 2.6, -0.35, 0.3) + 0.1 * (MapNoise(m * 40.0) - 0.5);
    return vec4(c * shade, 1.0);)"}};

// Fixed distances of 1 mean open water: no surf and no lighter shore tint, just the moving swell.
const DefineShader s_sea{{.name = "MatchUp/Sea", .properties = Shared, .code = R"(
    return vec4(MapWater(place * 60.0, 1.0, 1.0), 1.0);)"}};

// Clouds keep off the land, where the player taps.
const DefineShader s_sky{{.name = "MatchUp/Sky",
                          .queue = Queue::Transparent,
                          .blend = Blend::Alpha,
                          .depth = false,
                          .properties = Shared,
                          .code = R"(
    vec2 m = place * 13.0 + vec2(_Time.x * 0.02, 0.0);
    float cloud = MapNoise(m * 1.3) * 0.55 + MapNoise(m * 3.1) * 0.3 + MapNoise(m * 7.0) * 0.15;
    float away = smoothstep(0.38, 0.1, texture(_MainTex, uv).b);
    return vec4(1.0, 1.0, 1.0, 0.75 * away * smoothstep(0.56, 0.74, cloud));)"}};

// '7' gives 7, 'a' gives 10 and 'z' 35. The character isn't checked, so the text must keep to
// these.
int HeightOf(char digit) {
    return digit >= 'a' ? digit - 'a' + 10 : digit - '0';
}

}  // namespace

void MapRelief::OnWake() {
    // A mesh that is already set stays, and the heights are then not read.
    if (!mesh) Build();
}

void MapRelief::Build() {
    constexpr float highest = 35;  // the character z
    std::vector<std::string> rows;
    std::istringstream text(heights);
    // The stream splits at spaces and line breaks alike, so either may part the rows.
    for (std::string row; text >> row;) rows.push_back(row);
    // With a single row cells.y would be 0, and it is a divisor below.
    if (rows.size() < 2) return Log::Error("{}: a relief needs rows", Owner().Path());
    // The first row sets the width. Further characters in a longer row are ignored, and at()
    // throws for a shorter one.
    const size_t columns = rows.front().size();
    const Vec2 cells(columns - 1, rows.size() - 1);

    std::vector<Vec3> vertices;
    std::vector<Vec2> uvs;
    std::vector<int> triangles;
    for (size_t r = 0; r < rows.size(); ++r) {
        for (size_t c = 0; c < columns; ++c) {
            const Vec2 at = Vec2(c, r) / cells;
            const auto height = static_cast<float>(HeightOf(rows[r].at(c))) / highest;
            // x runs backwards: the first column lies at +0.5 and the last at -0.5, while the
            // first row lies at z = -0.5. This centres the map on its node before size scales it.
            vertices.push_back(Vec3(0.5f - at.x, height, at.y - 0.5f) * size);
            // v is turned over, so the northern row gets v = 1.
            uvs.emplace_back(at.x, 1 - at.y);
            // A cell is made at its south-east corner, so the first row and column add vertices
            // but no triangles.
            if (r == 0 || c == 0) continue;
            // With 5 columns, r = 1 and c = 1 give here = 6, left = 5, far = 1 and farLeft = 0, so
            // the triangles are 0 1 6 and 0 6 5.
            const int here = static_cast<int>(r * columns + c), left = here - 1;
            const int far = here - static_cast<int>(columns), farLeft = far - 1;
            triangles.insert(triangles.end(), {farLeft, far, here, farLeft, here, left});
        }
    }
    auto relief = std::make_unique<Mesh>();
    relief->SetVertices(vertices);
    relief->SetUvs(uvs);
    relief->SetTriangles(triangles);
    // Has to follow the vertices and triangles, from which the normals are worked out.
    relief->ComputeNormals();
    SetSharedMesh(Resources::Keep(std::move(relief)));
}

}  // namespace game

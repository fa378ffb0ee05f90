// 12 fast balls in a walled field of 200 fixed boxes over a ground mesh of 5,000 triangles: whole
// frames of one physics step each, with contact hooks and moved nodes.
//
//     ninja -C build/play bench_physics && build/play/bench_physics

#include "engine/physics/Physics.h"

#include <random>

#include "bench/Jobs.h"
#include "engine/core/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/Contact.h"
#include "engine/physics/MeshCollider.h"
#include "engine/physics/RigidBody.h"
#include "engine/physics/SphereCollider.h"

using namespace engine;

namespace {

constexpr int Balls = 12, Boxes = 200, Cells = 50;
// In a step of 20 ms a ball flies 0.8 units, more than its diameter of 0.3 and twice the 0.4 of
// the thinnest possible box. Checking only where it ends up would let it pass through, which is
// why lost balls are counted.
constexpr float FieldSize = 100, BallRadius = 0.15f, Speed = 40;

// Shared by the mesh, the placing of the boxes and the check for lost balls, so the three agree.
// It lies between -2 and 2.
float GroundHeight(float x, float z) {
    return std::sin(x * 0.2f) + std::cos(z * 0.15f);
}

// One count for all balls, as it is static. An entering contact counts only if it brings points, a
// lasting one each time.
class Counter : public Component {
public:
    void OnCollisionEnter(const Contact& contact) override { hits += !contact.points.empty(); }
    void OnCollisionStay(const Contact&) override { ++hits; }

    static inline int hits = 0;
};
COMPONENT(Counter)

class Ballpark {
public:
    Ballpark() {
        AddGround();
        // Half the field plus half the thickness of 1: the walls are centred at 50.5 and their
        // inner faces are at 50, the limit that LostBalls uses.
        const float wall = FieldSize / 2 + 0.5f;
        for (const float side : {-wall, wall}) {
            AddBox({side, 0, 0}, {1, 2 * FieldSize, FieldSize});
            AddBox({0, 0, side}, {FieldSize, 2 * FieldSize, 1});
        }
        AddBox({0, wall, 0}, {FieldSize, 1, FieldSize});
        for (int i = 0; i < Boxes; ++i) {
            const float x = Between(-45, 45), z = Between(-45, 45);
            const Vec3 half(Between(0.2f, 1.5f), Between(0.5f, 3), Between(0.2f, 1.5f));
            // The centre is raised by half the height, so the bottom lies at the ground's height
            // under the centre. SetSize gets the full size, hence the doubling.
            AddBox({x, GroundHeight(x, z) + half.y, z}, half * 2.0f);
        }
        for (int i = 0; i < Balls; ++i) {
            Node& ball = World::Create("Ball");
            auto& collider = ball.Add<SphereCollider>();
            collider.SetRadius(BallRadius);
            collider.SetBounciness(0.64f);
            ball.Add<Counter>();
            m_balls.push_back(&ball.Add<RigidBody>());
        }
    }

    // Sets place, velocity and spin anew, so a round doesn't depend on how the last one ended, and
    // a lost ball is back in play.
    void Throw() {
        for (RigidBody* ball : m_balls) {
            const float angle = Between(0, 6.28f);
            ball->Owner().SetPosition({Between(-40, 40), 8, Between(-40, 40)});
            ball->SetVelocity({Speed * std::cos(angle), Between(-10, 10), Speed * std::sin(angle)});
            ball->SetSpin(Vec3(0));
        }
    }

    // A ball is lost when its centre is past a wall's inner face or more than 0.5 below the
    // ground. The margin is needed because the flat triangles follow the curved height only
    // roughly.
    int LostBalls() const {
        return static_cast<int>(std::ranges::count_if(m_balls, [](const RigidBody* ball) {
            const Vec3 p = ball->Owner().Position();
            return std::abs(p.x) > FieldSize / 2 || std::abs(p.z) > FieldSize / 2 ||
                   p.y < GroundHeight(p.x, p.z) - 0.5f;
        }));
    }

private:
    // Takes one of 10,000 even steps and never reaches high: for -45 to 45, a remainder of 5,000
    // gives 0 and 9,999 gives 44.991.
    float Between(float low, float high) {
        return low + (high - low) * static_cast<float>(m_random() % 10'000) / 10'000;
    }

    static void AddBox(Vec3 position, Vec3 size) {
        Node& node = World::Create("Box");
        node.SetPosition(position);
        node.Add<BoxCollider>().SetSize(size);
    }

    // A grid of 51 × 51 = 2,601 vertices, 2 units apart, and two triangles for each of its 50 × 50
    // cells, which makes 5,000.
    static void AddGround() {
        std::vector<Vec3> vertices;
        std::vector<int> triangles;
        for (int i = 0; i <= Cells; ++i) {
            for (int j = 0; j <= Cells; ++j) {
                const float x = FieldSize * (i / float(Cells) - 0.5f);
                const float z = FieldSize * (j / float(Cells) - 0.5f);
                vertices.emplace_back(x, GroundHeight(x, z), z);
                // The last row and column only close the cells before them and start none of their
                // own.
                if (i == Cells || j == Cells) continue;
                // b is the neighbour of a along x, one column of 51 vertices further. The first
                // cell has a = 0 and b = 51 and gives the triangles 0, 1, 51 and 51, 1, 52. Both
                // turn the same way, with their normals up; swapping two corners would flip one.
                const int a = i * (Cells + 1) + j, b = a + Cells + 1;
                triangles.insert(triangles.end(), {a, a + 1, b, b, a + 1, b + 1});
            }
        }
        auto mesh = std::make_unique<Mesh>();
        mesh->SetVertices(vertices);
        mesh->SetTriangles(triangles);
        World::Create("Ground").Add<MeshCollider>().SetMesh(Resources::Keep(std::move(mesh)));
    }

    // The fixed seed gives the same boxes and throws in each run, so the figures can be compared.
    // Another call of Between in the constructor would shift all that follow.
    std::mt19937 m_random{7};
    std::vector<RigidBody*> m_balls;
};

}  // namespace

int main() {
    constexpr int Throws = 200, Steps = 50;  // a second for each throw
    World world;
    Ballpark field;
    int lost = 0;
    auto step = [&] {
        field.Throw();
        const double ms = bench::Milliseconds([&] {
            // Only the steps are timed; throwing and counting lost balls happen outside.
            for (int i = 0; i < Steps; ++i) world.Frame(Time::FixedStep);
        });
        lost += field.LostBalls();
        return ms;
    };
    // With the warm-up there are 201 throws of 12 balls, the 2,412 in the line below, which must
    // change with these numbers. The factor 1000 / 50 = 20 turns the milliseconds of 50 steps into
    // microseconds for one: 5 ms become 100 µs.
    bench::Compare({{"20 ms step of 12 balls: game view", step}}, Throws, 1000.0 / Steps, "µs");
    std::printf("balls lost of 2,412: game view\t%d\tballs\n", lost);
    // Without a single contact the figures would mean nothing, so the exit code is then 1.
    return Counter::hits == 0;
}

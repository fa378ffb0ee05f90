/*
 * Moves the player's figure about the board with tweens whose end callbacks start the next step.
 * Leave and Arrive take their heights, seconds and sounds from the Ride of a vehicle and share
 * DriveOff for the way out, while Fly has figures of its own. The root node carries the doll and
 * the vehicles, so a step moves either the root with everything on it or one child alone. Call
 * init first: it stores the manager that TurnAhead needs and hides the figure.
 */
#include "game/events/boardgame/board/Piece.h"

#include <array>

#include "engine/data/Random.h"
#include "game/app/SoundCalls.h"
#include "game/events/boardgame/board/GameManager.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

COMPONENT(SugorokuGame::Piece)

}  // namespace game

namespace game::SugorokuGame {

namespace {

constexpr Vec3 ToTheRight{0, 90, 0};  // the way all vehicles go
constexpr float FarAway = 10;         // beside the board

void Play(const char* sound) {
    SoundCalls::PlaySE(sound, 1);
}

}  // namespace

/// How a vehicle comes and goes. Seconds.
struct Piece::Ride {
    float height;  // from which it comes down, and to which it goes
    float drive;
    float boardingDelay, boarding;  // the figure shrinks, or grows
    float leaveDelay, leave;
    const char* comes;
    const char* goes;

    // Both rides are built at the first call, so GetAnimationTime is asked then and not again.
    // Being static they outlive the call, which is why the sound callbacks of the tweens may hold
    // a reference to one. Whatever isn't the bus gets the figures of the flight.
    static const Ride& Of(VehicleId vehicle) {
        constexpr auto time = &SugorokuGame::GameManager::GetAnimationTime;
        static const Ride bus{0, 1, 0.5f, 0.5f, 0.3f, 1, "bus1", "bus2"};
        static const Ride flight{5,          time(2), time(1),     time(1),
                                 time(0.3f), time(2), "airplane1", "airplane2"};
        return vehicle == VehicleId::BUS ? bus : flight;
    }
};

void Piece::OnFrame() {
    constexpr int frames = 3000;
    // The chance is about 1 in 3000 for each frame: at 60 frames a second some 50 seconds pass on
    // average, and a higher frame rate makes it more frequent.
    if (Random::Range(0, frames) == 0) m_Animation->SetTrigger("IsIdleB");
}

void Piece::init(SugorokuGame::GameManager& manager) {
    m_Manager = &manager;
    const int team = SugorokuGameData::Top().userData.teamId;
    // If the manager gives no bundles, the doll keeps the textures it has. For team 5 the names
    // are met_5 and uni_5.
    if (const auto& bundles = AssetBundleManager::order()) {
        const auto dress = [&](size_t part, const std::string& name) {
            m_DollMesh->OwnMaterials().at(part)->mainTexture =
                bundles->Load<Texture>(AssetBundleId::SUGOROKU_GAME, name);
        };
        dress(0, fmt::format("met_{}", team));
        dress(3, fmt::format("uni_{}", team));
    }
    m_Bus->SetPosition(Vec3(0));
    m_Bus->SetActive(false);
    // Doll and root are switched off separately, so Show alone brings back the root but not the
    // doll. ShowPrev and ShowInFall switch on both.
    m_Doll->SetActive(false);
    Owner().SetActive(false);
    Owner().SetPosition(Vec3(0));
}

void Piece::ShowPrev(const Panel& square) {
    Owner().SetPosition(square.Owner().Position());
    m_Doll->SetActive(true);
    Show();
}

void Piece::ShowInFall(const Panel& square) {
    constexpr float height = 5;
    Vec3 place = square.Owner().Position();
    place.y = height;
    Owner().SetPosition(place);
    // The half turn is added to the present rotation, so a second one with no other turn between
    // would undo it.
    m_Doll->SetRotation(FromEuler({0, 180, 0}) * m_Doll->Rotation());
    Show();
    m_Doll->SetActive(true);
    // Only y is given: x and z stay those of the square while the piece drops 5 units in half a
    // second.
    Tween::Move(*this, {.y = 0}, {.seconds = 0.5f, .easing = Easing::Linear});
}

// On the board

void Piece::Move(Panel& square) {
    square.OnPieceAnimation();
    const Vec3 place = square.Owner().Position();
    // The doll must turn while the piece still stands on the old square, as the direction comes
    // from the way between the two.
    m_Doll->LookAt(place);
    // The hop ends 0.45 seconds after the call, 0.15 of waiting and 0.3 of moving. The sound waits
    // with the movement, the jump animation doesn't.
    Tween::Move(*this, place,
                {.seconds = 0.3f, .delay = 0.15f, .easing = Easing::Linear, .onStart = [] {
                     Play("character2");
                 }});
    m_Animation->Play("jump");
}

void Piece::StopAction() {
    StartRoutine(TurnAhead());
}

/// It faces the player and is glad. On the last square of a view it stays so.
Routine Piece::TurnAhead() {
    const Vec3 angles = m_Doll->Euler();
    m_Doll->SetEuler({angles.x, 180, angles.z});
    m_Animation->Play("happy");
    co_await Seconds(2);
    // Stage and squares are read after the pause, so they are those of that moment. With no square
    // ahead the doll keeps facing 180 degrees.
    const SugorokuGame::PanelManager& squares = *m_Manager->PanelManager();
    const auto& view = squares.GetAllPanels(m_Manager->NowStage());
    if (view.empty() || view.back()->IsHere()) co_return;
    const auto ahead = squares.GetPanelsForward(m_Manager->NowStage());
    if (ahead && !ahead->empty()) m_Doll->LookAt(ahead->front()->Owner().Position());
}

// Travelling

const Need<Node>& Piece::Vehicle(VehicleId vehicle) const {
    if (vehicle == VehicleId::BUS) return m_Bus;
    return vehicle == VehicleId::SPACESHUTTLE ? m_Spaceshuttle : m_Airplane;
}

/// Away to the right, the piece with its vehicle or that alone.
void Piece::DriveOff(VehicleId vehicle, TweenTarget what, std::function<void()> onEnd) {
    const Ride& ride = Ride::Of(vehicle);
    // A height of 0 means a ride on the ground, which leaves y as it is; a flight climbs to its 5.
    // FarAway is a place on the x axis here, not a distance to cover.
    const float height = ride.height > 0 ? ride.height : Axes::Same;
    Tween::Move(what, {.x = FarAway, .y = height},
                {.seconds = ride.leave,
                 .delay = ride.leaveDelay,
                 .easing = Easing::CubicIn,
                 .onStart = [&ride] { Play(ride.goes); },
                 .onComplete = std::move(onEnd)});
}

// Two tweens run side by side: the vehicle comes up to the doll while the doll shrinks. For the
// bus both end after 1 second, as 0.5 of delay and 0.5 of boarding equal its drive. Then goOff
// moves the whole piece to x = 10, where it stays until it is placed anew.
void Piece::Leave(VehicleId vehicle) {
    const Ride& ride = Ride::Of(vehicle);
    const Ref<Node> carrier = Vehicle(vehicle);
    m_Doll->SetEuler(ToTheRight);
    carrier->SetEuler(ToTheRight);
    carrier->SetLocalPosition({-FarAway, ride.height, 0});
    carrier->SetActive(true);
    const auto goOff = [this, vehicle, carrier] {
        carrier->SetLocalPosition(Vec3(0));
        DriveOff(vehicle, *this, Bind(this, [this, carrier] {
                     m_Doll->SetActive(true);
                     carrier->SetActive(false);
                 }));
    };
    Tween::Move(carrier, {.x = 0, .y = 0},
                {.seconds = ride.drive,
                 .easing = Easing::CubicOut,
                 .local = true,
                 .onStart = [&ride] { Play(ride.comes); },
                 .onComplete = Bind(this, goOff)});
    const auto onBoard = [this] {
        // The doll gets its full size back once it is hidden; otherwise its next showing would
        // start from a doll of no size.
        m_Doll->SetActive(false);
        m_Doll->SetLocalScale(Vec3(1));
    };
    Tween::Scale(m_Doll, Vec3(0),
                 {.seconds = ride.boarding,
                  .delay = ride.boardingDelay,
                  .easing = Easing::Linear,
                  .onComplete = Bind(this, onBoard)});
}

void Piece::Arrive(VehicleId vehicle, const Panel& square) {
    const Ride& ride = Ride::Of(vehicle);
    const Ref<Node> carrier = Vehicle(vehicle);
    const Vec3 place = square.Owner().Position();
    // The root starts at x = -10 in the row of the square, with the vehicle at its centre, and the
    // tween below brings both to the square at y = 0.
    Owner().SetPosition({-FarAway, ride.height, place.z});
    m_Doll->SetLocalScale(Vec3(0.5f));
    m_Doll->SetEuler(ToTheRight);
    carrier->SetEuler(ToTheRight);
    carrier->SetLocalPosition(Vec3(0));
    carrier->SetActive(true);
    m_Doll->SetActive(vehicle == VehicleId::BUS);  // one sees it through the windows
    Show();
    const auto getOff = [this, vehicle, carrier, &ride] {
        m_Doll->SetActive(true);
        // Here the vehicle leaves alone and the piece stays on its square. That shifts the
        // vehicle's local position, so it goes back to zero afterwards.
        DriveOff(vehicle, carrier, [carrier] {
            carrier->SetActive(false);
            carrier->SetLocalPosition(Vec3(0));
        });
        const auto cheer = [this] {
            Play("character1");
            m_Animation->Play("happy");
        };
        // The doll grows from half size to full. The cheer hangs on the start of this tween and so
        // waits for boardingDelay: half a second after the bus has stopped.
        Tween::Scale(m_Doll, Vec3(1),
                     {.seconds = ride.boarding,
                      .delay = ride.boardingDelay,
                      .easing = Easing::CubicOut,
                      .onStart = Bind(this, cheer)});
    };
    Tween::Move(*this, {.x = place.x, .y = 0},
                {.seconds = ride.drive,
                 .easing = Easing::CubicOut,
                 .onStart = [&ride] { Play(ride.comes); },
                 .onComplete = Bind(this, getOff)});
}

// The height goes into the vehicle's local y while the root stays at y = 0. It has to agree with
// SugorokuCamera::SetFlightCameraHeight, 100 for the airplane and 50 for the shuttle, or the two
// miss each other. The vehicle takes 2 seconds to x = 0 and rests for 0.5, the root drifts back to
// x = -2 in 1.5, then rushes to x = 20, where land swaps vehicle for doll.
void Piece::Fly(VehicleId vehicle, float height) {
    const Ref<Node> carrier = Vehicle(vehicle);
    m_Doll->SetActive(false);
    Owner().SetPosition(Vec3(0));
    carrier->SetEuler(ToTheRight);
    carrier->SetLocalPosition({-FarAway, height, 0});
    carrier->SetActive(true);
    const auto land = [this, carrier] {
        m_Doll->SetActive(true);
        carrier->SetActive(false);
    };
    const auto speedUp = [this, land] {
        Tween::Move(*this, {.x = 2 * FarAway},
                    {.easing = Easing::Linear, .onComplete = Bind(this, land)});
    };
    const auto fallBack = [this, speedUp] {
        Tween::Move(*this, {.x = -2},
                    {.seconds = 1.5f,
                     .delay = 0.5f,
                     .easing = Easing::CubicOut,
                     .onComplete = Bind(this, speedUp)});
    };
    Tween::Move(carrier, {.x = 0},
                {.seconds = 2,
                 .easing = Easing::CubicOut,
                 .local = true,
                 .onStart = [] { Play("airplane3"); },
                 .onComplete = Bind(this, fallBack)});
}

}  // namespace game::SugorokuGame

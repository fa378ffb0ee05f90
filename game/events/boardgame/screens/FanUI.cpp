/*
 * Plays the short scene for newly won fans. Show puts everything back to its start and runs two
 * routines side by side: one moves the house, the crowd and the flying fans on a timetable, the
 * other swaps the crowd's two pictures. They share only the crowd's position, which tells the
 * second when to stop. The flying fans are pooled copies, used again in the next show.
 */
#include "game/events/boardgame/screens/FanUI.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "game/app/SoundCalls.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(SugorokuGame::FanUI)

}  // namespace game

namespace game::SugorokuGame {

namespace {

constexpr float HouseBelow = -284, HouseUp = -127;
constexpr float CrowdStart = 860, CrowdEnd = -500;
constexpr Vec3 Count{8, -168, 0};  // where new fans fly to

struct Crowd {
    const char* sprite;
    const char* sound;

    static Crowd Of(int gain) {
        // The limits belong to the smaller crowd: 6 still gives the first, 25 the second, 39 the
        // third and 40 the fourth.
        if (gain <= 6) return {"fan_1_", "2"};
        if (gain <= 25) return {"fan_2_", "62"};
        return gain < 40 ? Crowd{"fan_3_", "61"} : Crowd{"fan_4_", "60"};
    }
};

Tween::Options Within(float seconds, Easing easing) {
    return {.seconds = seconds, .easing = easing, .local = true};
}

// The axis is a pointer to a member, so one function sets x or y and leaves the other two as they
// are.
void Place(Node& node, float Vec3::*axis, float value) {
    Vec3 place = node.LocalPosition();
    place.*axis = value;
    node.SetLocalPosition(place);
}

}  // namespace

void FanUI::OnDisable() {
    // The tweens must stop first, or they would move the nodes away again from the places set
    // below.
    for (Node* const node : {&m_House->Owner(), &m_Fans->Owner()}) Tween::Stop(*node);
    m_House->Owner().SetLocalScale(Vec3(1));
    Place(m_House->Owner(), &Vec3::y, HouseBelow);
    Place(m_Fans->Owner(), &Vec3::x, CrowdStart);
}

void FanUI::Show(int gain) {
    Hide();  // a show that still runs begins anew
    if (const auto root = GetUIRoot(Owner())) {
        // The left edge depends on the screen's shape, so it is taken anew for each show.
        Place(m_House->Owner(), &Vec3::x, -root->HalfWidth());
    }
    Owner().SetActive(true);
    StartRoutine(PlayHouse(gain));
    StartRoutine(PlayCrowd(Crowd::Of(gain).sprite));
}

Routine FanUI::PlayHouse(int gain) {
    Node& house = m_House->Owner();
    Tween::Move(house, {.y = HouseUp}, Within(0.5f, Easing::QuadOut));
    co_await Seconds(0.5f);
    Tween::Options run = Within(1.5f, Easing::Linear);
    // Played when the run starts, so the sound goes with the crowd and not with the rising house.
    run.onStart = [gain] { SoundCalls::PlaySE(Crowd::Of(gain).sound, 1); };
    Tween::Move(m_Fans, {.x = CrowdEnd}, run);
    Tween::PunchScale(house, {1.05f, 1.05f, 0}, {.seconds = 1, .delay = 0.8f});
    // One fan flies for every ten won, but at least 1 and at most 10: a gain of 6 gives 1, 57
    // gives 5 and 250 gives 10.
    for (int i = 0; i < std::clamp(gain / 10, 1, 10); ++i) Launch(i);
    // Long enough for the last of ten fans: number 9 waits 1.4 seconds and flies for 1, which
    // makes 2.4.
    co_await Seconds(2.5f);
    const auto sink = Tween::Move(house, {.y = HouseBelow}, Within(0.5f, Easing::QuadOut));
    co_await sink;
    Hide();
}

Routine FanUI::PlayCrowd(std::string sprite) {
    // Ends when the tween in PlayHouse has brought the crowd to CrowdEnd. Until then the picture
    // changes ten times a second.
    for (int frame = 0; m_Fans->Owner().LocalPosition().x > CrowdEnd; ++frame) {
        m_Fans->SetSprite(sprite + (frame % 2 == 0 ? "1" : "2"));
        m_Fans->SizeToSprite();
        co_await Seconds(0.1f);
    }
}

void FanUI::Launch(int number) {
    constexpr Vec3 door{80, 75, 0};
    Node& fan = TakeCopy(m_ParticlePool, number, *m_FanParticle, Owner());
    fan.SetActive(false);
    fan.SetLocalPosition(m_House->Owner().LocalPosition() + door);
    // A pooled copy may still have a flight from the show before, whose end would hide it in the
    // middle of the new one.
    Tween::Stop(fan);
    Tween::Options flight = Within(1, Easing::CubicInOut);
    flight.delay = 0.5f + 0.1f * static_cast<float>(number);
    flight.onStart = [&fan] { fan.SetActive(true); };
    flight.onComplete = [&fan] { fan.SetActive(false); };
    Tween::Move(fan, Count, flight);
}

}  // namespace game::SugorokuGame

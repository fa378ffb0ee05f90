#pragma once

#include "engine/graphics/Renderer.h"
#include "engine/motion/Animator.h"
#include "engine/motion/Tween.h"
#include "game/events/boardgame/SugorokuGameData.h"

namespace game::SugorokuGame {

class GameManager;
class Panel;

/// The player's figure in the colours of his club, with the vehicles in which it travels. All
/// motions return at once; the board waits for them.
class Piece : public Component {
public:
    void OnFrame() override;  // it fidgets now and then

    void init(SugorokuGame::GameManager& manager);
    void Show() { Owner().SetActive(true); }
    void Hide() { Owner().SetActive(false); }
    void ShowPrev(const Panel& square);
    void ShowInFall(const Panel& square);

    void Move(Panel& square);  // a hop
    void StopAction();

    // To the next view or stage, and from the last one

    void ShowInBus(const Panel& square) { Arrive(VehicleId::BUS, square); }
    void HideInBus() { Leave(VehicleId::BUS); }
    void ShowInAirplane(const Panel& square) { Arrive(VehicleId::AIRPLAIN, square); }
    void HideInAirplane() { Leave(VehicleId::AIRPLAIN); }
    void ShowInSpaceshuttle(const Panel& square) { Arrive(VehicleId::SPACESHUTTLE, square); }
    void HideInSpaceshuttle() { Leave(VehicleId::SPACESHUTTLE); }

    // High above the map, where the camera's flight view is

    void FlightAnimation() { Fly(VehicleId::AIRPLAIN, 100); }
    void FlightSpaceshuttleAnimation() { Fly(VehicleId::SPACESHUTTLE, 50); }

    Vec3 GetDollForward() const { return m_Doll->Forward(); }

    FIELDS(m_Doll, m_DollMesh, m_Animation, m_Bus, m_Airplane, m_Spaceshuttle)

private:
    struct Ride;

    const Need<Node>& Vehicle(VehicleId vehicle) const;
    void Arrive(VehicleId vehicle, const Panel& square);
    void Leave(VehicleId vehicle);
    void DriveOff(VehicleId vehicle, TweenTarget what, std::function<void()> onEnd);
    void Fly(VehicleId vehicle, float height);
    Routine TurnAhead();

    Ref<SugorokuGame::GameManager> m_Manager;
    Need<Node> m_Doll;
    Need<Renderer> m_DollMesh;  // its materials 0 and 3 are the helmet and the uniform
    Need<Animator> m_Animation;
    Need<Node> m_Bus, m_Airplane, m_Spaceshuttle;
};

}  // namespace game::SugorokuGame

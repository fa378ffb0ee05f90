#pragma once

#include <functional>
#include <vector>

#include "engine/graphics/Camera.h"
#include "game/events/boardgame/SugorokuGameData.h"
#include "toolkit/Widget.h"

namespace game::SugorokuGame {

class GameManager;

/// The camera of the board: over a whole view of squares, behind the piece, close to it, and high
/// up where vehicles fly between stages.
class SugorokuCamera : public Component {
public:
    /// CHANGING: on the way from one to another.
    INNER_ENUM(State, CHANGING = 0, ALL_VIEW, MOVEING, FORCUS, FLIGHT)
    static constexpr float FadeSeconds = 0.25f;

    /// From where one sees all of some squares.
    struct AllView {
        /// `margin` around their middles. Bonus stages are seen from low down.
        static AllView Of(const std::vector<Vec3>& squares, float margin, float height,
                          float centreHeight);
        float AngleX() const;  // degrees, downwards

        Vec3 position{0}, centre{0};
        float fieldOfView = 60;
    };

    void OnWake() override { m_background = Get<Camera>()->background; }
    void OnFixed() override;

    /// Over a page of the present stage, at once or by a short flight.
    void init(SugorokuGame::GameManager& manager, int stageNum, bool isTween);
    /// Over the stage that was left.
    void PrevInit(SugorokuGame::GameManager& manager);
    void ChangeView(State view, std::function<void()> callback);
    void SetFlightCameraHeight(VehicleId vehicle);

    // The curtain before the board

    void FadeOut(float seconds, std::function<void()> callback) { Fade(0, 1, seconds, callback); }
    void FadeIn(float seconds, std::function<void()> callback) { Fade(1, 0, seconds, callback); }

    FIELDS(m_InGameFade)

private:
    struct Look {
        Vec3 position;
        float angleX;
    };
    Look LookAt(State view) const;
    Vec3 BehindPiece() const;
    void SetAngleX(float degrees);
    void SetAllView();
    void Travel(State view, std::function<void()> callback);
    void Fade(float from, float to, float seconds, std::function<void()> callback);

    Need<Widget> m_InGameFade;
    State m_CurrentState = State::CHANGING;
    Ref<SugorokuGame::GameManager> m_Manager;
    AllView m_AllView;
    float m_raiseAll = 0;  // degrees by which it looks lower than to the middle
    Colour m_background;   // behind the board
    float m_flightCameraHeight = 100;
    Colour m_flightCameraBg = Colour::Clear;
};

}  // namespace game::SugorokuGame

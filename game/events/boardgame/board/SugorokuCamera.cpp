/*
 * Places the camera for each state of the board. LookAt turns a state into a position and an
 * angle; OnFixed applies them while the camera follows, and Travel tweens towards them when the
 * state changes. CHANGING keeps OnFixed out until the tweens have arrived or the curtain has
 * closed, and only then is the new state set. Run init or PrevInit first, since they supply the
 * manager and the view of all squares.
 */
#include "game/events/boardgame/board/SugorokuCamera.h"

#include <algorithm>
#include <cmath>

#include "engine/motion/Tween.h"
#include "game/events/boardgame/SugorokuGameUtil.h"
#include "game/events/boardgame/board/GameManager.h"

namespace game {

COMPONENT(SugorokuGame::SugorokuCamera)

}  // namespace game

namespace game::SugorokuGame {

namespace {

std::vector<Vec3> PlacesOf(const SugorokuGame::PanelManager::Squares& squares) {
    std::vector<Vec3> places;
    for (const auto& square : squares) places.push_back(square->Owner().Position());
    return places;
}

bool IsNormalMap() {
    return SugorokuGameUtil::IsNormalMap(SugorokuGameData::Top().stage.stageId);
}

// The screens cover the lower part of the picture: what matters stands above its middle.

constexpr float Raise = 11, RaiseFlight = 5;  // degrees

float RaiseAll(const TopStage& stage) {
    return SugorokuGameUtil::IsNormalMap(stage.stageId) ? 6 : Raise;
}

}  // namespace

// Over the squares

SugorokuCamera::AllView SugorokuCamera::AllView::Of(const std::vector<Vec3>& squares, float margin,
                                                    float height, float centreHeight) {
    constexpr float distance = 6, wide = 5;
    // With no squares it looks at the origin, and the field of view stays at its default of 60.
    if (squares.empty()) return {{0, height, -distance}, {0, centreHeight, 0}};
    Vec3 low = squares.front(), high = low;
    for (const Vec3& square : squares) {
        low = glm::min(low, square);
        high = glm::max(high, square);
    }
    const Vec3 middle = (low + high) * 0.5f;
    // The margin affects only this choice, not the position. With a margin of 0.5, squares from x
    // = 0 to 4 make exactly 5 and get 50 degrees; squares from 0 to 4.5 make 5.5 and get 60.
    const bool isWide = high.x - low.x + 2 * margin > wide;
    return {{middle.x, height, middle.z - distance},
            {middle.x, centreHeight, middle.z},
            isWide ? 60.0f : 50.0f};
}

// Positive is downwards. From height 3.8 to a centre at 0, 6 units ahead, it gives about 32
// degrees; from 2 to a centre at 1 about 9.5.
float SugorokuCamera::AllView::AngleX() const {
    const Vec3 way = centre - position;
    return glm::degrees(std::atan2(-way.y, way.z));
}

void SugorokuCamera::init(SugorokuGame::GameManager& manager, int stageNum, bool isTween) {
    m_Manager = &manager;
    const auto places = PlacesOf(manager.PanelManager()->GetAllPanels(stageNum));
    const bool isNormal = IsNormalMap();
    m_AllView = AllView::Of(places, 0.5f, isNormal ? 3.8f : 2.0f, isNormal ? 0.0f : 1.0f);
    // This and m_AllView must be set before the view changes, because LookAt reads both for
    // ALL_VIEW.
    m_raiseAll = RaiseAll(SugorokuGameData::Top().stage);
    if (isTween) {
        ChangeView(State::ALL_VIEW, nullptr);
    } else {
        SetAllView();
    }
}

void SugorokuCamera::PrevInit(SugorokuGame::GameManager& manager) {
    m_Manager = &manager;
    const auto places = PlacesOf(manager.PanelManager()->GetPrevPanels());
    m_AllView = AllView::Of(places, 0, IsNormalMap() ? 3.8f : 3.0f, 0);
    m_raiseAll = RaiseAll(SugorokuGameData::Top().result.prevStage);
    SetAllView();
}

void SugorokuCamera::SetAllView() {
    // Tweens still running would pull the camera away from the values set below. Travel also ends
    // here, so the exact values replace the last tweened ones, and the board's own background
    // returns after a flight.
    Tween::Stop(*this);
    m_CurrentState = State::ALL_VIEW;
    const Look look = LookAt(m_CurrentState);
    Owner().SetPosition(look.position);
    SetAngleX(look.angleX);
    const Ref<Camera> camera = Get<Camera>();
    camera->fieldOfView = m_AllView.fieldOfView;
    camera->background = m_background;
}

// Following

void SugorokuCamera::SetAngleX(float degrees) {
    const Vec3 angles = Owner().Euler();
    Owner().SetEuler({degrees, angles.y, angles.z});
}

Vec3 SugorokuCamera::BehindPiece() const {
    const auto& piece = m_Manager->Piece();
    const Vec3 place = piece->Owner().Position();
    const float aside = piece->GetDollForward().x > 0 ? 0.55f : -0.55f;
    // The camera shifts to the side the doll faces, within x from 0.5 to 3. For a piece at x = 0
    // that gives 0.55 when it faces right, and -0.55 becomes 0.5 when it doesn't.
    return {std::clamp(place.x + aside, 0.5f, 3.0f), 1.7f, place.z - 4};
}

SugorokuCamera::Look SugorokuCamera::LookAt(State view) const {
    if (view == State::MOVEING) return {BehindPiece(), 8 + Raise};
    if (view == State::FLIGHT) return {{0, m_flightCameraHeight, -5}, RaiseFlight};
    if (view == State::ALL_VIEW) return {m_AllView.position, m_AllView.AngleX() + m_raiseAll};
    constexpr float further = 1.6f;  // for the same reason: the figure and the sign over it
    const Vec3 piece = m_Manager->Piece()->Owner().Position();
    return {{piece.x, 2, piece.z - 2.6f - further}, 20};
}

void SugorokuCamera::OnFixed() {
    constexpr float speed = 3, near = 0.1f;
    // ALL_VIEW stands still and CHANGING belongs to the tweens. As CHANGING is also the first
    // state, nothing here touches the manager before a view is chosen.
    if (m_CurrentState == State::CHANGING || m_CurrentState == State::ALL_VIEW) return;
    const Look look = LookAt(m_CurrentState);
    if (m_CurrentState == State::MOVEING) {
        const Vec3 way = look.position - Owner().Position();
        const float rest = glm::length(way);
        // The step is cut to the remaining way, so the camera can't overshoot. Within 0.1 it
        // rests, which also keeps the division by the length away from zero.
        const float step = std::min(speed * Time::FixedStep, rest);
        if (rest > near) Owner().SetPosition(Owner().Position() + way * (step / rest));
    } else {
        Owner().SetPosition(look.position);
    }
    SetAngleX(look.angleX);
}

// Changing

void SugorokuCamera::ChangeView(State view, std::function<void()> callback) {
    m_CurrentState = State::CHANGING;
    // Asking for CHANGING just freezes the camera where it is; the callback isn't called.
    if (view == State::CHANGING) return;
    if (view != State::FLIGHT) return Travel(view, std::move(callback));
    // The jump to the flight happens behind the closed curtain: from this state on, OnFixed puts
    // the camera at its height. Call SetFlightCameraHeight beforehand, as height and background
    // come from there. The callback runs when the curtain is open again.
    const auto onDark = [this, callback = std::move(callback)] {
        m_CurrentState = State::FLIGHT;
        Get<Camera>()->background = m_flightCameraBg;
        FadeIn(FadeSeconds, callback);
    };
    FadeOut(FadeSeconds, Bind(this, onDark));
}

void SugorokuCamera::Travel(State view, std::function<void()> callback) {
    const Tween::Options steadily{.seconds = 0.3f, .easing = Easing::Linear};
    // The goal is fixed here. If the piece moves during the 0.3 seconds, OnFixed makes up for it
    // afterwards.
    const Look look = LookAt(view);
    Tween::Stop(*this);
    Tween::Value(
        *this, Owner().Euler().x, look.angleX, [this](float x) { SetAngleX(x); }, steadily);
    if (view == State::ALL_VIEW) {
        const Ref<Camera> camera = Get<Camera>();
        Tween::Value(
            *this, camera->fieldOfView, m_AllView.fieldOfView,
            [camera](float degrees) { camera->fieldOfView = degrees; }, steadily);
    }
    Tween::Options last = steadily;
    // All tweens last equally long, so only the one for the position reports the end. The state is
    // set before the callback, which may therefore ask for another change. The callback may be
    // empty, as it is from init.
    last.onComplete = Bind(this, [this, view, callback = std::move(callback)] {
        m_CurrentState = view;
        if (view == State::ALL_VIEW) SetAllView();
        if (callback) callback();
    });
    Tween::Move(*this, look.position, last);
}

void SugorokuCamera::SetFlightCameraHeight(VehicleId vehicle) {
    const bool isSpace = vehicle == VehicleId::SPACESHUTTLE;
    m_flightCameraHeight = isSpace ? 50 : 100;
    m_flightCameraBg = isSpace ? Colour{0, 0x1E / 255.0f, 0x4D / 255.0f, 1}
                               : Colour{0x31 / 255.0f, 0x4D / 255.0f, 0x79 / 255.0f, 1};
}

void SugorokuCamera::Fade(float from, float to, float seconds, std::function<void()> callback) {
    // The tween runs on the curtain and not on the camera, so stopping the camera's tweens leaves
    // a fade alone.
    const Ref<Widget> curtain = m_InGameFade;
    Tween::Value(curtain, from, to, [curtain](float alpha) { curtain->SetAlpha(alpha); },
                 {.seconds = seconds, .easing = Easing::Linear, .onComplete = std::move(callback)});
}

}  // namespace game::SugorokuGame

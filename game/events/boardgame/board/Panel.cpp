/*
 * Moves one square and its pop-up copy, and keeps whether the piece is on it. A stop raises the
 * copy, waits, runs the inherited PanelAction with the event from the records and then lowers the
 * copy again. Init has to come before all this, as it links the square to its manager, through
 * which the scene is reached.
 */
#include "game/events/boardgame/board/Panel.h"

#include "engine/motion/Tween.h"
#include "game/app/Debug.h"
#include "game/app/SoundCalls.h"
#include "game/events/boardgame/board/GameManager.h"
#include "game/events/boardgame/board/PanelManager.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

COMPONENT(SugorokuGame::Panel)

}  // namespace game

namespace game::SugorokuGame {

MainScene& Panel::Scene() const {
    return m_PanelManager->GameManager().MainScene();
}

void Panel::Init(int id, int spriteId, SugorokuGame::PanelManager& owner, bool isHere) {
    Owner().SetActive(false);
    m_Id = id;
    m_SpriteId = spriteId;
    m_PanelManager = &owner;
    m_IsHere = isHere;
    if (const auto& bundles = AssetBundleManager::order()) {
        // One texture serves both the tile and its copy. Without bundles both keep the one they
        // have.
        const auto texture =
            bundles->Load<Texture>(AssetBundleId::SUGOROKU_GAME, std::to_string(spriteId));
        Get<Renderer>()->OwnMaterial()->mainTexture = texture;
        m_PopPanel->Get<Renderer>()->OwnMaterial()->mainTexture = texture;
    }
    PutPopPanelAway();
}

void Panel::PutPopPanelAway() {
    // Stopped first, or a running tween would move the copy out of the rest pose set below.
    Tween::Stop(m_PopPanel);
    m_PopPanel->SetActive(false);
    m_PopPanel->SetLocalPosition(Vec3(0));
    m_PopPanel->SetLocalRotation(Quat(1, 0, 0, 0));
    m_PopPanel->SetLocalScale(Vec3(1));
}

void Panel::Show() {
    Owner().SetActive(true);
    // A move still running from Hide would pull the square up while this one lowers it.
    Tween::Stop(*this);
    Tween::Move(*this, {.y = 0}, {.seconds = 0.5f, .easing = Easing::Linear});
}

void Panel::Hide() {
    // The copy goes at once, without its own animation, so it doesn't ride up with the square.
    PutPopPanelAway();
    Tween::Stop(*this);
    Tween::Move(*this, {.y = 5},
                {.seconds = 0.5f, .easing = Easing::Linear, .onComplete = Bind(this, [this] {
                                                                Owner().SetActive(false);
                                                            })});
}

// The piece comes and goes

void Panel::Dip(float delay, std::function<void()> onStart) {
    // Sinking takes 0.1 seconds and rising 0.25, so a dip without delay is over after 0.35. The
    // rise is chained to the end of the sinking, as both move y.
    const auto rise = [this] {
        Tween::Move(*this, {.y = 0}, {.seconds = 0.25f, .easing = Easing::BackInOut});
    };
    Tween::Move(*this, {.y = -0.05f},
                {.seconds = 0.1f,
                 .delay = delay,
                 .easing = Easing::Linear,
                 .onStart = std::move(onStart),
                 .onComplete = Bind(this, rise)});
}

void Panel::OnPieceAnimation() {
    constexpr float untilItLands = 0.4f;
    // The sound is handed over as the start callback and so belongs to the dip, not to this call.
    Dip(untilItLands, [] { SoundCalls::PlaySE("square3", 1); });
}

void Panel::LeavePieceAction() {
    m_IsHere = false;
    Dip(0, nullptr);
}

Routine Panel::StopPieceAction() {
    m_IsHere = true;
    ShowPopPanelAnimation();
    // The copy needs 1 second to rise and turn, so it stands still for about 1.5 before the first
    // dialog.
    co_await Seconds(2.5f);
    TopData& top = SugorokuGameData::Top();
    Debug::Log("PrevStage:{}", top.result.prevStage.stageId);
    Debug::Log("NowStage:{}", top.stage.stageId);
    // Doesn't come back when the scene is left for a match or a game; the copy then stays raised.
    co_await PanelAction(top.rouletteData.panelEvent, static_cast<VehicleId>(top.vehicleType));
    HidePopPanelAnimation();
}

void Panel::ShowPopPanelAnimation() {
    // That is 2070 degrees: five full turns and three quarters of another.
    constexpr float somersaults = 5 * 360 + 270;  // and it faces the viewer
    m_PopPanel->SetActive(true);
    Tween::Move(m_PopPanel, {.y = 1.5f}, {.seconds = 1, .easing = Easing::QuadOut});
    Tween::Rotate(m_PopPanel, {.x = somersaults}, {.seconds = 1, .easing = Easing::QuadOut});
    Tween::Scale(m_PopPanel, Vec3(0.8f), {.seconds = 0.5f, .easing = Easing::QuadOut});
}

void Panel::HidePopPanelAnimation() {
    m_PopPanel->SetActive(true);
    Tween::Move(m_PopPanel, {.y = 0}, {.seconds = 1, .easing = Easing::QuadOut});
    // Shrinks in half the time that the way down takes, so the copy is turned off while the move
    // still has half a second to go.
    Tween::Scale(m_PopPanel, Vec3(0),
                 {.seconds = 0.5f, .easing = Easing::QuadOut, .onComplete = Bind(this, [this] {
                                                                  m_PopPanel->SetActive(false);
                                                              })});
}

}  // namespace game::SugorokuGame

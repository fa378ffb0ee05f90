/*
 * Puts a sky's picture on the "sky" node, sets the lights to suit it and stops the sky's
 * animation. ShowGlobe runs these steps once; a missing node is logged and its step skipped, yet
 * the sky still counts as shown.
 */
#include "game/play/stadium/GlobeController.h"

#include "engine/graphics/MeshRenderer.h"
#include "engine/motion/Animator.h"
#include "game/app/Debug.h"
#include "game/play/stadium/LightController.h"
#include "game/play/stadium/StadiumController.h"

namespace game {

COMPONENT(GlobeController)

void GlobeController::ShowGlobe(GlobeId globeId) {
    if (isShownGlobe) return;
    SetTexture(globeId);
    SetLight(globeId);
    StopRotation();
    isShownGlobe = true;
}

void GlobeController::SetTexture(GlobeId globeId) {
    // The enum's name completes the path: DayClear loads "Shader/Globe/DayClear".
    SetTexture(Resources::Load<Texture>(GlobeShaderPath + ToText(globeId)));
}

void GlobeController::SetTexture(const Ref<Texture>& skyTexture) {
    const Ref<Node> sky = Owner().Find("sky");
    if (!sky) return Debug::LogError("skyTransform is null");
    const auto renderer = sky->Get<MeshRenderer>();
    if (!renderer) return Debug::LogError("skyRenderer is null");
    // The shared material can outlive this scene's sky, which is why OnDestroy comes here with
    // null to let go of the picture.
    renderer->SharedMaterial()->mainTexture = skyTexture;
}

void GlobeController::SetLight(GlobeId globeId) {
    const Ref<Node> node = World::Find("LightController");
    if (!node) return Debug::LogError("Not found LightController");
    LightController& lights = *node->Get<LightController>();
    switch (globeId) {
        case GlobeId::DayClear:
        case GlobeId::DaySunny:
            lights.DayGameSetting(true);
            break;
        case GlobeId::DayCloudy:
            lights.DayGameSetting(false);
            break;
        case GlobeId::NightClear:
        case GlobeId::NightSunny:
        case GlobeId::NightCloudy:
        case GlobeId::Space:
            lights.NightGameSetting();
            break;
        default:
            break;
    }
    // Has to follow the switch, since DayGameSetting(true) turns the flare on.
    if (IsDome()) lights.DisableSunFlare();
}

void GlobeController::StopRotation() {
    const Ref<Node> sky = Owner().Find("sky");
    if (!sky) return Debug::LogError("skyTransform is null");
    // A sky without an animator is fine: there is nothing to stop.
    if (const auto animator = sky->Get<Animator>()) animator->SetBool("IsStop", true);
}

bool GlobeController::IsDome() const {
    const Ref<Node> stadium = World::Find("StadiumController");
    // The node is checked before the static question is asked. If it is missing, the stadium
    // counts as open and the flare stays as the switch left it.
    if (stadium && stadium->Get<StadiumController>()) return StadiumController::IsDome();
    Debug::LogError("Not found : StadiumController");
    return false;
}

}  // namespace game

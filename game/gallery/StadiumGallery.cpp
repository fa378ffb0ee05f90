/*
 * Shows one stadium under one sky from one camera place, and lets buttons step through each of the
 * three. The stadium is copied from a template below the StadiumController's node, and the copy
 * before it is destroyed. Stadium and sky are shown together on a change of either, while the
 * camera and the challenge light are handled apart.
 */
#include "game/gallery/StadiumGallery.h"

#include "engine/core/SceneFile.h"
#include "engine/graphics/Camera.h"
#include "game/play/stadium/LightController.h"
#include "game/play/stadium/NighterLightController.h"
#include "game/play/stadium/StadiumController.h"

namespace game {

COMPONENT(StadiumGallery)

void StadiumGallery::OnBegin() {
    ShowStadium();
    ShowGlobe();
    ShowView();
}

void StadiumGallery::OnNextStadium() {
    constexpr int Last = static_cast<int>(StadiumType::STADIUM_TYPE_TUTORIAL);
    // Steps through 1 to Last and never gives 0. If Last were 5, 4 would lead to 5, and 5 % 5 + 1
    // back to 1.
    const int next = static_cast<int>(m_Stadium) % Last + 1;
    m_Stadium = static_cast<StadiumType>(next);
    ShowStadium();
    ShowGlobe();
}

void StadiumGallery::OnNextSky() {
    constexpr int Count = static_cast<int>(GlobeId::NUM);
    // Unlike the stadiums, skies count from 0: NUM - 1 is followed by 0.
    m_Globe = static_cast<GlobeId>((static_cast<int>(m_Globe) + 1) % Count);
    ShowGlobe();
    // Puts up the stadium anew after the sky, so that its lights are decided again. It also renews
    // the title, which ShowGlobe leaves alone.
    ShowStadium();
}

void StadiumGallery::OnNextView() {
    // Needs at least one child below m_Views, since a remainder by zero is undefined.
    m_View = (m_View + 1) % m_Views->ChildCount();
    ShowView();
}

void StadiumGallery::OnChallenge() {
    m_Challenge = !m_Challenge;
    LightController::I()->SetChallengeMode(m_Challenge);
    const auto materials = StadiumController::I()->Get<MaterialSwitcher>();
    materials->Init();
    using enum MaterialSwitcher::MaterialType;
    materials->Switch(m_Challenge ? ReceiveLite : Unlite);
}

void StadiumGallery::ShowStadium() {
    if (m_Shown) World::Destroy(m_Shown);
    const Ref<Node> original = Template::Load("Stadiums/" + ToText(m_Stadium));
    if (!original) return;
    m_Shown = &World::Copy(original, &StadiumController::I()->Owner());
    m_Shown->SetName(ToText(m_Stadium));
    m_Shown->SetSiblingIndex(0);
    // Written before the lights begin, so that whatever reads the shared model from then on finds
    // this stadium in it.
    StadiumDataModel::Shared().CurrentStadium = m_Stadium;
    StadiumDataModel::Shared().StadiumDict[StadiumType::STADIUM_TYPE_E].IsDome = true;
    // A play does this when it begins.
    if (const auto lights = m_Shown->Get<NighterLightController>()) {
        lights->OnBegin();
        lights->TurnOnLightIfNeeded();
    }
    ShowTitle();
}

void StadiumGallery::ShowGlobe() {
    const auto globe = World::FindType<GlobeController>();
    globe->SetTexture(m_Globe);
    globe->SetLight(m_Globe);
}

void StadiumGallery::ShowView() {
    const Ref<Node> view = m_Views->Child(m_View);
    Node& camera = World::Find("/GameLayer/MainCamera")->Get<Camera>()->Owner();
    camera.SetPosition(view->Position());
    camera.SetRotation(view->Rotation());
}

void StadiumGallery::ShowTitle() {
    m_Label->SetText(ToText(m_Stadium) + "\n" + ToText(m_Globe));
}

}  // namespace game

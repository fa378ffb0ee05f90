/*
 * Drives the catcher's animator and dresses him for a team. State and catch position go to the
 * animator as parameters. LoadTexture changes uniform, skin and cap through TeamPictures, then
 * looks up a protector texture by team number and puts it on the matching materials of the model.
 */
#include "game/play/players/CatcherController.h"

#include <array>

#include "engine/graphics/Renderer.h"
#include "game/app/Debug.h"
#include "game/play/players/TeamPictures.h"

namespace game {

COMPONENT(CatcherController)

namespace {

// The index is the team number. Teams start at 1, so slot 0 only fills the gap.
constexpr std::array lstProtectorName{"",
                                      "catcher_black",
                                      "catcher_darkred",
                                      "catcher_navy",
                                      "catcher_black",
                                      "catcher_black",
                                      "catcher_navy",
                                      "catcher_blue",
                                      "catcher_navy",
                                      "catcher_navy",
                                      "catcher_black",
                                      "catcher_red",
                                      "catcher_black",
                                      "catcher_navy"};

/// None for a team that has no colour.
Ref<Texture> ProtectorTexture(int teamId) {
    constexpr int Selection = 20, SelectionWears = 13;
    // Team 20 lies beyond the table and borrows slot 13, "catcher_navy". Other numbers outside 1
    // to 13 get no texture.
    if (teamId == Selection) teamId = SelectionWears;
    if (teamId < 1 || teamId >= static_cast<int>(lstProtectorName.size())) return nullptr;
    return Resources::Load<Texture>(std::string("Prefabs/catcher/Materials/") +
                                    lstProtectorName[static_cast<size_t>(teamId)]);
}

}  // namespace

void CatcherController::SetAnimState(CatcherState state) {
    m_Animator->SetInt("CatcherState", static_cast<int>(state));
}

void CatcherController::SetCatchPosition(Vec3 impactPosition) {
    m_Animator->SetFloat("Height", impactPosition.y);
    // The animator's width runs against the x axis: an impact at x = 0.3 gives -0.3.
    m_Animator->SetFloat("Width", -impactPosition.x);
}

void CatcherController::LoadTexture(int teamId, PitcherParam::RaceType skin) {
    TeamPictures::ShowUniform(m_MainSurface, "chr_uni_tiger", teamId);
    TeamPictures::ShowSkin(m_MainSurface, "chr_skin_A", ToText(skin));
    TeamPictures::ShowHelmet(m_Cap, teamId);
    Debug::LogWarning("Change Protector Material");
    const Ref<Texture> protector = ProtectorTexture(teamId);
    // The protector stays as it is, though uniform, skin and cap have already changed.
    if (!protector) return;
    for (const auto& renderer : m_CatcherModel->GetAllBelow<Renderer>(Include::Inactive)) {
        for (const auto& material : renderer->OwnMaterials()) {
            // Finds the protector by the start of its material's name, whatever follows. Only
            // texture and colour change below, so a later call for another team still finds it.
            if (!material || !material->Name().starts_with("catcher_black")) continue;
            material->mainTexture = protector;
            material->colour = Colour::White;
        }
    }
}

}  // namespace game

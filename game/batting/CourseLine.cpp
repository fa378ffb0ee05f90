/*
 * Makes obstacles see-through while they are in the trigger. Entering saves the colours of each
 * mesh in m_Painted before painting over them, and leaving puts them back and drops the entry.
 */
#include "game/batting/CourseLine.h"

#include "engine/physics/Contact.h"

namespace game {

COMPONENT(CourseLine)

void CourseLine::OnTriggerEnter(const Contact& contact) {
    constexpr Colour SeeThrough{0, 0, 1, 0.05f};
    if (contact.other.Tag() != "Obstacle") return;
    OnTriggerExit(contact);  // of several colliders on it, the last one counts
    for (const auto& renderer : contact.other.GetAllBelow<MeshRenderer>(Include::Inactive)) {
        Mesh& mesh = renderer->OwnMesh();
        m_Painted.push_back({renderer, mesh.Colours(), &contact.other});
        mesh.SetColours(std::vector<Colour>(mesh.Vertices().size(), SeeThrough));
    }
}

void CourseLine::OnTriggerExit(const Contact& contact) {
    std::erase_if(m_Painted, [&](const Painted& painted) {
        // Entries of other obstacles stay, unless their node is gone; those are cleared out here
        // too.
        if (painted.obstacle.Get() != &contact.other) return !painted.obstacle;
        if (painted.renderer) painted.renderer->OwnMesh().SetColours(painted.colours);
        return true;
    });
}

}  // namespace game

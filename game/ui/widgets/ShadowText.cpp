/*
 * Keeps the shadow as a child node that is found by its name, so making, placing and writing it
 * share no other state.
 */
#include "game/ui/widgets/ShadowText.h"

#include "game/app/Debug.h"

namespace game {

COMPONENT(ShadowText)

void ShadowText::MakeShadowIfNoShadow() {
    if (HasShadow()) return;
    if (!Get<Text3D>()) {
        Debug::LogError("TextMesh is required in order to use ShadowText.");
        return;
    }
    auto copy = World::CopyOutside(Owner());
    copy->SetName(ChildShadowName);
    // The copy becomes a child of its original and takes on that one's rotation and scale, so its
    // own must be neutral or they would count twice.
    copy->SetLocalRotation({1, 0, 0, 0});
    copy->SetLocalScale(Vec3(1));
    copy->Get<Text3D>()->colour = Colour::Black;
    copy->Get<ShadowText>()->SetEnabled(false);
    Node& shadow = Owner().Adopt(std::move(copy));
    World::Destroy(shadow.Get<ShadowText>());
    SetShadowPosition();
}

void ShadowText::SetShadowPosition() {
    if (const auto shadow = Owner().Find(ChildShadowName)) {
        // The offset counts downwards and y upwards, hence the minus: 2 and 2 give (2, -2, 5).
        shadow->SetLocalPosition({m_ShadowOffsetX, -m_ShadowOffsetY, ShadowOffsetZ});
    }
}

void ShadowText::SetText(const std::string& text) {
    if (const auto own = Get<Text3D>()) own->text = text;
    const auto shadow = Owner().Find(ChildShadowName);
    if (const auto copy = shadow ? shadow->Get<Text3D>() : nullptr) copy->text = text;
}

}  // namespace game

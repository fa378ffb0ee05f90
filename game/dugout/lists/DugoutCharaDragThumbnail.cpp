/*
 * Shows a borrowed card picture at the pointer during a drag, by turning screen pixels into a
 * place under the UI root, and hides it and lets go of the texture afterwards.
 */
#include "game/dugout/lists/DugoutCharaDragThumbnail.h"

#include "engine/graphics/Screen.h"
#include "engine/input/Input.h"
#include "game/app/Debug.h"

namespace game {

COMPONENT(DugoutCharaDragThumbnail)

void DugoutCharaDragThumbnail::SetTexture(const Ref<Texture>& texture) {
    if (!texture) {
        Debug::Log("DugoutCharaDragThumbnail.SetTexture : texture is error");
        return;
    }
    SetLocalPositionFromMousePoint();
    m_Thumbnail->SetTexture(texture);
    m_Thumbnail->Owner().SetActive(true);
}

void DugoutCharaDragThumbnail::UnSetTexture() {
    m_Thumbnail->SetTexture(nullptr);
    m_Thumbnail->Owner().SetActive(false);
}

void DugoutCharaDragThumbnail::SetLocalPositionFromMousePoint() {
    SetLocalPositionFromMousePoint(World::Get<Input>().PointerPosition());
}

void DugoutCharaDragThumbnail::SetLocalPositionFromMousePoint(Vec2 point) {
    const Ref<UiRoot> root = UiRoot::Of(Owner());
    if (!root) return;
    // Places count from the middle of the screen: at 1920 by 1080 with 2 pixels per unit, the
    // point (1160, 540) becomes (100, 0).
    const Vec2 middle(float(Screen::Width()) / 2, float(Screen::Height()) / 2);
    const Vec2 place = (point - middle) / root->PixelsPerUnit();
    m_Thumbnail->Owner().SetPosition(root->Owner().ToWorld(Vec3(place, 0)));
}

}  // namespace game

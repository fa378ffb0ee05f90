/*
 * Enters the camera in the world's picker when enabled and takes it out when disabled.
 */
#include "toolkit/UiCamera.h"

#include "engine/core/ClassInfo.h"
#include "toolkit/Picker.h"

namespace toolkit {

COMPONENT(UiCamera)

void UiCamera::OnEnable() {
    World::Get<Picker>().Add(*this);
}

void UiCamera::OnDisable() {
    World::Get<Picker>().Remove(*this);
}

}  // namespace toolkit

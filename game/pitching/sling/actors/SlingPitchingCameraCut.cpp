/*
 * Registers the camera cut, whose methods are all inline.
 */
#include "game/pitching/sling/actors/SlingPitchingCameraCut.h"

namespace game {

COMPONENT(SlingPitchingCameraCut)

}  // namespace game

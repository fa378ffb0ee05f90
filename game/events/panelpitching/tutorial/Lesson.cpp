/*
 * Turns a bare lesson name into a resource path below Struckout/Lessons/ and loads it.
 */
#include "game/events/panelpitching/tutorial/Lesson.h"

#include "engine/core/SceneFile.h"

namespace game::Struckout {

DATA_ASSET(Lesson)

Ref<Lesson> Lesson::Load(const std::string& name) {
    return Resources::Load<Lesson>("Struckout/Lessons/" + name);
}

}  // namespace game::Struckout

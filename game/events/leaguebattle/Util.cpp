/*
 * Small helpers for the event's screens: reading sample texts, asking about tutorials, logging
 * replies and animating bars.
 */
#include "game/events/leaguebattle/Util.h"

#include <algorithm>

#include "engine/files/Files.h"
#include "game/app/Debug.h"
#include "game/resources/TextAsset.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game::BrixaSeries {

std::string Util::LoadJson(const std::string& name) {
    const auto text = Resources::Load<TextAsset>("SampleJson/" + name);
    return text ? text->text : "";
}

bool Util::IsNeedTutorial(TutorialIds id) {
    return UtilTutorial::HaveData(id);
}

void Util::SaveLog(const JSONElement& reply) {
    if (!Debug::IsEnable()) return;
    Files::Append(Files::CacheFolder() / "Json.txt", reply.ToString() + "\n\n\n\n\n");
}

void Util::Grow(toolkit::SpriteView& gauge, float target) {
    constexpr float seconds = 0.5f;  // for a whole bar
    if (gauge.Fill() < target) {
        // The step follows the frame time: 0.1 seconds add 0.2, but from 0.7 towards 0.8 the bar
        // stops at 0.8. One already past the target stays.
        gauge.SetFill(std::min(gauge.Fill() + Time::Delta() / seconds, target));
    }
}

}  // namespace game::BrixaSeries

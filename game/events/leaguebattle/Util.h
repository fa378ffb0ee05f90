#pragma once

#include <string>

#include "game/data/JSONElement.h"
#include "game/ui/tutorials/TutorialIds.h"
#include "toolkit/SpriteView.h"

namespace game::BrixaSeries {

struct Util {
    /// The text of "SampleJson/<name>" in the resources; empty when there is none.
    static std::string LoadJson(const std::string& name);
    /// The player hasn't read it yet.
    static bool IsNeedTutorial(TutorialIds id);
    /// Keeps a reply for developers: Json.txt in the cache folder. In debug builds only.
    static void SaveLog(const JSONElement& reply);
    /// Each frame: a bar grows up to there.
    static void Grow(toolkit::SpriteView& gauge, float target);
};

}  // namespace game::BrixaSeries

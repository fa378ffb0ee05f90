#pragma once

#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

/// Tutorials of the cup.
struct SOCUtil {
    using Action = UtilTutorial::Action;

    static bool IsNeedTutorial(TutorialIds id) { return UtilTutorial::HaveData(id); }
    static const TutorialData* GetTutorialData(TutorialIds id) {
        return UtilTutorial::GetTutorialData(id);
    }
    /// Calls back when the player has read it, at once when there is nothing to read.
    static void ShowTutorial(TutorialIds id, Action callback, bool announcerVisible = true) {
        UtilTutorial::ShowTutorial(id, std::move(callback), announcerVisible);
    }
    static void TutorialReaded(TutorialIds id) { UtilTutorial::TutorialReaded(id); }
};

}  // namespace game

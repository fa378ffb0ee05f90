#pragma once

#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

/// The tutorials of the home-run derby. Which one follows another is for the server to say.
struct HMDBSelect_Tutorial {
    using Action = UtilTutorial::Action;

    static void ShowHMDBSelectSingleTutorial(TutorialIds id, Action callback) {
        UtilTutorial::ShowTutorial(id, std::move(callback));
    }
    static void ShowHMDBSelectDoubleTutorial(TutorialIds id, TutorialIds, Action callback) {
        ShowHMDBSelectSingleTutorial(id, std::move(callback));
    }
    static void ShowTopTutorial(Action callback) {
        ShowHMDBSelectSingleTutorial(TutorialIds::HMDB_SELECT_TOP_1, std::move(callback));
    }
    static void ShowTicketTutorial(Action callback) {
        ShowHMDBSelectSingleTutorial(TutorialIds::HMDB_SELECT_TICKET_1, std::move(callback));
    }
    static void ShowVeryHardTutorial(Action callback) {
        ShowHMDBSelectSingleTutorial(TutorialIds::HMDB_SELECT_VERYHARD_1, std::move(callback));
    }
};

/// Those of the special order cup. Its screens have none of their own any more: the last nine show
/// nothing and never call back.
struct SOCTutorial {
    using Action = UtilTutorial::Action;

    static void ShowSOCSingleTutorial(TutorialIds id, Action callback) {
        UtilTutorial::ShowTutorial(id, std::move(callback));
    }
    static void ShowSOCDoubleTutorial(TutorialIds id, TutorialIds, Action callback) {
        ShowSOCSingleTutorial(id, std::move(callback));
    }
    static void ShowSOCTop_BefourBattle(const Action&) {}
    static void ShowSOCTop_BetweenBattle(const Action&) {}
    static void ShowSOCTop_BattleResult(const Action&) {}
    static void ShowSOCTop_AfterBattle(const Action&) {}
    static void ShowSOC_ScheDule(const Action&) {}
    static void ShowSOC_GroupRanknig(const Action&) {}
    static void ShowSOC_TournamentRanknig(const Action&) {}
    static void ShowSOC_SPOrder_Field(const Action&) {}
    static void ShowSOC_SPOrder_Bullpen(const Action&) {}
};

}  // namespace game

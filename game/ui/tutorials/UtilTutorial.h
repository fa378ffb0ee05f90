#pragma once

#include <deque>
#include <functional>
#include <vector>

#include "game/ui/PauseActionBase.h"
#include "game/ui/tutorials/TutorialIds.h"

namespace game {

class ServerAnswer;
struct TutorialData;

/// Shows tutorials, each of them once:
///
///     UtilTutorial::ShowTutorial(TutorialIds::RAID_TOP_STAR_RUSH, Bind(this, &RaidTop::Start));
///
/// The callback runs exactly once: when the player has read the tutorial and those that follow it,
/// or at once when there is nothing to read.
class UtilTutorial {
public:
    using Action = std::function<void()>;
    using PageActions = std::vector<Action>;  // one for each page, run when that shows

    static bool HaveData(TutorialIds id);
    /// Null when the player has read it already.
    static const TutorialData* GetTutorialData(TutorialIds id);

    static void ShowTutorial(TutorialIds id, Action callback = {}, bool bAnnouncerVisible = true,
                             bool bBlackFade = false, PageActions lstChangeDialogcallback = {});
    /// One after the other.
    static void ShowTutorialQueue(std::deque<TutorialIds> idQueue, Action callback = {});
    /// Between two pitches of a batting game.
    static void ShowTutorialForInGame(TutorialIds id);
    static void ShowTutorialForPitching(TutorialIds id, bool isAnnouncerVisible = true,
                                        bool isBlackFade = false,
                                        PageActions listChangeDialogcallback = {});

    /// For a tutorial whose pages are there. Behind one that is still open it waits its turn.
    static void ShowDialog(TutorialIds id, PageActions lstChangeDialogcallback = {},
                           Action closedCurrentDialogCallback = {}, bool bAnnouncerVisible = true,
                           bool bBlackFade = true);
    /// Fetches the pages if the server sent only the id. `then` hears whether it can be shown.
    static void Prepare(TutorialIds id, std::function<void(bool ready)> then);

    /// Without having shown it.
    static void TutorialReaded(TutorialIds id);
    /// The same, but it can still be shown.
    static ServerAnswer TutorialReadedSync(TutorialIds id);
};

class TutorialDialogPauseAction : public PauseActionBase {
public:
    explicit TutorialDialogPauseAction(TutorialIds id) : tutorialId(id) {}
    void DoPauseAction(std::function<void()> onFinished) override {
        UtilTutorial::ShowTutorial(tutorialId, std::move(onFinished));
    }

private:
    TutorialIds tutorialId;
};

class PitchingTutorialDialogPauseAction : public PauseActionBase {
public:
    PitchingTutorialDialogPauseAction(TutorialIds id, bool isAnnouncerVisible, bool isBlackFade,
                                      UtilTutorial::PageActions listChangeDialogcallback)
        : m_TutorialId(id),
          m_IsAnnouncerVisible(isAnnouncerVisible),
          m_IsBlackFade(isBlackFade),
          m_ListChangeDialogcallback(std::move(listChangeDialogcallback)) {}
    void DoPauseAction(std::function<void()> onFinished) override {
        UtilTutorial::ShowTutorial(m_TutorialId, std::move(onFinished), m_IsAnnouncerVisible,
                                   m_IsBlackFade, m_ListChangeDialogcallback);
    }

private:
    TutorialIds m_TutorialId;
    bool m_IsAnnouncerVisible;
    bool m_IsBlackFade;
    UtilTutorial::PageActions m_ListChangeDialogcallback;
};

}  // namespace game

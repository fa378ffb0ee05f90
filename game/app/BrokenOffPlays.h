#pragma once

#include <map>

#include "game/Game.h"

namespace game {

enum class SceneType : int;

/// Plays that were broken off, and that the server still holds open. An event leads the player back
/// to his, but asks here first: if the play can't go on, he would return and be led there again,
/// and never reach anything else.
class BrokenOffPlays : public Service {
public:
    /// Whether to lead him there now, which the event then does. Not when something has failed
    /// since he was last led there: the event opens without the play, and leads there the next
    /// time, or when he wants to play. An event that `isOver` only does the latter. It remembers
    /// what it has answered: ask once for each time.
    bool TryToResume(SceneType play, bool isOver = false);
    /// He goes there by himself. If he was led there before, this is a try, too.
    void CountTry(SceneType play);
    /// The server has taken a result of it: what fails from now on is something new.
    void Accept(SceneType play) { m_leads.erase(play); }
    /// The next player on this phone has others.
    void Forget() { m_leads.clear(); }
    /// It counts for the play to which this visit has led him last.
    void CountFailure();

private:
    struct Lead {
        bool hasFailed = false;  // since then
        bool wasLeftOut = false;
    };

    std::map<SceneType, Lead> m_leads;  // the last one to each play
};

}  // namespace game

#pragma once

#include <string>
#include <vector>

#include "engine/motion/ClipPlayer.h"
#include "game/livescore/PublicViewingData.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

using namespace toolkit;

/// What has come of an at-bat: a banner, with the score when runs came in; and the game's messages
/// one after another.
class PublicViewingAtBatInfo : public Component {
public:
    void Clear();
    void SetTeams(int home, int visit);
    void ShowResult(const std::string& text, bool isHit);
    /// The banner runs through. Runs of the batter's side count only with `rbi`.
    void Play(int rbi, int homeRuns, int visitRuns, bool top);
    void ShowGameMessages(std::vector<std::string> messages);

    FIELDS(m_Banner, m_LogoLeft, m_LogoRight, m_ScoreLeft, m_ScoreRight, m_CurrentResult, m_Message,
           m_CurrentResultDetail)

private:
    Routine ShowMessages(std::vector<std::string> messages);
    void ShowMessage(const std::string& text);

    Need<ClipPlayer> m_Banner;
    Need<PictureView> m_LogoLeft, m_LogoRight;
    Need<Label> m_ScoreLeft, m_ScoreRight, m_CurrentResult;
    Need<ClipPlayer> m_Message;
    Need<Label> m_CurrentResultDetail;
    int m_home = 0, m_visit = 0;
};

}  // namespace game

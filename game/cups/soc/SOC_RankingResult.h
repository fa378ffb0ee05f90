#pragma once

#include <string>
#include <vector>

#include "game/cups/soc/SOC_Notices.h"

namespace game {

/// How a day has ended for the player: won or lost, then, where they apply, his place in the group,
/// the victory there, the result of the tournament. A tap leads from panel to panel.
class SOC_RankingResult : public Component {
public:
    /// False when there is nothing to show.
    bool Setparam(const SOCTop_Data& topData);
    void Show();
    void Hide();
    void onClick();
    bool IsAnimation() const { return m_IsAnimation; }
    void PlaySound(std::string name);

    FIELDS(m_ResultBase, m_ResultBackground, m_cArrowLeft, m_TeamLogo, m_cMessageLabel,
           m_cBattleDateLabel, m_cBattleTimeLabel, m_RankingPost, m_RankingLogo, m_cTeamNameLabel,
           m_ClassLogo, m_TouchArea, m_Marquee)
    METHODS(SOC_RankingResult, onClick, PlaySound)

private:
    struct Panel {
        std::string clip;
        bool hasDate = false;  // the day and its club still show
    };

    void SetGroupRanking(int rank, const std::string& teamName);
    Routine Play();

    Need<Node> m_ResultBase;  // the frame in which it ends
    Need<Node> m_ResultBackground, m_cArrowLeft;
    Need<SpriteView> m_TeamLogo;
    Need<Label> m_cMessageLabel, m_cBattleDateLabel, m_cBattleTimeLabel;
    Need<SpriteView> m_RankingPost, m_RankingLogo;  // of the place in the group
    Need<Label> m_cTeamNameLabel;
    Need<SpriteView> m_ClassLogo;  // that was reached in the tournament
    Need<Node> m_TouchArea;
    Need<SOC_Marquee> m_Marquee;

    std::vector<Panel> m_panels;
    std::vector<std::string> m_lstComment;
    bool m_IsAnimation = false;
    bool m_isTapped = false;
};

}  // namespace game

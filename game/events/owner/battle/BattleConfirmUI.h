/*
 * Declares the screen between the dugout and the battle. Show is the way in, and the two click
 * handlers are the ways out. What both teams have in common sits in vectors with one entry per
 * Side, which lets ShowTeam fill either half with the same code.
 */
#pragma once

#include <string>
#include <vector>

#include "game/events/owner/ManagementScreen.h"
#include "game/events/owner/data/MatchData.h"
#include "game/ui/widgets/UI_RadarChart.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game::Management {

/// Sets the owner's team against the next one. How strong that is, nobody tells.
class BattleConfirmUI : public ManagementScreen {
public:
    void Show();
    void PlayMatchSE();  // called by the in-clip

    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_TeamLogo, m_charaThumbnail, m_CharaName, m_TotalCapa, m_WinRate, m_RadarChart,
           m_FightButton)
    METHODS_OF(BattleConfirmUI, UtilUIBase, PlayMatchSE)

private:
    // The values serve as indexes into the vectors below, so each of those needs the player's
    // widget first and the opponent's second.
    INNER_ENUM(Side, PLAYER = 0, OPPONENT)

    void Setup();
    // `capa` is text rather than a number, because the opponent's is shown as question marks.
    void ShowTeam(Side side, const UserData& user, const CharaList& players,
                  const std::string& capa);

    // By Side
    std::vector<Ref<SpriteView>> m_TeamLogo;
    std::vector<Ref<PictureView>> m_charaThumbnail;
    std::vector<Ref<Label>> m_CharaName, m_TotalCapa;

    Need<Label> m_WinRate;
    Need<UI_RadarChart> m_RadarChart;
    Need<Button> m_FightButton;
};

}  // namespace game::Management

#pragma once

#include "game/ui/UtilUIBase.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The banner at the end of a match: race points won or lost, and the mascot's medals.
class UI_PennantRPEffect : public UtilUIBase {
public:
    /// Hidden, until it is shown.
    void Initialize(int nRacePoint, int tobbomedal, bool bWin);
    /// Pops up; calls back two seconds later.
    void Show(Action callback);

    FIELDS(m_BG, m_RPTitle, m_RP_1, m_RP_10, m_RP_Digits_1_1, m_RP_Digits_10_1, m_RP_Digits_10_10,
           m_RP_UPDown_1, m_RP_UPDown_10, m_TobboMedal, m_Medal_1, m_Medal_10, m_Medal_100,
           m_Medal_Title)

private:
    Routine CallBackLater(Action callback);
    void ShowMedals(int medals, bool bWin);

    Need<SpriteView> m_BG, m_RPTitle;
    Need<Node> m_RP_1, m_RP_10;  // for one digit and for two
    Need<SpriteView> m_RP_Digits_1_1;
    Need<SpriteView> m_RP_Digits_10_1, m_RP_Digits_10_10;  // units and tens
    Need<SpriteView> m_RP_UPDown_1, m_RP_UPDown_10;        // arrows
    Need<Node> m_TobboMedal;
    Need<SpriteView> m_Medal_1, m_Medal_10, m_Medal_100;
    Need<SpriteView> m_Medal_Title;
};

}  // namespace game

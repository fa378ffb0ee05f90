#pragma once

#include <array>
#include <string>

#include "game/playback/Lineup.h"
#include "game/ui/UtilUIBase.h"
#include "game/ui/widgets/UtilUIAnchor.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Stops a replay for a player's big picture, the home team's from the left, the visitor's from the
/// right. Its clips end in EndCallbackEvent.
class RegularTournament_ReplayEffectUI : public UtilUIBase {
public:
    struct HomeAway {
        FIELDS(m_Name, m_Number, m_Board, m_Position, m_TeamLogo)

        Need<Label> m_Name, m_Number;
        Need<SpriteView> m_Board, m_Position;
        Need<PictureView> m_TeamLogo;
    };

    void Init();  // hides it, also one whose picture is still to come
    /// Calls back when it is over. Nothing shows when the player has no picture, or when that takes
    /// too long.
    void Show(bool bHome, const Baseball::Pennant::Lineup& cChara, const std::string& strSE,
              Action EndCallback);
    void DoShow(bool bHome);
    void EndCallbackEvent();

    FIELDS(m_arrHomeAway, m_Side, m_Img, m_samuraiLogo)
    METHODS(RegularTournament_ReplayEffectUI, EndCallbackEvent)

private:
    void OnPicture(int show, bool bHome, const std::string& strSE);

    std::array<HomeAway, 2> m_arrHomeAway;
    Need<UtilUIAnchor> m_Side;  // the edge at which the picture is cut off
    Need<PictureView> m_Img;
    Ref<Texture> m_samuraiLogo;  // of the national team
    Action m_EndCallback;
    int m_shows = 0;
    int m_awaited = 0;  // the show whose picture is on its way, or 0: others come too late
};

}  // namespace game

#pragma once

#include <map>
#include <string>
#include <vector>

#include "game/cups/championship/TournamentModel.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A user in the bracket.
class TournamentUserPlate : public Component {
public:
    void Setup(const Baseball::Tournament::ChartUser* user);  // none hides it
    void SetWinColor(Colour colour) { m_cWinLine->SetColour(colour); }

    FIELDS(m_cLabelName, m_cSpriteTeamLogo, m_cWinLine, m_cPlayerBack)

private:
    Need<Label> m_cLabelName;
    Need<SpriteView> m_cSpriteTeamLogo, m_cWinLine;
    Need<Node> m_cPlayerBack;  // behind the player himself
};

/// Two lines of the bracket that meet, with the score between them.
class TournamentPairing : public Component {
public:
    /// The winner's line takes his colour. None: they haven't played.
    void SetInfo(const Baseball::Tournament::NodeInfo* info, Colour winColor, Colour playerColor);

    FIELDS(m_cScoreParent, m_cScore_Win, m_cScore_Lose, m_cWinLine1, m_cWinLine2, m_cWinLine3)

private:
    Need<Node> m_cScoreParent;
    Need<Label> m_cScore_Win, m_cScore_Lose;                 // of the upper and the lower one
    Need<SpriteView> m_cWinLine1, m_cWinLine2, m_cWinLine3;  // the third one leads on
};

/// The bracket, a page at a time.
class TournamentChart : public UtilUIBase {
public:
    using ChartModel = Baseball::Tournament::ChartModel;
    using Pages = std::map<int, ChartModel>;  // by round

    /// A layout for so many users.
    struct Layout {
        FIELDS(parent, plates, pairings)

        Ref<Node> parent;
        std::vector<Ref<TournamentUserPlate>> plates;
        std::vector<Ref<TournamentPairing>> pairings;  // half as many, then half of those ...
    };

    /// That page, or the nearest one there is.
    void Show(const Baseball::Tournament::TournamentModel& data, int page);
    void Show(const Pages& pages, int page);
    int NowPage() const { return m_NowPage; }

    void OnClickMisc(const Ref<Node>& obj) override;  // the arrows

    FIELDS(m_cObjTrophy, m_Layouts, m_PlayerWinColor, m_WinColor, m_NormalColor, m_FixPosition,
           m_CursorLeft, m_CursorRight, m_Time)

private:
    void CreateChartViwe();
    void SetCursor(bool active);
    Routine ChangeChart(int page, float way);

    Need<PictureView> m_cObjTrophy;  // names the round
    std::vector<Layout> m_Layouts;   // for 8, 4 and 2 users
    Colour m_PlayerWinColor, m_WinColor, m_NormalColor;
    Need<Node> m_FixPosition;  // slides when the page turns
    Need<Node> m_CursorLeft, m_CursorRight;
    float m_Time = 0.4f;

    Pages m_ChartList;
    int m_NowPage = 1;
};

}  // namespace game

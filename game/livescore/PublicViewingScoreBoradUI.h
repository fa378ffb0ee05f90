#pragma once

#include <vector>

#include "game/livescore/PublicViewingData.h"
#include "toolkit/Grid.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// A game's runs by innings, with both teams' totals. From the tenth inning on it takes more room.
class PublicViewingScoreBoradUI : public Component {
public:
    /// A team's line.
    struct Line {
        FIELDS(m_Grid, m_Score, m_TeamMark, m_Runs, m_Hits, m_Errors)

        Need<Grid> m_Grid;
        std::vector<Ref<Label>> m_Score;
        Need<SpriteView> m_TeamMark;
        Need<Label> m_Runs, m_Hits, m_Errors;
    };

    void Setup(const PublicViewing::GameTeamData& top, const PublicViewing::GameTeamData& bottom,
               const PublicViewing::GameInfo& info);

    FIELDS(m_InningGrid, m_Inning, m_Top, m_Bottom, m_Runs, m_Hits, m_Errors, m_fIningBaseWidth,
           m_fIningExtWidth, m_ScoreRHEBasePos, m_ScoreRHEExtPos, m_DefaultColor, m_CurColor)

private:
    void SetScores(const Line& line, const PublicViewing::GameTeamData& team, bool bTop) const;
    void HighlightCurInning(int inning, bool bTop, bool bEndInning) const;
    void SetMaxInning(int count) const;

    Need<Grid> m_InningGrid;
    std::vector<Ref<Label>> m_Inning;  // headings
    Line m_Top, m_Bottom;
    Need<Node> m_Runs, m_Hits, m_Errors;  // the columns of the totals
    // For nine innings, and for more
    float m_fIningBaseWidth = 300, m_fIningExtWidth = 340;
    Vec3 m_ScoreRHEBasePos{0}, m_ScoreRHEExtPos{0};  // x of runs, hits, errors
    Colour m_DefaultColor, m_CurColor{Colour::Yellow};
};

/// The plays of a half inning, the latest on top.
class PublicViewingInningHistory : public Component {
public:
    void Setup(const PublicViewing::GameInningData* data, const std::string& title, int score);
    float GetBottomPos() const;  // below its parent

    FIELDS(m_TitleText, m_ScoreText, m_HistroyListBG, m_Height)

private:
    Need<Label> m_TitleText, m_ScoreText;
    std::vector<Ref<Node>> m_HistroyListBG;  // two to copy, in turn
    float m_Height = 100;                    // of the title
    float m_bottom = 0;
};

}  // namespace game

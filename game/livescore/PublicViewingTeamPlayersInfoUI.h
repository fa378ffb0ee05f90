#pragma once

#include <vector>

#include "game/livescore/PublicViewingData.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// A batter's line of the day.
class PublicViewingBatterResultUI : public Component {
public:
    void Setup(const PublicViewing::GamePlayerData& player);
    void Highlight(int batterId);  // he bats

    FIELDS(m_BG, m_Num, m_Position, m_PlayerName, m_Average, m_AtBat, m_Hit, m_RBI, m_LR)

private:
    Need<SpriteView> m_BG;
    Need<Label> m_Num, m_Position, m_PlayerName, m_Average, m_AtBat, m_Hit, m_RBI;
    Need<SpriteView> m_LR;
    int m_nBatterId = 0;
};

/// A pitcher's.
class PublicViewingPitcherResultUI : public Component {
public:
    void Setup(const PublicViewing::GamePlayerData& player);

    FIELDS(m_BG, m_LR, m_PlayerName, m_ERA, m_Inning, m_PitchCount, m_Hit, m_StrikeOut, m_Sisikyu,
           m_RunsAllowed)

private:
    Need<SpriteView> m_BG, m_LR;
    Need<Label> m_PlayerName, m_ERA, m_Inning, m_PitchCount, m_Hit, m_StrikeOut, m_Sisikyu,
        m_RunsAllowed;
};

/// Both tables of a team, one below the other.
class PublicViewingTeamPlayersInfoUI : public Component {
public:
    void Setup(const PublicViewing::GameTeamData& team);
    void SetBatterHighlight(int batterId);
    float GetBottomPos() const;  // below its parent
    /// Only rows between these heights below the parent's parent are drawn: there are many.
    void UpdateEnable(float fMin, float fMax);

    FIELDS(m_BatterResultlParent, m_PitcherResultlParent, m_BatterTeamMark, m_PitcherTeamMark,
           m_BatterResult, m_PitcherResult, m_fSpaceY, m_HeadHeight, m_RowHeight)

private:
    float RowY(size_t row) const { return -m_HeadHeight - m_RowHeight * static_cast<float>(row); }
    template <class Row>
    void ShowRows(const std::vector<Ref<Row>>& rows, size_t count, float top, float fMin,
                  float fMax);

    Need<Node> m_BatterResultlParent, m_PitcherResultlParent;
    Need<SpriteView> m_BatterTeamMark, m_PitcherTeamMark;
    std::vector<Ref<PublicViewingBatterResultUI>> m_BatterResult;  // the first one is copied
    std::vector<Ref<PublicViewingPitcherResultUI>> m_PitcherResult;
    float m_fSpaceY = 20, m_HeadHeight = 80, m_RowHeight = 44;
    size_t m_batters = 0, m_pitchers = 0;
    float m_prevPos = 0;
    bool m_isChanged = true;
};

}  // namespace game

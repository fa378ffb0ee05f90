#pragma once

#include <string>

#include "game/app/CommonDef.h"
#include "game/playback/battle/MatchResult.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game::Playback {

/// The batting order of a side: names, positions, and below them its pitcher.
class OrderController : public Component {
public:
    void Init(const MatchResult& match);
    /// Whoever pitches now; an unknown one changes nothing.
    void UpdatePitcherName(const MatchResult& match);

    FIELDS(m_guiSide, m_playerNamesTextMesh, m_positionsTextMesh, m_pitcherTextMesh)

private:
    static constexpr int MAX_DISPLAY_CHARS = 4;
    static constexpr int MAX_DISPLAY_BATTERS = 9;

    static std::string ShortName(const std::string& familyName);

    CommonDef::GUISide m_guiSide = CommonDef::GUISide::Left;  // the player's
    Need<toolkit::Label> m_playerNamesTextMesh, m_positionsTextMesh, m_pitcherTextMesh;
};

/// Marks a row of a batting order.
class CurrentOrderPlate : public Component {
public:
    static constexpr int PitcherRow = 10;

    void OnWake() override { startY = Owner().LocalPosition().y; }

    void MoveOrder(int order);  // from 1
    int GetOrder() const { return m_order; }

    FIELDS(cellHeight)

private:
    float cellHeight = 36;
    float startY = 0;
    int m_order = 1;
};

/// Tells which side bats first.
class OffenceOrderController : public Component {
public:
    void Setup(const TeamData& team);

    FIELDS(m_offenceOrderText, m_plateSprite)

private:
    Need<toolkit::Label> m_offenceOrderText;
    Need<toolkit::SpriteView> m_plateSprite;
};

}  // namespace game::Playback

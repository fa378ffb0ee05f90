#pragma once

#include <string>
#include <vector>

#include "game/Game.h"
#include "toolkit/SpriteView.h"

namespace game::UI::RankingBanner {

/// A rank in digits, with the sign for "rank" behind them. The whole is centred on its node.
class RankNumberModelView : public Component {
public:
    static constexpr int MaxDegit = 5;  // that a template has; more are copied when needed

    void SetRank(int value);

    static int CalcDigit(int num);
    static int CalcWidth(int digit);
    void SetSpritesPosition(int digit);
    void DecideWhetherDigitDisplay(int digit);
    void SetSpriteKind(int NthDigit, int num);  // NthDigit: from 1, from the left

    FIELDS(m_NumSpritelist, m_RankSprite)

private:
    static constexpr int m_RankSpriteWidth = 20;
    static constexpr int m_RankNumSpriteWidth = 16;

    std::vector<Ref<SpriteView>> m_NumSpritelist;
    Need<SpriteView> m_RankSprite;
};

/// A rank as a badge: a medal on a ribbon for the first three, else a number.
class RankModelView : public Component {
public:
    void SetRank(int rank);
    void SetRankIcon(int rank);
    void SetRankObi(int rank);
    void AllHide();

    FIELDS(m_RankObi, m_RankIcon, m_RankNumber)

private:
    Need<SpriteView> m_RankObi;   // the ribbon
    Need<SpriteView> m_RankIcon;  // the medal
    Need<RankNumberModelView> m_RankNumber;
};

}  // namespace game::UI::RankingBanner

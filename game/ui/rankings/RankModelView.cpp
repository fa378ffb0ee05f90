/*
 * Draws a rank as a badge. RankModelView hides all its parts, then lights either the number or the
 * medal and ribbon. The number view first makes sure it has enough digit sprites, then places
 * them, hides the spare ones, shrinks itself if it is too wide and sets the digits.
 */
#include "game/ui/rankings/RankModelView.h"

#include <algorithm>

#include "game/ui/rankings/RankMark.h"

namespace game::UI::RankingBanner {

COMPONENT(UI::RankingBanner::RankNumberModelView)
COMPONENT(UI::RankingBanner::RankModelView)

void RankNumberModelView::SetRank(int value) {
    const std::string text = fmt::format("{}", value);
    const int digits = CalcDigit(value);
    // New slots are copies of the first one, under the same parent, so the list needs at least one
    // entry. It only grows here; slots left over from a longer number are hidden below.
    while (static_cast<int>(m_NumSpritelist.size()) < digits) {
        const Node& slot = m_NumSpritelist.front()->Owner();
        m_NumSpritelist.push_back(World::Copy(slot, slot.Parent().Get()).Get<SpriteView>());
    }
    SetSpritesPosition(digits);
    DecideWhetherDigitDisplay(digits);
    constexpr float widest = 116;  // on a badge
    // Five digits make 5 * 16 + 20 = 100 and keep their full size; seven make 132 and shrink to
    // 116 / 132, about 0.88.
    const float scale = std::min(widest / static_cast<float>(CalcWidth(digits)), 1.0f);
    Owner().SetLocalScale({scale, scale, 1});
    for (int i = 0; i < digits; ++i) SetSpriteKind(i + 1, text[static_cast<size_t>(i)] - '0');
}

int RankNumberModelView::CalcDigit(int num) {
    return static_cast<int>(fmt::formatted_size("{}", num));
}

int RankNumberModelView::CalcWidth(int digit) {
    return digit * m_RankNumSpriteWidth + m_RankSpriteWidth;
}

void RankNumberModelView::SetSpritesPosition(int digit) {
    const float half = static_cast<float>(CalcWidth(digit)) / 2;
    // Two digits are 52 wide with the sign, so they stand at -18 and -2 and the sign at 16.
    float x = -half + m_RankNumSpriteWidth / 2.0f;
    for (const auto& slot : m_NumSpritelist) {
        slot->Owner().SetLocalPosition({x, 0, 0});
        x += m_RankNumSpriteWidth;
    }
    m_RankSprite->Owner().SetLocalPosition({half - m_RankSpriteWidth / 2.0f, 0, 0});
}

void RankNumberModelView::DecideWhetherDigitDisplay(int digit) {
    // Counts down along the slots: with 2 wanted, the first two are shown and the rest are hidden.
    for (const auto& slot : m_NumSpritelist) slot->Owner().SetActive(digit-- > 0);
}

void RankNumberModelView::SetSpriteKind(int NthDigit, int num) {
    m_NumSpritelist.at(static_cast<size_t>(NthDigit - 1))->SetSprite(fmt::format("rn_{}", num));
}

void RankModelView::SetRank(int rank) {
    AllHide();
    if (rank > RankMark::RankIconMax) {
        m_RankNumber->Owner().SetActive(true);
        m_RankNumber->SetRank(rank);
        return;
    }
    SetRankIcon(rank);
    SetRankObi(rank);
    m_RankIcon->Owner().SetActive(true);
    m_RankObi->Owner().SetActive(true);
}

void RankModelView::SetRankIcon(int rank) {
    m_RankIcon->SetSprite(RankMark::MedalOf(rank));
}

void RankModelView::SetRankObi(int rank) {
    m_RankObi->SetSprite(RankMark::RibbonOf(rank));
}

void RankModelView::AllHide() {
    m_RankNumber->Owner().SetActive(false);
    m_RankIcon->Owner().SetActive(false);
    m_RankObi->Owner().SetActive(false);
}

}  // namespace game::UI::RankingBanner

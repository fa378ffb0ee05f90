#pragma once

#include <vector>

#include "game/pennant/ranking/Pennant_RankingPlayer.h"
#include "toolkit/ScrollView.h"

namespace game {

/// The players of a page, or its notice, or that there are none. The first three have taller rows.
class PennantRankingScrollView : public Component {
public:
    static constexpr int NormalHeight = 110, RankerHeight = 145;

    /// `isFocusPlayer`: scrolls to his row.
    void Reflesh(const PennantRankingData::PageList* currentPageListData, int64_t userId,
                 bool isFocusPlayer);
    void SetCenterItem(const Node& row);

    FIELDS(m_ScrollView, m_Contents, m_Notice, m_NoticeLabel)

private:
    Pennant_RankingPlayer& TakeRow(size_t index);
    /// One a frame, from that row outwards.
    Routine LoadThumbnails(size_t count, size_t from);

    Need<toolkit::ScrollView> m_ScrollView;
    Need<Node> m_Contents;  // parent of the rows
    Need<Node> m_Notice;
    Need<toolkit::Label> m_NoticeLabel;
    std::vector<Ref<Pennant_RankingPlayer>> lstCreateChild;  // rows, also those not in use
};

}  // namespace game

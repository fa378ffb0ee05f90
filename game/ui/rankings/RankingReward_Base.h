#pragma once

#include <vector>

#include "game/net/CommonData.h"
#include "game/ui/rankings/RankMark.h"
#include "toolkit/PictureView.h"
#include "toolkit/ScrollView.h"
#include "toolkit/TouchBox.h"

namespace game {

/// What a rank, or the ranks from one to another, will get.
class RankingReward_Base : public Component {
public:
    void OnDestroy() override;

    void Show(const CommonData::RankingRewardList& data);
    void Setup(const CommonData::RankingRewardList& data);
    void SetRank(const CommonData::RankingRewardList& data);

    FIELDS(m_ItemName, m_PointBorder, m_RankIcon, m_RankText, m_TopThreeSprite, m_BaseThumbnail,
           m_FirstPos, m_Contents, m_Window, m_ScrollView)

private:
    Need<Label> m_ItemName, m_PointBorder;
    Need<SpriteView> m_RankIcon;
    Need<Label> m_RankText;
    Need<SpriteView> m_TopThreeSprite;
    Need<PictureView> m_BaseThumbnail;  // to copy
    Need<Node> m_FirstPos;              // where the first of them stands, sideways
    Need<Node> m_Contents;              // their parent
    Need<TouchBox> m_Window;            // they can be dragged there when they are too many
    Need<ScrollView> m_ScrollView;
    std::vector<Ref<Node>> m_List;
};

}  // namespace game

#pragma once

#include "game/net/CommonData.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A reward for so many points, with a mark once the player has it.
class PointReward_Base : public Component {
public:
    void Show(const CommonData::RankingRewardList& data, bool isGet, bool isLoops);
    void Setup(const CommonData::RankingRewardList& data);

    FIELDS(m_ItemName, m_Point, m_Thumbnail, m_IsGetSprite)

private:
    Need<Label> m_ItemName, m_Point;
    Need<PictureView> m_Thumbnail;
    Need<SpriteView> m_IsGetSprite;
    bool m_IsLoops = false;  // comes again and again
    bool m_IsGet = false;
};

}  // namespace game

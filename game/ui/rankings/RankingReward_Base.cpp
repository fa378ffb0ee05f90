/*
 * Fills one row of the rewards by rank: the names, the border text, the rank or span of ranks, and
 * a strip of thumbnails. The thumbnails are held in m_List from one filling to the next, and
 * OnDestroy releases their textures along with that of the base one.
 */
#include "game/ui/rankings/RankingReward_Base.h"

#include "game/app/UtilSystem.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

namespace {

constexpr float ThumbnailStep = 95;

}  // namespace

COMPONENT(RankingReward_Base)

void RankingReward_Base::OnDestroy() {
    UtilSystem::ReleaseTexture(m_BaseThumbnail, true);
    for (const auto& thumbnail : m_List) {
        if (thumbnail) UtilSystem::ReleaseTexture(thumbnail->Get<PictureView>(), true);
    }
}

void RankingReward_Base::Show(const CommonData::RankingRewardList& data) {
    Owner().SetActive(true);
    Setup(data);
}

void RankingReward_Base::Setup(const CommonData::RankingRewardList& data) {
    std::string names;
    for (const auto& reward : data.RewardList) names += reward.name + "\n";
    m_ItemName->SetText(names);
    m_PointBorder->SetText(data.borderText);
    SetRank(data);

    // The band before may have had more rewards; its surplus thumbnails would stay visible without
    // this.
    for (const auto& thumbnail : m_List) {
        if (thumbnail) thumbnail->SetActive(false);
    }
    for (size_t i = 0; i < data.RewardList.size(); ++i) {
        Node& thumbnail = TakeCopy(m_List, i, m_BaseThumbnail->Owner(), *m_Contents);
        // Three rewards stand 0, 95 and 190 to the right of the first position.
        const float x = m_FirstPos->LocalPosition().x + static_cast<float>(i) * ThumbnailStep;
        thumbnail.SetLocalPosition({x, 0, 0});
        thumbnail.SetActive(true);
        ShowRowPicture(thumbnail.Get<PictureView>(), data.RewardList[i].src);
    }
    // Comes after the thumbnails are placed, since their extent decides whether the window takes
    // touches for dragging.
    m_ScrollView->ResetPosition();
    m_Window->SetEnabled(m_ScrollView->Exceeds(ScrollDirection::Horizontal));
}

void RankingReward_Base::SetRank(const CommonData::RankingRewardList& data) {
    // Only a band for a single rank can get a medal; one from 1 to 3 is written out as text, on
    // three lines.
    if (data.headR == data.tailR) {
        RankMark::Show(data.headR, *m_RankIcon, *m_TopThreeSprite, *m_RankText);
    } else {
        RankMark::ShowText(fmt::format("{}位\n〜\n{}位", data.headR, data.tailR), *m_RankIcon,
                           *m_TopThreeSprite, *m_RankText);
    }
}

}  // namespace game

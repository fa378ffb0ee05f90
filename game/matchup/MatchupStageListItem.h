#pragma once

#include <string>
#include <vector>

#include "game/Game.h"
#include "game/matchup/MatchupData.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

class MatchupStageListUI;

/// A row of the stage list. It shows how a stage stands, or what it gives; stories, trivia and the
/// reset have looks of their own.
class MatchupStageListItem : public Component {
public:
    /// A mission and its reward.
    struct Reward {
        FIELDS(m_ItemThumb, m_ItemTGetIcon, m_ItemName, m_BossItemName, m_ConditionMsg,
               m_ConditionRate)

        Need<PictureView> m_ItemThumb;
        Need<SpriteView> m_ItemTGetIcon;
        Need<Label> m_ItemName, m_BossItemName, m_ConditionMsg, m_ConditionRate;
    };

    void SetParentStageListUI(const Ref<MatchupStageListUI>& list) { m_StageListUi = list; }
    const MatchupData::Stage& StageData() const { return m_CachedData; }
    float Height() const;  // down to the next row

    void SetupData(const MatchupData::Stage& stage, MatchupData::DIFFICULTY difficulty);
    void ChangeMainView(bool isStandard);
    void ReleaseTexture();

    /// The clip that turns the row over calls it in the middle.
    void ChangeDifficulty();

    FIELDS(m_PlayedGroup, m_StandardGroup, m_StandardNormalGroup, m_StandardBossGroup,
           m_RewardGroup, m_TriviaGroup, m_StoryGroup, m_MatchupResetGroup, m_StageState,
           m_StageNumber, m_StageName, m_AchievementPercent, m_ConditionGauge,
           m_StandardItemThumbList, m_StandardItemGetIconList, m_StaminaValueNormal,
           m_StaminaValueBoss, m_MissionMsg, m_IconBatting, m_IconPitching, m_RewardBg,
           m_RewardList, m_TriviaStageNumber, m_TriviaStageName, m_TriviaRead, m_StoryStageNumber,
           m_StoryStageName, m_StoryRead, m_ResetLSprite, m_ResetLockSprite, m_ResetMessage)
    METHODS(MatchupStageListItem, ChangeDifficulty)

private:
    void SetupReset(const MatchupData::StageDifficulty& reset);
    void SetupPlayingStageData(const MatchupData::StageDifficulty& played);
    /// Number and name only: the stage lacks this difficulty.
    void SetupMissing();
    void SetupReward(size_t mission, size_t thumb, const MatchupData::StageDifficulty& played);
    void ClearReward(size_t mission, size_t thumb);

    Need<Node> m_PlayedGroup, m_StandardGroup, m_StandardNormalGroup, m_StandardBossGroup,
        m_RewardGroup, m_TriviaGroup, m_StoryGroup, m_MatchupResetGroup;
    Need<SpriteView> m_StageState;
    Need<Label> m_StageNumber, m_StageName, m_AchievementPercent;
    Need<SpriteView> m_ConditionGauge;
    // One for each mission that a stage may have
    std::vector<Ref<PictureView>> m_StandardItemThumbList;
    std::vector<Ref<SpriteView>> m_StandardItemGetIconList;
    std::vector<Reward> m_RewardList;
    Need<Label> m_StaminaValueNormal, m_StaminaValueBoss, m_MissionMsg;
    Need<Node> m_IconBatting, m_IconPitching;
    Need<SpriteView> m_RewardBg;
    Need<Label> m_TriviaStageNumber, m_TriviaStageName, m_StoryStageNumber, m_StoryStageName;
    Need<Node> m_TriviaRead, m_StoryRead;
    Need<SpriteView> m_ResetLSprite, m_ResetLockSprite;
    Need<Label> m_ResetMessage;

    MatchupData::Stage m_CachedData;
    Ref<MatchupStageListUI> m_StageListUi;
};

}  // namespace game

/*
 * Fills one row of the stage list from a stage and a difficulty. SetupData keeps a copy of the
 * stage, switches on the group for its kind, and hands over to a filler for a played stage, for
 * one that lacks the difficulty, or for the reset. A row is filled again with other stages later,
 * so what the last one left has to be overwritten or hidden. The row starts in its standard view,
 * and ChangeMainView turns it to the rewards afterwards.
 */
#include "game/matchup/MatchupStageListItem.h"

#include <algorithm>

#include "game/app/App.h"
#include "game/app/UtilSystem.h"
#include "game/matchup/MatchupStageListUI.h"
#include "game/matchup/MatchupStageText.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(MatchupStageListItem)

using MatchupData::StageDifficulty;
using MatchupData::StageMission;
using Text = MatchupStageText;

// Reads the cached stage, so it is right only after SetupData has stored one. The result includes
// the gap to the next row: an ordinary row counts 158, of which its frame takes 148.
float MatchupStageListItem::Height() const {
    if (m_CachedData.IsStory() || m_CachedData.IsTrivia()) return 100;
    return m_CachedData.IsMatchupReset() ? 180 : 158;
}

void MatchupStageListItem::SetupData(const MatchupData::Stage& stage,
                                     MatchupData::DIFFICULTY difficulty) {
    constexpr int gap = 10;
    // Comes first, since Height() and SetupMissing() read the copy and not the argument.
    m_CachedData = stage;
    const Ref<Widget> frame = Get<Widget>();
    frame->SetHeight(static_cast<int>(Height()) - gap);
    frame->FitTouchBox();
    m_PlayedGroup->SetActive(stage.IsPlayed());
    m_StandardGroup->SetActive(true);
    m_RewardGroup->SetActive(false);
    m_TriviaGroup->SetActive(stage.IsTrivia());
    m_StoryGroup->SetActive(stage.IsStory());
    m_MatchupResetGroup->SetActive(stage.IsMatchupReset());
    // Stories, trivia and the reset use the normal entry without a test, so such a stage must have
    // one, whatever the difficulty.
    if (stage.IsStory()) {
        m_StoryStageNumber->SetText(stage.normal->name);
        m_StoryStageName->SetText(stage.normal->subName);
        m_StoryRead->SetActive(stage.normal->IsCompleted());
    } else if (stage.IsTrivia()) {
        m_TriviaStageNumber->SetText(stage.normal->name);
        m_TriviaStageName->SetText(stage.normal->subName);
        m_TriviaRead->SetActive(stage.normal->IsCompleted());
    } else if (stage.IsMatchupReset()) {
        SetupReset(*stage.normal);
    } else if (const auto& played = stage.GetDifficulty(difficulty)) {
        SetupPlayingStageData(*played);
    } else {
        SetupMissing();
    }
}

void MatchupStageListItem::SetupReset(const StageDifficulty& reset) {
    const bool isLocked = reset.state == static_cast<int>(MatchupData::STATE::NEW);
    m_ResetLSprite->SetColour(isLocked ? Colour{0.5f, 0.5f, 0.5f, 1} : Colour::White);
    m_ResetLockSprite->Owner().SetActive(isLocked);
    m_ResetMessage->Owner().SetActive(isLocked);
    m_ResetMessage->SetText(reset.subName);
}

void MatchupStageListItem::SetupMissing() {
    const StageDifficulty none;
    // The reference may point to none, so none has to live as long as it does. A stage without a
    // normal entry thus shows the defaults.
    const StageDifficulty& named = m_CachedData.normal ? *m_CachedData.normal : none;
    m_StageState->Owner().SetActive(false);
    m_StageNumber->SetText(Text::ConvertMsgColor(named.name, Text::QUIET));
    m_StageName->SetText(Text::ConvertMsgColor(named.subName, Text::QUIET));
    m_AchievementPercent->SetText("");
    m_ConditionGauge->SetFill(0);
    m_StandardNormalGroup->SetActive(false);
    m_StandardBossGroup->SetActive(false);
    m_RewardBg->SetSprite("");
    for (size_t i = 0; i < m_RewardList.size(); ++i) ClearReward(i, i);
}

void MatchupStageListItem::SetupPlayingStageData(const StageDifficulty& played) {
    const bool isBoss = !played.IsNormalBatting();
    MatchupUtil::ShowStateMark(*m_StageState, played.state);
    m_StageNumber->SetText(played.name);
    m_StageName->SetText(played.subName);
    m_AchievementPercent->SetText(Text::ConvertMsgColor(
        fmt::format("{}%", played.progress), played.progress > 99 ? Text::DONE : Text::PLAIN));
    m_ConditionGauge->SetFill(static_cast<float>(played.progress) / 100);
    // Just the texts of the group in use are set; the other group may hold old ones, but it is
    // switched off below.
    if (isBoss) {
        m_MissionMsg->SetText(Text::CreateGoalText(played));
        m_StaminaValueBoss->SetText(std::to_string(played.stamina));
        m_IconBatting->SetActive(!played.IsPitching());
        m_IconPitching->SetActive(played.IsPitching());
    } else {
        m_StaminaValueNormal->SetText(fmt::format("消費スタミナ：{}", played.stamina));
    }
    m_RewardBg->SetSprite(isBoss ? "select_change" : "button_change@sprite");
    m_StandardNormalGroup->SetActive(!isBoss);
    m_StandardBossGroup->SetActive(isBoss);

    // Missions fill the lines from the top, and the places for their pictures up to the last one.
    const size_t places = m_RewardList.size();
    // The limit drops surplus missions and keeps places - missions from wrapping below zero. Both
    // picture lists need at least as many entries as m_RewardList, as thumb runs over the same
    // range.
    const size_t missions = std::min(played.missions.size(), places);
    for (size_t i = 0; i < places; ++i) {
        const size_t thumb = i < missions ? i + places - missions : places - 1 - i;
        if (i < missions) {
            SetupReward(i, thumb, played);
        } else {
            ClearReward(i, thumb);
        }
    }
}

void MatchupStageListItem::SetupReward(size_t mission, size_t thumb,
                                       const StageDifficulty& played) {
    // Starts from a blank line, so the code below has only to switch on what this mission has.
    ClearReward(mission, thumb);
    const StageMission& data = played.missions[mission];
    const Reward& line = m_RewardList[mission];
    const bool isBoss = !played.IsNormalBatting();
    const Text::Status done = data.isCleared ? Text::DONE : Text::PLAIN;
    // The two can differ: with 5 of 5 counted but isCleared not set, the count is coloured as done
    // and the title isn't.
    const Text::Status reached = data.currentCount >= data.targetCount ? Text::DONE : Text::PLAIN;
    if (!data.incentives.empty()) {
        const CommonData::IncentiveData& reward = data.incentives.front();
        // Without a picture the thumbs and the mark in the picture list stay hidden, while the
        // name and the line's own mark are still set.
        if (!reward.imgUrl.empty()) {
            for (const auto& picture : {m_StandardItemThumbList[thumb], Ref(line.m_ItemThumb)}) {
                picture->Owner().SetActive(true);
                App::Texture()->load(picture, reward.GetImgUrl());
            }
            m_StandardItemGetIconList[thumb]->Owner().SetActive(data.isCleared);
        }
        line.m_ItemTGetIcon->Owner().SetActive(data.isCleared);
        const Ref<Label>& name = isBoss ? line.m_BossItemName : line.m_ItemName;
        name->Owner().SetActive(true);
        name->SetText(
            Text::ConvertMsgColor(reward.text, data.isCleared ? Text::DONE : Text::QUIET));
        if (isBoss) name->SetWidth(played.IsPitching() ? 256 : 365);
    }
    // A drama says in words what to do, normal batting says both, the others only how often.
    const bool isDrama = played.stageType == static_cast<int>(MatchupData::PLAYTYPE::DRAMAPITCHING);
    line.m_ConditionMsg->Owner().SetActive(!isBoss || isDrama);
    line.m_ConditionMsg->SetText(Text::ConvertMsgColor(data.title, done));
    line.m_ConditionRate->Owner().SetActive(!isDrama);
    if (isBoss) {
        const bool isPitching =
            played.IsPitching() &&
            played.stageType != static_cast<int>(MatchupData::PLAYTYPE::PITCHING);
        line.m_ConditionRate->SetText(
            Text::ConvertMsgColor(isPitching ? Text::CreatePitchingTargetCountText(played, data)
                                             : Text::CreateTargetCountText(data),
                                  reached));
    } else {
        // Each half has its own colour: 0/3 is plain, in 1/3 the 1 counts as done, and in 3/3 both
        // do.
        line.m_ConditionRate->SetText(
            Text::ConvertMsgColor(std::to_string(data.currentCount),
                                  data.currentCount > 0 ? Text::DONE : Text::PLAIN) +
            "/" + Text::ConvertMsgColor(std::to_string(data.targetCount), reached));
    }
}

void MatchupStageListItem::ClearReward(size_t mission, size_t thumb) {
    const Reward& line = m_RewardList[mission];
    for (const auto& picture : {m_StandardItemThumbList[thumb], Ref(line.m_ItemThumb)}) {
        App::Texture()->load(picture, "");  // one that is still on its way won't show
        picture->Owner().SetActive(false);
    }
    m_StandardItemGetIconList[thumb]->Owner().SetActive(false);
    line.m_ItemTGetIcon->Owner().SetActive(false);
    for (const Ref<Label>& label : std::array<Ref<Label>, 4>{
             line.m_ItemName, line.m_BossItemName, line.m_ConditionMsg, line.m_ConditionRate}) {
        label->SetText("");
        label->Owner().SetActive(false);
    }
}

void MatchupStageListItem::ChangeMainView(bool isStandard) {
    // Other rows keep the groups as SetupData left them, whatever view the list is in.
    if (!m_CachedData.IsPlayed()) return;
    m_StandardGroup->SetActive(isStandard);
    m_RewardGroup->SetActive(!isStandard);
}

void MatchupStageListItem::ChangeDifficulty() {
    // The row asks the list, which knows the current difficulty and view and calls SetupData and
    // ChangeMainView back on it.
    if (m_StageListUi) m_StageListUi->ChangeDifficulty(*this);
}

void MatchupStageListItem::ReleaseTexture() {
    for (const auto& picture : m_StandardItemThumbList) UtilSystem::ReleaseTexture(picture, true);
    for (const Reward& line : m_RewardList) UtilSystem::ReleaseTexture(line.m_ItemThumb, true);
}

}  // namespace game

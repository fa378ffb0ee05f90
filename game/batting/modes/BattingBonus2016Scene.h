#pragma once

#include "game/batting/modes/BattingBonusUI.h"
#include "game/batting/modes/BonusSlotUI2016.h"
#include "game/batting/modes/QuestBattingScene.h"
#include "game/ui/tutorials/TutorialIds.h"

namespace game {

/// One pitch for a reward. The server chooses it.
class BattingBonus2016SceneBase : public QuestBattingScene {
public:
    void onEnterScene() override { StartRoutine(GameStart()); }
    void BackToSelectScene() override;

    FIELDS_OF(QuestBattingScene, m_BonusUI)
    METHODS(BattingBonus2016SceneBase, OnClickContinue)

protected:
    BattingBonus2016SceneBase(MatchupData::BONUSTYPE type, TutorialIds tutorial, const char* title)
        : m_Type(type), m_TutorialId(tutorial), m_Title(title) {}

    BattingData2016::BaseData& Record() override { return m_cData; }
    void FadeEndCallback() override;
    void PreBallReleaseCallback() override;
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
                               bool bBatterRight) override;

    virtual void ShowHomerun() = 0;                     // the reply to one has come
    Routine SendResult(int hitTiming, bool isLeaving);  // with what he has
    /// The reward that the last reply names, then the way back.
    template <class T>
    void ShowReward();
    std::string RewardText() const;

    BattingData2016::BonusData m_cData;
    Need<BattingBonusUI> m_BonusUI;

private:
    Routine GameStart();
    Routine AskChallenge();
    Routine Finish(EBATTING_RESULT eResult);

    MatchupData::BONUSTYPE m_Type;
    TutorialIds m_TutorialId;
    const char* m_Title;  // of the reward's dialog
};

/// A home run starts the slot.
class BattingBonusSlot2016Scene : public BattingBonus2016SceneBase {
public:
    BattingBonusSlot2016Scene();

    FIELDS_OF(BattingBonus2016SceneBase, m_Slot)

protected:
    void ShowHomerun() override;

private:
    Need<BonusSlotUI2016> m_Slot;
};

/// After a home run the player may risk its reward for a better one.
class BattingBonusStepup2016Scene : public BattingBonus2016SceneBase {
public:
    BattingBonusStepup2016Scene();

protected:
    void ShowHomerun() override;

private:
    Routine AskStepup();

    bool m_bStepCheck = true;  // he wasn't asked yet
};

}  // namespace game

/*
 * Declares the texts of the training rows and the screen that sells trainings and help skills.
 * BattingCenter_RATrainingList holds no state and works out titles, hints and sprites from the
 * entry it is given. BattingCenter_RATopUI keeps the data and the scene it got from Setup, and
 * finds its rows by index, so the order of the nodes has to fit the enum and Rows.
 */
#pragma once

#include <vector>

#include "game/events/battingcenter/EventHeader.h"
#include "game/matchup/training/MatchupRACharaStatusUI.h"
#include "game/matchup/training/RARankStrip.h"

namespace game {

class BattingCenter_TopScene;

/// What a row of the training says.
struct BattingCenter_RATrainingList {
    using Training = BattingCenter::Training;
    using ListData = BattingCenter::RA_TraingList::ListData;

    static std::string GetTitle(Training type);
    static std::string SuccessText(Training type);
    /// Why it is closed; empty when it isn't, or can't be opened.
    static std::string UnlockHint(Training type, const ListData& entry, int rarityRank,
                                  int gradeLevel);
    /// It tells how far the training leads.
    static std::string IconOf(Training type, int maxLevel, bool isPitcher);

    static bool IsLevelMax(const ListData& entry) { return entry.currentLevel == entry.maxLevel; }
    /// There is no higher step, whatever the card becomes.
    static bool IsLevelMaximumEnhancement(const ListData& entry) {
        // At level 5 with maxLevel 5 and limitLevel 10 the entry is full for now, but this is
        // still false, as the maximum may yet rise.
        return IsLevelMax(entry) && entry.currentLevel == entry.limitLevel;
    }
};

/// Stars buy help skills, and training for the player's card.
class BattingCenter_RATopUI : public UtilUIBase {
public:
    using EHELPSKILL = BattingCenter::EHELPSKILL;
    using Training = BattingCenter::Training;

    // The data is shared with the scene, not copied: what the scene reads into it is seen here at
    // once, but the rows change only with the next Setup.
    void Setup(std::shared_ptr<BattingCenter::BattingCenterSelectData> data,
               BattingCenter_TopScene& scene);
    void Show();
    void Hide();
    void LimitMissionSetup();
    void SetView(bool helpSkills);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_Header, m_PageButton, m_HelpSkillParent, m_TrainingParent, m_HelpSkill, m_Training,
           m_StarCount, m_CharaUI, m_Rarity)

private:
    // A click's number and the place of a node in m_Training both index this list, so reordering
    // it means reordering the nodes too.
    static constexpr Training Rows[] = {Training::ABI, Training::SP, Training::WAKEUP,
                                        Training::SERVANT, Training::GRADE};

    const BattingCenter::RA_TraingList::ListData& EntryOf(Training type) const;
    // Works only once Setup has stored data whose RAData holds a card; nothing is checked here.
    const Member::Parameter& Card() const { return m_CacheData->RAData->member->Params; }
    bool NeedsEye(EHELPSKILL kind) const;
    void SetupHelpSkill(const Node& row, EHELPSKILL kind) const;
    void SetupTraining(const Node& row, Training type) const;
    void SetupCard();

    Routine BuyHelpSkill(EHELPSKILL kind);
    Routine BuyTraining(Training type);
    std::string Question(const std::string& what, int price) const;

    Need<BattingCenterEventHeader> m_Header;
    Need<SpriteView> m_PageButton;
    Need<Node> m_HelpSkillParent, m_TrainingParent;
    std::vector<Ref<Node>> m_HelpSkill;  // by EHELPSKILL
    std::vector<Ref<Node>> m_Training;   // as in Rows
    Need<Label> m_StarCount;
    Need<MatchupRACharaStatusUI> m_CharaUI;
    Need<RARankStrip> m_Rarity;

    std::shared_ptr<BattingCenter::BattingCenterSelectData> m_CacheData;
    Ref<BattingCenter_TopScene> m_TopScene;
    // Holds the wish for the help skill view. Setup narrows it to the trainings when no event is
    // running.
    bool m_bHelpSkillView = true;
};

}  // namespace game

#pragma once

#include <vector>

#include "game/events/battingcenter/BattingCenter_Data.h"

namespace game {

/// The help skills of a play: which the player has, and which are in effect.
class HelpSkillUse {
public:
    using EHELPSKILL = BattingCenter::EHELPSKILL;
    using Skill = BattingCenter::HelpSkillData;
    static constexpr int m_nHelpSkillMax = 3;  // uses in a play

    /// In the order in which the player sees them; the eye for balls works by itself.
    static constexpr EHELPSKILL Shown[] = {EHELPSKILL::ANTI_HIDEBALL, EHELPSKILL::HISPEED_SWING,
                                           EHELPSKILL::FORCE_CENTER, EHELPSKILL::FORCE_HIPPARI,
                                           EHELPSKILL::FORCE_NAGASHI};

    HelpSkillUse() = default;
    /// With what an interrupted play had used.
    explicit HelpSkillUse(const BattingCenter_Data& data);

    bool HasAny() const { return !m_lstHaveHelpSkill.empty(); }
    int UsesLeft() const { return m_nHelpSkillMax - m_nUseHelpSkillCount; }
    const Skill* GetHaveHelpSkill(EHELPSKILL kind) const;
    const Skill* GetUseHelpSkill(EHELPSKILL kind) const;  // in effect
    const std::vector<Skill>& InEffect() const { return m_lstUseHelpSkill; }

    /// None of its kind is in effect; nor is another one that leads the ball.
    bool IsSkillEnable(EHELPSKILL kind) const;
    bool CanUse(EHELPSKILL kind) const;
    /// False when the player hasn't got it.
    bool UseSkill(EHELPSKILL kind);

    /// After a swing, or none. Without one nobody was helped to hit.
    void Consume(bool isCalledStrike);

private:
    void TakeUse(Skill& skill);

    std::vector<Skill> m_lstHaveHelpSkill, m_lstUseHelpSkill;
    int m_nUseHelpSkillCount = 0;
};

}  // namespace game

#pragma once

#include <string>
#include <vector>

#include "game/Game.h"
#include "game/data/JSONElement.h"

namespace game {

namespace BattingCenter {

ENUM(DIFFICULTY, EASY = 0, NOMAL, HARD, VERY_HARD, MAX)

/// What the player's card can learn.
ENUM(Training, LV = 1, ABI, SP, SERVANT, PARAM, WAKEUP, GRADE)

/// What helps in the cage. The player picks most of them before a pitch; DISPLAY_BALL_TYPE, the eye
/// for special balls, works by itself.
ENUM(EHELPSKILL, ANTI_HIDEBALL = 0, DISPLAY_BALL_TYPE, FORCE_CENTER, FORCE_HIPPARI, FORCE_NAGASHI,
     HISPEED_SWING, MAX)

/// A help skill that the player has, or hasn't learnt: level 0.
struct HelpSkillData {
    explicit HelpSkillData(EHELPSKILL type, int level = 0) : m_eType(type) { SetLevel(level); }

    void SetLevel(int level);
    bool IsDirSkill() const {
        return m_eType == EHELPSKILL::FORCE_CENTER || m_eType == EHELPSKILL::FORCE_HIPPARI ||
               m_eType == EHELPSKILL::FORCE_NAGASHI;
    }

    EHELPSKILL m_eType;
    float m_fRate = 0;       // how often it works
    int m_nEnableCount = 0;  // pitches for which one use lasts
    int m_nUseNum = 0;       // uses in a play
    int m_nLevel = 0;
    int m_Require = 0;  // stars for the next level
};

}  // namespace BattingCenter

/// The help skills by kind and level. Levels above the tables' end are like the last one.
class BattingCenter_HelpSkill {
public:
    using EHELPSKILL = BattingCenter::EHELPSKILL;
    static constexpr int ANTI_FLASH_LEVEL = 2;  // from here on ANTI_HIDEBALL shows all balls

    static std::string GetHelpSkillName(EHELPSKILL kind);
    static std::string GetHelpSkillComment(EHELPSKILL kind);
    static int GetHelpSkillLevelMax(EHELPSKILL kind);
    /// What that level brings; empty above the highest one.
    static std::string GetHelpSkillLvGetComment(EHELPSKILL kind, int level);
    static float GetHelpSkillRate(EHELPSKILL kind, int level);
    static int GetHelpSkillEnableCount(EHELPSKILL kind, int level);
    static int GetHelpSkillUseCount(EHELPSKILL kind, int level);

    /// The "helpSkill" of a reply, by kind: all six, or those that the player has learnt.
    static std::vector<BattingCenter::HelpSkillData> Deserialize(const JSONElement& element,
                                                                 bool keepLevelZero);
};

}  // namespace game

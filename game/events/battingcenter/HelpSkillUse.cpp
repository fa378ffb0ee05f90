/*
 * Keeps the account of help skills during a play. One list holds the skills that the player has
 * with the uses left, the other holds copies of those in effect with the pitches left. A caller
 * asks CanUse, then calls UseSkill, and calls Consume once the pitch is over. The constructor
 * rebuilds both lists when a play is resumed.
 */
#include "game/events/battingcenter/HelpSkillUse.h"

#include <algorithm>

namespace game {

namespace {

template <class Skills>
auto* Find(Skills& skills, HelpSkillUse::EHELPSKILL kind) {
    const auto found = std::ranges::find(skills, kind, &HelpSkillUse::Skill::m_eType);
    return found == skills.end() ? nullptr : &*found;
}

}  // namespace

HelpSkillUse::HelpSkillUse(const BattingCenter_Data& data) {
    for (const EHELPSKILL kind : Shown) {
        const int level = data.GetSkillLevel(kind);
        if (level > 0) m_lstHaveHelpSkill.emplace_back(kind, level);
    }
    const BattingCenter_Data::Restart& restart = data.restartData;
    if (!restart.alreadyStart) return;
    // Each entry costs one use, so a kind that is listed twice costs two.
    for (const int kind : restart.useSkill) {
        if (Skill* skill = Find(m_lstHaveHelpSkill, static_cast<EHELPSKILL>(kind))) TakeUse(*skill);
    }
    for (size_t kind = 0; kind < restart.skill_EnableCount.size(); ++kind) {
        Skill* skill = Find(m_lstHaveHelpSkill, static_cast<EHELPSKILL>(kind));
        if (!skill || restart.skill_EnableCount[kind] <= 0) continue;
        m_lstUseHelpSkill.push_back(*skill);
        m_lstUseHelpSkill.back().m_nEnableCount = restart.skill_EnableCount[kind];
        const auto& used = restart.useSkill;
        // A skill in effect that useSkill doesn't list still costs its use; a listed one has paid
        // above.
        if (std::ranges::find(used, static_cast<int>(kind)) == used.end()) TakeUse(*skill);
    }
}

void HelpSkillUse::TakeUse(Skill& skill) {
    --skill.m_nUseNum;
    ++m_nUseHelpSkillCount;
}

const HelpSkillUse::Skill* HelpSkillUse::GetHaveHelpSkill(EHELPSKILL kind) const {
    return Find(m_lstHaveHelpSkill, kind);
}

const HelpSkillUse::Skill* HelpSkillUse::GetUseHelpSkill(EHELPSKILL kind) const {
    return Find(m_lstUseHelpSkill, kind);
}

bool HelpSkillUse::IsSkillEnable(EHELPSKILL kind) const {
    return std::ranges::none_of(m_lstUseHelpSkill, [kind](const Skill& used) {
        // While FORCE_CENTER is in effect, FORCE_HIPPARI is refused too, but ANTI_HIDEBALL is not.
        return used.m_eType == kind || (used.IsDirSkill() && Skill(kind).IsDirSkill());
    });
}

bool HelpSkillUse::CanUse(EHELPSKILL kind) const {
    const Skill* skill = GetHaveHelpSkill(kind);
    return UsesLeft() > 0 && skill && skill->m_nUseNum > 0 && IsSkillEnable(kind);
}

// Checks only that the player has the skill; the uses left and clashes are for CanUse, to be asked
// first. The copy counts down its pitches, while the original keeps the full number for the next
// use.
bool HelpSkillUse::UseSkill(EHELPSKILL kind) {
    Skill* skill = Find(m_lstHaveHelpSkill, kind);
    if (!skill) return false;
    m_lstUseHelpSkill.push_back(*skill);
    TakeUse(*skill);
    return true;
}

void HelpSkillUse::Consume(bool isCalledStrike) {
    for (Skill& skill : m_lstUseHelpSkill) {
        // After a called strike, skills that lead the ball keep their pitch; the others lose one.
        if (!isCalledStrike || !skill.IsDirSkill()) --skill.m_nEnableCount;
    }
    std::erase_if(m_lstUseHelpSkill, [](const Skill& skill) { return skill.m_nEnableCount < 1; });
}

}  // namespace game

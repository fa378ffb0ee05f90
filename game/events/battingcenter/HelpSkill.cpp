/*
 * Keeps the table of help skills and answers questions about them by kind and level. The getters
 * look up the row with Find, and where a value varies by level, pick it with AtLevel; each has its
 * own answer for a kind outside the table. HelpSkillData::SetLevel copies the values of a level
 * into a skill, and Deserialize uses it to turn a reply into a list of skills.
 */
#include "game/events/battingcenter/HelpSkill.h"

#include <algorithm>
#include <array>

#include "game/data/UtilJSON.h"

namespace game {

using BattingCenter::HelpSkillData;

namespace {

// One kind of skill. The numbers cover five levels but the texts four, so a text may be read only
// up to topLevel.
struct Row {
    const char* name;
    const char* comment;
    int topLevel;
    // Pitches for which one use lasts, the same at each level from 1 on.
    int balls;
    std::array<int, 5> uses;  // from level 1 on
    std::array<float, 5> rates;
    std::array<const char*, 4> levels;
};

constexpr std::array<float, 5> Always{1, 1, 1, 1, 1};
constexpr const char *Twice = "1度の挑戦で2回使える", *Thrice = "1度の挑戦で3回使える";

/// By EHELPSKILL.
constexpr Row Rows[] = {
    {"心眼",
     "魔球が見えるようになる",
     4,
     3,
     {1, 1, 2, 3, 3},
     Always,
     {"3球分消える魔球が見える", "分身球にも有効になる", Twice, Thrice}},
    {"選球眼",
     "",
     4,
     10,
     {10, 10, 10, 10, 3},
     {0.25f, 0.5f, 0.75f, 1, 1},
     {"25%で特殊ボールを見極められる", "判別率が 25% ＞ 50% にUP", "判別率が 50% ＞ 75% にUP",
      "判別率が 75% ＞ 100% にUP"}},
    {"超センター返し",
     "センター方向に打てる",
     3,
     1,
     {1, 2, 3, 3, 3},
     Always,
     {"次の打球が必ずセンターに飛ぶ", Twice, Thrice, ""}},
    {"超ひっぱり",
     "ひっぱり方向に打てる",
     3,
     1,
     {1, 2, 3, 3, 3},
     Always,
     {"次の打球が必ずひっぱり方向に飛ぶ", Twice, Thrice, ""}},
    {"超流し打ち",
     "流し打ち方向に打てる",
     3,
     1,
     {1, 2, 3, 3, 3},
     Always,
     {"次の打球が必ず流し打ち方向に飛ぶ", Twice, Thrice, ""}},
    {"集中眼",
     "球速がゆっくりになる",
     4,
     3,
     {1, 1, 2, 3, 3},
     Always,
     {"3球分、通常球の体感球速がゆっくりになる", "特殊ボールにも有効になる", Twice, Thrice}},
};

// The kind is the index, so the rows must stay in the order of EHELPSKILL. A kind outside the
// table gives null.
const Row* Find(BattingCenter::EHELPSKILL kind) {
    const auto number = static_cast<size_t>(kind);
    return number < std::size(Rows) ? &Rows[number] : nullptr;
}

template <class Values>
auto AtLevel(const Values& values, int level) {
    using Value = typename Values::value_type;
    // Level 0 gives zero and level 7 the fifth value. The test for low levels has to come first:
    // as a size_t a negative level would be huge and give the last value.
    return level < 1 ? Value() : values[std::min<size_t>(level, values.size()) - 1];
}

}  // namespace

// Keeps the rate, pitches and uses in step with the level. m_Require doesn't come from the table
// and stays as it is.
void HelpSkillData::SetLevel(int level) {
    m_nLevel = level;
    m_fRate = BattingCenter_HelpSkill::GetHelpSkillRate(m_eType, level);
    m_nEnableCount = BattingCenter_HelpSkill::GetHelpSkillEnableCount(m_eType, level);
    m_nUseNum = BattingCenter_HelpSkill::GetHelpSkillUseCount(m_eType, level);
}

std::string BattingCenter_HelpSkill::GetHelpSkillName(EHELPSKILL kind) {
    const Row* row = Find(kind);
    return row ? row->name : "";
}

std::string BattingCenter_HelpSkill::GetHelpSkillComment(EHELPSKILL kind) {
    const Row* row = Find(kind);
    return row ? row->comment : "";
}

int BattingCenter_HelpSkill::GetHelpSkillLevelMax(EHELPSKILL kind) {
    const Row* row = Find(kind);
    return row ? row->topLevel : 1;
}

std::string BattingCenter_HelpSkill::GetHelpSkillLvGetComment(EHELPSKILL kind, int level) {
    const Row* row = Find(kind);
    // topLevel is at most 4, the size of levels, so this check also keeps the index inside the
    // array.
    return row && level >= 1 && level <= row->topLevel ? row->levels[level - 1] : "";
}

float BattingCenter_HelpSkill::GetHelpSkillRate(EHELPSKILL kind, int level) {
    const Row* row = Find(kind);
    return row ? AtLevel(row->rates, level) : 0;
}

int BattingCenter_HelpSkill::GetHelpSkillEnableCount(EHELPSKILL kind, int level) {
    const Row* row = Find(kind);
    // Level 0 gives none, even for a kind in the table; an unknown kind gets 10 pitches from level
    // 1 on.
    return level < 1 ? 0 : row ? row->balls : 10;
}

int BattingCenter_HelpSkill::GetHelpSkillUseCount(EHELPSKILL kind, int level) {
    const Row* row = Find(kind);
    return row ? AtLevel(row->uses, level) : level < 1 ? 0 : 10;
}

std::vector<HelpSkillData> BattingCenter_HelpSkill::Deserialize(const JSONElement& element,
                                                                bool keepLevelZero) {
    std::vector<HelpSkillData> skills;
    // Starts with each kind at level 0, in order, so that an id from the reply is also the
    // position in the list. Kinds that the reply doesn't name stay at level 0.
    for (int kind = 0; kind < static_cast<int>(EHELPSKILL::MAX); ++kind) {
        skills.emplace_back(static_cast<EHELPSKILL>(kind));
    }
    if (const JSONElement list = element.getElement("helpSkill")) {
        for (const JSONElement item : list) {
            int id = -1;
            UtilJSON::GetInt(id, "id", item);
            if (id < 0 || id >= static_cast<int>(skills.size())) continue;
            int level = 0;
            UtilJSON::GetInt(level, "lv", item);
            skills[id].SetLevel(std::max(level, 0));
            UtilJSON::GetInt(skills[id].m_Require, "require", item);
        }
    }
    // Only after the loop: removing a skill earlier would shift the others away from the positions
    // that their ids stand for.
    if (!keepLevelZero)
        std::erase_if(skills, [](const auto& skill) { return skill.m_nLevel == 0; });
    return skills;
}

}  // namespace game

/*
 * Turns the server's player records into CharaData and answers where a player may stand and how
 * well he does there. Create and CreateList read the JSON, with the grade maps read separately
 * from the plain fields. The slot questions convert a line-up slot to a field position first and
 * then look at the main position or at the grades.
 */
#include "game/events/owner/data/CharaData.h"

#include <algorithm>

#include "game/data/UtilJSON.h"
#include "game/dugout/data/UtilDugout.h"

namespace game::Management {

namespace {

constexpr size_t PARAM_COUNT = 3;

/// Reads {"6": 3}: a grade for each position or place.
template <class Key>
Dugout::GradeMap<Key> ReadGrades(const JSONElement& json, const char* key) {
    Dugout::GradeMap<Key> grades;
    const JSONElement entries = json.getElement(key);
    if (!entries) return grades;
    for (const std::string& name : entries.getKeys()) {
        // atoi gives 0 for a key that is not a number, and such entries are skipped along with
        // zero and negative ones. {"6": 3} stores grade 3 under key 6.
        const int number = std::atoi(name.c_str());
        if (number > 0) grades.Set(Key(number), DUGOUT_GRADE(entries.getValueInt(name)));
    }
    return grades;
}

bool IsPitching(DUGOUT_POSITION position) {
    // Relies on the pitching positions lying side by side in the enum.
    return position >= DUGOUT_POSITION::P_P1 && position <= DUGOUT_POSITION::P_P3;
}

}  // namespace

Chara CharaData::Create(const JSONElement& json) {
    const auto card = std::make_shared<CharaData>();
    // Without JSON the record keeps its defaults, so the result is a blank player and not null,
    // which would mean an empty slot.
    card->Deserialize(json);
    return card;
}

CharaList CharaData::CreateList(const JSONElement& reply, const char* key) {
    CharaList cards;
    const JSONElement list = reply.getElement(key);
    if (!list || !list.isList()) return cards;
    for (const JSONElement json : list) cards.push_back(Create(json));
    return cards;
}

void CharaData::Deserialize(const JSONElement& json) {
    if (!json) return;
    UtilJSON::Deserialize(*this, json);
    // A negative place becomes 0; otherwise IsStartMember, which tests for anything but 0, would
    // count him as placed.
    lineup = std::max(lineup, 0);  // a place in lists
    Positions = ReadGrades<DUGOUT_POSITION>(json, "positions");
    Lineups = ReadGrades<DUGOUT_LINEUP>(json, "lineups");
}

bool CharaData::IsPitcher() const {
    return IsPitching(DUGOUT_POSITION(mainPos));
}

DUGOUT_POSLINEUP CharaData::GetPosLineup() const {
    // For the batting order, `lineup` says when he bats and `pos` where he stands, so `pos` is the
    // slot. Elsewhere `lineup` itself is the slot, which needs both enums to use the same numbers
    // there.
    const bool bats = lineup >= int(DUGOUT_LINEUP::L_1) && lineup <= int(DUGOUT_LINEUP::L_9);
    return DUGOUT_POSLINEUP(bats ? pos : lineup);
}

DUGOUT_GRADE CharaData::GetProperPosition(DUGOUT_POSITION position) const {
    // No list at all means NORMAL everywhere, but once there is a list, a position missing from it
    // means NONE.
    return Positions.empty() ? DUGOUT_GRADE::NORMAL : Positions.Get(position, DUGOUT_GRADE::NONE);
}

DUGOUT_GRADE CharaData::GetProperPosition(DUGOUT_POSLINEUP slot) const {
    return GetProperPosition(UtilDugout::ConvertToDugoutPosition(slot));
}

DUGOUT_GRADE CharaData::GetProperLineup(DUGOUT_LINEUP slot) const {
    // The place in the order makes no difference for a pitcher. A batter without a grade for it
    // counts as NORMAL.
    return IsPitcher() ? DUGOUT_GRADE::NORMAL : Lineups.Get(slot, DUGOUT_GRADE::NORMAL);
}

bool CharaData::PlaysAny(DUGOUT_POSITION first, DUGOUT_POSITION last) const {
    for (const auto& [position, grade] : Positions) {
        // WEAK is not enough, and one better grade within the range is. The range follows the
        // enum's order, both ends included.
        if (position >= first && position <= last && grade > DUGOUT_GRADE::WEAK) return true;
    }
    return false;
}

bool CharaData::IsAvailableInfieldDeffence() const {
    return PlaysAny(DUGOUT_POSITION::P_1B, DUGOUT_POSITION::P_SS);
}

bool CharaData::IsAvailableOutfieldDeffence() const {
    return PlaysAny(DUGOUT_POSITION::P_LF, DUGOUT_POSITION::P_RF);
}

bool CharaData::IsEnableSet(DUGOUT_POSLINEUP slot) const {
    using enum DUGOUT_POSLINEUP;
    switch (slot) {
        case L_NONE:
            return true;
        case L_MASCOT1:
        case L_MASCOT2:
            // A mascot slot takes only a card whose main position is that very mascot.
            return mainPos == int(UtilDugout::ConvertToDugoutPosition(slot));
        case L_DI:
            return IsAvailableInfieldDeffence();
        case L_DO:
            return IsAvailableOutfieldDeffence();
        default:
            // Pitchers go only to pitching slots and batters only to the others. How well he plays
            // there is left to IsProper.
            return IsPitcher() == IsPitching(UtilDugout::ConvertToDugoutPosition(slot));
    }
}

bool CharaData::IsProper(DUGOUT_POSLINEUP slot) const {
    using enum DUGOUT_POSLINEUP;
    switch (slot) {
        // These slots are tied to no single field position, so there is no grade to look up and
        // being a batter is enough.
        case L_DH:
        case L_PH:
        case L_PR:
        case L_DI:
        case L_DO:
            return IsBatter();
        default:
            return GetProperPosition(slot) != DUGOUT_GRADE::NONE;
    }
}

int CharaData::GetCapa(DUGOUT_POSLINEUP setpos) const {
    int capa = 0;
    if (setpos == DUGOUT_POSLINEUP::L_NONE) return capa;
    // The sum is the same in every slot, whatever his grade there. GetParam gives 0 for a missing
    // value, so a short list is fine: {50, 40} makes 90.
    for (size_t i = 0; i < PARAM_COUNT; ++i) capa += GetParam(i);
    return capa;
}

std::string CharaData::GetPictureUrl(const char* kind) const {
    // The team is padded to two digits, so team 7 becomes "07". photoVersion goes into the query,
    // which changes the address whenever the version does.
    return fmt::format("img/{}/{}/{:02}/{}.jpg?p={}", kind, seasonId, teamId, charaId,
                       photoVersion);
}

}  // namespace game::Management

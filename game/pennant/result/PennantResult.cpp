/*
 * Builds a PennantResult from the server's reply and formats the day of the match. Deserialize
 * first replaces the whole object with the plain fields, then fills the nested parts one by one;
 * the teams come with the battle result and get their class and points last. A learned ability, a
 * mascot or a key missing from the reply stays an empty optional. The setters for sub abilities
 * let callers write a slot by its number.
 */
#include "game/pennant/result/PennantResult.h"

namespace game {

namespace Baseball::Pennant {

void learn::UserCharaSubAbility::SetAb(int i, int val) {
    const std::array slots{&ab1, &ab2, &ab3, &ab4, &ab5, &ab6};
    // Slot 1 is slots[0]; 0 and 7 are ignored rather than written out of range.
    if (i >= 1 && i <= Slots) *slots[i - 1] = val;
}

void learn::UserCharaSubAbility::SetAbn(int i, const std::string& val) {
    const std::array slots{&abn1, &abn2, &abn3, &abn4, &abn5, &abn6};
    if (i >= 1 && i <= Slots) *slots[i - 1] = val;
}

void Mascot::Deserialize(const JSONElement& elem) {
    // Without "chara" the path of an earlier read would otherwise remain.
    imgUrl.clear();
    if (const JSONElement chara = elem.getElement("chara")) {
        learn::Player card;
        UtilJSON::Deserialize<learn::Player>(card, chara);
        // Season 2017, team 3, id 12 and pv 4 give img/thumb/2017/03/12.jpg?4.
        imgUrl =
            fmt::format("img/thumb/{}/{:02}/{}.jpg?{}", card.season, card.team, card.id, card.pv);
    }
    if (const JSONElement profile = elem.getElement("prof")) {
        UtilJSON::GetString(h, "h", profile);
        UtilJSON::GetString(w, "w", profile);
        UtilJSON::GetString(hp, "hp", profile);
        UtilJSON::GetString(appear, "appear", profile);
    }
}

}  // namespace Baseball::Pennant

void PennantResult::Deserialize(const JSONElement& jsonElem) {
    using namespace Baseball::Pennant;
    *this = UtilJSON::Deserialize<PennantResult>(jsonElem);
    // The assignment above replaced the whole object, so this and all that follows has to come
    // after it.
    m_cBattleResult = PennantBattleResult(jsonElem);
    if (const JSONElement learned = UtilJSON::GetRecord(jsonElem, "learn")) {
        m_Learn.emplace();
        const auto read = [&learned](auto& record, const char* key) {
            // A part that is absent keeps the defaults from emplace.
            const JSONElement part = learned.getElement(key);
            if (part) UtilJSON::Deserialize<std::decay_t<decltype(record)>>(record, part);
        };
        read(m_Learn->m_Player, "player");
        read(m_Learn->m_SubAbility, "subAbility");
        read(m_Learn->m_ucSubAbility, "ucSubAbility");
    }
    m_lstIncentive = UtilJSON::DeserializeMembers<Incentive>(jsonElem, "incentive");
    m_lstBonusIncentive = UtilJSON::DeserializeMembers<Incentive>(jsonElem, "bonusIncentive");
    m_lstMedalIncentive =
        UtilJSON::DeserializeMembers<PennantMedalIncentive, Incentive>(jsonElem, "medalIncentives");
    m_MiracleslotIncentive =
        UtilJSON::DeserializeMembers<MiracleSlotResultData::MedalIncentive, MiracleSlot::Incentive>(
            jsonElem.getElement("miracleSlotIncentives"), "presentIncentives");
    if (const JSONElement mascot = UtilJSON::GetRecord(jsonElem, "mascot")) {
        m_Mascot.emplace().Deserialize(mascot);
    }
    const JSONElement key = jsonElem.getElement("challengeWorld");
    if (key.isObject()) getKey = EventWorld::GetKeyData(key);

    // These pairs have the visitor first.
    Team& player = m_cBattleResult.m_Player;
    Team& opponent = m_cBattleResult.m_Opponent;
    // Index 0 is the visitor, 1 the home team: with classes 3 and 5, a home player gets 5 and the
    // opponent 3. isHome is known once the battle result is read.
    const int own = player.isHome ? 1 : 0;
    const JSONElement classes = jsonElem.get("classId"), points = jsonElem.get("point");
    player.playerClass = classes.getValueInt(own);
    opponent.playerClass = classes.getValueInt(1 - own);
    player.racePoint = points.getValueInt(own);
    opponent.racePoint = points.getValueInt(1 - own);
    if (const JSONElement change = UtilJSON::GetRecord(jsonElem, "pointDiff")) {
        racePoint_diff = change.getValueInt(own);
    }
}

std::string PennantResult::m_strMonthDay() const {
    if (monthDay == 0) return "";
    // 20170405 splits into 2017, 4 and 5.
    const Date day{.year = monthDay / 10000, .month = monthDay / 100 % 100, .day = monthDay % 100};
    return Date::Local(day.FromLocal()).Format("M/d ddd") + "\n開催試合";
}

}  // namespace game

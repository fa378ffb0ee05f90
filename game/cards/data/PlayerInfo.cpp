/*
 * Turns the card's record into the texts and checks that screens need, leaving the wording of
 * names and abilities to MemberParam.
 */
#include "game/cards/data/PlayerInfo.h"

namespace game {

std::string PlayerInfo::Name() const {
    return MemberParam::NameOnCard(Card().Name, Card().RAMember, Card().Season);
}

std::string PlayerInfo::Skill() const {
    return MemberParam::SkillText(Card().Ab, Card().Abn, Card().AbLv);
}

std::string PlayerInfo::ShortMainAbi() const {
    return MemberParam::AbilityCategoryName(Card().Ab);
}

std::string PlayerInfo::Season() const {
    // 1501 gives "2015Season.1": the hundreds are the year, the last digit the part of it.
    return fmt::format("20{:02}Season.{}", Card().Season / 100, Card().Season % 10);
}

bool PlayerInfo::NgTradePresentUnLockButtonActive() const {
    // With RAMember set, only a season below 1301 passes; without it, the season doesn't matter.
    return Card().NgTradePresent && (!Card().RAMember || Card().Season < 1301);
}

int PlayerInfo::GradeStatus(int index) const {
    if (Card().GradeLevel < 1 || index < 0 || index > 2) return 0;
    return Card().GradeStatus[index];
}

}  // namespace game

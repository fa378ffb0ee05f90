/*
 * Wraps a shared Member and answers each question by reading its Params through the private
 * Card(). Plain getters hand a field back as it is, while others combine fields: the three
 * parameters add the bonus of the support cards, and the texts are formatted in the .cpp. Getters
 * that return a const reference to a text or list point into the Member, so copy the value if it
 * has to outlast the card or a change of it.
 */
#pragma once

#include <memory>
#include <string>

#include "game/cards/data/Member.h"

namespace game {

/// An owned card as screens show it. It keeps nothing of its own: a change of the card shows at the
/// next call.
class PlayerInfo {
public:
    // Needs a card: with a null pointer only MyInfo may be called, since the other getters go
    // through Card(), which doesn't check.
    explicit PlayerInfo(std::shared_ptr<Member> info) : m_MyInfo(std::move(info)) {}

    const std::shared_ptr<Member>& MyInfo() const { return m_MyInfo; }

    std::string Name() const;
    std::string Level() const { return std::to_string(Card().Lv); }
    std::string MaxLevel() const { return std::to_string(Card().MaxLv); }
    std::string Skill() const;         // "【打】強打 + 2"
    std::string ShortMainAbi() const;  // "【打】"
    std::string Season() const;        // "2015Season.1"
    /// With what the support cards add.
    int Parameter1() const { return Card().Parameter1 + Card().ServantBonus(1); }
    int Parameter2() const { return Card().Parameter2 + Card().ServantBonus(2); }
    int Parameter3() const { return Card().Parameter3 + Card().ServantBonus(3); }
    // Tests for equality, so a level above MaxLv would not count as the maximum.
    bool LevelMax() const { return Card().Lv == Card().MaxLv; }
    // Seasons are written as year and part, so 1501 passes and 1402 doesn't.
    bool DevelopmentPlayer() const { return Card().RAMember && Card().Season > 1500; }
    bool NgTradePresentUnLockButtonActive() const;
    int GradeStatus(int index) const;  // 0 to 2; 0 for a card without a grade

    const std::string& CID() const { return Card().CID; }
    const std::string& UCID() const { return Card().UCID; }
    int NextLevel() const { return Card().Exp; }
    int Team() const { return Card().Team; }
    int Cost() const { return Card().Cost; }
    int IntSeason() const { return Card().Season; }
    int Rarity() const { return Card().Rarity; }
    MemberParam::MemberType Type() const { return Card().Type; }
    CharaRole::RoleId RoleID() const { return Card().RoleID; }
    bool RAMember() const { return Card().RAMember; }
    int MainPos() const { return Card().MainPos; }
    int Position() const { return Card().Pos; }
    int Lineup() const { return Card().Lineup; }
    const std::vector<std::string>& Positions() const { return Card().Positions; }
    const std::vector<std::string>& Lineups() const { return Card().Lineups; }
    const std::vector<Servant>& Servants() const { return Card().Servants; }
    const std::array<std::string, 4>& SubAbilitys() const { return Card().Subability; }
    bool AvailableLimitBreak() const { return Card().AvailableLimitBreak; }
    int LimitBreakLv() const { return Card().LimitBreakLv; }
    int LimitBreakExp() const { return Card().LimitBreakExp; }
    const std::array<int, 3>& LimitBreakAddPoints() const { return Card().LimitBreakAddPoints; }
    int GradeLevel() const { return Card().GradeLevel; }
    bool NgTradePresent() const { return Card().NgTradePresent; }
    int64_t RecoverAt() const { return Card().RecoverAt; }

private:
    // Fetched anew at each call, so replacing Params as a whole in the Member is noticed too.
    const Member::Parameter& Card() const { return m_MyInfo->Params; }

    // Shared ownership: the card lives at least as long as this object.
    std::shared_ptr<Member> m_MyInfo;
};

}  // namespace game

#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "game/dugout/data/SortData.h"
#include "game/dugout/data/TeamAbility.h"
#include "game/dugout/data/TopData.h"

namespace game::Dugout {

/// A farm room, where cards are kept out of the way.
struct FarmData {
    static constexpr int CAPACITY = 50;

    FIELDS(id, roomNo, name, numberOfUserChara)

    bool IsMax() const { return numberOfUserChara >= CAPACITY; }
    std::string GetNumberPerCapacity() const;  // "12/50"

    int id = 0, roomNo = 0;
    std::string name;
    int numberOfUserChara = 0;
};

/// The storage of cards that the player offers for trade.
struct TradeStatus {
    FIELDS(id, userId, comment, numberOfUserChara, maxChara)

    int id = 0, userId = 0;
    std::string comment;
    int numberOfUserChara = 0, maxChara = 0;
};

/// What the server last said of the player's cards: one for all of the dugout's screens, until
/// they are left. Replies change it, through these readers; an element that lacks a key leaves its
/// part as it was, unless a comment says otherwise.
class DugoutData {
public:
    static void DeserializeTopData(const JSONElement& reply);
    /// The reply that opens the dugout. False, and nothing changes, for what is no reply.
    static bool DeserializeFirstTopData(const JSONElement& reply);
    static bool DeserializeTopData(const std::string& text);  // the same
    /// Forgets the cards of all rooms.
    static void DeserializeFarmList(const JSONElement& reply);
    static void DeserializeFarmMember(const FarmData& farm, const JSONElement& reply);
    static void DeserializeTradeStorageUserCharas(const JSONElement& reply);
    static void DeserializeTeamAbility(const JSONElement& reply);
    static void DeserializeActiveSubAbility(const JSONElement& reply);
    // What a change of the order would do
    static void DeserializeUpDownTeamAbi(const JSONElement& reply);  // none when the key is missing
    static void DeserializeUpDownActiveSubAbility(const JSONElement& reply);
    static void DeserializeChangeAfterTotalCapa(const JSONElement& reply);

    static void AddMemberChara(const CharaList& cards);
    static void RemoveMemberChara(const CharaList& cards);
    static void RemoveFarmMemberChara(const CharaList& cards, int farmID);
    /// That room holds so many more.
    static void AddFarmCount(int farmID, int more);
    /// Cards, strength and player of a reply. Call the roster's UpdateMembers when cards may have
    /// moved.
    static void OverrideMemberData(const JSONElement& reply);
    static void OverrideCharaData(const JSONElement& card);
    /// Also in a farm room that was opened, or in the trade storage; null when it isn't known.
    static Chara FindCard(const std::string& id);
    /// What stands for that card now: a reply replaces the whole record.
    static Chara Newest(const Chara& card);

    static void ReleaseDataAll();  // the modes below stay

    static inline std::shared_ptr<TopData> topData;  // null until the dugout has been read
    static inline std::vector<FarmData> lstFarm;
    static inline std::map<int, CharaList> dicFarmMember;  // by room, those that were opened
    static inline std::vector<TeamAbility> abilities, downAbilities, upAbilities;
    static inline std::vector<ActiveSubAbilityData> activeSubAbilities, upActiveSubAbilities,
        downActiveSubAbilities;
    static inline SortData sortData;
    static inline CharaList lstTradeMember;
    static inline TradeStatus tradeStatus;
    static inline int countGC = 0;  // details of cards with effects closed since memory was freed

    static inline bool bSOC = false;                                     // the cup's dugout
    static inline bool bForceBullpen = false, bForceMemberList = false;  // where it opens

private:
    static void Override(const CharaList& cards);
    static Chara* FindStored(const std::string& id);  // outside the roster
};

}  // namespace game::Dugout

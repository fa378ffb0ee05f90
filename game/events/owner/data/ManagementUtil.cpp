/*
 * Holds rules that the event's screens share: splitting money into 億 and 万, pricing a contract,
 * colouring texts, and adding up and sorting a team. The functions work on what they are given and
 * change no shared state, though the check over all players reads the list in ManagementData. Text
 * and colour of a condition come from one lookup, so both agree on which values are unknown.
 * Sprites are left to the dugout's helpers, for which a card of the event is first copied into the
 * dugout's type.
 */
#include "game/events/owner/data/ManagementUtil.h"

#include <algorithm>
#include <array>
#include <tuple>

#include "game/app/Baseball_System.h"
#include "game/dugout/data/CharaData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/events/owner/data/ManagementData.h"

namespace game::Management {

namespace {

struct Condition {
    const char *text, *colour;
};
/// From 1, the worst
constexpr std::array Conditions = {Condition{"絶不調", "ba7dff"}, Condition{"不調", "68bdff"},
                                   Condition{"普通", "ffffff"}, Condition{"好調", "ffea00"},
                                   Condition{"絶好調", "ff973b"}};

/// By TextColorType
constexpr std::array TextColours = {"ffffff", "ffff00", "ff0000", "00ff00",
                                    "0000ff", "000000", "f08300"};

const Condition* ConditionOf(int condition) {
    // Checked before indexing, as the table starts at 0 and conditions at 1: 3 reads entry 2,
    // "普通", while 0 gives null.
    const bool isKnown =
        condition >= CharaData::WORST_CONDITION && condition <= CharaData::BEST_CONDITION;
    return isKnown ? &Conditions[size_t(condition) - 1] : nullptr;
}

// Puts the text in the label's colour marks: "好調" becomes "[ffea00]好調[-]".
std::string Coloured(const std::string& text, const char* colour) {
    return fmt::format("[{}]{}[-]", colour, text);
}

/// What a card of the dugout would know of where he stands, and could.
Dugout::CharaData PlacesOf(const CharaData& data) {
    // What isn't copied keeps its default, so a dugout helper that comes to need another field has
    // to get it here.
    Dugout::CharaData card;
    card.mainPos = data.mainPos;
    card.lineup = data.lineup;
    card.pos = data.pos;
    card.Positions = data.Positions;
    card.Lineups = data.Lineups;
    return card;
}

}  // namespace

// Money

int ManagementUtil::GetMoneyBillionConvertToInt(int64_t money) {
    return money < BILLION ? 0 : int(money / BILLION);  // a debt isn't divided
}

int ManagementUtil::GetMoneyLessBillionConvertToInt(int64_t money) {
    // 250,000,000 splits into 2 and 5000; what is under 10,000 is cut off. A debt stays whole in
    // this part: -250,000,000 gives 0 and -25000.
    return int((money < BILLION ? money : money % BILLION) / TEN_THOUSAND);
}

std::string ManagementUtil::GetMoneyConvertToString(int64_t money) {
    const int billions = GetMoneyBillionConvertToInt(money);
    const int rest = GetMoneyLessBillionConvertToInt(money);
    // The second part is written even when it is 0, so 300,000,000 reads "3億0万".
    return billions == 0 ? fmt::format("{}万", rest) : fmt::format("{}億{}万", billions, rest);
}

void ManagementUtil::ShowMoney(int64_t money, toolkit::Label& billions, Node& billionsUnit,
                               toolkit::Label& rest) {
    const int count = GetMoneyBillionConvertToInt(money);
    billions.Owner().SetActive(count > 0);
    billionsUnit.SetActive(count > 0);
    billions.SetText(std::to_string(count));
    rest.SetText(std::to_string(GetMoneyLessBillionConvertToInt(money)));
}

int64_t ManagementUtil::GetContractSalary(int percent, const CharaData& data) {
    // A popularity of 50 leaves the salary as it is. With 75, a salary of 1,000,000 becomes
    // 1,500,000, and 80 percent of that are 1,200,000.
    return data.salary * data.popular / 50 * percent / 100;
}

bool ManagementUtil::HasContractFundForOneChara(int64_t currentFund, int percent,
                                                const CharaData& data) {
    // A fund that just equals the price isn't enough; something has to be left.
    return GetContractSalary(percent, data) < currentFund;
}

bool ManagementUtil::HasContractFundForAllChara(int64_t currentFund, int percent) {
    // One player within the fund makes this true, and an empty list gives false.
    return std::ranges::any_of(ManagementData::CharaList_().players, [&](const Chara& card) {
        return HasContractFundForOneChara(currentFund, percent, *card);
    });
}

// Texts and sprites

std::string ManagementUtil::ChangeTextColor(const std::string& str, TextColorType type) {
    // The cast turns a negative type into a huge number, so one comparison covers both ends. An
    // unknown type leaves the text without colour.
    return size_t(type) < TextColours.size() ? Coloured(str, TextColours[size_t(type)]) : str;
}

std::string ManagementUtil::GetCondtionText(int condition) {
    const Condition* known = ConditionOf(condition);
    return known ? Coloured(known->text, known->colour) : "";
}

std::string ManagementUtil::GetColorCodeByCondition(int condition) {
    const Condition* known = ConditionOf(condition);
    // White for an unknown condition, so the result can be used as a colour without a check.
    return known ? known->colour : "ffffff";
}

std::string ManagementUtil::ClubSprite(const char* kind, int teamId) {
    return Baseball_System::Util::GetTeamSpriteName(kind, teamId);
}

void ManagementUtil::SetupPositionsSprite(const CharaData& charaData, const Sprites& position,
                                          const Sprites& properPositionMark) {
    UtilDugout::SetupPositionsSprite(PlacesOf(charaData), position, properPositionMark);
}

void ManagementUtil::SetupBatterOrderSprite(const CharaData& charaData, const Sprites& battingOrder,
                                            const Ref<toolkit::Label>& battingOrderNumber) {
    UtilDugout::SetupBatterOrderSprite(PlacesOf(charaData), battingOrder, battingOrderNumber);
}

bool ManagementUtil::IsViewSetPosition(const CharaData& charaData) {
    return UtilDugout::IsViewSetPosition(PlacesOf(charaData));
}

// A team

bool ManagementUtil::IsLineupCharaID(const LineupMap& curLineupOrder, const Chara& cData) {
    return cData && curLineupOrder.Find(*cData) != DUGOUT_LINEUP::L_NONE;
}

int ManagementUtil::CalcTotalCapa(const LineupMap& curLineupOrder,
                                  const PositionMap& curPositionOrder) {
    int capa = 0;
    for (const auto& [place, card] : curLineupOrder) {
        // Looks up where the card stands in the field, since its value depends on that. Empty
        // slots add nothing, and a card that has a position but no lineup slot isn't counted.
        if (card) capa += card->GetCapa(curPositionOrder.Find(*card));
    }
    return capa;
}

int ManagementUtil::MainPosSortValue(int mainPos) {
    using enum DUGOUT_POSITION;
    constexpr std::array Order = {P_LF, P_CF, P_RF, P_3B, P_SS, P_2B, P_1B, P_C, P_P1, P_P2, P_P3};
    const auto found = std::ranges::find(Order, DUGOUT_POSITION(mainPos));
    // Ranks from 1: left field is 1, the catcher 8, the pitchers 9 to 11. A position not in the
    // list gives 0 and so sorts before all others.
    return found == Order.end() ? 0 : int(found - Order.begin()) + 1;
}

void ManagementUtil::SortByPosition(CharaList& cards) {
    std::ranges::stable_sort(cards, {}, [](const Chara& card) {
        // Condition and salary are negated to put the highest first in an ascending sort. Cards
        // equal in all three keep their order. No card may be null here.
        return std::tuple(MainPosSortValue(card->mainPos), -card->condition, -card->salary);
    });
}

CharaList ManagementUtil::DougoutSubmemberListSort(bool isBullpen, CharaList memberList) {
    if (!isBullpen) {
        std::ranges::stable_sort(memberList, {}, [](const Chara& card) {
            // Among players with the same main position, those with fewer positions come first,
            // even before a better condition.
            return std::tuple(MainPosSortValue(card->mainPos), card->Positions.size(),
                              -card->condition, -card->salary);
        });
        return memberList;
    }
    CharaList pitchers;
    for (const auto position :
         {DUGOUT_POSITION::P_P1, DUGOUT_POSITION::P_P2, DUGOUT_POSITION::P_P3}) {
        for (const Chara& card : memberList) {
            if (!card->Positions.Has(position)) continue;
            // Who can pitch in several roles is taken in the first that fits: with P_P1 and P_P3
            // he stands among the P_P1 cards and is passed over later. Within a role the given
            // order stays.
            if (std::ranges::find(pitchers, card) == pitchers.end()) pitchers.push_back(card);
        }
    }
    return pitchers;
}

}  // namespace game::Management

// The reply that opens the dugout, with 600 cards, read into the dugout's records.
//
//     ninja -C build/play bench_dugout && build/play/bench_dugout
#include "bench/Jobs.h"
#include "game/data/JSONElement.h"
#include "game/dugout/data/DugoutCapacityUtil.h"
#include "game/dugout/data/DugoutData.h"

using namespace game;
using namespace game::Dugout;

namespace {

constexpr int Cards = 600;

/// All keys that the server knows but the flags, most of which are false and left out.
std::string MakeReply() {
    std::string cards;
    for (int i = 0; i < Cards; ++i) {
        // Doubled braces are literal ones for fmt; the five single pairs take the arguments in
        // order. Card 0 gets pos 1 and lineup 1, card 8 gets 9 and 9, card 9 gets 0 and 10, and
        // from card 27 on both are 0. So nine cards have a position and 27 a place in the lineup.
        cards += fmt::format(
            R"({}{{"id":"{}","charaId":"{}","lv":30,"exp":0,"p1":1000,"p2":800,"p3":600,"pos":{},"lineup":{},"abLv":2,"dugout":true,"recoverAt":"9999/01/01 00:00:00","dt":{{"date":"2024-04-01 10:00:00"}},"servants":[{{"type":1}},{{"ucId":"1002","cId":"931","season":2401,"team":3,"addP1":5,"addP2":0,"addP3":0,"pv":1,"cost":3,"abId":0,"mainPos":5,"lv":1,"type":2,"addBonusP1":0,"addBonusP2":0,"addBonusP3":0,"addBBBonusP1":0,"addBBBonusP2":0,"addBBBonusP3":0}}],"subAb":{{"lv":1,"maxLv":5,"ab1":31,"ab2":0,"ab3":0,"ab4":0,"ab5":0,"abn1":"粘り","abn2":"","abn3":"","abn4":"","abn5":""}},"limitBreak":{{"lv":0,"exp":0,"maxExp":9600,"slot1":0,"slot2":0,"slot3":0,"p1":0,"p2":0,"p3":0}},"grade":{{"lv":0,"max":false,"param1":0,"param2":0,"param3":0}},"serial":{{"num":1,"maxNum":500}},"prof":{{"id":77,"kana":"ミホン","eng":"MIHON","bd":"1995-05-05","race":1,"bp":13,"h":180,"w":80,"bhand":1,"phand":1,"ptype":[],"flavorText":""}},"mascotProf":{{"bp":"","h":"","w":""}},"rec":{{"season":2023,"games":120,"r1":9,"r2":3,"r3":8,"avg":0.281}},"chara":{{"name":"見本","season":2501,"maxLv":60,"maxP1":1500,"maxP2":1200,"maxP3":900,"pv":1,"uniform":"7","special_uniform_url":"","mainPos":5,"team":3,"cost":12,"price":500,"stop":0,"ab":2205,"abn":"巧打","rarity":62,"rarityRank":10,"role":1,"teamBonusList":["a"],"servantsBonusBuff":0,"mvpImageUrl":"","effectType":0,"animationType":0,"specialEffect":"","positions":{{"5":3,"2":1}},"lineups":{{"1":3,"2":2}},"parts":{{"back":"a","logo":"a","copyright":"a"}}}}}})",
            i ? "," : "", 5000 + i, i, i < 9 ? i + 1 : 0, i < 27 ? i + 1 : 0);
    }
    // This part is joined without fmt, so its braces stand single.
    return R"({"nowSeasonYear":2500,"lsEvents":[{"id":"My","data":{"team":3,"maxAtk":300}},{"id":"UserChara","data":[)" +
           cards + R"(]}],"teamBonus":[{"key":"a","maxRate":10,"maxCount":3,"rates":[]}]})";
}

}  // namespace

int main() {
    // Built once, before any clock runs; the jobs hold it by reference.
    const std::string reply = MakeReply();
    bench::Compare(
        {{"dugout, parse: game view",
          [&] { return bench::Milliseconds([&] { const JSONElement element(reply); }); }},
         {"dugout, parse and read: game view",
          [&] {
              // The data of the previous round goes before the clock starts, so each round reads
              // into an empty state and the release isn't counted.
              DugoutData::ReleaseDataAll();
              return bench::Milliseconds([&] { DugoutData::DeserializeTopData(reply); });
          }}},
        31);
    // Refers to what the last round above left behind. It stays valid below because nothing
    // releases the data any more.
    const MemberData& members = DugoutData::topData->memberData;
    // Guards the figures: a reply that wasn't read in full would look fast, so anything but 600
    // members ends with exit code 1.
    if (members.lstMember.size() != Cards) return 1;
    size_t sum = 0;
    bench::Compare({{"dugout, strength for 28 swaps: game view",
                     [&] {
                         return bench::Milliseconds([&] {
                             for (int i = 0; i < 28; ++i) {
                                 // Each pass works on a fresh copy, so the calculation can't
                                 // change the dugout's own order. The copying is part of the
                                 // measured time.
                                 LineupMap order = members.LineupOrder;
                                 sum += DugoutCapacityUtil::CalcTotalCapa(
                                     order, members.PositionOrder,
                                     DugoutData::topData->teamBonusList);
                             }
                         });
                     }}},
                   31);
    // Using the sum keeps the calculation from being optimised away; a total of 0 gives exit code
    // 1.
    return sum == 0;
}

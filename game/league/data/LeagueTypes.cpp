/*
 * Holds the fixed names, sprites and messages for kinds of leagues, facilities and rankings. Each
 * lookup uses the kind's number as an index into its table and goes through At, which answers with
 * an empty entry for a number outside it.
 */
#include "game/league/data/LeagueTypes.h"

#include <array>

namespace game::League {

namespace {

/// What stands at that place of a table; something empty outside of it.
template <class T, size_t Size>
const T& At(const std::array<T, Size>& table, int index) {
    // Static, as are the tables, because callers keep a reference to what is returned.
    static const T none{};
    return index >= 0 && index < static_cast<int>(Size) ? table[index] : none;
}

}  // namespace

std::string_view LeagueTypeName(int type) {
    static constexpr std::array<std::string_view, 8> names{
        "初心者歓迎", "どなたでも", "上級者のみ", "トレード中心",
        "攻略中心",   "まったりと", "がっつりと", "未設定"};
    return At(names, type);
}

const FacilityLook& LookOf(TrainingFacilityType type) {
    // The rows stand in the order of TrainingFacilityType, so a new kind needs its row at the same
    // place. MAX is 6 and gets the empty look.
    static constexpr std::array<FacilityLook, 6> looks{{{"速球", "speed"},
                                                        {"変化", "change"},
                                                        {"制球", "control"},
                                                        {"打力", "power"},
                                                        {"守備", "defense"},
                                                        {"走力", "run"}}};
    return At(looks, static_cast<int>(type));
}

const RankingLook& LookOf(RankingType type) {
    // In the order of RankingType. NONE is 3, just behind the last row, and so gets empty texts.
    static constexpr std::array<RankingLook, 3> looks{
        {{"[83A223]", "挨拶", "回", "greeting", "挨拶の回数でランキングを競い合おう！",
          "挨拶ランキング"},
         {"[3BCECB]", "ホームラン", "本", "homerun", "ホームランの本数でランキングを競い合おう！",
          "ホームランランキング"},
         {"[D03383]", "距離", "km", "location", "位置登録の距離でランキングを競い合おう！",
          "位置登録ランキング"}}};
    return At(looks, static_cast<int>(type));
}

}  // namespace game::League

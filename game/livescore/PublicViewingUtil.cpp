/*
 * Turns the numeric codes of the game data into the Japanese texts shown for positions, hands,
 * pitches, plays and game states. Codes that run without gaps from 1 are looked up in arrays
 * through At, the scattered ones for plate appearances in a map. An unknown code gives an empty
 * text or a general word rather than an error, so callers can pass codes on unchecked. The tables
 * hold views of string literals, which last as long as the program, so the views returned stay
 * valid.
 */
#include "game/livescore/PublicViewingUtil.h"

#include <array>
#include <map>

#include "game/app/UtilSystem.h"

namespace game::PublicViewing {

namespace {

struct Name {
    std::string_view shortName, longName;

    std::string_view Get(bool isShort) const { return isShort ? shortName : longName; }
};

/// From 1 on; empty beyond them.
template <class Text, size_t Size>
Text At(const std::array<Text, Size>& names, int code) {
    // Codes start at 1 and indices at 0, hence the shift: position 8 reads index 7, "中". The range
    // is tested first, so 0, negative codes and those past the end give a default value, which for
    // a Name means two empty texts.
    return code >= 1 && code <= static_cast<int>(Size) ? names[static_cast<size_t>(code - 1)]
                                                       : Text();
}

// The order is the code, so an entry may only be added at the end; one put in between would shift
// the names of all that follow. The same goes for the three arrays below.
constexpr std::array<Name, 12> Positions{{{"投", "ピッチャー"},
                                          {"捕", "キャッチャー"},
                                          {"一", "ファースト"},
                                          {"二", "セカンド"},
                                          {"三", "サード"},
                                          {"遊", "ショート"},
                                          {"左", "レフト"},
                                          {"中", "センター"},
                                          {"右", "ライト"},
                                          {"指", "DH"},
                                          {"打", "代打"},
                                          {"走", "代走"}}};
constexpr std::array<std::string_view, 3> Hands{"右", "左", "両"};
// The entries "-" at 7 and 11 hold their places so that the codes after 7 still match.
constexpr std::array<std::string_view, 11> Pitches{
    "ストレート", "カーブ",   "スライダー",   "チェンジアップ", "シンカー", "ナックル",
    "-",          "フォーク", "カットボール", "シュート",       "-"};
// Several codes share one text on purpose of display: 1 and 2 both read as a ball, 8 to 11 all as
// a foul.
constexpr std::array<std::string_view, 13> PitchResults{
    "ボール",   "ボール",   "ウエスト", "見逃し",   "空振り", "バントミス", "ウエスト空振り",
    "ファウル", "ファウル", "ファウル", "ファウル", "-",      "-"};

const std::map<int, Name>& AtBatResults() {
    // A map, because the codes leap from 4 to 10 and from 29 to 50. It is built once, on the first
    // call, and shared from then on, so the references and iterators into it stay valid.
    static const std::map<int, Name> names{{1, {"安", "ヒット"}},
                                           {2, {"二", "2Bヒット"}},
                                           {3, {"三", "3Bヒット"}},
                                           {4, {"本塁打", "ホームラン"}},
                                           {10, {"犠打", "犠牲バント"}},
                                           {11, {"犠飛", "犠牲フライ"}},
                                           {12, {"死球", "デッドボール"}},
                                           {13, {"四球", "フォアボール"}},
                                           {14, {"四球", "フォアボール"}},
                                           {20, {"失", "エラー"}},
                                           {21, {"野選", "フィルダースチョイス"}},
                                           {22, {"振逃", "振り逃げ"}},
                                           {29, {"進塁", "進塁"}},
                                           {50, {"アウト", "アウト"}},
                                           {51, {"三振", "見逃し三振"}},
                                           {52, {"三振", "空振り三振"}},
                                           {53, {"三振", "スリーバントアウト"}},
                                           {54, {"飛", "フライ"}},
                                           {55, {"邪飛", "ファウルフライ"}},
                                           {56, {"ゴロ", "ゴロ"}},
                                           {57, {"ゴロ", "バント失敗"}},
                                           {58, {"直", "ライナー"}},
                                           {60, {"併殺", "ダブルプレー"}},
                                           {61, {"三重殺", "トリプルプレー"}},
                                           {70, {"牽制死", "牽制死"}},
                                           {71, {"盗塁死", "盗塁死"}}};
    return names;
}

}  // namespace

std::string_view Util::GetPositionName(int pos, bool bShort) {
    return At(Positions, pos).Get(bShort);
}

std::string_view Util::GetHand(int hand) {
    return At(Hands, hand);
}

std::string_view Util::GetPitchBrakinString(int type) {
    const std::string_view name = At(Pitches, type);
    // An unknown pitch type looks the same as the placeholders in the table: both give "-".
    return name.empty() ? "-" : name;
}

std::string_view Util::GetPitchingResult(int type) {
    const std::string_view name = At(PitchResults, type);
    // Here the two cases differ: codes 12 and 13 are in the table and give "-", while anything
    // outside 1 to 13 gives the word for "other".
    return name.empty() ? "その他" : name;
}

std::string_view Util::GetAtBatResultString(int result, bool bShort) {
    const auto found = AtBatResults().find(result);
    return found == AtBatResults().end() ? "その他" : found->second.Get(bShort);
}

std::string Util::GetAtBatResultString(int result, int pos, bool bShort) {
    // These results are named without a fielder: sacrifice bunt, strikeouts, reaching on a dropped
    // third strike, pickoff and caught stealing.
    const bool isByHimself = result == 10 || result == 22 || (result >= 51 && result <= 53) ||
                             result == 70 || result == 71;
    // The fielder comes before the result: 54 with position 8 gives "中飛" in short and "センターフライ" in
    // full, while 52 gives "三振" for any position. A position outside 1 to 12 adds nothing, so the
    // result stands alone.
    return std::string(isByHimself ? "" : GetPositionName(pos, bShort))
        .append(GetAtBatResultString(result, bShort));
}

std::string_view Util::GetGameStateTypeString(int state) {
    // The switch has no default, so a compiler can warn when a new state is not handled. A number
    // that matches no state falls through to the last return and reads like Other, whereas None
    // gives an empty text.
    switch (static_cast<GameStateType>(state)) {
        case GameStateType::None:
            return "";
        case GameStateType::Schedule:
            return "試合前";
        case GameStateType::Stamen:
            return "スターティングメンバー発表";
        case GameStateType::Playing:
            return "試合中";
        case GameStateType::Result:
            return "試合終了";
        case GameStateType::Called:
            return "コールドゲーム";
        case GameStateType::CanceledBefour:
            return "試合前中止";
        case GameStateType::CanceledAfter:
            return "開始後中止";
        case GameStateType::Late:
            return "試合開始遅延";
        case GameStateType::Suspend:
            return "試合中断";
        case GameStateType::Other:
            break;
    }
    return "その他";
}

std::string Util::GetInningText(int inning, bool top) {
    // The ninth inning gives "9表" for its top half and "9ｳﾗ" for its bottom half.
    return std::to_string(inning) + (top ? "表" : "ｳﾗ");
}

std::string Util::GetDateText(int64_t unixTime) {
    return UtilSystem::GetDateTimeString(unixTime, true, false);
}

}  // namespace game::PublicViewing

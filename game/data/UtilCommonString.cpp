/*
 * Looks up Japanese names by id in fixed tables and rewrites text for labels. An id is itself the
 * index into its table, row 0 is empty, and an unknown id gives an empty text. The functions for
 * symbols and pictographs take one character after another off the front of a view and append its
 * replacement to a new string, so multi-byte characters stay whole.
 */
#include "game/data/UtilCommonString.h"

#include <array>

#include "engine/text/Utf8.h"
#include "game/Game.h"

namespace game {

namespace {

// The position is the id, from 1 for 北海道 to 47 for 沖縄, so a row put in between would rename all
// later ones.
constexpr std::array<std::string_view, 48> prefectures = {
    "",       "北海道", "青森", "岩手", "宮城",   "秋田", "山形",   "福島", "茨城", "栃木",
    "群馬",   "埼玉",   "千葉", "東京", "神奈川", "新潟", "富山",   "石川", "福井", "山梨",
    "長野",   "岐阜",   "静岡", "愛知", "三重",   "滋賀", "京都",   "大阪", "兵庫", "奈良",
    "和歌山", "鳥取",   "島根", "岡山", "広島",   "山口", "徳島",   "香川", "愛媛", "高知",
    "福岡",   "佐賀",   "長崎", "熊本", "大分",   "宮崎", "鹿児島", "沖縄"};

struct Team {
    std::string_view name, shortName;
};
// Rows 1 to 12 follow the order of TeamId, from Fighters to Hawks; rows 13 and 14 are the two
// leagues.
constexpr std::array<Team, 15> teams = {{
    {"", ""},
    {"北海道日本ハムファイターズ", "日本ハム"},
    {"東北楽天ゴールデンイーグルス", "楽天"},
    {"埼玉西武ライオンズ", "西武"},
    {"千葉ロッテマリーンズ", "千葉ロッテ"},
    {"読売ジャイアンツ", "巨人"},
    {"東京ヤクルトスワローズ", "ヤクルト"},
    {"横浜DeNAベイスターズ", "DeNA"},
    {"中日ドラゴンズ", "中日"},
    {"オリックス・バッファローズ", "オリックス"},
    {"阪神タイガース", "阪神"},
    {"広島東洋カープ", "広島"},
    {"福岡ソフトバンクホークス", "ソフトバンク"},
    {"セントラル・リーグ", "セ・リーグ"},
    {"パシフィック・リーグ", "パ・リーグ"},
}};

Team TeamOf(int id) {
    // Both bounds are tested before indexing; any other id gets a Team of two empty views.
    return id > 0 && id < static_cast<int>(teams.size()) ? teams[id] : Team();
}

}  // namespace

std::string_view UtilCommonString::GetPrefName(int prefId) {
    if (prefId > 0 && prefId < static_cast<int>(prefectures.size())) return prefectures[prefId];
    switch (prefId) {
        case 97:
            return "アジア圏内";
        case 98:
            return "北中南米";
        case 99:
            return "その他";
        default:
            return "";
    }
}

std::string_view UtilCommonString::GetTeamName(int teamId) {
    return TeamOf(teamId).name;
}

std::string_view UtilCommonString::GetTeamShortName(int nTeamId) {
    return TeamOf(nTeamId).shortName;
}

std::string UtilCommonString::ChangeTextColor(const std::string& str, TextColorType type) {
    // One tag for each TextColorType, in the order of its members: a new colour needs its tag at
    // the same place.
    constexpr std::array tags = {"[ffffff]", "[ffea00]", "[ff2c00]", "[00ff00]",
                                 "[0099ff]", "[000000]", "[f08300]", "[00ccff]"};
    // A negative value becomes a huge index, so the one test below catches it too and returns the
    // text without tags.
    const auto row = static_cast<size_t>(type);
    return row < tags.size() ? tags[row] + str + "[-]" : str;
}

char32_t UtilCommonString::ReplaceSymbolChar(char32_t input) {
    // The four characters with cases of their own also lie in the ranges below, and would
    // otherwise get the plain full-width form.
    switch (input) {
        case U'%':
            return input;
        case U'"':
            return 0x201D;
        case U'\'':
            return 0x2019;
        case U'\\':
            return 0x2572;
        default: {
            const bool isSymbol = (input >= '!' && input <= '/') ||
                                  (input >= ':' && input <= '@') ||
                                  (input >= '[' && input <= '`') || (input >= '{' && input <= '~');
            // The full-width forms stand in the same order as ASCII, so one distance, 0xFEE0,
            // serves them all: '&' is 0x26 and becomes 0xFF06.
            constexpr char32_t toFullWidth = 0xFF01 - '!';
            return isSymbol ? input + toFullWidth : input;
        }
    }
}

std::string UtilCommonString::ReplaceSymbolString(std::string_view str) {
    std::string result;
    while (!str.empty()) AppendCharacter(result, ReplaceSymbolChar(TakeCharacter(str)));
    return result;
}

bool UtilCommonString::isMiscellaneousSymbols(char32_t ch) {
    return ch >= 0x2600 && ch <= 0x26FF;
}

std::string UtilCommonString::ReplaceEmojiToEmpty(std::string_view str) {
    std::string result;
    while (!str.empty()) {
        const char32_t character = TakeCharacter(str);
        // Everything beyond 0xFFFF counts as a pictograph, and so do rare kanji there, such as
        // U+20BB7.
        if (!isMiscellaneousSymbols(character) && character <= 0xFFFF) {
            AppendCharacter(result, character);
            continue;
        }
        result += '*';
        // Looks ahead on a copy, so str moves on only past a variation selector. U+2600 with
        // U+FE0F gives one "*", while U+2600 with "a" gives "*a".
        std::string_view rest = str;
        if (!rest.empty()) {
            const char32_t next = TakeCharacter(rest);
            if (next == 0xFE0E || next == 0xFE0F) str = rest;  // how the pictograph was to look
        }
    }
    return result;
}

}  // namespace game

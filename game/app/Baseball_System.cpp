/*
 * Turns the server's numbers for positions, clubs and innings into names, texts and picture
 * addresses, and batting results into the server's numbers. The functions keep no state of their
 * own: texts come from Common, card addresses from CardIdentity::Path. For a big picture, folder
 * and ending both follow from the year at the start of the card's id, so the two choices have to
 * change together.
 */
#include "game/app/Baseball_System.h"

#include <array>
#include <cctype>

#include "engine/motion/Tween.h"
#include "game/app/Common.h"
#include "game/app/Debug.h"
#include "game/app/ResourceCalls.h"

namespace game::Baseball_System {

std::string Util::GetPositionShortName(int position) {
    constexpr std::array Names{"NA", "1B", "2B", "3B", "C", "SS", "LF", "CF", "RF", "DH"};
    // Negative numbers read "NA" like 0, and numbers past the end of the table, such as 11 to 13,
    // read "P".
    if (position < 0) return Names[0];
    const auto index = static_cast<size_t>(position);
    return index < Names.size() ? Names[index] : "P";
}

std::string Util::GetPositionIconName(int position) {
    // 9 is the last position with an icon of its own; all above it share one.
    return position <= 9 ? fmt::format("position_{}", position) : "position_pitcher";
}

std::string Util::GetTeamSpriteName(std::string_view kind, int teamId) {
    return teamId > 0 ? fmt::format("{}{:02}", kind, teamId) : "";
}

std::string Util::GetInningText(int inning, bool tb) {
    return std::to_string(inning) +
           Common::Msg(tb ? MsgListEnum::INNING_BOTTOM : MsgListEnum::INNING_TOP);
}

std::string Util::GetParamNamesByNumber(int pos) {
    // 10, the pinch hitter in CommonDef::PositionInServer, still gets the batter's names.
    return Common::Msg(pos > 10 ? MsgListEnum::PARAM_PITCHER : MsgListEnum::PARAM_BATTER);
}

// A hit becomes the number of bases it is worth. FOUL, STRIKE, BALL and UNDECIDED are no results
// to send: they are logged as errors and count as 0, like an out.
int Util::TranslateResultForServer(BattingResult result) {
    switch (result) {
        case BattingResult::SP_HOMERUN:
        case BattingResult::HOMERUN:
            return 4;
        case BattingResult::THREEBASE_HIT:
            return 3;
        case BattingResult::TWOBASE_HIT:
            return 2;
        case BattingResult::SINGLE_HIT:
            return 1;
        case BattingResult::WHIFF:
        case BattingResult::OUT:
        case BattingResult::DOUBLE_PLAY:
        case BattingResult::TRIPLE_PLAY:
            return 0;
        default:
            Debug::LogError("BattingResult is out of range!");
            return 0;
    }
}

std::string Util::GetThumbnailUrl(const CardIdentity& card) {
    return card.Path("thumb", ".jpg");
}

std::string Util::GetThumbnailUrl(const std::string& strId, int Season, int nTeamId,
                                  int nPhotoVer) {
    return GetThumbnailUrl({strId, std::to_string(Season), nTeamId, nPhotoVer});
}

std::string Util::GetCardImageUrl(const CardIdentity& card) {
    return card.Path("card", ".jpg");
}

std::string Util::GetBigImageUrl(const CardIdentity& card) {
    return card.Path(GetBigImageFolder(card.id).c_str(), GetBigImgExt(card.id).c_str());
}

std::string Util::GetBigImageUrl(const std::string& strId, int Season, int nTeamId, int nPhotoVer) {
    return GetBigImageUrl({strId, std::to_string(Season), nTeamId, nPhotoVer});
}

int Util::GetCardSeason(const std::string& idStr) {
    // The check of the length comes first, so an empty or one-character id gives 0 instead of a
    // read past its end. "1403" gives 1 * 10 + 4 = 14.
    const auto digit = [&](size_t at) { return at < idStr.size() && std::isdigit(idStr[at]); };
    return digit(0) && digit(1) ? (idStr[0] - '0') * 10 + (idStr[1] - '0') : 0;
}

std::string Util::GetBigImageFolder(const std::string& idStr) {
    const int year = GetCardSeason(idStr);
    if (year == 12) return "card";
    if (year == 13) return "leader";
    if (year > 13) return "noframe";
    // Reached by years below 12 and by ids without a year, which count as 0.
    Debug::LogWarning("Unknown year : {}", idStr);
    return "thumb";
}

std::string Util::GetBigImgExt(const std::string& idStr) {
    return GetCardSeason(idStr) > 13 ? ".png" : ".jpg";
}

Ref<Texture> Util::GetTeamLogo(int nTeamId) {
    return ResourceCalls::LoadTeamLogo(fmt::format("teamlogo_{:02}_common@sprite", nTeamId));
}

void Util::SetTimeout(Node& go, std::function<void()> act, float milliSec) {
    // The tween counts in seconds: 1500 milliseconds become 1.5.
    Tween::Wait(go, {.seconds = milliSec / 1000, .onComplete = std::move(act)});
}

}  // namespace game::Baseball_System

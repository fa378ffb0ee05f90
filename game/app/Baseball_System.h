#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/graphics/Texture.h"
#include "game/Game.h"
#include "game/app/BattingResult.h"
#include "game/app/CardPictures.h"

namespace game::Baseball_System {

/// Positions as the server counts them, 0 to 13, and pictures below the image server's address.
class Util {
public:
    static bool IsPitcher(int position) { return position >= 11 && position <= 13; }
    static bool IsStarterPicher(int pos) { return pos == 11; }
    /// A bit for each base, the first base's lowest.
    static bool IsFullBases(int runnersFlag) { return (runnersFlag & 7) == 7; }

    static std::string GetPositionShortName(int position);  // "SS"
    static std::string GetPositionIconName(int position);
    /// "icon03" for "icon" and club 3; empty, which draws nothing, for who has no club.
    static std::string GetTeamSpriteName(std::string_view kind, int teamId);
    static std::string GetInningText(int inning, bool tb);  // tb: its second half
    static std::string GetParamNamesByNumber(int pos);

    /// What the server calls that result.
    static int TranslateResultForServer(BattingResult result);

    static std::string GetThumbnailUrl(const CardIdentity& card);
    static std::string GetThumbnailUrl(const std::string& strId, int Season, int nTeamId,
                                       int nPhotoVer);
    static std::string GetCardImageUrl(const CardIdentity& card);
    /// Older cards have other folders and endings; the id tells the year.
    static std::string GetBigImageUrl(const CardIdentity& card);
    static std::string GetBigImageUrl(const std::string& strId, int Season, int nTeamId,
                                      int nPhotoVer);
    static int GetCardSeason(const std::string& idStr);  // two digits; 0 for other ids
    static std::string GetBigImageFolder(const std::string& idStr);
    static std::string GetBigImgExt(const std::string& idStr);

    /// None when the bundle with the logos isn't loaded.
    static Ref<Texture> GetTeamLogo(int nTeamId);
    /// Ends without acting when the node goes first.
    static void SetTimeout(Node& go, std::function<void()> act, float milliSec);
};

}  // namespace game::Baseball_System

#pragma once

#include <array>
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/graphics/Texture.h"
#include "game/Game.h"
#include "game/app/CardPictures.h"
#include "game/app/Debug.h"

namespace toolkit {
class Atlas;
class PictureView;
class SpriteView;
class UiRoot;
}  // namespace toolkit

namespace game {

ENUM(LEAGUE_TYPE, PACIFIC = 0, CENTRAL, NONE)

/// What screens of every kind need: addresses of card pictures, names of icons, dates, stories.
class UtilSystem {
public:
    static bool IsDebug() { return Debug::IsEnable(); }
    static bool IsGameEditor() { return false; }
    static bool IsLongPortraitResolution();  // narrower than it is tall
    static Ref<UiRoot> GetUIRoot(const Node& transform);

    /// Takes the picture off the widget. Forced, a picture that was made for it goes at once; those
    /// of files and bundles, which others may show, stay.
    static void ReleaseTexture(const Ref<PictureView>& uiTexture, bool bForceRelease);
    static void ReleaseTexture(const Ref<Atlas>& uiAtlas);

    // Icons

    static void SetMiniTeamIcom(const Ref<SpriteView>& sprite, int TeamId);
    static void SetTeamMascotIcom(const Ref<SpriteView>& sprite, int TeamId);
    static void SetSeason(const Ref<SpriteView>& sprite, int season);
    /// By club, 1 to 12; the overlay loads them.
    static inline std::array<Ref<Texture>, 13> s_TeamLogo;

    // Whole addresses of a card's pictures

    static std::string GetThumbURI(const CardIdentity& card);
    static std::string GetThumbURI(CardIdentity card, int photoVersion);
    static std::string GetNoFrameImgURL(const CardIdentity& card);
    static std::string GetRaNoFrameImgURL(CardIdentity card, int photoVersion);
    static std::string GetRaFrameImgURL(CardIdentity card, int photoVersion);
    static std::string GetCardRawImgURL(const CardIdentity& card);
    static std::string GetCardBackImgURL(const CardParts& card);
    static std::string GetCardLogoImgURL(const CardParts& card);
    static std::string GetCardCopyrightImgURL(const CardParts& card);
    /// A picture for the whole number or one for each digit; none when there is no such picture.
    static std::vector<std::string> GetCardUniformNumberImgURL(const CardParts& card);

    // Texts

    static std::string GetConvertMoney(int64_t money);  // "1,234,567 "
    static LEAGUE_TYPE GetLeagueType(int nTeamId);
    static std::string RarityRankToString(int rank);  // empty below 7 and above 19
    /// "4月1日(土) 9:05" or either half of it, in local time.
    static std::string GetDateTimeString(int64_t unixtime, bool bDate, bool bTime);
    /// By a pattern like "MM/dd HH:mm", in local time.
    static std::string UnixtimeToString(int64_t unixtime, std::string_view format);
    /// Reads escapes like "\u30CD".
    static std::string DecodeEncodedNonAsciiCharacters(std::string_view value);
    static std::string CreateCertainNewsUrl(int newsId, const std::string& version);

    // Ways through the game

    /// Plays the story of a stage over the scene, then calls `func`. Nothing happens while that
    /// story is on. The quest, which has the player, fills it in: see Calls.h.
    static inline void (*ShowEventStory)(int nStageID, std::function<void()> func) =
        [](int, std::function<void()> func) {
            if (func) func();
        };
    /// Players below level 10 are told that they can't go there yet.
    static void MoveToLeagueTop(int level);
};

}  // namespace game

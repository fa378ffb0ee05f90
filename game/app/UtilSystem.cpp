#include "game/app/UtilSystem.h"

#include <cctype>

#include "engine/graphics/Screen.h"
#include "engine/text/Utf8.h"
#include "game/app/Baseball_System.h"
#include "game/app/Common.h"
#include "game/app/Native.h"
#include "game/app/OverlayCalls.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/app/TimeHelper.h"
#include "game/data/NumberText.h"
#include "toolkit/Atlas.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"
#include "toolkit/UiRoot.h"

namespace game {

namespace {

std::string ImageUrl(const std::string& path) {
    return Native::getImageBaseUrl() + path;
}

/// "img/parts/2023/" for season 2301.
std::string PartsFolder(const CardParts& card) {
    return fmt::format("img/parts/20{}/", card.season / 100);
}

CardIdentity WithPhoto(CardIdentity card, int photoVersion) {
    card.photoVersion = photoVersion;
    return card;
}

}  // namespace

bool UtilSystem::IsLongPortraitResolution() {
    return Screen::Width() < Screen::Height();
}

Ref<UiRoot> UtilSystem::GetUIRoot(const Node& transform) {
    return UiRoot::Of(transform);
}

void UtilSystem::ReleaseTexture(const Ref<PictureView>& uiTexture, bool bForceRelease) {
    if (!uiTexture) return;
    const Ref<Texture> texture = uiTexture->GetTexture();
    uiTexture->SetTexture(nullptr);
    if (bForceRelease && texture && !texture->Shared()) Resources::Destroy(texture.Get());
}

void UtilSystem::ReleaseTexture(const Ref<Atlas>& uiAtlas) {
    if (uiAtlas) uiAtlas->SpriteMaterial()->mainTexture = nullptr;
}

void UtilSystem::SetMiniTeamIcom(const Ref<SpriteView>& sprite, int TeamId) {
    sprite->SetSprite(Baseball_System::Util::GetTeamSpriteName("icon", TeamId));
}

void UtilSystem::SetTeamMascotIcom(const Ref<SpriteView>& sprite, int TeamId) {
    sprite->SetSprite(Baseball_System::Util::GetTeamSpriteName("TeamLogo", TeamId));
}

void UtilSystem::SetSeason(const Ref<SpriteView>& sprite, int season) {
    sprite->SetSprite(fmt::format("season{}", season % 10));
}

std::string UtilSystem::GetThumbURI(const CardIdentity& card) {
    return ImageUrl(card.Path("thumb", ".jpg"));
}

std::string UtilSystem::GetThumbURI(CardIdentity card, int photoVersion) {
    return GetThumbURI(WithPhoto(std::move(card), photoVersion));
}

std::string UtilSystem::GetNoFrameImgURL(const CardIdentity& card) {
    return ImageUrl(card.Path("noframe", ".png"));
}

std::string UtilSystem::GetRaNoFrameImgURL(CardIdentity card, int photoVersion) {
    return GetNoFrameImgURL(WithPhoto(std::move(card), photoVersion));
}

std::string UtilSystem::GetRaFrameImgURL(CardIdentity card, int photoVersion) {
    return ImageUrl(WithPhoto(std::move(card), photoVersion).Path("card", ".jpg"));
}

std::string UtilSystem::GetCardRawImgURL(const CardIdentity& card) {
    return ImageUrl(card.Path("cardraw", ".png"));
}

std::string UtilSystem::GetCardBackImgURL(const CardParts& card) {
    return ImageUrl(PartsFolder(card) + "back/" + card.back + ".png");
}

std::string UtilSystem::GetCardLogoImgURL(const CardParts& card) {
    return ImageUrl(PartsFolder(card) + "logo/" + card.logo + ".png");
}

std::string UtilSystem::GetCardCopyrightImgURL(const CardParts& card) {
    return ImageUrl(PartsFolder(card) + "copyright/" + card.copyright + ".png");
}

std::vector<std::string> UtilSystem::GetCardUniformNumberImgURL(const CardParts& card) {
    const std::string& number = card.uniform;
    if (number.empty()) return {};
    if (!card.mascotProfile.empty()) {
        return {ImageUrl(PartsFolder(card) + "number/mascot/" + card.mascotProfile + ".png")};
    }
    const std::string prefix = fmt::format(
        "{}{}{}/", Native::getImageBaseUrl(),
        card.special_uniform_url.empty() ? PartsFolder(card) + "number/" : card.special_uniform_url,
        card.team);
    // These clubs have a picture for each number, the others one for each digit.
    if (card.team == 30 || card.team == 12 || (card.team == 1 && card.season <= 2199)) {
        return {prefix + number + ".png"};
    }
    if (number.size() > 2) return {};
    std::vector<std::string> urls;
    for (const char digit : number)
        urls.push_back(fmt::format("{}{}/{}.png", prefix, number.size(), digit));
    return urls;
}

std::string UtilSystem::GetConvertMoney(int64_t money) {
    return NumberText::Grouped(money) + " ";
}

LEAGUE_TYPE UtilSystem::GetLeagueType(int nTeamId) {
    switch (nTeamId) {
        case 1:
        case 2:
        case 3:
        case 4:
        case 9:
        case 12:
            return LEAGUE_TYPE::PACIFIC;
        case 5:
        case 6:
        case 7:
        case 8:
        case 10:
        case 11:
            return LEAGUE_TYPE::CENTRAL;
        default:
            return LEAGUE_TYPE::NONE;
    }
}

std::string UtilSystem::RarityRankToString(int rank) {
    constexpr int First = 7;
    constexpr std::array Names{"誇",   "極",   "覇",   "輝",   "爆",   "煌", "魁",
                               "天翔", "豪勇", "威風", "雄傑", "壮烈", "凱"};
    const auto index = static_cast<size_t>(rank - First);
    return rank >= First && index < Names.size() ? Names[index] : "";
}

std::string UtilSystem::GetDateTimeString(int64_t unixtime, bool bDate, bool bTime) {
    constexpr std::array Weekdays{"日", "月", "火", "水", "木", "金", "土"};
    const Date date = TimeHelper::fromUnixTime(unixtime);
    std::string text;
    if (bDate) {
        text = fmt::format("{}月{}日({})", date.month, date.day,
                           Weekdays.at(static_cast<size_t>(date.weekday)));
    }
    if (bTime) {
        text += fmt::format("{}{}:{:02}", text.empty() ? "" : " ", date.hour, date.minute);
    }
    return text;
}

std::string UtilSystem::UnixtimeToString(int64_t unixtime, std::string_view format) {
    return TimeHelper::fromUnixTime(unixtime).Format(format);
}

std::string UtilSystem::DecodeEncodedNonAsciiCharacters(std::string_view value) {
    return DecodeEscapes(value);
}

std::string UtilSystem::CreateCertainNewsUrl(int newsId, const std::string& version) {
    return fmt::format("{}/content/contentId/{}?&v={}", Common::Url(UrlListEnum::NEWS), newsId,
                       version);
}

void UtilSystem::MoveToLeagueTop(int level) {
    if (level < 10) {
        OverlayCalls::ShowInformation("オリジナルリーグ",
                                      "オリジナルリーグへ加入するにはレベル10以上が必要です",
                                      nullptr, true);
        return;
    }
    SceneManager::I()->changeSceneToGame(SceneType::LEAGUE_TOP, false,
                                         ScreenAnimation::Type::BLACK_FADE);
}

}  // namespace game

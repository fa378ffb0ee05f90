/*
 * Decides which of the laid-over pictures a card shows, and builds the addresses of such pictures.
 * SetParam is the way in for a record: it has SetNumber switch the digits, then InitAward exchange
 * star and logo for award icon and autograph. The static functions only put text together and
 * touch no widget.
 */
#include "game/cards/faces/CardImage.h"

#include <charconv>

namespace game {

COMPONENT(CardImage)

namespace {

/// None when the text is anything else than a whole number.
std::optional<int> ToNumber(std::string_view text) {
    int number = 0;
    const auto end = text.data() + text.size();
    const auto read = std::from_chars(text.data(), end, number);
    // Reading stops at the first character that does not fit, so "12a" yields 12 with a rest; the
    // second test turns that down.
    if (read.ec != std::errc{} || read.ptr != end) return {};
    return number;
}

}  // namespace

void CardImage::SetParam(const Dugout::CharaData& charaData) {
    SetNumber(charaData.uniform, charaData.team, charaData.season, charaData.IsMascotBatting(),
              charaData.IsMascotGame());
    InitAward(charaData.serial && charaData.serial->maxNum > 0);
}

void CardImage::SetNumber(const std::string& uniformNumber, int teamId, int, bool isMascotBatting,
                          bool isMascotPennant) {
    const auto show = [](const Ref<PictureView>& digit, bool visible) {
        digit->Owner().SetActive(visible);
    };
    // All digits go off first, so that the early returns below leave no number of an earlier card.
    show(Number_1_1, false);
    show(Number_10_1, false);
    show(Number_10_10, false);
    if (isMascotBatting || isMascotPennant) {
        const auto& names = isMascotBatting ? MascotBattingName : MascotGameName;
        // A teamId of 0 wraps round to a huge index, which the size test below catches along with
        // clubs above 12.
        const auto club = static_cast<size_t>(teamId - 1);
        if (club >= names.size() || names[club].empty()) return;
        // A word is drawn as one picture in the place of the single digit. A numeric entry such as
        // "10" goes on to the card's own uniform number.
        if (!ToNumber(names[club])) return show(Number_1_1, true);
    }
    const auto number = ToNumber(uniformNumber);
    if (!number) return;
    show(Number_1_1, *number < 10 || *number == 12);
    show(Number_10_1, *number >= 10);
    show(Number_10_10, *number >= 10);
}

void CardImage::InitAward(bool isAward) {
    m_AwardIcon->Owner().SetActive(isAward);
    m_Autograph->Owner().SetActive(isAward);
    m_Star->Owner().SetActive(!isAward);
    m_Logo->Owner().SetActive(!isAward);
    // Local positions are copied, so the two markers and Number have to share a parent.
    Number->SetLocalPosition((isAward ? PositionAward : PositionNormal)->LocalPosition());
}

std::string CardImage::GetPartsUrl(int season) {
    // Season 1801 gives "parts2018".
    return fmt::format("../scripts/generate/cardImage/parts20{}/", season / 100);
}

std::string CardImage::GetPlayerUrl(int season, int team, const std::string& charaId, int pv) {
    // The team has two digits here, so 3 becomes "03"; the logo and number addresses use it
    // without the zero.
    return fmt::format("img/noframe/{}/{:02}/{}.jpg?p={}", season, team, charaId, pv);
}

std::string CardImage::GetBackImageUrl(int) {
    return "back/xtr.png";
}

std::string CardImage::GetLogoUrl(int team) {
    return fmt::format("logo/{}.png", team);
}

std::string CardImage::GetSeasonUrl(int season) {
    return fmt::format("season/{}.png", season);
}

std::string CardImage::GetFrameUrl(bool isPitcher, bool isMascot) {
    return fmt::format("frame/{}.png", isMascot ? "mascot" : isPitcher ? "pitcher" : "batter");
}

std::string CardImage::GetStarUrl(int rarity) {
    return fmt::format("star/{}.png", rarity);
}

std::string CardImage::GetNumberUrl(int team, int number) {
    return fmt::format("number/{}/{}.png", team, number);
}

}  // namespace game

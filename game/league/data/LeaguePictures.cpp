/*
 * Builds picture paths from the patterns that the server sends, by putting two-digit numbers in
 * place of marks and base paths in place of keys. Emblem parts pass through both steps, and their
 * list and IndexOf must keep the same order, since an index from one is a place in the other.
 */
#include "game/league/data/LeaguePictures.h"

#include <algorithm>
#include <array>
#include <utility>

#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueText.h"

namespace game::League {

namespace {

constexpr int MostPictures = 99;  // their numbers have two digits

}  // namespace

// With `em` set to "pics/", "em:77.png" becomes "pics/77.png". A path without a colon, or with an
// unknown key before it, comes back unchanged.
std::string BaseUrlInfo::ReplaceBaseUrl(const std::string& path) const {
    const size_t colon = path.find(':');
    if (colon == path.npos) return path;
    const std::array<std::pair<std::string_view, const std::string*>, 9> keys{{{"ap", &ap},
                                                                               {"em", &em},
                                                                               {"emp", &emp},
                                                                               {"cdl", &cdl},
                                                                               {"cth", &cth},
                                                                               {"cnf", &cnf},
                                                                               {"cld", &cld},
                                                                               {"tp", &tp},
                                                                               {"ac", &ac}}};
    for (const auto& [key, value] : keys) {
        // Compares all that stands before the colon, so "emp:" is not taken for "em:".
        if (std::string_view(path).substr(0, colon) != key) continue;
        return LeagueText::Replace(path, std::string(key) + ":", *value);
    }
    return path;
}

std::string EmblemPartsInfo::GetEmblemUrl(int color, int pattern) const {
    std::string path = LeagueText::Replace(ur, "%COLOR%", fmt::format("{:02}", color));
    path = LeagueText::Replace(path, "%PATTERN%", fmt::format("{:02}", pattern));
    // The base paths are those of the top record, so this throws when it isn't held.
    return LeagueData::Top().baseUrlInfo.ReplaceBaseUrl(path);
}

std::vector<EmblemPartsListData> EmblemPartsInfo::EmblemPartsList() const {
    std::vector<EmblemPartsListData> parts;
    for (int pattern = 1; pattern <= std::min(mp, MostPictures); ++pattern) {
        // With no colours the loop runs once, for colour 0; with three it runs from 1 to 3.
        for (int color = mc == 0 ? 0 : 1; color <= std::min(mc, MostPictures); ++color) {
            parts.push_back({GetEmblemUrl(color, pattern), color, pattern});
        }
    }
    return parts;
}

int EmblemPartsInfo::IndexOf(int color, int pattern) const {
    const bool isOne = pattern >= 1 && pattern <= mp && color <= mc && (color >= 1 || mc == 0);
    if (!isOne) return -1;
    // With 3 colours, colour 2 of pattern 2 is at (2 - 1) * 3 + 2 - 1 = 4, behind the three of
    // pattern 1 and one of its own. This matches the list while both counts are within
    // MostPictures.
    return mc == 0 ? pattern - 1 : (pattern - 1) * mc + color - 1;
}

std::vector<std::string> ImageData::AppealImage() const {
    std::vector<std::string> paths;
    for (int page = 1; page <= std::min(mx, MostPictures); ++page) {
        paths.push_back(LeagueText::Replace(fm, "%PAGE%", fmt::format("{:02}", page)));
    }
    return paths;
}

// Both numbers count from 0 in the code and from 1 in the paths: type 0 and reward 2 give "01" and
// "03". Note that %TYPE% takes the reward, while the type goes into %MODE%.
std::string ImageData::Fill(std::string path, int type, int reward) {
    path = LeagueText::Replace(path, "%MODE%", fmt::format("{:02}", type + 1));
    return LeagueText::Replace(path, "%TYPE%", fmt::format("{:02}", reward + 1));
}

}  // namespace game::League

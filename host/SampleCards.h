#pragma once

#include <filesystem>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Fields.h"

namespace host {

/// Draws the pictures of player cards, as an image server would have them, out of the drawings in
/// samples/cards: each player looks and stands as his card's id will have it, in his club's colours
/// and with the foil of his season's rank. In any thread.
///
/// A drawing is an SVG without its outer element. Words in braces stand for colours and words of
/// looks.json, or for other drawings. A new pose is a new file: batter_…, pitcher_…, coach_… or
/// mascot_….
class SampleCards {
public:
    explicit SampleCards(const std::filesystem::path& folder);

    /// The PNG for a path like img/card/2501/09/305.jpg; none when it is no card's, or when the
    /// drawings or rsvg-convert are missing.
    std::optional<std::string> Draw(std::string_view path) const;
    engine::Colour ClubColour(int club) const;

private:
    using Words = std::map<std::string, std::string, std::less<>>;

    struct Rank {
        FIELDS(name, season, foil, dark, glow)

        std::string name;
        int season = 0;  // the first one whose cards have it
        std::vector<std::string> foil;
        std::string dark, glow;
    };
    struct Year {
        FIELDS(year, panel, edge)

        int year = 0;
        std::string panel, edge;  // of the place for the texts
    };
    struct Titles {
        FIELDS(role, words, size)

        std::string role;
        std::vector<std::string> words;
        float size = 0;
    };
    struct Colours {
        FIELDS(colour, dark)

        std::string colour, dark;
    };
    struct Looks {
        FIELDS(ranks, years, titles, clubs, skins, fur, hair)

        std::vector<Rank> ranks;  // by MemberParam::RarityRank
        std::vector<Year> years;
        std::vector<Titles> titles;
        std::vector<Colours> clubs, skins, fur;
        std::vector<std::string> hair;
    };
    struct Card {
        int season = 0, club = 0, id = 0;

        std::string Role() const;
        std::string Number() const;  // on the shirt
    };

    std::optional<std::string> DrawPart(const std::vector<std::string_view>& parts) const;
    Words RankWords(size_t rank) const;
    const Colours& ClubLook(int club) const;
    Words ClubWords(int club) const;
    Words CardWords(const Card& card) const;
    std::string Fill(std::string_view drawing, const Words& words) const;

    std::map<std::string, std::string, std::less<>> m_drawings;
    Looks m_looks;
};

}  // namespace host

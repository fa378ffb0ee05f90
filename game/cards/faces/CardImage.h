#pragma once

#include <array>
#include <string>

#include "game/dugout/data/CharaData.h"
#include "toolkit/PictureView.h"

namespace game {

/// Pictures that the 2018 face lays over the card: which of them a card has, and where its number
/// stands.
class CardImage : public Component {
public:
    void SetParam(const Dugout::CharaData& charaData);
    /// Mascots have a number, a mark in its place or nothing, by club.
    void SetNumber(const std::string& uniformNumber, int teamId, int season, bool isMascotBatting,
                   bool isMascotPennant);
    void InitAward(bool isAward);

    // Addresses of the parts on the image server, below GetPartsUrl unless they are whole

    static std::string GetPartsUrl(int season);
    static std::string GetPlayerUrl(int season, int team, const std::string& charaId, int pv);
    static std::string GetBackImageUrl(int rarityRank);
    static std::string GetLogoUrl(int team);
    static std::string GetSeasonUrl(int season);
    static std::string GetFrameUrl(bool isPitcher, bool isMascot);
    static std::string GetStarUrl(int rarity);
    static std::string GetNumberUrl(int team, int number);

    FIELDS(m_NoFrame, m_BackImage, m_Logo, m_Season, m_Frame, m_Star, Number, Number_1_1,
           Number_10_1, Number_10_10, PositionNormal, PositionAward, m_Autograph, m_AwardIcon)

private:
    using Names = std::array<std::string_view, 12>;  // by club, from 1 on
    static constexpr Names MascotGameName = {"bb",          "10",        "",        "",
                                             "giabbit",     "tsubakuro", "starman", "shaolon",
                                             "buffalobull", "tolucky",   "slyly",   "harryhawk"};
    static constexpr Names MascotBattingName = {
        "", "",      "",         "", "vicky", "tsubami", "kirara", "doala", "buffalobell",
        "", "slyly", "honeyhawk"};

    Ref<PictureView> m_NoFrame, m_BackImage;
    Need<PictureView> m_Logo;
    Ref<PictureView> m_Season, m_Frame;
    Need<PictureView> m_Star;
    Need<Node> Number;
    Need<PictureView> Number_1_1, Number_10_1, Number_10_10;
    Need<Node> PositionNormal, PositionAward;
    Need<PictureView> m_Autograph, m_AwardIcon;
};

}  // namespace game

/*
 * Extends the graded face with season text, parameter titles and a gauge caption that changes once
 * the card has special levels. SetLevel writes a percentage first, and OnInitialize, run later in
 * the same fill, may replace it with points out of the maximum.
 */
#include "game/cards/faces/Card_FrontSide_Graded.h"

namespace game {

class Card_FrontSide_2013 : public Card_FrontSide_Graded {
public:
    FIELDS_OF(Card_FrontSide_Graded, paramTitle, GaugePer, GaugeText, Season)

protected:
    void OnInitialize(const Dugout::CharaData& charaData) override {
        Card_FrontSide_Graded::OnInitialize(charaData);
        // 1302 reads "2013" over "Season2".
        Season->SetText(
            fmt::format("20{}\nSeason{}", charaData.season / 100, charaData.season % 100));
        // Kept from the first fill, so that the 50 units taken off for an HKR card don't add up
        // when the card is filled again.
        if (!m_seasonPlace) m_seasonPlace = Season->Owner().LocalPosition();
        const bool isHkr = charaData.rarityRank == MemberParam::RARITY_RANK_HKR;
        Season->Owner().SetLocalPosition(*m_seasonPlace - Vec3(0, isHkr ? 50 : 0, 0));
        paramTitle.Show(charaData.role);

        const auto& limitBreak = charaData.limitBreak;
        const int level = limitBreak ? limitBreak->lv : 0;
        Gauge->SetActive(level <= 3);
        GaugeText->SetText(level > 0 ? "スペシャル強化" : "成長度");
        GaugePer->SetText(level > 0 ? fmt::format("{}/{}", limitBreak->exp, limitBreak->maxExp)
                                    : fmt::format("{}%", charaData.exp));
        if (level > 0) ColourRaisedParams(charaData, {0, 1, 0, 1});
    }

    void SetLevel(int nLevel, int nExp) override {
        // The override hides the base's one-argument SetLevel, hence the qualified call.
        Card_FrontSide_Base::SetLevel(fmt::format("Lv.{}", nLevel));
        GaugePer->SetText(fmt::format("{}%", nExp));
    }

    void OnKakuseiLevelUp() override {
        Gauge->SetActive(false);
        Card_FrontSide_Graded::OnKakuseiLevelUp();
    }

private:
    ParamTitle paramTitle;
    Need<Label> GaugePer;
    Need<Label> GaugeText;
    Need<Label> Season;
    std::optional<Vec3> m_seasonPlace;  // as the template has it
};
COMPONENT(Card_FrontSide_2013)

}  // namespace game

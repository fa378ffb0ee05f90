/*
 * Fills a card face built straight on Card_FrontSide_Base: season mark, rarity sprite, parameter
 * titles and a frame picked by team. The base calls SetLevel before OnInitialize, and
 * ReseaseTexture from its OnDestroy to give back the frame texture.
 */
#include "game/app/UtilSystem.h"
#include "game/cards/faces/Card_FrontSide_Base.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

class Card_FrontSide_2012 : public Card_FrontSide_Base {
public:
    FIELDS_OF(Card_FrontSide_Base, paramTitle, Frame, Rarity, GaugePer, Season)

protected:
    void ReseaseTexture() override { UtilSystem::ReleaseTexture(Frame, false); }

    void OnInitialize(const Dugout::CharaData& charaData) override {
        // The mark is the last digit of the season number: 1203 reads "Season.3".
        Season->SetText(fmt::format("Season.{}", charaData.season % 10));
        Rarity->SetSprite(Card_Util::RarityName(charaData.rarityRank));
        // Without a Frame or a bundle manager the frame is left as it was.
        if (const auto& bundles = AssetBundleManager::order(); Frame && bundles) {
            Frame->SetTexture(bundles->Load<Texture>(AssetBundleId::CARD_ATLAS,
                                                     fmt::format("CardBgBm{}", charaData.team)));
        }
        paramTitle.Show(charaData.role);
    }

    void SetLevel(int nLevel, int nExp) override {
        Card_FrontSide_Base::SetLevel(nLevel, nExp);
        GaugePer->SetText(fmt::format("{}%", nExp));
    }

private:
    ParamTitle paramTitle;
    Ref<PictureView> Frame;
    Need<SpriteView> Rarity;
    Need<Label> GaugePer;
    Need<Label> Season;
};
COMPONENT(Card_FrontSide_2012)

}  // namespace game

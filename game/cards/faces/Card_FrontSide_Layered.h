#pragma once

#include <functional>
#include <string>
#include <vector>

#include "game/cards/effects/CardEffectOrAnimationLoader.h"
#include "game/cards/faces/Card_FrontSide_Graded.h"
#include "game/cards/faces/SpecialEffectInfo.h"
#include "toolkit/GroupAlpha.h"

namespace game {

/// What all faces since 2019 have. Most cards show their finished picture. Those with sparks or an
/// animation are put together from pictures of the server (player, background, logo, number) and of
/// the year's bundle (frame, rank, season), so that they can move.
class Card_FrontSide_Layered : public Card_FrontSide_Graded {
public:
    struct Year {
        struct Frame {
            int rarityRank;
            const char* suffix;
        };
        AssetBundleId bundle;
        std::vector<Frame> frames;  // ranks with a frame of their own
    };

    void OnEnable() override;

    void PlayEffectOrAnimation() override;
    void PauseEffectOrAnimation() override;
    bool GetIsAnimationPlaying() const override {
        return m_Animation && m_Animation->IsAnimationPlaying();
    }
    void SetSpriteMaskEnable(bool bEnable) override { SpriteMask->SetActive(bEnable); }
    void SetEffectScale(float scale) override;
    void AddSortingOrder(int num) override;
    Ref<CardEffect> GetCardEffect() const override { return m_Effect; }
    void ShowForegroundImages() override { Foreground().SetActive(true); }
    void HideForegroundImages() override { Foreground().SetActive(false); }
    void FadeInForegroundImages() override { FadeIn(FrontOfCharaImageAnimatedAlpha); }
    void ShowStatus() override { StatusAnimatedAlpha->Owner().SetActive(true); }
    void HideStatus() override { StatusAnimatedAlpha->Owner().SetActive(false); }
    void FadeInStatus() override { FadeIn(StatusAnimatedAlpha); }
    void CacheTexture(const Dugout::Chara& charaData, Callback cachedCallback,
                      Callback onError) override;

    /// "frame_batter_glr"
    std::string GetFrameName(const Dugout::CharaData& charaData) const;

    FIELDS_OF(Card_FrontSide_Graded, Back, CardRawImage, Season, UniformNumber, Logo, Star, Frame,
              SpriteMask, FrontOfCharaImageAnimatedAlpha, StatusAnimatedAlpha, EffectInfos,
              m_EffectOrAnimationLoader)

protected:
    virtual bool IsEnableSeasonIcon(const Dugout::CharaData&) const { return true; }
    virtual bool HasCopyright() const { return true; }
    /// Whether that animation brings in frame and texts itself.
    virtual bool StartsBare(int animationType) const { return animationType > 49; }

    void ReseaseTexture() override;
    void ReleaseGameObject() override;
    void OnInitialize(const Dugout::CharaData& charaData) override;
    bool IsAssembled(const Dugout::CharaData& charaData) const override {
        return !animationDisable && charaData.HasEffectOrAnimation();
    }

private:
    struct Layer {
        std::string url;
        std::function<void(const Ref<Texture>&)> use;  // none: it failed
    };

    Node& Foreground() const { return FrontOfCharaImageAnimatedAlpha->Owner(); }
    static void FadeIn(const Ref<GroupAlpha>& group);
    void DropEffects(const Dugout::CharaData& charaData);
    std::vector<Layer> Layers(const Dugout::CharaData& charaData);
    void ShowLayers(const Dugout::CharaData& charaData);
    void Load(const Layer& layer);
    void ShowBundleImages(const Dugout::CharaData& charaData);
    void LoadEffects();
    void PutOnCard(const Ref<Component>& loaded);
    void PlaceNumber();
    void OnLoadComplete();
    void SetupAnimation();
    void ShowInAnimation();
    bool HideWhatAnimationBrings();  // false when it brings nothing
    void SetupSpecialEffect(const Dugout::CharaData& charaData);
    void ReleasePictures();

    Need<PictureView> Back;
    Need<PictureView> CardRawImage;  // the player
    Need<PictureView> Season;
    std::vector<Ref<PictureView>> UniformNumber;  // the whole number, or two digits
    Need<PictureView> Logo;
    Need<PictureView> Star;
    Need<PictureView> Frame;
    Need<Node> SpriteMask;
    Need<GroupAlpha> FrontOfCharaImageAnimatedAlpha;
    Need<GroupAlpha> StatusAnimatedAlpha;
    Ref<SpecialEffectInfo> EffectInfos;
    Need<CardEffectOrAnimationLoader> m_EffectOrAnimationLoader;

    Ref<CardEffect> m_Effect;
    Ref<CardAnimation> m_Animation;
    int m_effectType = 0, m_animationType = 0, m_season = 0;  // of these two
    bool m_IsPlayingEffectOrAnimation = true;
    int m_sortingOrder = 0;  // what has been added
    std::vector<Ref<PictureView>> m_lstSpecialEffectTextures;
    int m_LoadCount = 0;       // layers that haven't come
    Ref<Texture> m_Copyright;  // for the animation
};

}  // namespace game

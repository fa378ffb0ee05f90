/*
 * Puts a moving card together from separate pictures and keeps its effect, animation and fades in
 * step. OnInitialize clears what the earlier card left; then ShowLayers sets the bundle pictures
 * and requests the server ones that Layers lists, each with the function that shows it. Answers
 * may come in any order, at once or much later. m_LoadCount counts them down, and the last one
 * hands the pictures to the animation and ends the fill. The background's answer also loads effect
 * and animation. Whether the face plays and what was added to its sorting order are remembered, so
 * that late arrivals can catch up.
 */
#include "game/cards/faces/Card_FrontSide_Layered.h"

#include <map>

#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/app/Debug.h"
#include "game/app/Native.h"
#include "game/app/UtilSystem.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(Card_FrontSide_Layered)

namespace {

using Layered = Card_FrontSide_Layered;

/// What differs from year to year: the bundle, and the ranks with a frame of their own.
const Layered::Year& YearOf(int season) {
    using enum MemberParam::RarityRank;
    using Id = AssetBundleId;
    static const std::map<int, Layered::Year> Years = {
        {19,
         {Id::CARD_2019,
          {{RARITY_RANK_DIA, "_dia"},
           {RARITY_RANK_XTR, "_xtr"},
           {RARITY_RANK_GLR, "_glr"},
           {RARITY_RANK_VNG, "_vng"}}}},
        {20,
         {Id::CARD_2020,
          {{RARITY_RANK_GLR, "_glr"}, {RARITY_RANK_VNG, "_vng"}, {RARITY_RANK_SKW, "_skw"}}}},
        {21,
         {Id::CARD_2021,
          {{RARITY_RANK_VNG, "_vng"}, {RARITY_RANK_SKW, "_skw"}, {RARITY_RANK_PRM, "_prm"}}}},
        {22,
         {Id::CARD_2022,
          {{RARITY_RANK_SKW, "_skw"}, {RARITY_RANK_PRM, "_prm"}, {RARITY_RANK_MJS, "_mjs"}}}},
        {23,
         {Id::CARD_2023,
          {{RARITY_RANK_PRM, "_prm"}, {RARITY_RANK_MJS, "_mjs"}, {RARITY_RANK_HRC, "_hrc"}}}},
        {24,
         {Id::CARD_2024,
          {{RARITY_RANK_MJS, "_mjs"}, {RARITY_RANK_HRC, "_hrc"}, {RARITY_RANK_FAL, "_fal"}}}},
        {25,
         {Id::CARD_2025,
          {{RARITY_RANK_HRC, "_hrc"}, {RARITY_RANK_FAL, "_fal"}, {RARITY_RANK_TRI, "_tri"}}}}};
    // The clamp keeps the key between the first and last entry, so at() finds one as long as the
    // table has no gap in its years.
    return Years.at(std::clamp(season / 100, Years.begin()->first, Years.rbegin()->first));
}

void Empty(const Ref<PictureView>& widget) {
    if (widget) widget->SetTexture(nullptr);
}

}  // namespace

// Showing a card

void Card_FrontSide_Layered::OnInitialize(const Dugout::CharaData& charaData) {
    Card_FrontSide_Graded::OnInitialize(charaData);
    DropEffects(charaData);
    ReleasePictures();
    // Must happen before ShowLayers, which fills frame, rank and season anew; afterwards it could
    // wipe the new card's pictures. The exchange leaves the list empty for SetupSpecialEffect.
    for (const auto& widget : std::exchange(m_lstSpecialEffectTextures, {})) Empty(widget);
    // Each digit is switched on by its own answer, so a card with a single number picture leaves
    // the second one hidden.
    for (const auto& digit : UniformNumber) digit->Owner().SetActive(false);
    const bool assembled = IsAssembled(charaData);
    for (const auto& layer : {Back, CardRawImage, Logo, Frame, Star, Season}) {
        layer->Owner().SetActive(assembled);
    }
    // Brings back what HideWhatAnimationBrings may have hidden for the earlier card.
    ShowForegroundImages();
    ShowStatus();
    if (assembled) ShowLayers(charaData);
}

/// An effect or animation stays only for a card that has the same.
void Card_FrontSide_Layered::DropEffects(const Dugout::CharaData& charaData) {
    const bool assembled = IsAssembled(charaData);
    if (m_Effect && (!assembled || m_effectType != charaData.effectType)) {
        World::Destroy(&m_Effect->Owner());
        m_Effect = nullptr;
    }
    // An animation is also tied to its season, while an effect of the same type is kept across
    // seasons.
    if (m_Animation && (!assembled || m_animationType != charaData.animationType ||
                        m_season != charaData.season)) {
        World::Destroy(&m_Animation->Owner());
        m_Animation = nullptr;
    }
    // Noted only after the comparisons above, which need the earlier card's values.
    m_effectType = charaData.effectType;
    m_animationType = charaData.animationType;
    m_season = charaData.season;
}

/// All pictures of the server that an assembled card shows.
std::vector<Card_FrontSide_Layered::Layer> Card_FrontSide_Layered::Layers(
    const Dugout::CharaData& charaData) {
    const game::CardParts parts = charaData;
    const auto into = [](const Need<PictureView>& widget) {
        return [widget = Ref(widget)](const Ref<Texture>& texture) {
            widget->SetTexture(texture);
            widget->SizeToTexture();
        };
    };
    std::vector<Layer> layers = {
        {UtilSystem::GetCardRawImgURL(charaData),
         [this](const Ref<Texture>& texture) { CardRawImage->SetTexture(texture); }}};
    // LoadEffects hangs on the background's answer, so a card without parts gets neither effect
    // nor animation.
    if (charaData.parts) {
        layers.push_back({UtilSystem::GetCardBackImgURL(parts),
                          [this, show = into(Back)](const Ref<Texture>& texture) {
                              show(texture);
                              LoadEffects();
                          }});
        if (!parts.logo.empty()) {
            layers.push_back({UtilSystem::GetCardLogoImgURL(parts), into(Logo)});
        }
        if (HasCopyright() && !parts.copyright.empty()) {
            layers.push_back({UtilSystem::GetCardCopyrightImgURL(parts),
                              [this](const Ref<Texture>& texture) { m_Copyright = texture; }});
        }
    }
    const auto numbers = UtilSystem::GetCardUniformNumberImgURL(parts);
    // The smaller count wins, so neither a single picture nor a face with a single widget is read
    // past its end.
    for (size_t i = 0; i < std::min(numbers.size(), UniformNumber.size()); ++i) {
        layers.push_back({numbers[i], [this, i](const Ref<Texture>& texture) {
                              UniformNumber[i]->SetTexture(texture);
                              UniformNumber[i]->SizeToTexture();
                              UniformNumber[i]->Owner().SetActive(true);
                              PlaceNumber();
                          }});
    }
    return layers;
}

void Card_FrontSide_Layered::ShowLayers(const Dugout::CharaData& charaData) {
    ShowBundleImages(charaData);
    const auto layers = Layers(charaData);
    // The last one ends the fill, within this call when all are cached.
    m_LoadCount = static_cast<int>(layers.size());
    // m_LoadCount holds the full number by now. If it grew with each request, the first cached
    // picture would bring it to zero and end the fill too early.
    for (const Layer& layer : layers) Load(layer);
}

void Card_FrontSide_Layered::Load(const Layer& layer) {
    // An answer can come after the face was destroyed or filled again; either makes it unwanted.
    const auto isWanted = [fill = Fill(), face = Ref(this)] {
        return face && face->Fill() == fill;
    };
    // Copies of done share this flag, because a layer can answer twice: first as failed, later
    // with its picture. With three layers, a failure takes m_LoadCount from 3 to 2; the late
    // picture is shown but not counted again.
    const auto isCounted = std::make_shared<bool>(false);
    const auto done = [this, layer, isWanted, isCounted](const Ref<Texture>& texture) {
        // This check must stay first: done holds a plain this, which may be gone by now.
        if (!isWanted()) return Card_Util::DestroyServerTexture(texture);
        layer.use(texture);
        if (!std::exchange(*isCounted, true))
            OnLoadComplete();
        else if (m_LoadCount <= 0 && m_Animation)  // it has come after a failure
            ShowInAnimation();
    };
    const auto& textures = App::Texture();
    // Without a texture manager each layer counts as failed, so the fill still comes to its end.
    if (!textures) return done(nullptr);
    textures->loadSimple(
        layer.url, done, [done] { done(nullptr); }, isWanted);
}

void Card_FrontSide_Layered::OnLoadComplete() {
    // Failures count too. With player, background and two digits the count goes from 4 to 0, and
    // only the fourth answer gets past this line. The animation is set up before PicturesLoaded,
    // so whoever is told finds it ready.
    if (--m_LoadCount > 0) return;
    if (m_Chara->animationType > 0) SetupAnimation();
    PicturesLoaded(Fill());
}

/// The second digit follows the first, whichever came earlier.
void Card_FrontSide_Layered::PlaceNumber() {
    if (m_Chara->uniform.size() != 2 || UniformNumber.size() < 2) return;
    // Called after each digit, but the place depends on the first one's width, which is known only
    // with its picture. A first digit 60 wide puts the second at x = 50.
    if (!UniformNumber[0]->GetTexture() || !UniformNumber[1]->GetTexture()) return;
    Node& second = UniformNumber[1]->Owner();
    Vec3 place = second.LocalPosition();
    place.x = static_cast<float>(UniformNumber[0]->Width() - 10);
    second.SetLocalPosition(place);
}

void Card_FrontSide_Layered::ShowBundleImages(const Dugout::CharaData& charaData) {
    const auto& bundles = AssetBundleManager::order();
    if (!bundles) return;
    const auto show = [&](const Ref<PictureView>& widget, const std::string& name) {
        widget->SetTexture(bundles->Load<Texture>(YearOf(charaData.season).bundle, name));
    };
    const bool hasSeason = IsEnableSeasonIcon(charaData);
    Season->Owner().SetActive(hasSeason);
    if (hasSeason) show(Season, fmt::format("season_{}", charaData.season));
    // Rank 5 gives "rarityStar2", or "pz_rarityStar2" for a prize card.
    show(Star, fmt::format("{}{}", charaData.prize ? "pz_rarityStar" : "rarityStar",
                           charaData.rarityRank - 3));
    show(Frame, GetFrameName(charaData));
}

std::string Card_FrontSide_Layered::GetFrameName(const Dugout::CharaData& charaData) const {
    std::string name = "frame_batter";
    if (charaData.IsPitcher())
        name = "frame_pitcher";
    else if (charaData.IsMascot())
        name = "frame_mascot";
    else if (!charaData.IsBatter())
        Debug::LogError("unsuported charaData");
    // Prize cards share one frame for all ranks, so this comes before the search by rank.
    if (charaData.prize) return name + "_pz";
    // A pitcher of RARITY_RANK_DIA gets "frame_pitcher_dia" from entry 19, but the plain
    // "frame_pitcher" from entry 20, which doesn't list that rank.
    for (const auto& frame : YearOf(charaData.season).frames) {
        if (frame.rarityRank == charaData.rarityRank) return name + frame.suffix;
    }
    return name;
}

// Effects and animations

void Card_FrontSide_Layered::LoadEffects() {
    const auto& charaData = *m_Chara;
    // One that DropEffects kept is left alone; it already has the sorting order, which would
    // otherwise be added twice.
    if (charaData.effectType > 0 && !m_Effect) {
        m_Effect = m_EffectOrAnimationLoader->LoadEffect(charaData);
        PutOnCard(m_Effect);
        if (m_Effect) m_Effect->AddSortingOrder(m_sortingOrder);
    }
    if (charaData.animationType > 0 && !m_Animation) {
        m_Animation = m_EffectOrAnimationLoader->LoadAnimation(charaData);
        PutOnCard(m_Animation);
        if (m_Animation) m_Animation->AddSortingOrder(m_sortingOrder);
    }
    if (!charaData.specialEffect.empty()) SetupSpecialEffect(charaData);
    // The face may have been paused while the background was still loading.
    if (!m_IsPlayingEffectOrAnimation) PauseEffectOrAnimation();
}

void Card_FrontSide_Layered::PutOnCard(const Ref<Component>& loaded) {
    if (!loaded) return;
    loaded->Owner().SetParent(&Owner(), Keep::LocalPlace);
    Card_Util::ChangeLayer(loaded->Owner(), Owner().Layer());
    // Makes up for AddSortingOrder calls from before the loading. Hidden panels are raised as
    // well, so that they are right once shown.
    for (const auto& panel : loaded->Owner().GetAllBelow<toolkit::Panel>(Include::Inactive)) {
        panel->sortingOrder += m_sortingOrder;
    }
}

void Card_FrontSide_Layered::SetupAnimation() {
    if (!m_Animation) return;
    ShowInAnimation();
    // It began with the first picture, and may have brought them already.
    if (HideWhatAnimationBrings()) m_Animation->Play();
}

void Card_FrontSide_Layered::ShowInAnimation() {
    // The animation draws these pictures itself, so the face's own widgets are hidden. They keep
    // their textures, because ReleasePictures looks for them there.
    m_Animation->SetTexture(Back->GetTexture(), CardRawImage->GetTexture(), Logo->GetTexture(),
                            m_Copyright);
    for (const auto& layer : {Back, CardRawImage, Logo}) layer->Owner().SetActive(false);
}

bool Card_FrontSide_Layered::HideWhatAnimationBrings() {
    // By default type 49 leaves frame and texts in place and type 50 hides them; a face can
    // override StartsBare.
    if (!m_Animation || !m_IsPlayingEffectOrAnimation || !StartsBare(m_animationType)) return false;
    HideStatus();
    HideForegroundImages();
    return true;
}

void Card_FrontSide_Layered::SetupSpecialEffect(const Dugout::CharaData& charaData) {
    const auto* info = EffectInfos ? EffectInfos->GetInfoParam(charaData) : nullptr;
    if (!info) return;
    for (const auto& part : Owner().GetAllBelow<PictureView>(Include::Inactive)) {
        for (const auto& param : info->ObjectParams) {
            // Part of the name is enough, so one entry can change several pictures. If several
            // entries match one picture, the last that has a texture wins.
            if (part->Owner().Name().find(param.objectName) == std::string::npos) continue;
            const Ref<Texture> texture = param.GetTexture(charaData);
            if (!texture) continue;  // the part stays as the year has it
            part->SetTexture(texture);
            m_lstSpecialEffectTextures.push_back(part);
        }
    }
}

void Card_FrontSide_Layered::OnEnable() {
    // The flag survives switching the face off, so a paused face is paused again on its return.
    if (!m_IsPlayingEffectOrAnimation) PauseEffectOrAnimation();
}

void Card_FrontSide_Layered::PlayEffectOrAnimation() {
    // Set first, because HideWhatAnimationBrings does nothing while the flag is false.
    m_IsPlayingEffectOrAnimation = true;
    if (m_Effect) m_Effect->PlayEffect();
    HideWhatAnimationBrings();
    if (m_Animation) m_Animation->Play();
}

void Card_FrontSide_Layered::PauseEffectOrAnimation() {
    m_IsPlayingEffectOrAnimation = false;
    if (m_Effect) m_Effect->PauseEffect();
    if (m_Animation) m_Animation->Pause();
}

void Card_FrontSide_Layered::SetEffectScale(float scale) {
    // Reaches only what is loaded now; the scale isn't kept for later ones.
    if (m_Effect) m_Effect->ParticleScale = scale;
    if (m_Animation) m_Animation->ParticleScale = scale;
}

void Card_FrontSide_Layered::AddSortingOrder(int num) {
    // The sum is kept for what loads later: after +10 and +5, a new panel gets 15.
    m_sortingOrder += num;
    for (const auto& panel : Owner().GetAllBelow<toolkit::Panel>(Include::Inactive)) {
        panel->sortingOrder += num;
    }
    if (m_Effect) m_Effect->AddSortingOrder(num);
    if (m_Animation) m_Animation->AddSortingOrder(num);
}

void Card_FrontSide_Layered::FadeIn(const Ref<GroupAlpha>& group) {
    // Only the alpha changes here. A group switched off by HideStatus or HideForegroundImages has
    // to be switched on separately.
    group->SetAlpha(0);
    Tween::Value(group, 0, 1, [group](float alpha) { group->SetAlpha(alpha); }, {.seconds = 0.2f});
}

// Pictures

void Card_FrontSide_Layered::CacheTexture(const Dugout::Chara& charaData, Callback cachedCallback,
                                          Callback onError) {
    if (!IsAssembled(*charaData)) {
        return Card_FrontSide_Graded::CacheTexture(charaData, cachedCallback, onError);
    }
    const auto layers = Layers(*charaData);
    // Shared by all the callbacks and only lowered by success. If one of four pictures fails, it
    // stops at 1 and cachedCallback isn't called.
    const auto missing = std::make_shared<size_t>(layers.size());
    for (const Layer& layer : layers) {
        Cache(
            layer.url,
            [missing, cachedCallback] {
                if (--*missing == 0 && cachedCallback) cachedCallback();
            },
            onError);
    }
}

void Card_FrontSide_Layered::ReleasePictures() {
    std::vector<Ref<PictureView>> pictures = {Back, CardRawImage, Logo};
    std::ranges::copy(UniformNumber, std::back_inserter(pictures));
    const bool any = std::ranges::any_of(
        pictures, [](const Ref<PictureView>& picture) { return picture && picture->GetTexture(); });
    if (!any) return;
    const bool force = Card_Util::IsUnloadServerTexture();
    Native::ConsoleLog(fmt::format("Unload? {}", force));
    for (const auto& picture : pictures) {
        if (!picture) continue;
        // Held here so that the widget can let go of the texture before it is destroyed.
        const Ref<Texture> texture = picture->GetTexture();
        picture->SetTexture(nullptr);
        if (force) Card_Util::DestroyServerTexture(texture);
    }
    m_Copyright = nullptr;
}

void Card_FrontSide_Layered::ReseaseTexture() {
    ReleasePictures();
    // These come from the year's bundle, so the widgets only let go of them; just the server's
    // pictures are destroyed.
    for (const auto& widget : {Season, Star, Frame}) Empty(widget);
    for (const auto& widget : m_lstSpecialEffectTextures) Empty(widget);
}

void Card_FrontSide_Layered::ReleaseGameObject() {
    // PutOnCard made both children of the face's node, so they go with it and need no Destroy.
    m_Effect = nullptr;
    m_Animation = nullptr;
}

}  // namespace game

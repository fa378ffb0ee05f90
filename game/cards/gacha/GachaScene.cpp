/*
 * Brings a draw onto the screen and clears it away again. onEnterScene takes over the overlay and
 * the physics and starts GameStart, which reads the draw, fetches its pictures, builds the card
 * containers and starts the animator once the screen is uncovered. Containers and frameless
 * pictures are lists with the same index as GachaData::gachaCharas, and the calls that take an
 * index look things up there. Both ways out, onLeaveScene and OnDestroy, end in GiveBack, which
 * does its work once for each entry into the scene.
 */
#include "game/cards/gacha/GachaScene.h"

#include "engine/physics/Physics.h"
#include "game/app/App.h"
#include "game/app/OverlayCalls.h"
#include "game/app/SceneManager.h"
#include "game/app/UtilSystem.h"
#include "game/cards/gacha/GachaAnimator.h"
#include "game/cards/gacha/GachaBatterAura.h"
#include "game/cards/gacha/GachaErrorDialog.h"
#include "game/dugout/data/CharaData.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/SoundManager.h"
#include "game/resources/TextureManager.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(GachaScene)

using Gacha::GachaData;

namespace {

// A widget that has a texture keeps it, so a second call loads nothing. UnloadTextures sets the
// textures to null, which lets the next call load again.
void Fill(const Ref<PictureView>& widget, const char* texture) {
    const auto& bundles = AssetBundleManager::order();
    if (!bundles || widget->GetTexture()) return;
    widget->SetTexture(bundles->Load<Texture>(AssetBundleId::GACHA, texture));
}

/// The item of a list, or null.
template <class List>
auto* At(List& list, int index) {
    // Both ends are checked before the cast, since -1 as a size_t would be a huge index. In a list
    // of 10, 0 to 9 give an item, -1 and 10 give null.
    return index >= 0 && index < std::ssize(list) ? &list[static_cast<size_t>(index)] : nullptr;
}

}  // namespace

// The way in

void GachaScene::OnBegin() {
    m_DebugGroup->SetActive(false);
    SetLoopPlay(false);
}

void GachaScene::SetLoopPlay(bool enabled) {
    m_EnabledLoopPlay = enabled;
    m_LoopPlayLabel->SetText(enabled ? "ループ再生：ON" : "ループ再生：OFF");
}

void GachaScene::onEnterScene() {
    const auto& overlay = GUIOverlayManager::I();
    overlay->SetCardTexture();
    overlay->GetHeaderUI()->Hide();
    overlay->GetFooterUI()->Hide();
    overlay->ReleaseTexture();
    LoadAtlas(m_AtlasGacha, AssetBundleId::GACHA, "Gacha");
    Fill(m_EffectFocusingLineTexture, "effect_focusing_line");

    // The ball steps the physics itself.
    auto& physics = World::Get<Physics>();
    // The old modes must be read before they are switched off. GiveBack sets them again, and
    // m_hasEntered tells it that there is something to set.
    m_PhysicsAutoSimulationTemp = physics.AutoStep();
    m_Physics2DAutoSimulationTemp = physics.autoStep2D;
    physics.SetAutoStep(false);
    physics.autoStep2D = false;
    m_hasEntered = true;

    if (!IsBootFromWeb()) {
        Debug::LogError("Gacha onEnterScene error");
        // There is no draw to show, and nobody else uncovers the screen.
        return notifyEndPrepareScene(Bind(this, &GachaScene::CloseScene));
    }
    StartRoutine(GameStart(SceneManager::I()->BootJsonParam()), "GameStart");
}

Routine GachaScene::GameStart(JSONElement param) {
    // Lives in the frame of the routine, thus through all the waits below, and goes at either
    // exit.
    const Hold sign = OverlayCalls::HoldConnecting();
    if (GachaData::IsLoaded()) GachaData::Release();
    try {
        GachaData::Deserialize(param);
    } catch (const std::exception& error) {
        Log::Error("a draw that can't be read: {}", error.what());
        // Reading may have stopped halfway with some entries in the list. Emptied, it takes the
        // same way out as a draw without entries.
        GachaData::gachaCharas.clear();
    }
    if (GachaData::gachaCharas.empty()) {
        notifyEndPrepareScene(Bind(this, &GachaScene::CloseScene));
        co_return;
    }
    if (const auto& sound = App::Sound()) {
        sound->PlayBGMById(GachaData::IsMate() ? "SC-6915" : "gacha_bgm");
    }
    SetupAllNoFrameCharaImage();
    co_await NextFrame();
    co_await CacheAllCharaCardUI();
    LoadAllCharaCardUI();
    LoadAllCharaThumbnailImage();  // last: each shows only behind its card
    co_await NextFrame();
    LoadSituationTextures();
    m_battleAura->Init(nullptr);
    m_GachaAnimator->Init();
    m_GachaAnimator->StoreResetData();
    // Handed over as the callback and awaited below: the animator starts when the scene manager
    // calls it. The team logo is asked for in between, so its loading can use that time.
    const Answer<> uncovered;
    notifyEndPrepareScene(uncovered);
    if (const auto announced = GachaData::GetCurrentBackScreenCharaData()) {
        SetTeamLogo(announced->team);
    }
    co_await uncovered;
    Play();
}

void GachaScene::Play() {
    m_GachaAnimator->Play();
}

/// So that no card comes late: it ends when all pictures of the draw are in the cache. One that the
/// server lacks mustn't keep the player from what he has drawn: after a few attempts the draw goes
/// on without it.
Routine GachaScene::CacheAllCharaCardUI() {
    constexpr int MostAttempts = 3;
    enum class Pictures { Awaited, Cached, Missing };
    Dugout::CharaList cards;
    for (const Gacha::GachaChara& entry : GachaData::gachaCharas) {
        if (entry.IsItem()) continue;
        cards.push_back(entry.charaData);
        // Such an entry shows two cards, and both need their pictures. Ten entries, of which one
        // is an item and two have a dummy, make 9 + 2 = 11 cards.
        if (entry.HasDummyChara()) cards.push_back(entry.gachaEffect.dummyChara);
    }
    for (int attempt = 1; attempt <= MostAttempts; ++attempt) {
        // One of its own for each card: pictures fail one by one, also later.
        std::vector<std::shared_ptr<Pictures>> asked;
        for (const Dugout::Chara& card : cards) {
            // The faces of each year need other pictures.
            const Ref<CardUI> loader = Card_Util::CreateCard(card->season, m_CardPool);
            if (!loader) continue;
            // Shared between the list and both callbacks. A failed attempt drops its list while
            // pictures are still on their way, and their callbacks must still have something to
            // write to.
            const auto state = asked.emplace_back(std::make_shared<Pictures>(Pictures::Awaited));
            loader->CacheTexture(
                card, [state] { *state = Pictures::Cached; },
                [state] { *state = Pictures::Missing; });
            World::Destroy(&loader->Owner());
        }
        const auto anyIs = [&asked](Pictures wanted) {
            return std::ranges::any_of(asked, [=](const auto& state) { return *state == wanted; });
        };
        // The others come while the player reads; behind the last attempt nothing waits for them.
        const bool isLast = attempt == MostAttempts;
        // The first two attempts stop waiting at the first missing picture, the last one when none
        // is awaited. If the third of 10 cards fails in attempt 1, the dialog opens though others
        // may be pending, and attempt 2 asks for all 10 again. With nothing but items the list is
        // empty, and the loop ends at once.
        while (anyIs(Pictures::Awaited) && (isLast || !anyIs(Pictures::Missing))) {
            co_await NextFrame();
        }
        if (isLast || !anyIs(Pictures::Missing)) break;
        const Answer<> closed;
        // Comes up at most twice, after attempts 1 and 2, as the last attempt has left the loop
        // above.
        Dialog<GachaErrorDialog>()->Show(closed);
        co_await closed;
    }
    co_await NextFrame();
}

void GachaScene::LoadSituationTextures() {
    const auto& entries = GachaData::gachaCharas;
    // One fitting entry is enough to need the texture for the whole draw.
    const auto shows = [&](const auto& what) { return std::ranges::any_of(entries, what); };
    if (shows([](const auto& entry) { return entry.HasDummyChara(); })) {
        Fill(m_EffectUpTexture, "effect_up");
    }
    if (GachaData::IsTobboAuraEffect()) {
        Fill(m_GachaTobboLTexture, "gacha_tobbo_L");
        Fill(m_GachaTobboBGTexture, "gacha_tobbo_bg");
    }
    if (shows([](const auto& entry) {
            return entry.gachaEffect.Screen() == Gacha::ScreenType::PREMIERE;
        })) {
        Fill(m_GachaTobboTexture, "gacha_tobbo");
    }
}

// The way out

void GachaScene::CloseScene() {
    SceneManager::I()->changeScene({.requestType = SceneManager::ChangeSceneArg::Type::CLOSE_GAME,
                                    .url = "",
                                    .screenAnimType = ScreenAnimation::Type::BLACK_FADE});
}

void GachaScene::onLeaveScene() {
    GiveBack();
}

/// The host may close the view or boot anew: then nobody leaves the scene.
void GachaScene::OnDestroy() {
    GiveBack();
}

void GachaScene::GiveBack() {
    // Leaving the scene and its destruction can both lead here. The first call clears the flag and
    // the second returns, so the saved physics modes aren't set again over what somebody else has
    // chosen since. A scene that was never entered gives back nothing.
    if (!std::exchange(m_hasEntered, false)) return;
    auto& physics = World::Get<Physics>();
    physics.SetAutoStep(m_PhysicsAutoSimulationTemp);
    physics.autoStep2D = m_Physics2DAutoSimulationTemp;
    // Before the data goes: a GameStart that still waits would otherwise go on with entries that
    // have been released.
    StopRoutines();
    UnloadTextures();
    GachaData::Release();
    const auto& bundles = AssetBundleManager::order();
    if (!bundles || !bundles->Running()) return;  // the program ends
    // The card textures are released before the sweep for unused resources, and the overlay gets
    // its own back after it, the reverse of onEnterScene.
    GUIOverlayManager::I()->ReleaseCardTexture();
    Resources::DestroyUnused();
    GUIOverlayManager::I()->SetTexture();
}

void GachaScene::UnloadTextures() {
    UnloadAtlas(m_AtlasGacha);
    for (const Ref<PictureView>& widget :
         {m_EffectFocusingLineTexture, m_EffectUpTexture, m_GachaTobboLTexture, m_GachaTobboTexture,
          m_GachaTobboBGTexture}) {
        if (widget) widget->SetTexture(nullptr);
    }
}

// Pictures of the entries

void GachaScene::SetupAllNoFrameCharaImage() {
    m_CharaNoFrameTextureContainerList.clear();
    for (const Gacha::GachaChara& entry : GachaData::gachaCharas) {
        // Added before the test for an item, so that the index stays that of the entry: card,
        // item, card give picture, null, picture.
        auto& picture = m_CharaNoFrameTextureContainerList.emplace_back();
        if (entry.IsItem()) continue;
        // The back screen announces the dummy where there is one, not the card that was really
        // drawn.
        const auto& card = entry.HasDummyChara() ? entry.gachaEffect.dummyChara : entry.charaData;
        picture = std::make_unique<LazyLoadTextureContainer>(UtilSystem::GetNoFrameImgURL(*card));
    }
}

void GachaScene::LoadAllCharaThumbnailImage() {
    const auto& textures = App::Texture();
    if (!textures) return;
    const auto& entries = GachaData::gachaCharas;
    // The shorter list sets the end: with 10 entries and 8 widgets the last two entries get no
    // thumbnail.
    for (size_t i = 0; i < std::min(entries.size(), m_CharaThumbnails.size()); ++i) {
        textures->load(m_CharaThumbnails[i], entries[i].IsItem()
                                                 ? entries[i].itemData->imgPath
                                                 : UtilSystem::GetThumbURI(*entries[i].charaData));
    }
}

void GachaScene::LoadAllCharaCardUI() {
    m_GachaCardContainers.clear();
    for (const Gacha::GachaChara& entry : GachaData::gachaCharas) {
        m_GachaCardContainers.emplace_back(entry, m_CardPool, m_ItemCardBase);
    }
    // Just the first card is loaded here; the others wait for a LoadCardImage with their index.
    LoadCardImage(0);
    m_ItemCardBase->Owner().SetActive(false);
}

void GachaScene::LoadCardImage(int index) {
    auto* const container = At(m_GachaCardContainers, index);
    if (!container) return;
    // Dereferenced without a test, because both lists have one element for each entry. This holds
    // as long as SetupAllNoFrameCharaImage has run before the containers are built. The element
    // itself is null for an item.
    if (const auto& picture = *At(m_CharaNoFrameTextureContainerList, index)) picture->LoadStart();
    container->Load();
}

void GachaScene::ReleaseCardImage(int index) {
    auto* const container = At(m_GachaCardContainers, index);
    if (!container) return;
    if (const auto& picture = *At(m_CharaNoFrameTextureContainerList, index)) {
        picture->ReleaseTexture();
    }
    container->Release();
}

void GachaScene::SetNoFrameImage(int index) {
    const auto* const picture = At(m_CharaNoFrameTextureContainerList, index);
    // A wrong index, or a show that is being skipped, leaves the image as it is. An item gets past
    // this and clears it in the next line.
    if (!picture || GachaData::IsSkipping()) return;
    m_CharaNoFrameImage->SetTexture(*picture ? (*picture)->GetTexture2D() : nullptr);
    // A picture that is still loading is set again when it arrives; one that is finished has just
    // been set.
    if (!*picture || (*picture)->IsLoadFinish()) return;
    (*picture)->SetOnCompleteLoad(Bind(
        this, [this](const Ref<Texture>& texture) { m_CharaNoFrameImage->SetTexture(texture); }));
}

bool GachaScene::IsFinishCardLoad(int index) const {
    const auto* const container = At(m_GachaCardContainers, index);
    return container && container->IsLoadFinish();
}

Ref<Node> GachaScene::GetItemCardUI(int index) const {
    const auto* const container = At(m_GachaCardContainers, index);
    const Ref<PictureView> item = container ? container->GetItemCardUI() : nullptr;
    return item ? Ref<Node>(&item->Owner()) : nullptr;
}

Ref<CardUI> GachaScene::GetCharaCardUI(int index) const {
    const auto* const container = At(m_GachaCardContainers, index);
    return container ? container->GetCharaCard() : nullptr;
}

Ref<CardUI> GachaScene::GetDummyCharaCardUI(int index) const {
    const auto* const container = At(m_GachaCardContainers, index);
    return container ? container->GetDummyCard() : nullptr;
}

void GachaScene::SetTeamLogo(int teamId) {
    const auto& bundles = AssetBundleManager::order();
    if (!bundles) return;
    m_logoTeam = teamId;
    bundles->Load<Texture>(AssetBundleId::COMMON2016, fmt::format("TeamLogo{:02}b", teamId),
                           Bind(this, [this, teamId](const Ref<Texture>& logo) {
                               // Logos arrive later, perhaps after another team was asked for.
                               // After SetTeamLogo(3), which loads "TeamLogo03b", and then
                               // SetTeamLogo(5), the answer for 3 finds 5 here and is dropped.
                               if (m_logoTeam != teamId) return;
                               m_TeamLogo->SetTexture(logo);
                               m_TeamLogoWhite->SetTexture(logo);
                           }));
}

void GachaScene::UnsetTeamLogo() {
    // Also turns away a logo that is still on its way, as long as no team has the number 0.
    m_logoTeam = 0;
    m_TeamLogo->SetTexture(nullptr);
    m_TeamLogoWhite->SetTexture(nullptr);
}

}  // namespace game

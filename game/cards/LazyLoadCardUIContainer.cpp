/*
 * Holds the widgets for one drawn card or item, made hidden at construction and filled only by
 * Load. The owner calls Load once and then polls the status, which goes from UNLOAD over LOADING
 * to FINISH; Release ends it with DESTROYED from any state.
 */
#include "game/cards/LazyLoadCardUIContainer.h"

#include "game/app/App.h"
#include "game/dugout/data/CharaData.h"
#include "game/resources/TextureManager.h"
#include "toolkit/AddChild.h"

namespace game {

LazyLoadCardUIContainer::LazyLoadCardUIContainer(Gacha::GachaChara gachaChara,
                                                 const Ref<Node>& cardPool,
                                                 const Ref<PictureView>& itemCardBase)
    : m_gachaChara(std::move(gachaChara)) {
    if (!m_gachaChara.IsItem()) {
        if (m_gachaChara.HasDummyChara()) {
            m_dummyCardUI = MakeHidden(m_gachaChara.gachaEffect.dummyChara, cardPool);
        }
        m_cardUI = MakeHidden(m_gachaChara.charaData, cardPool);
        return;
    }
    Node& copy = AddChild(*itemCardBase->Owner().Parent(), itemCardBase->Owner());
    copy.SetLocalPosition(itemCardBase->Owner().LocalPosition());
    copy.SetActive(false);
    m_itemTexture = copy.Get<PictureView>();
}

Ref<CardUI> LazyLoadCardUIContainer::MakeHidden(const Dugout::Chara& chara,
                                                const Ref<Node>& cardPool) {
    // No record, or a season without a face, gives null, which Fill and Release cope with.
    const Ref<CardUI> card = chara ? Card_Util::CreateCard(chara->season, cardPool) : nullptr;
    if (card) card->Owner().SetActive(false);
    return card;
}

void LazyLoadCardUIContainer::Fill(const Ref<CardUI>& card, const Dugout::Chara& chara,
                                   std::function<void()> onShown) {
    // A missing card counts as shown, otherwise the status would stay at LOADING.
    if (!card) return onShown();
    card->Show(
        chara,
        [card, onShown = std::move(onShown)] {
            card->AddSortingOrder(-50);
            onShown();
        },
        false);
    // Hidden even if the pictures are still to come. The callback doesn't activate the card, so
    // that is left to whoever presents it.
    card->Owner().SetActive(false);
}

void LazyLoadCardUIContainer::Load() {
    if (*m_status != LoadState::UNLOAD) {
        return Debug::LogError("cannot start load! current state is :{}", ToText(*m_status));
    }
    *m_status = LoadState::LOADING;
    // Captures the shared status and not the container, so a late callback can run after the
    // container is gone. Testing for LOADING keeps it from overwriting DESTROYED.
    const auto finish = [status = m_status] {
        if (*status == LoadState::LOADING) *status = LoadState::FINISH;
    };
    if (!m_gachaChara.IsItem()) {
        // Nothing waits for the dummy: FINISH speaks only for the real card.
        Fill(m_dummyCardUI, m_gachaChara.gachaEffect.dummyChara, [] {});
        return Fill(m_cardUI, m_gachaChara.charaData, finish);
    }
    const auto& textures = App::Texture();
    // Without a texture manager the load ends at once, with no new picture.
    if (!textures) return finish();
    textures->load(m_itemTexture, m_gachaChara.itemData->imgLargePath, finish);
}

void LazyLoadCardUIContainer::Release() {
    *m_status = LoadState::DESTROYED;
    for (const auto& card : {m_cardUI, m_dummyCardUI}) {
        if (card) World::Destroy(&card->Owner());
    }
    if (m_itemTexture) World::Destroy(&m_itemTexture->Owner());
}

}  // namespace game

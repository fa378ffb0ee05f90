#pragma once

#include "game/cards/CardUI.h"
#include "game/cards/gacha/GachaData.h"
#include "toolkit/PictureView.h"

namespace game {

/// What a draw gives, with a widget that is filled when it is needed: a card, with a dummy that may
/// show before it, or an item's picture.
class LazyLoadCardUIContainer {
public:
    INNER_ENUM(LoadState, UNLOAD = 0, LOADING, FINISH, ERROR, DESTROYED)

    /// All widgets are hidden. An item's is a copy of `itemCardBase`, beside it.
    LazyLoadCardUIContainer(Gacha::GachaChara gachaChara, const Ref<Node>& cardPool,
                            const Ref<PictureView>& itemCardBase);

    void Load();  // once
    bool IsLoadFinish() const { return *m_status == LoadState::FINISH; }
    LoadState Status() const { return *m_status; }
    void Release();  // for good, also while it loads

    // None where there is no such thing, or no face for the card's year

    const Ref<CardUI>& GetCharaCard() const { return m_cardUI; }
    const Ref<CardUI>& GetDummyCard() const { return m_dummyCardUI; }
    const Ref<PictureView>& GetItemCardUI() const { return m_itemTexture; }

private:
    static Ref<CardUI> MakeHidden(const Dugout::Chara& chara, const Ref<Node>& cardPool);
    static void Fill(const Ref<CardUI>& card, const Dugout::Chara& chara,
                     std::function<void()> onShown);

    Gacha::GachaChara m_gachaChara;
    Ref<CardUI> m_cardUI, m_dummyCardUI;
    Ref<PictureView> m_itemTexture;
    std::shared_ptr<LoadState> m_status = std::make_shared<LoadState>(LoadState::UNLOAD);
};

}  // namespace game

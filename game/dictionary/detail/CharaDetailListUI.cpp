/*
 * Stacks a player's seasons in a scroll view, one block below the other. Setup hides the old
 * blocks, goes back to the top and starts a routine that adds a block every 0.1 seconds, each
 * placed by the size of those before it.
 */
#include "game/dictionary/detail/CharaDetailListUI.h"

#include "game/dictionary/data/TopData.h"
#include "game/dictionary/detail/CharaDetailListItem.h"
#include "game/ui/tutorials/UtilTutorial.h"
#include "game/ui/widgets/RowScroll.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::CharaDetailListUI)

void CharaDetailListUI::Show() {
    Owner().SetActive(true);
    Setup();
}

void CharaDetailListUI::Hide() {
    Owner().SetActive(false);
}

void CharaDetailListUI::Setup() {
    // Blocks are kept between players, and the next one may have fewer seasons.
    for (const auto& block : m_ItemList) block->Get<CharaDetailListItem>()->Hide();
    m_ScrollView->ResetPosition();
    // An earlier run would otherwise go on placing its own seasons among the new ones.
    StopRoutines();
    StartRoutine(ShowBlocks());
    UtilTutorial::ShowTutorial(TutorialIds::PLAYERS_DICTIONARY_CARD_LIST);
}

Routine CharaDetailListUI::ShowBlocks() {
    // A copy, because the routine waits between blocks and the shared record may be replaced
    // meanwhile.
    const auto seasons = PlayersDictionaryData::Top().charaDetail.cardList;
    float y = m_FirstPosition->LocalPosition().y;
    for (size_t i = 0; i < seasons.size(); ++i) {
        Node& block = TakeCopy(m_ItemList, i, m_CharaDetailListItemBase->Owner(), *m_Contents);
        block.SetName(fmt::format("Select_{}", i));
        block.SetLocalPosition({0, y, 0});
        const auto item = block.Get<CharaDetailListItem>();
        item->Show(seasons[i]);
        // Size is only right after Show has laid the block out. One of 5 cards moves the next down
        // by 316.
        y -= item->Size().y;
        m_ScrollView->UpdateBars();
        co_await Seconds(0.1f);
    }
}

}  // namespace game::PlayersDictionary

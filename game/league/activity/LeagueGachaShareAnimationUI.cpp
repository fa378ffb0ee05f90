/*
 * Plays the cards that a member shared from the gacha, one by one over the main screen. Show sets
 * background and text and starts the routine, which looks the cards up in the league's records and
 * shows each in turn. The last card stays in view, and the animation is then registered as played
 * under the node's name. Hide gives up the background texture, which the next Show loads again.
 */
#include "game/league/activity/LeagueGachaShareAnimationUI.h"

#include <algorithm>
#include <ranges>

#include "game/app/Common.h"
#include "game/cards/CardUI.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueData.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueGachaShareAnimationUI)

using namespace League;

void LeagueGachaShareAnimationUI::Show() {
    LeagueView::Show();
    if (!m_GachaShareBG->GetTexture()) {
        m_GachaShareBG->SetTexture(
            AssetBundleManager::order()->Load<Texture>(AssetBundleId::LEAGUE, "GachaShareBG"));
    }
    m_Text->SetText(LeagueData::Top().performInfo.Text());
    StartRoutine(PlayAnimation());
}

void LeagueGachaShareAnimationUI::Hide() {
    // Show only loads a texture when none is set, so clearing it here is what makes the next visit
    // load it.
    m_GachaShareBG->SetTexture(nullptr);
    LeagueView::Hide();
}

/// Those that the entry of the feed names, and the reply has brought.
std::vector<Dugout::Chara> LeagueGachaShareAnimationUI::SharedCards() {
    const TopData& top = LeagueData::Top();
    const auto& cards = top.activityCharaJsonList.charaDatas;
    std::vector<Dugout::Chara> shared;
    // performInfo names the entry by its ID. The second item of that entry's dl holds the card IDs
    // with colons between them: "12:34" asks for card 12, then 34. A missing entry or a shorter dl
    // gives an empty list, and an ID without a record is left out, while the others keep their
    // order.
    const auto entry = std::ranges::find(top.activityInfo, top.performInfo.ai, &ActivityInfo::id);
    if (entry == top.activityInfo.end() || entry->dl.size() < 2) return shared;
    for (const auto part : std::views::split(entry->dl[1], ':')) {
        const std::string id(part.begin(), part.end());
        const auto card =
            std::ranges::find_if(cards, [&](const auto& each) { return each->charaId == id; });
        if (card != cards.end()) shared.push_back(*card);
    }
    return shared;
}

Routine LeagueGachaShareAnimationUI::PlayAnimation() {
    constexpr int cardDepth = 31;
    co_await Seconds(1);
    // Looked up once after the first second; the list is a copy of its own, so the loop doesn't go
    // back to the feed's records.
    const std::vector<Dugout::Chara> cards = SharedCards();
    for (size_t i = 0; i < cards.size(); ++i) {
        const bool isLast = i + 1 == cards.size();
        const Ref<CardUI> card = Card_Util::CreateCard(cards[i]->season, m_Cards);
        if (!card) continue;
        card->SetViewType(Card_Util::ViewType::NO_STATUS);
        card->Show(cards[i], nullptr, true);
        card->Depth(cardDepth);
        if (cards[i]->HasAnimationType()) {
            // Waits at least a second before it first asks, then asks once a second, so a card may
            // stand up to about a second beyond its animation.
            do co_await Seconds(1);
            while (card->IsAnimationPlaying());
        } else {
            co_await Seconds(isLast ? 2 : 1.5f);
        }
        // Leaves before the Hide below, which is why the last card remains.
        if (isLast) break;
        card->Hide(nullptr);
        co_await Seconds(1);
    }
    // Reached also with no cards at all, so an empty share counts as played too.
    RegisterPlayingAnimation(Owner().Name());
}

void LeagueGachaShareAnimationUI::OnClickMisc(const Ref<Node>&) {
    OpenPage(Common::Url(UrlListEnum::GACHA));
}

void LeagueGachaShareAnimationUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    Hide();
}

}  // namespace game

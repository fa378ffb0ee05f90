/*
 * Steps through pairs of card states and plays a card's animations on the one that is shown.
 * Opening starts two loads, the bundles and the card list, which may end in either order; ShowCard
 * is called after each and does nothing until both are there. The buttons act through m_card,
 * which ShowCard replaces whenever m_index moves. The two card lists are filled together, so one
 * index serves both.
 */
#include <array>

#include "game/app/GameData.h"
#include "game/cards/CardCompoDialog.h"
#include "game/cards/CardGetSimple.h"
#include "game/cards/CardUI.h"
#include "game/cards/CardUISubAbilityDialog.h"
#include "game/dugout/data/CharaData.h"
#include "game/gallery/GalleryBundles.h"
#include "game/net/NetworkManager.h"
#include "game/ui/Screens.h"
#include "toolkit/Label.h"

namespace game {

/// Shows cards of all years and ranks, and plays what happens to a card.
class CardGallery : public UtilUIBase {
public:
    void OnBegin() override {
        using enum AssetBundleId;
        LoadBundles({CARD_ATLAS, CARD_EFFECT, CARD_ANIMATION, CARD_2019, CARD_2020, CARD_2021,
                     CARD_2022, CARD_2023, CARD_2024, CARD_2025},
                    Bind(this, [this] {
                        // Set before ShowCard, which creates a card at once if the list is already
                        // there.
                        GUIOverlayManager::I()->SetCardTexture();
                        m_hasBundles = true;
                        ShowCard();
                    }));
        NetworkManager::order().request<DBRequest>().run(
            "/ajax/gallery/cards", {},
            Bind(this,
                 [this](const std::string& reply) {
                     const JSONElement cards = JSONElement(reply).getElement("cards");
                     for (const JSONElement& card : cards) {
                         // The state now comes first and the next one second; Grow, Evolve and
                         // Learn pass them on in that order.
                         m_cards.push_back({Dugout::CharaData::Create(card.getElement("now")),
                                            Dugout::CharaData::Create(card.getElement("next"))});
                         m_forBallGames.emplace_back().SetDataByJSON(card.getElement("now"));
                     }
                     ShowCard();
                 }),
            nullptr);
    }

    void OnClickSelect(const Ref<Node>&, int nNum) override {
        // The position is the button's number: 0 goes back, 3 grows the card, 8 opens the popup.
        // Beyond 8, at() throws.
        static constexpr std::array Actions = {
            &CardGallery::Previous, &CardGallery::Next,     &CardGallery::TurnOver,
            &CardGallery::Grow,     &CardGallery::Evolve,   &CardGallery::Learn,
            &CardGallery::Play,     &CardGallery::NextYear, &CardGallery::Get};
        // Without a card the list may still be empty, and the remainder in Step would divide by
        // zero.
        if (m_card) std::invoke(Actions.at(static_cast<size_t>(nNum)), this);
    }

    FIELDS(m_place, m_title, m_popup)

private:
    using Card = std::array<Dugout::Chara, 2>;  // before and after it has grown

    const Card& Shown() const { return m_cards[m_index]; }

    void ShowCard() {
        if (!m_hasBundles || m_cards.empty()) return;
        if (m_card) World::Destroy(&m_card->Owner());
        const Dugout::CharaData& card = *Shown()[0];
        // The position counts from 1, and a season of 2103 reads as 2021 Season 3.
        m_title->SetText(fmt::format("{} / {}   20{} Season {}", m_index + 1, m_cards.size(),
                                     card.season / 100, card.season % 100));
        m_card = Card_Util::CreateCard(card.season, m_place);
        if (!m_card) return;
        m_card->SetCallbackOnShowForgetSubAbility(Bind(this, [this] {
            // Looks the card up when it is called, not when the dialog opens.
            const auto refill = [this] { m_card->UpdateCardData(Shown()[0]); };
            StartRoutine(Dialog<CardUISubAbilityDialog>()->Show(refill));
        }));
        m_card->Show(Shown()[0], nullptr, true);
    }

    void Step(size_t by) {
        m_index = (m_index + by) % m_cards.size();
        ShowCard();
    }
    void Next() { Step(1); }
    // Size minus one steps forward is one step back, without an index below zero: of 5 cards, 0
    // leads to 4.
    void Previous() { Step(m_cards.size() - 1); }
    void NextYear() {
        const int year = Shown()[0]->season / 100;
        // Wraps at the end of the list and stops only at another year, so it relies on cards of at
        // least two years.
        do m_index = (m_index + 1) % m_cards.size();
        while (Shown()[0]->season / 100 == year);
        ShowCard();
    }
    void TurnOver() { m_card->Rotate(); }
    void Grow() {
        m_card->Compo(Shown()[0], Shown()[1], Bind(this, [this] {
                          Dialog<CardCompoDialog>()->Show(Shown()[0], Shown()[1], &m_card->Owner(),
                                                          CardCompo::CompoType::Compo, nullptr,
                                                          true);
                      }));
    }
    void Evolve() { m_card->Evolution(Shown()[0], Shown()[1], nullptr); }
    void Learn() {
        // A card that already shows its back is not turned again.
        if (m_card->IsFront()) m_card->Rotate();
        m_card->LearnSubAbility(Shown()[0], Shown()[1], false, nullptr);
    }
    void Play() { m_card->PlayEffectOrAnimation(); }
    /// As a ball game says that the player got it; the second time there is no room left.
    void Get() {
        GameData::MaxCardNum = 50;
        // Swaps between 50 and 51 against the maximum of 50. Any other number becomes 50 on the
        // first press.
        GameData::CurrentCardNum = GameData::CurrentCardNum == 50 ? 51 : 50;
        m_popup->SetData(&m_forBallGames[m_index]);
        m_popup->ShowAnim();
        m_popup->HideAnim(3);
    }

    Need<Node> m_place;
    Need<Label> m_title;
    Need<CardGetSimple> m_popup;
    std::vector<Card> m_cards;
    std::vector<CardData> m_forBallGames;  // the same ones
    size_t m_index = 0;
    bool m_hasBundles = false;
    Ref<CardUI> m_card;
};
COMPONENT(CardGallery)

}  // namespace game

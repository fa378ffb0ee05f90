/*
 * Shows one card large over a darkened screen and clears it away again. Show creates the card,
 * hangs the cover below it and brings the buttons once the picture is there or three seconds have
 * passed; Hide starts Leave, which lets the card go out before the dialog is switched off. The
 * cover belongs to the dialog, so TakeCardAway fetches it back before it destroys the card. The
 * overlay is shared, so Leave, HideByForce and OnDestroy each give it its default colour back.
 */
#include "game/dictionary/detail/CardDetailUI.h"

#include "game/data/NumberText.h"
#include "game/dictionary/PlayersDictionaryUtil.h"
#include "game/dictionary/data/TopData.h"
#include "game/dugout/data/CharaData.h"
#include "game/ui/Screens.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::CardDetailUI)

void CardDetailUI::Show(const Dugout::Chara& card, int state, bool isTrade) {
    using ViewType = Card_Util::ViewType;
    const bool isHeld = state == 1;
    // Stops a Leave that is still running, which would otherwise switch the dialog off under the
    // new card.
    StopRoutines();
    SetActiveBlockTouch(true);
    TakeCardAway();
    m_Cid = card->charaId;
    Owner().SetLocalPosition({0, 0, 0});
    Owner().SetActive(true);
    m_Blind->SetActive(!isHeld);
    m_Buttons->SetActive(false);
    // Asks whether m_Cid reads as a number, not which one: "0" passes too.
    m_Trade->SetActive(isTrade && NumberText::ReadInteger<int64_t>(m_Cid));

    const auto overlay = GUIOverlayManager::I();
    overlay->SetBackScreenColor({0, 0, 0, 0.95f});
    SetBackScreen(true);

    const Ref<CardUI> shown = m_Card.Create(
        card, m_CardParent, isHeld ? ViewType::NO_STATUS : ViewType::NO_STATUS_AND_ANIMATION);
    m_Rotate->SetActive(false);
    // Without a card no picture will ever report itself, so the way out is offered at once.
    if (!shown) return m_Buttons->SetActive(true);
    m_Blind->SetParent(&shown->Owner(), Keep::LocalPlace);
    StartRoutine(OfferWayOut());
    const auto onShown = [this, isHeld] {
        // Only a picture that has come brings Rotate; the three-second way out leaves it hidden.
        m_Rotate->SetActive(isHeld);
        m_Buttons->SetActive(true);
    };
    shown->ShowByNoSilhouette(card, Bind(this, onShown), true);
}

/// The picture may take long, or never come.
Routine CardDetailUI::OfferWayOut() {
    co_await Seconds(3);
    m_Buttons->SetActive(true);
}

void CardDetailUI::TakeCardAway() {
    m_Blind->SetParent(&Owner(), Keep::LocalPlace);
    // The cover may come back from the card with another size or turn, so both are set to neutral
    // for the next card.
    m_Blind->SetLocalScale({1, 1, 1});
    m_Blind->SetLocalRotation({1, 0, 0, 0});
    m_Card.Destroy();
}

void CardDetailUI::Hide() {
    // Ends OfferWayOut, or it could bring the buttons back while the card goes out.
    StopRoutines();
    m_Buttons->SetActive(false);
    StartRoutine(Leave());
}

Routine CardDetailUI::Leave() {
    const engine::Answer<> hidden;
    m_Card.Hide(hidden);
    // The card must stay until its own hiding has ended; taking it away earlier would cut that
    // short.
    co_await hidden;
    TakeCardAway();
    const auto overlay = GUIOverlayManager::I();
    SetBackScreen(false);
    overlay->SetBackScreenDefaultColor();
    SetActiveBlockTouch(false);
    Owner().SetActive(false);
}

// Doesn't wait for the card to go out as Leave does, but takes it away at once.
void CardDetailUI::HideByForce() {
    TakeCardAway();
    GUIOverlayManager::I()->SetBackScreenDefaultColor();
    UtilUIDialogBase::HideByForce();
}

void CardDetailUI::OnDestroy() {
    UtilUIDialogBase::OnDestroy();
    // The overlay may be gone before this dialog is destroyed, hence the check.
    if (const auto& overlay = GUIOverlayManager::I()) overlay->SetBackScreenDefaultColor();
}

void CardDetailUI::OnClickMisc(const Ref<Node>& obj) {
    PlayersDictionaryUtil::PlayOKSound();
    if (obj->Name() == "Rotate" && m_Card.Card()) m_Card.Card()->Rotate();
    if (obj->Name() != "Trade") return;
    const std::string page = "/tradestorage/search?v=" + PlayersDictionaryData::Top().ver +
                             "&cid=" + m_Cid + "&st=PLAYERS_DICTIONARY&sn=PlayersDictionaryRoot";
    OpenPage(page);
}

void CardDetailUI::OnClickClose(const Ref<Node>&) {
    PlayersDictionaryUtil::PlayNGSound();
    Hide();
}

}  // namespace game::PlayersDictionary

/*
 * Shows one large card between its two neighbours and pages through a list that closes on itself.
 * Setup chooses the card and resets the screen; Show, which works on what Setup left, builds the
 * cards over several frames and fades the viewer in. m_CharaCards holds up to three cards by
 * place, the three card numbers point into m_Charas, and a turn moves both on together. The
 * opening and the turns end in ShowCard, which puts the cards at rest. Closing goes through Close
 * to Hide, which empties the viewer before it calls the host back.
 */
#include "game/cards/viewer/CardViewerUI.h"

#include "engine/motion/Tween.h"
#include "game/dugout/data/CharaData.h"
#include "game/resources/AssetBundleManager.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(CardViewerUI)

namespace {

constexpr const char* PoolName = "Card:";
// Tweens get names so that stopping a swing, the header's slide or a page turn leaves the others
// running.
constexpr const char* SwingName = "Swing";
constexpr const char* HeaderName = "Header";
constexpr const char* TurnName = "Turn";
constexpr float HeaderWay = 100;   // above its place, where it waits
constexpr float LeastSwipe = 150;  // pixels to the side
constexpr int RaisedOrder = 50;    // the centre card lies over all others

void Fill(const Ref<PictureView>& picture, const char* texture) {
    const auto& bundles = AssetBundleManager::order();
    if (picture->GetTexture() || !bundles) return;
    bundles->Load<Texture>(AssetBundleId::CARD_VIEWER, texture,
                           [picture](const Ref<Texture>& loaded) {
                               if (picture) picture->SetTexture(loaded);
                           });
}

}  // namespace

void CardViewerUI::OnEnable() {
    World::Get<Gestures>().onSwipeEnd.Add(this, &CardViewerUI::SwipeEnd);
}

void CardViewerUI::OnDisable() {
    World::Get<Gestures>().onSwipeEnd.Remove(this);
}

// Opening

void CardViewerUI::Setup(const CardViewData& data) {
    LoadUITexture();
    // Clear empties m_Charas too, so it has to run before the new list is taken over.
    Clear();
    m_Charas = data.charas;
    m_from = data.from;
    m_isClosing = false;
    // An unknown selectId leaves the first card in the centre; if two entries share the id, the
    // later one wins. The list must not be empty, since Show builds the centre card from it.
    m_CurrentCardNum = 0;
    for (int i = 0; i < std::ssize(m_Charas); ++i) {
        if (m_Charas[static_cast<size_t>(i)]->charaId == data.selectId) m_CurrentCardNum = i;
    }
    const bool hasSides = m_Charas.size() > 1;
    m_NextCardNum = hasSides ? Beside(m_CurrentCardNum, 1) : NoCard;
    m_PrevCardNum = hasSides ? Beside(m_CurrentCardNum, -1) : NoCard;
    m_NextButton->SetActive(hasSides);
    m_PrevButton->SetActive(hasSides);
    m_TradeRemoveButton->SetActive(m_from == "trade");

    const bool isNews = m_from == "news";
    Node& header = m_Header->Owner();
    // The template's height is read on the first Setup alone. Later the header may stand 100
    // higher, and reading it again would add HeaderWay once more.
    if (!std::exchange(m_knowsHeader, true)) m_headerHeight = header.LocalPosition().y;
    Tween::Stop(header, HeaderName);
    header.SetActive(isNews);
    header.SetLocalPosition({header.LocalPosition().x, m_headerHeight + HeaderWay, 0});
    m_Light->SetActive(isNews);
    if (isNews && m_lstLight.size() == 3) {
        LightAnimation(m_lstLight[0], 4, -53);
        LightAnimation(m_lstLight[1], 6, 53);
        LightAnimation(m_lstLight[2], 5, 35);
    }
    Owner().SetActive(true);
    ViewerPanel().alpha = 0;
    ShowCard();
}

void CardViewerUI::LoadUITexture() {
    Fill(m_BG_news, "BG");
    Fill(m_Header, "header");
}

/// From where it hangs in the template, to and fro.
void CardViewerUI::LightAnimation(const Ref<Node>& light, float time, float targetRotate) {
    Tween::Stop(light, SwingName);
    // Back to zero first: a light stopped in mid-swing would otherwise start its next swing from
    // that angle.
    light->SetLocalEuler(Vec3(0));
    Tween::Rotate(light, {.z = targetRotate},
                  {.seconds = time,
                   .easing = Easing::QuadInOut,
                   .loop = Loop::PingPong,
                   .local = true,
                   .name = SwingName});
}

void CardViewerUI::MoveHeader(bool down) {
    Tween::Stop(m_Header, HeaderName);
    Tween::Move(m_Header, {.y = m_headerHeight + (down ? 0 : HeaderWay)},
                {.local = true, .name = HeaderName});
}

void CardViewerUI::Show(bool, CloseCallback callback) {
    if (m_from == "news") MoveHeader(true);
    Tween::Value(*this, 0, 1, [this](float alpha) { ViewerPanel().alpha = alpha; },
                 {.seconds = 0.5f});
    if (const auto& overlay = GUIOverlayManager::I()) overlay->SetCardTexture();
    m_CloseCallBack = std::move(callback);
    m_Rotate->SetActive(true);
    m_Back->SetActive(true);
    StartRoutine(CreateCardList(), "CreateCardList");
}

// Adds the card before, the centre and the one after, in that order and at the end of the row, as
// ShowCard expects them. A frame passes after each to spread the work. Until the flag is set
// below, IsBusy turns away swipes and page buttons.
Routine CardViewerUI::CreateCardList() {
    isCompletedCreateCard = false;
    if (m_PrevCardNum != NoCard) {
        AddCard(m_PrevCardNum, false, true);
        co_await NextFrame();
    }
    AddCard(m_CurrentCardNum, true, true);
    co_await NextFrame();
    if (m_NextCardNum != NoCard) {
        AddCard(m_NextCardNum, false, true);
        co_await NextFrame();
    }
    m_UI->SetActive(true);
    ShowCard();
    isCompletedCreateCard = true;  // their pictures may still be on the way
}

void CardViewerUI::AddCard(int cardNum, bool bShowAnimation, bool bNext) {
    const Dugout::Chara& chara = m_Charas.at(static_cast<size_t>(cardNum));
    const Ref<CardUI> card = Card_Util::CreateCard(chara->season, positions.pool);
    // A missing card is kept as an empty entry: places in the row have a meaning, and without it a
    // neighbour would slip into the centre.
    m_CharaCards.insert(bNext ? m_CharaCards.end() : m_CharaCards.begin(), card);
    if (!card) return;
    card->Owner().SetActive(true);
    card->Owner().SetName(fmt::format("{}{}", PoolName, cardNum));
    card->Show(chara, nullptr, bShowAnimation);
    card->PauseEffectOrAnimation();
}

// Pages

int CardViewerUI::Beside(int card, int step) const {
    const auto count = static_cast<int>(m_Charas.size());
    // Adding the count keeps the remainder from going negative: of 5 cards, 0 and -1 give 4, while
    // 4 and 1 give 0. An empty list would divide by zero.
    return (card + step + count) % count;
}

void CardViewerUI::InitCardViewer(const Ref<CardUI>& card, const Ref<Node>& anchor, Vec3 scale,
                                  bool isShow) {
    Node& node = card->Owner();
    // A glide that still runs would pull the card away from the place it gets here.
    Tween::Stop(node, TurnName);
    node.SetParent(anchor, Keep::LocalPlace);
    node.SetLocalPosition(Vec3(0));
    node.SetLocalScale(scale);
    node.SetActive(isShow);
    card->Depth(isShow ? ViewerPanel().depth + 1 : 0);
}

void CardViewerUI::ShowCard() {
    const size_t centre = m_CharaCards.size() > 1 ? 1 : 0;
    for (size_t i = 0; i < m_CharaCards.size(); ++i) {
        const Ref<CardUI>& card = m_CharaCards[i];
        // Read before m_Card changes. AddSortingOrder adds to what is there, so a card that stays
        // in the centre must not be raised twice; Turn takes the same amount off when the card
        // leaves the centre.
        const bool wasCentre = card == m_Card;
        if (i == centre) m_Card = card;
        if (!card) continue;
        if (i == centre) {
            InitCardViewer(card, positions.center, scale_Center, true);
            card->PlayEffectOrAnimation();
            card->SetSpriteMaskEnable(true);
            if (!wasCentre) card->AddSortingOrder(RaisedOrder);
        } else {
            InitCardViewer(card, i < centre ? positions.left : positions.right, scale_Side, true);
            card->PauseEffectOrAnimation();
            card->SetSpriteMaskEnable(false);
        }
        if (!card->IsFront()) card->ChangeDepth();
    }
    isMove = false;
}

void CardViewerUI::ChangeNext() {
    Turn(true);
}

void CardViewerUI::ChangePrev() {
    Turn(false);
}

// Shifts the row by one card and leaves the rest to ShowCard when the time is up. With 5 cards and
// 2 in the centre, going on turns the row 1, 2, 3 into 2, 3, 4: the first is removed, 4 is added
// at the end, and 3 becomes the centre. Going back mirrors this.
void CardViewerUI::Turn(bool toNext) {
    if (m_Charas.size() < 2 || m_CharaCards.size() < 3) return;
    if (m_Card && m_Card->IsAnimationPlaying()) return;
    isMove = true;
    const int step = toNext ? 1 : -1;
    const int incoming = Beside(toNext ? m_NextCardNum : m_PrevCardNum, step);
    RemoveCard(toNext ? 0 : m_CharaCards.size() - 1);
    AddCard(incoming, false, toNext);

    const Ref<Node>& side = toNext ? positions.right : positions.left;
    const Ref<Node>& otherSide = toNext ? positions.left : positions.right;
    const Ref<CardUI>& added = toNext ? m_CharaCards.back() : m_CharaCards.front();
    const Ref<CardUI>& leaving = toNext ? m_CharaCards.front() : m_CharaCards.back();
    if (added) {
        InitCardViewer(added, side, scale_Side, true);
        added->Owner().SetLocalPosition(side->LocalPosition() +
                                        Vec3(static_cast<float>(step * 500), 0, 0));
        Glide(added, side, scale_Side);
    }
    if (leaving) {
        // The former centre card gives back what ShowCard added, or it would still lie over the
        // new one.
        leaving->AddSortingOrder(-RaisedOrder);
        leaving->PauseEffectOrAnimation();
        Glide(leaving, otherSide, scale_Side);
    }
    if (m_CharaCards[1]) {
        m_CharaCards[1]->PauseEffectOrAnimation();
        Glide(m_CharaCards[1], positions.center, scale_Center);
    }
    const int current = toNext ? m_NextCardNum : m_PrevCardNum;
    m_CurrentCardNum = current;
    m_PrevCardNum = Beside(current, -1);
    m_NextCardNum = Beside(current, 1);
    Tween::Wait(*this, {.seconds = TurnSeconds, .name = TurnName, .onComplete = [this] {
                            ShowCard();
                            Resources::DestroyUnused();  // what the removed card alone showed
                        }});
}

void CardViewerUI::Glide(const Ref<CardUI>& card, const Ref<Node>& anchor, Vec3 scale) {
    // 0.45 of the 0.5 seconds that Turn waits, so the card has arrived when ShowCard hangs it
    // under its new anchor.
    const TweenOptions options{
        .seconds = TurnSeconds * 0.9f, .easing = Easing::CubicOut, .name = TurnName};
    // The anchor's world position, because the card still hangs under its old anchor.
    Tween::Move(card, anchor->Position(), options);
    Tween::Scale(card, scale, options);
}

void CardViewerUI::RemoveCard(size_t index) {
    const auto place = m_CharaCards.begin() + static_cast<ptrdiff_t>(index);
    if (*place) {
        (*place)->Owner().SetActive(false);
        World::Destroy(&(*place)->Owner());
    }
    m_CharaCards.erase(place);
}

void CardViewerUI::SwipeEnd(const Swipe& swipe) {
    if (IsBusy()) return;
    const float way = swipe.Direction().x;
    // A swipe to the right brings in the card from the left. From -150 to 150 nothing turns.
    if (way > LeastSwipe) ChangePrev();
    if (way < -LeastSwipe) ChangeNext();
}

void CardViewerUI::OnClickMisc(const Ref<Node>& obj) {
    if (IsBusy()) return;
    const std::string& name = obj->Name();
    if (name == "Rotate" && m_Card) m_Card->Rotate();
    if (name == "Prev") ChangePrev();
    if (name == "Next") ChangeNext();
    if (name == "tradeRemove") Close(R"({"type": "tradeRemove"})");
}

// Closing

void CardViewerUI::OnClickClose(const Ref<Node>&) {
    // IsBusy is not asked, so the viewer can be closed while its cards are still being made; Close
    // then ends that routine.
    if (isMove || m_isClosing) return;
    MoveHeader(false);
    Tween::Value(*this, 1, 0, [this](float alpha) { ViewerPanel().alpha = alpha; },
                 {.seconds = 0.5f});
    if (m_Card) m_Card->PauseEffectOrAnimation();
    Close("");
}

/// The answer of the first tap counts.
void CardViewerUI::Close(const std::string& returnJson) {
    m_isClosing = true;
    StopRoutines("CreateCardList");
    if (!m_Card || !m_Card->Owner().Active()) return Hide(returnJson);
    m_Card->Hide(Bind(this, [this, returnJson] { Hide(returnJson); }));
}

void CardViewerUI::Clear() {
    // Both must end before the row is emptied: the routine would add more cards, the waiting turn
    // would call ShowCard.
    StopRoutines("CreateCardList");
    Tween::Stop(*this, TurnName);
    while (!m_CharaCards.empty()) RemoveCard(0);
    m_Card = nullptr;
    m_Charas.clear();
    isMove = false;
    isCompletedCreateCard = false;
}

void CardViewerUI::Hide(const std::string& returnJson) {
    m_Rotate->SetActive(false);
    Clear();
    Owner().SetActive(false);
    // The host is told last, when the viewer is empty and can be set up anew. The copy lives on if
    // the callback calls Show, which replaces m_CloseCallBack.
    const CloseCallback callback = m_CloseCallBack;
    if (callback) callback(returnJson);
}

}  // namespace game

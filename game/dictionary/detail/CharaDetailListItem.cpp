/*
 * Lays out a season's cards in lines of four and slides them in from the side. Setup puts the
 * thumbnails outside, notes in m_ToPositionX where each belongs and works out the block's size, so
 * Size is right as soon as Show returns. ShowAnimation then brings in the header and the
 * thumbnails one after another. The icons are kept for the next season, so the slides carry a name
 * by which old ones can be stopped.
 */
#include "game/dictionary/detail/CharaDetailListItem.h"

#include "engine/motion/Tween.h"
#include "game/dictionary/data/TopData.h"
#include "game/ui/widgets/RowScroll.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::CharaDetailListItem)

namespace {

constexpr size_t PerLine = 4;
constexpr float OutsideX = 700;
constexpr const char* SlideName = "ThumbnailSlide";

Tween::Options SlideOptions() {
    return {.seconds = 0.2f, .easing = Easing::QuadOut, .local = true, .name = SlideName};
}

}  // namespace

void CharaDetailListItem::Show(const CardList& cardList) {
    Owner().SetActive(true);
    Setup(cardList);
    StopRoutines();
    StartRoutine(ShowAnimation(cardList.cards.size()));
}

void CharaDetailListItem::Hide() {
    Tween::Stop(m_Header, SlideName);
    // A slide left running would go on moving an icon that the next Show has placed anew.
    for (const auto& icon : m_CharaIconList) Tween::Stop(icon, SlideName);
    Owner().SetActive(false);
}

void CharaDetailListItem::Setup(const CardList& cardList) {
    // The list may be longer than this season needs; icons beyond its cards stay switched off.
    for (const auto& icon : m_CharaIconList) icon->SetActive(false);
    const bool isSilhouette = PlayersDictionaryData::Top().charaDetail.player.silhouette;
    SeasonBar->SetSprite(isSilhouette ? "list_head_silhouette" : "list_head");
    SeasonText->SetColour(isSilhouette ? Colour(0.9254902f, 0.92156863f, 0.8784314f)
                                       : Colour(0.6745098f, 0.78431374f, 0.8156863f));
    SeasonText->SetText(cardList.Title());

    const auto& cards = cardList.cards;
    // Rounds up: 4 cards give (4 + 3) / 4 = 1 line, 5 give 2, none give 0.
    const auto lines = static_cast<float>((cards.size() + PerLine - 1) / PerLine);
    if (const auto box = Get<TouchBox>()) {
        box->SetSize({620, 175 * lines, 0});
        box->SetCentre({0, 100 - 100 * lines, 0});
    }
    // The 36 counts once for each block: 5 cards make two lines and a height of 2 * 140 + 36 =
    // 316.
    m_Size = {620, 140 * lines + 36, 0};

    const Vec3 first = m_FirstPosition->LocalPosition();
    m_ToPositionX.clear();
    for (size_t i = 0; i < cards.size(); ++i) {
        const Card& card = cards[i];
        Node& icon = TakeCopy(m_CharaIconList, i, m_CharaIconBase->Owner(), Owner());
        // CharaDetailUI reads the card's id back from this name when the thumbnail is pressed, so
        // the prefix must be the same in both.
        icon.SetName(fmt::format("CharaDetail_{}", card.charaId));
        ShowRowPicture(icon.Get<PictureView>(), card.GetThumbnailUrl());
        constexpr float Covered = 0.75f;
        // A held card's cover isn't switched off but made fully transparent.
        icon.GetBelow<SpriteView>(Include::Inactive)
            ->SetColour(Colour::White.WithAlpha(card.state != 0 ? 0 : Covered));
        m_ToPositionX.push_back(first.x + 145 * static_cast<float>(i % PerLine));
        icon.SetLocalPosition({OutsideX, first.y - 135 * static_cast<float>(i / PerLine), 0});
        icon.SetActive(true);
    }
}

// Needs the number of cards, since m_CharaIconList may still hold more icons from a longer season.
Routine CharaDetailListItem::ShowAnimation(size_t count) {
    Vec3 header = m_Header->LocalPosition();
    header.x = OutsideX;
    m_Header->SetLocalPosition(header);
    Tween::Stop(m_Header, SlideName);
    const auto slide = Tween::Move(m_Header, {.x = 0}, SlideOptions());
    co_await slide;
    for (size_t i = 0; i < count; ++i) {
        Tween::Stop(m_CharaIconList[i], SlideName);
        Tween::Move(m_CharaIconList[i], {.x = m_ToPositionX[i]}, SlideOptions());
        // Slides aren't awaited: each takes 0.2 seconds and the next starts after 0.1, so they
        // overlap.
        co_await Seconds(0.1f);
    }
}

}  // namespace game::PlayersDictionary

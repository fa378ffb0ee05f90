/*
 * Lays a single shared card out flat and plays its entrance. Init names the card and hides the
 * sprite, Show fills texts and picture from the card's record, and PlayAnimation waits for the
 * picture before it moves anything. The calls belong in that order, since Init resets the flag
 * that the picture's arrival sets.
 */
#include "game/league/activity/LeagueGachaShareSprite.h"

#include "game/app/App.h"
#include "game/league/data/LeagueData.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(LeagueGachaShareSprite)

using League::LeagueData;

void LeagueGachaShareSprite::Init(std::string cardID) {
    m_IsTextureLoaded = false;
    m_CardID = std::move(cardID);
    Hide();
}

void LeagueGachaShareSprite::Show() {
    constexpr int yearWithPositionOnTheRight = 17;
    const League::TopData& top = LeagueData::Top();
    const League::ActivityCharaMaster* card = top.GetActivityCharaMaster(m_CardID);
    // Without a record the sprite stays as it is, and no picture is asked for.
    if (!card) return;
    App::Texture()->load(m_CardTexture, top.baseUrlInfo.ReplaceBaseUrl(card->cu),
                         Bind(this, [this] { m_IsTextureLoaded = true; }));
    // Text and place both come from the record, so each label is set and moved together.
    const auto show = [](const Ref<Label>& label, const std::string& text, Vec3 place) {
        label->SetText(text);
        label->Owner().SetLocalPosition(place);
    };
    show(m_CardName, card->nm, card->NamePosition());
    show(m_Param01, std::to_string(card->p1), card->Param01Position());
    show(m_Param02, std::to_string(card->p2), card->Param02Position());
    show(m_Param03, std::to_string(card->p3), card->Param03Position());
    show(m_Level, card->lv, card->LevelPosition());
    show(m_Position, card->pn, card->PositionNamePosition());
    show(m_SkillName, card->an, card->AbilityNamePosition());
    const bool isRight = card->yr == yearWithPositionOnTheRight;
    // A pivot of 1 pins the right end, so a longer text grows to the left; with 0 it grows to the
    // right.
    m_Position->SetPivot({isRight ? 1 : 0, 0.5f});
    // Rank values other than 3 and 4 leave the particles with the colour they have.
    if (card->rr == 4) m_StartParticle->startColour = Colour(1, 0, 1, 1);
    if (card->rr == 3) m_StartParticle->startColour = Colour(1, 0, 0, 1);
    Owner().SetActive(true);
}

Routine LeagueGachaShareSprite::PlayAnimation(bool isOut) {
    co_await Until([this] { return m_IsTextureLoaded; });
    m_Animation->Play("LeagueGachaShareSprite_in");
    co_await m_Animation->Ended();
    if (isOut) m_Tween->Forward();
    // The way out is started but not waited for: the callback comes half a second after the
    // entrance has ended, with or without it.
    co_await Seconds(0.5f);
    if (m_Callback) m_Callback();
}

}  // namespace game

/*
 * Fills and moves a popup that tells of a received card. Prepare looks up the nodes and keeps the
 * texts with their placeholders; SetData then fills both messages and turns on the one that fits
 * the card count. ShowAnim puts the popup back at its stored origin, from which HideAnim moves it.
 * ShowButton shifts the message that SetData chose, so SetData must have run before it.
 */
#include "game/cards/CardGetSimple.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/app/GameData.h"
#include "game/resources/SoundManager.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(CardGetSimple)

void CardGetSimple::Message::Find(const Ref<Node>& message) {
    node = message;
    name = message->Find("Name")->Get<Text3D>();
    players = message->Find("Players")->Get<Text3D>();
    // Kept with their placeholders, because Show overwrites the visible text and the next card
    // would find nothing to replace.
    nameText = name->text;
    playersText = players->text;
}

void CardGetSimple::Message::Show(const std::string& player, int current, int max) const {
    constexpr float PlateWidth = 530;
    name->text = Replace(nameText, "{$name}", player);
    // Long names shrink evenly to fit the plate: a width of 1060 gives 530 / 1060 = 0.5. Shorter
    // ones stay at 1.
    const float scale = std::min(1.0f, PlateWidth / name->Size().x);
    name->Owner().SetLocalScale({scale, scale, 1});
    players->text = Replace(Replace(playersText, "{$current}", std::to_string(current)), "{$max}",
                            std::to_string(max));
}

void CardGetSimple::Prepare() {
    // The image doubles as the done flag. Running again after HideAnim would take the moved
    // position for the origin.
    if (m_SimpleCardImage) return;
    m_SimpleOrigin = Owner().LocalPosition();
    m_SimpleCardImage = Owner().Find("Image");
    m_GetMessage.Find(Owner().Find("GetMessage"));
    m_OverMessage.Find(Owner().Find("OverMessage"));
}

void CardGetSimple::SetData(const CardData* data) {
    if (!data) return;
    Prepare();
    m_CurrentCardNum = GameData::CurrentCardNum;
    m_MaxCardNum = GameData::MaxCardNum;
    if (const auto& textures = App::Texture()) {
        textures->load(m_SimpleCardImage, "img/thumb/" + data->ImageUrl, nullptr, 0);
    }
    for (const Message* message : {&m_GetMessage, &m_OverMessage}) {
        message->Show(data->Name, m_CurrentCardNum, m_MaxCardNum);
        // With 101 cards of 100 the over message is current, with 100 of 100 the other one.
        // m_IsOver reads the two counts, so they are stored above first.
        const bool isCurrent = (message == &m_OverMessage) == m_IsOver();
        message->node->SetActive(isCurrent);
        if (isCurrent) m_CurrentMessage = message->node;
    }
}

void CardGetSimple::ShowAnim() {
    Prepare();
    if (const auto& sound = App::Sound()) sound->PlaySE("25");
    Reset();
    Owner().SetLocalPosition(m_SimpleOrigin);
    Owner().SetActive(true);
}

void CardGetSimple::HideAnim(float delay) {
    // Goes to the mirrored x: an origin of 300 ends at -300.
    Tween::Move(*this, {.x = -m_SimpleOrigin.x},
                {.seconds = 0.2f, .delay = delay, .easing = Easing::ElasticInOut, .local = true});
}

void CardGetSimple::ShowButton() {
    Tween::Move(m_CurrentMessage, {.y = -300},
                {.seconds = 0.5f, .easing = Easing::QuartOut, .local = true});
}

}  // namespace game

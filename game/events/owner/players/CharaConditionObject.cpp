/*
 * Sets up the condition badge and plays its clip when it is switched on. Init leaves it hidden, so
 * the next switching on starts the clip that fits the new condition.
 */
#include "game/events/owner/players/CharaConditionObject.h"

#include "engine/motion/ClipPlayer.h"
#include "game/events/owner/data/ManagementUtil.h"

namespace game::Management {

COMPONENT(Management::CharaConditionObject)

void CharaConditionObject::Init(int condition, bool isOnlyIcon) {
    m_Condition = condition;
    // Sprites count from 0, clips from 1: condition 3 takes icon_Condition2 but
    // ConditionAnimation3.
    m_Icon->SetSprite(fmt::format("icon_Condition{}", condition - 1));
    m_Text->SetText(ManagementUtil::GetCondtionText(condition));
    m_Text->Owner().SetActive(!isOnlyIcon);
    Hide();
}

void CharaConditionObject::OnEnable() {
    m_Icon->Owner().SetLocalRotation(Quat(1, 0, 0, 0));
    if (const auto player = Get<ClipPlayer>()) {
        player->Play(fmt::format("ConditionAnimation{}", m_Condition));
    }
}

}  // namespace game::Management

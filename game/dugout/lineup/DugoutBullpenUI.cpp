/*
 * Shows the time left on the slots of resting pitchers, brought up to date with each frame, and
 * handles the panel's buttons.
 */
#include "game/dugout/lineup/DugoutBullpenUI.h"

#include "game/dugout/lists/DugoutListManager.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(DugoutBullpenUI)

void DugoutBullpenUI::OnFrame() {
    for (const PostionObj& slot : m_PositionObj) {
        const auto sign = slot.sceneObject->Find("conditioning");
        if (!sign) continue;
        // A slot without a card counts as not resting, so its sign goes off.
        const bool rests = slot.charaUI && slot.charaUI->IsAdjustmentPitcther();
        // Compared first, so that SetActive is called only on a change and not with each frame.
        if (sign->Active() != rests) sign->SetActive(rests);
        if (!rests) continue;
        const int64_t rest = slot.charaUI->GetCharaData()->GetRemainingTime();
        // The rest is in seconds: 3725 gives 01:02:05.
        sign->Find("label")->Get<Label>()->SetText(fmt::format(
            "調整完了まで\n{:02}:{:02}:{:02}", rest / 3600 % 24, rest / 60 % 60, rest % 60));
    }
}

void DugoutBullpenUI::OnClickMisc(const Ref<Node>& obj) {
    if (!IsFree()) return;
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "FieldButton") {
        m_owner->ChangeScene(DugoutPanelOwner::Scene::Field);
    } else if (obj->Name() == "DisplayButton") {
        DugoutListManager::I()->IncrimentSmallCharaView();
    } else if (obj->Name() == "Title") {
        TurnTitle();
    }
}

}  // namespace game

/*
 * Offers the way to the main ability panel and explains why it is closed once the maximum is
 * reached. Show and Press both read that from DugoutData::topData, not from the card, so topData
 * must be loaded before either is called.
 */
#include "game/dugout/development/MainAbilityButton.h"

#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/TrainingSelectMode.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

using Dugout::DugoutData;

void MainAbilityButton::Show(Node& button, bool shown) {
    button.SetActive(shown);
    ShowEnabled(button, !DugoutData::topData->isMaxMainAblilityLevel);
}

void MainAbilityButton::Press(const Dugout::Chara& card, bool canBeRaised, DugoutOrigin from) {
    GuiSoundHelper::PlayOKSound();
    // Greying alone does not decide what a press does: at the maximum it brings the reason instead
    // of the panel.
    if (DugoutData::topData->isMaxMainAblilityLevel) {
        TellMost(canBeRaised);
        return;
    }
    Dugout2016SceneRoot::I()->ChangeTrainingScene(Dugout::TrainingSelectMode::MAINABI, card, from);
}

Answer<> MainAbilityButton::TellMost(bool canBeRaised) {
    std::string text = "このカードのメインアビリティはこれ以上強化できません。";
    if (canBeRaised) {
        text += "\n(メインアビリティの最大値はSP強化や覚醒強化の進行で解放されます。）";
    }
    return Tell("アビリティ強化", text);
}

}  // namespace game

/*
 * Opens the dialogs that follow a play and hands their outcome to a waiting routine. For level-ups
 * and retries, an Answer is created here, shared with the dialog and returned at once; the caller
 * awaits it while the dialog is still open.
 */
#include "game/batting/modes/AfterQuestPlay.h"

#include "game/app/GameData.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/batting/modes/BattingRetryDialog.h"

namespace game {

void AfterQuestPlay::ForceBackToSelectScene() {
    SceneManager::I()->ForceChangeScene(SceneManager::GetToGameArg(SceneType::MATCHUP_2016));
}

Answer<> AfterQuestPlay::ShowIncentives(const char* title,
                                        const BattingData2016::Incentives& rewards) {
    std::string texts;
    std::vector<std::string> pictures;
    for (const CommonData::IncentiveData& reward : rewards) {
        // The break goes in front of every text but the first, so none trails at the end. Texts
        // and pictures keep the order of the rewards.
        if (!texts.empty()) texts += "\n";
        texts += reward.GetText(CommonData::IncentiveData::TEXTTYPE::GET);
        pictures.push_back(reward.GetImgUrl());
    }
    SoundCalls::PlaySE("32", 1);
    return ShowGain(title, texts, pictures);
}

Answer<Levelup2016::Points> AfterQuestPlay::ShowLevelUp(const BattingData2016::LevelupData& levelup,
                                                        const CommonData::User& user) {
    const Answer<Levelup2016::Points> shared;
    Dialog<Levelup2016>()->Show({.points = levelup.grow,
                                 .gained = levelup.diff,
                                 .cost = user.costMax(),
                                 .stamina = user.staminaMax()},
                                shared);
    // The same answer that the dialog holds, so what the player confirms there reaches the caller.
    return shared;
}

Answer<int> AfterQuestPlay::ShowRetryDialog(const CommonData::Item& items,
                                            const CommonData::Item& cost) {
    const Answer<int> item;
    const auto onAnswer = [item](int choice) {
        // Positions of the buttons, not item ids. Any other choice, such as closing, becomes 0,
        // which callers take as no further try.
        constexpr int light = 0, can = 1;
        item(choice == can     ? GameData::ITEM_POTION_ID
             : choice == light ? GameData::ITEM_POTION_LIGHT_ID
                               : 0);
    };
    Dialog<BattingRetryDialog>()->Show(
        "リトライ", "[ffff00]回復缶Lightは２つ、回復缶は１つ[-]消費します。\nどちらを使いますか？",
        {items.potionCount, cost.potionCount}, {items.potionLightCount, cost.potionLightCount},
        onAnswer, true);
    return item;
}

}  // namespace game

/*
 * Holds the state of a trained card before and after a play and shows the growth once. parseRAData
 * fills the pair, Compo takes it out and starts ShowGrowth, and that routine waits for each stage
 * in turn: the card, the growth, the shake and the dialog.
 */
#include "game/events/battingcenter/BattingCenterCardUI.h"

#include "game/cards/CardCompoDialog.h"
#include "game/data/UtilJSON.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(BattingCenterCardUI)

void BattingCenterCardUI::parseRAData(const JSONElement& reply) {
    const JSONElement effect =
        UtilJSON::GetRecord(reply.getElement("effectParam"), "trainingEffectParam");
    // A reply without this record leaves the stored pair alone, so growth from an earlier pitch
    // lasts until Compo takes it.
    if (!effect) return;
    befourChara = Dugout::CharaData::Create(effect.getElement("beforeRA"));
    afterChara = Dugout::CharaData::Create(effect.getElement("afterRA"));
}

void BattingCenterCardUI::Compo(Action callback) {
    // Dropped: else the next play without growth would show it again.
    const auto before = std::exchange(befourChara, nullptr);
    const auto after = std::exchange(afterChara, nullptr);
    if (!before || !after) {
        if (callback) callback();
        return;
    }
    Owner().SetActive(true);
    StartRoutine(ShowGrowth(before, after, std::move(callback)));
}

Routine BattingCenterCardUI::ShowGrowth(Dugout::Chara before, Dugout::Chara after,
                                        Action callback) {
    const auto& overlay = GUIOverlayManager::I();
    overlay->SetCardTexture();
    SetActiveBlockTouch(true);
    SetBackScreen(true);
    // If no card is created the show is skipped, but the steps after this block still run, so
    // touches are freed and the caller hears back.
    if (const Ref<CardUI> card = Card_Util::CreateCard(before->season, &Owner())) {
        card->SetViewType(Card_Util::ViewType::NO_ANIMATION);
        card->Depth(Get<toolkit::Panel>()->depth + 1);
        const engine::Answer<> shown, grown, shaken;
        card->Show(before, shown, true);
        co_await shown;
        card->Compo(before, after, grown);
        co_await grown;
        // The shake needs a higher rank: 3 to 4 plays it, 4 to 4 goes straight to the dialog.
        if (before->rarityRank < after->rarityRank) {
            card->Evolution_Shake(before, after, shaken);
            co_await shaken;
        }
        const engine::Answer<> read, gone;
        Dialog<CardCompoDialog>()->Show(before, after, &card->Owner(), CardCompo::CompoType::Compo,
                                        read, true);
        co_await read;
        card->Hide(gone);
        co_await gone;
        World::Destroy(&card->Owner());
    }
    overlay->ReleaseCardTexture();
    Owner().SetActive(false);
    SetActiveBlockTouch(false);
    // Called last, so the caller finds the texture released and this node already inactive.
    if (callback) callback();
}

}  // namespace game

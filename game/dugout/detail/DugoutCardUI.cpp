/*
 * Shows one large card over a background and plays on it what a training, an evolution or a learnt
 * ability has changed. Show sets up the page and Leave takes it down. The development methods go
 * through ShowBefore to show the old card without buttons, then hand an Answer to the animation or
 * dialog; LeaveAfter waits for that Answer and closes the page. Without a card they answer it
 * themselves or go straight to the dialog, so the page still closes and the callback runs.
 */
#include "game/dugout/detail/DugoutCardUI.h"

#include "game/app/Debug.h"
#include "game/app/UtilSystem.h"
#include "game/data/JSONElement.h"
#include "game/dugout/data/CharaData.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

using Dugout::CharaData;

COMPONENT(DugoutCardUI)

void DugoutCardUI::Show(const Chara& charaData, bool bShowButton, Action callBack,
                        ViewType eViewType) {
    m_CloseCallBack = std::move(callBack);
    // Ends a Leave still under way from the last showing, which would destroy the new card and
    // switch the page off.
    StopRoutines();
    Owner().SetActive(true);
    Owner().SetLocalPosition({0, 0, 0});
    SetActiveBlockTouch(true);
    SetButtonEnable(true);
    if (const auto& bundles = AssetBundleManager::order()) {
        bundles->LoadTexture(m_BG, AssetBundleId::DUGOUT2016, "dugout_back_playersdetails", {});
    }
    ShowButtons(false);
    const Ref<CardUI> card = m_stage.Create(charaData, m_CardParent, eViewType);
    if (!card) {
        Debug::Log("card = null");
        return ShowButtons(bShowButton);
    }
    if (m_bEnableForgotSubAbility) m_stage.LetForget(charaData);
    // Just the back button comes on now; the rotate button waits until the card reports back.
    m_Back->SetActive(bShowButton);
    // The player may be on his way back by then.
    card->Show(charaData, Bind(this, [this] { m_Rotate->SetActive(m_Back->Active()); }), true);
}

void DugoutCardUI::ShowButtons(bool shown) {
    m_Back->SetActive(shown);
    m_Rotate->SetActive(shown && m_stage.Card());
}

void DugoutCardUI::Hide() {
    ShowButtons(false);
    StartRoutine(Leave());
}

Routine DugoutCardUI::Leave() {
    const engine::Answer<> hidden;
    m_stage.Hide(hidden);
    co_await hidden;
    m_stage.Destroy();
    co_await NextFrame();
    UtilSystem::ReleaseTexture(m_BG, false);
    // Taken out before it runs, and run last: a callback that calls Show again stores a new
    // callback and switches the page on, and neither is undone here.
    const Action callback = std::exchange(m_CloseCallBack, nullptr);
    SetActiveBlockTouch(false);
    Owner().SetActive(false);
    if (callback) callback();
}

void DugoutCardUI::HideByForce() {
    m_stage.Destroy();
    // Closed by force, the page drops its callback without running it.
    m_CloseCallBack = nullptr;
    UtilUIDialogBase::HideByForce();
}

Ref<CardUI> DugoutCardUI::ShowBefore(const Chara& card) {
    Show(card, false, nullptr, ViewType::NO_ANIMATION);
    return m_stage.Card();
}

Routine DugoutCardUI::LeaveAfter(engine::Answer<> seen, Action callback) {
    co_await seen;
    Hide();
    // Runs while the page is still on its way out, not after it.
    if (callback) callback();
}

void DugoutCardUI::Compo(const JSONElement& json, CompoType type, Action callback) {
    const bool isDrawAbLvUp = json.ContainsKey("drawAbLvUp") && json.getValueBool("drawAbLvUp");
    Compo(CharaData::Create(json.get("beforeBase")), CharaData::Create(json.get("afterBase")),
          isDrawAbLvUp, type, std::move(callback));
}

void DugoutCardUI::Compo(const Chara& befourChara, const Chara& afterChara, bool isDrawAbLvUp,
                         CompoType type, Action callback) {
    // A plain Compo gives way to the variant for a raised ability; other types are told as they
    // came.
    const CompoType told =
        type == CompoType::Compo && isDrawAbLvUp ? CompoType::Compo_DrawAbility : type;
    const engine::Answer<> seen;
    const Ref<CardUI> card = ShowBefore(befourChara);
    // Copies what it needs, since it may run after Compo has returned.
    const auto tell = [=] {
        Dialog<CardCompoDialog>()->Show(befourChara, afterChara, card ? &card->Owner() : nullptr,
                                        told, seen, true);
    };
    if (card)
        card->Compo(befourChara, afterChara, Bind(this, tell));
    else
        tell();
    StartRoutine(LeaveAfter(seen, std::move(callback)));
}

void DugoutCardUI::Evolution(const JSONElement& json) {
    Evolution(CharaData::Create(json.get("beforeBase")), CharaData::Create(json.get("afterBase")),
              nullptr);
}

void DugoutCardUI::Evolution(const Chara& befourChara, const Chara& afterChara, Action callback) {
    engine::Answer<> seen;
    if (const Ref<CardUI> card = ShowBefore(befourChara)) {
        card->Evolution(befourChara, afterChara, seen);
    } else {
        // Nothing will play, so the answer is given here; otherwise LeaveAfter would wait for
        // ever.
        seen();
    }
    StartRoutine(LeaveAfter(seen, std::move(callback)));
}

void DugoutCardUI::LearnSubAbility(const Chara& befourChara, const Chara& afterChara,
                                   bool isForgotCheck, Action callback) {
    engine::Answer<> seen;
    if (const Ref<CardUI> card = ShowBefore(befourChara)) {
        card->Rotate();
        card->LearnSubAbility(befourChara, afterChara, isForgotCheck, seen);
    } else {
        seen();
    }
    StartRoutine(LeaveAfter(seen, std::move(callback)));
}

void DugoutCardUI::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Hide();
}

void DugoutCardUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "Rotate" || !m_stage.Card()) return;
    GuiSoundHelper::PlayOKSound();
    m_stage.Card()->Rotate();
}

}  // namespace game

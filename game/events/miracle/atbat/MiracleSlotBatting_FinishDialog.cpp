/*
 * Shows how an at-bat of the slot event ended and, when it won a symbol, plays the scenes that put
 * it into the reels. Show fills the dialog and either brings up the texts at once or starts
 * ShowSymbol, which plays box, reels and perhaps a celebration one after the other and ends in
 * ShowTexts. The clips call back into methods such as ShowItemCallback to change pictures midway.
 * Play notes the running step and clip in eStep and m_strAnimationName, from which OnClickMisc
 * knows what a tap must finish.
 */
#include "game/events/miracle/atbat/MiracleSlotBatting_FinishDialog.h"

#include <algorithm>
#include <array>

#include "game/app/SoundCalls.h"
#include "game/events/miracle/Pictures.h"
#include "game/pennant/events/SlotSymbols.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(MiracleSlotBatting_FinishDialog)

namespace {

constexpr size_t Reels = 3;

void ShowPicture(PictureView& view, const std::string& name) {
    Pictures::Show(view, AssetBundleId::MIRACLE_SLOT, name);
}

}  // namespace

void MiracleSlotBatting_FinishDialog::Show(Result result,
                                           std::shared_ptr<MiracleSlotResultData> data,
                                           const std::string& upper, const std::string& lower,
                                           CloseCallback callback) {
    m_data = std::move(data);
    m_BattingResult = result;
    // The rest relies on exactly three reels: missing ones are added as 0, which means empty.
    m_data->reels.resize(Reels);
    // Comes before PrepareSymbol, which replaces the medal set here by the symbol and hides the
    // stamp.
    SetTexts(result, upper, lower);
    SetCloseCallback(std::move(callback));
    m_TreasureBox->Owner().SetActive(false);
    m_TreasureEffect->SetActive(false);
    m_GetItem->Owner().SetActive(false);
    const bool hasSymbol = m_data->gainedReel != 0;
    m_Treager->SetActive(hasSymbol);
    if (!hasSymbol) {
        GuiSoundHelper::playSe(GuiSoundHelper::SeId::WEB_SE_26);
        ShowTexts();
        return PlayInAnimation(nullptr);
    }
    PrepareSymbol();
    PlayInAnimation([this] { StartRoutine(ShowSymbol()); });
}

void MiracleSlotBatting_FinishDialog::PrepareSymbol() {
    constexpr float stampRise = 80;
    const std::string& name = SlotSymbols::NameOf(m_data->gainedReel);
    SetMedal(fmt::format("slotItem_{:02}", m_data->gainedReel));
    // These are still the old reels: the new symbol goes in with PutIntoReels.
    for (size_t i = 0; i < Reels; ++i) ShowReel(i);
    if (!name.empty()) {
        m_GetItem->SetSprite(name);
        ShowPicture(*m_TreaguerMessage, "get_" + name);
        Node& stamp = m_Result->Owner();
        // The raised height is remembered, so showing the dialog again doesn't raise the stamp
        // further: from 100 it goes to 180 and stays there.
        if (m_resultHeight == 0) m_resultHeight = stamp.LocalPosition().y + stampRise;
        stamp.SetLocalPosition({stamp.LocalPosition().x, m_resultHeight, 0});
    }
    m_GetItem->SizeToSprite();
    m_GetItem->Owner().SetLocalScale(Vec3(SlotSymbols::Scale));
    ShowPicture(*m_TreasureBox, "Treasure01");
    m_TreasureBox->Owner().SetActive(true);
    m_Result->Owner().SetActive(false);
    m_Dialog->SetActive(false);
    m_TreaguerMessage->Owner().SetActive(false);
    m_TreaguerItems->SetActive(false);
    m_TouchArea->SetActive(true);
}

// The show

Routine MiracleSlotBatting_FinishDialog::ShowSymbol() {
    using enum AnimationStep;
    const bool isDiamond = m_data->gainedReel == SlotSymbols::Diamond;
    co_await Play(SHOW_BOX, isDiamond ? "TobboEvent_DiamondBox" : "TobboEvent_NormalBox");

    m_TreaguerMessage->Owner().SetActive(true);
    m_TreaguerItems->SetActive(true);
    m_GetItem->Owner().SetActive(true);
    m_TreasureEffect->SetActive(false);
    // PutIntoReels runs before the clip starts, so m_data already holds the symbol when
    // ChangeSlotItem redraws the reels.
    co_await Play(IN_SLOT, PutIntoReels());

    if (IsComplete()) {
        const std::string banner = "font_" + SlotSymbols::NameOf(m_data->gainedReel);
        ShowPicture(*m_ModeTexture, banner);
        // The mask takes its texture from m_ModeTexture, so the banner has to be set first.
        m_ModeMask->mask = m_ModeTexture->GetTexture();
        co_await Play(BONUS_EFFECT, "MiracleSlot_ItemComplete");
        m_TreasureEffect->SetActive(false);
    }
    ShowTexts();
}

// The clip name is taken by value, so the coroutine keeps its own copy while it waits.
Routine MiracleSlotBatting_FinishDialog::Play(AnimationStep step, std::string clip) {
    eStep = step;
    m_strAnimationName = clip;
    m_Animation->Play(clip);
    co_await m_Animation->Ended();
    // Between clips the step is IDLE, and a tap does nothing.
    eStep = AnimationStep::IDLE;
}

std::string MiracleSlotBatting_FinishDialog::PutIntoReels() {
    constexpr std::array clips{"MiracleSlotBatting_FirstItem", "MiracleSlotBatting_SecondItem",
                               "MiracleSlotBatting_ThirdItem"};
    auto& reels = m_data->reels;
    const auto empty = std::ranges::find(reels, 0);
    if (empty == reels.end()) {
        // Full reels lose their first symbol and the others move up: 1, 2, 3 with a new 4 become
        // 2, 3, 4.
        std::ranges::rotate(reels, reels.begin() + 1);
        reels.back() = m_data->gainedReel;
        return "MiracleSlotBatting_ItemOverflow";
    }
    *empty = m_data->gainedReel;
    // The index of the filled reel picks the clip: 5, 0, 0 fills index 1 and plays the second.
    return clips.at(static_cast<size_t>(empty - reels.begin()));
}

bool MiracleSlotBatting_FinishDialog::IsComplete() const {
    return std::ranges::all_of(m_data->reels, [first = m_data->reels.front()](int symbol) {
        // Three empty reels are equal too, but don't count.
        return symbol != 0 && symbol == first;
    });
}

void MiracleSlotBatting_FinishDialog::ShowReel(size_t index) {
    SlotSymbols::ShowReel(*m_listSlotItem[index], *m_listSlotBase[index], m_data->reels[index]);
}

void MiracleSlotBatting_FinishDialog::ShowTexts() {
    const bool hasSymbol = m_data->gainedReel != 0;
    m_TouchArea->SetActive(false);
    m_TreaguerMessage->Owner().SetActive(hasSymbol);
    m_TreaguerItems->SetActive(hasSymbol);
    m_GetItem->Owner().SetActive(hasSymbol);
    // Beside a symbol the stamp only appears for a failure; without a symbol it always does.
    m_Result->Owner().SetActive(!hasSymbol || m_BattingResult == Result::FAILURE);
    m_Dialog->SetActive(true);
}

// The clips

void MiracleSlotBatting_FinishDialog::ChangeTreasureBox() {
    ShowPicture(*m_TreasureBox, "Treasure02");
    PlaySE("open_box");
}

void MiracleSlotBatting_FinishDialog::ShowItemCallback() {
    ShowParticle();
    m_GetItem->Owner().SetActive(true);
    const std::string sound = SlotSymbols::Of(m_data->gainedReel).sound;
    if (!sound.empty()) PlaySE(sound);
}

void MiracleSlotBatting_FinishDialog::ShowParticle() {
    m_TreasureEffect->SetActive(true);
    const std::string& name = SlotSymbols::NameOf(m_data->gainedReel);
    // ShowCompleteFlashAnimation comes here again after the box: an effect already loaded is kept,
    // not loaded twice.
    if (m_BoxEffect || name.empty()) return;
    m_BoxEffect = AssetBundleManager::order()->LoadGameobject(AssetBundleId::MIRACLE_SLOT,
                                                              "eff_" + name, true);
    if (!m_BoxEffect) return;
    m_BoxEffect->SetParent(m_TreasureEffect, engine::Keep::LocalPlace);
    m_BoxEffect->SetLayerBelow(m_TreasureEffect->Layer());
}

void MiracleSlotBatting_FinishDialog::ChangeSlotItem(int reelIndex) {
    SoundCalls::RestartSE("slotRatate");
    if (reelIndex >= 0 && reelIndex < static_cast<int>(Reels)) {
        ShowReel(static_cast<size_t>(reelIndex));
    }
}

void MiracleSlotBatting_FinishDialog::ShowCompleteFlashAnimation() {
    ShowParticle();
    PlaySE("miracleSlot_CompleteItem");
}

void MiracleSlotBatting_FinishDialog::PlaySE(const std::string& name) {
    SoundCalls::PlaySE(name, 1);
}

/// What a clip would still have changed happens at once; then its last moment plays.
void MiracleSlotBatting_FinishDialog::OnClickMisc(const Ref<Node>& obj) {
    if (obj != m_TouchArea) return;
    // Taking the step away lets only the first tap of a clip count.
    const AnimationStep step = std::exchange(eStep, AnimationStep::IDLE);
    if (step == AnimationStep::IDLE) return;
    double rest = 0.5;
    if (step == AnimationStep::SHOW_BOX) {
        ShowPicture(*m_TreasureBox, "Treasure02");
        // A symbol that is already out has had its sound and particles, so they aren't repeated.
        if (!m_GetItem->Owner().Active()) ShowItemCallback();
    } else if (step == AnimationStep::IN_SLOT) {
        for (size_t i = 0; i < Reels; ++i) ChangeSlotItem(static_cast<int>(i));
        if (m_strAnimationName == "MiracleSlotBatting_ItemOverflow") rest = 1;
    }
    if (auto* clip = m_Animation->Find(m_strAnimationName)) {
        // Jumps forward only: in a clip 3 long with a rest of 0.5, a tap at 1 leads to 2.5, and
        // one at 2.8 changes nothing.
        clip->time = std::max(clip->time, clip->Length() - rest);
    }
}

void MiracleSlotBatting_FinishDialog::OnDisable() {
    MiracleFinishDialog::OnDisable();
    if (m_BoxEffect) World::Destroy(m_BoxEffect);
    // Cleared so that the next showing loads the effect of its own symbol.
    m_BoxEffect = nullptr;
    m_ModeMask->mask = nullptr;
    for (PictureView* view : {m_ModeTexture.Get(), m_TreaguerMessage.Get(), m_TreasureBox.Get()}) {
        view->SetTexture(nullptr);
    }
}

}  // namespace game

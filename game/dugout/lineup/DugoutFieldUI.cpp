/*
 * Shows the field's slots and two bench pages that slide in and out in turn, with buttons for
 * mascot and sub catcher slots that are still empty. m_BenchMemberViewPage holds the page in view.
 * ShowBenchPage puts it in place at once; BenchMemberMove slides to the other one and ends with
 * ShowBenchPage to settle the result. While isMoving is set, the pages can't be switched again.
 */
#include "game/dugout/lineup/DugoutFieldUI.h"

#include "game/dugout/data/DugoutData.h"
#include "game/dugout/lineup/DugoutMainScene.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "toolkit/TweenAlpha.h"
#include "toolkit/TweenPosition.h"
#include "toolkit/TweenRotation.h"

namespace game {

using Dugout::DugoutData;
using Place = DugoutMainScene::SubScene;

COMPONENT(DugoutFieldUI)

void DugoutFieldUI::Show() {
    // In change mode the page stays as it was; otherwise the panel opens with the first.
    if (!m_owner->IsChangeMode()) m_BenchMemberViewPage = 0;
    // Should a slide have been cut off before its end, the switch button would otherwise stay
    // dead.
    isMoving = false;
    ShowBenchPage();
    // No turn for page 0, half a turn for page 1, without animation.
    TweenRotation::Start(*m_SwitchRotateObject, 0, {0, 0, -180.0f * m_BenchMemberViewPage});
    SlotPanel::Show();
}

void DugoutFieldUI::RefleshCharaUI() {
    SlotPanel::RefleshCharaUI();
    const auto offer = [](const Ref<Node>& button, Dugout::DUGOUT_POSLINEUP slot) {
        const Row row = DugoutListManager::I()->GetCharaList(slot);
        // A row without a card counts as empty too.
        button->SetActive(!row || !row->GetCharaData());
    };
    using enum Dugout::DUGOUT_POSLINEUP;
    offer(m_UnsetFieldMascotButton, L_MASCOT1);
    offer(m_UnsetBattingMascotButton, L_MASCOT2);
    offer(m_UnsetSubCatcher1Button, L_SC1);
    offer(m_UnsetSubCatcher2Button, L_SC2);
}

void DugoutFieldUI::ShowBenchPage() {
    for (int page = 0; page < 2; ++page) {
        const Ref<Node>& bench = m_BenchPages.at(size_t(page));
        const bool isShown = page == m_BenchMemberViewPage;
        bench->SetActive(isShown);
        if (!isShown) continue;
        // A slide leaves a page off to the side and transparent, so both are reset. Only y is
        // kept.
        TweenPosition::Start(*bench, 0, {0, bench->LocalPosition().y, 0});
        TweenAlpha::Start(*bench, 0, 1);
    }
}

/// The first page leaves to the right, where it comes back from.
void DugoutFieldUI::BenchMemberMove() {
    isMoving = true;
    m_BenchMemberViewPage = 1 - m_BenchMemberViewPage;
    for (int page = 0; page < 2; ++page) {
        Node& bench = *m_BenchPages.at(size_t(page));
        const bool comes = page == m_BenchMemberViewPage;
        // From page 0 to page 1, page 0 goes from 0 to plus the distance, while page 1 comes from
        // minus the distance to 0.
        const float side = page == 0 ? BENCH_TWEEN_MOVE_DISTANCE : -BENCH_TWEEN_MOVE_DISTANCE;
        const float y = bench.LocalPosition().y;
        // Both have to be active to be seen sliding; ShowBenchPage turns off the one that has
        // left.
        bench.SetActive(true);
        bench.SetLocalPosition({comes ? side : 0, y, 0});
        TweenPosition::Start(bench, BENCH_TWEEN_DURATION, {comes ? 0 : side, y, 0});
        // Both pages get this callback. It may run twice, which does no harm, as ShowBenchPage
        // sets fixed values.
        TweenAlpha::Start(bench, BENCH_TWEEN_DURATION, comes ? 1 : 0).onFinish.Add(this, [this] {
            isMoving = false;
            ShowBenchPage();
            RefreshRarityEffect();
        });
    }
    // Counted from the present angle, so the switch turns on by another half turn and not back.
    const Vec3 turned = m_SwitchRotateObject->LocalEuler() - Vec3(0, 0, 180);
    TweenRotation::Start(*m_SwitchRotateObject, BENCH_TWEEN_DURATION, turned);
}

void DugoutFieldUI::OnClickMisc(const Ref<Node>& obj) {
    if (!IsFree()) return;
    const std::string& name = obj->Name();
    // Comes before the sound below, because FillSlot chooses its own.
    if (name.starts_with("Unset")) return FillSlot(name);
    // A second switch during a slide would make the pages jump to new starting points.
    if (name == "BenchSwitchButton" && isMoving) return;
    GuiSoundHelper::PlayOKSound();
    if (name == "BullpenButton") {
        m_owner->ChangeScene(DugoutPanelOwner::Scene::Bullpen);
    } else if (name == "AutoOrderButton") {
        StartRoutine(m_owner->SelectOrder());
    } else if (name == "DisplayButton") {
        DugoutListManager::I()->IncrimentSmallCharaView();
    } else if (name == "BenchSwitchButton") {
        BenchMemberMove();
    } else if (name == "Title") {
        TurnTitle();
    }
}

/// Offers the cards that fit.
void DugoutFieldUI::FillSlot(const std::string& button) {
    static const std::map<std::string, Place> Lists = {
        {"UnsetBattingMascotButton", Place::SelectBattingMascotUI},
        {"UnsetFiledMascotButton", Place::SelectFieldMascotUI},
        {"UnsetSubCatcher1Button", Place::SelectSubCatcher1UI},
        {"UnsetSubCatcher2Button", Place::SelectSubCatcher2UI}};
    // Empty slots can't be filled in change mode; the tap is answered with the refusing sound.
    if (m_owner->IsChangeMode()) return GuiSoundHelper::PlayNoSound();
    GuiSoundHelper::PlayOKSound();
    const std::string& caution = DugoutData::topData->subCatcherCautionMsg;
    // While there is a caution on sub catchers, it is shown in place of their list. The mascot
    // buttons aren't affected.
    if (button.starts_with("UnsetSubCatcher") && !caution.empty()) {
        Tell("お知らせ", caution);
    } else {
        DugoutMainScene::I()->ChangeSubScene(Lists.at(button));
    }
}

}  // namespace game

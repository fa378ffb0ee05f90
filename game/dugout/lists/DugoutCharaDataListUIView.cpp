/*
 * Puts a row on the screen that shows it, and keeps its marks in step with its card, slot and view
 * type. ChangeView moves the row, fills it if needed, copies the template's layout and then
 * applies the manager's current views, each step relying on the ones before. The marks are worked
 * out from m_CacheData, m_PosLineup and m_eViewType, so a change to one of these needs the marks
 * refreshed. Compare lays the preview of a swap over a row, and CloseAfterState takes it off
 * again.
 */
#include "game/app/UtilSystem.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/lists/DugoutCharaDataListUI.h"
#include "game/dugout/lists/DugoutCharaListBase.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "toolkit/TweenPosition.h"
#include "toolkit/TweenScale.h"

namespace game {

using namespace Dugout;

namespace {

constexpr int SET_POSITION_WIDTH = 36;  // in a list's row

void SetShown(const Ref<Widget>& widget, bool shown) {
    widget->Owner().SetActive(shown);
}

template <class View>
void ShowOnly(const std::vector<Ref<Node>>& views, View shown) {
    for (size_t i = 0; i < views.size(); ++i) views[i]->SetActive(i == size_t(shown));
}

/// The arrow beside a gain or loss starts to move anew.
void Restart(const Node& arrow) {
    for (const Ref<UiTween>& tween : arrow.GetAll<UiTween>()) {
        tween->SetFactor(0);
        tween->Forward();
    }
}

}  // namespace

void DugoutCharaDataListUI::OnClickRow(Ref<Node> button) {
    const Ref<UtilUIBase> screen = Owner().GetAbove<UtilUIBase>();
    // CharaDataListener doesn't derive from UtilUIBase, so this casts across to another base of
    // the screen's class. It gives null for a screen that doesn't listen, and the tap is then
    // dropped.
    const auto listener = dynamic_cast<CharaDataListener*>(screen.Get());
    if (!listener) return;
    const auto& rows = DugoutListManager::I();
    const bool showsSupport = rows && rows->GetMiddleViewType() == MiddleView::Servant;
    if (showsSupport && button->Name().find("Thumbnail") != std::string::npos) {
        listener->OnClickSupportThumbnail(button, this);
    } else {
        listener->OnClickCharaDataList(this);
    }
}

void DugoutCharaDataListUI::ChangeView(const Ref<DugoutCharaDataListUI>& to,
                                       const Ref<Node>& parentObject, bool bTeamSolo) {
    Owner().SetParent(parentObject, Keep::LocalPlace);
    Owner().SetLocalPosition({0, 0, 0});
    // ChangeAnimation squeezes the x scale to 0, so a row that moves to another screen needs its
    // full size back.
    Owner().SetLocalScale({1, 1, 1});
    m_SOCTeamSolo = bTeamSolo;
    // Setup takes a reference. The copy keeps its argument intact should it write to m_CacheData
    // meanwhile.
    if (!m_isSetUp) Setup(Chara(m_CacheData));
    if (m_model != to) LayOutLike(*to);
    const auto& rows = DugoutListManager::I();
    // Both setters are called, but each returns at once unless m_eViewType is its own; for BIG
    // neither acts. They must follow LayOutLike, which replaces m_eViewType and the active state
    // of the parts.
    SetMiddleViewType(rows->GetMiddleViewType());
    SetSmallViewType(rows->GetSmallViewType());
    // SetSmallViewType returns early without a card, so an empty slot gets its position mark here.
    if (!m_CacheData) ShowSetPosition();
}

/// The parts of that template have the same names.
void DugoutCharaDataListUI::LayOutLike(const DugoutCharaDataListUI& to) {
    m_model = Ref<DugoutCharaDataListUI>(const_cast<DugoutCharaDataListUI*>(&to));
    m_eViewType = to.m_eViewType;
    for (const Ref<Node>& part : Owner().Children()) {
        const Ref<Node> model = to.Owner().Find(part->Name());
        part->SetLocalPosition(model->LocalPosition());
        // This also skips the active state: whether the mark shows is up to IsViewSetPosition, not
        // the template.
        if (part == &m_SetPosition->Owner()) continue;  // its size is that of its sprite
        part->SetActive(model->Active());
        const auto widget = part->Get<Widget>(), like = model->Get<Widget>();
        if (!widget) continue;
        widget->SetSize(like->Width(), like->Height());
        widget->FitTouchBox();
    }
}

void DugoutCharaDataListUI::ShowDetails() {
    if (!m_CacheData) return;
    SetText("Main/Ability", m_CacheData->Skill());
    if (m_CacheData->subdugoutservant) Part<Widget>("MemberType").SetEnabled(true);
}

void DugoutCharaDataListUI::SetSmallViewType(SmallView e) {
    if (m_eViewType != VIEW::SML || !m_CacheData) return;
    ShowOnly(m_SmallViews, e);
    ShowPart("NonProper", IsViewNonProper());
    UpdateCurPosAndBattingOrder(true);
    SetShown(m_SetPosition, IsViewSetPosition());
    SetShown(m_Position.front(), !IsViewSetPosition());
    m_BG->SetSprite("deck");
    m_BG->SizeToSprite();
    ShowPart("CupRules", m_SOCTeamSolo);
}

void DugoutCharaDataListUI::SetMiddleViewType(MiddleView e) {
    if (m_eViewType != VIEW::MIDDLE) return;
    ShowOnly(m_MiddleViews, e);
    for (const char* name : {"Name", "Team", "Lv"}) ShowPart(name, e != MiddleView::Subabi);
    ShowPart("SubAbilities/Count", m_CacheData && m_CacheData->CanSubAbilityStrengthen());
    const bool isMain = e == MiddleView::Main;
    SetShown(m_Position.front(), isMain);
    SetShown(m_SetPosition, isMain && IsViewSetPosition());
    m_SetPosition->SetWidth(SET_POSITION_WIDTH);

    // Without a card no support picture shows. With 2 entries in Servants, the first two pictures
    // show and the others are hidden.
    const size_t slots = m_CacheData ? m_CacheData->Servants.size() : 0;
    for (size_t i = 0; i < m_Servants.size(); ++i) SetShown(m_Servants[i], i < slots);

    // IsViewNonProper is true only for SML, so in this view the call clears a mark left from a
    // slot.
    ShowPart("NonProper", IsViewNonProper());
    UpdateCurPosAndBattingOrder(!isMain);
    m_BG->SetSprite("dugout_strengthening_frame");
    ShowPart("CupRules", false);
}

void DugoutCharaDataListUI::ToggleCostLabel(CostLabelDisplay display) {
    if (!m_CacheData) return;
    switch (display) {
        case CostLabelDisplay::COST:
            return SetText("Main/Cost", fmt::format("【コスト】{}", m_CacheData->cost));
        case CostLabelDisplay::DOMINANT_HAND:
            return SetText("Main/Cost", m_CacheData->GetBattingHand());
    }
}

void DugoutCharaDataListUI::SetChangeModeBG(bool change) {
    m_BG->SetSprite(change ? "deck_change" : "deck");
    m_BG->SizeToSprite();
}

void DugoutCharaDataListUI::SetTeamSolo(bool team, bool solo) {
    GetTeamRule()->SetSprite(team ? "deck_teamA" : "deck_team");
    Part<SpriteView>("CupRules/Solo").SetSprite(solo ? "deck_soloA" : "deck_solo");
}

void DugoutCharaDataListUI::UpdateTeamRule() {
    if (m_CacheData) SetText("Total", std::to_string(m_CacheData->ParamTotal()));
}

void DugoutCharaDataListUI::ChangeAnimation(float delay) {
    constexpr float POP_SECONDS = 0.3f;
    // Only x starts at 0, so the row unfolds sideways, and it stays flat until the delay is over.
    // BackOut overshoots the full width before it settles; with a delay of 0.1 it ends after 0.4
    // seconds.
    Owner().SetLocalScale({0, 1, 1});
    Tween::Scale(*this, {.x = 1},
                 {.seconds = POP_SECONDS, .delay = delay, .easing = Easing::BackOut});
}

// Where it stands

bool DugoutCharaDataListUI::IsSameChara(const DugoutCharaDataListUI& other) const {
    return m_CacheData && other.m_CacheData && m_CacheData->prof && other.m_CacheData->prof &&
           m_CacheData->prof->id == other.m_CacheData->prof->id;
}

bool DugoutCharaDataListUI::IsLineup(DUGOUT_LINEUP e) const {
    if (m_CacheData) return m_CacheData->lineup == int(e);
    // An empty slot matches only places past L_9. Up to L_9 the answer is false, even if the slot
    // is that very one.
    return e > DUGOUT_LINEUP::L_9 && int(m_PosLineup) == int(e);
}

void DugoutCharaDataListUI::SetPosLineup(Slot slot) {
    m_PosLineup = slot;
    ShowPart("NonProper", IsViewNonProper());
}

void DugoutCharaDataListUI::InitializePosLineup() {
    if (m_CacheData) m_PosLineup = m_CacheData->GetPosLineup();
}

void DugoutCharaDataListUI::ShowSetPosition(Slot slot) {
    SetShown(m_SetPosition, IsViewSetPosition());
    m_SetPosition->SetSprite(UtilDugout::GetPositionSpriteName(slot));
    m_SetPosition->SizeToSprite();
    // SizeToSprite has just replaced the width, so a list's row must get its fixed one again.
    if (m_eViewType == VIEW::MIDDLE) m_SetPosition->SetWidth(SET_POSITION_WIDTH);
    ShowPreperPosition(UtilDugout::ConvertToDugoutPosition(slot));
}

void DugoutCharaDataListUI::ShowPreperPosition(DUGOUT_POSITION pos) {
    const bool has = m_CacheData && m_CacheData->Positions.Has(pos);
    m_SetProperPosition->SetEnabled(has);
    if (!has) return;
    m_SetProperPosition->SetSprite(
        UtilDugout::GetProperPositionSprite(m_CacheData->Positions.Get(pos, DUGOUT_GRADE::NONE)));
}

bool DugoutCharaDataListUI::IsViewSetPosition() const {
    if (m_eViewType == VIEW::MIDDLE)
        return m_CacheData && UtilDugout::IsViewSetPosition(*m_CacheData);
    if (m_eViewType != VIEW::SML) return false;
    // A card shows its mark in whatever slot it has; an empty row does so only in the two mascot
    // and two L_SC slots.
    if (m_CacheData) return m_PosLineup != Slot::L_NONE;
    using enum Slot;
    return m_PosLineup == L_MASCOT1 || m_PosLineup == L_MASCOT2 || m_PosLineup == L_SC1 ||
           m_PosLineup == L_SC2;
}

bool DugoutCharaDataListUI::IsViewList(const Node& node) {
    return bool(node.GetAbove<DugoutCharaListBase>());
}

bool DugoutCharaDataListUI::IsViewNonProper() const {
    return m_CacheData && m_eViewType == VIEW::SML && m_PosLineup != Slot::L_NONE &&
           !IsProper(*m_CacheData, m_PosLineup) && !IsViewList(Owner());
}

void DugoutCharaDataListUI::UpdateCurPosAndBattingOrder(bool forceInvisible) {
    const auto frame = [](const Ref<Node>& around, const Ref<Widget>& icon) {
        around->SetActive(bool(icon));
        // Local positions are copied, so a frame lands on its icon only if both are placed
        // relative to the same origin.
        if (icon) around->SetLocalPosition(icon->Owner().LocalPosition());
    };
    Ref<Widget> position, order;
    if (!forceInvisible && m_CacheData && m_eViewType == VIEW::MIDDLE &&
        m_CacheData->IsStartMember()) {
        // Places count from 1 and the icons from 0: place 3 takes icon 2. A batter with a place
        // above 9 gets no frame around an order.
        const int place = m_CacheData->lineup;
        if (m_CacheData->IsBatter() && place <= int(m_BattinOrder.size())) {
            order = m_BattinOrder[size_t(place) - 1];
        }
        const std::string sprite = UtilDugout::GetPositionSpriteName(m_CacheData->GetPosLineup());
        // The frame goes around the enabled icon that has the same sprite as the card's slot. If
        // there is none, it goes around m_SetPosition, provided that one shows.
        const auto icon = std::ranges::find_if(m_Position, [&](const auto& shown) {
            return shown->Enabled() && shown->Sprite() == sprite;
        });
        if (icon != m_Position.end()) {
            position = *icon;
        } else if (IsViewSetPosition()) {
            position = m_SetPosition;
        }
    }
    frame(Owner().Find("CurrentPosition"), position);
    frame(Owner().Find("CurrentOrder"), order);
}

// What a swap would do

void DugoutCharaDataListUI::Compare(const DugoutCharaDataListUI& dragged, int64_t increase) {
    if (!m_CacheData || &dragged == this || IsAdjustmentPitcther()) return;
    // Three outcomes: the card may not stand here (DisableSet), it may but can't play here
    // (NonProper), or both hold and the gain is shown. IsProper is false without a card, so past
    // the return below `dragged` has one.
    const bool isEnabled = dragged.IsEnableSet(m_PosLineup);
    const bool isProper = IsProper(dragged, m_PosLineup);
    ShowPart("DisableSet", !isEnabled);
    ShowPart("NonProper", isEnabled && !isProper);
    if (!isEnabled || !isProper) return;

    ShowPart("After", true);
    ShowPart("After/Up", increase >= 0);
    ShowPart("After/Down", increase < 0);
    // Zero counts as up, but without its arrow: 0 shows "±0", 120 shows "+120" with the arrow, and
    // -35 shows "-35" under Down, the minus coming from the number itself.
    ShowPart("After/Up/Sprite", increase > 0);
    SetText("After/Up/Label", increase == 0 ? "±0" : fmt::format("+{}", increase));
    SetText("After/Down/Label", std::to_string(increase));
    Restart(*Owner().Find("After/Up/Sprite"));
    Restart(*Owner().Find("After/Down/Sprite"));
    // m_Propers begins at WEAK, so grade 1 lights element 0 and grade 2 element 1. Grade 0 lights
    // none, which can happen in slots that take any batter, such as L_DH.
    const auto grade = size_t(dragged.m_CacheData->GetProperPosition(m_PosLineup));
    for (size_t i = 0; i < m_Propers.size(); ++i) m_Propers[i]->SetActive(i + 1 == grade);
}

void DugoutCharaDataListUI::CloseAfterState() {
    ShowPart("After", false);
    ShowPart("DisableSet", false);
    // Compare set this mark for the dragged card, so it is worked out again for the row's own
    // card, not just hidden.
    ShowPart("NonProper", IsViewNonProper());
}

}  // namespace game

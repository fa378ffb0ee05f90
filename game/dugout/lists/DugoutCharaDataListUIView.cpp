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

template <class Widgets>
void SetAllShown(const Widgets& widgets, bool shown) {
    for (const auto& widget : widgets) widget->Owner().SetActive(shown);
}

/// The arrow beside a gain or loss starts to move anew.
void Restart(const Ref<Node>& arrow) {
    arrow->SetActive(true);
    for (const Ref<UiTween>& tween : arrow->GetAll<UiTween>()) {
        tween->SetFactor(0);
        tween->Forward();
    }
}

}  // namespace

void DugoutCharaDataListUI::OnClickRow(Ref<Node> button) {
    const Ref<UtilUIBase> screen = Owner().GetAbove<UtilUIBase>();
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

std::vector<Widget*> DugoutCharaDataListUI::CardWidgets() const {
    std::vector<Widget*> widgets;
    widgets.reserve(70);
    const auto add = [&widgets](const auto&... one) { (widgets.push_back(one.Get()), ...); };
    const auto addAll = [&widgets](const auto&... list) {
        (std::ranges::transform(list, std::back_inserter(widgets),
                                [](const auto& one) { return one.Get(); }),
         ...);
    };
    add(m_Thumbnail, m_ServantRA, m_ServantPlayer, m_ServantPrize, m_ServantCoaching);
    add(m_CharaName, m_Lv, m_SkillKindName, m_DominantHand, m_SeasonLabel);
    add(m_MemberType, m_TradeNGIcon, m_AbsoluteTradeNGIcon, m_RAIcon, m_ReaderMark, m_CampIcon);
    add(m_ReinforcementSP, m_ReinforcementSPNow, m_ReinforcementSPExpNow);
    add(m_ReinforcementAwake, m_ReinforcementAwakeNow);
    add(m_ReinforcementGrade, m_ReinforcementGradeNow);
    add(m_Cost, m_Total, m_Ab, m_SubAbNum, m_Team, m_BattinOrderNumber);
    addAll(m_Pram, m_PramLimitBreak, m_PramGrade, m_SubAb, m_PramSprite, m_Position, m_BattinOrder);
    return widgets;
}

void DugoutCharaDataListUI::ChangeView(const Ref<DugoutCharaDataListUI>& to,
                                       const Ref<Node>& parentObject, bool bTeamSolo) {
    Owner().SetParent(parentObject, Keep::LocalPlace);
    Owner().SetLocalPosition({0, 0, 0});
    Owner().SetLocalScale({1, 1, 1});
    m_SOCTeamSolo = bTeamSolo;
    if (m_model != to) LayOutLike(*to);
    const auto& rows = DugoutListManager::I();
    SetMiddleViewType(rows->GetMiddleViewType());
    SetSmallViewType(rows->GetSmallViewType());
}

void DugoutCharaDataListUI::LayOutLike(const DugoutCharaDataListUI& to) {
    m_model = Ref<DugoutCharaDataListUI>(const_cast<DugoutCharaDataListUI*>(&to));
    m_eViewType = to.m_eViewType;
    auto mine = CardWidgets(), theirs = to.CardWidgets();
    mine.push_back(m_BG.Get());
    theirs.push_back(to.m_BG.Get());
    for (size_t i = 0; i < mine.size(); ++i) {
        Node& node = mine[i]->Owner();
        const Node& model = theirs[i]->Owner();
        node.SetLocalPosition(model.LocalPosition());
        node.SetActive(model.Active());
        mine[i]->SetSize(theirs[i]->Width(), theirs[i]->Height());
        mine[i]->FitTouchBox();
    }
    // Its size is that of its sprite.
    m_SetPosition->Owner().SetLocalPosition(to.m_SetPosition->Owner().LocalPosition());
}

void DugoutCharaDataListUI::ShowDetails() {
    if (!m_CacheData) return;
    m_Ab->SetText(m_CacheData->Skill());
    if (m_CacheData->subdugoutservant) m_MemberType->SetEnabled(true);
}

void DugoutCharaDataListUI::SetSmallViewType(SmallView e) {
    if (m_eViewType != VIEW::SML || !m_CacheData) return;
    SetShown(m_CharaName, e == SmallView::Name);
    SetShown(m_Lv, e == SmallView::Lv);
    SetShown(m_Total, e == SmallView::TotalParam);
    SetShown(m_Team, e == SmallView::Team);
    SetShown(m_SkillKindName, e == SmallView::Skill);
    SetShown(m_DominantHand, e == SmallView::DominantHand);
    SetShown(m_SeasonLabel, e == SmallView::Season);
    m_NonProper->SetActive(IsViewNonProper());
    UpdateCurPosAndBattingOrder(true);
    SetShown(m_SetPosition, IsViewSetPosition());
    SetShown(m_Position.front(), !IsViewSetPosition());
    m_BG->SetSprite("deck");
    m_BG->SizeToSprite();
    m_SocRuleTeamSoloParent->SetActive(m_SOCTeamSolo);
}

void DugoutCharaDataListUI::SetMiddleViewType(MiddleView e) {
    if (m_eViewType != VIEW::MIDDLE) return;
    const bool isMain = e == MiddleView::Main, isSubabi = e == MiddleView::Subabi;
    SetShown(m_SubAbNum, isSubabi && m_CacheData && m_CacheData->CanSubAbilityStrengthen());
    SetAllShown(m_SubAb, isSubabi);
    for (const Ref<Widget>& widget :
         {Ref<Widget>(m_CharaName), Ref<Widget>(m_Team), Ref<Widget>(m_Lv)}) {
        SetShown(widget, !isSubabi);
    }
    for (const Ref<Widget>& widget :
         {Ref<Widget>(m_Cost), Ref<Widget>(m_Ab), Ref<Widget>(m_ReinforcementSP),
          Ref<Widget>(m_ReinforcementSPNow), Ref<Widget>(m_ReinforcementSPExpNow),
          Ref<Widget>(m_ReinforcementAwake), Ref<Widget>(m_ReinforcementAwakeNow),
          Ref<Widget>(m_ReinforcementGrade), Ref<Widget>(m_ReinforcementGradeNow),
          Ref<Widget>(m_BattinOrderNumber)}) {
        SetShown(widget, isMain);
    }
    for (const Labels* labels : {&m_Pram, &m_PramLimitBreak, &m_PramGrade}) {
        SetAllShown(*labels, isMain);
    }
    for (const Sprites* sprites : {&m_PramSprite, &m_BattinOrder, &m_Position}) {
        SetAllShown(*sprites, isMain);
    }
    SetShown(m_SetPosition, isMain && IsViewSetPosition());
    m_SetPosition->SetWidth(SET_POSITION_WIDTH);

    const size_t slots = e == MiddleView::Servant && m_CacheData ? m_CacheData->Servants.size() : 0;
    SetShown(m_ServantRA, slots > 0);
    SetShown(m_ServantPlayer, slots > 1);
    SetShown(m_ServantPrize, slots > 2);
    SetShown(m_ServantCoaching, slots > 3);

    m_NonProper->SetActive(IsViewNonProper());
    UpdateCurPosAndBattingOrder(!isMain);
    m_BG->SetSprite("dugout_strengthening_frame");
    m_SocRuleTeamSoloParent->SetActive(false);
}

void DugoutCharaDataListUI::ToggleCostLabel(CostLabelDisplay display) {
    if (!m_CacheData) return;
    switch (display) {
        case CostLabelDisplay::COST:
            return m_Cost->SetText(fmt::format("【コスト】{}", m_CacheData->cost));
        case CostLabelDisplay::DOMINANT_HAND:
            return m_Cost->SetText(m_CacheData->GetBattingHand());
    }
}

void DugoutCharaDataListUI::SetChangeModeBG(bool change) {
    m_BG->SetSprite(change ? "deck_change" : "deck");
    m_BG->SizeToSprite();
}

void DugoutCharaDataListUI::SetTeamSolo(bool team, bool solo) {
    m_SocRuleTeam->SetSprite(team ? "deck_teamA" : "deck_team");
    m_SocRuleSolo->SetSprite(solo ? "deck_soloA" : "deck_solo");
}

void DugoutCharaDataListUI::UpdateTeamRule() {
    if (m_CacheData) m_Total->SetText(std::to_string(m_CacheData->ParamTotal()));
}

void DugoutCharaDataListUI::ChangeAnimation(float delay) {
    constexpr float POP_SECONDS = 0.3f;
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
    return e > DUGOUT_LINEUP::L_9 && int(m_PosLineup) == int(e);
}

void DugoutCharaDataListUI::SetPosLineup(Slot slot) {
    m_PosLineup = slot;
    m_NonProper->SetActive(IsViewNonProper());
}

void DugoutCharaDataListUI::InitializePosLineup() {
    if (m_CacheData) m_PosLineup = m_CacheData->GetPosLineup();
}

void DugoutCharaDataListUI::ShowSetPosition(Slot slot) {
    SetShown(m_SetPosition, IsViewSetPosition());
    m_SetPosition->SetSprite(UtilDugout::GetPositionSpriteName(slot));
    m_SetPosition->SizeToSprite();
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
        if (icon) around->SetLocalPosition(icon->Owner().LocalPosition());
    };
    Ref<Widget> position, order;
    if (!forceInvisible && m_CacheData && m_eViewType == VIEW::MIDDLE &&
        m_CacheData->IsStartMember()) {
        const int place = m_CacheData->lineup;
        if (m_CacheData->IsBatter() && place <= int(m_BattinOrder.size())) {
            order = m_BattinOrder[size_t(place) - 1];
        }
        const std::string sprite = UtilDugout::GetPositionSpriteName(m_CacheData->GetPosLineup());
        const auto icon = std::ranges::find_if(m_Position, [&](const auto& shown) {
            return shown->Enabled() && shown->Sprite() == sprite;
        });
        if (icon != m_Position.end()) {
            position = *icon;
        } else if (IsViewSetPosition()) {
            position = m_SetPosition;
        }
    }
    frame(m_CurPosition, position);
    frame(m_CurBattingOrder, order);
}

// What a swap would do

void DugoutCharaDataListUI::Compare(const DugoutCharaDataListUI& dragged, int64_t increase) {
    if (!m_CacheData || &dragged == this || IsAdjustmentPitcther()) return;
    const bool isEnabled = dragged.IsEnableSet(m_PosLineup);
    const bool isProper = IsProper(dragged, m_PosLineup);
    m_DisableSetObject->SetActive(!isEnabled);
    m_NonProper->SetActive(isEnabled && !isProper);
    if (!isEnabled || !isProper) return;

    m_ChangeAfterStateObject->SetActive(true);
    m_UpObject->SetActive(increase >= 0);
    m_DownObject->SetActive(increase < 0);
    if (increase > 0) {
        m_UpLabel->SetText(fmt::format("+{}", increase));
        Restart(m_UpObject->Find("Sprite"));
    } else if (increase == 0) {
        m_UpLabel->SetText("±0");
        m_UpObject->Find("Sprite")->SetActive(false);
    } else {
        m_DownLabel->SetText(std::to_string(increase));
        Restart(m_DownObject->Find("Sprite"));
    }
    const auto grade = size_t(dragged.m_CacheData->GetProperPosition(m_PosLineup));
    for (size_t i = 0; i < m_Propers.size(); ++i) m_Propers[i]->SetActive(i + 1 == grade);
}

void DugoutCharaDataListUI::CloseAfterState() {
    m_ChangeAfterStateObject->SetActive(false);
    m_DisableSetObject->SetActive(false);
    m_NonProper->SetActive(IsViewNonProper());
}

}  // namespace game

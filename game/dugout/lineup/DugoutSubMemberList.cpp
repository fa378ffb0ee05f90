#include "game/dugout/lineup/DugoutSubMemberList.h"

#include <array>

#include "engine/core/Time.h"
#include "game/app/App.h"
#include "game/dugout/data/DugoutCapacityUtil.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/lineup/Lineup.h"
#include "game/dugout/lists/DugoutCharaDragThumbnail.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/dugout/lists/DugoutSortUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/SoundManager.h"
#include "game/ui/Screens.h"
#include "toolkit/Picker.h"

namespace game {

using namespace Dugout;

COMPONENT(DugoutSubMemberList)

void DugoutSubMemberList::OnEnable() {
    auto& gestures = World::Get<SceneGestures>();
    gestures.onTouchDown.Add(this, &DugoutSubMemberList::OnTouchDown);
    gestures.onTouch.Add(this, &DugoutSubMemberList::OnTouch);
    gestures.onTouchUp.Add(this, &DugoutSubMemberList::OnTouchUp);
}

void DugoutSubMemberList::OnDisable() {
    auto& gestures = World::Get<SceneGestures>();
    gestures.onTouchDown.Remove(this);
    gestures.onTouch.Remove(this);
    gestures.onTouchUp.Remove(this);
}

void DugoutSubMemberList::Show(const Chara& cViewChara, bool bRefreshList) {
    m_bTeamSolo = DugoutData::bSOC;
    SetViewType(VIEW::SML);
    Owner().SetActive(true);
    m_owner->DragThumbnail().UnSetTexture();
    if (bRefreshList) RefreshList();
    SetupCharaDataList(GetCurList());
    if (cViewChara) {
        UpdateList(cViewChara, m_lstCurSort);
    } else {
        UpdateList();
    }
    UpdateCount();
}

void DugoutSubMemberList::RefreshList() {
    CharaList bench = DugoutData::topData->memberData.Bench;
    std::erase_if(bench, [](const Chara& card) { return card->isServant || card->isServantOnly; });
    m_lstField = DugoutSortUtil::GetFilterPosition(bench, DugoutSortUtil::GetFiledFilter());
    m_lstBullpen = DugoutSortUtil::GetFilterPosition(bench, DugoutSortUtil::GetBullpenFilter());
}

const DugoutSubMemberList::CharaList& DugoutSubMemberList::GetCurList() const {
    const bool isField = m_owner->GetFieldOrBullpen() == DugoutPanelOwner::Scene::Field;
    return isField ? m_lstField : m_lstBullpen;
}

void DugoutSubMemberList::UpdateCount() {
    m_MemberCount->SetText(
        fmt::format("{}/{}", GetListCount(), DugoutData::topData->memberData.lstMember.size()));
    m_NoMemberLabel->SetActive(GetListCount() == 0);
}

void DugoutSubMemberList::OnClickCharaDataList(const Row& row) {
    if (!m_owner->IsCatching()) UtilDugout::OnClickCharaDataList(row, false);
}

void DugoutSubMemberList::OnClickMisc(const Ref<Node>& obj) {
    if (m_owner->IsCatching()) return;
    const std::string& name = obj->Name();
    if (name == "Left" || name == "Right") {
        GuiSoundHelper::PlayNoSound();
        m_Scroll->Push(name == "Left" ? -m_fScrollDelta : m_fScrollDelta);
    } else if (name == "SortButton") {
        GuiSoundHelper::PlayOKSound();
        DoSort(Bind(this, [this](const std::string&) { UpdateCount(); }));
    } else if (name == "DisplayButton") {
        GuiSoundHelper::PlayOKSound();
        DugoutListManager::I()->IncrimentSmallCharaView();
    }
}

// Dragging

bool DugoutSubMemberList::IsCatching() const {
    return bool(m_CatchCharaUI) || m_droppedAt == Time::RealNow();
}

DugoutSubMemberList::Row DugoutSubMemberList::RowAt(Vec2 point) {
    const Ref<Node> node = World::Get<Picker>().At(point);
    return node ? node->GetAbove<DugoutCharaDataListUI>() : nullptr;
}

void DugoutSubMemberList::OnTouchDown(Vec2 point) {
    if (m_bDBRequest || GUIOverlayManager::I()->IsActiveBlockTouch()) return;
    if (World::Get<Input>().TouchCount() > 1) return;
    m_BufferSubChara = RowAt(point);
    m_touchingTime = 0;
    m_firstTouchPosition = point;
}

void DugoutSubMemberList::OnTouch(Vec2 point) {
    if (World::Get<Input>().TouchCount() > 1) {
        m_BufferSubChara = nullptr;
        return;
    }
    if (m_CatchCharaUI) m_owner->DragThumbnail().SetLocalPositionFromMousePoint(point);
    if (!m_BufferSubChara || m_bDBRequest) return;
    if (GUIOverlayManager::I()->IsActiveBlockTouch()) {
        m_BufferSubChara = nullptr;
        return;
    }
    m_touchingTime += Time::Delta();
    if (m_touchingTime < m_longTapTime && !IsPulledOut(m_firstTouchPosition - point)) return;
    const Row caught = std::exchange(m_BufferSubChara, nullptr);
    if (caught && caught->GetCharaData()) CatchThumbSet(caught);
}

/// Forgets the touch when it only scrolls the strip.
bool DugoutSubMemberList::IsPulledOut(Vec2 slide) {
    if (!HoldsRow(m_BufferSubChara)) return glm::length(slide) > m_UIHoldSlideDistance;
    const Vec2 way = glm::abs(slide);
    if (way.x > way.y && way.x > m_UINotHoldSlideDistance) {
        m_BufferSubChara = nullptr;
        return true;
    }
    return way.y > m_UIHoldSlideDistance;
}

void DugoutSubMemberList::CatchThumbSet(const Row& row) {
    m_CatchCharaUI = row;
    GuiSoundHelper::PlayNoSound();
    m_owner->DragThumbnail().SetTexture(row->GetThumbnailTexture());
    m_Scroll->Release();
    m_Scroll->SetEnabled(false);
    ShowPreviews();
}

/// What the team would gain or lose with the dragged card in each slot.
void DugoutSubMemberList::ShowPreviews() {
    const Lineup& team = m_owner->Team();
    const auto strength = [](const LineupMap& order, const PositionMap& positions) {
        return DugoutCapacityUtil::CalcTotalCapa(order, positions,
                                                 DugoutData::topData->teamBonusList);
    };
    const int64_t now = strength(team.GetLineup(), team.GetPosLineup());
    for (const auto& [slot, card] : team.GetPosLineup()) {
        if (!card) continue;
        const Row row = DugoutListManager::I()->GetCharaList(card);
        if (!row || row == m_CatchCharaUI) continue;
        Lineup changed = team;
        changed.Exchange(m_CatchCharaUI->GetCharaData(), card);
        row->Compare(*m_CatchCharaUI, strength(changed.GetLineup(), changed.GetPosLineup()) - now);
    }
}

void DugoutSubMemberList::OnTouchUp(Vec2 point) {
    m_BufferSubChara = nullptr;
    if (!m_CatchCharaUI || m_bDBRequest) return;
    m_droppedAt = Time::RealNow();
    const bool isBlocked = GUIOverlayManager::I()->IsActiveBlockTouch();
    const Row target = isBlocked ? nullptr : RowAt(point);
    if (target && target->GetCharaData()) return Drop(target);
    CloseAllAfterState();
}

void DugoutSubMemberList::Drop(const Row& target) {
    using enum ChangeType;
    const Row caught = m_CatchCharaUI;
    Lineup& team = m_owner->Team();
    const ChangeType type = UtilDugout::GetChangeType(team.GetLineup(), *target, *caught);
    if (type != Enable) {
        CloseAllAfterState();
        return UtilDugout::TellWhyNot(type);
    }
    const auto exchange = [&team, target, caught] {
        team.ChangeCharaLineup(*caught, *target, false);
        team.ChangeCharaPos(*caught, *target);
    };
    exchange();
    m_bDBRequest = true;
    m_owner->DBRequestChangeChara(Bind(this,
                                       [this, target] {
                                           ChangeCharacter(target);
                                           CloseAllAfterState();
                                       }),
                                  Bind(this, [this, exchange] {
                                      exchange();  // back
                                      CloseAllAfterState();
                                  }));
}

/// The rows change their places, and who leaves the team takes the comer's place in the strip.
void DugoutSubMemberList::ChangeCharacter(const Row& target) {
    constexpr float POP_DELAY = 0.02f;
    const Row caught = m_CatchCharaUI;
    const bool targetIsBench = HoldsRow(target), caughtIsBench = HoldsRow(caught);
    if (targetIsBench || caughtIsBench) {
        const Chara leaver = (targetIsBench ? caught : target)->GetCharaData();
        const Chara comer = (targetIsBench ? target : caught)->GetCharaData();
        const auto refill = [&](CharaList& list, const DugoutSortUtil::Positions& filter) {
            std::erase_if(list, [&comer](const Chara& card) { return card->id == comer->id; });
            const CharaList fits = DugoutSortUtil::GetFilterPosition(CharaList{leaver}, filter);
            list.insert(list.end(), fits.begin(), fits.end());
        };
        refill(m_lstField, DugoutSortUtil::GetFiledFilter());
        refill(m_lstBullpen, DugoutSortUtil::GetBullpenFilter());
        SetupCharaDataList(GetCurList());
        for (Chara& card : m_lstCurSort) {
            if (card->id == comer->id) card = leaver;
        }
    }
    const Ref<Node> from = caught->Owner().Parent(), to = target->Owner().Parent();
    const auto& model = DugoutListManager::I()->GetViewBase(VIEW::SML);
    caught->ChangeView(model, to, m_bTeamSolo);
    target->ChangeView(model, from, m_bTeamSolo);
    for (const Row& row : {caught, target}) row->ChangeAnimation(POP_DELAY);
    App::Sound()->PlaySE("OpenCard");
    m_owner->OnCharaChanged();
}

void DugoutSubMemberList::CloseAllAfterState() {
    m_CatchCharaUI = m_BufferSubChara = nullptr;
    m_bDBRequest = false;
    m_Scroll->SetEnabled(true);
    m_owner->DragThumbnail().UnSetTexture();
    UpdateCount();
    for (const Row& row : DugoutListManager::I()->GetAll()) {
        row->CloseAfterState();
        if (row->GetPosLineup() != DUGOUT_POSLINEUP::L_NONE) row->ShowSetPosition();
    }
}

}  // namespace game

/*
 * Shows the bench as a strip of borrowed rows and turns a drag into a change of the team. While a
 * player is dragged, the rows in the team preview how he would fit; the drop is then judged and
 * either refused with a reason or sent to the server. The rows belong to the manager, so Hide
 * gives them back before the strip goes.
 */
#include "game/events/owner/dugout/SubMemberList.h"

#include "game/app/App.h"
#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/data/ManagementUtil.h"
#include "game/events/owner/dugout/DugoutMainScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/SoundManager.h"

namespace game::Management {

COMPONENT(Management::SubMemberList)

void SubMemberList::Show(MemberListType type) {
    // Set first, because PlaceRows picks batters or pitchers by it.
    m_type = type;
    Owner().SetActive(true);
    DragThumbnail().UnSetTexture();
    // Each stored player must have his row by now, so the manager's Init has to come before this.
    for (const Chara& card : ManagementData::CharaList_().players) {
        m_MainScene->CharaItemManager()->GetCharaList(card)->SetChangeModeBG(false);
    }
    PlaceRows();
    m_Scroll->ResetPosition();
}

void SubMemberList::Hide() {
    // The drag ends first, while the caught row is still in the strip.
    CancelDrag();
    for (const Row& row : m_Grid->Owner().GetAllBelow<EventDugoutCharaItem>(Include::Inactive)) {
        m_MainScene->CharaItemManager()->BackCharaList(row);
    }
    Owner().SetActive(false);
}

DugoutCharaDragThumbnail& SubMemberList::DragThumbnail() {
    return *m_MainScene->DragThumbnail();
}

void SubMemberList::PlaceRows() {
    CharaList bench = ManagementData::CharaList_().GetSubMemberData();
    const bool isBullpen = m_type == MemberListType::PITCHER;
    // Drops whoever is of the other kind: batters when the bullpen is open, pitchers otherwise.
    std::erase_if(bench, [isBullpen](const Chara& card) { return card->IsPitcher() != isBullpen; });
    bench = ManagementUtil::DougoutSubmemberListSort(isBullpen, std::move(bench));
    const auto& rows = m_MainScene->CharaItemManager();
    for (const Chara& card : bench) {
        const Row row = rows->GetCharaList(card);
        rows->Lend(row, m_Grid->Owner());
        // Each row goes to the end in turn, so the children follow the sorted list, also those
        // that were in the grid before. The layout below needs that order.
        row->Owner().SetSiblingIndex(m_Grid->Owner().ChildCount());
    }
    m_Grid->Layout();
    m_NoMemberLabel->SetActive(bench.empty());
}

void SubMemberList::OnClickMisc(const Ref<Node>& obj) {
    constexpr float m_fScrollDelta = 10;
    if (IsCatching()) return;
    const std::string& name = obj->Name();
    if (name == "Left" || name == "Right") {
        GuiSoundHelper::PlayNoSound();
        m_Scroll->Push(name == "Left" ? -m_fScrollDelta : m_fScrollDelta);
    } else if (name == "DisplayButton") {
        GuiSoundHelper::PlayOKSound();
        m_MainScene->CharaItemManager()->IncrimentCharaView();
    }
}

// Dragging

void SubMemberList::ShowPreviews() {
    for (const auto& [slot, card] : m_MainScene->Team().GetPosLineup()) {
        // An empty slot has no card, hence no row, and gets no preview.
        const Row row = m_MainScene->CharaItemManager()->GetCharaList(card);
        if (row) row->Compare(*m_CatchCharaUI->GetCharaData());
    }
}

void SubMemberList::Drop(const Row& target) {
    // The row dropped on comes first, the dragged one second.
    const auto type = EventDugoutCharaItem::GetChangeType(m_MainScene->Team().GetLineup(), *target,
                                                          *m_CatchCharaUI);
    if (type == Dugout::ChangeType::Enable) {
        StartRoutine(ChangePlaces(m_CatchCharaUI, target));
    } else {
        CloseAllAfterState();
        UtilDugout::TellWhyNot(type);
    }
}

// The rows are taken by value, so the references last through the wait.
Routine SubMemberList::ChangePlaces(Row caught, Row target) {
    constexpr float POP_DELAY = 0.02f;
    // A copy is changed; the scene's own team stays as it is until the server has agreed.
    EventLineup changed = m_MainScene->Team();
    changed.Exchange(caught->GetCharaData(), target->GetCharaData());
    m_bDBRequest = true;
    // Serves two ends: it goes along as the Failure action, and it clears the previews when the
    // wait is over.
    const auto letGo = Bind(this, &SubMemberList::CloseAllAfterState);
    co_await m_MainScene->DBRequestChangeChara(changed, letGo);
    letGo();
    for (const Row& row : {caught, target}) {
        // The slots are read after the wait. If a bench player has replaced a fielder, only the
        // newcomer is marked; if two fielders have traded, both are.
        row->SetChangeModeBG(row->GetPosLineup() != DUGOUT_POSLINEUP::L_NONE);
        row->ChangeAnimation(POP_DELAY);
    }
    App::Sound()->PlaySE("OpenCard");
}

void SubMemberList::CloseAllAfterState() {
    BenchDrag::CloseAllAfterState();
    // The previews lie on rows in the team, outside this strip, so the rows of all stored players
    // are restored.
    for (const Chara& card : ManagementData::CharaList_().players) {
        const Row row = m_MainScene->CharaItemManager()->GetCharaList(card);
        if (row) row->CloseAfterState();
    }
}

}  // namespace game::Management

/*
 * Decides whether a tutorial can be shown, gets pages that are still missing, and then opens the
 * dialog or goes straight to the callback. ShowTutorial passes through Prepare, which checks the
 * entry in TutorialManager's table and starts Fetch when needed; ShowDialog relies on that having
 * been done. A queue is a chain of ShowTutorial calls linked by their callbacks, while the in-game
 * variants only register a pause action that calls ShowTutorial later.
 */
#include "game/ui/tutorials/UtilTutorial.h"

#include "engine/core/SceneFile.h"
#include "game/app/Debug.h"
#include "game/ui/Ask.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/tutorials/AnnouncerTutorialDialog.h"
#include "game/ui/tutorials/DBRequestTutorial.h"
#include "game/ui/tutorials/TutorialManager.h"
#include "toolkit/AddChild.h"

namespace game {

namespace {

using Status = TutorialData::Status;

void Call(const UtilTutorial::Action& callback) {
    if (callback) callback();
}

// With the entry gone HaveData is false, so an inconsistent tutorial isn't tried again unless the
// server sends it anew.
void Drop(TutorialIds id) {
    Debug::LogError("データに不整合があります！！！！！");
    TutorialManager::I()->TutorialDatas.erase(id);
}

/// Asks once: whatever the server answers then decides.
Routine Fetch(TutorialIds id, std::function<void(bool)> then) {
    // A failed request leaves the entry in the table, so a later ShowTutorial can ask again.
    const auto giveUp = [then] { then(false); };
    const JSONElement reply = co_await Ask<DBRequestGameTutorial>(id).OrElse(giveUp);
    TutorialManager::I()->SetTutorialList(reply.getElement("tutorials"));
    // Looked up only now, because the reply may have replaced the entry, or may lack this id or
    // hold a record that couldn't be read. An entry that still has no pages is dropped, not
    // fetched over and over.
    const TutorialData* data = UtilTutorial::GetTutorialData(id);
    const bool ready = data && data->GetDataStatus() == Status::VALID;
    if (data && !ready) Drop(id);
    then(ready);
}

}  // namespace

bool UtilTutorial::HaveData(TutorialIds id) {
    return GetTutorialData(id) != nullptr;
}

const TutorialData* UtilTutorial::GetTutorialData(TutorialIds id) {
    const auto& manager = TutorialManager::I();
    if (!manager) return nullptr;
    const auto found = manager->TutorialDatas.find(id);
    // Points into the map: adding other tutorials leaves it valid, erasing this one or resetting
    // the table doesn't.
    return found == manager->TutorialDatas.end() ? nullptr : &found->second;
}

void UtilTutorial::Prepare(TutorialIds id, std::function<void(bool)> then) {
    const TutorialData* data = GetTutorialData(id);
    // NONE is refused even if the table holds an entry under it.
    if (!data || id == TutorialIds::NONE) return then(false);
    switch (data->GetDataStatus()) {
        case Status::VALID:
            return then(true);
        case Status::NOT_INITIALIZED:
            return (void)TutorialManager::I()->StartRoutine(Fetch(id, std::move(then)));
        case Status::BROKEN:
            Drop(id);
            return then(false);
    }
}

void UtilTutorial::ShowTutorial(TutorialIds id, Action callback, bool bAnnouncerVisible,
                                bool bBlackFade, PageActions lstChangeDialogcallback) {
    // Captures copies, since a fetch may finish long after this call has returned.
    Prepare(id, [=](bool ready) {
        if (ready)
            ShowDialog(id, lstChangeDialogcallback, callback, bAnnouncerVisible, bBlackFade);
        else
            Call(callback);
    });
}

void UtilTutorial::ShowDialog(TutorialIds id, PageActions lstChangeDialogcallback,
                              Action closedCurrentDialogCallback, bool bAnnouncerVisible,
                              bool bBlackFade) {
    const auto& overlay = GUIOverlayManager::I();
    const auto open = overlay->FindDialog<AnnouncerTutorialDialog>();
    if (open && open->bAcicve()) {
        // Goes back through ShowTutorial, not ShowDialog, because the entry may be gone by the
        // time the open dialog ends; then only the callback runs.
        return open->AfterEnd([=] {
            ShowTutorial(id, closedCurrentDialogCallback, bAnnouncerVisible, bBlackFade,
                         lstChangeDialogcallback);
        });
    }
    overlay->RemoveDialog<AnnouncerTutorialDialog>();
    const auto original = Template::Load("Prefabs/Tutorial/AnnouncerTutorialDialog");
    Node& node = toolkit::AddChild(*overlay->UIRoot(), *original);
    node.SetName(original->Name());
    const auto dialog = node.Get<AnnouncerTutorialDialog>();
    // The dialog's OnWake does nothing, so Init has to be called here, before anything is shown.
    dialog->Init();
    dialog->ShowAnnouncerPopup(id, std::move(lstChangeDialogcallback),
                               std::move(closedCurrentDialogCallback), bAnnouncerVisible,
                               bBlackFade);
}

void UtilTutorial::ShowTutorialQueue(std::deque<TutorialIds> idQueue, Action callback) {
    while (!idQueue.empty()) {
        const TutorialIds id = idQueue.front();
        idQueue.pop_front();
        if (!HaveData(id)) continue;
        // The callback carries a copy of the shortened queue. With A, B, C and no data for B, A is
        // shown, then B is skipped, C is shown, and the final callback runs.
        return ShowTutorial(id, [=] { ShowTutorialQueue(idQueue, callback); });
    }
    Call(callback);
}

void UtilTutorial::ShowTutorialForInGame(TutorialIds id) {
    if (!HaveData(id)) return;
    // The data is checked again when the pause comes; if it has gone by then, ShowTutorial reports
    // the action as finished at once.
    BattingCalls::AddPauseAction(std::make_shared<TutorialDialogPauseAction>(id));
}

void UtilTutorial::ShowTutorialForPitching(TutorialIds id, bool isAnnouncerVisible,
                                           bool isBlackFade, PageActions listChangeDialogcallback) {
    if (!HaveData(id)) return;
    BattingCalls::AddPauseAction(std::make_shared<PitchingTutorialDialogPauseAction>(
        id, isAnnouncerVisible, isBlackFade, std::move(listChangeDialogcallback)));
}

void UtilTutorial::TutorialReaded(TutorialIds id) {
    const auto& manager = TutorialManager::I();
    if (!manager) return;
    // Erased without waiting for the server's answer, so it can't be shown again in the meantime.
    manager->TutorialDatas.erase(id);
    manager->ReadTutorial(id);
}

ServerAnswer UtilTutorial::TutorialReadedSync(TutorialIds id) {
    return TutorialManager::I()->ReadTutorialSync(id);
}

}  // namespace game

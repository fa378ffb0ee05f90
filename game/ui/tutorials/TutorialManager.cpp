/*
 * Fills the table of unread tutorials, keyed by id, from the server's JSON. A boot document
 * arrives through OverlayCalls::SetTutorials and Set, which clears the table first;
 * SetTutorialList by itself adds to what is there. Reporting a tutorial as read leaves the table
 * alone.
 */
#include "game/ui/tutorials/TutorialManager.h"

#include "game/app/Native.h"
#include "game/app/OverlayCalls.h"
#include "game/ui/tutorials/DBRequestTutorial.h"

namespace game {

COMPONENT(TutorialManager)

FILL_CALLS(OverlayCalls::SetTutorials = [](const JSONElement& tutorials) {
    // A list that arrives while there is no manager is ignored.
    if (const auto& manager = TutorialManager::I()) manager->Set(tutorials);
})

void TutorialManager::Set(const JSONElement& tutorials) {
    if (!tutorials) return;
    Native::ConsoleLog("TutorialManager Set: " + tutorials.ToString());
    Reset();
    SetTutorialList(tutorials);
}

void TutorialManager::SetTutorialList(const JSONElement& list) {
    const int count = list ? list.getCount() : 0;
    for (int i = 0; i < count; ++i) SetOneTutorial(list.get(i));
}

void TutorialManager::SetOneTutorial(const JSONElement& record) {
    try {
        TutorialData data = TutorialDeserializer::GetInstance().GetModelFromJson(record);
        const TutorialIds id = data.TutorialId;
        // A later record with the same id wins, so fetched pages take the place of the entry that
        // had none.
        TutorialDatas.insert_or_assign(id, std::move(data));
    } catch (const std::exception& error) {
        // One bad hint must not keep the game from opening.
        Log::Error("tutorial {} is left out: {}",
                   record && record.isObject() && record.ContainsKey("id")
                       ? record.getValueString("id")
                       : "without id",
                   error.what());
    }
}

ServerAnswer TutorialManager::ReadTutorialSync(TutorialIds id) {
    return Ask<DBRequestTutorialRead>(id);
}

}  // namespace game

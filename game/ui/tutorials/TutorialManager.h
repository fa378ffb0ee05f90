#pragma once

#include <map>

#include "game/app/SingletonComponent.h"
#include "game/ui/Ask.h"
#include "game/ui/tutorials/TutorialData.h"

namespace game {

/// Keeps the tutorials that the player has still to see. UtilTutorial shows them.
class TutorialManager : public SingletonComponent<TutorialManager> {
public:
    using TutorialIds = game::TutorialIds;

    /// From a boot document: in place of all that are there.
    void Set(const JSONElement& tutorials);
    void SetTutorialList(const JSONElement& list);
    /// One that can't be read is logged and left out.
    void SetOneTutorial(const JSONElement& record);
    void Reset() { TutorialDatas.clear(); }

    // Tell the server that one was read; the table keeps it.

    void ReadTutorial(TutorialIds id) { ReadTutorialSync(id); }
    ServerAnswer ReadTutorialSync(TutorialIds id);

    void DebugRequest() {}  // event screens call it when they open

    /// Also for others to read and change.
    std::map<TutorialIds, TutorialData> TutorialDatas;

protected:
    void Initialize() override { Reset(); }
};

}  // namespace game

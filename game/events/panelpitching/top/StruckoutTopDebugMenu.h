#pragma once

#include "engine/debug/DebugGui.h"
#include "game/app/SingletonComponent.h"
#include "game/events/panelpitching/StruckoutData.h"
#include "game/ui/Ask.h"

namespace game {
enum class SceneType : int;
}

namespace game::Struckout {

/// For developers, over the overview: energy, points, difficulties and the day of the event.
/// Released builds show nothing.
class StruckoutTopDebugMenu : public SingletonComponent<StruckoutTopDebugMenu> {
public:
    INNER_ENUM(Status, OFF = 0, MAIN_MENU, Add_POINT, Change_Days)

    void OnDebugGui() override;

    int StageId() const;  // of the chosen difficulty; 0: none

    FIELDS(m_Fade)

private:
    static bool PutButton(DebugGui::Rect shares, const std::string& title);
    static bool PutMainMenuButton(int row, const std::string& title);
    void GUIOffMode();
    void GUIMainMenu();
    void GUIAddPoint();
    void GUIChangeDays();

    /// Ends at the news page, however it is answered.
    void Leave(ServerAnswer change);
    /// Stays when it fails.
    void Try(ServerAnswer change);
    Routine Change(ServerAnswer change);
    void OpenLesson(SceneType lesson);

    Need<Node> m_Fade;  // dims the screen below the menu
    Status m_Status = Status::OFF;
    StageRank m_Rank = StageRank::Easy;  // to which points are added
};

}  // namespace game::Struckout

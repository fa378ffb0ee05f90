#pragma once

#include <memory>
#include <string>

#include "game/events/camp/data/CampData.h"
#include "game/ui/SubScene.h"
#include "game/ui/tutorials/TutorialIds.h"

namespace game::QuizBatting {

class HeaderUI;
class MainUI;
class MapController;
class QuizFooterUI;

/// The map with the nine camps, or the cards for one of them. It begins with what has happened
/// since the last visit: a story, camps that have ended without success, a quiz that was left.
class MainScene : public SubScene {
public:
    INNER_ENUM(MainView, NONE = -1, MAIN, LIST, DETAIL)
    using Chara = std::shared_ptr<CampChara>;

    /// Until the application tells that a camp is through: five minutes after that.
    static int NotificationDelay(int minutes, int bonusRegionRate);

    void Show() override;

    void ChangeMainView(MainView view);
    /// The main view was below the list all the time.
    void BackToMain();

    /// The card leaves. `slots`: the parameters that the player has chosen for it.
    void StartCamp(const Chara& chara, const Camp& camp, const std::string& slots) {
        StartRoutine(Depart(chara, camp, slots));
    }

    /// Only while the event runs. A routine may wait until it is read.
    Answer<> ShowTutorial(TutorialIds tutorialId);
    void ChangeMapView(int regionId);
    /// The card flies to the region's camp.
    Routine ShowCampStartAnimation(std::string thumbUrl, int regionId);
    /// It comes back from there.
    Routine ShowCampFinishAnimation(std::string thumbUrl, int regionId, bool isShowThumbnail);

    FIELDS(m_MainUI, m_HeaderUI, m_QuizFooterUI, m_MapController)

private:
    void Init();
    Routine Begin();
    Routine TellOfRetiredCamps();
    Routine Depart(Chara chara, Camp camp, std::string slots);
    void ShowMainView(MainView view);
    void HideMainView(MainView view);

    Need<MainUI> m_MainUI;
    Need<HeaderUI> m_HeaderUI;
    Need<QuizFooterUI> m_QuizFooterUI;
    Need<MapController> m_MapController;
    MainView m_CurrentMainView = MainView::NONE, m_PreviousMainView = MainView::NONE;
};

}  // namespace game::QuizBatting

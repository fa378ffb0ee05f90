#pragma once

#include <functional>
#include <string>
#include <vector>

#include "game/ui/UtilUIDialogBase.h"
#include "game/ui/tutorials/TutorialIds.h"

namespace game {

struct UIWidgetExtensions {
    /// From an arrow's head to its middle, when it isn't turned: it points upwards.
    static constexpr Vec3 RelativeCoodinateArrowHeadToCenter{0, -50, 0};
    /// From a widget's middle to that of an arrow which touches the widget's edge.
    static Vec3 CalcDiffGameObectToTutorialArrowPosition(const Widget& widget, Quat arrowRotate);
};

/// An announcer explains something, page by page, and an arrow points at it. Made for each tutorial
/// by UtilTutorial. At the end it shows the tutorial that follows, or goes.
class AnnouncerTutorialDialog : public UtilUIDialogBase {
public:
    static constexpr float BASEHEIGHT = 640;  // the design width of the arrows' positions
    using PageActions = std::vector<Action>;

    struct Page {
        static constexpr Vec3 DEFAULT_ARROW_POSITION{0, 10000, 0};  // out of sight

        void setDialogPosition(Node& panel) const;
        void setArrowPosition(Node& arrow) const;
        bool WhetherFindGameObjectFromData() const;
        void setArrowPositionWithGameobjectName(Node& arrow) const;
        void setDirectArrowPosition(Node& arrow) const;

        float popupPositionY = 0;
        std::string title, message;
        Vec3 arrowPosition{0};
        Quat arrowRotate{1, 0, 0, 0};
        std::string cameraPath, gameobjectName;
    };

    struct ShowArg {
        std::vector<Page> pageList;
        PageActions ChangeActionList;
        TutorialIds tutorialId = TutorialIds::NONE;
        TutorialIds nextId = TutorialIds::NONE;
        Action callbackOnEnd;
        bool m_bAnnouncerVisible = true;
        bool m_bBlackFade = true;
    };

    void OnWake() override {}  // see Init

    void Init();
    /// Calls back at once when the tutorial isn't there.
    void ShowAnnouncerPopup(TutorialIds id, PageActions pageCallbacks = {},
                            Action closedCurrentDialogCallback = {}, bool bAnnouncerVisible = true,
                            bool bBlackFade = true);
    void Show(ShowArg arg);
    /// Runs when this and all that follow have been read, behind the earlier callbacks.
    void AfterEnd(Action callback);

    void OnClickClose(const Ref<Node>& obj) override;
    void OnTouch();
    void OnClose() { PlayOutAnimation(nullptr); }
    void DoCloseCallback() override;
    void HideByForce() override;

    FIELDS_OF(UtilUIDialogBase, m_Announcer)
    METHODS_OF(AnnouncerTutorialDialog, UtilUIBase, OnTouch, OnClose)

protected:
    /// Goes for good, and calls back.
    void End();

private:
    static ShowArg GetAnnouncerTutorialArg(TutorialIds id, PageActions pageCallbacks,
                                           Action endCallback);
    const Page& nextPage();
    bool isEndOfPage() const;
    void commonProcOnNextPage(const Page& page);
    /// Once more: the screen that the first page explains may open after the lesson.
    Routine PlaceArrow();
    void SetMessage(const std::string& message);
    void SetTitle(const std::string& title);
    void FitToText();
    void ShowFollower(bool ready);

    Ref<Node> m_Announcer;  // the figure; a layout may do without
    ShowArg m_CurrentShowArg;
    int m_pageIndex = -1;
    Ref<Node> m_dialog, m_arrow, m_closeButton, m_paging;
};

}  // namespace game

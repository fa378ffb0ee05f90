/*
 * Shows a tutorial as a dialog of pages, with an arrow at what is explained. ShowAnnouncerPopup
 * builds a ShowArg from the tutorial's data, Show starts at the first page, and each touch leads
 * on until the last page closes the dialog. Closing marks the tutorial as read and asks for the
 * one that follows, which ShowFollower puts into this same dialog. If none is ready, End
 * unregisters and destroys the dialog and passes on the caller's callback, which has been handed
 * from one tutorial to the next until then.
 */
#include "game/ui/tutorials/AnnouncerTutorialDialog.h"

#include "game/app/Debug.h"
#include "game/app/TransformExtension.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/tutorials/TutorialManager.h"
#include "game/ui/tutorials/UtilTutorial.h"
#include "game/ui/widgets/TallScreen.h"
#include "toolkit/DialogFrame.h"
#include "toolkit/Label.h"

namespace game {

COMPONENT(AnnouncerTutorialDialog)

Vec3 UIWidgetExtensions::CalcDiffGameObectToTutorialArrowPosition(const Widget& widget,
                                                                  Quat arrowRotate) {
    // The way from a widget's middle to the arrow's centre: first to the edge on the side that the
    // turned "down" points to, then from the arrow's head to its centre. Without a turn, a widget
    // 200 wide and 100 high gives (0, -50, 0) for the first part.
    const Vec3 half(Vec2(widget.Size()) * 0.5f, 0);
    return arrowRotate * Vec3(0, -1, 0) * half + arrowRotate * RelativeCoodinateArrowHeadToCenter;
}

// Pages

void AnnouncerTutorialDialog::Page::setDialogPosition(Node& panel) const {
    panel.SetLocalPosition({0, popupPositionY, 0});
}

void AnnouncerTutorialDialog::Page::setArrowPosition(Node& arrow) const {
    // Decided anew at each call, so a target that is not there yet can still be found when
    // PlaceArrow calls again.
    if (WhetherFindGameObjectFromData())
        setArrowPositionWithGameobjectName(arrow);
    else
        setDirectArrowPosition(arrow);
}

bool AnnouncerTutorialDialog::Page::WhetherFindGameObjectFromData() const {
    // All of it has to be there, the camera's path and component as well as the target, because
    // the placing by name uses the camera without a further check.
    if (cameraPath.empty() || gameobjectName.empty()) return false;
    const auto eye = World::Find(cameraPath);
    return eye && eye->Get<Camera>() && World::Find(gameobjectName);
}

void AnnouncerTutorialDialog::Page::setArrowPositionWithGameobjectName(Node& arrow) const {
    const auto target = World::Find(gameobjectName);
    const auto widget = target ? target->Get<Widget>() : nullptr;
    if (target) {
        const auto eye = World::Find(cameraPath)->Get<Camera>();
        // Goes through the screen, because the page's camera sees the target but the overlay's
        // camera is the one the arrow is placed by. A widget is aimed at by its centre, another
        // node by its position.
        const Vec3 seen = eye->WorldToScreen(widget ? widget->WorldCentre() : target->Position());
        arrow.SetPosition(GUIOverlayManager::I()->OverlayCamera()->ScreenToWorld(seen));
    } else {
        arrow.SetPosition(DEFAULT_ARROW_POSITION);
    }
    Vec3 place = arrow.LocalPosition();
    place.x += arrow.Parent()->LocalPosition().x;  // the dialog may still stand beside the screen
    place.z = 0;
    if (widget) {
        place += UIWidgetExtensions::CalcDiffGameObectToTutorialArrowPosition(*widget, arrowRotate);
    }
    // Here the page's arrowPosition is an offset from the target; in setDirectArrowPosition it is
    // the place itself.
    arrow.SetLocalPosition(place + Vec3(Vec2(arrowPosition), 0));
    arrow.SetLocalRotation(arrowRotate);
}

void AnnouncerTutorialDialog::Page::setDirectArrowPosition(Node& arrow) const {
    const auto root = GUIOverlayManager::I()->UIRoot()->Get<UiRoot>();
    Vec3 place = arrowPosition;
    // Only x follows the design width, and it stays as given when that equals BASEHEIGHT.
    place.x *= static_cast<float>(root->DesignWidth()) / BASEHEIGHT;
    // From the arrow's centre to its head, turned like the arrow. One and a half times as far lies
    // a little beyond the head, and the shift is taken there.
    const Vec3 head = -(arrowRotate * UIWidgetExtensions::RelativeCoodinateArrowHeadToCenter);
    place += Vec3(TallScreen::ShiftAt(Vec2(place + head * 1.5f)), 0);  // of what it points at
    arrow.SetLocalPosition(place);
    arrow.SetLocalRotation(arrowRotate);
}

// The dialog

void AnnouncerTutorialDialog::Init() {
    SetUIButton(Owner());
    // Without an overlay the dialog is set up all the same, but not registered.
    if (const auto& overlay = GUIOverlayManager::I()) overlay->AddDialog(*this);
    Owner().SetLocalPosition({0, 0, 0});
    Owner().SetLocalScale({1, 1, 1});
    Owner().SetActive(false);
}

void AnnouncerTutorialDialog::ShowAnnouncerPopup(TutorialIds id, PageActions pageCallbacks,
                                                 Action closedCurrentDialogCallback,
                                                 bool bAnnouncerVisible, bool bBlackFade) {
    // With no data nothing opens, but the callback still runs at once, so a caller that waits for
    // the end can go on.
    if (!UtilTutorial::HaveData(id)) {
        if (closedCurrentDialogCallback) closedCurrentDialogCallback();
        return;
    }
    ShowArg arg = GetAnnouncerTutorialArg(id, std::move(pageCallbacks),
                                          std::move(closedCurrentDialogCallback));
    arg.m_bAnnouncerVisible = bAnnouncerVisible;
    arg.m_bBlackFade = bBlackFade;
    Show(std::move(arg));
}

AnnouncerTutorialDialog::ShowArg AnnouncerTutorialDialog::GetAnnouncerTutorialArg(
    TutorialIds id, PageActions pageCallbacks, Action endCallback) {
    // Both the data and its messages are used without a check, so HaveData has to be asked first,
    // as ShowAnnouncerPopup does.
    const TutorialData& data = *UtilTutorial::GetTutorialData(id);
    ShowArg arg{.ChangeActionList = std::move(pageCallbacks),
                .tutorialId = id,
                .nextId = data.NextTutorialId,
                .callbackOnEnd = std::move(endCallback)};
    for (const auto& message : *data.TutorialMessageDatas) {
        // The height belongs to the tutorial, so all its pages stand equally high, at 0 when none
        // is given.
        arg.pageList.push_back({.popupPositionY = data.PopupPositionY.value_or(0),
                                .title = message.TutorialTitle,
                                .message = message.TutorialText,
                                .arrowPosition = message.ArrowPosition,
                                .arrowRotate = message.ArrowRotate,
                                .cameraPath = message.CameraPath,
                                .gameobjectName = message.TargetGameobjectName});
    }
    return arg;
}

void AnnouncerTutorialDialog::Show(ShowArg arg) {
    m_CurrentShowArg = std::move(arg);
    Debug::Log("PageNum: {}", m_CurrentShowArg.pageList.size());
    // nextPage adds one before it shows anything, so -1 leads to page 0. The nodes below are
    // looked up before that call because it fills and places them.
    m_pageIndex = -1;
    m_dialog = Owner().Find("Dialog");
    m_arrow = Owner().Find("Arrow");
    m_closeButton = m_dialog->Find("Bottom/CloseButton");
    m_paging = m_dialog->Find("Bottom/Paging");
    if (m_Announcer) m_Announcer->SetActive(m_CurrentShowArg.m_bAnnouncerVisible);
    m_bAutoScreenFade = m_CurrentShowArg.m_bBlackFade;
    nextPage();
    PlayInAnimation(nullptr);
    StartRoutine(PlaceArrow());
}

Routine AnnouncerTutorialDialog::PlaceArrow() {
    // nextPage has already placed the arrow once; a frame later it is placed again, by where the
    // target and the dialog stand then.
    co_await NextFrame();
    m_CurrentShowArg.pageList.at(static_cast<size_t>(m_pageIndex)).setArrowPosition(*m_arrow);
}

void AnnouncerTutorialDialog::AfterEnd(Action callback) {
    // The former callback moves into the new one, so repeated calls run in the order in which they
    // were added. Call it after Show, which replaces the whole argument, and with a callback that
    // is not empty, since second is not checked.
    m_CurrentShowArg.callbackOnEnd = [first = std::move(m_CurrentShowArg.callbackOnEnd),
                                      second = std::move(callback)] {
        if (first) first();
        second();
    };
}

const AnnouncerTutorialDialog::Page& AnnouncerTutorialDialog::nextPage() {
    const auto& pages = m_CurrentShowArg.pageList;
    // Stops at the last page: three pages give 0, 1, 2 and then 2 again. There must be at least
    // one page, as an empty list gives -1, for which at() throws.
    m_pageIndex = std::min(m_pageIndex + 1, static_cast<int>(pages.size()) - 1);
    const auto index = static_cast<size_t>(m_pageIndex);
    const Page& page = pages.at(index);
    commonProcOnNextPage(page);
    const auto& actions = m_CurrentShowArg.ChangeActionList;
    // Actions belong to pages by their number; a shorter list or an empty entry leaves a page
    // without one. The action runs last, when the page is already filled.
    if (index < actions.size() && actions[index]) actions[index]();
    return page;
}

bool AnnouncerTutorialDialog::isEndOfPage() const {
    return m_pageIndex >= static_cast<int>(m_CurrentShowArg.pageList.size()) - 1;
}

void AnnouncerTutorialDialog::commonProcOnNextPage(const Page& page) {
    page.setDialogPosition(*m_dialog);
    page.setArrowPosition(*m_arrow);
    SetMessage(page.message);
    SetTitle(page.title);
    // The last page has the close button, the others the paging mark, never both.
    m_closeButton->SetActive(isEndOfPage());
    m_paging->SetActive(!isEndOfPage());
    // Comes last, because the height depends on the text just set.
    FitToText();
}

void AnnouncerTutorialDialog::FitToText() {
    // What lies beside it on the screen is what it explains.
    const Ref<Node> text = m_dialog->Find("Top/Text");
    // The text hangs below the dialog's origin, so its y is negative. At -80 and with a text 120
    // high, the last page becomes 80 + 120 + 94 = 294 high and any other 250.
    const int aboveText = static_cast<int>(-text->LocalPosition().y);
    const int belowText = isEndOfPage() ? 94 : 50;  // the button or the mark, and air
    m_dialog->Get<DialogFrame>()->SetHeight(aboveText + text->Get<Label>()->Height() + belowText);
}

void AnnouncerTutorialDialog::SetMessage(const std::string& message) {
    std::string text;
    for (size_t i = 0; i < message.size(); ++i) {
        // The texts carry marks of one character: angle brackets turn red on and off, and a slash
        // breaks the line, except at the very end, where it is dropped. Going byte by byte does
        // not split UTF-8 text wrongly, since its longer characters contain none of these bytes.
        switch (message[i]) {
            case '<':
                text += "<color=red>";
                break;
            case '>':
                text += "</color>";
                break;
            case '/':
                if (i + 1 < message.size()) text += '\n';
                break;
            default:
                text += message[i];
        }
    }
    m_dialog->Find("Top/Text")->Get<Label>()->SetText(text);
}

void AnnouncerTutorialDialog::SetTitle(const std::string& title) {
    m_dialog->Find("Top/LargeText")->Get<Label>()->SetText(title);
}

void AnnouncerTutorialDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::BUTTON_CLOSE);
    // Takes the same way as a touch anywhere, so the button closes the dialog only because it is
    // shown on the last page.
    OnTouch();
}

void AnnouncerTutorialDialog::OnTouch() {
    if (isEndOfPage())
        PlayOutAnimation(nullptr);
    else
        nextPage();
}

void AnnouncerTutorialDialog::DoCloseCallback() {
    // Done before the follower is asked for, so each tutorial of a chain is marked when its own
    // pages are through. The base's closing is not called here but in End, once it is known that
    // nothing follows.
    UtilTutorial::TutorialReaded(m_CurrentShowArg.tutorialId);
    // The screen stays blocked while the follower's pages are fetched.
    UtilTutorial::Prepare(m_CurrentShowArg.nextId,
                          Bind(this, &AnnouncerTutorialDialog::ShowFollower));
}

void AnnouncerTutorialDialog::ShowFollower(bool ready) {
    if (!bAcicve()) return;  // hidden by force meanwhile
    if (!ready) return End();
    // Moved out first, because Show overwrites m_CurrentShowArg while its values are still needed.
    // The follower gets no page actions, but keeps the callback, the announcer and the fade.
    const ShowArg last = std::move(m_CurrentShowArg);
    ShowAnnouncerPopup(last.nextId, {}, last.callbackOnEnd, last.m_bAnnouncerVisible,
                       last.m_bBlackFade);
}

void AnnouncerTutorialDialog::End() {
    // Unregistered first: the callback may open the next one.
    GUIOverlayManager::I()->RemoveDialog(*this);
    World::Destroy(&Owner());
    if (m_CurrentShowArg.callbackOnEnd) {
        // Hung behind the close callback instead of being called here, so the former one still
        // gets its number and runs first. Both are captured by value and need nothing more from
        // the dialog.
        m_cCloseCallback = [former = m_cCloseCallback,
                            onEnd = m_CurrentShowArg.callbackOnEnd](int number) {
            if (former) former(number);
            onEnd();
        };
    }
    UtilUIDialogBase::DoCloseCallback();
}

void AnnouncerTutorialDialog::HideByForce() {
    // A follower may still be on its way at this point, which is why ShowFollower looks whether
    // the dialog is active before it goes on.
    UtilUIDialogBase::HideByForce();
    World::Destroy(&Owner());
}

}  // namespace game

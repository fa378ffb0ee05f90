/*
 * Shows the events that Open receives and leads from a row or the large banner to a web page. Open
 * activates the nodes, starts the "in" clip and fills one of two layouts, depending on whether an
 * event has a large picture. The back button starts the "out" clip; at its end OnClosed hides
 * everything and runs the closing action. Each layout keeps its rows between openings and makes
 * more only when a list is longer than before.
 */
#include "game/ui/bars/EventListUI.h"

#include "game/app/App.h"
#include "game/app/Debug.h"
#include "game/app/Native.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/TextureManager.h"
#include "game/ui/GUIOverlayManager.h"
#include "toolkit/AddChild.h"

namespace game {

COMPONENT(EventListUI)

namespace {

/// The most important event that has a large picture; null without one.
const CommonData::EventData* MainEvent(const EventListUI::EventList& events) {
    const CommonData::EventData* main = nullptr;
    for (const auto& event : events) {
        if (event.headerTextureUrl.empty()) continue;
        // The lowest number wins, and of equals the earlier one: with priorities 3, 1, 1 the
        // second event is chosen.
        if (!main || event.priority < main->priority) main = &event;
    }
    return main;
}

}  // namespace

// While the screen fades out the list vanishes without its "out" clip. This way doesn't pass
// through OnClosed, so the closing action doesn't run.
void EventListUI::OnFrame() {
    if (!GUIOverlayManager::I()->IsDuringFadeOut()) return;
    Native::ConsoleLog("EventList.Update->Hide");
    Hide();
}

void EventListUI::OnDisable() {
    UtilUIDialogBase::OnDisable();
    // The background is switched separately from the dialog, so it has to be hidden here too when
    // something else deactivates the dialog.
    Hide();
}

void EventListUI::Open(const EventList& cData) {
    Show();
    PlayInAnimation(nullptr);
    Setup(cData);
}

void EventListUI::Show() {
    m_CommonBg->Owner().SetLocalPosition({0, 0, 0});
    m_CommonBg->Owner().SetActive(true);
    Owner().SetActive(true);
    const auto picture = m_CommonBg->Owner().Child(0)->Get<PictureView>();
    const auto& bundles = AssetBundleManager::order();
    // Loaded once and then kept. If the bundles aren't there yet, the picture stays without a
    // texture and the next Show tries again.
    if (bundles && !picture->GetTexture()) {
        bundles->LoadTexture(picture, AssetBundleId::COMMON2016, "bg_common", nullptr);
    }
}

void EventListUI::Hide() {
    Owner().SetActive(false);
    if (m_CommonBg) m_CommonBg->Owner().SetActive(false);
}

// The callback is ignored here and in PlayOutAnimation; what should run at the end of a clip is
// set with SetActions.
void EventListUI::PlayInAnimation(Action) {
    PlayAnimationByEndName("in", nullptr);
    if (m_bAutoScreenFade) SetBackScreen(true);
}

void EventListUI::PlayOutAnimation(Action) {
    PlayAnimationByEndName("out", nullptr);
    SetBackScreen(false);
}

void EventListUI::OnOpened() {
    if (m_OnOpen) m_OnOpen();
}

void EventListUI::OnClosed() {
    Hide();
    if (m_OnClose) m_OnClose();
}

void EventListUI::SetActions(Action onOpen, Action onClose) {
    SetOpenedAction(std::move(onOpen));
    SetClosedAction(std::move(onClose));
}

void EventListUI::Setup(const EventList& cData) {
    const auto* main = MainEvent(cData);
    m_EventListWithMain.m_Object->SetActive(main);
    m_EventListWithoutMain.m_Object->SetActive(!main);
    m_Empty->SetActive(cData.empty());
    if (main) {
        // A copy, since the banner can be tapped long after the caller's list is gone.
        m_CachedHeaderEventData = *main;
        App::Texture()->load(m_MainBanner, main->GetHeaderTextureUrl(), {},
                             [banner = m_MainBanner] { banner->SizeToTexture(); });
    }
    (main ? m_EventListWithMain : m_EventListWithoutMain).SetListData(cData);
}

void EventListUI::Layout::SetListData(const EventList& cData) {
    while (m_CachedItemList.size() < cData.size()) CreateListItem(m_CachedItemList.size());
    // Once rows exist, the base is row 0, and the loop below shows it again if there is an event
    // for it.
    m_ListItemBase->Owner().SetActive(false);  // no events at all
    // Surplus rows are hidden, not removed: after five events, a list of three leaves rows 3 and 4
    // inactive for later use.
    for (size_t i = 0; i < m_CachedItemList.size(); ++i) {
        const bool shown = i < cData.size();
        m_CachedItemList[i]->Owner().SetActive(shown);
        if (shown) m_CachedItemList[i]->SetupData(cData[i]);
    }
    m_ScrollView->ResetPosition();
}

void EventListUI::Layout::CreateListItem(size_t index) {
    Node& parent = m_ScrollView->Owner();
    Node& item = index == 0 ? m_ListItemBase->Owner() : AddChild(parent, m_ListItemBase->Owner());
    item.SetParent(&parent);
    // Every row starts at the marker's position and is then moved down by its index: row 2 stands
    // 300 below the first.
    item.SetPosition(m_ListItemFirstPos->Position());
    item.SetLocalPosition(item.LocalPosition() -
                          Vec3(0, ListItemHeight * static_cast<float>(index), 0));
    item.SetLocalScale({1, 1, 1});
    // OnClickSelect knows a row by this prefix, so the two must agree. Index 3 gives
    // "MatchupEventListItem_Select03".
    item.SetName(fmt::format("{}Select{:02}", ListItemNamePrefix, index));
    m_CachedItemList.push_back(item.Get<EventListItem>());
}

void EventListUI::OnClickSelect(const Ref<Node>& obj, int nNum) {
    Debug::Log("obj.name = {}, nNum = {}", obj->Name(), nNum);
    if (!obj->Name().starts_with(ListItemNamePrefix)) return;
    if (const auto item = obj->Get<EventListItem>()) {
        GuiSoundHelper::playSe(GuiSoundHelper::SeId::BUTTON_CLOSE);
        item->JumpScene();
    } else {
        Debug::LogError("EventListItem Component is null.");
    }
}

void EventListUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "MainBanner") return;
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::BUTTON_CLOSE);
    EventListItem::OpenPage(m_CachedHeaderEventData);
}

void EventListUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::BUTTON_CLOSE);
    PlayOutAnimation(nullptr);
}

}  // namespace game

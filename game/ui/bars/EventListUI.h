#pragma once

#include <functional>
#include <vector>

#include "game/net/CommonData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "game/ui/bars/EventListItem.h"
#include "toolkit/ScrollView.h"

namespace game {

/// The events that run now: the most important one large on top, if it has a picture for that, and
/// a list of all. It comes and goes by the clips of its layout.
class EventListUI : public UtilUIDialogBase {
public:
    static constexpr float ListItemHeight = 150;
    static constexpr const char* ListItemNamePrefix = "MatchupEventListItem_";
    using EventList = std::vector<CommonData::EventData>;

    void OnFrame() override;
    void OnDisable() override;

    void Open(const EventList& cData);
    void Setup(const EventList& cData);
    void Show();
    void Hide();
    void PlayInAnimation(Action callback) override;
    void PlayOutAnimation(Action callback) override;

    // At the ends of the two clips
    void OnOpened();
    void OnClosed();
    void SetActions(Action onOpen, Action onClose);
    void SetOpenedAction(Action callback) { m_OnOpen = std::move(callback); }
    void SetClosedAction(Action callback) { m_OnClose = std::move(callback); }

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;

    /// One of the two ways in which the list can be laid out.
    struct Layout {
        FIELDS(m_Object, m_ListItemBase, m_ScrollView, m_ListItemFirstPos)

        void SetListData(const EventList& cData);
        void CreateListItem(size_t index);

        Need<Node> m_Object;
        Need<EventListItem> m_ListItemBase;  // the first row; the others are its copies
        Need<ScrollView> m_ScrollView;
        Need<Node> m_ListItemFirstPos;
        std::vector<Ref<EventListItem>> m_CachedItemList;
    };

    FIELDS_OF(UtilUIDialogBase, m_CommonBg, m_MainBanner, m_EventListWithMain,
              m_EventListWithoutMain, m_Empty)
    METHODS_OF(EventListUI, UtilUIBase, OnOpened, OnClosed)

private:
    Action m_OnOpen, m_OnClose;
    Need<Widget> m_CommonBg;  // covers the screen and stops touches
    Need<PictureView> m_MainBanner;
    Layout m_EventListWithMain, m_EventListWithoutMain;
    Need<Node> m_Empty;                             // in their place, without any event
    CommonData::EventData m_CachedHeaderEventData;  // of the main banner
};

}  // namespace game

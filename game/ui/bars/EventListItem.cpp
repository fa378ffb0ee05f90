/*
 * Fills one row and keeps a copy of its event, so that a later tap can still open the page.
 */
#include "game/ui/bars/EventListItem.h"

#include "game/app/App.h"
#include "game/resources/TextureManager.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(EventListItem)

void EventListItem::SetupData(const CommonData::EventData& data) {
    m_CachedData = data;
    App::Texture()->load(m_Banner, data.GetTextureUrl());
    m_Sentence->SetText(data.sentence);
}

void EventListItem::OpenPage(const CommonData::EventData& event) {
    if (event.jumpUrl.empty()) return;
    // The qualifier is needed: the static method of the same name hides the free function here.
    game::OpenPage(event.jumpUrl);
}

}  // namespace game

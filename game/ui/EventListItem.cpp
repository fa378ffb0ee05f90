/*
 * Fills one entry of an event list and keeps its data: JumpScene reads the address from there, so
 * SetupData comes first.
 */
#include "game/ui/EventListItem.h"

#include "game/app/SceneManager.h"
#include "game/ui/ServerPicture.h"

namespace game {

COMPONENT(EventListItem)

void EventListItem::SetupData(const CommonData::EventData& data) {
    m_CachedData = data;
    ShowServerImage(m_Banner, data.textureUrl);
    m_Sentence->SetText(data.sentence);
}

void EventListItem::JumpScene() const {
    SceneManager::I()->changeScene(SceneManager::GetToWebArg(m_CachedData.jumpUrl));
}

}  // namespace game

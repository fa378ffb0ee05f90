#pragma once

#include <vector>

#include "game/events/challengeworld/EventWorldData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// What was drawn: one prize, or a list. What has no room there follows when it closes.
class EventWorldTopItemResultDialog : public UtilUIDialogBase {
public:
    void Show(const EventWorld::Lottery& lottery);
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_OneItemGroup, m_Rarity, m_ItemTexture, m_ItemName,
              m_ListItemGroup, m_ItemTexList, m_ItemNameList)

private:
    Need<Node> m_OneItemGroup;
    Need<SpriteView> m_Rarity;
    Need<PictureView> m_ItemTexture;
    Need<Label> m_ItemName;
    Need<Node> m_ListItemGroup;
    std::vector<Ref<PictureView>> m_ItemTexList;
    std::vector<Ref<Label>> m_ItemNameList;
    EventWorld::Lottery m_Rest;
};

}  // namespace game

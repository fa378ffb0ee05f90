#pragma once

#include "game/events/owner/dugout/EventDugoutCharaItem.h"

namespace game::Management {

/// The rows of the dugout, one for each player. Its panels borrow them and give them back.
class EventDugoutCharaItemManager : public Component {
public:
    using Row = Ref<EventDugoutCharaItem>;

    /// After each change of the players' records. Who was there keeps his row, and all come back.
    void Init(const CharaList& players);

    // None when there is no such row

    Row GetCharaList(DUGOUT_POSLINEUP posLineup) const;
    Row GetCharaList(const Chara& data) const;

    void Lend(const Row& row, Node& place);
    void BackCharaList(const Row& row);

    /// What all rows tell beside the picture, and the next of these values.
    void SetCharaView(EventDugoutCharaItem::ViewType view);
    void IncrimentCharaView();

    FIELDS(m_CharaItemBase, m_Parked)

private:
    Row TakeSpare();

    Need<EventDugoutCharaItem> m_CharaItemBase;
    Need<Node> m_Parked;  // inactive: rows below it can't be seen
    std::vector<Row> m_CharaList;
    EventDugoutCharaItem::ViewType m_CurrentViewType{};
};

}  // namespace game::Management

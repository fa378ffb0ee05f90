/*
 * Holds the labels of one farm room's row. The name has no field of its own: GetFarmName reads the
 * label's text, which Setup and SetFarmName write.
 */
#pragma once

#include "game/dugout/data/DugoutData.h"
#include "toolkit/Label.h"

namespace game {

/// A room of the farm in a list.
class DugoutFarmListItem : public Component {
public:
    void Setup(const Dugout::FarmData& room);

    void SetFarmName(const std::string& name) { m_FarmName->SetText(name); }
    const std::string& GetFarmName() const { return m_FarmName->Text(); }
    void SetNameSelectButtonActive(bool active);

    FIELDS(m_RoomNum, m_FarmName, m_MemberCount, m_ChangeNameSelectButton)

private:
    Need<toolkit::Label> m_RoomNum, m_FarmName, m_MemberCount;
    Ref<Node> m_ChangeNameSelectButton;
};

}  // namespace game

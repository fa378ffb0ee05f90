#pragma once

#include "game/dugout/lists/CardPage.h"
#include "game/ui/Ask.h"

namespace game {

/// Base of lists with cards for one slot of the team: the one that is tapped stands there from now
/// on.
class TeamSlotPage : public CardPage {
public:
    void OnClickBack(const Ref<Node>& obj) override;

protected:
    /// Back to the team, where the player reads what the server says.
    Routine Fill(ServerAnswer answer, std::string title);
};

/// Mascots of one kind.
class DugoutSelectMascotUI : public TeamSlotPage {
public:
    INNER_ENUM(MascotType, Field = 0, Batting)

    void Show(MascotType type);

    void OnClickCharaDataList(const Row& row) override;
};

/// Cards that can catch, for one of the two places behind the catcher.
class DugoutSelectSubCatcherUI : public TeamSlotPage {
public:
    INNER_ENUM(SubCatcherType, SC1 = 0, SC2)

    void Show(SubCatcherType type);

    void OnClickCharaDataList(const Row& row) override;

    FIELDS_OF(CardPage, m_PositionLabel)

private:
    Need<Label> m_PositionLabel;  // which of them it is
    SubCatcherType m_Type = SubCatcherType::SC1;
};

}  // namespace game

#pragma once

#include <string>
#include <vector>

#include "game/app/SingletonComponent.h"
#include "game/dugout/lists/DugoutCharaDataListUI.h"

namespace game {

/// The rows of a scene: one for each of the player's cards and each empty slot of his team, and
/// spare ones. Screens borrow them and give them back, and none makes its own. UtilDugout keeps
/// them up to date with the team.
class DugoutListManager : public SingletonComponent<DugoutListManager> {
public:
    using Row = Ref<DugoutCharaDataListUI>;
    using Chara = Dugout::Chara;
    using SmallView = DugoutCharaDataListUI::SmallView;
    using MiddleView = DugoutCharaDataListUI::MiddleView;

    static constexpr int MEMBERDATAMAX = 150;  // spare rows that are made ahead

    // Making rows. A copy takes time: scenes make spare ones while they wait for the server.

    void MakeInitializedData();           // as many as the scene file wants
    void AddInitializedData();            // one more
    Row AddCharaList(const Chara& card);  // null: an empty slot

    // Finding them; none when there is no such row

    Row GetCharaList(const Chara& card) const;
    Row GetCharaList(const std::string& id) const;
    Row GetCharaList(int index) const;
    Row GetCharaList(Dugout::DUGOUT_POSLINEUP slot) const;
    Row GetCharaList(Dugout::DUGOUT_LINEUP slot) const;
    int GetCharaListCount() const { return int(m_lstData.size()); }
    const std::vector<Row>& GetAll() const { return m_lstData; }
    /// The template for rows of that kind.
    Row GetViewBase(DugoutCharaDataListUI::VIEW view) const;

    // Giving them back

    void BackCharaListUI(const Row& row);  // it still shows its card
    void BackCharaListUI_All();
    void RemoveCharaList(const Row& row);  // it becomes a spare one
    void RemoveCharaList(const Chara& card) { RemoveCharaList(GetCharaList(card)); }
    void RemoveCharaListLast();
    void RemoveCharaListAll();
    void HideAllCharaList();

    // What all rows show, whichever screen they are on

    SmallView GetSmallViewType() const { return m_eSmallViewType; }
    MiddleView GetMiddleViewType() const { return m_eMiddleViewType; }
    void IncrimentSmallCharaView();
    void IncrimentMiddleCharaView();
    void ResetPosLineup();

    /// Every card of the player has a row, or none will be made for the others ahead of need.
    bool isLoadFinish = false;

    FIELDS(m_baseData, m_InitializedDataCount, m_Parked)

private:
    Row MakeRow();
    template <class Fits>
    Row FindRow(Fits fits) const;

    std::vector<Row> m_baseData;  // the first one is copied
    int m_InitializedDataCount = 30;
    Need<Node> m_Parked;  // inactive: rows below it can't be seen
    std::vector<Row> m_InitializedData;
    std::vector<Row> m_lstData;
    SmallView m_eSmallViewType = SmallView::Lv;
    MiddleView m_eMiddleViewType = MiddleView::Main;
};

}  // namespace game

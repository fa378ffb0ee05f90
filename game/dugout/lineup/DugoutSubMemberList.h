#pragma once

#include "game/dugout/lineup/BenchDrag.h"
#include "game/dugout/lineup/DugoutPanelOwner.h"
#include "game/dugout/lists/DugoutCharaListBase.h"

namespace game {

/// The strip of the bench while the player changes his team.
class DugoutSubMemberList : public BenchDrag<DugoutCharaListBase, DugoutCharaDataListUI> {
public:
    void Setup(DugoutPanelOwner& owner) { m_owner = &owner; }
    /// `bRefreshList`: the bench has changed.
    void Show(const Chara& cViewChara, bool bRefreshList);
    void Hide();

    void OnClickCharaDataList(const Row& row) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(DugoutCharaListBase, m_MemberCount, m_NoMemberLabel, m_longTapTime,
              m_UIHoldSlideDistance, m_UINotHoldSlideDistance)

protected:
    ScrollView& Strip() override { return *m_Scroll; }
    DugoutCharaDragThumbnail& DragThumbnail() override { return m_owner->DragThumbnail(); }
    void ShowPreviews() override;
    /// Also an empty slot of the cup's team.
    Row TargetAt(Vec2 point) const override;
    void Drop(const Row& target) override;
    void CloseAllAfterState() override;

private:
    void RefreshList();
    const CharaList& GetCurList() const;
    void UpdateCount();
    Routine Exchange(Row target);
    Routine FillSlot(Row slot);
    void ChangeCharacter(const Row& target);

    Need<Label> m_MemberCount;
    Need<Node> m_NoMemberLabel;
    DugoutPanelOwner* m_owner = nullptr;  // holds this list
    CharaList m_lstField, m_lstBullpen;
};

}  // namespace game

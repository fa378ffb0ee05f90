#pragma once

#include <optional>

#include "game/dugout/lineup/DugoutPanelOwner.h"
#include "game/dugout/lists/DugoutCharaListBase.h"

namespace game {

/// The strip of the bench while the player changes his team. A card that is held, or pulled out of
/// the strip, follows the finger, and may be dropped on another one; so may those on the field.
class DugoutSubMemberList : public DugoutCharaListBase {
public:
    void OnEnable() override;
    void OnDisable() override;

    void Setup(DugoutPanelOwner& owner) { m_owner = &owner; }
    /// `bRefreshList`: the bench has changed.
    void Show(const Chara& cViewChara, bool bRefreshList);
    void Hide() { Owner().SetActive(false); }

    /// From the moment it is picked up to the end of the frame in which it is dropped.
    bool IsCatching() const;

    void OnClickCharaDataList(const Row& row) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(DugoutCharaListBase, m_MemberCount, m_NoMemberLabel, m_longTapTime,
              m_UIHoldSlideDistance, m_UINotHoldSlideDistance)

private:
    void OnTouchDown(Vec2 point);
    void OnTouch(Vec2 point);
    void OnTouchUp(Vec2 point);

    void RefreshList();
    const CharaList& GetCurList() const;
    void UpdateCount();

    static Row RowAt(Vec2 point);
    bool HoldsRow(const Row& row) const { return Owner().Contains(row->Owner()); }
    bool IsPulledOut(Vec2 slide);
    void CatchThumbSet(const Row& row);
    void ShowPreviews();
    void Drop(const Row& target);
    void ChangeCharacter(const Row& target);
    void CloseAllAfterState();

    Need<Label> m_MemberCount;
    Need<Node> m_NoMemberLabel;
    float m_longTapTime = 0.15f;          // seconds
    float m_UIHoldSlideDistance = 10;     // pixels: picks it up before that
    float m_UINotHoldSlideDistance = 20;  // … sideways: the strip scrolls

    DugoutPanelOwner* m_owner = nullptr;  // holds this list
    CharaList m_lstField, m_lstBullpen;
    Row m_CatchCharaUI;    // dragged
    Row m_BufferSubChara;  // touched, and not yet dragged
    float m_touchingTime = 0;
    Vec2 m_firstTouchPosition{0};
    bool m_bDBRequest = false;
    double m_droppedAt = -1;
};

}  // namespace game

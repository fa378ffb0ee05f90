/*
 * Joins the shared dragging of BenchDrag to the owner's dugout. The base works through the
 * overrides below: it gets the strip and the thumbnail from here, and leaves the previews and the
 * judgement of a drop to this class. Setup must come before Show, which needs the scene.
 */
#pragma once

#include "game/dugout/lineup/BenchDrag.h"
#include "game/events/owner/dugout/EventDugoutCharaItem.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Grid.h"

namespace game::Management {

class DugoutMainScene;

/// The strip of the bench: batters below the field, pitchers below the bullpen.
class SubMemberList : public BenchDrag<UtilUIBase, EventDugoutCharaItem> {
public:
    INNER_ENUM(MemberListType, BATTER = 0, PITCHER)

    void Setup(DugoutMainScene& scene) { m_MainScene = &scene; }
    void Show(MemberListType type);
    void Hide();
    /// Who sits on the bench now.
    void PlaceRows();

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_Scroll, m_Grid, m_NoMemberLabel, m_longTapTime, m_UIHoldSlideDistance,
           m_UINotHoldSlideDistance)

protected:
    ScrollView& Strip() override { return *m_Scroll; }
    DugoutCharaDragThumbnail& DragThumbnail() override;
    void ShowPreviews() override;
    void Drop(const Row& target) override;
    void CloseAllAfterState() override;

private:
    Routine ChangePlaces(Row caught, Row target);

    Need<ScrollView> m_Scroll;
    Need<Grid> m_Grid;
    Need<Node> m_NoMemberLabel;
    Ref<DugoutMainScene> m_MainScene;
    // Kept from the last Show, so that PlaceRows can refill the strip with the same kind of
    // player.
    MemberListType m_type = MemberListType::BATTER;
};

}  // namespace game::Management

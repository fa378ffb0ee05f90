/*
 * Declares a list of worlds and the row that shows one of them. Show takes the worlds, the event
 * information and the callback for a choice; Setup takes the same data without a callback. A row
 * can hold a world and the event information by value, and its getters hand out references to what
 * it holds. Hiding the list and releasing its textures are separate calls.
 */
#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "game/matchup/MatchupData.h"
#include "game/net/EventInfo.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Grid.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/ScrollView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A row of the list of worlds.
class MatchupWorldListItem : public Component {
public:
    using EventInfo = std::optional<EventWorld::EventInfo>;

    void Setup(const MatchupData::World& world, const EventInfo& eventInfo);
    void ReleaseTexture();

    // The reference points into the row, so copy the value if it must outlive the row or its next
    // change.
    const std::optional<MatchupData::World>& WorldData() const { return m_CachedData; }
    const EventInfo& GetEventInfo() const { return m_CachedEventInfo; }

    FIELDS(m_Bg, m_StandardGroup, m_TeamLogoTex, m_NormalProgress, m_HardProgress,
           m_ExtremeProgress, m_State)

private:
    void SetTeamLogo(int teamId);

    Need<SpriteView> m_Bg;
    Need<Node> m_StandardGroup;
    Need<PictureView> m_TeamLogoTex;
    Need<Label> m_NormalProgress, m_HardProgress, m_ExtremeProgress;
    Need<SpriteView> m_State;
    // Empty in a new row, so a reader of WorldData() has to check it before use.
    std::optional<MatchupData::World> m_CachedData;
    EventInfo m_CachedEventInfo;
};

/// The worlds that the player can enter. The layout has a row for each that there may be.
class MatchupWorldListUI : public UtilUIBase {
public:
    using EventInfo = MatchupWorldListItem::EventInfo;
    using SelectWorldCallback = std::function<void(const MatchupData::World&, const EventInfo&)>;

    void Show(const std::vector<MatchupData::World>& worlds, const EventInfo& eventInfo,
              SelectWorldCallback callback);
    void Setup(const std::vector<MatchupData::World>& worlds, const EventInfo& eventInfo);
    // Switches the node off and does no more; ReleaseTexture is left to the caller.
    void Hide() { Owner().SetActive(false); }
    void ReleaseTexture();

    void OnClickBack(const Ref<Node>&) override {}  // the footer leads back
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_Frames, m_ScrollView, m_ListGrid, m_ListObject, m_BG)

private:
    Need<Node> m_Frames;
    Need<ScrollView> m_ScrollView;
    Need<Grid> m_ListGrid;
    std::vector<Ref<Node>> m_ListObject;
    Need<PictureView> m_BG;
    SelectWorldCallback m_SelectWorldCallback;
};

}  // namespace game

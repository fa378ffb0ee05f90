#pragma once

#include "game/dugout/data/UtilDugout.h"
#include "game/events/owner/data/CharaData.h"
#include "game/events/owner/players/CharaConditionObject.h"
#include "toolkit/PictureView.h"

namespace game::Management {

/// A player in a slot of the team, or on the bench.
class EventDugoutCharaItem : public Component {
public:
    /// What it tells beside his picture.
    INNER_ENUM(ViewType, CONDITION = 0, POPULAR, LEVEL, TOTAL, NAME, MAX)

    void Setup(const Chara& cData);  // null: a spare row
    void SetSmallViewType(ViewType eType);

    const Chara& GetCharaData() const { return m_CacheData; }
    DUGOUT_POSLINEUP GetPosLineup() const { return m_PosLineup; }
    /// The slot in which he stands, with his marks for it.
    void SetPosLineup(DUGOUT_POSLINEUP slot);
    const Ref<PictureView>& GetThumbnail() const { return m_Thumbnail; }
    const Ref<Texture>& GetThumbnailTexture() const { return m_Thumbnail->GetTexture(); }

    /// What it would mean if that player came here.
    void Compare(const CharaData& dragged);
    void CloseAfterState();
    /// Marks who has just changed his place.
    void SetChangeModeBG(bool isChanged) { m_BG->SetSprite(isChanged ? "deck_change" : "deck"); }
    /// It pops open after so many seconds.
    void ChangeAnimation(float delay);

    /// Whether two players may change their places: that of the dragged row, and that on which it
    /// was dropped. `curLineupOrder`: the team as it stands on the screen.
    static Dugout::ChangeType GetChangeType(const LineupMap& curLineupOrder,
                                            const EventDugoutCharaItem& putChara,
                                            const EventDugoutCharaItem& catchChara);

    FIELDS(m_Thumbnail, m_CharaName, m_Lv, m_Total, m_Popular, m_Team, m_Position,
           m_ProperPositionMark, m_SetPosition, m_SetProperPosition, m_NonProper,
           m_ChangeAfterStateObject, m_DisableSetObject, m_Propers, m_Condition, m_BG)

private:
    void ShowSetPosition();

    Need<PictureView> m_Thumbnail;
    Need<Label> m_CharaName, m_Lv, m_Total, m_Popular;
    Need<SpriteView> m_Team;
    std::vector<Ref<SpriteView>> m_Position, m_ProperPositionMark;
    Need<SpriteView> m_SetPosition, m_SetProperPosition;  // where he stands, and how well he plays
    Need<Node> m_NonProper;                               // he can't play there
    Need<Node> m_ChangeAfterStateObject, m_DisableSetObject;  // the dragged one could, or may not
    std::vector<Ref<Node>> m_Propers;                         // by DUGOUT_GRADE, from WEAK on
    Need<CharaConditionObject> m_Condition;
    Need<SpriteView> m_BG;

    Chara m_CacheData;
    DUGOUT_POSLINEUP m_PosLineup = DUGOUT_POSLINEUP::L_NONE;
};

}  // namespace game::Management

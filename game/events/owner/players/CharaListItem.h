#pragma once

#include "game/events/owner/data/CharaData.h"
#include "game/events/owner/players/CharaConditionObject.h"
#include "game/ui/widgets/SeasonSpriteObject.h"
#include "toolkit/PictureView.h"

namespace game::Management {

/// A player in a list, with all about him.
class CharaListItem : public Component {
public:
    /// `canTrain`: shows whether he rests or trains.
    void Init(const Chara& data, bool canTrain = false);
    /// It comes in from the right, or stands there at once.
    void Show(bool slides);

    const Chara& GetCharaData() const { return m_CacheCharaData; }
    void SetTrainingMode(bool isTraining);
    bool IsTraining() const { return m_IsTraining; }

    /// What has become of him, once.
    void ShowDiffStatus(const Chara& dataDiff, bool isSound);
    bool IsShowDiff() const { return m_IsShowDiff; }

    FIELDS(m_Thumbnail, m_TeamLogo, m_Name, m_Level, m_StartingMember, m_Season, m_ParamSprite,
           m_ParamText, m_Position, m_ProperPositionMark, m_BattingOrder, m_BattingOrderNumber,
           m_CurPosition, m_CurBattingOrder, m_SetPosition, m_Condition, m_Popular, m_Salary,
           m_ShapeIcon)

private:
    using Sprites = std::vector<Ref<SpriteView>>;

    void ShowPlaces(const CharaData& data);
    void ShowParams(const CharaData& data);

    Need<PictureView> m_Thumbnail;
    Need<SpriteView> m_TeamLogo;
    Need<Label> m_Name, m_Level;
    Need<Node> m_StartingMember;
    Need<SeasonSpriteObject> m_Season;
    Sprites m_ParamSprite;                     // 3
    std::vector<Ref<Label>> m_ParamText;       // 3
    Sprites m_Position, m_ProperPositionMark;  // what he can play, and how well
    Sprites m_BattingOrder;                    // 9: how well he bats there
    Need<Label> m_BattingOrderNumber;
    Need<Node> m_CurPosition, m_CurBattingOrder;  // frames around where he stands
    Need<SpriteView> m_SetPosition;               // that place, when it isn't among his positions
    Need<CharaConditionObject> m_Condition;
    Need<Label> m_Popular, m_Salary;
    Need<SpriteView> m_ShapeIcon;

    Chara m_CacheCharaData;
    bool m_IsTraining = false;
    bool m_IsShowDiff = false;
};

}  // namespace game::Management

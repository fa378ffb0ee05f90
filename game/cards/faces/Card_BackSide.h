#pragma once

#include <functional>
#include <string>
#include <vector>

#include "game/cards/Card_Util.h"
#include "game/dugout/data/CharaData.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"
#include "toolkit/TouchBox.h"

namespace game {

/// The back of all cards: who the player is, what he can do, how he did last season. His sub
/// abilities are buttons, told to the CardUI. Their names mustn't mean anything to UtilUIBase.
class Card_BackSide : public Component {
public:
    INNER_ENUM(VIEW_TYPE, BATTER = 0, PITCHER, MASCOT_SUBABI, OTHER, PITCHER_PROFILE, OTHER_PROFILE)

    /// A place on the map of the field. Its sprite is named "position", a digit and anything else:
    /// the digit tells the grade.
    struct PositionIcon {
        FIELDS(position, sprite)

        Dugout::DUGOUT_POSITION position{};
        Ref<SpriteView> sprite;
    };

    void OnDestroy() override;

    void Initialize(const Dugout::Chara& charaData, Card_Util::ViewType viewType,
                    bool noSilhouette);
    /// Brings in the sub ability that the later record has more.
    void LearnSubAbility(const Dugout::Chara& befour, const Dugout::Chara& after,
                         std::function<void()> callBack);

    static VIEW_TYPE GetBackViewType(const Dugout::CharaData& charaData);

    FIELDS(m_BackImage, m_Profile_Name, m_Profile_Position, m_Profile_Thumb, m_Profile_Birth,
           m_Profile_Spec, m_Profile_Place, m_Profile_ThrowHand, m_Profile_BattingHand,
           m_UnifurmNum1_1, m_UnifurmNum10_1, m_UnifurmNum10_10, m_UnifurmBackColor, m_RecordSeason,
           m_RecordGame, m_RecordAverage, m_PlayerRecord, m_PositionRanks, m_Lineup, m_Breaking,
           m_BreakingTypes, m_Special, m_SpecialText, m_SpecialSheet, m_Lineups, m_SubAbilities,
           m_SubAbilitiesColliders, m_MascotSubAbility, m_MascotSubAbilityCollider, m_SubAbiLine,
           m_MascotSubAbiLine, m_PositionMap, m_Positions)

private:
    static constexpr std::array lstBackImage = {
        "batterBg_2019", "pitcherBg_2019",    "mascotBg_2025",
        "mascotBg_2015", "pitcherBg_profile", "mascotBg_profile"};  // by VIEW_TYPE
    static constexpr int PlayerLabelWidth = 275;
    static constexpr int AnotherLabelWidth = 385;
    static constexpr int UniformBackHeight_Hide = 25;
    static constexpr int FontSizeSpecial_Normal = 22;
    static constexpr int FontSizeSpecial_Mascot = 20;
    static constexpr float GrzPitcherSpecialTextPosY = -112;
    static constexpr int SUBABI_LABEL_MAX_WIDTH = 240;

    void InitBackImage(const Dugout::CharaData& charaData);
    void InitProfile(const Dugout::CharaData& charaData, bool noSilhouette);
    void InitUniform(const Dugout::CharaData& charaData);
    void InitUniformNumber(const std::string& strNumber);
    void InitPosition(const Dugout::CharaData& charaData);
    void InitStatus_Under(const Dugout::CharaData& charaData);
    void InitSpecial(const Dugout::CharaData& charaData);
    void InitLineups(const Dugout::CharaData& charaData);
    void InitBreaking(const Dugout::CharaData& charaData);
    void InitSubAbility(const Dugout::CharaData& charaData);
    void InitRecord(const Dugout::CharaData& charaData);
    void InitPositionMap(const Dugout::CharaData& charaData);
    static Dugout::DUGOUT_GRADE GradeOnMap(const Dugout::CharaData& charaData,
                                           Dugout::DUGOUT_POSITION position);
    static Vec3 GetLabelColliderSize(const TouchBox& collider, float labelSizeX);
    static Vec3 GetLabelColliderCenter(const TouchBox& collider);
    /// The one for the sub ability of that index; none without.
    Ref<Label> SubAbilityLabel(const Dugout::CharaData& charaData, int index) const;

    Ref<PictureView> m_BackImage;
    Need<Label> m_Profile_Name, m_Profile_Position;
    Need<PictureView> m_Profile_Thumb;
    Need<Label> m_Profile_Birth, m_Profile_Spec, m_Profile_Place, m_Profile_ThrowHand,
        m_Profile_BattingHand;
    Need<SpriteView> m_UnifurmNum1_1, m_UnifurmNum10_1, m_UnifurmNum10_10;
    Ref<PictureView> m_UnifurmBackColor;
    Need<Label> m_RecordSeason, m_RecordGame, m_RecordAverage, m_PlayerRecord;
    std::vector<Ref<Label>> m_PositionRanks;
    Need<Node> m_Lineup, m_Breaking;
    std::vector<Ref<SpriteView>> m_BreakingTypes;  // by PitchType
    Need<Node> m_Special;
    Need<Label> m_SpecialText;
    Ref<Node> m_SpecialSheet;  // covers headings that a collaboration card has no use for
    std::vector<Ref<SpriteView>> m_Lineups;  // places of the batting order
    std::vector<Ref<Label>> m_SubAbilities;
    std::vector<Ref<TouchBox>> m_SubAbilitiesColliders;
    std::vector<Ref<Label>> m_MascotSubAbility;
    std::vector<Ref<TouchBox>> m_MascotSubAbilityCollider;
    Ref<PictureView> m_SubAbiLine, m_MascotSubAbiLine;
    Need<Node> m_PositionMap;
    std::vector<PositionIcon> m_Positions;

    Card_Util::ViewType m_ViewType = Card_Util::ViewType::ALL;
    int m_UniformBackHeight = 0;  // as the template has it
};

}  // namespace game

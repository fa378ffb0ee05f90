#pragma once

#include <array>
#include <string>
#include <string_view>

#include "engine/graphics/Texture.h"
#include "game/Game.h"

namespace game {

class CardUI;
namespace Dugout {
struct CharaData;
}

/// What card faces, backs and dialogs share: names of sprites, words, and the making of a card.
class Card_Util {
public:
    /// How much of a card shows. The sub abilities on the back go only with NO_STATUS.
    INNER_ENUM(ViewType, ALL = 0, NO_STATUS, NO_ANIMATION, NO_STATUS_AND_ANIMATION)
    static bool HidesStatus(ViewType type) {
        return type == ViewType::NO_STATUS || type == ViewType::NO_STATUS_AND_ANIMATION;
    }
    static bool HidesAnimation(ViewType type) {
        return type == ViewType::NO_ANIMATION || type == ViewType::NO_STATUS_AND_ANIMATION;
    }

    /// A card of that season (2202) under a node of the screen, in its layer; show a record on it.
    /// None, with an error line, for a year without a face.
    static Ref<CardUI> CreateCard(int season, const Ref<Node>& parent);
    /// Gives a card new sides.
    static void CreateCard(int season, const Ref<CardUI>& card);

    // Sprites of the card atlases

    /// By MemberParam::RarityRank; empty for others.
    static std::string_view RarityName(int rarityRank);
    static constexpr std::array<std::string_view, 3> SP_Batter = {"da", "syu", "sou"},
                                                     SP_Pitcher = {"soku", "sei", "hen"},
                                                     SP_Masccot = {"yuu", "ai", "kan"};
    /// "grade2019_soku" for "grade" and a pitcher's first parameter, 0. Empty for others than 0 to
    /// 2.
    static std::string ParameterIcon(std::string_view kind, int season, int parameter,
                                     bool isPitcher, bool isMascot);

    // Words

    /// Of the three parameters, by CharaRole::RoleId; empty for others.
    static const std::array<std::string, 3>& GetParamLabel(int role);
    static std::string GetPositionType(const Dugout::CharaData& charaData);
    static std::string GetPositionName(const Dugout::CharaData& charaData);
    static std::string GetSerialText(int num, int maxNum);  // "Serial No. 007/100"

    static void ChangeLayer(Node& obj, int layer) { obj.SetLayerBelow(layer); }

    // Pictures that TextureManager::loadSimple gave

    /// Whether cards give theirs back in this scene. Elsewhere they are soon shown again.
    static bool IsUnloadServerTexture();
    /// At once, unless the texture manager keeps it for others.
    static void DestroyServerTexture(const Ref<Texture>& texture);
};

}  // namespace game

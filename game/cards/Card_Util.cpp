/*
 * Builds cards from their templates and turns numbers and records into the sprite names and words
 * that are put on them. Nothing here keeps state between calls; the tables are constant. A card is
 * made in two stages, first the common shell and then the two sides, and the second stage can be
 * repeated alone to give an existing card other sides. The texture helpers at the end decide
 * whether a downloaded picture may be destroyed.
 */
#include "game/cards/Card_Util.h"

#include "engine/core/SceneFile.h"
#include "game/app/Native.h"
#include "game/app/Property.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/cards/CardUI.h"
#include "game/dugout/data/CharaData.h"
#include "toolkit/AddChild.h"

namespace game {

// The face is looked up before anything is built, so a season without one leaves no empty shell
// under the parent. Callers must expect null.
Ref<CardUI> Card_Util::CreateCard(int season, const Ref<Node>& parent) {
    if (CardUI::FacePath(season).empty()) {
        Log::Error("there is no card face for season {}, nor for a year before it", season);
        return nullptr;
    }
    const Ref<CardUI> card =
        AddChild(parent, Template::Load("Prefab/Card/CardUI")).GetBelow<CardUI>(Include::Inactive);
    CreateCard(season, card);
    return card;
}

// The path isn't tested here, so the season must be one for which FacePath finds a face.
void Card_Util::CreateCard(int season, const Ref<CardUI>& card) {
    card->SetFront(Template::Load(CardUI::FacePath(season)));
    card->SetBack(Template::Load("Prefab/Card/CardBack"));
}

std::string_view Card_Util::RarityName(int rarityRank) {
    static constexpr std::array<std::string_view, 20> Names = {
        "rarity_c",   "rarity_cp",  "rarity_b",   "rarity_ra",  "rarity_a",
        "rarity_s",   "rarity_ss",  "rarity_hkr", "rarity_kwm", "rarity_ult",
        "rarity_dia", "rarity_ext", "rarity_glr", "rarity_vng", "rarity_skw",
        "rarity_prm", "rarity_mjs", "rarity_hrc", "rarity_fal", "rarity_tri"};
    // The cast turns a negative rank into a huge number, so one comparison rejects both -1 and 20.
    // The position in the table is the rank: 7 gives "rarity_hkr".
    const auto rank = static_cast<size_t>(rarityRank);
    return rank < Names.size() ? Names[rank] : "";
}

std::string Card_Util::ParameterIcon(std::string_view kind, int season, int parameter,
                                     bool isPitcher, bool isMascot) {
    // The mascot flag wins over the pitcher flag when both are set.
    const auto& names = isMascot ? SP_Masccot : isPitcher ? SP_Pitcher : SP_Batter;
    const auto index = static_cast<size_t>(parameter);
    if (index >= names.size()) return {};
    // Both limits are exclusive. For "grade" and a batter's parameter 1, season 1802 gives
    // "grade2017_syu" and 1604 gives "grade_syu"; 1900 itself still gets "2017_".
    const char* look = season > 1900 ? "2019_" : season > 1700 ? "2017_" : "_";
    return fmt::format("{}{}{}", kind, look, names[index]);
}

// The arrays are static, so the returned reference stays valid. An unknown role gets three empty
// strings, which lets callers read indices 0 to 2 without a check.
const std::array<std::string, 3>& Card_Util::GetParamLabel(int role) {
    static const std::array<std::string, 3> Batter = {"打力", "守備", "走力"},
                                            Pitcher = {"速球", "制球", "変化"},
                                            Mascot = {"ちゃめっけ", "あいきょう", "おもてなし"},
                                            None;
    switch (role) {
        case CharaRole::BATTER:
            return Batter;
        case CharaRole::PITCHER:
            return Pitcher;
        case CharaRole::BATTLE_CHEER:
        case CharaRole::BATTING_CHEER:
            return Mascot;
        default:
            return None;
    }
}

// The order decides: a mascot is never looked at as a coach, and a coach who is also a pitcher is
// called a coach. A pitcher is named before IsGrzSP is asked, whereas GetPositionName asks IsGrzSP
// first and then returns nothing.
std::string Card_Util::GetPositionType(const Dugout::CharaData& charaData) {
    if (charaData.IsMascot()) return charaData.IsVelmora() ? "" : "マスコット";
    if (charaData.isCoach) return "コーチ";
    if (charaData.isHeadCoach) return "監督";
    if (charaData.IsPitcher()) return "投手";
    return charaData.IsGrzSP() ? "" : "野手";
}

std::string Card_Util::GetPositionName(const Dugout::CharaData& charaData) {
    if (charaData.IsMascot()) return charaData.IsVelmora() ? "" : "マスコット";
    if (charaData.isCoach) return "コーチ";
    if (charaData.isHeadCoach) return "監督";
    if (charaData.IsGrzSP()) return "";
    return MemberParam::GetPositionLongString(charaData.mainPos, 0);
}

// Three digits are the least, not the most: 7 becomes "007", and 1234 stays whole.
std::string Card_Util::GetSerialText(int num, int maxNum) {
    return fmt::format("Serial No. {:03}/{:03}", num, maxNum);
}

bool Card_Util::IsUnloadServerTexture() {
    const auto& scenes = SceneManager::I();
    // Without a scene manager the answer is to keep the pictures.
    if (!scenes) return false;
    const SceneType scene = scenes->sceneType();
    Native::ConsoleLog("SceneType = " + ToText(scene));
    return scene == SceneType::Gacha || scene == SceneType::Dugout ||
           scene == SceneType::DUGOUT_2016 || scene == SceneType::DUGOUT_SOC_2016 ||
           scene == SceneType::PLAYERS_DICTIONARY;
}

void Card_Util::DestroyServerTexture(const Ref<Texture>& texture) {
    // Null is accepted, so a widget's texture can be passed on even if it has none yet.
    if (Property::release && texture && !texture->Shared()) Resources::Destroy(texture.Get());
}

}  // namespace game

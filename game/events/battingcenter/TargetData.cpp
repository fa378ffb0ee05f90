/*
 * Supplies the targets for one play, from built-in tables or from a server reply. DefaultData
 * picks a table by machine and a text by difficulty, then cuts the text into targets. Deserialize
 * takes them from the reply instead, and returns no list when the reply has none or holds a
 * malformed entry. Both number the targets from 0 in the order in which they are listed.
 */
#include "game/events/battingcenter/TargetData.h"

#include <array>
#include <string_view>

#include "game/data/UtilJSON.h"

namespace game::BattingCenter {

namespace {

/// By difficulty. Each target is a slot (L, C, R) and a colour: k black, b blue, r red; capital
/// letters are stars.
using Layouts = std::array<std::string_view, 4>;

constexpr Layouts A1{"Cr Lb RK Cr", "Cr Rb LR Cb", "Cr Rb LR Ck Lr RB Ck",
                     "Cr Rb LK Cr Lk RB CR Rb Lk Cb"};
constexpr Layouts A2{"Cr Lk Rb CB LR Rk Cb", "Cr Lr Rb CB LR Rb Cr", "Cr Lr Rb CB LR RK Cb Lr Rk",
                     "Cr Lb Rk CR LK Rb Ck Lr RR Cr"};
constexpr Layouts A3{"Cr Lb Rk CR LK Rb Cr", "Cr Lb Rr CK Lb RR Cb",
                     "Cr Lb Rk CK Lk RR Cb LK Rr Lk", "CR Lb Rb CR Lr Rr CR Lb Rb CR"};
// Borrows its texts from A1 and A2, so a change there changes this machine as well.
constexpr Layouts B1{A1[1], A1[2], A2[1], A1[3]};
constexpr Layouts B2{"Lr Rb LR CB Rk Lk", "Rr Cr Lb Cb RR Cr LB Cb", "Lr Cr LR Rb CB Lb RK Ck Rk",
                     "Cr Lr RR Lb CB Lb RK Lk Ck Ck"};
constexpr Layouts A5{"Cr Rb LK Cr", "Cr Rb Rr Lk LR Cr", "Cr Rb Lr CK Rb LR Ck RB Lr",
                     "Lr Cb LB Rk Cr Rb LK CB Rr Cr"};
constexpr Layouts C2{"RR Cb Lk Rr CB Lk Rr Cb LK Rr", "Rr Cb CB LR Cb CB Rr Cb CB Lr",
                     "Rr Cb RB Lk Cr Lb RK CB Lb Cb", "Rk Ck Rk Lk Ck Lk Rk Ck Lk CR"};

// Some machines share a table, and those without a case of their own get C2.
const Layouts& LayoutsOf(EBATTINGMACHINE_TYPE machine) {
    switch (machine) {
        case EBATTINGMACHINE_TYPE::A1:
            return A1;
        case EBATTINGMACHINE_TYPE::A2:
        case EBATTINGMACHINE_TYPE::C1:
            return A2;
        case EBATTINGMACHINE_TYPE::B1:
            return B1;
        case EBATTINGMACHINE_TYPE::A3:
        case EBATTINGMACHINE_TYPE::A4:
            return A3;
        case EBATTINGMACHINE_TYPE::B2:
            return B2;
        case EBATTINGMACHINE_TYPE::A5:
            return A5;
        default:
            return C2;
    }
}

}  // namespace

std::vector<TargetData> BattingCenter_DefaultData::DefaultData(EBATTINGMACHINE_TYPE machine,
                                                               int difficulty) {
    const Layouts& layouts = LayoutsOf(machine);
    const bool isKnown = difficulty >= 0 && difficulty < static_cast<int>(layouts.size());
    // Outside 0 to 3 only B1 still yields targets: it falls back to its last text.
    if (!isKnown && machine != EBATTINGMACHINE_TYPE::B1) return {};
    const std::string_view text = isKnown ? layouts[difficulty] : layouts.back();
    std::vector<TargetData> targets;
    // A target is two characters and a blank, so the texts need exactly one blank between targets.
    for (size_t at = 0; at < text.size(); at += 3) {
        // The letters follow the order of the colour constants, small ones first: "RK" finds K at
        // 3, which gives colour 0 (black), a star and slot 2.
        const size_t colour = std::string_view("kbrKBR").find(text[at + 1]);
        targets.push_back({.m_nStart = static_cast<int>(targets.size()),
                           .m_eDir = static_cast<int>(std::string_view("LCR").find(text[at])),
                           .m_nColor = static_cast<int>(colour % 3),
                           .m_bStar = colour >= 3});
    }
    return targets;
}

std::optional<std::vector<TargetData>> TargetData::Deserialize(const JSONElement& event) {
    const JSONElement list = event.getElement("targetData");
    if (!list) return std::nullopt;
    std::vector<TargetData> targets;
    int number = 0;
    for (const JSONElement item : list) {
        // One entry without a slot or a colour rejects the whole list, not just itself.
        if (!item || !item.ContainsKey("dir") || !item.ContainsKey("color")) return std::nullopt;
        const TargetData target{.m_nStart = number++,
                                .m_eDir = item.getValueInt("dir"),
                                .m_nColor = item.getValueInt("color"),
                                .m_bStar = item.getValueBool("star"),
                                .m_bTreasure = item.getValueBool("treasure"),
                                .m_bBomb = item.getValueBool("bomb")};
        // Numbers are given before this check, so a dropped entry leaves a gap: slots 0, 5, 2 give
        // targets 0 and 2.
        if (target.m_eDir >= L && target.m_eDir <= R) targets.push_back(target);
    }
    return targets;
}

}  // namespace game::BattingCenter

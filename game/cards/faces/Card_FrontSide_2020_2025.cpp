#include "game/cards/faces/Card_FrontSide_Layered.h"

/// The faces since 2020 differ in their bundles, and in the ranks that have frames of their own.
namespace game {

class Card_FrontSide_2020 : public Card_FrontSide_Layered {
    const Year& GetYear() const override {
        static const Year year{AssetBundleId::CARD_2020,
                               {{MemberParam::RARITY_RANK_GLR, "_glr"},
                                {MemberParam::RARITY_RANK_VNG, "_vng"},
                                {MemberParam::RARITY_RANK_SKW, "_skw"}}};
        return year;
    }
};
COMPONENT(Card_FrontSide_2020)

class Card_FrontSide_2021 : public Card_FrontSide_Layered {
    const Year& GetYear() const override {
        static const Year year{AssetBundleId::CARD_2021,
                               {{MemberParam::RARITY_RANK_VNG, "_vng"},
                                {MemberParam::RARITY_RANK_SKW, "_skw"},
                                {MemberParam::RARITY_RANK_PRM, "_prm"}}};
        return year;
    }
};
COMPONENT(Card_FrontSide_2021)

class Card_FrontSide_2022 : public Card_FrontSide_Layered {
    const Year& GetYear() const override {
        static const Year year{AssetBundleId::CARD_2022,
                               {{MemberParam::RARITY_RANK_SKW, "_skw"},
                                {MemberParam::RARITY_RANK_PRM, "_prm"},
                                {MemberParam::RARITY_RANK_MJS, "_mjs"}}};
        return year;
    }
};
COMPONENT(Card_FrontSide_2022)

class Card_FrontSide_2023 : public Card_FrontSide_Layered {
    const Year& GetYear() const override {
        static const Year year{AssetBundleId::CARD_2023,
                               {{MemberParam::RARITY_RANK_PRM, "_prm"},
                                {MemberParam::RARITY_RANK_MJS, "_mjs"},
                                {MemberParam::RARITY_RANK_HRC, "_hrc"}}};
        return year;
    }
};
COMPONENT(Card_FrontSide_2023)

class Card_FrontSide_2024 : public Card_FrontSide_Layered {
    const Year& GetYear() const override {
        static const Year year{AssetBundleId::CARD_2024,
                               {{MemberParam::RARITY_RANK_MJS, "_mjs"},
                                {MemberParam::RARITY_RANK_HRC, "_hrc"},
                                {MemberParam::RARITY_RANK_FAL, "_fal"}}};
        return year;
    }
};
COMPONENT(Card_FrontSide_2024)

class Card_FrontSide_2025 : public Card_FrontSide_Layered {
    const Year& GetYear() const override {
        static const Year year{AssetBundleId::CARD_2025,
                               {{MemberParam::RARITY_RANK_HRC, "_hrc"},
                                {MemberParam::RARITY_RANK_FAL, "_fal"},
                                {MemberParam::RARITY_RANK_TRI, "_tri"}}};
        return year;
    }
};
COMPONENT(Card_FrontSide_2025)

}  // namespace game

#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/dugout/data/DugoutSlots.h"

namespace game {

class JSONElement;

namespace Gacha {

// Numbers as the host sends them

/// What the back screen promises before a card shows.
ENUM(ScreenType, NONE = 0, WHITE, BLUE, RED, ELECTRIC, RAINBOW, VNG, SKW, PRM, PREMIERE = 11)
ENUM(GachaTimeScaleState, Normal = 0, FastForward, Skip)
ENUM(GachaType, BB_Gold = 0, Mate)

/// What holds for the whole draw.
struct GachaEffectOnce {
    INNER_ENUM(AuraType, NONE = 0, WHITE, BLUE, RED, RED_LARGE, RAINBOW, VNG, SKW, PRM,
               PREMIERE = 11)

    FIELDS(aura, specialGachaStart, isMate, skipFlag)

    int aura = 0;  // an AuraType: of the batter, and behind the ball
    /// From this entry on, counted from 1, nothing can be skipped. -1: there is none such.
    int specialGachaStart = -1;
    bool isMate = false;    // has a ballpark of its own
    bool skipFlag = false;  // who skipped the draw before skips this one, too

    GachaType Type() const { return isMate ? GachaType::Mate : GachaType::BB_Gold; }
};

struct GachaEffect {
    FIELDS(screen, dummyEffectGroup)

    int screen = 0;
    int dummyEffectGroup =
        0;  // other than 0: a lower card shows first, and turns into the real one
    Dugout::Chara dummyChara;

    ScreenType Screen() const { return ScreenType(screen); }
};

struct GachaItemData {
    FIELDS(id, name, desc, orderBy, gold, cnt, imgPath, imgLargePath)

    int id = 0;
    std::string name, desc, orderBy, gold;
    int cnt = 0;
    std::string imgPath, imgLargePath;  // on the image server: the thumbnail, and a whole card
};

/// One thing that was drawn: a card or an item.
struct GachaChara {
    GachaChara() = default;
    explicit GachaChara(const JSONElement& entry);

    bool IsItem() const { return itemData != nullptr; }
    bool HasDummyChara() const;

    Dugout::Chara charaData;  // null for an item
    std::shared_ptr<GachaItemData> itemData;
    GachaEffect gachaEffect;
};

/// The draw that is on show. There is one at a time.
class GachaData {
public:
    /// From the boot parameters.
    static void Deserialize(const JSONElement& param);
    static void Release();
    static bool IsLoaded() { return gachaEffectOnce != nullptr; }

    static int GetGachaCharaIndex() { return m_GachaCharaIndex; }
    static void AddGachaCharaIndex() { ++m_GachaCharaIndex; }
    static void ResetGachaCharaIndex() { m_GachaCharaIndex = 0; }
    /// Null behind the last one: clips still call while the screen fades out.
    static const GachaChara* GetCurrentGachaCharaData();
    static bool IsEndGachaCharas() { return m_GachaCharaIndex >= std::ssize(gachaCharas); }
    static bool IsLastChara() { return m_GachaCharaIndex >= std::ssize(gachaCharas) - 1; }

    /// Of the first card; 0 when there are only items.
    static int GetGachaCharaSeason();
    /// Entries behind the one at which the player skipped show their card at once.
    static bool IsSkippedRarityUpEffect();
    /// The card that the back screen announces; null for an item.
    static Dugout::Chara GetCurrentBackScreenCharaData();
    /// The mascot helps the batter; he shows on the back screen.
    static bool IsTobboAuraEffect();
    static bool IsTobboScreenEffect();
    static bool IsMate() { return gachaEffectOnce && gachaEffectOnce->isMate; }
    static bool IsSkipping() { return currentTimeScale == GachaTimeScaleState::Skip; }

    static inline std::shared_ptr<GachaEffectOnce> gachaEffectOnce;  // null: no draw is loaded
    static inline std::vector<GachaChara> gachaCharas;
    static inline GachaTimeScaleState currentTimeScale = GachaTimeScaleState::Normal;
    /// The draw before was one for mates, and ended skipped. Outlives Release.
    static inline bool isSkippedPrevMateGacha = false;
    static inline int skippedGachaCharaIndex = 0;

private:
    static inline int m_GachaCharaIndex = 0;
};

}  // namespace Gacha
}  // namespace game

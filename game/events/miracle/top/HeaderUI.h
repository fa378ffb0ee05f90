#pragma once

#include <cstdint>
#include <vector>

#include "engine/motion/ClipPlayer.h"
#include "game/pennant/PennantEventData.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game::FruitsRush {

using namespace toolkit;
using EventData = PennantEventData::EventMiracleSlot;

/// How the slot event stands: its gauge, the reels, the medals. The look tells the mode.
class HeaderUI : public Component {
public:
    /// As it was before the last match; the animations bring what is new.
    void Show(const EventData& event);
    void SetMedalNum(int64_t medalNum, Colour colour = Colour::White);

    Routine ShowGains(const EventData& event);
    /// As it is now: for who comes back, whatever was being counted when he left.
    void ShowWithGains(EventData& event);

    FIELDS(m_BG, m_MedalNum, m_MeterParent, m_DateLimit, m_Meter, m_MeterLow, m_MeterFlash,
           m_MeterValue, m_MeterBonus, m_lstMeterBonus, m_lstMeterBonusFlash, m_lstSlotItems,
           m_lstSlotBases, m_Hukidashi, m_HukidashiLabel, m_Animation)

private:
    void SetupBGImage(const EventData& event);
    void SetupMeter(const EventData& event);
    void SetupBonusMeter(int points, int type);
    void SetupSlot(const std::vector<int>& items);

    Routine ChangeGaugeAnimation(int before, int after, bool isMiracleZone, bool isGetItem);
    Routine ShowGaugeAnimation(int before, int after);
    Routine ShowGaugeAnimation_Bonus(int before);
    Routine MedalAnimation(int64_t startPoint, int64_t addPoint);
    void ShowFrashGauge(bool isTobboRush, bool isMiracleZone);

    Need<PictureView> m_BG;
    std::vector<Ref<SpriteView>> m_MedalNum;  // digits, units first
    Need<Node> m_MeterParent;
    Need<Label> m_DateLimit;
    Need<SpriteView> m_Meter, m_MeterLow, m_MeterFlash;  // the low one has what a symbol adds
    Need<Label> m_MeterValue;
    Need<Node> m_MeterBonus;  // in the zone: a part for each match that is left
    std::vector<Ref<SpriteView>> m_lstMeterBonus, m_lstMeterBonusFlash;
    std::vector<Ref<SpriteView>> m_lstSlotItems, m_lstSlotBases;
    Need<Node> m_Hukidashi;
    Need<Label> m_HukidashiLabel;
    Need<ClipPlayer> m_Animation;
};

}  // namespace game::FruitsRush

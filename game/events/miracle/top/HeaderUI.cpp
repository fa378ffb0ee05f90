/*
 * Draws the slot event's header and animates what the last match changed. Show sets everything to
 * the state before the match, then ShowGains moves the gauge and the medals to the present and
 * turns on the flashing. ShowWithGains skips the animations by clearing the gains first. Both
 * paths share PennantData::m_befoureGauge, where -1 means that no earlier gauge is waiting to be
 * animated.
 */
#include "game/events/miracle/top/HeaderUI.h"

#include <algorithm>
#include <cmath>

#include "engine/motion/Tween.h"
#include "game/events/miracle/Pictures.h"
#include "game/pennant/PennantData.h"
#include "game/pennant/events/SlotSymbols.h"

namespace game::FruitsRush {

COMPONENT(FruitsRush::HeaderUI)

namespace {

// One part of the zone's meter stands for this many gauge points.
constexpr int PointsOfMatch = 20;  // in the zone
constexpr Colour Rising{1, 0, 0, 1}, Falling{127 / 255.0f, 127 / 255.0f, 1, 1};

float Share(float points) {
    // Turns percent into a fill: 45 gives 0.45, and anything above 100 stays at 1.
    return std::min(points / 100, 1.0f);
}

}  // namespace

void HeaderUI::Show(const EventData& event) {
    SetupBGImage(event);
    m_DateLimit->SetText(event.strFinishTime);
    SetupMeter(event);
    SetupSlot(event.parameters.reels);
    const int before = event.nViewMedalNum_Before();
    // -1 stands for no earlier count, so the present one is shown.
    SetMedalNum(before == -1 ? event.nViewMedalNum() : before);
}

void HeaderUI::SetupBGImage(const EventData& event) {
    const std::string symbol = SlotSymbols::NameOf(event.parameters.bonusMode);
    // A symbol's page goes before the rush page; page_1 is left for neither.
    const std::string page = !symbol.empty() ? symbol : event.IsTobboRash() ? "2" : "1";
    Pictures::Show(*m_BG, AssetBundleId::MIRACLE_SLOT, "page_" + page);
}

void HeaderUI::SetupMeter(const EventData& event) {
    const int points = event.nCurrentGauge();
    const int bonus = std::max(event.parameters.gainedSymbolBonusPoint, 0);
    m_Hukidashi->SetActive(false);
    m_MeterFlash->Owner().SetActive(false);
    m_MeterValue->SetColour(Colour::White);
    m_MeterValue->SetText("");
    m_MeterParent->SetActive(!event.IsMiracleZone());
    m_MeterBonus->SetActive(event.IsMiracleZone());
    if (event.IsMiracleZone()) {
        // The earlier gauge keeps the part of the last match lit, so that ShowGaugeAnimation_Bonus
        // can drain it.
        const int before = PennantData::m_befoureGauge;
        return SetupBonusMeter(before >= 0 ? before : points, event.parameters.bonusMode);
    }
    for (SpriteView* meter : {m_Meter.Get(), m_MeterLow.Get(), m_MeterFlash.Get()}) {
        meter->SetSprite(event.IsTobboRash() ? "meter_star" : "meter_rush");
        // The main meter leaves out the symbol's bonus. With 60 points of which 10 are bonus, it
        // fills to 0.5 and the label says 50%, while the low meter below is set to 0.6 and shows
        // the gain ahead.
        meter->SetFill(Share(static_cast<float>(points - bonus)));
    }
    m_MeterLow->SetFill(Share(static_cast<float>(points)));
    m_MeterValue->SetText(fmt::format("{}%", points - bonus));
}

void HeaderUI::SetupBonusMeter(int points, int type) {
    for (size_t i = 0; i < m_lstMeterBonus.size(); ++i) {
        // Whole parts only: 60 points light the first three, 59 just two.
        const bool isLit = static_cast<int>(i) < points / PointsOfMatch;
        std::string sprite = "meter_" + SlotSymbols::NameOf(type);
        // From Diamond on, each part has a sprite of its own, numbered from 1.
        if (type >= SlotSymbols::Diamond) sprite += fmt::format("_{}", i + 1);
        m_lstMeterBonus[i]->Owner().SetActive(isLit);
        m_lstMeterBonus[i]->SetSprite(isLit ? sprite : "");
        m_lstMeterBonus[i]->SetFill(1);
        // The flash list is read by the same index, so it needs at least as many entries as the
        // parts.
        m_lstMeterBonusFlash[i]->SetFill(1);
        m_lstMeterBonusFlash[i]->Owner().SetActive(false);
    }
}

void HeaderUI::SetupSlot(const std::vector<int>& items) {
    for (size_t i = 0; i < m_lstSlotItems.size(); ++i) {
        SlotSymbols::ShowReel(*m_lstSlotItems[i], *m_lstSlotBases[i],
                              i < items.size() ? items[i] : 0);
    }
}

void HeaderUI::SetMedalNum(int64_t medalNum, Colour colour) {
    // The digits are peeled off from the units up: 1234 gives 4, 3, 2, 1 and then zeros for the
    // remaining places. The clamp keeps out negative numbers and those above the view's limit.
    int64_t rest = std::clamp<int64_t>(medalNum, 0, EventData::LIMIT_VIEW_MEDAL);
    for (const auto& digit : m_MedalNum) {
        digit->SetColour(colour);
        digit->SetSprite(std::to_string(rest % 10));
        rest /= 10;
    }
}

// What the last match has brought

Routine HeaderUI::ShowGains(const EventData& event) {
    // Taking the value and leaving -1 makes the gauge change play once.
    const int before = std::exchange(PennantData::m_befoureGauge, -1);
    const int after = event.nCurrentGauge();
    if (before >= 0 && before != after) {
        // Started without being awaited, so the gauge moves while the medals count up. The flash
        // below waits only for the medals.
        StartRoutine(ChangeGaugeAnimation(before, after, event.IsMiracleZone(),
                                          event.parameters.gainedReel != 0));
    }
    if (event.parameters.gainedPoint > 0) {
        co_await MedalAnimation(event.nViewMedalNum_Before(), event.parameters.gainedPoint);
    }
    ShowFrashGauge(event.IsTobboRash(), event.IsMiracleZone());
}

void HeaderUI::ShowWithGains(EventData& event) {
    // All three resets must come before Show, which would otherwise draw the earlier gauge or
    // leave out the bonus.
    PennantData::m_befoureGauge = -1;
    event.parameters.gainedPoint = event.parameters.gainedSymbolBonusPoint = 0;
    Show(event);
    ShowFrashGauge(event.IsTobboRash(), event.IsMiracleZone());
}

Routine HeaderUI::ChangeGaugeAnimation(int before, int after, bool isMiracleZone, bool isGetItem) {
    if (isMiracleZone) {
        // In the zone only the earlier gauge matters, since it tells which part to drain.
        co_await ShowGaugeAnimation_Bonus(before);
        co_return;
    }
    if (isGetItem) {
        // From 30 to 45 the bubble says +15%UP!, and it stays up until the meter has moved.
        m_HukidashiLabel->SetText(fmt::format("+{}%UP!", std::abs(after - before)));
        m_Hukidashi->SetActive(true);
        const auto grow =
            Tween::ScaleFrom(m_Hukidashi, {.x = 0, .y = 0, .z = 0}, {.seconds = 0.5f});
        co_await grow;
    }
    co_await ShowGaugeAnimation(before, after);
    m_Hukidashi->SetActive(false);
}

Routine HeaderUI::ShowGaugeAnimation(int before, int after) {
    const bool isFalling = after < before;
    const auto show = [this, isFalling](float points) {
        (isFalling ? m_MeterLow : m_Meter)->SetFill(Share(points));
        m_MeterValue->SetColour(isFalling ? Falling : Rising);
        m_MeterValue->SetText(fmt::format("{}%", static_cast<int>(points)));
    };
    const auto move =
        Tween::Value(*this, static_cast<float>(before), static_cast<float>(after), show);
    co_await move;
    m_MeterValue->SetColour(Colour::White);
    // The flash has to cover just what the main meter ends with.
    m_MeterFlash->SetFill(m_Meter->Fill());
}

/// The part of the match that is over runs out.
Routine HeaderUI::ShowGaugeAnimation_Bonus(int before) {
    // The last lit part: 60 points give index 2, the third. Below 20 points the index is negative
    // and nothing drains.
    const int last = before / PointsOfMatch - 1;
    if (last < 0 || last >= static_cast<int>(m_lstMeterBonus.size())) co_return;
    const Ref<SpriteView> part = m_lstMeterBonus[static_cast<size_t>(last)];
    const Ref<SpriteView> flash = m_lstMeterBonusFlash.at(static_cast<size_t>(last));
    const auto show = [part, flash](float share) {
        part->SetFill(share);
        flash->SetFill(share);
    };
    const auto drain = Tween::Value(*this, 1, 0, show);
    co_await drain;
    part->Owner().SetActive(false);
}

Routine HeaderUI::MedalAnimation(int64_t startPoint, int64_t addPoint) {
    const auto show = [this, startPoint, addPoint](float share) {
        // Flooring keeps whole medals on the way: 30 added to 100 shows 115 at half time.
        const double added = std::floor(static_cast<double>(addPoint) * share);
        SetMedalNum(startPoint + static_cast<int64_t>(added), Rising);
    };
    const auto count = Tween::Value(*this, 0, 1, show, {.delay = 0.5f});
    co_await count;
    // Sets the exact sum and brings back the default white.
    SetMedalNum(startPoint + addPoint);
}

void HeaderUI::ShowFrashGauge(bool isTobboRush, bool isMiracleZone) {
    if (isTobboRush) {
        m_MeterFlash->Owner().SetActive(true);
        m_Animation->Play("Flash_Normal");
    } else if (isMiracleZone) {
        for (size_t i = 0; i < m_lstMeterBonusFlash.size(); ++i) {
            // Parts that are dark or have run out must not flash, so each flash copies its part's
            // state.
            m_lstMeterBonusFlash[i]->Owner().SetActive(m_lstMeterBonus[i]->Owner().Active());
        }
        m_Animation->Play("Flash_Bornus");
    }
}

}  // namespace game::FruitsRush

#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "game/ui/UtilUIDialogBase.h"

namespace game {

ENUM(EnergyWay, NONE = -1, GREETING = 0, BRIXA_BALL, STAMINA, COST, LIGHT_CAN, CAN)

/// What the player has, and could get energy for.
struct EnergyStock {
    /// Of the player's record in an event, whose members have the server's names.
    template <class My>
    static EnergyStock Of(const My& my) {
        const EnergyStock read{.energy = my.GetEnergyCount(),
                               .balls = my.brixaBallCount,
                               .stamina = my.stamina,
                               .maxStamina = my.maxStamina,
                               .cost = my.cost,
                               .maxCost = my.maxCost,
                               .cans = my.potionCount,
                               .lightCans = my.potionLightCount};
        return read.RestedSince(my.realtimeAtDeserialize);
    }
    /// With the stamina and cost that have come back since they were read.
    EnergyStock RestedSince(int64_t readAt) const;

    bool operator==(const EnergyStock&) const = default;

    int energy = 0;       // now
    int energyThen = -1;  // in the last reply, for events that offer "all" by that; -1: as now
    int greetings = 0;    // left, or calls for help
    int balls = 0;
    int stamina = 0, maxStamina = 0;
    int cost = 0, maxCost = 0;
    int cans = 0, lightCans = 0;
};

/// In what events differ. The limits are those of most.
struct EnergyRules {
    std::string name = "エナジー";
    int most = 6;
    int half = 3;                 // what the smaller amount gives, except for balls
    bool isAllAtAnyTime = false;  // else only below half the energy, and balls from two on
    bool namesSingleBall = true;  // also on the second button, when only one fits

    // Texts of the list; {} is the number
    std::string greeting = "1回で1回復\n※本日あと[00ff00]{}回";
    std::string mark = "※";
    std::string colour = "[ffff00]";
    /// Instead of leading to the friends, a greeting gives all energy, after this question.
    std::string greetingQuestion;

    bool IsUsable(EnergyWay way, const EnergyStock& stock) const;
    std::string Info(EnergyWay way, const EnergyStock& stock) const;
    std::string Question(EnergyWay way, const EnergyStock& stock) const;
    bool IsAllUsable(EnergyWay way, const EnergyStock& stock) const;
    std::string SmallLabel(EnergyWay way) const;
    std::string AllLabel(EnergyWay way, const EnergyStock& stock) const;
    int BallsThatFit(const EnergyStock& stock) const;
};

/// The ways to recover energy. Its buttons are "GreetingButton", "BrixaBallButton",
/// "StaminaButton", "CostButton", "RecoverItemButton" and "RecoverItemLightButton"; a template may
/// leave some out:
///
///     <node copy="Energy/List" name="MyRecoverDialog">
///         <MyRecoverDialog replaces="EnergyListDialog"/>
///     </node>
class EnergyListDialog : public UtilUIDialogBase {
public:
    /// The stock is asked anew all the time: what comes back can be spent at once.
    void Show(std::function<EnergyStock()> stock, const EnergyRules& rules,
              std::function<void(EnergyWay)> callback);
    void OnFrame() override;
    void DoOpenCallback() override;
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

private:
    void ShowStock();
    void Decide(EnergyWay way);

    std::function<EnergyStock()> m_stock;
    EnergyStock m_shown;
    EnergyRules m_rules;
    bool m_isAsking = false;  // neither sliding in nor answered
};

/// Two amounts of one way; answers 1, 2 or -1. The template is like that of the list, with
/// Energy/Amount.
class EnergyAmountDialog : public UtilUIDialogBase {
public:
    void Show(EnergyWay way, const std::string& message, bool isSecondUsable,
              const std::string& label1, const std::string& label2, CloseCallback callback);
    void DoOpenCallback() override;
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;

private:
    bool m_isSecondUsable = true;
};

}  // namespace game

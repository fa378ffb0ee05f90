#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <string>

#include "game/cards/data/PlayerInfo.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// How far one of a card's reinforcements is, and what the next step costs.
struct RATrainingStep {
    FIELDS(enable, require, currentLevel, maxLevel, param1, param2, param3, limitLevel)

    bool IsMax() const { return currentLevel == maxLevel; }
    int Param(int slot) const { return slot == 1 ? param1 : slot == 2 ? param2 : param3; }

    bool enable = false;
    int require = 0;
    int currentLevel = 0, maxLevel = 0;      // steps; the maximum grows with the card's rarity
    int param1 = 0, param2 = 0, param3 = 0;  // the card's parameters after it
    int limitLevel = 0;                      // the most steps that there ever are
};

/// What can be bought for a trainable card. SP and GRADE raise one parameter, which is chosen.
ENUM(RATraining, ABILITY, SP, AWAKE, SET, GRADE)

/// Which of a card's three parameters shall grow? Buttons tell it by the digit in their names; one
/// without a digit reports -1.
class RAParameterDialog : public UtilUIDialogBase {
public:
    struct Row {
        FIELDS(sprite, label, mark, num)

        Need<SpriteView> sprite;
        Need<Label> label;
        Need<SpriteView> mark;
        Need<Label> num;
    };

    void Show(const PlayerInfo& card, const RATrainingStep& step, CloseCallback closeCallback);
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Description, m_List)

private:
    Need<Label> m_Description;
    std::array<Row, 3> m_List;
};

/// Base of the screens that sell reinforcements. It leads from a button to the request:
///
///     void OnClickMisc(const Ref<Node>& obj) override { Buy(RATraining::SP); }
///
/// Subclasses say what it costs, in which currency, what is asked, and send the request.
class RATrainingMenu : public UtilUIBase {
protected:
    struct Notice {
        std::string title, text;
    };

    /// Does nothing while another one is being bought.
    void Buy(RATraining training);

    virtual const PlayerInfo& Card() const = 0;
    /// Null: the server offers none.
    virtual const RATrainingStep* StepOf(RATraining training) const = 0;
    /// Why it can't be bought; none: it can.
    virtual std::optional<Notice> ObstacleOf(RATraining training) const = 0;
    /// What the player must confirm; none: nothing.
    virtual std::optional<Notice> QuestionOf(RATraining training) const = 0;
    /// Where the parameter is chosen.
    virtual Ref<RAParameterDialog> ChoiceOf(RATraining training) const = 0;
    /// `slot` is the chosen parameter, 1 to 3, or 0.
    virtual void Send(RATraining training, int slot) = 0;

private:
    Routine Purchase(RATraining training);

    RoutineHandle m_purchase;
};

}  // namespace game

/*
 * Holds the rules and the two dialogs with which a player picks a way to recover energy and then
 * an amount. EnergyRules turns a stock into usable states, texts and labels and changes nothing;
 * the dialogs display these and leave the choice as an int in m_nSelectNo. Both dialogs open in
 * two steps: Show fills in the contents and starts the animation, and DoOpenCallback then settles
 * which buttons work.
 */
#include "game/ui/dialogs/EnergyRecoveryDialogs.h"

#include <algorithm>
#include <utility>

#include "game/net/CommonData.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/EnergyClock.h"
#include "toolkit/Label.h"
#include "toolkit/RowList.h"
#include "toolkit/SpriteView.h"

namespace game {

COMPONENT(EnergyListDialog)
COMPONENT(EnergyAmountDialog)

namespace {

using enum EnergyWay;

// Used in both directions: ShowStock finds each way's row by its name, and OnClickMisc finds the
// way from the clicked node's name. A new way needs an entry here to be shown and to be clickable.
constexpr std::pair<EnergyWay, const char*> Buttons[] = {{GREETING, "GreetingButton"},
                                                         {BRIXA_BALL, "BrixaBallButton"},
                                                         {STAMINA, "StaminaButton"},
                                                         {COST, "CostButton"},
                                                         {LIGHT_CAN, "RecoverItemLightButton"},
                                                         {CAN, "RecoverItemButton"}};

/// Sprites of the two amounts.
std::pair<const char*, const char*> PicturesOf(EnergyWay way) {
    if (way == BRIXA_BALL) return {"one", "all1"};
    if (way == LIGHT_CAN) return {"one", "two"};
    return {"half", "all2"};
}

}  // namespace

EnergyStock EnergyStock::RestedSince(int64_t readAt) const {
    constexpr int period = CommonData::User::REFRESH_SEC;
    const auto rested = [readAt](int points, int most) {
        // The period also serves as secondsToNext, so the first point counts one whole period
        // after the reading. With 10 points read and two and a half periods gone, the result is 10
        // + 1 + 1 = 12, or the maximum if that is lower.
        return EnergyClock{points, period, readAt, period, most}.Count();
    };
    EnergyStock now = *this;
    now.stamina = rested(stamina, maxStamina);
    now.cost = rested(cost, maxCost);
    return now;
}

// Rules

bool EnergyRules::IsUsable(EnergyWay way, const EnergyStock& stock) const {
    switch (way) {
        case GREETING:
            return stock.greetings > 0;
        case BRIXA_BALL:
            return stock.balls > 0;
        case STAMINA:
            // Half the maximum is the least that pays for the smaller amount. The division drops
            // the remainder, so 12 is enough for a maximum of 25.
            return stock.stamina >= stock.maxStamina / 2;
        case COST:
            return stock.cost >= stock.maxCost / 2;
        case LIGHT_CAN:
            return stock.lightCans > 0;
        case CAN:
            return stock.cans > 0;
        case NONE:
            return false;
    }
    // Reached only with a value that is none of the enumerators, as each case above returns.
    return false;
}

std::string EnergyRules::Info(EnergyWay way, const EnergyStock& stock) const {
    switch (way) {
        case GREETING:
            // The greeting text is a field that an event can replace, so it is no compile-time
            // constant and needs fmt::runtime. Its format is checked only here, and a malformed
            // one throws.
            return fmt::format(fmt::runtime(greeting), stock.greetings);
        case BRIXA_BALL:
            return fmt::format("1個で1回復\n{}所持数：{}{}", mark, colour, stock.balls);
        case STAMINA:
            return fmt::format("スタミナ：{}{}/{}", colour, stock.stamina, stock.maxStamina);
        case COST:
            return fmt::format("コスト：{}{}/{}", colour, stock.cost, stock.maxCost);
        case LIGHT_CAN:
            return fmt::format("所持数：{}{}", colour, stock.lightCans);
        case CAN:
            return fmt::format("所持数：{}{}", colour, stock.cans);
        case NONE:
            return {};
    }
    return {};
}

std::string EnergyRules::Question(EnergyWay way, const EnergyStock& stock) const {
    switch (way) {
        case GREETING:
            // Left empty, this makes EnergyRecovery::Ask end with GREETING at once instead of
            // putting a question.
            return greetingQuestion;
        case BRIXA_BALL:
            return fmt::format("BRIXA ballで回復しますか？\n{}個所持", stock.balls);
        case STAMINA:
            return fmt::format("スタミナを消費して回復しますか？\n現在のスタミナ {}/{}",
                               stock.stamina, stock.maxStamina);
        case COST:
            return fmt::format("コストを消費して回復しますか？\n現在のコスト {}/{}", stock.cost,
                               stock.maxCost);
        case LIGHT_CAN:
            return fmt::format("回復缶Lightを消費して回復しますか？\n現在の所持数{}個",
                               stock.lightCans);
        case CAN:
            return fmt::format("回復缶を使用して{}を全回復しますか？\n現在の所持数{}個", name,
                               stock.cans);
        case NONE:
            return {};
    }
    return {};
}

// Covers the ways that have two amounts. Ask sends CAN and GREETING to a yes-or-no question
// instead, so they don't get here from it.
bool EnergyRules::IsAllUsable(EnergyWay way, const EnergyStock& stock) const {
    if (way == BRIXA_BALL) return isAllAtAnyTime || stock.balls > 1;
    // A negative energyThen means that the event goes by the present energy. With half = 3,
    // energyThen = 2 and energy = 3, the full amount can still be offered although half has come
    // back since.
    const int energy = stock.energyThen < 0 ? stock.energy : stock.energyThen;
    if (!isAllAtAnyTime && energy >= half) return false;
    if (way == LIGHT_CAN) return stock.lightCans > 1;
    // The full amount costs a full bar, where IsUsable asks for only half of one.
    return way == STAMINA ? stock.stamina >= stock.maxStamina : stock.cost >= stock.maxCost;
}

std::string EnergyRules::SmallLabel(EnergyWay way) const {
    return fmt::format("{}{}回復", name, way == BRIXA_BALL ? 1 : half);
}

std::string EnergyRules::AllLabel(EnergyWay way, const EnergyStock& stock) const {
    if (way != BRIXA_BALL) return name + "全回復";
    const int balls = BallsThatFit(stock);
    // The condition is the whole of what stands before the question mark, so the label is empty
    // only when fewer than two balls fit and namesSingleBall is off.
    return balls > 1 || namesSingleBall ? fmt::format("{}{}回復", name, balls) : "";
}

int EnergyRules::BallsThatFit(const EnergyStock& stock) const {
    // With 5 balls and energy 4 of 6 this gives 2. At full energy it is 0 or less, so Ask rules
    // that case out before it takes the count.
    return std::min(stock.balls, most - stock.energy);
}

// The list

void EnergyListDialog::Show(std::function<EnergyStock()> stock, const EnergyRules& rules,
                            std::function<void(EnergyWay)> callback) {
    // Dialogs answer with an int; Decide stores the way as one, and this turns it back.
    SetCloseCallback(
        [callback = std::move(callback)](int way) { callback(static_cast<EnergyWay>(way)); });
    m_stock = std::move(stock);
    m_rules = rules;
    // Must come before ShowStock, which would otherwise set the buttons while the list is still
    // coming in, if the flag were on.
    m_isAsking = false;
    ShowStock();
    PlayInAnimation(nullptr);
}

void EnergyListDialog::ShowStock() {
    m_shown = m_stock();
    for (const auto& [way, name] : Buttons) {
        const Ref<Node> row = Owner().FindDeep(name);
        // A template may leave out ways, so a missing row is no error.
        if (!row) continue;
        const bool isUsable = m_rules.IsUsable(way, m_shown);
        SetText(*row, "Info", m_rules.Info(way, m_shown));
        ShowEnabled(*row, isUsable);
        // The look is updated at any time, but the buttons are touched only between opening and
        // answer.
        if (m_isAsking) row->Get<Button>()->SetEnabled(isUsable);
    }
}

void EnergyListDialog::OnFrame() {
    // Compares every member of the stock, so the rows are rewritten only on a change. The flag is
    // tested first, which also keeps an empty m_stock from being called before the first Show.
    if (m_isAsking && m_stock() != m_shown) ShowStock();
}

void EnergyListDialog::DoOpenCallback() {
    UtilUIDialogBase::DoOpenCallback();
    // Set before ShowStock, which would otherwise leave the buttons as they are. The base has
    // already run, so the states set here are the last word.
    m_isAsking = true;
    ShowStock();
}

void EnergyListDialog::Decide(EnergyWay way) {
    // Stops OnFrame from enabling buttons again while the list goes out.
    m_isAsking = false;
    m_nSelectNo = static_cast<int>(way);
    PlayOutAnimation(nullptr);
}

void EnergyListDialog::OnClickMisc(const Ref<Node>& obj) {
    const auto button =
        std::ranges::find(Buttons, obj->Name(), &std::pair<EnergyWay, const char*>::second);
    if (button == std::end(Buttons)) return;
    GuiSoundHelper::PlayOKSound();
    Decide(button->first);
}

void EnergyListDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Decide(EnergyWay::NONE);
}

// The amounts

void EnergyAmountDialog::Show(EnergyWay way, const std::string& message, bool isSecondUsable,
                              const std::string& label1, const std::string& label2,
                              CloseCallback callback) {
    SetCloseCallback(std::move(callback));
    SetText(Owner(), "Text", message);
    const Ref<Node> first = Owner().FindDeep("Select1"), second = Owner().FindDeep("Select2");
    const auto [small, all] = PicturesOf(way);
    first->Find("Picture")->Get<SpriteView>()->SetSprite(small);
    second->Find("Picture")->Get<SpriteView>()->SetSprite(all);
    SetText(*first, "Label", label1);
    SetText(*second, "Label", label2);
    // Kept for DoOpenCallback, which disables the button itself once the dialog is open; the line
    // below changes only how it is shown.
    m_isSecondUsable = isSecondUsable;
    ShowEnabled(*second, isSecondUsable);
    PlayInAnimation(nullptr);
}

void EnergyAmountDialog::DoOpenCallback() {
    UtilUIDialogBase::DoOpenCallback();
    // Comes after the base's own opening step, so nothing in that step can undo it. The first
    // button needs no such check, as the list lets only usable ways through.
    if (!m_isSecondUsable) Owner().FindDeep("Select2")->Get<Button>()->SetEnabled(false);
}

void EnergyAmountDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    m_nSelectNo = nNum;
    PlayOutAnimation(nullptr);
}

void EnergyAmountDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = NONE;
    PlayOutAnimation(nullptr);
}

}  // namespace game

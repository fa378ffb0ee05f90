#pragma once

#include "game/dugout/lists/CardPage.h"

namespace game {

class ChoiceDialog;
class SellHighRarityDialog;

/// Base of lists in which the player does something with many cards at once: first he says what,
/// then he marks them, then he decides. "SelModeButton" asks him what; its dialog's answers are the
/// list's own commands, of which 1 is a sale.
class BulkPage : public CardPage {
public:
    static constexpr int COMMAND_SELL = 1;

    bool IsSelectMode() const { return m_SelectModeType > 0; }

    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS_OF(CardPage, m_NormalButtons, m_SelectButtons, m_SellHighRarityButton, m_Money,
              m_TotalSellPrice)

protected:
    // What the lists have of their own

    virtual int RareSale() const = 0;  // the command that sells rare cards
    virtual bool IsFarm() const = 0;   // its cards are not among the members
    virtual Ref<ChoiceDialog> ModeDialog() const = 0;
    virtual Ref<SellHighRarityDialog> SaleDialog() const = 0;
    virtual void ShowAll() = 0;  // the list without a selection
    /// Calls StartSelection, at once or later.
    virtual void EnterMode(int mode) = 0;
    virtual Routine Decide(int mode, CharaList cards) = 0;
    virtual void Leave() = 0;  // the player goes back
    virtual void OnSelecting(bool /*selecting*/) {}
    virtual std::string AllCount() const = 0;  // "58"
    virtual int MostShown() const { return MostMarked(); }

    void ShowCount() override;
    void OnClickButton(const std::string& name) override;

    /// As when the player comes anew.
    void ResetSelection();
    void SelectModeCallback(int mode);
    void StartSelection(const std::string& title, Marking marking, const CharaList& cards);
    void CloseSelectMode();
    int Mode() const { return m_SelectModeType; }

    // What a decision may do

    Routine Sell(CharaList cards);
    Routine SellHighRare(CharaList cards);
    Routine ConvertToGuidebook(CharaList cards);
    Routine ConvertToCoach(CharaList cards, std::string question);
    void Finish();  // its end

private:
    void EndSelection();
    void ShowSelection(bool selecting);
    Routine TellNothingToSelect();

    Need<Node> m_NormalButtons, m_SelectButtons;
    Need<Node> m_SellHighRarityButton;
    Need<Node> m_Money;  // shows with a sale
    Need<Label> m_TotalSellPrice;

    int m_SelectModeType = 0;  // a command; 0: no selection
    bool m_SellNoSelectShowed = false;
};

}  // namespace game

#pragma once

#include <memory>

#include "game/pitching/duel/PitcherCell.h"
#include "game/ui/UtilUIDialogBase.h"

namespace game {

/// The pitchers of a stage: who stands on the mound, and those who may come for him, each once. A
/// game derives from it and from the question, and says what a change does.
class PitcherChoice : public UtilUIBase {
public:
    void OnClickMisc(const Ref<Node>& obj) override;

    void ShowList();             // anew, with all pitchers
    void Enable(bool isEnable);  // the button that opens the list; never when nobody is left
    virtual void ShowChangeUI(bool isShow);
    void ChangePitcher(int number);

    FIELDS(m_PitcherList, m_BackGround, m_PitcherButton, m_CurrentPitcher, m_BaseCell, m_ScrollView)

protected:
    using PitcherList = std::vector<std::shared_ptr<PitcherParam>>;
    virtual const PitcherList& Pitchers() const = 0;  // the first one starts
    virtual void Change(int number) = 0;
    virtual void Ask(const PitcherCell& cell, int number) = 0;

    Need<Node> m_PitcherList, m_BackGround, m_PitcherButton;
    Need<PitcherCell> m_CurrentPitcher;
    Need<PitcherCell> m_BaseCell;  // copied for each
    Need<Node> m_ScrollView;

private:
    void SetPitcherStatus(int number);
    void StatusChange();

    std::vector<Ref<PitcherCell>> m_PitcherCells;  // named "1", "2" …
    bool m_IsNoPitcher = false;
    bool m_IsEnable = false;
};

/// Shows the one who was chosen, and asks.
class PitcherChoiceDialog : public UtilUIDialogBase {
public:
    void Show(const PitcherCell& playerInfo, int number);

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;
    virtual void PlayCloseSound() const;

    FIELDS_OF(UtilUIDialogBase, m_PitcherChange, m_Place)

private:
    Need<PitcherChoice> m_PitcherChange;
    Need<Node> m_Place;
    Ref<Node> m_PlayerInfo;  // a copy of his cell, there
    int m_Number = 0;
};

}  // namespace game

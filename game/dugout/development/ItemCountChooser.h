#pragma once

#include <functional>

#include "game/Game.h"
#include "toolkit/Button.h"
#include "toolkit/Label.h"

namespace game {

using namespace toolkit;

/// How many of an item the player spends. A tap on an arrow changes it by one; while he holds it,
/// it runs ever faster. A tap beside it closes it.
class ItemCountChooser : public Component {
public:
    static constexpr int ADD_CLICK = 1;

    struct Item {
        int id = 0;  // its place among the others
        int count = 0, owned = 0;
        int needed = 0;  // no more than so many are of use
    };
    /// Hears each count, also the first one, and says whether that is enough of all items.
    using ChangeCallback = std::function<bool(int nId, int count)>;
    using FinishCallback = std::function<void(int nId)>;

    void OnWake() override;
    void OnFrame() override;

    void Initialize(ChangeCallback changeCallback, FinishCallback closeCallback);
    void Show(const Item& item);
    void Reset();  // closes it without a word

    FIELDS(m_countLabel, m_UpButton, m_Downbutton, m_FinishArea)

private:
    void OnClickFinishArea();
    void CheckGuidebookNum();
    void Hurry();
    void ChangeNum();
    void UpdateLabel();

    Need<Label> m_countLabel;
    Need<Button> m_UpButton, m_Downbutton;
    Need<Button> m_FinishArea;

    Item m_item;
    bool m_bFull = false;
    int m_nAddGuideBook = 0;  // the step, 0 while no arrow is held
    double m_pressedAt = 0;
    bool bPress = false;    // held long enough to run
    int m_nCheckPress = 0;  // thirtieths of a second since then
    ChangeCallback m_OnChangeCallback;
    FinishCallback m_OnFinishCallback;
};

class GuidebookAddDialog : public ItemCountChooser {};       // of books for a grade
class SubAbiMagazineAddDialog : public ItemCountChooser {};  // of magazines for the main ability

}  // namespace game

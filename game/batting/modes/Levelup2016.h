#pragma once

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/Widget.h"

namespace game {

/// The player shares out the points of a new level between cost and stamina. What he leaves isn't
/// handed over.
class Levelup2016 : public UtilUIDialogBase {
public:
    static constexpr int StaminaLimit = 2000;

    struct Points {
        int cost = 0, stamina = 0;
    };
    using LevelUpCloseCallback = std::function<void(Points shared)>;

    struct Growth {
        bool isLevel = true;        // else a world was cleared
        int points = 0;             // to share out, with those of earlier levels
        int gained = 0;             // by this one
        int cost = 0, stamina = 0;  // so far
    };
    void Show(const Growth& growth, LevelUpCloseCallback closeCallback);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickOK(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Info, m_Point, m_Cost, m_Stamina, m_Levelup)

protected:
    void Setup(const Growth& growth, LevelUpCloseCallback closeCallback);
    void UpdateLabels();
    /// By how much stamina may still grow.
    virtual int StaminaRoom() const;
    /// Of the points that are shared out at random, so many would go to stamina.
    virtual int StaminaShare() const { return m_nPoint / 2; }
    void CloseCallback();
    void ShowPicture(const Ref<Texture>& texture);

    Need<Label> m_Info, m_Point, m_Cost, m_Stamina;
    Need<Widget> m_Levelup;  // shown for a real level, not for a cleared world
    int m_AddCost = 0, m_AddStamina = 0;
    Growth m_growth;
    int m_nPoint = 0;  // left to share out
    LevelUpCloseCallback m_LevelUpCloseCallback;
};

}  // namespace game

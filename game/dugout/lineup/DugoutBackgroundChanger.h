#pragma once

#include "game/Game.h"
#include "toolkit/PictureView.h"

namespace game {

/// The picture behind the dugout's screens.
class DugoutBackgroundChanger : public Component {
public:
    INNER_ENUM(BackgroundID, Main = 0, Field, FieldChange, Bullpen, Farm, MemberList, Grade,
               PlayerDetails, RASet, Strengthening, StrengtheningCoach, StrengtheningHeadCoach,
               StrengtheningEvolution, StrengtheningAwakening, StrengtheningSP, StrengtheningSubabi,
               FieldSOC, BullpenSOC, MemberChange)
    INNER_ENUM(DebugType, OFF = 0, ALL, SAMURAI)

    void OnDebugGui() override;

    void ChangeBackground(BackgroundID bgID);
    /// Back to the one before; called again, forth.
    void ChangePrevBackGround() { ChangeBackground(m_PrevID); }

    /// What of the team's strength developers see.
    static inline DebugType eDebugType = DebugType::OFF;

    FIELDS(m_Background)

private:
    Need<toolkit::PictureView> m_Background;
    BackgroundID m_CurrentID = BackgroundID::Main, m_PrevID = BackgroundID::Main;
    bool m_isLoaded = false;
};

}  // namespace game

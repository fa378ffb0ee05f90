#pragma once

#include <memory>
#include <string>

#include "game/cards/FrameTop_Card.h"
#include "game/playback/battle/BattingResult.h"
#include "game/playback/battle/PlayerData.h"
#include "game/ui/effects/EffectBase.h"
#include "game/ui/widgets/SequentialNumberSpriteController.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game::Playback {

/// The border of a name plate, in the colours of the player's club.
class BorderBgController : public Component {
public:
    void Setup(const PlayerData& player);

    FIELDS(m_border)

private:
    Need<toolkit::SpriteView> m_border;
};

class PlayerNamePlateController : public Component {
public:
    void Init(const PlayerData& player);

    FIELDS(m_nameTM, m_numberTM, m_positionSprite)

private:
    Need<toolkit::Label> m_nameTM, m_numberTM;
    Need<toolkit::SpriteView> m_positionSprite;
};

/// His three parameters, with their names.
class PlayerParamController : public Component {
public:
    void Setup(const PlayerData& player);

    FIELDS(m_paramNamesText, m_paramNumsText, m_paramBgCon)

private:
    Need<toolkit::Label> m_paramNamesText, m_paramNumsText;
    Need<SequentialNumberSpriteController> m_paramBgCon;
};

/// A player in a duel that an ability decides: his tween events are "Appear", "Attack" and "Blown".
class PlayerEffect : public EffectBase {
public:
    using EffectBase::Init;

    void OnWake() override;

    /// Back to its place, with that player.
    void Init(const PlayerData& player, const AbilityData& ability);
    void PlayAppear() { Play("Appear"); }
    // Half a second later
    void PlayAttack();
    void PlayBlown();

    static std::string GetSEID(const AbilityData& ability);

    FIELDS(m_nameCon, m_card, m_paramCon, m_borderBgCon, Delay)

private:
    Routine PlayLater(std::string event, std::string sound);

    float Delay = 0.5f;
    Need<PlayerNamePlateController> m_nameCon;
    Need<FrameTop_Card> m_card;
    Need<PlayerParamController> m_paramCon;
    Need<BorderBgController> m_borderBgCon;
    AbilityData m_abiData;
    Vec3 m_place{0}, m_scale{1};
};

}  // namespace game::Playback

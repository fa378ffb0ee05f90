#pragma once

#include <memory>

#include "game/playback/battle/PlayerEffect.h"
#include "game/playback/battle/VoicePlayer.h"
#include "game/ui/effects/LightningEffect.h"

namespace game::Playback {

/// Announces whose ability it is. Comes in from the side of the winner.
class AbilityNameEffect : public EffectBase {
public:
    void OnWake() override;

    void SetPlayerName(const std::string& name) { m_playerName->SetText(name); }
    void SetAbilityName(const std::string& name) { m_abilityName->SetText(name); }
    void Play(bool isWonByUs);

    FIELDS(m_playerName, m_abilityName)

private:
    Need<toolkit::Label> m_playerName, m_abilityName;
};

/// What came of the duel, with its commentary.
class AbilityResultEffect : public EffectBase {
public:
    void Init() override;

    void Play(bool isWonByUs, const BattingResult& play);
    static std::string ResultToSpriteName(CommonDef::ResultType result);

    FIELDS(m_ResultSprite, m_voicePlayer)

private:
    Need<toolkit::SpriteView> m_ResultSprite;
    Need<VoicePlayer> m_voicePlayer;
};

/// The line above the duel: inning, outs, runners.
class InningTextController : public Component {
public:
    void Init();
    static std::string SituationText(const MatchProgress& progress);

    FIELDS(m_inningText)

private:
    Need<toolkit::Label> m_inningText;
};

/// A cut-in: two players, the player's own on the left, meet in a duel that an ability decides. The
/// ends of their tween events lead from step to step.
class AbilitySmallContoller : public Component {
public:
    using Player = std::shared_ptr<const PlayerData>;

    void Init(const AbilityData& ability, const Player& left, const Player& right);
    void SetOnCompleteHandler(OnCompleteHandler handler) { m_onComplete = std::move(handler); }
    void StartPlay();

    // At the end of each step

    void OnPlayerAppearFinished();
    void OnAbilityTextFinished() { PlayDuelAnime(); }
    void OnDuelFinished();
    void OnAllComplete();

    /// Whether the player's side has won it, whoever's ability it was.
    static bool IsMyWinInAbility(const AbilityData& ability);

    FIELDS(m_leftPlayerEffect, m_rightPlayerEffect, m_abiResultEffect, m_abiNameEffect,
           m_inningTextCon, m_lightningEffect)
    METHODS(AbilitySmallContoller, OnPlayerAppearFinished, OnAbilityTextFinished, OnDuelFinished,
            OnAllComplete)

private:
    void PlayDuelAnime();

    Need<PlayerEffect> m_leftPlayerEffect, m_rightPlayerEffect;
    Need<AbilityResultEffect> m_abiResultEffect;
    Need<AbilityNameEffect> m_abiNameEffect;
    Need<InningTextController> m_inningTextCon;
    Need<LightningEffect> m_lightningEffect;
    AbilityData m_abiData;
    OnCompleteHandler m_onComplete;
};

}  // namespace game::Playback

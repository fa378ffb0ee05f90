/*
 * Fills a player's panel for a duel and plays his tween events with their sounds. Init puts the
 * panel back in place and passes the player on to the name plate, parameters, border and card. It
 * also keeps the ability, from which PlayAttack later picks the sound, so Init has to come before
 * the attack.
 */
#include "game/playback/battle/PlayerEffect.h"

#include "game/app/Baseball_System.h"
#include "game/app/Common.h"
#include "game/app/Debug.h"
#include "game/app/SoundCalls.h"
#include "game/playback/battle/AbilitySmallContoller.h"

namespace game::Playback {

COMPONENT(PlayerEffect)
COMPONENT(PlayerParamController)
COMPONENT(PlayerNamePlateController)
COMPONENT(BorderBgController)

using Baseball_System::Util;
using CommonDef::AbilityId;

namespace {

constexpr float OpenSeconds = 0.25f;
constexpr int LastBatterPosition = 10;

}  // namespace

void BorderBgController::Setup(const PlayerData& player) {
    m_border->SetSprite(fmt::format("ability_big_player_name_{:02}", player.TeamId));
}

void PlayerNamePlateController::Init(const PlayerData& player) {
    m_nameTM->SetText(player.FullName);
    m_numberTM->SetText(player.UniformNumberStr);
    m_positionSprite->SetSprite(Util::GetPositionIconName(player.Position));
    m_positionSprite->SizeToSprite();
}

void PlayerParamController::Setup(const PlayerData& player) {
    // Positions up to 10 get the batter's parameter names, those above it the pitcher's.
    m_paramNamesText->SetText(Common::Msg(player.Position <= LastBatterPosition
                                              ? MsgListEnum::PARAM_BATTER
                                              : MsgListEnum::PARAM_PITCHER));
    // One number to a line, to match a label that lists the names: 70, 65 and 80 become three
    // lines.
    m_paramNumsText->SetText(fmt::format("{}", fmt::join(player.ParamList, "\n")));
    m_paramBgCon->Init();
    m_paramBgCon->Setup(player.TeamId);
}

void PlayerEffect::OnWake() {
    EffectBase::OnWake();
    m_place = Owner().LocalPosition();
    m_scale = Owner().LocalScale();
}

// The tweens are stopped first, as one that still runs could move the panel away again after the
// reset. Place and scale are those kept by OnWake.
void PlayerEffect::Init(const PlayerData& player, const AbilityData& ability) {
    Tween::Stop(*this);
    Owner().SetLocalPosition(m_place);
    Owner().SetLocalScale(m_scale);
    Owner().SetLocalEuler(Vec3(0));
    m_abiData = ability;
    m_paramCon->Setup(player);
    m_nameCon->Init(player);
    m_borderBgCon->Setup(player);
    m_card->reset();
    m_card->doOpen(OpenSeconds, Util::GetThumbnailUrl(player), nullptr);
}

void PlayerEffect::PlayAttack() {
    StartRoutine(PlayLater("Attack", GetSEID(m_abiData)));
}

void PlayerEffect::PlayBlown() {
    StartRoutine(PlayLater("Blown", ""));
}

// Takes its strings by value: the routine goes on after the caller has returned, so references
// could dangle. Event and sound start together once the delay is over.
Routine PlayerEffect::PlayLater(std::string event, std::string sound) {
    co_await Seconds(Delay);
    Play(event);
    if (!sound.empty()) SoundCalls::RestartSE(sound);
}

// An ability that isn't a win for the player's side gets the same sound whatever its Id; the Id
// counts only for a win.
std::string PlayerEffect::GetSEID(const AbilityData& ability) {
    if (!AbilitySmallContoller::IsMyWinInAbility(ability)) return "39";
    switch (ability.Id) {
        case AbilityId::Runner:
            return "22";
        case AbilityId::Lucky7:
        case AbilityId::Batter1:
        case AbilityId::Batter2:
        case AbilityId::Batter3:
            return "33";
        default:
            return "44";
    }
}

}  // namespace game::Playback

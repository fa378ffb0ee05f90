/*
 * Runs a batting round of a single ball against a field of targets, dressed for one of three
 * seasons. GameStart applies the season's row from a fixed table, gives the targets their pictures
 * and starts the load; the scene's callbacks then lead through the fade and an opening animation
 * to the pitch. The type of ball is drawn when pitching begins and kept, because the speed set
 * just before release depends on it. Points come from the batting result and from the target
 * struck, and both go into the one total that Clear returns.
 */
#include "game/events/boardgame/batting/Sugoroku_BonnoBattingScene.h"

#include <array>

#include "engine/data/Random.h"
#include "engine/physics/Collider.h"
#include "game/app/SoundCalls.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(Sugoroku_BattingKadomatsu)
COMPONENT(Sugoroku_BonnoBattingScene)

using Sugoroku::BonnoTargetType;

// The half turn must follow LookAt, which aims afresh on each frame; in the other order the aim
// would undo it.
void Sugoroku_BattingKadomatsu::OnFrame() {
    Owner().LookAt(m_BattingCamera->Position());
    Owner().Turn({0, 180, 0});
}

/// What changes with the time of the year.
struct Sugoroku_BonnoBattingScene::Season {
    BonnoTargetType type;
    const char* sky;
    bool isNight;
    Colour light;
    const char* music;
    const char* hit;  // the sound of a target
    const char* specialHit;
};

// The table is static, so the returned pointer stays valid. A type without a row gives null, which
// callers must check unless they have just tested for a type that has one.
const Sugoroku_BonnoBattingScene::Season* Sugoroku_BonnoBattingScene::NowSeason() const {
    static constexpr std::array seasons{
        Season{BonnoTargetType::BONNO,
               "NightSunnyBonno",
               true,
               {0.9098039f, 0.46666667f, 0.22352941f, 1},
               "",
               "HitTarget_Bonno",
               "HitTarget_Bonno5"},
        Season{BonnoTargetType::SUMMER, "DaySunny2", false, Colour::White, "summer_env",
               "pitching_se_01", "Rocket"},
        Season{BonnoTargetType::GOLDEN_WEEK,
               "DaySunnyGW",
               false,
               {1, 0.93333334f, 0.93333334f, 1},
               "sp_batting2015",
               "HitTarget",
               "HitTarget"}};
    for (const Season& season : seasons) {
        if (Is(season.type)) return &season;
    }
    return nullptr;
}

// The start

bool Sugoroku_BonnoBattingScene::GameStart() {
    m_Music = "";
    if (const Season* season = NowSeason()) SetupSeason(*season);
    for (const auto& target : m_Field->Targets()) {
        // The cast is unchecked, so each target of this field has to be a Sugoroku_Target.
        static_cast<Sugoroku_Target&>(*target).SetupBonno(m_BattingData.GetTargetType());
    }
    AddPitchTypes();
    HearGame();
    m_BattingManager->LoadSugorokuBonno(m_BattingData.cBatterParam,
                                        Bind(this, &Sugoroku_BonnoBattingScene::LoadedCallBack),
                                        m_BonnoBattingMachineModel);
    return true;
}

void Sugoroku_BonnoBattingScene::SetupSeason(const Season& season) {
    m_Music = season.music;
    m_Kadomatsu->SetActive(season.type == BonnoTargetType::BONNO);
    m_MushitoriAmi->SetActive(season.type == BonnoTargetType::SUMMER);
    m_BonnoUI->Setup(season.type);
    m_LightController->Init();
    if (season.isNight) {
        m_LightController->NightGameSetting();
    } else {
        m_LightController->DayGameSetting(true);
        m_SkyTween->Forward();
    }
    if (season.type == BonnoTargetType::GOLDEN_WEEK) {
        constexpr float hazy = 0.3137255f;
        // Scales the alpha that a disc already has, so this may run only once per scene: a disc at
        // 1 goes to about 0.31, and a second run would take it to about 0.1.
        for (const auto& disc : m_SunFlare) disc->form.colour.a *= hazy;
    }
    // Comes after the day or night setting, so that the season's own colour has the last word.
    m_LightController->SetLightColor(season.light);
    m_Light->castsShadow = season.type == BonnoTargetType::SUMMER && Light::CanCastShadows();
    if (m_Light->castsShadow) {
        // The shadow quality is shared by the whole program, so the old value is kept for
        // onLeaveScene. The optional stays empty if nothing was changed.
        m_TempShadowQuality = std::exchange(Light::shadowQuality, ShadowQuality::Hard);
    }
    if (const auto& bundles = AssetBundleManager::order()) {
        m_GlobeController->SetTexture(bundles->Load<Texture>(AssetBundleId::SUGOROKU, season.sky));
    }
}

void Sugoroku_BonnoBattingScene::AddPitchTypes() {
    using enum EPITCHTYPE;
    // The palmball is added without a draw, so there is a pitch even if all five draws below fail.
    m_BattingManager->AddPitchType(PALMBALL);
    for (const EPITCHTYPE type : {SLIDER, CURVE, FORK, SINKER, SHOOT}) {
        if (Random::Range(0, 2) == 0) m_BattingManager->AddPitchType(type);
    }
}

void Sugoroku_BonnoBattingScene::onLeaveScene() {
    if (m_TempShadowQuality) Light::shadowQuality = *m_TempShadowQuality;
    Sugoroku_BattingSceneBase::onLeaveScene();
}

void Sugoroku_BonnoBattingScene::LoadedCallBack() {
    m_ThrowBallUI->InitPosition();
    AtBatScene::LoadedCallBack();
}

void Sugoroku_BonnoBattingScene::FadeEndCallback() {
    constexpr Colour dusk{1, 0.5f, 0, 1};
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::PLAYBALL);
    if (Is(BonnoTargetType::BONNO)) {
        m_LightController->SetChallengeMode(true);
        m_LightController->ChangeLightMode(dusk);
    }
    // Pitching is allowed only from the animation's callback, so no ball comes while it plays.
    m_BonnoUI->StartAnimation(Bind(this, [this] { AllowPitching(); }));
}

// The one ball

void Sugoroku_BonnoBattingScene::BeginPitchingCallback() {
    m_eBallType = m_BattingData.GetBallType_Random();
    if (m_eBallType != ETHROW_BALL_TYPE::NORMAL) {
        m_ThrowBallUI->PlayBallAnimation(m_eBallType, true);
    }
    m_Field->OpenPitch();
    // Targets count from 1 here, as specialTargetDir does: with three targets and a value of 2,
    // only the second is raised as special.
    for (int i = 1; i <= static_cast<int>(m_Field->Targets().size()); ++i) {
        m_Field->Raise(i, i == m_BattingData.specialTargetDir);
    }
}

void Sugoroku_BonnoBattingScene::PreBallReleaseCallback() {
    const Sugoroku::GameInfo& game = m_BattingData.gameInfo;
    SetClampedSpeed(WishSpecialBall(m_eBallType, {game.baseSpeedMin, game.baseSpeedMax}));
}

void Sugoroku_BonnoBattingScene::BattingResultCallback(EBATTING_RESULT eResult,
                                                       EBATTING_RESULT_DIRECTION eDir, bool) {
    using enum EBATTING_RESULT;
    if (m_isOver) return;
    NoteResult(eResult);
    m_BattingManager->SetStopPitching(true);
    if (Is(BonnoTargetType::BONNO)) {
        m_LightController->SetChallengeMode(false);
        // NowSeason can't be null here, since BONNO has a row in the table. This takes back the
        // dusk set in FadeEndCallback.
        m_LightController->SetLightColor(NowSeason()->light);
    }
    m_Field->WaitForBall();
    // The comparison relies on the order of the enum: every result up to SINGLE_HIT scores one
    // point, and so does a foul, which is named apart.
    if (eResult <= SINGLE_HIT || eResult == FOUL) ++m_cResult.m_nTotalScore;
    if (BattingManager::IsHR(eResult)) m_Field->LeadBall(eDir);
    // After these three the pitch closes at once; after other results it stays open for the ball
    // in flight.
    if (eResult == FOUL || eResult == WHIFF || eResult == STRIKE) m_Field->ClosePitch();
}

// What comes of it

void Sugoroku_BonnoBattingScene::FinishPitch(const Ref<BattingTarget>& target, Vec3 point) {
    // Without a target there are no further points, but the game ends all the same.
    if (target) HitTarget(target, point);
    EndGame(Sugoroku::EndState::None);
}

void Sugoroku_BonnoBattingScene::HitTarget(const Ref<BattingTarget>& target, Vec3 point) {
    const bool isSpecial = static_cast<const Sugoroku_Target&>(*target).IsSpecialTarget();
    // Adds to the point for the batting result: a single that strikes the special target makes 1 +
    // 2 = 3.
    m_cResult.m_nTotalScore += isSpecial ? 2 : 1;
    if (Is(BonnoTargetType::SUMMER)) Burst(m_Field->NumberOf(target), isSpecial);
    TargetField::PlayEffect(Is(BonnoTargetType::GOLDEN_WEEK) ? m_ParticleKamifubuki : m_Effect,
                            point);
    if (const Season* season = NowSeason()) {
        SoundCalls::PlaySE(isSpecial ? season->specialHit : season->hit, 1);
    }
}

/// The ball flies on through the targets before it.
void Sugoroku_BonnoBattingScene::Burst(int number, bool isSpecial) {
    // The number counts from 1, so the loop takes in the struck target as well. For number 2 the
    // colliders at indexes 0 and 1 go off, and the melon at index 1 is shown.
    for (int i = 0; i < number; ++i) {
        const Node& reached = m_Field->Targets()[i]->Owner();
        if (const auto collider = reached.GetBelow<Collider>(Include::Inactive)) {
            collider->SetEnabled(false);
        }
    }
    m_BreakableTargets.at(number - 1)->Show(isSpecial);
}

}  // namespace game

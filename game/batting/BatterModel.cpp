/*
 * Builds the batter's figure from his record, dresses it in team and skin pictures, and drives its
 * animator. InitParam makes a new figure only when the model differs or it is forced to; FindParts
 * then collects the nodes that the bats, helmets, trail and shadow work on. The stance is not
 * stored here but read from the controller's record, so that record must be in place before
 * InitParam runs. SetAnimState passes the controller's states to the animator, and for a swing it
 * also starts the timer that calls the controller back when bat and ball should meet.
 */
#include "game/batting/BatterModel.h"

#include "engine/core/SceneFile.h"
#include "engine/data/Random.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/physics/MeshCollider.h"
#include "engine/physics/RigidBody.h"
#include "game/app/App.h"
#include "game/app/Common.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/batting/PitcherController.h"
#include "game/play/BattingScenes.h"
#include "game/play/players/BlobShadow.h"
#include "game/play/players/Figure.h"
#include "game/play/players/TeamPictures.h"

namespace game {

COMPONENT(BatterModel)

namespace {

constexpr const char* ControllerFolder = "Prefabs/Batter/Controller/SpecialBatting/";

std::string SpecialController() {
    return Common::PrefabPath(PrefabPathListEnum::SPECIAL_BATTING_BATTER_CONTROLLER,
                              GameResolutionType::HIGH);
}

}  // namespace

bool BatterModel::IsNormalBatting() {
    return BattingScenes::Is({SceneType::BATTING_2016});
}

bool BatterModel::IsFastSwing() {
    return BattingScenes::Is(
        {SceneType::SpecialBatting, SceneType::SpecialBatting_2015, SceneType::EventHomerun,
         SceneType::HOMERUNDERBY_BATTING_2015, SceneType::BRIXAROYALE_BATTING_2015,
         SceneType::EventSpecialBatting, SceneType::EventRaidBatting,
         SceneType::EventRaidBatting_2015, SceneType::BATTING_COMBO_2016,
         SceneType::BATTING_BOSS_2016, SceneType::BATTING_TARGET_2016,
         SceneType::BATTING_MISSION_2016, SceneType::BATTINGCENTER_BATTING_2016,
         SceneType::MIRACLEHOMERUN_BATTING_2016, SceneType::MIRACLESLOT_BATTING});
}

// The controller's flag is enough on its own; without a controller the scene alone decides.
bool BatterModel::IsSpecialBatting() {
    const auto& controller = BattingController::I();
    return (controller && controller->WithoutHomerunEffect) || IsFastSwing();
}

// False until Init has set the controller, so a figure without one is treated as in ordinary
// batting.
bool BatterModel::PlaysDuel() const {
    return m_Controller && m_Controller->GameController()->m_PlayMode == PLAY_MODE::pitching;
}

// Read anew at each call, so a changed record takes effect at once on bats, helmets and animation
// layer. Without a controller or a record the batter counts as right-handed.
BatterModel::BatterType BatterModel::Stance() const {
    const auto* param = m_Controller ? m_Controller->BatterParam.get() : nullptr;
    return param ? param->Type() : BatterType::RIGHT_HAND;
}

void BatterModel::OnFrame() {
    if (m_Animator && BattingScenes::IsPitching()) ChangeHandsOnSwingOut();
}

void BatterModel::OnLate() {
    PlaceShadow();
}

void BatterModel::PlaceShadow() {
    BlobShadow::Follow(m_ShadowSimple, m_ShadowOrigin);
}

// Who bats

void BatterModel::Init(BatterController& controller) {
    m_Controller = &controller;
    // Only the 250 ms of the swing are read in this code. SwingTime uses the same number for a
    // motion that has no entry.
    m_MotionTimeDict[BatterParam::MotionType::MOTION_TYPE_A] = {5000, 250};
    m_SwingEffectPrefab = Template::Load("Prefabs/BattingEffect/SwingEffect");
    Owner().SetActive(false);
}

// A batter with the same model keeps the figure and its animator controller, but hands, bats,
// position, layer and pictures are still set for him, since they may differ from those of the
// batter before.
void BatterModel::InitParam(const BatterParam& param, bool isForce) {
    if (isForce || NeedsFigure(param)) {
        // This has to come before BuildFigure: afterwards the members point to the new figure's
        // parts, and the old materials could no longer be reached through them.
        RemoveMaterial();
        BuildFigure(param);
        // Taken before any replacement below, so it stays the controller that the figure was built
        // with.
        m_OriginalRuntimeAnimatorController = m_Animator->Controller();
        if (IsSpecialBatting()) {
            ReplaceController(SpecialController());
        } else if (BattingScenes::Is({SceneType::Batting_2015_ComboRush,
                                      SceneType::Batting_2015_OzyamaBatting,
                                      SceneType::Batting_2015_NormaBatting})) {
            ReplaceController(std::string(ControllerFolder) + "BatterControllerSP2015");
        }
        // Checked last, so in a pitching scene this controller wins over one chosen above.
        if (BattingScenes::IsPitching()) {
            ReplaceController(std::string(ControllerFolder) + "BatterControllerForPitching");
        }
        FindNumberTexture();
    }
    isChangeBatFirst = isChangeBatSecond = false;
    // In the duel both whole bats stay hidden. SetBreakBat reads which bat shows and then puts the
    // breakable one in the batter's hand, so it must follow this call.
    ShowHand(IsRight(), !PlaysDuel());
    SetBreakBat();
    Owner().SetLocalPosition(Vec3(0));
    Owner().SetLocalRotation(Quat(1, 0, 0, 0));
    InitAnimationLayer();
    m_Animator->SetFloat("MotionType", static_cast<float>(param.Motion()));
    LoadTexture(param.TeamId(), param.Race());
}

// Shows the right-handed helmet and bat whatever the record says, and prepares neither a breakable
// bat nor the motion type, which only an at-bat needs.
void BatterModel::InitParam_Map(const BatterParam& param) {
    if (NeedsFigure(param)) {
        BuildFigure(param);
        if (BattingScenes::Is(
                {SceneType::SpecialBatting, SceneType::SpecialBatting_2015, SceneType::EventHomerun,
                 SceneType::EventSpecialBatting, SceneType::EventRaidBatting,
                 SceneType::EventRaidBatting_2015, SceneType::HOMERUNDERBY_BATTING_2015,
                 SceneType::BRIXAROYALE_BATTING_2015, SceneType::BATTINGCENTER_BATTING_2016})) {
            ReplaceController(SpecialController());
        }
        FindNumberTexture();
    }
    ShowHand(true, true);
    Owner().SetLocalPosition(Vec3(0));
    Owner().SetLocalRotation(Quat(1, 0, 0, 0));
    LoadTexture(param.TeamId(), param.Race());
}

// The figure

bool BatterModel::NeedsFigure(const BatterParam& param) const {
    return !m_Model || m_Model->Name() != ToText(param.Model());
}

void BatterModel::BuildFigure(const BatterParam& param) {
    const std::string path = Common::PrefabPath(PrefabPathListEnum::BATTER_MODEL,
                                                GameResolutionType::HIGH, ToText(param.Model()));
    ReplaceFigure(m_Model, path, ToText(param.Model()), Owner());
    FindParts();
}

void BatterModel::FindParts() {
    m_MainSurface = m_Model->Find("B_body");
    m_Wristband = m_Model->Find("B_hand_parts/B_hnd_Wristband");
    m_SkinSurface = {m_MainSurface, m_Model->Find("B_hand_parts/B_hnd_default")};
    // The bare hand starts hidden, but LoadTexture colours it along with the body.
    m_SkinSurface[1]->SetActive(false);
    m_ShadowSimple = Owner().Find("SimpleShadow");
    m_ShadowOrigin = m_Model->Find("Character1_Reference/Character1_Hips");
    // The two empty members are the breakable bat and the ball. Clearing the first drops the
    // reference to the old figure's copy, so SetBreakBat starts afresh; the ball is looked up on
    // the bat below.
    m_Right = {m_Model->Find("B_head_parts/B_head_met_R"),
               m_ShadowOrigin->FindDeep("B_bat_Rswing"),
               {},
               {}};
    m_Left = {m_Model->Find("B_head_parts/B_head_met_L"),
              m_ShadowOrigin->FindDeep("B_bat_Lswing"),
              {},
              {}};
    for (Hand* hand : {&m_Right, &m_Left}) hand->ball = hand->bat->Find("Ball");
    m_SwingEffect = nullptr;  // it went with the old figure
    m_Animator = m_Model->GetBelow<engine::Animator>(Include::Inactive);
}

// A path that yields no controller leaves the present one in place.
void BatterModel::ReplaceController(const std::string& path) {
    const auto replacement = Resources::Load<AnimatorController>(path);
    if (replacement && replacement != m_Animator->Controller()) {
        m_Animator->SetController(replacement);
    }
}

// Looks for a number material whose main picture is a render texture. If none has one, the member
// stays null and isBackNumCreated() is false; if several do, the last counts.
void BatterModel::FindNumberTexture() {
    m_BackNumRenderTex = nullptr;
    for (const Ref<Material>& material : m_MainSurface->Get<Renderer>()->SharedMaterials()) {
        if (!material || material->Name().find("B_mat_num") == std::string::npos) continue;
        if (auto* texture = dynamic_cast<RenderTexture*>(material->mainTexture.Get())) {
            m_BackNumRenderTex = texture;
        }
    }
}

// The helmet follows `right` alone. ShowHand(true, false) gives a right-handed helmet and no whole
// bat in either hand.
void BatterModel::ShowHand(bool right, bool withBat) {
    m_Right.helmet->SetActive(right);
    m_Left.helmet->SetActive(!right);
    m_Right.bat->SetActive(right && withBat);
    m_Left.bat->SetActive(!right && withBat);
}

void BatterModel::LoadTexture(int64_t teamId, BatterParam::RaceType race) {
    TeamPictures::ShowUniform(m_MainSurface, "B_mat_uniform", teamId);
    TeamPictures::ShowHelmet(m_Right.helmet, teamId);
    TeamPictures::ShowHelmet(m_Left.helmet, teamId);
    TeamPictures::ShowWristband(m_Wristband, teamId);
    for (const auto& skin : m_SkinSurface) {
        TeamPictures::ShowSkin(skin, "B_mat_skin", ToText(race));
    }
}

void BatterModel::RemoveMaterial() {
    if (!m_Model) return;
    for (const auto& part : {m_MainSurface, m_Right.helmet, m_Left.helmet, m_Wristband,
                             m_SkinSurface[0], m_SkinSurface[1]}) {
        TeamPictures::Release(part);
    }
}

// Bats

void BatterModel::SetBreakBat() {
    for (Hand* hand : {&m_Right, &m_Left}) {
        if (hand->breakingBat) World::Destroy(hand->breakingBat);
        Node& palm = *hand->bat->Parent();
        hand->breakingBat = &World::Copy(palm.Find("B_bat_Break"), &palm);
        hand->breakingBat->SetLocalRotation(Quat(1, 0, 0, 0));
        hand->breakingBat->SetActive(false);
    }
    // Where the whole bat shows already, a second one would only flicker through it.
    OwnHand().breakingBat->SetActive(!OwnHand().bat->Active());
}

void BatterModel::BreakBat() {
    constexpr float SolidAfter = 200, Lifetime = 2500;  // ms
    const Ref<Node> piece = OwnHand().breakingBat->Find("B_bat_Break2");
    if (!piece) return;  // it is broken already
    // Let go of the hand first, so that the piece flies by its own velocity and isn't carried
    // along by the swinging arm.
    piece->SetParent(nullptr);
    auto& body = piece->Add<RigidBody>();
    const float x = Random::Range(-1.0f, 1.0f), y = Random::Range(1.0f, 1.5f);
    body.SetVelocity({x, y, Random::Range(5.0f, 10.0f)});
    // The collider comes 200 ms late, when the piece has already moved away from where it broke
    // off.
    App::SetTimeout(Bind(piece.Get(), [piece] { piece->Add<MeshCollider>().SetConvex(true); }),
                    SolidAfter);
    // Destroy counts in seconds here, unlike the timeout above: 2500 ms become 2.5.
    World::Destroy(piece, Lifetime / 1000);
}

// Puts the whole bat in place of the breakable one, because ChangeBat can pass only whole bats
// from hand to hand.
void BatterModel::SwingOut() {
    ChangeBat(true);
    m_Right.breakingBat->SetActive(false);
    m_Left.breakingBat->SetActive(false);
}

// Comparing stance and flag covers four cases in two lines. For a left-handed batter, `orig` true
// gives false == true for the right bat and false != true for the left one, so the left one shows.
void BatterModel::ChangeBat(bool orig) {
    m_Right.bat->SetActive(IsRight() == orig);
    m_Left.bat->SetActive(IsRight() != orig);
}

void BatterModel::ChangeHandsOnSwingOut() {
    constexpr float ToOtherHand = 0.135f, Back = 0.445f;  // parts of the clip
    const auto state = m_Animator->State();
    if (!state.Is("RightHandLayer.SwingOut")) return;
    // The flags let each change happen once until InitParam clears them. If a slow frame lands at
    // 0.5 with neither done, the bat goes to the other hand now and comes back in the next frame,
    // so the order holds.
    if (state.time >= ToOtherHand && !isChangeBatFirst) {
        isChangeBatFirst = true;
        ChangeBat(false);
    } else if (state.time >= Back && !isChangeBatSecond) {
        isChangeBatSecond = true;
        ChangeBat(true);
    }
}

void BatterModel::EnableSwingEffect(bool enable) {
    if (!enable) {
        // Without a bat it grows no more, and what has been swept fades.
        if (m_SwingEffect) m_SwingEffect->base = m_SwingEffect->tip = nullptr;
        return;
    }
    // The trail follows the bat that is visible, and the right one if neither is.
    const Ref<Node>& bat = m_Left.bat->Active() ? m_Left.bat : m_Right.bat;
    if (!m_SwingEffect) {
        if (!m_SwingEffectPrefab) return;
        m_SwingEffect = World::Copy(m_SwingEffectPrefab, m_Model.Get()).Get<SwingTrail>();
        m_SwingEffect->Owner().SetLayerBelow(Owner().Layer());
    }
    // Cleared before the new ends are set, or the old sweep would still be there when the new one
    // begins.
    m_SwingEffect->Clear();
    m_SwingEffect->base = bat->Find("Base");
    m_SwingEffect->tip = bat->Find("Tip");
}

Vec3 BatterModel::BallPosition() const {
    return (IsRight() ? m_Right : m_Left).ball->Position();
}

// Animations

void BatterModel::InitAnimationLayer() {
    if (m_Animator) m_Animator->SetLayerWeight(1, IsRight() ? 0 : 1);
}

void BatterModel::ResetState(bool isReset) {
    if (!m_Animator || !m_Controller || !m_Controller->BatterParam) return;
    InitAnimationLayer();
    m_Animator->SetBool("ResetState", isReset);
}

// The animator's speed shortens the wait along with the clip: 250 ms at speed 2 give 125 ms.
// Controller and animator must exist by now.
float BatterModel::SwingTime() const {
    const auto* param = m_Controller->BatterParam.get();
    const auto found = m_MotionTimeDict.find(param ? param->Motion() : BatterParam::MotionType{});
    const float swing = found == m_MotionTimeDict.end() ? 250 : found->second.Swing;
    return swing / m_Animator->speed;
}

void BatterModel::SetAnimState(BatterState state) {
    switch (state) {
        case BatterState::IDLE:
            // Set by SWING and cleared only here, so the flag stays true through the
            // follow-through until the batter is idle again.
            IsSwinging = false;
            break;
        case BatterState::STEPIN:
            // In the duel the game goes on without waiting for the step-in; otherwise the routine
            // waits for the animation to report its end.
            if (PlaysDuel()) {
                m_Controller->ChangeState(BattingState::Playing);
            } else {
                StartRoutine(WaitForStepIn());
            }
            break;
        case BatterState::SWING: {
            IsSwinging = true;
            const auto& pitcher = m_Controller->GameController()->PitcherController;
            Vec2 course(0);
            // An impact position of exactly zero counts as none, and the swing then goes to the
            // point (0, 0).
            if (pitcher->ImpactPos != Vec3(0)) {
                course = PlaysDuel() ? Vec2(pitcher->ImpactPos) : pitcher->GetPitchCourse();
                if (PlaysDuel() && !IsRight()) course.x = -course.x;  // inside is on his side
            }
            m_Animator->SetFloat("BallSide", course.x);
            m_Animator->SetFloat("BallHeight", course.y);
            // This timer joins picture and game: the hit is judged when it fires, not when the
            // clip says so. It starts in the same call that sets the animator's state below, so
            // both run from the same moment.
            App::SetTimeout(Bind(m_Controller.Get(), &BatterController::OnBattingEvent),
                            SwingTime());
            SoundCalls::RestartSE("34");
            break;
        }
        default:
            break;
    }
    InitAnimationLayer();
    if (m_Animator) m_Animator->SetInt("BatterState", static_cast<int>(state));
}

Routine BatterModel::WaitForStepIn() {
    while (m_Animator->GetFloat("Progress") < 1) co_await NextFrame();
    m_Controller->OnStepInEvent();
}

// The shadow

void BatterModel::ShowShadow() {
    if (!m_ShadowSimple || !Resolution::isEnableBatterShadow()) return;
    m_ShadowSimple->SetActive(true);
    // Placed at once, so that it doesn't appear for a moment where it lay when it was hidden.
    PlaceShadow();
}

void BatterModel::HideShadow() {
    if (m_ShadowSimple) m_ShadowSimple->SetActive(false);
}

}  // namespace game

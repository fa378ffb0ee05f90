/*
 * Builds and dresses a human pitcher from his record and gives the throw its place and timing.
 * InitParam stores hand and motion, replaces the figure if needed, then sets the animation layer,
 * textures and release time. BuildFigure loads the prefab, FindParts collects its nodes and
 * ChooseController picks the animations for the scene. The base class then plays the states and
 * runs the timers with the values left here. The release point comes from constants, not from the
 * figure's hand, so a new animation doesn't move it.
 */
#include "game/batting/PitcherModel.h"

#include "engine/core/SceneFile.h"
#include "engine/graphics/Renderer.h"
#include "game/app/App.h"
#include "game/app/Common.h"
#include "game/app/SceneType.h"
#include "game/batting/BattingController.h"
#include "game/batting/PitchingCalls.h"
#include "game/play/BattingScenes.h"
#include "game/play/players/Figure.h"
#include "game/play/players/TeamPictures.h"

namespace game {

COMPONENT(PitcherModel)

namespace {

// Where the ball leaves a right hand, in the world. Left hands mirror x.
constexpr Vec3 RELEASE_POS_RIGHT_OVER(-0.52f, 1.93f, 16.88f);
constexpr Vec3 RELEASE_POS_RIGHT_SIDE(-0.76f, 1.7f, 17.07f);
constexpr Vec3 RELEASE_POS_RIGHT_UNDER(-0.97f, 0.68f, 17.22f);

// Used at bat when the player pitches, unless the scene is one of the quick ones.
constexpr const char* PitchingController =
    "Prefabs/Batter/Controller/SpecialBatting/PitcherControllerForPitching";

bool IsQuickScene() {
    return BattingScenes::Is(
        {SceneType::SpecialBatting, SceneType::SpecialBatting_2015, SceneType::EventHomerun,
         SceneType::EventSpecialBatting, SceneType::EventRaidBatting,
         SceneType::Batting_2015_ComboRush, SceneType::Batting_2015_OzyamaBatting,
         SceneType::Batting_2015_NormaBatting, SceneType::EventRaidBatting_2015,
         SceneType::HOMERUNDERBY_BATTING_2015, SceneType::BRIXAROYALE_BATTING_2015,
         SceneType::BATTINGCENTER_BATTING_2016});
}

Ref<AnimatorController> QuickController() {
    return Resources::Load<AnimatorController>(Common::PrefabPath(
        PrefabPathListEnum::SPECIAL_BATTING_PITCHER_CONTROLLER, GameResolutionType::HIGH));
}

}  // namespace

// The three motions share one timing for now, the same that InitParam falls back on for a motion
// missing from the map.
void PitcherModel::OnWake() {
    for (const auto type : {MotionType::MOTION_TYPE_OVER, MotionType::MOTION_TYPE_SIDE,
                            MotionType::MOTION_TYPE_UNDER}) {
        m_MotionTimeDict[type] = OVER_THROW_MOTION_TIME;
    }
    m_ShadowTrans = Owner().Find("SimpleShadow");
}

void PitcherModel::InitParam(const PitcherParam& param, bool isChange) {
    // Hand and motion come before the figure, because FindParts chooses the glove and the ball by
    // m_bRightHand. The motion is kept twice: the base class animates by m_MotionType, and
    // GetBallReleasePoint reads m_eMotionType.
    m_bRightHand = param.Type() == PitcherParam::PitcherType::RIGHT_HAND;
    m_eMotionType = m_MotionType = param.Motion();
    if (isChange || NeedsFigure(param)) BuildFigure(param, Scene::AtBat);
    Owner().SetLocalPosition({0, 0, PITCHERPOS_Z});
    // Turned half round to face the plate, which lies towards smaller z.
    Owner().SetLocalEuler({0, 180, 0});
    InitAnimationLayer();
    m_Animator->SetFloat("MotionType", static_cast<float>(m_eMotionType));
    LoadTexture(param.Team(), param.Race());
    const auto time = m_MotionTimeDict.find(m_eMotionType);
    m_MotionTime = time == m_MotionTimeDict.end() ? OVER_THROW_MOTION_TIME : time->second;
    // Replaces a start callback set earlier. Without a batting controller the earlier one stays.
    if (const auto& controller = BattingController::I()) {
        SetStartPitchingCallback(Bind(controller.Get(), &BattingController::OnReadyPitching));
    }
    ChangeNumberMaterial();
}

// Sets neither callbacks nor the release time, since nobody bats here. Layer 1 is switched off
// even for a left-hander, and a figure without an animator is accepted, which InitParam doesn't
// do.
void PitcherModel::InitParamMatchUpStadiumSelect(const PitcherParam& param) {
    m_bRightHand = param.Type() == PitcherParam::PitcherType::RIGHT_HAND;
    m_eMotionType = m_MotionType = param.Motion();
    if (NeedsFigure(param)) BuildFigure(param, Scene::Elsewhere);
    Owner().SetLocalPosition({0, 0, PITCHERPOS_Z});
    Owner().SetLocalEuler({0, 180, 0});
    if (m_Animator) {
        m_Animator->SetLayerWeight(1, 0);
        m_Animator->SetFloat("MotionType", static_cast<float>(m_eMotionType));
    }
    LoadTexture(param.Team(), param.Race());
}

// The figure

bool PitcherModel::NeedsFigure(const PitcherParam& param) const {
    return !m_Model || m_Model->Name() != ToText(param.Model());
}

// The node gets the name of the record's model even when the shared PitcherForPitching prefab is
// loaded, because NeedsFigure compares that name. FindParts must run before ChooseController,
// which uses the animator it finds.
void PitcherModel::BuildFigure(const PitcherParam& param, Scene scene) {
    const bool isSeenFromBehind = scene == Scene::AtBat && BattingScenes::IsPitching();
    const std::string path =
        "Prefabs/Pitcher/" + (isSeenFromBehind ? "PitcherForPitching" : ToText(param.Model()));
    ReplaceFigure(m_Model, path, ToText(param.Model()), Owner());
    FindParts();
    ChooseController(scene);
}

// Must run again for a new figure, as the nodes kept here belong to the old one. The prefab holds
// gloves and balls for both hands, so one of each is shown and the other hidden; a missing node
// isn't tolerated.
void PitcherModel::FindParts() {
    const std::string throwing = m_bRightHand ? "R" : "L", other = m_bRightHand ? "L" : "R";
    m_MainSurface = m_Model->Find("P_body");
    m_Cap = m_Model->Find("P_head_parts/P_head_cap");
    m_ShadowOrigin = m_Model->Find("Character1_Reference/Character1_Hips");
    // Gloves and balls are named after the throwing hand.
    const Ref<Node> gloves = m_Model->Find("P_hand_parts");
    m_Grab = gloves->Find("P_hnd_grb_" + throwing);
    m_Grab->SetActive(true);
    gloves->Find("P_hnd_grb_" + other)->SetActive(false);
    m_Ball = m_ShadowOrigin->FindDeep("P_ball_" + throwing);
    m_Ball->SetActive(true);
    m_ShadowOrigin->FindDeep("P_ball_" + other)->SetActive(false);
    // Also searches inactive nodes, so a figure that isn't shown yet still yields its animator.
    m_Animator = m_Model->GetBelow<engine::Animator>(Include::Inactive);
}

void PitcherModel::ChooseController(Scene scene) {
    Ref<AnimatorController> replacement;
    if (scene == Scene::Elsewhere) {
        replacement = QuickController();
    } else {
        // Remembered before any replacement, so the prefab's own controller can be had later.
        m_OriginalRuntimeAnimatorController = m_Animator->Controller();
        if (IsQuickScene()) {
            replacement = QuickController();
        } else if (BattingScenes::IsPitching()) {
            replacement = Resources::Load<AnimatorController>(PitchingController);
        }
    }
    // With no replacement the prefab's controller stays in use.
    if (replacement && replacement != m_Animator->Controller()) {
        m_Animator->SetController(replacement);
    }
}

void PitcherModel::LoadTexture(int64_t teamId, PitcherParam::RaceType skin) {
    TeamPictures::ShowUniform(m_MainSurface, "P_mat_uniform", teamId);
    TeamPictures::ShowSkin(m_MainSurface, "P_mat_skin", ToText(skin));
    TeamPictures::ShowHelmet(m_Cap, teamId);
    // The hand with the glove is a separate node, so it needs the skin a second time.
    TeamPictures::ShowSkin(m_Grab, "P_mat_skin", ToText(skin));
}

// Applies to the PITCHING scene alone. It changes a copy of the material list, swaps the first
// entry whose name starts with P_mat_num and hands the list back; without such an entry the
// renderer isn't touched.
void PitcherModel::ChangeNumberMaterial() {
    if (!BattingScenes::Is({SceneType::PITCHING})) return;
    const Ref<Material> number = PitchingCalls::PitcherBackNumber();
    if (!number) return;
    const auto renderer = m_MainSurface->Get<Renderer>();
    auto materials = renderer->SharedMaterials();
    for (Ref<Material>& material : materials) {
        if (!material || !material->Name().starts_with("P_mat_num")) continue;
        material = number;
        return renderer->SetMaterials(std::move(materials));
    }
}

// Animations

void PitcherModel::InitAnimationLayer() {
    // Layer 1 holds the left-handed animations: at weight 1 it takes over, at 0 the base layer
    // shows.
    m_Animator->SetLayerWeight(1, m_bRightHand ? 0 : 1);
}

// Sets the layer again before the state changes, as InitParamMatchUpStadiumSelect may have left it
// at 0 for a left-hander.
void PitcherModel::SetAnimState(PitcherState state) {
    if (m_Animator) InitAnimationLayer();
    PitcherModelBase::SetAnimState(state);
}

void PitcherModel::SetLookPosition(float x, float y) {
    m_Animator->SetFloat("Height", y);
    m_Animator->SetFloat("Width", x);
}

// A motion that is neither over nor under uses the side point. A left-handed side-armer gets
// (0.76, 1.7, 17.07), the right hand's point with x negated.
Vec3 PitcherModel::GetBallReleasePoint() {
    Vec3 point = RELEASE_POS_RIGHT_SIDE;
    if (m_eMotionType == MotionType::MOTION_TYPE_OVER) point = RELEASE_POS_RIGHT_OVER;
    if (m_eMotionType == MotionType::MOTION_TYPE_UNDER) point = RELEASE_POS_RIGHT_UNDER;
    if (!m_bRightHand) point.x = -point.x;
    return point;
}

// The callback is read from the member when the 700 ms are over, so a second call before then
// replaces the first one's callback. An empty callback is allowed.
void PitcherModel::PlayAnimAppear(std::function<void()> onComplete) {
    constexpr float AppearTime = 700;  // ms
    m_onComplete = std::move(onComplete);
    m_Animator->Play("Appear");
    App::SetTimeout(Bind(this,
                         [this] {
                             if (m_onComplete) m_onComplete();
                         }),
                    AppearTime);
}

}  // namespace game

/*
 * Stages the duel of batter and pitcher. SetBattleInfo puts the layout back to its start, fills in
 * what is known at once and starts a routine that waits for both pictures. GaugeAnimation then
 * shows the powers and stretches the gauge, and MoveBattleInfo plays the clip whose end reaches
 * the callback. OnFrame flips the flash on the gauge beside all this.
 */
#include "game/events/slugger/hud/Yakyuban_BattleInfo.h"

#include <algorithm>
#include <cmath>

#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/app/UtilSystem.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(Yakyuban_BattleInfo)

float Yakyuban_BattleInfo::RatioOf(int batterPower, int pitcherPower) {
    constexpr float least = 0.1f, most = 1.8f;
    // Equal powers give 1 before any division, which covers 0 against 0. Otherwise 300 against 200
    // gives 1.5, while 500 against 200 gives 2.5 and is cut to 1.8.
    if (batterPower == pitcherPower) return 1;
    const float ratio = static_cast<float>(batterPower) / static_cast<float>(pitcherPower);
    return std::clamp(ratio, least, most);
}

void Yakyuban_BattleInfo::OnBegin() {
    TakeLayout();
    const auto& bundles = AssetBundleManager::order();
    if (bundles && !BackImage->GetTexture()) {
        BackImage->SetTexture(bundles->Load<Texture>(AssetBundleId::YAKYUBAN, "waku_bg"));
    }
}

void Yakyuban_BattleInfo::OnDestroy() {
    UtilSystem::ReleaseTexture(m_Thumbnail_Player, true);
    UtilSystem::ReleaseTexture(m_Thumbnail_Opponent, true);
    UtilSystem::ReleaseTexture(BackImage, false);
}

void Yakyuban_BattleInfo::TakeLayout() {
    // The first call wins, be it from OnBegin or SetBattleInfo: a later one would take a moved
    // layout and a stretched gauge for the start.
    if (!m_Layout.empty()) return;
    for (const Ref<Node>& node :
         std::initializer_list<Ref<Node>>{&Owner(), batterInfo, pitcherInfo, m_Gauge}) {
        m_Layout.push_back({node, node->LocalPosition(), node->LocalScale()});
    }
    m_GaugeWidth = m_GaugeBatter->Width();
}

void Yakyuban_BattleInfo::SetFrames(int height) {
    m_BatterFrame->SetHeight(height);
    m_PitcherFrame->SetHeight(height);
}

void Yakyuban_BattleInfo::SetBattleInfo(const YakyuBanData::BattingBatter& batter,
                                        const YakyuBanData::BattingPitcher& pitcher) {
    constexpr int frameHeight = 150;
    UtilSystem::ReleaseTexture(m_Thumbnail_Player, true);
    UtilSystem::ReleaseTexture(m_Thumbnail_Opponent, true);
    TakeLayout();
    for (const Place& place : m_Layout) {
        place.node->SetLocalPosition(place.position);
        place.node->SetLocalScale(place.scale);
    }
    Abirity->SetSprite(YakyuBanData::SkillSprite(batter.skill));
    Abirity->Owner().SetActive(false);
    // Zero switches all digits off, so the numbers stay hidden until GaugeAnimation sets the real
    // ones.
    SetParam(m_lstBatterPower, 0, true);
    SetParam(m_lstPitcherPower, 0, false);
    m_GaugeBatter->SetWidth(m_GaugeWidth);
    SetFrames(frameHeight);
    m_BatterName->SetText(batter.Name());
    m_PitcherName->SetText(pitcher.Name());
    m_GaugeFlash->SetActive(true);
    m_nBatterPower = batter.charaParam;
    m_nPitcherPower = pitcher.charaParam;
    m_fBatter = RatioOf(m_nBatterPower, m_nPitcherPower);
    m_MySuperiority->Owner().SetActive(false);
    VSInfo->SetActive(true);
    BackImage->Owner().SetActive(true);
    m_SOCRuleEffect->SetActive(batter.applyTeamRule == 1);

    constexpr auto name = "ShowPictures";
    // A routine still waiting for the last duel's pictures would otherwise start the gauge of this
    // one too early.
    StopRoutines(name);
    StartRoutine(ShowPictures(batter.LeaderPath, pitcher.ThumbnailUrl()), name);
}

Routine Yakyuban_BattleInfo::ShowPictures(std::string batter, std::string pitcher) {
    const Answer<> hasBatter, hasPitcher;
    // Both loads start before the first wait, so the gauge waits for the slower picture and not
    // for one after the other.
    App::Texture()->load(m_Thumbnail_Player, batter, hasBatter);
    App::Texture()->load(m_Thumbnail_Opponent, pitcher, hasPitcher);
    co_await hasBatter;
    co_await hasPitcher;
    GaugeAnimation();
}

void Yakyuban_BattleInfo::SetParam(const std::vector<Ref<SpriteView>>& digits, int value,
                                   bool isBatter) {
    for (const auto& digit : digits) digit->Owner().SetActive(false);
    if (value < 1 || digits.empty()) return;
    std::string text = std::to_string(value);
    // A number with more figures than sprites turns into nines: 12345 on four sprites shows 9999.
    if (text.size() > digits.size()) text = std::string(digits.size(), '9');
    // For 123 the batter's '1' goes to digits[0]; the pitcher's goes to digits[2] and his '3' to
    // digits[0].
    for (size_t i = 0; i < text.size(); ++i) {
        // The pitcher's number begins at the other end.
        SpriteView& digit = *digits[isBatter ? i : text.size() - 1 - i];
        digit.Owner().SetActive(true);
        digit.SetSprite(fmt::format("gold_{}S", text[i]));
        digit.SizeToSprite();
    }
}

void Yakyuban_BattleInfo::GaugeAnimation() {
    SetParam(m_lstBatterPower, m_nBatterPower, true);
    SetParam(m_lstPitcherPower, m_nPitcherPower, false);
    Abirity->Owner().SetActive(!Abirity->Sprite().empty());
    // With a width of 200 and a ratio of 1.5 the gauge ends at 200 + 200 * 0.5 = 300, and with 0.1
    // at 20. BackOut runs past 1 before it settles, so the width overshoots for a moment.
    const auto weigh = [this](float value) {
        const auto width = static_cast<float>(m_GaugeWidth);
        m_GaugeBatter->SetWidth(
            static_cast<int>(std::lround(width + width * value * (m_fBatter - 1))));
    };
    const auto finish = [this] {
        constexpr auto name = "WaitForSecond";
        m_MySuperiority->Owner().SetActive(true);
        // Equal powers take "icon_yusei" too.
        m_MySuperiority->SetSprite(m_nBatterPower < m_nPitcherPower ? "icon_ressei" : "icon_yusei");
        StopRoutines(name);
        StartRoutine(MoveBattleInfo(), name);
    };
    Tween::Stop(*this);
    Tween::Value(
        *this, 0, 1, weigh,
        {.seconds = 1, .delay = 0.2f, .easing = Easing::BackOut, .onComplete = Bind(this, finish)});
}

Routine Yakyuban_BattleInfo::MoveBattleInfo() {
    constexpr int frameHeight = 135;
    co_await Seconds(0.5f);
    BackImage->Owner().SetActive(false);
    VSInfo->SetActive(false);
    m_GaugeFlash->SetActive(false);
    SetFrames(frameHeight);
    m_Animation->Play("BattleInfo");
}

void Yakyuban_BattleInfo::BattleInfo_Callback() {
    if (m_AnimationCallback) m_AnimationCallback();
}

void Yakyuban_BattleInfo::OnFrame() {
    constexpr float interval = 0.05f;
    // Time also adds up while the flash is hidden, so it may turn in the first frame after it
    // appears.
    if (m_GaugeFlash->Active() && fTimeScale > interval) {
        fTimeScale = 0;
        SetFlash();
    } else {
        fTimeScale += Time::Delta();
    }
}

void Yakyuban_BattleInfo::SetFlash() {
    // A half turn about x has a quaternion x of 1 or -1, and no turn has 0; hence the absolute
    // value and the limit between them.
    const bool isTurned = std::abs(m_GaugeFlash->LocalRotation().x) > 0.5f;
    m_GaugeFlash->SetLocalRotation(isTurned ? Quat(1, 0, 0, 0) : FromEuler({180, 0, 0}));
}

}  // namespace game

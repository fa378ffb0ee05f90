/*
 * Turns the holding of a button into levels, tried out on the card itself before they are sent.
 * ReadTable fetches the level table, copies the card's values to m_old and sets m_isReady; until
 * then OnFrame does nothing. Pour then fills the gauge while the button is down and drains it
 * otherwise, and FillGauge pays for a full one through LevelUp. Complete sends the level reached
 * and takes over the card in the reply, while Cancel has Restore put m_old back.
 */
#include "game/matchup/training/MatchupRAUI_SoulIn.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "game/app/Debug.h"
#include "game/app/FrameSteps.h"
#include "game/app/SoundCalls.h"
#include "game/app/UtilSystem.h"
#include "game/data/NumberText.h"
#include "game/data/UtilJSON.h"
#include "game/matchup/training/DBRequestMatchup_RA_2016.h"
#include "game/matchup/training/MatchupRAScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"
#include "toolkit/TweenAlpha.h"

namespace game {

COMPONENT(MatchupRAUI_SoulIn)

namespace {

constexpr float FirstSpeed = 0.005f, Faster = 0.001f, HighestSpeed = 0.2f, DrainSpeed = 0.03f;

std::string NameOfRank(int rank) {
    constexpr std::array first{"A", "S", "SS"};
    const auto index = static_cast<size_t>(rank - MemberParam::RARITY_RANK_A);
    return index < first.size() ? first[index] : UtilSystem::RarityRankToString(rank);
}

}  // namespace

// Refers to the scene's own card, so a write here changes it at once, which is why Restore is
// needed. Complete replaces playerInfo, so fetch this anew after that.
Member::Parameter& MatchupRAUI_SoulIn::Card() const {
    return m_MatchupRAScene->Card().playerInfo->MyInfo()->Params;
}

void MatchupRAUI_SoulIn::Show(MatchupData::RAData& raData) {
    constexpr std::array backgrounds{"ra_bg2", "ra_bg3", "ra_bg4", "kiainyuukon"};
    GUIOverlayManager::I()->GetHeaderUI()->Hide();
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    Owner().SetActive(true);
    EnableComplete(false);
    m_isReady = false;
    m_nLevel = Card().Lv;
    m_CharaStatusUI->Reset();
    m_CharaStatusUI->Setup(raData, m_MatchupRAScene->Card(), raData.user.spirits, true);
    m_PossessionSoulNum->SetText(NumberText::Grouped(raData.user.spirits));
    m_SoulGauge->SetFill(0);
    m_IsSoulGauge = false;
    SetActionGuard(false);
    StartRoutine(ReadTable());
    m_RoadToSprite->SetSprite(raData.roadToSpriteName());
    for (size_t i = 0; i < m_BG.size(); ++i) {
        MatchupRAScene::ShowBackground(m_BG[i], backgrounds[i]);
    }
    MatchupRAScene::ShowBackground(m_Frame, "nyuukonframe");
    MatchupRAScene::ShowBackground(m_BgWhite, "kiainyuukon_base");
    UtilTutorial::ShowTutorial(TutorialIds::RA_SOULIN);
}

Routine MatchupRAUI_SoulIn::ReadTable() {
    co_await m_MatchupRAScene->DBReaquestGetList();
    MatchupData::RAData& data = m_MatchupRAScene->Data();
    m_CharaStatusUI->Setup(data, m_MatchupRAScene->Card(), data.user.spirits, true);
    const Member::Parameter& card = Card();
    // Copied after the request, so these are the values it left. m_isReady is set last: pouring
    // any earlier would change the card with no copy to go back to.
    m_old = {data.user.spirits,
             card.RarityRank,
             {card.Lv, card.Parameter1, card.Parameter2, card.Parameter3}};
    m_isReady = true;
}

void MatchupRAUI_SoulIn::EnableComplete(bool enable) {
    SetUsable(*m_CompleteButton, enable);
}

// Pouring

void MatchupRAUI_SoulIn::OnFrame() {
    if (!m_isReady || GUIOverlayManager::I()->IsActiveBlockTouch()) return;
    for (int steps = FrameSteps(); steps > 0; --steps) Pour();
}

void MatchupRAUI_SoulIn::Pour() {
    const bool isMax = Card().Lv == Card().MaxLv;
    const bool isHeld = m_SoulInButton->State() == ButtonState::Pressed;
    if (isMax) m_SoulGauge->SetFill(1);
    // FillGauge may spend spirits, so it runs only with the button held and below the top level.
    // If it returns false, the gauge stands still until release, as Drain needs the button up.
    const bool isPouring = !isMax && isHeld && FillGauge();
    if (!isMax && !isHeld) Drain();
    if (isPouring != m_isPouring) SetActionGuard(isPouring);
    if (!isPouring) {
        m_GaugeSpeed = FirstSpeed;
        return;
    }
    if (!m_SoulInFade->Owner().Active()) return;
    constexpr double PulseSeconds = 0.65;
    // Goes from 0 to 1 in 0.65 seconds. The alpha falls from 1 to 0 by the middle and rises again;
    // 0.25 gives 0.5.
    const double pulse = std::fmod(Time::Now() / PulseSeconds, 1);
    m_SoulInFade->SetAlpha(static_cast<float>(std::abs(2 * pulse - 1)));
    Tween::Stop(m_BgWhite);
    Tween::Shake(m_BgWhite, {0.03f, 0.03f, 0}, {.seconds = 0.2f});
}

void MatchupRAUI_SoulIn::SetActionGuard(bool isPouring) {
    m_isPouring = isPouring;
    for (size_t i = 1; i < m_BG.size(); ++i) m_BG[i]->Owner().SetActive(isPouring);
    m_Lightning->SetActive(isPouring);
    m_SoulInFade->SetAlpha(0);
    // The card glows in and out.
    Node& picture = m_CharaStatusUI->CharaImage()->Owner();
    TweenAlpha& glow = TweenAlpha::Start(picture, isPouring ? 0.25f : 0, isPouring ? 0.6f : 1);
    glow.loop = isPouring ? Loop::PingPong : Loop::Once;
}

void MatchupRAUI_SoulIn::ShowSpirits(int64_t spirits, int64_t toNext) {
    m_PossessionSoulNum->SetText(NumberText::Grouped(spirits));
    m_CharaStatusUI->SetNextLvLabel(NumberText::Grouped(toNext));
}

// Moves the gauge on by one step. The amount poured is worked out from the fill and is merely
// displayed: half a gauge at a price of 300 shows 150 less, while user.spirits drops only on
// payment.
bool MatchupRAUI_SoulIn::FillGauge() {
    int64_t& spirits = m_MatchupRAScene->Data().user.spirits;
    const int taken = m_CharaStatusUI->LvUpCount();
    const MatchupData::RALevelup* level = m_MatchupRAScene->Card().LevelAfter(taken);
    // LevelUp reads the next row of the table, so without one there is no pouring.
    if (!level || !m_MatchupRAScene->Card().LevelAfter(taken + 1)) return false;
    const int64_t need = level->requireSpirits;
    const auto poured = static_cast<int64_t>(m_SoulGauge->Fill() * static_cast<float>(need));
    int64_t left = spirits - poured, toNext = need - poured;
    if (toNext < 1) {
        if (!std::exchange(m_IsSoulGauge, true)) {  // a frame in which it shows full
            m_SoulGauge->SetFill(1);
            return true;
        }
        left = spirits - need;
        toNext = 0;
        // With 1000 spirits and a price of 300, 700 are left. The rest of this step already starts
        // on the next gauge.
        if (left >= 0) {
            LevelUp();
            m_SoulGauge->SetFill(0);
            m_IsSoulGauge = false;
            spirits = left;
        }
    }
    // The spirits run out before the gauge is full. With 300 and a price of 500 this happens at a
    // fill of 0.6, and the labels show 0 left and 200 missing.
    if (left <= 0) {
        m_GaugeSpeed = 0;
        ShowSpirits(0, std::max<int64_t>(need - spirits, 0));
        return false;
    }
    ShowSpirits(left, toNext);
    m_GaugeSpeed = std::min(m_GaugeSpeed + Faster, HighestSpeed);
    m_SoulGauge->SetFill(std::min(m_SoulGauge->Fill() + m_GaugeSpeed, 1.0f));
    return true;
}

/// What isn't enough for a level flows back.
void MatchupRAUI_SoulIn::Drain() {
    // A full gauge released before payment isn't paid; it must fill up and show full again.
    m_IsSoulGauge = false;
    const MatchupData::RALevelup* level =
        m_MatchupRAScene->Card().LevelAfter(m_CharaStatusUI->LvUpCount());
    if (m_SoulGauge->Fill() <= 0 || !level) return;
    m_SoulGauge->SetFill(std::max(m_SoulGauge->Fill() - DrainSpeed, 0.0f));
    const auto poured =
        static_cast<int64_t>(m_SoulGauge->Fill() * static_cast<float>(level->requireSpirits));
    ShowSpirits(m_MatchupRAScene->Data().user.spirits - poured, level->requireSpirits - poured);
}

// Relies on FillGauge having checked that the next row exists. The count goes up first, because
// the row read here and the gain in ShowGain depend on it.
void MatchupRAUI_SoulIn::LevelUp() {
    SoundCalls::RestartSE("5");
    EnableComplete(true);
    ++m_nLevel;
    m_CharaStatusUI->SetLvUpCount(m_CharaStatusUI->LvUpCount() + 1);
    const auto& reached = *m_MatchupRAScene->Card().LevelAfter(m_CharaStatusUI->LvUpCount());
    Card().SetLv(m_nLevel);
    Card().SetParameters(reached.param1, reached.param2, reached.param3);
    ShowGain();
    MatchupData::RAData& data = m_MatchupRAScene->Data();
    m_CharaStatusUI->Setup(data, m_MatchupRAScene->Card(), data.user.spirits, true);
}

void MatchupRAUI_SoulIn::ShowGain() {
    constexpr int fontSize = 27, fontSizeOfMany = 32, many = 100;
    const auto free = std::ranges::find_if(
        m_LvUpParam, [](const LvUpParam& slot) { return !slot.obj->Active(); });
    if (free == m_LvUpParam.end()) return;
    const int taken = m_CharaStatusUI->LvUpCount();
    const auto& now = *m_MatchupRAScene->Card().LevelAfter(taken);
    const auto& before = *m_MatchupRAScene->Card().LevelAfter(taken - 1);
    // The rows hold totals, so a gain is the difference between two: 5320 after 5200 shows +120,
    // in the larger font as it isn't below 100.
    const std::array gains{now.param1 - before.param1, now.param2 - before.param2,
                           now.param3 - before.param3};
    for (size_t i = 0; i < gains.size(); ++i) {
        free->param[i]->SetText(fmt::format("+{}", gains[i]));
        free->param[i]->SetFontSize(gains[i] < many ? fontSize : fontSizeOfMany);
    }
    StartRoutine(PopUp(static_cast<size_t>(free - m_LvUpParam.begin())));
}

Routine MatchupRAUI_SoulIn::PopUp(size_t slot) {
    const Ref<Node> node = m_LvUpParam[slot].obj;
    // Read before the rise and put back by reset; otherwise the slot would start from a shifted
    // place next time.
    const Vec3 start = node->LocalPosition();
    const Hold reset([node, start] {  // also when the screen is left meanwhile
        if (!node) return;
        Tween::Stop(node);
        node->SetActive(false);
        node->SetLocalPosition(start);
    });
    node->SetActive(true);
    TweenAlpha::Start(*node, 0, 0);
    TweenAlpha::Start(*node, 0.2f, 1);
    const TweenHandle rise = Tween::Move(node, {.y = -105}, {.seconds = 1, .local = true});
    co_await Seconds(0.6f);
    TweenAlpha::Start(*node, 0.35f, 0);
    co_await rise;
}

// Taking it over, or back

void MatchupRAUI_SoulIn::OnClickMisc(const Ref<Node>& obj) {
    const std::string& name = obj->Name();
    if (name == "Complete") {
        StartRoutine(Complete());
    } else if (name == "Cancel") {
        GuiSoundHelper::PlayNoSound();
        Restore();
        m_MatchupRAScene->ChangeScene(MatchupRAScene::SCENE::TOP);
    } else if (name != "SoulInclude") {
        Debug::LogError("obj name is error !!");
    }
}

Routine MatchupRAUI_SoulIn::Complete() {
    using Request = DBRequestMatchup_RA_Training_2016;
    SetActionGuard(false);
    const auto askAnew = [this] {
        Restore();
        m_MatchupRAScene->StartRoutine(m_MatchupRAScene->DBRequestRA());
    };
    const JSONElement reply =
        co_await Ask<Request>(Request::TYPE_LVUP, m_nLevel, 0, Card().UCID).IfLost(askAnew);
    // Stops the pouring, and turns a later Restore away from the confirmed card.
    m_isReady = false;
    // Made before Reset and before the card is replaced, as it needs the panel's level count and
    // the rank of the card as tried out.
    const std::string message = ResultText();
    m_CharaStatusUI->Reset();
    MatchupData::RAPlayer& card = m_MatchupRAScene->Card();
    if (const JSONElement trained = UtilJSON::GetRecord(reply, "ra")) {
        card.playerInfo = std::make_shared<PlayerInfo>(std::make_shared<Member>(trained));
    }
    UtilJSON::GetLong(m_MatchupRAScene->Data().user.spirits, "afterSpirits", reply);
    const PlayerInfo& info = *card.playerInfo;
    Dialog<MatchupRASoulInDialog>()->Show(
        info, m_CharaStatusUI->CharaImage()->GetTexture(), message, m_old.values,
        {Card().Lv, info.Parameter1(), info.Parameter2(), info.Parameter3()},
        Bind(this, [this] { m_MatchupRAScene->ChangeScene(MatchupRAScene::SCENE::TOP); }));
}

std::string MatchupRAUI_SoulIn::ResultText() const {
    const int levels = m_CharaStatusUI->LvUpCount(), rank = Card().RarityRank;
    if (rank == m_old.rank) {
        return fmt::format("気合を入魂しレベルが[ff0000]{}[-]あがりました！", levels);
    }
    return fmt::format(
        "気合を入魂しレベルが[ff2c00]{}[-]あがり\nレアリティが[ffea00]{}レアに進化[-]しました！",
        levels, NameOfRank(rank));
}

void MatchupRAUI_SoulIn::Restore() {
    SetActionGuard(false);
    // Until ReadTable is through, m_old doesn't belong to this visit and nothing has been poured.
    // Clearing the flag also keeps a second call from writing old values.
    if (!std::exchange(m_isReady, false)) return;
    m_CharaStatusUI->Reset();
    m_MatchupRAScene->Data().user.spirits = m_old.spirits;
    const auto& [level, param1, param2, param3] = m_old.values;
    Card().SetLv(level);
    Card().SetRank(m_old.rank);
    Card().SetParameters(param1, param2, param3);
}

}  // namespace game

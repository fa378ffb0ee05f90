/*
 * Shows one medal box at a time and runs what the player does with it as routines. Buttons and
 * swipes are ignored while the routine in m_Action runs. A draw goes from Lottery through ShowDraw
 * to ShowNews, which asks the server for stamps and a next box and hands them to TellNews. In the
 * BoxData that the derived class supplies, m_CurrentGrade is the box looked at and m_ActiveGrade
 * the player's own. ReadNews gathers news there until TellNews takes it.
 */
#include "game/events/miracle/box/BoxGachaPanel.h"

#include <algorithm>
#include <limits>

#include "engine/motion/Tween.h"
#include "game/app/Hold.h"
#include "game/app/SoundCalls.h"
#include "game/data/NumberText.h"
#include "game/events/miracle/Pictures.h"
#include "game/events/miracle/box/BoxGachaDialogs.h"
#include "game/events/miracle/box/EventLottery2Requests.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/widgets/RowScroll.h"

namespace game::MiracleSlot {

namespace {

constexpr int64_t MostMedals = std::numeric_limits<int>::max();
constexpr float SlideDistance = 1000;

}  // namespace

void BoxGachaPanel::OnEnable() {
    World::Get<SceneGestures>().onSwipeEnd.Add(this, &BoxGachaPanel::SwipeEnd);
}

void BoxGachaPanel::OnDisable() {
    World::Get<SceneGestures>().onSwipeEnd.Remove(this);
}

// The flag is cleared before the routine starts, so that one left over from a replaced ShowNews is
// gone and a new ShowNews can still set it.
void BoxGachaPanel::Start(Routine action) {
    m_isAwaitingNews = false;
    m_Action = StartRoutine(std::move(action));
}

// The box that shows

std::string BoxGachaPanel::SuffixOf(int grade) {
    if (grade < BoxData::LOOP_A || grade > BoxData::LOOP_C) return fmt::format("grade_{}", grade);
    // The three loops must be consecutive numbers: LOOP_A + 1 picks 'B' and gives "loop_B". The
    // explicit std::string makes + append the letter instead of moving a pointer.
    return std::string("loop_") + "ABC"[grade - BoxData::LOOP_A];
}

void BoxGachaPanel::SetupGrade(int grade) {
    if (m_BG) {
        Pictures::Show(*m_BG, m_look.bundle,
                       grade < BoxData::LOOP_A ? "bg_grade_1_2" : "bg_loop_ABC");
    }
    Pictures::ShowInItsSize(*m_BoxGachaCase, m_look.bundle, "case_" + SuffixOf(grade));
    m_GradeBanner->SetSprite("gacyabtn_" + SuffixOf(grade));
    m_GradeBanner->SizeToSprite();
    m_DisablePanel->SetActive(grade != Data()->m_ActiveGrade);
    SetupIncentive(Data()->GetTopIncentive(grade));
}

// Fills every place, used or not, so nothing of the box before stays visible. The lists of labels,
// stamps and glows need at least as many entries as the list of textures. Prizes beyond the last
// place aren't shown.
void BoxGachaPanel::SetupIncentive(const std::vector<BoxData::GachaIncentive>& prizes) {
    const size_t places = m_lstIncentiveTexture.size();
    const size_t used = std::min(places, prizes.size());
    for (size_t i = 0; i < places; ++i) {
        const bool isUsed = i < used;
        const Incentive item = isUsed ? prizes[i].GetIncentive() : Incentive();
        ShowRowPicture(m_lstIncentiveTexture[i], item.imgPath);
        const bool hasItem = isUsed && !prizes[i].incentives.empty();
        m_lstIncentiveCountLabel[i]->SetText(hasItem ? fmt::format("x {}", item.count) : "");
        m_lstIncentiveGet[i]->SetActive(isUsed && prizes[i].finished);
        m_lstIncentiveFlash[i]->SetActive(isUsed && !prizes[i].finished);
        if (!isUsed) continue;
        Node& place = *m_lstIncentiveTexture[i]->Owner().Parent();
        // Centres the used places around 0: with three prizes and a distance of 170 they stand at
        // -170, 0 and 170, with two at -85 and 85. Unused places were skipped above, so used is at
        // least 1 here and used - 1 can't wrap around.
        const float offset = static_cast<float>(i) - static_cast<float>(used - 1) / 2;
        place.SetLocalPosition({offset * m_IncentiveDistance, place.LocalPosition().y, 0});
    }
}

// Works on the box that shows. A place with a stamp never glows, even when the glows are turned on
// again.
void BoxGachaPanel::SetAnimationEnable(bool enable) {
    if (!Data()) return;
    const size_t used = Data()->GetTopIncentive(Data()->m_CurrentGrade).size();
    for (size_t i = 0; i < m_lstIncentiveFlash.size(); ++i) {
        m_lstIncentiveFlash[i]->SetActive(enable && i < used && !m_lstIncentiveGet[i]->Active());
    }
}

void BoxGachaPanel::ShowMedals() {
    const int64_t medals = std::min(Data()->m_UserGachaData.lotteryPoint, MostMedals);
    m_MedalLabel->SetText(NumberText::Grouped(medals));
}

// Looking at the others

Routine BoxGachaPanel::Browse(bool isNext) {
    SoundCalls::PlaySE("slotRatate", 1);
    if (isNext) {
        Data()->ChangeNextBoxId();
    } else {
        Data()->ChangePrevBoxId();
    }
    co_await ChangeGrade(isNext);
}

Routine BoxGachaPanel::ReturnToOwn() {
    SoundCalls::PlaySE("slotRatate", 1);
    Data()->ResetBoxId();
    co_await ChangeGrade(true);
}

// The caller chooses the box in Data() first, as this only draws m_CurrentGrade. For the next box
// the old one leaves to x = -1000, the node jumps to 1000 while out of sight, gets its new
// pictures and slides back to 0. For the previous box the signs are reversed.
Routine BoxGachaPanel::ChangeGrade(bool isNext) {
    const float away = isNext ? -SlideDistance : SlideDistance;
    OnSlide();
    const auto leave =
        Tween::Move(m_GachaBoxParent, {.x = away}, {.seconds = m_look.slideSeconds, .local = true});
    co_await leave;
    // The data may have gone during the slide, so it is asked for again before use.
    if (!Data()) co_return;
    const float height = m_GachaBoxParent->LocalPosition().y;
    m_GachaBoxParent->SetLocalPosition({-away, height, 0});
    SetupGrade(Data()->m_CurrentGrade);
    const auto arrive =
        Tween::Move(m_GachaBoxParent, {.x = 0}, {.seconds = m_look.slideSeconds, .local = true});
    co_await arrive;
}

void BoxGachaPanel::SwipeEnd(const Swipe& swipe) {
    constexpr float least = 150;
    // A swipe to the left has a negative x and brings the next box. One of exactly 150 is still
    // too short.
    if (IsBusy() || IsCovered() || !Data() || std::abs(swipe.Direction().x) <= least) return;
    Start(Browse(swipe.Direction().x < 0));
}

// Drawing

Routine BoxGachaPanel::Lottery(int count) {
    BoxData& box = *Data();
    if (!box.IsLottery(count)) {
        co_await Tell("トッボメダルが足りません", m_look.shortage);
        co_return;
    }
    SetAnimationEnable(false);
    // Turns the glows on again when the routine ends, whichever way it leaves.
    const Hold glow(Bind(this, [this] { SetAnimationEnable(true); }));
    // Without a reply it is unknown whether the draw took place, so ShowNews becomes the action
    // and asks the server what has changed.
    const JSONElement reply =
        co_await Ask<DBRequestEventLottery2Lottery>(count, EventType()).WithSign().IfLost([this] {
            Start(ShowNews());
        });
    box.ClearLotteryIncentive();
    box.UpdateUserGachaData(reply);
    box.UpdateLotteryIncentive(reply);
    const auto drawn =
        box.m_LotteryIncentive ? box.m_LotteryIncentive->m_LotteryIncentives.size() : 0;
    // Only prizes that came back are paid for: if 7 of 10 were drawn at a price of 100, 700 medals
    // go. The product is made in 64 bits.
    const int64_t price = int64_t{box.m_GachaData.price} * static_cast<int64_t>(drawn);
    int64_t& medals = box.m_UserGachaData.lotteryPoint;
    // The cap comes before the subtraction, or a larger balance would seem unchanged: 3000000000
    // medals less 1000 show as 2147482647, not as 2147483647 again.
    medals = std::min(medals, MostMedals) - price;
    ShowMedals();
    if (reply.ContainsKey("isAnimationRequired")) {
        co_await ShowNews();
    } else if (drawn > 0) {
        co_await ShowDraw();
    } else {
        co_await Tell("エラーが発生しました。",
                      "エラーが発生しました。\n時間を置いてから再度お試しください");
    }
}

// Needs a stored draw with prizes, which Lottery has checked. One answer serves both dialogs in
// turn.
Routine BoxGachaPanel::ShowDraw() {
    BoxData& box = *Data();
    const int rank = box.lotteryRank();
    const Answer<int> closed;
    SoundCalls::PlaySE("12", 1);
    Dialog<BoxGachaAnimation>()->Show(rank, closed);
    co_await closed;
    const auto& draw = *box.m_LotteryIncentive;
    Dialog<BoxGachaIncentiveDialog>()->Show(rank, m_look.showsMedalsAfter,
                                            box.m_UserGachaData.lotteryPoint, draw.doneCount,
                                            draw.m_LotteryIncentives, closed);
    co_await closed;
    // The draw is cleared only now, because the reference above points into it and the second
    // dialog was given its prizes.
    box.ClearLotteryIncentive();
    co_await ShowNews();
}

Routine BoxGachaPanel::ShowIncentiveList() {
    const JSONElement reply =
        co_await Ask<DBRequestEventLottery2IncentiveLIst>(EventType()).WithSign();
    const Answer<int> closed;
    Dialog<BoxGachaIncentiveListDialog>()->Show(Data()->m_UserGachaData.boxId,
                                                BoxData::Deserialize_IncentiveList(reply), closed);
    co_await closed;
}

// News

Routine BoxGachaPanel::Welcome() {
    co_await Explain(TutorialIds::MIRACLESLOT_BOXGACHA_TOP);
    // News still kept from before is shown without asking again. Welcome itself doesn't run in
    // m_Action, so the buttons react meanwhile. The wait is a loop because another action may have
    // begun by the time one ends.
    if (!HasNews()) co_await FetchNews().Freely();
    while (IsBusy()) co_await m_Action;
    Start(TellFirstNews());
}

Routine BoxGachaPanel::ShowNews() {
    // Set only around the request: once TellNews runs, the player has to watch to the end.
    m_isAwaitingNews = true;
    co_await FetchNews();
    m_isAwaitingNews = false;
    co_await TellNews();
}

bool BoxGachaPanel::HasNews() const {
    return Data() && Data()->m_AnimationData && Data()->m_AnimationData->IsAnimation();
}

/// They come but once, so they are kept for a player who has left by then.
ServerAnswer BoxGachaPanel::FetchNews() {
    return Ask<DBRequestEventLottery2CheckAnimation>(EventType())
        .DuringPlay()
        .Into(Bind(this, &BoxGachaPanel::ReadNews));
}

void BoxGachaPanel::ReadNews(const JSONElement& reply) {
    if (!Data()) return;
    BoxData& box = *Data();
    // Unseen news is taken out before the reply is read and then joined with what the reply
    // brought, so neither replaces the other. Afterwards m_AnimationData is set even if there is
    // nothing to show, which is why HasNews also asks IsAnimation.
    auto news = std::exchange(box.m_AnimationData, std::nullopt).value_or(AnimationData());
    box.UpdateBoxData(reply);
    box.UpdateTopIncentives(reply);
    if (box.m_AnimationData) news.Add(*box.m_AnimationData);
    box.m_AnimationData = news;
    ShowMedals();
}

Routine BoxGachaPanel::TellNews() {
    BoxData& box = *Data();
    const bool hasStamp = box.m_AnimationData && box.m_AnimationData->isStampAnimation();
    // Stamps belong to the prizes of the player's own box, so that one has to be in view first.
    if (hasStamp && box.m_CurrentGrade != box.m_ActiveGrade) co_await ReturnToOwn();
    while (box.m_AnimationData && box.m_AnimationData->isStampAnimation()) {
        // GetStampIncentiveId must use up the stamp it returns, or this loop wouldn't end.
        co_await ShowStamp(box.m_AnimationData->GetStampIncentiveId());
    }
    // Read before the news is dropped. 0 means that no new box follows.
    const int grade = box.m_AnimationData ? box.m_AnimationData->GetNextGrade() : 0;
    box.m_AnimationData.reset();
    if (grade > 0) co_await ShowGradeUp(grade);
}

/// On the prize that was drawn. One that isn't known gets the first place.
Routine BoxGachaPanel::ShowStamp(int prizeId) {
    const auto prizes = Data()->GetTopIncentive(Data()->m_ActiveGrade);
    size_t place = 0;
    for (size_t i = 0; i < prizes.size(); ++i) {
        if (prizes[i].lotIncentiveId == prizeId) place = i;
    }
    if (place >= m_lstIncentiveGet.size()) co_return;
    const Ref<Node> stamp = m_lstIncentiveGet[place];
    m_lstIncentiveFlash[place]->SetActive(false);
    stamp->SetActive(true);
    const auto press = Tween::ScaleFrom(stamp, {.x = 2, .y = 2}, {.seconds = 1});
    co_await press;
    const auto shake = Tween::Shake(stamp, {10, 10, 0}, {.seconds = 0.5f, .local = true});
    co_await shake;
}

Routine BoxGachaPanel::ShowGradeUp(int grade) {
    const bool isLoop = grade >= BoxData::LOOP_A && grade <= BoxData::LOOP_C;
    const std::string change =
        isLoop ? fmt::format("ループ{}に切り替わりました！", "ABC"[grade - BoxData::LOOP_A])
               : fmt::format("グレード{}に上がりました！", grade);
    Data()->UpdateActiveBoxId(grade);
    m_ParitcleAnimation->SetActive(true);
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::CHEER_6);
    const Answer<int> read;
    Dialog<GradeUpDialog>()->Show(
        "グレードアップ!!", "１等のアイテムを全て獲得したので\nトッボメダルガチャが\n" + change,
        read, true);
    co_await read;
    co_await Explain(TutorialIds::MIRACLESLOT_BOXGACHA_GRADEUP);
    // ChangeGrade draws the prizes from Data(), so they are renewed before the slide.
    Data()->RefreshTopIncentiveData();
    co_await ChangeGrade(true);
    m_ParitcleAnimation->SetActive(false);
}

// Buttons

void BoxGachaPanel::OnClickMisc(const Ref<Node>& obj) {
    if (IsBusy() || IsCovered() || !Data()) return;
    const std::string& name = obj->Name();
    // These leave before the OK sound, as their routines play the sound of the sliding box.
    if (name == "ArrowRight" || name == "ArrowLeft") return Start(Browse(name == "ArrowRight"));
    if (name == "ReturnActiveGrade_Button") return Start(ReturnToOwn());
    GuiSoundHelper::PlayOKSound();
    if (name == "OneGachaButton") {
        Start(Lottery(1));
    } else if (name == "TenGachaButton") {
        Start(Lottery(10));
    } else if (name == "RewardListButton") {
        Start(ShowIncentiveList());
    }
}

}  // namespace game::MiracleSlot

/*
 * Shows one card's details and lets the player choose what to do with it. Show stores the card in
 * m_CacheData; SetupInfomation, SetupButtons and SetupCounts fill the page, asking CardDevelopment
 * which buttons apply. A press is looked up by the node's name, and its handler may check the
 * rules again before Choose stores a code in m_nSelectNo and Leave takes the card down. Close2018
 * reads that code and sends the dugout to a training, a submenu, the member list or the main view.
 * Appointing a captain and lifting a trade ban stay on the page.
 */
#include "game/dugout/detail/DugoutCharaDataDetailUI.h"

#include <map>

#include "game/app/App.h"
#include "game/app/UtilSystem.h"
#include "game/data/JSONElement.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/dugout/lineup/DugoutSubMenuScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/SoundManager.h"
#include "game/resources/TextureManager.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/TextDialog.h"
#include "game/ui/tutorials/UtilTutorial.h"
#include "toolkit/Grid.h"

namespace game {

using namespace Dugout;

COMPONENT(DugoutCharaDataDetailUI)

namespace {

using Detail = DugoutCharaDataDetailUI;
using Menus = DugoutSubMenuScene::Scene;

// Read both ways: Close2018 looks up the mode for a chosen code, CodeOf the code for a mode. Each
// mode may stand here once, or CodeOf would find the one with the lowest code.
const std::map<int, TrainingSelectMode> Trainings = {
    {Detail::SELECT_TRAINING, TrainingSelectMode::NORMAL},
    {Detail::SELECT_TRAINING_HEADCOACH, TrainingSelectMode::HEADCOACH},
    {Detail::SELECT_TRAINING_COACH, TrainingSelectMode::COACH},
    {Detail::SELECT_TRAINING_SP, TrainingSelectMode::SPECIAL},
    {Detail::SELECT_TRAINING_AWAKENING, TrainingSelectMode::KAKUSEI_PLAYER},
    {Detail::SELECT_TRAINING_AWAKENING_HEADCOACH, TrainingSelectMode::KAKUSEI_HEADCOACH},
    {Detail::SELECT_TRAINING_AWAKENING_HEADCOACH_5,
     TrainingSelectMode::KAKUSEI_ULTIMATE_HEADCOACH_5},
    {Detail::SELECT_TRAINING_GRADE, TrainingSelectMode::GRADE},
    {Detail::SELECT_TRAINING_SUB_ABILITY, TrainingSelectMode::SUBABI},
    {Detail::SELECT_TRAINING_EVOLUTION, TrainingSelectMode::EVOLUTION},
    {Detail::SELECT_AWAKENING_DIAMOND_HEADCOACH_2, TrainingSelectMode::KAKUSEI_DIAMOND_HEADCOACH_2},
    {Detail::SELECT_AWAKENING_ULTIMATE_HEADCOACH_10,
     TrainingSelectMode::KAKUSEI_ULTIMATE_HEADCOACH_10},
    {Detail::SELECT_AWAKENING_DIAMOND_HEADCOACH_5, TrainingSelectMode::KAKUSEI_DIAMOND_HEADCOACH_5},
    {Detail::SELECT_AWAKENING_EXTREME_HEADCOACH_3, TrainingSelectMode::KAKUSEI_EXTREME_HEADCOACH_3},
    {Detail::SELECT_AWAKENING_DIAMOND_HEADCOACH_8, TrainingSelectMode::KAKUSEI_DIAMOND_HEADCOACH_8},
    {Detail::SELECT_AWAKENING_EXTREME_HEADCOACH_4, TrainingSelectMode::KAKUSEI_EXTREME_HEADCOACH_4},
    {Detail::SELECT_AWAKENING_GLORIOUS_HEADCOACH_2,
     TrainingSelectMode::KAKUSEI_GLORIOUS_HEADCOACH_2},
    {Detail::SELECT_AWAKENING_EXTREME_HEADCOACH_8, TrainingSelectMode::KAKUSEI_EXTREME_HEADCOACH_8},
    {Detail::SELECT_AWAKENING_GLORIOUS_HEADCOACH_4,
     TrainingSelectMode::KAKUSEI_GLORIOUS_HEADCOACH_4},
};

// The mode must be in Trainings. All those that the four AwakeningBy methods return are; a new one
// there needs an entry too.
int CodeOf(TrainingSelectMode mode) {
    return std::ranges::find(Trainings, mode, &std::pair<const int, TrainingSelectMode>::second)
        ->first;
}

// Codes that are in neither table, such as SELECT_CLOSE, make Close2018 simply close the page.
const std::map<int, Menus> SubMenus = {
    {Detail::SELECT_SERVANT, Menus::SelectNormalServantListUI},
    {Detail::SELECT_SERVANT_RA, Menus::SelectRAServantListUI},
    {Detail::SELECT_SERVANT_PRIZE, Menus::SelectPrizeServantListUI},
    {Detail::SELECT_SERVANT_COACHING, Menus::SelectCoachingServantListUI},
    {Detail::SELECT_CHANGE_ORDER, Menus::ChangeOrder},
};

/// Why a button does nothing.
void TellWhyNot(const char* title, const char* text) {
    GuiSoundHelper::PlayOKSound();
    Tell(title, text);
}

constexpr float PANEL_HIDDEN = -760, PANEL_OPEN = -407;

}  // namespace

// Opening

void DugoutCharaDataDetailUI::OnEnable() {
    UtilUIDialogBase::OnEnable();
    // A swipe upwards leads to the whole card, one downwards back.
    World::Get<Gestures>().onSwipeEnd.Add(this, [this](const Swipe& swipe) {
        // A swipe of (100, 200) opens the whole card. One of (200, 180) is long enough but more
        // sideways than upright, and (0, 100) is too short.
        constexpr float SHORTEST = 150;
        const Vec2 way = swipe.Direction();
        if (std::abs(way.y) < SHORTEST || std::abs(way.y) < std::abs(way.x)) return;
        // While a menu or a dialog lies on top, a swipe must not move the card beneath.
        if (m_StrengthenButtonsPanel->Active() || GUIOverlayManager::I()->IsDialogOpen(this))
            return;
        ShowCardView(way.y > 0);
    });
}

void DugoutCharaDataDetailUI::OnDisable() {
    // Undoes the Add of OnEnable under the same key, so that a hidden page doesn't react to
    // swipes.
    World::Get<Gestures>().onSwipeEnd.Remove(this);
    UtilUIDialogBase::OnDisable();
}

void DugoutCharaDataDetailUI::Show(const Chara& cData, CloseCallback closeCallback, bool isSOC,
                                   bool bResetButtons, bool isBackMemberList) {
    m_CacheData = cData;
    SetCloseCallback(std::move(closeCallback));
    // A page that closes without a choice must not follow the choice of its last showing.
    m_nSelectNo = SELECT_CLOSE;
    m_IsSOC = isSOC;
    // Set but not cleared here, so that the way back to the member list survives a training and
    // the return from it. Close2018 clears it on a plain close.
    if (isBackMemberList) m_IsBackMemberList = true;
    // A Leave still running would destroy the card made below and change the scene.
    StopRoutines();
    Owner().SetActive(true);
    Owner().SetLocalPosition({0, 0, 0});
    SetActiveBlockTouch(true);
    SetButtonEnable(true);
    if (const auto& bundles = AssetBundleManager::order()) {
        bundles->LoadTexture(m_BG, AssetBundleId::DUGOUT2016, "dugout_back_playersdetails", {});
    }
    // Without a reset an open menu stays open, and SetupButtons brings its awakening part up to
    // date.
    if (bResetButtons) ResetTrainingMenu();
    SetupInfomation();
    // The new card starts unpaused, so the flag of the last one must go before ShowCardView looks
    // at it.
    m_isCardPaused = false;
    if (const Ref<CardUI> card = m_stage.Create(cData, m_CardPivot, Card_Util::ViewType::ALL)) {
        if (m_bEnableForgotSubAbility) m_stage.LetForget(cData);
        card->Show(cData, nullptr, true);
    }
    ShowCardView(false);
    PlayInAnimation([] {});
    App::Sound()->PlaySE("OpenCard");
    StartTutorials();
    StartRoutine(AskMaxMainAbilityLevel());
}

/// The panels for its development want to know it.
Routine DugoutCharaDataDetailUI::AskMaxMainAbilityLevel() {
    co_await UtilDugout::DBRequestGetMaxMainAbilityLevel(m_CacheData).Freely();
}

void DugoutCharaDataDetailUI::StartTutorials() const {
    std::deque<TutorialIds> tutorials = {TutorialIds::DUGOUT2016_DETAIL};
    // The limits add up: season 2100 queues all three, season 1500 the first two, season 1499 just
    // the first. The one for mascots is extra.
    if (m_CacheData->season > 1499) tutorials.push_back(TutorialIds::DUGOUT2016_DETAIL_2015);
    if (m_CacheData->season > 2099) tutorials.push_back(TutorialIds::DUGOUT2016_SERVANT_COACHING);
    if (m_CacheData->IsMascot() && m_CacheData->IsMascot_LearnableSubAbility()) {
        tutorials.push_back(TutorialIds::DUGOUT2016_MASCOT_SUBABILITY);
    }
    UtilTutorial::ShowTutorialQueue(std::move(tutorials));
}

CardDevelopment DugoutCharaDataDetailUI::Rules() const {
    // Built anew for each question, as it refers to the card in m_CacheData and mustn't outlive a
    // change of that. Until topData is there the ceiling is 0, and no level counts as awakable.
    return {*m_CacheData, DugoutData::topData ? DugoutData::topData->maxFreakOutLevel : 0};
}

void DugoutCharaDataDetailUI::SetupInfomation() {
    constexpr float EXP_OF_A_LEVEL = 100;
    const CharaData& card = *m_CacheData;
    m_Info->Setup(m_CacheData);
    m_Info->SetMiddleViewType(DugoutCharaDataListUI::MiddleView::Main);
    m_Info->ShowDetails();
    // The meter is for cards still short of their top level; one with a limit break level above 0
    // has none, whatever its own level.
    const bool isGrowing = card.lv != card.maxLv && Rules().Level() == 0;
    m_LvMeter->Owner().Parent()->SetActive(isGrowing);
    m_LvMeter->SetFill(float(card.exp) / EXP_OF_A_LEVEL);
    const std::array rules = {card.RuleParam1(), card.RuleParam2(), card.RuleParam3()};
    for (size_t i = 0; i < m_Rule.size(); ++i) {
        m_Rule[i]->SetText(rules[i] > 0 ? fmt::format("+{}", rules[i]) : "");
    }
    m_SupportTitle->SetActive(!card.Servants.empty());
    for (size_t i = 0; i < SERVANT_SLOTS.size(); ++i) {
        m_SupportSlots[i]->SetActive(card.Servants.size() > i);
        const std::string url = card.GetServantThumbnailUrl(SERVANT_SLOTS[i]);
        m_SupportSlots[i]->Find("Kind")->SetActive(url.empty());
        App::Texture()->load(m_SupportPictures[i], url, {}, [picture = m_SupportPictures[i]] {
            // If loading ends with the black texture, the picture is switched off instead of
            // covering the slot in black.
            picture->SetEnabled(picture->GetTexture() != TextureManager::Black());
        });
    }
    SetupButtons();
    SetupCounts();
}

void DugoutCharaDataDetailUI::SetupButtons() {
    const CharaData& card = *m_CacheData;
    const CardDevelopment rules = Rules();
    // Sets how one button looks. In change mode it is shown as disabled, whatever the rules say;
    // the marks for complete and locked are optional.
    const auto show = [this](const Development& one, bool isShown, bool isWhite, bool isComplete,
                             bool isLocked) {
        one.button->SetActive(isShown);
        ShowEnabled(*one.button, isWhite && !m_bChangeMode);
        if (one.complete) one.complete->SetActive(isComplete);
        if (one.lock) one.lock->SetActive(isLocked);
    };
    const bool isGrade = rules.IsActiveGradeButton();
    const bool spLocked = rules.IsLockSpecialStrengthenButton();
    const bool awakeningLocked = rules.IsLockAwakeningButton();
    const bool isEvolution = rules.IsActiveEvolutionButton();
    const bool canCaptain = card.CanCaptain();
    show(m_Strengthen, true, rules.CanStrengthen(), false, false);
    show(m_SP, !isGrade, !spLocked, rules.IsCompleteSpecialStrengthen(), spLocked);
    show(m_Grade, isGrade, !card.RA, rules.IsCompleteGradeStrengthen(), rules.IsLockGradeButton());
    show(m_Awakening, true, !awakeningLocked, rules.IsCompleteAwakeningButton(), awakeningLocked);
    show(m_Evolution, isEvolution, true, false, false);
    show(m_ReleaseNGTrade, rules.IsActiveNGTradeUnlockButton() && !isEvolution,
         !card.absoluteNgTradePresent, false, card.absoluteNgTradePresent);
    show(m_ChangeOrder, !m_IsSOC, !rules.IsCoach() && !card.isServantOnly, false, false);
    show(m_SetCaptain, !m_IsSOC && !card.IsMascot(), canCaptain, false, false);
    show(m_SetSOCCaptain, m_IsSOC && !card.IsMascot(), canCaptain, false, false);
    for (const auto* captain : {&m_SetCaptain, &m_SetSOCCaptain}) {
        // PressCaptain has no message for a card that can't lead, so its buttons are turned off
        // altogether.
        captain->button->Get<Button>()->SetEnabled(canCaptain);
    }
    // The order must match m_StrengthenChoices: player, head coach, coach, sub ability.
    const std::array choices = {rules.CanStrengthenByPlayer(), rules.CanStrengthenByHeadCoach(),
                                rules.CanStrengthenByCoach(), card.CanSubAbilityStrengthen()};
    for (size_t i = 0; i < choices.size(); ++i) ShowEnabled(*m_StrengthenChoices[i], choices[i]);

    // After an awakening the page may come back with its menu open. A finished card has nothing
    // left to choose, so the menu shuts at once; any other may have passed from level 6 to 7 and
    // need the other group of buttons.
    if (rules.IsCompleteAwakeningButton() &&
        (m_AwakeningButtons->Active() || m_AwakeningButtons_OverGrade5->Active())) {
        ResetTrainingMenu();
    } else if (m_AwakeningButtons->Active() || m_AwakeningButtons_OverGrade5->Active()) {
        SetupAwakeningButton();
    }
}

void DugoutCharaDataDetailUI::SetupCounts() {
    if (!DugoutData::topData) return;
    int headCoaches = 0, coaches = 0;
    for (const Chara& card : DugoutData::topData->memberData.lstMember) {
        // Tested first, so a card flagged as both counts once, as a head coach.
        if (card->isHeadCoach) {
            ++headCoaches;
        } else if (card->isCoach) {
            ++coaches;
        }
    }
    const std::array counts = {headCoaches, headCoaches, coaches,
                               DugoutData::topData->subAbMagsCnt};
    for (size_t i = 0; i < m_Counts.size(); ++i) {
        m_Counts[i]->SetText(fmt::format("所持数:{}", counts[i]));
    }
}

/// From some level on head coaches of several ranks may be used. By level: the sprites of the
/// ultimate, diamond, extreme and glorious ones.
void DugoutCharaDataDetailUI::SetupAwakeningButton() {
    // A 0 hides the button. At level 9 there is none for the ultimate coach, and the others get
    // training_10, training_11 and training_12.
    static const std::map<int, std::array<int, 4>> Sprites = {{7, {5, 6, 0, 0}},
                                                              {8, {7, 8, 9, 0}},
                                                              {9, {0, 10, 11, 12}},
                                                              {10, {0, 13, 14, 15}},
                                                              {11, {0, 0, 14, 15}}};
    constexpr int FIRST_LEVEL = 7;
    const int level = Rules().Level();
    m_AwakeningButtons->SetActive(level < FIRST_LEVEL);
    m_AwakeningButtons_OverGrade5->SetActive(level >= FIRST_LEVEL);
    const auto sprites = Sprites.find(level);
    if (sprites == Sprites.end()) return;
    for (size_t i = 0; i < m_OverGradeSprites.size(); ++i) {
        const int sprite = sprites->second[i];
        m_OverGradeSprites[i]->Owner().SetActive(sprite != 0);
        m_OverGradeSprites[i]->SetSprite(fmt::format("training_{}", sprite));
    }
    // Comes after the buttons have been shown or hidden, so that the grid can arrange those that
    // are left.
    m_OverGradeSprites.front()->Owner().GetAbove<Grid>()->Layout();
}

// The card itself

void DugoutCharaDataDetailUI::ShowCardView(bool whole) {
    constexpr float ZOOM_SECONDS = 0.35f;
    // A zoom still running is dropped, and the new one starts from m_whole, where the old one had
    // got to. A quick swipe up and down thus turns the card back halfway without a jump.
    Tween::Stop(*this, "zoom");
    for (const auto* parts : {&m_InfoParts, &m_CardParts}) {
        for (const Ref<Node>& part : *parts) part->SetActive((parts == &m_CardParts) == whole);
    }
    m_CardPause->SetActive(whole && m_CacheData->HasEffectOrAnimation());
    // The pause button goes away with the whole view, so a paused card must be set going again
    // here; the player couldn't do it from the small view.
    if (!whole && m_isCardPaused) PauseCard(false);
    Tween::Value(*this, m_whole, whole ? 1.0f : 0.0f, [this](float now) { PlaceCard(now); },
                 {.seconds = ZOOM_SECONDS, .easing = Easing::CubicOut, .name = "zoom"});
}

void DugoutCharaDataDetailUI::PlaceCard(float whole) {
    constexpr float SMALL = 0.42f;
    constexpr Vec3 SMALL_PLACE{-194, 330, 0}, WHOLE_PLACE{0, 60, 0};
    m_whole = whole;
    // Halfway, at 0.5, the scale is 0.71 and the place (-97, 195).
    const float scale = glm::mix(SMALL, 1.0f, whole);
    m_CardPivot->SetLocalScale({scale, scale, 1});
    m_CardPivot->SetLocalPosition(glm::mix(SMALL_PLACE, WHOLE_PLACE, whole));
}

void DugoutCharaDataDetailUI::PauseCard(bool pause) {
    m_isCardPaused = pause;
    const auto& card = m_stage.Card();
    if (!card) return;
    pause ? card->PauseEffectOrAnimation() : card->PlayEffectOrAnimation();
}

// Menus

void DugoutCharaDataDetailUI::OpenMenu(Menu menu) {
    constexpr float OPEN_SECONDS = 0.75f;
    GuiSoundHelper::PlayOKSound();
    // A closing slide may still run; at its end it calls ResetTrainingMenu, which would shut the
    // menu just opened.
    Tween::Stop(m_StrengthenButtonsPanel);
    m_StrengthenButtonsPanel->SetActive(true);
    m_StrengthenButtons->SetActive(menu == Menu::Strengthen);
    // Both awakening groups start hidden; SetupAwakeningButton then shows the one that fits the
    // level.
    m_AwakeningButtons->SetActive(false);
    m_AwakeningButtons_OverGrade5->SetActive(false);
    if (menu == Menu::Awakening) SetupAwakeningButton();
    Tween::Move(m_StrengthenButtonsPanel, {.y = PANEL_OPEN},
                {.seconds = OPEN_SECONDS, .local = true});
}

// Shuts the menu at once and puts the panel at its starting height, from which the next opening
// slide begins.
void DugoutCharaDataDetailUI::ResetTrainingMenu() {
    Tween::Stop(m_StrengthenButtonsPanel);
    const Vec3 place = m_StrengthenButtonsPanel->LocalPosition();
    m_StrengthenButtonsPanel->SetLocalPosition({place.x, PANEL_HIDDEN, place.z});
    m_StrengthenButtonsPanel->SetActive(false);
    for (const auto& group :
         {m_StrengthenButtons, m_AwakeningButtons, m_AwakeningButtons_OverGrade5}) {
        group->SetActive(false);
    }
}

// Slides the panel away first and leaves the shutting to ResetTrainingMenu at the end, so the
// buttons stay visible on the way down.
void DugoutCharaDataDetailUI::ResetButtonObjActive() {
    constexpr float CLOSE_SECONDS = 0.5f;
    Tween::Stop(m_StrengthenButtonsPanel);
    Tween::Move(m_StrengthenButtonsPanel, {.y = PANEL_HIDDEN},
                {.seconds = CLOSE_SECONDS,
                 .easing = Easing::CubicIn,
                 .local = true,
                 .onComplete = Bind(this, &DugoutCharaDataDetailUI::ResetTrainingMenu)});
}

// Presses

void DugoutCharaDataDetailUI::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = SELECT_CLOSE;
    StartRoutine(Leave());
}

void DugoutCharaDataDetailUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    ResetButtonObjActive();
}

void DugoutCharaDataDetailUI::OnClickMisc(const Ref<Node>& obj) {
    const std::string& name = obj->Name();
    // Buttons that just move, turn or pause the card come before the test of m_bChangeMode, so
    // they work while cards are being swapped.
    if (name == "CardInformationButton" || name == "MinCardButton") {
        GuiSoundHelper::PlayOKSound();
        return ShowCardView(name == "CardInformationButton");
    }
    if (name == "RotateCardButton" || name == "PauseCardEffectButton") {
        GuiSoundHelper::PlayOKSound();
        if (name == "PauseCardEffectButton") return PauseCard(!m_isCardPaused);
        if (const auto& card = m_stage.Card()) card->Rotate();
        return;
    }

    using Self = DugoutCharaDataDetailUI;
    // Wraps one of the AwakeningBy methods. It is asked at the moment of the press, so it goes by
    // the card's level then.
    const auto choose = [](TrainingSelectMode (CardDevelopment::*mode)() const) {
        return [mode](Self& ui) { ui.Choose(CodeOf((ui.Rules().*mode)())); };
    };
    // Static and so shared by all pages of this class: the handlers are given the page as ui and
    // must not capture this.
    static const std::map<std::string, std::function<void(Self&)>> Presses = {
        {"SetSupportCardButton", [](Self& ui) { ui.Choose(SELECT_SERVANT); }},
        {"SetRACardButton", [](Self& ui) { ui.Choose(SELECT_SERVANT_RA); }},
        {"SetPrizeCardButton", [](Self& ui) { ui.Choose(SELECT_SERVANT_PRIZE); }},
        {"SetCoachingCardButton", [](Self& ui) { ui.Choose(SELECT_SERVANT_COACHING); }},
        {"StrengthenButton", &Self::PressStrengthen},
        {"SpecialStrengthenButton", &Self::PressSpecial},
        {"GradeButton", &Self::PressGrade},
        {"OrderButton", &Self::PressOrder},
        {"AwakeningButton", &Self::PressAwakening},
        {"CaptainButton", &Self::PressCaptain},
        {"SOCCaptainButton", &Self::PressCaptain},
        {"TradeReleaseButton", &Self::PressTradeRelease},
        {"EvolutionButton", &Self::PressEvolution},
        {"StrengthenByPlayerButton",
         [](Self& ui) {
             // Asks the same rule that SetupButtons used for the look of this button; a press
             // against it is passed over in silence.
             if (ui.Rules().CanStrengthenByPlayer()) ui.Choose(SELECT_TRAINING);
         }},
        {"StrengthenByHeadCoachButton",
         [](Self& ui) {
             if (ui.Rules().CanStrengthenByHeadCoach()) ui.Choose(SELECT_TRAINING_HEADCOACH);
         }},
        {"StrengthenByCoachButton",
         [](Self& ui) {
             if (ui.Rules().CanStrengthenByCoach()) ui.Choose(SELECT_TRAINING_COACH);
         }},
        {"StrengthenSubAbilityButton",
         [](Self& ui) {
             if (ui.m_CacheData->CanSubAbilityStrengthen()) ui.Choose(SELECT_TRAINING_SUB_ABILITY);
         }},
        {"AwakeningByPlayerButton", [](Self& ui) { ui.Choose(SELECT_TRAINING_AWAKENING); }},
        {"AwakeningByHeadCoachButton",
         [](Self& ui) { ui.Choose(SELECT_TRAINING_AWAKENING_HEADCOACH); }},
        {"AwakeningByHeadCoachGloriousButton", choose(&CardDevelopment::AwakeningByGlorious)},
        {"AwakeningByHeadCoachExtremeButton", choose(&CardDevelopment::AwakeningByExtreme)},
        {"AwakeningByHeadCoachDiamondButton", choose(&CardDevelopment::AwakeningByDiamond)},
        {"AwakeningByHeadCoachUltimateButton", choose(&CardDevelopment::AwakeningByUltimate)},
    };
    const auto press = Presses.find(name);
    if (press == Presses.end()) return;  // the row's own buttons
    if (m_bChangeMode) return TellWhyNot("入れ替え中", "入れ替え中は行うことができません。");
    press->second(*this);
}

void DugoutCharaDataDetailUI::PressStrengthen() {
    if (Rules().CanStrengthen()) OpenMenu(Menu::Strengthen);
}

void DugoutCharaDataDetailUI::PressSpecial() {
    const CardDevelopment rules = Rules();
    // The order decides what the player hears: first that the card can't have this training at
    // all, then that its level is too low. When all trainings are done, nothing happens.
    if (rules.CannotSpecialOrAwakeningStrengthen()) {
        return TellWhyNot("スペシャル強化", "この選手はスペシャル強化することができません");
    }
    if (m_CacheData->lv != m_CacheData->maxLv) {
        return TellWhyNot("スペシャル強化", "レベルを最大にすると開放");
    }
    if (!rules.IsCompleteSpecialStrengthen()) Choose(SELECT_TRAINING_SP);
}

void DugoutCharaDataDetailUI::PressGrade() {
    const CardDevelopment rules = Rules();
    if (rules.CanGradeStrengthen()) return Choose(SELECT_TRAINING_GRADE);
    // A card at its top grade gets no message; RA cards and those not yet ready for grading do.
    if (!m_CacheData->RA && rules.IsCompleteGradeStrengthen()) return;
    TellWhyNot("グレード強化", "この選手はグレード強化することができません");
}

void DugoutCharaDataDetailUI::PressAwakening() {
    const CardDevelopment rules = Rules();
    if (rules.CannotSpecialOrAwakeningStrengthen()) {
        return TellWhyNot("覚醒強化", "この選手は覚醒強化することができません");
    }
    if (rules.IsCompleteAwakeningButton()) return;
    // The text spells out 3 trainings while the test goes by STRENGTHEN_SP_MAX, so both have to
    // change together.
    if (!rules.IsCompleteSpecialStrengthen()) {
        return TellWhyNot("覚醒強化", "3回スペシャル強化すると開放");
    }
    OpenMenu(Menu::Awakening);
}

void DugoutCharaDataDetailUI::PressEvolution() {
    if (m_CacheData->lv == m_CacheData->maxLv) return Choose(SELECT_TRAINING_EVOLUTION);
    Tell("進化", "レベルを最大にすると開放");
}

void DugoutCharaDataDetailUI::PressOrder() {
    if (!Rules().IsCoach() && !m_CacheData->isServantOnly) Choose(SELECT_CHANGE_ORDER);
}

void DugoutCharaDataDetailUI::PressCaptain() {
    if (m_CacheData->CanCaptain()) StartRoutine(AppointCaptain());
}

Routine DugoutCharaDataDetailUI::AppointCaptain() {
    GuiSoundHelper::PlayOKSound();
    const engine::Answer<int> choice;
    Dialog<YesDialog>()->Show("キャプテン設定",
                              m_CacheData->name + "選手を\nキャプテンに任命します", choice, true);
    // Any answer but YES ends here, before a request is made.
    if (co_await choice != YES) co_return;
    co_await UtilDugout::DBRequestChangeLeader(m_CacheData);
    // The row and both buttons are changed by hand, as the page isn't set up anew after this
    // request.
    m_Info->SetLeader(true);
    for (const auto* captain : {&m_SetCaptain, &m_SetSOCCaptain}) {
        SetUsable(*captain->button->Get<Button>(), false);
    }
}

void DugoutCharaDataDetailUI::PressTradeRelease() {
    // Comes before the count of agents, because no number of them lifts this ban.
    if (m_CacheData->absoluteNgTradePresent) {
        return TellWhyNot(
            "完全トレード不可",
            "完全トレード不可カードはエージェントカード(トレ不可解除アイテム)を使用してもトレ"
            "ード不可を解除することはできません");
    }
    if (DugoutData::topData->agentsCnt <= 0) {
        return TellWhyNot("トレード不可解除",
                          "エージェントカード(トレ不可解除アイテム)を所持しておりません");
    }
    StartRoutine(ReleaseNGTrade());
}

Routine DugoutCharaDataDetailUI::ReleaseNGTrade() {
    GuiSoundHelper::PlayOKSound();
    // PressTradeRelease has made sure of at least one, so the number after the arrow doesn't fall
    // below 0.
    const int agents = DugoutData::topData->agentsCnt;
    const engine::Answer<int> choice;
    Dialog<YesDialog>()->Show(
        "トレード不可解除",
        fmt::format("トレード不可を解除しますか?\nエージェントカード:{}→{}", agents, agents - 1),
        choice, true);
    if (co_await choice != YES) co_return;
    co_await UtilDugout::DBRequestReleaseNGTrade(m_CacheData);
    // The newest data must be in place before the page is filled, or it would show the card as it
    // was before the release.
    m_CacheData = DugoutData::Newest(m_CacheData);
    SetupInfomation();
    Tell("トレード不可解除", "トレード不可を解除しました");
}

// Closing

void DugoutCharaDataDetailUI::Choose(int code) {
    GuiSoundHelper::PlayOKSound();
    m_nSelectNo = code;
    StartRoutine(Leave());
}

Routine DugoutCharaDataDetailUI::Leave() {
    // No further press may change m_nSelectNo while the card is on its way out.
    SetButtonEnable(false);
    const engine::Answer<> hidden;
    m_stage.Hide(hidden);
    co_await hidden;
    m_stage.Destroy();
    co_await NextFrame();
    Close2018();
}

/// The page stays until the dugout shows something else, and closes with it.
void DugoutCharaDataDetailUI::Close2018() {
    const auto& root = Dugout2016SceneRoot::I();
    if (!root) return DoCloseCallback();
    // Copies, because changing the scene can close or reopen this page and so alter its fields
    // while they are in use.
    const int code = m_nSelectNo;
    const Chara card = m_CacheData;
    const bool fromMemberList = m_IsBackMemberList;
    if (const auto training = Trainings.find(code); training != Trainings.end()) {
        root->ChangeTrainingScene(training->second, card,
                                  {.memberList = fromMemberList, .charaDetail = true});
    } else if (const auto menu = SubMenus.find(code); menu != SubMenus.end()) {
        root->ChangeSubMenuScene(
            menu->second, card,
            {.memberList = fromMemberList, .charaDetail = menu->second != Menus::ChangeOrder});
    } else if (std::exchange(m_IsBackMemberList, false)) {
        // A plain close uses up the flag. The trainings and submenus above leave it set, so the
        // player still gets back to the list after them.
        root->ChangeSubMenuScene(Menus::MemberList, card, {.memberList = true});
    } else {
        root->ChangeSubScene(Dugout2016SceneRoot::SUBSCENE::MAIN);
    }
}

void DugoutCharaDataDetailUI::HideByForce() {
    // There is no out-animation and no change of scene: the card is given back at once, before the
    // base class closes the page.
    m_stage.Destroy();
    UtilUIDialogBase::HideByForce();
}

}  // namespace game

/*
 * Fills the front of a card from its record and plays the growth shown when one record turns into
 * a later one. Initialize starts the picture load, sets texts, gauge and icons, then calls
 * OnInitialize for the face's own parts; the picture callback waits until both fill and load are
 * done. Compo keeps both records and hands on from step to step through tween callbacks: gauge,
 * level, special icons, kakusei, grade, and last the parameter count. A step with nothing to show
 * passes straight on, so that AnimationCallback can be reached at the end.
 */
#include "game/cards/faces/Card_FrontSide_Base.h"

#include "engine/core/Text.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/app/UtilSystem.h"
#include "game/resources/TextureManager.h"

namespace game {

namespace {

constexpr int FullGauge = 100;
constexpr int SpecialLevels = Dugout::CharaLimitBreak::SPECIAL_LEVELS;
constexpr Colour Yellow{1, 0.92156863f, 0.015686275f, 1};
constexpr Colour Red{1, 0, 0, 1};
// Compo stops a wait of this name, so a second call doesn't leave the first one's start pending.
constexpr const char* WaitName = "WaitForSecond";

/// Of the special level after so many others.
std::string RaisedIcon(const Dugout::CharaData& card, int level) {
    // The level counts from 0, so 0 asks for RaisedAt(1). The limitBreak isn't tested here:
    // InitSPIcon checks it first, and SPLevelUp turns off before OnSPLevelUp without one.
    return Card_FrontSide_Base::GetSPIconName(card.season, card.limitBreak->RaisedAt(level + 1) - 1,
                                              card.IsPitcher(), card.IsMascot() || card.IsGrzSP());
}

}  // namespace

void Card_FrontSide_Base::ParamTitle::Show(int role) const {
    const auto& titles = Card_Util::GetParamLabel(role);
    ParamTitle_1->SetText(titles[0]);
    ParamTitle_2->SetText(titles[1]);
    ParamTitle_3->SetText(titles[2]);
}

void Card_FrontSide_Base::OnDestroy() {
    UtilSystem::ReleaseTexture(Thumbnail, true);
    ReseaseTexture();
    ReleaseGameObject();
}

void Card_FrontSide_Base::Initialize(const Dugout::Chara& charaData, Card_Util::ViewType viewType,
                                     bool noSilhouette) {
    // Numbers the fill. A load that answers with an older number belongs to a former record and is
    // dropped.
    ++m_fill;
    m_filling = true;
    m_loaded = false;
    m_Chara = charaData;
    // Taken before the first colouring, since InitSPIcon paints the labels and later fills need
    // the template's colour back.
    if (m_fill == 1) m_paramColour = Param1->GetColour();
    animationDisable = Card_Util::HidesAnimation(viewType);
    LoadThumbnail(*charaData, noSilhouette);

    ShowAbility(*charaData);
    SetName(charaData->prof ? ToUpper(charaData->prof->eng) : "");
    InitGauge(*charaData);
    // Comes before OnInitialize, where some faces replace the percentage that their SetLevel
    // writes.
    SetLevel(charaData->lv, charaData->exp);
    ShowPosition(*charaData);
    InitParam(charaData->p1, charaData->p2, charaData->p3);
    InitSPIcon(*charaData);
    const bool showsStatus = !Card_Util::HidesStatus(viewType);
    // A former fill may have switched these off. They go off only after OnInitialize, so what the
    // face switches on there doesn't bring a hidden status back.
    for (const auto& status : lstStatus) status->SetActive(true);
    LevelGroup->SetActive(true);
    OnInitialize(*charaData);
    if (!showsStatus) {
        for (const auto& status : lstStatus) status->SetActive(false);
        LevelGroup->SetActive(false);
    }

    m_filling = false;
    // A load that answered during the fill was only noted; its callback runs now.
    if (m_loaded) PicturesLoaded(m_fill);
}

std::string Card_FrontSide_Base::PictureUrl(const Dugout::CharaData& charaData, bool noSilhouette) {
    return CardIdentity(charaData).Path(noSilhouette ? "card_orig" : "card", ".jpg");
}

void Card_FrontSide_Base::LoadThumbnail(const Dugout::CharaData& charaData, bool noSilhouette) {
    Thumbnail->SetEnabled(false);
    if (IsAssembled(charaData)) return;
    const auto& textures = App::Texture();
    // Without a texture manager the load counts as done, or whoever waits for the callback would
    // wait for ever.
    if (!textures) return PicturesLoaded(m_fill);
    textures->load(Thumbnail, PictureUrl(charaData, noSilhouette), {},
                   Bind(this, [this, fill = m_fill] {
                       if (fill != m_fill) return;
                       Thumbnail->SetEnabled(true);
                       if (!m_loaded) PicturesLoaded(fill);  // else it has come after a failure
                   }));
}

void Card_FrontSide_Base::PicturesLoaded(int fill) {
    if (fill != m_fill) return;
    m_loaded = true;
    if (m_filling) return;  // whoever hears it finds the whole card
    // A copy is called, so the callback may replace the member while it runs.
    if (const auto callback = completeLoadImageCallback) callback();
}

void Card_FrontSide_Base::Cache(const std::string& url, const Callback& cachedCallback,
                                const Callback& onError) {
    const auto& textures = App::Texture();
    if (!textures || textures->IsCached(url)) {
        if (cachedCallback) cachedCallback();
        return;
    }
    textures->loadSimple(
        url,
        [cachedCallback](const Ref<Texture>& texture) {
            // The texture itself isn't shown here, so it goes at once. The lambda holds no card,
            // which may be gone by then.
            Card_Util::DestroyServerTexture(texture);
            if (cachedCallback) cachedCallback();
        },
        onError);
}

void Card_FrontSide_Base::CacheTexture(const Dugout::Chara& charaData, Callback cachedCallback,
                                       Callback onError) {
    // Fetches the "card" picture; a fill with noSilhouette asks for "card_orig", which this
    // doesn't bring.
    Cache(PictureUrl(*charaData, false), cachedCallback, onError);
}

void Card_FrontSide_Base::ShowAbility(const Dugout::CharaData& charaData) {
    std::string text = MemberParam::AbilityCategoryName(charaData.ab) + charaData.abn;
    if (charaData.abLv > 0) text += fmt::format("+{}", charaData.abLv);
    AbiName->SetText(text);
}

void Card_FrontSide_Base::ShowPosition(const Dugout::CharaData& charaData) {
    static constexpr std::array Marks = {"", "△ ", "◯ ", "◎ "};
    const bool hasMark = charaData.season >= 1401 && !charaData.IsMascot() && !charaData.isCoach &&
                         !charaData.isHeadCoach && !charaData.IsGrzSP();
    // As size_t a negative grade would turn huge and fail the bound below too, so no mark is
    // shown.
    const auto grade = static_cast<size_t>(charaData.Positions.Get(
        Dugout::DUGOUT_POSITION(charaData.mainPos), Dugout::DUGOUT_GRADE::NONE));
    Position->SetText((hasMark && grade < Marks.size() ? Marks[grade] : "") +
                      Card_Util::GetPositionName(charaData));
}

void Card_FrontSide_Base::InitGauge(const Dugout::CharaData& charaData) {
    const bool isFull = charaData.limitBreak && charaData.limitBreak->lv >= 1;
    SetGauge(isFull ? FullGauge : charaData.exp, charaData.season);
}

// The template's size is measured once, before the first change, and each later size is a share of
// it: 50 on a width of 200 gives 100. Zero stands for not yet measured. An empty gauge is hidden,
// its size left alone. Seasons 1401 to 1499 fill by height.
void Card_FrontSide_Base::SetGauge(int nGauge, int season) {
    if (defoultGaugeWidth == 0) {
        defoultGaugeWidth = GaugeBar->Width();
        defoultGaugeHeight = GaugeBar->Height();
    }
    const int gauge = std::clamp(nGauge, 0, FullGauge);
    GaugeBar->Owner().SetActive(gauge > 0);
    if (gauge == 0) return;
    if (season > 1400 && season < 1500)
        GaugeBar->SetHeight(gauge * defoultGaugeHeight / FullGauge);
    else
        GaugeBar->SetWidth(gauge * defoultGaugeWidth / FullGauge);
}

void Card_FrontSide_Base::SetLevel(int nLevel, int) {
    SetLevel(std::to_string(nLevel));
}

void Card_FrontSide_Base::InitParam(int param1, int param2, int param3) {
    Param1->SetText(std::to_string(param1));
    Param2->SetText(std::to_string(param2));
    Param3->SetText(std::to_string(param3));
}

void Card_FrontSide_Base::SetParamColor(int nType, Colour colour) {
    const std::array labels = {Param1, Param2, Param3};
    if (nType >= 1 && nType <= 3) labels[static_cast<size_t>(nType - 1)]->SetColour(colour);
}

void Card_FrontSide_Base::SetParamColor_All(Colour colour) {
    for (int type = 1; type <= 3; ++type) SetParamColor(type, colour);
}

void Card_FrontSide_Base::ColourRaisedParams(const Dugout::CharaData& charaData, Colour colour) {
    if (!charaData.limitBreak) return;
    for (int type = 1; type <= 3; ++type) {
        if (charaData.limitBreak->GetParam(type) > 0) SetParamColor(type, colour);
    }
}

void Card_FrontSide_Base::InitSPIcon(const Dugout::CharaData& charaData) {
    // Clears the colours of a former record first. A face that colours raised parameters in
    // OnInitialize paints over this yellow.
    SetParamColor_All(m_paramColour);
    ColourRaisedParams(charaData, Yellow);
    for (int i = 0; i < std::ssize(SP_icon); ++i) {
        const auto& icon = SP_icon[static_cast<size_t>(i)];
        const bool reached =
            charaData.limitBreak && i < SpecialLevels && charaData.limitBreak->lv > i;
        const std::string sprite = reached ? RaisedIcon(charaData, i) : "";
        icon->SetSprite(sprite);
        icon->Owner().SetActive(!sprite.empty());
    }
}

void Card_FrontSide_Base::SetPanelSortOrder(int sortOrder) {
    // Raised before use: 100 gives 110, 120 and so on in list order.
    for (const auto& panel : lstSortOrderPanel) panel->sortingOrder = sortOrder += 10;
}

void Card_FrontSide_Base::Compo(const Dugout::Chara& befour, const Dugout::Chara& after,
                                Callback callBack) {
    befourChara = befour;
    targetChara = after;
    AnimationCallback = std::move(callBack);
    Tween::Stop(*this, WaitName);
    WaitForSecond(0.5f, [this] {
        const auto& before = *befourChara;
        const auto& target = *targetChara;
        if (before.lv < target.lv || before.exp < target.exp) {
            return MoveGauge(before.exp, before.lv == target.lv ? target.exp : FullGauge,
                             before.lv);
        }
        SetGauge(target.lv == target.maxLv ? FullGauge : target.exp, target.season);
        SPLevelUp();
    });
}

/// A tween, since a routine ends when the card is turned to its back.
void Card_FrontSide_Base::WaitForSecond(float fWaitTime, Callback callback) {
    Tween::Wait(*this, {.seconds = fWaitTime, .name = WaitName, .onComplete = std::move(callback)});
}

void Card_FrontSide_Base::MoveGauge(int befourGauge, int afterGauge, int nowLevel) {
    Tween::Value(
        *this, static_cast<float>(befourGauge), static_cast<float>(afterGauge),
        [this, nowLevel](float gauge) {
            SetGauge(static_cast<int>(gauge), targetChara->season);
            SetLevel(nowLevel, static_cast<int>(gauge));
        },
        {.onComplete = [this, nowLevel, afterGauge] { FinishGauge(nowLevel, afterGauge); }});
}

// From level 3 at 40 to level 5 at 20 the gauge runs from 40 to 100, the jump to level 5 comes
// back here with 0, and the gauge runs from 0 to 20. Within one level it runs straight to the new
// experience.
void Card_FrontSide_Base::FinishGauge(int level, int exp) {
    if (exp == FullGauge && level < targetChara->lv) {
        PlayPop();
        LevelUpAnim();
    } else if (exp == targetChara->exp || exp == FullGauge) {
        SPLevelUp();
    } else {
        MoveGauge(0, targetChara->exp, level);
    }
}

/// One jump, whatever the number of levels.
void Card_FrontSide_Base::LevelUpAnim() {
    SetLevel(targetChara->lv, 0);
    // Captured before the move, so the label comes back to its exact place. At v = 1 it is 10 up
    // and 1.5 times as tall.
    const Vec3 place = Level->Owner().LocalPosition();
    const auto stretch = [this, place](float v) {
        Level->Owner().SetLocalPosition(place + Vec3(0, 10 * v, 0));
        Level->Owner().SetLocalScale({1, 1 + 0.5f * v, 1});
    };
    Tween::Value(*this, 0, 1, stretch, {.seconds = 0.1f, .onComplete = [this, stretch] {
                                            Tween::Value(*this, 1, 0, stretch,
                                                         {.seconds = 0.3f, .onComplete = [this] {
                                                              FinishGauge(targetChara->lv, 0);
                                                          }});
                                        }});
}

// A target record without limitBreak goes to the parameter count, past the grade too. A former
// record without one starts at level 0; one at SPECIAL_LEVELS or above has no special icon left to
// gain and goes on to kakusei.
void Card_FrontSide_Base::SPLevelUp() {
    if (!targetChara->limitBreak) return CountUpStatus();
    const int level = befourChara->limitBreak ? std::max(befourChara->limitBreak->lv, 0) : 0;
    if (befourChara->limitBreak) {
        if (level >= SpecialLevels) return KakuseiLevelUp();
        if (level >= targetChara->limitBreak->lv) return GradeLevelUp();
    }
    ColourRaisedParams(*targetChara, Yellow);
    OnSPLevelUp(level);
}

// Shows one level's icon per call and calls itself for the next: from 1 to 3 it's SP_icon[1], then
// SP_icon[2]. A level without sprite or icon is passed over without a wait. The first test must
// come before the second, or a card that ends at exactly SPECIAL_LEVELS would go to kakusei.
void Card_FrontSide_Base::OnSPLevelUp(int level) {
    if (level >= targetChara->limitBreak->lv) return GradeLevelUp();
    if (level >= SpecialLevels) return KakuseiLevelUp();
    const std::string sprite = RaisedIcon(*targetChara, level);
    if (sprite.empty() || level >= std::ssize(SP_icon)) return OnSPLevelUp(level + 1);
    const auto& icon = SP_icon[static_cast<size_t>(level)];
    icon->SetSprite(sprite);
    icon->SizeToSprite();
    icon->Owner().SetActive(true);
    icon->Owner().SetLocalScale(Vec3(0));
    Tween::Scale(icon, {.x = 1, .y = 1},
                 {.seconds = 0.5f, .easing = Easing::BounceOut, .onComplete = [this, level] {
                      OnSPLevelUp(level + 1);
                      PlayPop();
                  }});
}

void Card_FrontSide_Base::KakuseiLevelUp() {
    if (!targetChara->limitBreak) return CountUpStatus();
    if (befourChara->limitBreak && befourChara->limitBreak->lv >= targetChara->limitBreak->lv) {
        return GradeLevelUp();
    }
    // Nothing follows this call, so the hook itself has to lead on to the later steps.
    OnKakuseiLevelUp();
}

void Card_FrontSide_Base::GradeLevelUp() {
    const auto &before = befourChara->grade, &target = targetChara->grade;
    if (!target || (before && before->lv >= target->lv)) return CountUpStatus();
    OnGradeLevelup();
}

void Card_FrontSide_Base::CountUpStatus() {
    SetParamColor_All(Red);
    const auto show = [this](float share) {
        const auto at = [share](int before, int target) {
            // The fraction is cut off: 50 to 61 at half way shows 55. FinishCompo writes the exact
            // numbers.
            return before + static_cast<int>(static_cast<float>(target - before) * share);
        };
        const auto &before = *befourChara, &target = *targetChara;
        InitParam(at(before.p1, target.p1), at(before.p2, target.p2), at(before.p3, target.p3));
    };
    Tween::Value(Level, 0, 1, show, {.seconds = 0.4f, .onComplete = [this] { FinishCompo(); }});
}

void Card_FrontSide_Base::FinishCompo() {
    InitParam(targetChara->p1, targetChara->p2, targetChara->p3);
    if (befourChara->abLv < targetChara->abLv) ShowAbility(*targetChara);
    FinishAnimationCallback();
}

void Card_FrontSide_Base::ShowAnimation(std::string strEndAnimName) {
    const Ref<ClipPlayer> player = Get<ClipPlayer>();
    const auto* state = player ? player->FindEnding(strEndAnimName) : nullptr;
    // Without a matching clip the callback runs at once; with one, nothing here runs it.
    if (!state) return FinishAnimationCallback();
    player->Play(state->Name());
}

void Card_FrontSide_Base::FinishAnimationCallback() {
    // Called through a copy, since the callback may start another Compo, which assigns
    // AnimationCallback anew.
    if (const auto callback = AnimationCallback) callback();
}

void Card_FrontSide_Base::SerialPositionAdjust_BG() {
    if (SerialLabelTransform) SerialLabelTransform->SetLocalPosition({250, -104, 0});
}

}  // namespace game

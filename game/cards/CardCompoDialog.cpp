/*
 * Builds the text that tells how a card changed and runs the dialog that shows it. LevelUpText
 * compares the card before and after and joins the lines of its helpers. Show fills both panels
 * first; if the ability level rose, the ability panel follows the opening animation and gives way
 * to the summary when its clip ends or on a click, otherwise the summary appears at once. The
 * buttons store the answer in m_nSelectNo before the closing animation starts.
 */
#include "game/cards/CardCompoDialog.h"

#include "game/app/Native.h"
#include "game/app/UtilSystem.h"
#include "game/cards/Card_Util.h"
#include "game/dugout/data/CharaData.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(CardCompoDialog)

using CompoType = CardCompo::CompoType;

namespace {

// A view that has a texture keeps it, so repeated calls load nothing new; without the bundle
// manager the view stays as it is.
void Fill(const Ref<PictureView>& picture, std::string_view texture) {
    const auto& bundles = AssetBundleManager::order();
    if (picture->GetTexture() || !bundles) return;
    picture->SetTexture(bundles->Load<Texture>(AssetBundleId::CARD_ATLAS, texture));
}

std::string AbilityLine(const Dugout::CharaData& before, const Dugout::CharaData& after,
                        CompoType type) {
    // For a rise from 3 to 5, MainAbility shows both levels, +3 and +5, while the other types
    // state the gain, 2.
    if (before.abLv < after.abLv) {
        if (type == CompoType::MainAbility) {
            return fmt::format("メインアビリティが強化されました！\n+{}→ +{}", before.abLv,
                               after.abLv);
        }
        return fmt::format("アビリティが{}レベルアップした\n", after.abLv - before.abLv);
    }
    // An unchanged level is mentioned just for Compo_DrawAbility, where a rise was possible but
    // not certain.
    const bool missed = before.abLv == after.abLv && type == CompoType::Compo_DrawAbility;
    return missed ? "アビリティは強化されなかった\n" : "";
}

std::string LimitBreakLines(const Dugout::CharaData& before, const Dugout::CharaData& after) {
    if (!after.limitBreak) return {};
    const auto& labels = Card_Util::GetParamLabel(after.role);
    // A card without a limit break before counts as level 0. Levels above `from` up to `to` are
    // reported, so 0 to 2 means levels 1 and 2, as far as SPECIAL_LEVELS reaches.
    const int from = before.limitBreak ? before.limitBreak->lv : 0, to = after.limitBreak->lv;
    std::string text;
    for (int level = 1; level <= Dugout::CharaLimitBreak::SPECIAL_LEVELS; ++level) {
        if (level <= from || level > to) continue;
        // The number is taken as counted from 1, so 1 becomes label index 0. A 0 would turn into
        // -1, which as size_t is huge and fails the range check below, so no label is read out of
        // bounds.
        const auto raised = static_cast<size_t>(after.limitBreak->RaisedAt(level) - 1);
        if (raised < labels.size()) text += "『" + labels[raised] + "』をスペシャル強化した\n";
    }
    if (to > from && after.limitBreak->Awakenings() > 0) text += after.name + "を覚醒強化した\n";
    return text;
}

std::string GradeLine(const Dugout::CharaData& before, const Dugout::CharaData& after) {
    // Both records need a grade: a card that had none before gets no line, even if it has one now.
    const bool rose = before.grade && after.grade && before.grade->lv < after.grade->lv;
    return rose ? after.name + "のグレードを強化した\n" : "";
}

std::string ParameterLines(const Dugout::CharaData& before, const Dugout::CharaData& after) {
    const auto& labels = Card_Util::GetParamLabel(after.role);
    const std::array old = {before.p1, before.p2, before.p3}, now = {after.p1, after.p2, after.p3};
    std::string text;
    for (size_t i = 0; i < now.size(); ++i) {
        // Values that fell or stayed the same are left out. A rise from 40 to 43 shows 43 (+3).
        if (old[i] >= now[i]) continue;
        text += fmt::format("{}: {} (+{})\n", labels[i], now[i], now[i] - old[i]);
    }
    return text;
}

}  // namespace

std::string CardCompoDialog::LevelUpText(const Dugout::CharaData& befour,
                                         const Dugout::CharaData& after, CompoType type) {
    std::string text;
    if (befour.lv < after.lv) {
        text = fmt::format("{}選手は{}レベルアップした\n", after.name, after.lv - befour.lv);
    }
    // An empty result means that no helper had anything to report; InitLevelUp relies on this for
    // its fallback text.
    return text + AbilityLine(befour, after, type) + LimitBreakLines(befour, after) +
           GradeLine(befour, after) + ParameterLines(befour, after);
}

void CardCompoDialog::Show(const Chara& befour, const Chara& after, const Ref<Node>& target,
                           CompoType type, CloseCallback closeCallback, bool bAutoScreenFade) {
    LoadTextures();
    m_Target = target;
    m_CompoType = type;
    m_bAutoScreenFade = bAutoScreenFade;
    m_cCloseCallback = std::move(closeCallback);
    // Both panels start hidden, so one left on by an earlier Show can't appear with the new card.
    m_LevelUp->SetActive(false);
    m_AbilityLevel->SetActive(false);
    InitLevelUp(befour, after);
    InitAbiLevelUp(after);
    // The ability panel waits for the opening animation to end; the summary is already visible
    // while the dialog comes in.
    if (befour->abLv < after->abLv) {
        PlayInAnimation([this] { ShowAbiLewelUpAnimation(); });
    } else {
        PlayInAnimation(nullptr);
        ShowLewelUpAnimation();
    }
}

void CardCompoDialog::InitLevelUp(const Chara& befour, const Chara& after) {
    const std::string text = LevelUpText(*befour, *after, m_CompoType);
    m_Comment->SetText(text.empty() ? "強化されませんでした。" : text);
}

void CardCompoDialog::InitAbiLevelUp(const Chara& after) {
    m_AbilityName->SetText(fmt::format("{}{}+{}", MemberParam::AbilityCategoryName(after->ab),
                                       after->abn, after->abLv));
    m_AbilityComment->SetText(fmt::format("アビリティが+{}にレベルアップ！", after->abLv));
}

void CardCompoDialog::InitGradeUp(const Chara& befour, const Chara& after) {
    const std::string grade = GradeLine(*befour, *after);
    // Without a rise in grade the comment is cleared, even if parameters rose.
    m_Comment->SetText(grade.empty() ? "" : grade + ParameterLines(*befour, *after));
}

void CardCompoDialog::ShowAbiLewelUpAnimation() {
    m_AbilityLevel->SetActive(true);
    PlayAnimationByEndName("Up", [this] { FinishAbiUpAnimation(); });
}

void CardCompoDialog::ShowLewelUpAnimation() {
    m_AbilityLevel->SetActive(false);
    m_LevelUp->SetActive(true);
}

void CardCompoDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    // While the ability panel is up, a click skips it instead of answering: the dialog stays open
    // and m_nSelectNo is unchanged.
    if (m_AbilityLevel->Active()) {  // on to the summary
        StopAnimationByEndName("Up");
        return FinishAbiUpAnimation();
    }
    m_nSelectNo = nNum;
    PlayOutAnimation(nullptr);
}

void CardCompoDialog::OnClickClose(const Ref<Node>&) {
    m_nSelectNo = NONE;
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

void CardCompoDialog::Shake() {
    // A dialog shown without a target neither shakes nor vibrates.
    if (!m_Target) return;
    Tween::Shake(m_Target, {0.2f, 0.2f, 0}, {.seconds = 0.2f});
    Native::StartVibration();
}

void CardCompoDialog::LoadTextures() {
    Fill(m_AbilityUpBg, "abilityBg");
    Fill(m_AbilityUpLevel, "abilityUp");
}

// Counterpart of LoadTextures: a picture added there needs its release here.
void CardCompoDialog::ReleaseTextures() {
    UtilSystem::ReleaseTexture(m_AbilityUpBg, false);
    UtilSystem::ReleaseTexture(m_AbilityUpLevel, false);
}

void CardCompoDialog::OnDestroy() {
    ReleaseTextures();
    UtilUIDialogBase::OnDestroy();
}

}  // namespace game

/*
 * Fills the badges of a card face from its record and lets them jump when the card gets stronger.
 * Both LevelUp methods first bring the face to its final state with Show and animate afterwards;
 * the callback runs when the tween ends, or at once if there is nothing to animate. Card_Grade
 * treats its icons as a closed row, so Show and GetAnimationIcon must skip the same parameters for
 * an index to mean the same badge in both.
 */
#include "game/cards/faces/CardBadges.h"

#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/cards/Card_Util.h"
#include "game/resources/SoundManager.h"

namespace game {

namespace {

void Call(const std::function<void()>& callback) {
    if (callback) callback();
}

int GradeOf(const Dugout::CharaData& card, int parameter) {  // 1 to 3
    // Zero means no grade, also for a record without grade data.
    return card.grade ? card.grade->GetParam(parameter) : 0;
}

}  // namespace

void PlayPop() {
    if (const auto& sound = App::Sound()) sound->PlaySE("5");
}

std::string Card_Kakusei::GetKakuseiIconName(int season, int level) {
    // Both limits are exclusive: season 1901 gets "_19", 1900 still "_17", and 1700 no ending.
    return fmt::format("freakout{}{}", level, season > 1900 ? "_19" : season > 1700 ? "_17" : "");
}

void Card_Kakusei::Show(const Dugout::CharaData& charaData) const {
    if (!m_KakuseiIcon) return;
    const int level = charaData.limitBreak ? charaData.limitBreak->Awakenings() : 0;
    m_KakuseiIcon->Owner().SetActive(level > 0);
    if (level > 0) m_KakuseiIcon->SetSprite(GetKakuseiIconName(charaData.season, level));
}

void Card_Kakusei::LevelUp(const Dugout::CharaData& charaData,
                           std::function<void()> Callback) const {
    Show(charaData);
    // Show has just switched the icon off if there is no awakening, so its state tells whether
    // anything can pop up.
    if (!m_KakuseiIcon || !m_KakuseiIcon->Owner().Active()) return Call(Callback);
    m_KakuseiIcon->SizeToSprite();
    m_KakuseiIcon->Owner().SetLocalScale(Vec3(0));
    Tween::Scale(m_KakuseiIcon, {.x = 1, .y = 1},
                 {.seconds = 1, .easing = Easing::BounceOut, .onComplete = [Callback] {
                      Call(Callback);
                      PlayPop();
                  }});
}

std::string Card_Grade::GetGradeIconName(int season, int level, int nType, bool isPitcher,
                                         bool isMascot) {
    const auto icon = Card_Util::ParameterIcon("grade", season, nType, isPitcher, isMascot);
    return icon.empty() ? icon : icon + std::to_string(level);
}

void Card_Grade::Hide() const {
    for (const auto& icon : m_lstGradeIcon) icon->Owner().SetActive(false);
}

void Card_Grade::Show(const Dugout::CharaData& charaData) const {
    // Slots that this card does not fill would otherwise keep the badges of the card shown before.
    Hide();
    if (!Enable(charaData)) return;
    auto icon = m_lstGradeIcon.begin();
    // The slot moves on only when a badge is shown: grades 2, 0, 3 fill slots 0 and 1. Parameters
    // count from 1 here, but from 0 in the sprite's name.
    for (int parameter = 1; parameter <= 3 && icon != m_lstGradeIcon.end(); ++parameter) {
        const int level = GradeOf(charaData, parameter);
        if (level == 0) continue;
        (*icon)->SetSprite(GetGradeIconName(charaData.season, level, parameter - 1,
                                            charaData.IsPitcher(), charaData.IsMascot()));
        (*icon++)->Owner().SetActive(true);
    }
}

std::vector<int> Card_Grade::GetAnimationIcon(const Dugout::CharaData& before,
                                              const Dugout::CharaData& after) {
    std::vector<int> icons;
    // Counts slots as Show fills them, not parameters. With grades 0, 1, 3 before and 0, 2, 3
    // after, the second parameter sits in slot 0, and the result is {0}.
    int icon = 0;
    for (int parameter = 1; parameter <= 3; ++parameter) {
        const int level = GradeOf(after, parameter);
        if (level == 0) continue;
        if (level != GradeOf(before, parameter)) icons.push_back(icon);
        ++icon;
    }
    return icons;
}

void Card_Grade::PlayGradeIconTween(int iconId, std::function<void()> Callback) const {
    const Ref<SpriteView> sprite = m_lstGradeIcon.at(static_cast<size_t>(iconId));
    Node& icon = sprite->Owner();
    // The badge must be at rest when this starts, because its present position is the one it
    // returns to.
    const Vec3 place = icon.LocalPosition();
    // At 0 the badge is in its place; at 1 it is 10 higher and half as tall again.
    const auto stretch = [&icon, place](float v) {
        icon.SetLocalPosition(place + Vec3(0, 10 * v, 0));
        icon.SetLocalScale({1, 1 + 0.5f * v, 1});
    };
    stretch(0);
    Tween::Value(icon, 0, 1, stretch,
                 {.seconds = 0.1f, .easing = Easing::BounceOut, .onComplete = [=, &icon] {
                      PlayPop();
                      Tween::Value(icon, 1, 0, stretch,
                                   {.seconds = 0.3f,
                                    .easing = Easing::BounceOut,
                                    .onComplete = [Callback] { Call(Callback); }});
                  }});
}

void Card_Grade::LevelUp(const Dugout::CharaData& before, const Dugout::CharaData& after,
                         std::function<void()> Callback) const {
    Show(after);
    const auto icons = Enable(after) ? GetAnimationIcon(before, after) : std::vector<int>();
    // Faces of early years have no badges.
    if (icons.empty() || icons.back() >= std::ssize(m_lstGradeIcon)) return Call(Callback);
    for (const int icon : icons) {
        // The jumps start together and last equally long. Only the last one gets the callback, so
        // it runs once and not for each badge.
        PlayGradeIconTween(icon, icon == icons.back() ? Callback : nullptr);
    }
}

void Card_Award::Setup(const std::optional<Dugout::CharaSerial>& serialData) const {
    if (!Serial) return;
    const bool numbered = IsNumbered(serialData);
    Serial->Owner().SetActive(numbered);
    if (numbered) Serial->SetText(Card_Util::GetSerialText(serialData->num, serialData->maxNum));
}

}  // namespace game

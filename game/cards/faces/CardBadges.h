#pragma once

#include <array>
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "game/dugout/data/CharaData.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

/// Parts of card faces that show how far a card has been strengthened. A part that a face lacks
/// shows nothing.
namespace game {

/// The sound of a badge that pops up.
void PlayPop();

/// The awakening: a badge for each level of the limit break above the third.
struct Card_Kakusei {
    FIELDS(m_KakuseiIcon)

    static std::string GetKakuseiIconName(int season, int level);  // "freakout2_19"
    static bool Enable(const Dugout::CharaData& charaData) {
        return charaData.limitBreak && charaData.limitBreak->lv != 0;
    }
    void Show(const Dugout::CharaData& charaData) const;
    /// The badge pops up; then the callback, in any case.
    void LevelUp(const Dugout::CharaData& charaData, std::function<void()> Callback) const;

    Ref<SpriteView> m_KakuseiIcon;
};

/// A badge for each parameter with a grade. They stand side by side, without gaps.
struct Card_Grade {
    FIELDS(m_lstGradeIcon)

    /// "grade2019_soku3" for level 3 of a pitcher's first parameter, 0.
    static std::string GetGradeIconName(int season, int level, int nType, bool isPitcher,
                                        bool isMascot);
    static bool Enable(const Dugout::CharaData& charaData) {
        return charaData.limitBreak && charaData.limitBreak->lv > 2 && charaData.grade &&
               charaData.grade->lv > 0;
    }
    void Hide() const;
    void Show(const Dugout::CharaData& charaData) const;
    /// Which badges of the later record differ from the earlier one's.
    static std::vector<int> GetAnimationIcon(const Dugout::CharaData& before,
                                             const Dugout::CharaData& after);
    void PlayGradeIconTween(int iconId, std::function<void()> Callback) const;
    /// Those badges jump; then the callback, in any case.
    void LevelUp(const Dugout::CharaData& before, const Dugout::CharaData& after,
                 std::function<void()> Callback) const;

    std::vector<Ref<SpriteView>> m_lstGradeIcon;
};

/// The number of a card of which there are only so many.
struct Card_Award {
    FIELDS(Serial)

    static bool IsNumbered(const std::optional<Dugout::CharaSerial>& serialData) {
        return serialData && (serialData->num != 0 || serialData->maxNum != 0);
    }
    void Setup(const std::optional<Dugout::CharaSerial>& serialData) const;

    Ref<Label> Serial;
};

}  // namespace game

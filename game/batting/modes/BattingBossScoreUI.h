#pragma once

#include <string>
#include <vector>

#include "game/ui/UtilUIBase.h"
#include "toolkit/SpriteView.h"

namespace game {

/// What a hit has scored: its own points, and those for the hits in a row.
class BattingScoreUI : public UtilUIBase {
public:
    void OnBegin() override;

    void ShowHide(int nBase, int nBonus, Action callback);

    FIELDS(m_ScoreBase, m_ScoreAdd, m_ScorePlus, m_AddParent, m_ScoreBaseSprite, m_ScoreAddSprite)

protected:
    virtual const char* ClipFor(int nBase) const = 0;  // the end of its name

private:
    using Sprites = std::vector<Ref<SpriteView>>;

    static void SetNum(int number, const Sprites& digits, const std::string& name, Vec3 place,
                       const Ref<SpriteView>& sign);

    Sprites m_ScoreBase, m_ScoreAdd;  // digits, units first
    Ref<SpriteView> m_ScorePlus;
    Need<Node> m_AddParent;
    std::string m_ScoreBaseSprite, m_ScoreAddSprite;  // "{0}" stands for the digit
    Vec3 m_vBaseNumPos{0}, m_vAddNumPos{0};
    bool m_isPlaced = false;
};

class BattingBossScoreUI : public BattingScoreUI {
protected:
    const char* ClipFor(int) const override { return "InOut"; }
};

class BattingRaidScoreUI : public BattingScoreUI {
protected:
    /// Points fly to the total.
    const char* ClipFor(int nBase) const override { return nBase >= 1 ? "AddTotalScore" : "InOut"; }
};

}  // namespace game

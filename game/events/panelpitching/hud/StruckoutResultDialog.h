#pragma once

#include "game/app/SingletonComponent.h"
#include "game/events/panelpitching/StruckoutData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game::Struckout {

/// The end of a game, on two pages: what was broken, and what it brings.
class StruckoutResultDialog : public SingletonComponent<StruckoutResultDialog, UtilUIBase> {
public:
    void Show(std::function<void()> closeCallback);
    void OnClickMisc(const Ref<Node>& obj) override;

    struct Line {
        FIELDS(m_object, m_Title, m_Num)

        Need<Node> m_object;
        Need<Label> m_Title, m_Num;
    };

    FIELDS(m_Page1, m_Page2, m_lstComboCount, m_SpecialLines, m_Capacity, m_TotalScore,
           m_TotalScore2, m_DailyTotalScore, m_NextIncentivePoint, m_NextIncentiveName,
           m_NextIncentiveTexture, m_NextIncentive, m_NextButton, m_HighScore)

protected:
    void Initialize() override;

private:
    void SetUpPage1();
    void SetUpSpecialLines();
    void SetUpPage2();
    void ShowPage(int page);
    Routine PlayPage(bool isHighScore);
    void ShowGetIncentive();

    Need<Node> m_Page1, m_Page2;
    std::vector<Ref<Label>> m_lstComboCount;  // throws that broke one panel, two, ...
    std::vector<Line> m_SpecialLines;         // the last one is for special attacks
    Need<Label> m_Capacity;                   // the bonus for the team's strength
    Need<Label> m_TotalScore, m_TotalScore2, m_DailyTotalScore;
    Need<Label> m_NextIncentivePoint, m_NextIncentiveName;
    Need<PictureView> m_NextIncentiveTexture;
    Need<Node> m_NextIncentive;
    Need<Button> m_NextButton;
    Need<Node> m_HighScore;
    int m_Page = 0;
    std::function<void()> m_CloseCallback;
};

}  // namespace game::Struckout

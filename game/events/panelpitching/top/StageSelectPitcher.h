#pragma once

#include <vector>

#include "game/events/panelpitching/StruckoutData.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game::Struckout {

/// A pitcher beside a stage: how he meets what it asks for, in marks or in numbers.
class StageSelectPitcher : public Component {
public:
    void Setup(const StruckoutPitcher& pitcherData, const StruckoutStage* stageData,
               bool isPlayable);
    /// Without a stage, or without its levels, there are no marks.
    void SetUpStatus(const StruckoutPitcher& pitcherData, const StruckoutStage* stageData);
    void ChangeState(bool isDetailView);
    void hide();

    /// 1 is the best; 0 when the stage doesn't say what it asks for.
    static int GradeOf(int value, const StruckoutStage* stage, ParameterKind kind);

    FIELDS(m_Thumbnail, m_FrameTeamColor, m_AppropriateView, m_ParamView, m_Appropriate, m_Param,
           m_SpecialsAttackIcon, m_BoostIcon, m_BoostFrame)

private:
    Need<PictureView> m_Thumbnail;
    Need<SpriteView> m_FrameTeamColor;           // by his league
    Need<Node> m_AppropriateView, m_ParamView;   // marks or numbers
    std::vector<Ref<SpriteView>> m_Appropriate;  // by ParameterKind
    std::vector<Ref<Label>> m_Param;
    Need<Node> m_SpecialsAttackIcon, m_BoostIcon, m_BoostFrame;
};

}  // namespace game::Struckout

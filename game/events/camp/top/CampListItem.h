#pragma once

#include <functional>
#include <vector>

#include "engine/effects/ParticleSystem.h"
#include "game/events/camp/data/CampData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game::QuizBatting {

/// The camp of a region: what can be trained there and for how many miles, or who is there and for
/// how long. It counts the time down, also in the camp's record. Its button is "Select_Panel" and
/// the region's number.
class CampListItem : public Component {
public:
    using Action = std::function<void()>;

    /// One arrow for each level. From level 6 on the first one stands for five, except for sub
    /// abilities, whose first seven levels have none.
    struct Arrows {
        static constexpr int SUBABILITY_MIN_LEVEL = 8;
        static Arrows Of(TrainingType type, int level);

        int count = 0;
        bool isFirstFive = false;
    };
    /// "1:05"; only a time that is over is 0:00.
    static std::string TimeText(int seconds);

    /// The callback runs when the camp is found to be through.
    void Init(const Camp& camp, Action onFinished);
    void Setup();
    void Show();
    void Hide();
    void PlayIdleAnimation();

    FIELDS(m_Animation, m_TrainingCharaThumbnail, m_ComplateCharaThumbnail, m_Area, m_TrainingIcon,
           m_TrainingCategory, m_Panel, m_IsComplate, m_IsTraining, m_MileInfo, m_TimeInfo,
           m_ComplatedFrame, m_Time, m_Arrow, m_MileNumber, m_ComplateEffect)

private:
    void ShowDisabled();
    void ShowOffer();
    void ShowTraining();
    void ShowPanelArrows();
    Routine CountDown();

    Need<ClipPlayer> m_Animation;
    Need<PictureView> m_TrainingCharaThumbnail, m_ComplateCharaThumbnail;
    Need<SpriteView> m_Area, m_TrainingIcon, m_TrainingCategory, m_Panel;
    Need<Node> m_IsComplate, m_IsTraining, m_MileInfo, m_TimeInfo, m_ComplatedFrame;
    Need<Label> m_Time;
    std::vector<Ref<SpriteView>> m_Arrow;
    std::vector<Ref<SpriteView>> m_MileNumber;  // units first
    Need<ParticleSystem> m_ComplateEffect;
    Camp m_Data;
    Action m_FinishProgressCallback;
};

}  // namespace game::QuizBatting

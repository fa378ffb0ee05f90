#pragma once

#include <array>
#include <vector>

#include "engine/effects/ParticleSystem.h"
#include "game/league/LeagueDialog.h"
#include "game/league/data/GuildInfo.h"
#include "game/league/data/LeaguePictures.h"
#include "game/league/data/PressureHomeRunTopData.h"
#include "game/ui/dialogs/ItemGetDialogUI.h"
#include "toolkit/PictureView.h"

namespace game {

/// The title of a game of one ball: four characters strike the screen. Its clip ends in "In", and
/// calls the methods below.
class PressureHomeRun_BattingStartUI : public UtilUIBase {
public:
    void OnWake() override;
    void StartAnimation(Action callback);

    void AnimationEndEvent();
    void PlayStartEffect();
    void PlayStartSE();
    void Shake_ICHI() { Shake(0, 1.07f); }
    void Shake_KYU() { Shake(1, 1.03f); }
    void Shake_SYO() { Shake(2, 1.01f); }
    void Shake_BU() { Shake(3, 0.59f); }

    FIELDS(m_Characters, m_StartEffect)
    METHODS(PressureHomeRun_BattingStartUI, AnimationEndEvent, PlayStartEffect, PlayStartSE,
            Shake_ICHI, Shake_KYU, Shake_SYO, Shake_BU)

private:
    void Shake(size_t character, float seconds);

    std::vector<Ref<Node>> m_Characters;
    Ref<ParticleSystem> m_StartEffect;
    Action m_Callback;
};

/// The verdict across the screen: a success, a failure or a recovery. It has the pictures of one.
class PressureHomeRun_BattingEndUI : public UtilUIBase {
public:
    void OnWake() override;
    /// Shows itself. A routine may wait until it has passed.
    Answer<> StartAnimation();
    void AnimationEndEvent();

    FIELDS(m_Success, m_Failure, m_Recovery1, m_Recovery2)
    METHODS(PressureHomeRun_BattingEndUI, AnimationEndEvent)

private:
    Ref<PictureView> m_Success, m_Failure, m_Recovery1, m_Recovery2;
    Answer<> m_Passed;
};

/// How many misses the league can still afford.
class PressureHomeRun_BattingHeaderUI : public Component {
public:
    void Setup(int count);

    FIELDS(m_RecoverableCount)

private:
    Need<Label> m_RecoverableCount;
};

/// Before a recovery is told. A routine may wait for its end.
class PressureHomeRun_FlashAnimation : public Component {
public:
    Answer<> Play();
    void OnAnimationEvent_End();

    METHODS(PressureHomeRun_FlashAnimation, OnAnimationEvent_End)

private:
    Answer<> m_Ended;
};

/// The pause button over the play.
class PressureHomeRun_BattingUI : public UtilUIBase {
public:
    void SetPauseButtonCallback(Action callback) { m_PauseCallback = std::move(callback); }

    void OnClickMisc(const Ref<Node>& obj) override;

private:
    Action m_PauseCallback;
};

/// The player has got a title.
class PressureHomeRun_BattingAchievementGetDialog : public ItemGetDialogUI {
public:
    /// Titles are wider than items.
    void FitPictures(const std::vector<League::PressureHomeRunReward>& rewards);
};

/// Whether to tell the league: 0 posts the phrase on its board, 1 doesn't.
class PressureHomeRun_BattingPostBoardDialog : public LeagueChoiceDialog {
public:
    void Show(const League::UserInfo& user, const League::BaseUrlInfo& baseUrlInfo,
              const std::string& phrase, CloseCallback closeCallback);

    FIELDS_OF(UtilUIDialogBase, m_Thumbnail, m_TeamIcon, m_UserName, m_Phrase)

private:
    Need<PictureView> m_Thumbnail;
    Need<SpriteView> m_TeamIcon;
    Need<Label> m_UserName, m_Phrase;
};

}  // namespace game

#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/input/Gestures.h"
#include "game/net/NetworkManager.h"
#include "game/pennant/events/MiracleSlotBoxData.h"
#include "game/resources/AssetBundleManager.h"
#include "game/ui/Ask.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/UtilUIBase.h"
#include "game/ui/tutorials/TutorialIds.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game::MiracleSlot {

/// The medal boxes, one at a time: the player looks at all of them, and draws prizes from his own.
/// He does one thing after the other: whatever he starts ends before the next button reacts.
class BoxGachaPanel : public UtilUIBase {
public:
    void OnEnable() override;
    void OnDisable() override;

    bool IsBusy() const { return m_Action.Running(); }
    /// Busy only because the server hasn't told yet what a draw has changed: who wants to leave may
    /// do so.
    bool IsAwaitingNews() const { return IsBusy() && m_isAwaitingNews; }
    /// They have come, and the player hasn't seen them yet.
    bool HasNews() const;

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_BG, m_BoxGachaCase, m_GradeBanner, m_GachaBoxParent, m_DisablePanel, m_MedalLabel,
           m_ParitcleAnimation, m_lstIncentiveTexture, m_lstIncentiveGet, m_lstIncentiveFlash,
           m_lstIncentiveCountLabel, m_IncentiveDistance)

protected:
    struct Look {
        AssetBundleId bundle;
        float slideSeconds;
        const char* shortage;   // the notice when medals are missing
        bool showsMedalsAfter;  // with the prizes of a draw
    };
    explicit BoxGachaPanel(const Look& look) : m_look(look) {}

    /// None: there are no boxes to show.
    virtual BoxData* Data() const = 0;
    virtual int EventType() const = 0;
    virtual void ShowMedals();  // their number has changed
    virtual void SetupGrade(int grade);
    /// The box leaves; SetupGrade comes with the next one.
    virtual void OnSlide() {}
    /// Whether something outside keeps the player busy.
    virtual bool IsCovered() const { return false; }

    void Start(Routine action);
    /// The player has come. Until the server has told its news, he does what he likes.
    Routine Welcome();
    /// What he has still to see: stamps on prizes, the next box.
    Routine TellNews();
    virtual Routine TellFirstNews() { return TellNews(); }
    Routine ChangeGrade(bool isNext);  // the box slides away, and the one to be shown comes

    static std::string SuffixOf(int grade);  // of its pictures

    Need<Node> m_GachaBoxParent;  // what slides
    Need<Label> m_MedalLabel;

private:
    void SetupIncentive(const std::vector<BoxData::GachaIncentive>& prizes);
    void SetAnimationEnable(bool enable);
    void SwipeEnd(const Swipe& swipe);

    Routine Browse(bool isNext);
    Routine ReturnToOwn();
    ServerAnswer FetchNews();
    void ReadNews(const JSONElement& reply);
    Routine ShowNews();
    Routine Lottery(int count);
    Routine ShowDraw();
    Routine ShowStamp(int prizeId);
    Routine ShowGradeUp(int grade);
    Routine ShowIncentiveList();

    const Look m_look;
    Ref<PictureView> m_BG;
    Need<PictureView> m_BoxGachaCase;
    Need<SpriteView> m_GradeBanner;
    Need<Node> m_DisablePanel;       // over the draw buttons of somebody else's box
    Need<Node> m_ParitcleAnimation;  // while the next box is announced
    // Places for first prizes, with a stamp for each that is drawn, and a glow for the others
    std::vector<Ref<PictureView>> m_lstIncentiveTexture;
    std::vector<Ref<Node>> m_lstIncentiveGet, m_lstIncentiveFlash;
    std::vector<Ref<Label>> m_lstIncentiveCountLabel;
    float m_IncentiveDistance = 170;

    RoutineHandle m_Action;
    bool m_isAwaitingNews = false;
};

}  // namespace game::MiracleSlot

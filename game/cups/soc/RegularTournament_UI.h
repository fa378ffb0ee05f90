#pragma once

#include "game/cups/soc/RegularTournament_ViewBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// The frame of the cup's scene: header, background, and the one view that shows.
class RegularTournament_UI : public Component {
public:
    using RT_VIEWTYPE = Baseball::RegularTournament::RT_VIEWTYPE;

    void OnEnable() override;
    void OnDisable() override;

    void Initialize();
    /// False while another change runs, and for a type without a view. The one that shows is
    /// entered anew.
    bool ChangeView(RT_VIEWTYPE viewType);
    bool GrowsOld() const { return m_CurrentView && m_CurrentView->GrowsOld(); }
    bool isChangeState() const { return m_isChanging; }

    void SetHeaderParam(const std::string& title, const std::string& date);
    void SetHeaderActive(bool active) { m_Header->SetActive(active); }
    void SetFooterActive(bool active);
    void SetTouchEnable(bool enable) { m_TouchGurd->SetActive(!enable); }
    void ShowBackground(const char* picture);  // of the cup's bundle

    const Need<Label>& HeaderTitle() const { return m_HeaderTitle; }
    const Need<Label>& HeaderDate() const { return m_HeaderDate; }

    FIELDS(m_BackGroundImage, m_Header, m_HeaderTitle, m_HeaderDate, m_TouchGurd, m_TopView,
           m_RankingView, m_ScheduleView, m_MedalView, m_ReinforceView, m_RecordView)

private:
    using View = RegularTournament_ViewBase;

    void OnSwipeEnd(const Swipe& swipe);
    Ref<View> ViewOf(RT_VIEWTYPE viewType) const;
    Routine Switch(RT_VIEWTYPE viewType);

    Need<PictureView> m_BackGroundImage;
    Need<Node> m_Header;
    Need<Label> m_HeaderTitle, m_HeaderDate;
    Need<Node> m_TouchGurd;  // swallows touches
    Need<View> m_TopView, m_RankingView, m_ScheduleView;
    Ref<View> m_MedalView, m_ReinforceView;  // other areas bring them
    Need<View> m_RecordView;
    Ref<View> m_CurrentView;
    bool m_isChanging = false;
};

}  // namespace game

#pragma once

#include <string>
#include <vector>

#include "game/net/CommonData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/CentreSnap.h"
#include "toolkit/Grid.h"
#include "toolkit/PictureView.h"
#include "toolkit/ScrollView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The banners of the events that run now. They change by themselves; a tap leads to the event's
/// page.
class MatchupEventBanner : public UtilUIBase {
public:
    struct ListData {
        Ref<Node> trn;
        Ref<PictureView> Tex;
        Ref<toolkit::Button> Button;
        CommonData::EventData eventData;
    };

    void OnWake() override;
    void OnFrame() override;

    void Show(std::vector<CommonData::EventData> eventInfo);
    void Clear();
    bool GetTouch() const;  // a finger holds one
    void OnCenterCallback(Ref<Node> centeredObject);
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_Carousel, m_CarouselOn, m_CarouselOff, m_CarouselSpan, m_vCarouselBasePos,
           m_ScrollView, m_Grid, m_CenterOnChild, m_ListBase, m_changeTime)

private:
    Routine DoShow(std::vector<CommonData::EventData> eventInfo);
    void ShowDots(size_t count);

    std::vector<Ref<SpriteView>> m_Carousel;  // dots; the first is copied when there are too few
    std::string m_CarouselOn, m_CarouselOff;  // sprites of the current dot and of the others
    Vec3 m_CarouselSpan{0};                   // from one dot to the next
    Vec3 m_vCarouselBasePos{0};               // the middle of them
    Need<ScrollView> m_ScrollView;
    Need<Grid> m_Grid;
    Need<CentreSnap> m_CenterOnChild;
    Need<Node> m_ListBase;   // a banner, with the picture and the button on its child "Banner"
    float m_changeTime = 5;  // seconds

    std::vector<ListData> m_listData;
    size_t m_SelectIndex = 0;
    float m_fTime = 0;
};

}  // namespace game

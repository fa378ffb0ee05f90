/*
 * Fills a scrolling row with one banner for each event and moves it on when a timer runs out. Show
 * clears the old row and builds the new one a frame later. OnFrame asks for the next banner to be
 * centred; OnCenterCallback then takes over the index, lights its dot and restarts the timer,
 * whether the timer or a finger moved the row. Banner i and dot i belong together, so there must
 * be at least as many dots as banners.
 */
#include "game/matchup/MatchupEventBanner.h"

#include "game/app/App.h"
#include "game/app/UtilSystem.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/TextureManager.h"
#include "game/ui/bars/EventListItem.h"
#include "toolkit/AddChild.h"
#include "toolkit/Picker.h"

namespace game {

COMPONENT(MatchupEventBanner)

void MatchupEventBanner::OnWake() {
    m_CenterOnChild->onCentre.Add(this, &MatchupEventBanner::OnCenterCallback);
}

void MatchupEventBanner::Show(std::vector<CommonData::EventData> eventInfo) {
    // A DoShow that still waits for its frame is stopped, or the banners of both calls would be
    // added.
    StopRoutines();
    Clear();
    if (!eventInfo.empty()) StartRoutine(DoShow(std::move(eventInfo)));
}

/// A frame later: the old banners are gone by then.
Routine MatchupEventBanner::DoShow(std::vector<CommonData::EventData> eventInfo) {
    co_await NextFrame();
    m_SelectIndex = 0;
    m_fTime = m_changeTime;
    ShowDots(eventInfo.size());
    for (const CommonData::EventData& event : eventInfo) {
        Node& item = AddChild(m_Grid->Owner(), *m_ListBase);
        item.SetActive(true);
        const Ref<Node> banner = item.Find("Banner");
        const ListData data{&item, banner->Get<PictureView>(), banner->Get<toolkit::Button>(),
                            event};
        SetUIButton(item);
        App::Texture()->load(data.Tex, event.GetHeaderTextureUrl());
        m_listData.push_back(data);
    }
    m_Grid->Layout();
    m_ScrollView->ResetPosition();
    // front() needs a banner: Show doesn't start this routine for an empty list.
    m_CenterOnChild->CentreOn(m_listData.front().trn);
}

void MatchupEventBanner::ShowDots(size_t count) {
    const Node& first = m_Carousel.front()->Owner();
    while (m_Carousel.size() < count) {
        m_Carousel.push_back(AddChild(*first.Parent(), first).Get<SpriteView>());
    }
    // Centres the row of dots on the base position. With 3 dots and a span of 20 it starts 20
    // before the middle, so they stand at -20, 0 and +20.
    const Vec3 left =
        m_vCarouselBasePos - m_CarouselSpan * (static_cast<float>(count) - 1.0f) / 2.0f;
    for (size_t i = 0; i < m_Carousel.size(); ++i) {
        m_Carousel[i]->Owner().SetActive(i < count);
        m_Carousel[i]->Owner().SetLocalPosition(left + m_CarouselSpan * static_cast<float>(i));
        m_Carousel[i]->SetSprite(i == m_SelectIndex ? m_CarouselOn : m_CarouselOff);
    }
}

void MatchupEventBanner::OnFrame() {
    if (m_listData.empty()) return;
    if (GetTouch()) {
        m_fTime = m_changeTime;
    } else if (m_fTime > 0) {
        // Once run out, the timer stays at zero or below, so CentreOn is called once and not in
        // each frame. OnCenterCallback or a touch sets it again. After the last of 3 banners, (2 +
        // 1) % 3 leads back to 0.
        m_fTime -= Time::Delta();
        if (m_fTime > 0) return;
        m_CenterOnChild->CentreOn(m_listData[(m_SelectIndex + 1) % m_listData.size()].trn);
    }
}

bool MatchupEventBanner::GetTouch() const {
    return World::Get<toolkit::Picker>().Holds(m_ScrollView->Owner());
}

void MatchupEventBanner::OnCenterCallback(Ref<Node> centeredObject) {
    for (size_t i = 0; i < m_listData.size(); ++i) {
        const bool isCentred = m_listData[i].trn == centeredObject;
        if (isCentred) m_SelectIndex = i;
        m_Carousel[i]->SetSprite(isCentred ? m_CarouselOn : m_CarouselOff);
    }
    m_fTime = m_changeTime;
}

void MatchupEventBanner::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    for (const ListData& data : m_listData) {
        if (&data.Button->Owner() != obj.Get()) continue;
        EventListItem::OpenPage(data.eventData);
    }
}

void MatchupEventBanner::Clear() {
    // The list is emptied before its nodes are destroyed, so OnFrame finds no banner to centre
    // until DoShow has added new ones.
    for (const ListData& data : std::exchange(m_listData, {})) {
        UtilSystem::ReleaseTexture(data.Tex, true);
        data.trn->SetActive(false);  // at once: the grid would still count it
        World::Destroy(data.trn);
    }
    for (const auto& dot : m_Carousel) dot->Owner().SetActive(false);
    m_ScrollView->ResetPosition();
}

}  // namespace game

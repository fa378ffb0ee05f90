/*
 * Shows past championships by year. GameStart stores the parsed reply in HallOfFameData::data
 * before it changes to the sub-scene, whose UI reads that shared data; leaving the scene empties
 * it. HallOfFameUI::Show picks the first year, lines up the banners and fills the list. After that
 * an arrow merely slides the banners, and the list changes when HeaderOnCenter hears of a new
 * banner in the centre. Boot parameters from a web page can choose the first year and
 * championship, and name the page to go back to.
 */
#include "game/cups/championship/HallOfFame.h"

#include <algorithm>

#include "game/app/App.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/app/UtilSystem.h"
#include "game/data/UtilJSON.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/SoundManager.h"
#include "game/resources/TextureManager.h"
#include "game/ui/Screens.h"
#include "game/ui/widgets/RowScroll.h"
#include "toolkit/EndlessRow.h"

namespace game::QVX2019 {

COMPONENT(QVX2019::SceneRoot)
PRELOAD_ACTION(QVX2019::SceneRoot)
COMPONENT(QVX2019::HallOfFameScene)
COMPONENT(QVX2019::HallOfFameUI)
COMPONENT(QVX2019::MatchListItem)

namespace {

/// Nothing when the player came from a scene: the document had opened another one.
JSONElement BootParam() {
    const SceneManager& scenes = *SceneManager::I();
    const bool isFromWeb = scenes.BootFrom() == SceneBase::BootFrom::WEB;
    return isFromWeb ? scenes.BootJsonParam() : JSONElement();
}

// Gives 0 when there are no boot parameters.
int BootNumber(const char* key) {
    int number = 0;
    const JSONElement boot = BootParam();
    if (boot) UtilJSON::GetInt(number, key, boot);
    return number;
}

/// The page from which the player came; empty when that was a scene.
std::string BootPage() {
    std::string page;
    const JSONElement boot = BootParam();
    if (boot) UtilJSON::GetString(page, "from", boot);
    return page;
}

// The index of the first record whose member equals the value, or -1. Among the years 2024, 2023
// and 2022, 2023 gives 1.
template <class Record>
int PlaceOf(const std::vector<Record>& records, int Record::*member, int value) {
    const auto found = std::ranges::find(records, value, member);
    return found == records.end() ? -1 : int(found - records.begin());
}

}  // namespace

// Records

std::string TournamentFame::GetImgUrl() const {
    // The id is padded to three digits: 7 gives img/achievement/1/100007/1.png.
    return fmt::format("img/achievement/1/100{:03}/1.png", eventId);
}

std::string TournamentFameYear::GetImgUrl() const {
    return fmt::format("img/tournament/fame/{}.png", year);
}

int TournamentFameYear::GetIndexByEventId(int eventId) const {
    return PlaceOf(list, &TournamentFame::eventId, eventId);
}

int MainData::GetIndexByYear(int year) const {
    return PlaceOf(years, &TournamentFameYear::year, year);
}

MainData MainData::Deserialize(const JSONElement& json) {
    auto data = UtilJSON::DeserializeHierarchy<MainData, TournamentFameYear, TournamentFame,
                                               TournamentFameUser>(json);
    // The menu's badges are not among the types of the hierarchy above, so they are read on their
    // own, and keep their defaults when the reply has none.
    if (const JSONElement badges = json.getElement("menuData")) {
        data.menuData = UtilJSON::Deserialize<CommonData::MenuData>(badges);
    }
    return data;
}

// The scene

void SceneRoot::GameStart(const JSONElement& reply) {
    HallOfFameData::data = MainData::Deserialize(reply);
    ShowFooter(HallOfFameData::data.menuData);
    App::Sound()->PlayBGMById("bgm_pennant_2");
    ChangeSubScene(SUBSCENE::HALL_OF_FAME);
}

void SceneRoot::onLeaveScene() {
    HallOfFameData::data = {};
    SubSceneRoot::onLeaveScene();
}

void HallOfFameScene::Show() {
    SubScene::Show();
    m_UI->Show();
}

// A championship

void MatchListItem::Setup(const TournamentFame& fame) {
    ShowRowPicture(m_Achievement, fame.GetImgUrl());
    // Index 0 is the first and 1 the second, in the labels and the icons alike. Both lists need
    // two entries, or at() throws.
    const std::array users = {&fame.first, &fame.second};
    for (size_t i = 0; i < users.size(); ++i) {
        m_PlayerName.at(i)->SetText(users[i]->name);
        UtilSystem::SetMiniTeamIcom(m_TeamIcon.at(i), users[i]->teamId);
    }
    m_DetailButtonText->SetText("開催期間 " + fame.period);
}

// The screen

void HallOfFameUI::OnWake() {
    UtilUIBase::OnWake();
    // Subscribed here and not in Show, where a second showing would subscribe again.
    m_CenterOnChild->onCentre.Add(this, &HallOfFameUI::HeaderOnCenter);
}

void HallOfFameUI::Show() {
    Owner().SetActive(true);
    m_DefaultEventId = BootNumber("eventId");
    // A year that isn't there gives -1, which becomes 0, the first in the list. The index is set
    // before ShowBanners centres its banner, so that HeaderOnCenter would find it unchanged and
    // not fill the list a second time.
    m_CurrentIndex = std::max(HallOfFameData::data.GetIndexByYear(BootNumber("fameYear")), 0);
    ShowBanners();
    Setup();
    PlayInAnimation(nullptr);
}

void HallOfFameUI::ShowBanners() {
    const auto& years = HallOfFameData::data.years;
    Node& row = m_CenterOnChild->Owner();
    // Runs to the larger of both sizes, so that banners left from a showing with more years are
    // hidden.
    for (size_t i = 0; i < std::max(years.size(), m_HeaderList.size()); ++i) {
        Node& banner = TakeCopy(m_HeaderList, i, *m_HeaderSpriteBase, row);
        banner.SetName(fmt::format("Year{:03}", 999 - i));  // older years stand further left
        banner.SetActive(i < years.size());
        if (i < years.size()) ShowRowPicture(banner.Get<PictureView>(), years[i].GetImgUrl());
    }
    // Three years are named Year999, Year998 and Year997, so sorting by name puts index 0 last, at
    // the right end.
    row.Get<EndlessRow>()->SortByName();
    EnableArrows(years.size() > 1);
    // Without years there may be no banner at the current index to centre on.
    if (years.empty()) return;
    // The first banner is put in place without a slide; the usual speed is restored for the
    // arrows.
    m_CenterOnChild->speed = SpringTo::AtOnce;
    m_CenterOnChild->CentreOn(m_HeaderList[size_t(m_CurrentIndex)]);
    m_CenterOnChild->speed = SpringTo::UsualSpeed;
}

/// The championships of the year slide in one after the other.
void HallOfFameUI::Setup() {
    constexpr size_t SLIDING = 10;
    constexpr int SEEN_AT_ONCE = 3;
    const auto& years = HallOfFameData::data.years;
    // An empty year stands in when there are none, since at() would throw; the list then shows no
    // rows.
    const TournamentFameYear year =
        years.empty() ? TournamentFameYear() : years.at(size_t(m_CurrentIndex));
    m_MatchList->Show(year.list, &MatchListItem::Setup);
    // The id is handed over once and reset to 0, so that years chosen later don't scroll to it. If
    // the year lacks it, the place is -1 and nothing is centred.
    const int place = year.GetIndexByEventId(std::exchange(m_DefaultEventId, 0));
    // Places 0 to 2 are in view from the start; place 3 is the first that needs scrolling.
    if (place >= SEEN_AT_ONCE) m_MatchList->CentreOn(size_t(place));

    const auto rows = m_MatchList->contents->Owner().Children();
    for (size_t i = 0; i < std::min(rows.size(), SLIDING); ++i) {
        // A slide still running from the previous year would go on moving the row.
        Tween::Stop(rows[i]);
        const float y = rows[i]->LocalPosition().y;
        rows[i]->SetLocalPosition({1000, y, 0});
        // Each row starts 0.05 s after the one before: the tenth waits 0.45 s and arrives after
        // 0.75 s. Rows beyond it stand in place at once.
        Tween::Move(rows[i], {.x = 0},
                    {.seconds = 0.3f,
                     .delay = 0.05f * float(i),
                     .easing = Easing::CubicInOut,
                     .local = true});
    }
}

void HallOfFameUI::EnableArrows(bool enable) {
    for (const Ref<Node>& arrow : m_ArrowButtons) arrow->SetActive(enable);
}

void HallOfFameUI::SlideHeader(int index) {
    const int count = int(m_HeaderList.size());
    // Adding the count wraps both ends: with 4 banners, -1 leads to 3 and 4 leads to 0. The check
    // before it keeps an empty list from dividing by zero.
    if (count > 0) m_CenterOnChild->CentreOn(m_HeaderList[size_t((index + count) % count)]);
}

void HallOfFameUI::HeaderOnCenter(const Ref<Node>& banner) {
    // A banner not found gives the size of m_HeaderList, which the second check below turns away,
    // just as it does the hidden spare banners.
    const int index = int(std::ranges::find(m_HeaderList, banner) - m_HeaderList.begin());
    if (index == m_CurrentIndex || index >= int(HallOfFameData::data.years.size())) return;
    m_CurrentIndex = index;
    Setup();
}

void HallOfFameUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    const std::string& name = obj->Name();
    // Right means a lower index, because the older years, with higher ones, stand further left.
    if (name == "RightButton") return SlideHeader(m_CurrentIndex - 1);
    if (name == "LeftButton") return SlideHeader(m_CurrentIndex + 1);
    if (name != "DetailButton") return;
    const auto& list = HallOfFameData::data.years.at(size_t(m_CurrentIndex)).list;
    // The row of the clicked button gives the record, and the page is told where the player had
    // come from.
    OpenPage(fmt::format("/tournament-fame?eventId={:03}&from={}",
                         list.at(m_MatchList->RecordOf(*obj)).eventId, BootPage()));
}

void HallOfFameUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    // A web page goes before the previous scene. Without one, the player returns to Tournament if
    // that came before, otherwise to the community's top.
    if (const std::string page = BootPage(); !page.empty()) return OpenPage(page);
    const bool fromTournament = SceneManager::I()->PrevSceneType() == SceneType::Tournament;
    OpenScene(fromTournament ? SceneType::Tournament : SceneType::COMMUNITY_TOP);
}

}  // namespace game::QVX2019

/*
 * Shows the team's record in the cups: a summary with a list of cups, and a detail page for one of
 * them that can be turned left and right. The data is asked for on entering and kept in
 * m_RecordData, so a later Enter goes straight to Show. SetDetail fills the page for an index, and
 * m_bShowDetail tells OnClickBack whether to close the page or leave the view.
 */
#include "game/cups/soc/RegularTournament_RecordView.h"

#include "game/app/App.h"
#include "game/cups/soc/RegularTournament_Controller.h"
#include "game/cups/soc/SOCUtil.h"
#include "game/data/UtilJSON.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/TextureManager.h"
#include "game/ui/Ask.h"

namespace game {

COMPONENT(RegularTournament_RecordView)

namespace {

template <class Rows>
void FillRows(const Rows& rows, const std::vector<SOCRecord_CharaInfo>& players) {
    // Goes by the rows, so that those without a player get null and hide themselves. Players
    // beyond the last row aren't shown.
    for (size_t i = 0; i < rows.size(); ++i) {
        rows[i].Setup(i < players.size() ? &players[i] : nullptr);
    }
}

}  // namespace

void RegularTournament_RecordView::PlayerList::Setup(const SOCRecord_CharaInfo* chara) const {
    m_Parent->SetActive(chara);
    // A hidden row keeps its old texts, which are replaced before it is shown again.
    if (!chara) return;
    m_Name->SetText(chara->name);
    m_Title->SetText(chara->title);
    m_Num->SetText(chara->num);
    App::Texture()->load(m_Thumb, chara->imgPath);
}

void RegularTournament_RecordView::Enter(Action onOpened) {
    m_Callback_OnEnter = std::move(onOpened);
    // A flag left from an earlier visit would make the first press of the back button close a page
    // that isn't open.
    m_bShowDetail = false;
    if (m_RecordData) {
        Show();
    } else {
        StartRoutine(Load());
    }
}

Routine RegularTournament_RecordView::Load() {
    const JSONElement reply =
        co_await Ask<DBRequestRegularTournamentRecord>().OrElse(LeaveForNewsPage);
    m_RecordData =
        UtilJSON::DeserializeHierarchy<SOCRecord_Data, SOCRecord_CupInfo, SOCRecord_CharaInfo>(
            reply);
    // The summary is filled here and not in Show, as its labels keep their content for later
    // visits. m_RecordData has to be set before.
    ShowSummary();
    Show();
}

void RegularTournament_RecordView::Show() {
    // Touch is turned off only if the tutorial will really be shown, because its callback is what
    // turns touch on again.
    if (SOCUtil::IsNeedTutorial(TutorialIds::SOC_RECORD)) {
        m_Controller->SetTouchEnable(false);
        SOCUtil::ShowTutorial(TutorialIds::SOC_RECORD,
                              Bind(this, [this] { m_Controller->SetTouchEnable(true); }));
    }
    m_CupList->view->ResetPosition();
    PlayInAnimation(nullptr);
    FinishAnimation_In();
}

void RegularTournament_RecordView::ShowSummary() {
    const SOCRecord_Data& data = *m_RecordData;
    App::Texture()->load(m_CharaThumb, data.thumbPath);
    // Team 5 gives logo_mini_5; without a team the sprite's name is empty.
    m_TeamLogo->SetSprite(data.teamId > 0 ? fmt::format("logo_mini_{}", data.teamId) : "");
    m_TeamNameLabel->SetText(data.name);
    m_CupNameLabel->SetText(data.curCupName);
    m_FanCountLabel->SetText(std::to_string(data.fan));
    m_ClassNameLabel->SetText(data.className);
    m_WinningPerLabel->SetText(data.winningAll);
    m_WinningPerHomeLabel->SetText(data.winningHome);
    m_WinningPerAwayLabel->SetText(data.winningVisitor);
    m_BestCupDateLabel->SetText(data.bestCupDate);
    m_BestCupNameLabel->SetText(data.bestCupName);
    m_BestCupClassLabel->SetText(data.bestCupClass);
    m_BestCupRankLabel->SetText(data.bestCupRank);
    m_CupList->Show(data.cups, [](Node& row, const SOCRecord_CupInfo& cup) {
        row.Find("NameLabel")->Get<Label>()->SetText(cup.cupName);
        row.Find("DateLabel")->Get<Label>()->SetText(cup.date);
    });

    const size_t pages = data.cups.size();
    for (size_t i = 0; i < m_Carousel.size(); ++i) m_Carousel[i]->Owner().SetActive(i < pages);
    const auto x = [this](size_t dot) { return m_Carousel[dot]->Owner().LocalPosition().x; };
    const size_t dots = std::min(pages, m_Carousel.size());
    // Centres the visible dots by moving their parent, given that they stand at equal distances
    // from 0 on. With dots at 0, 30 and 60 this is (0 - 30) * 0.5 * 2 = -30, which brings the
    // middle one to 0. Below two dots there is no distance to measure, and the parent goes to 0.
    const float middle = dots > 1 ? (x(0) - x(1)) * 0.5f * static_cast<float>(dots - 1) : 0;
    Vec3 position = m_CarouselParent->LocalPosition();
    position.x = middle;
    m_CarouselParent->SetLocalPosition(position);
}

void RegularTournament_RecordView::SetDetail(int index) {
    const auto& cups = m_RecordData->cups;
    // Lets ChangePage step past either end without harm: the index before the first or after the
    // last cup leaves the page and m_nCurDetailIndex as they are.
    if (index < 0 || index >= static_cast<int>(cups.size())) return;
    m_nCurDetailIndex = index;
    // The last dot stands for all pages beyond it.
    const size_t lit = std::min(static_cast<size_t>(index) + 1, m_Carousel.size());
    // lit counts from 1. With three dots, index 1 lights the second, and index 5 is held at the
    // third.
    for (size_t i = 0; i < m_Carousel.size(); ++i) {
        m_Carousel[i]->SetSprite(i + 1 == lit ? "record_carousel_on@sprite"
                                              : "record_carousel@sprite");
    }
    const SOCRecord_CupInfo& cup = cups[index];
    m_DetailCupName->SetText(cup.cupName);
    m_DetailDate->SetText(cup.date);
    m_DetailClass->SetText(cup.className);
    m_DetailWinRate->SetText(cup.winRate);
    m_DetailFan->SetText(std::to_string(cup.fan));
    m_DetailTornamentRanking->SetText(fmt::format("{}位", cup.ranking));
    m_Torophy->SetActive(cup.victory);
    FillRows(m_lstBatterTitle, cup.batters);
    FillRows(m_lstPitcherTitle, cup.pitchers);
    // The arrows vanish at the ends: with three cups, index 0 has no left one and index 2 no right
    // one.
    m_DetailLeft->SetActive(index > 0);
    m_DetailRight->SetActive(index + 1 < static_cast<int>(cups.size()));
}

void RegularTournament_RecordView::ChangePage(int step) {
    SetDetail(m_nCurDetailIndex + step);
}

void RegularTournament_RecordView::OnClickSelect(const Ref<Node>&, int nNum) {
    // The page is filled before its clip starts, so the old cup isn't seen sliding in.
    SetDetail(nNum);
    GuiSoundHelper::PlayOKSound();
    PlayAnimationByEndName("Detail", nullptr);
    m_bShowDetail = true;
}

void RegularTournament_RecordView::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "Left" && obj->Name() != "Right") return;
    GuiSoundHelper::PlayNoSound();
    // The node's name also selects the clip, so button and clip have to be named alike. Only the
    // clip starts here; the content changes through ChangePage.
    PlayAnimationByEndName(obj->Name(), nullptr);
}

void RegularTournament_RecordView::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    // Reads and clears the flag in one step: the first press closes the detail page, the next one
    // leaves for the top view.
    if (std::exchange(m_bShowDetail, false)) {
        PlayAnimationByEndName("Back", nullptr);
    } else {
        ChangeScene(RT_VIEWTYPE::TOP);
    }
}

}  // namespace game

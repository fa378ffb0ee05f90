/*
 * Declares the records of the hall of fame's reply and the classes that show them. MainData holds
 * years, a year holds championships, and a championship holds its first and second. SceneRoot
 * keeps the parsed reply in HallOfFameData, from which HallOfFameUI draws banners and rows, with
 * one MatchListItem to a championship.
 */
#pragma once

#include <array>
#include <string>
#include <vector>

#include "game/data/PlayerName.h"
#include "game/net/CommonData.h"
#include "game/net/RequestTo.h"
#include "game/ui/SubSceneRoot.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/CentreSnap.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/RowList.h"
#include "toolkit/SpriteView.h"

/// The champions of past championships, year by year.
namespace game::QVX2019 {

struct TournamentFameUser {
    FIELDS(userId, teamId, name)

    int userId = 0, teamId = 0;
    PlayerName name;
};

struct TournamentFame {
    FIELDS(eventId, period, first, second)

    std::string GetImgUrl() const;  // its emblem

    // Identifies the championship in the emblem's path, in the detail page's address and in the
    // eventId boot parameter.
    int eventId = 0;
    std::string period;  // "11月1日〜11月30日"
    TournamentFameUser first, second;
};

struct TournamentFameYear {
    FIELDS(year, list)

    std::string GetImgUrl() const;             // its banner
    int GetIndexByEventId(int eventId) const;  // -1: not that year

    // Names the banner's picture and is compared with the fameYear boot parameter.
    int year = 0;
    // Rows follow this order, and a clicked row's index is used to look up its record here.
    std::vector<TournamentFame> list;
};

struct MainData {
    FIELDS(years, menuData)

    static MainData Deserialize(const JSONElement& json);
    int GetIndexByYear(int year) const;  // -1: there is none

    // May be empty; the screen then has no banners, rows or arrows.
    std::vector<TournamentFameYear> years;
    CommonData::MenuData menuData;
};

/// What the running scene shows.
struct HallOfFameData {
    // There is one for the whole program, filled in GameStart and emptied in onLeaveScene, so
    // references into it must not outlive the scene.
    static inline MainData data;
};

class SceneRoot : public SubSceneRoot<SceneRoot> {
public:
    // MAIN is 0 and HALL_OF_FAME 1, the same places as in SUBSCENE_FILES, so an addition has to go
    // into both.
    INNER_ENUM(SUBSCENE, NONE = -1, MAIN, HALL_OF_FAME)
    static constexpr std::array SUBSCENE_FILES{"", "QVXHallOfFame"};

    using DBRequestTop = RequestTo<RequestWith<104>, "/ajax/tournament-fame/top">;

    static void PreloadAction() { PreloadBy<DBRequestTop>(); }
    void onLeaveScene() override;

private:
    void GameStart(const JSONElement& reply) override;
};

/// A championship: who won it, and against whom.
class MatchListItem : public Component {
public:
    void Setup(const TournamentFame& fame);

    FIELDS(m_Achievement, m_PlayerName, m_TeamIcon, m_DetailButtonText)

private:
    Need<PictureView> m_Achievement;
    std::vector<Ref<Label>> m_PlayerName;  // first and second
    std::vector<Ref<SpriteView>> m_TeamIcon;
    Need<Label> m_DetailButtonText;
};

class HallOfFameUI : public UtilUIBase {
public:
    void OnWake() override;

    void Show();

    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_MatchList, m_CenterOnChild, m_HeaderSpriteBase, m_ArrowButtons)

private:
    void ShowBanners();
    void Setup();
    void SlideHeader(int index);
    void HeaderOnCenter(const Ref<Node>& banner);
    void EnableArrows(bool enable);

    Need<RowList> m_MatchList;         // of the year
    Need<CentreSnap> m_CenterOnChild;  // its children are the years' banners
    Need<Node> m_HeaderSpriteBase;
    std::vector<Ref<Node>> m_ArrowButtons;

    // Banner copies, kept for the next showing; index i belongs to years[i], and spare ones are
    // hidden.
    std::vector<Ref<Node>> m_HeaderList;
    // Counts in data.years and m_HeaderList alike.
    int m_CurrentIndex = 0;    // the year
    // Set by Show and used up by the Setup that follows.
    int m_DefaultEventId = 0;  // to begin with; 0: none
};

class HallOfFameScene : public SubScene {
public:
    void Show() override;

    FIELDS(m_UI)

private:
    Need<HallOfFameUI> m_UI;
};

}  // namespace game::QVX2019

/*
 * Declares the record scene, which takes a click, a tap on back or a clip event through its public
 * methods and leaves the loading, the summary and the detail pages to private ones. Its state is
 * the loaded data, the index of the current page and a flag for the detail.
 */
#pragma once

#include <optional>
#include <vector>

#include "game/cups/soc/RegularTournament_ViewBase.h"
#include "game/cups/soc/SOCRecord_Data.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/RowList.h"
#include "toolkit/ScrollView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The career of the player's cup team, and a page for each past cup with its best players.
class RegularTournament_RecordView : public RegularTournament_ViewBase {
public:
    /// A row for one of the best players.
    struct PlayerList {
        // Members are listed here by name, so one that is renamed or added has to be changed in
        // this list as well.
        FIELDS(m_Parent, m_Name, m_Title, m_Num, m_Thumb)

        void Setup(const SOCRecord_CharaInfo* chara) const;  // none hides it

        Need<Node> m_Parent;
        Need<Label> m_Name, m_Title, m_Num;
        Need<PictureView> m_Thumb;
    };

    void Enter(Action onOpened) override;
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    // Called by the clips, while the page can't be seen
    void ChangePageLeftEvent() { ChangePage(-1); }
    // The two events differ just in the sign of the step and check no bound themselves, so a limit
    // on the pages belongs in ChangePage.
    void ChangePageRightEvent() { ChangePage(1); }

    // The data, the page index and the detail flag are left out of this list, as they are state of
    // the running scene.
    FIELDS_OF(RegularTournament_ViewBase, m_CharaThumb, m_TeamLogo, m_TeamNameLabel, m_CupNameLabel,
              m_FanCountLabel, m_ClassNameLabel, m_WinningPerLabel, m_WinningPerHomeLabel,
              m_WinningPerAwayLabel, m_BestCupDateLabel, m_BestCupNameLabel, m_BestCupClassLabel,
              m_BestCupRankLabel, m_CupList, m_DetailDate, m_DetailCupName, m_DetailClass,
              m_DetailWinRate, m_DetailTornamentRanking, m_DetailFan, m_Torophy, m_DetailLeft,
              m_DetailRight, m_lstBatterTitle, m_lstPitcherTitle, m_CarouselParent, m_Carousel)
    METHODS_OF(RegularTournament_RecordView, RegularTournament_ViewBase, ChangePageLeftEvent,
               ChangePageRightEvent)

private:
    Routine Load();
    void Show();
    void ShowSummary();
    // Takes the index of a cup, whereas ChangePage takes a step relative to the current one.
    void SetDetail(int index);
    void ChangePage(int step);

    Need<PictureView> m_CharaThumb;
    Need<SpriteView> m_TeamLogo;
    Need<Label> m_TeamNameLabel, m_CupNameLabel, m_FanCountLabel, m_ClassNameLabel;
    Need<Label> m_WinningPerLabel, m_WinningPerHomeLabel, m_WinningPerAwayLabel;
    Need<Label> m_BestCupDateLabel, m_BestCupNameLabel, m_BestCupClassLabel, m_BestCupRankLabel;
    Need<RowList> m_CupList;

    Need<Label> m_DetailDate, m_DetailCupName, m_DetailClass, m_DetailWinRate;
    Need<Label> m_DetailTornamentRanking, m_DetailFan;
    Need<Node> m_Torophy, m_DetailLeft, m_DetailRight;
    std::vector<PlayerList> m_lstBatterTitle, m_lstPitcherTitle;
    Need<Node> m_CarouselParent;
    std::vector<Ref<SpriteView>> m_Carousel;  // a dot for each page

    // Has no value at first, which sets a record that was not loaded apart from one that is empty.
    std::optional<SOCRecord_Data> m_RecordData;  // kept while the scene is
    int m_nCurDetailIndex = 0;
    bool m_bShowDetail = false;
};

}  // namespace game

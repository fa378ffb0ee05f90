#pragma once

#include <string>
#include <string_view>

#include "game/pennant/record/PennantRecord.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/RowList.h"
#include "toolkit/SpriteView.h"

namespace game {

class PennantView;

/// An earlier match.
class PennantRecordItem : public Component {
public:
    void InitInfo(const PennantRecord::RecordParts& parts);

    int BattleStatusId() const { return m_BattleStatusId; }

    FIELDS(m_CharaImage, m_TeamImage, m_NameLevelLabel, m_ResultMark, m_ResultPointLabel,
           m_PointAddMark, m_RacePoint, m_PointRP)

private:
    Need<PictureView> m_CharaImage;
    Need<SpriteView> m_TeamImage;
    Need<Label> m_NameLevelLabel;
    Need<SpriteView> m_ResultMark;
    Need<Label> m_ResultPointLabel;  // the score
    Need<SpriteView> m_PointAddMark;
    Need<Label> m_RacePoint, m_PointRP;
    int m_BattleStatusId = 0;
};

/// Earlier matches in three lists: at home, as visitor, and those that don't count for the race.
class Pennant_RecordUI : public UtilUIBase {
public:
    void SetPennantData(PennantView& scene, const PennantRecord& data);
    void Hide() { Owner().SetActive(false); }

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_Home, m_Vistor, m_Free, m_PennantButton, m_PennantRaceBattleButton, m_FreeBattleButton,
           m_HomeBattleButton, m_VisitorBattleButton)

private:
    void ShowTab(std::string_view button);
    void OnClickReplay(int battleId);
    Routine ShowResult(int battleId);

    Need<RowList> m_Home, m_Vistor, m_Free;  // each stays where it stood
    Need<Node> m_PennantButton;              // holds the two tabs of the race
    Need<Button> m_PennantRaceBattleButton, m_FreeBattleButton;
    Need<Button> m_HomeBattleButton, m_VisitorBattleButton;
    Ref<PennantView> m_RecordScene;
};

}  // namespace game

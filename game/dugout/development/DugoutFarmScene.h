#pragma once

#include "game/dugout/lineup/DugoutSubSceneBase.h"

namespace game {

class DugoutFarmListUI;
class DugoutFarmSelectUI;

/// The farm, where the player keeps cards out of his way: its rooms, and the cards in one of them.
class DugoutFarmScene : public DugoutSubSceneBase {
public:
    INNER_ENUM(Scene, Select = 0, CharaList)

    void OnWake() override;

    /// With the rooms as the server has them now.
    void Show() override;
    void Hide() override;

    void ChangeScene(Scene scene);
    /// The room at that place of the farm.
    void ChangeSceneToCharaList(int index);
    /// Cards of the open room shall go to another one: the player chooses it.
    void ChooseDestination();
    bool IsSelectMode() const { return m_IsSelectMode; }
    void EndSelectMode() { m_IsSelectMode = false; }
    int CurrentRoom() const { return m_curFramIndex; }

    void BackToMainDugout();  // to the field
    static void BackToMemberList();

    FIELDS(m_SelectUI, m_CharaList)

private:
    Routine OpenFarm();
    Routine OpenRoom();
    /// The rows of the cards in the farm.
    static void GiveBackRows();

    Need<DugoutFarmSelectUI> m_SelectUI;
    Need<DugoutFarmListUI> m_CharaList;
    bool m_IsSelectMode = false;
    int m_curFramIndex = 0;
};

}  // namespace game

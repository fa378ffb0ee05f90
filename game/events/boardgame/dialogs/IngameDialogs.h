#pragma once

#include <string>
#include <vector>

#include "game/events/boardgame/SugorokuGameData.h"
#include "game/events/boardgame/dialogs/SugorokuDialog.h"
#include "toolkit/Grid.h"

namespace game::SugorokuGame {

/// Base of those before a mini-game: its missions with what they pay, the highest on top. Replies
/// have the lowest first. A row has the labels "Point", "Fan" and, for tickets, "Omikuji".
class MissionDialog : public SquareDialog {
public:
    FIELDS_OF(SquareDialog, m_Mission)

protected:
    using Texts = std::vector<std::string>;
    using Numbers = std::vector<int>;

    struct Mission {
        std::string text;
        int fans = 0;
        int tickets = 0;
    };
    /// As many as all lists have entries. Without tickets, nobody asks for that list.
    static std::vector<Mission> MissionsOf(Texts texts, Numbers fans, Numbers tickets);
    /// In that many rows from `first` on; those that are left over hide.
    void ShowMissions(const std::vector<Mission>& missions, size_t first, size_t count);
    void ShowMissions(const std::vector<Mission>& missions) {
        ShowMissions(missions, 0, m_Mission.size());
    }

private:
    std::vector<Ref<Node>> m_Mission;
};

class BattingStartDialog : public MissionDialog {
public:
    Answer<int> Show(int id, const RouletteIngameData& game);

    FIELDS_OF(MissionDialog, m_Name)

private:
    Need<Label> m_Name;
};

class PitchingStartDialog : public MissionDialog {
public:
    Answer<int> Show(int id, const RouletteIngameData& game);
};

/// Batting for tickets, in two difficulties: answers NORMAL or HARD.
class PressureFortuneTicketDialog : public MissionDialog {
public:
    static constexpr int NORMAL = 0, HARD = 1;
    static constexpr int CLEAR_COUNT_NORMAL_DEF = 10, CLEAR_COUNT_HARD_DEF = 20;

    Answer<int> Show(int id, const RouletteIngameData& game);
    void OnClickMisc(const Ref<Node>& obj) override;
};

class IngameResultDialog : public OutcomeDialog {
public:
    Answer<int> Show(const TopResult& result);

    FIELDS_OF(OutcomeDialog, m_ItemText, m_ItemGrid, m_Omikuji)

private:
    static std::string TextOf(const TopResult& result);

    Need<Label> m_ItemText;
    Need<Grid> m_ItemGrid;
    Need<PictureView> m_Omikuji;
};

}  // namespace game::SugorokuGame

namespace game {

/// How to bat for fortune tickets.
class Sugoroku_BattingPressureFortuneTicketHowToPlayDialog : public SugorokuGame::SugorokuDialog {
public:
    Answer<int> Show(const std::string& imageUrl);

    FIELDS_OF(UtilUIDialogBase, m_fortuneIconSuccessTex, m_fortuneIconFailureTex)

private:
    Need<PictureView> m_fortuneIconSuccessTex, m_fortuneIconFailureTex;
};

}  // namespace game

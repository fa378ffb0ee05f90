/*
 * Tells what the player gets on squares that need no choice: the stadium, experience and the bonus
 * area. Each Show builds its text from the numbers it is given, leaves out what doesn't apply, and
 * then opens the dialog.
 */
#include "game/events/boardgame/dialogs/SquareDialogs.h"

#include "engine/data/Random.h"
#include "game/app/SoundCalls.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(SugorokuGame::StadiumDialog)
COMPONENT(SugorokuGame::GetExperienceDialog)
COMPONENT(SugorokuGame::BonusAreaTraverseDialog)

}  // namespace game

namespace game::SugorokuGame {

Answer<int> StadiumDialog::Show(int fans, const Stadium& stadium) {
    // Visits still needed for the item: 3 of 5 leave 2, which the text names. At 0 the other part
    // shows, with the item itself.
    const int missing = stadium.maxStadiumCount - stadium.stadiumCount;
    ShowSquare(static_cast<int>(PanelId::STADIUM));
    m_Normal->SetActive(missing != 0);
    m_GetIncentive->SetActive(missing == 0);
    m_FanGetText->SetText(fmt::format("[ffff00]{}人[-]のファンを獲得", fans));
    if (missing == 0) {
        m_GetItemText->SetText(fmt::format("更に\n{}をGET!", stadium.name));
        ShowRowPicture(m_Item, stadium.GetThumbnailUrl());
    } else {
        m_Text->SetText(fmt::format("スタジアムマスにあと[22FF08]{}回[-]止まると\n{}をGET!",
                                    missing, stadium.name));
    }
    return Open();
}

Answer<int> GetExperienceDialog::Show(const RoulettePanelEvent& event) {
    ShowSquare(static_cast<int>(PanelId::EXPERIENCE));
    std::string text = fmt::format("【経験値】[406EF9]{}[-]を獲得\n", event.exp);
    // The line for the league appears only if there is something to report. Each of these lines
    // ends with its own break, so leaving one out makes no gap.
    if (event.guildExp != 0) {
        text += fmt::format("【リーグ経験値】[406EF9]{}[-]を獲得\n", event.guildExp);
    }
    text += fmt::format("さらに[ffff00]{}[-]のファンを獲得", event.addPoint);
    if (event.levelUp) text += "\nレベルアップしました!";
    m_Text->SetText(text);
    return Open();
}

Answer<int> BonusAreaTraverseDialog::Show(int fans) {
    ShowTexture(m_Title, "success");
    m_IncentiveText->SetText(
        fmt::format("{}人のファンを獲得！", fans < 1 ? "XXXX" : std::to_string(fans)));
    // The remainder keeps the index inside the list, whatever its length: with 4 names, 57 would
    // pick index 1.
    const char* const voice = playVoiceNames[Random::Range(0, 100) % playVoiceNames.size()];
    return Open([voice] { SoundCalls::PlaySE(voice, 1); });
}

}  // namespace game::SugorokuGame

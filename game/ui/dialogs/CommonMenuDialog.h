/*
 * Declares a menu dialog that is opened with a callback taking an int, shared menu data and a
 * player ID. The close button and outside callers take the same way out, through Close().
 */
#pragma once

#include <functional>
#include <memory>
#include <string>

#include "game/net/CommonData.h"
#include "game/ui/UtilUIDialogBase.h"

namespace game {

/// The menu behind the header's button: ways to web pages and screens, each by its number.
class CommonMenuDialog : public UtilUIDialogBase {
public:
    static constexpr int MAX_PRESENT_COUNT = 9999;

    void Show(std::function<void(int)> closeCallback,
              std::shared_ptr<CommonData::MenuData> menuData, const std::string& pID);
    void Close();

    void SetPresentCount(int number);
    void SetMissionCount(int number);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>&) override { Close(); }

    FIELDS_OF(UtilUIDialogBase, m_PresentCount, m_DailyChallenge, m_DailyChallengeNumber,
              m_TitleIsNew)

private:
    Routine DBRequestEventInfo();
    void GoTo(int selectNo);
    void CopyPlayerId();

    Need<Node> m_PresentCount;  // badges, see CountBadge
    Need<Node> m_DailyChallenge;
    Need<Node> m_DailyChallengeNumber;
    Need<Node> m_TitleIsNew;

    // Held as a shared pointer, so the data outlives the call to Show for as long as the menu
    // keeps it.
    std::shared_ptr<CommonData::MenuData> m_MenuData;
    std::string m_PlayerId;
};

}  // namespace game

/*
 * Draws a debug panel over the slot event's top and sends the requests behind its buttons. eType
 * holds the open page, and OnDebugGui draws that page on every call, so a button acts by changing
 * the page or starting a routine. Status and route only read from the server, while points, mode
 * and reset go through Change, which opens the season's page again after a success. The route is
 * listed in MiracleSlot_RootDialog.
 */
#include "game/events/miracle/top/MiracleSlot_DebugGUI.h"

#include "engine/debug/DebugGui.h"
#include "engine/graphics/Screen.h"
#include "game/app/Common.h"
#include "game/app/SceneType.h"
#include "game/app/UtilSystem.h"
#include "game/data/UtilJSON.h"
#include "game/events/miracle/box/EventLottery2Requests.h"
#include "game/events/miracle/box/MiracleSlotDebugRequests.h"
#include "game/events/miracle/top/MascotPages.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(MiracleSlot_RootDialog)
COMPONENT(MiracleSlot_DebugGUI)

namespace {

std::string StatusText(const JSONElement& status) {
    // Label and JSON key in pairs. The list is split in two because the mode, which is written in
    // words, goes between them.
    constexpr std::pair<const char*, const char*> before[] = {
        {"現在のイベントポイント", "currentPoint"}, {"イベントポイントの総計", "totalPoint"}};
    constexpr std::pair<const char*, const char*> behind[] = {
        {"現在のモードレベル", "modeLevel"},
        {"ノーマル(orラッシュ)のルートインデックス", "currentRouteIndex"},
        {"ボーナスのルートインデックス", "currentBonusRouteIndex"},
        {"ノーマルモードの総実行回数", "normalModeCount"},
        {"ラッシュモードの総実行回数", "rushModeCount"},
        {"ボーナスモードの総実行回数", "bonusModeCount"},
        {"ボーナスモード未実行の連続回数", "notBonusContinueCount"},
        {"ノーマルモードの行動回数合計", "normalTotalActionCount"},
        {"ラッシュモードの行動回数合計", "rushTotalActionCount"}};
    const auto read = [&status](const char* key) {
        // The 0 is what gets printed if GetInt finds nothing to write.
        int number = 0;
        UtilJSON::GetInt(number, key, status);
        return number;
    };
    std::string text = "Event Status\n";
    const auto add = [&](const auto& line) {
        text += fmt::format("・{}： {}\n", line.first, read(line.second));
    };
    for (const auto& line : before) add(line);
    const int mode = read("mode");
    // The numbers 1 and 2 are the same that the mode page sends through DebugMode. A mode outside
    // 1 to 3 leaves the text blank.
    text += fmt::format("・現在のモード： {}\n", mode == 1   ? "ノーマルモード"
                                                 : mode == 2 ? "ラッシュモード"
                                                 : mode == 3 ? "ボーナスモード"
                                                             : "");
    for (const auto& line : behind) add(line);
    return text;
}

/// A step has its number, the kind of its match, and the symbol that it brings.
std::string StepText(const JSONElement& step) {
    constexpr int usualMatch = 5;
    constexpr const char* symbols[] = {"・獲得アイテムなし", "・マスカット獲得", "・リンゴ獲得",
                                       "・パイナップル獲得", "・ダイア獲得"};
    // The step is read by position: number, kind, symbol. The values 2, 5, 3 give step 2, a usual
    // match and the pineapple.
    const int kind = step.getValueInt(1), symbol = step.getValueInt(2);
    const std::string match =
        kind < usualMatch ? fmt::format("ゴールデンチーム({})", kind) : "通常の試合";
    // A symbol outside 1 to 4 falls back to entry 0, no item, which keeps the index within the
    // array.
    return fmt::format("{}. 試合形式： {}\n{}", step.getValueInt(0), match,
                       symbols[symbol >= 1 && symbol <= 4 ? symbol : 0]);
}

}  // namespace

// The route

void MiracleSlot_RootDialog::Show(const std::string& title, std::vector<std::string> lines) {
    m_TitleLabel->SetText(title);
    m_List->Show(std::move(lines),
                 [](Node& row, const std::string& line) { row.Get<Label>()->SetText(line); });
    PlayInAnimation(nullptr);
}

void MiracleSlot_RootDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    // Keeps the chosen row's number before the dialog plays its way out.
    m_nSelectNo = nNum;
    GuiSoundHelper::PlayOKSound();
    PlayOutAnimation(nullptr);
}

// The panel

void MiracleSlot_DebugGUI::SetPage(DebugType page) {
    eType = page;
    // The fade lies behind each page except CLOSE, so page changes should go through here and not
    // set eType directly.
    Fade->SetActive(page != DebugType::CLOSE);
}

bool MiracleSlot_DebugGUI::Button(float x, float y, float width, const std::string& label) const {
    const auto screen = static_cast<float>(Screen::Width());
    // Position and width are shares of the screen, but the height is a tenth of the screen's
    // width, so buttons keep their shape on taller screens.
    return DebugGui::Button(
        {x * screen, y * static_cast<float>(Screen::Height()), width * screen, 0.1f * screen},
        label);
}

void MiracleSlot_DebugGUI::OnDebugGui() {
    // Nothing is drawn unless the system is in debug mode.
    if (!UtilSystem::IsDebug()) return;
    const auto width = static_cast<float>(Screen::Width());
    const auto height = static_cast<float>(Screen::Height());
    switch (eType) {
        case DebugType::CLOSE:
            if (Button(0.8f, 0.1f, 0.3f, "デバッグ")) SetPage(DebugType::TOP);
            if (Button(0, 0, 0.3f, "ボックスガチャ画面へ"))
                OpenScene(SceneType::MIRACLESLOT_BOXGACHA);
            // Returns early because the closed panel has no back button.
            return;
        case DebugType::TOP:
            DrawTop();
            break;
        case DebugType::STATUS:
            DebugGui::Label({0.3f * width, 0.1f * height, width / 2, 0.8f * height}, strGuiMessage,
                            {.fontSize = 24,
                             .colour = Colour::Black,
                             .background = Colour::White,
                             .wrap = true});
            break;
        case DebugType::POINT:
            DrawPoints();
            break;
        case DebugType::MODE:
            // The return ends this drawing pass, so the back button isn't drawn after a choice.
            if (Button(0.4f, 0.1f, 0.3f, "ノーマルモード")) return DebugMode(1);
            if (Button(0.4f, 0.2f, 0.3f, "ラッシュモード")) return DebugMode(2);
            break;
    }
    // Indexed by the number of eType, so a new page needs a row here in the order of the enum.
    // Each row lies just below its page's last button, such as 0.8 for the points, which end at
    // 0.7. A button pressed above may have changed eType already; then the new page's row counts.
    constexpr float backRows[] = {0, 0.7f, 0.9f, 0.8f, 0.3f};  // by page
    if (Button(0.3f, backRows[static_cast<int>(eType)], 0.5f, "戻る")) SetPage(DebugType::CLOSE);
}

void MiracleSlot_DebugGUI::DrawTop() {
    if (Button(0.3f, 0.1f, 0.5f, "イベントステータス")) StartRoutine(DebugStatus());
    if (Button(0.3f, 0.2f, 0.5f, "ルート表示")) StartRoutine(DebugRoute());
    if (Button(0.3f, 0.3f, 0.5f, "メダル加算")) SetPage(DebugType::POINT);
    if (Button(0.3f, 0.4f, 0.5f, "モード切り替え")) SetPage(DebugType::MODE);
    if (Button(0.3f, 0.5f, 0.5f, "リセット")) {
        StartRoutine(Change(Ask<MiracleSlot::DBRequestEventMiracleSlotDebug_Reset>()));
    }
    // The boxes can be advanced only while their tab is open.
    const bool hasBoxes = m_TopUI->CURRENT_TAB() == FruitsRush::TopUI::Tab::FruitsRush;
    if (hasBoxes && Button(0.3f, 0.6f, 0.5f, "ボックスを進める")) StartRoutine(ForceBoxChange());
}

void MiracleSlot_DebugGUI::DrawPoints() {
    constexpr int64_t counts[] = {1000, 5000, 10000, 100000, 1000000, 10000000};
    float y = 0;
    for (const int64_t count : counts) {
        // Six counts fill the rows 0.1 to 0.6, which leaves 0.7 for the button below; a further
        // count would run into it.
        y += 0.1f;
        if (Button(0.3f, y, 0.5f, fmt::format("{}メダル付与", count))) DebugPoint(count);
    }
    if (Button(0.3f, 0.7f, 0.5f, "次の達成報酬-1")) StartRoutine(DebugNextStep());
}

// Requests

Routine MiracleSlot_DebugGUI::DebugStatus() {
    const JSONElement reply =
        co_await Ask<MiracleSlot::DBRequestEventMiracleSlotDebug_Status>().OrElse(LeaveForNews);
    // The text is built once per request and kept in strGuiMessage, since the page is redrawn from
    // it. It must be set before the page opens.
    strGuiMessage = StatusText(reply.getElement("status"));
    SetPage(DebugType::STATUS);
}

Routine MiracleSlot_DebugGUI::DebugRoute() {
    // Closes the panel before waiting, so that its buttons are gone while the request runs.
    SetPage(DebugType::CLOSE);
    const JSONElement reply =
        co_await Ask<MiracleSlot::DBRequestEventMiracleSlotDebug_Route>().OrElse(LeaveForNews);
    const JSONElement route = reply.getElement("routeInfo").getElement("route");
    std::vector<std::string> lines;
    // The steps are keyed by text counting from 1: a count of 3 reads "1", "2" and "3". A missing
    // route gives an empty list, and the dialog still opens.
    for (int i = 1; route && i <= route.getCount(); ++i) {
        lines.push_back(StepText(route.get(std::to_string(i))));
    }
    Dialog<MiracleSlot_RootDialog>()->Show("ルート", std::move(lines));
}

Routine MiracleSlot_DebugGUI::Change(ServerAnswer change) {
    // Closing first keeps a second change from being pressed while this one is under way.
    SetPage(DebugType::CLOSE);
    const JSONElement reply = co_await change.OrElse(LeaveForNews);
    // Starts as false, so a reply without the flag opens no page.
    bool isSuccess = false;
    UtilJSON::GetBool(isSuccess, "isSuccess", reply);
    if (isSuccess) OpenPage(Common::Url(UrlListEnum::PENNANT));
}

void MiracleSlot_DebugGUI::DebugPoint(int64_t points) {
    StartRoutine(Change(Ask<MiracleSlot::DBRequestEventMiracleSlotDebug_AddPoint>(points)));
}

void MiracleSlot_DebugGUI::DebugMode(int mode) {
    StartRoutine(Change(Ask<MiracleSlot::DBRequestEventMiracleSlotDebug_ModeChange>(mode)));
}

/// Until the next reward for medals is one medal away.
Routine MiracleSlot_DebugGUI::DebugNextStep() {
    SetPage(DebugType::CLOSE);
    const auto* event = m_TopUI->Event();
    // Covers both an event that is over and one without a further reward.
    if (!event || !event->nextMedalIncentive) {
        Tell("次の達成報酬", "全ての達成報酬を受け取りずみです。");
        co_return;
    }
    // One short of the goal: with the reward at 500 and a total of 420 it adds 79 and ends at 499.
    // Worked out before the question, so the event isn't read again after the wait.
    const int64_t missing = event->nextMedalIncentive->medal - 1 - event->parameters.totalPoint;
    const bool isWanted =
        co_await AskYesNo("メダル加算", "達成報酬を受け取れる直前の状態までメダルを増やしますか？");
    if (isWanted) DebugPoint(missing);
}

Routine MiracleSlot_DebugGUI::ForceBoxChange() {
    SetPage(DebugType::CLOSE);
    // The reply isn't looked at, unlike in Change, so the page opens without asking for isSuccess.
    co_await Ask<MiracleSlot::DBRequestEventLottery2Develop_ForceBoxChange>(
        PennantData::incentiveEventType);
    OpenPage(Common::Url(UrlListEnum::PENNANT));
}

}  // namespace game

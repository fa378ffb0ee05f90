/*
 * Opens shared dialogs, bars and a tutorial with sample texts, one method for each button number.
 * Dialogs that report a number get the callback from Answer, which writes it into m_answer.
 * SayMore fills m_more, which several methods add to their text, so one press changes what later
 * ones show. ShowBars and ShowEvents share Load, which fetches and reads the event data before
 * passing it on. WaitWithBonus and WaitWithTicket open nothing and only send a request.
 */
#include <array>
#include <functional>

#include "game/gallery/GalleryListDialog.h"
#include "game/net/NetworkManager.h"
#include "game/ui/Screens.h"
#include "game/ui/bars/DBRequesEvent_Info_2016.h"
#include "game/ui/bars/EventInfoTopData.h"
#include "game/ui/bars/EventListUI.h"
#include "game/ui/dialogs/CommonMenuDialog.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "game/ui/dialogs/ItemGetDialogUI.h"
#include "game/ui/dialogs/OpinionBoxConfirmDialog.h"
#include "game/ui/dialogs/TicketLimitNotifyDialog.h"
#include "game/ui/dialogs/UI_IncentiveDialog_Base.h"
#include "game/ui/dialogs/UI_MascotDialog.h"
#include "game/ui/tutorials/TutorialManager.h"
#include "game/ui/tutorials/UtilTutorial.h"
#include "toolkit/Label.h"

namespace game {

/// A screen from which every shared dialog and panel can be opened, to look at and to try out.
class KitGallery : public UtilUIBase {
public:
    void OnClickSelect(const Ref<Node>&, int nNum) override {
        // The position is the button's number: 0 is ShowYesNo and 17 is SayMore. A new method
        // belongs at the end, since one put in between would shift the numbers after it. Beyond
        // the end, at() throws.
        static constexpr std::array Shows = {
            &KitGallery::ShowYesNo,      &KitGallery::ShowYes,         &KitGallery::ShowInformation,
            &KitGallery::ShowOpinionBox, &KitGallery::CoverAndUncover, &KitGallery::ShowTicket,
            &KitGallery::ShowItem,       &KitGallery::ShowItems,       &KitGallery::ShowRewards,
            &KitGallery::ShowMascot,     &KitGallery::ShowSequence,    &KitGallery::ShowTutorial,
            &KitGallery::ShowBars,       &KitGallery::ShowEvents,      &KitGallery::WaitWithBonus,
            &KitGallery::WaitWithTicket, &KitGallery::ShowList,        &KitGallery::SayMore,
        };
        std::invoke(Shows.at(static_cast<size_t>(nNum)), this);
    }

    FIELDS(m_answer)

private:
    // Makes a new callback for each dialog. The number is shown as it comes, so a dialog closed
    // without a choice shows the value of its NONE.
    auto Answer() {
        return Bind(this, [this](int number) { m_answer->SetText(fmt::format("{}", number)); });
    }

    /// From now on the dialogs have as much to say as the longest of the game.
    void SayMore() {
        // Assigns instead of adding, so a second press gives the same text and not twice as much.
        m_more = "\n次のものは失われ、元に戻すことはできません。本当によろしいですか？";
        for (int i = 1; i <= 13; ++i) m_more += fmt::format("\nスタミナドリンク ×{}", i);
    }

    void ShowYesNo() {
        // m_more is empty until SayMore has run, so the short text is shown unchanged before that.
        Dialog<YesNoDialog2016>()->Show("リタイア", "プレイを中断しますか？" + m_more, Answer(),
                                        true);
    }
    void ShowList() { Dialog<GalleryListDialog>()->Show(Answer()); }
    void ShowYes() {
        Dialog<YesDialog>()->Show("[ff0000]--注意--[-]",
                                  "スタミナが足りません。\n時間がたつと回復します。" + m_more,
                                  Answer(), true);
    }
    void ShowInformation() {
        Dialog<InfomationDialog>()->Show(
            "エラーが発生しました",
            "通信できませんでした。\n電波のよいところで、もう一度お試しください。" + m_more,
            Answer(), true);
    }
    void ShowOpinionBox() { Dialog<OpinionBoxConfirmDialog>()->Show(Answer()); }
    void CoverAndUncover() {
        const auto& overlay = GUIOverlayManager::I();
        // The uncovering is started from the callback of the covering, after a further delay of
        // 15, and so cannot overtake it. The callbacks look the overlay up again because the local
        // reference is gone when they run later.
        overlay->FrontScreenFadeIn(GUIOverlayManager::FADE_TYPE::SHUTTER, [] {
            GUIOverlayManager::I()->DelayMethod(
                15, [] { GUIOverlayManager::I()->FrontScreenFadeOut(nullptr); });
        });
    }

    void ShowTicket() {
        Dialog<TicketLimitNotifyDialog>()->Show("12月31日 23:59", Image("item/ticket.png"),
                                                Answer(), true);
    }
    void ShowItem() {
        Dialog<ItemGetDialogUI>()->Show("報酬獲得！", "スタミナドリンク ×3" + m_more,
                                        Image("item/drink.png"), Answer(), true);
    }
    void ShowItems() {
        // The pictures are in the order of the four lines of text below: drink, ball, book, medal.
        const std::vector images = {Image("item/drink.png"), Image("item/ball.png"),
                                    Image("item/book.png"), Image("item/medal.png")};
        Dialog<ItemGetDialogUI>()->Show(
            "個人ランキング入賞",
            "スタミナドリンク ×3\nBRIXAボール ×5\n指導書 ×1\nメダル ×120" + m_more, images,
            Answer(), true);
    }
    void ShowRewards() {
        // Names and pictures belong together by position, the bat being second in both lists, so
        // the lists have to be of the same length.
        Dialog<UI_IncentiveDialog_Base>()->Show(
            "シーズン報酬", {"ゴールドチケット ×2", "練習用バット ×10", "応援メガホン ×1"},
            {Image("item/ticket.png"), Image("item/bat.png"), Image("item/horn.png")},
            "リーグ優勝おめでとうございます！", "報酬はプレゼントに届きます。", nullptr, Answer());
    }
    void ShowMascot() {
        Dialog<UI_MascotDialog>()->Show("マスコット登場", "打撃の能力が10%アップ" + m_more,
                                        Image("mascot/bear.png"), nullptr, Answer());
    }
    void ShowSequence() {
        // Only describes a dialog: the type says which one, and the map holds its values by key.
        // Nothing opens until the list is handed to ShowDialogInSequence.
        auto item = [](std::string title, std::string comment) {
            return DialogDisplayData{typeid(ItemGetDialogUI),
                                     {{"title", std::move(title)},
                                      {"comment", std::move(comment)},
                                      {"imgUrl", Image("item/medal.png")}}};
        };
        // The callback belongs to the whole sequence and not to one dialog, so the numbers of the
        // single dialogs do not reach m_answer.
        UtilDialog::ShowDialogInSequence(
            {item("1位報酬", "メダル ×300"), item("参加報酬", "メダル ×10")},
            Bind(this, [this] { m_answer->SetText("全部見ました"); }));
    }

    /// One whose pages are fetched, with one that follows.
    void ShowTutorial() {
        // The list is set before ShowTutorial is called, so that it is in place when the tutorial
        // starts. Both entries come without messages of their own.
        TutorialManager::I()->SetTutorialList(
            JSONElement(R"({"0": {"id": 117, "msgs": []}, "1": {"id": 118, "msgs": []}})"));
        UtilTutorial::ShowTutorial(TutorialIds::HMDB_SELECT_TOP_1,
                                   Bind(this, [this] { m_answer->SetText("読みました"); }));
    }

    void ShowBars() {
        Load([this](const EventInfoTopData& data) {
            const auto& overlay = GUIOverlayManager::I();
            // Both bars are set up before they are shown, from the same reply, so they agree with
            // each other.
            overlay->GetHeaderUI()->Setup(data.user, data.menuData);
            overlay->GetHeaderUI()->Show();
            overlay->GetFooterUI()->Setup(data.menuData);
            overlay->GetFooterUI()->Show(FooterUI::BUTTON::DUGOUT, Bind(this, [this] {
                                             m_answer->SetText("もうここにいます");
                                         }));
        });
    }
    /// Without a large picture the list takes the whole screen.
    void ShowEvents() {
        // Takes its own copy of the data, because Load passes a constant one and the loop has to
        // clear the picture addresses.
        Load([](EventInfoTopData data) {
            for (auto& event : data.eventList) event.headerTextureUrl.clear();
            Dialog<EventListUI>()->Open(data.eventList);
        });
    }
    // The function is moved into the reply's callback, since the reply arrives after this method
    // has returned. The data lives only as long as that callback, so a function that needs it
    // later has to copy it.
    void Load(std::function<void(const EventInfoTopData&)> use) {
        NetworkManager::order().request<DBRequesEvent_Info_2016>().run(
            Bind(this,
                 [use = std::move(use)](const std::string& reply) {
                     EventInfoTopData data;
                     data.Deserialize(JSONElement(reply));
                     use(data);
                 }),
            nullptr);
    }

    // What the footer's next press will meet.

    void WaitWithBonus() { Tell("/ajax/gallery/bonus"); }
    void WaitWithTicket() { Tell("/ajax/gallery/ticket"); }
    void Tell(const char* path) {
        // What the reply says is not looked at; its arrival is enough to show the text.
        NetworkManager::order().request<DBRequest>().run(
            path, {}, Bind(this, [this](const std::string&) { m_answer->SetText("用意しました"); }),
            nullptr);
    }

    // Turns item/ball.png into img/item/ball.png.
    static std::string Image(const std::string& path) { return "img/" + path; }

    Need<Label> m_answer;
    std::string m_more;
};
COMPONENT(KitGallery)

}  // namespace game

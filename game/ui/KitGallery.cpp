/*
 * Lets a tester open the shared dialogs and the shutter by hand. The number of the pressed button
 * selects what is shown; the dialogs come from the overlay and get the same kind of callback,
 * which writes their answer into one label. The overlay must exist before a button is pressed, as
 * it is used without a test.
 */
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/InfomationDialog.h"
#include "game/ui/OpinionBoxConfirmDialog.h"
#include "toolkit/Label.h"

namespace game {

/// A screen from which every shared dialog can be opened, to look at and to try out.
class KitGallery : public UtilUIBase {
public:
    void OnClickSelect(const Ref<Node>&, int nNum) override {
        // 0 to 3 open a dialog, 4 runs the shutter; other numbers do nothing.
        switch (nNum) {
            case 0:
                return ShowYesNo();
            case 1:
                return ShowYes();
            case 2:
                return ShowInformation();
            case 3:
                return ShowOpinionBox();
            case 4:
                return CoverAndUncover();
        }
    }

    FIELDS(m_answer)

private:
    template <class T>
    static Ref<T> Dialog() {
        return GUIOverlayManager::I()->GetDialog<T>();
    }
    auto Answer() {
        // Writes the bare number, so that one can see exactly what a dialog reports for each
        // button.
        return Bind(this, [this](int number) { m_answer->SetText(fmt::format("{}", number)); });
    }

    void ShowYesNo() {
        Dialog<YesNoDialog2016>()->Show("リタイア", "プレイを中断しますか？", Answer(), true);
    }
    void ShowYes() {
        Dialog<YesDialog>()->Show("[ff0000]--注意--[-]",
                                  "スタミナが足りません。\n時間がたつと回復します。", Answer(),
                                  true);
    }
    void ShowInformation() {
        Dialog<InfomationDialog>()->Show(
            "エラーが発生しました",
            "通信できませんでした。\n電波のよいところで、もう一度お試しください。", Answer(), true);
    }
    void ShowOpinionBox() { Dialog<OpinionBoxConfirmDialog>()->Show(Answer()); }
    void CoverAndUncover() {
        const auto& overlay = GUIOverlayManager::I();
        // Uncovering is started from the callback of the covering, 15 frames later, which keeps
        // the closed shutter in view for a moment. The inner functions ask for the overlay anew,
        // because they run after this method has returned.
        overlay->FrontScreenFadeIn(GUIOverlayManager::FADE_TYPE::SHUTTER, [] {
            GUIOverlayManager::I()->DelayMethod(
                15, [] { GUIOverlayManager::I()->FrontScreenFadeOut(nullptr); });
        });
    }

    Need<Label> m_answer;
};
COMPONENT(KitGallery)

}  // namespace game

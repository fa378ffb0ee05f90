#pragma once

#include <string>
#include <vector>

#include "game/events/miracle/top/TopUI.h"
#include "game/ui/Ask.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/RowList.h"

namespace game {

/// Lines of text, as many as there are.
class MiracleSlot_RootDialog : public UtilUIDialogBase {
public:
    void Show(const std::string& title, std::vector<std::string> lines);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    FIELDS_OF(UtilUIDialogBase, m_TitleLabel, m_List)

private:
    Need<Label> m_TitleLabel;
    Need<RowList> m_List;
};

/// Shows developers how the slot event stands on the server, and changes that.
class MiracleSlot_DebugGUI : public Component {
public:
    void OnDebugGui() override;

    FIELDS(Fade, m_TopUI)

private:
    enum class DebugType { CLOSE, TOP, STATUS, POINT, MODE };

    void SetPage(DebugType page);
    void DrawTop();
    void DrawPoints();
    bool Button(float x, float y, float width, const std::string& label) const;

    // Each is sent at once, and closes the panel.

    Routine DebugStatus();
    Routine DebugRoute();
    void DebugPoint(int64_t points);
    void DebugMode(int mode);
    Routine DebugNextStep();
    /// The season shows anew what the server has changed.
    Routine Change(ServerAnswer change);
    Routine ForceBoxChange();

    Need<Node> Fade;
    Need<FruitsRush::TopUI> m_TopUI;
    DebugType eType = DebugType::CLOSE;
    std::string strGuiMessage;
};

}  // namespace game

#pragma once

#include "game/events/miracle/atbat/MiracleHomerunData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// What an at-bat of the mascot's events has brought, and what the next medals will bring.
class MiracleFinishDialog : public UtilUIDialogBase {
public:
    using Result = TOBBO_EVENT::MIRACLEHOMERUN_RESULT;

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    FIELDS_OF(UtilUIDialogBase, m_DesctiptionTitle, m_DescriptionTop, m_DescriptionBottom, m_Result,
              m_TobboMedal)

protected:
    explicit MiracleFinishDialog(int closeNumber) : m_closeNumber(closeNumber) {}

    void SetTexts(Result result, const std::string& upper, const std::string& lower);
    void SetMedal(const std::string& sprite);

    Need<SpriteView> m_Result;  // the stamp

private:
    const int m_closeNumber;  // of the button
    Need<Label> m_DesctiptionTitle, m_DescriptionTop, m_DescriptionBottom;
    Need<SpriteView> m_TobboMedal;
};

/// Of the home-run event.
class MiracleHomerunBatting_FinishDialog : public MiracleFinishDialog {
public:
    MiracleHomerunBatting_FinishDialog() : MiracleFinishDialog(0) {}

    void Show(Result result, const std::string& topText, const std::string& bottomText,
              CloseCallback callback);
};

}  // namespace game

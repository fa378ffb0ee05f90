#pragma once

#include <string>
#include <vector>

#include "game/ui/effects/TextPages.h"
#include "toolkit/Atlas.h"
#include "toolkit/PictureView.h"

namespace game {

/// The event's story in pages. The scene file has their texts; names are written into some lines.
class BrixaSeries_Story : public TextPages {
public:
    void OnDestroy() override;

    FIELDS_OF(TextPages, m_BG, m_PageText0, m_PageText1, m_PageText2, m_PageText3, m_PageText4,
              m_PageText5, m_PageText6)

protected:
    using Lines = std::vector<std::string>;

    void LoadPictures(const char* atlasTexture);
    /// The pages that have text.
    Pages PageTexts() const;
    static void SetLine(Pages& pages, size_t page, size_t line, const std::string& text);

    Ref<Atlas> m_Atlas;

private:
    Need<PictureView> m_BG;
    Lines m_PageText0, m_PageText1, m_PageText2, m_PageText3, m_PageText4, m_PageText5, m_PageText6;
};

}  // namespace game

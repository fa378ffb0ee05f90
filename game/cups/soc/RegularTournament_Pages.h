#pragma once

#include "game/cups/soc/SOCTop_Data.h"
#include "game/resources/AtlasManager.h"
#include "game/ui/effects/TextPages.h"
#include "game/ui/tutorials/TutorialData.h"
#include "toolkit/PictureView.h"

namespace game {

/// Base of the cup's opening and ending: its pictures come from the cup's bundle.
class RegularTournament_Pages : public TextPages {
public:
    void OnDestroy() override { m_AtlasManager.UnloadAtlas(); }

    FIELDS_OF(TextPages, m_BG, m_AtlasManager)

protected:
    /// A page for each message.
    void Tell(const std::vector<std::string>& messages, Action callback);

private:
    Need<PictureView> m_BG;
    Baseball::AtlasManager m_AtlasManager;
};

/// The opening, in the words of its tutorial.
class RegularTournament_OP : public RegularTournament_Pages {
public:
    void Show(const TutorialData& tutorialData, Action callback);
};

/// The ending: the champions of all classes.
class RegularTournament_ED : public RegularTournament_Pages {
public:
    void Show(const SOCTop_Data::EndingInfo& endingInfo, Action callback);
    /// The text with its names. A line whose name is missing is left out.
    static std::string ChangeMessage(const std::string& text,
                                     const SOCTop_Data::EndingInfo& endingInfo);
};

}  // namespace game

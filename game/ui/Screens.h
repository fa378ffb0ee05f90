#pragma once

#include "engine/input/Gestures.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/tutorials/TutorialIds.h"
#include "toolkit/Button.h"

namespace game {

enum class SceneType : int;

// What nearly every screen does, in a word each.

/// The dialog of that class, ready to be shown: see GUIOverlayManager::GetDialog.
template <class T>
Ref<T> Dialog() {
    return GUIOverlayManager::I()->GetDialog<T>();
}

/// A question with yes and no. A routine waits for it, and gets true for yes:
///
///     if (!co_await AskYesNo("リタイア", "プレイを中断しますか？")) co_return;
class YesOrNo : public Answer<int> {
public:
    bool await_resume() const;
};
YesOrNo AskYesNo(const std::string& title, const std::string& text);

/// A notice. A routine may wait until the player has read it.
Answer<> Tell(const std::string& title, const std::string& text);
/// The same for what he has got, with pictures of the image server.
Answer<> ShowGain(const std::string& title, const std::string& text,
                  const std::vector<std::string>& pictures);

/// A tutorial. A routine may wait until the player has read it, or goes on at once when he had.
Answer<> Explain(TutorialIds id);

/// Leaves for another scene under the black fade. While a change runs already, nothing happens.
void OpenScene(SceneType type);
/// Leaves for a web page, which the application shows, under the black fade.
void OpenPage(const std::string& url);

/// Covers the screen, in black or another colour. A routine may wait until nothing is seen of it.
Answer<> CoverScreen(GUIOverlayManager::FADE_TYPE type = GUIOverlayManager::FADE_TYPE::BLACK);
/// Uncovers it in the same manner. A routine may wait for the end.
Answer<> UncoverScreen();

/// Black covers the screen, and uncovers what `change` shows in its place.
Routine TurnPage(std::function<void()> change);

/// The story of a stage, between two black covers. Under the first one, `hide` takes away what
/// would lie over it. A scene that hasn't reported ready does so with the story.
Routine PlayStory(int stageId, std::function<void()> hide = nullptr);

/// Greys a button, or whatever is no use now, with all that lies below it; or gives them their own
/// colours back. Only a look: a press can still say why.
void ShowEnabled(const Node& node, bool enabled);
/// The same for a button that hears no press while it is grey.
void SetUsable(Button& button, bool usable);

/// The gestures that belong to the scene: those that begin on a dialog, a bar or a cover are left
/// out. Used like Gestures:
///
///     World::Get<SceneGestures>().onSwipeEnd.Add(this, &RankingScreen::OnSwipeEnd);  // OnEnable
///     World::Get<SceneGestures>().onSwipeEnd.Remove(this);                           // OnDisable
class SceneGestures : public Gestures {
protected:
    bool Hears(const Touch& touch) const override;
};

}  // namespace game

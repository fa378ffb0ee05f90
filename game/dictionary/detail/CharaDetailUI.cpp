#include "game/dictionary/detail/CharaDetailUI.h"

#include <array>

#include "game/data/JSONElement.h"
#include "game/data/NumberText.h"
#include "game/data/UtilJSON.h"
#include "game/dictionary/FrameMotion.h"
#include "game/dictionary/PlayersDictionaryUtil.h"
#include "game/dictionary/data/TopData.h"
#include "game/dictionary/detail/CardDetailUI.h"
#include "game/dictionary/detail/CharaDetailListUI.h"
#include "game/dictionary/detail/CommentListUI.h"
#include "game/dictionary/detail/RecordListUI.h"
#include "game/dictionary/list/CharaListUI.h"
#include "game/dugout/data/CharaData.h"
#include "game/ui/Screens.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::CharaDetailUI)

namespace {

constexpr std::string_view ThumbnailName = "CharaDetail_";

const CharaDetail& Detail() {
    return PlayersDictionaryData::Top().charaDetail;
}

}  // namespace

void CharaDetailUI::Init(CharaListUI& charaListUI) {
    m_CharaListUI = &charaListUI;
    m_CommentListUI->Init();
}

void CharaDetailUI::Show() {
    Owner().SetActive(true);
    ChangeFooterButton(View::DETAIL_LIST);
    Setup();
    m_isMoving = true;
    FrameMotion::Open(*m_Background, *m_Contents, [this] {
        m_isMoving = false;
        ChangeView(View::DETAIL_LIST);
    });
}

void CharaDetailUI::Hide() {
    m_isMoving = false;
    HideView(m_CurrentView);
    m_CurrentView = View::NONE;
    Owner().SetActive(false);
}

void CharaDetailUI::Setup() {
    Fill(Detail().player, &Detail().playerInfo);
    const auto& comments = m_ButtonList.at(static_cast<size_t>(View::COMMENT));
    const bool isOpen = !Detail().player.silhouette;
    constexpr float Pale = 0.3f;
    comments->SetAlpha(isOpen ? 1 : Pale);
    comments->Owner().Get<Button>()->SetEnabled(isOpen);
}

void CharaDetailUI::ChangeFooterButton(View view) {
    constexpr std::array names{"ichiran", "seiseki", "comment"};
    for (size_t i = 0; i < m_ButtonList.size(); ++i) {
        const bool isLit = i == static_cast<size_t>(view);
        m_ButtonList[i]->SetSprite(fmt::format("btn_{}{}", names.at(i), isLit ? "_on" : ""));
    }
}

void CharaDetailUI::ChangeView(View view) {
    HideView(m_CurrentView);
    m_CurrentView = view;
    ShowView(view);
}

/// What a request brings late isn't shown over the view that the player has taken meanwhile.
void CharaDetailUI::ShowView(View view) {
    const int player = Detail().player.profileId;
    const auto failure = Bind(this, [this, view] {
        if (m_CurrentView == view) m_CurrentView = View::NONE;  // its button asks again
    });
    if (view == View::DETAIL_LIST) m_CharaDetailListUI->Show();
    if (view == View::RECORD) {
        const auto show = [this] {
            if (m_CurrentView == View::RECORD) m_RecordListUI->Show();
        };
        PlayersDictionaryUtil::DBRequsetPlayerRecord(player, Bind(this, show), failure);
    }
    if (view == View::COMMENT) {
        const auto show = [this] {
            if (m_CurrentView == View::COMMENT) m_CommentListUI->Show();
        };
        PlayersDictionaryUtil::DBRequsetCommentList(player, 0, Bind(this, show), failure);
    }
}

void CharaDetailUI::HideView(View view) {
    if (view == View::DETAIL_LIST) m_CharaDetailListUI->Hide();
    if (view == View::RECORD) m_RecordListUI->Hide();
    if (view == View::COMMENT) m_CommentListUI->Hide();
}

void CharaDetailUI::OnClickSelect(const Ref<Node>& obj, int nNum) {
    const auto view = static_cast<View>(nNum - 1);
    const bool isFooter = obj->Name().find("Select_Footer") != std::string::npos;
    if (!isFooter || m_isMoving || view == m_CurrentView) return;
    PlayersDictionaryUtil::PlayOKSound();
    ChangeFooterButton(view);
    ChangeView(view);
}

void CharaDetailUI::OnClickMisc(const Ref<Node>& obj) {
    if (m_isMoving) return;
    PlayersDictionaryUtil::PlayOKSound();
    const int player = Detail().player.profileId;
    const auto refresh = [this](const Ref<SpriteView>& icon) {
        return Bind(this, [this, icon] {
            Setup();
            IconAnimation(icon);
            m_CharaListUI->UpdateFavoriteList();
        });
    };
    if (obj->Name() == "LikeButton") {
        PlayersDictionaryUtil::DBRequsetLike(player, refresh(m_LikeIcon), nullptr);
    } else if (obj->Name() == "FavoriteButton") {
        PlayersDictionaryUtil::DBRequsetRecommend(player, refresh(m_FavoriteIcon), nullptr);
    } else if (obj->Name().find(ThumbnailName) != std::string::npos) {
        ShowCard(obj->Name());
    }
}

void CharaDetailUI::ShowCard(const std::string& thumbnail) {
    const std::string_view id =
        std::string_view(thumbnail).substr(thumbnail.find(ThumbnailName) + ThumbnailName.size());
    const int64_t charaId = NumberText::ReadInteger<int64_t>(id).value_or(0);
    const auto show = [state = Detail().StateOf(charaId)](const JSONElement& reply) {
        int trade = 0;
        UtilJSON::GetInt(trade, "trade", reply);
        Dialog<CardDetailUI>()->Show(Dugout::CharaData::Create(reply.get("card")), state,
                                     trade == 1);
    };
    PlayersDictionaryUtil::DBRequsetCardDetail(charaId, show, nullptr);
}

void CharaDetailUI::OnClickClose(const Ref<Node>&) {
    if (m_isMoving) return;
    PlayersDictionaryUtil::PlayNGSound();
    m_isMoving = true;
    FrameMotion::Close(*m_Background, *m_Contents, [this] { Hide(); });
}

}  // namespace game::PlayersDictionary

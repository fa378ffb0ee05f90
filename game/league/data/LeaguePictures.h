#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "game/Game.h"

namespace game::League {

/// What the keys of picture paths stand for: "em:77.png" lies where `em` says.
struct BaseUrlInfo {
    FIELDS(ap, em, emp, cdl, cth, cnf, cld, tp, ac)

    /// The path on the image server.
    std::string ReplaceBaseUrl(const std::string& path) const;

    std::string ap, em, emp, cdl, cth, cnf, cld, tp, ac;
};

struct EmblemPartsListData {
    std::string url;  // on the image server
    int Color = 0, Pattern = 0;
};

/// The parts of one kind of which an emblem can be made.
struct EmblemPartsInfo {
    FIELDS(mc, mp, ur)

    /// All of them, the colours of a pattern side by side.
    std::vector<EmblemPartsListData> EmblemPartsList() const;
    std::string GetEmblemUrl(int color, int pattern) const;
    /// Its place in the list; -1 when there is no such part.
    int IndexOf(int color, int pattern) const;

    int mc = 0;  // colours; 0: it has one look, of colour 0
    int mp = 0;  // patterns
    std::string ur;
};

/// Pictures whose paths follow a pattern.
struct ImageData {
    FIELDS(im, fm, tm, mx)

    const std::string& InfomationImage() const { return im; }
    std::vector<std::string> AppealImage() const;  // a banner for each page
    std::string RankingRewardImage(int type, int reward) const { return Fill(fm, type, reward); }
    std::string RankingRewardTopImage(int type, int reward) const { return Fill(tm, type, reward); }

    std::string im, fm, tm;
    int mx = 0;

private:
    static std::string Fill(std::string path, int type, int reward);
};

}  // namespace game::League

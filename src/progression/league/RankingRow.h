#pragma once
#include "account_view/PictureLoader.h"
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"

namespace Brenvik::Dalmora {

// A player in a ranking, in one of three looks: the first three, everybody else, and oneself. A press opens the
// player's page.
class RankingRow : public Component {
public:
    void Start() override;

protected:
    enum Look : std::size_t { First, Others, Own }; // the place of its parts in their lists
    struct Entry {
        std::int64_t userUid = 0;
        int rank = 0; // 0 for none
        std::int64_t value = 0; // what the ranking counts
        std::string name, userId;
        int pictureDataId = 0;
    };
    Look Choose(const Entry& entry);
    void Fill(const Entry& entry, Look look);

private:
    using Mark = OptionalField<SceneObject>;

    std::int64_t _userUid = 0;
    Mark _top3{this, "_top3"}, _base{this, "_base"}, _me{this, "_me"};
    Mark _top3Ranks[3]{{this, "_top3Rank1"}, {this, "_top3Rank2"}, {this, "_top3Rank3"}};
    Mark _meRanks[3]{{this, "_meRank1"}, {this, "_meRank2"}, {this, "_meRank3"}};
    Mark _top3Decos[2]{{this, "_top1Deco"}, {this, "_top2Deco"}}, _meDecos[2]{{this, "_me1Deco"}, {this, "_me2Deco"}};
    OptionalField<Text> _meRank{this, "_meRank"}, _baseRank{this, "_baseRank"};
    FieldList<Text> _name{this, "_name"}, _point{this, "_point"};
    FieldList<PictureLoader> _picture{this, "_picture"};
    Field<Button> _button{this, "_button"};
};

}

/*
 * Makes up a random person to sit at a table. MakeUp picks an avatar, whose table row gives the
 * picture and the character type; that type then decides which names PickName draws from and what
 * Dress leaves out. The type must therefore be known before either of them runs.
 */
#include "practice/tables/Looks.h"
#include "data/tables/GameCharacterTable.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/ItemEquipTable.h"

using namespace Brenvik::Dalmora::Table;

namespace practice {

static std::string PickName(eCharacterType type, Random& random)
{
    static const std::vector<std::string> men{"Aarav", "Arjun", "Dev", "Farhan", "Harish", "Imran", "Kabir", "Karan",
        "Manoj", "Nikhil", "Omkar", "Pranav", "Rahul", "Rohan", "Sanjay", "Tarun", "Varun", "Vikram"};
    static const std::vector<std::string> women{"Aditi", "Anjali", "Asha", "Divya", "Fatima", "Isha", "Kavya", "Lata",
        "Meera", "Neha", "Pooja", "Priya", "Rani", "Riya", "Sana", "Shreya", "Tara", "Zoya"};
    auto const& names = type == eCharacterType::TYPE_WOMAN ? women : men;
    // Pick can return its upper bound, so that has to be the last index, not the size.
    auto name = names[Pick(random, 0, static_cast<std::int64_t>(names.size()) - 1)];
    return Chance(random, 0.4) ? name + std::to_string(Pick(random, 1, 99)) : name;
}

// Some have dressed up. Places for two things name the left and the right one.
static void Dress(AcNetData_UserSimpleInfo& person, eCharacterType type, Random& random)
{
    for (int id = 1001; id < 1200; ++id) {
        auto const costume = ItemEquipTable::Instance().GetData(id);
        auto const item = costume ? ItemBaseTable::Instance().GetData(costume->ItemBaseId) : nullptr;
        // Ids without a row in either table are passed over. Chance comes last, so only real
        // costumes use up a draw, each with a probability of 0.15.
        if (!item || item->ItemType != eItemType::TYPE_COSTUME || !Chance(random, 0.15))
            continue;
        auto const place = static_cast<eItemEquipType>(item->ItemSubType);
        if (place == eItemEquipType::TYPE_MUSTACHE && type == eCharacterType::TYPE_WOMAN)
            continue;
        auto const isPair = place == eItemEquipType::TYPE_TATOO || place == eItemEquipType::TYPE_RING
            || place == eItemEquipType::TYPE_WRIST;
        auto& worn = person._itemEquipSimpleInfo._itemEquipDic[place];
        // Assigning replaces what an earlier id put in this place, so the last one chosen is worn.
        // A ring with id 7 becomes {7, 0}: one side is filled and the other holds 0.
        worn = {item->Id};
        if (isPair)
            worn.push_back(0);
    }
}

AcNetData_UserSimpleInfo MakeUp(std::int64_t uid, Random& random)
{
    AcNetData_UserSimpleInfo person;
    person._uId = uid;
    person._userId = std::to_string(uid);
    person._avatarDataId = static_cast<std::int32_t>(Pick(random, 1, 8));
    auto const character = GameCharacterTable::Instance().GetData(person._avatarDataId);
    // Without a row the person still comes out complete, with picture 1 and as a man.
    person._pictureDataId = character ? character->PictureDataId : 1;
    auto const type = character ? character->CharacterType : eCharacterType::TYPE_MAN;
    person._nickName = PickName(type, random);
    person._leagueGradeType = static_cast<eLeagueGradeType>(Pick(random, 0, 4));
    Dress(person, type, random);
    return person;
}

}

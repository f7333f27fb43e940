/*
 * Joins the message kinds of the areas named here into one list, in this order.
 */
#include "tests/protocol/Catalogue.h"

std::vector<MessageKind> AllMessages()
{
    std::vector<MessageKind> all;
    for (auto* area :
        {SystemMessages, RelayMessages, LobbyMessages, GameMessages, RankMessages, SupportMessages, BuddyMessages})
        for (MessageKind const& kind : area())
            all.push_back(kind);
    return all;
}

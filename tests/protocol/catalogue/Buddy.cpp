#include "tests/protocol/Catalogue.h"

std::vector<MessageKind> BuddyMessages() { return Kinds<>(); }

#include "tests/protocol/Catalogue.h"

std::vector<MessageKind> RankMessages() { return Kinds<>(); }

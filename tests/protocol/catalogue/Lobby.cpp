#include "tests/protocol/Catalogue.h"

std::vector<MessageKind> LobbyMessages() { return Kinds<>(); }

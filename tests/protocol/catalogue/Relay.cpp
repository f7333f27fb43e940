#include "tests/protocol/Catalogue.h"

std::vector<MessageKind> RelayMessages() { return Kinds<>(); }

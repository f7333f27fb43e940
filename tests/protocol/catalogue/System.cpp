#include "tests/protocol/Catalogue.h"

std::vector<MessageKind> SystemMessages() { return Kinds<>(); }

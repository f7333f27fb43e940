#include "tests/protocol/Catalogue.h"

std::vector<MessageKind> SupportMessages() { return Kinds<>(); }

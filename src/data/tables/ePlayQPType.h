#pragma once

// What a points table plays for: QP, or the smaller SQP.
enum class ePlayQPType { TYPE_QP = 0, TYPE_SQP = 1 };

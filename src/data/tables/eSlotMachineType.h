/*
 * Numbers the kinds of machine as the slotMachineType column stores them.
 */
#pragma once

enum class eSlotMachineType { TYPE_NORMAL = 0, TYPE_ATTENDANCE = 1, TYPE_ROULETTE = 2 };

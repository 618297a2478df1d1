// Conditions of the offers that the client and the realm share.

/** The DAILY_DEAL rows of the flash sale. */
export const isFlashDeal = (id: number): boolean => id >= 42101 && id <= 42104;

/** The discount shop's goods that start locked, by recharge id. The player's progress must exceed `condition`. */
const discountLocks: Partial<Record<number, { by: 'mainTaskId' | 'level'; condition: number }>> = {
  40104: { by: 'mainTaskId', condition: 2101 },
  40105: { by: 'mainTaskId', condition: 3110 },
  40106: { by: 'mainTaskId', condition: 1120 },
  40107: { by: 'level', condition: 33 },
  40108: { by: 'level', condition: 50 },
};

export function isDiscountUnlocked(pay: number, progress: { mainTaskId: number; level: number }): boolean {
  const lock = discountLocks[pay];
  return !lock || progress[lock.by] > lock.condition;
}

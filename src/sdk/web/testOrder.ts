/** The marker of an order from the local game server that can be paid without money. */
export interface TestOrder {
  testCashier: true;
}

export const CASHIER_PATH = '/api/cashier/pay';

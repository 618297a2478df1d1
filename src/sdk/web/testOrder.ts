/** How the local game server marks an order that can be paid without money. */
export interface TestOrder {
  testCashier: true;
}

export const CASHIER_PATH = '/api/cashier/pay';

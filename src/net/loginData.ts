/**
 * What a successful login or registration brings, handed out to the managers. Open: each system adds its members.
 *
 *     declare module '@/net/loginData' { interface LoginData { bag: BagData } }
 */
export interface LoginData {
  ts: number;
}

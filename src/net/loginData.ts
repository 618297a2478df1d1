import type { ENotifyStructure } from '@/core/constants/serverRoutes';
import type { ResponseOf } from '@/core/events/reply';

/**
 * The data that a successful login or registration returns to the managers. Each system declares its own member:
 *
 *     declare module '@/net/loginData' { interface LoginData { bag: BagData } }
 *
 * The members are fixed by `loginRsp` in `gate/gateHandler.proto`. A system without one requests its data; see `onLoginData`.
 */
export interface LoginData {
  ts: number;
}

type FieldOfLoginRsp<Member extends keyof ResponseOf<'gate.gateHandler.login'>> = Member;

/** A compile error here names a member that `loginRsp` would drop. */
export type LoginMember = FieldOfLoginRsp<keyof LoginData>;

/**
 * What a push holds of the player's state, where that isn't simply a part of the login data's member. The names are the
 * system's own, so this needs no message:
 *
 *     declare module '@/net/loginData' { interface Changes { friend: FriendPush } }
 */
export interface Changes {}

type DeepPartial<T> = T extends readonly unknown[] ? T : T extends object ? { [K in keyof T]?: DeepPartial<T[K]> } : T;

/** The server's notice of a changed state. */
export type Notice = Partial<Changes> & {
  [Member in Exclude<keyof LoginData & ENotifyStructure, keyof Changes>]?: DeepPartial<LoginData[Member]>;
};

import type { ResponseOf } from '@/core/events/reply';

/**
 * The data that a successful login or registration returns to the managers. Each system declares its own member:
 *
 *     declare module '@/net/loginData' { interface LoginData { bag: BagData } }
 *
 * The members are fixed by `loginRsp` in `gate/gateHandler.proto`. A system without one requests its data in `open`.
 */
export interface LoginData {
  ts: number;
}

type FieldOfLoginRsp<Member extends keyof ResponseOf<'gate.gateHandler.login'>> = Member;

/** A compile error here names a member that `loginRsp` would drop. */
export type LoginMember = FieldOfLoginRsp<keyof LoginData>;

import type { ResponseOf } from '@/core/events/reply';

/**
 * What a successful login or registration brings, handed out to the managers. Each system types its own member:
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

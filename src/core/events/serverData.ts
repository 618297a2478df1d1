import { reportError } from '@/engine/report';
import type { Changes, LoginData, Notice } from '@/net/loginData';

/** The priority for a manager whose state others read while they receive their own data. */
export const BEFORE_OTHERS = -1;

/** The handlers of one kind of data. Lower priorities run first; those of one priority don't depend on each other. */
class Receivers<Arguments extends unknown[]> {
  private readonly list: { handler: (...args: Arguments) => unknown; priority: number }[] = [];

  add(handler: (...args: Arguments) => unknown, priority: number): void {
    this.list.push({ handler, priority });
    this.list.sort((a, b) => a.priority - b.priority);
  }

  /** An exception in one system doesn't keep the data from the others. */
  deliver(what: string, ...args: Arguments): void {
    for (const { handler } of this.list) {
      try {
        handler(...args);
      } catch (error) {
        reportError(what, error);
      }
    }
  }
}

export const loginReceivers = new Receivers<[isNew: boolean, data: LoginData]>();

type Members = keyof Notice;
/** A member of a push, such as `shop`, or of a daily or weekly reset, such as `refreshShop`. */
export type PushMember = Members | `refresh${Capitalize<Members>}`;

type Change<Member> = Member extends keyof Changes
  ? Changes[Member]
  : Partial<NonNullable<LoginData[Member & keyof LoginData]>>;
type Reset<Member> = Member extends keyof LoginData ? LoginData[Member] : Change<Member>;
export type Pushed<Member> = Member extends `refresh${infer Name}` ? Reset<Uncapitalize<Name>> : Change<Member>;

/** The handlers of pushes, by name. */
class PushReceivers {
  private readonly byName = new Map<string, Receivers<[route: string, value: never]>>();

  add(name: string, handler: (route: string, value: never) => unknown, priority: number): void {
    const receivers = this.byName.get(name) ?? new Receivers();
    this.byName.set(name, receivers);
    receivers.add(handler, priority);
  }

  /** Returns false if there is no handler. */
  deliver(name: string, route: string, value: unknown): boolean {
    const receivers = this.byName.get(name);
    receivers?.deliver(`"${name}" of a push`, route, value as never);
    return !!receivers;
  }
}
export const memberReceivers = new PushReceivers();
/** For whole pushes, by their route. */
export const routeReceivers = new PushReceivers();

import { ERoute } from '@/core/constants/serverRoutes';
import { assign, clone, mixins } from '@/core/data/objects';
import type { BagPush } from '@/items/bag/bagData';
import type { Notice } from '@/net/loginData';
import type { SectPush } from '@/sect/sectTypes';
import { joinActivityChanges } from './activityChanges';
import { joinedWarLists } from './warChanges';

export interface Push {
  route: ERoute;
  data: object;
}

/**
 * How a later change of a member is added to an earlier one. A member without a rule starts a new push when it occurs
 * again, because only its manager knows whether a value replaces the old one or adds to it.
 */
export const mergeRules: {
  [Member in keyof Notice]?: (later: Notice[Member] & {}, into: Notice[Member] & {}) => void;
} = {
  userInfo: mixins,
  point: mixins,
  activity: joinActivityChanges,
  bag(later: BagPush, into: BagPush) {
    for (const [kind, slots] of Object.entries(later)) (into[kind] ??= []).push(...slots);
  },
  jm(later: SectPush, into: SectPush) {
    const applications = [...(into.sqList ?? []), ...(later.sqList ?? [])];
    const answered = [...(into.answered ?? []), ...(later.answered ?? [])];
    const packets = [...(into.selfDetail?.hongBao?.list ?? []), ...(later.selfDetail?.hongBao?.list ?? [])];
    const warLists = joinedWarLists(into.war, later.war);
    mixins(later, into);
    if (into.war) assign(into.war, warLists);
    if (applications.length) into.sqList = applications;
    if (answered.length) into.answered = answered;
    if (packets.length) into.selfDetail!.hongBao!.list = packets;
  },
};

/** The pushes of the current transaction, by uid. The client handles one push a frame, so state changes are merged. */
export class Outbox {
  readonly pushes = new Map<string, Push[]>();

  add(uid: string, route: ERoute, data: object): void {
    const pushes = this.pushes.get(uid) ?? [];
    this.pushes.set(uid, pushes);
    if (route !== ERoute.NOTIFY_STRUCTURE) {
      pushes.push({ route, data });
      return;
    }
    // The data is copied, since it often points into a saved record, which merging must not change.
    const notice = clone(data);
    const last = pushes.at(-1);
    if (last?.route !== route || !merge(notice, last.data)) pushes.push({ route, data: notice });
  }
}

/** Returns false and changes nothing if a member is in both and has no rule. */
function merge(later: object, earlier: object): boolean {
  const rules = mergeRules as Record<string, typeof mixins | undefined>;
  const into = earlier as Record<string, object | undefined>;
  if (Object.keys(later).some((member) => into[member] && !rules[member])) return false;
  for (const [member, change] of Object.entries(later)) {
    if (into[member]) rules[member]!(change ?? {}, into[member]);
    else into[member] = change;
  }
  return true;
}

import type { RedPointName } from './redPointTreePlan';

/** How many things wait there, or whether any does. */
export type RedPointRule = () => number | boolean;

/** What counts each leaf of the tree. Systems add theirs with `addRedPointRules`. */
export const redPointFunction: Partial<Record<string, RedPointRule>> = {};

/** `addRedPointRules({ lyMail: () => mailMgr.unread })`, beside the manager that the rules read. */
export function addRedPointRules(rules: { [Name in RedPointName]?: RedPointRule }): void {
  Object.assign(redPointFunction, rules);
}

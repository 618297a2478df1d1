import { grow } from './redPointTree';
import type { RedPointName } from './redPointTreePlan';

/** How many things wait there, or whether any does. It only reads. */
export type RedPointRule = () => number | boolean;

/** The rule that counts each leaf of the tree. Systems add theirs with `addRedPointRules`. */
export const redPointFunction: Partial<Record<string, RedPointRule>> = {};

/** Names that depend on the time and are counted again every second. */
export const RedPointUpdateNames: RedPointName[] = [];

type Rules = { [Name in RedPointName]?: RedPointRule };

/** `addRedPointRules({ lyMail: () => mailMgr.unread })`, beside the manager that the rules read. */
export function addRedPointRules(rules: Rules): void {
  Object.keys(rules).forEach(grow);
  Object.assign(redPointFunction, rules);
}

/** The same for what changes as time goes by, without any news from the server. */
export function addTimedRedPointRules(rules: Rules): void {
  addRedPointRules(rules);
  RedPointUpdateNames.push(...(Object.keys(rules) as RedPointName[]));
}

import { assign } from '@/core/data/objects';
import { grow } from './redPointTree';
import type { RedPointName } from './redPointTreePlan';

/** Returns a dot's count, or whether it shows. It must have no side effects. */
export type RedPointRule = () => number | boolean;

/** The rule that counts each leaf of the tree. Systems add theirs with `addRedPointRules`. */
export const redPointFunction: Partial<Record<string, RedPointRule>> = {};

/** Names that depend on the time and are counted again every second. */
export const RedPointUpdateNames: RedPointName[] = [];

type Rules = { [Name in RedPointName]?: RedPointRule };

/** Registers the rules of a system's dots, by name. Call it in the manager's file or one that it imports: screens load late. */
export function addRedPointRules(rules: Rules): void {
  Object.keys(rules).forEach(grow);
  assign(redPointFunction, rules);
}

/** Like `addRedPointRules`, for dots that change with time alone. */
export function addTimedRedPointRules(rules: Rules): void {
  addRedPointRules(rules);
  RedPointUpdateNames.push(...(Object.keys(rules) as RedPointName[]));
}

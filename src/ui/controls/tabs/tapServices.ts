import type { Node } from '@/engine/node';

/** Which screens are open to the player. */
export interface LinkChecks {
  /** Whether a tab of a layer may be opened; the player is told why not. */
  check(layer: string, tips: boolean, tab?: number): boolean;
  checkLink(link: number, tips?: boolean): boolean;
  /** Whether the link's tab is in the row at all, without a mark in its row of the table. */
  checkLink_strict(link: number): boolean;
}

export interface RedPoints {
  /** Shows the red dot of a path on a node, from now on. */
  setRedPointNode(path: string, node: Node): void;
}

/**
 * What the tabs ask of the shell, which knows links and red dots. The shell puts its own here when it loads:
 * `Object.assign(tapServices, { uiLink, redPointMgr })`. Until then all tabs are open, without dots.
 */
export const tapServices: { uiLink: LinkChecks; redPointMgr: RedPoints } = {
  uiLink: { check: () => true, checkLink: () => true, checkLink_strict: () => true },
  redPointMgr: { setRedPointNode: () => undefined },
};

import type { Node } from '@/engine/node';

/** Checks which screens the player has unlocked. */
export interface LinkChecks {
  /** Returns whether a layer's tab may be opened. With `tips` it shows the reason if not. */
  check(layer: string, tips: boolean, tab?: number): boolean;
  checkLink(link: number, tips?: boolean): boolean;
  /** Whether the link's tab is in the row at all, without a mark in its row of the table. */
  checkLink_strict(link: number): boolean;
}

export interface RedPoints {
  /** Binds a node to the red dot of a path. */
  setRedPointNode(path: string, node: Node, offset?: readonly number[]): void;
}

/**
 * The link and red dot services that tabs need. The shell installs its own when it loads, with
 * `Object.assign(tapServices, { uiLink, redPointMgr })`. Until then every tab is open and has no dot.
 */
export const tapServices: { uiLink: LinkChecks; redPointMgr: RedPoints } = {
  uiLink: { check: () => true, checkLink: () => true, checkLink_strict: () => true },
  redPointMgr: { setRedPointNode: () => undefined },
};

import type { Node } from '@/engine/node';
import type { PrefabElement } from '@/engine/prefab/element';
import { BUILDER } from '@/core/constants/assetNames';
import type { ERankingType } from '@/core/constants/rankings';
import { UIBase } from '../base/uiBase';
import { gui } from '../gui';

type Template = Node | PrefabElement;

/** What a ranking list shows, and how. */
export interface RankOptions {
  /** The screen that the panel is put into. */
  host: UIBase;
  type: ERankingType;
  /** Tells variants of one ranking apart. */
  subType?: number;
  /** The podium, the rows and the player's own row. */
  prefaprefab: { top: Template; item: Template; selfItem: Template };
  /** Three or four column titles, and where they stand. */
  tips?: string[];
  tipsXPos?: number[];
  /** The first three stand in the list, too. */
  keepRank123?: boolean;
  /** Rows of the screen's own, in place of those that are fetched. */
  items?: unknown[];
  /** Asks for the places from `start` to `stop` in the screen's own way. */
  sendCB?: (start: number, stop: number) => void;
  /** Handed on to the podium and every row. */
  ext?: unknown;
  /** The own row's distance from the panel's lower edge. */
  adaptBot?: number;
  /** Asks anew even if nothing else has changed. */
  force?: boolean;
}

/** The common ranking list; the rankings bring it. */
export abstract class RankPanel extends UIBase {
  abstract override setValue(options: Omit<RankOptions, 'host'>): void;
}

/** Puts a ranking list into a screen. */
export function createRank(options: RankOptions): RankPanel | null {
  return gui.build(BUILDER.PFPAIHANGBANG, options, options.host.node)?.getComponent(RankPanel) ?? null;
}

import type { Node } from '@/engine/node';
import type { PrefabElement } from '@/engine/prefab/element';
import { BUILDER } from '@/core/constants/assetNames';
import type { PendingRequest } from '@/core/events/pendingRequest';
import type { ERankingType } from '@/core/constants/rankings';
import { UIBase } from '../base/uiBase';
import { gui } from '../gui';

type Template = Node | PrefabElement;

/** The options of a ranking list. */
export interface RankOptions {
  /** The screen that hosts the panel. */
  host: UIBase;
  type: ERankingType;
  /** Distinguishes variants of one ranking. */
  subType?: number;
  /** The podium, the rows and the player's own row. */
  prefaprefab?: { top?: Template; item: Template; selfItem: Template };
  /** Three or four column titles and their positions. */
  tips?: string[];
  tipsXPos?: number[];
  /** Replaces the note of an empty list. */
  emptyText?: string;
  /** Also lists the top three in the rows. */
  keepRank123?: boolean;
  /** Rows to show instead of fetching them. */
  items?: unknown[];
  /** Replaces the standard request for the ranks from `start` to `stop`. If it returns the request, a failure is shown. */
  sendCB?: (start: number, stop: number) => PendingRequest | void;
  /** 20 by default. */
  pageSize?: number;
  /** Passed to the podium and to every row. */
  ext?: unknown;
  /** Distance of the player's own row from the bottom of the panel. */
  adaptBot?: number;
  /** Fetches again even if no option has changed. */
  force?: boolean;
}

/** The base class of the shared ranking list, which the rankings system implements. */
export abstract class RankPanel extends UIBase {
  abstract override setValue(options: Omit<RankOptions, 'host'>): void;
}

/** Puts a ranking list into a screen. */
export function createRank(options: RankOptions): RankPanel | null {
  return gui.build(BUILDER.PFPAIHANGBANG, options, options.host.node)?.getComponent(RankPanel) ?? null;
}

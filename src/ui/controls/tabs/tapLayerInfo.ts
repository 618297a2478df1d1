import { UIBase } from '@/ui/frame/base/uiBase';
import type { FrameAddress } from '@/engine/assets/frameSource';
import type { PrefabElement } from '@/engine/prefab/element';

/** One tab of a layer, as the layer's prefab lists it. Its index is its place in that list, whichever tabs are shown. */
export interface TapLayerInfo {
  /** The page: its prefab, "pfMakeLianDan", and the name of its node. Two tabs may share one. */
  layerName: string;
  /** The text key of the tab's name. Defaults to the name of the tab's link. */
  tid?: string;
  /** The selected and unselected frame; one frame serves for both. */
  btnSpf?: FrameAddress[];
  /** The name of the tab's red dot, such as "lyDFMain_lyMakeMain_lianDan". */
  redKey?: string;
  /** False leaves the tab out. Later the frame's `setTapActive` changes it. */
  active?: boolean;
  /** The page's default parameter; it normally comes from the tab's link. */
  linkParam?: unknown;
  /** Passed to the page as its third argument. */
  ext?: unknown;
  /** A preloaded prefab for the page. By default, the page is loaded by name on first use. */
  asset?: PrefabElement | null;
}

/** The parameters of a tabbed layer. */
export interface TapParams<Data = unknown> {
  /** The tab to begin with. */
  idx?: number;
  /** Passed to the page of that tab. */
  data?: Data;
}

/** The page of a tab. Any other `UIBase` will do as well. */
export class TapPage<Data = unknown, Ext = unknown> extends UIBase {
  /** Called when the page is first shown; `data` defaults to an empty object. */
  override init(_data: Data, _index?: number, _ext?: Ext): void {}

  /** Called each time the page is shown again. */
  onTap(_data: Data | undefined, _index: number, _ext: Ext): void {}
}

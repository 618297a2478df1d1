import { Component } from '@/engine/component';
import { BUILDER } from '@/core/constants/assetNames';
import type { UIBase } from '../base/uiBase';
import { gui } from '../gui';
import type { DialogOptions, PfDialog } from './pfDialog';

/** A frame that a layer puts around its content, such as a dialog sheet or a tab row. */
export abstract class LayerFrame extends Component {
  abstract init(options: { host: UIBase }): void;
}

/**
 * The frame classes by prefab key. A frame's own file adds its entry and a factory function.
 *
 *     declare module '@/ui/frame/dialogs/frames' { interface Frames { pfTapGroupLayer: PfTapGroupLayer } }
 *     export const createTapGroupLayer = (options: TapGroupOptions) => createFrame(BUILDER.PFTAPGROUPLAYER, options);
 */
export interface Frames {
  pfDialog: PfDialog;
}

/** Builds a frame on the host layer and initialises it with the options. */
export function createFrame<Key extends keyof Frames>(
  key: Key,
  options: Parameters<Frames[Key]['init']>[0] & { host: UIBase },
): Frames[Key] {
  const frame = gui.build(key, undefined, options.host.node)?.getComponent(LayerFrame);
  if (!frame) throw new Error(`The frame "${key}" is not there yet`);
  frame.init(options);
  return frame as Frames[Key];
}

/** Wraps the layer's content in the standard dialog sheet with a title. */
export const createDialog = (options: DialogOptions): PfDialog => createFrame(BUILDER.PFDIALOG, options);

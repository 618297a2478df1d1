/** Opening layers, and reading what lies over them. */
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { UIEvent } from '@/core/events/uiEvent';
import { gutil_char } from '@/core/text/gutil';
import { game } from '@/engine/game';
import { parseMarkup } from '@/engine/text/markup';
import { exampleOf } from '@/examples';
import type { LayerName, ParametersOf } from '@/ui/frame/base/layers';
import { gui } from '@/ui/frame/gui';
import { LOSES_CHANGES } from './line';
import { shownIn } from './nodes';
import { wait } from './time';
import { tapAt, View } from './view';

/** Everything on the screen, the main scene included. */
export const screen = new View('the screen', () => game.root);

/** A layer on any of the stacks, whoever opened it. */
export const layer = (name: LayerName): View =>
  new View(name, () => gui.getLayer(name) ?? shownIn(game.root).findLast((node) => node.name === name));

/** True for a layer that a full screen hides, too. */
export const isOpen = (name: LayerName): boolean => !!gui.getLayer(name);

/** Opens a layer; without parameters, with its example. */
export async function open<Name extends LayerName>(name: Name, parameters?: ParametersOf<Name>): Promise<View> {
  (gui.openLayer as (name: string, parameters: unknown) => void)(name, parameters ?? exampleOf(name));
  await wait();
  return layer(name);
}

/** Taps the top left corner of the screen, which closes a dialog. */
export const tapOutside = (): Promise<void> => tapAt({ x: 2, y: game.visibleSize.height - 2 });

const topAlert = new View('an alert', () => shownIn(game.root).findLast((node) => node.name === 'lyAlert'));

/** The topmost alert. */
export const alert = {
  view: topAlert,
  /** Undefined when no alert is open. */
  get text(): string | undefined {
    return topAlert.isShown ? topAlert.textOf('lbContent') : undefined;
  },
  confirm: (): Promise<void> => topAlert.tap(topAlert.has('btn1') ? 'btn1' : 'btn0'),
  cancel: (): Promise<void> => topAlert.tap(topAlert.has('btn-1') ? 'btn-1' : 'btn0'),
};

const tips: string[] = [];
eventDispatcher.addListener(UIEvent.FLOAT_TIPS, {
  events: [],
  onEvents(_name: string, texts: unknown) {
    // No test expects to hear of the replies that it loses by itself.
    const isExpected = (tip: string) => !LOSES_CHANGES || tip !== gutil_char('NET_UNSTABLE_TO_CHECK');
    tips.push(...(texts as string[]).filter(isExpected));
  },
});

/** How many tips `takeTips` would return. */
export const tipCount = (): number => tips.length;

/** The floating tips since the last call, without markup. */
export const takeTips = (): string[] =>
  tips.splice(0).map((tip) =>
    parseMarkup(tip)
      .map(({ text, image }) => (image ? '' : text))
      .join(''),
  );

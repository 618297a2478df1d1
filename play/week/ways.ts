/** How the scripted player gets from the main screen to another. */
import type { HeadLayers } from '@/core/constants/layers';
import { game } from '@/engine/game';
import type { LayerName } from '@/ui/frame/base/layers';
import { shownIn } from '../nodes';
import { isOpen, layer, screen, takeTips } from '../screens';
import { wait } from '../time';
import type { View } from '../view';
import { tap } from './hands';
import { backTo, isLayer, topLayer } from './overlays';

export type MainTab = (typeof HeadLayers)[number];

/** Returns to the main screen and shows one of its tabs. */
export async function showTab(tab: MainTab): Promise<View> {
  for (let tries = 0; tries < 8; tries++) {
    await backTo();
    const isShown = shownIn(game.root).some((node) => node.name === tab && isLayer(node));
    // Pop-ups wait for a quiet moment on the main screen.
    if (!isShown) await screen.tap(`panel_bottom ${tab}`);
    await wait(isShown ? 0.3 : 1);
    if (isShown && !topLayer()) return screen;
  }
  throw new Error(`The tab ${tab} doesn't open`);
}

/** Taps a button that must open a layer, and closes what pops up over that layer. */
export async function follow(button: View, name: LayerName): Promise<View> {
  takeTips();
  await tap(button);
  const isThere = () => isOpen(name) || shownIn(game.root).some((node) => node.name === name && isLayer(node));
  if (!isThere()) await wait(1.5);
  if (!isThere()) throw new Error(`A button leads to ${topLayer()?.name ?? 'nothing'}, not to ${name}. ${takeTips()}`);
  await backTo(name);
  return layer(name);
}

/** Opens a layer by its button on a main tab. Most buttons are named after their layer. */
export async function visit(tab: MainTab, name: LayerName, button: string = name): Promise<View> {
  await showTab(tab);
  return follow(screen.part(button), name);
}

/** Opens a mode by its title on the battlefield's page. */
export async function throughBattlefield(title: string, name: LayerName): Promise<View> {
  const gate = await visit('lyLLMain', 'lyYYZCMain');
  return follow(gate.part('moonlight', title), name);
}

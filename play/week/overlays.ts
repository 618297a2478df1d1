/** How the scripted player gets past rewards, questions, battles and pop-ups. */
import { fightMgr } from '@/battle/flow/fightMgr';
import { playback } from '@/battle/flow/playback';
import { HeadLayers } from '@/core/constants/layers';
import { game } from '@/engine/game';
import type { Node } from '@/engine/node';
import type { LayerName } from '@/ui/frame/base/layers';
import { gui } from '@/ui/frame/gui';
import { isLayer as isPlainLayer, liesOver, shownIn } from '../nodes';
import { alert, tapOutside } from '../screens';
import { wait } from '../time';
import { View } from '../view';

/** The main screen's own layers, and the overlays and the hint's finger, which block nothing. */
const GROUND = new RegExp(`^(${HeadLayers.join('|')}|lyGuideLow|lyCommonUI\\w+)$`);
/** The button that gets a layer out of the way; the first that it has counts. */
const WAYS_OUT = ['btnClose', 'btnDYClose', 'titleBar btnBack', 'pfTapGroupLayer btnBack', 'pfScrollTapGroupLayer btnBack', 'head btnBack', 'btn_close']; // prettier-ignore
/** Layers that wait for a button before they go on with what the player has just chosen to do. */
const CONFIRMATIONS: Record<string, string> = {
  lyBuffSelect: 'btnConfirm',
  lyCardSpendConfirmation: 'btnSure',
  lyDFRecruitAction: 'btnNormalOne',
  lyDFWcRecruitAction: 'btnNormalOne',
  lyDFRecruitContinu: 'btnSkip',
  lyDFRecruitLiHui: 'btnSkip',
  lyMakeTips: 'btnSure',
  lySMCardTuPo: 'btnReceive',
};
const MOST_LAYERS = 400;

/** A banner is one large button, which the harness doesn't take for a layer. */
export const isLayer = (node: Node): boolean =>
  isPlainLayer(node) || (node.name.startsWith('ly') && gui.getLayer(node.name as LayerName) === node);

/** The layer on top of the main screen, if there is one. */
export function topLayer(): Node | undefined {
  const layers = shownIn(game.root).filter((node) => isLayer(node) && !GROUND.test(node.name));
  return layers.reduce<Node | undefined>((top, node) => (top && liesOver(top, node) ? top : node), undefined);
}

export const isOnTop = (name: LayerName): boolean => topLayer()?.name === name;

async function leave(node: Node): Promise<void> {
  const view = new View(node.name, () => node);
  if (node.name === 'lyAlert') return alert.confirm();
  if (node.name === 'lyFight') {
    playback.director?.over(false);
    return wait();
  }
  if (node.name === 'lyFormationMain') {
    for (const button of ['btnQuickSet', 'btnSave', 'btnClose']) if (topLayer() === node) await view.tap(button);
    return;
  }
  const button = [CONFIRMATIONS[node.name] ?? [], WAYS_OUT].flat().find((name) => view.has(name));
  // A layer that is still making its entrance covers its buttons.
  await (button ? view.tap(button).catch(() => wait()) : tapOutside());
}

/**
 * Goes through everything above a layer, or above the main screen: it says yes to questions, lets the
 * formation screen choose the team, and skips battles.
 */
export async function backTo(name?: string): Promise<void> {
  for (let count = 0; ; count++) {
    const top = topLayer();
    const isBattleAhead = (fightMgr.fighting || fightMgr.isPreparing) && (!top || top.name === name);
    if (!isBattleAhead && (!top || top.name === name)) return;
    if (count === MOST_LAYERS) throw new Error(`There is no way out of ${top?.name}`);
    await (isBattleAhead ? wait() : leave(top!));
  }
}

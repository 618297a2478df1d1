/** How the scripted player gets past rewards, questions, battles and pop-ups. */
import { fightMgr } from '@/battle/flow/fightMgr';
import { HeadLayers } from '@/core/constants/layers';
import { game } from '@/engine/game';
import type { Node } from '@/engine/node';
import { guideMgr } from '@/shell/guide/guideMgr';
import { TapPage } from '@/ui';
import type { LayerName } from '@/ui/frame/base/layers';
import { gui } from '@/ui/frame/gui';
import { guideOffer } from '../guides';
import { isLayer as isPlainLayer, liesOver, shownIn, visiblePart } from '../nodes';
import { alert, isOpen, tapOutside } from '../screens';
import { clock, wait } from '../time';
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
  lyFightFailure: 'btnConfirm',
  lyFightSuccess: 'btnConfirm',
  lyGuildFightBuyState: 'btnBuy',
  lyGuildFightChallenge: 'btnFight',
  lyIPLinkRecruitAction: 'btnNormalOne',
  lyJMHongBaoSendDetail: 'btnSend',
  lyMakeTips: 'btnSure',
  lyQXDifficulty: 'btnChoose',
  lyQXDifficultyPop: 'btnOk',
  lyQXFuHuo: 'btnUse',
  lyQXPass: 'btnOk',
  lyQXZhaoXian: 'btnUse',
  lyQXZhiYu: 'btnUse',
  lySMCardTuPo: 'btnReceive',
  lyShenYuanReplace: 'btnReplace',
  lyTDPBag: 'btnMain',
  lyTDPMain: 'result',
  lyXinYuanRecruitAction: 'btnNormalOne',
};
/** Seconds of game time after which the player counts as stuck. A chain of battles takes the longest. */
const LONGEST_DETOUR = 900;
/** Battles and walks are played with few frames, which would otherwise take most of a run's time. */
export const LONG_FRAME = 1 / 12;

/**
 * A banner is one large button, which the harness doesn't take for a layer. A page of a dialog with tabs is none, but may be
 * named like one.
 */
export const isLayer = (node: Node): boolean =>
  (isPlainLayer(node) && !node.getComponent(TapPage)) ||
  (node.name.startsWith('ly') && gui.getLayer(node.name as LayerName) === node);

/** The names of all layers that the player has seen. Each sitting passes through the main tabs. */
export const seen = new Set<string>(HeadLayers);

/** The layer on top of the main screen, if there is one. */
export function topLayer(): Node | undefined {
  const layers = shownIn(game.root).filter((node) => isLayer(node) && !GROUND.test(node.name));
  for (const { name } of layers) seen.add(name);
  return layers.reduce<Node | undefined>((top, node) => (top && liesOver(top, node) ? top : node), undefined);
}

export const isOnTop = (name: LayerName): boolean => topLayer()?.name === name;

/** Skips a battle where the game allows it. Otherwise it watches for a moment, at the highest speed. */
async function sitThrough(battle: View): Promise<void> {
  const [skip, speed] = [battle.part('btnJump'), battle.part('btnSpeed')];
  if (speed.isShown && speed.has('ske') && isWithinReach(speed)) await speed.tap();
  if (skip.isShown && skip.isEnabled && isWithinReach(skip)) await skip.tap();
  // The story's battles refuse in their first rounds, without greying the button.
  if (!fightMgr.hasResultLayer) await wait(skip.isShown ? 2 : 0.5, LONG_FRAME);
}

const isWithinReach = ({ node }: View) => !!visiblePart(node);

/** Takes one step towards getting a layer out of the way. */
export async function leave(node: Node): Promise<void> {
  const view = new View(node.name, () => node);
  if (node.name === 'lyAlert') return alert.confirm();
  if (isOpen('lyGuide') || isOpen('lyDilog')) return guideOffer()?.tap() ?? wait(0.5, LONG_FRAME);
  if (node.name === 'lyFight') return sitThrough(view);
  if (node.name === 'lyFormationMain') {
    const teams = view.parts('tab').filter(({ text }) => /^Team \d$/.test(text));
    for (const team of teams.slice(0, -1)) {
      await team.tap();
      await view.tap('btnQuickSet');
    }
    await teams.at(-1)?.tap();
    for (const button of ['btnQuickSet', 'btnSave', 'btnClose']) if (topLayer() === node) await view.tap(button);
    return;
  }
  // Its cards are played by themselves when the time is up.
  if (node.name === 'lyTDPMain' && !view.has('result')) return wait(2, LONG_FRAME);
  const button = [CONFIRMATIONS[node.name] ?? [], WAYS_OUT].flat().find((name) => view.has(name));
  // A layer that is still making its entrance covers its buttons.
  await (button ? view.tap(button).catch(() => wait()) : tapOutside());
}

/**
 * Goes through everything above a layer, or above the main screen: it follows guides, says yes to questions, lets
 * the formation screen choose the team, and sits through battles.
 */
export async function backTo(name?: string): Promise<void> {
  for (const end = clock.now() + 1000 * LONGEST_DETOUR; ;) {
    const top = topLayer();
    const isThere = !top || top.name === name;
    // A triggered guide starts as soon as the main screen is free.
    const isMoreAhead = fightMgr.fighting || fightMgr.isPreparing || (!top && guideMgr.hasWaitGuides());
    if (isThere && !isMoreAhead) return;
    if (clock.now() > end) throw new Error(`There is no way out of ${top?.name ?? 'a guide or battle'}`);
    await (isThere ? wait() : leave(top));
  }
}

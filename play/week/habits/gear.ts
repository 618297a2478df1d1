/** The kinds of gear that open in the second half of the week. */
import { ECardTab } from '@/cards/redPoints/cardUtilsDetails';
import { teamCards } from '@/cards/redPoints/hubDots';
import { compoundCost, POSITIONS as PILL_POSITIONS } from '@/cards/gear/neiDan/neiDanRules';
import { completeChoice, hasPositionDot } from '@/cards/gear/neiDan/ownPills';
import { xiRangHasOne } from '@/cards/gear/xiRang/ownSoils';
import { openSlots, xiRangTypes } from '@/cards/gear/xiRang/xiRangRules';
import type { SMCard } from '@/cards/store/smCard';
import { isItemsEnough } from '@/game';
import { uiLink } from '@/shell/links/uiLink';
import { layer } from '../../screens';
import { wait } from '../../time';
import type { View } from '../../view';
import { isDotted, tap, use } from '../hands';
import { follow } from '../ways';
import { hasPageDot, onPage } from './team';

const POSITIONS = [1, 2, 3, 4].map((position) => `position${position}`);
const dottedPosition = (view: View) => POSITIONS.map((name) => view.part(name)).find(isDotted);

export const tools = onPage('Tools', teamCards, hasPageDot(ECardTab.FA_QI), async (detail) => {
  await tap(await follow(detail.parts('slots slot').find(isDotted)!, 'lyFaQiActivate'), 'btnOk');
});

const canFillSlot = (card: SMCard) => openSlots(card).some(({ id }) => !id) && xiRangHasOne(card.id, xiRangTypes(card));

/** Wears all soils. From the twelfth star on, a card has a second page, whose slots cost spades, one after the other. */
export const soils = onPage('Soils', teamCards, hasPageDot(ECardTab.XI_RANG), async (detail, card) => {
  if (canFillSlot(card)) return tap(detail, 'btnWear');
  if (isDotted(detail.part('btnPage'))) await tap(detail, 'btnPage');
  // They open from left to right, in an upper and a lower row.
  const [next] = detail
    .parts('slots slot')
    .filter(isDotted)
    .sort((a, b) => a.node.worldPosition.x - b.node.worldPosition.x);
  await tap(next!);
});

export const magatama = onPage('Level', teamCards, hasPageDot(ECardTab.GOU_YU), async (detail) => {
  if (!detail.has('lyGouYuMain')) await tap(detail, 'btnShrink');
  const panel = await follow(detail.part('lyGouYuMain'), 'lyGouYuMain');
  if (isDotted(panel.part('costButton button'))) return use(panel.part('costButton button'));
  for (const slot of ['slot2', 'slot3']) {
    if (dottedPosition(panel)) break;
    await tap(panel, slot);
    await wait();
  }
  await tap(dottedPosition(panel)!);
  if (layer('lyItemDetail2').isShown) await tap(layer('lyItemDetail2'), 'btnGH');
  await tap(layer('lySMCardGouYuList'), 'btnWear');
});

/** Awakens what a card can do from its eleventh star on, one star after the other. */
export const potentials = onPage('Potential', teamCards, hasPageDot(ECardTab.POTENTIAL), (detail) =>
  tap(detail.has('btnUnLock') ? detail.part('btnUnLock') : detail.parts('container slot').find(isDotted)!),
);

/** The dot also shows while the price of compounding is still missing. */
function canCompound(): boolean {
  const [pill] = completeChoice([]) ?? [];
  return !!pill && isItemsEnough(compoundCost(pill));
}

/** The Nine Seals give pills a little before their page opens. */
const canImprovePills = (card: SMCard) =>
  uiLink.check('lyNeiDanCompose') &&
  hasPageDot(ECardTab.NEI_DAN)(card) &&
  (PILL_POSITIONS.some((position) => hasPositionDot(card, position)) || canCompound());

export const innerPills = onPage('Pills', teamCards, canImprovePills, async (detail) => {
  const position = dottedPosition(detail);
  if (!position) {
    const furnace = await follow(detail.part('btnCompose'), 'lyNeiDanCompose');
    for (const button of ['btnAdd', 'costButton button']) await tap(furnace, button);
    return;
  }
  await tap(position);
  if (layer('lyNeiDanSelect').isShown) return tap(layer('lyNeiDanSelect'), 'btnWear');
  const dialog = await follow(layer('lyItemDetail2').part('btnStrength'), 'lyNeiDanStrength');
  for (const button of ['grid pfItem', 'btnQH']) await tap(dialog, button);
});

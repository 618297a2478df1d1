import { cardMgr } from '@/cards/cardMgr';
import { cardRowOf } from '@/cards/cardValues';
import { CARDEQUIPUP, levelStateOf } from '@/cards/gear/equipment/levelRules';
import { EQUIPMENT_SLOTS, wornIn } from '@/cards/gear/equipment/slotRules';
import { gxls, isItemsEnough } from '@/game';
import { CardUtilsDetails, ECardTab } from '@/cards/redPoints/cardUtilsDetails';
import { teamCards } from '@/cards/redPoints/hubDots';
import { listedCards } from '@/cards/sortCard';
import { mayGiveUp } from '@/cards/spend/cardFilter';
import { turnTheCamp } from '@/cards/spend/spendRules';
import { classesOfStar, STAR_CLASSES_FROM } from '@/cards/starUp/starRules';
import type { SMCard } from '@/cards/store/smCard';
import type { LayerName } from '@/ui/frame/base/layers';
import { hasDot } from '../../dots';
import { layer, screen } from '../../screens';
import type { View } from '../../view';
import type { Habit } from '../habit';
import { isDotted, isInSight, repeat, showPage, tap, use } from '../hands';
import { backTo, isOnTop } from '../overlays';
import { follow, showTab } from '../ways';

const FREE_RESETS_BELOW = 60;
/** Draws and fusions bring the materials with fewer stars, and no star takes a card with more. */
const [FIRST_RAISED_MATERIAL, LAST_MATERIAL] = [7, 9];

const ownCards = () => listedCards(0).map((uniqueId) => cardMgr.getCardByUuid(uniqueId)!);

async function showCards(page: 'Essences' | 'Cards' | 'Collection'): Promise<View> {
  await showTab('lySMMain');
  await tap(screen, 'tab', page);
  return screen;
}

const worthOf = ({ id, star }: SMCard) => 2 * cardRowOf(id)!.quality + star;

/** The six cards worth raising: the noblest and of the most stars, each of another kind, outside the array. */
function favourites(): SMCard[] {
  const ranked = ownCards()
    .filter(({ isResonance }) => !isResonance)
    .sort((a, b) => worthOf(b) - worthOf(a) || b.lv - a.lv);
  return ranked.filter((card, index) => ranked.findIndex(({ id }) => id === card.id) === index).slice(0, 6);
}

/** Lets the formation screen choose the team. */
export const formation: Habit = {
  isDue: () => favourites().some((card) => !teamCards().includes(card)),
  play: async () => use((await showCards('Cards')).part('btnFormation')),
};

const canCompose = () => hasDot('lySMMain_btnSuiPian') && cardMgr.getCardCount() < cardMgr.getCardMaxNum();

export const fragments: Habit = {
  isDue: canCompose,
  async play() {
    const hub = await showCards('Essences');
    await repeat(canCompose, () => use(hub.part('btnCompose')));
  },
};

export const collection: Habit = {
  isDue: () => hasDot('lySMMain_btnZhuanJi'),
  async play() {
    const hub = await showCards('Collection');
    await repeat(
      () => hasDot('lySMMain_btnZhuanJi'),
      () => use(hub.part('btnReward')),
    );
  },
};

/** A habit that works on one page of the card details, on the card of the lowest level first. */
export function onPage(
  page: string,
  cards: () => SMCard[],
  wants: (card: SMCard) => unknown,
  act: (detail: View, card: SMCard) => Promise<unknown>,
): Habit {
  const next = () => cards().sort((a, b) => a.lv - b.lv).find(wants); // prettier-ignore
  return {
    isDue: next,
    async play() {
      const hub = await showCards('Cards');
      const order = listedCards(0);
      const place = (uniqueId: string) => order.indexOf(uniqueId);
      const detail = await follow(hub.part('pfCard'), 'lySMCardDetail');
      await repeat(next, async () => {
        const { uniqueId } = next()!;
        for (let steps = order.length; steps && cardMgr.detailCard !== uniqueId; steps--)
          await tap(detail, place(uniqueId) < place(cardMgr.detailCard) ? 'btnL' : 'btnR');
        await showPage(detail, page);
        await act(detail, cardMgr.getCardByUuid(uniqueId)!);
        await backTo('lySMCardDetail');
      });
    },
  };
}

export const hasPageDot = (tab: ECardTab) => (card: SMCard) => CardUtilsDetails.checkRed(card, tab);

export const levels = onPage('Level', favourites, CardUtilsDetails.checkBtnUpRed, (detail) => tap(detail, 'btnUp'));

/** Takes back the levels and gear of cards that better ones have replaced. */
export const resets = onPage(
  'Level',
  () => ownCards().filter(({ lv, isResonance }) => lv > 1 && !isResonance),
  (card) => card.lv < FREE_RESETS_BELOW && !favourites().includes(card),
  (detail) => tap(detail, 'btnReset'),
);

/** Picks the first cards that are not picked yet, until the picker's count is full. */
async function fillUp(picker: View): Promise<void> {
  const count = () =>
    picker.text
      .match(/(\d+)\/(\d+)/)!
      .slice(1)
      .map(Number) as [picked: number, needed: number];
  for (let index = 0; count()[0] < count()[1]; index++) {
    const [before] = count();
    await tap(picker, 'pfItem', index);
    if (count()[0] < before) await tap(picker, 'pfItem', index);
  }
  await tap(picker, 'btnSure');
}

async function addStar(detail: View): Promise<void> {
  // From the twelfth star on, each of the four classes has a dialog of its own.
  const ofClass = [1, 2, 3, 4].map((number) => detail.part(`starClass${number}`)).find(isDotted);
  const page = ofClass ? await follow(ofClass, 'lySMCardUpStarClass') : detail;
  await tap(page, 'btnUpStar');
  // Gods and universal cards are only spent when the player picks them.
  for (const slot of page.isShown && isOnTop(page.node.name as LayerName) ? page.parts('typeCard') : []) {
    await fillUp(await follow(slot, 'lyCardSelectSpend'));
    await tap(page, 'btnUpStar');
  }
}

export const stars: Habit = {
  ...onPage('Stars', teamCards, hasPageDot(ECardTab.UP_STAR), addStar),
  isDue: () => hasDot('lySMMain_btnShenMo_lySMCardDetail_pfSMCardDeTailUpStar'),
};

/**
 * Spare cards that can become the material for the team's next star, the closest to it first. Each of them takes others
 * that are nearly as far, so the player raises whichever it can. Once it has the material, it keeps the souls for the team.
 */
function nextMaterials(): SMCard[] {
  const needed = Math.min(...teamCards().map(({ star }) => star - 1), LAST_MATERIAL);
  const kept = [...teamCards(), ...favourites()];
  const spares = ownCards().filter((card) => mayGiveUp(card) && !kept.includes(card));
  if (needed < FIRST_RAISED_MATERIAL || spares.some(({ star }) => star === needed)) return [];
  return spares.filter(({ star }) => star < needed).sort((a, b) => b.star - a.star || worthOf(a) - worthOf(b));
}

/** Spare cards that can become what the open classes of the team's high stars ask for: one of a camp, or a certain one. */
function classMaterials(): SMCard[] {
  const kept = [...teamCards(), ...favourites()];
  const spares = ownCards().filter((card) => mayGiveUp(card) && !kept.includes(card));
  return teamCards().flatMap((member) => {
    const { id, star, maxStar, starClass } = member;
    const open =
      star < STAR_CLASSES_FROM || star >= maxStar ? [] : classesOfStar(star).filter((each) => !starClass[each]);
    return open.flatMap((each) => {
      const [[rule, , needed] = [0, 0, 0]] = gxls.getter.getStarInfoByStarAndClass(star, each).cardSpends;
      const wanted = turnTheCamp({ id }, rule);
      const fitting = spares.filter(
        (card) => card.id === (wanted?.id ?? card.id) && card.camp === (wanted?.cardCamp ?? card.camp),
      );
      if (fitting.some((card) => card.star === needed)) return [];
      return fitting
        .filter((card) => card.star < needed)
        .sort((a, b) => b.star - a.star)
        .slice(0, 1);
    });
  });
}

export const materials = onPage(
  'Stars',
  () => [...nextMaterials(), ...classMaterials()],
  hasPageDot(ECardTab.UP_STAR),
  addStar,
);

/** The list also offers what other cards wear, each with its wearer's portrait above the button. */
async function wearFromBag(dialog: View): Promise<void> {
  const isInRow = (above: number) => above > 0 && above < 100;
  const isTaken = ({ node }: View) =>
    dialog.parts('wearer').some((wearer) => isInRow(wearer.node.worldPosition.y - node.worldPosition.y));
  const best = () =>
    dialog.parts('btnWear').find((button) => button.text === 'Wear' && isInSight(button.node) && !isTaken(button));
  await repeat(
    () => !best(),
    () => dialog.part('list').drag({ y: 300 }),
  );
  await tap(best()!);
}

const GEAR_SLOTS = ['slot1', 'slot2', 'slot3', 'slot4', 'slot5', 'slot6', 'weaponSlot slot'];

/** Wears the best piece in the bag, or raises the weapon. */
export const equipment = onPage('Gear', teamCards, hasPageDot(ECardTab.EQUIPMENT), async (detail) => {
  await tap(GEAR_SLOTS.map((name) => detail.part(name)).find(isDotted)!);
  const worn = layer('lyItemDetail2');
  if (worn.isShown && worn.has('btnYZ')) return use((await follow(worn.part('btnYZ'), 'lySMSBUp')).part('btnUp'));
  if (worn.isShown) await worn.tapText('Replace');
  await wearFromBag(layer('lySMCardEquipList'));
});

/** Takes each worn piece as far as the materials allow, with the button of this name and the slot's number. */
function raising(operation: CARDEQUIPUP, button: string): Habit {
  const slotToRaise = (card: SMCard) =>
    EQUIPMENT_SLOTS.find((slot) => {
      const piece = wornIn(card.equipment, slot);
      const state = piece && !card.isResonance && levelStateOf(piece, operation);
      return state && !state.isTop && isItemsEnough(state.cost);
    });
  const raise = async (detail: View, card: SMCard) =>
    (await follow(detail.part(button + slotToRaise(card)), 'lySMCardFuBaoUp')).tap('btnAll');
  return { ...onPage('Gear', teamCards, slotToRaise, raise), onceADay: true };
}

export const strengthening = raising(CARDEQUIPUP.QIANGHUA, 'btnStrong');
export const refining = raising(CARDEQUIPUP.JINGLIAN, 'btnRefine');

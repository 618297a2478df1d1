/*
 * Decides which buttons an item from the bag gets and what they do. `addBagActions` takes the
 * buttons of the item's bag type, puts the sell button before them, drops the inactive ones and
 * adds a slider where a count makes sense. The callbacks read `detail.chosen` when they run, so
 * they follow the slider. Selling, using and composing go through `bagMgr` and then close the
 * details, while a failed check shows a tip or opens another layer and sends nothing.
 */
import { convertNum, gui, gutil_char, iconNameOf, sprintf_g } from '@/game';
import { EBagType } from '@/core/constants/bagTypes';
import { userMgr } from '@/player/userMgr';
import { uiLink } from '@/shell/links/uiLink';
import { bagMgr } from '../bag/bagMgr';
import { EBagUseType } from '../itemTypes';
import { cardPlaces, pillsTaken, pillsToday } from '../playerStanding';
import { type DetailKind, detailKinds } from './detailTables';
import type { LyItemDetail2 } from './lyItemDetail2';
import type { DetailButton } from './pfItemDetailBtns';

/** Items of these kinds have individual state, so there is no count to choose. */
const SINGLE: readonly EBagType[] = [
  EBagType.EQUIPMENT,
  EBagType.JADE,
  EBagType.WEAPON,
  EBagType.GOU_YU,
  EBagType.FA_QI,
  EBagType.XI_RANG,
  EBagType.NEI_DAN,
];

/**
 * The fallback for bag types without buttons of their own in `detailKinds`. A type that is in
 * neither table can still be sold.
 */
const standardButtons: Partial<Record<EBagType, DetailKind['buttons']>> = {
  [EBagType.PROP]: useButton,
  [EBagType.MATERIAL]: useButton,
  [EBagType.OTHER]: useButton,
  [EBagType.ACTIVITY]: useButton,
  // Only items of this type that also have the matching effect can be used; the others get no
  // button from here.
  [EBagType.GOU_YU]: (detail) => (detail.xlsItem.effect === EBagUseType.GOU_YU ? useButton(detail) : []),
  // The wrapper is needed: `equipButton` is a const declared further down, so naming it directly
  // here would throw while the module loads. It also keeps `detail` from being passed as the `cb`
  // parameter.
  [EBagType.EQUIPMENT]: () => equipButton(),
  [EBagType.JADE]: () => equipButton(),
  [EBagType.GONG_FA]: () => equipButton(),
  [EBagType.FRAGMENT]: composeButton,
  [EBagType.SQ_FRAGMENT]: composeOnceButton,
};

/** Adds the slider and the buttons of an item that was opened from the bag. */
export function addBagActions(detail: LyItemDetail2): void {
  const { type, effect } = detail.xlsItem as { type?: EBagType; effect?: number };
  if (!type) return;
  const own = (detailKinds[type]?.buttons ?? standardButtons[type])?.(detail) ?? [];
  const sell = sellButton(detail);
  if (!detail.num) gui.tidTip('LYITEMDETAIL_5');
  // A button that doesn't set `active` counts as active.
  const buttons = [sell, ...own].filter(({ active = true }) => active);
  if (!buttons.length) return;
  // These fragments are composed one at a time, so they need a count only when they can be sold.
  const hasCount = sell.active || type !== EBagType.SQ_FRAGMENT;
  // The effect makes an exception to `SINGLE`: such items are usable in numbers although their bag
  // type is listed there.
  if (hasCount && (!SINGLE.includes(type) || effect === EBagUseType.GOU_YU))
    detail.addSlider({ most: usesLeft(detail.id, effect) });
  detail.addButtons(buttons);
}

/** The server refuses more pills than may be taken, so the slider stops there. Without any left, the button says why. */
function usesLeft(id: number, effect?: number): number {
  const { taken, limit } = effect === EBagUseType.DAN_YAO ? pillsTaken(id) : pillsToday();
  const isPill = effect === EBagUseType.DAN_YAO || effect === EBagUseType.XIU_LIAN;
  // With a limit of 10 and 7 taken this gives 3. With 10 taken it gives Infinity, not 0, so the
  // slider still works and the tap can answer. Items that aren't pills have no bound from here.
  return isPill && taken < limit ? limit - taken : Infinity;
}

function sellButton(detail: LyItemDetail2): DetailButton {
  const { id, num, xlsItem, bagInfo } = detail;
  // Only the first price entry counts. Without one the price is 0, which makes the button
  // inactive.
  const [currency, price] = xlsItem.sellPrice?.[0] ?? [0, 0];
  const sell = () => {
    bagMgr.sendSell([{ id, num: detail.chosen, _id: bagInfo._id ?? '' }]);
    detail.close();
  };
  return {
    btnName: 'sellBtn',
    btnI: 1,
    txt: gutil_char('LYITEMDETAIL_0'),
    active: !!price && num > 0,
    // The total is worked out at the tap: 12 chosen at a price of 5 show 60.
    cb: () =>
      gui.confirm(
        sprintf_g('LYITEMDETAIL_15', iconNameOf(currency), convertNum(price * detail.chosen)),
        sell,
        'lyItemDetail2_sell',
      ),
  };
}

/**
 * The element type includes undefined so that `includes` accepts an item without an effect.
 */
const JUMPS: readonly (number | undefined)[] = [EBagUseType.JUMP, EBagUseType.CLOTHES, EBagUseType.PLAT];

function useButton(detail: LyItemDetail2): DetailButton[] {
  const { effect } = detail.xlsItem;
  const txt = gutil_char(effect === EBagUseType.EXCHANGE ? 'LYITEMDETAIL_10' : 'LYITEMDETAIL_1');
  return [{ btnName: 'useBtn', txt, active: !!effect, cb: () => use(detail) }];
}

/**
 * The order of the checks decides which tip the player sees: first the level, then the allowed
 * count, and the daily limit only for the pills it concerns.
 */
function use(detail: LyItemDetail2): void {
  const { id, xlsItem, ext, allowed } = detail;
  const { effect, effectPara, levelUse = 0, levelMax = 0 } = xlsItem;
  const request = { id, num: detail.chosen };
  const send = () => {
    bagMgr.sendUse([request]);
    detail.close();
  };
  if (userMgr.lv < levelUse) return gui.tidTip('LYITEMDETAIL_9');
  if (!allowed) return gui.tidTip('LYITEMDETAIL_7');
  if (JUMPS.includes(effect)) {
    // For clothes the target is the third value of the first row, so [[1, 2, 30]] leads to 30 and
    // a missing value to 0. The other effects hold the target itself. A jump neither sends a
    // request nor closes the details here.
    uiLink.goto(effect === EBagUseType.CLOTHES ? ((effectPara as number[][])[0]?.[2] ?? 0) : Number(effectPara));
    return;
  }
  if (effect === EBagUseType.XIU_LIAN) {
    const { taken, limit } = pillsToday();
    if (taken >= limit) return gui.tidTip('LYITEMDETAIL_17');
    // A `levelMax` of 0 or none means no upper level. Above it the pill can still be used, but
    // only after a confirmation.
    if (levelMax && levelMax < userMgr.bigLv) {
      gui.confirm(gutil_char('LYITEMDETAIL_18'), send, 'lyDZXLMain_use');
      return;
    }
  }
  // A callback from the opener replaces `send` as a whole, so it also has to take care of closing
  // the details.
  if (typeof ext.cb === 'function') ext.cb(request);
  else send();
}

function composeButton(detail: LyItemDetail2): DetailButton[] {
  const compose = () => {
    if (!detail.allowed) return gui.tidTip('LYITEMDETAIL_6');
    const { held, most } = cardPlaces();
    // With 95 of 100 places held, 5 cards can be composed, while 6 open the other layer and leave
    // the details as they are.
    if (most - held < detail.chosen) return gui.openLayer('lyBagSource');
    bagMgr.sendJoin([{ id: detail.id, num: detail.chosen }]);
    detail.close();
  };
  return [
    { btnName: 'joinBtn', txt: gutil_char<string[]>('sameless_52')[0]!, active: !!detail.xlsItem.effect, cb: compose },
  ];
}

/** Composes one artifact or treasure from its fragments. */
export function composeOnceButton(detail: LyItemDetail2): DetailButton[] {
  const compose = () => {
    if (!detail.allowed) return gui.tidTip('LYITEMDETAIL_6');
    bagMgr.sendJoin([{ id: detail.id, num: 1 }]);
    detail.close();
  };
  // Takes the label and the active state from `composeButton` and replaces only the callback, so
  // the count of card places isn't checked for these.
  return composeButton(detail).map((button) => ({ ...button, cb: compose }));
}

/** The link to the gear page of a card. */
const GEAR_PAGE = 4012;
export const goToGear = (): void => void uiLink.goto(GEAR_PAGE);

/** Leads to where gear is put on. */
export const equipButton = (cb = goToGear): DetailButton[] => [
  { btnName: 'equipBtn', txt: gutil_char('LYITEMDETAIL_EQUIP'), cb },
];

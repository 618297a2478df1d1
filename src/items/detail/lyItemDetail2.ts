import { convertNum, EXlsName, getTxt, gui, gutil_char, gxls, sprintf, sprintf_g } from '@/game';
import { part, RichText } from '@/ui';
import { userMgr } from '@/player/userMgr';
import { uiLink } from '@/shell/links/uiLink';
import { bagMgr } from '../bag/bagMgr';
import { EBagType } from '@/core/constants/bagTypes';
import { EBagUseType, ITEM_DETAIL_TYPE } from '../itemTypes';
import { cardPlaces, pillsToday } from '../neighbours';
import { ItemDetailFrame } from './detailFrame';
import type { DetailButton } from './pfItemDetailBtns';

type Piece = (detail: LyItemDetail2) => void;

/** What the details of one kind of thing have of their own. */
export interface DetailKind {
  /** In place of the common head. */
  header?: Piece;
  /** Between the head and the description. */
  body?: Piece;
  /** In place of the plain description; false for none. */
  description?: Piece | false;
  /** In the bag. */
  buttons?: (detail: LyItemDetail2) => DetailButton[];
  /** Each has a state of its own, so there is no number to pick. */
  single?: true;
}

/** By kind of thing. Systems add theirs beside their own code: `detailKinds[EBagType.WEAPON] = { header: … }`. */
export const detailKinds: Partial<Record<EBagType, DetailKind>> = {
  [EBagType.PROP]: { buttons: useButton },
  [EBagType.MATERIAL]: { buttons: useButton },
  [EBagType.OTHER]: { buttons: useButton },
  [EBagType.ACTIVITY]: { buttons: useButton },
  [EBagType.FRAGMENT]: { buttons: composeButton },
  ...Object.fromEntries(
    [EBagType.EQUIPMENT, EBagType.JADE, EBagType.WEAPON, EBagType.FA_QI, EBagType.XI_RANG, EBagType.NEI_DAN].map(
      (type) => [type, { single: true }],
    ),
  ),
};

/** By what using it does, in place of the plain description. */
export const detailTexts: Partial<Record<EBagUseType, (detail: LyItemDetail2) => string>> = {
  [EBagUseType.XIU_LIAN]({ plainText }) {
    const { taken, limit } = pillsToday();
    const color = taken < limit ? '#64cb88' : '#ff7358';
    return `${plainText}\n\n${gutil_char('LYITEMDETAIL_30')}<color=${color}>${taken}</color>/${limit}\n${gutil_char('LYITEMDETAIL_29')}`;
  },
  [EBagUseType.PAY_XIU_WEI_DAN]({ plainText, xlsItem }) {
    const perLevel = gxls.getter.getByIdAndName(EXlsName.ACTOR_LEVEL, userMgr.lv)?.xiuWei ?? 0;
    return sprintf(plainText, convertNum((Number(xlsItem.effectPara ?? 0) / 10) * perLevel));
  },
};

/** By where the details were asked for, apart from the bag. Systems that open them from their screens add theirs. */
export const detailContexts: Partial<Record<ITEM_DETAIL_TYPE, Piece>> = {};

/** Tells what an item is, and offers what can be done with it there. */
export class LyItemDetail2 extends ItemDetailFrame {
  get kind(): DetailKind {
    return detailKinds[this.xlsItem.type as EBagType] ?? {};
  }

  get plainText(): string {
    return getTxt(EXlsName.TXT_ITEM, this.xlsItem.txtItem, 'desc');
  }

  protected override build(): void {
    const { kind, detailType, xlsItem } = this;
    if (kind.header) kind.header(this);
    else this.addHeader({ num: this.shownNum() });
    kind.body?.(this);
    const text = detailTexts[xlsItem.effect as EBagUseType];
    if (text) this.addText(text(this));
    else if (kind.description) kind.description(this);
    else if (kind.description !== false) this.addText(this.plainText);
    if (detailType !== ITEM_DETAIL_TYPE.BAG) detailContexts[detailType]?.(this);
    else if (xlsItem.type) this.addBagButtons();
  }

  /** Of things that are worn there is one; some contexts count for themselves. */
  private shownNum(): number | null | undefined {
    const { detailType, xlsItem } = this;
    const isHidden =
      detailType === ITEM_DETAIL_TYPE.SMEQUIP ||
      detailType === ITEM_DETAIL_TYPE.SMFUBAO ||
      xlsItem.effect === EBagUseType.ONLYSHOW;
    return isHidden ? null : detailType === ITEM_DETAIL_TYPE.SELFNUM ? this.num : undefined;
  }

  addText(text: string): void {
    this.addSection('pfItemDetailDes2', (node) => {
      const label = part(node, 'des', RichText);
      label.text = text;
      node.height = label.node.height;
    });
  }

  private addBagButtons(): void {
    const buttons = [sellButton(this), ...(this.kind.buttons?.(this) ?? [])].filter((button) => button.active);
    if (!this.num) gui.tidTip('LYITEMDETAIL_5');
    if (!buttons.length) return;
    if (!this.kind.single) this.addSlider();
    this.addButtons(buttons);
  }

  close(): void {
    gui.closeLayer(this);
  }
}

function sellButton(detail: LyItemDetail2): DetailButton {
  const { id, num, xlsItem, bagInfo } = detail;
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
    cb: () =>
      gui.alert({
        content: sprintf_g(
          'LYITEMDETAIL_15',
          gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, currency)?.icon,
          convertNum(price * detail.chosen),
        ),
        enableClose: true,
        noTipKey: 'lyItemDetail2_sell',
        ok: { cb: sell },
        cancel: {},
      }),
  };
}

const JUMPS: readonly (number | undefined)[] = [EBagUseType.JUMP, EBagUseType.CLOTHES, EBagUseType.PLAT];

function useButton(detail: LyItemDetail2): DetailButton[] {
  const { effect } = detail.xlsItem;
  const txt = gutil_char(effect === EBagUseType.EXCHANGE ? 'LYITEMDETAIL_10' : 'LYITEMDETAIL_1');
  return [{ btnName: 'useBtn', txt, active: !!effect, cb: () => use(detail) }];
}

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
    uiLink.goto(effect === EBagUseType.CLOTHES ? ((effectPara as number[][])[0]?.[2] ?? 0) : Number(effectPara));
    return;
  }
  if (effect === EBagUseType.XIU_LIAN) {
    const { taken, limit } = pillsToday();
    if (taken >= limit) return gui.tidTip('LYITEMDETAIL_17');
    if (levelMax && levelMax < userMgr.bigLv) {
      gui.alert({
        content: gutil_char('LYITEMDETAIL_18'),
        enableClose: true,
        noTipKey: 'lyDZXLMain_use',
        ok: { cb: send },
        cancel: {},
      });
      return;
    }
  }
  if (typeof ext.cb === 'function') ext.cb(request);
  else send();
}

function composeButton(detail: LyItemDetail2): DetailButton[] {
  const compose = () => {
    if (!detail.allowed) return gui.tidTip('LYITEMDETAIL_6');
    const { held, most } = cardPlaces();
    if (most - held < detail.chosen) return gui.openLayer('lyBagSource');
    bagMgr.sendJoin([{ id: detail.id, num: detail.chosen }]);
    detail.close();
  };
  return [
    { btnName: 'joinBtn', txt: gutil_char<string[]>('sameless_52')[0]!, active: !!detail.xlsItem.effect, cb: compose },
  ];
}

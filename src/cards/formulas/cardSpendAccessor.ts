import { registerAccessor, TableAccessor } from '@/config/accessor';
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import type { AttributeCell, CardSpend } from '@/config/rows/cards';
import type { Goods, PlainRow } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { bagKeyOf } from '@/core/constants/bagTypes';
import type { CompositionRow, DrawRow } from './cardRows';
import type { NeiDanParams } from '../gear/gearRows';

/** The costs, conditions and attributes of one class of a star. */
export interface StarClassInfo {
  cardSpends: CardSpend[];
  itemSpends: Goods[];
  spends: Goods[];
  attrs: AttributeCell;
  conditions: [point: number, value: number][];
  maxStarClass: number;
}

export interface DrawSpend {
  spend: GoodsItem[];
  /** Draws that are paid in jade. */
  transformNum: number;
}

/** A card that can be composed. */
export interface ComposableCard {
  xlsId: number;
  id: number;
  star: number;
  spend: CompositionRow['cardSpend'];
}

export enum ESkillType {
  PASSIVE = 1,
  ACTIVE = 2,
}

const NEI_DAN_PARAMS = [
  'compound', 'expStone', 'expStar', 'compoundSpend', 'awakeSpend', 'baptizeSpend', 'lockSpend', 'randomAttrNum', 'randomAttr',
  'neiDanNum', 'neiDanLimit', 'neiDanStrengthenLimit', 'neiDanShowLimit',
] as const; // prettier-ignore

const XI_RANG_PARAMS = [
  'xiRangRemould', 'xiRangRemouldLock', 'xiRangRemouldOpen', 'xiRangSkillMax', 'xiRangClearMax', 'xiRangRemouldLockMax',
] as const; // prettier-ignore

/** Looks up the costs of stars, draws and compositions, and the parameters of gear. */
export class CardSpends extends TableAccessor {
  getStarInfoByStarAndClass(star: number, starClass: number): StarClassInfo {
    const row = this.xlsMethod.getByIdAndName(EXlsName.CARD_STAR_NEW, star);
    const step = starClass as 1 | 2 | 3 | 4;
    const spend = row?.starClassSpend?.[starClass - 1];
    return {
      cardSpends: row?.[`starClass${step}`] ?? [],
      itemSpends: row?.[`starItem${step}`] ?? [],
      spends: spend ? [spend] : [],
      attrs: row?.[`starAttr${step}`] ?? [],
      conditions: row?.starCondition ?? [],
      maxStarClass: row?.maxStarClass ?? 0,
    };
  }

  /** All that the classes 1 to `classes` of the stars from `star` to `star + count` ask for. */
  getStarUpCardsSpend(
    star: number,
    count: number,
    classes: number,
  ): Pick<StarClassInfo, 'cardSpends' | 'itemSpends' | 'spends'> {
    const steps: StarClassInfo[] = [];
    for (let each = star; each <= star + count; each++) {
      for (let starClass = 1; starClass <= classes; starClass++)
        steps.push(this.getStarInfoByStarAndClass(each, starClass));
    }
    return {
      cardSpends: steps.flatMap(({ cardSpends }) => cardSpends),
      itemSpends: steps.flatMap(({ itemSpends }) => itemSpends),
      spends: steps.flatMap(({ spends }) => spends),
    };
  }

  /** The price of draws for a player who owns so many of the items that pay for them. */
  getExtractSpend({ singleItem, multiItem, singleYu, multiYu }: DrawRow, count: number, owned: number): DrawSpend {
    const goods = (cell: Goods[] | '' | undefined) => this.xlsMethod.accIdNumByXlsGoods(cell || []);
    if (!multiYu) return { spend: goods(count > 1 ? multiItem : singleItem), transformNum: 0 };
    if (count === 1)
      return owned > 0 ? { spend: goods(singleItem), transformNum: 0 } : { spend: goods(singleYu), transformNum: 1 };

    const [[id, need]] = multiItem as [Goods];
    const [[jade, jadeNeed]] = multiYu as [Goods];
    if (need <= owned) return { spend: [{ id, num: need }], transformNum: 0 };
    const transformNum = need - owned;
    const inJade = { id: jade, num: Math.ceil(jadeNeed / need) * transformNum };
    return { spend: owned > 0 ? [{ id, num: owned }, inJade] : [inJade], transformNum };
  }

  /** The item in the bag that stands in for any card of a star. */
  getUniversalCardFromBag<Item extends GoodsItem>(
    bag: Readonly<Record<string, readonly Item[] | undefined>>,
    star: number,
  ): Item | GoodsItem {
    const id = this.xlsMethod.getGlobalParamById('universalCard')?.find(([each]) => each === star)?.[1] ?? 0;
    const type = this.xlsMethod.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.type ?? 0;
    return bag[bagKeyOf(type)]?.find((item) => item.id === id) ?? { id, num: 0 };
  }

  /** A card wears one XiRang of each kind. */
  getXiRangIdSign(id: number): string {
    const row = this.xlsMethod.getByIdAndName(EXlsName.XI_RANG_BASE, id);
    if (row?.attr) return `${ESkillType.PASSIVE}_${this.xlsMethod.xlxItem2Array(row.attr)[0]}`;
    return `${ESkillType.ACTIVE}_${this.xlsMethod.getByIdAndName(EXlsName.SKILLS_EXT, row?.skills)?.type}`;
  }

  zsdGetAllCardList(maxStar?: number): ComposableCard[] {
    return Object.values(this.xlsMethod.getConfigByName(EXlsName.CARD_MIX) ?? {}).flatMap(
      ({ id: xlsId, cardReward, cardSpend }) => {
        const [id, , star] = cardReward?.[0] ?? [];
        return id && star && !(maxStar && star > maxStar) ? [{ xlsId: Number(xlsId), id, star, spend: cardSpend }] : [];
      },
    );
  }

  zsdGetCampList(camp?: number): ComposableCard[] {
    return this.zsdGetAllCardList().filter(
      ({ id }) => !camp || this.xlsMethod.getByIdAndName(EXlsName.CARD_BASE, id)?.cardCamp === camp,
    );
  }

  getNeiDanParam(): Partial<NeiDanParams> {
    return Object.fromEntries(
      NEI_DAN_PARAMS.map((key) => [
        key,
        (this.xlsMethod.getByIdAndName(EXlsName.NEI_DAN_PARA, key) as PlainRow | undefined)?.content,
      ]),
    );
  }

  getXiRangParam(): Partial<Record<(typeof XI_RANG_PARAMS)[number], unknown>> {
    return Object.fromEntries(XI_RANG_PARAMS.map((key) => [key, this.xlsMethod.getGlobalParamById(key)]));
  }
}

registerAccessor('CardSpends', CardSpends);

declare module '@/config/accessor' {
  interface Accessors extends CardSpends {}
}

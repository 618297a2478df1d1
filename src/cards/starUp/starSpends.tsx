import { convertNum, getNumById, type Goods, gui, gutil_char } from '@/game';
import { copyNode, fill, type Node, part, UIBase } from '@/ui';
import { Bar, ink, ItemCell, Layout, type Place, Rich, size, Text } from '@/ui/kit';
import type { CardSpend } from '@/config/rows/cards';
import { formatColor } from '@/core/text/richText';
import { BagEvent } from '@/items/bag/bagData';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { UserEvent } from '@/player/userEvents';
import { uiLink } from '@/shell/links/uiLink';
import { SMCardEvent } from '../cardEvents';
import { CampBtnTypes, SMUPSTARSPENDCAP } from '../cardTypes';
import { cardNameOf } from '../cardValues';
import { zsdCardSpendUpdate } from '../cells';
import { SpendSlot } from '../kit';
import { onCardsPicked } from '../pickers/cardPickerLayer';
import { turnTheCamp } from '../spend/spendRules';
import type { SMCard } from '../store/smCard';
import { starGoods } from './starRules';
import { StarUpPick } from './starUpPick';

/** "Pangu", or "5-star card" where any card of that star will do. */
export function spendName(id: number, [rule, , star]: CardSpend): string {
  const wanted = turnTheCamp({ id }, rule)?.id;
  return wanted ? cardNameOf(wanted) : star + gutil_char('sameless_117') + gutil_char('sameless_127');
}

/** Where the composition screen opens for a missing material, if such a card can be composed. */
function compositionOf({ id, camp }: SMCard, [rule, , star]: CardSpend) {
  const { SELF, SELFMATERIAL, SAMECAMP } = SMUPSTARSPENDCAP;
  if (rule === SELFMATERIAL || (rule === SELF && star > 5)) return { targetId: turnTheCamp({ id }, rule)?.id, star };
  if (rule === SELF || star <= 5 || star >= 10) return undefined;
  return rule === SAMECAMP ? { camp: CampBtnTypes.indexOf(camp), star } : { star };
}

/** The slots of one class of a star: its cards, then its items. It keeps its pick up to date by itself. */
export class StarSpendsView extends UIBase {
  onPaper = false;
  /** Whether a slot that can't be filled leads to the composition screen. */
  leadsToComposition = false;
  pick: StarUpPick | undefined = undefined;
  onChange: ((pick: StarUpPick) => void) | undefined = undefined;

  private readonly _byHand = new Map<number, string[]>();
  private _subject = '';

  override onInit(): void {
    const { COMM_CARD_DIRTY, COMM_DELCARD } = SMCardEvent;
    this.on([COMM_CARD_DIRTY, COMM_DELCARD, BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE], this.refresh);
    onCardsPicked(this, ({ index, list }) => {
      this._byHand.set(index, list);
      this.refresh();
    });
  }

  show(card: SMCard, starClass: number): void {
    const subject = [card.uniqueId, card.star, starClass].join();
    if (subject !== this._subject) this._byHand.clear();
    this._subject = subject;
    const pick = (this.pick = new StarUpPick(card, starClass, this._byHand));
    const { cardSpends } = pick.starInfo;
    const goods = starGoods(pick.starInfo);
    const { node } = this;
    const count = cardSpends.length + goods.length;
    while (node.children.length < count) node.addChild(copyNode(node.children[0]));
    node.children.forEach((slot, index) => {
      slot.active = index < count;
      fill(slot, { typeCard: index < cardSpends.length, typeItem: index >= cardSpends.length });
      if (index < cardSpends.length) this.drawCards(slot, pick, index);
      else if (slot.active) this.drawItem(slot, goods[index - cardSpends.length]);
    });
    this.onChange?.(pick);
  }

  private refresh(): void {
    if (this.pick) this.show(this.pick.card, this.pick.starClass);
  }

  private drawCards(slot: Node, pick: StarUpPick, index: number): void {
    const { card } = pick;
    const spend = pick.starInfo.cardSpends[index];
    const [, conditionNum] = spend;
    const hasSelectList = pick.selectUuids[index];
    const list = pick.offered(index);
    const data = this.leadsToComposition && list.length < conditionNum && compositionOf(card, spend);
    zsdCardSpendUpdate(part(slot, 'typeCard'), { id: card.id, spend }, hasSelectList);
    this.drawAmount(slot, spendName(card.id, spend), hasSelectList.length, conditionNum);
    fill(slot, {
      'typeCard/corner': { dot: hasSelectList.length < Math.min(conditionNum, list.length) },
      typeCard: {
        click: () => {
          if (data && uiLink.check('lyZSD')) void uiLink.open('lyZSD', undefined, { idx: 0, data });
          else gui.openLayer('lyCardSelectSpend', { opener: this, hasSelectList, list, index, conditionNum });
        },
      },
    });
  }

  private drawItem(slot: Node, [id, num]: Goods): void {
    setItemInfo({ item: part(slot, 'typeItem'), id });
    this.drawAmount(slot, getItemNameByID(id), getNumById(id), num);
  }

  private drawAmount(slot: Node, name: string, have: number, need: number): void {
    fill(slot, {
      nameTxt: name,
      amount: `${formatColor(need, have, this.onPaper ? 1 : 2)}/${convertNum(need)}`,
      pro: { progress: Math.min(1, have / need) },
    });
  }
}

type StarSpendsProps = Place & { onPaper?: boolean; leadsToComposition?: boolean };

export function StarSpends({ onPaper = false, leadsToComposition = false, ...place }: StarSpendsProps) {
  const line = { width: 170, height: 28, size: size.note, color: onPaper ? ink.dark : ink.text };
  return (
    <node name="spendPanel" height={196} {...place}>
      <StarSpendsView onPaper={onPaper} leadsToComposition={leadsToComposition} />
      <Layout spacingX={8} />
      <node name="slot" width={176} height={196} active={false}>
        <SpendSlot name="typeCard" y={40}>
          {/* Holds the red dot clear of the count. */}
          <node name="corner" x={62} y={62} />
        </SpendSlot>
        <ItemCell name="typeItem" y={40} />
        <Bar name="pro" y={-30} width={112} height={12} />
        <Rich name="amount" y={-54} {...line} />
        <Text name="nameTxt" y={-82} {...line} />
      </node>
    </node>
  );
}

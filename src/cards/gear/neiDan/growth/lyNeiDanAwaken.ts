import { gnet, gui, gutil_char, qualityColorHex } from '@/game';
import { AttrRowView, type ETileListView, fill, part, type TileNode, UIBase, UIType } from '@/ui';
import { input } from '@/engine/input/input';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { BagEvent } from '@/items/bag/bagData';
import { CostButtonView } from '@/items/kit';
import { PfShengJi } from '@/ui/controls/effects/pfShengJi';
import { SMCardEvent } from '../../../cardEvents';
import { SMCARD_PROTO } from '../../../cardProto';
import { setInfoLittleCard } from '../../../cells';
import type { SMCard } from '../../../store/smCard';
import type { NeiDanEntry } from '../../gearTypes';
import { EntryListView, qualityOf } from '../../kit';
import { teamFirst } from '../../kit/teamFirst';
import { toggleLock } from '../../locks';
import {
  AWAKEN_STAR,
  awakened,
  BAPTIZE_STAR,
  baptizeCost,
  getNeiDanBaseAttr,
  getNeiDanBasicDataByItemId,
  getNeiDanSuitDataByType,
  hasPendingRoll,
  maxLocks,
  neiDanParam,
  POSITIONS,
} from '../neiDanRules';
import { bagPills, type PillRef, wornPills } from '../ownPills';
import { setNeiDanItemInfo, skillDesc, suitSkillAt } from '../pillTexts';
import { outcomeEntries, pillEntries } from './baptismEntries';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyNeiDanAwaken: Partial<PillRef> | void;
  }
}

/** The pills of a card by position, or those in the bag that can be worked on. */
const pillsOf = (cardUid: string | undefined): NeiDanEntry[] =>
  cardUid
    ? wornPills(cardUid).toSorted((one, other) => one.type - other.type)
    : bagPills().filter(({ star }) => star >= AWAKEN_STAR);

/** Awakens pills of five stars, and baptizes awakened ones. */
export class LyNeiDanAwaken extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  cards!: ETileListView<SMCard>;
  pills!: ETileListView<NeiDanEntry | undefined>;

  /** The selected pill as requests name it; without `uniqueId` it is in the bag. */
  private _selected: { uniqueId?: string; _id?: string } = {};
  /** Indexes of `pillEntries`, whose last is the skill. */
  private _locks: number[] = [];

  override init({ cardUid, ndData }: Partial<PillRef> = {}): void {
    this.on([BagEvent.BAG_CHANGE, SMCardEvent.COMM_UPDATECARD], () => this.draw());
    this.on([SMCardEvent.NEIDAN_AWAKE, SMCardEvent.NEIDAN_RECAST], () => {
      // The button that saves the roll has taken the place of the one that was tapped.
      input.cover();
      part(this, 'flash', PfShengJi).show();
    });
    fill(this, { btnBag: () => (pillsOf(undefined).length ? this.select(undefined) : gui.tidTip('LYNEIDAN_56')) });
    this.select(cardUid || undefined, ndData?._id);
    this.pills.center_to(this.pills.datas.findIndex((pill) => pill && pill._id === ndData?._id));
  }

  private select(uniqueId: string | undefined, _id = pillsOf(uniqueId)[0]?._id): void {
    if (_id !== this._selected._id) this._locks = [];
    const isSameRow = uniqueId === this._selected.uniqueId;
    this._selected = { uniqueId, _id };
    this.draw(isSameRow);
  }

  private draw(keepPos = true): void {
    const { uniqueId, _id } = this._selected;
    const pills = pillsOf(uniqueId);
    const pill = pills.find((each) => each._id === _id);
    const wearers = teamFirst().flatMap(({ card }) => (card.neiDan.length ? card : []));
    const next = pill && awakened(pill);
    const isReady = !!pill && pill.star >= AWAKEN_STAR;
    this.cards.setRows(wearers, this.drawCard, { keepPos: true });
    this.pills.setRows(
      Array.from({ length: Math.max(pills.length, POSITIONS.length) }, (_, index) => pills[index]),
      this.drawPill,
      { keepPos },
    );
    fill(this, {
      bagSelect: !uniqueId,
      lockTip: !isReady,
      panelInfo: isReady,
      noPill: !pill,
      before: !!pill,
      pillName: { show: !!pill, text: pill && getItemNameByID(pill.id), color: qualityColorHex[qualityOf(pill?.id)] },
      outcome: !!next,
      jx: !!next,
      xl: !next,
    });
    part(this, 'before').x = next ? -190 : 0;
    if (pill) setNeiDanItemInfo(part(this, 'before'), pill, false);
    if (!isReady) return;

    const text = gutil_char<string[]>('LYNEIDAN_48')[next ? 0 : 1];
    const isPending = hasPendingRoll(pill);
    const costs = next ? neiDanParam('awakeSpend') : baptizeCost(this._locks.length > 0);
    part(this, 'costButton', CostButtonView).show({
      costs,
      text,
      onPay: () => (next ? this.awaken() : this.baptize(pill)),
    });
    fill(this, {
      heading: text,
      costButton: !isPending,
      btnSave: { show: isPending, click: () => this.settle(true) },
      btnCancel: { show: isPending, click: () => this.settle(false) },
      btnAttrRule: { show: !next, click: () => gui.openLayer('lyNeiDanRandomAttrRule', { ndData: pill }) },
      btnSkillRule: () =>
        gui.openLayer('lyNeiDanJueShiAttrRule', {
          skills: getNeiDanBasicDataByItemId((next ?? pill).id)?.wuShuangSkill ?? [],
        }),
    });
    if (next) return this.drawAwakening(pill, next);
    part(this, 'current', EntryListView).show(pillEntries(pill), {
      locked: this._locks,
      onToggle: (index) => this.toggle(pill, index),
    });
    part(this, 'pending', EntryListView).show(outcomeEntries(pill, this._locks));
  }

  private drawAwakening(pill: NeiDanEntry, next: NeiDanEntry): void {
    const [[attr, value]] = getNeiDanBaseAttr(pill);
    const suit = getNeiDanSuitDataByType(pill.suitType);
    setNeiDanItemInfo(part(this, 'after'), next, false);
    part(this, 'jx/attr', AttrRowView).show({ attr, value, next: getNeiDanBaseAttr(next)[0][1] });
    fill(this, {
      suitIcon: { frame: `skill:${suit?.icon}` },
      lbSkillDesc: skillDesc(suitSkillAt(suit, BAPTIZE_STAR)) + gutil_char('LYNEIDAN_50'),
    });
  }

  private drawCard(cell: TileNode, card: SMCard): void {
    setInfoLittleCard(part(cell, 'pfLittleCard'), card);
    fill(cell, { '.': () => this.select(card.uniqueId), select: card.uniqueId === this._selected.uniqueId });
  }

  private drawPill(cell: TileNode, pill: NeiDanEntry | undefined): void {
    setItemInfo({
      item: part(cell, 'pfItem'),
      id: pill?.id,
      lv: pill?.lv,
      cb: () => this.select(this._selected.uniqueId, pill?._id),
    });
    fill(cell, { tName: pill ? getItemNameByID(pill.id) : '', select: !!pill && pill._id === this._selected._id });
  }

  private toggle(pill: NeiDanEntry, index: number): void {
    const locks = toggleLock(this._locks, index);
    if (hasPendingRoll(pill)) gui.tidTip('LYNEIDAN_76');
    else if (locks.length > maxLocks(pill)) gui.tidTip('NEI_DAN_LOCK_LIMIT');
    else this._locks = locks;
    this.draw();
  }

  private awaken(): void {
    if (!this.isWaiting) this.waitFor(gnet.request(SMCARD_PROTO.NEIDAN_AWAKE, this._selected));
  }

  private baptize({ attrs = [] }: NeiDanEntry): void {
    const body = {
      ...this._selected,
      locks: this._locks.filter((index) => index < attrs.length),
      skillLock: this._locks.includes(attrs.length),
    };
    if (!this.isWaiting) this.waitFor(gnet.request(SMCARD_PROTO.NEIDAN_RECAST, body));
  }

  private settle(isSave: boolean): void {
    if (!this.isWaiting)
      this.waitFor(gnet.request(SMCARD_PROTO.NEIDAN_SAVE_ATTR_SKILLS, { ...this._selected, isSave }));
  }
}

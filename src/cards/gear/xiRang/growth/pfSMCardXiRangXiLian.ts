import { colorStr, gnet, gui, gutil_char, qualityColorHex } from '@/game';
import { fill, ink, part, TapPage } from '@/ui';
import { input } from '@/engine/input/input';
import { BagEvent, type BagItem } from '@/items/bag/bagData';
import { getItemNameByID, getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { CostButtonView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { SMCardEvent } from '../../../cardEvents';
import { cardMgr } from '../../../cardMgr';
import { SMCARD_PROTO } from '../../../cardProto';
import type { XiRangEntry } from '../../gearTypes';
import { EGearWord, EntryListView, GearSlotView, gearWord, qualityOf, UNKNOWN_ENTRY } from '../../kit';
import { toggleLock } from '../../locks';
import { bagSoils } from '../ownSoils';
import { ESoilMode, type SoilToGrow } from '../soilModes';
import { passiveEntry, placesOf, xiRangDesc } from '../soilTexts';
import { isFullyGrown, maxLocks, passivePlaces, refineCosts } from '../xiRangRules';

const DRAW_LINK = 3099;

/** Lets a soil devour another, or refines its passive skills. */
export class PfSMCardXiRangXiLian extends TapPage<SoilToGrow> {
  private _target: SoilToGrow = {};
  private _material: BagItem | undefined;
  private _locks: number[] = [];

  override init(target: SoilToGrow = {}): void {
    this._target = target;
    this.on([BagEvent.BAG_CHANGE, SMCardEvent.COMM_UPDATECARD], () => this.draw());
    this.on(SMCardEvent.XIRANG_TUNSHI_SELECT, (material) => {
      this._material = material;
      this.draw();
    });
    fill(this, { btnDraw: { show: uiLink.isOffered(DRAW_LINK), click: () => void uiLink.open(DRAW_LINK) } });
    this.draw();
  }

  /** The soil as it is now. */
  private get soil(): XiRangEntry | undefined {
    const { data, ext } = this._target;
    if (ext) return cardMgr.getCardByUuid(ext.cUid)?.xiRang[ext.idx] ?? undefined;
    return bagSoils().find(({ _id, idx }) => (data?._id ? _id === data._id : idx === data?.idx));
  }

  private draw(newPlace?: number): void {
    const { soil } = this;
    if (!soil?.id) return;
    const isRefining = this._target.type === ESoilMode.REFINE;
    fill(this, {
      soil: { frame: getItemSpriteFrameById(soil.id) },
      tName: { text: getItemNameByID(soil.id), color: qualityColorHex[qualityOf(soil.id)] },
      tDesc: xiRangDesc(soil.id),
      devour: !isRefining,
      refine: isRefining,
    });
    const entries = placesOf(soil).map(passiveEntry);
    if (newPlace !== undefined && entries[newPlace])
      entries[newPlace].text += `  ${colorStr(gutil_char('XI_RANG_NEW'), ink.alarm)}`;
    const locks = { locked: this._locks, onToggle: (place: number) => this.toggle(place) };
    part(this, 'current', EntryListView).show(entries, isRefining ? locks : undefined);
    if (isRefining) this.drawRefining(soil);
    else this.drawDevouring(soil);
  }

  private drawDevouring(soil: XiRangEntry): void {
    const { data, ext } = this._target;
    const grows = !isFullyGrown(soil);
    // The chosen soil may have been used up.
    const chosen = this._material;
    this._material = bagSoils().find(
      ({ id, _id, idx }) => id === chosen?.id && _id === chosen._id && idx === chosen.idx,
    );
    const pick = () =>
      gui.openLayer('lySMCardXiRangTunShiList', { id: soil.id, _id: soil._id, idx: ext ? undefined : data?.idx });
    const caption = this._material ? gearWord(EGearWord.REPLACE) : '';
    part(this, 'material', GearSlotView).show({ piece: this._material, caption, onTap: pick });
    fill(this, {
      material: grows,
      devourHint: grows,
      peak: !grows,
      btnTunShi: { show: grows, click: () => this.devour(soil) },
    });
  }

  private devour({ _id, passiveSkills = [] }: XiRangEntry): void {
    const {
      _material: material,
      _target: { data, ext },
    } = this;
    if (!material) return gui.tidTip('PFITEMDETAILXIRANG_9');
    if (this.isWaiting) return;
    const request = gnet.request(SMCARD_PROTO.XIRANGDEVOUR, {
      selfUniqueId: _id,
      sourceUniqueId: material._id,
      cardUniqueId: ext?.cUid,
      idx: _id ? undefined : (ext ?? data)?.idx,
      srcIdx: material._id ? undefined : material.idx,
    });
    this.waitFor(request, (reply) => {
      this._material = undefined;
      // A soil from a stack has moved to a slot of its own.
      this._target = { ...this._target, data: data && { ...data, _id: reply.data._id } };
      this.draw(passiveSkills.length);
    });
  }

  private drawRefining(soil: XiRangEntry): void {
    const isPending = !!soil.tempSkills?.length;
    const rolled = placesOf(soil, soil.tempSkills).map(passiveEntry);
    // Before a roll, the right column shows which places it would change.
    const expected = placesOf(soil).map((passive, place) =>
      passive && !this._locks.includes(place) ? UNKNOWN_ENTRY : passiveEntry(passive),
    );
    part(this, 'pending', EntryListView).show(isPending ? rolled : expected);
    part(this, 'costButton', CostButtonView).show({
      costs: refineCosts(soil, this._locks.length),
      text: gutil_char(isPending ? 'PFITEMDETAILXIRANG_8' : 'PFITEMDETAILXIRANG_3'),
      onPay: () => {
        if (this._locks.length >= passivePlaces(soil)) gui.tidTip('PFITEMDETAILXIRANG_14');
        else if (isPending) gui.confirm(gutil_char('PFITEMDETAILXIRANG_22'), () => this.refine(soil));
        else this.refine(soil);
      },
    });
    fill(this, {
      refineHint: !isPending,
      btnSave: { show: isPending, click: () => this.settle(soil, true) },
      btnKeep: {
        show: isPending,
        click: () => gui.confirm(gutil_char('PFITEMDETAILXIRANG_21'), () => this.settle(soil, false)),
      },
    });
  }

  private toggle(place: number): void {
    const locks = toggleLock(this._locks, place);
    if (locks.length > maxLocks()) return gui.tidTip('PFITEMDETAILXIRANG_23', maxLocks());
    if (this.soil?.passiveSkills?.[place]) this._locks = locks;
    this.draw();
  }

  private refine({ _id: uniqueId }: XiRangEntry): void {
    const body = { uniqueId, idx: this._locks, cardUniqueId: this._target.ext?.cUid };
    if (!this.isWaiting) this.waitFor(gnet.request(SMCARD_PROTO.XIRANGRECAST, body), () => input.cover());
  }

  private settle({ _id: uniqueId }: XiRangEntry, isReplace: boolean): void {
    const body = { uniqueId, isReplace, cardUniqueId: this._target.ext?.cUid };
    if (!this.isWaiting) this.waitFor(gnet.request(SMCARD_PROTO.XIRANGISREPLACESKILLS, body));
  }
}

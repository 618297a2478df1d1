import {
  colorStr,
  convertSecondToTime,
  EMgr,
  EXlsName,
  gd,
  getNumById,
  gmgr,
  gnet,
  type Goods,
  goodsOf,
  gui,
  gxls,
  iconNameOf,
  showRewardsByLY,
  sprintf_g,
} from '@/game';
import { type CountdownView, fill, type Node, part, Skeleton, TapPage, tween } from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { input } from '@/engine/input/input';
import { BagEvent } from '@/items/bag/bagData';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { GoodsRowView } from '@/items/kit';
import { afterAnimation } from '@/items/rewards/afterAnimation';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { uiLink } from '@/shell/links/uiLink';
import { PfBaoXiangItemNew } from '@/ui/controls/chests/pfBaoXiangItemNew';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import { NormalActivityProto } from '../activityProto';
import { activityNormal } from '../normal/activityNormal';
import { type Blessing, EBlessingType } from '../normal/normalData';
import { filledWidth, prayCost, prayItem, prayRow } from './prayRules';

const { UNFINISHED, FINISHED, RECEIVED } = EReceiveStatus;
const { MIDDLE_BLESSING, BIG_BLESSING } = EBlessingType;

const SHOP_LINK = 3044;
/** The order in which light runs over the slots, and its times in seconds. */
const SWEEP = [1, 2, 3, 0, 4, 5, 6, 7];
const [SWEEP_STEP, PAUSE] = [0.08, 0.24];

const KINDS: Partial<Record<EBlessingType, { skip: string; mute: string }>> = {
  [MIDDLE_BLESSING]: { skip: 'PFMIDDLEBLESSING_JUMP_ANIM', mute: 'pfMiddleBlessing' },
  [BIG_BLESSING]: { skip: 'PFBIGBLESSING_JUMP_ANIM', mute: 'pfBigBlessing' },
};

/** A star prayer: seven prizes around a great one, and chests for those who pray often. */
export class PfBlessing extends TapPage<unknown, EBlessingType> {
  /** The prize slots; the last one is in the middle. */
  slots!: Node;
  chests!: Node;
  barWidth = 0;
  cooldown!: CountdownView;

  private type = EBlessingType.NONE;
  private isAnimating = false;
  /** The chest that was tapped last. */
  private tapped = -1;

  override init(_data: unknown, _index = 0, type = EBlessingType.NONE): void {
    if (!gmgr.get(EMgr.ACTIVITY).hasInit) this.on(ActivityEvent.BEREADY, () => this.setUp());
    this.on(NormalActivityEvent.GET_STAR_PRAY_ACTIVITY_REWARD, () => this.drawLuck());
    this.on(NormalActivityEvent.REFRESH_STAR_PRAY, ({ type: refreshed }) => {
      if (refreshed !== this.type) return;
      gui.tidTip('LYSHANGHUISELECT_11');
      this.drawPool(true);
      this.drawCosts();
    });
    this.on(
      NormalActivityEvent.REFRESH_STAR_PRAY_FREE,
      ({ type: refreshed }) => refreshed === this.type && this.redraw(),
    );
    this.on([ActivityEvent.GET_ACTIVITY, NormalActivityEvent.CHANGE, NormalActivityEvent.DATA], () => this.redraw());
    this.on(BagEvent.BAG_CHANGE, ({ ids }) => {
      if (ids.includes(prayRow(this.type)?.spend[1]?.[1])) this.drawCosts();
    });
    fill(this, {
      ground: () => this.closePanel(),
      btnReflash: () => this.refreshPool(),
      btnJumpAnim: () => this.whenIdle(() => this.toggleSkip()),
      btnShop: () => this.whenIdle(() => uiLink.open(SHOP_LINK)),
      btnOdds: () => this.whenIdle(() => gui.openLayer('lyBlessingTips', { type: this.type })),
    });
    this.show(type);
  }

  override onTap(_data: unknown, _index: number, type: EBlessingType): void {
    this.show(type);
  }

  private get blessing(): Blessing {
    return activityNormal.getBlessingDataByType(this.type) ?? {};
  }

  /** Both kinds share this page. */
  private show(type: EBlessingType): void {
    this.type = type;
    this.tapped = -1;
    fill(this, { scene: { frame: `sprite/landscape/prayer${type || MIDDLE_BLESSING}` } });
    const circle = part(this, 'circle', Skeleton);
    circle.play('animation|animation2');
    this.setUp();
  }

  private setUp(): void {
    this.closePanel();
    this.showSkip();
    this.drawLuck();
    this.drawCosts();
    this.drawPool(true);
  }

  /** Nothing changes under a running animation, which redraws everything itself. */
  private redraw(): void {
    if (this.isBusy) return;
    this.drawPool(false);
    this.drawLuck();
    this.drawCosts();
  }

  // --- Luck and chests

  private drawLuck(): void {
    const { active = 0, receivedIds = [] } = this.blessing;
    const chests = prayRow(this.type)?.activeLevel ?? [];
    const thresholds = chests.map(([, lucky]) => lucky);
    const width = filledWidth(active, thresholds, this.barWidth);
    fill(this, { 'starLucky/lbHuoYue': active, 'starLucky/bar': { progress: Math.min(1, width / this.barWidth) } });
    const reach = this.barWidth + 50;
    this.chests.children.forEach((node, idx) => {
      const value = thresholds[idx];
      node.active = value !== undefined;
      if (value === undefined) return;
      node.x = -reach / 2 + (reach / chests.length) * (idx + 1);
      const status = receivedIds.includes(value) ? RECEIVED : value > active ? UNFINISHED : FINISHED;
      const end = idx === chests.length - 1;
      const chest = part(node, '.', PfBaoXiangItemNew);
      chest.init({ idx, end, dark: false, fSize: 22, value, status, cb: () => this.tapChest(idx, value, status) });
      fill(node, { selectNode: idx === this.tapped && part(this, 'panelReward').active });
    });
  }

  private tapChest(idx: number, threshold: number, status: EReceiveStatus): void {
    const panel = part(this, 'panelReward');
    const isOpen = panel.active && idx === this.tapped;
    this.tapped = idx;
    if (status === FINISHED) {
      this.closePanel();
      if (this.isBusy) return;
      const request = gnet.request(NormalActivityProto.GET_STAR_PRAY_ACTIVITY_REWARD, {
        id: this.type,
        num: threshold,
      });
      return this.waitFor(request);
    }
    const [reward] = prayRow(this.type)!.activeLevel[idx]!;
    part(panel, 'goods', GoodsRowView).show(goodsOf(reward));
    fill(panel, { caption: sprintf_g('PRAY_CHEST', threshold) });
    const half = (this.node.width - panel.width) / 2;
    panel.x = Math.max(-half, Math.min(half, this.chests.children[idx]!.x + 20));
    input.cover();
    panel.active = !isOpen;
    this.drawLuck();
  }

  private closePanel(): void {
    const panel = part(this, 'panelReward');
    if (!panel.active) return;
    panel.active = false;
    this.drawLuck();
  }

  // --- Costs

  private get discount(): number {
    return chongZhiMgr.getVipPrivilegeByKey(['xingXiuDiscount']).xingXiuDiscount;
  }

  private drawCosts(): void {
    for (const [name, times] of [
      ['one', 1],
      ['ten', 10],
    ] as const) {
      const [item = 0, num = 0] = prayCost(this.type, times, this.discount) ?? [];
      const canPay = getNumById(item) >= num;
      const text = gxls.getter.getByIdAndName(EXlsName.TXT_ITEM, item)?.name ?? '';
      fill(this, {
        [`${name}/cost`]: `${text} ×${colorStr(num, canPay ? '#E6E4D5' : '#ff7c6a')}`,
        [`${name}/icon`]: { frame: `items:${iconNameOf(item)}` },
        [`${name}/btn`]: { dot: canPay, click: () => this.pray(times) },
      });
    }
    const { freeEndTs = 0 } = this.blessing;
    const [item, num] = this.refreshCost;
    fill(this, {
      'reflash/icon': { show: freeEndTs > 0, frame: `items:${iconNameOf(item)}` },
      'reflash/num': freeEndTs ? num : sprintf_g('sameless_186'),
      cdTimeNode: freeEndTs > 0,
    });
    if (freeEndTs) this.cooldown.until(freeEndTs, { format: convertSecondToTime, onEnd: () => this.endCooldown() });
  }

  private get refreshCost(): Goods {
    return prayRow(this.type)?.refreshSpend[0] ?? [0, 0];
  }

  private endCooldown(): void {
    fill(this, { cdTimeNode: false });
    gnet.query(NormalActivityProto.REFRESH_STAR_PRAY_FREE, { id: this.type });
  }

  private refreshPool(): void {
    this.whenIdle(() => {
      const request = () => gnet.request(NormalActivityProto.REFRESH_STAR_PRAY, { id: this.type });
      const send = () => this.waitFor(request(), () => input.cover());
      if ((this.blessing.freeEndTs ?? 0) <= gd.sysTs) return send();
      const [id, num] = this.refreshCost;
      if (getNumById(id) < num) return gotoItemSource({ id });
      gui.confirm(sprintf_g('PFMIDDLEBLESSING', iconNameOf(id), num), send, KINDS[this.type]?.mute);
    });
  }

  // --- The pool

  private drawPool(pops: boolean): void {
    const items = this.blessing.items ?? [];
    this.slots.children.forEach((slot, index) => {
      // The grand prize comes first in the pool and takes the last slot.
      const entry = items[items.length - 1 - index];
      const prize = entry?.id ? prayItem(entry.id)?.items[0] : undefined;
      slot.active = !!prize;
      if (!prize || !entry) return;
      const [id, num] = prize;
      const cell = part(slot, 'pfItem');
      setItemInfo({ item: cell, id, num });
      fill(cell, { '.': { grey: !entry.num } });
      fill(slot, { left: entry.num > 1 ? `×${entry.num}` : '', light: false });
      slot.scale = pops ? 0 : 1;
      if (pops)
        tween(slot)
          .delay(0.1 * index)
          .to(0.25, { scale: 1.5 })
          .to(0.05, { scale: 1 })
          .start();
    });
  }

  // --- Praying

  /** From the request until its prizes have been shown. A refusal ends it too. */
  private get isBusy(): boolean {
    return this.isAnimating || this.isWaiting;
  }

  private whenIdle(act: () => void): void {
    if (this.isBusy) gui.tidTip('LYBLESSINGTIPS_2');
    else act();
  }

  private pray(num: 1 | 10): void {
    this.whenIdle(() => {
      const [id, count] = prayCost(this.type, num, this.discount) ?? [0, 0];
      if (getNumById(id) < count) return gotoItemSource({ id });
      const { type } = this;
      const request = gnet.request(NormalActivityProto.STAR_PRAY, { id: type, num });
      this.waitFor(request);
      // Not `waitFor`: the prizes are shown even if the player has left the page.
      request.onEnd(({ data: { ids = [] } }) => {
        const seconds = this.destroyRequested ? 0 : this.play(num);
        afterAnimation(seconds, () => this.showResult(type, num, ids));
      });
    });
  }

  /** Returns how many seconds the animation lasts. */
  private play(num: number): number {
    this.isAnimating = true;
    const burst = () => part(this, num > 1 ? 'tenEffect' : 'oneEffect', Skeleton).play('animation', false);
    if (this.skips) {
      burst();
      return PAUSE;
    }
    SWEEP.forEach((slot, step) => this.scheduleOnce(() => this.light(slot), step * SWEEP_STEP));
    const seconds = (SWEEP.length - 1) * SWEEP_STEP + PAUSE;
    this.scheduleOnce(burst, seconds);
    return seconds + PAUSE;
  }

  private light(index: number): void {
    const light = part(this.slots.children[index]!, 'light');
    light.active = true;
    part(light, '.', Skeleton).play('animation', false, () => (light.active = false));
  }

  /** The player may have left or changed to the other kind meanwhile; what he won is shown all the same. */
  private showResult(type: number, num: number, ids: readonly number[]): void {
    const won = ids.flatMap((id) => prayItem(id)?.items.slice(0, 1) ?? []);
    const bonus = gxls.getter.arrayMultiplyByTimes((prayRow(type)?.prayReward ?? []).slice(0, 1), num);
    showRewardsByLY([...won, ...bonus].map(([id, count]) => ({ id, num: count })));
    if (this.destroyRequested) return;
    this.isAnimating = false;
    this.redraw();
  }

  private get skips(): boolean {
    return gd.user.get<boolean>(KINDS[this.type]?.skip ?? '', false);
  }

  private toggleSkip(): void {
    gd.user.set(KINDS[this.type]?.skip ?? '', !this.skips);
    this.showSkip();
  }

  private showSkip(): void {
    fill(this, { 'btnJumpAnim/tag': this.skips });
  }
}

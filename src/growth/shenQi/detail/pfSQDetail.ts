import { EAudio, gaudio, gd, getNumById, gui, gutil_char, gxls, hasEnoughSpends, type Success } from '@/game';
import { type AttrListView, fill, type Node, part, TapPage } from '@/ui';
import { ESkillDetailType } from '@/cards/skills/skillTypes';
import { input } from '@/engine/input/input';
import { BagEvent } from '@/items/bag/bagData';
import { bagMgr } from '@/items/bag/bagMgr';
import { getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import type { CostLineView } from '@/items/kit';
import { UserEvent } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import { uiLink } from '@/shell/links/uiLink';
import { AccountEvent } from '@/startup/account/accountEvents';
import { sliderLR } from '@/ui/frame/helpers/swipe';
import { shareOf } from '../../cultivation/cultivationRules';
import { holdToRepeat } from '../../treasures/holdToRepeat';
import type { ShowcaseView } from '../../treasures/showcase';
import { attrLines, capNotice, nameWithLevel } from '../../treasures/treasureLooks';
import { composeNeed, type Treasure } from '../../treasures/treasureRules';
import { ESqLbUpLvType } from '../../treasures/upgradeResult';
import { shenQiMgr } from '../shenQiMgr';
import {
  artifactAttributes,
  artifactRow,
  isBreakLevel,
  levelUpCosts,
  skillTextOf,
  sqCreateLeastInfo,
  starUpCosts,
} from '../shenQiRules';
import { ShenQiEvent, type ShenQiProto } from '../shenQiTypes';

/** The hint about holding the button comes with the third tap or a later one, if it follows this quickly. */
const QUICK_TAP_MS = 1000;

const hasWork = (id: number) => shenQiMgr.checkUnlockRed(id) || shenQiMgr.checkLvRed(id) || shenQiMgr.checkStarRed(id);

/** One artifact at a time: awakening it, raising its level, and the ways to its stars, its skill and the slots. */
export class PfSQDetail extends TapPage<{ id?: number }> {
  showcase!: ShowcaseView;
  attrs!: AttrListView;
  cost!: CostLineView;
  btnUp!: Node;

  /** The order is fixed while the page lives, so that an artifact doesn't move when it awakens. */
  private items: number[] = [];
  private curIdx = 0;
  private levelUpEffectIdx = 1;
  private readonly hint = { taps: 0, lastTs: 0, isShown: false };

  private get id(): number {
    return this.items[this.curIdx]!;
  }

  override init(data: { id?: number }): void {
    this.items = shenQiMgr.getShenQiItems();
    this.on(
      [UserEvent.USERINFO_CHANGE, BagEvent.BAG_CHANGE, AccountEvent.LOGIN, ShenQiEvent.STARUP],
      this.updateAllShow,
    );
    this.on(ShenQiEvent.LVUP, this.onLevelUp);
    this.on(ShenQiEvent.WEAR, () => {
      this.updateAllShow();
      gui.tidTip('PFBQMAIN_12');
    });
    this.on(BagEvent.ITEM_USE, ({ rc, body }) => {
      const row = artifactRow(this.id)!;
      if (!rc && body?.items?.[0]?.id === row.fragmentId) gui.tidTip('PFBQMAIN_14', nameWithLevel(row));
      this.updateAllShow();
    });
    const [previous, next] = [() => this.step(-1), () => this.step(1)];
    fill(this, { btnl: previous, btnr: next, btnDeploy: () => uiLink.goto('lyBQPeiZhi') });
    sliderLR(part(this, 'picture'), previous, next);
    holdToRepeat(
      this.btnUp,
      () => this.onTapUp(),
      () => this.onHoldUp(),
    );
    this.onTap(data);
  }

  override onTap(data?: { id?: number }): void {
    if (data?.id) this.curIdx = Math.max(0, this.items.indexOf(data.id));
    this.updateAllShow();
  }

  private step(way: number): void {
    this.curIdx = (this.curIdx + way + this.items.length) % this.items.length;
    this.updateAllShow();
  }

  private updateAllShow(): void {
    const { id, items, curIdx } = this;
    const owned = shenQiMgr.getData(id);
    const ext = owned ?? { id, star: 0, lv: 0 };
    this.showcase.show(artifactRow(id)!, owned, owned && gxls.getter.calcShenQiCE([owned]));
    fill(this, {
      btnSkill: () => gui.openLayer('lySkillDetail', { type: ESkillDetailType.ARTIFACT, ext }),
      'btnSkill/icon': { frame: `skill:${skillTextOf(ext)?.icon}` },
      'btnSkill/txt': skillTextOf(ext)?.features ?? '',
      inUse: shenQiMgr.checkInTheSlot(id) >= 0,
      btnl: { dot: items.slice(0, curIdx).some(hasWork) },
      btnr: { dot: items.slice(curIdx + 1).some(hasWork) },
    });
    this.updateLvLy(owned);
    this.updateUpStar(owned);
  }

  private updateLvLy(owned: Treasure | undefined): void {
    const { id } = this;
    if (!owned) {
      const { fragmentId } = artifactRow(id)!;
      this.attrs.show(attrLines({}, artifactAttributes(sqCreateLeastInfo(id))));
      this.cost.show([[fragmentId, composeNeed(fragmentId)]]);
      fill(this, { eTip: '', btnUp: { tid: 'PFSQDETAIL_1', dot: shenQiMgr.checkUnlockRed(id) } });
      return;
    }
    const costs = levelUpCosts(owned, userMgr.lv);
    const isMax = shenQiMgr.checkMaxLv(id);
    const atCap = isMax ? 'sameless_11' : 'sameless_114';
    const belowCap = isBreakLevel(owned) ? 'sameless_116' : 'sameless_53';
    this.attrs.show(attrLines(artifactAttributes(owned), costs && artifactAttributes({ ...owned, lv: owned.lv + 1 })));
    this.cost.show(costs ?? []);
    fill(this, {
      eTip: costs || isMax ? '' : capNotice(),
      btnUp: { tid: costs ? belowCap : atCap, dot: shenQiMgr.checkLvRed(id) },
    });
  }

  private updateUpStar(sqInfo: Treasure | undefined): void {
    const [fragments] = (sqInfo && starUpCosts(sqInfo)) ?? [];
    const { fragmentId } = artifactRow(this.id)!;
    fill(this, { upStar: !!fragments, btnFragments: { show: !sqInfo } });
    fill(this, { btnFragments: () => gui.openLayer('lyBQSuiPianDetail', { id: fragmentId }) });
    if (!sqInfo || !fragments) return;
    const [held, need] = [getNumById(fragmentId), fragments[1]];
    fill(part(this, 'upStar'), {
      icon: { frame: getItemSpriteFrameById(fragmentId), click: () => gotoItemSource({ id: fragmentId }) },
      bar: { progress: shareOf(held, need), text: `${held}/${need}` },
      btnUpStar: {
        dot: shenQiMgr.checkStarRed(this.id),
        click: () => gui.openLayer('lySQUpstar', { ext: { sqInfo } }),
      },
    });
  }

  /** A breakthrough opens its result, so holding ends with it. */
  private onHoldUp(): boolean {
    const owned = shenQiMgr.getData(this.id);
    return this.isWaiting || (this.raise() && !!owned && !isBreakLevel(owned));
  }

  private onTapUp(): void {
    if (this.isWaiting || !this.raise()) return;
    const { hint } = this;
    if (++hint.taps >= 3 && !hint.isShown && gd.sysTs - hint.lastTs < QUICK_TAP_MS) {
      hint.isShown = true;
      gui.tidTip('PFSMCARDDETAILATTR_10');
    }
    hint.lastTs = gd.sysTs;
  }

  /** Awakens the artifact or raises its level. Returns true if a level-up was sent. */
  private raise(): boolean {
    const { id } = this;
    const owned = shenQiMgr.getData(id);
    const costs = owned && levelUpCosts(owned, userMgr.lv);
    if (!owned) {
      const fragments = [{ id: artifactRow(id)!.fragmentId, num: 1 }];
      // The next tap on the button raises the level.
      if (this.cost.check()) this.waitFor(bagMgr.sendJoin(fragments), () => input.cover());
    } else if (shenQiMgr.checkMaxLv(id)) {
      gui.tidTip('PFBQMAIN_15');
    } else if (!costs) {
      gui.confirm(gutil_char('PFBQMAIN_17'), () => uiLink.goto('lyDZXLMain'));
    } else if (hasEnoughSpends(costs)) {
      this.waitFor(shenQiMgr.lvUp({ id, num: 1 }));
      return true;
    }
    return false;
  }

  private onLevelUp({ body }: Success<typeof ShenQiProto.LVUP>): void {
    gaudio.effect(this.levelUpEffectIdx, EAudio.LEVEL_UP);
    this.levelUpEffectIdx = 3 - this.levelUpEffectIdx;
    this.updateAllShow();
    const curSQInfo = shenQiMgr.getData(body.id ?? 0);
    const oldSQInfo = curSQInfo && { ...curSQInfo, lv: curSQInfo.lv - 1 };
    if (oldSQInfo && isBreakLevel(oldSQInfo))
      gui.openLayer('lySQLBUpLvResult', { type: ESqLbUpLvType.SQ, ext: { oldSQInfo, curSQInfo } });
  }
}

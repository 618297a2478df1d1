import {
  colorStr,
  convertSecondToTime,
  EXlsName,
  gd,
  getNumById,
  gui,
  gutil_char,
  gxls,
  iconNameOf,
  isItemsEnough,
  rowsOf,
  sprintf_g,
} from '@/game';
import { type ETileListView, fill, part, ScrollView, TapPage, type TileNode } from '@/ui';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { fightMgr } from '@/battle/flow/fightMgr';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { EFormationType } from '@/cards/formation/formationTypes';
import type { FigureView } from '@/cards/kit';
import { cardRowOf } from '@/cards/cardValues';
import { Atlas } from '@/core/constants/assetNames';
import { ERankingType } from '@/core/constants/rankings';
import { LOCALSTORAGE_KEYS as KEYS } from '@/core/constants/storageKeys';
import { setDayLocalData } from '@/core/data/dayData';
import type { Success } from '@/core/events/reply';
import { convertIntNum } from '@/core/text/shortNumber';
import { GoodsRowView } from '@/items/kit';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { ZongMenEvent, type ZongMenProto } from '../sectEvents';
import { EJmZhiWeiId } from '../sectTypes';
import { SectDot } from '../sectDots';
import { zongMenMgr } from '../zongMenMgr';
import { BannerView } from './banners';
import { type BossEntry, EBossState, ladderOf } from './bossLadder';
import { inspireAt, isInspireFull } from './bossRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMDC: void;
  }
}

/** The page waits for the beasts, then for the ranking of the selected one. */
enum ELoadState {
  NOTHING = -1,
  RANKING = 0,
  READY = 1,
}

const STRIP_BEFORE = 2;
const TICK = 0.5;
const FELLED = '#3D3D3D';

const own = () => zongMenMgr.getDcBossInfo() ?? {};
const timeUntil = (ts: number) => convertSecondToTime(Math.max(0, Math.floor((ts - gd.sysTs) / 1000)));

/** The sect's beasts: all members wear down the same one, and its ranking counts their damage. */
export class PfZMDC extends TapPage {
  strip!: ETileListView<BossEntry>;
  figure!: FigureView;

  private _bosses: BossEntry[] = [];
  private _selected = 0;
  private _state = ELoadState.NOTHING;
  /** The player's best damage to the selected beast, or -1. */
  private _harm = -1;

  override init(): void {
    this.on(ZongMenEvent.GET_DC_INFO, this.refresh);
    this.on([ZongMenEvent.SAO_DANG_DC, FightEvent.FIGHT_FINISH], () => {
      this.refresh();
      for (const banner of this.node.getComponentsInChildren(BannerView)) banner.flap();
    });
    this.on(ZongMenEvent.GET_DC_RANKING, this.showRanking);
    this.on(ZongMenEvent.BUY_DC_TIMES, this.countTries);
    this.on([ZongMenEvent.UPDATE_DETAIL, ZongMenEvent.GET_INFO], this.follow);
    this.on(FightEvent.PREPARE_ERROR, ({ type }) => void (type === EFightType.JM_DC && zongMenMgr.getDcInfo()));
    part(this, 'pfBtnFormation', PfBtnFormation).init({ formationParm: { formationType: EFormationType.DEFAULT } });
    this.setUpButtons();
    this.schedule(this.showInspire, TICK);
    this.showInspire();
    if (zongMenMgr.refreshDCRedPoint()) {
      setDayLocalData(KEYS.ZM_DC, 1);
      redPointMgr.refresh(SectDot.BOSS);
    }
    zongMenMgr.getDcInfo();
  }

  private get boss(): BossEntry {
    return this._bosses[this._selected]!;
  }

  private get triesLeft(): number {
    const { use = 0, buy = 0 } = own();
    return gxls.getter.getJmConfig().dcFree - use + buy;
  }

  private get forSale(): number {
    return gxls.getter.getJmConfig().dcBuy - (own().buy ?? 0);
  }

  // --- The beasts

  /** Draws the strip anew and shows the present beast. */
  private refresh(): void {
    const { bosses, current } = ladderOf(own());
    this._bosses = bosses;
    this.strip.setRows(bosses, this.drawBoss, { keepPos: Math.max(0, current - STRIP_BEFORE) });
    this.choose(current);
    this.countTries();
  }

  /** Other members fight too, and a new day brings new tries. */
  private follow(): void {
    if (this._state === ELoadState.NOTHING || fightMgr.fighting) return;
    const { bosses } = ladderOf(own());
    const isFelled = bosses.some(({ state }, index) => state !== this._bosses[index]?.state);
    if (isFelled) return this.refresh();
    const { hp } = this.boss;
    this._bosses = bosses;
    this.showHp();
    this.countTries();
    if (this.boss.hp !== hp) this.requestRanking();
  }

  private drawBoss(cell: TileNode, { levelName, state, cardSprite }: BossEntry, index: number): void {
    const isOpen = state === EBossState.OPEN;
    fill(cell, {
      num: { text: levelName, color: isOpen ? '#ffeb81' : '#cda36d' },
      numBg: isOpen,
      die: state === EBossState.DEFEATED,
      lock: state === EBossState.LOCKED,
      active: index === this._selected,
      head: { frame: `${Atlas.USERICON}:${cardRowOf(cardSprite)?.cardHeadCircle}`, grey: !isOpen },
      right: index > 0,
      '.': () => (state === EBossState.LOCKED ? gui.tidTip('LYZMDC_8') : this.choose(index)),
    });
  }

  private choose(index: number): void {
    const before = this._selected;
    this._selected = index;
    for (const each of [before, index]) if (each in this._bosses) this.strip.refresh_item(each);
    const { name, cardSprite, state, battleReward, killReward } = this.boss;
    const isFelled = state === EBossState.DEFEATED;
    const { skeleton } = this.figure;
    this.figure.show(cardSprite, {
      onShown: () => {
        skeleton.color = isFelled ? FELLED : '#ffffff';
        if (isFelled) skeleton.pause();
        else skeleton.resume();
      },
    });
    fill(this, { 'pro/name': name, defeat: isFelled, inspire: !isFelled });
    part(this, 'battleReward/goods', GoodsRowView).show(battleReward);
    part(this, 'killReward/goods', GoodsRowView).show(killReward);
    this._state = ELoadState.RANKING;
    this._harm = -1;
    this.showHp();
    this.requestRanking();
  }

  private requestRanking(): void {
    zongMenMgr.getDcRanking(this.boss.id, 0, 3);
  }

  private showHp(): void {
    const { hp, fullHp, state } = this.boss;
    const left = Math.max(0, hp);
    const isFelled = state === EBossState.DEFEATED;
    fill(this, {
      'pro/hp': {
        progress: Math.round((left / fullHp) * 100) / 100,
        text: sprintf_g('LYZMDC_26', convertIntNum(left)),
      },
      btn_fight: { grey: isFelled },
      btn_get: { grey: isFelled || this._harm < 0 },
    });
  }

  private showRanking({ body, data }: Success<typeof ZongMenProto.GET_DC_RANKING>): void {
    if (this._state === ELoadState.NOTHING || body.id !== this.boss.id || body.isLast) return;
    this._harm = data.harm || -1;
    const { ranking = [], myRankData } = data.data?.[0] ?? {};
    const isRanked = (myRankData?.rank ?? -1) > 0;
    for (const index of [0, 1, 2]) {
      const { userInfo, score } = ranking[index] ?? {};
      fill(this, {
        [`rank${index}`]: !!userInfo,
        [`rank${index}/name`]: userInfo?.name ?? '',
        [`rank${index}/score`]: userInfo ? convertIntNum(score ?? 0) : '',
      });
    }
    fill(this, {
      nobody: !ranking.length,
      rank3: ranking.length > 0,
      'rank3/name': isRanked ? sprintf_g('ZMDC_OWN_RANK', myRankData!.rank) : gutil_char('sameless_33'),
      'rank3/score': isRanked ? convertIntNum(myRankData!.score ?? 0) : '',
    });
    this._state = ELoadState.READY;
    this.showHp();
  }

  private countTries(): void {
    fill(this, {
      buyNum: sprintf_g('LYZMDC_6', Math.max(0, this.forSale)),
      leftNum: sprintf_g('LYZMDC_7', Math.max(0, this.triesLeft)),
    });
  }

  override update(): void {
    const { offset, maxOffset } = part(this, 'list', ScrollView);
    fill(this, { left: offset.x > 1, right: offset.x < maxOffset.x - 1 });
  }

  // --- Buttons

  private setUpButtons(): void {
    const whenLoaded = (act: () => void) => () => {
      if (this._state !== ELoadState.NOTHING && !this.isWaiting) act.call(this);
    };
    fill(this, {
      btn_rankReward: whenLoaded(this.openPrizes),
      btn_rank: whenLoaded(() =>
        gui.openLayer('lyZMDCRank', { idx: 0, data: { type: ERankingType.JM_DC, id: this.boss.id, now: Date.now() } }),
      ),
      btn_fight: whenLoaded(this.fight),
      btn_get: whenLoaded(this.askToSweep),
      btn_addNum: whenLoaded(() => this.offerTry()),
      btn_inspire: whenLoaded(this.askToInspire),
      btn_muster: whenLoaded(this.askToMuster),
    });
  }

  private openPrizes(): void {
    const { id } = this.boss;
    const data = rowsOf(EXlsName.JIE_MENG_DC_REWARD)
      .filter(({ dcMin, dcMax }) => dcMin <= id && id <= dcMax)
      .map(({ rankMin, rankMax, reward }) => ({ rankMin, rankMax, reward }));
    gui.openLayer('lyRewardsPopup', { data: [{ tabTxt: '', data }] });
  }

  private fight(): void {
    const { id, monsterTeam, state } = this.boss;
    if (state === EBossState.DEFEATED) gui.tidTip('LYZMDC_14');
    else if (this.triesLeft <= 0) this.offerTry();
    else fightMgr.fight(EFightType.JM_DC, { id, monsterTeam });
  }

  private askToSweep(): void {
    if (this._state !== ELoadState.READY) return;
    if (this.boss.state === EBossState.DEFEATED) return gui.tidTip('LYZMDC_14');
    if (this._harm < 0) return gui.tidTip('LYZMDC_23');
    if (this.triesLeft <= 0) return this.offerTry(true);
    gui.confirm(sprintf_g('LYZMDC_25', convertIntNum(this._harm)), () => this.sweep());
  }

  private sweep(): void {
    this.waitFor(
      zongMenMgr.dcSaoDang(this.boss.id),
      () => {},
      () => zongMenMgr.getDcInfo(),
    );
  }

  /** Offers one more try. With `thenSweep` it is used as soon as it has been bought. */
  private offerTry(thenSweep = false): void {
    if (this.forSale <= 0) return gui.tidTip('LYZMDC_24');
    const [{ id, num } = { id: 0, num: 0 }] = gxls.getter.getJmDcBuySpend(own().buy ?? 0, 1);
    const content = thenSweep
      ? sprintf_g('LYZMDC_29', iconNameOf(id), num, convertIntNum(this._harm))
      : sprintf_g('LYZMDC_13', iconNameOf(id), num);
    gui.confirm(content, () => {
      if (getNumById(id) < num) return gui.tidTip('sameless_121');
      this.waitFor(zongMenMgr.buyDcTimes(1), () => thenSweep && this.sweep());
    });
  }

  private askToInspire(): void {
    const { inspireSpend, inspireAdd, inspireAttribute } = gxls.getter.getJmConfig();
    const [item = 0, num] = inspireSpend[0] ?? [];
    const attribute = gxls.getter.getAttrNameById(inspireAttribute, 'name');
    const content = sprintf_g('LYZMDC_12', iconNameOf(item), num, attribute, `${inspireAdd / 100}%`);
    gui.confirm(content, () => {
      if (!isItemsEnough(inspireSpend)) gui.tidTip('sameless_121');
      else if (isInspireFull(own(), gd.sysTs)) gui.tidTip('LYZMDC_20');
      else this.waitFor(zongMenMgr.buyDcInspireTimes(1), this.showInspire);
    });
  }

  private askToMuster(): void {
    const { selfZhiWeiId } = zongMenMgr;
    if (selfZhiWeiId !== EJmZhiWeiId.MENG_ZHU && selfZhiWeiId !== EJmZhiWeiId.FU_MENG_ZHU)
      return gui.tidTip('LYZMDC_9');
    const { gatherEndTs = 0 } = own();
    if (gatherEndTs > gd.sysTs) return gui.tidTip('LYZMDC_16', timeUntil(gatherEndTs));
    gui.confirm(sprintf_g('LYZMDC_10', gxls.getter.getJmConfig().dcColdTime), () =>
      this.waitFor(zongMenMgr.dcGatherMembers()),
    );
  }

  private showInspire(): void {
    const bonus = inspireAt(own(), gd.sysTs);
    fill(this, {
      inspireNum: sprintf_g('LYZMDC_17', bonus ? colorStr(`+${bonus / 100}%`, '#ff6a2f') : gutil_char('LYZMDC_18')),
      inspireTime: bonus ? sprintf_g('LYZMDC_19', timeUntil(own().inspireEndTs!)) : '',
    });
  }
}

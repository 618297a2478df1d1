import { goodsOf, gui, gutil_char, sprintf_g } from '@/game';
import { type ETileListView, fill, hasMedal, ink, type Layers, type Node, part, showRows, type TileNode } from '@/ui';
import { alignWithin } from '@/ui/controls/list/core/scrollArea';
import { ActivityEvent } from '@/activities/activityEvents';
import { EActivityStatus } from '@/activities/activityTypes';
import { leaderOf } from '@/battle/flow/enemySide';
import { cardRowOf } from '@/cards/cardValues';
import { Atlas } from '@/core/constants/assetNames';
import { GoodsRowView } from '@/items/kit';
import { userMgr } from '@/player/userMgr';
import { uiLink } from '@/shell/links/uiLink';
import { wanJieMgr } from '@/world/wanJieMgr';
import { worldGuide } from '@/world/layer/worldGuide';
import { placeOf } from '@/world/worldRules';
import { clockOf } from '../kit/eventTimes';
import { BeastScreen } from './beastScreen';
import { activityJZFY, type ShouLingItem } from './jzfyMgr';
import { allBosses, bossOf, type JzfyBoss } from './jzfyRules';

export enum EBeastView {
  SHOULING,
  RANK,
  KFRANK,
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyJZFYMain: { type?: EBeastView } | void;
  }
}

/** The entry of "JZFY_SEALS" below a beast. */
enum SealState {
  BOUND,
  LOOSE,
  BEATEN,
}

/** The seals share the panel's height. */
const [LOWEST, HIGHEST] = [104, 190];
export const GAP = 10;

const WORLD_LINK = 3;
const CAPTIONS: Record<string, string> = { LYJZFYMAIN_20: 'LYJZFYMAIN_12', LYJZFYMAIN_21: 'LYJZFYMAIN_13' };

const isInReach = ({ mapId }: JzfyBoss) => mapId <= Math.max(wanJieMgr.worldIdMax, 1);

/** The overview of the beasts. Its main button walks the player to the selected one on the world map. */
export class LyJZFYMain extends BeastScreen {
  svSouLing!: ETileListView<ShouLingItem>;

  protected readonly gapTime = 100_000;
  private srcItems: JzfyBoss[] = [];
  private type = EBeastView.SHOULING;

  override init(params: Layers['lyJZFYMain']): void {
    this.on(ActivityEvent.GET_ACTIVITY, this.refreshState);
    fill(this, { btnTaoFa: () => this.walkThere(), btnLeft: () => this.turn(-1), btnRight: () => this.turn(1) });
    const active = activityJZFY.getActiveBosses().flatMap(({ bossId }) => bossOf(bossId) ?? []);
    this.srcItems = active.length ? active : allBosses();
    this.showBeast(this.srcItems.findLast((boss) => boss.unlock <= userMgr.lv && isInReach(boss)) ?? this.srcItems[0]!);
    const views = gutil_char<string[]>('JZFY_VIEWS').slice(0, this._isCrossServer ? 3 : 2);
    this.tabs.setTabs(views, (view) => this.ctrlUI(view), params?.type);
    activityJZFY.getNoneRecord();
    this.node.on('size-changed', this.refreshState, this);
  }

  private turn(step: number): void {
    const boss = this.srcItems[this.srcItems.indexOf(this.boss) + step];
    if (boss) this.choose(boss);
  }

  private choose(boss: JzfyBoss): void {
    this.showBeast(boss);
    this.ctrlUI(this.type);
  }

  private ctrlUI(view: EBeastView): void {
    this.type = view;
    fill(this, { results: view === EBeastView.SHOULING, pfPaiHangBang: view !== EBeastView.SHOULING });
    if (view !== EBeastView.SHOULING) this.showRanking(view === EBeastView.KFRANK);
  }

  protected override obstacle(): string | undefined {
    const tid = super.obstacle();
    return (!tid || tid === 'LYJZFYMAIN_22') && !isInReach(this.boss) ? 'LYZCXUANSHANGDETAIL_2' : tid;
  }

  protected override refreshState(): void {
    super.refreshState();
    const index = this.srcItems.indexOf(this.boss);
    const hasDot = (bosses: JzfyBoss[]) => bosses.some(({ id }) => activityJZFY.redPointState(id));
    fill(this, {
      btnTaoFa: { tid: CAPTIONS[this.obstacle() ?? ''] ?? 'LYJZFYMAIN_1' },
      btnLeft: { show: index > 0, dot: hasDot(this.srcItems.slice(0, index)) },
      btnRight: { show: index < this.srcItems.length - 1, dot: hasDot(this.srcItems.slice(index + 1)) },
    });
    part(this, 'tagTabs').children.forEach((dot, at) =>
      fill(dot, { '.': { show: at < this.srcItems.length, frame: at === index ? 'ui:dot-on' : 'ui:dot' } }),
    );
    const rounds = activityJZFY.getShouLingItems(this.boss.id);
    this.svSouLing.setRows(rounds, this.drawResult);
    const seals = part(this, 'seals');
    alignWithin(seals);
    const height = Math.min(HIGHEST, seals.height / this.srcItems.length - GAP);
    showRows(seals, this.srcItems, (cell, boss) => {
      cell.height = height;
      part(cell, 'medal').scale = (0.88 * height) / LOWEST;
      this.drawSeal(cell, boss);
    });
  }

  private drawSeal(cell: Node, boss: JzfyBoss): void {
    const isBeaten = !!activityJZFY.getRecordData(boss.id);
    const isRunning = activityJZFY.checkShowAcitivity()?.status === EActivityStatus.ACTIVE;
    const isLoose = isRunning && !isBeaten && boss.unlock <= userMgr.lv && isInReach(boss);
    const state = isBeaten ? SealState.BEATEN : isLoose ? SealState.LOOSE : SealState.BOUND;
    fill(cell, {
      '.': () => this.choose(boss),
      head: { frame: `${Atlas.USERICON}:${cardRowOf(boss.cardId)?.cardHeadCircle}`, grey: !isLoose },
      chosen: boss === this.boss,
      bound: state === SealState.BOUND,
      loose: isLoose,
      beast: leaderOf(boss.monsterTeam)?.name ?? '',
      state: { text: gutil_char<string[]>('JZFY_SEALS')[state], color: isLoose ? ink.gold : ink.faint },
    });
  }

  /** An undecided round shows only its note. A tap lists the prizes of all ranks. */
  private drawResult(cell: TileNode, { time, rank, reward, nextTxt }: ShouLingItem): void {
    fill(cell, {
      '.': () => gui.openLayer('lyJZFYReward', { id: this.boss.id }),
      nextTxt,
      result: !nextTxt,
      mark: { frame: hasMedal(rank) ? `ui:rank-${rank}` : 'ui:icon-trophy-cup.jade' },
      lbRank: sprintf_g('LYJZFYMAIN_25', rank),
      round: sprintf_g('LYJZFYMAIN_8', clockOf(time)),
    });
    part(cell, 'goods', GoodsRowView).show(goodsOf(reward));
  }

  private walkThere(): void {
    const tid = this.obstacle();
    if (tid) return gui.tidTip(tid);
    const place = placeOf(activityJZFY.getActiveBosses().find(({ bossId }) => bossId === this.boss.id)?.pos);
    if (!place) return;
    // `goto` closes the layers over the map, and calls back once the map is there.
    uiLink.goto(WORLD_LINK, () => worldGuide(place));
  }
}

import { gd, gxls, IManager, today } from '@/game';
import { getHuanJingFreeCountAdd, getHuanJingPayCountAdd } from '@/battle/attributes/perks';
import type { FightRole } from '@/battle/flow/flowTypes';
import { ECampTowerType } from '@/battle/sim/kinds/fightTypes';
import type { CardRecord } from '@/battle/sim/terms/battleInput';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { parseJsonList, parseJsonRecord } from '@/core/data/json';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { uiLink } from '@/shell/links/uiLink';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { chestRowsOf } from '@/social/tasks/taskRules';
import { ETaskType } from '@/social/tasks/taskTypes';
import { DYZS_POSITION, DYZS_TARGETS } from '../dyzs/dyzsTypes';
import { resourceKeyOf } from './resource/resourceRules';
import { isClaimable, mountainFloors } from './runs/runFloors';
import { isTowerOpen, sweepsLeft } from './towers/towerRules';
import { campTowerDataKeys, type FuBenData, type TowerRecord } from './trialTypes';
import { isOnXSRQOpen } from './xsrqHours';

/** The trial record and the queries on it: the base of `LiLianManager`. */
export abstract class TrialStore extends IManager {
  fuBenData: FuBenData = {};
  /** The state that a tower screen keeps for its next opening, by layer name. */
  private readonly tempData = new Map<string, { campIdx: ECampTowerType; fIdx: number }>();

  getZiYuanFuBenData() {
    return this.fuBenData.resource;
  }
  getXinMo() {
    return this.fuBenData.xinMo;
  }
  getCampTower() {
    return this.fuBenData.campTower;
  }
  getBuZhouShan() {
    return this.fuBenData.buZhouShan;
  }
  getDaYuZhiShui() {
    return this.fuBenData.dyzs;
  }
  getXsrq() {
    return this.fuBenData.xsrq;
  }

  /** -1 for a tower without a record. */
  getTowerMaxFloor(camp: ECampTowerType): number {
    return this.getCampTower()?.[campTowerDataKeys.at(camp) ?? '']?.maxFloor ?? -1;
  }

  getCampTowerByType(camp: ECampTowerType): TowerRecord {
    return this.getCampTower()?.[ECampTowerType[camp]?.toLowerCase() ?? ''] ?? {};
  }

  getBZSBuffs(): number[] {
    return this.getBuZhouShan()?.buffs ?? [];
  }

  setTempData(key: string, value: { campIdx: ECampTowerType; fIdx: number }): void {
    this.tempData.set(key, value);
  }

  getTempData(key: string, remove = false) {
    const value = this.tempData.get(key);
    if (remove) this.tempData.delete(key);
    return value;
  }

  // --- Resource dungeons

  /** Today's extra free and extra buyable runs of each resource dungeon. */
  getHuanJingCounts(): { freeAdd: number; addCount: number } {
    const { perks } = chongZhiMgr;
    return {
      freeAdd: getHuanJingFreeCountAdd(gxls.getter, perks),
      addCount: getHuanJingPayCountAdd(gxls.getter, perks),
    };
  }

  /** The free and the buyable runs that a dungeon has left today. */
  runsLeftOf(type: number): { free: number; buy: number } {
    const record = this.getZiYuanFuBenData()?.[resourceKeyOf(type)];
    if (!record) return { free: 0, buy: 0 };
    const { perks } = chongZhiMgr;
    return {
      free: Math.max(0, gxls.getter.getHuanJingFree(record.free, perks)),
      buy: Math.max(0, gxls.getter.getHuanJingBuy(record.buy, perks).buyRemainNum),
    };
  }

  // --- The flood

  getDaYuZhiShuiCards(): CardRecord[] {
    return parseJsonList(this.getDaYuZhiShui()?.cards);
  }

  getDaYuZhiShuiCard({ id }: Pick<CardRecord, 'id'>): CardRecord | undefined {
    const card = this.getDaYuZhiShuiCards().find((each) => each.id && each.id === id);
    return card && { ...card, opts: { ...card.opts, position: card.opts?.position || DYZS_POSITION } };
  }

  getDaYuZhiShuiFightOption(
    chosen: Pick<CardRecord, 'id'>,
  ): { role: Partial<FightRole>; cards: CardRecord[] } | undefined {
    const role = parseJsonRecord<FightRole>(this.getDaYuZhiShui()?.role);
    const card = this.getDaYuZhiShuiCard(chosen);
    return card && Object.keys(role).length ? { role, cards: [card] } : undefined;
  }

  getDaYuZhiShuiSkills(): number[] {
    return this.getDaYuZhiShui()?.skillIds ?? [];
  }

  // --- What the red dots tell

  refreshBuZhouShanRewardRedPoint(): boolean {
    return mountainFloors.all.some((floor) => isClaimable(floor, this.getBuZhouShan()));
  }

  refreshDaYuZhiShuiRewardRedPoint(): boolean {
    const { killNum = 0, rankIds = [] } = this.getDaYuZhiShui() ?? {};
    return (
      killNum > 0 && chestRowsOf(DYZS_TARGETS).some(({ id, activity }) => activity <= killNum && !rankIds.includes(id))
    );
  }

  refreshSLMJRedPoint(subType: number): boolean {
    const task = renWuMgr.getRWItems(ETaskType.CAMP_TOWER).find((each) => each.subType === subType);
    return task?.status === EReceiveStatus.FINISHED;
  }

  reflashDaYuZhiShuiFirstEnter(): boolean {
    return (this.getDaYuZhiShui()?.refreshTs ?? 0) > gd.sysTs && !gd.user.get('LYDYZSMAIN_FIRST_ENTER', false);
  }

  refreshXSRQRedPoint(): boolean {
    const { use = 0, buy = 0 } = this.getXsrq() ?? {};
    return isOnXSRQOpen() && Math.max(buy, 0) + (gxls.getter.getShangGuPara().xsrqFree ?? 0) > use;
  }

  /** Lit while sweeps are left, and otherwise until the tower has been visited today. */
  hasTowerDot(): boolean {
    const tower = this.getCampTower()?.normal;
    if (!tower || !uiLink.check('lyLLClimbingTower') || !isTowerOpen(tower, gd.sysTs)) return false;
    const [lastVisit] = gd.user.get<string[]>(LOCALSTORAGE_KEYS.lyLLClimbingTower, []);
    return sweepsLeft(tower, chongZhiMgr.perks) > 0 || lastVisit !== today();
  }
}

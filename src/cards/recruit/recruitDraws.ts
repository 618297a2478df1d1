import { EXlsName, gnet, gui, gxls, isItemsEnough, type Success } from '@/game';
import { assign } from '@/core/data/objects';
import type { RequestOf } from '@/core/events/reply';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { ExtractData, PoolState } from '../cardData';
import { type RecruitResult, SMCardEvent } from '../cardEvents';
import { SMCARD_PROTO } from '../cardProto';
import { CardRequests } from '../cardRequests';
import { isAltar, recruitType } from './drawRules';
import { isRevealing, showAltarDraw, showDraw } from './reveal/recruitShow';

const newPool = (): Required<PoolState> => ({ curNum: 0, freeCount: 0, refreshTs: 0 });

/** Another character begins with a fresh state. */
const fresh = () => ({
  powerNum: 0,
  isResolve: false,
  friendCard: newPool(),
  normalCard: newPool(),
  seniorCard: newPool(),
  /** Draws that wait to be shown. */
  layerOpens: [] as RecruitResult[],
});

/** The player's draws: what the pools count, and the results that wait to be shown. It is a base of `CardManager`. */
export abstract class RecruitDraws extends CardRequests {
  /** Card ids that the last push of cards brought for the first time. */
  tempFirstCards: number[] = [];
  private draws = fresh();

  constructor(...key: ConstructorParameters<typeof CardRequests>) {
    super(...key);
    this.onSuccess(SMCARD_PROTO.DFRECRUIT_EXTRACT, this.onDraw);
  }

  // --- The pools

  /** Takes the login data. Results that wait are still shown after a reconnection. */
  protected setExtract(extract: ExtractData, isNew: boolean): void {
    const { layerOpens } = this.draws;
    this.draws = fresh();
    if (!isNew) this.draws.layerOpens = layerOpens;
    this.mergeExtract(extract);
  }

  protected applyExtract(extract: ExtractData): void {
    this.mergeExtract(extract);
    redPointMgr.refreshIterChild('lyDFMain_lyDFRecruit');
  }

  private mergeExtract({ power, isResolve, friendCard, normalCard, seniorCard }: ExtractData): void {
    this.draws.powerNum = power ?? this.draws.powerNum;
    this.draws.isResolve = isResolve ?? this.draws.isResolve;
    assign(this.draws.friendCard, friendCard);
    assign(this.draws.normalCard, normalCard);
    assign(this.draws.seniorCard, seniorCard);
  }

  /** Recruitment energy. */
  get PowerNum(): number {
    return this.draws.powerNum;
  }
  /** Whether common cards are resolved as soon as they are drawn. */
  get isResolve(): boolean {
    return this.draws.isResolve;
  }
  get normaCard(): Readonly<Required<PoolState>> {
    return this.draws.normalCard;
  }
  get seniorCard(): Readonly<Required<PoolState>> {
    return this.draws.seniorCard;
  }
  get normalCardNum(): number {
    return this.draws.normalCard.curNum;
  }
  get friendCardNum(): number {
    return this.draws.friendCard.curNum;
  }
  get seniorCardNum(): number {
    return this.draws.seniorCard.curNum;
  }

  /** Whether the pool has a free draw. */
  recruitRedPoint1(poolId: number): boolean {
    const pool = poolId === 1 ? this.normaCard : poolId === 3 ? this.seniorCard : undefined;
    return !!pool && (gxls.getter.getByIdAndName(EXlsName.CARD_RANDOM, poolId)?.freeCount || 1) > pool.freeCount;
  }

  /** Whether the pool has a free draw, or the player can draw ten. The day's limit holds for both. */
  refreshRecruitRedPoint(poolId?: number): boolean {
    if (!poolId) return false;
    const { multiItem, max = Infinity } = gxls.getter.getByIdAndName(EXlsName.CARD_RANDOM, poolId) ?? {};
    const point = recruitType(poolId);
    const left = max - (point ? pointMgr.get(gxls.getter.getPointType(point, EPointCycleType.DAILY)) : 0);
    if (left > 0 && this.recruitRedPoint1(poolId)) return true;
    return !!multiItem && left >= 10 && isItemsEnough(multiItem);
  }

  // --- Drawing

  recurit(body: RequestOf<typeof SMCARD_PROTO.DFRECRUIT_EXTRACT>) {
    return gnet.request(SMCARD_PROTO.DFRECRUIT_EXTRACT, body);
  }

  private onDraw({ data, body }: Success<typeof SMCARD_PROTO.DFRECRUIT_EXTRACT>): void {
    const { newCards = [], reward = [] } = data;
    const { id = 0, num = 0, curIdx } = body;
    const firstCards = newCards.length ? this.tempFirstCards : [];
    const goods = reward.map((item) => ({ id: item.id ?? 0, num: item.num ?? 0 }));
    const result: RecruitResult = { newCards, firstCards, reward: goods, id, num, curIdx };
    if (isAltar(id)) showAltarDraw(result);
    // This energy dialog shows its own result.
    else if (!gui.getLayer('lyDFRecruitEneger')) {
      this.draws.layerOpens.push(result);
      // An open result grid doesn't hold the queue, because drawing again replaces what it shows.
      if (!isRevealing()) this.showRecruit();
    }
    this.emit(SMCardEvent.DFRECRUIT_EXTRACT, result);
  }

  showRecruit(): void {
    const result = this.draws.layerOpens.shift();
    if (result) showDraw(result);
  }

  /** The result layer calls this when it is removed. */
  checkRecruit(): void {
    this.showRecruit();
  }
}

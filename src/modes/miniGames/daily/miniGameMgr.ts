import { EMgr, gnet, type Goods, gutil_char, gxls, IManager, type PendingRequest, showReward } from '@/game';
import { clone, mixins } from '@/core/data/objects';
import { dataOf } from '@/core/events/replyEvents';
import type { ExternalData } from '@/activities/external/externalData';
import { sequenceLayerMgr } from '@/shell/popUps/sequenceLayerMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { AccountEvent } from '@/startup/account/accountEvents';
import { GAME_FIELDS, playsPerDay } from './dailyRules';
import { MiniGameEvent, MiniGameProto } from './miniGameProto';
import { type DailyGameRecords, ENewMiniGameType, type SskjRecord } from './miniGameTypes';

declare module '@/core/registry' {
  interface Managers {
    miniGame: MiniGameManager;
  }
}

type Request<Name extends keyof typeof MiniGameProto> = PendingRequest<(typeof MiniGameProto)[Name]>;

const { DIAOYU, FANPAI, DATI } = ENewMiniGameType;
const DOT = 'lyXLMain_lyMiniGameMain';

/** Keeps the three daily games. The server decides all that happens in them. */
export class MiniGameManager extends IManager {
  private sskj: SskjRecord = {};

  constructor() {
    super(EMgr.MINI_GAME);
    this.onLoginData((_isNew, { external }) => this.setData(external));
    this.onPush('external', this.notify);
    this.follow(MiniGameProto, { SELECT_QUESTION_OPT: showReward }, { START_FANPAI: dataOf, START_FISH: dataOf });
    // After a reconnection the screens may show what was before it.
    this.on(AccountEvent.LOGIN, () => this.emit(MiniGameEvent.MINIGAME_NOTIFY_SSKJ));
  }

  setData({ sskj = {} }: Partial<ExternalData> = {}): void {
    this.sskj = sskj;
  }

  notify(_route: string, { sskj }: Partial<ExternalData>): void {
    if (!sskj) return;
    mixins(sskj, this.sskj);
    this.emit(MiniGameEvent.MINIGAME_NOTIFY_SSKJ);
    redPointMgr.refresh(DOT);
  }

  getGameDataByType<T extends ENewMiniGameType>(type: T): DailyGameRecords[T] | undefined {
    return clone(this.sskj[GAME_FIELDS[type]] as DailyGameRecords[T] | undefined);
  }

  /** How often a game may be played each day. */
  getTotalTimesByGameType(type: ENewMiniGameType): number {
    return playsPerDay(type);
  }

  getFPRewardShow(): Goods[] {
    return gxls.getter.getGlobalParamById('gameTurnCardReward') ?? [];
  }

  getRemainingTimes(type: ENewMiniGameType): number {
    return Math.max(0, this.getTotalTimesByGameType(type) - (this.sskj[GAME_FIELDS[type]]?.count ?? 0));
  }

  /** Whether a game that was begun, today or earlier, waits for its end. */
  isRunning(type: ENewMiniGameType): boolean {
    const { fish, fanPai, question } = this.sskj;
    if (type === FANPAI) return !!fanPai?.total;
    return !!(type === DATI ? question?.questions : fish?.riZhiIds)?.length;
  }

  isFishRedPoint = (): boolean => this.getRemainingTimes(DIAOYU) > 0;
  isFanPaiRedPoint = (): boolean => this.getRemainingTimes(FANPAI) > 0;
  isQuestionRedPoint = (): boolean => this.getRemainingTimes(DATI) > 0;
  isMiniGameRedPoint = (): boolean => this.isFishRedPoint() || this.isQuestionRedPoint() || this.isFanPaiRedPoint();

  startFanPai(): Request<'START_FANPAI'> {
    return gnet.request(MiniGameProto.START_FANPAI, {});
  }

  doFanPai(idx: number, cur: number, flag: boolean): Request<'DO_FANPAI_EVENT'> {
    return gnet.request(MiniGameProto.DO_FANPAI_EVENT, { idx, cur, flag });
  }

  startFish(): Request<'START_FISH'> {
    return gnet.request(MiniGameProto.START_FISH, {});
  }

  getFishReward(id: number): Request<'GET_FISH_REWARD'> {
    return gnet.request(MiniGameProto.GET_FISH_REWARD, { id });
  }

  startQuestion(): Request<'START_QUESTION'> {
    return gnet.request(MiniGameProto.START_QUESTION, {});
  }

  selectQuestionOpt(btnId: number): Request<'SELECT_QUESTION_OPT'> {
    return gnet.request(MiniGameProto.SELECT_QUESTION_OPT, { btnId });
  }

  /** Tells that a new day has begun. The games close when the player has read it. */
  showDailyRefresh(): void {
    const cb = () => this.emit(MiniGameEvent.MINIGAME_CLOSE_LAYER);
    const textKey = 'LYMINIGAME_5';
    sequenceLayerMgr.announceAlert({ content: gutil_char(textKey), enableClose: false, ok: { cb } }, textKey);
  }
}

export const miniMgr = new MiniGameManager();

addRedPointRules({ [DOT]: () => miniMgr.isMiniGameRedPoint() });

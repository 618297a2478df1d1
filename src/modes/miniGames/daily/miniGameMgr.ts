import { EMgr, gnet, type Goods, gui, gutil_char, gxls, IManager, type PendingRequest } from '@/game';
import { clone, mixins } from '@/core/data/objects';
import type { ExternalData } from '@/activities/external/externalData';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { LinkTableEvent } from '@/shell/openings/openingEvents';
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
const FIELDS = { [DIAOYU]: 'fish', [FANPAI]: 'fanPai', [DATI]: 'question' } as const;
const PLAYS = { [DIAOYU]: 'gameFishTime', [FANPAI]: 'gameTurnCardTime', [DATI]: 'gameAnswerTime' } as const;

/** Keeps the three daily games. The server decides all that happens in them. */
export class MiniGameManager extends IManager {
  private sskj: SskjRecord = {};

  constructor() {
    super(EMgr.MINI_GAME);
    const [Route, Event] = [MiniGameProto, MiniGameEvent];
    this.onSuccess(Route.START_FANPAI, ({ data }) => {
      this.sskj.fanPai = data.fanPai;
      this.emit(Event.START_FANPAI, data);
    });
    // The push that came with this reply has changed the record already.
    this.onSuccess(Route.DO_FANPAI_EVENT, (reply) => this.emit(Event.DO_FANPAI_EVENT, reply));
    this.onSuccess(Route.START_FISH, ({ data }) => {
      this.sskj.fish = data.fish;
      this.emit(Event.START_FISH, data);
    });
    this.onproto(Route.GET_FISH_REWARD, ({ rc }) => void (rc && this.emit(Event.MINIGAME_FISH_BACK)));
    this.onSuccess(Route.GET_FISH_REWARD, (reply) => {
      this.sskj.fish = reply.data.fish;
      this.emit(Event.GET_FISH_REWARD, reply);
    });
    this.onSuccess(Route.START_QUESTION, (reply) => {
      this.sskj.question = reply.data.question;
      this.emit(Event.START_QUESTION, reply);
    });
    this.onSuccess(Route.SELECT_QUESTION_OPT, (reply) => {
      this.sskj.question = reply.data.question;
      this.emit(Event.SELECT_QUESTION_OPT, reply);
    });
    this.on(LinkTableEvent.TRIGGER, () => redPointMgr.refresh(DOT));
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
    return clone(this.sskj[FIELDS[type]] as DailyGameRecords[T] | undefined);
  }

  /** How often a game may be played each day. */
  getTotalTimesByGameType(type: ENewMiniGameType): number {
    return gxls.getter.getGlobalParamById(PLAYS[type]) ?? 0;
  }

  getFPRewardShow(): Goods[] {
    return gxls.getter.getGlobalParamById('gameTurnCardReward') ?? [];
  }

  getRemainingTimes(type: ENewMiniGameType): number {
    return Math.max(0, this.getTotalTimesByGameType(type) - (this.sskj[FIELDS[type]]?.count ?? 0));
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
    gui.alert({ content: gutil_char('LYMINIGAME_5'), enableClose: false, ok: { text: gutil_char('OK'), cb } });
  }
}

export const miniMgr = new MiniGameManager();

addRedPointRules({ [DOT]: () => miniMgr.isMiniGameRedPoint() });

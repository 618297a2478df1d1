import { EMgr, gd, gnet, gui, IManager, showRewardsByLY } from '@/game';
import { ERankingType } from '@/core/constants/rankings';
import { assign, mixins } from '@/core/data/objects';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { LinkTableEvent } from '@/shell/openings/openingEvents';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import type { RankBlock } from '@/social/ranking/rankData';
import type { JzjxRecord } from '../arenaTypes';
import { EJZJXOpenState, JzjxProto } from './jzjxProto';
import { challengesLeft } from './jzjxRules';

declare module '@/core/registry' {
  interface Managers {
    jzjx: JzjxManager;
  }
}

const LINK = 1086;
const LADDER = 'lyLLMain_lyYYZCMain_lyJZJXMain';
export const JzjxDot = { FREE: `${LADDER}_free`, LIKES: `${LADDER}_dianzan` } as const;

/** The ladder of places. The arena's manager hands it its record. */
export class JzjxManager extends IManager {
  data: JzjxRecord = {};
  /** The top of the ranking as it first arrived; without it there is nobody to like. */
  rank: RankBlock | undefined;

  constructor() {
    super(EMgr.JZJX);
    this.follow(JzjxProto, {
      GETINFO: ({ data: { startTs, endTs } }) => void assign(this.data, { startTs, endTs }),
      BUYCHALLENGETIME: () => gui.tidTip('sameless_98'),
      SWEEP: ({ data }) => showRewardsByLY(data.rewards),
    });
    this.on(SJRankingEvent.GET_RANKING, ({ body, data }) => {
      if (!body.start) this.rank ??= data.data?.find(({ type }) => type === ERankingType.JZJX);
    });
    this.on(SJRankingEvent.GIVE_LIKE_RANKING, ({ body }) => {
      if (body.type === ERankingType.JZJX) redPointMgr.refresh(JzjxDot.LIKES);
    });
    this.on(LinkTableEvent.TRIGGER, (links) => void (links.includes(LINK) && this.requestTop()));
  }

  setData(record: JzjxRecord | null | undefined, isNew: boolean): void {
    // A push may have been lost with the connection, and a player who doesn't see what he bought buys it again.
    if (!isNew) return this.notify(record ?? {});
    this.data = { ...record };
    this.rank = undefined;
    // A player who can't reach the ladder has nobody to like on it.
    if (uiLink.check('lyJZJXMain')) this.requestTop();
  }

  private requestTop(): void {
    sjRankingMgr.getRankingData([ERankingType.JZJX], 0, 2);
  }

  notify(record: JzjxRecord): void {
    mixins(record, this.data);
    redPointMgr.refresh(JzjxDot.FREE);
  }

  get freeTimes(): number {
    return challengesLeft(this.data);
  }

  get state(): EJZJXOpenState {
    const { startTs = 0, endTs = 0 } = this.data;
    if (gd.sysTs < startTs) return EJZJXOpenState.WAIT;
    return gd.sysTs < endTs ? EJZJXOpenState.RUNNING : EJZJXOpenState.NONE;
  }

  get redFree(): boolean {
    return this.isReachable && this.freeTimes > 0;
  }

  get redDianzan(): boolean {
    return this.isReachable && !!this.rank?.ranking?.length && sjRankingMgr.hasLikesLeft(ERankingType.JZJX);
  }

  buyChallenges(num: number) {
    return gnet.request(JzjxProto.BUYCHALLENGETIME, { num });
  }

  private get isReachable(): boolean {
    return uiLink.check('lyJZJXMain') && this.state === EJZJXOpenState.RUNNING;
  }
}

export const jzjxgr = new JzjxManager();

addRedPointRules({ [JzjxDot.FREE]: () => jzjxgr.redFree, [JzjxDot.LIKES]: () => jzjxgr.redDianzan });

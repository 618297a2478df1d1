import { EMgr, gmgr, gxls } from '@/game';
import { userMgr } from '@/player/userMgr';
import { ipLinkInfo } from './ipLinkRecord';
import { tsrqTeam } from './ipLinkRules';

/** The boss that follows the guests. */
export class IPLinkTSRQ {
  static readonly instance = new IPLinkTSRQ();

  get info() {
    return ipLinkInfo().boss;
  }

  /** The day's fights, and those that are left. */
  get fights(): { used: number; limit: number; left: number } {
    const { bossLimit: limit = 0 } = gxls.getter.getLimitActivityParam();
    const used = this.info?.fightNum ?? 0;
    return { used, limit, left: Math.max(0, limit - used) };
  }

  /** As strong as the server's players were on average when this one logged in. */
  get monsterTeam() {
    return tsrqTeam(gmgr.get(EMgr.EXTERNAL).getWorldAvg().lv || userMgr.lv);
  }

  refreshIpLinkTSRQFightNum(): boolean {
    return !!this.info && this.fights.left > 0;
  }
}

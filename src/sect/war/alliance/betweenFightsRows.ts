// The tables behind what the sects do between the fights: donations, assistance, the quiz and the jade tree.
import type { Goods } from '@/config/tables';
import type { EPointKey } from '@/shell/points/pointKeys';
import type { EPrepareWarType } from './wmzbTypes';

/** Something that the members of a sect do together. Each of them claims the reward once. */
export interface WmzbTaskRow {
  id: number;
  point: EPointKey;
  para: number;
  txtDesc: number;
  reward: number;
  linkId: number;
}

declare module '@/config/tables' {
  interface Tables {
    wmzbTast: WmzbTaskRow;
  }
}

declare module '@/activities/tables/parameterAccessor' {
  interface YyzcParams {
    /** The quiz's tiers, each with its WMZB_REWARD row. */
    wmzbGuess?: [tier: number, reward: number][];
    /** The mails that pay the ranks of the fighters and of the sects. */
    wmzbMail?: [person: number, sect: number][];
    /** The kinds of donations. Each is also the id of the WMZB_REWARD row that it pays. */
    wmzbDonateReward?: EPrepareWarType[][];
    /** What a donation of each kind costs, how often a player may make it in a day, and how much the city grows. */
    wmzbDonateScore?: Goods[];
    wmzbDonateTime?: [lower: number, higher: number][];
    wmzbDonateExp?: [lower: number, higher: number][];
    /** What a bud of the tree costs on each floor. */
    wmzbJackpotConsume?: [floor: number, item: number, num: number][];
    /** The WMZB_REWARD row from which each bud draws. */
    wmzbJackpotReward?: number;
    /** The heart of each lower floor. */
    wmzbJackpotExtraReward?: [floor: number, reward: number][];
    /** The floor from which on every heart is the same, that heart, and what the first one holds besides. */
    wmzbJackpotLastReward?: [floor: number, heart: number, fruit: number][];
    /** The link to the shop of the war. */
    wmzbHelpTast?: number;
  }
}

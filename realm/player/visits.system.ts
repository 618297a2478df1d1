import { system } from '../server/system';

declare module '../server/system' {
  interface PlayerRecord {
    /** How many times the player has entered the game. */
    visits: number;
  }
}

/** Nobody tells the realm when a player goes, so each visit counts as one minute online. */
const VISIT = 60_000;

export default system({
  start: ({ rich }) => ({ visits: rich ? 1 : 0 }),
  login: ({ data }) => ({ userInfo: { ...data.userInfo, onlineMs: VISIT * data.visits++ } }),
});

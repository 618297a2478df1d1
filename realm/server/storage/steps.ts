import { dayOf, midnightHere } from '../days';

/** A change of what the records hold, which those that were saved earlier have to follow. */
export interface Step {
  /** The version of the saves to which it leads. */
  version: number;
  /** What has changed. */
  change: string;
  /** The records that it concerns, by the beginning of their names. */
  records: string;
  /**
   * Brings a record up to date. One that is so already stays as it is, and one of long ago may lack whole fields. Without
   * this function, the records are deleted.
   */
  upgrade?(record: object): void;
}

const PLAYERS = 'player-';

interface Tallies {
  tallies?: Record<string, { period: number; counts: Record<number, number> }>;
}

/**
 * The steps in the order in which they are taken; README.md in `realm/` says when to add one. They write out names and
 * numbers of their time, since the game's own may change.
 */
export const steps: readonly Step[] = [
  {
    version: 1,
    change: 'The clock notes the date of its first day, where it had a midnight, and the time zone.',
    records: 'clock',
    upgrade(clock: { firstDay?: string; firstDayTs?: number; timeZone?: string }) {
      clock.firstDay ??= dayOf(midnightHere(clock.firstDayTs!));
      // Nobody knows in which one the game was last played. So the phases that are running adopt that of the next start.
      clock.timeZone ??= '';
      delete clock.firstDayTs;
    },
  },
  {
    version: 2,
    change: 'The realm notes the port at which a browser last logged in. That was the usual one.',
    records: 'realm',
    upgrade(realm: { lastPort?: string }) {
      realm.lastPort ??= '7200';
    },
  },
  {
    version: 3,
    change: 'A battle holds what was agreed when it began. One without it is dropped, and can be fought again.',
    records: PLAYERS,
    upgrade(player: { battles?: { agreed?: object }[] }) {
      if (player.battles) player.battles = player.battles.filter(({ agreed }) => agreed);
    },
  },
  {
    version: 4,
    change: 'The card that a player chose in the race is a field, and no longer the id of a count.',
    records: PLAYERS,
    upgrade(player: Tallies & { raceCard?: number }) {
      const [chosen] = Object.keys(player.tallies?.['kfcb.card']?.counts ?? {});
      if (!chosen) return;
      player.raceCard ??= Number(chosen);
      delete player.tallies!['kfcb.card'];
    },
  },
  {
    version: 5,
    change: 'The prize for a guess in the alliance war is counted with all others.',
    records: PLAYERS,
    upgrade(player: Tallies & { warSide?: { round: number; isGuessPaid: boolean } }) {
      const { warSide } = player;
      if (warSide?.isGuessPaid) (player.tallies ??= {})['wmzb.guess'] = { period: warSide.round, counts: { 1: 1 } };
    },
  },
  {
    version: 6,
    change: 'The floors of Mount Buzhou from 145 on are harder. Who had climbed beyond gets a lead of half the way.',
    records: PLAYERS,
    upgrade({ buZhouShan: climb }: { buZhouShan?: { maxFloor: number; lead?: number } }) {
      if (climb) climb.lead ??= 12 * Math.max(0, Math.round((climb.maxFloor - 145) / 24));
    },
  },
  {
    version: 7,
    change: 'The outcome of a sect war names its week.',
    records: 'warBand-',
    upgrade({ weekTs, outcome }: { weekTs: number; outcome?: { weekTs?: number } }) {
      if (outcome) outcome.weekTs ??= weekTs;
    },
  },
  {
    version: 8,
    change: 'The mines of a week at which nobody has looked do not exist.',
    records: 'mines',
    upgrade(mines: Record<string, { slots: object; scores: object }>) {
      for (const [group, { slots, scores }] of Object.entries(mines))
        if (!Object.keys(slots).length && !Object.keys(scores).length) delete mines[group];
    },
  },
  {
    version: 9,
    change: 'The hunters of the boss event are numbered by their server alone.',
    records: 'bossHunters',
    upgrade(hunters: Record<string, { id: number }>) {
      for (const [sid, group] of Object.entries(hunters)) group.id = Number(sid);
    },
  },
  {
    version: 10,
    change: 'The answers to a player’s latest requests are kept in records with another name and form.',
    records: 'answers-',
  },
];

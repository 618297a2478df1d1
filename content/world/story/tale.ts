import type { Goods } from '@/config/tables';

/** A name with one line: what a person says, or what a thing or place is like. */
export type Named = readonly [name: string, line: string];
/** Like `Named`, with the name of a figure or silhouette. */
export type Drawn = readonly [name: string, look: string, line: string];
/** A monster that looks and fights like this card. */
export type Foe = readonly [name: string, card: number, line: string];

/** One area of a world. Its five main tasks follow the order of the fields. */
export interface Chapter {
  /** The player level that it asks for, and the level of its monsters. */
  level: number;
  /** The level of a boss who asks for more than the other monsters. */
  bossLevel?: number;
  /** Sends the player on the way. */
  guide: Drawn;
  /** Two of these have to be found. */
  clue: Drawn;
  foe: Foe;
  /** Its lamp has to be lit. */
  hall: Named;
  /** Defeating it opens the next area. */
  boss: Foe;
}

/** The pictures of a world's three entries in the journal. */
export type Sights = Record<'pedlar' | 'spring' | 'encounter', string>;

/** The people, places and monsters of one world. `define.ts` derives all rows from it. */
export interface Tale {
  worldId: number;
  /** Introduces the world on the radar. */
  desc: string;
  chapters: [Chapter, Chapter, Chapter, Chapter];
  places: Record<'city' | 'field' | 'mine' | 'spring' | 'tower' | 'cave', Named>;
  /** Gives the world's side tasks: a hand-in, and then a battle against `rival`. */
  friend: { who: Drawn; wants: Goods; rival: Foe };
  /** The last line is what they say behind the counter. */
  pedlar: [...Drawn, offer: string];
  sights: Sights;
  /** A meeting in the last area, with the labels of a generous and a plain answer. */
  encounter: { who: Drawn; answers: [generous: string, plain: string] };
}

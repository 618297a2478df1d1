/** Pictures that rows ask for by the name of a silhouette. */
import { crests, drawnItems } from './atlases/frames.art';
import { heads } from './atlases/people.art';
import {
  buffPicture,
  cardHalf,
  cardHead,
  crest,
  heroPicture,
  itemPicture,
  parseEmblem,
  roundHead,
  signPicture,
  skillPicture,
  type Emblem,
} from './draw/emblems';
import { atlas, type Drawing, type Source, type World } from './source';

/**
 * Turns picture names into atlas sources: names that configuration rows hold, and names that
 * client code mentions. A rule ties one atlas to the columns to search and to the function that
 * draws a parsed name. The default export draws the mentioned signs itself, then hands each rule
 * to `framesOf`, which reads the tables and warns of names it can't parse.
 */
interface Rule {
  atlas: string;
  draw: (emblem: Emblem) => Drawing;
  /** "table.column"; a column may hold one name or a list. */
  columns: string[];
  /** Frames of the atlas that are drawn by hand and may be named as well. */
  drawn?: Record<string, Drawing>;
  /**
   * When left out, `atlas` receives undefined and its default of 1.5 applies.
   */
  scale?: number;
}

const rules: Rule[] = [
  {
    atlas: 'items',
    draw: itemPicture,
    columns: ['globalItem.icon', 'compassTalent.icon', 'eventCollect.icon'],
    drawn: drawnItems,
  },
  {
    atlas: 'skill',
    draw: skillPicture,
    columns: ['txtSkill.icon', 'cardBase.skillsIcon', 'neiDanSuit.icon', 'globalBuff.icon'],
  },
  { atlas: 'xianShu', draw: heroPicture, columns: ['xianShu.icon'], scale: 1 },
  { atlas: 'buff', draw: buffPicture, columns: ['buffBase.icon', 'txtBuff.icon'] },
  { atlas: 'littleCards', draw: cardHead, columns: ['cardBase.cardHead'] },
  { atlas: 'halfCards', draw: cardHalf, columns: ['cardBase.cardHalf'], scale: 1.25 },
  { atlas: 'tidemarkCard', draw: cardHalf, columns: ['tidemarkCard.icon'] },
  { atlas: 'eventIcon', draw: itemPicture, columns: ['dyzsEvent.icon', 'eventBase.icon'] },
  { atlas: 'dailyActivities', draw: itemPicture, columns: ['activeShow.bg'] },
  { atlas: 'functions', draw: itemPicture, columns: ['functionOpen.icon'] },
  {
    atlas: 'userIcon',
    draw: roundHead,
    columns: ['cardBase.cardHeadCircle', 'headIcon.icon', 'globalMonster.icon', 'yfykBase.icon'],
    drawn: heads,
  },
  { atlas: 'zongMen', draw: crest, columns: ['jieMengLogo.icon'], drawn: crests },
];

export default function picturesOfRows({ tables, mentions, warn }: World): Source[] {
  const signs = Object.fromEntries(
    mentions.flatMap((name) => {
      const emblem = parseEmblem(name);
      // A mention that doesn't parse is dropped without a warning, unlike a name in a row.
      return emblem ? [[`icon-${name}`, signPicture(emblem)]] : [];
    }),
  );
  return [atlas('ui', signs), ...rules.map((rule) => atlas(rule.atlas, framesOf(rule), rule.scale))];

  function framesOf({ columns, draw, drawn = {} }: Rule): Record<string, Drawing> {
    const frames: Record<string, Drawing> = {};
    for (const place of columns) {
      const [table, column] = place.split('.');
      // An absent table counts as empty.
      for (const [id, row] of Object.entries(tables[table] ?? {})) {
        // `flat` lets a single name and a list go the same way. A missing column gives one
        // undefined entry, which the type check below skips.
        for (const name of [row[column]].flat()) {
          // Rows may share a picture: the first use draws it and later ones pass. Hand-drawn names
          // must leave here too, before parsing, or they would be drawn again or warned about.
          if (typeof name !== 'string' || !name || frames[name] || drawn[name]) continue;
          const emblem = parseEmblem(name);
          if (emblem) frames[name] = draw(emblem);
          else warn(`${place} ${id}: no picture is called "${name}"; tools/art/find.ts lists the names`);
        }
      }
    }
    return frames;
  }
}

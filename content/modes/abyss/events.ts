/*
 * Lays out the events of every floor and derives from them the event rows, their rewards, texts,
 * leaders and enemy teams. Fights come from `monsters`, one list a floor, and finds from `others`,
 * repeated on each floor. Both are joined in `events`, and the tables are then mapped from these
 * lists. The tables meet through `shared(event)`, so a change to that id must reach all of them
 * together.
 */
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { SPIRITS } from '@/modes/abyss/explore/spirits';
import { ESymyEventType as Type } from '@/modes/trials/trialTypes';
import { steepened, strengthAt } from '../../monsters/teams';
import { range } from '../../numbers';
import { t, table } from '../../table';
import { cores, rewards, starSouls, stones } from '../trials/define';
import { eventId, GOLD_KEY, hearts, id, LAMP_OIL, SILVER_KEY } from './define';
import { monsters } from './monsters';
import { EVENT_GIFT } from './gift';

/** The first step of the monsters' road that a floor's enemies stand on, and how far each kind is ahead of it. */
const FIRST_STEP = 64;
const STEPS_A_FLOOR = 9;
/**
 * With 9 steps a floor, a medium monster of floor 1 (64 + 9 + 9 = 82) equals a primary one of
 * floor 2 (64 + 18 + 0).
 */
const ahead = { [Type.PRIMARY_MONSTER]: 0, [Type.MEDIUM_MONSTER]: 9, [Type.SENIOR_MONSTER]: 17 };

/**
 * The remainder wraps the number round the list, so any floor and place finds a spirit.
 */
const spirit = (number: number): Goods => [SPIRITS[number % SPIRITS.length]!, 1];

/**
 * Leaving out the offer and the chests lets the compiler demand spoils for every other type,
 * including one added later.
 */
type Kind = Exclude<Type, Type.LI_BAO | Type.SILVER_BOX | Type.GOLD_BOX>;

/** What a victory or a find pays. Chests and offers pay nothing by themselves. */
const spoils: Record<Kind, (floor: number, number: number) => Goods[]> = {
  [Type.PRIMARY_MONSTER]: (floor) => [hearts(3 + floor), stones(3000 + 1000 * floor)],
  [Type.MEDIUM_MONSTER]: (floor) => [hearts(6 + floor), stones(5000 + 1500 * floor), cores(60 + 20 * floor)],
  // Places 8 and 9 are both senior. The guardian at 9 gives a gold key where the other gives star
  // souls.
  [Type.SENIOR_MONSTER]: (floor, number) => [
    hearts(10 + 2 * floor),
    spirit(floor + number),
    ...(number === GUARDIAN ? ([[GOLD_KEY, 1]] as Goods[]) : [starSouls(1 + floor / 2)]),
  ],
  [Type.PLAYER]: (floor) => [hearts(8 + floor), spirit(floor + 3)],
  // The place decides the second prize: 11 is odd and gives a silver key, 12 is even and gives
  // lamp oil. Moving a find by one place swaps them.
  [Type.REWARD]: (floor, number) => [hearts(8 + 2 * floor), number % 2 ? [SILVER_KEY, 1] : [LAMP_OIL, 1]],
};
const score: Record<Type, number> = {
  [Type.PRIMARY_MONSTER]: 10,
  [Type.MEDIUM_MONSTER]: 18,
  [Type.SENIOR_MONSTER]: 35,
  [Type.PLAYER]: 25,
  [Type.REWARD]: 5,
  [Type.LI_BAO]: 5,
  [Type.SILVER_BOX]: 5,
  [Type.GOLD_BOX]: 5,
};
const weight: Record<Type, number> = {
  [Type.PRIMARY_MONSTER]: 10,
  [Type.MEDIUM_MONSTER]: 7,
  [Type.SENIOR_MONSTER]: 4,
  [Type.PLAYER]: 8,
  [Type.REWARD]: 5,
  [Type.LI_BAO]: 2,
  [Type.SILVER_BOX]: 6,
  [Type.GOLD_BOX]: 2,
};

/** The places of a floor's events. The last monster is the floor's guardian. */
const GUARDIAN = 9;
/**
 * Places 1 to 4 are primary, 5 to 7 medium, and the rest senior. It is meant for fights only,
 * since a find states its own type.
 */
const kindOf = (number: number): Type =>
  number <= 4 ? Type.PRIMARY_MONSTER : number <= 7 ? Type.MEDIUM_MONSTER : Type.SENIOR_MONSTER;

/** The other events, each with its place on every floor. Both finds of a floor are its own. */
const others: { number: number; type: Type; name: string; desc: string }[] = [
  { number: 10,
    type: Type.PLAYER,
    name: t('狭路修士', 'A rival on the rope'),
    desc: t('别队的修士也到了此处，路只够一人过。', 'Somebody from another team stands here. The path is wide enough for one.'),
  },
  { number: 11, type: Type.REWARD, name: t('遗落行囊', 'A pack left behind'), desc: t('不知是谁走得匆忙，行囊还系着绳结。', 'Whoever left it was in a hurry. The knots still hold.') },
  { number: 12, type: Type.REWARD, name: t('将熄的灯', 'A dying lamp'), desc: t('灯旁无人，油却还有半盏。', 'Nobody sits beside it, but there is oil left.') },
  { number: 13, type: Type.LI_BAO, name: t('渊市行商', 'Trader of the deep'), desc: t('他只在有灯光的地方停留片刻。', 'He stays only as long as there is light.') },
  { number: 14, type: Type.SILVER_BOX, name: t('沉银匣', 'Silver chest'), desc: t('匣上银锁未锈，需一把沉银钥。', 'The lock has not rusted. It takes a silver key.') },
  { number: 15, type: Type.GOLD_BOX, name: t('沉金匣', 'Gold chest'), desc: t('匣身微热，似有光自缝中透出，需一把沉金钥。', 'It is warm, and light leaks from the seam. It takes a gold key.') },
]; // prettier-ignore

const rules = {
  [Type.PRIMARY_MONSTER]: t('败而不退，其伤不愈', 'Its wounds don’t heal'),
  [Type.MEDIUM_MONSTER]: t('久战必疲，可邀队友相助', 'Too much for one? Ask your team'),
  [Type.SENIOR_MONSTER]: t('身怀魔灵，击败即得', 'It carries a spirit'),
};
const guardianRule = t('击败足够次数，可直入下层', 'Beat it often enough, and the way down is open');

/** An event's id is 100 × floor and its place. Its texts, team, leader and reward share another id. */
const shared = (event: number) => id(10_000 + event);

/**
 * The order in `monsters` sets everything: the third leader of the second list becomes event 203,
 * and the ninth of each list the guardian.
 */
const fights = monsters.flatMap((leaders, index) =>
  leaders.map((leader, place) => {
    const [floor, number] = [index + 1, place + 1];
    return { ...leader, floor, number, event: eventId(floor, number), type: kindOf(number) as keyof typeof ahead };
  }),
);
/**
 * The floors are counted from `monsters`, so a new list of leaders brings its finds along.
 */
const finds = range(1, monsters.length).flatMap((floor) =>
  others.map((find) => ({ ...find, floor, event: eventId(floor, find.number) })),
); // prettier-ignore
const events = [...fights, ...finds];

/**
 * The keys of `spoils` decide, and the type guard lets `spoils[type]` be read without a cast.
 */
const paysAtOnce = (type: Type): type is Kind => type in spoils;
/**
 * A fight names its team, an offer names the gift, and other events leave the column out.
 */
const contentOf = (type: Type, event: number): { eventContent?: [number[]] } => {
  if (type in ahead) return { eventContent: [[shared(event)]] };
  return type === Type.LI_BAO ? { eventContent: [[EVENT_GIFT]] } : {};
};

/**
 * The score grows by a fifth of its base for each floor after the first, where the factor is 5/5.
 * A guardian on floor 3 gives 35 × 7 / 5 = 49, and 10 more, so 59. Its weight is 3 instead of a
 * senior monster's 4.
 */
export default table(
  EXlsName.SYMY_EVENT,
  events.map(({ event, floor, number, type }) => ({
    id: event,
    floor,
    eventType: type,
    txtDesc: shared(event),
    sort: number,
    weight: number === GUARDIAN ? 3 : weight[type],
    score: Math.round((score[type] * (4 + floor)) / 5) + (number === GUARDIAN ? 10 : 0),
    ...contentOf(type, event),
    ...(paysAtOnce(type) && { eventReward: [shared(event)] }),
  })),
  { txtDesc: EXlsName.TXT_DESC, eventReward: EXlsName.GLOBAL_REWARD, floor: EXlsName.SYMY_MAP },
);

/**
 * The condition must match the one for `eventReward` above, or an event would name a reward that
 * has no row.
 */
export const prizes = rewards(
  events.flatMap(({ event, floor, number, type }) =>
    paysAtOnce(type) ? [[shared(event), spoils[type](floor, number)] as const] : [],
  ),
);

/**
 * Only fights have a rule. The guardian's replaces that of its type.
 */
export const texts = table(EXlsName.TXT_DESC, [
  ...fights.map(({ event, number, type, name, desc }) => ({
    id: shared(event),
    name,
    desc,
    rule: number === GUARDIAN ? guardianRule : rules[type],
  })),
  ...finds.map(({ event, name, desc }) => ({ id: shared(event), name, desc })),
]);

// --- The enemies

/** A leader has more health than its kind, a guardian most of all. */
const healthOf = (type: Type, number: number) => (number === GUARDIAN ? 30_000 : 10_000 + 5000 * (type - 1));

export const leaders = table(
  EXlsName.GLOBAL_MONSTER,
  fights.map(({ event, card, type, number }) => ({
    id: shared(event), card, txtmonster: shared(event),
    attr: [[1, 10_500], [2, healthOf(type, number)]] as [number, number][],
  })),
  { card: EXlsName.CARD_BASE, txtmonster: EXlsName.TXT_MONSTER },
); // prettier-ignore

export const names = table(
  EXlsName.TXT_MONSTER,
  fights.map(({ event, name }) => ({ id: shared(event), name })),
);

/** The common monsters that stand beside a leader. Neighbouring events have others. */
const escort = (event: number, place: number) => 1001 + ((7 * event + 5 * place) % 18);

/**
 * The leader takes the second place, between two escorts, and is also the boss. Event 101 gets
 * 1001 + 707 % 18 = 1006 on its left and 1011 on its right. Steps of 5 in a cycle of 18 keep the
 * escorts of one team distinct.
 */
export const teams = table(
  EXlsName.MONSTER_TEAM,
  fights.map(({ event, floor, number, type }) => {
    // The guardian of floor 2 stands at 64 + 18 + 17 + 3 = 102.
    const step = FIRST_STEP + STEPS_A_FLOOR * floor + ahead[type] + (number === GUARDIAN ? 3 : 0);
    const [left, right, ...behind] = range(0, 5).map((place) => escort(event, place));
    return {
      id: shared(event),
      ...strengthAt(steepened(step)),
      bossId: shared(event),
      ...(type === Type.SENIOR_MONSTER && { isBoss: 1 as const }),
      cards: [left!, shared(event), right!, ...behind],
    };
  }),
  { cards: EXlsName.GLOBAL_MONSTER, bossId: EXlsName.GLOBAL_MONSTER },
);

/*
 * Derives the side content of one world from its tale: chests, daily monsters, the friend's two
 * tasks, the pedlar, a herb patch, an encounter, exploration tasks and the handbook. sideRoadsOf
 * runs finds for each area and the other builders once, and joins their rows. The builders do not
 * pass ids to each other; each computes them again from world, area and slot. An event that moves
 * to another slot therefore has to move in the exploration goals and in the handbook as well.
 */
import { EXlsName } from '@/config/xlsName';
import { EShopRefreshType, EShopType } from '@/items/shop/shopTypes';
import { EGlobalTaskFinishMode, EGlobalTaskType, ETaskType } from '@/social/tasks/taskTypes';
import { EEventCondition, EWorldEventBaseType, EWorldNpcType } from '@/world/worldTypes';
import { goods, shop } from '../../items/shops/define';
import { range } from '../../numbers';
import { chests, explorations, taskLine } from '../../social/tasks/define';
import {
  breathPills,
  cores,
  greenCaskets,
  herbs,
  iron,
  jade,
  lamps,
  lanterns,
  rootPills,
  sandalCaskets,
  stones,
  thresholdStones,
} from '../../social/tasks/goods';
import { phrase, t, table } from '../../table';
import { figure, token } from '../maps/models';
import { spots, worlds } from '../maps/sites';
import { battleTask, chapterNumber, hallId } from './chapters';
import { foeTeam } from './foes';
import { landmarkId } from './landmarks';
import { event, figureOfCard, npc, visitor, worldRowId } from './placing';
import type { Foe, Tale } from './tale';

const { RANDOM, INTERACT, EXPLORE } = EWorldEventBaseType;
const { RESOURCE, FIGHT } = EEventCondition;
/**
 * Areas count from 1, so lists with one entry per area are read at area - 1.
 */
const AREAS = range(1, 4);
/** The slots of an area's ids. The main line has 0 to 5. */
const [CHEST, PROWLER, GUEST, GUEST_EXTRA] = [10, 11, 12, 13];
/**
 * Shared by the lucky bag and the generous answer of the encounter, the two answers here that cost
 * spirit stones.
 */
const LACKING = t('仙石不足', 'You don’t have enough spirit stones');

/** The monsters that return every day, one for each area. */
const PROWLERS: Foe[] = [
  [t('游魂', 'Stray soul'), 1401, t('它忘了自己要去哪，便决定拦住所有知道的人。', 'It has forgotten where it was going, and stops everybody who has not.')],
  [t('山魈', 'Hill imp'), 2301, t('它怀里抱着一袋东西，显然不是它的。', 'It is hugging a sack that clearly belongs to somebody else.')],
  [t('狐妖', 'Fox spirit'), 3101, t('它变成了一块路碑，可尾巴还露在外面。', 'It has turned itself into a milestone, but the tail is showing.')],
  [t('虎妖', 'Tiger spirit'), 6201, t('它每天都说，这是最后一次打劫。', 'Every day it swears that this is its last robbery.')],
]; // prettier-ignore

/** The first of a world's two side tasks. */
export const branchId = (worldId: number): number => 3001 + 100 * worldId;

/**
 * Has to name the same area and slot as the first id in pedlar. For world 2 the number before
 * idsOf is 20212.
 */
export const pedlarId = (worldId: number): number => worldRowId(worldId, 2, GUEST);

/** Every area has a chest and a monster that returns every day. */
function finds({ worldId, chapters }: Tale, area: number) {
  // Scales the rewards: at 5 the chest gives 7500 stones, and the daily fight 200 cores and 2500
  // stones.
  const number = chapterNumber(worldId, area);
  // Each id serves an NPC, its position and its event; the prowler's also serves its team, which
  // needPara names. In world 2, area 3 the numbers before idsOf are 20310 and 20311.
  const [chestId, prowlerId] = [CHEST, PROWLER].map((slot) => worldRowId(worldId, area, slot));
  const chest = { name: t('遗落的宝箱', 'Lost chest'), desc: t('锁早就锈断了。', 'The lock rusted through long ago.') };
  // An area has the same monster in all worlds. Only its level follows the tale's chapter.
  const prowler = PROWLERS[area - 1]!;
  const [name, card, desc] = prowler;
  // Spots 4 and 5 belong to the chest and the prowler; spot 6 is left to the guest that another
  // builder places in this area. Only the prowler's event is marked as daily.
  return [
    npc({ id: chestId, type: EWorldNpcType.EVENT, model: token('locked-chest'), ...chest }, spots(worldId, area)[4]!),
    event({ id: chestId, type: EXPLORE, quality: 3, position: chestId, ...chest }, [
      { label: t('开启', 'Opening'), goods: [stones(1500 * number), herbs(2), iron(2)] },
    ]),
    visitor(prowlerId, name, figure(figureOfCard(card)), desc, spots(worldId, area)[5]!),
    foeTeam(prowlerId, prowler, { worldId, level: chapters[area - 1]!.level }),
    event({ id: prowlerId, type: INTERACT, quality: 2, position: prowlerId, daily: 1, name, desc }, [
      {
        label: t('应战', 'Fight'),
        needType: FIGHT,
        needPara: prowlerId,
        goods: [cores(40 * number), stones(500 * number)],
      },
    ]),
  ].flat();
}

/**
 * The tasks have consecutive ids, 3101 and 3102 in world 1: first the hand-in of the wanted goods,
 * then the battle. The MAP_AREA row names only the first of them as the start of the branch.
 */
function friend({ worldId, chapters, friend: { who, wants, rival } }: Tale) {
  const [id, rivalId] = [GUEST, GUEST_EXTRA].map((slot) => worldRowId(worldId, 1, slot));
  // Friend and rival stand on the same spot, but each has a position row under its own id.
  const at = spots(worldId, 1)[6]!;
  const goal = phrase(t('把%s要的东西带来', 'Bring what %s needs'), who[0]);
  const type = EGlobalTaskType.BRANCH;
  // The rival stands in area 1 but has the level of the second chapter, because the branch hangs
  // on the task before area 2.
  return [
    visitor(id, who[0], figure(who[1]), who[2], at),
    visitor(rivalId, rival[0], figure(figureOfCard(rival[1])), rival[2], at),
    foeTeam(rivalId, rival, { worldId, level: chapters[1].level }),
    taskLine([
      {
        id: branchId(worldId),
        type,
        mode: EGlobalTaskFinishMode.ITEMS,
        para: [wants],
        npcId: id,
        npcPos: id,
        cardModel: who[1],
        goods: [jade(30), stones(5000 * worldId)],
        text: { name: who[0], desc: who[2], source: goal, source2: goal },
      },
      { id: branchId(worldId) + 1, type, ...battleTask(rivalId, rival), goods: [lanterns(2), sandalCaskets(1)] },
    ]),
  ].flat();
}

/** The greeting has no answer, so it never ends and keeps the pedlar on the map. */
function pedlar({ worldId, pedlar: [name, look, desc, offer] }: Tale) {
  // The greeting has the NPC's own id and the lucky bag the extra one. The bag has to name its
  // NPC, since event would otherwise take the bag's id for it.
  const [id, tradeId] = [GUEST, GUEST_EXTRA].map((slot) => worldRowId(worldId, 2, slot));
  // Gives 801 for world 1. The CARD_NPC row, the shop and its goods have to agree on this id.
  const shopId = 800 + worldId;
  const trade = {
    name: t('今日福袋', 'Lucky bag'),
    desc: t(
      '每天只有一袋。里面是什么？说了就不叫福袋了。',
      'There is only one a day. What is in it? If I told you, it would just be a bag.',
    ),
  };
  // The bag costs 4000 stones in world 2, and its collect id is that of an entry in handbook. The
  // wares take their ids from area 9, beyond the map's areas 1 to 4, so they stay clear of the
  // rows there: before idsOf they are 10900 to 10905 in world 1.
  return [
    visitor(id, name, figure(look), desc, spots(worldId, 2)[6]!, offer),
    table(EXlsName.CARD_NPC, [{ id, model: look, cardSprite: look, shopId }]),
    event({ id, type: INTERACT, position: id, name: t('闲谈', 'Small talk'), desc }, []),
    event({ id: tradeId, npc: id, type: INTERACT, position: id, daily: 1, collect: tradeId, ...trade }, [
      {
        label: t('买下', 'Buy it'),
        needType: RESOURCE,
        needPara: [stones(2000 * worldId)],
        lacking: LACKING,
        goods: [greenCaskets(worldId), rootPills(2)],
      },
    ]),
    shop({ id: shopId, type: EShopType.NPC, linkId: 'lyNPCShop', refreshType: EShopRefreshType.DAY, moneyBarId: 1 }),
    goods(
      shopId,
      (number) => worldRowId(worldId, 9, number),
      [
        [0, herbs(5), stones(600)],
        [1, iron(5), stones(400)],
        [2, cores(100 * worldId), stones(1500 * worldId)],
        [3, rootPills(1), stones(600)],
        [4, thresholdStones(2 * worldId), stones(2000 * worldId)],
        [5, lanterns(1), jade(45)],
      ],
      { refreshType: EShopRefreshType.DAY, maxNum: 2 },
    ),
  ].flat();
}

/**
 * Yields 3 herbs in world 1 and 6 in world 2, once a day. One text serves both the NPC and its
 * event.
 */
function herbPatch({ worldId }: Tale) {
  const id = worldRowId(worldId, 3, GUEST);
  const text = { name: t('灵草丛', 'Herb patch'), desc: t('采了还会再长。', 'It grows back overnight.') };
  return [
    ...npc({ id, type: EWorldNpcType.EVENT, model: token('three-leaves'), ...text }, spots(worldId, 3)[6]!),
    ...event({ id, type: RANDOM, quality: 2, position: id, daily: 1, ...text }, [
      { label: t('采集', 'Picking'), goods: [herbs(3 * worldId)] },
    ]),
  ];
}

/**
 * The answers keep the order of the tale. The generous one comes first, costs 10000 stones in
 * world 1 and adds a lamp; the plain one is free, and both give two breath pills. Their buttons
 * get the event's id and that id plus 50, which no other slot can reach because slots end at 49.
 */
function encounter({
  worldId,
  encounter: {
    who: [name, look, desc],
    answers,
  },
}: Tale) {
  const id = worldRowId(worldId, 4, GUEST);
  return [
    ...visitor(id, name, figure(look), desc, spots(worldId, 4)[6]!),
    ...event({ id, type: INTERACT, quality: 5, position: id, collect: id, name, desc }, [
      {
        label: answers[0],
        needType: RESOURCE,
        needPara: [stones(10000 * worldId)],
        lacking: LACKING,
        goods: [lamps(1), breathPills(2)],
      },
      { label: answers[1], goods: [breathPills(2)] },
    ]),
  ];
}

/** Three exploration tasks an area, worth 100 in all, with a chest for each quarter. */
function exploration({ worldId, chapters, places, pedlar: [pedlarName], encounter: { who } }: Tale) {
  // One event for each area, in the order of the areas. The ids have to equal those of the
  // landmarks, of the pedlar's lucky bag and of the encounter, or the goal would wait for a
  // different event.
  const specials: [eventId: number, goal: string][] = [
    [landmarkId(worldId, 'array'), t('唤醒传送阵', 'Wake the transfer array')],
    [worldRowId(worldId, 2, GUEST_EXTRA), phrase(t('向%s买一只福袋', 'Buy a lucky bag from %s'), pedlarName)],
    [landmarkId(worldId, 'spring'), phrase(t('疏通%s', 'Clear the %s'), places.spring[0])],
    [worldRowId(worldId, 4, GUEST), phrase(t('邂逅%s', 'Meet: %s'), who[0])],
  ];
  const { POINT: PLACE, EVENT } = EGlobalTaskFinishMode;
  // An area adds 10 + 5 + 10 = 25 points, so four areas make 100. Changed explore values have to
  // keep that sum, because the last chest asks for 100. The same value is paid in jade.
  const rows = AREAS.flatMap((area) => {
    const { name } = worlds[worldId - 1]!.areas[area - 1]!;
    const [special, goal] = specials[area - 1]!;
    return [
      {
        slot: 0,
        mode: PLACE,
        position: hallId(worldId, area),
        explore: 10,
        desc: phrase(t('领取%s的谢礼', 'Accept the thanks of %s'), chapters[area - 1]!.hall[0]),
      },
      {
        slot: 1,
        mode: EVENT,
        events: worldRowId(worldId, area, CHEST),
        explore: 5,
        desc: t('找到遗落的宝箱', 'Find the lost chest'),
      },
      { slot: 2, mode: EVENT, events: special, explore: 10, desc: goal },
    ].map(({ slot, desc, ...row }) => ({
      ...row,
      id: worldRowId(worldId, area, slot),
      worldId,
      subType: area,
      goods: [jade(row.explore)],
      text: { name, desc },
    }));
  });
  // Ordered by threshold: the first prize needs 25 points, the last 100. The chests take ids from
  // area 0, as they belong to no single area, and their subType is the world, whereas the subType
  // of a task is its area.
  const prizes = [[stones(10000 * worldId)], [cores(500 * worldId)], [lanterns(5)], [lamps(2), jade(100)]];
  return [
    ...explorations(rows),
    ...chests(
      prizes.map((prize, index) => ({
        id: worldRowId(worldId, 0, index),
        type: ETaskType.EXPLORE,
        subType: worldId,
        activity: 25 * (index + 1),
        goods: prize,
      })),
    ),
  ];
}

/** The entries of the event handbook. Each has the id of the event that finds it, and the text of that event's NPC. */
function handbook({ worldId, sights }: Tale) {
  // Only the pedlar's entry has an id that differs from its text, because the bag is the second
  // event of that NPC. The jade follows the quality: 20, 30 and 50.
  const [spring, guest] = [landmarkId(worldId, 'spring'), worldRowId(worldId, 4, GUEST)];
  return table(
    EXlsName.EVENT_COLLECT,
    [
      {
        id: worldRowId(worldId, 2, GUEST_EXTRA),
        txtDesc: worldRowId(worldId, 2, GUEST),
        icon: sights.pedlar,
        quality: 2,
      },
      { id: spring, txtDesc: spring, icon: sights.spring, quality: 3 },
      { id: guest, txtDesc: guest, icon: sights.encounter, quality: 5 },
    ].map((row) => ({ ...row, reward: [jade(10 * row.quality)] })),
    { txtDesc: EXlsName.TXT_DESC },
  );
}

/** A world's side content, apart from its main line. */
export const sideRoadsOf = (tale: Tale) => [
  ...AREAS.flatMap((area) => finds(tale, area)),
  ...[friend, pedlar, herbPatch, encounter, exploration].flatMap((rowsOf) => rowsOf(tale)),
  handbook(tale),
];

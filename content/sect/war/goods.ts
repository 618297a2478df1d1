// What the war is fought with and for: its items, their shop and the boxes on the map.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { rewards } from '../../modes/trials/define';
import {
  cores,
  greenCaskets,
  jade,
  lamps,
  lanterns,
  sandalCaskets,
  starSouls,
  stones,
  thresholdStones,
} from '../../social/tasks/goods';
import { t, table } from '../../table';

const id = idsOf('sectWar');
export const WAR_LINK = 8300;
/** Supplies for the fog, and the points that open boxes. */
export const SUPPLIES = 2057;
export const PROTECTION = 2058;
export const WAR_BAR = id(1000);
/** What the boxes on the map look like. They are opened where they stand, and never held. */
export const [BOX, SECT_BOX] = [id(1001), id(1002)];

const MERIT = 211;
const merit = (num: number): Goods => [MERIT, num];
const thing = { type: EBagType.OTHER, link: [WAR_LINK] };

export const things = items([
  {
    ...thing, id: 2050, icon: 'footprint.jade', quality: 3, name: t('觅迹香', "Tracker's incense"),
    desc: t('青烟贴地而行，会停在雾中各盟的山门前。', 'Its smoke creeps over the ground and stops at the gates of the sects that the fog hides.'),
  },
  {
    ...thing, id: 2051, icon: 'mirror-mirror.azure', quality: 3, name: t('照塔镜', 'Tower mirror'),
    desc: t('镜中没有你的脸，只有雾里的塔影。', 'It does not show your face. It shows the towers in the fog.'),
  },
  {
    ...thing, id: 2052, icon: 'oak-leaf.jade', quality: 3, name: t('一叶障目', 'Blinding leaf'),
    desc: t('护法以上方可动用。用于本盟山门，12小时内，外人看不清守军虚实。', 'For protectors and higher ranks. On your own gate it hides for twelve hours how many guard it.'),
  },
  {
    ...thing, id: 2053, icon: 'meat.ember', quality: 4, name: t('饲灵宴', "Guardian's feast"),
    desc: t('用于本盟山门，守阵灵兽恢复一成气血。', 'Use it on your own gate. The guardian regains a tenth of its health.'),
  },
  {
    ...thing, id: 2054, icon: 'broken-arrow.cinnabar', quality: 4, name: t('破阵箭', 'Gate breaker'),
    desc: t('射向他盟山门，灵兽失去半成气血；射向高塔，守军尽皆负伤。', 'Shot at the gate of another sect, it takes a twentieth of the guardian. Shot at a tower, it wounds all who hold it.'),
  },
  {
    ...thing, id: 2055, icon: 'thorny-vine.ember', quality: 4, name: t('荆棘环城', 'Ring of thorns'),
    desc: t('护法以上方可动用。山门四周荆棘疯长，12小时内，来犯者未战先伤。', 'For protectors and higher ranks. Thorns grow around your gate, and for twelve hours attackers bleed before they fight.'),
  },
  {
    ...thing, id: 2056, icon: 'turtle-shell.gold', quality: 5, name: t('玄甲天幕', 'Shell of heaven'),
    desc: t('无须动手。山门将破之际，它自会落下，护住众人两小时。', 'Just keep it. When your gate is about to fall, it comes down by itself and covers you for two hours.'),
  },
  {
    ...thing, type: 0, id: SUPPLIES, icon: 'torch.ember', quality: 3, name: t('探路火把', 'Torches'),
    desc: t('每日一束。点燃一支，驱散一片雾。', 'A bundle a day. Each of them drives the fog from one piece of land.'),
  },
  {
    ...thing, type: 0, id: PROTECTION, icon: 'shield-echoes.gold', quality: 4, name: t('护阵值', 'Protection'),
    desc: t('击溃敌军所得，可开启战场上的宝匣。', 'Won by routing enemy groups. It opens the boxes on the battlefield.'),
  },
  {
    id: BOX, type: EBagType.OTHER, icon: 'locked-chest.gold', quality: 4, name: t('荒野宝匣', 'Box in the wild'),
    desc: t('锁孔里透出一线光，不知是谁遗落在此。', 'Light shines through its keyhole. Nobody knows who left it here.'),
  },
  {
    id: SECT_BOX, type: EBagType.OTHER, icon: 'mimic-chest.ember', quality: 5, name: t('盟匣', "Sect's box"),
    desc: t('匣上刻着众人的名字，所得归于全盟。', 'It bears the names of many, and belongs to all of them.'),
  },
]); // prettier-ignore

export const bar = table(EXlsName.ITEM_MONITOR, [{ id: WAR_BAR, items: [SUPPLIES, PROTECTION], pos: [[0, 0]] }], {
  items: EXlsName.GLOBAL_ITEM,
});

/** The war's own bag sells them, so they are in no shop. The limits are for a week of war. */
export const offers = table(
  EXlsName.SHOP_ITEMS,
  (
    [
      [501001, 2050, 80, 5],
      [501002, 2051, 80, 5],
      [501003, 2052, 60, 7],
      [501004, 2053, 120, 7],
      [501005, 2054, 120, 7],
      [501006, 2055, 150, 5],
      [501007, 2056, 400, 1],
    ] as const
  ).map(([id, item, price, maxNum]) => ({
    id,
    shopId: 0,
    items: [[item, 1]],
    price: [merit(price)],
    maxNum,
  })),
  { items: EXlsName.GLOBAL_ITEM, price: EXlsName.GLOBAL_ITEM },
);

/** What a player finds in the boxes on the map, from the rim to the middle. */
const found: Goods[][] = [
  [stones(12_000), merit(20)],
  [cores(200), merit(25), jade(10)],
  [thresholdStones(12), merit(30), greenCaskets(1)],
  [lanterns(2), merit(40), jade(20), stones(20_000)],
  [sandalCaskets(1), merit(60), starSouls(2), jade(30)],
  [lamps(1), merit(80), starSouls(4), jade(50), cores(600)],
];
/** What the whole sect gets from its boxes. */
const shared: Goods[][] = [
  [merit(30), jade(15), [2052, 1]],
  [merit(50), jade(25), [2053, 1]],
  [merit(80), jade(40), [2054, 1]],
];
export const BOX_REWARDS = found.map((_, index) => id(1100 + index));
export const SECT_BOX_REWARDS = shared.map((_, index) => id(1110 + index));

export default rewards([
  ...found.map((goods, index): [number, Goods[]] => [BOX_REWARDS[index]!, goods]),
  ...shared.map((goods, index): [number, Goods[]] => [SECT_BOX_REWARDS[index]!, goods]),
]);

// The texts of gates and towers, and what makes their guards strong.
import { EAttrName as Attr } from '@/battle/sim/terms/attrName';
import { EXlsName } from '@/config/xlsName';
import { attributeId } from '../../cards/attributes';
import { idsOf } from '../../ids';
import { range } from '../../numbers';
import { addTo, t, table } from '../../table';

const id = idsOf('sectWar');
const [HELD, FREE, TOWER, WATCHTOWER] = [id(1400), id(1401), id(1402), id(1403)];
const GATES = range(301, 7);
const TOWERS = [601, 602];

export const texts = table(EXlsName.TXT_DESC, [
  { id: HELD, name: t('山门', 'Gate') },
  {
    id: FREE,
    name: t('空门', 'Free gate'),
    desc: t(
      '灯火已熄，野草及膝。搬进来，便是家。',
      'The lamps are out and the grass stands high. Move in, and it is home.',
    ),
  },
  {
    id: TOWER,
    name: t('烽火塔', 'Beacon tower'),
    desc: t('塔上望得远，故人人争它。', 'One sees far from up there, so everybody wants it.'),
  },
  {
    id: WATCHTOWER,
    name: t('镇渊塔', 'Tower of the deep'),
    desc: t('立于战场正中，昼夜不熄。', 'It stands in the very middle, and its light never goes out.'),
  },
]);

/** The most groups that still add to each other's strength. */
const GROUPS = range(1, 8);
const skillOf = (groups: number) => id(1410 + groups);
const bonusOf = (groups: number) => 300 * groups;
const buff = GROUPS.map((groups): [number, number] => [groups, skillOf(groups)]);

export default [
  addTo(EXlsName.JIE_MENG_WAR, [
    ...GATES.map((gate) => ({ id: gate, txtDesc: [[HELD, FREE]] as [[number, number]], buff })),
    ...TOWERS.map((tower, index) => ({ id: tower, txtDesc: [TOWER, WATCHTOWER][index], buff })),
  ]),
  table(
    EXlsName.TRICKS_SKILLS,
    GROUPS.map((groups) => ({
      id: skillOf(groups),
      txtSkill: skillOf(groups),
      extTarget: [Attr.ATTACK_PER, Attr.DEF_PER].map((key): [number, number] => [attributeId(key), bonusOf(groups)]),
    })),
  ),
  table(
    EXlsName.TXT_SKILL,
    GROUPS.map((groups) => ({
      id: skillOf(groups),
      name: t('众志成城', 'Strength in numbers'),
      _desc: t(
        `${groups}队同守，人人攻击与防御提高${bonusOf(groups) / 100}%`,
        `With ${groups === 1 ? 'one group' : `${groups} groups`}, everybody here has ${bonusOf(groups) / 100}% more attack and defence`,
      ),
    })),
  ),
];

/** The power that a group needs to hold a tower, by the server's day. */
const floors: [day: number, power: number][] = [[1, 20_000], [14, 60_000], [21, 90_000], [30, 130_000], [45, 180_000], [60, 240_000], [90, 320_000]]; // prettier-ignore
const floorOn = (day: number) => floors.findLast(([from]) => from <= day)![1];

export const limits = table(
  EXlsName.JIE_MENG_WAR_LIMIT,
  range(1, 90).map((day) => ({ id: day, fightLimit: floorOn(day) })),
);

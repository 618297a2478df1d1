/*
 * Fills the tables for the weighted events of a run through the flood, and for the blessings that
 * some of them grant. An event keeps its name and text beside its rules here, and the export moves
 * them to the description table under the id made from the event's own. Each blessing needs an
 * event, a trick row and a passive skill, so all three are made from one list and joined by the
 * blessing's id.
 */
import type { BattleAttr } from '@/battle/sim/terms/attrName';
import { EEffectType, ETargetType, ETriggerType } from '@/battle/sim/terms/effectTerms';
import { EXlsName } from '@/config/xlsName';
import { type DyzsEventRow, EDyzsEventType as Type } from '@/modes/dyzs/dyzsTypes';
import { skills } from '../../battle/define';
import { attributeId } from '../../cards/attributes';
import { t, table } from '../../table';
import { cores, jade, starSouls, stones, thresholdStones } from '../trials/define';
import { HERB, id, POISON, TOKEN } from './supplies';

/** None raises health, because the cards carry their hit points from battle to battle. */
const blessings = ([
  [1, 'attackPer', 200, 'relic-blade', t('开山', 'Might')],
  [2, 'defPer', 300, 'layered-armor', t('固堤', 'Bulwark')],
  [3, 'criticalPer', 150, 'bullseye', t('破浪', 'Keen eye')],
] satisfies [number, BattleAttr, number, string, string][]).map(([number, key, value, icon, name]) => ({ number, id: id(number), key, value, icon, name })); // prettier-ignore

type Event = Omit<DyzsEventRow, 'txtDesc'> & { name: string; desc?: string };

/**
 * The blessings follow the nine written events as ids 10 to 12, and their `para` holds the id of
 * the skill. All weights add up to 53, so the hoard with 14 has a little over a quarter of the
 * total. A new event with id 10 would collide with the first blessing.
 */
const events: Event[] = [
  { id: 1, type: Type.TREAT_ITEM, weight: 4, icon: 'health-potion.jade', name: t('回春露', 'Spring dew'), reward: [[HERB, 1]] },
  { id: 2, type: Type.POISON_ITEM, weight: 2, icon: 'poison-bottle.violet', name: t('相柳毒', 'Venom'), reward: [[POISON, 1]] },
  { id: 3, type: Type.SHOP_ITEM, weight: 3, icon: 'wax-seal.gold', name: t('行商令', 'Token'), reward: [[TOKEN, 1]] },
  {
    id: 4, type: Type.BOX, weight: 6, icon: 'locked-chest.gold', content: [jade(10), starSouls(1), thresholdStones(5)],
    name: t('沉宝箱', 'Sunken box'), desc: t('洪水卷来的宝箱，需一把钥匙开启。', 'The flood has washed up a box. It takes a key to open it.'),
  },
  { id: 5, type: Type.KEY, weight: 6, icon: 'key.gold', name: t('钥匙', 'Key'), desc: t('拾得一把钥匙', 'You found a key') },
  {
    id: 6, type: Type.DICE, weight: 3, icon: 'rolling-dices.cinnabar', para: 16_000, content: [stones(5000), stones(20_000), jade(20), jade(50)],
    name: t('猜大小', 'Dice'), desc: t('水退还早，客官不如押上一把？', 'The water will not fall today. Care for a throw?'),
  },
  { id: 7, type: Type.ANSWER, weight: 3, icon: 'scroll-unfurled.azure', name: t('问答', 'Riddles'), reward: [jade(9), cores(300)] },
  { id: 8, type: Type.SHOP, weight: 3, icon: 'shop.ember', name: t('行商', 'Trader') },
  { id: 9, type: Type.MONSTER_BOX, weight: 14, icon: 'swap-bag.ember', name: t('妖藏', 'Hoard'), reward: [stones(1500)] },
  ...blessings.map(({ number, id: para, icon, name }) => ({ id: 9 + number, type: Type.ATTR, weight: 3, icon: `${icon}.azure`, name, para })),
]; // prettier-ignore

const blessingText = t('治水途中所得的加持', 'A blessing that lasts for a run through the flood');

/**
 * An event without `desc` gets no such field at all, rather than an empty one. Event 1 and the
 * first blessing both use id(1), but the event's text and the blessing's rows are in different
 * tables. A blessing's value goes into two tables, once under the attribute's id and once under
 * its key; both read it from the same entry, so they agree. The skill is the card's own passive,
 * yet its attribute bonus is aimed at the whole camp.
 */
export default [
  table(
    EXlsName.DYZS_EVENT,
    events.map(({ name: _name, desc: _desc, ...row }) => ({ ...row, txtDesc: id(row.id) })),
    { txtDesc: EXlsName.TXT_DESC, content: EXlsName.GLOBAL_ITEM, reward: EXlsName.GLOBAL_ITEM },
  ),
  table(
    EXlsName.TXT_DESC,
    events.map(({ id: event, name, desc }) => ({ id: id(event), name, ...(desc && { desc }) })),
  ),
  table(
    EXlsName.TRICKS_SKILLS,
    blessings.map(({ id, key, value }) => ({ id, txtSkill: id, extTarget: [[attributeId(key), value]] })),
  ),
  ...skills(
    blessings.map(({ number: _number, key, value, ...skill }) => ({
      ...skill,
      desc: blessingText,
      triggerType: ETriggerType.PASSIVE,
      effectType: EEffectType.ATTR,
      targetType: ETargetType.SELF,
      extTarget: [{ key, value, targetType: ETargetType.CAMP }],
    })),
  ),
];

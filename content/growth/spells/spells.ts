import { ECareerType } from '@/cards/cardTypes';
import { EPassiveSkillType as Kind } from '@/config/accessors/passiveSkillAccessor';
import type { PassiveSkillRow } from '@/config/rows/shared';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EResourceId } from '@/core/constants/goods';
import type { SpellLevelRow, SpellQualityRow, SpellRow } from '@/growth/spells/spellTypes';
import { attributeId } from '../../cards/attributes';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { range, roughly } from '../../numbers';
import { pointId } from '../../shell/points';
import { addTo, t, table } from '../../table';
import { MEDITATION } from '../cultivation/links';
import { inTreasury } from '../treasures/shop';

const id = idsOf('growth');
export const SCROLL = id(5001);
export const INK = id(5002);

const wordings: [id: number, name: string][] = [
  [1, t('全体神魔%s+%s', 'All cards: %s +%s')],
  [2, t('输出型神魔%s+%s', 'Attackers: %s +%s')],
  [3, t('防御型神魔%s+%s', 'Defenders: %s +%s')],
  [4, t('修炼速度+%s', 'Cultivation speed +%s')],
  [5, t('修为丹效果+%s', 'Effect of cultivation pills +%s')],
  [6, t('每日可多服%s颗修为丹', 'Cultivation pills a day +%s')],
  [7, t('本仙术属性+%s', 'Attributes of this spell +%s')],
];

type Talent = Omit<PassiveSkillRow, 'id'>;
const talent = (txtSkillPerks: number, skillType: Kind, effectType2: number, more: Partial<Talent> = { isPercent: 1 }): Talent =>
  ({ txtSkillPerks, skillType, effectType2, ...more }); // prettier-ignore
const cards = (attr: string, value: number) => talent(1, Kind.CARD_ADD_ATTR, value, { effectType1: attributeId(attr) });
const dealers = (value: number) =>
  talent(2, Kind.CARD_CAREER, value, {
    effectType1: attributeId('attackPer'),
    career: ECareerType.MAN_WU,
    isPercent: 1,
  });
const defenders = (value: number) =>
  talent(3, Kind.CARD_CAREER, value, { effectType1: attributeId('hpPer'), career: ECareerType.TIE_JIA, isPercent: 1 });
const speed = (value: number) => talent(4, Kind.XIU_LIAN, value);
const pillEffect = (value: number) => talent(5, Kind.XIU_WEI_DAN_ADD, value);
const pills = (num: number) => talent(6, Kind.XIU_WEI_DAN_NUM, num, {});
const itself = (value: number) => talent(7, Kind.SELF_ALL_BASE_ATTR, value);

/** Two spells of each quality. The first talent comes with the spell, and every second star ends in another. */
const spells: [id: number, quality: number, icon: string, name: string, desc: string, talents: Talent[]][] = [
  [1, 1, 'wind-slap.jade', t('御风诀', 'Riding the wind'), t('身随风起，不滞于物。', 'Rise with the wind, and nothing holds you.'), [cards('attack', 40), itself(1000), dealers(200)]],
  [2, 1, 'stone-block.gold', t('磐石功', 'Body of bedrock'), t('任他八面来风，我自不动。', 'Let the storm come from all sides.'), [cards('hp', 400), itself(1000), defenders(300)]],
  [3, 2, 'flame-spin.ember', t('三昧真火', 'True fire'), t('精、气、神，三昧同燃。', 'Essence, breath and spirit burn as one.'), [cards('attack', 80), dealers(300), itself(1500)]],
  [4, 2, 'lotus.jade', t('吐纳真经', 'Canon of breath'), t('吐故纳新，日进一寸。', 'Out with the old, in with the new.'), [speed(500), pills(1), pillEffect(1000)]],
  [5, 3, 'chain-lightning.violet', t('五雷正法', 'Five thunders'), t('掌心雷起，万邪辟易。', 'Thunder in the palm, and all evil gives way.'), [cards('attack', 150), itself(1500), dealers(400), cards('def', 120)]],
  [6, 3, 'big-wave.azure', t('北冥神功', 'The northern deep'), t('海纳百川，不盈不竭。', 'It takes in every river and never fills.'), [cards('hp', 1500), speed(500), defenders(500), cards('mDef', 120)]],
  [7, 4, 'all-seeing-eye.gold', t('天眼通', 'Eye of heaven'), t('三界六道，一览无余。', 'Three worlds lie open to one glance.'), [cards('attack', 260), pills(1), itself(2000), dealers(600)]],
  [8, 4, 'barbed-sun.cinnabar', t('大日金身', 'Body of the sun'), t('身如大日，万劫不磨。', 'No age can wear it down.'), [cards('hp', 2600), speed(1000), itself(2000), defenders(800)]],
]; // prettier-ignore

const QUALITIES = range(1, 4);
const maxStarOf = (quality: number) => (quality > 2 ? 6 : 4);
const talentId = (spell: number, position: number) => id(5090 + 10 * spell + position);

export default table(
  EXlsName.XIAN_SHU,
  spells.map(([spell, quality, icon, , , talents]): SpellRow => {
    const limit: SpellRow['limit'] = [[pointId('actorLevel'), spell > 1 ? 21 + 10 * Math.floor(spell / 2) : 28]];
    if (quality > 1) limit.push([pointId('xianShuNum'), spell - 2]);
    return {
      id: spell,
      icon,
      quality,
      txtDesc: id(5099 + spell),
      spend: [[SCROLL, 5 * quality ** 2]],
      limit,
      unlockTalent: talentId(spell, 0),
      ...Object.fromEntries(range(1, talents.length - 1).map((at) => [`talent${at}`, talentId(spell, at)])),
    };
  }),
  { txtDesc: EXlsName.TXT_DESC, spend: EXlsName.GLOBAL_ITEM, unlockTalent: EXlsName.SKILL_PERKS },
);

export const tables = [
  table(EXlsName.TXT_DESC, spells.map(([spell, , , name, desc]) => ({ id: id(5099 + spell), name, desc }))),
  table(
    EXlsName.SKILL_PERKS,
    spells.flatMap(([spell, , , , , talents]) => talents.map((row, position) => ({ id: talentId(spell, position), ...row }))),
    { txtSkillPerks: EXlsName.TXT_SKILL_PERKS },
  ),
  table(EXlsName.TXT_SKILL_PERKS, wordings.map(([id, name]) => ({ id, name }))),
  table(
    EXlsName.XIAN_SHU_QUALITY,
    QUALITIES.map((quality): SpellQualityRow => {
      const maxStar = maxStarOf(quality);
      return { id: quality, maxStar, specialLayers: [range(0, maxStar / 2 + 1).map((at) => 2 * at)] };
    }),
  ),
]; // prettier-ignore

/** The attack, health, defence and magic defence gained per level at quality 1. */
const GAINS = [20, 200, 10, 10];

/** Eight levels raise the four attributes in turn. An even star has a ninth, which unlocks a talent. */
function levelsOf(quality: number, star: number): SpellLevelRow[] {
  const row = (lv: number) => ({ id: 1000 * quality + 10 * star + lv, quality, star, lv });
  const levels = range(0, 8).map((index): SpellLevelRow => {
    const times = 2 * (star - 1) + Math.floor(index / 4) + 1;
    return {
      ...row(index + 1),
      attr: [[(index % 4) + 1, GAINS[index % 4]! * quality * times]],
      levelSpend: [
        [SCROLL, Math.ceil((quality * star) / 2)],
        [EResourceId.XIAN_SHI, roughly(400 * quality * (8 * star + index - 7))],
      ],
    };
  });
  return star % 2
    ? levels
    : [...levels, { ...row(9), breakSpend: [[INK, quality * star]], talentUnlock: `talent${star / 2}` }];
}

export const levels = table(
  EXlsName.XIAN_SHU_LV,
  QUALITIES.flatMap((quality) => range(1, maxStarOf(quality)).flatMap((star) => levelsOf(quality, star))),
  { levelSpend: EXlsName.GLOBAL_ITEM, breakSpend: EXlsName.GLOBAL_ITEM },
);

export const materials = [
  ...items([
    { id: SCROLL, type: EBagType.MATERIAL, quality: 3, icon: 'tied-scroll.azure', name: t('仙术残卷', 'Spell scroll'), desc: t('用于习得和修炼仙术。', 'Used to learn spells and to practise them.') },
    { id: INK, type: EBagType.MATERIAL, quality: 5, icon: 'quill-ink.gold', name: t('悟道墨', 'Ink of insight'), desc: t('用于参悟仙术的天赋。', 'Used to unlock the talents of spells.') },
  ]),
  ...inTreasury([[[SCROLL, 10], [EResourceId.XIAN_SHI, 8000]], [[INK, 2], [EResourceId.XIAN_YU, 80]]]),
]; // prettier-ignore

/** Where a player who lacks a spell's level is sent. */
export const levelLink = addTo(EXlsName.GLOBAL_POINT, [{ id: pointId('actorLevel'), link: MEDITATION }]);

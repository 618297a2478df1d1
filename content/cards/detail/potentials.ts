import { EAttrName as Attr } from '@/battle/sim/terms/attrName';
import { EEffectType, ETargetType, ETriggerType } from '@/battle/sim/terms/effectTerms';
import { EXlsName } from '@/config/xlsName';
import { skills } from '../../battle/define';
import { idsOf } from '../../ids';
import { addTo, t, table } from '../../table';

const id = idsOf('cards');

const kinds = [
  { key: Attr.HARM_INCR, icon: 'sword-brandish.ember', name: t('锋芒', 'Keen edge'), desc: t('造成的伤害提高{v}', 'Deals {v} more damage') },
  { key: Attr.HARM_DECR, icon: 'heart-shield.gold', name: t('金身', 'Golden body'), desc: t('受到的伤害降低{v}', 'Takes {v} less damage') },
  { key: Attr.TREAT_INCR, icon: 'lotus-flower.jade', name: t('回春', 'Returning spring'), desc: t('治疗效果提高{v}', 'Heals {v} more') },
  { key: Attr.CRITICAL_PER, icon: 'eye-target.cinnabar', name: t('洞明', 'Insight'), desc: t('暴击提高{v}', 'Has {v} more critical chance') },
  { key: Attr.MISS_PER, icon: 'dodging.azure', name: t('无踪', 'Traceless'), desc: t('闪避提高{v}', 'Has {v} more chance to dodge') },
  { key: Attr.TENACITY_PER, icon: 'meditation.violet', name: t('不动', 'Unmoved'), desc: t('韧性提高{v}', 'Has {v} more tenacity') },
]; // prettier-ignore

/** Each star offers three of the kinds, and a higher star a greater value. The ids are made of the star and the place. */
const offers: [star: number, percent: number, ...keys: string[]][] = [
  [11, 3, Attr.HARM_INCR, Attr.HARM_DECR, Attr.TREAT_INCR],
  [12, 4, Attr.MISS_PER, Attr.TENACITY_PER, Attr.HARM_INCR],
  [13, 5, Attr.TREAT_INCR, Attr.CRITICAL_PER, Attr.MISS_PER],
  [14, 6, Attr.HARM_INCR, Attr.HARM_DECR, Attr.TREAT_INCR],
  [15, 7, Attr.MISS_PER, Attr.TENACITY_PER, Attr.HARM_INCR],
];
const potentials = offers.flatMap(([star, percent, ...keys]) =>
  keys.map((offered, place) => ({
    ...kinds.find(({ key }) => key === offered)!,
    id: id(10 * star + place),
    star,
    percent,
  })),
);

export default skills(
  potentials.map(({ key, star, percent, desc, ...skill }) => ({
    ...skill,
    desc: desc.replaceAll('{v}', `${percent}%`),
    features: t('潜能', 'Potential'),
    ce: 50 * star,
    triggerType: ETriggerType.INITIALIZATION,
    effectType: EEffectType.ATTR,
    targetType: ETargetType.SELF,
    ext: [{ key, value: 100 * percent }],
  })),
);

export const extensions = table(
  EXlsName.SKILLS_EXT,
  potentials.map((each) => ({ id: each.id, txtSkill: each.id, ce: 50 * each.star })),
);

export const ofStars = addTo(
  EXlsName.CARD_STAR_NEW,
  offers.map(([star]) => ({
    id: star,
    cardPotential: potentials.filter((each) => each.star === star).map((each): [number] => [each.id]),
  })),
);

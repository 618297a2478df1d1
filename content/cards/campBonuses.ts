/*
 * Turns four camp bonuses into skills, and into pairs of camp and skill id that the saint cards
 * carry. Both sides compute the id from the camp in the same way, so a pair leads to its own
 * skill. Values are hundredths of a percent, and the texts repeat them by hand: 1200 is the 12% of
 * the description, so change both together.
 */
import { EAttrName as Attr } from '@/battle/sim/terms/attrName';
import { EEffectType, ETargetType, ETriggerType } from '@/battle/sim/terms/effectTerms';
import { CAMPTYPE } from '@/cards/cardTypes';
import { skills, talent } from '../battle/define';
import { idsOf } from '../ids';
import { t } from '../table';

/**
 * Must stay the one source of ids for both exports, or the pairs would name other skills.
 */
const id = idsOf('cards');

/** The bonus that a saint gains from its chosen camp. */
const bonuses = [
  { camp: CAMPTYPE.DI, key: Attr.HARM_DECR, value: 1200, icon: 'stone-block.gold', name: t('厚土', 'Deep earth'), desc: t('受到的伤害降低12%', 'Takes 12% less damage') },
  { camp: CAMPTYPE.SHUI, key: Attr.TREATED_INCR, value: 2500, icon: 'water-drop.azure', name: t('上善', 'Still water'), desc: t('受到的治疗提高25%', 'Receives 25% more healing') },
  { camp: CAMPTYPE.FENG, key: Attr.CRITICAL_PER, value: 1500, icon: 'tornado.jade', name: t('罡风', 'Keen wind'), desc: t('暴击提高15%', 'Has 15% more critical chance') },
  { camp: CAMPTYPE.HUO, key: Attr.HARM_INCR, value: 1200, icon: 'flame.ember', name: t('真火', 'True fire'), desc: t('造成的伤害提高12%', 'Deals 12% more damage') },
]; // prettier-ignore

export const campBuff = bonuses.map(({ camp }): [camp: number, skill: number] => [camp, id(camp)]);

/**
 * Camp, key and value are taken out first, so that text holds just icon, name and desc. Later
 * fields win over those of talent.
 */
export default skills(
  bonuses.map(({ camp, key, value, ...text }) => ({
    ...talent,
    ...text,
    id: id(camp),
    triggerType: ETriggerType.INITIALIZATION,
    effectType: EEffectType.ATTR,
    targetType: ETargetType.SELF,
    ext: [{ key, value }],
  })),
);

// The items and effects that are found inside buildings.
import type { BattleAttr } from '@/battle/sim/terms/attrName';
import { EEffectType, ETargetType, ETriggerType } from '@/battle/sim/terms/effectTerms';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { skills } from '../../battle/define';
import { attributeId } from '../../cards/attributes';
import { items } from '../../items/items';
import { foundAt } from '../../items/sources';
import { t, table } from '../../table';
import { id } from './plot';

const WORLD_LINK = 3;

export const [BRASS_KEY, INCENSE, TALISMAN] = [id(1), id(2), id(3)];
export const [LAMPLIGHT, COURAGE, CHILL, DREAD] = [id(11), id(12), id(13), id(14)];
/** The goddess lends it to the battles in the main line's halls. */
export const GRACE = id(15);

export const goods = [
  ...items([
    { id: BRASS_KEY, type: EBagType.OTHER, quality: 3, icon: 'key.gold', name: t('铜钥匙', 'Brass key'), desc: t('能打开此处的一扇门，离开后便没用了。', 'It opens one door in this place, and is no use outside.') },
    { id: INCENSE, type: EBagType.OTHER, quality: 2, icon: 'incense.ember', name: t('一炷香', 'Incense stick'), desc: t('此处总有谁用得上，带不出去。', 'Somebody in here will want it. It cannot be taken out.') },
    { id: TALISMAN, type: EBagType.MATERIAL, quality: 5, icon: 'tied-scroll.violet', name: t('缚灵符', 'Binding talisman'), desc: t('巫塔之主随身的符纸，可开启一座缚灵祭坛。', 'The master of each shaman tower carries one. It opens an altar of bound spirits.') },
  ]),
  foundAt(WORLD_LINK, [TALISMAN]),
]; // prettier-ignore

/** None changes health, because the cards carry their hit points from battle to battle. */
const effects: [id: number, key: BattleAttr, value: number, icon: string, name: string, desc: string][] = [
  [LAMPLIGHT, 'defPer', 3000, 'lantern-flame', t('灯火相护', 'Lamplight'), t('本次探索中，全队防御提高30%', 'Your cards have 30% more defence for this run')],
  [COURAGE, 'attackPer', 1500, 'relic-blade', t('胆气', 'Courage'), t('本次探索中，全队攻击提高15%', 'Your cards have 15% more attack for this run')],
  [CHILL, 'defPer', -2000, 'fog', t('寒意', 'Chill'), t('本次探索中，全队防御降低20%', 'Your cards have 20% less defence for this run')],
  [DREAD, 'attackPer', -1000, 'ghost', t('心悸', 'Dread'), t('本次探索中，全队攻击降低10%', 'Your cards have 10% less attack for this run')],
  [GRACE, 'harmDecr', 1000, 'lotus', t('女娲赐福', 'Nüwa’s blessing'), t('全队受到的伤害降低10%', 'Your cards take 10% less damage')],
]; // prettier-ignore

export default [
  table(
    EXlsName.TRICKS_SKILLS,
    effects.map(([id, key, value]) => ({ id, txtSkill: id, extTarget: [[attributeId(key), value]] })),
  ),
  ...skills(
    effects.map(([id, key, value, icon, name, desc]) => ({
      id,
      icon,
      name,
      desc,
      triggerType: ETriggerType.PASSIVE,
      effectType: EEffectType.ATTR,
      targetType: ETargetType.SELF,
      extTarget: [{ key, value, targetType: ETargetType.CAMP }],
    })),
  ),
];

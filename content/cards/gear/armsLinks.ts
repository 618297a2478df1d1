import { EGearRules } from '@/cards/gear/gearTypes';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { layer, layers, links } from '../../shell/link';
import { t, table } from '../../table';

const rules = (id: EGearRules, ruleTitle: string, rule: string) => ({ id, name: ruleTitle, ruleTitle, rule });

export default [
  ...links([
    {
      id: 7301, key: 'lySMSBUp', notice: 1, news: t('一魂一器，只认一主。', 'A weapon that knows only one hand.'), name: t('魂器', 'Soul weapon'), level: 20, param: '?',
      rule: t(
        '魂器只能由其专属神魔穿戴。进阶提升属性，突破解锁技法；五十阶后改为锻造，五步为一轮。冶铸另有等级，可再添属性，也可解锁技法。回收返还全部材料，所耗魂器按品质折为万用器魂。',
        'Only its own card can wear a soul weapon. Each tier raises its attributes, and a breakthrough unlocks a talent. After tier 50 it is forged, five steps to a round. Smelting has levels of its own, which add attributes and unlock talents too. Recycling returns all materials, and weapon spirits for the spent copies: the better the weapon, the more.',
      ),
    },
  ]),
  table(EXlsName.RC, [{ id: EStatusCode.GEAR_AT_TOP, type: 0, txt: t('已达等级上限', 'It is at its highest level') }]),
  layers([layer('lySMSBUp', 7301)]),
  table(EXlsName.TXT_DESC, [
    rules(EGearRules.EQUIPMENT, t('强化与精炼', 'Strengthening and refining'), t(
      '强化与精炼各有等级，装备越好上限越高。卸下或替换装备时，等级归零，消耗的材料全部返还；转给其他神魔则保留等级。',
      'A piece has a level for each, and a better piece goes further. When it returns to the bag it loses its levels and you get all materials back. It keeps them when another card takes it over.',
    )),
    rules(EGearRules.RECAST, t('玉符重铸', 'Recasting'), t(
      '重铸会重新生成未锁定的词条。结果在保存前不会生效，再次重铸则将其覆盖。每锁定一条，需额外消耗定纹锁。',
      'A recast rolls every entry that is not locked. The result counts only once you save it, and the next recast replaces it. Each lock costs rune locks.',
    )),
    rules(EGearRules.LUCKY, t('幸运重铸', 'Lucky recast'), t(
      '选择三个技能，玉符的新技能必出自其中。幸运重铸不消耗材料，结果同样需要保存。',
      "Pick three skills; the jade's new skills are drawn from them. A lucky recast is free, and you save its result like any other.",
    )),
  ]),
]; // prettier-ignore

// The crossover: seven gods come down for a week, and what follows them through the gate.
import { IPLinkSub as Sub } from '@/activities/crossover/ipLinkTypes';
import { ETemplateSubActivity as Kind, type TemplateSubActivityRow } from '@/activities/tables/activityRows';
import { EXlsName } from '@/config/xlsName';
import { ETemplateActivity, ETemplateActivityId } from '@/core/constants/activities';
import { EShopId } from '@/core/constants/shops';
import { range } from '../../numbers';
import { table } from '../../table';
import { Part, PASS } from './define';
import { days, packs, stars } from './gifts';

const idsIn = (rows: readonly { id: number }[]) => [rows.map((row) => row.id)];

/** By the page that shows each. */
const parts: [page: string, part: TemplateSubActivityRow][] = [
  [Sub.RECRUIT, { id: Part.RECRUIT, type: Kind.XIN_YUAN }],
  [Sub.GIFT, { id: Part.GIFT, type: Kind.STAR_UP, items: idsIn(stars), xls: EXlsName.STAR_LEVEL_UP }],
  [Sub.PASS, { id: Part.PASS, type: Kind.TOKEN, items: [range(PASS + 1, 7)], xls: EXlsName.BATTLE_PASS_REWARD, preCondition: PASS }],
  [Sub.TOWER, { id: Part.TOWER, type: Kind.FIGHT_TOWER, xls: 'ldhdTower' }],
  [Sub.SIGN, { id: Part.SIGN, type: Kind.SHEN_NV_SIGN, items: idsIn(days), xls: EXlsName.SIGN_IN_ACTIVITY }],
  [Sub.MERCHANT, { id: Part.MERCHANT, type: Kind.SHOPS, items: EShopId.LDHD }],
  [Sub.BOSS, { id: Part.BOSS, type: Kind.BOSS }],
  [Sub.PACKS, { id: Part.PACKS, type: Kind.RECHARGE, items: idsIn(packs) }],
]; // prettier-ignore

export default [
  table(EXlsName.TEMPLATE_ACTIVITY, [
    {
      id: ETemplateActivityId.LDHD,
      activityType: ETemplateActivity.LDHD,
      subActivity: [parts.map(([, part]) => part.id)],
      _templateSub: parts.map(([page, part]) => `${page}_${part.id}`).join('&'),
    },
  ]),
  table(
    EXlsName.TEMPLATE_SUB_ACTIVITY,
    parts.map(([, part]) => part),
  ),
];

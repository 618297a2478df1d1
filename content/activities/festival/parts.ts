import { FestivalSub } from '@/activities/festival/festivalTypes';
import { ETemplateSubActivity as Kind, type TemplateSubActivityRow } from '@/activities/tables/activityRows';
import { EXlsName } from '@/config/xlsName';
import { ETemplateActivity, ETemplateActivityId } from '@/core/constants/activities';
import { EShopId } from '@/items/shop/shopTypes';
import { range } from '../../numbers';
import { table } from '../../table';
import { id, Part, PASS } from './define';
import { crackerPacks } from './exchange';
import { gifts } from './gifts';
import { achievements, dailyTasks } from './tasks';
import { prayerPacks, prayerTasks, towerFloors } from './tower';

/**
 * What the festival consists of. The screens find a part by the name before it.
 */
const parts: [name: string, part: TemplateSubActivityRow][] = [
  [FestivalSub.LETTER, { id: Part.LETTER, type: Kind.ALERTS, items: 1, xls: 'greatFestiAlert' }],
  [FestivalSub.BLESSING, { id: Part.BLESSING, type: Kind.ALERTS, items: 2, xls: 'greatFestiAlert' }],
  [FestivalSub.PASS, { id: Part.PASS, type: Kind.POINT_TOKENS, items: [range(id(101), 7)], xls: EXlsName.BATTLE_PASS_REWARD, preCondition: PASS }],
  [FestivalSub.GIFTS, { id: Part.GIFTS, type: Kind.RECHARGE, items: [gifts.map((gift) => gift.id)] }],
  [FestivalSub.ACHIEVEMENTS, { id: Part.ACHIEVEMENTS, type: Kind.POINT_TASK, items: [achievements.map((task) => task.id)], xls: EXlsName.GREAT_FESTI_TASK }],
  [FestivalSub.DAILY_TASKS, { id: Part.DAILY_TASKS, type: Kind.MINI_GAME, items: [dailyTasks.map((task) => task.id)], xls: EXlsName.GREAT_FESTI_TASK }],
  [FestivalSub.PRAY_TOWER, { id: Part.PRAY_TOWER, type: Kind.LOTTERY, items: towerFloors, xls: 'greatFestiPray' }],
  [FestivalSub.PRAY_TASKS, { id: Part.PRAY_TASKS, type: Kind.POINT_TASK, items: [prayerTasks.map((task) => task.id)] }],
  [FestivalSub.PRAY_GIFTS, { id: Part.PRAY_GIFTS, type: Kind.RECHARGE, items: [prayerPacks.map((pack) => pack.id)] }],
  [FestivalSub.EXCHANGE_SHOP, { id: Part.EXCHANGE_SHOP, type: Kind.SHOPS, items: EShopId.DXJRHD }],
  [FestivalSub.EXCHANGE_GIFTS, { id: Part.EXCHANGE_GIFTS, type: Kind.RECHARGE, items: [crackerPacks.map((pack) => pack.id)] }],
]; // prettier-ignore

export default [
  table(EXlsName.TEMPLATE_ACTIVITY, [
    {
      id: ETemplateActivityId.DXJRHD,
      activityType: ETemplateActivity.DXJRHD,
      subActivity: [parts.map(([, part]) => part.id)],
      _templateSub: parts.map(([name, part]) => `${name}_${part.id}`).join('&'),
    },
  ]),
  table(
    EXlsName.TEMPLATE_SUB_ACTIVITY,
    parts.map(([, part]) => part),
  ),
];

import { FestivalSub } from '@/activities/festival/festivalTypes';
import { ETemplateSubActivity as Kind, type TemplateSubActivityRow } from '@/activities/tables/activityRows';
import { EXlsName } from '@/config/xlsName';
import { ETemplateActivity, ETemplateActivityId } from '@/core/constants/activities';
import { range } from '../../numbers';
import { table } from '../../table';
import { id, Part, PASS } from './define';
import { gifts } from './gifts';
import { achievements, dailyTasks } from './tasks';

/**
 * What the festival consists of. The screens find a part by the name before it, or by its position: the tower is the
 * fourth and its gifts the sixth.
 */
const parts: [name: string, part: TemplateSubActivityRow][] = [
  [FestivalSub.LETTER, { id: Part.LETTER, type: Kind.ALERTS, items: 1, xls: 'greatFestiAlert' }],
  [FestivalSub.BLESSING, { id: Part.BLESSING, type: Kind.ALERTS, items: 2, xls: 'greatFestiAlert' }],
  [FestivalSub.PASS, { id: Part.PASS, type: Kind.POINT_TOKENS, items: [range(id(101), 7)], xls: EXlsName.BATTLE_PASS_REWARD, preCondition: PASS }],
  [FestivalSub.GIFTS, { id: Part.GIFTS, type: Kind.RECHARGE, items: [gifts.map((gift) => gift.id)] }],
  [FestivalSub.ACHIEVEMENTS, { id: Part.ACHIEVEMENTS, type: Kind.POINT_TASK, items: [achievements.map((task) => task.id)], xls: EXlsName.GREAT_FESTI_TASK }],
  [FestivalSub.DAILY_TASKS, { id: Part.DAILY_TASKS, type: Kind.MINI_GAME, items: [dailyTasks.map((task) => task.id)], xls: EXlsName.GREAT_FESTI_TASK }],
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

// The crossover: guests from elsewhere. Its parts are listed in the order of their ids.
import { ETemplateSubActivity } from '@/activities/tables/activityRows';
import { ETemplateActivity, ETemplateActivityId } from '@/core/constants/activities';
import { EXlsName } from '@/config/xlsName';
import { layer, layers, links } from '../../shell/link';
import { t, table } from '../../table';
import { GUEST_BAR } from '../template/wishes/tickets';

/** By the page that shows each. */
const PARTS = { pfIPLinkRecruit: 5001 };

export default [
  table(EXlsName.TEMPLATE_ACTIVITY, [
    {
      id: ETemplateActivityId.LDHD,
      activityType: ETemplateActivity.LDHD,
      subActivity: [Object.values(PARTS)],
      _templateSub: Object.entries(PARTS)
        .map(([name, id]) => `${name}_${id}`)
        .join('&'),
    },
  ]),
  table(EXlsName.TEMPLATE_SUB_ACTIVITY, [{ id: PARTS.pfIPLinkRecruit, type: ETemplateSubActivity.XIN_YUAN }]),
];

const RECRUIT = 8730;
export const ways = links([
  {
    ...{ id: RECRUIT, key: 'lyIPLinkRecruit', name: t('天外邀客', 'Invitations'), level: 41, openDay: 43 },
    rule: t(
      '寄出邀客笺，请一位天外之客入世。笺至必有回礼，久候之客三十封内必至，至尊之客六十封内必至。\n每日首封免寄费，未满之数可留待下次天门开启。',
      'Send letters of invitation through the gate. Every letter is answered with a gift, and the guest you wish for comes within 30 letters, the greatest within 60.\nThe first letter of a day is free, and the count keeps until the gate opens again.',
    ),
  },
]);
export const frames = layers([layer('lyIPLinkRecruit', RECRUIT, GUEST_BAR)]);

import { layer, layers, links } from '../../shell/link';
import { t } from '../../table';
import { MERIT_BAR } from '../magic/links';

const MUSTER_GROUND = 8240;

export default links([
  {
    id: MUSTER_GROUND,
    key: 'lyZMDC',
    name: t('演武道场', 'Muster ground'),
    rule: t(
      '全盟合力讨伐一只妖王，气血共享，倒下后下一只现身。每日有免费挑战次数，伤害计入排名，妖王伏诛时以邮件发放排名奖励。\n最后一击另有奖赏。最后一只妖王每周一重新现身。\n盟主与副盟主可击鼓召集同门。',
      'The whole sect wears down one beast. When it falls, the next one comes, and everybody is paid by mail for the damage done. Whoever strikes the last blow gets more.\nYou have some free tries a day. The last beast rises again every Monday.\nThe leader and the vice leaders can beat the drum to call everybody.',
    ),
  },
]);

export const frames = layers([layer('lyZMDC', MUSTER_GROUND, MERIT_BAR)]);

import { layer, layers, links } from '../../shell/link';
import { t } from '../../table';
import { MERIT_BAR } from '../magic/links';

const [HALL, ALL_SECTS] = [8232, 5001];

export default links([
  {
    id: HALL,
    key: 'lyZMZhuDian',
    name: t('主殿', 'Hall'),
    rule: t(
      '每位在线同门都会点亮一扇窗。\n盟主可任命副盟主与护法，也可转让盟主之位。副盟主与护法可处理入盟申请、撰写公告，副盟主还可修改界盟设置。\n点击同门查看可行之事。建设越多，界盟等级越高，可容纳的同门越多。',
      'Every member who is online lights a window.\nThe leader appoints vice leaders and protectors, and can hand over the leadership. Both answer applications and write the notice; vice leaders also change the settings.\nTap a member to see what you can do. The more you all build, the higher the level of the sect, and the more members it can take.',
    ),
  },
]);

export const frames = layers([layer('lyZMZhuDian', [HALL, ALL_SECTS], MERIT_BAR)]);

import { layer, layers, type Link, links } from '../../shell/link';
import { t } from '../../table';

const screens: Link[] = [
  {
    id: 8250, key: 'lyZMAssist', name: t('同门互助', 'Helping hands'),
    rule: t(
      '每日可发两次求助，每得同门协助一次，便多得一件所求之物，集满后领取。\n协助他人可得功勋，先用免费次数，再付仙石。每日助满次数，可开互助宝匣。',
      'You can ask for two things a day. Every helping hand adds one of them, and you claim them all once the request is complete.\nHelping others earns merit: first for free, then for spirit stones. Help often enough in a day and the chest opens.',
    ),
  },
  {
    id: 8251, key: 'lyZMBargainirg', name: t('界盟集市', 'Sect market'),
    rule: t(
      '每日一件珍宝，众人各砍一次价，价格对全盟生效。\n砍过价的同门可按当前价购买一次，零点重新开价。',
      'One treasure a day. Every member can bargain once, and the price falls for all.\nWhoever has bargained can buy it once at the present price. At midnight a new treasure hangs there.',
    ),
  },
  {
    id: 8252, key: 'lyZMBuild', name: t('界盟营建', 'Building'),
    rule: t(
      '完成每周营建任务可得功勋，并为全盟增添活跃。\n全盟活跃达标后，每位同门皆可开启宝箱。每周一重置。',
      'The tasks of the week earn merit, and add to the activity of the whole sect.\nEvery member can open the chests that this activity has reached. Both begin again on Monday.',
    ),
  },
  {
    id: 8253, key: 'lyJMHongBao', name: t('界盟红包', 'Red packets'),
    rule: t(
      '达成条件即得红包，散出后同门每人可领一份，金额随缘。\n每日可领的份数有限，红包七日后失效。',
      'Deeds earn you red packets. Hand one out, and every member can take one share of it, large or small as luck has it.\nYou can take a limited number of shares a day. A packet is gone after seven days.',
    ),
  },
]; // prettier-ignore

export default links(screens);

/** The others are dialogs, which have no room for a money bar. */
const FULL = ['lyZMBargainirg', 'lyZMBuild'];

export const frames = layers(screens.map(({ id, key }) => layer(key, id, FULL.includes(key) ? 1 : 0)));

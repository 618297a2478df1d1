import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import type { LayerName } from '@/ui/frame/base/layers';
import { hasDot } from '../../dots';
import { screen } from '../../screens';
import { followDots, lookBelow } from '../dotTrail';
import type { Habit } from '../habit';
import { isDotted, use } from '../hands';
import { follow, type MainTab, showTab, visit } from '../ways';

/** Screens that give things for nothing, with the main tab that has their button, and their red dot. */
const givers: [tab: MainTab, layer: LayerName, dot: RedPointName][] = [
  ['lyDFMain', 'lyMail', 'lyMail'],
  ['lyDFMain', 'lyRWMain', 'lyRWMain'],
  ['lyDFMain', 'lyActivityBeginners', 'lyActivityBeginners'],
  ['lyWJMain', 'lyActivityUpStar', 'lyActivityUpStar'],
  ['lyDFMain', 'lyFLMain', 'lyFLMain'],
  ['lyDFMain', 'lyActivities', 'lyDFMain_lyActivities'],
  ['lyDFMain', 'lyBattlePassMain', 'lyDFMain_lyBattlePassMain'],
  ['lyDFMain', 'lyCZMain', 'lyCZMain'],
  ['lyDFMain', 'lyMianFeiCoin', 'lyMianFeiCoin'],
  ['lyDFMain', 'lyActivitySubjectGift', 'lyDFMain_lyActivitySubjectGift'],
  ['lyDFMain', 'lySJRankingMain', 'lyDFMain_lySJRankingMain'],
  ['lyDFMain', 'lyShangHuiMain', 'lyDFMain_lyShangHuiMain'],
  ['lyDFMain', 'lyNewSeverGift', 'lyNewSeverGift'],
  ['lyDFMain', 'lyXiRangActivity', 'lyXiRangActivity'],
  ['lyDFMain', 'lyYunShiMain', 'lyDFMain_lyYunShiMain'],
  ['lyDFMain', 'lyLunHuiDianMain', 'lyLunHuiDianMain'],
  ['lyDFMain', 'lyActivityXFCB', 'lyActivityXFCB'],
  ['lyDFMain', 'lyXBMain', 'lyDFMain_lyXBMain'],
  ['lyWJMain', 'lyActivityQMSY', 'lyWJMain_lyActivityQMSY'],
  ['lyWJMain', 'lyXSSevenLogin', 'lyXSSevenLogin'],
  ['lyWJMain', 'lyXSOnlineReward', 'lyXSOnlineReward'],
  ['lyWJMain', 'lyBiography', 'lyBiographyReward'],
  ['lyWJMain', 'lyFuncNotice', 'lyWJMain_lyFuncNoticeReward'],
];

/** Opens each of those screens whose red dot is lit, and follows the dots in it. */
export const claims: Habit = {
  async play() {
    for (const [tab, name, dot] of givers) {
      if (!hasDot(dot)) continue;
      const view = await visit(tab, name);
      await followDots(view);
      await lookBelow(view, () => hasDot(dot));
    }
  },
};

/** The dots of these two buttons are not in the tree, so the player has to look. */
export const discoveries: Habit = {
  async play() {
    for (const [tab, button, name] of [
      ['lyWJMain', 'btnExplore', 'lyExploreTask'],
      ['lyDFMain', 'lyTJMain', 'lyTJMain'],
    ] as const) {
      await showTab(tab);
      if (isDotted(screen.part(button))) await followDots(await follow(screen.part(button), name));
    }
  },
};

/** The calendar marks today's cell with a light in place of a dot. */
export const signIn: Habit = {
  isDue: () => hasDot('lyFLMain_qianDao'),
  async play() {
    const calendar = await visit('lyDFMain', 'lyFLMain');
    await calendar.tapText('Sign in');
    for (const day of calendar.parts('grid pfItem')) if (hasDot('lyFLMain_qianDao')) await use(day);
  },
};

export const moneyTree: Habit = {
  isDue: () => hasDot('lyYuShuMain'),
  async play() {
    const tree = await visit('lyDFMain', 'lyYuShuMain', 'money201 plus');
    if (hasDot('lyYuShuMain_free')) await use(tree.part('single btnShake'));
    await followDots(tree);
  },
};

/** Looks at new titles and frames, and buys the clothes that it can afford. */
export const wardrobe: Habit = {
  isDue: () => hasDot('pfMainUIRoot'),
  async play() {
    const profile = await visit('lyDFMain', 'lySettingUser', 'pfHeadInfo');
    await followDots(profile, ['btnUnlock']);
    await lookBelow(profile, () => hasDot('pfMainUIRoot'), ['btnUnlock']);
  },
};

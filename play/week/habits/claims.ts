import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import { hasDot } from '../../dots';
import { screen } from '../../screens';
import { followDots } from '../dotTrail';
import type { Habit } from '../habit';
import { isDotted, tap, use, viewOf } from '../hands';
import { topLayer } from '../overlays';
import { type MainTab, showTab, visit } from '../ways';

/** The buttons of screens that give things for nothing. */
const givers: [tab: MainTab, buttons: string[]][] = [
  ['lyDFMain', ['lyMail', 'lyRWMain', 'lyActivityBeginners', 'lyActivityUpStar', 'lyFLMain', 'lyActivities']],
  ['lyDFMain', ['lyBattlePassMain', 'lyCZMain', 'lyActivitySubjectGift', 'lySJRankingMain', 'lyDFGongMing']],
  ['lyWJMain', ['lyBiography', 'lyFuncNotice', 'btnExplore']],
  ['lyDFMain', ['lyTJMain']],
];

/** Opens each of those screens whose button has a red dot, and follows the dots in it. */
export const claims: Habit = {
  async play() {
    for (const [tab, buttons] of givers) {
      await showTab(tab);
      for (const button of buttons) {
        const hasTreeDot = () => hasDot(`lyDFMain_${button}` as RedPointName);
        if (!isDotted(screen.part(button)) && !hasTreeDot()) continue;
        await tap(screen, button);
        const opened = topLayer();
        if (!opened) throw new Error(`${button} has a red dot and leads nowhere`);
        const view = viewOf(opened);
        await followDots(view);
        if (hasTreeDot() && view.has('list')) {
          await view.part('list').drag({ y: 600 });
          await followDots(view);
        }
        await showTab(tab);
      }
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
  play: async () => followDots(await visit('lyDFMain', 'lySettingUser', 'pfHeadInfo'), ['btnUnlock']),
};

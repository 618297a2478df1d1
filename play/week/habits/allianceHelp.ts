import { MERIT } from '#content/sect/war/alliance/betweenFights/supplies';
import { getNumById } from '@/game';
import { donations } from '@/sect/war/alliance/donations/donationRules';
import { canDonate } from '@/sect/war/alliance/betweenFightsDots';
import { WmzbDot } from '@/sect/war/alliance/wmzbDots';
import { isFight } from '@/sect/war/alliance/warPhases';
import { wmzbMgr } from '@/sect/war/alliance/wmzbMgr';
import type { LayerName } from '@/ui/frame/base/layers';
import { hasDot } from '../../dots';
import { wait } from '../../time';
import type { View } from '../../view';
import { isEvening } from '../facts';
import type { Habit } from '../habit';
import { isDotted, repeat, tap, use } from '../hands';
import { follow, throughBattlefield } from '../ways';
import { buyThroughout } from './shopping';

/** The first of these buttons with a dot, or else the first. */
const lit = (view: View, names: string): View => {
  const buttons = view.parts(names);
  return buttons.find(isDotted) ?? buttons[0]!;
};

const donate = (city: View) => {
  const affordable = donations().findIndex((donation) => canDonate(wmzbMgr, donation));
  return use(city.part('kind', affordable).part('button'));
};

async function openBud(tree: View): Promise<void> {
  // The buds of a floor come out one after the other.
  await wait(1.5);
  await use(tree.parts('pfBubble').find((bud) => !bud.has('num')) ?? tree.part('pfBubble'));
}

async function guess(quiz: View): Promise<void> {
  for (const index of [0, 1, 2]) await tap(quiz, 'candidate', index);
  await use(quiz.part('btnSave'));
}

async function claimGuess(result: View): Promise<void> {
  const rewards = await follow(result.part('btnReward'), 'lyWMZBQuizReward');
  await use(rewards.part('btnClaim'));
}

/** A button of the war's home with its dot and layer, and what puts the dot out. */
const chores: [dot: keyof typeof WmzbDot, button: string, layer: LayerName, act: (view: View) => Promise<unknown>][] = [
  ['ASSIST', 'foot btnHelp', 'lyWMZBJMAssist', (view) => use(view.part('btnClaim'))],
  ['GIFT', 'btnGift', 'lyWMZBGift', (view) => use(lit(view, 'btnBuy'))],
  ['DONATIONS', 'btnPrepare', 'lyWMZBCityPreWarMain', donate],
  ['TOWER', 'btnYPT', 'lyWMZBYuPuTiMain', openBud],
  ['QUIZ', 'btnQuiz', 'lyWMZBQuizMain', guess],
  ['QUIZ_REWARD', 'btnQuiz', 'lyWMZBQuizResult', claimGuess],
];

const due = () => chores.filter(([dot]) => hasDot(WmzbDot[dot]));

/** The dearest good of the merit store costs as much. */
const MERIT_TO_SPEND = 480;

/** Spends its merit on whatever the store still has. Its door is open while the alliances fight. */
export const meritStore: Habit = {
  needs: 'lyWMZBMain',
  isDue: () => isEvening() && isFight(wmzbMgr.getCurrentState()) && getNumById(MERIT) >= MERIT_TO_SPEND,
  onceADay: true,
  async play() {
    const home = await throughBattlefield('Ten thousand alliances', 'lyWMZBMain');
    const help = await follow(home.part('foot btnHelp'), 'lyWMZBJMAssist');
    await buyThroughout(await follow(help.part('btnShop'), 'lyWMZBShop'));
  },
};

/** What there is to do in the war of the alliances besides fighting. */
export const allianceHelp: Habit = {
  needs: 'lyWMZBMain',
  isDue: () => due().length,
  async play() {
    // One chore may pay for another.
    await repeat(
      () => due().length,
      async () => {
        const [dot, button, layer, act] = due()[0]!;
        const home = await throughBattlefield('Ten thousand alliances', 'lyWMZBMain');
        const view = await follow(home.part(button), layer);
        await repeat(
          () => hasDot(WmzbDot[dot]),
          () => act(view),
        );
      },
    );
  },
};

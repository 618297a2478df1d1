import { EXlsName, gxls } from '@/game';
import { WalkBoardView } from '@/modes/miniGames/board/walkBoard';
import { miniMgr } from '@/modes/miniGames/daily/miniGameMgr';
import { ENewMiniGameType } from '@/modes/miniGames/daily/miniGameTypes';
import { yunYouMgr } from '@/modes/miniGames/yunYou/yunYouMgr';
import { hasDot } from '../../dots';
import { isOpen, layer } from '../../screens';
import { until, wait } from '../../time';
import type { View } from '../../view';
import type { Habit } from '../habit';
import { repeat, tap, use } from '../hands';
import { backTo } from '../overlays';
import { follow, visit } from '../ways';

const HUB = 'lyMiniGameMain';
const BOARD = 'lyYYMain';

/** Turns one card of the flip game, and takes the boxes. */
async function turnOneCard(): Promise<void> {
  const table = layer('lyFanPai');
  if (table.has('btnStart')) await tap(table, 'btnStart');
  await until(() => table.has('cardP') && !table.has('startTime'), 10);
  await tap(table, 'cardP', 4);
  await wait(3);
  await tap(
    table,
    ['btnResult', 'btnWinLingQu', 'btnFailLingQu'].find((name) => table.has(name))!,
  );
}

async function quiz(hub: View): Promise<void> {
  await follow(hub.part('scroll', 'Baize asks'), 'lyMiniGameQuestion');
  await repeat(
    () => isOpen('lyMiniGameQuestion'),
    async () => {
      await tap(layer('lyMiniGameQuestion'), 'answer1');
      await wait(1);
    },
  );
  await backTo(HUB);
}

async function fish(hub: View): Promise<void> {
  const pond = await follow(hub.part('scroll', 'Moonlit pond'), 'lyMiniGameFish');
  await use(pond.part('btnOk'));
  const log = miniMgr.getGameDataByType(ENewMiniGameType.DIAOYU)!.riZhiIds!;
  const bite = log.map((id) => gxls.getter.getByIdAndName(EXlsName.TXT_WORLD_FISH, id)!).find((line) => line.catch)!;
  await until(() => pond.texts.includes(bite.desc), 60);
  await use(pond.part('btnOk'));
  await tap(pond, 'btnOk');
  await backTo(HUB);
}

async function flip(hub: View): Promise<void> {
  await follow(hub.part('scroll', 'Nine cards'), 'lyFanPai');
  await turnOneCard();
  await backTo(HUB);
}

/** Plays all daily games that are open. */
export const dailyGames: Habit = {
  needs: HUB,
  isDue: () => hasDot('lyXLMain_lyMiniGameMain'),
  async play() {
    const hub = await visit('lyXLMain', HUB);
    await repeat(miniMgr.isQuestionRedPoint, () => quiz(hub));
    await repeat(miniMgr.isFishRedPoint, () => fish(hub));
    await repeat(miniMgr.isFanPaiRedPoint, () => flip(hub));
  },
};

/** Takes the first step that is left. */
async function takeStep(board: View): Promise<void> {
  const { steps = [] } = yunYouMgr.getYunYouInfo();
  await until(() => board.part('board').node.getComponent(WalkBoardView)!.isComplete, 5);
  await tap(board, `btnStep${steps.findIndex(Boolean) + 1}`);
  await wait(Math.max(...steps) + 1);
  if (isOpen('lyFanPai')) await turnOneCard();
  await backTo(BOARD);
}

/** Walks with all shoes, opens the chest and plays the challenges. */
export const roaming: Habit = {
  needs: BOARD,
  isDue: () => hasDot('lyLLMain_lyYYMain'),
  async play() {
    const board = await visit('lyLLMain', BOARD);
    const hasStep = () => yunYouMgr.getYunYouInfo().steps?.some(Boolean);
    // The chest may hold more shoes.
    await repeat(
      () => hasStep() || yunYouMgr.getYYUseRedPoint() || yunYouMgr.getYYRewardRedPoint(),
      async () => {
        if (hasStep()) await takeStep(board);
        else await use(board.part(yunYouMgr.getYYUseRedPoint() ? 'appraise button' : 'btnChest'));
      },
    );
    await repeat(
      () => yunYouMgr.getYYMiniRedPoint(),
      async () => {
        await follow(board.part('btnFanPai'), 'lyFanPai');
        await turnOneCard();
        await backTo(BOARD);
      },
    );
  },
};

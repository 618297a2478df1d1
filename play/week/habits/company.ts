import { renWuMgr } from '@/social/tasks/renWuMgr';
import { hasDot } from '../../dots';
import { layer } from '../../screens';
import type { View } from '../../view';
import { didToday } from '../facts';
import { followDots } from '../dotTrail';
import type { Habit } from '../habit';
import { repeat, tap, use, useIfThere } from '../hands';
import { backTo, isOnTop } from '../overlays';
import { follow, visit } from '../ways';

export const chat: Habit = {
  needs: 'lyChatMain',
  isDue: () => !didToday('worldSpeak') || hasDot('lyChatMain'),
  async play() {
    const room = await visit('lyDFMain', 'lyChatMain', 'pfChatShow touchHold');
    await tap(room, 'tab', 'World');
    await room.part('sayEB').type('Good day to you all');
    await tap(room, 'btnSend');
    await followDots(room);
  },
};

/** Makes a few friends a day, and exchanges gifts with all of them. */
export const friends: Habit = {
  needs: 'lyFriendsMain',
  onceADay: true,
  async play() {
    const list = await visit('lyDFMain', 'lyFriendsMain');
    const manage = await follow(list.part('btnManage'), 'lyFriendsManage');
    for (const index of [2, 1, 0]) await useIfThere(manage, 'btnAdd', index);
    await backTo('lyFriendsMain');
    await use(list.part('btnOneKey'));
  },
};

const missions = () => renWuMgr.getDoingAndRewardAndAvailableDispatchTasks();

async function send(board: View, index: number): Promise<void> {
  await tap(board, 'btnType', index);
  if (isOnTop('lyMissionsShenMo'))
    for (const button of ['btnQuickDispatch', 'btnDispatch']) await tap(layer('lyMissionsShenMo'), button);
  await backTo('lyMissionsMain');
}

/** Sends a party on each mission that it can, from the top of the list to its end. */
async function sendAll(board: View): Promise<void> {
  for (let drags = 0; drags < 4 && missions().taskAvailable.length; drags++) {
    // A mission that starts moves down the list, which leaves those above it in their places.
    for (let index = board.parts('btnType').length - 1; index >= 0; index--) {
      if (board.part('btnType', index).isShown && board.textOf('btnType', index) === 'Dispatch')
        await send(board, index);
    }
    await board.part('list').drag({ y: 400 });
  }
}

export const dispatch: Habit = {
  isDue: () => hasDot('lyWJMain_lyMissionsMain'),
  async play() {
    const board = await visit('lyWJMain', 'lyMissionsMain', 'btnMissions');
    await repeat(
      () => missions().taskReward.length,
      () => use(board.part('btnGetRewards')),
    );
    await sendAll(board);
    // The remaining missions need cards that the player lacks, but some of the new ones may not.
    if (missions().taskAvailable.length && (await useIfThere(board, 'btnReflash', 'Free refresh')))
      await sendAll(board);
  },
};

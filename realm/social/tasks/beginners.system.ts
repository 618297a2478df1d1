import { ETaskType } from '@/social/tasks/taskTypes';
import { claimedIds } from '../../server/limits';
import { system } from '../../server/system';
import { foxLetter, sendMail } from '../mail.system';
import { tallyOf, taskKinds } from './tasks.system';

/** The first claim of a beginner task brings a new player's first mail. */
taskKinds[ETaskType.NEW_FU_LI] = {
  onClaimed(player, rows) {
    const isFirst = claimedIds(player, tallyOf(player, ETaskType.NEW_FU_LI)).length === rows.length;
    if (!isFirst || player.view.rich) return;
    const { mailId, param, items, cardBase } = foxLetter(player.view.name);
    sendMail(
      player,
      mailId,
      param,
      items.map(({ id, num }) => [id, num]),
      { cardBase },
    );
  },
};

export default system({});

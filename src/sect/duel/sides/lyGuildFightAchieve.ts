import { EXlsName, goodsOf, gui, receiveStatus, rowsOf, sortByStatus, sprintf_g } from '@/game';
import { type ETileListView, part, TapPage } from '@/ui';
import { activityNormal } from '@/activities/normal/activityNormal';
import { TaskRowView } from '@/items/kit';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import type { BattleTaskRow } from '../guildBattleAccessor';
import { guildFightMgr } from '../guildFightMgr';
import { GuildFightEvent } from '../guildFightProto';

const KINDS = [
  { type: 1, text: 'LYGUILDFIGHT_75' },
  { type: 2, text: 'LYGUILDFIGHT_76' },
] as const;

interface Achievement extends BattleTaskRow {
  cur: number;
  status: ReturnType<typeof receiveStatus>;
}

/** The scores to reach in a week, by the player or by the whole sect. */
export class LyGuildFightAchieve extends TapPage {
  list!: ETileListView<Achievement>;

  private _index = 0;

  override init(_data?: unknown, index = 0): void {
    const { GET_INTO, RECEIVE_TASK, REFRESH_BATTLE } = GuildFightEvent;
    this.on([GET_INTO, RECEIVE_TASK, REFRESH_BATTLE, TimeTriggerEvent.H_24], () => this.show());
    this.onTap(undefined, index);
  }

  override onTap(_data: unknown, index: number): void {
    this._index = index;
    this.show();
  }

  private show(): void {
    const { type, text } = KINDS[this._index]!;
    const { receivedIds = [] } = activityNormal.battle?.task ?? {};
    const achievements = rowsOf(EXlsName.BATTLE_TASK)
      .filter((row) => row.type === type)
      .map((row) => {
        const cur = guildFightMgr.progressOf(row);
        return { ...row, cur, status: receiveStatus(cur, row.para, receivedIds.includes(row.id)) };
      });
    this.list.setRows(
      sortByStatus(achievements),
      (cell, { id, cur, para, reward, status }) =>
        part(cell, '.', TaskRowView).show({
          text: sprintf_g(text, para),
          rewards: goodsOf(reward),
          cur: Math.min(cur, para),
          total: para,
          status,
          onClaim: () => !this.isWaiting && this.waitFor(guildFightMgr.sendReceiveTask(id)),
          onGo: () => gui.closeLayer('lyGuildFightAchieveMain'),
        }),
      { keepPos: true },
    );
  }
}

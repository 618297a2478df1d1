import { sprintf_g, type Success, thisHour } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, type TileNode, UIBase } from '@/ui';
import { setInfoLittleCard } from '@/cards/cells';
import { getNowFormatDate } from '@/core/time/days';
import { PlayerLineView } from '@/player/head';
import type { LLArenaProto } from '../arenaProto';
import { lLArenaMgr } from '../lLArenaMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `idx` is the number of the seat. */
    lyChallengeRecord: { idx: number };
  }
}

type Challenge = NonNullable<Success<typeof LLArenaProto.GETMEISHANRECORDS>['data']['records']>[number];

/** Who has taken a seat, and with which cards. */
export class LyChallengeRecord extends UIBase {
  content!: Node;
  list!: ETileListView<Challenge>;

  override init({ idx }: { idx: number }): void {
    createDialog({ content: this.content, host: this, tid: 'LYJYMZLOG_0', rows: this.list });
    const ask = () =>
      this.waitFor(lLArenaMgr.getMeiShanRecords(idx), ({ data }) =>
        this.list.setRows(data.records ?? [], drawChallenge, { keepPos: true }),
      );
    this.followTime(thisHour, ask);
    ask();
  }
}

function drawChallenge(cell: TileNode, { userInfo, num = 0, ts = 0, formation = [], ce }: Challenge): void {
  part(cell, 'player', PlayerLineView).show({ ...userInfo, ce });
  fill(cell, {
    num: sprintf_g('LYALTAROFCHALLENGE_4', num),
    time: sprintf_g('LYCHALLENGERECORD_0', getNowFormatDate(ts)),
  });
  part(cell, 'cards').children.forEach((slot, index) => {
    const { id = 0, star, lv } = formation[index] ?? {};
    slot.active = !!id;
    if (id) setInfoLittleCard(slot, { id, star, lv });
  });
}

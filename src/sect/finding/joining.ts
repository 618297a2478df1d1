import { convertSecondToTime3, gd, gnet, gui } from '@/game';
import { fill, type UIBase } from '@/ui';
import type { Whole } from '@/ui/frame/helpers/parts';
import { levelNameOf } from '@/player/levelName';
import { userMgr } from '@/player/userMgr';
import { ZongMenProto } from '../sectEvents';
import { freeFromTs } from '../sectHelpers';
import { EJmSqStatus, type SectDetail } from '../sectTypes';
import { zongMenMgr } from '../zongMenMgr';

/** Leaves the screens that lead into a sect for the sect itself. */
export function enterSect(): void {
  for (const layer of ['lyZMMingTie', 'lyZMCreate', 'lyZMSearch'] as const) gui.closeLayer(layer);
  if (!gui.checkLayer('lyZMMain')) gui.openLayer('lyZMMain');
}

/** Whoever has left a sect waits for some hours before the next one. Says so, and returns true. */
export function isTooEarly(): boolean {
  const left = freeFromTs(zongMenMgr.leaveTs) - gd.sysTs;
  if (left > 0) gui.tidTip('ZM_JOIN_7', convertSecondToTime3(left / 1000));
  return left > 0;
}

/** Draws the part "btnJoin": joining or applying, as the sect's terms say. It is hidden from members of a sect. */
export function drawJoinButton(whole: Whole, sect: SectDetail, host: UIBase): void {
  const { id = 0, sqStatus = EJmSqStatus.FREE, sqLv = 1 } = sect;
  const hasApplied = zongMenMgr.hasApplied(id);
  const isClosed = sqStatus === EJmSqStatus.FORBID;
  const isTooLow = !isClosed && userMgr.lv < sqLv;
  const tid = hasApplied ? 'ZM_JOIN_3' : isTooLow ? 'ZM_JOIN_LOW' : `ZM_JOIN_${sqStatus}`;
  fill(whole, {
    btnJoin: {
      show: !!id && !zongMenMgr.id,
      tid,
      grey: hasApplied || isClosed || isTooLow,
      click: () => {
        if (hasApplied || isClosed) return gui.tidTip(hasApplied ? 'ZM_JOIN_4' : 'ZM_JOIN_5');
        if (isTooLow) return gui.tidTip('ZM_JOIN_8', levelNameOf(sqLv));
        if (!isTooEarly() && !host.isWaiting) apply(sect, host);
      },
    },
  });
}

function apply({ id = 0 }: SectDetail, host: UIBase): void {
  host.waitFor(gnet.request(ZongMenProto.APPLY, { id }), ({ data }) => {
    if (data.isJoined) enterSect();
    else gui.tidTip('ZM_JOIN_4');
  });
}

import { EMgr, gmgr, gnet, gutil_char } from '@/game';
import { fill, part, showRows, TapPage } from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { FigureView } from '@/cards/kit';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { NormalActivityEvent } from '../../activityEvents';
import { NormalActivityProto } from '../../activityProto';
import type { PointTasksView } from '../../kit/pointTasks';
import { tasksOfTurn } from '../../kit/turnRows';
import { activityNormal } from '../../normal/activityNormal';
import { jumpOf } from './hallRules';
import { turnLook } from './turnLooks';

/** Gates stand on the upper arc of the wheel, between these angles. */
const ARC = { from: -100, to: 100, radius: 196 };

/** The gifts of return, for one deed that the turn asks for. A gate on the wheel lights up for each that is earned. */
export class PfLunHuiGift extends TapPage {
  tasks!: PointTasksView;

  override init(): void {
    const { LUN_HUI_RECEIVE_TASK, LUN_HUI_REFRESH } = NormalActivityEvent;
    this.on([LUN_HUI_RECEIVE_TASK, LUN_HUI_REFRESH, PointEvent.CHANGE], this.refresh);
    this.refresh();
  }

  override onTap(): void {
    this.refresh();
  }

  private refresh(): void {
    const { id } = gmgr.get(EMgr.ACTIVITY).getLunHuiDianRotateInfo();
    const link = jumpOf(id);
    const tasks = tasksOfTurn(id, activityNormal.getLunHuiDian()).map((task) => ({ ...task, link }));
    fill(this, {
      title: gutil_char<string[]>('HALL_TITLES')[id - 1] ?? '',
      btnSp: { show: !!link, click: () => uiLink.goto(link) },
    });
    part(this, 'imgSp', FigureView).show(id ? turnLook(id).card : null);
    showRows(part(this, 'gates'), tasks, (gate, { status, total }, index) => {
      const turn = ARC.from + ((ARC.to - ARC.from) * index) / Math.max(1, tasks.length - 1);
      const isLit = status !== EReceiveStatus.UNFINISHED;
      gate.x = ARC.radius * Math.sin((turn * Math.PI) / 180);
      gate.y = ARC.radius * Math.cos((turn * Math.PI) / 180);
      fill(gate, { flame: isLit, picture: { frame: `sprite/draws/gate-${isLit ? 'on' : 'off'}` }, count: total });
    });
    this.tasks.show(tasks, (task) => gnet.request(NormalActivityProto.LUN_HUI_RECEIVE_TASK, { ids: [task.id] }));
    redPointMgr.refresh('lyLunHuiDianMain_gift');
  }
}

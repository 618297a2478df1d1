import {
  convertSecondToTime4,
  EXlsName,
  getTxt,
  goodsOf,
  gui,
  gutil_char,
  gxls,
  receiveStatus,
  rowsOf,
  sortByStatus,
  sprintf,
} from '@/game';
import { CountdownView, type ETileListView, fill, part, UIBase, UIType } from '@/ui';
import { TaskRowView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import type { WmzbTaskRow } from '../betweenFightsRows';
import { wmzbMgr } from '../wmzbMgr';
import { WmzbEvent } from '../wmzbProto';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBJMAssist: void;
  }
}

interface Task extends WmzbTaskRow {
  cur: number;
  status: ReturnType<typeof receiveStatus>;
}

const target = (para: number) => `<color=#63e172>${para}</color>`;

/** What the members of a sect do together. Each of them claims the rewards. */
export class LyWMZBJMAssist extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  list!: ETileListView<Task>;

  override init(): void {
    const { wmzbHelpTast } = gxls.getter.getYyzcBaseConfig();
    fill(this, {
      btnMembers: () => gui.openLayer('lyWMZBDonateDetail'),
      btnShop: { show: !!wmzbHelpTast, click: () => uiLink.goto(wmzbHelpTast ?? 0) },
    });
    this.on([WmzbEvent.RECEIVE_TASK, WmzbEvent.REFRESH_INFO], this.showTasks);
    this.on(WmzbEvent.GET_CURRENT_INFO, this.showWar);
    this.showWar();
  }

  /** The war's record may arrive after the screen has opened, or name another city after a change of sects. */
  private showWar(): void {
    fill(this, { hint: gutil_char(wmzbMgr.getMyCityId() > 0 ? 'LYWMZBJMASSIST_HINT' : 'LYWMZB_58') });
    part(this, 'countdown', CountdownView).until(wmzbMgr.getEndTs(), {
      template: gutil_char('LYWMZBJMASSIST_3'),
      format: convertSecondToTime4,
      ended: gutil_char('LYWMZBJMASSIST_4'),
    });
    this.showTasks();
  }

  private showTasks(): void {
    const claimed = wmzbMgr.getReceiveTaskIds();
    const tasks = rowsOf(EXlsName.WMZB_TAST).map((row) => {
      const cur = wmzbMgr.getPointValueByPoint(row.point);
      return { ...row, cur, status: receiveStatus(cur, row.para, claimed.includes(row.id)) };
    });
    this.list.setRows(
      sortByStatus(tasks),
      (cell, { id, txtDesc, para, reward, cur, status, linkId }) =>
        part(cell, '.', TaskRowView).show({
          text: sprintf(getTxt(EXlsName.TXT_DESC, txtDesc, 'desc'), target(para)),
          rewards: goodsOf(reward),
          cur,
          total: para,
          status,
          onClaim: () => !this.isWaiting && this.waitFor(wmzbMgr.receiveTask(id)),
          onGo: () => uiLink.goto(linkId),
        }),
      { keepPos: true },
    );
  }
}

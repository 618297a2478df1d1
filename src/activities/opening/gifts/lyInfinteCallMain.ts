import { gnet, receiveStatus, sprintf_g } from '@/game';
import { fill, part, showRows, UIBase, UIType } from '@/ui';
import { uiLink } from '@/shell/links/uiLink';
import { ActivityEvent, NormalActivityEvent } from '../../activityEvents';
import { ActivityProto } from '../../activityProto';
import type { PointTask, PointTasksView } from '../../kit/pointTasks';
import { activityNormal } from '../../normal/activityNormal';
import { summonsGifts } from './giftRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyInfinteCallMain: void;
  }
}

const SUMMONS_LINK = 2003;

/** Gifts for the summons that the player has made today. */
export class LyInfinteCallMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  tasks!: PointTasksView;

  override init(): void {
    this.on(ActivityEvent.GET_INFINITECALL_REWARD, this.refresh);
    this.on([NormalActivityEvent.DATA, 'EVENT_UI_CLOSE'], this.request);
    fill(this, { btnGo: () => uiLink.open(SUMMONS_LINK) });
    this.refresh();
    this.request();
  }

  /** Only a request tells how many summons there were, so it is sent again after a visit to another screen, a login and midnight. */
  private request(): void {
    if (!this.isWaiting) this.waitFor(gnet.request(ActivityProto.GET_INFINITECALL_INFO, {}), this.refresh);
  }

  private refresh(): void {
    const { num = 0, receivedIds = [] } = activityNormal.data.infiniteCall ?? {};
    const gifts = summonsGifts();
    showRows(part(this, 'lamps'), gifts, (lamp, { id }) =>
      fill(lamp, {
        flame: num >= id,
        picture: { frame: `sprite/opening/lantern-${num >= id ? 'on' : 'off'}` },
        count: id,
      }),
    );
    fill(this, { text: sprintf_g('SUMMONS_TEXT', num) });
    const tasks = gifts.map(({ id, goods }): PointTask => ({
      id,
      cur: num,
      total: id,
      rewards: goods,
      link: SUMMONS_LINK,
      text: sprintf_g('SUMMONS_TASK', id),
      status: receiveStatus(num, id, receivedIds.includes(id)),
    }));
    this.tasks.show(tasks, ({ id }) => gnet.request(ActivityProto.GET_INFINITECALL_REWARD, { id }));
  }
}

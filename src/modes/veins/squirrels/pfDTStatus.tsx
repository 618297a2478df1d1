import { convertSecondToTime, gd, gui, gutil_char } from '@/game';
import { fill, part, UIBase } from '@/ui';
import { ink, ItemCell, Layout, Panel, type Place, size, Sprite, Text, TextButton } from '@/ui/kit';
import { setItemInfo } from '@/items/cells/setItemInfo';
import type { MountainPullInfo, Profile } from '@/net/proto/messages';
import { userMgr } from '@/player/userMgr';
import { dtMgr } from '../dongTianMgr';
import type { Engagement } from '../veinStore';
import { ETreeStatus } from '../veinTypes';
import { DTHead, PfDTHead } from './pfDTHead';

/** A visit can be begun so often, in milliseconds. */
const VISIT_EVERY = 8000;
const [OWN_NAME, OTHER_NAME] = ['#644E3D', '#CD4F4F'];
const { SELF, PLUNDER } = ETreeStatus;

/** One of the player's pulls, wherever it is. */
export class PfDTStatus extends UIBase {
  private endTs = 0;
  private lastVisit = 0;

  override onInit(): void {
    this.schedule(this.tick, 1);
  }

  show({ pull, tree }: Engagement, shownSide: ETreeStatus): void {
    const { self, selfUserInfo: owner, target, targetUserInfo: robber, idx = 0 } = pull;
    const side = target?.uid === userMgr.uid ? PLUNDER : SELF;
    const ownerUid = side === SELF ? userMgr.uid : (owner?.uid ?? '');
    const isOwnerAhead = !!tree && dtMgr.calcPullValue(structuredClone(pull), tree) > 0;
    this.showHead('owner', self, owner, isOwnerAhead);
    this.showHead('robber', target, robber, !isOwnerAhead);
    const [[item, num] = [0, 0]] = dtMgr.getResources(tree?.id)?.resources ?? [];
    setItemInfo({ item: part(this, 'pfItem'), id: item, num });
    this.endTs = pull.endAt ?? 0;
    const isThere = shownSide === PLUNDER && dtMgr.otherUserInfo?.uid === ownerUid;
    fill(this, {
      btnVisit: { show: side === PLUNDER && !isThere, click: () => this.visit(ownerUid) },
      btnBack: () => this.askToRecall(idx, ownerUid),
    });
    this.tick();
  }

  private showHead(name: string, side: MountainPullInfo | undefined, info: Profile | undefined, leads: boolean): void {
    const isOwn = info?.uid === userMgr.uid;
    fill(this, {
      // The owner of a mountain is named even if he has no squirrel there.
      [`${name}Name`]: {
        text: info?.name ?? gutil_char('DONGTIAN_29'),
        color: isOwn ? OWN_NAME : info ? OTHER_NAME : ink.darkFaint,
      },
    });
    part(this, name, PfDTHead).show(side?.count ?? 0, !!side && leads, !!side && isOwn, info?.icon);
  }

  private tick(): void {
    fill(this, { time: convertSecondToTime(dtMgr.getLastTime(this.endTs)) });
  }

  private visit(uid: string): void {
    if (!uid || gd.sysTs - this.lastVisit < VISIT_EVERY) return;
    this.lastVisit = gd.sysTs;
    dtMgr.goToOther(uid);
  }

  private askToRecall(idx: number, targetUid: string): void {
    gui.confirm(gutil_char('DONGTIAN_28'), () =>
      this.waitFor(dtMgr.callbackReq({ idx, targetUid }), undefined, () => dtMgr.askAgain()),
    );
  }
}

export const DTStatus = (place: Place) => (
  <Panel name="pull" ground="rowPaper" width={584} height={148} {...place}>
    <PfDTStatus />
    <DTHead name="owner" x={-238} y={14} scale={0.7} />
    <Text name="ownerName" x={-238} y={-52} size={size.note} width={106} height={28} />
    <ItemCell x={-146} y={8} width={76} />
    <DTHead name="robber" x={-54} y={14} scale={0.7} />
    <Text name="robberName" x={-54} y={-52} size={size.note} width={106} height={28} />
    <node name="clock" x={96} y={38} height={32}>
      <Layout spacingX={6} />
      <node width={26} height={26}>
        <Sprite frame="ui:sign-time" color={ink.darkTitle} />
      </node>
      <Text name="time" size={size.small} bold color={ink.dark} />
    </node>
    <TextButton name="btnVisit" small metal="plain" tid="DONGTIAN_32" x={76} y={-24} width={116} />
    <TextButton name="btnBack" small metal="jade" tid="DONGTIAN_9" x={214} y={-24} width={136} />
  </Panel>
);

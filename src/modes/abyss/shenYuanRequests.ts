import { EMgr, EXlsName, gnet, gxls, type RewardItem, showReward, showRewardsByLY } from '@/game';
import { assign } from '@/core/data/objects';
import type { Success } from '@/core/events/reply';
import { userMgr } from '@/player/userMgr';
import { SequenceLayerPriority, SequenceLayerType } from '@/shell/popUps/popUp';
import { sequenceLayerMgr } from '@/shell/popUps/sequenceLayerMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { rcTips } from '@/ui/frame/helpers/rcTips';
import { ShenYuanEvent, ShenYuanProto } from './shenYuanProto';
import { AbyssDot } from './shenYuanRedPoints';
import { ShenYuanStore } from './shenYuanStore';
import { ESymyEventType, type SymyEvent } from './shenYuanTypes';

/** The requests of `ShenYuanManager`, and what their replies do. */
export abstract class ShenYuanRequests extends ShenYuanStore {
  constructor() {
    super(EMgr.SHEN_YUAN);
    const { GET_ASSIST_LIST, REFRESHEVENT, ...others } = ShenYuanProto;
    this.follow(others, {
      GETTEAMINFO: ({ data, body }) => {
        if (!body.id) this.state.team = data.team ?? {};
      },
      CREATETEAM: ({ data }) => {
        // After a lost connection the login has already brought the team, and maybe its first members.
        if (!this.state.team.id) this.state.team = data.team ?? {};
        redPointMgr.refreshIterChild(AbyssDot.STATE);
      },
      HANDLESQ: ({ data }) => {
        this.getTeamInfo();
        this.getSqList();
        if (data.rc) rcTips(data.rc);
      },
      GETSQLIST: ({ data }) => {
        this.state.applications = data.sqList ?? [];
        redPointMgr.refresh(AbyssDot.APPLY);
      },
      LEAVE: () => {
        this.state.team = {};
        this.state.applications = [];
        redPointMgr.refreshIterChild(AbyssDot.ALL);
      },
      DO_EVENT: (reply) => this.queueResults(reply),
      RECEIVED_ASSIST_REWARD: ({ data }) => {
        this.state.assists = this.state.assists.filter(({ uid, winName }) => !winName || uid !== userMgr.uid);
        redPointMgr.refresh(AbyssDot.LOG);
        showRewardsByLY(data.reward);
      },
      OPEN_BOX: showReward,
    });
    this.onSuccess(GET_ASSIST_LIST, ({ data }) => {
      this.state.assists = data.list ?? [];
      this.emit(ShenYuanEvent.GET_ASSIST_LIST, data);
    });
    this.onSuccess(REFRESHEVENT, ({ data }) => {
      const { record } = this.state;
      if (data.event) record.event = data.event;
      if (data.hp && data.maxHp) assign(record, { hp: data.hp, maxHp: data.maxHp });
      this.emit(ShenYuanEvent.REFRESHEVENT, data);
    });
  }

  /** Shows what an event has paid, and then the offer that it has opened. */
  private queueResults({ data, body }: Success<typeof ShenYuanProto.DO_EVENT>): void {
    const reward = (data.reward ?? []) as RewardItem[];
    const shared = { popType: SequenceLayerType.Normal, isMultiplePop: true };
    const { AFTERUPLV, AFTERUPLV2 } = SequenceLayerPriority;
    if (reward.length)
      sequenceLayerMgr.add(
        { ...shared, layerName: 'lyShowReward', priority: AFTERUPLV, parm: { items: reward } },
        true,
      );
    if (gxls.getter.getByIdAndName(EXlsName.SYMY_EVENT, body.id ?? 0)?.eventType === ESymyEventType.LI_BAO)
      sequenceLayerMgr.add({ ...shared, layerName: 'lyShenYuanShop', priority: AFTERUPLV2 }, true);
  }

  /** Asks for the own team, or for another one. */
  getTeamInfo(id?: number) {
    return gnet.query(ShenYuanProto.GETTEAMINFO, id ? { id } : {});
  }
  getSqList() {
    return gnet.query(ShenYuanProto.GETSQLIST, {});
  }
  createTeam(name: string) {
    return gnet.request(ShenYuanProto.CREATETEAM, { name });
  }
  /** Accepts an applicant. Without arguments, it refuses all. */
  handleSq(accept = false, uid = '') {
    return gnet.request(ShenYuanProto.HANDLESQ, accept ? { uid } : {});
  }
  getAllTeams(page: number, pageSize: number) {
    return gnet.query(ShenYuanProto.GETTEAMLIST, { page, pageSize });
  }
  searchTeam(text: string) {
    return gnet.request(ShenYuanProto.SEARCH, { text });
  }
  /** Applies to a team or, if an application is pending, withdraws it. */
  applyTeam(id: number, pending: number) {
    return gnet.request(pending ? ShenYuanProto.REVOKE : ShenYuanProto.APPLY, { id });
  }
  leaveTeam() {
    return gnet.request(ShenYuanProto.LEAVE, {});
  }
  doEvent({ id }: Pick<SymyEvent, 'id'>) {
    return gnet.request(ShenYuanProto.DO_EVENT, { id });
  }
  skipEvent(_event?: Pick<SymyEvent, 'id'>) {
    return gnet.request(ShenYuanProto.SKIP_EVENT, {});
  }
  refreshEvent() {
    return gnet.request(ShenYuanProto.REFRESHEVENT, {});
  }
  openBox({ type }: { type: ESymyEventType }) {
    return gnet.request(ShenYuanProto.OPEN_BOX, { type });
  }
  getAssistList() {
    return gnet.query(ShenYuanProto.GET_ASSIST_LIST, {});
  }
  receiveAssistReward() {
    return gnet.request(ShenYuanProto.RECEIVED_ASSIST_REWARD, {});
  }
}

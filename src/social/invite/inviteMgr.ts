import { EMgr, EXlsName, gnet, IManager, receiveStatus, rowsOf, showRewardsByLY } from '@/game';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { mixins } from '@/core/data/objects';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { type InviteData, InviteEvent, InviteProto, type InviteRow } from './inviteTypes';

declare module '@/core/registry' {
  interface Managers {
    invite: InviteManager;
  }
}

export type InviteTask = InviteRow & { status: EReceiveStatus };

/** Holds the number of invited players and the rewards that have been claimed for them. */
export class InviteManager extends IManager {
  private _data: InviteData = {};

  constructor() {
    super(EMgr.INVITE);
    this.onLoginData((_isNew, { external }) => this.setData(external?.invite));
    this.onPush('external', (_route, { invite }) => this.notify(invite));
    this.onSuccess(InviteProto.INVITE_RECEIVE_TASK, ({ data }) => {
      if (data.rewards?.length) showRewardsByLY(data.rewards);
      this.emit(InviteEvent.INVITE_RECEIVE_TASK);
    });
  }

  setData(data: InviteData = {}): void {
    this._data = data;
  }

  notify(push: InviteData | undefined): void {
    if (!push) return;
    mixins(push, this._data);
    redPointMgr.refresh('lyDFMain_lySdkInvite');
    this.emit(InviteEvent.INVITE_DATA_CHANGE);
  }

  get curNum(): number {
    return this._data.inviteNum ?? 0;
  }

  get receivedIds(): readonly number[] {
    return this._data.task?.receivedIds ?? [];
  }

  getTasks(): InviteTask[] {
    const rows = rowsOf(EXlsName.INVITE_TASK);
    return rows.map((row) => ({
      ...row,
      status: receiveStatus(this.curNum, row.para, this.receivedIds.includes(row.id)),
    }));
  }

  refreshTaskRedPoint(): boolean {
    return this.getTasks().some(({ status }) => status === EReceiveStatus.FINISHED);
  }

  sendInviteReceiveTask(ids: number[]): void {
    gnet.send(InviteProto.INVITE_RECEIVE_TASK, { ids });
  }
}

export const InviteMgr = new InviteManager();

addRedPointRules({ lyDFMain_lySdkInvite: () => InviteMgr.refreshTaskRedPoint() });

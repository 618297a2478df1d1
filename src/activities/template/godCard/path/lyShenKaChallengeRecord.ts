import { EMgr, gmgr, gnet, gui, gutil_char, sprintf_g, type Success } from '@/game';
import { createDialog, type ETileListView, fill, type Node, type TileNode, UIBase } from '@/ui';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { EFightSubType, EFightType } from '@/battle/sim/kinds/fightTypes';
import { numToChn } from '@/core/text/chineseNumber';
import { parseJsonRecord } from '@/core/data/json';
import { getNowFormatDate } from '@/core/time/days';
import { ChatEvent } from '@/social/chat/chatEvents';
import { EChatType } from '@/social/chat/chatTypes';
import { levelRow } from '../godCardRules';
import type { SharedRecord } from './shareRecord';

interface RecordOptions {
  activityId: number;
  /** Posts the battle that the player shares. */
  sendCB(record: SharedRecord): void;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenKaChallengeRecord: RecordOptions;
  }
}

type StoredBattle = NonNullable<Success<typeof FightProto.GET_FIGHT_RECORD>['data']['fightRecords']>[number];

/** The name of the fight that a stored battle was about; empty if it isn't known. */
export function levelName(ext: string | undefined): string {
  const row = levelRow(Number(parseJsonRecord(ext).id));
  return row ? sprintf_g('LYSHENKAFIGHTRECORD_0', numToChn(row.chapter), String(row.level)) : '';
}

/** The player's own fights on the path, to be watched again or shared. */
export class LyShenKaChallengeRecord extends UIBase {
  content!: Node;
  list!: ETileListView<StoredBattle>;

  private _sendCB!: RecordOptions['sendCB'];

  override init({ sendCB }: RecordOptions): void {
    this._sendCB = sendCB;
    createDialog({ content: this.content, host: this, tid: 'PFLEVELCHALLENGE_RECORDS', rows: this.list });
    this.on(ChatEvent.SEND_DATA, () => gui.tidTip('LYSHENKAFIGHTRECORD_SHARED'));
    this.waitFor(gnet.query(FightProto.GET_FIGHT_RECORD, { type: EFightType.SHEN_KA_CHAPTER }), ({ data }) =>
      this.list.setRows(data.fightRecords ?? [], this.drawBattle),
    );
  }

  private drawBattle(cell: TileNode, { id = '', ts = 0, isWin, ext }: StoredBattle): void {
    const [fightType, subFightType] = [EFightType.SHEN_KA_CHAPTER, EFightSubType.SHEN_KA_CHAPTER];
    fill(cell, {
      seal: { grey: !isWin },
      'seal/txt': { tid: isWin ? 'PFLLARENANORMALDATA_5' : 'PFLLARENANORMALDATA_6' },
      level: levelName(ext),
      time: getNowFormatDate(ts),
      btnReplay: () => gui.openLayer('lyFightDetail', { fightId: id, fightType, subFightType }),
      btnShare: () => this.share({ id, ext }),
    });
  }

  /** Members of a sect choose between the world and their sect. */
  private share(record: Omit<SharedRecord, 'chatType'>): void {
    const send = (chatType: EChatType) => this._sendCB({ ...record, chatType });
    if (!gmgr.get(EMgr.ZONG_MEN).id) return send(EChatType.SERVER);
    const [world, sect] = gutil_char<string[]>('LYCHATMAIN_1');
    gui.alert({
      content: gutil_char('LYSHENKAFIGHTRECORD_TO'),
      enableClose: true,
      ok: { text: world, cb: () => send(EChatType.SERVER) },
      cancel: { text: sect, cb: () => send(EChatType.JM) },
    });
  }
}

import { EMgr, EXlsName, gmgr, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { type ETileListView, fill, part, TapPage, type TileNode } from '@/ui';
import { activityNormal } from '@/activities/normal/activityNormal';
import { getConsumeNumByTimes } from '@/core/math/amounts';
import { getNowFormatDate } from '@/core/time/days';
import { PfHeadInfo } from '@/player/head';
import { zmIconById } from '../../sectHelpers';
import { zongMenMgr } from '../../zongMenMgr';
import { EGuildFightState } from '../duelRules';
import { guildFightMgr } from '../guildFightMgr';
import type { DuelLog, DuelNotice } from '../guildFightProto';

const SECT = 1;

/** Who has attacked whom: on the first page all that concerns the player's sect, on the second the attacks on it. */
export class LyGuildFightLog extends TapPage {
  list!: ETileListView<DuelNotice | DuelLog>;

  override init(_data?: unknown, index = 0): void {
    this.show(index);
  }

  override onTap(_data: unknown, index: number): void {
    this.show(index);
  }

  private show(index: number): void {
    const { notices = [], logs = [] } = guildFightMgr.getGetInfo() ?? {};
    const { battleNoticeNum } = gxls.getter.getGuildBattleParam();
    fill(this, { tip: { show: index !== SECT, text: sprintf_g('LYGUILDFIGHT_83', battleNoticeNum) } });
    if (index === SECT) this.list.setRows(logs, this.drawLog as never);
    else this.list.setRows(notices, this.drawNotice as never);
  }

  private drawNotice(cell: TileNode, notice: DuelNotice): void {
    const {
      uid,
      username,
      icon,
      headIconFrame,
      fromGuildId = 0,
      fromGuildName,
      targetGuildName,
      count = 0,
      ts = 0,
    } = notice;
    part(cell, 'pfHeadInfo', PfHeadInfo).init({ uid, icon, headIconFrame });
    const canRevenge = uid !== gmgr.get(EMgr.ACCOUNT).userId && fromGuildId !== zongMenMgr.id;
    fill(cell, {
      pfHeadInfo: true,
      crest: false,
      sect: sprintf_g('LYGUILDFIGHT_17', fromGuildName),
      who: username ?? '',
      count: sprintf_g('LYGUILDFIGHT_18', count),
      deed: sprintf_g('LYGUILDFIGHT_16', targetGuildName),
      note: sprintf_g('LYGUILDFIGHT_79', getNowFormatDate(ts)),
      btnRevenge: {
        show: canRevenge,
        text: gutil_char('LYGUILDFIGHT_19'),
        click: () => this.askForRevenge(fromGuildId),
      },
    });
  }

  private drawLog(
    cell: TileNode,
    { fromGuildId = 0, fromGuildName, username, icon = 1, count = 0, jf = 0 }: DuelLog,
  ): void {
    fill(cell, {
      pfHeadInfo: false,
      crest: { show: true, frame: zmIconById(icon) },
      sect: sprintf_g('LYGUILDFIGHT_17', fromGuildName),
      who: username ?? '',
      count: sprintf_g('LYGUILDFIGHT_51', count),
      deed: gutil_char('LYGUILDFIGHT_52'),
      note: sprintf_g('LYGUILDFIGHT_53', Math.abs(jf)),
      btnRevenge: { show: true, text: gutil_char('LYGUILDFIGHT_61'), click: () => this.askForRevenge(fromGuildId) },
    });
  }

  private askForRevenge(sect: number): void {
    const state = guildFightMgr.getCurrentState();
    if (state !== EGuildFightState.Fight && state !== EGuildFightState.Matched)
      return gui.tidTip(`LYGUILDFIGHT_9${state}`);
    const { battleRevenge, battleRevengeSpent: item } = gxls.getter.getGuildBattleParam();
    const price = getConsumeNumByTimes(battleRevenge, (activityNormal.battle?.challengeCount ?? 0) + 1);
    const icon = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, item)?.icon;
    gui.openLayer('lyOperatorResource', {
      resourceId: item,
      consumeNum: price,
      desc: sprintf_g('LYGUILDFIGHT_81', icon, price),
      okCb: () => this.waitFor(guildFightMgr.sendChallenge(sect), () => gui.closeLayer('lyGuildFightLogMain')),
    });
  }
}

import { EMgr, gmgr, gui, gutil_char, gxls, iconNameOf, sprintf_g } from '@/game';
import { type ETileListView, fill, part, TapPage, type TileNode } from '@/ui';
import { activityNormal } from '@/activities/normal/activityNormal';
import { getConsumeNumByTimes } from '@/core/math/amounts';
import { getNowFormatDate } from '@/core/time/days';
import { type HeadInfo, PfHeadInfo } from '@/player/head';
import { zmIconById } from '../../sectHelpers';
import { zongMenMgr } from '../../zongMenMgr';
import { EGuildFightState } from '../duelRules';
import { guildFightMgr } from '../guildFightMgr';
import { type DuelLog, type DuelNotice, GuildFightEvent } from '../guildFightProto';

const SECT = 1;

/** A row of either page. */
interface Line {
  /** The attacker's sect. */
  sect: number;
  name: string;
  who: string;
  count: string;
  deed: string;
  note: string;
  /** The attacker, or the crest of the sect. */
  head?: HeadInfo;
  crest?: string;
  /** The caption of the button; none where there is nothing to avenge. */
  revenge?: string;
}

function lineOfNotice(notice: DuelNotice): Line {
  const {
    uid,
    username = '',
    icon,
    headIconFrame,
    fromGuildId = 0,
    fromGuildName = '',
    targetGuildName = '',
    count = 0,
    ts = 0,
  } = notice;
  const isForeign = uid !== gmgr.get(EMgr.ACCOUNT).userId && fromGuildId !== zongMenMgr.id;
  return {
    sect: fromGuildId,
    name: sprintf_g('LYGUILDFIGHT_17', fromGuildName),
    who: username,
    count: sprintf_g('LYGUILDFIGHT_18', count),
    deed: sprintf_g('LYGUILDFIGHT_16', targetGuildName),
    note: sprintf_g('LYGUILDFIGHT_79', getNowFormatDate(ts)),
    head: { uid, icon, headIconFrame },
    revenge: isForeign ? gutil_char('LYGUILDFIGHT_19') : undefined,
  };
}

const lineOfLog = ({
  fromGuildId = 0,
  fromGuildName = '',
  username = '',
  icon = 1,
  count = 0,
  jf = 0,
}: DuelLog): Line => ({
  sect: fromGuildId,
  name: sprintf_g('LYGUILDFIGHT_17', fromGuildName),
  who: username,
  count: sprintf_g('LYGUILDFIGHT_51', count),
  deed: gutil_char('LYGUILDFIGHT_52'),
  note: sprintf_g('LYGUILDFIGHT_53', Math.abs(jf)),
  crest: zmIconById(icon),
  revenge: gutil_char('LYGUILDFIGHT_61'),
});

/** Who has attacked whom: on the first page all that concerns the player's sect, on the second the attacks on it. */
export class LyGuildFightLog extends TapPage {
  list!: ETileListView<Line>;

  private index = 0;

  override init(_data?: unknown, index = 0): void {
    this.on(GuildFightEvent.GET_INTO, () => this.show());
    this.onTap(undefined, index);
  }

  override onTap(_data: unknown, index: number): void {
    this.index = index;
    this.show(false);
  }

  private show(keepPos = true): void {
    const { index } = this;
    const { notices = [], logs = [] } = guildFightMgr.getGetInfo() ?? {};
    const { battleNoticeNum } = gxls.getter.getGuildBattleParam();
    fill(this, { tip: { show: index !== SECT, text: sprintf_g('LYGUILDFIGHT_83', battleNoticeNum) } });
    this.list.setRows(index === SECT ? logs.map(lineOfLog) : notices.map(lineOfNotice), this.drawLine, { keepPos });
  }

  private drawLine(cell: TileNode, { sect, head, crest, revenge, ...texts }: Line): void {
    if (head) part(cell, 'pfHeadInfo', PfHeadInfo).init(head);
    fill(cell, {
      ...texts,
      pfHeadInfo: !!head,
      crest: { show: !!crest, frame: crest ?? null },
      btnRevenge: { show: !!revenge, text: revenge, click: () => this.askForRevenge(sect) },
    });
  }

  private askForRevenge(sect: number): void {
    const state = guildFightMgr.getCurrentState();
    if (state !== EGuildFightState.Fight && state !== EGuildFightState.Matched)
      return gui.tidTip(`LYGUILDFIGHT_9${state}`);
    const { battleRevenge, battleRevengeSpent: item } = gxls.getter.getGuildBattleParam();
    const price = getConsumeNumByTimes(battleRevenge, (activityNormal.battle?.challengeCount ?? 0) + 1);
    gui.openLayer('lyOperatorResource', {
      resourceId: item,
      consumeNum: price,
      desc: sprintf_g('LYGUILDFIGHT_81', iconNameOf(item), price),
      okCb: () => this.waitFor(guildFightMgr.sendChallenge(sect), () => gui.closeLayer('lyGuildFightLogMain')),
    });
  }
}

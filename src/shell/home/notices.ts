import { EMgr, gmgr, EXlsName, gd, getTxt, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { LOCALSTORAGE_KEYS as KEYS } from '@/core/constants/storageKeys';
import type { EventName } from '@/core/events/gameEvents';
import { operators } from '../buttons/bossOperators';
import { ActivityEvent } from '@/activities/activityEvents';
import { EActivityStatus } from '@/activities/activityTypes';
import { EShenYuanOpenState } from '@/modes/abyss/shenYuanTypes';
import { ROB_STAGE, stageAt } from '@/modes/bosses/xkrq/xkrqRules';
import { UserEvent } from '@/player/userEvents';
import { ZongMenEvent } from '@/sect/sectEvents';
import { ZMDCMusterChatId } from '@/sect/sectTypes';
import { EChatType } from '@/social/chat/chatTypes';
import { ENotifyBtnTypes } from '../common/commonEvents';
import { uiLink } from '../links/uiLink';
import '../tips/dailySources';

/** An event that needs the player's attention now, with its button on the home tab's strip. */
export interface Notice {
  type: ENotifyBtnTypes;
  icon: string;
  isUp(): boolean;
  /** The events that recheck the notice. A `flag` in their data sets its visibility directly. */
  news: readonly EventName[];
  flag?(name: string, data: unknown): boolean | undefined;
  /** Handles a tap; returns true if the button is no longer needed. */
  follow(): boolean;
}

const JZFY = 1024;
const XKRQ = 1023;

/** Each occurrence is announced once. A visited one is remembered by its end time. */
const isUnseen = (key: string, endTs = -1): boolean => endTs !== gd.user.get(key, -1) && gd.sysTs < endTs;

const musterEnd = () => gmgr.get(EMgr.ZONG_MEN)?.getDcBossInfo()?.gatherEndTs;
const isMustering = () => isUnseen(KEYS.ZM_DC_GATHER, musterEnd());

const parameter = (table: typeof EXlsName.JZFY_PARA | typeof EXlsName.XKRQ_PARA, key: string): number =>
  Number(gxls.getter.getByIdAndName(table, key)?.content ?? 0);

function ask(content: string, go: () => void): void {
  gui.alert({ content, enableClose: true, ok: { text: gutil_char('sameless_46'), cb: go }, cancel: {} });
}

const sealOf = () => operators.activityJZFY?.checkShowAcitivity();
const invader = () => operators.activityXKRQ?.curActivity;
const leadTo = (link: number) => () => {
  uiLink.goto(link);
  return false;
};

/** The notices in display order. */
export const notices: readonly Notice[] = [
  {
    type: ENotifyBtnTypes.DCJJ,
    icon: 'ui:icon-drum',
    isUp: isMustering,
    news: [ZongMenEvent.GET_INFO],
    follow() {
      const sect = gmgr.get(EMgr.ZONG_MEN);
      const hasTries = sect?.checkDCRedHasNum();
      const message = gmgr
        .get(EMgr.CHAT)
        ?.getChatDataByType2(EChatType.JM_SYS)
        .findLast(({ id }) => Number(id) === ZMDCMusterChatId);
      gd.user.set(KEYS.ZM_DC_GATHER, sect?.getDcBossInfo()?.gatherEndTs ?? -1);
      // The channel's history arrives only when the chat is opened, so nobody knows yet who has called.
      if (!message) {
        uiLink.open('lyZMDC');
        if (!hasTries) gui.tidTip('ZMDC_NO_TRIES');
        return true;
      }
      const [rank, name] = message.params ?? [];
      const row = gxls.getter.getByIdAndName(EXlsName.JIE_MENG_STAFF_BASE, rank) as { txtDesc?: number } | undefined;
      const call = sprintf_g('LYZMDC_11', getTxt(EXlsName.TXT_DESC, row?.txtDesc), name);
      ask(hasTries ? call : `${call}\n${gutil_char('ZMDC_NO_TRIES')}`, () => uiLink.open('lyZMDC'));
      return true;
    },
  },
  {
    type: ENotifyBtnTypes.JZFY,
    icon: 'ui:icon-wax-seal',
    isUp() {
      const seal = sealOf();
      const isOn =
        uiLink.checkLink(JZFY) && seal?.status === EActivityStatus.ACTIVE && isUnseen(KEYS.ACTIVITY_JZFY, seal.endTs);
      return isOn && operators.activityJZFY!.count < parameter(EXlsName.JZFY_PARA, 'bossLimit');
    },
    news: [ActivityEvent.CHANGE],
    follow() {
      const seal = sealOf();
      if (!seal) return false;
      gd.user.set(KEYS.ACTIVITY_JZFY, seal.endTs);
      ask(gutil_char('LYDFMAIN_0'), () => {
        if (gd.sysTs < seal.endTs) uiLink.open('lyJZFYMain');
        else
          gui.tidTip(
            operators.activityJZFY!.count >= parameter(EXlsName.JZFY_PARA, 'bossLimit')
              ? 'LYJZFYMAIN_13'
              : 'LYJZFYMAIN_23',
          );
      });
      return true;
    },
  },
  {
    type: ENotifyBtnTypes.XKRQ,
    icon: 'ui:icon-portal',
    isUp() {
      const boss = invader();
      if (
        !boss ||
        !uiLink.checkLink(XKRQ) ||
        boss.status !== EActivityStatus.ACTIVE ||
        !isUnseen(KEYS.ACTIVITY_XKRQ, boss.endTs)
      )
        return false;
      const { robNum = 0, fightNum = 0 } = boss.info ?? {};
      if (stageAt(gd.sysTs - boss.startTs) === ROB_STAGE) return robNum < parameter(EXlsName.XKRQ_PARA, 'robLimit');
      return fightNum < parameter(EXlsName.XKRQ_PARA, 'bossLimit');
    },
    news: [ActivityEvent.CHANGE, ActivityEvent.XKRQ_STAGE_CHANGE],
    follow() {
      const boss = invader();
      if (!boss) return false;
      gd.user.set(KEYS.ACTIVITY_XKRQ, boss.endTs);
      ask(gutil_char(stageAt(gd.sysTs - boss.startTs) === ROB_STAGE ? 'LYDFMAIN_2' : 'LYDFMAIN_1'), () => {
        if (gd.sysTs < boss.endTs) uiLink.open('lyActivityXKRQ');
        else gui.tidTip('LYJZFYMAIN_23');
      });
      return true;
    },
  },
  {
    type: ENotifyBtnTypes.MSDF,
    icon: 'ui:icon-robber',
    isUp: () => gd.user.get(KEYS.MEI_SHAN_DOUFA, 0) > 0,
    news: ['main-arenaHandler-getMeiShanNotice'],
    flag: (_name, data) => (data as { isRobbed?: number }).isRobbed! > 0,
    follow() {
      ask(gutil_char('LYMEISHOFBATTLE_2'), () => uiLink.open('lyMeiShanOfBattle'));
      return true;
    },
  },
  {
    type: ENotifyBtnTypes.YFYK,
    icon: 'ui:icon-mining',
    isUp: () => gmgr.get(EMgr.YI_YU_ZHAN_CHANG)?.isNewRevengeLog() ?? false,
    news: ['activity-yfykHandler-revengelog', 'activity-yfykHandler-getLogs'],
    follow() {
      gd.user.set(KEYS.YFYK_REVENGE_LOG, -1);
      ask(gutil_char('LYYFYKMAIN_19'), () => uiLink.goto(1057));
      return true;
    },
  },
  {
    type: ENotifyBtnTypes.SYMY,
    icon: 'ui:icon-dungeon-gate',
    isUp() {
      const mgr = gmgr.get(EMgr.SHEN_YUAN);
      return !!mgr?.checkCanEnterShenYuan() && mgr.getCurState() === EShenYuanOpenState.START;
    },
    news: ['main-symyHandler-changeTime', UserEvent.GETKUAFUGROUP],
    follow: leadTo(1063),
  },
  {
    type: ENotifyBtnTypes.JMDF,
    icon: 'ui:icon-crossed-axes',
    isUp: () => gmgr.get(EMgr.GuildFight)?.isActivityShow(false) ?? false,
    news: [ActivityEvent.GET_ACTIVITY, 'linkTable_trigger'],
    follow: leadTo(1067),
  },
  {
    type: ENotifyBtnTypes.WMZB,
    icon: 'ui:icon-flying-flag',
    isUp: () => gmgr.get(EMgr.WMZB)?.isOpen() ?? false,
    news: ['activity-wmzbHandler-getCurrentInfo', 'activity-wmzb-notify-time-change'],
    follow: leadTo(1088),
  },
];

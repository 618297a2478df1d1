import { gd, gutil_char, sprintf_g } from '@/game';
import type { GameEvents } from '@/core/events/gameEvents';
import { uiLink } from '@/shell/links/uiLink';
import { liLianMgr } from '../liLianMgr';
import { LiLianEvent } from '../liLianProto';
import { getFuBenTypes } from '../resource/resourceRules';
import { xinMoFloors } from '../runs/runFloors';
import { campNameOf } from '../towers/nextFloor';
import { floorsOf, isTowerOpen } from '../towers/towerRules';
import { NORMALCAMP, SLMJCAMPTYPES } from '../trialTypes';

export interface TrialEntry {
  /** Entries stand in ascending order. */
  order: number;
  /** The name given to `emblem()` in an art file, and the colour of the light behind it. */
  art: string;
  color: string;
  /** The line below the name, read once a second. `caption` is the text that the link's `showType` selects. */
  status?(caption: string): string;
  /** Events after which the line is read at once. */
  events?: (keyof GameEvents)[];
  /** Further screens whose hung-up battles show the entry's fight tag. */
  holds?: string[];
}

function freeRunsText(caption: string): string {
  const open = getFuBenTypes().filter((type) => uiLink.check('lyLLZiYuanFuBen', false, type - 1));
  const free = open.map((type) => liLianMgr.runsLeftOf(type).free).find(Boolean);
  return free ? `${caption}${free}${gutil_char('sameless_150')}` : gutil_char('LYLLMAIN_2');
}

function heartDemonText(): string {
  const { round, bout } = xinMoFloors.nearest(liLianMgr.getXinMo()?.curFloor);
  return sprintf_g('LYLLMAIN_5', round, bout);
}

function towerText(): string {
  const { maxFloor = 1 } = liLianMgr.getCampTowerByType(NORMALCAMP);
  return sprintf_g('LYLLMAIN_6', Math.min(maxFloor, floorsOf(NORMALCAMP).length));
}

function openTowersText(caption: string): string {
  const open = SLMJCAMPTYPES.filter((camp) => isTowerOpen(liLianMgr.getCampTowerByType(camp), gd.sysTs));
  return open.length ? caption + open.map(campNameOf).join('/') : gutil_char('LYLLMAIN_4');
}

/** The entries of the trial hub, by the layer that each opens. A mode adds its own beside its manager. */
export const trialEntries: Record<string, TrialEntry> = {
  lyLLClimbingTower: {
    order: 10,
    art: 'trial-tower',
    color: '#ffd890',
    status: towerText,
    events: [LiLianEvent.CAMP_TOWER_CHANGE],
  },
  lyLLZiYuanFuBen: {
    order: 20,
    art: 'trial-resource',
    color: '#9ff0c0',
    status: freeRunsText,
    events: [LiLianEvent.FUBEN_ZIYUANREFRESH],
  },
  lyXinMoChallenge: {
    order: 40,
    art: 'trial-heartDemons',
    color: '#d0a0ff',
    status: heartDemonText,
    events: [LiLianEvent.XIN_MO_CHANGE],
  },
  lySGZCMain: { order: 70, art: 'trial-battlefield', color: '#ffb070', holds: ['lyBZSMain'] },
  lySLMJMain: {
    order: 80,
    art: 'trial-spirits',
    color: '#90d0ff',
    status: openTowersText,
    events: [LiLianEvent.SLMJ_CHANGE],
  },
  lyYYZCMain: { order: 120, art: 'trial-crossServer', color: '#c4d4ff' },
};

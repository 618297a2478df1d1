import { gutil_char, sprintf_g } from '@/game';
import type { GameEvents } from '@/core/events/gameEvents';
import { LLArenaEvent } from '../arenaProto';
import { XdzdState } from '../arenaTypes';
import { ArenaDot, lLArenaMgr } from '../lLArenaMgr';
import { contestDate } from '../xdzd/contestDate';
import { xdzdMgr } from '../xdzd/xdzdMgr';
import { XdzdEvent } from '../xdzd/xdzdProto';
import { XdzdUtils } from '../xdzd/xdzdUtils';
import { xldcMgr } from '../xldc/xldcMgr';
import { XldcEvent } from '../xldc/xldcProto';

/** A mode on the hub's page. It appears as soon as its layer is built. */
export interface ArenaPlace {
  layer: string;
  /** The place's backdrop, and how far it is moved up behind its window. */
  scene: string;
  view: number;
  dot: string;
  /** The line below the name once the mode is open to the player. */
  state?(): string;
  /** Whether the mode is running; the place is dark while it isn't. */
  isLit?(): boolean;
  /** Events after which the line is read again. */
  events?: (keyof GameEvents)[];
}

const HUB = 'lyLLMain_lyLLArenaMain_pfLLArenaMain';

/** From the top of the page down. A mode fills in its own state beside its manager. */
export const arenaPlaces: ArenaPlace[] = [
  {
    layer: 'lyLLArenaNormalMain',
    scene: 'duels',
    view: -150,
    dot: ArenaDot.ARENA,
    isLit: () => lLArenaMgr.isOpenState(),
    state: () =>
      lLArenaMgr.isOpenState()
        ? sprintf_g('PFLLARENANORMALMAIN_6', lLArenaMgr.freeDuels)
        : gutil_char('PFLLARENAMAIN_0'),
    events: [LLArenaEvent.UPDATEDETA, LLArenaEvent.GETLLOPEN],
  },
  { layer: 'lyMeiShanOfBattle', scene: 'seats', view: -230, dot: ArenaDot.SEATS },
  {
    layer: 'lyXLDCMain',
    scene: 'threeTeams',
    view: -30,
    dot: `${HUB}_lyXLDCMain`,
    isLit: () => xldcMgr.isOpen(),
    state: () => (xldcMgr.isOpen() ? sprintf_g('LYXLDC_21', xldcMgr.freeMatches) : gutil_char('LYXLDC_14')),
    events: [XldcEvent.XLDC_TIME_CHANGE, XldcEvent.XLDC_DATA_CHANGE],
  },
  {
    layer: 'lyXDZDMain',
    scene: 'tournament',
    view: -150,
    dot: `${HUB}_lyXDZDMain`,
    isLit: () => xdzdMgr.stage.state !== XdzdState.end,
    state: () => {
      const { state } = xdzdMgr.stage;
      if (state === XdzdState.end) return sprintf_g('LYXDZDMAIN_5', contestDate(XdzdUtils.getNextTime()));
      return gutil_char(state === XdzdState.fight ? 'LYXDZDMAIN_3' : 'LYXDZDMAIN_4');
    },
    events: [XdzdEvent.GET_INFO, XdzdEvent.GUESS_MATCH_STATE],
  },
];

/*
 * Supplies the rows of the debug board, each a caption key with a callback that opens a layer,
 * starts a battle, flips a stored switch or asks the network or the SDK for something. The rows
 * come from a function, so a caption that depends on device storage is chosen anew at each call.
 * The switches share the local store, where `flip` inverts one value and tells the new state in a
 * tip.
 */
import { EMgr, eventDispatcher, gd, gmgr, gnet, gui, UIEvent } from '@/game';
import { UIBase } from '@/ui';
import { EFightTypeExt } from '@/battle/sim/kinds/fightTypes';
import { deviceStorage } from '@/core/data/deviceStorage';
import { getRandomNum } from '@/core/math/random';
import { openTDPGame } from '@/modes/miniGames/duel/duelMgr';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { GuideEvent } from '@/shell/guide/guideTypes';
import { SystempOpenEvent } from '@/shell/openings/openingEvents';
import { storeDefaultSides } from '../testFight/testSides';

export interface BoardEntry {
  /** The caption's text key. */
  tid: string;
  cb(): void;
}

const OPENING_BATTLE = 3065;

/**
 * With nothing stored the old value reads as false, so the first flip stores true and shows
 * 'sameless_169', and the second stores false and shows 'sameless_168'.
 */
function flip(key: string): void {
  const isOn = !gd.local.get(key, false);
  gd.local.set(key, isOn);
  gui.tidTip(isOn ? 'sameless_169' : 'sameless_168');
}

function startTestBattle(): void {
  storeDefaultSides();
  gmgr.get(EMgr.FIGHT).fight(EFightTypeExt.TEST);
}

function flipGuide(): void {
  flip('_$GuidingSkip');
  // The stored switch doesn't reach a guide that is already running, so that one is told by an
  // event.
  if (gd.val('isGuiding')) eventDispatcher.dispatchEvent(GuideEvent.skipAllStep);
}

function flipAnnouncements(): void {
  flip('_$NewSystem');
  // The optional calls make this step do nothing while the layer isn't there.
  gui.getLayer('lyNewSystem')?.getComponent(UIBase)?.setValue({ endShow: true });
  eventDispatcher.dispatchEvent(SystempOpenEvent.FUN_COPEN);
}

/** The browser owns the download cache and doesn't list it, so this copies what the page has fetched. */
function copyCachedFiles(): void {
  // Each name brings its own line break, so joining with an empty string still puts one on each
  // line.
  const files = performance.getEntriesByType('resource').map(({ name }) => `${name}\n`);
  sdk.onMsg(SdkMsg.CLIP_BOARD, files.join(''));
}

export const boardEntries = (): BoardEntry[] => [
  { tid: 'DEBUG_CLOSE', cb() {} },
  { tid: 'DEBUG_HIDE', cb: () => eventDispatcher.dispatchEvent(UIEvent.HIDE_DEBUG_BOARD_BTN) },
  { tid: 'DEBUG_DEVICE', cb: () => gui.openLayer('lyXlsCache') },
  {
    tid: deviceStorage().getItem('TOP_FIX_DEBUG') ? 'DEBUG_NOTCH_OFF' : 'DEBUG_NOTCH_ON',
    cb: () => gui.tidTip('DEBUG_NOTCH_TIP'),
  },
  { tid: 'DEBUG_GM', cb: () => gui.openLayer('lyGMMain') },
  { tid: 'DEBUG_FIGHT', cb: startTestBattle },
  { tid: 'DEBUG_OPENING', cb: () => gmgr.get(EMgr.FIGHT).fight(EFightTypeExt.PREVIEW, { linkId: OPENING_BATTLE }) },
  { tid: 'DEBUG_POP_UPS', cb: () => flip('_$SequenceLayerClose') },
  { tid: 'DEBUG_GUIDE', cb: flipGuide },
  { tid: 'DEBUG_OPENINGS', cb: flipAnnouncements },
  { tid: 'DEBUG_CARD', cb: () => gui.openLayer('lyCardItemDebug') },
  // The callback does nothing, so that the duel counts for nobody.
  { tid: 'DEBUG_DUEL', cb: () => openTDPGame({ enemyId: getRandomNum(1, 6), resultCB: () => {} }) },
  { tid: 'DEBUG_FILES', cb: copyCachedFiles },
  { tid: 'DEBUG_RECONNECT', cb: () => gnet.reconnect() },
];
